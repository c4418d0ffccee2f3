import { PopUp } from '../../common/PopUp';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/monthCard';

const entry = scene({
  type: 'Box',
  width: 352,
  height: 56,
  children: [
    { type: 'Image', name: 'item_bg' },
    { type: 'Label', name: 'item_title', fontSize: 22, bold: true, color: '#34334c', x: 64, width: 240, height: 50, valign: 'middle', overflow: 'shrink' },
    { type: 'Image', name: 'ape_lock', skin: 'commonUI/lock.png', ...middle, x: 322, y: 26, width: 30, height: 30 },
  ],
});

const tab = { type: 'Button', skin: `${folder}/tab.png`, stateNum: 3, labelSize: 23, labelBold: true, labelPadding: '4,0,0,0' } as const;

export class card_reward_detailUI extends View(
  'ui.chuyouNew.monthCard.card_reward_detailUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_mask', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 768,
        height: 470,
        ...inTheMiddle,
        mouseThrough: true,
        children: [
          {
            type: 'Tab',
            name: 'title_group',
            x: 36,
            width: 410,
            height: 58,
            selectedIndex: 0,
            children: [
              { ...tab, tag: 'item0', label: '本期奖励' },
              { ...tab, tag: 'item1', label: '下期奖励', x: 210 },
            ],
          },
          { type: 'Image', skin: `${folder}/trailer_border.png`, y: 50, mouseEnabled: true },
          { type: 'List', name: 'list_detail', x: 27, y: 74, width: 715, height: 306, repeatX: 2, spaceX: 11, spaceY: 7, cell: entry },
          {
            type: 'Label',
            text: '* 下期奖励更新时间8月2日，续费奖励将在下期自动发放',
            fontSize: 20,
            color: '#e4dcff',
            stroke: 4, // the button of the card lies below
            strokeColor: '#1d1a40',
            y: 416,
            width: 768,
            align: 'center',
          },
        ],
      },
    ],
  },
  PopUp,
) {}
