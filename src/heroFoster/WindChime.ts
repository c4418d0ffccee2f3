import { AskSpendBox } from '../common/spending/AskSpendBox';
import { Help } from '../common/guide/Help';
import { playVideo } from '../common/playVideo';
import { CommonParams, currentHero } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { AdVideoType } from '../core/ids/AdVideoType';
import { EventName } from '../core/ids/EventName';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import type { Done } from '../net/answers/base';
import type { TouchDTO, TouchTimeDTO } from '../net/answers/hero';
import { isRefusal } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { UserDataReload } from '../net/UserDataReload';
import { Chat } from './Chat';
import { ChatTime } from './ChatTime';
import { touchPrice } from './touchPrice';
import type { heroFosterUI } from './ui/heroFosterUI';

/** Touches until the wind chime has to rest. */
const TOUCH_COUNT = 3;
const CHAT_CHANCE = 0.05;
/** The chime and its light fade in or out after this many milliseconds, and for as long. */
const FADE = 200;
/** Frames after which the next touch counts, even if the hero is still talking. */
const LONGEST_TALK = 120;
/** Milliseconds for a line whose duration is missing in the texts. */
const READING = 3000;

const sphere = Array.from({ length: 48 }, (_, i) => `res/anim/simple_anim/ani_catQuan/sphere_${i + 19}.png`);

interface Callbacks {
  /** Gets the server's answer to each touch, also when the screen has closed meanwhile or shows another hero. */
  answered: (touch: TouchDTO) => void;
  /** Gets the answer only while the screen still shows the touched hero. */
  touched: (touch: TouchDTO) => void;
}

/** The wind chime, through which the player touches the hero. After some touches it has to rest, unless the player pays or watches a video. */
export class WindChime {
  /** Touches left until the chime has to rest. Undefined until the server has answered. */
  private m_nTouchLastCount: number | undefined = undefined;
  private m_bCanTouch = true;
  private readonly rest: TimeLeft;

  constructor(
    private readonly view: heroFosterUI,
    private readonly callbacks: Callbacks,
  ) {
    this.rest = new TimeLeft(view.text_touch_cut_down, left => this.touchCutDown(left));
    view.img_feel.on('click', this, this.bodyTouchHandle);
    view.btn_touch_buy.on('click', this, this.buyTouchNumHandle);
    view.btn_ad_speed.on('click', this, this.adSpeedClickHandle);
  }

  setCanTouch(allowed: boolean): void {
    this.m_bCanTouch = allowed;
  }

  /** Fades the chime in. */
  show(): void {
    Tween.to(this.view.img_feel, { alpha: 1 }, FADE, { delay: FADE });
  }

  /** Fades the light around the chime in or out. */
  showLight(shows: boolean): void {
    Tween.to(this.view.ani_catQuan, { alpha: shows ? 1 : 0 }, FADE, { delay: FADE, replace: true });
  }

  /** Moves the chime beside the hero, who stands at the left while a panel is open. */
  place(left: boolean, ms = 0): void {
    Tween.to(this.view.img_feel, { x: left ? 210 : 350 }, ms);
  }

  /** Swings the paper strip of the chime. */
  swing(): void {
    const { img_fenglinweiba: tail } = this.view;
    tail.rotation = 0;
    const to = (rotation: number) => void Tween.to(tail, { rotation }, 2000, { replace: true, done: () => to(-rotation) });
    to(10);
  }

  /** Stops the voice in which the hero says that the chime has to rest. Called when another hero takes his place. */
  hush(): void {
    VoicePlayer.stop(this.view.img_feel);
  }

  clear(): void {
    this.rest.stop();
    clock.clearAll(this);
    this.setCanTouch(true);
    const { img_feel, ani_catQuan, img_fenglinweiba } = this.view;
    ani_catQuan.clear();
    for (const part of [img_feel, ani_catQuan, img_fenglinweiba]) Tween.clearAll(part);
    img_feel.alpha = ani_catQuan.alpha = 0;
  }

  // Touches left

  /** Asks the server how many touches of the current hero are left. */
  initTouchNum(): void {
    this.m_nTouchLastCount = undefined;
    this.rest.stop();
    this.showCounter(true);
    const success = (answer: Done<TouchTimeDTO>) => this.touchTimeCame(answer);
    NetDao.chuyou_touchTime({ personId: CommonParams.nMainPersonId }, { owner: this.view, about: currentHero, success });
  }

  private touchTimeCame(answer: Done<TouchTimeDTO>): void {
    const { lastTime, lastTouchTimes } = answer.result ? answer : { lastTime: 0, lastTouchTimes: 0 };
    this.setTouches(lastTouchTimes, lastTime);
  }

  /** `wait` is the time in milliseconds that the chime still has to rest; no touches are left meanwhile. */
  private setTouches(count: number, wait = 0): void {
    this.m_nTouchLastCount = wait > 0 ? 0 : count;
    this.view.text_touch_num.text = `${this.m_nTouchLastCount}`;
    this.showCounter(wait <= 0);
    if (wait > 0) this.rest.start(wait / 1000);
    else this.rest.stop();
  }

  private touchCutDown(left: number): void {
    const { text_touch_cut_down, text_touch_num } = this.view;
    if (left) return void (text_touch_cut_down.text = TimeUtil.formatTime(left));
    text_touch_num.text = `${TOUCH_COUNT}`;
    this.initTouchNum();
  }

  private showCounter(awake: boolean): void {
    const { text_touch_num, text_touch_cut_down, touch_time_border, lbl_small_talk } = this.view;
    text_touch_num.visible = awake;
    text_touch_cut_down.visible = touch_time_border.visible = !awake;
    lbl_small_talk.text = StringUtil.UtilText('Countdown_to_small_talk');
    this.showCatQuanEffect(awake);
  }

  private showCatQuanEffect(on: boolean): void {
    const { ani_catQuan } = this.view;
    if (on && !ani_catQuan.playing) ani_catQuan.loadImages(sphere, 'cat_effect').play();
    if (!on) ani_catQuan.stop();
    ani_catQuan.visible = on;
  }

  // Touching the hero

  private bodyTouchHandle(): void {
    if (!this.m_bCanTouch) return;
    if (this.m_nTouchLastCount === undefined) return this.initTouchNum(); // the first request may have failed
    Help.Instance.nextStep(HelpID.new_branch_polt, 'ChuyouHeroFoster.img_help_feel');
    if (this.m_nTouchLastCount <= 0) return this.refuse();
    if (!this.checkNeedPlayXianliao()) this.touch();
  }

  /** Now and then starts a chat in place of a touch, but never in the tutorial. Returns whether it does. */
  private checkNeedPlayXianliao(): boolean {
    if (FunOpen.checkHelp(HelpID.new_branch_polt) || Math.random() >= CHAT_CHANCE) return false;
    NetDao.chuyou_queryGossipId(
      { personId: CommonParams.nMainPersonId },
      { owner: this.view, about: currentHero, success: gossipId => ChatTime.Instance.init(gossipId) },
    );
    return true;
  }

  private touch(): void {
    this.m_bCanTouch = false;
    clock.frameOnce(LONGEST_TALK, this, this.setCanTouch, true);
    EventManager.SendEvent(EventName.PLAY_SPINE);
    const heard = HandlerRegistry.create(this.view, (answer: TouchDTO) => this.touched(answer));
    const countAgain = HandlerRegistry.create(this.view, () => this.initTouchNum());
    const hero = currentHero();
    const done = (answer: TouchDTO) => {
      this.callbacks.answered(answer);
      if (hero === currentHero()) heard(answer);
    };
    NetDao.chuyou_touchRole({ personId: hero }, { done, fail: why => isRefusal(why) && countAgain(), reload: countAgain });
  }

  private touched(answer: TouchDTO): void {
    this.setTouches((this.m_nTouchLastCount ?? 1) - 1, answer.lastTime);
    this.view.btn_ad_speed.visible = answer.showVideoEntrance;
    this.callbacks.touched(answer);
  }

  /** The hero says that the wind chime has to rest. */
  private refuse(): void {
    const line = `cant_touch_people_${CommonParams.nMainPersonId}`;
    const duration = Number.parseInt(StringUtil.UtilText(`cant_touch_people_time_${CommonParams.nMainPersonId}`), 10);
    const reading = duration > 0 ? duration : READING;
    VoicePlayer.play(line, { owner: this.view.img_feel, reading });
    Chat.Instance.showTalkEx(StringUtil.UtilText(line), reading, 'talk_1');
  }

  // Ending the rest of the wind chime

  private buyTouchNumHandle(): void {
    const { left } = this.rest;
    if (!left) return TipDialog.showTipDialogEx('cant_buy_touch_num');
    const num = touchPrice(left);
    const { nMainPersonId: personId } = CommonParams;
    if (!unanswered('chuyou_buyTime', { personId }) && !GameUtil.checkMoneyEnough(GoodsType.DIAMOND, num)) return;
    const question = StringUtil.UtilFormat('speed_time', [StringUtil.QuyeryCapitalName(GoodsType.DIAMOND)]);
    AskSpendBox.showSpendBox(question, { type: GoodsType.DIAMOND, id: 0, num }, () => this.sureToBuyTouchNum());
  }

  /** Pays to wake the wind chime early, unless its rest has ended while the question was open. */
  private sureToBuyTouchNum(): void {
    if (!this.rest.left) return;
    const done = () => this.buyTouchNumSuccess();
    NetDao.chuyou_buyTime({ personId: CommonParams.nMainPersonId }, { owner: this.view, about: currentHero, done });
  }

  /** Ends the rest. Called when the player has paid or watched a video. */
  buyTouchNumSuccess(): void {
    this.setTouches(TOUCH_COUNT);
    TipDialog.showTipDialogEx('speed_success');
    UserDataReload.reloadWealthNum();
  }

  private adSpeedClickHandle(): void {
    playVideo(AdVideoType.TOUCH_SPEED, 'showADByFreeTouch', CommonParams.nMainPersonId);
    this.view.btn_ad_speed.visible = false;
  }
}
