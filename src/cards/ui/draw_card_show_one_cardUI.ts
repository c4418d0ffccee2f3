/*
 * Lays out one drawn card in the middle of the stage, between effect layers. The hall, box_effect
 * and box_burst lie behind the card, the light and petals in front; burst, light and petals ignore
 * the mouse. Last comes lbl_card_effect, a white sheet reaching 400 beyond the stage, which covers
 * the rest and takes the clicks while it is there. card_mask clips the whole of box_card: turned
 * around its upper edge at y 710, it reaches up to 710 - 803 = -93, so the glow, which starts 81
 * above the card, is not cut off.
 */
import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

/**
 * Two pictures are called card_mask.png: the one from this folder clips the card picture, the one
 * with its path written out clips the box around it. They are not interchangeable, as their
 * sizeGrids differ.
 */
const folder = 'chuyouNew/heroFoster/draw_card_new';
/**
 * Light around the card, shown at about twice its size: 238 * 2 = 476 is 150 wider than the card
 * of 326, and x -75 puts half of that on either side. Keep both lights inside card_mask when
 * changing the scale, or their edges will be cut.
 */
const glow = { type: 'FrameAnimation', width: 238, height: 365, interval: 80, visible: false, mouseEnabled: false } as const;

/** One card, as large as the stage allows. */
export class draw_card_show_one_cardUI extends View(
  'ui.chuyouNew.heroFoster.draw_card_show_one_cardUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', name: 'lbl_click_mask', ...everywhere, mouseEnabled: true },
      {
        ...onStage,
        children: [
          { type: 'Image', name: 'img_hall', skin: 'bg/oath_hall.jpg', width: 1560, height: 720, ...inTheMiddle, visible: false },
          { type: 'Box', name: 'box_effect', width: 1560, height: 720, ...middle, x: 780, y: 360, mouseThrough: true },
          { type: 'Box', name: 'box_burst', width: 1560, height: 720, mouseEnabled: false },
          {
            type: 'Box',
            name: 'box_card',
            width: 326,
            height: 578,
            ...middle,
            x: 780,
            y: 360,
            children: [
              { type: 'Image', name: 'img_card_bg', skin: `${folder}/quality_2.png`, width: 326, height: 578, ...inTheMiddle },
              {
                type: 'Box',
                name: 'box_card_info',
                width: 326,
                height: 578,
                children: [
                  {
                    type: 'Image',
                    name: 'img_card',
                    width: 326,
                    height: 578,
                    ...middle,
                    x: 163,
                    y: 289,
                    children: [{ type: 'Image', isMask: true, skin: `${folder}/card_mask.png`, sizeGrid: '14,19,14,20', width: 326, height: 578 }],
                  },
                  { type: 'Image', name: 'img_frame', group: 'DrawCardShowOneCard', ...middle, x: 163, y: 289, scale: 1.336 },
                  { type: 'Image', name: 'img_new', skin: `${folder}/img_new1.png`, x: -2, y: -3 },
                  { type: 'Label', name: 'text_name', fontSize: 18, width: 154, height: 24, x: -21, y: 597, align: 'center', visible: false },
                  { type: 'Image', name: 'img_card_quality', skin: 'commonUI/card_quality_1.png', x: 246 },
                ],
              },
              { ...glow, name: 'ani_card', x: -75, y: -72, scale: 2 },
              { ...glow, name: 'ani_card_bg', x: -79, y: -81, scale: 2.01 },
              {
                // Rotated by 180 degrees, so that its soft edge is at the bottom. High enough to show the ornaments above the card.
                type: 'Image',
                name: 'card_mask',
                isMask: true,
                skin: 'chuyouNew/heroFoster/newDelegate/fight/card_mask.png',
                sizeGrid: '96,0,3,0',
                width: 600,
                height: 803,
                anchorX: 0.5,
                rotation: 180,
                x: 163,
                y: 710,
              },
            ],
          },
          { type: 'Image', name: 'img_light', skin: 'bg/oath_light.png', x: 310, y: 380, mouseEnabled: false, visible: false },
          { type: 'Box', name: 'box_petals', width: 1560, height: 720, mouseEnabled: false },
          { type: 'Label', name: 'lbl_card_effect', bgColor: '#ffffff', left: -400, right: -400, top: -400, bottom: -400, mouseEnabled: true },
        ],
      },
    ],
  },
  ZBaseView,
) {}
