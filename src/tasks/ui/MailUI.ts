import { backButton } from '../../common/ui/parts/formHead';
import { onStage } from '../../common/ui/parts/wholeStage';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const button = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, labelBold: true } as const;

const row = scene({
  type: 'Box',
  width: 540,
  height: 100,
  children: [
    { type: 'Image', skin: 'mail/row.png' },
    { type: 'Image', name: 'img_choose', skin: 'mail/img_choose.png' },
    { type: 'Image', name: 'img_read', skin: 'mail/img_read.png', ...middle, x: 62, y: 46 },
    { type: 'Image', name: 'img_no_read', skin: 'mail/img_no_read.png', ...middle, x: 62, y: 46 },
    { type: 'Image', name: 'img_read_point', skin: 'commonUI/red_tip.png', ...middle, x: 96, y: 22 },
    { type: 'Label', name: 'lbl_title', bold: true, x: 120, y: 14, width: 370, height: 44, valign: 'middle', overflow: 'ellipsis' },
    { type: 'Label', name: 'lbl_time', fontSize: 20, color: '#d9d2f8', x: 120, y: 54, height: 30, valign: 'middle' },
  ],
});

/** A good in a mail, with the mark of a claimed one. */
const enclosed = scene({
  type: 'Box',
  width: 100,
  height: 100,
  children: [
    { type: 'Image', name: 'img_kuang', sizeGrid: '35', ...middle, x: 50, y: 48, width: 88, height: 88 },
    { type: 'Image', name: 'img_icon', ...middle, x: 50, y: 44 },
    { type: 'Label', name: 'text_num', fontSize: 20, bold: true, stroke: 4, strokeColor: '#32314a', x: 10, y: 64, width: 76, align: 'right' },
    {
      type: 'Label',
      name: 'reward',
      text: '已领取',
      fontSize: 22,
      bold: true,
      color: '#ffe9b8',
      stroke: 6,
      strokeColor: '#4b3f8f',
      ...middle,
      x: 50,
      y: 46,
      rotation: -14,
    },
  ],
});

const title = { type: 'Label', fontSize: 34, bold: true, x: 108, y: 42, width: 520, height: 52, valign: 'middle', overflow: 'shrink' } as const;

export class MailUI extends View(
  'ui.mail.MailUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'res/image/mail/bg.jpg', ...inTheMiddle },
      {
        ...onStage,
        visible: false,
        children: [
          { type: 'List', name: 'list_mail', x: 44, y: 124, width: 540, height: 460, repeatX: 1, spaceY: 20, cell: row },
          { type: 'Image', name: 'email_list_more', skin: 'mail/email_list_more.png', ...middle, x: 314, y: 608 },
          { ...button, name: 'btn_delete_all', skin: 'mail/plate.png', label: '一键删除', labelColors: '#cbc0fb', labelPadding: '0,0,6,0', x: 174, y: 667 },
          {
            ...button,
            name: 'btn_get_all_reward',
            skin: 'commonUI/btn_small.png',
            label: '全部领取',
            labelSize: 25,
            labelStroke: 4,
            labelStrokeColor: '#5648a0',
            labelPadding: '0,0,6,0',
            x: 452,
            y: 667,
          },
          {
            type: 'Box',
            name: 'box_right',
            x: 646,
            y: 74,
            width: 880,
            height: 640,
            mouseThrough: true,
            children: [
              { type: 'Image', skin: 'mail/letter.png' },
              { type: 'Image', skin: 'mail/stamp.png', x: 694, y: 20, scale: 0.7 },
              { ...title, name: 'right_lbl_title_ex', color: '#cbc0fb', x: 110, y: 44 },
              { ...title, name: 'right_lbl_title', color: '#34334c' },
              // The text continues behind the pocket and can be scrolled.
              {
                type: 'Panel',
                name: 'panel_info',
                x: 108,
                y: 124,
                width: 664,
                height: 350,
                children: [
                  { type: 'Label', name: 'html_mail_info', width: 640, fontSize: 22, color: '#4a477a', leading: 12, wordWrap: true, padding: '0,0,76,0' },
                ],
              },
              { type: 'Image', skin: 'mail/pocket.png', y: 380 },
              { type: 'Image', name: 'img_arrow_down', skin: 'mail/email_list_more.png', ...middle, x: 440, y: 510 },
              { type: 'List', name: 'list_mail_reward', scroll: 'x', x: 30, y: 498, width: 100, height: 100, repeatY: 1, cell: enclosed },
              {
                ...button,
                name: 'btn_get_reward',
                skin: 'commonUI/btn_gold.png',
                sizeGrid: '0,70,0,70',
                width: 170,
                label: '领 取',
                labelSize: 28,
                labelColors: '#6a4322',
                labelPadding: '0,0,6,0',
                x: 768,
                y: 548,
              },
              { ...button, name: 'btn_delete_one', skin: 'mail/btn_delete_one.png', x: 838, y: 62, hitArea: [-14, -14, 88, 88] },
            ],
          },
        ],
      },
      { type: 'Image', name: 'mail_empty', skin: 'mail/mail_empty.png', ...inTheMiddle, visible: false },
      backButton,
    ],
  },
  ZBaseView,
) {}
