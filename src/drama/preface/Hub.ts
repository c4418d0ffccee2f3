import { CommonParams } from '../../core/CommonParams';
import { ActiveId } from '../../core/ids/ActiveId';
import { TweentoManager } from '../../core/screens/TweentoManager';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { LanguageUtil } from '../../core/tables/LanguageUtil';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import type { Touch } from '../../engine/Pointers';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { ActiveRecord } from '../../net/ActiveRecord';
import type { PrefaceChapter } from './PrefaceChapter';
import { PrefaceChapterPicture } from './PrefaceChapterPicture';

/** The things in the room: number of the visit, script, id for the server, and sound. */
const things = {
  debris: { visit: '1', script: 9, active: ActiveId.PREFACE_DEBRIS, sound: '' },
  picture: { visit: '2', script: 5, active: ActiveId.PREFACE_PICTURE, sound: '' },
  book: { visit: '3', script: 1, active: ActiveId.PREFACE_BOOK, sound: 'fanshu' },
  flower: { visit: '4', script: 13, active: ActiveId.PREFACE_FLOWER, sound: '' },
} as const;
type Thing = keyof typeof things;

/** Actions of the prologue that are about a thing in the room. Only PICTURE has an effect. */
const mark = /^(?:BOOK|FLOWER|DOOR|DEBRIS_[1-4]|PICTURE_([1-4]))$/;

/** Which things the player has not looked at yet, and whether the door shows. */
function roomAfter(visits: readonly string[]): Record<Thing | 'exit', boolean> {
  const left = (thing: Thing): boolean => !visits.includes(things[thing].visit);
  const room = { debris: left('debris'), picture: left('picture'), book: left('book'), flower: left('flower') };
  return { ...room, exit: !Object.values(room).includes(true) };
}

/** The room of the prologue: a picture larger than the stage, in which the player looks around and taps things to remember. */
export class Hub {
  /** Whether the player can look around. The story waits until the player taps something. */
  m_bCanDragLsj = false;

  private readonly items: readonly (readonly [Thing, Image])[];

  constructor(private readonly chapter: PrefaceChapter) {
    const { img_book, img_picture, img_flower, img_exit, img_help_tips } = chapter;
    this.items = [
      ['book', img_book],
      ['picture', img_picture],
      ['flower', img_flower],
      ...this.shards.map(shard => ['debris', shard] as const),
    ];
    for (const [thing, image] of this.items) image.on('click', this, this.chooseGoodsHandle, thing);
    img_exit.on('click', this, this.exitLsjHandle);
    img_help_tips.on('click', this, this.helpTipsClickHandle);
  }

  private get shards(): Image[] {
    const { img_debris_1, img_debris_2, img_debris_3, img_debris_4 } = this.chapter;
    return [img_debris_1, img_debris_2, img_debris_3, img_debris_4];
  }

  private get shining(): Image[] {
    return [...this.items.map(([, image]) => image), this.chapter.img_exit];
  }

  // Visits

  private get visits(): string[] {
    return CommonParams.saveNodeStr.split(',').filter(Boolean);
  }

  note(visit: number): void {
    CommonParams.saveNodeStr = [...this.visits, visit].join(',');
  }

  report(visit: number | undefined): void {
    const thing = Object.values(things).find(each => each.visit === `${visit}`);
    if (thing) ActiveRecord.enterActive(thing.active);
  }

  checkGoodsShow(): void {
    const room = roomAfter(this.visits);
    const { img_exit, img_debris_1_1, img_debris_2_1, img_debris_3_1, img_debris_4_1 } = this.chapter;
    for (const [thing, image] of this.items) image.visible = room[thing];
    for (const shard of [img_debris_1_1, img_debris_2_1, img_debris_3_1, img_debris_4_1]) shard.visible = room.debris;
    img_exit.visible = room.exit;
  }

  // The room

  /** Prepares the room, which is still hidden. */
  initLsj(): void {
    const { img_lsj, panel_lsj } = this.chapter;
    img_lsj.skin = ImageQuery.QueryImage('lishijie');
    panel_lsj.visible = false;
    this.letTouch(false);
    for (const bar of [panel_lsj.barX, panel_lsj.barY]) bar.value = bar.max / 2;
    this.showLsjItemLight(false);
    this.checkGoodsShow();
  }

  /** Lets the things that can be tapped pulse. */
  showLsjItemLight(on: boolean): void {
    for (const image of this.shining) {
      TweentoManager.clearAll(image);
      image.alpha = 0;
      if (on) TweentoManager.play(image, 'preface_goods_show');
    }
  }

  /** Lets the player look around. With `isFirst` a new player sees instructions. */
  open(isFirst: boolean): void {
    const { img_help_tips, isReplay } = this.chapter;
    this.letTouch(true);
    if (!isFirst) return;
    img_help_tips.visible = !isReplay;
    if (!isReplay) {
      img_help_tips.skin = `res/image/${LanguageUtil.getLan()}/help/13/tips.png`;
      stage.pointers.taps.awaitPause(img_help_tips); // the player may still be tapping through the dialogue
    }
    this.showLsjItemLight(true);
  }

  /** Lets the room take taps, or not. Taps on a room that takes none continue the story. */
  private letTouch(on: boolean): void {
    this.m_bCanDragLsj = on;
    this.chapter.panel_lsj.mouseEnabled = on;
  }

  helpTipsClickHandle(touch: Touch): void {
    touch.stopPropagation();
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would choose a thing below the instructions
    Object.assign(this.chapter.img_help_tips, { visible: false, skin: '' });
  }

  private get takesTaps(): boolean {
    const { dialogue, item, m_nPlayAction, m_bPlayAnim } = this.chapter;
    return this.m_bCanDragLsj && dialogue.isDialogCanTouch && !m_nPlayAction && !m_bPlayAnim && !item?.dialogText;
  }

  private chooseGoodsHandle(thing: Thing, touch: Touch): void {
    if (!this.takesTaps) return;
    touch.stopPropagation();
    const { script, sound } = things[thing];
    const isFirst = !this.visits.length;
    for (const [other, image] of this.items) if (other === thing) image.visible = false;
    if (sound) SoundManager.playSound(sound);
    this.enterPersionStory(`preface_drama_${script}${isFirst ? '_first' : ''}`);
  }

  /** Fades the room out and starts the memory. */
  private enterPersionStory(script: string): void {
    this.showLsjItemLight(false);
    this.leave(300, () => this.chapter.playFile(script));
  }

  /** Fades the room out. The story is locked until then. */
  leave(ms: number, done: () => void): void {
    const { panel_lsj, locks } = this.chapter;
    const release = locks.take('action');
    this.letTouch(false);
    const gone = (): void => {
      panel_lsj.visible = false;
      if (release()) done();
    };
    Tween.to<Node>(panel_lsj, { alpha: 0 }, ms, { replace: true, done: gone });
  }

  /** Starts the scene at the door, with the room still visible. */
  private exitLsjHandle(touch: Touch): void {
    if (!this.takesTaps) return;
    touch.stopPropagation();
    this.letTouch(false);
    this.chapter.playFile('preface_drama_finish_exit');
  }

  /** Returns to the room when the player does not want to leave. */
  stay(): void {
    this.letTouch(true);
    this.chapter.dialogue.close();
    this.chapter.dialogue.isDialogCanTouch = true;
  }

  /** Handles an action that is about a thing in the room. Returns false for any other action. */
  playChooseGoodsEffect(action: string): boolean {
    const found = mark.exec(action);
    if (!found) return false;
    const { chapter } = this;
    if (found[1]) {
      const release = chapter.locks.take('action');
      PrefaceChapterPicture.Instance.init(() => release() && chapter.goOn(), Number(found[1]));
    }
    return true;
  }

  clear(): void {
    this.showLsjItemLight(false);
    Tween.clearAll(this.chapter.panel_lsj);
    PrefaceChapterPicture.Instance.removeSelf();
  }
}
