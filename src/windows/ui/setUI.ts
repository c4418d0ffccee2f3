import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/** A card with a portrait, and a name that can be changed. */
const card = { type: 'Image', skin: 'set/img_item_bg.png', sizeGrid: '20', x: 36, y: 32, width: 268, height: 512 } as const;
const caption = { type: 'Label', fontSize: 20, color: '#8481ad', x: 24 } as const;
const nameField = { type: 'Image', skin: 'set/img_item_bg.png', sizeGrid: '20', x: 14, width: 240, height: 60 } as const;
const name = { type: 'Label', bold: true, color: '#34334c', x: 32, width: 152, height: 60, valign: 'middle', overflow: 'shrink' } as const;
const pencil = scene({ type: 'Button', runtime: 'runTime/ButtonRunTime', skin: 'set/btn_change.png', ...middle, x: 224, hitArea: [-24, -24, 88, 88] });

const row = { type: 'Image', skin: 'set/img_item_bg.png', sizeGrid: '20', x: 328, width: 676, height: 116 } as const;
const rowLabel = { type: 'Label', color: '#34334c', x: 28, height: 116, valign: 'middle' } as const;
const track = { type: 'Image', skin: 'set/img_bar_bg.png', x: 236, y: 50 } as const;
const fill = { type: 'Image', skin: 'set/img_bar_bg$bar.png', sizeGrid: '0,8,0,8', x: 236, y: 50 } as const;
const slider = { type: 'Slider', knobSkin: 'set/hslider$bar.png', x: 236, y: 18, width: 402, height: 80 } as const;
const onOff = { type: 'CheckBox', skin: 'set/btn_switch.png', x: 150, y: 36, visible: false } as const;

const volume = <const Kind extends string>(kind: Kind, y: number) =>
  ({
    ...row,
    y,
    children: [
      { ...rowLabel, name: `lbl_${kind}` },
      track,
      { ...fill, name: `img_bar_${kind}` },
      { ...slider, name: `hs_${kind}` },
      { ...onOff, name: `btn_${kind}` },
    ],
  }) as const;

const wide = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'set/btn_service.png',
  ...middle,
  y: 510,
  labelColors: '#5d52a4',
  labelBold: true,
});

export class setUI extends View(
  'ui.set.setUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'set/bg.jpg', width: 1560, height: 720, ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          backButton,
          ruleButton,
          {
            type: 'Box',
            centerX: 0,
            y: 112,
            width: 1225,
            height: 576,
            children: [
              { type: 'Box', runtime: 'common/layer/Common_sift', name: 'sift_box', y: 44 },
              { ...paper, x: 185, width: 1040, height: 576 },
              {
                type: 'Box',
                name: 'box_people',
                x: 185,
                width: 1040,
                height: 576,
                children: [
                  {
                    ...card,
                    children: [
                      { type: 'Label', name: 'lbl_id', fontSize: 20, color: '#8481ad', centerX: 0, y: 24 },
                      { type: 'Image', name: 'img_role_head', width: 200, height: 200, centerX: 0, y: 70 },
                      { type: 'Label', name: 'lbl_lv', bold: true, color: '#7563cf', x: 24, y: 296, height: 32, valign: 'middle' },
                      { type: 'ProgressBar', name: 'progress_lv', skin: 'set/img_bar_bg.png', sizeGrid: '0,8,0,8', x: 100, y: 304, width: 144 },
                      { ...caption, name: 'Set_lbl_xing', y: 366 },
                      { ...nameField, y: 400 },
                      { ...name, name: 'text_name', y: 400 },
                      { ...pencil, name: 'btn_change_name', y: 430 },
                    ],
                  },
                  { type: 'Image', skin: 'set/img_stage.png', x: 328, y: 60 },
                  { type: 'Image', name: 'img_drama_nvzhu', x: 744, y: 22 },
                  { type: 'Label', name: 'lbl_image_setting', fontSize: 26, bold: true, x: 358, y: 84 },
                  {
                    type: 'List',
                    name: 'list_head',
                    x: 350,
                    y: 132,
                    width: 440,
                    height: 104,
                    repeatX: 4,
                    repeatY: 1,
                    spaceX: 8,
                    cell: {
                      type: 'Box',
                      width: 104,
                      height: 104,
                      children: [
                        { type: 'Image', name: 'img_head', x: 4, y: 4, width: 96, height: 96 },
                        { type: 'Image', name: 'img_choose', skin: 'set/img_head_choose.png', width: 104, height: 104 },
                      ],
                    },
                  },
                  {
                    ...wide,
                    name: 'btn_contact',
                    x: 436,
                    children: [{ type: 'Image', tag: 'red_point', skin: 'commonUI/red_tip.png', x: 192, y: -2, visible: false }],
                  },
                  { ...wide, name: 'btn_center', x: 666 },
                  { ...wide, name: 'btn_logout', x: 896 },
                ],
              },
              {
                type: 'Box',
                name: 'box_cat',
                visible: false,
                x: 185,
                width: 1040,
                height: 576,
                children: [
                  {
                    ...card,
                    children: [
                      { type: 'Image', skin: 'set/img_cat_head.png', width: 200, height: 200, centerX: 0, y: 100 },
                      { ...caption, name: 'lbl_cat_nicheng', y: 366 },
                      { ...nameField, y: 400 },
                      { ...name, name: 'text_cat_name', y: 400 },
                      { ...pencil, name: 'btn_cat_change_name', y: 430 },
                    ],
                  },
                  { type: 'Label', name: 'lbl_system_setting', fontSize: 26, bold: true, color: '#34334c', centerX: 146, y: 42 },
                  { type: 'Image', skin: 'commonUI/img_title_line_2.png', centerX: 146, y: 84 },
                  volume('music', 114),
                  volume('sound', 246),
                  volume('voice', 378),
                  {
                    type: 'Box',
                    visible: false,
                    x: 328,
                    y: 500,
                    children: [
                      { ...wide, name: 'btn_zh_CN', label: '简体中文', x: 110, y: 30 },
                      { ...wide, name: 'btn_zh_HK', label: '繁體中文', x: 340, y: 30 },
                    ],
                  },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
