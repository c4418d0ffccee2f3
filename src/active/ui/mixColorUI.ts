import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, main, playBox } from './playBox';

const folder = 'activeUI/mixColor';
const spot = { type: 'Image', ...middle, alpha: 0, mouseEnabled: false } as const;
/** A brush, positioned by its tip. */
const brush = { type: 'Image', skin: `${folder}/pen.png`, anchorX: 0.5, anchorY: 1, alpha: 0, mouseEnabled: false } as const;
const paint = { tip: { type: 'Image', ...middle, x: 30, y: 336, scale: 0.8 } } as const;

export class mixColorUI extends View(
  'ui.active.mixColorUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/bg.jpg`, width: 1560, height: 720 },
          {
            ...playBox,
            children: [
              { ...spot, name: 'result1', skin: `${folder}/result1.png`, x: 305, y: 155 },
              { ...spot, name: 'result2', skin: `${folder}/result2.png`, x: 479, y: 156 },
              { ...spot, name: 'result3', skin: `${folder}/result3.png`, x: 684, y: 157 },
              { ...spot, name: 'result4', skin: `${folder}/result4.png`, x: 282, y: 318 },
              { ...spot, name: 'result5', skin: `${folder}/result5.png`, x: 469, y: 317 },
              { ...spot, name: 'result6', skin: `${folder}/result6.png`, x: 676, y: 315 },
              { ...light, name: 'light1', skin: `${folder}/yanliaoLight1.png`, x: 631, y: 553 },
              { ...light, name: 'light2', skin: `${folder}/yanliaoLight2.png`, x: 798, y: 476 },
              { ...light, name: 'light3', skin: `${folder}/yanliaoLight3.png`, x: 960, y: 455 },
              { ...light, name: 'light4', skin: `${folder}/yanliaoLight4.png`, x: 1126, y: 478 },
              { type: 'Image', name: 'yanliao2', skin: `${folder}/yanliao2.png`, x: 798, y: 476 },
              { type: 'Image', name: 'yanliao3', skin: `${folder}/yanliao3.png`, x: 960, y: 455 },
              { type: 'Image', name: 'yanliao4', skin: `${folder}/yanliao4.png`, x: 1126, y: 478 },
              { type: 'Image', name: 'yanliao1', skin: `${folder}/yanliao1.png`, x: 631, y: 553 },
              { ...spot, name: 'color1', x: 906, y: 657 },
              { ...spot, name: 'color2', x: 984, y: 657 },
              { ...spot, name: 'mixcolor', x: 956, y: 651 },
              { ...brush, name: 'pen', x: 644, y: 577, rotation: -15, children: [{ ...paint.tip, name: 'headColor' }] },
              { ...brush, name: 'pen2', x: 962, y: 683, rotation: 150, children: [{ ...paint.tip, name: 'newheadColor' }] },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
