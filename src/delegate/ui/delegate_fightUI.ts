import { cardFace } from '../../common/ui/parts/cardParts';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster/newDelegate/fight';

/** The face without the card's back, which would shine through while the card fades. */
const [, ...face] = cardFace;

/** A card of the team, uncovered by a mask. The mask is larger than the card, to include its frame and light. */
const cardBox = <Place extends 0 | 1 | 2 | 3 | 4>(place: Place) =>
  ({
    type: 'Box',
    name: `card_${place}`,
    own: true,
    width: 244,
    height: 434,
    ...middle,
    centerX: 195 * (place - 2),
    y: 216,
    scale: 0.7,
    visible: false,
    children: [
      { type: 'Image', name: 'img_light', skin: `${folder}/card_light.png`, x: -80, y: -80 },
      ...face,
      { type: 'Image', name: 'img_quality', x: 158, y: 22 },
      { type: 'Image', name: 'img_white_light', skin: `${folder}/card_white_light.png`, x: -20, y: -20 },
      { type: 'Image', name: 'img_mask', isMask: true, skin: `${folder}/card_mask.png` },
    ],
  }) as const;

export class delegate_fightUI extends View(
  'ui.chuyouNew.heroFoster.newDelegate.delegate_fightUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: `${folder}/bg.jpg`, ...inTheMiddle },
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
              {
                type: 'Box',
                name: 'box_pro',
                x: 421,
                y: 56,
                width: 718,
                height: 34,
                children: [
                  { type: 'ProgressBar', name: 'pro_score', skin: `${folder}/preface_pro.png`, width: 718, height: 34 },
                  { type: 'Image', name: 'img_perfect', skin: `${folder}/perfect.png`, alpha: 0 },
                  { type: 'Image', name: 'img_one_star', skin: `${folder}/sch_point.png`, ...middle, y: 17 },
                  { type: 'Image', name: 'img_two_star', skin: `${folder}/sch_point.png`, ...middle, y: 17 },
                ],
              },
              { type: 'Image', name: 'img_watch_light', skin: `${folder}/watch_light.png`, ...middle, x: 1150, y: 74, visible: false },
              { type: 'Image', name: 'img_watch', skin: `${folder}/watch.png`, ...middle, x: 1150, y: 66 },
              { type: 'Label', text: '推理评分：', fontSize: 22, color: '#cbc5ee', x: 421, y: 14, height: 34, valign: 'middle' },
              { type: 'Label', name: 'lbl_score_pro', fontSize: 26, color: '#ffe9b8', x: 526, y: 14, height: 34, valign: 'middle' },
              {
                type: 'Box',
                name: 'box_card',
                x: 284,
                centerY: 10,
                width: 992,
                height: 432,
                children: [cardBox(4), cardBox(3), cardBox(2), cardBox(1), cardBox(0)],
              },
              { type: 'FrameAnimation', name: 'anim_card_hide', ...middle, x: 780, y: 370, scale: 2, interval: 70, visible: false },
              {
                type: 'Image',
                name: 'img_score_num_bg',
                skin: `${folder}/score_bg.png`,
                ...middle,
                centerX: 0,
                centerY: 350,
                scale: 0.8,
                alpha: 0,
                children: [
                  {
                    type: 'DigitClip',
                    name: 'font_score_num',
                    skin: `${folder}/font_score.png`,
                    sheet: '+1234567890',
                    spaceX: -4,
                    align: 'center',
                    y: 30,
                    width: 360,
                    height: 70,
                  },
                ],
              },
              { type: 'Box', name: 'box_sk', width: 1560, height: 720, mouseEnabled: false },
              {
                type: 'Label',
                name: 'lbl_report',
                fontSize: 26,
                color: '#4b4870',
                leading: 18,
                wordWrap: true,
                ...middle,
                x: 780,
                y: 350,
                width: 356,
                height: 310,
                rotation: -2,
                alpha: 0,
                mouseEnabled: false,
              },
            ],
          },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_back',
            skin: `${folder}/jump_btn.png`,
            label: '跳过',
            labelSize: 23,
            labelPadding: '0,46,8,0',
            ...middle,
            right: 24,
            y: 53,
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
