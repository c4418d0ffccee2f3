import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster';

export class show_feel_rewardUI extends View(
  'ui.chuyouNew.heroFoster.show_feel_rewardUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', name: 'lbl_click_mask', ...everywhere, mouseEnabled: true },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Image', skin: `${folder}/feel_reward/bg.png`, x: 850, y: 47, width: 317, height: 650, mouseEnabled: true },
          { type: 'Sprite', skin: `${folder}/heart_max.png`, x: 880, y: 82 },
          { type: 'Label', text: '当前好感', fontSize: 20, color: '#8481ad', x: 936, y: 84 },
          { type: 'Label', name: 'lbl_alert_level', text: 'Lv.99', fontSize: 26, bold: true, color: '#34334c', align: 'right', x: 1030, y: 80, width: 104 },
          { type: 'ProgressBar', name: 'pro_jinsheng', skin: `${folder}/feel_reward/preface_pro.png`, x: 936, y: 126 },
          { type: 'Label', name: 'lbl_alert_pro', fontSize: 20, color: '#8481ad', align: 'right', x: 1050, y: 118, width: 84, overflow: 'shrink' },
          { type: 'Sprite', skin: `${folder}/feel_reward/fengexian.png`, x: 870, y: 156 },
          { type: 'Panel', name: 'panel_reward', x: 872, y: 170, width: 272, height: 484 },
        ],
      },
      { type: 'Image', name: 'img_help_get_reward', visible: false, mouseEnabled: false, x: 861, y: 165, width: 100, height: 100 },
    ],
  },
  ZBaseView,
) {}
