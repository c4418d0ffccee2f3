/*
 * Lays out a window with two tabs, one for a text and one for the cards grouped by quality. Their
 * panels, panel_info and panel_card, take up nearly the same area, so just one of them can be read
 * at a time. The section is described once and spread into three boxes with new names. The names
 * inside it therefore repeat, so look up list_card through its section.
 */
import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, scene, View } from '../../engine/view';

/**
 * The card drawing screens take pictures from the same folder, so a changed card_mask.png shows
 * there too.
 */
const folder = 'chuyouNew/heroFoster/draw_card_new';
/**
 * Both tabs stand at y 72, 50 above the paper's upper edge at 122. The skin holds two states, so
 * that the selected tab can look different from the other.
 */
const tab = { type: 'Button', stateNum: 2, y: 72 } as const;

/** All cards of one quality, with the quality's name as title. */
const section = scene({
  type: 'Box',
  own: true,
  x: 1,
  width: 796,
  children: [
    { type: 'Label', name: 'lbl_title', text: 'SSR誓约', fontSize: 30, color: '#4a4288', width: 140, height: 30 },
    { type: 'Label', bgColor: '#b9a9ea', x: 146, y: 20, width: 648, height: 1 },
    {
      type: 'List',
      name: 'list_card',
      y: 51,
      width: 804,
      height: 255,
      repeatX: 5,
      spaceX: 18,
      spaceY: 18,
      touchScroll: false,
      cell: {
        type: 'Box',
        width: 145,
        height: 256,
        children: [
          {
            type: 'Image',
            name: 'img_card',
            group: 'DrawCardNew',
            width: 144,
            height: 256,
            children: [{ type: 'Image', isMask: true, skin: `${folder}/card_mask.png`, sizeGrid: '14,14,14,14', width: 144, height: 256 }],
          },
          { type: 'Image', name: 'card_quality', skin: 'commonUI/card_quality_4.png', width: 34, height: 34, x: 98, y: 8 },
          { type: 'Image', skin: `${folder}/card_kuang.png`, width: 144, height: 256 },
          { type: 'Image', name: 'img_blur', width: 144, height: 256 },
          { type: 'Image', name: 'img_lock', skin: `${folder}/lock.png`, x: 52, y: 106 },
        ],
      },
    },
  ],
});

/**
 * lbl_click_mask covers the screen behind the paper, and the paper takes the mouse itself, so a
 * click on it does not count as one beside it. The sections have no y here, as their places depend
 * on the rows above them: five cards fit in a row, 5 * 145 + 4 * 18 = 797 of 804, and two rows
 * need 2 * 256 + 18 = 530.
 */
export class card_previewUI extends View(
  'ui.chuyouNew.heroFoster.card_previewUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', skin: 'commonUI/9_title.png', sizeGrid: '2,2,2,2', ...everywhere },
      { type: 'Label', name: 'lbl_click_mask', ...everywhere, mouseEnabled: true },
      {
        ...onStage,
        children: [
          { ...paper, x: 329, y: 122, width: 903, height: 526, mouseEnabled: true },
          { ...tab, name: 'btn_rate', skin: `${folder}/btn_rate.png`, x: 571, selected: true },
          { ...tab, name: 'btn_preview', skin: `${folder}/btn_preview.png`, x: 780 },
          {
            type: 'Panel',
            name: 'panel_info',
            x: 367,
            y: 162,
            width: 832,
            height: 446,
            children: [{ type: 'RichText', name: 'html_info', x: 9, y: 9, width: 290, fontSize: 24, color: '#32314a', leading: 20 }],
          },
          {
            type: 'Panel',
            name: 'panel_card',
            x: 385,
            y: 162,
            width: 796,
            height: 452,
            children: [
              { ...section, name: 'box_card_ssr' },
              { ...section, name: 'box_card_sr' },
              { ...section, name: 'box_card_r' },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
