import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/** A framed picture of the gallery. */
const frame = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: 411,
  height: 222,
  children: [
    { type: 'Image', name: 'img_have_kuang', skin: 'tujianUI/item_no_have.png' },
    {
      type: 'Image',
      name: 'img_cg',
      x: 18,
      y: 21,
      width: 375,
      height: 173,
      children: [{ type: 'Image', isMask: true, skin: 'commonUI/card_item_mask.png', sizeGrid: '20', ...everywhere }],
    },
    {
      type: 'Image',
      name: 'img_name_bg',
      skin: 'tujianUI/name.png',
      ...middle,
      x: 205,
      y: 196,
      children: [
        {
          type: 'Label',
          name: 'img_cg_name',
          fontSize: 20,
          color: '#fff3dc',
          x: 20,
          width: 170,
          height: 38,
          align: 'center',
          valign: 'middle',
          overflow: 'shrink',
        },
      ],
    },
    { type: 'Image', name: 'img_cg_no', skin: 'commonUI/good_lock.png', ...middle, x: 205, y: 106 },
  ],
});

export class tujianMainUI extends View(
  'ui.tujianUI.tujianMainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_1.jpg', ...inTheMiddle },
      { type: 'List', name: 'list_cg', centerX: 0, bottom: 10, width: 1242, height: 599, repeatX: 3, spaceX: 4, spaceY: 15, cell: frame },
      backButton,
    ],
  },
  ZBaseView,
) {}
