import { everywhere, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, main, playBox } from './playBox';

const folder = 'activeUI/drinkCoffee';
const cup = { type: 'Image', x: 254, y: 162 } as const;
const later = { ...cup, alpha: 0, visible: false } as const;

export class drinkCoffeeUI extends View(
  'ui.active.drinkCoffeeUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/bottom.jpg`, width: 1560, height: 720 },
          {
            ...playBox,
            children: [
              { ...cup, name: 'cup', skin: `${folder}/coffee1.png` },
              { ...later, name: 'cup1', skin: `${folder}/coffee2.png` },
              { ...later, name: 'cup2', skin: `${folder}/coffee3.png` },
              { ...later, name: 'cup3', skin: `${folder}/coffee4.png` },
              { ...light, name: 'spoonLight', skin: `${folder}/spoonLight.png`, anchorY: 1, x: 533, y: 286 },
              { type: 'Image', name: 'spoon', skin: `${folder}/spoon.png`, anchorY: 1, x: 533, y: 286 },
              { ...light, name: 'sugarLight', skin: `${folder}/sugarLight.png`, x: 980, y: 432 },
              { type: 'Image', name: 'sugar', skin: `${folder}/sugar.png`, x: 980, y: 432 },
              { ...light, name: 'milkLight', skin: `${folder}/milkLight.png`, x: 1000, y: 165 },
              { type: 'Image', name: 'milk', skin: `${folder}/milk.png`, x: 1000, y: 165 },
              { type: 'Box', name: 'box_prompt_1', x: 640, y: 296, width: 500, height: 100, rotation: 21, mouseEnabled: false },
              { type: 'Box', name: 'box_prompt_2', x: 372, y: 209, width: 380, height: 274, mouseEnabled: false },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
