import { main } from '../../common/ui/parts/wholeStage';
import { cardFace } from '../../common/ui/parts/cardParts';
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { groove, grooveTab } from '../../common/ui/parts/grooveParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/cardOperation';
const arrow = { type: 'Button', skin: `${folder}/arrow.png`, ...middle, y: 400, hitArea: [-12, -30, 100, 136] } as const;
const serious = { type: 'Label', bold: true, color: '#32314a' } as const;
const guided = { type: 'Box', visible: false } as const;

export class cardHandleMainUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardHandleMainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_3.jpg', ...inTheMiddle },
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/BG.png`, ...middle, x: 340, y: 392 },
          {
            type: 'Box',
            name: 'img_big_card',
            width: 244,
            height: 434,
            scale: 1.36,
            rotation: -5,
            ...middle,
            x: 340,
            y: 392,
            children: [{ type: 'Image', skin: `${folder}/default_card.png` }, ...cardFace, { type: 'Image', name: 'img_card_quality', x: 158, y: 22 }],
          },
          { ...paper, x: 676, y: 122, width: 858, height: 580 },
          { type: 'Box', name: 'box_card_info', width: 1560, height: 720, mouseThrough: true },
          { ...arrow, name: 'btn_left_arrow', x: 50, rotation: 180 },
          { ...arrow, name: 'btn_right_arrow', x: 622 },
          {
            type: 'Box',
            name: 'box_tabs',
            x: 820,
            y: 101,
            children: [
              { ...groove(570), name: 'img_tabs' },
              { ...grooveTab(570, 3, 0), name: 'btn_level' },
              { ...grooveTab(570, 3, 1), name: 'btn_asc' },
              { ...grooveTab(570, 3, 2), name: 'btn_polt_or_voice' },
            ],
          },
          { ...serious, name: 'title_name', fontSize: 36, x: 726, y: 172, height: 50, valign: 'middle' },
          { type: 'Image', name: 'img_lock', ...middle, y: 197, hitArea: [-12, -12, 76, 76] },
          {
            type: 'Box',
            name: 'box_card_title_info',
            width: 1560,
            height: 720,
            mouseThrough: true,
            children: [
              {
                type: 'Box',
                name: 'card_border',
                right: 64,
                y: 175,
                height: 42,
                children: [1, 2, 3, 4, 5].map(n => ({ type: 'Image' as const, tag: `star${n}`, x: 38 * (n - 1), width: 42, height: 42 })),
              },
              { ...serious, name: 'level_text', fontSize: 32, x: 726, y: 234, height: 40, valign: 'middle' },
              { type: 'Label', name: 'lbl_max_level', fontSize: 22, color: '#8481ad', y: 239, height: 36, valign: 'middle' },
              {
                type: 'ProgressBar',
                name: 'progressBar',
                skin: 'commonUI/bar_bg.png',
                sizeGrid: '0,16,0,16',
                x: 884,
                y: 241,
                width: 600,
                height: 26,
                children: [
                  {
                    type: 'Label',
                    name: 'lbl_lvl_sch',
                    fontSize: 20,
                    bold: true,
                    stroke: 3,
                    strokeColor: '#5648a0',
                    width: 600,
                    height: 25,
                    align: 'center',
                    valign: 'middle',
                  },
                ],
              },
            ],
          },
          { ...guided, name: 'img_help_level', x: 850, y: 400, width: 510, height: 180 },
          { ...guided, name: 'img_help_star_btn', x: 1012, y: 92, width: 188, height: 60 },
          { ...guided, name: 'img_help_star_material', x: 850, y: 400, width: 510, height: 180 },
          { ...guided, name: 'img_help_voice', x: 1200, y: 92, width: 188, height: 60 },
        ],
      },
      backButton,
      { ...ruleButton, x: 222 }, // moved to the right, because a rare card's frame reaches to its usual place
      { ...guided, name: 'img_help_back', width: 240, height: 100 },
    ],
  },
  ZBaseView,
) {}
