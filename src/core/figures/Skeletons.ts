import { Armature, Templet, type PlayOptions } from '../../engine/Armature';
import { loader, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { ErrorTips } from '../tips/ErrorTips';
import { LogUtil } from '../util/LogUtil';

/** A figure that knows the ".sk" file it was built from. */
export class Figure extends Armature {
  /** The face that it returns to, for whoever shows it. */
  faceId = '';

  constructor(
    readonly skId: string,
    templet: Templet,
  ) {
    super(templet);
  }
}

interface Waiting extends Pick<LoadOptions, 'patience' | 'late' | 'ahead'> {
  /** There is no such figure. */
  failed?: () => void;
}

const _templetCache = new Map<string, Templet>();

const textureOf = (path: string): string => path.replace('.sk', '.png');

/**
 * The figures by the paths of their files. `UIUtil` offers them to everybody. Each call makes a figure that belongs to the caller,
 * who destroys it; the files are read once for all figures, and stay for the next one until somebody clears them.
 */
export const Skeletons = {
  /** What all figures of a file share. Its data and its picture have been loaded before. */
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

  /** Hands over the figure at once when it is there, else when its files have come. */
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

  /** The caller needs the files no more. They leave the memory when none of their figures is on the stage, whoever put it there. */
  clearTemplet(path: string): void {
    _templetCache.get(path)?.release(() => {
      _templetCache.delete(path);
      for (const file of [path, textureOf(path)]) loader.clearRes(file, ''); // a screen that has loaded them for itself keeps them
      LogUtil.trace('清理templete:', path);
    });
  },

  /** A figure without this animation talks, and one that can't talk does what it can. */
  play_sk(figure: Armature | undefined, name: string, loop = true, options: PlayOptions = {}): void {
    if (!figure) return;
    const { animations } = figure;
    figure.play([name, 'talk_2'].find(each => animations.includes(each)) ?? 0, loop, options);
  },
};
