import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { emptyBook, onBook } from './parts/bookParts';

/** A clue. While it is missing, the picture is faint and has a padlock. */
const clue = scene({
  type: 'Box',
  width: 108,
  height: 108,
  children: [
    { type: 'Image', name: 'border', skin: 'clue/good.png' },
    { type: 'Image', name: 'img_good', ...middle, x: 54, y: 52, width: 70, height: 70 },
    { type: 'Image', name: 'img_lock', skin: 'clue/img_lock.png', ...middle, x: 54, y: 54 },
  ],
});

const row = scene({
  type: 'Box',
  width: 1180,
  height: 152,
  mouseThrough: true,
  children: [
    { type: 'Image', name: 'border', skin: 'clue/border.png' },
    { type: 'Image', name: 'img_collect_type', skin: 'clue/collect_no_border.png' },
    { type: 'Image', name: 'img_item', x: 20, y: 8 },
    {
      type: 'Label',
      name: 'title_text',
      fontSize: 28,
      bold: true,
      color: '#34334c',
      valign: 'middle',
      x: 250,
      y: 18,
      width: 390,
      height: 44,
      overflow: 'ellipsis',
    },
    { type: 'Label', name: 'title_content', fontSize: 20, color: '#5e5b85', valign: 'middle', x: 250, y: 70, width: 390, height: 32, overflow: 'shrink' },
    { type: 'Label', name: 'progress_text', fontSize: 24, bold: true, color: '#8481ad', valign: 'middle', x: 250, y: 102, height: 32 },
    { type: 'List', name: 'list_good', x: 600, y: 20, width: 332, height: 108, repeatY: 1, spaceX: 4, cell: clue },
    { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_break', skin: 'clue/btn_break.png', ...middle, x: 1050, y: 74 },
  ],
});

export class clue_collectUI extends View(
  'ui.clue.clue_collectUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_clue.jpg', ...inTheMiddle },
      { ...onBook, name: 'box_book', children: [{ type: 'Image', name: 'img_book', skin: 'clue/img_book.png', y: 20 }] },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Box', runtime: 'common/layer/Common_sift', name: 'Tab', x: 8, y: 170, width: 185, height: 200 },
          {
            ...onBook,
            name: 'box_collect',
            children: [
              { type: 'List', name: 'list_collect', x: 78, y: 101, width: 1180, height: 522, repeatX: 1, spaceY: 14, cell: row },
              emptyBook('暂无收集中线索\n前往【阳台】功能收集更多线索故事吧'),
            ],
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
