import { Armature, Templet, type PlayOptions } from '../../engine/Armature';
import { loader, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { ErrorTips } from '../tips/ErrorTips';
import { LogUtil } from '../util/LogUtil';

/** A skeleton figure with the path of its ".sk" file. */
export class Figure extends Armature {
  /** The animation of the face that the figure returns to. */
  faceId = '';

  constructor(
    readonly skId: string,
    templet: Templet,
  ) {
    super(templet);
  }
}

interface Waiting extends Pick<LoadOptions, 'patience' | 'late' | 'ahead' | 'insist'> {
  /** Called when the figure does not exist. */
  failed?: () => void;
}

const _templetCache = new Map<string, Templet>();

const textureOf = (path: string): string => path.replace('.sk', '.png');

/**
 * Creates skeleton figures from their files; also available as `UIUtil`. Each call makes a figure of its own, which the caller destroys.
 * The files are parsed once for all figures and stay in the memory until `clearTemplet`.
 */
export const Skeletons = {
  /** The parsed data that all figures of a file share. Its files have to be loaded. */
  createTemplet(path: string): Templet | undefined {
    const known = _templetCache.get(path);
    known?.keep();
    if (known) return known;
    const data = loader.getRes<ArrayBuffer>(path);
    if (!data || !loader.has(textureOf(path))) {
      LogUtil.error(`spine 资源没有加载。。。 ${path}`);
      return undefined;
    }
    try {
      const templet = new Templet(data, textureOf(path));
      _templetCache.set(path, templet);
      return templet;
    } catch (error) {
      LogUtil.error(`${path} can't be read, so its figure does not show`, error);
      return undefined;
    }
  },

  getSkeleton(path: string): Figure | undefined {
    const templet = Skeletons.createTemplet(path);
    if (templet) return new Figure(path, templet);
    LogUtil.error(`资源获取失败 ${path}`);
    return undefined;
  },

  createSkeleton(path: string, parent?: Node): Figure | undefined {
    const figure = Skeletons.getSkeleton(path);
    if (figure) return parent ? parent.addChild(figure) : figure;
    LogUtil.error('动画资源未提前加载！', path);
    ErrorTips.Instance.showErrorTips(`动画资源未提前加载！${path}`);
    return undefined;
  },

  /** Passes the figure to `ready`, at once if its files are loaded, otherwise when they are. */
  createAsynSkeleton(path: string, ready: (figure: Figure) => void, { failed, ...waiting }: Waiting = {}): void {
    const done = () => {
      const figure = Skeletons.getSkeleton(path);
      if (figure) ready(figure);
      else failed?.();
    };
    const isThere = _templetCache.has(path) || (loader.has(path) && loader.has(textureOf(path)));
    if (isThere) done();
    else loader.load([{ url: path, type: 'buffer' }, textureOf(path)], { ...waiting, done });
  },

  /** Tells that the caller no longer needs the files. They are released when none of their figures is on the stage any more. */
  clearTemplet(path: string): void {
    _templetCache.get(path)?.release(() => {
      _templetCache.delete(path);
      for (const file of [path, textureOf(path)]) loader.clearRes(file, ''); // files that a screen has loaded in its own group stay
      LogUtil.trace('清理templete:', path);
    });
  },

  /** Plays an animation by name. Without it the figure plays "talk_2", or else its first animation. */
  play_sk(figure: Armature | undefined, name: string, loop = true, options: PlayOptions = {}): void {
    if (!figure) return;
    const { animations } = figure;
    figure.play([name, 'talk_2'].find(each => animations.includes(each)) ?? 0, loop, options);
  },
};
