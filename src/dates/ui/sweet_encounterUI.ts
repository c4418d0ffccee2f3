import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { LayerOrder } from '../../core/ids/LayerOrder';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { stonePositions } from '../stonePositions';

const folder = 'sweet_encounter';

/** Pictures of the start and of two corners. All other stones look the same. */
const special: Readonly<Record<number, string>> = { 1: 'chess_4', 10: 'chess_3', 21: 'chess_2' };

const stones = stonePositions.map(
  ([x, y], i) => ({ type: 'Image', tag: `img_${i + 1}`, skin: `${folder}/${special[i + 1] ?? 'chess_1'}.png`, ...middle, x, y, alpha: 0.3 }) as const,
);

const edged = { type: 'Label', bold: true, stroke: 4, strokeColor: '#3a2f78', align: 'center' } as const;

/** A reward for a number of encounters. */
const prize = scene({
  type: 'Box',
  width: 100,
  height: 118,
  children: [
    { type: 'FrameAnimation', name: 'anim_reward', ...middle, x: 50, y: 56, width: 100, height: 100, scale: 1.25, interval: 100 },
    { type: 'Image', skin: `${folder}/reward.png`, y: 14 },
    { type: 'Image', name: 'img_icon', ...middle, x: 50, y: 50, width: 50, height: 50 },
    { ...edged, name: 'lbl_capital_num', fontSize: 20, y: 66, width: 100 },
    { type: 'Image', name: 'img_get_reward', skin: `${folder}/get_reward.png`, y: 14 },
    { type: 'Label', name: 'lbl_num', fontSize: 20, bold: true, color: '#cbc5ee', y: 93, width: 100, align: 'center' },
    { type: 'Image', name: 'img_red', skin: 'commonUI/red_tip.png', ...middle, x: 82, y: 26 },
  ],
});

export class sweet_encounterUI extends View(
  'ui.sweet_encounter.sweet_encounterUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/sweet_encounter_bg.jpg', ...inTheMiddle },
      {
        ...onStage,
        children: [
          { type: 'Image', skin: 'bg/sweet_encounter_way.png', x: 140, y: 40, mouseEnabled: false },
          { type: 'Box', name: 'box_grid', mouseEnabled: false, children: stones },
          { type: 'Box', name: 'box_reward', mouseEnabled: false },
          {
            type: 'Image',
            name: 'img_cloth_exchange',
            runtime: 'runTime/ImageRunTime',
            skin: `${folder}/duck_grey.png`,
            ...middle,
            x: 440,
            y: 386,
            children: [
              { type: 'Image', name: 'img_cloth_shine', skin: `${folder}/duck_shine.png`, ...inTheMiddle, visible: false },
              { type: 'Image', name: 'img_cloth_get', skin: `${folder}/duck_light.png`, ...inTheMiddle, visible: false },
            ],
          },
          { ...edged, text: '当前偶遇次数', fontSize: 22, x: 658, y: 274, width: 220 },
          { type: 'DigitClip', name: 'font_num', skin: `${folder}/num.png`, sheet: '0123456789', align: 'center', spaceX: -8, x: 638, y: 305, width: 260 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'img_sifter',
            skin: `${folder}/sifter.png`,
            ...middle,
            x: 1150,
            y: 290,
            children: [{ type: 'Box', name: 'box_dots', mouseEnabled: false, ...everywhere }],
          },
          { type: 'Image', skin: `${folder}/sifter_num.png`, ...middle, x: 1140, y: 396 },
          {
            type: 'Label',
            name: 'lbl_sifter_num',
            fontSize: 21,
            bold: true,
            x: 1052,
            y: 373,
            width: 150,
            height: 44,
            align: 'center',
            valign: 'middle',
            overflow: 'shrink',
          },
          {
            type: 'Image',
            runtime: 'runTime/ImageRunTime',
            name: 'img_add_sifter',
            skin: `${folder}/add.png`,
            ...middle,
            x: 1232,
            y: 396,
            hitArea: [-186, -6, 248, 68],
          },
          { type: 'Image', name: 'img_player', skin: `${folder}/player.png`, pivotX: 34, pivotY: 107, visible: false, mouseEnabled: false },
          { type: 'Label', text: '获得奖励', font: 'att', fontSize: 26, color: '#ffe9b8', x: 196, y: 620 },
          { type: 'List', name: 'list_reward', scroll: 'x', x: 342, y: 580, width: 842, height: 118, repeatY: 1, spaceX: 4, cell: prize },
          { type: 'Label', text: '首次通关主支线可获得掷骰次数', fontSize: 20, color: '#b9b0e6', x: 1204, y: 610, width: 170, wordWrap: true, leading: 6 },
        ],
      },
      backButton,
      ruleButton,
      {
        type: 'Image',
        name: 'img_sifter_mask',
        skin: 'commonUI/9_title.png',
        sizeGrid: '10',
        zOrder: LayerOrder.CAPITAL + 1,
        ...everywhere,
        mouseEnabled: true,
        visible: false,
        children: [
          { type: 'FrameAnimation', name: 'anim_sifter', ...inTheMiddle, width: 260, height: 260 },
          { type: 'Image', name: 'img_sifter_num', ...inTheMiddle },
        ],
      },
    ],
  },
  ZBaseView,
) {}
