import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, type NodeDef, View } from '../../../engine/view';
import { besideChapters, bookmark, chapters, lightAlong, nextChapter, sectionStop, way } from './pathParts';

/** Space above the first section, below the title. Scrolled sections pass under the title. */
const TOP = 66;
/** The y position of the arrow to the next chapter. */
export const END = 2056 + TOP;

const stops: readonly (readonly [x: number, y: number])[] = [
  [407, 59],
  [1007, 129],
  [717, 317],
  [407, 502],
  [1007, 573],
  [717, 764],
  [407, 951],
  [1007, 1022],
  [717, 1214],
  [407, 1399],
  [1007, 1470],
  [717, 1663],
  [407, 1846],
  [1007, 1917],
];

/** The line from a stop to the next one, and its light. */
function onward(number: number, [x, y]: readonly [x: number, y: number]): NodeDef[] {
  const [kind, line] = (
    [
      ['back', [x - 195, y + 58, 200, 148]],
      ['level', [x + 227, y + 63, 403, 80]],
      ['bent', [x - 61, y + 118, 194, 133]],
    ] as const
  )[number % 3]!;
  return [way(number, kind, line), lightAlong(number + 1, kind, line)];
}

const path: readonly NodeDef[] = stops.flatMap(([x, y], index) => [
  ...(index < stops.length - 1 ? onward(index + 1, [x, y + TOP]) : []),
  sectionStop(index + 1, x, y + TOP),
]);

export class plot_branchUI extends View(
  'ui.plotUI.new_plot.plot_branchUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Panel', name: 'panel_plot', width: 1560, height: 720, centerX: 0, children: [...path, nextChapter(END)] },
          { type: 'Box', runtime: 'polt/new_plot/PlotReward', name: 'view_reward' },
          bookmark,
          besideChapters,
          chapters,
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_close',
            skin: 'commonUI/btn_back.png',
            children: [{ type: 'Label', name: 'lbl_form_title_ex', fontSize: 28, bold: true, x: 98, height: 100, valign: 'middle' }],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
