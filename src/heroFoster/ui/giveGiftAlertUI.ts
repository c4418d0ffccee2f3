/*
 * Lays out the dialog for giving a gift: a dimmed stage, a full-stage close button, and a sheet
 * with the good, the number to give and the confirming button. Counting is left to the base class
 * `CountBox`.
 */
import { CountBox } from '../../common/spending/CountBox';
import { giftSheet, goodName, goodText, heldNumber, numberRow, picturedGood } from '../../common/ui/parts/countParts';
import { dimmed } from '../../common/ui/parts/spendParts';
import { everywhere, middle, View } from '../../engine/view';

/**
 * `img_close` comes before `main`, so a tap beside the sheet closes while the controls on it keep
 * theirs. `give_btn` has no label here, so code must set one. The highlight is centred on the
 * button: 214 + 126 = 340 and 276 + 40 = 316.
 */
export class giveGiftAlertUI extends View(
  'ui.chuyouNew.heroFoster.gifBoxNew.giveGiftAlertUI',
  {
    ...everywhere,
    children: [
      { ...dimmed, name: 'img_bg' },
      { type: 'Button', name: 'img_close', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 681,
        height: 386,
        ...middle,
        centerX: 0,
        y: 354,
        children: [
          { ...giftSheet, height: 400 },
          picturedGood,
          goodName,
          { ...goodText, name: 'gift_content' },
          numberRow,
          { ...heldNumber, name: 'lbl_num' },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'give_btn',
            skin: 'commonUI/btn_gold.png',
            labelSize: 30,
            labelBold: true,
            labelColors: '#6a4322',
            ...middle,
            x: 340,
            y: 316,
          },
          { type: 'Image', name: 'img_help_send_gift', visible: false, x: 214, y: 276, width: 252, height: 80 },
        ],
      },
    ],
  },
  CountBox,
) {}
