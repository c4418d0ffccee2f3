import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main, overStory } from '../../ui/playBox';

const [follow, video] = ['active_new/follow_black', 'active_new/black_video'] as const;
const full = { width: 1560, height: 720 } as const;
const time = { type: 'Label', text: '00:00:00', fontSize: 20, align: 'center', valign: 'middle' } as const;

export class follow_personUI extends View(
  'ui.active_new.follow_personUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          {
            type: 'Image',
            name: 'img_bg',
            skin: `${follow}/img_bg.jpg`,
            ...full,
            children: [
              { type: 'Image', name: 'phone_end', skin: `${follow}/img_phone.png`, x: 1044, y: 30, alpha: 0, mouseEnabled: false },
              {
                type: 'Image',
                name: 'img_phone',
                skin: `${follow}/img_phone.png`,
                x: 100,
                y: 30,
                mouseEnabled: false,
                children: [
                  { ...time, name: 'time_text', x: 120, y: 40, width: 140, height: 30 },
                  { type: 'Image', name: 'img_square', skin: `${follow}/img_square.png`, x: 90, y: 220, alpha: 0 },
                ],
              },
              { type: 'Label', name: 'phone_home', x: 266, y: 616, width: 48, height: 50, hitArea: [-26, -15, 100, 80] },
              { type: 'Image', name: 'img_bth', skin: `${follow}/img_btn.png`, x: 1102, y: 501, visible: false },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

export class black_videoUI extends View(
  'ui.active_new.black_videoUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          { type: 'Label', bgColor: '#0b0a1c', x: -780, width: 3120, height: 720 },
          {
            type: 'Image',
            name: 'img_bg',
            skin: `${video}/img_bg.jpg`,
            ...full,
            children: [
              { type: 'Image', name: 'img_x', skin: `${video}/red_wall.jpg`, x: 600, y: 15, width: 340, height: 672, alpha: 0 },
              { type: 'Image', name: 'black_person', skin: `${video}/black_person .jpg`, anchorX: 0.5, anchorY: 0.6, x: 1238, y: 442, alpha: 0 },
              { type: 'Image', name: 'xinagzi', skin: `${video}/xiangzi.jpg`, ...middle, x: 1239, y: 351, width: 866, height: 1655, scale: 0.6, alpha: 0 },
              { type: 'Image', name: 'img_mask', skin: `${video}/red_wall.jpg`, x: 600, y: 15, width: 340, height: 672, isMask: true },
            ],
          },
          { type: 'Image', name: 'red_wall', skin: `${video}/red_wall.jpg`, x: 600, y: 14, width: 340, height: 672, alpha: 0 },
          { type: 'Image', name: 'img_phone', skin: `${video}/img_phone.png`, x: 580, y: 10, mouseEnabled: false },
          { type: 'Image', name: 'img_bottom', skin: `${video}/img_phone_bottom.png`, x: 600, y: 626 },
          { type: 'Image', name: 'play_tri', skin: `${video}/play_btn_tri.png`, x: 616, y: 640, mouseEnabled: false },
          { type: 'Image', name: 'play_go', skin: `${video}/paly_go.png`, x: 616, y: 640, alpha: 0, mouseEnabled: false },
          { ...time, name: 'time_label', x: 770, y: 641, width: 150, height: 28 },
          { type: 'Image', name: 'play_btn', skin: `${video}/play_btn.png`, ...middle, x: 770, y: 350 },
        ],
      },
    ],
  },
  LaterScene,
) {}
