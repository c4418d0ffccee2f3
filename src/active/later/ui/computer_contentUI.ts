import { everywhere, inTheMiddle, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main, overStory } from '../../ui/playBox';

const folder = 'active_new/chapter6_to_10/computer_content';
const icon = {
  type: 'Image',
  runtime: 'runTime/ImageRunTime',
  skin: `${folder}/img_brower.png`,
  ...middle,
  x: 140,
  y: 185,
  hitArea: [-30, -18.5, 180, 180],
} as const;
const page = { type: 'Box', ...everywhere, visible: false } as const;
const paper = { type: 'Image', skin: `${folder}/img_white.png`, sizeGrid: '8,8,8,8' } as const;
const bar = { type: 'Image', skin: `${folder}/img_gaty.png`, left: 0, right: 0, height: 60 } as const;
const logo = { type: 'Image', skin: `${folder}/img_beauty.png`, x: 24, y: 12 } as const;
const address = {
  ...paper,
  centerX: 0,
  y: 15,
  width: 601,
  height: 30,
  children: [{ type: 'Label', text: 'www.yueqiu-search.example', fontSize: 20, color: '#8a8a96', valign: 'middle', left: 14, right: 14, top: 0, bottom: 0 }],
} as const;
const clock = { type: 'Image', skin: `${folder}/img_history.png`, right: 50, y: 12 } as const;

/** The desktop of a computer with its browser: icon, start page, search history and loading message. */
export class computer_contentUI extends View(
  'ui.active_new.chapter6_to_10.computer_contentUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'box_screen',
        ...everywhere,
        children: [
          { ...icon, name: 'img_brower_ex' },
          {
            ...page,
            name: 'box_history',
            mouseEnabled: true,
            children: [
              { ...paper, ...everywhere },
              bar,
              logo,
              address,
              { ...clock, name: 'img_history', runtime: 'runTime/ImageRunTime', hitArea: [-20, -12, 80, 80] },
              { type: 'Label', text: '月丘搜索', font: 'att', fontSize: 76, color: '#5d52a4', centerX: 0, centerY: -112 },
              { type: 'Image', skin: `${folder}/img_search.png`, ...inTheMiddle },
            ],
          },
          {
            ...page,
            name: 'box_content',
            mouseEnabled: true,
            children: [
              { ...paper, ...everywhere },
              bar,
              logo,
              address,
              clock,
              { type: 'Label', name: 'lbl_history_recording', centerX: -539, y: 76, width: 200, fontSize: 31, bold: true, color: '#32314a' },
              { type: 'Image', name: 'img_content', skin: `${folder}/img_net.png`, centerX: 0, y: 122, mouseEnabled: false },
              { type: 'Label', name: 'lbl_mengban', ...everywhere, bgColor: '#000000', alpha: 0, mouseEnabled: false },
            ],
          },
          {
            type: 'Box',
            name: 'box_loading',
            ...inTheMiddle,
            width: 300,
            height: 200,
            alpha: 0,
            visible: false,
            children: [
              { type: 'Image', skin: `${folder}/img_ring.png`, centerX: 0, y: 40 },
              { type: 'Label', name: 'lbl_loading', y: 140, width: 300, fontSize: 26, color: '#5396FC', align: 'center' },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

/** The browser icon alone, over the story's picture. */
export class computer_iconUI extends View(
  'ui.active_new.chapter6_to_10.computer_iconUI',
  { ...everywhere, mouseEnabled: false, children: [icon] },
  LaterScene,
) {}

const photo = 'active_new/chapter6_to_10/take_photo';

export class take_photoUI extends View(
  'ui.active_new.chapter6_to_10.take_photoUI',
  {
    ...everywhere,
    children: [
      { ...main, children: [{ type: 'Image', name: 'img_bg', skin: `${photo}/img_bg.png`, width: 1560, height: 720 }] },
      {
        ...overStory,
        children: [
          { type: 'Image', skin: `${photo}/img_phone.png`, ...inTheMiddle },
          { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_home', skin: `${photo}/btn_home.png`, ...middle, x: 780, y: 639 },
        ],
      },
    ],
  },
  LaterScene,
) {}
