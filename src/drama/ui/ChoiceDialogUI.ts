import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/** Height of the story's menu. */
const MENU = 62;

const stroke = { stroke: 3, strokeColor: '#1b1a38' } as const;

const answer = <const N extends number>(n: N, y: number) =>
  scene({
    type: 'Button',
    name: `btn_${n}` as const,
    skin: 'storyUI/choose_dialog_item_bg.png',
    labelSize: 28,
    labelStroke: 3,
    labelStrokeColor: '#1b1a38',
    x: 250,
    y,
    width: 650,
    height: 92,
    ...middle,
    children: [
      { type: 'Image', name: `img_capital_${n}` as const, skin: 'commonUI/capital/capital_sand_30.png', x: 505, y: 31, mouseEnabled: false },
      {
        type: 'Label',
        name: `lbl_diamond_${n}` as const,
        fontSize: 22,
        color: '#ffe2a8',
        ...stroke,
        valign: 'middle',
        x: 535,
        y: 31,
        height: 30,
        mouseEnabled: false,
      },
      // Wipes the button away from left to right when its answer is chosen.
      { type: 'Image', name: `mask_${n}` as const, skin: 'storyUI/choose_mask.png', sizeGrid: '0,1,0,60', right: -10, width: 670, height: 92, visible: false },
    ],
  });

/** The answers of a question over the story, below the ring of the time limit. */
export class ChoiceDialogUI extends View(
  'ui.chapter.ChoiceDialogUI',
  {
    ...everywhere,
    hitArea: [0, MENU, 4000, 720], // the menu above stays usable, to read the log or to leave
    children: [
      {
        type: 'Box',
        name: 'main',
        width: 500,
        height: 550,
        ...inTheMiddle,
        children: [
          {
            type: 'Box',
            name: 'content',
            width: 500,
            height: 550,
            children: [
              answer(0, 26),
              answer(1, 148),
              answer(2, 271),
              answer(3, 393),
              { type: 'FrameAnimation', name: 'anim_choice', width: 80, height: 80, scale: 2, ...middle, x: 250, visible: false, mouseEnabled: false },
            ],
          },
          { type: 'FrameAnimation', name: 'anim_cunt_down', width: 132, height: 132, ...middle, x: 250, y: 3, visible: false, mouseEnabled: false },
          {
            type: 'Label',
            name: 'lbl_num',
            fontSize: 46,
            color: '#fff3d2',
            ...stroke,
            align: 'center',
            valign: 'middle',
            ...middle,
            width: 80,
            height: 60,
            x: 250,
            y: 3,
            visible: false,
            mouseEnabled: false,
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
