import { sparkles } from '../../common/ui/parts/rewardParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate/fightFinish';

const heading = (text: string, y: number) =>
  ({
    type: 'Image',
    skin: `${folder}/heading.png`,
    x: 723,
    y,
    children: [{ type: 'Label', text, color: '#ffe9b8', x: 36, height: 40, valign: 'middle' }],
  }) as const;

const star = <Place extends 1 | 2 | 3>(place: Place) =>
  ({ type: 'Image', name: `img_star_${place}`, skin: `${folder}/img_big_star.png`, ...middle, x: 728 + 63 * place, y: 322, scale: 0.6 }) as const;

const reward = scene({
  type: 'Box',
  width: 130,
  height: 124,
  children: [
    { type: 'Image', name: 'img_kuang', width: 124, height: 124 },
    { type: 'Image', name: 'img_icon', ...middle, x: 62, y: 58, width: 70, height: 70 },
    { type: 'Label', name: 'text_num', fontSize: 23, bold: true, x: 10, y: 88, width: 104, align: 'right' },
  ],
});

const button = (name: string) =>
  ({ type: 'Button', runtime: 'runTime/ButtonRunTime', skin: `commonUI/${name}.png`, ...middle, y: 470, labelSize: 26 }) as const;

export class delegateFightFinishUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegateFightFinishUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Image', name: 'img_bg', skin: 'bg/clue_bg_new.jpg', width: 1560, height: 720, ...inTheMiddle },
          { type: 'Label', name: 'lbl_mask', ...everywhere },
          {
            type: 'Box',
            width: 1560,
            height: 720,
            centerX: 0,
            mouseThrough: true,
            children: [
              { type: 'Image', name: 'img_photos', skin: `${folder}/photos.png`, x: 206, y: 240, mouseEnabled: false },
              { type: 'Image', name: 'img_find_clue', skin: `${folder}/img_find.png`, x: 279, y: 148 },
              { type: 'Image', name: 'icon_card', skin: `${folder}/mamil_title.png`, ...middle, x: 478, y: 179.5, mouseEnabled: false },
              { type: 'Image', name: 'tips_info', skin: `${folder}/tips_info.png`, ...middle, x: 478, y: 560, mouseEnabled: false },
              {
                type: 'Box',
                name: 'box_light',
                x: 676,
                y: -40,
                mouseEnabled: false,
                children: [
                  { type: 'Box', name: 'box_left', children: sparkles('left') },
                  { type: 'Box', name: 'box_right', children: sparkles('right') },
                ],
              },
              {
                type: 'Box',
                name: 'box_succeed',
                width: 1560,
                height: 720,
                mouseThrough: true,
                children: [
                  { type: 'Image', skin: `${folder}/title.png`, ...middle, x: 1030, y: 130 },
                  heading('评分结果', 232),
                  star(1),
                  star(2),
                  star(3),
                  heading('获得奖励', 376),
                  { type: 'List', name: 'list_reward', x: 723, y: 426, width: 670, height: 124, repeatY: 1, spaceX: 5, scroll: 'x', cell: reward },
                ],
              },
              {
                type: 'Box',
                name: 'box_faild',
                width: 1560,
                height: 720,
                mouseThrough: true,
                visible: false,
                children: [
                  { type: 'Image', skin: `${folder}/faild.png`, ...middle, x: 1030, y: 150 },
                  { type: 'Label', text: '侦探大人不要灰心哦~', fontSize: 30, x: 730, y: 290, width: 600, align: 'center' },
                  {
                    type: 'RichText',
                    text: "侦探大人可以通过<span style='color:#ffc98a'>升级誓约</span>，提高属性值哦~",
                    x: 790,
                    y: 350,
                    width: 520,
                    fontSize: 24,
                  },
                  { ...button('btn_small'), name: 'btn_add_one', label: '再来一次', x: 890 },
                  { ...button('btn_gold'), name: 'btn_card_level', label: '升级誓约', labelColors: '#6a4322', x: 1170 },
                ],
              },
              { type: 'Image', name: 'lbl_tips', skin: 'showReward/img_next.png', centerX: 0, y: 660, mouseEnabled: false },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
