import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { blueButton } from './parts/goldButton';

const folder = 'mainRoom/accumulationReward';
const text = { type: 'Label', bold: true, valign: 'middle' } as const;
const need = { ...text, color: '#d9d2f8', y: 493, height: 36 } as const;
const arrow = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'commonUI/arrow_polt.png', ...middle, y: 372, hitArea: [-24, -20, 100, 100] } as const;
const button = { ...blueButton, x: 556, y: 619 } as const;

export class accumulationRewardUI extends View(
  'ui.mainRoom.accumulationRewardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', ...inTheMiddle },
      {
        ...onStage,
        children: [
          { type: 'Image', skin: `${folder}/img_border.png`, x: 214, y: 465 },
          { type: 'Image', skin: `${folder}/card_ground.png`, ...middle, x: 1129, y: 360 },
          {
            type: 'Image',
            name: 'img_card_bg',
            ...middle,
            x: 1129,
            y: 360,
            width: 244,
            height: 434,
            children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_border.png', sizeGrid: '20', width: 244, height: 434 }],
          },
          { type: 'Image', skin: `${folder}/img_title.png`, x: 291, y: 105 },
          {
            type: 'Box',
            name: 'box_tier',
            ...everywhere,
            mouseThrough: true,
            alpha: 0,
            children: [
              {
                type: 'List',
                name: 'list_reward',
                scroll: 'x',
                centerX: -221,
                y: 285,
                height: 178,
                repeatY: 1,
                spaceX: 26,
                cell: {
                  type: 'Box',
                  width: 164,
                  height: 178,
                  children: [
                    { type: 'Image', skin: 'commonUI/kuang1.png', ...middle, x: 82, y: 66 },
                    { type: 'Image', name: 'img_capital', ...middle, x: 82, y: 64 },
                    {
                      ...text,
                      name: 'lbl_reward',
                      fontSize: 20,
                      stroke: 4,
                      strokeColor: '#2a2450',
                      y: 134,
                      width: 164,
                      height: 32,
                      align: 'center',
                      overflow: 'shrink',
                    },
                  ],
                },
              },
              { ...arrow, name: 'img_arrow_left', x: 251, rotation: 180 },
              { ...arrow, name: 'img_arrow_right', x: 863 },
              { ...need, name: 'lbl_content_1', text: '再充值', x: 281 },
              { ...need, name: 'lbl_need_num', color: '#ffe2a4', fontSize: 30 },
              { ...need, name: 'lbl_content_2', text: '，可以获得以上奖励' },
              { type: 'ProgressBar', name: 'progress', skin: `${folder}/progress.png`, x: 277, y: 533 },
              { ...button, name: 'btn_recharge', label: '充值' },
              { ...button, name: 'btn_getReward', label: '领取' },
              { ...button, name: 'btn_al_get', label: '已领取', alpha: 0.6, mouseEnabled: false },
              {
                type: 'List',
                name: 'list_card',
                scroll: 'x',
                touchScroll: false,
                x: 968,
                y: 559,
                width: 401,
                height: 128,
                repeatY: 1,
                spaceX: -5,
                cell: {
                  type: 'Box',
                  width: 104,
                  height: 128,
                  children: [
                    {
                      type: 'Image',
                      name: 'img_card',
                      x: 3,
                      y: 3,
                      width: 98,
                      height: 174,
                      children: [{ type: 'Image', isMask: true, skin: `${folder}/mask.png`, sizeGrid: '16', y: 25, width: 98, height: 97 }],
                    },
                    { type: 'Image', name: 'img_grow', skin: `${folder}/img_grow.png`, sizeGrid: '25', ...middle, x: 52, y: 76, width: 116, height: 115 },
                  ],
                },
              },
            ],
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
