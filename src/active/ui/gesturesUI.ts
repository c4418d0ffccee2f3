import { everywhere, middle, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { light, main, overStory, playBox } from './playBox';

const folder = 'res/image/hudong';

export class slideUI extends View('ui.active.gestures.slideUI', { ...everywhere, children: [main] }, LittleScene) {}

export class shakeTiaojiuUI extends View(
  'ui.active.gestures.shakeTiaojiuUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            ...playBox,
            children: [
              { ...light, name: 'metr_g0', x: 120, y: 450 },
              { ...light, name: 'metr_g1', x: 540, y: 450 },
              { ...light, name: 'metr_g2', x: 960, y: 450 },
              { type: 'Image', name: 'metr0', x: 120, y: 450 },
              { type: 'Image', name: 'metr1', x: 540, y: 450 },
              { type: 'Image', name: 'metr2', x: 960, y: 450 },
            ],
          },
          { type: 'Image', name: 'btn_help', skin: 'commonUI/img_active_help.png', x: 200, y: 50, visible: false },
        ],
      },
    ],
  },
  LittleScene,
) {}

export class shakePhoneUI extends View(
  'ui.active.gestures.shakePhoneUI',
  { ...everywhere, children: [{ ...main, children: [{ type: 'Image', name: 'bottle', skin: `${folder}/pingzi.png`, centerX: 0, y: 50 }] }] },
  LittleScene,
) {}

export class slideWipeUI extends View(
  'ui.active.gestures.slideWipeUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', name: 'dust', skin: `${folder}/dust.png`, width: 1560, height: 720, mouseEnabled: false },
          {
            type: 'Image',
            name: 'smallTowel',
            skin: `${folder}/smalltowel.png`,
            ...middle,
            x: 934,
            y: 146,
            scale: 1.2,
            mouseEnabled: false,
            children: [{ ...light, name: 'towelLight', skin: `${folder}/towelLight.png`, x: -6, y: -6 }],
          },
          { type: 'Image', name: 'towel', skin: `${folder}/towel.png`, ...middle, x: 926, y: 147, scale: 1.2, alpha: 0 },
        ],
      },
    ],
  },
  LittleScene,
) {}

export class touchTatterUI extends View(
  'ui.active.gestures.touchTatterUI',
  { ...everywhere, children: [{ ...main, children: [{ type: 'Image', name: 'tatter', skin: `${folder}/tatter.png`, ...middle, x: 780, y: 360 }] }] },
  LittleScene,
) {}
