import { LogUtil } from '../../core/util/LogUtil';
import { TimeUtil } from '../../core/util/TimeUtil';
import { View } from '../../engine/view';
import type { MemoriesDTO } from '../../net/answers/accompany';
import { INK, roundCorners } from '../ui/parts/app';
import { MESSAGE_FILES } from './PannelItemPic';

export type Memory = MemoriesDTO['userAccompanyMemoryRecordDTOS'][number];

const TEXT_TOP = 50;
const PICTURE_HEIGHT = 230;
const PICTURE_GAP = 20;
/** Height of the space above and below the text, and the smallest height of a memory. */
const PADDING = 72;
const MIN_HEIGHT = 110;

/** Height of a memory whose text has the height `text`. */
export function heightOf(text: number, hasPicture: boolean): number {
  const height = Math.max(MIN_HEIGHT, text + (hasPicture ? PICTURE_HEIGHT : 0) + PADDING);
  return hasPicture ? height + PICTURE_GAP : height;
}

/** A memory in the memory book. A line leads down to the next memory. */
export class PannelMemoryItem extends View('ui.phone.component.pannel_memory_itemUI', {
  width: 720,
  height: 300,
  children: [
    { type: 'Image', name: 'ape_line', skin: 'phone/icon_list_item.png', x: 50, top: 34, bottom: -54, width: 28 },
    { type: 'Image', skin: 'phone/memory_bg.png', sizeGrid: '40', x: 96, top: 0, bottom: -8, width: 592 },
    { type: 'Image', skin: 'phone/day.png', x: 42, y: 8 },
    { type: 'Label', name: 'text_date', fontSize: 21, color: '#a07c51', x: 130, y: 18 },
    { type: 'Label', name: 'text_desc', leading: 8, color: INK, x: 130, y: TEXT_TOP, width: 490, wordWrap: true },
    { type: 'Image', name: 'img_photo', x: 130, height: PICTURE_HEIGHT, visible: false, children: [roundCorners] },
  ],
}) {
  private tapped: ((picture: string | undefined) => void) | undefined = undefined;

  constructor({ memoryText, memoryPic, createdTime }: Memory) {
    super();
    this.on('click', this, () => {
      if (this.tapped) this.tapped(memoryPic);
      else LogUtil.error('未设置点击事件');
    });
    if (!memoryText) return;
    this.text_date.text = createdTime > 0 ? TimeUtil.getMemoryTime(createdTime) : '';
    this.text_desc.text = memoryText;
    this.height = heightOf(this.text_desc.textHeight, Boolean(memoryPic));
    if (!memoryPic) return;
    const { img_photo } = this;
    img_photo.y = TEXT_TOP + this.text_desc.textHeight + PICTURE_GAP;
    img_photo.on('loaded', this, () => {
      const { width, height } = img_photo.texture!.orig;
      img_photo.width = (width * PICTURE_HEIGHT) / height;
      img_photo.visible = true;
    });
    img_photo.skin = MESSAGE_FILES + memoryPic;
  }

  setClickListener(handler: (picture: string | undefined) => void): void {
    this.tapped = handler;
  }

  /** Shows or hides the line to the next memory. The last memory of the list has none. */
  changeLineState(isLast: boolean): void {
    this.ape_line.visible = !isLast;
  }
}
