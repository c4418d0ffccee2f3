/** Parts of pop-ups that ask for a number of goods: the good at the left, the number with two buttons at the right. */
import { paper } from '../../../core/screens/paper';
import { middle, scene } from '../../../engine/view';

export const picturedGood = scene({
  type: 'Box',
  x: 66,
  y: 54,
  width: 176,
  height: 176,
  children: [
    { type: 'Image', name: 'img_kuang', sizeGrid: '35', width: 176, height: 176 },
    { type: 'Image', name: 'img_icon', x: 38, y: 38, width: 100, height: 100 },
  ],
});

export const goodName = scene({
  type: 'Label',
  name: 'lbl_name',
  fontSize: 30,
  bold: true,
  color: '#34334c',
  x: 286,
  y: 58,
  width: 366,
  overflow: 'ellipsis',
});

export const goodText = scene({
  type: 'Label',
  fontSize: 20,
  color: '#6d6a96',
  x: 286,
  y: 104,
  width: 366,
  height: 60,
  wordWrap: true,
  leading: 6,
  overflow: 'ellipsis',
});

/** The number of goods that the player has. */
export const heldNumber = scene({ type: 'Label', fontSize: 20, color: '#8481ad', x: 405, y: 22, width: 240, align: 'right' });

const ball = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, y: 32, hitArea: [-18, -8, 90, 70] } as const;

export const numberRow = scene({
  type: 'Box',
  x: 286,
  y: 170,
  width: 330,
  height: 64,
  children: [
    { ...ball, name: 'img_left', skin: 'commonUI/btn_reduce.png', x: 30 },
    { type: 'Image', skin: 'commonUI/number.png', x: 79 },
    {
      type: 'TextInput',
      name: 'gift_num',
      text: '1',
      restrict: '0-9',
      maxChars: 3,
      fontSize: 50,
      color: '#34334c',
      align: 'center',
      x: 89,
      y: 2,
      width: 150,
      height: 58,
    },
    { ...ball, name: 'img_right', skin: 'commonUI/btn_add.png', x: 298 },
  ],
});

/** The background of the pop-up, with a bow on its upper edge. */
export const giftSheet = scene({
  name: 'img_kuang_border',
  ...paper,
  x: -4,
  y: -7,
  width: 690,
  height: 474,
  mouseEnabled: true,
  children: [{ type: 'Image', skin: 'commonUI/bow.png', centerX: 0, y: -44 }],
});
