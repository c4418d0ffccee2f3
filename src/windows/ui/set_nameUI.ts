import { sureButton } from '../../common/ui/parts/spendParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, middle, scene, View } from '../../engine/view';

const field = { type: 'Image', skin: 'set_name/img_input.png', centerX: 0 } as const;
const input = { type: 'TextInput', fontSize: 28, color: '#34334c', align: 'center', centerX: 0, width: 300, height: 64 } as const;
const dice = scene({ type: 'Button', runtime: 'runTime/ButtonRunTime', skin: 'set_name/btn_random.png', ...middle, x: 512, hitArea: [-14, -10, 88, 80] });
const sure = { ...sureButton, label: '确  定', x: 320, y: 356 } as const;

export class set_nameUI extends View(
  'ui.set_name.set_nameUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere, mouseEnabled: true },
      {
        type: 'Box',
        width: 640,
        height: 420,
        centerX: 0,
        y: 130,
        children: [
          { ...paper, width: 640, height: 420 },
          {
            type: 'Box',
            name: 'box_people',
            width: 640,
            height: 420,
            children: [
              { type: 'Image', skin: 'set_name/img_title.png', centerX: 0, y: -52 },
              { ...field, y: 96 },
              { ...input, name: 'txtInput_first_name', prompt: '姓', maxChars: 2, y: 96 },
              { ...dice, name: 'btn_random_first_name', y: 128 },
              { ...field, y: 196 },
              { ...input, name: 'txtInput_name', prompt: '名', maxChars: 4, y: 196 },
              { ...dice, name: 'btn_random_name', y: 228 },
              { ...sure, name: 'btn_sure' },
            ],
          },
          {
            type: 'Box',
            name: 'box_cat',
            visible: false,
            width: 640,
            height: 420,
            children: [
              { type: 'Image', skin: 'set_name/img_title_cat.png', centerX: 0, y: -52 },
              { ...field, y: 146 },
              { ...input, name: 'input_cat_name', prompt: '昵称', maxChars: 6, y: 146 },
              { ...dice, name: 'btn_cat_random_name', y: 178 },
              { ...sure, name: 'btn_cat_sure' },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
