import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';

const folder = 'mainRoom/limitedTimeOffer';
const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
const text = { type: 'Label', bold: true, valign: 'middle' } as const;

/** The bags hang on a cord beside the sign, one below the other. */
const tab = <const Index extends 0 | 1 | 2>(index: Index) =>
  ({
    type: 'Box',
    runtime: 'runTime/BoxRunTime',
    name: `item_${index}`,
    own: true,
    width: 150,
    height: 150,
    ...middle,
    x: -93,
    y: 145 + 190 * index,
    children: [
      { type: 'Image', name: 'img_bg' },
      { type: 'Image', name: 'img_icon', ...middle, x: 54, y: 58, width: 66, height: 66 },
      { ...text, name: 'lbl_discount', fontSize: 22, color: '#ffd3de', x: 84, y: 40, width: 54, height: 36, align: 'center' },
      {
        ...text,
        name: 'txt_price',
        fontSize: 20,
        color: '#b9b0e6',
        strikeThrough: true,
        x: 18,
        y: 98,
        width: 50,
        height: 30,
        align: 'center',
        overflow: 'shrink',
      },
      { ...text, name: 'txt_tar_price', fontSize: 22, x: 68, y: 96, width: 66, height: 34, align: 'center', overflow: 'shrink' },
      { type: 'Image', name: 'img_arrow', skin: `${folder}/img_arrow.png`, ...middle, x: 156, y: 75 },
    ],
  }) as const;

export class limitedTimeOfferUI extends View(
  'ui.mainRoom.limitedTimeOfferUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title.png', alpha: 0.66, ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 600,
        height: 612,
        centerX: 38,
        top: 0,
        mouseEnabled: true,
        children: [
          { type: 'Image', name: 'bg_line', skin: `${folder}/bg_line.png`, x: -98, y: -280, height: 840 },
          tab(0),
          tab(1),
          tab(2),
          { type: 'Image', skin: `${folder}/cords.png`, y: -280 },
          { type: 'Image', skin: `${folder}/img_bg.png` },
          { ...text, name: 'txt_bag_name', fontSize: 34, x: 100, y: 122, width: 400, height: 48, align: 'center', overflow: 'shrink' },
          { type: 'Image', skin: `${folder}/clock.png`, ...middle, x: 300, y: 214 },
          { ...text, name: 'txt_time', fontSize: 34, color: '#ffe9b8', x: 160, y: 190, width: 176, height: 44, align: 'center' },
          { ...text, text: '后消失', fontSize: 20, color: '#cbc0fb', x: 346, y: 194, height: 38 },
          {
            type: 'List',
            name: 'list_gifts',
            scroll: 'x',
            centerX: 0,
            y: 262,
            height: 164,
            repeatY: 1,
            spaceX: 16,
            cell: {
              type: 'Box',
              width: 120,
              height: 164,
              children: [
                { type: 'Image', name: 'img_frame', ...middle, x: 60, y: 62 },
                { type: 'Image', name: 'img_icon', ...middle, x: 60, y: 58, width: 84, height: 84 },
                {
                  ...text,
                  name: 'txt_num',
                  fontSize: 21,
                  color: '#34334c',
                  stroke: 4,
                  strokeColor: '#ffffff',
                  x: 10,
                  y: 90,
                  width: 100,
                  height: 30,
                  align: 'right',
                },
                { ...text, name: 'txt_desc', fontSize: 20, color: '#4a477a', y: 130, width: 120, height: 30, align: 'center', overflow: 'shrink' },
              ],
            },
          },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_buy',
            skin: 'commonUI/btn_gold.png',
            sizeGrid: '0,70,0,70',
            width: 320,
            height: 94,
            ...middle,
            x: 300,
            y: 502,
            children: [
              {
                ...text,
                name: 'txt_discount',
                fontSize: 24,
                color: '#6a43229e',
                strikeThrough: true,
                x: 40,
                y: 22,
                width: 104,
                height: 44,
                align: 'center',
                overflow: 'shrink',
              },
              { ...text, name: 'txt_price', fontSize: 42, color: '#6a4322', x: 140, y: 14, width: 140, height: 56, align: 'center', overflow: 'shrink' },
            ],
          },
          {
            type: 'Image',
            name: 'discount_bg',
            skin: `${folder}/discount_bg.png`,
            ...middle,
            x: 478,
            y: 462,
            mouseEnabled: false,
            children: [{ ...text, name: 'discount_percent', fontSize: 26, ...everywhere, align: 'center' }],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
