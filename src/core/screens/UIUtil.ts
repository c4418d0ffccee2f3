import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { loader } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { Sprite } from '../../engine/Sprite';
import { stage } from '../../engine/Stage';
import { everywhere } from '../../engine/view';
import { AutoDestroyLabel } from './AutoDestroyLabel';
import { FormEffect } from './FormEffect';
import { FormEntityMap } from './FormEntityMap';
import { LogUtil } from '../util/LogUtil';
import { Skeletons } from '../figures/Skeletons';

/** Removes a screen and stops the tweens and timers of its content. */
function takeOff(screen: Node): void {
  FormEffect.stay(screen);
  const main = screen.child('main');
  if (main) FormEffect.halt(main);
  screen.removeSelf();
}

const redPointOf = (node: Node): Node | undefined => node.child('red_point');

/** Small services for nodes on the stage. */
export const UIUtil = {
  ...Skeletons,

  createText(x: number, y: number, { width = 0, height = 0, parent, color = '#ffffff', align = 'center' }: TextLook = {}): Label {
    const label = new Label();
    Object.assign(label, { font: 'sy', wordWrap: true, color, align });
    label.pos(x, y);
    if (width) label.width = width;
    if (height) label.height = height;
    return parent ? parent.addChild(label) : label;
  },

  /** Stops the tweens and timers of an image, clears it and releases its picture. */
  clearImage(image: Image | undefined): void {
    if (!image) return;
    const { skin } = image;
    FormEffect.halt(image);
    if (image instanceof Sprite) image.clear();
    else image.texture = undefined;
    if (skin) loader.clearRes(skin);
  },

  StageAddChild(node: Node): void {
    stage.addChild(node);
    node.zOrder = 0;
  },

  /** Removes everything from the stage, toasts and masks included, and the open screens from wherever they are. */
  StageRemoveChildren(): void {
    for (const child of [...stage.children].reverse()) takeOff(child);
    for (const screen of FormEntityMap.m_mapEntity.values()) takeOff(screen);
  },

  hideListItem: FormEffect.hideListItem,

  /** Blocks all taps for a number of frames, two seconds by default, or until the returned mask is removed. */
  addStageMouseMask(frames = 120): Node {
    const mask = new AutoDestroyLabel();
    Object.assign(mask, { ...everywhere, mouseEnabled: true });
    stage.addChild(mask);
    clock.frameOnce(frames, mask, mask.removeSelf);
    return mask;
  },

  showRedPoint(node: Node | undefined, visible: boolean): void {
    if (!node) return;
    const point = redPointOf(node);
    if (point) point.visible = visible;
    else LogUtil.error('red point cant find!!');
  },

  GetRedPoint: (node: Node) => redPointOf(node)?.visible ?? false,
};

interface TextLook {
  width?: number;
  height?: number;
  parent?: Node;
  color?: string;
  align?: Label['align'];
}
