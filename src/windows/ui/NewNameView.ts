import { dimmed, sureButton } from '../../common/ui/parts/spendParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, middle, View } from '../../engine/view';

const heading = { type: 'Label', fontSize: 28, bold: true, color: '#34334c', centerX: 0, y: 40 } as const;
const caption = { type: 'Label', color: '#34334c', x: 84, width: 80, height: 60, align: 'right', valign: 'middle' } as const;
const field = { type: 'Image', skin: 'commonUI/img_border.png', sizeGrid: '22', x: 174, width: 320, height: 60 } as const;
const input = { type: 'TextInput', color: '#34334c', x: 174, width: 320, height: 60, padding: '0,20' } as const;
const sure = { ...sureButton, x: 301, y: 346 } as const;

export class NewNameView extends View(
  'ui.mainUI.NewNameUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, name: 'img_bg', mouseEnabled: true },
      { type: 'Label', name: 'lbl_touch', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 602,
        height: 436,
        ...middle,
        centerX: 0,
        centerY: -11,
        children: [
          { ...paper, width: 602, height: 436, mouseEnabled: true },
          {
            type: 'Box',
            name: 'box_people',
            width: 602,
            height: 436,
            children: [
              { ...heading, name: 'lbl_people_info', text: '修改玩家姓名' },
              { ...caption, name: 'lbl_people_xing', text: '姓：', y: 108 },
              { ...field, y: 108 },
              { ...input, name: 'txtInput_first_name', maxChars: 2, y: 108 },
              { ...caption, name: 'lbl_people_ming', text: '名：', y: 190 },
              { ...field, y: 190 },
              { ...input, name: 'txtInput_name', maxChars: 4, y: 190 },
              { ...sure, name: 'btn_sure' },
            ],
          },
          {
            type: 'Box',
            name: 'box_cat',
            width: 602,
            height: 436,
            children: [
              { ...heading, name: 'lbl_update_cat_info', text: '修改猫咪昵称' },
              { ...caption, name: 'lbl_pet_name', text: '昵称：', y: 148 },
              { ...field, y: 148 },
              { ...input, name: 'cat_name', maxChars: 5, y: 148 },
              { ...sure, name: 'btn_cat_sure' },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
