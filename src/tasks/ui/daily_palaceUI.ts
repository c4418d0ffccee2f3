import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { chestBubble } from './parts/chestBubble';

const folder = 'dailytask';
const text = { type: 'Label', bold: true, align: 'center', valign: 'middle' } as const;
const list = { type: 'List', scroll: 'x', touchScroll: false } as const;

/** Size of a cell in the grid. */
const [WIDTH, HEIGHT] = [114, 112];
const TOP = 138;

const gift = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: WIDTH,
  height: HEIGHT,
  children: [
    { type: 'Box', name: 'box_quan', ...middle, x: WIDTH / 2, y: HEIGHT / 2, width: 100, height: 100, scale: 0.8 },
    { type: 'Image', name: 'img_gift', ...middle, x: WIDTH / 2, y: HEIGHT / 2 },
    { type: 'Image', name: 'img_tip', skin: 'commonUI/red_tip.png', x: WIDTH - 28, y: 6 },
  ],
});

const head = <const Name extends 'qin' | 'gu' | 'lu' | 'lin'>(name: Name, row: number) =>
  ({ type: 'Image', skin: `${folder}/img_${name}.png`, x: 236, y: TOP + row * HEIGHT }) as const;

export class daily_palaceUI extends View(
  'ui.dailytask.daily_palaceUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          head('qin', 0),
          head('gu', 1),
          head('lu', 2),
          head('lin', 3),
          { type: 'List', name: 'list_gift_left', touchScroll: false, x: 388, y: TOP, width: WIDTH, height: 4 * HEIGHT, repeatX: 1, cell: gift },
          {
            type: 'Panel',
            name: 'panel',
            scroll: 'x',
            left: 508,
            right: 20,
            top: 92,
            height: 616,
            children: [
              {
                ...list,
                name: 'list_title',
                mouseEnabled: false,
                width: 9 * WIDTH,
                height: 44,
                repeatY: 1,
                cell: {
                  type: 'Box',
                  width: WIDTH,
                  height: 44,
                  children: [{ ...text, name: 'title_name', fontSize: 19, color: '#e4dcff', width: WIDTH, height: 44, overflow: 'shrink' }],
                },
              },
              {
                type: 'List',
                name: 'list_task',
                touchScroll: false,
                y: TOP - 92,
                width: 9 * WIDTH,
                height: 4 * HEIGHT,
                repeatX: 9,
                cell: {
                  type: 'Box',
                  width: WIDTH,
                  height: HEIGHT,
                  children: [
                    { type: 'Image', skin: `${folder}/img_wc_di.png`, ...middle, x: WIDTH / 2, y: HEIGHT / 2 },
                    { type: 'Image', name: 'img_icon', ...middle, x: WIDTH / 2, y: 46, scale: 0.8 },
                    { type: 'Image', name: 'img_wc', skin: `${folder}/img_wc.png`, ...middle, x: WIDTH / 2, y: 46, scale: 0.86 },
                    { ...text, name: 'lbl_num', fontSize: 19, y: 82, width: WIDTH, height: 24 },
                  ],
                },
              },
              { ...list, name: 'list_gift_bottom', y: TOP - 92 + 4 * HEIGHT, width: 9 * WIDTH, height: HEIGHT, repeatY: 1, cell: gift },
            ],
          },
          chestBubble,
        ],
      },
    ],
  },
  ZBaseView,
) {}
