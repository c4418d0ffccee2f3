import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/ATM';
/** The touch area over a key in the picture. */
const key = { type: 'Label', width: 60, height: 55 } as const;
const word = { type: 'Label', x: 668, width: 75, height: 42, font: 'sy', fontSize: 21, bold: true, align: 'center', valign: 'middle' } as const;
/** A page on the machine's screen. */
const screen = { type: 'Box', x: 418, y: 24, visible: false } as const;

export class ATMUI extends View(
  'ui.active_new.ATMUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/img_bg.jpg`, width: 1560, height: 720 },
          { ...key, tag: '1', x: 466, y: 432 },
          { ...key, tag: '2', x: 532, y: 432 },
          { ...key, tag: '3', x: 601, y: 432 },
          { ...key, tag: '4', x: 466, y: 507 },
          { ...key, tag: '5', x: 532, y: 507 },
          { ...key, tag: '6', x: 601, y: 507 },
          { ...key, tag: '7', x: 466, y: 584 },
          { ...key, tag: '8', x: 532, y: 584 },
          { ...key, tag: '9', x: 601, y: 584 },
          { ...word, name: 'btn_txt_10', y: 498, color: '#0f5a38' },
          { ...word, name: 'btn_txt_11', y: 554, color: '#3a2c1c' },
          {
            ...screen,
            name: 'box_password',
            children: [
              { type: 'Image', skin: `${folder}/password_bg.png` },
              { type: 'Label', name: 'txt_password', x: 152, y: 162, width: 400, height: 60, fontSize: 30, align: 'center', valign: 'middle' },
              { type: 'Image', name: 'btn_check_pwd', skin: `${folder}/sure.png`, x: 550, y: 244 },
            ],
          },
          {
            ...screen,
            name: 'box_query',
            children: [
              { type: 'Image', skin: `${folder}/find_bg.png` },
              { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_query', skin: `${folder}/find.png`, ...middle, x: 352, y: 196 },
            ],
          },
          {
            ...screen,
            name: 'box_exit',
            children: [
              { type: 'Image', skin: `${folder}/msg_bg.png` },
              { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_exit', skin: `${folder}/exit.png`, ...middle, x: 352, y: 218 },
            ],
          },
          { type: 'Image', name: 'img_card_mask', skin: `${folder}/card_mask.png`, ...middle, x: 853, y: 479, width: 196, height: 125, visible: false },
          { type: 'Image', name: 'img_card', skin: `${folder}/big_card.png`, ...middle, x: 854, y: 573, rotation: 90, visible: false },
        ],
      },
      {
        ...main,
        name: 'box_zhitiao',
        visible: false,
        children: [{ type: 'Image', name: 'img_zhitiao', skin: `${folder}/zhitiao.png`, ...middle, x: 780, y: 360 }],
      },
    ],
  },
  LaterScene,
) {}
