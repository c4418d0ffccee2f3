import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { sortButton } from './sortButton';

const folder = 'chuyouNew/heroFoster/cardOperation';
const line = { type: 'Label', fontSize: 22, color: '#cbc0fb', y: 642, height: 44, valign: 'middle' } as const;
const amount = { type: 'Label', fontSize: 28, bold: true, color: '#ffe9b8', y: 641, height: 44, valign: 'middle' } as const;

export class cardOperationBreakNewUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperationBreakNewUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_3.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Box',
            ...everywhere,
            mouseThrough: true,
            children: [
              {
                type: 'List',
                name: 'list_break',
                left: 212,
                right: 18,
                y: 100,
                height: 508,
                cell: {
                  type: 'Box',
                  width: 190,
                  height: 190,
                  mouseThrough: true,
                  children: [
                    {
                      type: 'Box',
                      runtime: 'runTime/BoxRunTime',
                      name: 'box_card',
                      width: 176,
                      height: 176,
                      ...middle,
                      x: 95,
                      y: 95,
                      children: [
                        {
                          type: 'Box',
                          name: 'box_face',
                          width: 176,
                          height: 176,
                          children: [
                            {
                              type: 'Image',
                              name: 'img_card',
                              x: 10,
                              y: 10,
                              width: 156,
                              height: 278,
                              children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_border.png', sizeGrid: '20', width: 156, height: 156 }],
                            },
                            { type: 'Image', name: 'img_frame' },
                            { type: 'Image', name: 'img_card_quality', x: 108, y: 8, scale: 0.72 },
                            { type: 'Image', name: 'img_lock', ...middle, x: 28, y: 28, scale: 0.8 },
                            { type: 'Label', name: 'card_level', fontSize: 20, bold: true, stroke: 3, strokeColor: '#1d1a40', x: 14, y: 140 },
                            {
                              type: 'Box',
                              name: 'img_star',
                              right: 12,
                              y: 142,
                              height: 19,
                              children: [1, 2, 3, 4, 5].map(n => ({
                                type: 'Image' as const,
                                tag: `star${n}`,
                                skin: `${folder}/star.png`,
                                x: 15 * (n - 1),
                                width: 19,
                                height: 19,
                              })),
                            },
                            { type: 'Image', name: 'grow', skin: `${folder}/break_grow.png`, ...middle, x: 88, y: 88 },
                            { type: 'Image', name: 'img_tick', skin: `${folder}/img_tick.png`, ...middle, x: 88, y: 118, scale: 0.72 },
                          ],
                        },
                        { type: 'FrameAnimation', name: 'anim_break', x: -32, y: -32, width: 240, height: 240, interval: 60, mouseEnabled: false },
                      ],
                    },
                  ],
                },
              },
              { type: 'Image', skin: `${folder}/break_foot.png`, left: 0, right: 0, y: 570, height: 150, mouseEnabled: false },
              { type: 'Box', name: 'sift', runtime: 'common/layer/Common_sift', x: 8, y: 116, width: 185, height: 450 },
              { ...sortButton('稀有度'), name: 'btn_quality', centerX: -65 },
              { ...sortButton('等 级'), name: 'btn_lev', centerX: 97 },
              { ...line, name: 'lbl_tip', text: '分解已选:', x: 230 },
              { ...amount, name: 'lbl_chocked_num', text: '0', x: 336 },
              { ...line, name: 'lbl_tip_ex', text: '奖励', x: 420 },
              { type: 'Image', skin: 'commonUI/capital/capital_tatter_30.png', ...middle, x: 492, y: 664 },
              { ...amount, name: 'num_sl', text: '0', x: 516 },
              {
                type: 'Button',
                name: 'btn_auto_choose',
                skin: 'commonUI/btn_paper.png',
                right: 352,
                y: 632,
                label: '自动选择',
                labelSize: 26,
                labelBold: true,
                labelColors: '#5d52a4',
                labelPadding: '0,0,4,0',
              },
              {
                type: 'Button',
                name: 'btn_break',
                skin: 'commonUI/btn_gold.png',
                right: 76,
                y: 628,
                labelSize: 30,
                labelBold: true,
                labelColors: '#6a4322',
                labelPadding: '0,0,4,0',
              },
            ],
          },
          backButton,
          ruleButton,
        ],
      },
    ],
  },
  ZBaseView,
) {}
