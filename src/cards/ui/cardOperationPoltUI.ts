/*
 * Lays out a column of story rows with a title, five stars and a button at the right. Five rows
 * fill the list exactly: 5 * 72 plus 4 gaps of 12 is 408. Star n stands at 34 * (n - 1), so the
 * fifth is at 136 and ends at 168, clear of the buttons. btn_lock and btn_polt have the same
 * centre and would cover one another if both were shown. The red dot starts 6 above its row,
 * within the gap of 12.
 */
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';

/**
 * Pictures of the rows; star.png is for the five stars, while img_start.png belongs to btn_polt.
 */
const folder = 'chuyouNew/heroFoster/cardOperation';

/** The stories of a card, in the coordinates of `cardHandleMainUI`. */
export class cardOperationPoltUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperationPoltUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        width: 1560,
        height: 720,
        mouseThrough: true,
        children: [
          {
            type: 'List',
            name: 'list_polt',
            x: 874,
            y: 244,
            width: 461,
            height: 408,
            repeatX: 1,
            spaceY: 12,
            touchScroll: false,
            cell: {
              type: 'Box',
              width: 461,
              height: 72,
              children: [
                { type: 'Image', skin: `${folder}/polt_plate.png`, width: 461, height: 72 },
                { type: 'Label', name: 'polt_text', fontSize: 20, bold: true, color: '#32314a', x: 40, width: 100, height: 68, valign: 'middle' },
                {
                  type: 'Box',
                  name: 'img_star',
                  x: 140,
                  y: 18,
                  children: [1, 2, 3, 4, 5].map(n => ({
                    type: 'Image' as const,
                    tag: `star${n}`,
                    skin: `${folder}/star.png`,
                    x: 34 * (n - 1),
                    width: 32,
                    height: 32,
                  })),
                },
                { type: 'Image', name: 'btn_lock', skin: `${folder}/polt_lock.png`, ...middle, x: 410, y: 35 },
                { type: 'Image', name: 'btn_polt', skin: `${folder}/img_start.png`, ...middle, x: 410, y: 35 },
                { type: 'Image', name: 'img_red_dot', skin: 'commonUI/red_tip.png', x: 436, y: -6 },
              ],
            },
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
