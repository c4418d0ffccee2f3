import { main } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/showReturnGift';
const hidden = { alpha: 0 } as const;
const dot = (kind: 1 | 2 | 3) => ({ type: 'Image', skin: `${folder}/dot_${kind}.png`, ...middle, ...hidden }) as const;
const petal = { type: 'Image', skin: `${folder}/flower_s.png`, ...middle, ...hidden } as const;

const dots = scene({
  type: 'Box',
  name: 'grow_box',
  x: 605,
  y: 60,
  width: 360,
  height: 400,
  ...hidden,
  children: [
    { ...dot(1), name: 'dot_1' },
    { ...dot(2), name: 'dot_2' },
    { ...dot(3), name: 'dot_3' },
    { ...dot(1), name: 'dot_4' },
    { ...dot(2), name: 'dot_5' },
    { ...dot(3), name: 'dot_6' },
    { ...dot(1), name: 'dot_7' },
    { ...dot(2), name: 'dot_8' },
    { ...dot(3), name: 'dot_9' },
    { ...dot(1), name: 'dot_10' },
  ],
});

const petals = scene({
  type: 'Box',
  name: 'flower_box',
  x: 640,
  y: 90,
  width: 480,
  height: 400,
  ...hidden,
  children: [
    { ...petal, name: 'flower_0' },
    { ...petal, name: 'flower_1', rotation: 40 },
    { ...petal, name: 'flower_2', rotation: 100 },
    { ...petal, name: 'flower_3', rotation: 160 },
    { ...petal, name: 'flower_4', rotation: 220 },
    { ...petal, name: 'flower_5', rotation: 20 },
    { ...petal, name: 'flower_6', rotation: 70 },
    { ...petal, name: 'flower_7', rotation: 130 },
    { ...petal, name: 'flower_8', rotation: 200 },
    { ...petal, name: 'flower_9', rotation: 300 },
  ],
});

export class showReturnGiftUI extends View(
  'ui.chuyouNew.heroFoster.showReturnGiftUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', skin: 'bg/pop_windows_bg.jpg', ...everywhere, mouseEnabled: true },
      {
        ...main,
        children: [
          {
            type: 'Image',
            name: 'img_card',
            skin: `${folder}/flower_card.png`,
            ...middle,
            ...hidden,
            x: 440,
            y: 330,
            children: [
              {
                type: 'Label',
                name: 'receive_title',
                fontSize: 34,
                bold: true,
                color: '#5a3f86',
                align: 'center',
                valign: 'middle',
                ...middle,
                x: 170,
                y: 128,
                width: 260,
                height: 60,
                rotation: -16,
                overflow: 'shrink',
              },
            ],
          },
          { type: 'Image', name: 'img_flower', skin: `${folder}/img_flower.png`, ...middle, ...hidden, x: 1070, y: 400 },
          { type: 'Image', name: 'img_box', skin: `${folder}/gift_box.png`, ...middle, ...hidden, x: 780, y: 330 },
          { type: 'Image', name: 'img_box_open', skin: `${folder}/gift_box_open.png`, ...middle, ...hidden, x: 780, y: 330 },
          { type: 'Image', name: 'img_grow', skin: `${folder}/img_grow.png`, ...middle, ...hidden, x: 780, y: 300 },
          {
            type: 'Image',
            name: 'img_kuang',
            skin: 'commonUI/kuang.png',
            ...middle,
            ...hidden,
            x: 780,
            y: 236,
            width: 124,
            height: 124,
            children: [{ type: 'Image', name: 'receive_return_icon', x: 22, y: 21, width: 80, height: 80 }],
          },
          dots,
          petals,
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'receive_gift_btn',
            skin: 'commonUI/btn_yello.png',
            label: '收  下',
            labelColors: '#6a3f1c',
            labelBold: true,
            ...middle,
            ...hidden,
            x: 780,
            y: 610,
            visible: false,
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
