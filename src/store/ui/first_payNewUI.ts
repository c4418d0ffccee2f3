import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const folder = 'mainRoom/first_pay_new';
const arrow = { type: 'Image', runtime: 'runTime/ImageRunTime', skin: 'commonUI/arrow_polt.png', ...middle, y: 402 } as const;
const dot = <const Index extends 0 | 1 | 2 | 3>(index: Index) => ({ type: 'Image', name: `img_point_${index}`, centerX: -31 + 25 * index, y: 664 }) as const;

export class first_payNewUI extends View(
  'ui.mainRoom.first_payNewUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/set_bg.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Image', name: 'img_bg_ex', skin: 'res/image/main_room/first_pay/person_1.jpg', ...inTheMiddle },
          { ...arrow, name: 'img_last', centerX: -22, rotation: 180, hitArea: [-24, -20, 100, 100] },
          { ...arrow, name: 'img_next', right: 146, hitArea: [-24, -20, 100, 100] },
          dot(0),
          dot(1),
          dot(2),
          dot(3),
          {
            type: 'Image',
            skin: `${folder}/box.png`,
            centerX: -351,
            y: 73,
            children: [
              { type: 'Image', skin: `${folder}/title.png`, ...middle, x: 280, y: 124 },
              { type: 'Image', skin: `${folder}/title_ex.png`, ...middle, x: 280, y: 274 },
              {
                type: 'List',
                name: 'list_reward',
                scroll: 'x',
                x: 52,
                y: 300,
                width: 456,
                height: 160,
                repeatY: 1,
                spaceX: 33,
                cell: {
                  type: 'Box',
                  runtime: 'runTime/BoxRunTime',
                  width: 130,
                  height: 160,
                  children: [
                    { type: 'Image', name: 'img_frame', ...middle, x: 65, y: 66, scale: 0.94 },
                    { type: 'Image', name: 'img_icon', ...middle, x: 65, y: 62 },
                    {
                      type: 'Label',
                      name: 'lbl_num',
                      fontSize: 22,
                      bold: true,
                      color: '#4a477a',
                      y: 130,
                      width: 130,
                      height: 30,
                      align: 'center',
                      valign: 'middle',
                    },
                  ],
                },
              },
              { type: 'Image', skin: 'commonUI/buy_light.png', ...middle, x: 280, y: 522 },
              {
                type: 'Button',
                runtime: 'runTime/ButtonRunTime',
                name: 'btn_buy',
                skin: `${folder}/btn_yellow.png`,
                label: '6元购买',
                labelSize: 34,
                labelBold: true,
                labelColors: '#6a4322',
                labelPadding: '0,0,6,0',
                ...middle,
                x: 280,
                y: 522,
                children: [{ type: 'FrameAnimation', name: 'anim_button', x: -10, y: -18, width: 350, height: 122, interval: 100, mouseEnabled: false }],
              },
            ],
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
