import { everywhere, inTheMiddle, middle, scene } from '../../../engine/view';

/** The invisible button behind a question, which closes the pop-up wherever the player taps. */
export const beside = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'back_btn',
  left: -400,
  right: -400,
  top: 0,
  bottom: 0,
});

export const box = { type: 'Box', name: 'main', width: 1280, height: 720, ...inTheMiddle } as const;

export const dimmed = scene({ type: 'Image', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere });

export const sureButton = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'btn_sure',
  skin: 'commonUI/btn_small.png',
  ...middle,
  labelColors: '#eff0ff',
});
