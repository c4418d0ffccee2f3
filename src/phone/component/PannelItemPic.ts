import { View } from '../../engine/view';
import type { PhoneMessageDTO } from '../../net/answers/accompany';
import { avatarOf } from '../avatarOf';
import { roundCorners } from '../ui/parts/app';
import { face } from '../ui/parts/messageParts';

export const MESSAGE_FILES = 'res/phone/assets/message/';

/** `direction` is 0 for a landscape picture, any other number for a portrait one. */
export interface Photo {
  file: string;
  direction: number;
}

/** A picture that a hero has sent. If loading fails, a sheet of paper says so. */
export class PannelItemPic extends View('ui.phone.component.pannel_item_picUI', {
  width: 720,
  children: [
    face('left'),
    {
      type: 'Image',
      name: 'img_paper',
      skin: 'phone/memory_bg.png',
      sizeGrid: '40',
      x: 126,
      visible: false,
      children: [{ type: 'Label', text: '图片没有送到', fontSize: 22, color: '#8481ad', centerX: 0, centerY: 0 }],
    },
    { type: 'Image', name: 'img_item_left', x: 130, children: [roundCorners] },
  ],
}) {
  constructor({ file, direction }: Photo, message: PhoneMessageDTO) {
    super();
    this.img_avatar.skin = avatarOf(message);
    const [width, height] = direction === 0 ? [365, 168] : [300, 534];
    for (const picture of [this.img_paper, this.img_item_left]) picture.size(width, height);
    this.height = height;
    this.img_item_left.on('failed', this, () => (this.img_paper.visible = true));
    this.img_item_left.skin = MESSAGE_FILES + file;
  }
}
