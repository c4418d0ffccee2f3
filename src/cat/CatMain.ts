import { Help } from '../common/guide/Help';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import { loader, type FileItem } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import type { Flag, Goods } from '../net/answers/base';
import type { CatMainInfoDTO, CatRecalledDTO, CatTouchedDTO } from '../net/answers/cat';
import { isRefusal } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { noteAnswer, unanswered } from '../net/unanswered';
import { CatBackHome } from './CatBackHome';
import { CatBag } from './CatBag';
import { CatChuyou } from './CatChuyou';
import { CatEntrust } from './CatEntrust';
import { CatExchangeShop } from './CatExchangeShop';
import { CatFigures } from './CatFigures';
import { CatMood } from './CatMood';
import { addPieces, catFigures, grass, cat_out_custom, takePieces } from './CatRules';
import { GrassBed } from './GrassBed';
import { Stroking } from './Stroking';
import { playTweento } from './thought';
import { cat_mainUI } from './ui/cat_mainUI';

/** Amount of grass that the player needs to open the shop. */
const SHOP_FROM = 50;

const ZOOM = 1.5;
const AT_REST = { x: 1010, y: 504, scale: 1 };

/** The balcony with the player's cat. The player pets and feeds the cat, picks grass and sends the cat out. */
export class CatMain extends cat_mainUI {
  static get Instance(): CatMain {
    return (this.mInstance ??= new CatMain());
  }
  private static mInstance?: CatMain;

  /** The last answer of the server, with the food as it has changed since. Undefined until the first answer. */
  private m_catData: CatMainInfoDTO | undefined = undefined;
  /** Whether the grass is collected automatically. */
  private mGrassAutoState: Flag = 0;
  private readonly figures = new CatFigures(this);
  private readonly mood = new CatMood(this, level => this.figures.sit(level));
  private readonly stroking = new Stroking(this, {
    begin: () => this.figures.pet(),
    end: () => this.figures.rest(),
    purr: () => this.purr(),
  });
  private readonly grass = new GrassBed(this, () => this.reload());
  /** Time until the cat can be petted again. */
  private readonly rest = new TimeLeft(this.img_touch_cut_down, left => this.touchCutDown(left));
  /** Time until the cat comes home. */
  private readonly outing = new TimeLeft(this.img_out_cut_down, left => this.outCutDown(left));

  constructor() {
    super('CatMain');
    this.img_earth.on('click', this, this.outClickHandle);
    this.img_cat_food.on('click', this, this.foodClickHandle);
    this.lbl_cat_scale.on('click', this, this.catClickHandle);
    this.lbl_cat_touch.on('down', this, this.startStroking);
    for (const type of ['up', 'out']) this.lbl_cat_touch.on(type, this.stroking, this.stroking.stop);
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
    if (this.displayed) return;
    this.enter();
    NetDao.cat_queryCatMainInfo({ owner: this, success: this.recordCame });
    this.figures.build();
    this.turnEarth();
    Help.queryWhenFree(HelpID.cat_main, this, () => !CommonParams.inPhone); // the player may have accepted a call while the balcony was loading
    this.lbl_grass_tips.text = StringUtil.UtilText('CatMain_lbl_grass_tips');
    this.box_earth.scale = 0;
    this.img_clue.gray = !FunOpen.getClueOpen();
    this.updateGrassNum();
  }

  /** Shows what the server knows. Needed after a lost answer: the cat may be out, or may have eaten already. */
  reload(): void {
    const success = (record: CatMainInfoDTO): void => {
      this.recordCame(record);
      CatBag.Instance.show(record.packageList);
    };
    if (this.displayed) NetDao.cat_queryCatMainInfo({ owner: this, success });
  }

  private recordCame(record: CatMainInfoDTO): void {
    this.m_catData = record;
    this.grass.showGrass(record.grassLocation, record.goldGrassNum);
    this.showCatOutState(record.outTime);
    this.rest.start(record.touchTime);
    this.mood.begin(record.moodNum);
    if (this.showRewards(record)) this.afterRewards(() => this.mood.showOutCustom());
    this.showEarth(record);
    Tween.to(this.box_earth, { scale: 1 }, 500, { ease: 'backOut' });
    this.mGrassAutoState = record.automaticGetGrassOn ?? 0;
    this.showPaidRewards(record);
  }

  /** Shows the goods that the cat has brought and the grass that was collected automatically. Returns whether the cat was out. */
  private showRewards({ outRewardList, getGrassNum, grassNum }: CatMainInfoDTO): boolean {
    GameUtil.updataCapital(GoodsType.GRASSNUM, grassNum - GameUtil.getCapitalNum(GoodsType.GRASSNUM));
    const rewards = [...outRewardList, ...(getGrassNum > 0 ? [grass(getGrassNum)] : [])];
    if (rewards.length) ShowReward.Instance.init(rewards);
    return outRewardList.length > 0;
  }

  /** Calls `show` when the player has closed the pop-up with the rewards, which covers the balcony. */
  private afterRewards(show: (this: this) => void): void {
    ShowReward.Instance.afterwards(HandlerRegistry.create(this, show));
  }

  // Petting

  private catClickHandle(): void {
    if (!this.m_catData) return;
    if (this.rest.left) return playTweento(this.img_cat_touch_tips, 188);
    this.lbl_cat_scale.visible = false;
    this.zoomIn(400, () => {
      this.lbl_cat_touch.visible = true;
      Help.Instance.nextStep(HelpID.cat_main);
    });
  }

  private startStroking(): void {
    if (this.rest.left) playTweento(this.img_cat_touch_tips, 188);
    else this.stroking.start();
  }

  private purr(): void {
    if (this.rest.left) return playTweento(this.img_cat_touch_tips, 285);
    Help.Instance.nextStep(HelpID.cat_main);
    NetDao.cat_doTouchCat({ owner: this, done: this.petted, fail: why => isRefusal(why) && this.reload() });
  }

  private petted({ addMoodNum, touchTimeTotal }: CatTouchedDTO): void {
    SoundManager.playSound('purr');
    this.mood.updateMood(addMoodNum);
    this.rest.start(touchTimeTotal);
  }

  /** Shows the time without the current second, so that it ends at 00:00. */
  private touchCutDown(left: number): void {
    this.img_touch_cut_down.visible = left > 0;
    this.font_touch_cut_down.text = TimeUtil.GetTimeStrEx(left - 1);
  }

  // Zooming in and out

  private zoomIn(y: number, done?: () => void): void {
    this.lbl_mask_click.visible = true;
    this.btn_back.visible = this.img_cat_food.visible = this.box_earth.visible = false;
    Tween.to(this.box_cat_main, { x: 780, y, scale: ZOOM }, 500, { replace: true, done });
  }

  private maskClickHandle(): void {
    if (Tween.isRunning(this.box_cat_main)) return; // ignores the second half of the double tap that has zoomed in
    if (Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_food', 'CatMain.img_help_touch_cat', 'CatMain.img_help_touch_cat_ex')) return;
    CatBag.Instance.exitForm();
    this.img_clue.visible = this.img_out.visible = true;
    this.lbl_mask_click.visible = false;
    this.box_cat_main.mouseEnabled = false;
    const done = () => {
      this.showBalcony();
      Help.Instance.nextStep(HelpID.cat_main);
    };
    Tween.to(this.box_cat_main, AT_REST, 500, { replace: true, done });
  }

  /** Shows the whole balcony and enables its controls. */
  private showBalcony(): void {
    const { btn_back, img_cat_food, box_earth, img_clue, img_out, lbl_cat_scale, lbl_cat_touch, lbl_mask_click, box_cat_main } = this;
    for (const node of [btn_back, img_cat_food, box_earth, img_clue, img_out, lbl_cat_scale]) node.visible = true;
    for (const node of [lbl_cat_touch, lbl_mask_click]) node.visible = false;
    box_cat_main.mouseEnabled = undefined;
    lbl_cat_scale.disabled = false;
    Object.assign(box_cat_main, AT_REST);
  }

  // Feeding

  private foodClickHandle(): void {
    if (Help.Instance.isAt(HelpID.cat_main, 'CatMain.img_help_grass') || !this.m_catData) return;
    this.lbl_cat_scale.disabled = true;
    this.img_clue.visible = this.img_out.visible = false;
    this.zoomIn(394);
    CatBag.Instance.init(this.m_catData.packageList);
    if (unanswered('cat_doCatShopBuy')) this.reload();
  }

  feedSuccess(goodId: number, mood: number, count = 1): void {
    if (!this.m_catData || count < 1) return;
    this.setFood(takePieces(this.m_catData.packageList, goodId, count));
    if (mood > 0) this.mood.updateMood(mood);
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
    if (!unanswered('cat_doCatShopBuy') && CommonParams.userInfo.grassNum < SHOP_FROM)
      TipDialog.showTipDialogEx('catMain_grass_not_enough');
    else CatExchangeShop.Instance.init();
  }

  // Outings

  outClickHandle(): void {
    if (!this.displayed || !this.m_catData) return;
    if (this.isOut) CatBackHome.Instance.init(this.outing.left);
    else CatChuyou.Instance.init(this.mood.num, this.m_catData.mapId);
  }

  showCatOutState(seconds: number): void {
    this.box_cat.visible = seconds <= 0;
    this.box_sk_cat_walk.visible = seconds > 0;
    this.img_out_cut_down.visible = seconds > 0;
    if (seconds > 0) this.outing.start(seconds);
    else this.outing.stop();
  }

  /**
   * Called when the player has called the cat back early. The server is asked for the new state after the rewards: the cat may have
   * explored its area completely, and will go to another one next time.
   */
  refreshOutCatTimeSpeed(rewards: Goods[]): void {
    this.afterRewards(this.payOuting);
    this.afterRewards(this.lookForCat);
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
    else this.lookForCat();
  }

  private lookForCat(): void {
    NetDao.cat_queryCatMainInfo({ owner: this, success: this.cameHome });
  }

  private cameHome(record: CatMainInfoDTO): void {
    this.m_catData = record;
    if (this.showRewards(record)) {
      this.afterRewards(this.payOuting);
      EventManager.SendEvent(EventName.CLUEINFO_REHRESH, [record.outRewardList]);
    }
    if (record.getGrassNum > 0) this.grass.showGrass(record.grassLocation, record.goldGrassNum); // the server has emptied the bed meanwhile
    this.showCatOutState(record.outTime);
    this.showEarth(record);
    this.showPaidRewards(record);
  }

  /** Shows what the cat has brought from an outing that the player has paid to end, if the answer to that was lost. */
  private showPaidRewards({ outTime, outRewardList }: CatMainInfoDTO): void {
    if (outRewardList.length) noteAnswer('cat_doCatOutSpeed', {}, true); // the cat has come home by itself: the call has never arrived
    if (outTime > 0 || !unanswered('cat_doCatOutSpeed')) return;
    const { Instance: box } = ShowReward;
    const done = ({ outRewardList: found }: CatRecalledDTO): void => box.afterwards(() => box.init(found));
    NetDao.cat_doCatOutSpeed({ done, reload: () => this.reload() });
  }

  private payOuting(): void {
    this.mood.showOutCustom();
    this.mood.updateMood(-cat_out_custom);
  }

  private showEarth({ mapId }: CatMainInfoDTO): void {
    this.img_earth.skin = `cat/earth_${mapId}.png`;
  }

  private turnEarth(): void {
    this.img_earth.rotation = 0;
    Tween.to(this.img_earth, { rotation: 359 }, 9000, { replace: true, done: () => this.turnEarth() });
  }

  // Buttons to other screens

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
    const { img_earth, box_earth, box_cat_main, box_grass, img_touch_cut_down, img_out_cut_down, img_cat_touch_tips, img_grass_tips } =
      this;
    this.rest.stop();
    this.outing.stop();
    SoundManager.stopSound('purr');
    for (const part of [this.mood, this.stroking, this.grass, this.figures]) part.clear();
    for (const node of [img_earth, box_earth, box_cat_main, box_grass, img_cat_touch_tips, img_grass_tips]) FormEffect.halt(node);
    for (const plate of [img_touch_cut_down, img_out_cut_down, img_cat_touch_tips, img_grass_tips]) plate.visible = false;
    this.showBalcony();
    this.m_catData = undefined;
    this.mGrassAutoState = 0;
    // otherwise the tutorial would go on from its middle at the next opening
    if (CommonParams.helpId === HelpID.cat_main) Help.Instance.endHelp();
    else Help.finishHelp(HelpID.cat_main);
  }

  protected override clearRes(): void {
    super.clearRes();
    loader.clearTextureRes('res/ani/cat.atlas');
  }
}
