import { PopUp } from '../../common/PopUp';
import { everywhere, middle, View } from '../../engine/view';
import { box, line, sheet, title } from './parts/sheetParts';

const row = { type: 'Label', y: 508, height: 44, valign: 'middle' } as const;

export class cat_chuyouUI extends View(
  'ui.cat.cat_chuyouUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title.png', alpha: 0.7, ...everywhere, mouseEnabled: true },
      {
        ...box,
        width: 920,
        height: 604,
        children: [
          sheet(920, 604),
          { ...title, text: '选择想要探索的区域' },
          line(620, 82),
          { type: 'Image', skin: 'cat/map.png', x: 57, y: 96 },
          {
            type: 'List',
            name: 'list_explore',
            x: 146,
            y: 175,
            width: 634,
            height: 140,
            repeatY: 1,
            spaceX: 23,
            mouseEnabled: false,
            cell: {
              type: 'Box',
              width: 140,
              height: 140,
              children: [
                { type: 'Image', name: 'img_icon', width: 140, height: 140 },
                { type: 'Image', name: 'img_choose', skin: 'cat/img_choose.png', ...middle, x: 70, y: 70 },
                { type: 'Image', name: 'img_lock', skin: 'chuyouNew/heroFoster/good_list/lock.png', ...middle, x: 70, y: 68 },
                {
                  type: 'Image',
                  name: 'img_sch_bg',
                  skin: 'cat/img_sch_bg.png',
                  ...middle,
                  x: 70,
                  y: 132,
                  children: [{ type: 'Label', name: 'lbl_sch', fontSize: 20, bold: true, align: 'center', valign: 'middle', width: 92, height: 32 }],
                },
              ],
            },
          },
          {
            type: 'Label',
            text: '探索进度达到100%才可解锁下一区域，外出探险可有几率获得隐秘之事的相关线索\n和猫币，钻石等海量道具，解锁的区域越高，外出获得的奖励越丰富哦~',
            fontSize: 20,
            color: '#5e5b85',
            align: 'center',
            leading: 10,
            centerX: 0,
            y: 418,
            width: 800,
          },
          { ...row, text: '消耗', fontSize: 22, color: '#8481ad', x: 172 },
          { type: 'Image', skin: 'cat/heart_3.png', ...middle, x: 240, y: 530 },
          { ...row, text: '200', fontSize: 28, bold: true, color: '#34334c', x: 266 },
          {
            type: 'Button',
            runtime: 'runTime/ButtonRunTime',
            name: 'btn_explore',
            skin: 'commonUI/btn_gold.png',
            ...middle,
            label: '外   出',
            labelSize: 30,
            labelBold: true,
            labelColors: '#6a4322',
            x: 460,
            y: 530,
          },
          { ...row, text: '每周日5点刷新', fontSize: 20, color: '#8481ad', x: 640 },
        ],
      },
    ],
  },
  PopUp,
) {}
