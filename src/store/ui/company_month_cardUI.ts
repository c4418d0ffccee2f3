import { PopUp } from '../../common/PopUp';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { buttonLight, goldButton } from './parts/goldButton';

const folder = 'chuyouNew/heroFoster';
const button = { ...goldButton, x: 290, y: 541 } as const;

/** A postcard as large as its picture. Buttons lie where the picture leaves room. */
export class company_month_cardUI extends View(
  'ui.chuyouNew.monthCard.company_month_cardUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', skin: 'commonUI/9_title.png', alpha: 0.6, ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 1107,
        height: 625,
        ...inTheMiddle,
        centerX: 0.5, // on whole pixels, so that the writing in the picture stays sharp
        centerY: -12.5,
        mouseThrough: true,
        children: [
          { type: 'Image', name: 'personal_bg', width: 1107, height: 625 },
          { ...button, name: 'btn_pay', label: '25元/月', children: [buttonLight] },
          { ...button, name: 'btn_getReward', label: '领取' },
          { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'ape_detail', skin: `${folder}/month_reward_detail.png`, ...middle, x: 65, y: 123 },
          { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'ape_preview', skin: `${folder}/month_dress_preview.png`, ...middle, x: 1042, y: 111 },
          {
            type: 'Image',
            name: 'left_day_img',
            skin: `${folder}/month_left_bg.png`,
            x: 528,
            y: 478,
            children: [
              {
                type: 'DigitClip',
                name: 'day_font',
                skin: 'storeUI/welfare/font_1.png',
                sheet: '1234567890',
                align: 'center',
                ...middle,
                x: 121,
                y: 64,
                width: 100,
                height: 62,
                scale: 0.9,
              },
            ],
          },
        ],
      },
      {
        type: 'Image',
        runtime: 'runTime/ImageRunTime',
        name: 'img_close',
        skin: 'commonUI/btn_calcle_1.png',
        ...middle,
        right: 24,
        top: 24,
        hitArea: [-20, -20, 100, 100],
      },
    ],
  },
  PopUp,
) {}
