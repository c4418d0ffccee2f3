import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, main, playBox } from './playBox';

const folder = 'activeUI/tea';

export class teaUI extends View(
  'ui.active.teaUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/desk.jpg`, width: 1560, height: 720 },
          {
            ...playBox,
            children: [
              { type: 'Image', name: 'cup', skin: `${folder}/cup1.png`, x: 183, y: 253 },
              { type: 'Image', name: 'cup1', skin: `${folder}/cup2.png`, x: 183, y: 253, alpha: 0, visible: false },
              { type: 'Image', name: 'cup2', skin: `${folder}/cup3.png`, x: 183, y: 187, alpha: 0, visible: false },
              {
                // Tilted, so that the tea leaves are dragged up a slope.
                type: 'Box',
                width: 534,
                height: 232,
                ...middle,
                x: 214,
                y: 461,
                rotation: -30,
                children: [
                  { ...light, name: 'teaLight', skin: `${folder}/teaLight.png`, x: 68, y: 2, rotation: 30 },
                  { type: 'Image', name: 'teaLeaf', skin: `${folder}/tealeaf.png`, x: 68, y: 2, rotation: 30 },
                ],
              },
              {
                type: 'Box',
                x: 340,
                y: 10,
                children: [
                  { ...light, name: 'waterLight', skin: `${folder}/cupLight.png`, x: 230, y: -12 },
                  { type: 'Image', name: 'water', skin: `${folder}/water.png`, x: 230, y: -12 },
                ],
              },
              { ...light, name: 'maojinLight', skin: `${folder}/maojinLight.png`, x: 484, y: 400 },
              { type: 'Image', name: 'wipe', skin: `${folder}/maojin.png`, x: 511, y: 423 },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
