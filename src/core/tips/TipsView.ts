import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { LayerOrder } from '../ids/LayerOrder';
import { LogUtil } from '../util/LogUtil';

/** Distance between the edge of the stage and a toast that waits outside. */
const BESIDE = 266;

/** The dark band of a toast, with its text. */
function band(text: string): Image {
  const label = new Label(text);
  Object.assign(label, { height: 53, valign: 'middle', centerX: 0, centerY: 0 });
  const image = new Image('tipDialog/tipBg.png');
  image.sizeGrid = '0,160,0,160';
  image.size(320 + label.width, 60);
  image.zOrder = LayerOrder.TIPS_MSG;
  image.addChild(label);
  return image;
}

/** Slides a toast in from one side, lets it rest in the middle and slides it out on the other side. */
function slide(image: Image, pin: 'centerX' | 'centerY', { away, rest }: { away: number; rest: number }): void {
  image[pin] = away;
  stage.addChild(image);
  const leave = () => Tween.to(image, { alpha: 0, [pin]: -away }, 300, { ease: 'circIn', delay: rest, done: () => image.destroy() });
  Tween.to(image, { alpha: 1, [pin]: 0 }, 300, { ease: 'circOut', done: leave });
}

/** Toasts: lines of text that slide across the stage. */
export const TipsView = {
  showTips(text: string): void {
    LogUtil.error(text);
    const image = band(text);
    image.alpha = 0;
    image.centerY = 0;
    slide(image, 'centerX', { away: stage.width / 2 + BESIDE, rest: 1000 });
  },

  /** For screens that are read with the phone held upright: the text runs from bottom to top. */
  showVerticalTips(text: string): void {
    const image = band(text);
    image.pivotX = Math.floor(image.width / 2);
    image.pivotY = Math.floor(image.height / 2);
    image.rotation = 270;
    image.centerX = 0;
    slide(image, 'centerY', { away: stage.height / 2 + BESIDE, rest: 500 });
  },
};
