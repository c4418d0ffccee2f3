import { everywhere, middle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/count_down';
const dial = { type: 'Image', ...middle, x: 777, y: 345 } as const;
/** A bar of the sound wave around the bell. The outer bars are shorter. */
const bar = { type: 'Image', skin: `${folder}/img_bo.png`, sizeGrid: '8,6,10,7', ...middle, y: 258, width: 10, alpha: 0, mouseEnabled: false } as const;

export class count_downUI extends View(
  'ui.active_new.count_downUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', name: 'img_bg', bgColor: '#0b0a1c', ...everywhere, mouseEnabled: false },
      {
        ...main,
        children: [
          {
            type: 'Box',
            name: 'time_box',
            width: 1560,
            height: 720,
            visible: false,
            mouseEnabled: false,
            children: [
              { ...dial, name: 'img_di', skin: `${folder}/img_di.png` },
              { ...dial, name: 'img_quan', skin: `${folder}/biaopan.png` },
              { ...dial, name: 'img_hu', skin: `${folder}/yuanquan.png` },
              { ...dial, name: 'img_label', skin: `${folder}/grow.png` },
              { type: 'DigitClip', name: 'font_number', skin: `${folder}/number.png`, sheet: '123', value: '3', ...middle, x: 777, y: 345 },
            ],
          },
          {
            type: 'Box',
            name: 'click_box',
            x: 140,
            width: 1280,
            height: 720,
            children: [
              {
                type: 'Image',
                name: 'img_click',
                skin: `${folder}/bg.png`,
                ...middle,
                x: 638,
                y: 360,
                visible: false,
                children: [
                  { type: 'Image', name: 'quan_grow', skin: `${folder}/quan_grow.png`, ...middle, x: 130, y: 130, mouseEnabled: false },
                  { ...bar, name: 'img_bo_1', x: 130, height: 45 },
                  { ...bar, name: 'img_bo_2', x: 112, height: 37 },
                  { ...bar, name: 'img_bo_3', x: 148, height: 37 },
                  { ...bar, name: 'img_bo_4', x: 94, height: 33 },
                  { ...bar, name: 'img_bo_5', x: 166, height: 33 },
                  { ...bar, name: 'img_bo_6', x: 76, height: 25 },
                  { ...bar, name: 'img_bo_7', x: 184, height: 25 },
                ],
              },
            ],
          },
          {
            type: 'Image',
            name: 'border',
            skin: 'storyUI/dialogbg_1_0.png',
            sizeGrid: '15,15,15,15',
            width: 1560,
            height: 174,
            y: 546,
            visible: false,
            mouseEnabled: false,
            children: [
              { type: 'Image', name: 'img_nvzhu', x: 129, y: -46 },
              {
                type: 'Label',
                name: 'tip_text',
                font: 'sy',
                fontSize: 30,
                leading: 10,
                valign: 'middle',
                wordWrap: true,
                x: 372,
                y: 22,
                width: 900,
                height: 123,
              },
            ],
          },
          {
            type: 'Image',
            name: 'img_tip',
            skin: `${folder}/tip.png`,
            width: 1560,
            height: 720,
            mouseEnabled: false,
            children: [{ type: 'Label', name: 'lbl_text', text: '铃响的时候，找到它，按准', centerX: 0, y: 331, fontSize: 48, font: 'sy' }],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
