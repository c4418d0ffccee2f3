import { main } from '../../../common/ui/parts/wholeStage';
import { backButton } from '../../../common/ui/parts/formHead';
import { ZBaseView } from '../../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, scene, View } from '../../../engine/view';

const folder = 'plotUI/new_plot/plot_entrance_main';

const redPoint = (x: number, y: number) => scene({ type: 'Image', tag: 'red_point', skin: 'commonUI/red_tip.png', x, y, visible: false });
/** The locks lie above the clouds, which are part of the animation in `box_spine`. */
const lock = { type: 'Image', skin: 'commonUI/good_lock.png', y: 640 } as const;

export class plot_entrance_mainUI extends View(
  'ui.plotUI.new_plot.plot_entrance_mainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: `${folder}/bg.jpg`, ...inTheMiddle },
      {
        ...main,
        children: [
          { type: 'Button', name: 'btn_2', skin: `${folder}/plot_2.png`, x: 170, y: 290, children: [redPoint(154, 34)] },
          { type: 'Button', name: 'btn_3', skin: `${folder}/plot_3.png`, x: 405, y: 290, children: [redPoint(154, 34)] },
          // the whole moon and its title
          { type: 'Button', name: 'btn_0', x: 649, y: 230, width: 260, height: 200, hitArea: [-18, -54, 300, 390], children: [redPoint(237, -27)] },
          { type: 'Button', name: 'btn_4', skin: `${folder}/plot_4.png`, x: 957, y: 290, children: [redPoint(154, 34)] },
          { type: 'Button', name: 'btn_1', skin: `${folder}/plot_1.png`, x: 1178, y: 290, children: [redPoint(154, 34)] },
          { type: 'Image', skin: `${folder}/title.png`, x: 630, y: 470 },
          { type: 'Box', name: 'box_spine', x: 780, y: 360, mouseEnabled: false },
          { ...lock, name: 'img_lock_1', x: 1259 },
          { ...lock, name: 'img_lock_2', x: 251 },
          { ...lock, name: 'img_lock_3', x: 486 },
          { ...lock, name: 'img_lock_4', x: 1038 },
          { type: 'Box', name: 'img_help_branch', x: 170, y: 230, width: 461, height: 461, visible: false },
        ],
      },
      { ...backButton, name: 'btn_close' },
      { type: 'Box', name: 'img_help_back', x: -174, y: -31, width: 457, height: 135, visible: false },
    ],
  },
  ZBaseView,
) {}
