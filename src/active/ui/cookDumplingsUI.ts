import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, main, playBox } from './playBox';

const folder = 'activeUI/cook';
const offers = { type: 'Box', visible: false, alpha: 0 } as const;

/** A kitchen clock and its time. `row` counts from the top. */
const clocks = <const Name extends string>(row: 0 | 1 | 2, name: Name, text: string) =>
  [
    { type: 'Image', skin: `${folder}/clock.png`, x: 76, y: row * 212 - 10 },
    {
      type: 'Label',
      name,
      text,
      x: 111,
      y: row * 212 + 98,
      width: 150,
      height: 52,
      fontSize: 38,
      color: '#5d52a4',
      align: 'center',
      valign: 'middle',
      hitArea: [-40, -90, 230, 200],
    },
  ] as const;

export class cookDumplingsUI extends View(
  'ui.active.cookDumplingsUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/guo.jpg`, width: 1560, height: 720 },
          {
            ...playBox,
            x: 152,
            children: [
              { type: 'Label', name: 'cutDown', x: 460, y: 537, width: 156, height: 56, fontSize: 40, color: '#b8f6ff', align: 'center', valign: 'middle' },
              { type: 'Image', name: 'guo', skin: `${folder}/guo2.png`, x: 258, y: 69 },
              { type: 'Image', name: 'guo2', skin: `${folder}/guo3.png`, x: 258, y: 69, alpha: 0, visible: false },
              {
                // The lid slides along this line.
                type: 'Box',
                x: 119,
                y: 532,
                rotation: -34,
                children: [
                  {
                    type: 'Image',
                    name: 'guogai',
                    skin: `${folder}/guogai.png`,
                    ...middle,
                    rotation: 34,
                    children: [{ ...light, name: 'guogaiLight', skin: `${folder}/guogaiLight.png` }],
                  },
                ],
              },
              {
                ...offers,
                name: 'time_box_1',
                x: 904,
                y: 29,
                children: [
                  { ...light, name: 'grow_time_1', skin: `${folder}/grow_clock.png`, x: 76, y: -10 },
                  { ...light, name: 'grow_time_2', skin: `${folder}/grow_clock.png`, x: 76, y: 202 },
                  { ...light, name: 'grow_time_3', skin: `${folder}/grow_clock.png`, x: 76, y: 414 },
                  ...clocks(0, 'box_1_time1', '10:00'),
                  ...clocks(1, 'box_1_time2', '15:00'),
                  ...clocks(2, 'box_1_time3', '5:00'),
                ],
              },
              {
                ...offers,
                name: 'time_box_2',
                x: 904,
                y: 29,
                children: [...clocks(0, 'box_2_time1', '10:00'), ...clocks(1, 'box_2_time2', '15:00'), ...clocks(2, 'box_2_time3', '20:00')],
              },
              {
                ...offers,
                name: 'time_box_3',
                x: 904,
                y: 29,
                children: [...clocks(0, 'box_3_time1', '10:00'), ...clocks(1, 'box_3_time2', '15:00'), ...clocks(2, 'box_3_time3', '5:00')],
              },
              {
                ...offers,
                name: 'dumpling_box_1',
                x: 211,
                y: 488,
                children: [
                  { ...light, name: 'grow_dumpling_1', skin: `${folder}/grow_pan.png`, x: 693, y: -457 },
                  { ...light, name: 'grow_dumpling_2', skin: `${folder}/grow_pan.png`, x: 695, y: -227 },
                  { ...light, name: 'grow_dumpling_3', skin: `${folder}/grow_pan.png`, x: 701, y: 2 },
                  { type: 'Image', name: 'box_1_dumpling1', skin: `${folder}/common.png`, x: 693, y: -457 },
                  { type: 'Image', name: 'box_1_dumpling2', skin: `${folder}/more.png`, x: 695, y: -227 },
                  { type: 'Image', name: 'box_1_dumpling3', skin: `${folder}/less.png`, x: 701, y: 2 },
                ],
              },
              {
                ...offers,
                name: 'dumpling_box_2',
                x: 211,
                y: 488,
                children: [
                  { ...light, name: 'grow_cup_1', skin: `${folder}/grow_cup.png`, x: 621.5, y: -532, scale: 1.25 },
                  { ...light, name: 'grow_cup_2', skin: `${folder}/grow_cup.png`, x: 673, y: -244 },
                  { ...light, name: 'grow_cup_3', skin: `${folder}/grow_cup.png`, x: 699, y: 15, scale: 0.8 },
                  { type: 'Image', name: 'box_2_dumpling1', skin: `${folder}/big.png`, x: 649, y: -478 },
                  { type: 'Image', name: 'box_2_dumpling2', skin: `${folder}/middle.png`, x: 673, y: -244 },
                  { type: 'Image', name: 'box_2_dumpling3', skin: `${folder}/small.png`, x: 677, y: -28 },
                ],
              },
              { type: 'Box', name: 'box_prompt_1', width: 438, height: 100, ...middle, x: 341, y: 369, rotation: 145, mouseEnabled: false },
              { type: 'Box', name: 'box_prompt_2', width: 438, height: 100, ...middle, x: 341, y: 369, rotation: 325, mouseEnabled: false },
            ],
          },
          { type: 'Image', name: 'btn_help', skin: 'commonUI/img_active_help.png', x: 200, y: 50, visible: false },
        ],
      },
    ],
  },
  LittleScene,
) {}
