import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { table } from './clueParts';

const folder = 'chuyouNew/heroFoster/newDelegate';

/** The number of passed steps of a level. */
const progress = (label: string, y: number) =>
  ({
    type: 'Image',
    skin: `${folder}/progress.png`,
    x: 15,
    y,
    own: true,
    children: [
      { type: 'Label', text: label, fontSize: 20, x: 25, height: 38, valign: 'middle' },
      { type: 'Label', name: 'lbl_sch', fontSize: 21, bold: true, color: '#ffe9b8', x: 131, width: 60, height: 38, align: 'right', valign: 'middle' },
    ],
  }) as const;

const caseCell = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: 254,
  height: 428,
  ...middle,
  children: [
    { type: 'Image', name: 'img_bg', y: 8, width: 226, height: 420 },
    { ...progress('初级调查', 328), name: 'img_1_bg' },
    { ...progress('高级调查', 370), name: 'img_2_bg' },
    { type: 'Image', name: 'img_finish', skin: `${folder}/isFinish.png`, x: 30, y: 276 },
    {
      type: 'Image',
      name: 'img_mask',
      skin: `${folder}/item_mask.png`,
      y: 8,
      children: [{ type: 'Image', skin: `${folder}/img_lock.png`, x: 104, y: 330, ...middle, scale: 0.7 }],
    },
    {
      type: 'Image',
      skin: `${folder}/name.png`,
      x: 184,
      children: [
        { type: 'Label', name: 'lbl_name', fontSize: 26, bold: true, color: '#34334c', x: 4, y: 8, width: 46, height: 222, align: 'center', vertical: true },
      ],
    },
    { type: 'Image', name: 'img_red', skin: 'commonUI/red_tip.png', x: -2, y: 4 },
  ],
});

/** Position of a chest. The light around it grows to twice its size. */
const CHEST = { x: 84, y: 84, ...middle } as const;

const starCell = scene({
  type: 'Box',
  width: 208,
  height: 168,
  children: [
    { type: 'Image', name: 'img_line', skin: `${folder}/xuxian.png`, x: 128, y: 79, width: 118 },
    { type: 'Image', name: 'img_reward_type_eff', skin: `${folder}/reward_2.png`, ...CHEST },
    { type: 'Image', name: 'img_reward_type', skin: `${folder}/reward_0.png`, ...CHEST },
    { type: 'Label', name: 'lbl_star_num', fontSize: 22, bold: true, x: 44, y: 128, width: 80, align: 'center' },
  ],
});

export class delegateListUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateListUI',
  {
    ...everywhere,
    children: [
      table,
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Image', skin: `${folder}/foot.png`, left: 0, right: 0, bottom: 0, height: 190 },
          { type: 'List', name: 'list_info', centerX: 0, y: 104, width: 1328, height: 428, repeatY: 1, spaceX: 14, scroll: 'x', cell: caseCell },
          { type: 'Label', text: '收集进度', fontSize: 22, color: '#cbc5ee', left: 98, y: 600 },
          { type: 'Image', skin: 'chuyouNew/heroFoster/cardOperation/star.png', left: 97, y: 635 },
          { type: 'Label', name: 'lbl_tar_star', fontSize: 32, bold: true, color: '#ffe9b8', left: 136, y: 631, height: 42, valign: 'middle' },
          { type: 'Label', name: 'lbl_total_star', fontSize: 22, color: '#b9b0e6', y: 634, height: 42, valign: 'middle' },
          { type: 'List', name: 'list_star', left: 272, right: 10, y: 548, height: 168, repeatY: 1, spaceX: -2, scroll: 'x', cell: starCell },
          { ...backButton, children: [{ type: 'Label', name: 'lbl_form_title_ex', fontSize: 28, bold: true, x: 98, height: 100, valign: 'middle' }] },
          ruleButton,
          { type: 'Box', name: 'img_help_mask', visible: false, width: 254, height: 428, y: 104 },
          { type: 'Box', name: 'img_help_back', visible: false, width: 240, height: 100 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
