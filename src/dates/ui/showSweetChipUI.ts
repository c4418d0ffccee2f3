import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const folder = 'sweet_encounter';

const BAR = 114;

/** The reward of a milestone, below its mark on the progress bar. */
const milestone = <const At extends string>(at: At, x: number) =>
  scene({
    type: 'Image',
    runtime: 'runTime/ImageRunTime',
    name: `percent_${at}` as const,
    skin: `${folder}/chip_default_bg.png`,
    ...middle,
    x: BAR + x,
    y: 118,
    children: [
      { type: 'Image', name: `chip_icon_${at}` as const, ...middle, x: 58, y: 48, width: 60, height: 60 },
      { type: 'Label', name: `percent_${at}_num` as const, fontSize: 20, bold: true, color: '#34334c', y: 86, width: 116, align: 'center' },
      { type: 'Image', name: `receive_${at}` as const, skin: `${folder}/chip_already_icon.png`, visible: false },
      { type: 'Image', name: `img_red_${at}` as const, skin: 'commonUI/red_tip.png', ...middle, x: 100, y: 16 },
    ],
  });
const mark = { type: 'Label', fontSize: 20, bold: true, color: '#7563cf', y: 8, width: 60, align: 'center', pivotX: 30 } as const;

const row = scene({
  type: 'Box',
  width: 720,
  height: 196,
  children: [
    { type: 'Image', name: 'chip_avatar', x: 9, y: 12, width: 102, height: 102 },
    { type: 'Label', name: 'percent_tip', fontSize: 26, bold: true, color: '#7563cf', y: 122, width: 120, align: 'center' },
    { type: 'Label', text: '累计偶遇次数', fontSize: 20, color: '#8481ad', y: 154, width: 120, align: 'center' },
    { type: 'ProgressBar', name: 'pb_times', skin: `${folder}/progress_chip.png`, x: BAR, y: 38, width: 588 },
    { ...mark, name: 'mark1', x: BAR + 122 },
    { ...mark, name: 'mark2', x: BAR + 337 },
    { ...mark, name: 'mark3', x: BAR + 551 },
    milestone('20', 122),
    milestone('60', 337),
    milestone('100', 551),
  ],
});

export class showSweetChipUI extends View(
  'ui.sweet_encounter.showSweetChipUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'commonUI/9_title_ex.png', ...inTheMiddle, width: 1560, height: 720, mouseEnabled: true },
      {
        type: 'Box',
        name: 'main',
        width: 780,
        height: 608,
        ...inTheMiddle,
        children: [
          { ...paper, width: 780, height: 608, mouseEnabled: true },
          { type: 'Label', name: 'lbl_title', text: '偶遇成就', fontSize: 30, bold: true, color: '#34334c', y: 28, width: 780, align: 'center' },
          {
            type: 'Label',
            name: 'lbl_content',
            text: '到达指定偶遇男主次数，获得以下奖励',
            fontSize: 20,
            color: '#8481ad',
            y: 72,
            width: 780,
            align: 'center',
          },
          { type: 'List', name: 'chip_list', x: 30, y: 106, width: 720, height: 480, repeatX: 1, cell: row },
        ],
      },
    ],
  },
  ZBaseView,
) {}
