import type { GoodItem } from '../../core/BaseDTO';
import { span } from '../../core/screens/cover';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import type { Node, Point } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { active_bagUI } from '../ui/active_bagUI';

/**
 * The item tray at the right edge: up to three things, for scenes in which something is found or used. The event "chooseId" tells which
 * item the player takes.
 */
export class Active_bag extends active_bagUI {
  static get Instance(): Active_bag {
    if (!Active_bag.mInstance || Active_bag.mInstance.destroyed) Active_bag.mInstance = new Active_bag();
    return Active_bag.mInstance;
  }
  private static mInstance?: Active_bag;

  private readonly slots = [
    { box: this.box_1, icon: this.img_icon_1, name: this.txt_name_1 },
    { box: this.box_2, icon: this.img_icon_2, name: this.txt_name_2 },
    { box: this.box_3, icon: this.img_icon_3, name: this.txt_name_3 },
  ];

  constructor() {
    super('Active_bag');
    for (const { box } of this.slots) box.on('down', this, this.choose, box);
    span(this);
    this.on('undisplay', this, this.halt);
  }

  init(items: readonly GoodItem[], shown?: () => void, parent: Node = stage): void {
    this.halt();
    this.visible = true;
    this.alpha = 1;
    parent.addChild(this);
    Object.assign(this.img_bg, { alpha: 0, right: -180 });
    Tween.to<Node>(this.img_bg, { alpha: 1, right: -3 }, 500, { delay: 500, done: shown });
    this.slots.forEach(({ box, icon, name }, i) => {
      const item = items[i];
      name.visible = false;
      box.visible = item !== undefined;
      if (item) this.put({ box, icon }, item);
    });
  }

  /** Puts a thing that the player has found into the first free slot. */
  addItem(item: GoodItem, autoClose = true): void {
    const slot = this.slots.find(({ box }) => !box.visible);
    if (slot) {
      this.put(slot, item);
      slot.name.text = StringUtil.QuyeryGoodName(item.goodId);
      slot.box.visible = true;
    }
    if (autoClose)
      Tween.to<Node>(this.img_bg, { right: -180, alpha: 0 }, 500, { delay: 1000, replace: true, done: () => this.removeSelf() });
  }

  /** Position of the first free slot on the stage while the tray is open. */
  get freeSlot(): Point {
    const { box } = this.slots.find(({ box }) => !box.visible) ?? this.slots[0]!;
    return { x: stage.width - this.img_bg.width + box.x + 71, y: this.img_bg.y + box.y + 74 };
  }

  getBox1(): Node {
    return this.box_1;
  }

  closeLayer(): void {
    const done = (): void => {
      this.alpha = 1;
      this.removeSelf();
    };
    Tween.to<Node>(this, { alpha: 0 }, 500, { replace: true, done });
  }

  private put({ box, icon }: Pick<(typeof this.slots)[number], 'box' | 'icon'>, { goodId }: GoodItem): void {
    box.name = `${goodId}`;
    icon.skin = ImageQuery.QueryGoodImg(goodId);
  }

  private choose(box: Node): void {
    this.event('chooseId', box.name);
    box.visible = false;
  }

  private halt(): void {
    clock.clearAll(this);
    Tween.clearAll(this);
    Tween.clearAll(this.img_bg);
  }
}
