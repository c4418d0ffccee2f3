/*
 * Lays out the card collection: a list of cards, a filter at the left, three tabs and two sort
 * buttons above, and a button for breaking cards down. The list is held by left and right, so its
 * width follows the screen, while the filter and the break button keep a fixed x in the strip of
 * 206 beside it. Nodes listed later lie in front, so the dusk picture covers the foot of the list;
 * its mouse is disabled so that the cards beneath still get clicks.
 */
import { cardFace, cardLevel, cardProps, cardStars } from '../../common/ui/parts/cardParts';
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { groove, grooveTab } from '../../common/ui/parts/grooveParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { sortButton } from './sortButton';

/**
 * Used for btn_break.png only; the other pictures named here come from shared folders such as
 * commonUI and are written out in full.
 */
const folder = 'chuyouNew/heroFoster/cardOperation';

/**
 * The card box is placed by its centre in a cell of 264 by 514: it starts 138 - 122 = 16 from the
 * left and 302 - 242 = 60 from the top, and ends at 544, 30 below the cell. The 60 on top leave
 * room for ani_card, which starts 55 above the card. img_help_card repeats these numbers for the
 * first cell: 206 + 16 = 222 and 76 + 60 = 136. Move it along whenever the list or the card box
 * moves, or the guide will miss the card.
 */
export class cardOperationUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperationUI',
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
            type: 'List',
            name: 'list_card',
            left: 206,
            right: 14,
            y: 76, // below the back button, so that no card's frame passes under it
            height: 644,
            cell: {
              type: 'Box',
              width: 264,
              height: 514,
              mouseThrough: true,
              children: [
                {
                  type: 'Box',
                  runtime: 'runTime/BoxRunTime',
                  name: 'box_card',
                  width: 244,
                  height: 484,
                  ...middle,
                  x: 138,
                  y: 302,
                  children: [
                    ...cardFace,
                    { type: 'FrameAnimation', name: 'ani_card', x: -27, y: -55, width: 298, height: 544, interval: 80, mouseEnabled: false },
                    { type: 'Image', name: 'img_card_quality', x: 158, y: 22 },
                    cardProps,
                    cardLevel,
                    cardStars,
                    { type: 'Image', name: 'img_lock', ...middle, x: 40, y: 44, mouseEnabled: true, hitArea: [-14, -14, 72, 72] },
                    { type: 'Image', skin: 'commonUI/card_name.png', y: 430 },
                    {
                      type: 'Label',
                      name: 'lbl_card_name',
                      fontSize: 22,
                      bold: true,
                      x: 28,
                      y: 430,
                      width: 188,
                      height: 46,
                      align: 'center',
                      valign: 'middle',
                      overflow: 'shrink',
                    },
                    { type: 'Image', name: 'img_dot', skin: 'commonUI/red_tip.png', ...middle, x: 236, y: 6 },
                  ],
                },
              ],
            },
          },
          { type: 'Image', skin: 'mainRoom/img_dusk.png', left: 0, right: 0, y: 560, height: 160, mouseEnabled: false },
          { type: 'Image', name: 'img_nothing', skin: 'commonUI/nothing.png', centerX: 100, y: 150, visible: false },
          { type: 'Label', name: 'prompt_text', stroke: 3, strokeColor: '#3a2f78', centerX: 100, y: 416, visible: false },
          { type: 'Box', name: 'sift', runtime: 'common/layer/Common_sift', x: 8, y: 150, width: 185, height: 360 },
          {
            type: 'Tab',
            name: 'tab',
            centerX: -10,
            y: 22,
            width: 420,
            height: 60,
            selectedIndex: 0,
            children: [
              groove(420),
              { ...grooveTab(420, 3, 0), tag: 'item0', label: '全部' },
              { ...grooveTab(420, 3, 1), tag: 'item1', label: '语音' },
              { ...grooveTab(420, 3, 2), tag: 'item2', label: '剧情' },
            ],
          },
          { ...sortButton('稀有度'), name: 'btn_quality', right: 200 },
          { ...sortButton('等 级'), name: 'btn_lev', right: 38 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_break',
            skin: `${folder}/btn_break.png`,
            ...middle,
            x: 98,
            y: 610,
            hitArea: [-4, 0, 84, 110],
            children: [{ type: 'Label', text: '分解', fontSize: 22, bold: true, stroke: 4, strokeColor: '#1d1b3d', centerX: 0, y: 80 }],
          },
          { type: 'Box', name: 'img_help_card', x: 222, y: 136, width: 244, height: 434, visible: false },
        ],
      },
      backButton,
      ruleButton,
      { type: 'Box', name: 'img_help_back', width: 240, height: 100, visible: false },
    ],
  },
  ZBaseView,
) {}
