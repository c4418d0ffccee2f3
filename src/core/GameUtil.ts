import { AskBox } from './tips/AskBox';
import { GoodsDTO } from './BaseDTO';
import { CommonParams } from './CommonParams';
import { EventManager } from './EventManager';
import { EventName } from './ids/EventName';
import { FeelLevelConfig } from './FeelLevelConfig';
import { FormID } from './ids/FormID';
import { GoodsType } from './ids/GoodsType';
import { ImageQuery } from './tables/ImageQuery';
import { LogUtil } from './util/LogUtil';
import { progressOf, shownChapter } from './dramas/PlotId';
import { openForm } from './screens/openForm';
import { SpineQuery } from './tables/SpineQuery';
import { StringUtil } from './tables/StringUtil';
import { feelings, isCurrency, purse, type Currency } from './UserInfo';

/** Currencies whose amounts only the server changes. The client shows a new amount once the player's record is reloaded. */
const changedByServer: readonly Currency[] = [GoodsType.BRANCHTOOL, GoodsType.CLOTHESCOIN, GoodsType.DRAW_MATERIAL];

/** The figures of the heroes in their default outfits. */
const ownFigures = ['sp_tesvaro_maoer', 'sp_ambrel_pifu', 'sp_coriath_pifu', 'sp_delmune_pifu'];

const currentOutfit = () => CommonParams.userInfo.decorateInfo.find(({ personId }) => personId === CommonParams.nMainPersonId);

/** Small rules on the player's record. */
export const GameUtil = {
  isCapital: isCurrency,

  getCapitalNum(type: number): number {
    return isCurrency(type) ? CommonParams.userInfo[purse[type]] : 0;
  },

  /** Adds to a currency, or spends when `change` is negative. */
  updataCapital(type: number, change: number): void {
    if (isCurrency(type) && !changedByServer.includes(type)) CommonParams.userInfo[purse[type]] += change;
    EventManager.SendEvent(EventName.CAPITAL_CHANGE);
  },

  getDrawCardTime: () => CommonParams.userInfo.drawNum,

  upDataDrawCardTime(num: number): void {
    CommonParams.userInfo.drawNum = num;
    EventManager.SendEvent(EventName.CAPITAL_CHANGE);
  },

  updataFeelNum(change: number, heroId: number, done?: () => void): void {
    const { userInfo } = CommonParams;
    const feeling = feelings[heroId];
    if (feeling) {
      const [amount, level] = feeling;
      userInfo[amount] += change;
      userInfo[level] = FeelLevelConfig.getFeelLevel(userInfo[amount]);
    }
    done?.();
  },

  /** Sets a new player level and refreshes the features that it may open. */
  raiseMentalLevel(level: number): void {
    CommonParams.userInfo.mentalLevel = level;
    EventManager.SendEvent(EventName.CHANGE_USER_INFO);
    EventManager.SendEvent(EventName.REFRESH_FUN_OPEN);
  },

  getFeelLevBuyPerson(heroId: number): number | undefined {
    const feeling = feelings[heroId];
    return feeling && CommonParams.userInfo[feeling[1]];
  },

  /** Asks a player who lacks a currency whether she wants to buy some. `StageConfig` replaces this by the box with pictures. */
  askToBuy(question: string, _short: GoodsDTO, sure: () => void, sureLabel: string): void {
    AskBox.Instance.showBox(question, sure, undefined, sureLabel);
  },

  /** Whether the player can pay a price. If not, a box says where to get more. */
  checkMoneyEnough(type: number, price: number): boolean {
    if (GameUtil.getCapitalNum(type) >= price) return true;
    if (type === GoodsType.TATTER) {
      AskBox.Instance.showBoxSure(StringUtil.UtilText('capital_sl_get_tips'));
      return false;
    }
    const recharge = type === GoodsType.DIAMOND;
    GameUtil.askToBuy(
      StringUtil.UtilFormat('lackMoney', [StringUtil.QuyeryCapitalName(type)]),
      Object.assign(new GoodsDTO(), { type, id: type * 10_000 + 1 }),
      () => openForm(FormID.STORE_MAIN, recharge ? 2 : 0),
      StringUtil.UtilText(recharge ? 'go_to_money' : 'go_to_buy'),
    );
    return false;
  },

  /** Replaces the placeholders of the names that the player has chosen. */
  nameReplaceHandler(text: string): string {
    const { firstName, lastName, petName } = CommonParams.userInfo;
    const names: Record<string, string> = { NICK: firstName + lastName, CAT: petName, FIRST: firstName, LAST: lastName };
    return text.replaceAll(/\[%(NICK|CAT|FIRST|LAST)%\]/g, (_place, name: string) => names[name]!);
  },

  /** The chapter that the player has reached, as the data files count: 1 to 10. */
  getOldOpenChapterCount: () => GameUtil.getOldOpenChapterID(CommonParams.userInfo.plotId),

  /**
   * Number of sections that the player has reached in her current chapter, one of the ten in the data files. The fight behind a section
   * counts as one more.
   */
  getOldOpenPoltCount(): number {
    const { plots, fight } = progressOf(CommonParams.userInfo.plotId);
    return fight ? plots + 1 : plots;
  },

  getOldOpenChapterID: (id: string) => progressOf(id).chapter,

  /** The chapter that the player has reached, as the game numbers them: 1 to 5. */
  getOpenChapterCount: () => shownChapter(GameUtil.getOldOpenChapterCount()),

  getOpenPoltCount: () => progressOf(CommonParams.userInfo.plotId).plots,

  /** The outfit of the current hero; 0 is his default one. */
  getPersonSkinId: () => currentOutfit()?.decorateId ?? 0,

  setPersonSkinId(decorateId: number): void {
    const outfit = currentOutfit();
    if (outfit) outfit.decorateId = decorateId;
  },

  /** Path of the current hero's figure in his outfit. */
  getPersonSpineUrl(): string {
    if (!(CommonParams.nMainPersonId in feelings)) CommonParams.nMainPersonId = 1;
    const hero = CommonParams.nMainPersonId;
    const outfit = GameUtil.getPersonSkinId();
    return SpineQuery.QuerySpine(outfit ? `sp_nanzhu_skin_${hero}_${outfit}` : ownFigures[hero - 1]!);
  },

  /** Path of the heroine's portrait with an expression. Empty when the player has chosen portrait 4, which has no expressions. */
  getNvzhuHeadUrl(expression = 'zhengchang'): string {
    const { headId } = CommonParams.userInfo;
    return headId === 4 ? '' : ImageQuery.QueryImage(`nvzhu_${expression}_${headId}`);
  },

  /** The goods type, which is the first two digits of a good id. */
  giftTypeHandler(goodId: number | undefined): number | undefined {
    return goodId && goodId >= 10 ? Number(`${goodId}`.slice(0, 2)) : undefined;
  },

  checkHelpFinish(helpId: number): boolean {
    const finished = helpId !== 0 && CommonParams.Help_finish_list.some(id => Number.parseInt(id, 10) === helpId);
    if (finished) LogUtil.trace(`当前帮助已经完成 ${helpId}`);
    return finished;
  },

  updateHelpFinish(helpId: number): void {
    CommonParams.Help_finish_list.push(`${helpId}`);
  },

  /** The current date and time as digits: an order number for rewarded videos. */
  getOrderNum(): string {
    const now = new Date();
    return [now.getFullYear(), now.getMonth() + 1, now.getDate(), now.getHours(), now.getMinutes(), now.getSeconds()].join('');
  },

  isBlankString: (text: string | undefined) => !text?.trim(),
};
