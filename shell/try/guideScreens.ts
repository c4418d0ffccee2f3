import { Help } from '../../src/common/guide/Help';
import { FormEffect } from '../../src/core/screens/FormEffect';
import { HelpID } from '../../src/core/ids/HelpID';
import { stage } from '../../src/engine/Stage';
import { everywhere, inTheMiddle, middle, View } from '../../src/engine/view';

/*
 * Two small screens to try the guide to the hero's clothes. They have the buttons and markers that the guide looks for, and call its
 * next step when a button was tapped.
 */

const marker = { type: 'Image', visible: false } as const;
const button = {
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  skin: 'commonUI/btn_small.png',
  ...middle,
  labelFont: 'sy',
  labelSize: 24,
  labelColors: '#eff0ff',
} as const;
const back = { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_leave', skin: 'commonUI/btn_back.png' } as const;

const next = () => Help.Instance.nextStep(HelpID.hero_cloth);

export class Room extends View('ui.try.RoomUI', {
  ...everywhere,
  children: [
    { type: 'Label', bgColor: '#45436f', ...everywhere },
    { ...button, name: 'btn_cloth', skin: 'mainRoom/btn_shop.png', top: 232, right: 154 },
    { ...marker, name: 'img_help_cloth', top: 210, right: 132, width: 100, height: 100 },
    { ...button, name: 'btn_other', label: '送礼', top: 387, right: 70 },
    back,
    { ...marker, name: 'img_help_back', x: -174, y: -31, width: 457, height: 135 },
  ],
}) {
  constructor() {
    super('ChuyouHeroFoster');
    this.btn_cloth.on('click', this, () => new Wardrobe().init());
    this.btn_leave.on('click', this, () => {
      this.removeSelf();
      next();
    });
  }

  init(): void {
    stage.addChild(this);
    Help.queryHelpFinish(HelpID.hero_cloth);
  }
}

/** A small wardrobe. It opens with a zoom, to show that the frame of the guide follows controls that are still moving. */
export class Wardrobe extends View('ui.try.WardrobeUI', {
  ...everywhere,
  children: [
    { type: 'Image', skin: 'commonUI/9_title.png', ...everywhere },
    {
      type: 'Box',
      name: 'main',
      width: 900,
      height: 600,
      ...inTheMiddle,
      children: [
        { type: 'Image', skin: 'commonUI/small_bg.png', sizeGrid: '80,170,80,170', width: 900, height: 600 },
        { ...button, name: 'btn_choose', label: '月光礼服', x: 680, y: 140 },
        { ...marker, name: 'img_help_choose', x: 560, y: 100, width: 240, height: 80 },
        { ...button, name: 'btn_material', label: '月光丝线', x: 680, y: 400 },
        { ...marker, name: 'img_help_material', x: 560, y: 360, width: 240, height: 80 },
      ],
    },
    back,
    { ...marker, name: 'img_help_back', x: 0, y: 0, width: 240, height: 100 },
  ],
}) {
  materialsTapped = 0;

  constructor() {
    super('Good_list');
    this.btn_choose.on('click', this, next);
    this.btn_material.on('click', this, () => this.materialsTapped++);
    this.btn_leave.on('click', this, () => {
      this.removeSelf();
      next();
    });
  }

  init(): void {
    stage.addChild(this);
    FormEffect.showPopUpWindowEx(this.main);
    next();
  }
}
