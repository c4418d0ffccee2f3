import { onStage } from '../../common/ui/parts/wholeStage';
import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { reading, table } from './clueParts';

const folder = 'chuyouNew/heroFoster/newDelegate';

const optionCell = scene({
  type: 'Box',
  width: 660,
  height: 72,
  children: [
    { type: 'Image', skin: `${folder}/option.png` },
    { type: 'Image', name: 'img_choose', skin: `${folder}/option_chosen.png` },
    { type: 'Label', name: 'lbl_truth_desc', fontSize: 24, color: '#34334c', x: 34, width: 592, height: 72, valign: 'middle', overflow: 'shrink' },
  ],
});

const arrow = { type: 'Button', skin: `${folder}/btn_next.png`, ...middle, y: 522, hitArea: [-4, -12, 152, 68] } as const;
const arrowName = {
  type: 'Label',
  fontSize: 21,
  color: '#5d52a4',
  width: 100,
  height: 40,
  y: 502,
  align: 'center',
  valign: 'middle',
  mouseEnabled: false,
} as const;

export class delegate_show_truthUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegate_show_truthUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...onStage,
        children: [
          { type: 'Image', skin: `${folder}/clue_photo.png`, x: 176, y: 108 },
          {
            type: 'Label',
            name: 'lbl_clue_id',
            fontSize: 25,
            bold: true,
            color: '#34334c',
            x: 214,
            y: 276,
            width: 312,
            align: 'center',
            overflow: 'shrink',
            height: 34,
          },
          reading(228, 322, 284, 159, 22),
          { ...arrow, name: 'btn_last', x: 288, scaleX: -1 },
          { ...arrowName, name: 'lbl_last', text: '上一条', x: 246 },
          { ...arrow, name: 'btn_next', x: 452 },
          { ...arrowName, name: 'lbl_next', text: '下一条', x: 394 },

          {
            type: 'Label',
            name: 'lbl_judge_title',
            fontSize: 32,
            bold: true,
            x: 640,
            y: 158,
            width: 700,
            height: 60,
            align: 'center',
            valign: 'middle',
            overflow: 'shrink',
          },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', x: 680, y: 222, width: 620, height: 14 },
          { type: 'List', name: 'list_truth_option', x: 660, y: 262, width: 660, height: 240, repeatX: 1, spaceY: 12, scroll: 'y', cell: optionCell },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_finish',
            skin: `${folder}/btn_truth.png`,
            label: '结束委托',
            labelSize: 28,
            labelBold: true,
            labelColors: '#6a4322',
            ...middle,
            x: 990,
            y: 576,
          },
          { type: 'Box', name: 'img_help_mask', visible: false, x: 660, y: 262, width: 660, height: 240 },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
