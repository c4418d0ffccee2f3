import { inTheMiddle, middle, scene } from '../../../engine/view';

/** The background of the welfare screen, mirrored, so that the moon is at the right. */
export const mirroredBackground = scene({ type: 'Image', name: 'img_bg', skin: 'bg/bg_1.jpg', ...inTheMiddle, scaleX: -1 });

export const closeButton = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'btn_back',
  skin: 'commonUI/btn_calcle_1.png',
  ...middle,
  right: 24,
  top: 24,
  hitArea: [-14, -14, 88, 88],
});
