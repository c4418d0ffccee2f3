import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const full = { width: 1560, height: 720, ...inTheMiddle } as const;
/** A layer of the scene. Taps go through it to the story. */
const layer = { type: 'Box', ...full, mouseEnabled: false } as const;
const picture = { type: 'Image', width: 1560, height: 720, ...middle, x: 780, y: 360 } as const;

/** The frame of the dialogue. The frame is as wide as the window, and the text keeps its width in the middle. */
const dialogue = scene({
  type: 'Image',
  name: 'dialogBg',
  left: 0,
  right: 0,
  height: 195,
  sizeGrid: '15,15,15,15',
  ...middle,
  y: 623,
  alpha: 0,
  mouseEnabled: false,
  children: [
    {
      type: 'Box',
      width: 1560,
      height: 195,
      centerX: 0,
      children: [
        { type: 'Image', name: 'img_name_bg', sizeGrid: '0,107,0,44', x: 250, y: -26, width: 200 },
        { type: 'Image', name: 'img_nvzhu', x: 129, y: -66 },
        {
          type: 'Label',
          name: 'dreamText_ex',
          font: 'sy',
          fontSize: 30,
          leading: 10,
          color: '#523951',
          valign: 'top',
          wordWrap: true,
          x: 402,
          y: 65,
          width: 1250,
          height: 124,
        },
        { type: 'Label', name: 'dreamText', font: 'sy', fontSize: 30, leading: 10, valign: 'top', wordWrap: true, x: 250, y: 35.5, width: 1060, height: 124 },
        { type: 'Label', name: 'nameText', font: 'sy', fontSize: 24, alpha: 0.9, valign: 'middle', x: 285, y: -22.5, width: 160, height: 29 },
      ],
    },
  ],
});

/** The touch areas are larger than the buttons and don't overlap, so that nobody skips by mistake. */
const menu = scene({
  type: 'Box',
  name: 'box_menu',
  left: 0,
  right: 0,
  height: 150,
  children: [
    { type: 'Image', skin: 'storyUI/top_bg.png', left: 0, right: 0, mouseEnabled: false },
    {
      type: 'Button',
      name: 'btn_auto_0',
      runtime: 'runTime/ButtonRunTime',
      skin: 'storyUI/auto.png',
      right: 37,
      y: 30.5,
      width: 46,
      height: 46,
      ...middle,
      hitArea: [-9, -8, 92, 98],
    },
    { type: 'Button', name: 'jumpBtn', runtime: 'runTime/ButtonRunTime', skin: 'storyUI/jump.png', right: 102, y: 30.5, ...middle, hitArea: [-9, -8, 64, 98] },
    {
      type: 'Button',
      name: 'recordBtn',
      runtime: 'runTime/ButtonRunTime',
      skin: 'storyUI/record.png',
      right: 167,
      y: 30.5,
      ...middle,
      hitArea: [-55, -8, 110, 98],
    },
    {
      type: 'Button',
      name: 'returnBtn',
      runtime: 'runTime/ButtonRunTime',
      skin: 'storyUI/btn_return.png',
      x: 46,
      y: 30.5,
      ...middle,
      hitArea: [-30, -14, 140, 74],
    },
  ],
});

/** The scene tree of a drama, from back to front: the scene with its people, the layers over it, the dialogue, the menu. */
export class chapterUI extends View(
  'ui.plotUI.chapterUI',
  {
    ...everywhere,
    children: [
      { type: 'Label', bgColor: '#000000', ...everywhere, mouseEnabled: false },
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Box',
            name: 'content',
            ...everywhere,
            mouseEnabled: true,
            children: [
              {
                ...layer,
                name: 'box_scenebg',
                children: [
                  { ...picture, name: 'sceneBg' },
                  { type: 'Box', name: 'box_swf', width: 1560, height: 720 },
                  { type: 'Sprite', name: 'roleSprite', x: 780, y: 720, pivotX: 780, pivotY: 720 },
                ],
              },
            ],
          },
          // Taps between the buttons of the menu do nothing. Interactive scenes lie above this.
          { type: 'Label', name: 'lbl_menu_click', left: 0, right: 0, height: 150, mouseEnabled: true },
          { ...layer, name: 'box_inter_action' },
          { ...layer, name: 'box_anim' },
          { ...layer, name: 'box_anim_ex' },
          { ...layer, name: 'box_anim_ex_1' },
          { ...layer, name: 'box_spine' },
          { ...layer, name: 'box_effect' },
          { ...layer, name: 'box_particle' },
          { ...layer, name: 'box_active' },
          {
            ...layer,
            name: 'box_frame_particle',
            children: [
              { ...picture, name: 'img_temp_pic' },
              {
                type: 'FrameAnimation',
                name: 'vParticle',
                width: 1024,
                height: 576,
                pivotX: 512,
                pivotY: 288,
                x: 780,
                y: 360,
                scale: 1.25,
                mouseEnabled: false,
              },
            ],
          },
          { type: 'Box', name: 'box_weather', ...everywhere, mouseEnabled: false },
          { ...layer, name: 'box_story_board' },
          dialogue,
          menu,
        ],
      },
    ],
  },
  ZBaseView,
) {}
