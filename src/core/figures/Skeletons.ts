import { Armature, Templet, type PlayOptions } from '../../engine/Armature';
import { loader } from '../../engine/Loader';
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
    this.visible = false;
  }
}

const _templetCache = new Map<string, Templet>();
/** One figure a file: whoever asks for it gets the same, and putting it elsewhere takes it away from where it was. */
const _skeletonCache = new Map<string, Figure>();

const textureOf = (path: string): string => path.replace('.sk', '.png');

/** The figures by the paths of their files. `UIUtil` offers them to everybody. */
export const Skeletons = {
  /** What all figures of a file share. Its data and its picture have been loaded before. */
  createTemplet(path: string): Templet | undefined {
    const known = _templetCache.get(path);
    if (known) return known;
    const data = loader.getRes<ArrayBuffer>(path);
    if (!data || !loader.getRes(textureOf(path))) {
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
    let figure = _skeletonCache.get(path);
    if (!figure || figure.destroyed) {
      const templet = Skeletons.createTemplet(path);
      if (!templet) {
        LogUtil.error(`资源获取失败 ${path}`);
        return undefined;
      }
      _skeletonCache.set(path, (figure = new Figure(path, templet)));
    }
    figure.visible = true;
    return figure;
  },

  createSkeleton(path: string, parent?: Node): Figure | undefined {
    const figure = Skeletons.getSkeleton(path);
    if (figure) return parent ? parent.addChild(figure) : figure;
    LogUtil.error('动画资源未提前加载！', path);
    ErrorTips.Instance.showErrorTips(`动画资源未提前加载！${path}`);
    return undefined;
  },

  /** Hands over the figure at once when it is there, else when its files have come. */
  createAsynSkeleton(path: string, ready: (figure: Figure) => void, failed?: () => void): void {
    const done = () => {
      const figure = Skeletons.getSkeleton(path);
      if (figure) ready(figure);
      else failed?.();
    };
    const isThere = _templetCache.has(path) || Boolean(loader.getRes(path) && loader.getRes(textureOf(path)));
    if (isThere) done();
    else loader.load([{ url: path, type: 'buffer' }, textureOf(path)], { done });
  },

  /** Gives a figure's memory back. */
  clearTemplet(path: string): void {
    _skeletonCache.get(path)?.destroy();
    if (_skeletonCache.delete(path)) LogUtil.trace('清理Skeleton:', path);
    const templet = _templetCache.get(path);
    if (!templet) return;
    templet.destroy();
    _templetCache.delete(path);
    loader.clearRes(path);
    loader.clearRes(textureOf(path));
    LogUtil.trace('清理templete:', path);
  },

  /** A figure without this animation talks, and one that can't talk does what it can. */
  play_sk(figure: Armature | undefined, name: string, loop = true, options: PlayOptions = {}): void {
    if (!figure) return;
    const { animations } = figure;
    figure.play([name, 'talk_2'].find(each => animations.includes(each)) ?? 0, loop, options);
  },
};
