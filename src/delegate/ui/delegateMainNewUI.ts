import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate';

/** Areas of the windows in the picture, from type 1 at the right to type 4 at the left. */
const windowAt = (type: number) => ({ x: 1400 - 300 * type, y: 116, width: 260, height: 520 });

/** The area of a window that a tutorial highlights. */
const framed = (type: number) => ({ type: 'Box', visible: false, ...windowAt(type) }) as const;
const lock = (type: number) => {
  const { x, y, width } = windowAt(type);
  return { type: 'Image', skin: `${folder}/img_lock.png`, x: x + width / 2, y: y + 230, ...middle, mouseEnabled: false } as const;
};
const redDot = (type: number) =>
  ({ type: 'Image', skin: 'commonUI/red_tip.png', x: windowAt(type).x + 222, y: 470, mouseEnabled: false, visible: false }) as const;

export class delegateMainNewUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateMainNewUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Image',
        name: 'img_bg',
        skin: `${folder}/delegate_main_bg.jpg`,
        width: 1560,
        height: 720,
        ...inTheMiddle,
        children: [
          ...[1, 2, 3, 4].map(type => ({ type: 'Box' as const, tag: `${type}`, ...windowAt(type) })),
          { ...lock(2), name: 'img_lock_2' },
          { ...lock(3), name: 'img_lock_3' },
          { ...lock(4), name: 'img_lock_4' },
          { ...redDot(1), name: 'img_red_1' },
          { ...redDot(2), name: 'img_red_2' },
          { ...redDot(3), name: 'img_red_3' },
          { ...redDot(4), name: 'img_red_4' },
          { ...framed(1), name: 'img_help_mask' },
          { ...framed(2), name: 'img_help_type_2' },
          { ...framed(3), name: 'img_help_type_3' },
          { ...framed(4), name: 'img_help_type_4' },
        ],
      },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [backButton, ruleButton, { type: 'Box', name: 'img_help_back', visible: false, width: 240, height: 100 }],
      },
    ],
  },
  ZBaseView,
) {}
