import { Capital } from '../common/spending/Capital';
import { GiftBuy } from '../common/spending/GiftBuy';
import { lostPurchase } from '../common/spending/lostPurchase';
import { PopUpGoodTip } from '../common/goods/PopUpGoodTip';
import { ShowReward } from '../common/rewards/ShowReward';
import { fitStage } from '../common/ui/parts/wholeStage';
import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { GrowEffect } from '../core/screens/GrowEffect';
import { openForm } from '../core/screens/openForm';
import { SoundManager } from '../core/sound/SoundManager';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { clock } from '../engine/Clock';
import { Image } from '../engine/Image';
import { Label } from '../engine/Label';
import { Tween } from '../engine/Tween';
import type { Goods } from '../net/answers/base';
import type { ConfigMeetPeriodRewardDTO, PlayChessResultDTO, SweetMeetInfoDTO } from '../net/answers/dates';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { UserDataReload } from '../net/UserDataReload';
import { sweet_encounterUI } from './ui/sweet_encounterUI';
import { stonePositions } from './stonePositions';

type Prize = NonNullable<ReturnType<sweet_encounterUI['list_reward']['getCell']>>;

const folder = 'sweet_encounter';
const framesOf = (name: string, count: number) => Array.from({ length: count }, (_, n) => `${folder}/${name}_${n}.png`);
const rolling = framesOf('ani', 6);
const glowing = framesOf('reward', 20);

const ROLL = 1000;
/** Milliseconds for which the thrown number shows. */
const NUMBER_SHOWN = 500;
const DICE = 400001;

/** Types of goods that show their own picture. All others show the picture of their currency. */
const materials: readonly number[] = [
  GoodsType.CARD_UPGRADE_METERIAL,
  GoodsType.CARDSTAR_UPGRADE_METERIAL,
  GoodsType.GOODSFOUR,
  GoodsType.SYNTHETICTICKET,
];

/** A board game with stones in a pond. The die moves the player's token, and the last stone brings goods or an encounter with a hero. */
export class SweetEncounter extends sweet_encounterUI {
  static get Instance(): SweetEncounter {
    return (this.mInstance ??= new SweetEncounter());
  }
  private static mInstance?: SweetEncounter;

  /** The board as the server has last sent it. */
  private info: SweetMeetInfoDTO | undefined = undefined;
  /** The throw for which the token is still moving. */
  private m_ChessData: PlayChessResultDTO | undefined = undefined;
  private m_tarIndex = 1;
  /** The icon and the number on each stone. */
  private readonly marks = stonePositions.map(([x, y]) => ({
    icon: this.box_reward.addChild(new Image()),
    amount: this.box_reward.addChild(
      Object.assign(new Label(), {
        x,
        y,
        width: 66,
        pivotX: 33,
        pivotY: 10,
        fontSize: 20,
        bold: true,
        align: 'center',
        stroke: 4,
        strokeColor: '#3a2f78',
      }),
    ),
  }));

  constructor() {
    super('SweetEncounter');
    fitStage(this, this.main);
    const { list_reward } = this;
    list_reward.renderHandler = (cell, index) => listRenderHandle(cell, list_reward.array![index] as ConfigMeetPeriodRewardDTO);
    list_reward.clickHandler = index => this.listMouseHandle(list_reward.array![index] as ConfigMeetPeriodRewardDTO);
    this.img_sifter.on('click', this, this.startSifterHandle);
    this.img_add_sifter.on('click', this, this.addSifterHandle);
    this.img_cloth_exchange.on('click', this, this.clothExchangeHandle);
  }

  init(): void {
    this.ground.addChild(this);
    this.main.alpha = 0;
    Tween.to(this.main, { alpha: 1 }, 300, { replace: true });
    // the bar with the player's diamonds is moved to the right, so that it does not cover the last stones of the board
    Object.assign(new Capital(), { right: -56 }).showCapital([GoodsType.DIAMOND], this);
    this.allowThrow(true);
    this.query();
  }

  /** Reloads the player's goods if the token is still moving, since the server has already given the reward of the throw. */
  override exitForm(): void {
    if (this.m_ChessData) UserDataReload.reloadWealthNum();
    this.endThrow();
    super.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.endThrow();
    for (const moving of [this.main, this.img_cloth_shine]) Tween.clearAll(moving);
    this.img_player.visible = false;
    this.info = undefined;
  }

  // The board

  private query(): void {
    NetDao.querySweetMeetList({ owner: this, success: this.boardCame });
  }

  private boardCame(info: SweetMeetInfoDTO): void {
    this.info = info;
    this.refreshGrid(info.configMeetChessRewardDTOS);
    this.showCounts(info);
    FormEffect.showListItemAlpha(this.list_reward);
    this.tarIndex = info.currentChessId;
    if (lostThrow(info)) this.rollDie();
  }

  private refreshGrid(stones: SweetMeetInfoDTO['configMeetChessRewardDTOS']): void {
    if (stones.length !== stonePositions.length) return;
    for (const [i, { hasPassed, rewardList }] of stones.entries()) {
      this.box_grid.childAt(i)!.alpha = hasPassed ? 1 : 0.3;
      this.placeGood(i, rewardList[0]);
    }
  }

  /** Places a good on a stone: a hero's head for his clothing piece, otherwise an icon with the number. */
  private placeGood(stone: number, good: Goods | undefined): void {
    const [x, y] = stonePositions[stone]!;
    const { icon, amount } = this.marks[stone]!;
    const isHead = good?.type === GoodsType.CLOSE_DEBRIS;
    icon.visible = good !== undefined;
    amount.visible = icon.visible && !isHead;
    if (!good) return;
    amount.text = `${good.num}`;
    icon.skin = isHead ? `${folder}/head_${good.id}.png` : pictureOf(good);
    Object.assign(
      icon,
      isHead ? { x, y, width: 88, height: 97, pivotX: 44, pivotY: 97 } : { x, y: y - 20, width: 40, height: 40, pivotX: 20, pivotY: 40 },
    );
  }

  private showCounts({ configMeetPeriodRewardDTOS, meetCount, clothesCanget }: SweetMeetInfoDTO): void {
    this.list_reward.array = configMeetPeriodRewardDTOS;
    this.font_num.value = `${meetCount}`;
    this.showDice();
    this.initCloth(clothesCanget);
  }

  private showDice(): void {
    this.lbl_sifter_num.text = StringUtil.UtilFormat('sweet_sifter_num', [this.info!.chessCount]);
  }

  /** Number of the stone on which the token stands, from 1 on. */
  private get tarIndex(): number {
    return this.m_tarIndex;
  }
  private set tarIndex(index: number) {
    const stone = stonePositions[index - 1];
    if (!stone) return;
    this.m_tarIndex = index;
    this.img_player.pos(...stone);
    this.img_player.visible = true;
  }

  // Throwing the die

  /** Enables or disables the die. The enabled die twinkles. */
  private allowThrow(can: boolean): void {
    this.img_sifter.disabled = !can;
    this.box_dots.removeChildren();
    if (can) GrowEffect.dotGrowEffectEx(this.box_dots, 3);
  }

  private startSifterHandle(): void {
    if (this.info?.chessCount) this.rollDie();
    else this.addSifterHandle();
  }

  private rollDie(): void {
    this.img_sifter_mask.visible = true; // blocks taps until the thrown number shows
    this.img_sifter_num.visible = false;
    this.anim_sifter.visible = true;
    this.anim_sifter.loadImages(rolling).play();
    SoundManager.playSound('dice_wood');
    clock.once(ROLL, this, this.playChess);
  }

  private playChess(): void {
    const lost = lostThrow(this.info!);
    const meetCount = lost ?? this.info!.meetCount + 1;
    NetDao.playChess({ meetCount }, { owner: this, done: lost ? this.lostThrowCame : this.thrown, fail: this.notThrown });
  }

  /** Lets the token repeat a move that the player has not seen. The board already shows what has changed since. */
  private lostThrowCame(answer: PlayChessResultDTO): void {
    const { length } = stonePositions;
    this.tarIndex = ((answer.currentChessId - answer.randomNum - 1 + length) % length) + 1;
    this.thrown({ ...answer, ...this.info });
  }

  private thrown(answer: PlayChessResultDTO): void {
    this.m_ChessData = answer;
    this.info = { ...this.info!, ...answer };
    this.showCounts(this.info);
    this.stopRolling();
    this.allowThrow(false);
    this.img_sifter_num.skin = `${folder}/${answer.randomNum}.png`;
    this.img_sifter_num.visible = true;
    clock.once(NUMBER_SHOWN, this, this.startMoving);
  }

  /** Lets the player throw again. If the server has refused, the board is loaded anew: the player may have played on another device. */
  private notThrown(why: Failure): void {
    this.endThrow();
    this.allowThrow(true);
    if (isRefusal(why)) this.query();
  }

  private stopRolling(): void {
    this.anim_sifter.clear();
    this.anim_sifter.visible = false;
  }

  /** Stops a throw at any point. When the board opens again, the server says where the token stands. */
  private endThrow(): void {
    clock.clearAll(this);
    Tween.clearAll(this.img_player);
    this.img_player.scale = 1;
    this.stopRolling();
    this.img_sifter_mask.visible = false;
    this.m_ChessData = undefined;
  }

  private startMoving(): void {
    this.img_sifter_mask.visible = false;
    this.tweenToGride(1);
  }

  /** Lets the token jump to the next stone, and on until the thrown number is reached. */
  private tweenToGride(hop: number): void {
    const { img_player: token } = this;
    const next = (this.tarIndex % stonePositions.length) + 1;
    const [x, y] = stonePositions[next - 1]!;
    const spring = (): void => {
      Tween.to(token, { scaleX: 1, scaleY: 1 }, 150, { ease: 'backOut' });
      Tween.to(token, { x, y }, 300, { delay: 50, done: land });
    };
    const land = (): void => {
      this.tarIndex = next;
      if (hop < this.m_ChessData!.randomNum) this.tweenToGride(hop + 1);
      else this.arrived(this.m_ChessData!);
    };
    Tween.to(token, { scaleX: 1.05, scaleY: 0.9 }, 80, { delay: 50, done: spring, replace: true });
  }

  private arrived({ getReward, pieceHide }: PlayChessResultDTO): void {
    const stone = this.tarIndex - 1;
    this.m_ChessData = undefined;
    this.allowThrow(true);
    this.box_grid.childAt(stone)!.alpha = 1;
    if (pieceHide) this.placeGood(stone, undefined);
    const show = (): void => ShowReward.Instance.init(getReward);
    if (getReward?.length) ShowReward.Instance.afterwards(show); // the pop-up waits until the player has closed an earlier one
  }

  // Dice

  private addSifterHandle(): void {
    const { type: payType, num: payNum } = this.info?.chessCost ?? {};
    if (payType === undefined || payNum === undefined) return;
    const offer = { id: 0, goodType: GoodsType.CHESS, goodId: DICE, goodNum: 1, payType, payNum };
    if (lostPurchase(offer) || GameUtil.checkMoneyEnough(payType, payNum)) GiftBuy.Instance.exChangeInit(offer);
  }

  /** Adds dice that the player has bought. A closed board does nothing, since it loads their number when it opens. */
  refreshSifterHandle(count: number): void {
    if (!this.info) return;
    this.info.chessCount += count;
    this.showDice();
  }

  /** Loads the number of dice again after a lost answer, as the board may count the dice of the lost purchase already. */
  reloadDice(): void {
    const success = ({ chessCount }: SweetMeetInfoDTO): void => {
      if (!this.info) return;
      this.info.chessCount = chessCount;
      this.showDice();
    };
    if (this.displayed) NetDao.querySweetMeetList({ owner: this, success });
  }

  // Rewards for the number of encounters

  private listMouseHandle(row: ConfigMeetPeriodRewardDTO): void {
    const { meetId, receiveState, rewardList } = row;
    if (receiveState !== RewardState.DUE) return PopUpGoodTip.Instance.showGoodTip(rewardList[0]);
    const done = (answer: { rewardList: Goods[] }): void => {
      row.receiveState = RewardState.CLAIMED;
      this.list_reward.refresh();
      ShowReward.Instance.init(answer.rewardList);
    };
    NetDao.getMeetCountReward({ meetId }, { owner: this, done });
  }

  /**
   * Shows the paper duck, which opens the rewards for encounters with each hero. 0: grey, 1: coloured, 2: shining, because a reward can be
   * claimed.
   */
  initCloth(state: SweetMeetInfoDTO['clothesCanget']): void {
    this.img_cloth_get.visible = state !== 0;
    this.img_cloth_shine.visible = state === 2;
    Tween.clearAll(this.img_cloth_shine);
    this.img_cloth_shine.alpha = 0;
    if (state === 2) this.pulse();
  }

  private pulse(): void {
    const { img_cloth_shine: shine } = this;
    const fade = () => void Tween.to(shine, { alpha: 0 }, 1000, { done: () => this.pulse() });
    Tween.to(shine, { alpha: 1 }, 1000, { done: fade });
  }

  private clothExchangeHandle(): void {
    NetDao.queryPersonTimesGetInfo({ owner: this, success: rows => rows.length && openForm(FormID.SHOWSWEETCHIP, rows) });
  }
}

/** The number of a throw that the server has carried out, but whose answer was lost before the player left the board. */
function lostThrow({ meetCount }: SweetMeetInfoDTO): number | undefined {
  const lost = unanswered('playChess')?.meetCount;
  return lost !== undefined && lost <= meetCount ? lost : undefined;
}

const pictureOf = ({ type, id }: Goods): string =>
  materials.includes(type) || type === GoodsType.PRESENT ? ImageQuery.QueryGoodImg(id) : ImageQuery.QuerySmallCapitalImg(type);
const largePictureOf = ({ type, id }: Goods): string =>
  materials.includes(type) ? ImageQuery.QueryGoodImg(id) : ImageQuery.QueryCapitalImg_60(type);

function listRenderHandle(cell: Prize, { meetCount, receiveState, rewardList: [good] }: ConfigMeetPeriodRewardDTO): void {
  const waits = receiveState === RewardState.DUE;
  cell.img_icon.skin = good ? largePictureOf(good) : '';
  cell.lbl_capital_num.text = good ? `${good.num}` : '';
  cell.lbl_num.text = StringUtil.UtilFormat('sweet_num', [meetCount]);
  cell.img_red.visible = cell.anim_reward.visible = waits;
  cell.img_get_reward.visible = receiveState === RewardState.CLAIMED;
  if (waits) cell.anim_reward.loadImages(glowing).play();
  else cell.anim_reward.clear();
}
