import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/pass_word_calc';
const key = { type: 'Button', skin: `${folder}/btn_1.png`, stateNum: 2 } as const;
const digit = { type: 'DigitClip', skin: `${folder}/num_1.png`, centerX: 0, centerY: -1 } as const;
const line = { type: 'Label', x: 24, width: 312, height: 34, fontSize: 23, valign: 'middle' } as const;

export class password_caleUI extends View(
  'ui.active_new.password_caleUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Label', name: 'txt_cale_click', x: 1159, y: 233, width: 112, height: 200 },
          {
            type: 'Box',
            name: 'box_main',
            width: 1560,
            height: 720,
            mouseEnabled: true,
            visible: false,
            children: [
              { type: 'Image', name: 'img_bg', skin: `${folder}/door_mohu.jpg`, width: 1560, height: 720 },
              {
                type: 'Box',
                name: 'box_line',
                x: 515,
                y: 316,
                width: 700,
                height: 40,
                children: [
                  { type: 'Sprite', name: 'img_line', skin: `${folder}/xian_1.png` },
                  { type: 'Image', name: 'img_mask', skin: `${folder}/bg1.png`, x: 700, width: 1, height: 40, anchorX: 1, isMask: true },
                ],
              },
              {
                type: 'Box',
                name: 'box_cale',
                x: 430,
                y: 404,
                width: 370,
                height: 566,
                anchorY: 0.5,
                children: [
                  { type: 'Image', skin: `${folder}/bg.png` },
                  {
                    type: 'DigitClip',
                    name: 'font_num',
                    skin: `${folder}/num_2.png`,
                    x: 46,
                    y: 44,
                    width: 230,
                    height: 76,
                    align: 'center',
                    spaceX: 8,
                    mouseEnabled: false,
                  },
                  { type: 'Button', name: 'btn_del', skin: `${folder}/btn_del.png`, x: 272, y: 53, hitArea: [-20, -23, 98, 94] },
                  { ...key, name: 'btn_1', x: 36, y: 150, children: [{ ...digit, value: '1' }] },
                  { ...key, name: 'btn_2', x: 137, y: 150, children: [{ ...digit, value: '2' }] },
                  { ...key, name: 'btn_3', x: 238, y: 150, children: [{ ...digit, value: '3' }] },
                  { ...key, name: 'btn_4', x: 36, y: 249, children: [{ ...digit, value: '4' }] },
                  { ...key, name: 'btn_5', x: 137, y: 249, children: [{ ...digit, value: '5' }] },
                  { ...key, name: 'btn_6', x: 238, y: 249, children: [{ ...digit, value: '6' }] },
                  { ...key, name: 'btn_7', x: 36, y: 348, children: [{ ...digit, value: '7' }] },
                  { ...key, name: 'btn_8', x: 137, y: 348, children: [{ ...digit, value: '8' }] },
                  { ...key, name: 'btn_9', x: 238, y: 348, children: [{ ...digit, value: '9' }] },
                  {
                    ...key,
                    name: 'btn_tips',
                    skin: `${folder}/btn_2.png`,
                    x: 36,
                    y: 447,
                    children: [{ type: 'Image', skin: `${folder}/tishi.png`, centerX: 0, centerY: -1 }],
                  },
                  { ...key, name: 'btn_0', x: 137, y: 447, children: [{ ...digit, value: '0' }] },
                  {
                    ...key,
                    name: 'btn_sure',
                    skin: `${folder}/btn_2.png`,
                    x: 238,
                    y: 447,
                    children: [{ type: 'Image', skin: `${folder}/sure.png`, centerX: 0, centerY: -1 }],
                  },
                ],
              },
              {
                type: 'Sprite',
                name: 'sp_tips_1',
                skin: `${folder}/tips_bg.png`,
                x: 880,
                y: 196,
                alpha: 0,
                mouseEnabled: false,
                children: [
                  { type: 'Sprite', skin: `${folder}/xian.png`, x: -84, y: 40 },
                  { ...line, y: 22, text: '四位数的密码，' },
                  { ...line, y: 58, text: '是最近一次改密码的时间。' },
                ],
              },
              { type: 'Image', name: 'sp_tips_2', skin: `${folder}/xiansuo.png`, ...middle, anchorX: 1, x: 420, y: 330, alpha: 0, mouseEnabled: false },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
