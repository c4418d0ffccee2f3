/** The buttons at the top left of a screen. `ZBaseView` handles them. */
import { middle, scene } from '../../../engine/view';

/** The back button with the name of the screen. */
export const backButton = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'btn_back',
  skin: 'commonUI/btn_back.png',
  children: [{ type: 'Label', name: 'lbl_form_title', fontSize: 28, bold: true, x: 98, height: 100, valign: 'middle' }],
});

/** The back button with a title that depends on the screen's content. */
export const backButtonWithTitle = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'btn_back',
  skin: 'commonUI/btn_back.png',
  children: [{ type: 'Label', name: 'lbl_title', fontSize: 26, bold: true, x: 98, height: 100, valign: 'middle' }],
});

export const ruleButton = scene({
  type: 'Image',
  runtime: 'runTime/ImageRunTime',
  name: 'btn_rule',
  skin: 'commonUI/img_rule.png',
  ...middle,
  x: 274,
  y: 52,
  hitArea: [-14, -10, 80, 80],
});
