import { everywhere, inTheMiddle, middle, scene } from '../../../engine/view';

/** Behind the sheet of a question, wherever the finger goes: the way out. */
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
