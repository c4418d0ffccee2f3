import { FrameAnimation } from '../../engine/FrameAnimation';
import { loader, type FileItem } from '../../engine/Loader';
import { DesignSize } from '../screens/DesignSize';
import {
  buttonFrames,
  cardFrames,
  choiceButtonFrames,
  drawnCardFrames,
  FrameAnimTable,
  framesOf,
  pathsOf,
  type FrameAnim,
  type FrameSequence,
} from './FrameAnimTable';

/** Frames by key, of the animations that were started and not yet released. */
const imgs = new Map<string, readonly string[]>();

function release(key: string, frames: readonly string[]): void {
  loader.cancelLoadByUrls(frames);
  frames.forEach(path => loader.clearRes(path));
  FrameAnimation.clearCache(key);
}

/** Plays frame animations on the nodes of a screen, and releases their pictures. */
export const FrameAnimUtil = {
  getPoltAtmoAnim: (key: string): FrameAnim | undefined => FrameAnimTable.find(anim => anim.key === key),

  getImgList: framesOf,
  /** The frames as items for the loader. */
  getImgListEx: (key: string): (FileItem & { anim: true })[] => framesOf(key).map(url => ({ url, type: 'image', anim: true })),

  /** The frames of an animation that is not in the table, with every number from `first` to `last`. */
  getCommonAnimRes: (key: string, first: number, last: number): string[] => pathsOf({ key, begin: first, end: last, step: 1, interval: 0 }),
  getChoiceButtonAni: () => choiceButtonFrames,
  getDC_CardAni: () => cardFrames,
  getDC_CardAniNew: () => drawnCardFrames,
  getButtonAni: () => buttonFrames,

  /** Plays an animation of the table. An unknown key does nothing. */
  playAnimation(key: string, node: FrameAnimation): void {
    const row = FrameAnimUtil.getPoltAtmoAnim(key);
    if (row) FrameAnimUtil.initAndPlayAnimation(row, node);
  },

  initAndPlayAnimation(sequence: FrameSequence, node: FrameAnimation): void {
    FrameAnimUtil.initAnimation(sequence, node);
    node.play(0, sequence.loop ?? true, sequence.key);
  },

  /** Gives a node its frames. With a scale, the node is sized to cover the design area. */
  initAnimation(sequence: FrameSequence, node: FrameAnimation): void {
    const { key, interval, scale } = sequence;
    const frames = imgs.get(key) ?? pathsOf(sequence);
    imgs.set(key, frames);
    node.loadImages(frames, key);
    node.interval = interval;
    if (!scale) return;
    const { designWidth, designHeight } = DesignSize;
    node.size(designWidth / scale, designHeight / scale);
    Object.assign(node, { pivotX: node.width / 2, pivotY: node.height / 2, x: designWidth / 2, y: designHeight / 2, scale });
  },

  /** Releases all frames of an animation, also those that were loaded without being played. */
  cleanResource(key: string): void {
    release(key, [...(imgs.get(key) ?? []), ...framesOf(key)]);
    imgs.delete(key);
  },

  cleanAll(): void {
    for (const [key, frames] of imgs) release(key, frames);
    imgs.clear();
  },
};
