import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';
import { remark } from './remark';

const folder = 'active_new/chapter6_to_10/room_exploration';
const full = { width: 1560, height: 720 } as const;
/** A glow that marks an object in the story's picture. */
const mark = { type: 'Image', runtime: 'runTime/ImageRunTime', ...middle } as const;
/** The close-up of an object. It covers the room. */
const closeUp = { type: 'Box', ...full, mouseEnabled: true, visible: false } as const;
const spot = { type: 'Label', visible: false } as const;
/** A pulsing ring of light that marks an object which can be tapped. */
const ring = { type: 'Image', scale: 2, alpha: 0, mouseEnabled: false } as const;
const photo = { type: 'Image', ...middle, x: 780, y: 330, visible: false, hitArea: [-780, -360, 3120, 1440] } as const;

export class room_explorationUI extends View(
  'ui.active_new.chapter6_to_10.room_explorationUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { ...mark, name: 'lbl_bed_click', skin: `${folder}/img_bed_click.png`, x: 839, y: 462 },
          { ...mark, name: 'lbl_click_shelf', skin: `${folder}/img_shelf_click.png`, x: 1307, y: 345 },
          { ...mark, name: 'lbl_wordrobe_click', skin: `${folder}/img_wordrobe_click.png`, x: 315, y: 276 },
          {
            ...closeUp,
            name: 'box_cancer',
            children: [
              {
                type: 'Image',
                name: 'img_cancer',
                skin: `${folder}/img_cancer.jpg`,
                ...full,
                children: [
                  {
                    type: 'Image',
                    name: 'img_flashlight',
                    skin: `${folder}/img_flashlight.png`,
                    ...middle,
                    x: 1230,
                    y: 360,
                    visible: false,
                    hitArea: [0, -46, 161, 146],
                  },
                  { type: 'Image', name: 'img_pillow', skin: `${folder}/img_pillow.png`, ...middle, x: 1162, y: 274, mouseEnabled: false },
                  { type: 'Image', name: 'img_bedside_table', skin: `${folder}/img_bedside_table.png`, x: 240, y: 330, mouseEnabled: false },
                  { ...spot, name: 'lbl_light', x: 458, y: 20, width: 272, height: 301 },
                  { ...spot, name: 'lbl_night_stand', x: 273, y: 448, width: 816, height: 284 },
                  { ...spot, name: 'lbl_photo', x: 729, y: 248.5, width: 229, height: 198 },
                  { ...ring, name: 'img_pillow_quan', skin: `${folder}/pillow_quan.png`, x: 906, y: 50 },
                  { ...ring, name: 'img_light_quan', skin: `${folder}/light_quan.png`, x: 395, y: 25 },
                  { ...ring, name: 'img_ct_quan', skin: `${folder}/chouti_quan.png`, x: 636, y: 398 },
                  { ...ring, name: 'img_kuang_quan', skin: `${folder}/kuang_quan.png`, x: 642, y: 217 },
                ],
              },
              { type: 'Label', name: 'lbl_cancer_mengban', bgColor: '#000000', ...full, alpha: 0, visible: false },
              { ...photo, name: 'img_kuang', skin: `${folder}/img_kuang.png` },
              { ...photo, name: 'img_zheng_kuang', skin: `${folder}/img_zheng_kuang.png` },
              { ...photo, name: 'img_bei_kuang', skin: `${folder}/img_bei_kuang.png` },
            ],
          },
          {
            ...closeUp,
            name: 'box_wordrobe',
            children: [
              {
                type: 'Image',
                name: 'img_wordrobe',
                skin: `${folder}/img_wordrobe.jpg`,
                ...full,
                children: [
                  { type: 'Image', name: 'img_wordrobe_open', skin: `${folder}/img_wordrobe_open.png`, ...full },
                  { ...spot, name: 'lbl_clothe', ...middle, x: 976, y: 293, width: 416, height: 535 },
                ],
              },
              { type: 'Image', name: 'img_key', skin: `${folder}/img_key.png`, ...middle, x: 780, y: 330, scale: 0.6, visible: false },
            ],
          },
          { ...closeUp, name: 'box_bookshelf', children: [{ type: 'Image', name: 'img_bookshelf', skin: `${folder}/img_bookshelf.jpg`, ...full }] },
          remark,
          { type: 'Label', name: 'lbl_bed_control', ...full, visible: false },
          { type: 'Label', name: 'lbl_wordrobe', ...full, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}
