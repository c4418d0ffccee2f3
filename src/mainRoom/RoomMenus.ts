import { FunOpen } from '../core/FunOpen';
import { enableLater } from '../core/screens/enableLater';
import { TipDialog } from '../core/tips/TipDialog';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { Entry, MainMenuType } from './entries';
import { HIDDEN, type MainRoomUI } from './ui/MainRoomUI';

/** Milliseconds in which the menus slide. */
const SLIDE = 200;

/** Opacity of a locked door. */
const LOCKED = 0.6;

const ringing = Array.from({ length: 40 }, (_, frame) => `res/anim/simple_anim/ani_phone/phone_${frame}.png`);

/** Shows or hides a part of the menus, moving it to `place` if given. Hidden parts take no taps. */
function fade(part: Node | undefined, show: boolean, place: { x?: number; y?: number; right?: number } = {}, done?: () => void): void {
  if (!part) return;
  part.mouseEnabled = show ? undefined : false;
  Tween.to<Node>(part, { ...place, alpha: show ? 1 : 0 }, SLIDE, { replace: true, done });
}

function shut(door: Node, lock: Node): void {
  door.alpha = LOCKED;
  lock.visible = true;
}

/** The menus over the main room, which slide in and out, with the doors to all features. A locked door says what opens it. */
export class RoomMenus {
  private readonly gates: readonly (NonNullable<Entry['gate']> & { door: Node })[];

  constructor(
    private readonly view: MainRoomUI,
    private readonly entries: Partial<Record<MainMenuType, Entry>>,
  ) {
    this.gates = Object.values(entries).flatMap(({ control: door, gate }) => (gate ? [{ door, ...gate }] : []));
    for (const [type, { control }] of Object.entries(entries)) control.on('click', this, this.onMenuClickHandle, Number(type));
  }

  private onMenuClickHandle(type: MainMenuType): void {
    const { gate, open } = this.entries[type]!;
    if (gate?.lock.visible) TipDialog.showTipDialogEx(gate.tip);
    else open();
  }

  // Sliding in and out

  slide(show: boolean): void {
    const { img_blur_bg, img_head, img_phone } = this.view;
    this.slideDoors(show);
    fade(img_blur_bg, show);
    fade(img_head, show, show ? { y: 14 } : HIDDEN.img_head);
    fade(img_phone, show, show ? { y: 36 } : HIDDEN.img_phone);
    this.showPhoeEffect(show);
  }

  /** Hides the menus, so that the player sees the room and the hero. A tap anywhere shows them again. */
  showBgMenu(show: boolean): void {
    const { btn_hide, lbl_show_menu, img_phone, img_head, img_blur_bg } = this.view;
    enableLater(btn_hide);
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would show the menus again, or open a door
    this.showPhoeEffect(show);
    lbl_show_menu.visible = false;
    this.slideDoors(show);
    fade(img_phone, show);
    fade(img_head, show, {}, () => (lbl_show_menu.visible = !show));
    fade(img_blur_bg, false);
    this.fadeCapital(show);
  }

  fadeCapital(show: boolean): void {
    fade(this.view.child('Capital'), show);
  }

  private slideDoors(show: boolean): void {
    const { box_left, box_right, box_pay } = this.view;
    fade(box_left, show, show ? { x: 0 } : HIDDEN.box_left);
    fade(box_right, show, show ? { right: 0 } : HIDDEN.box_right);
    fade(box_pay, show);
  }

  private showPhoeEffect(on: boolean): void {
    const { anim_phone, img_phone } = this.view;
    anim_phone.clear();
    if (!on || !img_phone.visible) return;
    anim_phone.interval = 100;
    anim_phone.loadImages(ringing, 'phone_effect').play();
  }

  // Locks

  /** Locks all doors, and hides the phone. `unlock` then opens those that the player has reached. */
  lock(): void {
    for (const { door, lock } of this.gates) shut(door, lock);
    this.view.img_phone.visible = false;
    this.showPhoeEffect(false);
  }

  /** Unlocks the doors that the player's progress has opened, and shows the phone if the player has it. */
  unlock(): void {
    const { btn_hero_foster, btn_dream, img_phone } = this.view;
    for (const { door, lock, isOpen } of this.gates) {
      if (isOpen()) {
        door.alpha = 1;
        lock.visible = false;
      } else if (door === btn_hero_foster || door === btn_dream) door.removeChildren(); // removes the sparkles
    }
    if (!FunOpen.getPhone()) return;
    img_phone.visible = true;
    this.showPhoeEffect(true);
  }

  /** Locks the doors to the hero and to the cases at a log-out, as the next player may not have opened them yet. */
  clearFunState(): void {
    const { btn_hero_foster, btn_hero_foster_lock, btn_dream, btn_dream_lock } = this.view;
    shut(btn_hero_foster, btn_hero_foster_lock);
    shut(btn_dream, btn_dream_lock);
  }

  /** Hides the menus beside the stage when the room has closed, so that they slide in when it opens again. */
  clear(): void {
    for (const name of ['box_left', 'box_right', 'img_head', 'img_phone'] as const) {
      const part = this.view[name];
      Tween.clearAll(part);
      Object.assign(part, HIDDEN[name], { alpha: 0 });
    }
    this.view.anim_phone.clear();
  }
}
