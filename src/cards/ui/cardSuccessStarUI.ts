/*
 * Lays out the band shown after a card gained a star: five star places in a row, and the rewards
 * beneath. The class has no code of its own, so CardSuccess supplies the behaviour. The light is
 * listed before the stars and so lies behind them.
 */
import { everywhere, middle, View } from '../../engine/view';
import { CardSuccess } from '../CardSuccess';
import { band, behind, ground } from './successParts';

/**
 * Needed for img_light.png alone; the star places get no skin in the layout.
 */
const folder = 'chuyouNew/heroFoster/cardOperation';
/**
 * Common to the five stars, which are placed by their centre at one height. The const assertion
 * keeps type the literal 'Image' instead of a plain string.
 */
const star = { type: 'Image', ...middle, y: 74 } as const;

/**
 * The stars stand 104 apart around 780, the middle of a stage of 1560. list_reward is anchored at
 * its middle on the same x, so it stays centred when its width changes: at 150 it spans 705 to
 * 855, at 300 it would span 630 to 930.
 */
export class cardSuccessStarUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardSuccessStarUI',
  {
    ...everywhere,
    children: [
      ...behind,
      {
        ...band,
        children: [
          ...ground([
            [330, 250],
            [420, 290],
            [500, 230],
            [1020, 250],
            [1110, 290],
            [1190, 240],
          ]),
          { type: 'Image', skin: `${folder}/img_light.png`, ...middle, x: 780, y: 76 },
          { ...star, name: 'img_star_1', x: 572 },
          { ...star, name: 'img_star_2', x: 676 },
          { ...star, name: 'img_star_3', x: 780 },
          { ...star, name: 'img_star_4', x: 884 },
          { ...star, name: 'img_star_5', x: 988 },
          {
            type: 'List',
            name: 'list_reward',
            anchorX: 0.5,
            x: 780,
            y: 142,
            width: 150,
            height: 172,
            repeatY: 1,
            scroll: 'x',
            cell: {
              type: 'Box',
              width: 150,
              height: 172,
              children: [
                { type: 'Image', skin: 'commonUI/item_bg_small.png', x: 13 },
                { type: 'Image', name: 'img_icon', ...middle, x: 75, y: 58, width: 84, height: 84 },
                { type: 'Label', name: 'lbl_num', fontSize: 22, bold: true, stroke: 4, strokeColor: '#1d1a40', x: 20, y: 90, width: 108, align: 'right' },
                {
                  type: 'Label',
                  name: 'desc',
                  fontSize: 20,
                  color: '#cbc0fb',
                  y: 128,
                  width: 150,
                  height: 34,
                  align: 'center',
                  valign: 'middle',
                  overflow: 'shrink',
                },
              ],
            },
          },
        ],
      },
    ],
  },
  CardSuccess,
) {}
