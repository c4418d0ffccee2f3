import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, scene, View } from '../../engine/view';
import { closeButton, mirroredBackground } from './parts/rewardScreenParts';

const folder = 'continuousLogin';

/** The lantern of a login day, with its reflection on the water. */
const lantern = scene({
  type: 'Box',
  width: 118,
  height: 430,
  children: [
    { type: 'Image', name: 'img_reflection', ...middle, x: 59, y: 388 },
    {
      type: 'Box',
      name: 'box_lantern',
      width: 118,
      height: 290,
      children: [
        { type: 'Image', name: 'img_cat', skin: `${folder}/img_cat.png`, x: 66, y: -54 },
        { type: 'Image', name: 'img_border', ...middle, x: 59, y: 118 },
        { type: 'Box', name: 'grow_kuang', ...middle, x: 59, y: 118, width: 110, height: 110, scale: 0.86 },
        { type: 'Image', name: 'img_capital', ...middle, x: 59 },
        {
          type: 'Label',
          name: 'lbl_num',
          fontSize: 20,
          bold: true,
          stroke: 4,
          strokeColor: '#3a3372',
          y: 130,
          width: 118,
          height: 28,
          align: 'center',
          valign: 'middle',
        },
        { type: 'Image', name: 'img_al_get', skin: `${folder}/img_al_get.png`, ...middle, x: 59, y: 106 },
        { type: 'Label', name: 'lbl_day', fontSize: 20, bold: true, y: 222, width: 118, align: 'center' },
      ],
    },
  ],
});

export class continuousLoginUI extends View(
  'ui.continuousLogin.continuousLoginUI',
  {
    ...everywhere,
    children: [
      mirroredBackground,
      {
        ...onStage,
        children: [
          { type: 'Image', skin: `${folder}/img_light.png`, ...middle, x: 1218, y: 372, scale: 2 },
          { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'img_show_card', skin: `${folder}/img_card.png`, ...middle, x: 1208, y: 414 },
          {
            type: 'Image',
            skin: 'commonUI/card_name.png',
            ...middle,
            x: 1208,
            y: 664,
            scale: 1.25,
            children: [
              {
                type: 'Label',
                text: '第七天 · 选一张誓约',
                fontSize: 19,
                bold: true,
                color: '#ffe9b8',
                width: 244,
                height: 46,
                align: 'center',
                valign: 'middle',
              },
            ],
          },
          { type: 'Image', skin: `${folder}/img_title.png`, ...middle, x: 410, y: 150 },
          { type: 'Image', skin: `${folder}/cord.png`, x: -354, y: 286 },
          { type: 'List', name: 'list_login', x: 33, y: 276, width: 826, height: 444, repeatX: 7, touchScroll: false, cell: lantern },
        ],
      },
      closeButton,
    ],
  },
  ZBaseView,
) {}
