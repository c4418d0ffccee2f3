import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'sweet_encounter/exchangeClothe';

const outfit = scene({
  type: 'Box',
  width: 211,
  height: 619,
  children: [
    { type: 'Image', name: 'img_clothe', anchorX: 0.5, x: 105, y: 24, width: 365, height: 540 },
    {
      type: 'Image',
      name: 'img_border',
      skin: `${folder}/img_border.png`,
      ...middle,
      x: 105,
      y: 586,
      children: [
        { type: 'Image', name: 'img_head', ...middle, x: 50, y: 24, width: 36, height: 36 },
        { type: 'Label', name: 'lbl_num', fontSize: 24, bold: true, x: 76, y: 4, width: 60, height: 40, valign: 'middle' },
        {
          type: 'Label',
          name: 'lbl_al_get',
          text: '已兑换',
          fontSize: 22,
          bold: true,
          color: '#ffe9b8',
          y: 4,
          width: 160,
          height: 40,
          align: 'center',
          valign: 'middle',
        },
      ],
    },
    {
      type: 'Button',
      runtime: 'runTime/ButtonRunTime',
      name: 'btn_exchange',
      skin: 'commonUI/btn_blue.png',
      sizeGrid: '0,70,0,70',
      label: '兑  换',
      labelSize: 26,
      labelBold: true,
      labelPadding: '0,0,6,0',
      ...middle,
      x: 105,
      y: 586,
      width: 180,
      hitArea: [-15, -17, 210, 100],
    },
  ],
});

export class exchangeClotheUI extends View(
  'ui.sweet_encounter.exchangeClotheUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: `${folder}/bg.png`, ...inTheMiddle },
      {
        ...onStage,
        children: [
          { type: 'List', name: 'list_good', scroll: 'x', centerX: 0, y: 38, width: 1350, height: 657, repeatY: 1, spaceX: 90, cell: outfit },
          {
            type: 'Label',
            name: 'lbl_content',
            text: '*点亮男主棋格收集服装碎片，获得限定男主服装',
            fontSize: 20,
            color: '#d9d2f8',
            y: 682,
            width: 1560,
            align: 'center',
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
