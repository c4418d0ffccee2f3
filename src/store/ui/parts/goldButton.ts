import { middle } from '../../../engine/view';

/** The one button of a screen that matters: it buys, or takes what is hers. */
export const goldButton = {
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'commonUI/btn_gold.png',
  labelSize: 28,
  labelBold: true,
  labelColors: '#6a4322',
  labelPadding: '0,0,6,0',
  ...middle,
} as const;

/** The light that runs round it, from `FrameAnimUtil.getButtonAni`. */
export const buttonLight = {
  type: 'FrameAnimation',
  name: 'anim_button',
  x: -8,
  y: -15,
  width: 265,
  height: 100,
  interval: 100,
  mouseEnabled: false,
} as const;
