import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'achievement';
const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle } as const;
const arrow = { type: 'Button', skin: 'commonUI/arrow_polt.png', ...middle, hitArea: [-14, -20, 80, 104] } as const;
const seal = { type: 'Image', name: 'img_get', skin: `${folder}/img_get.png`, ...middle } as const;
const sealed = { type: 'Label', fontSize: 20, bold: true, color: '#6a4322', align: 'center', valign: 'middle', width: 110, height: 46 } as const;

/** The achievement for winning an interactive scene, or the one for losing it. */
const half = (name: 'box_win' | 'box_lose', y: number) =>
  ({
    type: 'Box',
    name,
    own: true,
    y,
    width: 244,
    height: 240,
    children: [
      { type: 'Image', name: 'img_icon', ...middle, x: 122, y: 80 },
      { type: 'Label', name: 'img_title', fontSize: 22, bold: true, y: 156, width: 244, height: 32, align: 'center', valign: 'middle' },
      { type: 'Label', name: 'lbl_succeed', fontSize: 20, color: '#cbc0fb', x: 26, y: 8 },
      { type: 'Box', name: 'btn_can_get', x: 62, y: 20, width: 120, height: 120 },
      { ...seal, x: 122, y: 210, children: [{ ...sealed, name: 'lbl_get' }] },
    ],
  }) as const;

const pair = scene({
  type: 'Box',
  width: 244,
  height: 560,
  children: [
    { type: 'Image', skin: `${folder}/pair.png` },
    { type: 'Label', name: 'lbl_title', fontSize: 26, bold: true, color: '#ffe9b8', y: 10, width: 244, height: 46, align: 'center', valign: 'middle' },
    half('box_win', 62),
    half('box_lose', 308),
    { type: 'Image', name: 'img_lock_succeed', skin: 'commonUI/lock.png', ...middle, x: 122, y: 272 },
    { type: 'Image', name: 'img_lock_faild', skin: 'commonUI/lock.png', ...middle, x: 122, y: 518 },
    { type: 'Label', name: 'lbl_empty', color: '#cbc0fb', ...everywhere, align: 'center', valign: 'middle' },
  ],
});

/** An ending, written on a strip of silk. */
const ending = scene({
  type: 'Box',
  width: 180,
  height: 624,
  children: [
    {
      type: 'Box',
      name: 'card',
      x: 20,
      width: 180,
      height: 553,
      children: [
        { type: 'Image', name: 'img_light', skin: `${folder}/light.png`, ...inTheMiddle, scale: 0.88 },
        { type: 'Image', skin: `${folder}/jieju.png`, sizeGrid: '150,0,60,0', ...everywhere },
        { type: 'Image', name: 'img_icon', skin: `${folder}/icon_death.png`, ...middle, x: 90, y: 112 },
        { type: 'Label', name: 'lbl_title', vertical: true, fontSize: 26, bold: true, leading: 5, centerX: 0, y: 194 },
        { type: 'Box', name: 'btn_can_get', ...middle, x: 90, y: 112, width: 112, height: 112, scale: 0.88 },
        { ...seal, x: 90, bottom: 34, children: [{ ...sealed, name: 'lbl_finish' }] },
        { type: 'Image', name: 'img_lock', skin: 'commonUI/lock.png', ...middle, x: 90, bottom: 34 },
      ],
    },
  ],
});

const row = scene({
  type: 'Box',
  width: 634,
  height: 138,
  children: [
    { type: 'Image', skin: `${folder}/row.png` },
    { type: 'Label', name: 'lbl_title', bold: true, x: 52, y: 16, width: 310, height: 40, valign: 'middle', overflow: 'shrink' },
    { type: 'Label', name: 'lbl_info', fontSize: 20, color: '#cbc0fb', x: 30, y: 58, width: 340, height: 28, overflow: 'shrink' },
    { type: 'Label', name: 'task_pro', fontSize: 20, bold: true, color: '#ffe9b8', x: 30, y: 88, height: 28 },
    {
      type: 'List',
      name: 'list_reward',
      scroll: 'x',
      x: 374,
      y: 20,
      width: 90,
      height: 90,
      repeatY: 1,
      cell: {
        type: 'Box',
        width: 90,
        height: 90,
        children: [
          { type: 'Image', name: 'img_kuang', sizeGrid: '35', width: 90, height: 90 },
          { type: 'Image', name: 'img_icon', ...middle, x: 45, y: 43, width: 52, height: 52 },
          { type: 'Label', name: 'text_num', fontSize: 20, bold: true, x: 8, y: 60, width: 72, align: 'right' },
        ],
      },
    },
    {
      ...button,
      name: 'btn_reward',
      skin: 'commonUI/btn_blue.png',
      sizeGrid: '0,70,0,70',
      width: 142,
      labelSize: 23,
      labelBold: true,
      labelPadding: '0,0,6,0',
      x: 546,
      y: 66,
    },
    { ...button, name: 'btn_go', skin: `${folder}/btn_go.png`, x: 546, y: 66, hitArea: [-4, -12, 140, 80] },
    { type: 'Image', name: 'img_end_reward', skin: `${folder}/img_end_reward.png`, ...middle, x: 546, y: 66 },
  ],
});

export class AchievementUI extends View(
  'ui.achievement.AchievementUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'res/image/achievement/bg_0.jpg', ...inTheMiddle },
      { type: 'Image', name: 'img_bg_ex', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Box', runtime: 'common/layer/Common_sift', name: 'sift_box', x: 30, y: 130, width: 185, height: 440 },
          {
            type: 'Box',
            name: 'box_hudong',
            ...everywhere,
            left: 230,
            mouseThrough: true,
            children: [
              { type: 'List', name: 'list_hudong', scroll: 'x', centerX: 0, y: 126, width: 1006, height: 560, repeatY: 1, spaceX: 10, cell: pair },
              { ...arrow, name: 'img_hd_left_arrow', scaleX: -1, centerX: -503, y: 430 },
              { ...arrow, name: 'img_hd_right_arrow', centerX: 503, y: 430 },
            ],
          },
          {
            type: 'Box',
            name: 'box_jieju',
            ...everywhere,
            left: 230,
            visible: false,
            mouseThrough: true,
            children: [
              { type: 'List', name: 'panel_jieju', scroll: 'x', left: 20, right: 0, y: 84, height: 624, repeatY: 1, cell: ending },
              { type: 'Image', skin: `${folder}/branch.png`, y: 34, mouseEnabled: false },
              { ...arrow, name: 'img_end_left_arrow', scaleX: -1, x: 24, y: 400 },
              { ...arrow, name: 'img_end_right_arrow', right: 10, y: 400 },
            ],
          },
          {
            type: 'Box',
            name: 'box_achievement',
            ...everywhere,
            left: 230,
            visible: false,
            mouseThrough: true,
            children: [
              { type: 'List', name: 'list_achievement', centerX: 0, top: 112, bottom: 0, width: 634, repeatX: 1, spaceY: 8, cell: row },
              { type: 'Label', name: 'lbl_achievement_tips', text: '暂无可完成成就！', color: '#cbc0fb', centerX: 0, centerY: 0, visible: false },
            ],
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
