import { FrameLoopManager } from '../core/FrameLoopManager';
import { StringUtil } from '../core/tables/StringUtil';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { BEST_MOOD, cat_out_custom, heartOf, moodLevel } from './CatRules';
import type { cat_mainUI } from './ui/cat_mainUI';

/** Seconds in which the mood sinks by one point. */
const SINK_TIME = 300;
const LOOP = 'mood';

/** Lets a bubble with a change of the mood rise and fade out. */
function rise(bubble: Node, from: number, to: number): void {
  Object.assign(bubble, { visible: true, alpha: 1, y: from });
  Tween.to(bubble, { y: to }, 2000, { replace: true, done: () => (bubble.visible = false) });
  Tween.to(bubble, { alpha: 0 }, 500, { delay: 1000 });
}

/** The cat's mood: the number with a face, hearts and a ring, and the bubbles that show a change. */
export class CatMood {
  private m_nMoodNum = 0;
  /** Seconds since the mood has last sunk by itself. */
  private waited = 0;

  /** `changed` is called with the level of the mood after each change. */
  constructor(
    private readonly view: cat_mainUI,
    private readonly changed: (level: number) => void,
  ) {}

  get num(): number {
    return this.m_nMoodNum;
  }

  /** Shows the mood that the server has sent, and lets it sink by itself. The server counts on its own, so this is only for display. */
  begin(mood: number): void {
    this.m_nMoodNum = Math.min(BEST_MOOD, mood);
    this.initMood();
    this.changed(moodLevel(mood));
    this.waited = 0;
    FrameLoopManager.RemoveLoopFun(LOOP); // the mood is also loaded again while the screen is open
    FrameLoopManager.AddLoopFun(LOOP, seconds => this.sink(seconds));
  }

  updateMood(change: number): void {
    const { view } = this;
    this.m_nMoodNum = Math.min(BEST_MOOD, Math.max(0, this.m_nMoodNum + change));
    this.initMood();
    if (!this.m_nMoodNum) return;
    if (change < 0) {
      view.font_mood_num.text = `${change}`;
      view.img_mood.visible = false;
      rise(view.img_mood_cut, 372, 200);
    } else this.showChange(`${StringUtil.UtilText('CatMain_xinqing')}${change}`);
    this.changed(moodLevel(this.m_nMoodNum));
  }

  showOutCustom(): void {
    this.showChange(`${StringUtil.UtilText('CatMain_xinqing_ex_1')}${cat_out_custom}`);
  }

  clear(): void {
    FrameLoopManager.RemoveLoopFun(LOOP);
    for (const bubble of [this.view.img_mood, this.view.img_mood_cut]) {
      Tween.clearAll(bubble);
      bubble.visible = false;
    }
    this.m_nMoodNum = 0;
    this.initMood();
  }

  private showChange(text: string): void {
    this.view.lbl_mood.text = text;
    rise(this.view.img_mood, 500, 300);
  }

  private initMood(): void {
    const { m_nMoodNum: mood } = this;
    const { img_cat_mood, img_mood_1, img_mood_2, img_mood_3, img_mood_4, lbl_mood_num, box_mood } = this.view;
    const level = moodLevel(mood);
    img_cat_mood.skin = `cat/mood_${level + 1}.png`;
    for (const [i, heart] of [img_mood_1, img_mood_2, img_mood_3, img_mood_4].entries()) heart.skin = `cat/heart_${heartOf(i, level)}.png`;
    lbl_mood_num.text = `${mood}`;
    box_mood.clear();
    if (mood) box_mood.drawPie([39, 39, 40], [0, Math.floor(360 * Math.min(1, mood / BEST_MOOD))], '#FBF3DB');
  }

  private sink(seconds: number): void {
    this.waited += seconds;
    const points = Math.min(this.m_nMoodNum, Math.floor(this.waited / SINK_TIME));
    this.waited %= SINK_TIME;
    if (points) this.updateMood(-points);
  }
}
