import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { closeButton, table } from './clueParts';

const folder = 'chuyouNew/heroFoster/newDelegate';

const star = { type: 'Image', skin: 'chuyouNew/heroFoster/cardOperation/star.png' } as const;

/** A step of a case, shown as a photograph that hangs on a thread. */
const stepCell = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: 152,
  height: 250,
  ...middle,
  children: [
    { type: 'Image', name: 'img_state', skin: `${folder}/clue_state_0.png`, ...inTheMiddle },
    { type: 'DigitClip', name: 'font_index', skin: `${folder}/font_1.png`, sheet: '123456', ...inTheMiddle, centerY: -18 },
    {
      type: 'Box',
      name: 'box_star',
      centerX: 0,
      y: 184,
      height: 34,
      children: [
        { ...star, name: 'img_star_1' },
        { ...star, name: 'img_star_2', x: 37 },
        { ...star, name: 'img_star_3', x: 74 },
      ],
    },
    { type: 'Label', name: 'lbl_unfinsh', text: '待调查', fontSize: 25, bold: true, color: '#b5602e', y: 191, width: 152, align: 'center' },
  ],
});

const tab = { type: 'Button', skin: `${folder}/clue_btn.png`, stateNum: 2, y: 36 } as const;
const tabName = { type: 'Label', fontSize: 25, bold: true, width: 210, height: 58, align: 'center', valign: 'middle' } as const;

const task = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, x: 1214, y: 318, labelSize: 28, labelBold: true, visible: false } as const;

export class delegateInfoMainUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateInfoMainUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...onStage,
        children: [
          { ...tab, name: 'btn_level_1', x: 218, children: [{ ...tabName, name: 'lbl_lvl_1', text: '初级调查' }] },
          { ...tab, name: 'btn_level_2', x: 436, selected: true, children: [{ ...tabName, name: 'lbl_lvl_2', text: '高级调查' }] },
          { type: 'Image', skin: 'bg/case.png', x: 120, y: 18, mouseEnabled: false },
          { type: 'Label', name: 'lbl_title', fontSize: 36, bold: true, color: '#34334c', centerX: 0, y: 138 },
          {
            type: 'Label',
            name: 'lbl_info',
            fontSize: 22,
            color: '#5e5b85',
            centerX: 0,
            y: 194,
            width: 760,
            height: 128,
            leading: 8,
            align: 'center',
            wordWrap: true,
            overflow: 'shrink',
          },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', centerX: 0, y: 326, width: 900, height: 14 },
          { type: 'Label', text: '调查线索', fontSize: 22, color: '#8481ad', centerX: 0, y: 343 },
          { type: 'Image', skin: `${folder}/thread.png`, x: 229, y: 374 },
          { type: 'List', name: 'list_clue', x: 229, y: 360, width: 1102, height: 250, repeatY: 1, spaceX: 38, scroll: 'x', cell: stepCell },
          { type: 'Image', name: 'img_finish', skin: `${folder}/img_result_1.png`, ...middle, x: 294, y: 238, scale: 0.85, visible: false },
          {
            ...task,
            name: 'btn_show_truth',
            skin: `${folder}/btn_truth.png`,
            label: '真相还原',
            labelColors: '#6a4322',
            children: [{ type: 'Image', skin: 'commonUI/red_tip.png', x: 196, y: -4 }],
          },
          { ...task, name: 'btn_show_case', skin: `${folder}/btn_case.png`, label: '案件还原' },
          { ...closeButton, x: 1362, y: 112 },
          { type: 'Box', name: 'img_help_mask', visible: false, x: 229, y: 360, width: 152, height: 250 },
          { type: 'Box', name: 'img_help_show_truth', visible: false, x: 1104, y: 284, width: 220, height: 68 },
          { type: 'Box', name: 'img_help_close', visible: false, x: 1326, y: 76, width: 72, height: 72 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
