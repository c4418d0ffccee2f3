import { everywhere, inTheMiddle, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { overStory } from '../../ui/playBox';
import { table } from './table';

const [post, reply] = ['active_new/forum/forum_post', 'active_new/forum/forum_reply'] as const;
/** A layer that covers the scene while it is open. */
const sheet = { type: 'Box', width: 1560, height: 720, mouseEnabled: true, visible: false } as const;
/** A prepared text or answer to tap. */
const plate = { type: 'Image', skin: `${reply}/biankaung.png`, sizeGrid: '20,24,20,24', width: 500, centerX: 0, mouseEnabled: true } as const;
const words = {
  type: 'Label',
  fontSize: 26,
  align: 'center',
  valign: 'middle',
  wordWrap: true,
  left: 24,
  right: 24,
  top: 0,
  bottom: 0,
  mouseEnabled: false,
} as const;
const line = { type: 'Image', skin: `${post}/field.png`, sizeGrid: '20,20,20,20', x: 200, width: 1161 } as const;
const poster = { type: 'Image', scale: 0.8, y: 106 } as const;
const tick = { type: 'PictureClip', skin: `${post}/choose.png`, clipY: 2, index: 1, y: 114, hitArea: [-313, -10, 365, 535] } as const;
const small = { type: 'Button', skin: 'commonUI/btn_small.png', stateNum: 1, labelSize: 26, labelPadding: '-6' } as const;

export class forum_postUI extends View(
  'ui.active_new.forum.forum_postUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...overStory,
        children: [
          { type: 'Image', skin: `${post}/border_di.png`, x: 160, y: 20 },
          { ...line, y: 90, height: 82 },
          { ...line, y: 197, height: 226 },
          { type: 'Label', name: 'txt_title', x: 222, y: 125, width: 1100, height: 34, color: '#32314a', hitArea: [-22, -35, 1161, 82] },
          { type: 'Label', name: 'txt_content', x: 223, y: 210, width: 1100, height: 34, color: '#8a86b4', hitArea: [-23, -13, 1159, 226] },
          { type: 'Label', name: 'txt_content_1', x: 223, y: 210, width: 466, leading: 10, wordWrap: true, color: '#32314a', visible: false },
          { type: 'Image', name: 'img_add', skin: `${post}/add.png`, x: 223, y: 462, hitArea: [-23, -21, 361, 234] },
          { type: 'Image', name: 'img_pic', x: 402, y: 438, width: 181, height: 249, visible: false },
          { ...small, name: 'btn_issue', x: 1130, y: 590 },
          {
            ...sheet,
            name: 'box_choose',
            children: [
              { ...plate, name: 'img_title_choose', y: 250, height: 96, children: [{ ...words, name: 'lbl_title_choose' }] },
              { ...plate, name: 'img_content_choose', y: 250, height: 140, children: [{ ...words, name: 'lbl_content_choose_1', leading: 10 }] },
            ],
          },
          {
            ...sheet,
            name: 'box_choose_haibao',
            children: [
              { type: 'Image', name: 'img_bg_choose', skin: 'commonUI/9_title.png', sizeGrid: '4,4,4,4', width: 1560, height: 720, ...inTheMiddle },
              { ...poster, name: 'img_haibao_1', skin: `${post}/haibao1.png`, x: 234 },
              { ...poster, name: 'img_haibao_2', skin: `${post}/haibao2.png`, x: 612 },
              { ...poster, name: 'img_haibao_3', skin: `${post}/haibao3.png`, x: 990 },
              { ...tick, name: 'btn_choose_1', x: 532 },
              { ...tick, name: 'btn_choose_2', x: 910 },
              { ...tick, name: 'btn_choose_3', x: 1288 },
              { ...small, name: 'btn_sure', centerX: 0, y: 628 },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}

const entry = { type: 'Image', x: 13 } as const;

export class forum_replyUI extends View(
  'ui.active_new.forum.forum_replyUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...overStory,
        children: [
          { type: 'Image', skin: `${post}/border_di.png`, x: 160, y: 20 },
          { type: 'Image', skin: `${post}/live.png`, x: 930, y: 108 },
          {
            type: 'Box',
            name: 'box_chat',
            width: 1560,
            height: 720,
            mouseEnabled: true,
            children: [
              {
                type: 'Panel',
                name: 'panel_chat',
                x: 205,
                y: 113,
                width: 1151,
                height: 562,
                children: [
                  { ...entry, name: 'img_1', x: 15, y: 27, skin: `${reply}/1_haibao_1.png` },
                  { ...entry, name: 'img_2', y: 691, skin: `${reply}/2.png` },
                  { ...entry, name: 'img_3', y: 911, skin: `${reply}/3.png` },
                  { ...entry, name: 'img_4', y: 1134, skin: `${reply}/4.png` },
                  { ...entry, name: 'img_5', y: 1356, skin: `${reply}/5.png` },
                  { ...entry, name: 'img_6', y: 1578, skin: `${reply}/6.png` },
                  { ...entry, name: 'img_7', y: 1799, skin: `${reply}/7.png` },
                  { ...entry, name: 'img_8', x: 11, y: 1971, skin: `${reply}/7_ex.png` },
                  { ...entry, name: 'img_9', y: 2152, skin: `${reply}/8.png`, children: [{ type: 'Image', skin: `${reply}/8_bg.png`, x: 8, y: 169 }] },
                  { ...entry, name: 'img_10', x: 43, y: 2360, skin: `${reply}/8_1_1.png` },
                  { ...entry, name: 'img_11', x: 41, y: 2444, skin: `${reply}/8_1_3.png` },
                  { ...entry, name: 'img_12', y: 2536, skin: `${reply}/8_1_2.png` },
                  { ...entry, name: 'img_13', y: 2682, skin: `${reply}/9.png` },
                  { ...entry, name: 'img_14', y: 2905, skin: `${reply}/10.png` },
                  { ...entry, name: 'img_15', y: 3166, skin: `${reply}/11.png` },
                  { ...entry, name: 'img_16', y: 3390, skin: `${reply}/12.png` },
                  { ...entry, name: 'img_17', y: 3612, skin: `${reply}/15.png` },
                  { ...entry, name: 'img_18', x: 15.5, y: 3915, skin: `${reply}/13.png` },
                  { ...entry, name: 'img_19', y: 4138, skin: `${reply}/14.png` },
                  { ...entry, name: 'img_20', y: 4402, skin: `${reply}/16.png` },
                  { ...entry, name: 'img_21', y: 4623, skin: `${reply}/17.png` },
                ],
              },
            ],
          },
          { type: 'Image', name: 'img_reply', skin: `${reply}/8.png`, x: 220, y: 546, alpha: 0, visible: false, mouseEnabled: true },
          {
            ...sheet,
            name: 'box_choice',
            children: [
              { ...plate, name: 'img_choice_1', y: 293, height: 76, children: [{ ...words, name: 'lbl_choice_1' }] },
              { ...plate, name: 'img_choice_2', y: 378, height: 76, children: [{ ...words, name: 'lbl_choice_2' }] },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
