import { backButtonWithTitle } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

const folder = 'selectCG/dreamLand/dreamLand_polt';
const caption = {
  type: 'Label',
  fontSize: 30,
  stroke: 4,
  strokeColor: '#15133a',
  left: 114,
  right: 114,
  y: 642,
  height: 51,
  align: 'center',
  valign: 'middle',
  overflow: 'shrink',
  alpha: 0,
} as const;

export class dreamLand_poltUI extends View(
  'ui.selectCG.goToAppointment.dreamLand_poltUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          { type: 'Label', bgColor: '#15133a', ...everywhere },
          {
            type: 'Box',
            name: 'box',
            width: 1560,
            height: 720,
            ...inTheMiddle,
            children: [{ type: 'FrameAnimation', name: 'anim_music', width: 1248, height: 576, scale: 1.25, interval: 70 }],
          },
          { type: 'Image', skin: `${folder}/pro_bg.png`, x: 10, y: 104 },
          {
            type: 'Box',
            x: 10,
            y: 104,
            width: 161,
            height: 541,
            children: [
              { type: 'Image', name: 'img_pro_main', skin: `${folder}/pro.png`, width: 161, height: 1 },
              { type: 'Image', isMask: true, skin: `${folder}/pro_mask.png` },
            ],
          },
          { type: 'Label', name: 'lbl_time', text: '00:00', fontSize: 24, x: 31, y: 654, width: 120, align: 'center' },
          { type: 'Image', name: 'img_cd_bg', ...middle, x: 372, y: 350 },
          { type: 'Image', name: 'img_cd', ...middle, x: 372, y: 350 },
          { ...caption, name: 'subtitle' },
          { ...caption, name: 'subtitle_ex' },
          { type: 'Label', name: 'img_grey', bgColor: '#0c0b2299', ...everywhere, visible: false },
          { type: 'Label', name: 'lbl_pause', ...everywhere, mouseEnabled: true },
          { type: 'Image', name: 'img_pause', skin: `${folder}/pause.png`, ...middle, x: 372, y: 350, mouseEnabled: false },
          { type: 'Image', name: 'img_play', skin: `${folder}/play.png`, ...middle, x: 372, y: 350, visible: false, mouseEnabled: false },
          { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_jump', skin: 'commonUI/help_skip.png', right: 40, top: 24 },
          backButtonWithTitle,
        ],
      },
    ],
  },
  ZBaseView,
) {}
