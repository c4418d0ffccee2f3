import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';
import { PhonePopUp } from '../base/PhonePopUp';

/** A benefit of the phone bill. Goods are pink, other advantages violet. */
const strip = <const Parts extends readonly Parameters<typeof scene>[0][]>(place: number, parts: Parts) =>
  ({ type: 'Image', skin: `phone/month_card_vip_${place < 2 ? 'gift' : 'gain'}.png`, x: 80, y: 740 + 72 * place, children: parts }) as const;

const text = { type: 'Label', fontSize: 23, bold: true, x: 50, y: 16 } as const;
const pink = { ...text, glow: ['#c4598e', 2, 3] } as const;
const violet = { ...text, glow: ['#857abe', 2, 3] } as const;

export class phone_vip_tip_newUI extends View(
  'ui.phone.component.phone_vip_tip_newUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'phone/phone_vip_bg.png', ...everywhere },
      {
        type: 'Box',
        name: 'main',
        width: 720,
        height: 1280,
        ...inTheMiddle,
        mouseEnabled: true,
        children: [
          { type: 'Image', name: 'vip_role', ...middle, x: 360, y: 420 },
          { type: 'Image', name: 'vip_title', skin: 'phone/month_card_vip_title.png', centerX: 0, y: 4 },
          { type: 'Image', name: 'vip_icon', skin: 'phone/month_card_vip_cloth.png', x: 530, y: 560 },
          strip(0, [scene({ ...pink, name: 'tip_text_1', width: 490, height: 34, overflow: 'shrink' })]),
          strip(1, [
            scene({ ...pink, text: '30天累计领取', name: 'tip_text_2' }),
            scene({ type: 'Image', name: 'ape_1', x: 218, y: 10, scale: 0.35 }),
            scene({ ...pink, name: 'num_1', x: 262 }),
            scene({ type: 'Image', name: 'ape_2', x: 362, y: 10, scale: 0.35 }),
            scene({ ...pink, name: 'num_2', x: 406 }),
          ]),
          strip(2, [scene({ ...violet, name: 'tip_text_3_1' }), scene({ ...violet, name: 'tip_text_3_2' })]),
          strip(3, [scene({ ...violet, name: 'tip_text_4_1', text: '每日礼物赠送上限增加至' }), scene({ ...violet, name: 'tip_text_4_2' })]),
          strip(4, [scene({ ...violet, name: 'tip_text_5_1' }), scene({ ...violet, name: 'tip_text_5_2' })]),
          {
            type: 'Image',
            name: 'vip_tip_pay',
            skin: 'phone/month_card_vip_tip.png',
            x: 80,
            y: 1126,
            children: [{ type: 'Label', name: 'tip_name', fontSize: 32, bold: true, color: '#7a4a20', x: 62, y: 22, width: 200, align: 'right' }],
          },
        ],
      },
      { type: 'Image', name: 'btn_exit', skin: 'commonUI/btn_calcle_1.png', right: 24, top: 24, hitArea: [-10, -10, 80, 80] },
    ],
  },
  PhonePopUp,
) {}
