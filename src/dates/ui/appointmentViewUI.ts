import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

/** A button that looks like a silk banner, with its name written downwards. */
const banner = <const Name extends string, const Label extends string>(name: Name, label: Label, { text, x, y }: { text: string; x: number; y: number }) =>
  scene({
    type: 'Button',
    runtime: 'runTime/ButtonRunTime',
    name,
    skin: 'selectCG/img_item_bg.png',
    ...middle,
    x,
    y,
    children: [
      {
        type: 'Label',
        name: label,
        text,
        vertical: true,
        fontSize: 34,
        leading: 6,
        bold: true,
        stroke: 3,
        strokeColor: '#7a2c5e',
        x: 45,
        y: 82,
        width: 60,
        height: 184,
        align: 'center',
        valign: 'middle',
      },
    ],
  });

export class appointmentViewUI extends View(
  'ui.selectCG.appointmentViewUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Box', name: 'box_spine', width: 1560, height: 720, ...inTheMiddle, mouseEnabled: false },
          {
            type: 'Box',
            width: 600,
            height: 330,
            centerX: 0,
            centerY: 0,
            mouseThrough: true,
            children: [
              banner('img_arm', 'lbl_showPact', { text: '甜蜜约期', x: 100, y: 165 }),
              banner('img_dream', 'lbl_showDream', { text: '温情低语', x: 300, y: 165 }),
              banner('img_mld', 'lbl_showSecret', { text: '秘密告白', x: 500, y: 165 }),
            ],
          },
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
