import { ZBaseView } from '../../core/screens/ZBaseView';
import { middle, View } from '../../engine/view';

const folder = 'commonUI/mind_up_grade';
const caption = { type: 'Label', width: 170, height: 30, fontSize: 26, valign: 'middle', overflow: 'shrink' } as const;
const amount = { type: 'Label', width: 50, height: 30, fontSize: 30, valign: 'middle', align: 'right', overflow: 'shrink' } as const;
const gold = '#fff3d2';
const bullet = { type: 'Image', skin: `${folder}/img_1.png` } as const;
const divider = { type: 'Image', skin: `${folder}/fengexian.png` } as const;

export class mental_up_gradeUI extends View(
  'ui.commonUI.mental_up_gradeUI',
  {
    width: 1560,
    height: 720,
    centerX: 0,
    centerY: 0,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        width: 1560,
        height: 720,
        mouseThrough: true,
        children: [
          { type: 'Label', mouseEnabled: true, x: 280, width: 1280, height: 720 },
          { type: 'Label', mouseEnabled: true, x: -20, y: 112, width: 300, height: 613 },
          {
            type: 'Box',
            name: 'box_effect',
            width: 1560,
            height: 720,
            children: [
              {
                type: 'Image',
                name: 'img_effect_bg',
                skin: 'commonUI/9_title_ex.png',
                sizeGrid: '3,5,4,6',
                ...middle,
                x: 780,
                y: 360,
                width: 1560,
                height: 720,
                alpha: 0.6,
              },
              { type: 'Image', skin: `${folder}/bg.png`, y: 210, width: 1560, height: 313 },
              { type: 'Image', name: 'img_dizuo', skin: `${folder}/dizuo.png`, ...middle, x: 544, y: 350 },
              { type: 'Image', skin: `${folder}/yuanquan.png`, x: 392, y: 265 },
              { type: 'Image', name: 'img_biaopan', skin: `${folder}/jinsheng.png`, ...middle, x: 547, y: 352 },
              { type: 'Image', name: 'img_start', skin: `${folder}/img_mental_level.png`, ...middle, x: 946, y: 249 },
              { type: 'DigitClip', name: 'font_up_level', skin: `${folder}/font_num.png`, x: 414, y: 294, width: 262, height: 120, align: 'center' },

              { ...bullet, x: 762, y: 310 },
              { ...caption, text: '获得奖励', x: 808, y: 314, height: 36 },
              { type: 'Image', skin: 'commonUI/capital/action_icon_30.png', x: 1040, y: 320 },
              { ...amount, name: 'lbl_add_power', color: gold, x: 1076, y: 314, height: 36 },
              { ...divider, x: 744, y: 376 },

              { ...bullet, x: 762, y: 406 },
              { ...caption, text: '行动力上限', x: 807, y: 410, height: 36 },
              { ...amount, name: 'lbl_last_power', x: 989, y: 407, height: 42 },
              { type: 'Image', skin: `${folder}/level_bg.png`, x: 1055, y: 417 },
              { ...amount, name: 'lbl_now_power', color: gold, x: 1079, y: 405, height: 46 },

              {
                ...amount,
                name: 'lbl_polt_id',
                color: gold,
                x: 1035,
                y: 435,
                width: 91,
                height: 66,
                valign: 'bottom',
                children: [
                  { ...divider, x: -291, y: 18 },
                  { ...bullet, x: -273, y: 29 },
                  { ...caption, text: '主线剧情开启', x: -228, y: 36 },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
