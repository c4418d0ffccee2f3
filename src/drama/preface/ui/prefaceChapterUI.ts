import { everywhere, inTheMiddle, middle, scene, View } from '../../../engine/view';
import { Chapter } from '../../Chapter';

const full = { width: 1560, height: 720, ...inTheMiddle } as const;
/** A layer of moving things. Taps go through it. */
const layer = { type: 'Box', ...full, mouseEnabled: false } as const;
/** A black bar from edge to edge of every window. */
const bar = { type: 'Label', bgColor: '#000000', left: 0, right: 0, height: 100 } as const;
const thing = { type: 'Image', ...middle } as const;
const shining = { ...thing, alpha: 0 } as const;
/** A shard, with a touch area that is larger than the thin glass. */
const shard = { ...shining, children: [{ type: 'Box', width: 150, height: 134, ...inTheMiddle, mouseEnabled: true }] } as const;
const lying = { ...thing, scale: 0.625 } as const;

/** The room: a picture larger than the stage. Each thing lies in it, below a golden copy that pulses. */
const room = scene({
  type: 'Panel',
  name: 'panel_lsj',
  width: 1560,
  height: 720,
  scroll: 'both',
  elastic: false, // beyond the edges of its picture the room would be black
  visible: false,
  children: [
    {
      type: 'Image',
      name: 'img_lsj',
      width: 2048,
      height: 1152,
      children: [
        {
          ...shining,
          name: 'img_picture',
          skin: 'preface_chapter/small_pic.png',
          x: 1116,
          y: 409,
          hitArea: [0, 0, 732, 192],
          children: [
            { type: 'Image', skin: 'preface_chapter/picture_2.png', x: 213, y: 5, width: 261, height: 227 },
            { type: 'Image', skin: 'preface_chapter/picture_3.png', x: 475, y: 0, width: 249, height: 185 },
          ],
        },
        { ...shining, name: 'img_book', skin: 'preface_chapter/book.png', x: 279, y: 920 },
        { ...shining, name: 'img_flower', skin: 'preface_chapter/shuihu.png', x: 1105, y: 758 },
        { ...lying, name: 'img_debris_1_1', skin: 'preface_chapter/debris_1_1.png', x: 1075, y: 928 },
        { ...lying, name: 'img_debris_2_1', skin: 'preface_chapter/debris_2_1.png', x: 1599, y: 939 },
        { ...lying, name: 'img_debris_3_1', skin: 'preface_chapter/debris_3_1.png', x: 1343, y: 796 },
        { ...lying, name: 'img_debris_4_1', skin: 'preface_chapter/debris_4_1.png', x: 1368, y: 1072 },
        { ...shard, name: 'img_debris_1', skin: 'preface_chapter/debris_1.png', x: 1075, y: 928 },
        { ...shard, name: 'img_debris_2', skin: 'preface_chapter/debris_2.png', x: 1597, y: 939 },
        { ...shard, name: 'img_debris_3', skin: 'preface_chapter/debris_3.png', x: 1343, y: 796 },
        { ...shard, name: 'img_debris_4', skin: 'preface_chapter/debris_4.png', x: 1368, y: 1071 },
        { ...shining, name: 'img_exit', skin: 'preface_chapter/exit_door.png', x: 274, y: 509 },
      ],
    },
  ],
});

/** The scene tree of the prologue: that of every drama, with more layers. `PrefaceChapter` moves them to their places. */
export class prefaceChapterUI extends View(
  'ui.plotUI.prefaceChapterUI',
  {
    ...everywhere,
    children: [
      room,
      {
        ...layer,
        name: 'box_moving',
        children: [
          { type: 'FrameAnimation', name: 'anim_cloud', width: 1560, height: 720 },
          { type: 'FrameAnimation', name: 'anim_flower_fire', x: 656, y: -133, width: 300, height: 400, scale: 1.15 },
          { type: 'FrameAnimation', name: 'anim_wakeup', width: 1024, height: 473, scale: 1.53 },
          { type: 'FrameAnimation', name: 'anim_fire', width: 512, height: 288, scaleX: 3.07, scaleY: 2.5 },
        ],
      },
      {
        type: 'Box',
        name: 'box_black_mask',
        ...everywhere,
        mouseEnabled: false,
        visible: false,
        children: [
          { ...bar, name: 'lbl_top_black', y: -100, alpha: 0 },
          { ...bar, name: 'lbl_bottom_black', bottom: -100, alpha: 0 },
        ],
      },
      {
        ...layer,
        name: 'box_caption',
        children: [{ type: 'Label', name: 'text_buttom', x: 3, y: 647, width: 1560, font: 'sy', fontSize: 28, color: '#ffffff', align: 'center' }],
      },
      {
        type: 'Box',
        name: 'box_intro',
        ...everywhere,
        mouseEnabled: true,
        visible: false,
        children: [
          { type: 'Label', name: 'lbl_anim_bg', bgColor: '#000000', ...everywhere },
          { ...layer, name: 'box_intro_scene', children: [{ type: 'Box', name: 'box_intro_figure', x: 780, y: 360 }] },
          { ...bar, name: 'lbl_anim_black1', y: 0 },
          { ...bar, name: 'lbl_anim_black2', bottom: 0 },
        ],
      },
      { type: 'Image', name: 'img_help_tips', ...full, visible: false, mouseEnabled: true },
    ],
  },
  Chapter,
) {}
