/** A frame animation: the numbered pictures "res/anim/KEY/KEY_n.png". */
export interface FrameSequence {
  key: string;
  begin: number;
  /** The largest number of a picture. With a `step` above 1, the last picture may have a smaller number. */
  end: number;
  step: number;
  /** Milliseconds per frame. */
  interval: number;
  /** Whether the animation repeats; by default it does. */
  loop?: boolean;
  suffix?: 'png' | 'jpg';
  /** Factor that enlarges the frames to cover the stage. */
  scale?: number;
}

export interface FrameAnim extends FrameSequence {
  /** Opacity of the animation when it lies over a story. */
  alpha: number;
}

export const FrameAnimTable: readonly FrameAnim[] = [
  { key: 'home_light', begin: 142, end: 259, step: 3, interval: 100, alpha: 0.6, loop: true, suffix: 'png', scale: 3.05 },
  { key: 'show_cg', begin: 48, end: 82, step: 2, interval: 90, alpha: 1, loop: false, suffix: 'png', scale: 1.53 },
  { key: 'dream_star', begin: 6, end: 93, step: 3, interval: 90, alpha: 0.6, loop: true, suffix: 'png', scale: 1.53 },
  { key: 'fall_leaf', begin: 118, end: 217, step: 3, interval: 120, alpha: 0.8, loop: true, suffix: 'png', scale: 1.53 },
  { key: 'recall', begin: 47, end: 99, step: 2, interval: 100, alpha: 0.5, loop: true, suffix: 'png', scale: 1.53 },
  { key: 'spark', begin: 0, end: 98, step: 2, interval: 100, alpha: 0.8, loop: true, suffix: 'png', scale: 1.53 },
  { key: 'nightclub', begin: 0, end: 48, step: 2, interval: 90, alpha: 0.6, loop: true, suffix: 'png', scale: 3.05 },
  { key: 'smoke', begin: 0, end: 128, step: 2, interval: 90, alpha: 1, loop: true, suffix: 'png', scale: 1.53 },
  { key: 'star', begin: 0, end: 200, step: 2, interval: 90, alpha: 0.8, loop: true, suffix: 'png', scale: 3.05 },
  { key: 'text', begin: 1, end: 701, step: 1, interval: 50, alpha: 1, loop: false, suffix: 'jpg' },
  { key: 'boli', begin: 1, end: 180, step: 1, interval: 50, alpha: 1, loop: true, suffix: 'jpg', scale: 1 },
  { key: 'GS', begin: 0, end: 70, step: 2, interval: 70, alpha: 1, loop: true, suffix: 'jpg', scale: 1.25 },
  { key: 'wakeup', begin: 1, end: 284, step: 4, interval: 70, alpha: 1, loop: false, suffix: 'png', scale: 1.53 },
  { key: 'shuijing_start', begin: 1, end: 36, step: 1, interval: 60, alpha: 1, loop: false, suffix: 'png' },
  { key: 'shuijing_loop', begin: 8, end: 11, step: 1, interval: 60, alpha: 1, loop: true, suffix: 'png' },
  { key: 'fallFlower', begin: 2, end: 50, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'badsignal', begin: 2, end: 50, step: 2, interval: 60, alpha: 1, loop: false, suffix: 'png', scale: 1.25 },
  { key: 'dream', begin: 2, end: 98, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'dusty', begin: 1, end: 100, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'spark_ex', begin: 2, end: 50, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'club', begin: 2, end: 100, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'lightdusty', begin: 14, end: 425, step: 3, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'lightspot1', begin: 432, end: 1560, step: 3, interval: 50, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: '02sunshine', begin: 1, end: 179, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'opening', begin: 5, end: 109, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png' },
  { key: 'magicball', begin: 1, end: 119, step: 2, interval: 60, alpha: 1, loop: true, suffix: 'png' },
  { key: 'NJZ', begin: 3, end: 228, step: 3, interval: 83, alpha: 1, loop: false, suffix: 'png', scale: 1.25 },
  { key: 'NJZ_ex', begin: 1, end: 16, step: 1, interval: 83, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: 'reel', begin: 2, end: 118, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: 'reel_ex', begin: 362, end: 464, step: 2, interval: 70, alpha: 1, loop: true, suffix: 'jpg', scale: 1.25 },
  { key: 'unlock', begin: 2, end: 528, step: 4, interval: 60, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: 'whitelight', begin: 2, end: 46, step: 2, interval: 83, alpha: 1, loop: false, suffix: 'png', scale: 1.25 },
  { key: 'fileFire', begin: 1, end: 99, step: 2, interval: 70, alpha: 1, loop: true, suffix: 'png', scale: 1.25 },
  { key: '02chaosblack', begin: 2, end: 160, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: '02curtain', begin: 1, end: 59, step: 2, interval: 70, alpha: 1, loop: true, suffix: 'jpg', scale: 1.25 },
  { key: '02trackblack', begin: 9, end: 119, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: '02catbaidu', begin: 1, end: 79, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: '02catbaidu2', begin: 81, end: 195, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: '02catbaidu3', begin: 197, end: 249, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'jpg', scale: 1.25 },
  { key: 'playguy', begin: 3, end: 59, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'png', scale: 1.25 },
  { key: 'drawcard', begin: 2, end: 54, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'png', scale: 1 },
  { key: 'giftcombine', begin: 2, end: 112, step: 2, interval: 70, alpha: 1, loop: false, suffix: 'png', scale: 1 },
  /** Clouds of the prologue: start, loop and end. */
  { key: 'start', begin: 1, end: 20, step: 1, interval: 60, alpha: 1, loop: false, suffix: 'png' },
  { key: 'cycle', begin: 1, end: 60, step: 1, interval: 60, alpha: 1, loop: true, suffix: 'png' },
  { key: 'coda', begin: 1, end: 20, step: 1, interval: 25, alpha: 1, loop: false, suffix: 'png' },
  { key: 'loading_cat', begin: 1, end: 6, step: 1, interval: 50, alpha: 1, loop: false, suffix: 'png' },
];

/** The paths of all frames, in order. */
export function pathsOf({ key, begin, end, step, suffix = 'png' }: FrameSequence): string[] {
  const count = Math.floor((end - begin) / step) + 1;
  return Array.from({ length: count }, (_, index) => `res/anim/${key}/${key}_${begin + index * step}.${suffix}`);
}

/** The paths of all frames for a key of the table; none for an unknown key. */
export const framesOf = (key: string): string[] => FrameAnimTable.filter(anim => anim.key === key).flatMap(pathsOf);

const numbered = (count: number, path: (n: number) => string): readonly string[] => Array.from({ length: count }, (_, n) => path(n));

/** The glow of a chosen option. Every third frame is left out. */
export const choiceButtonFrames = numbered(46, n => `res/anim/simple_anim/ani_choice/choose_${n}.png`).filter((_, n) => n % 3 !== 1);

export const cardFrames = numbered(20, n => `res/anim/simple_anim/ani_card/card_${n}.png`);
export const drawnCardFrames = numbered(15, n => `res/anim/simple_anim/ani_card_new/${n}.png`);
export const buttonFrames = numbered(29, n => `res/anim/simple_anim/ani_button/button_${n}.png`);
