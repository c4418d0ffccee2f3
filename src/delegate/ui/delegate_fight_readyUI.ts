import { cardFace, cardLevel, cardProps, cardStars } from '../../common/ui/parts/cardParts';
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { groove, grooveTab } from '../../common/ui/parts/grooveParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate';

const caption = { type: 'Label', fontSize: 20, color: '#b9b0e6' } as const;
const stars = [1, 2, 3, 4, 5].map(number => ({
  type: 'Image' as const,
  tag: `${number}`,
  skin: 'chuyouNew/heroFoster/delegate/grow_star.png',
  x: 20 * (number - 1),
}));
/** An area that a tutorial highlights. */
const framed = { type: 'Box', visible: false } as const;

const slot = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: 120,
  height: 206,
  ...middle,
  children: [
    { type: 'Image', name: 'add_card', skin: `${folder}/add_card.png` },
    { type: 'Box', name: 'face', x: 2, scale: 0.475, width: 244, height: 434, children: cardFace },
    { type: 'Label', name: 'card_level', fontSize: 20, bold: true, color: '#ffe9b8', stroke: 4, strokeColor: '#1d1a40', y: 152, width: 120, align: 'center' },
    { type: 'Box', name: 'star', y: 176, children: stars },
  ],
});

/** A card in the list. The cell is larger than the card, to leave room for the frame. */
const card = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  width: 250,
  height: 440,
  ...middle,
  children: [
    {
      type: 'Box',
      x: 20,
      y: 46,
      width: 244,
      height: 434,
      scale: 0.861,
      children: [...cardFace, { type: 'Image', name: 'img_quality', x: 158, y: 22 }, cardProps, cardLevel, cardStars],
    },
    { type: 'Image', name: 'grow', skin: `${folder}/grow.png`, y: 26 },
  ],
});

const needed = scene({
  type: 'Box',
  width: 184,
  height: 42,
  children: [
    { type: 'Image', name: 'img_prop' },
    { type: 'Label', name: 'lbl_prop_num', fontSize: 28, x: 46, height: 42, valign: 'middle' },
    { type: 'Label', name: 'lbl_prop_add_num', fontSize: 20, color: '#ffc98a', x: 116, height: 42, valign: 'middle' },
  ],
});

export class delegate_fight_readyUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegate_fight_readyUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_3.jpg', ...inTheMiddle },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Box',
            width: 1560,
            height: 720,
            centerX: 0,
            children: [
              { type: 'List', name: 'list_card', x: 155, y: 284, width: 1250, height: 436, repeatX: 5, cell: card },
              { type: 'Image', name: 'img_nothing', skin: 'commonUI/nothing.png', x: 630, y: 350, visible: false },
              { type: 'Label', name: 'no_data', stroke: 3, strokeColor: '#3a2f78', width: 1560, y: 626, align: 'center' },
              {
                type: 'Box',
                name: 'box_team',
                width: 1560,
                height: 262,
                anchorX: 0.5,
                centerX: 0,
                children: [
                  { type: 'Image', name: 'img_tray', skin: `${folder}/tray.png`, anchorX: 0.5, centerX: 0 },
                  { type: 'List', name: 'list_add', x: 262, y: 16, width: 656, height: 206, repeatX: 5, spaceX: 14, cell: slot },
                  { ...caption, text: '推荐角色:', x: 968, y: 26 },
                  { type: 'Label', name: 'persion', fontSize: 26, x: 968, y: 54 },
                  { ...caption, text: '誓约加成：', x: 1124, y: 26 },
                  { type: 'Label', name: 'probility', fontSize: 28, color: '#ffe9b8', x: 1124, y: 52 },
                  { ...caption, text: '属性需求', x: 968, y: 110 },
                  { type: 'List', name: 'list_prop_recommend', anchorY: 0.5, x: 966, y: 163, height: 42, repeatY: 1, spaceX: 4, cell: needed },
                  {
                    type: 'Button',
                    runtime: 'runTime/ButtonRunTime',
                    name: 'btn_start',
                    skin: 'commonUI/btn_gold.png',
                    label: '获取线索',
                    labelSize: 29,
                    labelBold: true,
                    labelColors: '#6a4322',
                    ...middle,
                    x: 1420,
                    y: 64,
                  },
                  { ...framed, name: 'img_help_mask', x: 956, y: 104, width: 420, height: 86 },
                  { ...framed, name: 'img_help_mask_ex', x: 956, y: 18, width: 310, height: 78 },
                  { ...framed, name: 'img_help_fight', x: 1290, y: 22, width: 260, height: 84 },
                ],
              },
              {
                type: 'Tab',
                name: 'tab_sift',
                x: 330,
                y: 252,
                width: 900,
                height: 60,
                children: [
                  groove(900),
                  ...['全部', '林知远', '陆小川', '顾清晏', '秦朔'].map((label, index) => ({ ...grooveTab(900, 5, index), tag: `item${index}`, label })),
                ],
              },
              { ...framed, name: 'img_help_card', x: 165, y: 320, width: 230, height: 394 },
            ],
          },
          { ...backButton, skin: 'commonUI/btn_back_round.png' }, // the screen has no title
          { ...ruleButton, x: 122 },
        ],
      },
    ],
  },
  ZBaseView,
) {}
