import { backButton } from '../../../common/ui/parts/formHead';
import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, type NodeDef, View } from '../../../engine/view';
import { besideChapters, bookmark, bossStop, chapters, fightStop, nextChapter, prologueParts, runningLight, sectionStop, way } from './pathParts';

const BOSS = 21;

/** For each stop from the second one: its position, the rectangle of the line that leads there, and the position of the line's light. */
const stops: readonly (readonly [x: number, y: number, ...way: [number, number, number, number], lightX: number, lightY: number])[] = [
  [1007, 196, 633, 187, 403, 80, 628, 149],
  [758, 403, 912, 314, 227, 139, 875, 288],
  [406, 566, 522, 446, 234, 138, 456, 400],
  [1007, 639, 636, 632, 396, 79, 628, 591],
  [757, 846, 906, 758, 234, 139, 876, 730],
  [406, 1008, 521, 889, 234, 139, 457, 842],
  [1007, 1083, 625, 1075, 420, 80, 629, 1037],
  [757, 1293, 905, 1193, 235, 152, 876, 1176],
  [406, 1450, 521, 1336, 232, 140, 457, 1288],
  [1007, 1532, 625, 1521, 421, 81, 630, 1482],
  [757, 1740, 903, 1586, 236, 206, 877, 1627.5],
  [406, 1892, 522, 1782.5, 233, 127, 458, 1739.5],
  [1007, 1976, 634, 1968, 402, 80, 630, 1927],
  [757, 2186, 903, 2085, 237, 152, 877, 2072],
  [406, 2334, 521, 2229.5, 233, 127, 458, 2184],
  [1007, 2423, 635, 2415, 400, 80, 630, 2373],
  [756, 2632, 900, 2522, 239, 162, 877, 2518],
  [406, 2775, 525, 2676, 232, 129, 458, 2630],
  [1008, 2869, 638, 2862, 394, 80, 630, 2823],
  [756, 3069, 901, 2975, 238, 157, 877, 2968],
];
/** The lines lead in turn to the right, down to the fight in the middle, and back to the left. */
const ways = ['level', 'bent', 'back'] as const;

/** The stops lie above the lines, as some lines begin behind a stop. */
const path: readonly NodeDef[] = [
  runningLight(1, 492, 43),
  ...stops.flatMap(([, , wayX, wayY, width, height, lightX, lightY], index): NodeDef[] => [
    way(index + 1, ways[index % 3]!, [wayX, wayY, width, height]),
    runningLight(index + 2, lightX, lightY),
  ]),
  sectionStop(1, 406, 124),
  ...stops.map(([x, y], index): NodeDef => {
    const number = index + 2;
    const stop = number === BOSS ? bossStop : number % 3 ? sectionStop : fightStop;
    return stop(number, x, y);
  }),
];

/** An area that a tutorial highlights. */
const framed = { type: 'Box', visible: false } as const;

export class plot_main_chapterUI extends View(
  'ui.plotUI.new_plot.plot_main_chapterUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'plotUI/new_plot/bg1.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Panel',
            name: 'panel_plot',
            width: 1560,
            height: 720,
            centerX: 2,
            children: [
              {
                type: 'Image',
                name: 'img_line_0',
                skin: 'plotUI/new_plot/xian_3.png',
                sizeGrid: '5,18,18,5',
                rotation: 180,
                x: 694,
                y: 160,
                width: 168,
                height: 72,
                visible: false,
              },
              ...path,
              { type: 'Box', name: 'box_plot_0', visible: false, x: 695, y: 37, width: 313, height: 126, children: prologueParts },
              nextChapter(3303),
              { ...framed, name: 'img_help_plot_fight', x: 698, y: 346, width: 260, height: 210 },
              { ...framed, name: 'img_help_1_4', x: 380, y: 541.5, width: 292, height: 189 },
            ],
          },
          { type: 'Box', runtime: 'polt/new_plot/PlotReward', name: 'view_reward' },
          bookmark,
          { type: 'Button', name: 'btn_tree_map', skin: 'plotUI/new_plot/plot_tree_map.png', ...middle, y: 631, right: -170, visible: false },
          besideChapters,
          chapters,
          { ...backButton, name: 'btn_close', hitArea: [0, 0, 169, 100] },
          { ...framed, name: 'img_help_plot', anchorX: 0.5, centerX: -249, y: 87, width: 335, height: 208 },
          { ...framed, name: 'img_help_reward', x: 2, y: 571, width: 137, height: 137 },
          { ...framed, name: 'img_help_reward_card', x: 16, y: 492, width: 113, height: 113 },
          { ...framed, name: 'img_help_reward_get', x: 21, y: 415, width: 107, height: 107 },
          { ...framed, name: 'img_help_back', x: -174, y: -31, width: 457, height: 135 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
