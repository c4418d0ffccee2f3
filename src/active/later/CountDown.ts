import { EventManager } from '../../core/EventManager';
import { GameUtil } from '../../core/GameUtil';
import { ActiveId } from '../../core/ids/ActiveId';
import { EventName } from '../../core/ids/EventName';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { RandomUtil } from '../../core/util/RandomUtil';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { count_downUI } from './ui/count_downUI';

/** Milliseconds from one pair of sound bars to the next. */
const WAVE = 250;

/** After a countdown from three, a bell rings somewhere in the dark. The player has two seconds to tap it, and any number of tries. */
export class CountDown extends count_downUI {
  protected override readonly alwaysReportsExit = true;
  private bell: 'silent' | 'rings' | 'missed' | 'caught' = 'silent';
  private readonly waves = [
    [this.img_bo_1],
    [this.img_bo_2, this.img_bo_3],
    [this.img_bo_4, this.img_bo_5],
    [this.img_bo_6, this.img_bo_7],
  ];

  override init({ callback }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.COUNT_DOWN });
    EventManager.on(EventName.CHANGE_LAN, this, this.changeLanHandle);
    this.img_nvzhu.skin = GameUtil.getNvzhuHeadUrl();
    this.on('down', this, this.clickBoxHandler);
    this.img_click.on('down', this, this.clickImgHandler);
    this.fadeOut(this.img_tip, { delay: 2000, ms: 1000, done: () => this.timeBoxHandler() });
  }

  protected override clearData(): void {
    EventManager.off(EventName.CHANGE_LAN, this, this.changeLanHandle);
    super.clearData();
  }

  private changeLanHandle(): void {
    this.lbl_text.text = StringUtil.UtilText('CountDown_lbl_text');
  }

  private timeBoxHandler(): void {
    const { time_box, img_di, img_quan, font_number } = this;
    this.bell = 'silent';
    Object.assign(time_box, { visible: true, alpha: 1 });
    for (const [ring, ms] of [
      [img_di, 25_000],
      [img_quan, 15_000],
    ] as const) {
      ring.rotation = 0;
      Tween.to<Node>(ring, { rotation: 359 }, ms, { replace: true });
    }
    const count = (left: number): void => {
      if (!left) return void Tween.to<Node>(time_box, { alpha: 0 }, 500, { done: () => this.ring() });
      font_number.value = `${left}`;
      for (const part of [this.img_label, font_number]) {
        Object.assign(part, { alpha: 0, scale: 0 });
        Tween.to<Node>(part, { alpha: 1, scale: 1 }, 900, { ease: 'backOut', replace: true });
      }
      clock.once(1000, this, () => count(left - 1));
    };
    count(3);
  }

  private ring(): void {
    const { img_click, time_box } = this;
    time_box.visible = false;
    this.bell = 'rings';
    SoundManager.playSound('lingdang');
    const half = (length: number): number => Math.trunc(length / 2);
    const { width, height } = img_click;
    img_click.pos(RandomUtil.limit(half(width), half(1280 - width)), RandomUtil.limit(half(height), half(720 - height)));
    Object.assign(img_click, { visible: true, alpha: 0, scale: 0.7 });
    Tween.to<Node>(img_click, { alpha: 1, scale: 1 }, 550, { ease: 'strongOut', replace: true });
    Tween.to<Node>(img_click, { alpha: 0 }, 800, { delay: 1300, done: () => this.miss() });
    this.growRing();
    this.wave(0);
  }

  private growRing(): void {
    Object.assign(this.quan_grow, { alpha: 0, scale: 1 });
    Tween.to<Node>(this.quan_grow, { alpha: 1, scale: 1.5 }, 1000, { replace: true, done: () => this.growRing() });
  }

  private wave(number: number): void {
    for (const bar of this.waves[number]!) Tween.to<Node>(bar, { alpha: 1 }, 100, { done: () => Tween.to<Node>(bar, { alpha: 0 }, 150) });
    clock.once(WAVE, this, this.wave, (number + 1) % this.waves.length);
  }

  private silence(): void {
    clock.clear(this, this.wave);
    for (const part of [this.img_click, this.quan_grow, ...this.waves.flat()]) Tween.clearAll(part);
  }

  private clickImgHandler(): void {
    if (this.bell !== 'rings') return;
    this.bell = 'caught';
    this.silence();
    this.continueStory();
    this.finish();
  }

  /** Handles a touch anywhere. On the bell, `clickImgHandler` comes first. */
  private clickBoxHandler(): void {
    if (this.bell === 'rings') this.miss();
    else if (this.bell === 'missed') {
      this.fadeOut(this.border, { ms: 100 });
      this.timeBoxHandler();
    }
  }

  private miss(): void {
    this.bell = 'missed';
    this.silence();
    this.img_click.visible = false;
    for (const bar of this.waves.flat()) bar.alpha = 0;
    this.tip_text.text = StringUtil.UtilText(`count_dowm_text_${RandomUtil.limitFloorInt(1, 4)}`);
    Tween.clearAll(this.border);
    Object.assign(this.border, { visible: true, alpha: 1 });
  }
}

export const rows: ActiveRows = { COUNT_DOWN: { ...LaterScene.row(CountDown, 'count_down'), sounds: ['lingdang'] } };
