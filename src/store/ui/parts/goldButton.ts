import { middle } from '../../../engine/view';

/** The main button of a screen, for buying or claiming. */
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

/** The same button in blue, with white text. */
export const blueButton = { ...goldButton, skin: 'commonUI/btn_blue.png', labelColors: '#ffffff' } as const;

/** The animated light around the button, with the frames of `FrameAnimUtil.getButtonAni`. */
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
