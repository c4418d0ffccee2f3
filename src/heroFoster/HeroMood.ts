import { CommonParams, currentHero } from '../core/CommonParams';
import { mainRoom } from '../core/screens/FormEntityMap';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TimeUtil } from '../core/util/TimeUtil';
import { stage } from '../engine/Stage';
import type { MoodDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import type { heroFosterUI } from './ui/heroFosterUI';

/** The bands of a hero's mood, each with the face that the moon and the hero show. */
const moods = [
  { from: 0, to: 10, face: 1 },
  { from: 10, to: 90, face: 2 },
  { from: 90, to: 100, face: 3 },
] as const;
/** A mood of exactly 10 belongs to the first band, one of exactly 90 to the last. */
const moodOf = (mood: number) => (mood <= 10 ? moods[0] : mood < 90 ? moods[1] : moods[2]);

/** The mood of the current hero, as a moon with a face and a ring, and the time until his mood has calmed down. */
export class HeroMood {
  private m_nMoodNum = 0;
  private readonly calmDown: TimeLeft;

  constructor(private readonly view: heroFosterUI) {
    this.calmDown = new TimeLeft(view.img_mood_arrow, left => (view.lbl_mood_time.text = TimeUtil.formatTime(left)));
    view.box_mood.on('click', this, this.showMoodTips, true);
    view.lbl_tips_mask.on('click', this, this.showMoodTips, false);
  }

  get num(): number {
    return this.m_nMoodNum;
  }

  /** Asks the server for the mood of the current hero. */
  initMood(): void {
    this.m_nMoodNum = 0;
    this.calmDown.stop();
    this.queryMood();
  }

  /** Adds a gain of mood. Then asks the server for the mood, since another answer may have counted the same gain already. */
  addMoodNum(value: number | undefined): void {
    if (value === undefined) return;
    this.showMood(this.m_nMoodNum + value);
    this.queryMood();
  }

  clear(): void {
    this.calmDown.stop();
    this.showMoodTips(false);
  }

  /** Explains what the mood is good for, until the player taps anywhere. */
  private showMoodTips(shows: boolean): void {
    const { lbl_tips_mask, img_mood_tips, lbl_mood_explain, lbl_mood_tips } = this.view;
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would hide the explanation again
    lbl_tips_mask.visible = img_mood_tips.visible = shows;
    if (!shows) return;
    lbl_mood_explain.text = StringUtil.UtilText('heroFoster_lbl_mood_explain');
    lbl_mood_tips.text = StringUtil.UtilText('lbl_mood_tips');
  }

  private queryMood(): void {
    const success = (answer: MoodDTO) => this.moodCame(answer);
    NetDao.chuyou_queryUserMood({ personId: CommonParams.nMainPersonId }, { owner: this.view, about: currentHero, success });
  }

  private moodCame({ moodNums, coolTime }: MoodDTO): void {
    const { img_mood_arrow, lbl_time_to_calm_down } = this.view;
    this.showMood(moodNums);
    img_mood_arrow.visible = coolTime > 0;
    lbl_time_to_calm_down.text = StringUtil.UtilText('Time_to_calm_down');
    this.calmDown.start(coolTime);
  }

  private showMood(mood: number): void {
    const { img_face, img_mood_good } = this.view;
    const { from, to, face } = moodOf(mood);
    this.m_nMoodNum = mood;
    img_face.skin = `chuyouNew/heroFoster/face_${face}.png`;
    img_mood_good.visible = face === 3;
    this.showMoodBar(Math.min(1, (mood - from) / (to - from)));
    mainRoom()?.playFaceAnimation(face);
  }

  private showMoodBar(share: number): void {
    const { img_mood_part } = this.view;
    img_mood_part.clear();
    if (share > 0) img_mood_part.drawPie([0, 0, 44], [0, Math.floor(360 * share)], '#CABFF8');
  }
}
