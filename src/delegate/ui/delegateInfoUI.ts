import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate';

const rewardCell = scene({
  type: 'Box',
  width: 90,
  height: 90,
  children: [
    { type: 'Image', name: 'img_border', width: 90, height: 90, sizeGrid: '35' },
    { type: 'Image', name: 'img_icon', ...inTheMiddle, width: 66, height: 66 },
    { type: 'Label', name: 'lbl_num', fontSize: 20, bold: true, stroke: 4, strokeColor: '#32314a', x: 6, y: 63, width: 78, align: 'right' },
    {
      type: 'Image',
      name: 'img_tip',
      skin: `${folder}/tag.png`,
      x: -10,
      y: 5,
      rotation: -25,
      children: [{ type: 'Label', name: 'lbl_tip', fontSize: 20, bold: true, width: 56, height: 26, align: 'center', valign: 'middle', glow: ['#9191e7', 2] }],
    },
    {
      type: 'Label',
      name: 'txt_al_get',
      text: '已获得',
      fontSize: 20,
      bold: true,
      bgColor: '#1d1a40b8',
      x: 5,
      y: 31,
      width: 80,
      height: 28,
      align: 'center',
      valign: 'middle',
    },
  ],
});

const attributes = {
  type: 'List',
  anchorY: 0.5,
  height: 40,
  repeatY: 1,
  spaceX: 6,
  scroll: 'x',
  mouseEnabled: false,
  cell: { type: 'Box', width: 40, height: 40, children: [{ type: 'Image', name: 'img_prop' }] },
} as const;

const caption = { type: 'Label', fontSize: 21, color: '#8481ad', x: 44, height: 40, valign: 'middle' } as const;
const value = { type: 'Label', fontSize: 24, bold: true, color: '#34334c', x: 158, height: 40, valign: 'middle' } as const;

/** The recommended card level, in brackets beside the attributes. */
const cardLevel = (y: number) => ({ type: 'Label', fontSize: 20, color: '#8481ad', x: 262, y, height: 40, valign: 'middle' }) as const;

const survey = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, y: 444, labelBold: true } as const;

export class delegateInfoUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateInfoUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title.png', alpha: 0.8, ...everywhere },
      { type: 'Label', name: 'img_close', mouseEnabled: true, ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 704,
        height: 500,
        ...inTheMiddle,
        centerY: 14,
        mouseEnabled: true,
        children: [
          { type: 'Image', name: 'img_alert', skin: 'bg/case_task.png', x: -20, y: -20 },
          { type: 'Image', name: 'img_person', x: 424, y: -52 },
          {
            type: 'Box',
            name: 'box_delegate_info',
            mouseThrough: true,
            children: [
              { ...caption, text: '推荐角色', y: 34 },
              { ...value, name: 'lbl_person_name', y: 34 },
              { ...caption, text: '属性需求', y: 84 },
              { ...attributes, name: 'list_attr', x: 158, y: 104 },
              { ...cardLevel(84), text: '(推荐       级)' },
              { ...cardLevel(84), name: 'lbl_card_level', x: 309, width: 30, align: 'center', color: '#7563cf', bold: true },
              { ...caption, text: '调查评分', y: 134 },
              {
                type: 'List',
                name: 'list_star',
                x: 158,
                y: 137,
                width: 114,
                height: 34,
                repeatY: 1,
                spaceX: 3,
                scroll: 'x',
                mouseEnabled: false,
                cell: { type: 'Image', skin: 'chuyouNew/heroFoster/cardOperation/star.png', width: 34, height: 34 },
              },
              { ...value, name: 'lbl_empty', text: '— —', color: '#b3acd8', y: 134 },
              { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'btn_look_clue', skin: `${folder}/btn_clue.png`, ...middle, x: 342, y: 154 },
            ],
          },
          {
            type: 'Box',
            name: 'box_plot_info',
            mouseThrough: true,
            visible: false,
            children: [
              { ...caption, text: '信息收集', y: 34 },
              { ...value, name: 'lbl_fight_title', y: 34 },
              { ...caption, text: '推荐角色', y: 84 },
              { ...value, name: 'lbl_person_name_plot', y: 84 },
              { ...caption, text: '属性需求', y: 134 },
              { ...attributes, name: 'list_attr_plot', x: 158, y: 154 },
              { ...cardLevel(134), text: '(推荐       级)' },
              { ...cardLevel(134), name: 'lbl_card_level_plot', x: 309, width: 30, align: 'center', color: '#7563cf', bold: true },
            ],
          },
          { type: 'Image', skin: 'commonUI/img_title_line_2.png', x: 40, y: 188, width: 624, height: 14 },
          { type: 'Label', name: 'lbl_may_fall', text: '可能掉落', fontSize: 20, color: '#8481ad', x: 44, y: 208 },
          { type: 'List', name: 'list_good', x: 44, y: 244, width: 616, height: 92, repeatY: 1, spaceX: 15, scroll: 'x', cell: rewardCell },
          { type: 'Label', name: 'lbl_spend', text: '每次消耗', fontSize: 20, color: '#8481ad', x: 44, y: 360, height: 34, valign: 'middle' },
          { type: 'Image', name: 'img_spend_icon', x: 136, y: 360, width: 34, height: 34 },
          { type: 'Label', name: 'lbl_spend_num', fontSize: 24, bold: true, color: '#34334c', x: 176, y: 360, height: 34, valign: 'middle' },
          { ...survey, name: 'btn_survey_one', skin: `${folder}/btn_survey_one.png`, label: '调 查', labelSize: 23, labelColors: '#5d52a4', x: 116 },
          { ...survey, name: 'btn_survey_any', skin: `${folder}/btn_survey_any.png`, label: '调查5次', labelSize: 23, x: 290 },
          { ...survey, name: 'btn_survey_clue', skin: `${folder}/btn_truth.png`, label: '调查线索', labelSize: 28, labelColors: '#6a4322', x: 546 },
          { type: 'Box', name: 'img_help_mask', visible: false, x: 436, y: 410, width: 220, height: 68 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
