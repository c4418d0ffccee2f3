import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { chestBubble } from './parts/chestBubble';

const folder = 'dailytask/dailytask_new';
const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, sizeGrid: '0,70,0,70', labelBold: true, labelPadding: '0,0,6,0' } as const;
const corner = { left: 0, bottom: 0 } as const;
const ringed = { type: 'Box', name: 'grow_kuang', ...middle, width: 100, height: 100, scale: 0.8 } as const;
const number = { type: 'Label', bold: true, align: 'center' } as const;
const faint = { type: 'Label', fontSize: 20, color: '#d9d2f8' } as const;
const lit = { type: 'Label', bold: true, color: '#ffe9b8', valign: 'middle' } as const;

const row = scene({
  type: 'Box',
  width: 628,
  height: 127,
  children: [
    { type: 'Image', skin: `${folder}/row.png` },
    { type: 'Label', name: 'task_detail', bold: true, x: 52, y: 18, width: 320, height: 38, valign: 'middle', overflow: 'shrink' },
    { type: 'Label', name: 'task_pro', fontSize: 22, bold: true, x: 372, y: 18, width: 86, height: 38, align: 'right', valign: 'middle' },
    {
      type: 'List',
      name: 'list_reward',
      scroll: 'x',
      mouseEnabled: false,
      x: 52,
      y: 64,
      width: 400,
      height: 40,
      repeatY: 1,
      cell: {
        type: 'Box',
        width: 128,
        height: 40,
        children: [
          { type: 'Image', name: 'icon', ...middle, x: 16, y: 20, width: 30, height: 30 },
          { type: 'Label', name: 'lbl_num', fontSize: 21, bold: true, color: '#e4dcff', x: 38, height: 40, valign: 'middle' },
        ],
      },
    },
    { ...button, name: 'btn_reward', skin: 'commonUI/btn_blue.png', width: 142, labelSize: 23, x: 540, y: 62 },
    { ...button, name: 'btn_go', skin: `${folder}/btn_go.png`, sizeGrid: '', x: 540, y: 60, hitArea: [-4, -12, 140, 80] },
    { type: 'Image', name: 'img_end_reward', skin: `${folder}/img_end_reward.png`, ...middle, x: 540, y: 62 },
  ],
});

const box = scene({
  type: 'Box',
  width: 118,
  height: 190,
  children: [
    { type: 'Image', name: 'kuang', skin: `${folder}/img_gift_kuang.png` },
    { type: 'Image', name: 'icon', skin: `${folder}/reward_box.png`, ...middle, x: 59, y: 53 },
    { ...ringed, x: 59, y: 53 },
    { type: 'Image', name: 'is_reward', skin: `${folder}/img_receive.png`, ...middle, x: 83, y: 79 },
    { ...number, name: 'needActive', width: 118, y: 156, color: '#b9b0e6' },
  ],
});

const weeklyBox = scene({
  type: 'Box',
  width: 122,
  height: 130,
  children: [
    { type: 'Image', name: 'icon', ...middle, x: 61, y: 52, scale: 0.94 },
    { ...ringed, x: 61, y: 52 },
    { ...number, name: 'needActive', fontSize: 20, width: 122, y: 98, color: '#cbc0fb' },
  ],
});

/** A progress bar in front of a daily box. */
const light = { type: 'Image', skin: `${folder}/pro.png`, y: 630, width: 0, height: 22 } as const;

export class daily_taskUI extends View(
  'ui.dailytask.daily_taskUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: `${folder}/bg.jpg`, ...corner },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          {
            type: 'Box',
            name: 'box_desk',
            ...corner,
            width: 1560,
            height: 720,
            mouseThrough: true,
            children: [
              { type: 'Image', skin: `${folder}/pro_bg.png`, x: -8, y: 630 },
              { ...light, name: 'pro_show_30' },
              { ...light, name: 'pro_show_60', x: 254 },
              { ...light, name: 'pro_show_120', x: 372 },
              { ...light, name: 'pro_show_180', x: 490 },
              { ...light, name: 'pro_show_270', x: 608 },
              { ...light, name: 'pro_show_360', x: 726 },
              { type: 'List', name: 'list_gift', scroll: 'x', touchScroll: false, x: 195, y: 505, width: 708, height: 190, repeatY: 1, cell: box },
              { ...faint, text: '每天早晨5点更新', color: '#b9b0e6', x: 24, y: 656 },
              { ...faint, text: '今日活跃度', bold: true, x: 24, y: 686 },
              { ...lit, name: 'today_active', fontSize: 34, x: 134, y: 676, height: 44 },
              { type: 'Image', skin: `${folder}/shelf.png`, x: 22, y: 112 },
              { ...faint, text: '周活跃度', bold: true, x: 50, y: 130 },
              { ...lit, name: 'week_active', fontSize: 28, x: 140, y: 122, height: 40 },
              { type: 'List', name: 'list_bottom', scroll: 'x', touchScroll: false, x: 27, y: 156, width: 366, height: 130, repeatY: 1, cell: weeklyBox },
            ],
          },
          {
            type: 'Box',
            name: 'box_tasks',
            anchorX: 1,
            right: 24,
            top: 88,
            width: 628,
            height: 600,
            mouseThrough: true,
            children: [
              { type: 'List', name: 'list_task', width: 628, height: 508, repeatX: 1, elastic: false, cell: row },
              { ...button, name: 'btn_all_reward', skin: 'commonUI/btn_blue.png', label: '一键领取', labelSize: 27, x: 314, y: 566 },
            ],
          },
          chestBubble,
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
