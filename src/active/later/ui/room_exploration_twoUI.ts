import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/chapter6_to_10/room_exploration';
const full = { width: 1560, height: 720 } as const;
const mark = { type: 'Image', runtime: 'runTime/ImageRunTime', ...middle } as const;
const closeUp = { type: 'Box', ...full, mouseEnabled: true, visible: false } as const;
const found = { type: 'Image', visible: false } as const;
const shade = { type: 'Label', bgColor: '#000000', ...full, visible: false } as const;

export class room_exploration_twoUI extends View(
  'ui.active_new.chapter6_to_10.room_exploration_twoUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { ...mark, name: 'img_bed_click', skin: `${folder}/img_bed_click.png`, x: 839, y: 462 },
          { ...mark, name: 'img_shelf_click', skin: `${folder}/img_shelf_click.png`, x: 1307, y: 345, visible: false },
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
                  { type: 'Image', name: 'img_pillow', skin: `${folder}/img_pillow.png`, ...middle, x: 1162, y: 274 },
                  { type: 'Image', name: 'img_bedside_table', skin: `${folder}/img_bedside_table.png`, x: 240, y: 330 },
                  { ...found, name: 'img_key_spin_one', skin: `${folder}/img_key_spin_one.png`, ...middle, x: 847, y: 544 },
                  { ...found, name: 'img_key_spin_two', skin: `${folder}/img_key_spin_two.png`, x: 607, y: 369 },
                  {
                    ...found,
                    name: 'img_drawer',
                    skin: `${folder}/img_drawer.png`,
                    x: 607,
                    y: 369,
                    children: [{ type: 'Label', name: 'lbl_knife_click', x: 191, y: 188, width: 145, height: 70, rotation: -20, visible: false }],
                  },
                ],
              },
              { type: 'Box', name: 'acitve_box', ...full, mouseThrough: true },
              { ...found, name: 'img_key', skin: `${folder}/img_key.png`, pivotX: 205, pivotY: 9 },
              { ...shade, name: 'lbl_mengban' },
              { ...found, name: 'img_knife', skin: `${folder}/img_knife.png`, x: 648, y: 328 },
              { ...found, name: 'img_knife_paper', skin: `${folder}/img_knife_paper.png`, x: 615, y: 301 },
              { ...found, name: 'img_paper', skin: `${folder}/img_paper.png`, x: 439.5, y: 271, hitArea: [-1560, -720, 3120, 1440] },
            ],
          },
          {
            ...closeUp,
            name: 'box_bookshelf',
            children: [
              {
                type: 'Image',
                name: 'img_bookshelf',
                skin: `${folder}/img_bookshelf.jpg`,
                ...full,
                children: [{ type: 'Label', name: 'lbl_dictionary_click', x: 454, y: 39, width: 582, height: 419, visible: false }],
              },
              { ...shade, name: 'lbl_book_mengban' },
              { ...found, name: 'img_note_book', skin: `${folder}/img_notebook.png`, x: 683, y: 176 },
              { ...found, name: 'img_dictionary', skin: `${folder}/img_dictionaty.png`, x: 778, y: 94 },
              { ...found, name: 'img_dictionary_note', skin: `${folder}/img_dictionary_open.png`, x: 550, y: 92 },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
