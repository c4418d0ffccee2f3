/*
 * Lays out the band shown after a card's level went up: old and new level at the left, attributes
 * and a reward at the right. The class body is empty, so the behaviour comes from CardSuccess.
 * That base class is needed as soon as this module loads; if CardSuccess imported this view in
 * turn, it could still be uninitialised at that moment.
 */
import { everywhere, middle, View } from '../../engine/view';
import { CardSuccess } from '../CardSuccess';
import { band, behind, ground } from './successParts';

/**
 * img_up.png serves for both arrows, turned by 90 degrees; the one in the attribute rows is scaled
 * to 0.6.
 */
const folder = 'chuyouNew/heroFoster/cardOperation';

/**
 * The old level is aligned right and ends at 300 + 190 = 490, the new one starts at 584, and the
 * arrow between them is centred at 538. So both numbers keep their distance from the arrow however
 * many digits they have. The attribute rows work alike: the old value ends at 220, the arrow is at
 * 256, the new value starts at 290. The list shows three rows, 150 / 50, and box_reward shares its
 * x of 890 to keep one left edge.
 */
export class cardSuccessLevelUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardSuccessLevelUI',
  {
    ...everywhere,
    children: [
      ...behind,
      {
        ...band,
        children: [
          ...ground([
            [330, 250],
            [400, 290],
            [500, 260],
            [590, 300],
            [680, 250],
            [760, 280],
          ]),
          {
            type: 'Label',
            name: 'lbl_last_level_num',
            fontSize: 44,
            bold: true,
            color: '#b9b0e6',
            x: 300,
            width: 190,
            height: 330,
            align: 'right',
            valign: 'middle',
          },
          { type: 'Image', skin: `${folder}/img_light.png`, ...middle, x: 668, y: 165 },
          { type: 'Image', skin: `${folder}/img_up.png`, ...middle, x: 538, y: 165, rotation: 90 },
          {
            type: 'Label',
            name: 'lbl_level_num',
            fontSize: 72,
            bold: true,
            color: '#ffe9b8',
            stroke: 6,
            strokeColor: '#5a3a24',
            x: 584,
            height: 324,
            valign: 'middle',
          },
          {
            type: 'List',
            name: 'list_attr',
            x: 890,
            y: 46,
            width: 460,
            height: 150,
            repeatX: 1,
            mouseEnabled: false,
            cell: {
              type: 'Box',
              width: 460,
              height: 50,
              children: [
                { type: 'Image', name: 'img_attr', ...middle, x: 20, y: 25 },
                { type: 'Label', name: 'lbl_attr_name', color: '#cbc0fb', x: 56, height: 50, valign: 'middle' },
                { type: 'Label', name: 'lbl_attr_num', fontSize: 26, x: 130, width: 90, height: 50, align: 'right', valign: 'middle' },
                { type: 'Image', skin: `${folder}/img_up.png`, ...middle, x: 256, y: 25, rotation: 90, scale: 0.6 },
                { type: 'Label', name: 'lbl_attr_num_new', fontSize: 30, bold: true, color: '#ffe9b8', x: 290, height: 50, valign: 'middle' },
              ],
            },
          },
          {
            type: 'Box',
            name: 'box_reward',
            x: 890,
            children: [
              { type: 'Label', text: '升级奖励', color: '#cbc0fb', height: 40, valign: 'middle' },
              { type: 'Image', name: 'img_reward', ...middle, x: 138, y: 20 },
              { type: 'Label', name: 'lbl_reward_num', fontSize: 26, bold: true, x: 162, height: 40, valign: 'middle' },
            ],
          },
        ],
      },
    ],
  },
  CardSuccess,
) {}
