import { Help } from '../common/Help';
import { ShowReward } from '../common/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FrameLoopManager } from '../core/FrameLoopManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { Flag, Goods } from '../net/answers/base';
import type { CatMainInfoDTO, CatTouchedDTO } from '../net/answers/cat';
import { NetDao } from '../net/NetDao';
import { CatBackHome } from './CatBackHome';
import { CatBag } from './CatBag';
import { CatChuyou } from './CatChuyou';
import { CatEntrust } from './CatEntrust';
import { CatExchangeShop } from './CatExchangeShop';
import { CatFigures } from './CatFigures';
import { addPieces, BEST_MOOD, catFigures, heartOf, moodLevel, OUTING_MOOD, takePieces } from './CatRules';
import { GrassBed } from './GrassBed';
import { think } from './thought';
import { cat_mainUI } from './ui/cat_mainUI';

/** Seconds in which a point of its mood fades. */
const FADES = 300;
const DECAY = 'cat_mood';
/** Strokes until it purrs, and the frames that each takes. */
const STROKES = 100;
const STROKE = 2;
/** Grass with which the shop is worth a visit. */
const SHOP_FROM = 50;

const NEAR = 1.5;
const AT_REST = { x: 1010, y: 504, scale: 1 };

/** What the cat has brought home, and the grass that was collected for her. */
const broughtHome = ({ outRewardList = [], getGrassNum }: CatMainInfoDTO): Goods[] =>
  getGrassNum > 0 ? [...outRewardList, { type: GoodsType.GRASSNUM, id: 310001, num: getGrassNum }] : outRewardList;

/** The balcony of the player's cat: she pets it, feeds it, picks its grass and sends it out into the world. */
export class CatMain extends cat_mainUI {
  static get Instance(): CatMain {
    return (this.mInstance ??= new CatMain());
  }
  private static mInstance?: CatMain;

  /** The last record, with the food as it has become since; none until it has come. */
  private m_catData: CatMainInfoDTO | undefined = undefined;
  private m_nMoodNum = 0;
  /** Seconds since its mood has faded last. */
  private faded = 0;
  /** Whether grass is collected for her. */
  private mGrassAutoState: Flag = 0;
  private strokes = 0;
  private readonly figures = new CatFigures(this);
  private readonly grass = new GrassBed(this);
  /** Until it may be petted again. */
  private readonly rest = new TimeLeft(this.img_touch_cut_down, left => this.touchCutDown(left));
  /** Until it is back. */
  private readonly outing = new TimeLeft(this.img_out_cut_down, left => this.outCutDown(left));

  constructor() {
    super('CatMain');
    this.img_earth.on('click', this, this.outClickHandle);
    this.img_cat_food.on('click', this, this.foodClickHandle);
    this.lbl_cat_scale.on('click', this, this.catClickHandle);
    this.lbl_cat_touch.on('down', this, this.startStroking);
    this.lbl_cat_touch.on('up', this, this.stopStroking);
    this.lbl_cat_touch.on('out', this, this.stopStroking);
    this.lbl_mask_click.on('click', this, this.maskClickHandle);
    this.box_grass.on('click', this, this.grassClickHandle);
    this.img_cat_shop.on('click', this, this.shopClickHandle);
    this.img_clue.on('click', this, this.clueClickHandle);
    this.img_out.on('click', this, this.entrustClickHandle);
    this.listen(EventName.GIFT_BUY_SUCCESS, this.bought);
    this.listen(EventName.CAPITAL_CHANGE, this.updateGrassNum);
  }

  override get files(): readonly (string | FileItem)[] {
    return [...super.files, ...catFigures.flatMap(sk => [{ url: sk, type: 'buffer' as const }, sk.replace('.sk', '.png')])];
  }

  init(): void {
    this.enter();
    NetDao.cat_queryCatMainInfo({ owner: this, success: this.recordCame });
    this.figures.build();
    this.turnEarth();
    Help.queryHelpFinish(HelpID.cat_main);
    this.lbl_grass_tips.text = StringUtil.UtilText('CatMain_lbl_grass_tips');
    this.box_earth.scale = 0;
    this.img_clue.gray = !FunOpen.getClueOpen();
    this.updateGrassNum();
  }

  private recordCame(record: CatMainInfoDTO): void {
    this.m_catData = record;
    this.grass.showGrass(record.grassLocation, record.goldGrassNum);
    this.showCatOutState(record.outTime);
    this.rest.start(record.touchTime);
    this.m_nMoodNum = record.moodNum;
    this.initMood();
    GameUtil.updataCapital(GoodsType.GRASSNUM, record.grassNum - GameUtil.getCapitalNum(GoodsType.GRASSNUM));
    ShowReward.Instance.init(broughtHome(record));
    if (record.outRewardList?.length) this.afterRewards(() => this.showOutCustom());
    this.figures.sit(moodLevel(this.m_nMoodNum));
    this.faded = 0;
    FrameLoopManager.AddLoopFun(DECAY, seconds => this.fade(seconds));
    this.showEarth(record);
    Tween.to(this.box_earth, { scale: 1 }, 500, { ease: 'backOut' });
    this.mGrassAutoState = record.automaticGetGrassOn ?? 0;
  }

  /** What it costs shows when she has closed the rewards, which lie above the balcony. */
  private afterRewards(show: (this: this) => void): void {
    ShowReward.Instance.afterwards(HandlerRegistry.create(this, show));
  }

  // Its mood

  updateMood(change: number): void {
    this.m_nMoodNum = Math.min(BEST_MOOD, Math.max(0, this.m_nMoodNum + change));
    this.initMood();
    if (!this.m_nMoodNum) return;
    if (change < 0) {
      this.font_mood_num.text = `${change}`;
      this.img_mood.visible = false;
      rise(this.img_mood_cut, 372, 200);
    } else {
      this.lbl_mood.text = `${StringUtil.UtilText('CatMain_xinqing')}${change}`;
      rise(this.img_mood, 500, 300);
    }
    this.figures.sit(moodLevel(this.m_nMoodNum));
  }

  private initMood(): void {
    const level = moodLevel(this.m_nMoodNum);
    this.img_cat_mood.skin = `cat/mood_${level + 1}.png`;
    for (const [i, heart] of [this.img_mood_1, this.img_mood_2, this.img_mood_3, this.img_mood_4].entries())
      heart.skin = `cat/heart_${heartOf(i, level)}.png`;
    this.lbl_mood_num.text = `${this.m_nMoodNum}`;
    const share = Math.min(1, this.m_nMoodNum / BEST_MOOD);
    this.box_mood.clear();
    if (share > 0) this.box_mood.drawPie([39, 39, 40], [0, Math.floor(360 * share)], '#FBF3DB');
  }

  /** Only for the eye: the server knows by itself how it feels. */
  private fade(seconds: number): void {
    this.faded += seconds;
    const points = Math.min(this.m_nMoodNum, Math.floor(this.faded / FADES));
    this.faded %= FADES;
    if (points) this.updateMood(-points);
  }

  private showOutCustom(): void {
    this.lbl_mood.text = `${StringUtil.UtilText('CatMain_xinqing_ex_1')}${OUTING_MOOD}`;
    rise(this.img_mood, 500, 300);
  }

  // Petting

  private catClickHandle(): void {
    if (this.rest.left) return think(this.img_cat_touch_tips, 188);
    this.lbl_cat_scale.visible = false;
    this.comeNear(400, () => {
      this.lbl_cat_touch.visible = true;
      Help.Instance.nextStep(HelpID.cat_main);
    });
  }

  private startStroking(): void {
    if (this.rest.left) return think(this.img_cat_touch_tips, 188);
    this.figures.pet();
    this.strokes = 0;
    this.pro_cat.value = 0;
    Object.assign(this.sp_cat_mood, { visible: true, alpha: 0 });
    Tween.to(this.sp_cat_mood, { alpha: 1 }, 300, { replace: true });
    clock.frameLoop(STROKE, this.sp_cat_mood, this.stroke);
  }

  private readonly stroke = (): void => {
    this.pro_cat.value = ++this.strokes / STROKES;
    if (this.strokes < STROKES) return;
    this.stopStroking();
    this.lbl_cat_touch.mouseEnabled = false;
    clock.frameOnce(120, this.lbl_cat_touch, () => (this.lbl_cat_touch.mouseEnabled = true));
    Help.Instance.nextStep(HelpID.cat_main);
    NetDao.cat_doTouchCat({ owner: this, done: this.purr });
  };

  private stopStroking(): void {
    if (!clock.has(this.sp_cat_mood, this.stroke)) return;
    clock.clear(this.sp_cat_mood, this.stroke);
    Tween.to(this.sp_cat_mood, { alpha: 0 }, 300, { replace: true, done: () => (this.sp_cat_mood.visible = false) });
    this.figures.rest();
  }

  private purr({ addMoodNum, touchTimeTotal }: CatTouchedDTO): void {
    this.updateMood(addMoodNum);
    this.rest.start(touchTimeTotal);
  }

  /** The second that runs is not shown, so it is over at 00:00. */
  private touchCutDown(left: number): void {
    this.img_touch_cut_down.visible = left > 0;
    this.font_touch_cut_down.text = TimeUtil.GetTimeStrEx(left - 1);
  }

  // Coming near

  private comeNear(y: number, done?: () => void): void {
    this.lbl_mask_click.visible = true;
    this.btn_back.visible = this.img_cat_food.visible = this.box_earth.visible = false;
    Tween.to(this.box_cat_main, { x: 780, y, scale: NEAR }, 500, { replace: true, done });
  }

  private maskClickHandle(): void {
    if (Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_food', 'CatMain.img_help_touch_cat', 'CatMain.img_help_touch_cat_ex')) return;
    CatBag.Instance.exitForm();
    this.lbl_mask_click.visible = false;
    this.box_cat_main.mouseEnabled = false;
    const done = () => {
      this.standBack();
      Help.Instance.nextStep(HelpID.cat_main);
    };
    Tween.to(this.box_cat_main, AT_REST, 500, { replace: true, done });
  }

  /** The whole balcony shows, and everything can be tapped. */
  private standBack(): void {
    const { btn_back, img_cat_food, box_earth, img_clue, img_out, lbl_cat_scale, lbl_cat_touch, lbl_mask_click, box_cat_main, box_cat } =
      this;
    for (const node of [btn_back, img_cat_food, box_earth, img_clue, img_out, lbl_cat_scale]) node.visible = true;
    for (const node of [lbl_cat_touch, lbl_mask_click]) node.visible = false;
    for (const node of [box_cat_main, box_cat]) node.mouseEnabled = undefined;
    Object.assign(box_cat_main, AT_REST);
  }

  // Feeding

  private foodClickHandle(): void {
    if (Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_grass') || !this.m_catData) return;
    this.box_cat.mouseEnabled = false;
    this.img_clue.visible = this.img_out.visible = false;
    this.comeNear(394);
    CatBag.Instance.init(this.m_catData.packageList);
  }

  feedSuccess(goodId: number, mood: number, count = 1): void {
    if (!this.m_catData || count < 1) return;
    this.setFood(takePieces(this.m_catData.packageList, goodId, count));
    if (mood > 0) this.updateMood(mood);
    this.figures.eat();
  }

  private bought(goodId: number, num: number): void {
    if (this.m_catData) this.setFood(addPieces(this.m_catData.packageList, goodId, num));
  }

  private setFood(packageList: Goods[]): void {
    this.m_catData!.packageList = packageList;
    CatBag.Instance.show(packageList);
  }

  // Grass

  updateGrassNum(): void {
    this.lbl_grass_num.text = `${CommonParams.userInfo.grassNum}`;
  }

  private grassClickHandle(): void {
    if (this.box_cat_main.scaleX === 1) this.grass.harvest();
  }

  private shopClickHandle(): void {
    if (CommonParams.userInfo.grassNum < SHOP_FROM) TipDialog.showTipDialogEx('catMain_grass_not_enough');
    else CatExchangeShop.Instance.init();
  }

  // Outings

  outClickHandle(): void {
    if (!this.displayed || !this.m_catData) return;
    if (this.isOut) CatBackHome.Instance.init(this.outing.left);
    else CatChuyou.Instance.init(this.m_nMoodNum, this.m_catData.mapId);
  }

  showCatOutState(seconds: number): void {
    this.box_cat.visible = seconds <= 0;
    this.box_sk_cat_walk.visible = seconds > 0;
    this.img_out_cut_down.visible = seconds > 0;
    if (seconds > 0) this.outing.start(seconds);
    else this.outing.stop();
  }

  /** She has called it back before its time. */
  refreshOutCatTimeSpeed(rewards: Goods[] = []): void {
    this.afterRewards(this.payOuting);
    EventManager.SendEvent(EventName.CLUEINFO_REHRESH, [rewards]);
    this.showCatOutState(0);
    Tween.clearAll(this.img_earth);
  }

  private get isOut(): boolean {
    return this.box_sk_cat_walk.visible;
  }

  private outCutDown(left: number): void {
    this.img_out_cut_down.visible = left > 0;
    if (left) this.font_cut_down.text = TimeUtil.GetTimeStrEx(left - 1);
    else NetDao.cat_queryCatMainInfo({ owner: this, success: this.cameHome });
  }

  private cameHome(record: CatMainInfoDTO): void {
    this.m_catData = record;
    ShowReward.Instance.init(broughtHome(record));
    if (record.outRewardList?.length) {
      this.afterRewards(this.payOuting);
      EventManager.SendEvent(EventName.CLUEINFO_REHRESH, [record.outRewardList]);
    }
    this.showCatOutState(record.outTime);
    this.showEarth(record);
  }

  private payOuting(): void {
    this.showOutCustom();
    this.updateMood(-OUTING_MOOD);
  }

  private showEarth({ mapId }: CatMainInfoDTO): void {
    this.img_earth.skin = `cat/earth_${mapId}.png`;
  }

  private turnEarth(): void {
    this.img_earth.rotation = 0;
    Tween.to(this.img_earth, { rotation: 359 }, 9000, { replace: true, done: () => this.turnEarth() });
  }

  // The doors

  private clueClickHandle(): void {
    if (this.img_clue.gray) TipDialog.showTipDialogEx('unlock_xiansuo');
    else openForm(FormID.CLUECOLLECT);
  }

  private entrustClickHandle(): void {
    CatEntrust.Instance.show(this.mGrassAutoState, state => (this.mGrassAutoState = state));
  }

  protected override btnBackHandle(): void {
    this.removeSelf();
  }

  protected override clearData(): void {
    super.clearData();
    FrameLoopManager.RemoveLoopFun(DECAY);
    this.rest.stop();
    this.outing.stop();
    const { img_earth, box_earth, box_cat_main, sp_cat_mood, lbl_cat_touch, img_mood, img_mood_cut, img_cat_touch_tips, img_grass_tips } =
      this;
    const bubbles = [img_mood, img_mood_cut, img_cat_touch_tips, img_grass_tips, sp_cat_mood];
    for (const node of [img_earth, box_earth, box_cat_main, lbl_cat_touch, this.box_grass, ...bubbles]) halt(node);
    for (const node of [...bubbles, this.img_touch_cut_down, this.img_out_cut_down]) node.visible = false;
    this.grass.clear();
    this.figures.clear();
    this.standBack();
    this.m_catData = undefined;
    this.m_nMoodNum = 0;
    this.mGrassAutoState = 0;
    Help.finishHelp(HelpID.cat_main);
  }

  protected override clearRes(): void {
    super.clearRes();
    loader.clearTextureRes('res/ani/cat.atlas');
  }
}

function halt(node: Node): void {
  Tween.clearAll(node);
  clock.clearAll(node);
}

/** A change of its mood floats up and fades away. */
function rise(bubble: Node, from: number, to: number): void {
  Object.assign(bubble, { visible: true, alpha: 1, y: from });
  Tween.to(bubble, { y: to }, 2000, { replace: true, done: () => (bubble.visible = false) });
  Tween.to(bubble, { alpha: 0 }, 500, { delay: 1000 });
}
