import { main } from './parts/wholeStage';
import { paper } from '../../core/screens/paper';
import { everywhere, View } from '../../engine/view';
import { PopUp } from '../PopUp';
import { dimmed } from './parts/spendParts';

export class AlertRewardUI extends View(
  'ui.commonUI.AlertRewardUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, name: 'img_bg' },
      {
        ...main,
        children: [
          { type: 'Label', name: 'lbl_close', left: -400, right: -400, top: 0, bottom: 0, mouseEnabled: true },
          {
            name: 'img_alert',
            ...paper,
            x: 518,
            y: 48,
            width: 525,
            height: 626,
            mouseEnabled: true,
            children: [
              { type: 'Label', name: 'lbl_sweet_reward', text: '甜蜜约期奖励', fontSize: 30, bold: true, color: '#34334c', centerX: 0, y: 28 },
              { type: 'Image', tag: 'title', skin: 'commonUI/img_title_line_2.png', centerX: 0, y: 70 },
              {
                type: 'List',
                name: 'list_item',
                x: 37,
                y: 96,
                width: 437,
                height: 505,
                repeatX: 1,
                spaceY: 16,
                cell: {
                  type: 'Box',
                  width: 451,
                  height: 85,
                  children: [
                    {
                      type: 'Image',
                      name: 'img_border',
                      skin: 'selectCG/armrestMeet/img_icon.png',
                      children: [{ type: 'Label', name: 'lbl_name', color: '#34334c', x: 24, width: 214, height: 85, valign: 'middle', overflow: 'ellipsis' }],
                    },
                    { type: 'Image', name: 'img_kuang', skin: 'commonUI/kuang.png', x: 352, y: 9, width: 66, height: 66 },
                    { type: 'Image', name: 'img_reward_kuang', skin: 'commonUI/img_reward_kuang.png', x: 348, y: 5, width: 74, height: 74 },
                    { type: 'Image', name: 'img_capital', skin: 'commonUI/capital/capital_diamond_60.png', x: 365, y: 21, width: 40, height: 40 },
                    {
                      type: 'Label',
                      name: 'lbl_num',
                      text: '+10',
                      bold: true,
                      color: '#7563cf',
                      x: 244,
                      width: 96,
                      height: 85,
                      align: 'right',
                      valign: 'middle',
                    },
                    {
                      type: 'Image',
                      name: 'img_reward_border',
                      skin: 'selectCG/armrestMeet/yet_get_reward.png',
                      x: 341,
                      y: 45,
                      children: [
                        { type: 'Label', name: 'lbl_reward', fontSize: 20, width: 92, height: 32, align: 'center', valign: 'middle', overflow: 'shrink' },
                      ],
                    },
                    { type: 'Image', name: 'img_red_dot', skin: 'selectCG/armrestMeet/red_tip.png', x: 423, y: -2, scale: 0.7 },
                    {
                      type: 'Image',
                      name: 'img_unlock_kuang',
                      skin: 'commonUI/img_unLock_kuang.png',
                      x: 352,
                      y: 9,
                      width: 66,
                      height: 66,
                      children: [{ type: 'Sprite', skin: 'commonUI/lock.png', centerX: 0, centerY: 0 }],
                    },
                  ],
                },
              },
            ],
          },
          {
            type: 'Image',
            name: 'gift_left_tip',
            skin: 'dailytask/card_alert.png',
            sizeGrid: '30',
            x: 160,
            y: 160,
            width: 350,
            height: 150,
            alpha: 0,
            children: [
              { type: 'Image', name: 'img_gift_icon', skin: 'storeUI/welfare/img_big_icon.png', x: 24, y: 47, width: 56, height: 56 },
              { type: 'Label', name: 'lbl_baoxiang', text: '宝箱', bold: true, color: '#fff3d2', x: 98, y: 24, width: 230, overflow: 'ellipsis' },
              { type: 'Label', name: 'lbl_left_tip', fontSize: 20, x: 98, y: 60, width: 230, height: 68, wordWrap: true, leading: 4, overflow: 'ellipsis' },
            ],
          },
          { type: 'Image', name: 'img_help_close', skin: 'commonUI/help_type_0.png', visible: false },
          { type: 'Image', name: 'img_help_mask', skin: 'commonUI/help_type_0.png', visible: false },
        ],
      },
    ],
  },
  PopUp,
) {}
