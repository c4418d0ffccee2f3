import { CardLevelConfig } from '../common/cards/CardLevelConfig';
import { CardType, storyTypes } from '../common/cards/CardType';
import { attributeIcon, drawCardFace } from '../common/cards/drawCard';
import { Capital } from '../common/spending/Capital';
import { Help } from '../common/guide/Help';
import { lookDetail } from '../common/goods/lookDetail';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { HelpID } from '../core/ids/HelpID';
import { FormEffect } from '../core/screens/FormEffect';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { Image } from '../engine/Image';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import type { Flag } from '../net/answers/base';
import type { CardLevelDTO, UserCardDTO } from '../net/answers/card';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { cardHandleMainUI } from './ui/cardHandleMainUI';

const folder = 'chuyouNew/heroFoster/cardOperation';
/** Rotation of the card, in degrees. */
const TILT = -5;
const panels = [FormID.CARDOPERATIONLEVEL, FormID.CARDOPERATIONASC, FormID.CARDOPERATIONPOLT] as const;
type Panel = (typeof panels)[number];
const guides = [HelpID.new_weituo, HelpID.card_star];

/** What the level bar shows. `preview` marks a level that the chosen materials would bring. */
interface Bar {
  level: number;
  cardQuality: number;
  needExp: number;
  preview?: boolean;
}

/**
 * One card in large, beside a sheet with panels for its level, stars and stories. The arrows browse the list in which the player has opened
 * the card.
 */
export class CardHandleMain extends cardHandleMainUI {
  static get Instance(): CardHandleMain {
    return (CardHandleMain.mInstance ??= new CardHandleMain());
  }
  private static mInstance?: CardHandleMain;

  private m_cardDatas: UserCardDTO[] = [];
  private m_chooseIndex = 0;
  private card_DTO: UserCardDTO | undefined = undefined;
  private readonly tabs = {
    [FormID.CARDOPERATIONLEVEL]: this.btn_level,
    [FormID.CARDOPERATIONASC]: this.btn_asc,
    [FormID.CARDOPERATIONPOLT]: this.btn_polt_or_voice,
  };

  constructor() {
    super('CardHandleMain');
    this.listen(EventName.REFRESH_CARD_OPERATION_LIST, this.cardChanged);
    this.img_bg.scaleX *= -1; // mirrored, so that the moon is behind the card
    this.on('resize', this, this.fit);
    this.btn_level.on('click', this, this.openLevel);
    this.btn_asc.on('click', this, this.openStar);
    this.btn_polt_or_voice.on('click', this, this.openStory);
    this.btn_left_arrow.on('click', this, this.browse, -1);
    this.btn_right_arrow.on('click', this, this.browse, 1);
    this.img_lock.on('click', this, this.toggleLock);
    this.img_big_card.on('click', this, this.showWhole);
  }
  override get files() {
    return [...super.files, 'cards/frame_1.png', attributeIcon(1), ImageQuery.QueryCardQualityImg(1), 'commonUI/btn_gold.png'];
  }

  init(cards: UserCardDTO[] | undefined, index: number): void {
    if (!cards?.[index]) return;
    this.m_cardDatas = cards;
    this.m_chooseIndex = index;
    stage.addChild(this);
    this.showParts();
    this.btn_left_arrow.visible = this.btn_right_arrow.visible = cards.length > 1;
    this.btn_asc.gray = !FunOpen.getCardStar();
    this.btn_level.label = StringUtil.UtilText('CardOperationLevel_upgrade_ex');
    this.btn_asc.label = StringUtil.UtilText('CardOperationLevel_rising_star_ex');
    new Capital().showCapital([GoodsType.CATCOIN], this);
    this.showCard();
    for (const guide of guides) Help.Instance.nextStep(guide);
  }

  override exitForm(): void {
    FormEffect.fadeOut(this.main, 300, () => this.removeSelf());
  }

  /** Shows the level that the chosen materials would bring. */
  previewLevel(level: number, cardQuality: number, needExp: number): void {
    this.showLevel({ level, cardQuality, needExp, preview: true });
  }

  protected override btnBackHandle(): void {
    FormEntityMap.getFormEntity(FormID.CARDOPERATION)?.refreshSortHandler();
    this.exitForm();
    for (const guide of guides) Help.Instance.nextStep(guide);
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.img_big_card);
    this.box_card_info.removeChildren();
    this.progressBar.value = 0;
    this.img_card.skin = '';
    this.card_DTO = undefined;
    this.m_cardDatas = [];
  }

  /** Shrinks the content on a tablet, whose stage is narrower than the card with its sheet. */
  private fit(): void {
    this.main.scale = Math.min(1, this.width / this.main.width);
  }

  private showParts(): void {
    const { main, img_big_card } = this;
    FormEffect.halt(main);
    main.alpha = 1;
    img_big_card.alpha = img_big_card.rotation = 0;
    Tween.to(img_big_card, { alpha: 1, rotation: TILT }, 500, { replace: true });
  }

  /** Draws the card as soon as the table of levels is loaded. */
  private showCard(): void {
    if (CardLevelConfig.card_up_grade_config.length) return this.draw();
    const came = (levels: readonly CardLevelDTO[]) => {
      CardLevelConfig.card_up_grade_config = levels;
      this.draw();
    };
    NetDao.queryCardLevelExpAll({ owner: this, success: came });
  }

  private draw(): void {
    const card = this.m_cardDatas[this.m_chooseIndex];
    if (!card) return;
    const { cardId, cardType, cardQuality } = card;
    this.card_DTO = card;
    this.showTabs(cardType);
    this.title_name.text = StringUtil.QuyeryCardName(cardId);
    this.img_lock.x = this.title_name.x + this.title_name.textWidth + 40;
    this.img_card_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
    this.showPicture(card);
    this.showStars(card);
    this.showLevel(card);
    this.showLock(card);
    this.openLevel();
  }

  private showTabs(cardType: number): void {
    const isVoice = cardType === CardType.type_voice;
    const hasStories = isVoice || storyTypes.includes(cardType);
    this.btn_polt_or_voice.visible = hasStories;
    this.btn_polt_or_voice.label = isVoice ? '语音' : '剧情';
    this.img_tabs.width = hasStories ? 570 : 383;
  }

  /** Loads the card's picture. The previous one stays until then. */
  private showPicture(card: UserCardDTO): void {
    const before = this.img_card.skin;
    const picture = ImageQuery.QuerySBigCardImg(card.cardId);
    const done = () => {
      if (this.card_DTO !== card) return;
      drawCardFace(this, card);
      this.img_card.skin = picture;
      if (before && before !== picture) loader.clearRes(before, this.name);
    };
    this.load(picture, { done });
  }

  private showStars({ star, cardQuality }: UserCardDTO): void {
    const most = CardLevelConfig.getCardMaxStar(cardQuality);
    for (const [i, each] of this.card_border.children.entries()) {
      (each as Image).skin = `${folder}/${i < star ? 'star' : 'grey_star'}.png`;
      each.visible = i < most;
    }
    this.card_border.width = 38 * most + 4;
  }

  private showLevel({ level, cardQuality, needExp, preview = false }: Bar): void {
    const step = CardLevelConfig.getCardExpBuyLevel(level);
    const gathered = step - needExp;
    if (step && gathered < 0) return; // the card does not match the table of levels
    // Before the next level the card needs another star. Until then it loses all further experience, so the preview shows 0.
    const waits = preview && level === CardLevelConfig.getCardStarMaxLevel(this.card_DTO?.star ?? 0);
    const shown = waits ? 0 : gathered;
    this.progressBar.value = step ? shown / step : 0;
    this.lbl_lvl_sch.text = step ? `${shown}/${step}` : '-/-';
    this.lbl_lvl_sch.stroke = step ? 3 : 0; // no outline around "-/-": it would fill the gaps between the dashes
    this.level_text.text = `Lv.${level}`;
    this.level_text.color = preview ? '#a07c51' : '#32314a';
    this.lbl_max_level.text = `/${CardLevelConfig.getCardMaxLevel(cardQuality)}`;
    this.lbl_max_level.x = this.level_text.x + this.level_text.textWidth + 12;
  }

  private showLock({ isLock }: UserCardDTO): void {
    this.img_lock.skin = `${folder}/${isLock ? 'img_lock_big' : 'img_unlock_big'}.png`;
  }

  private cardChanged(changed: object): void {
    const card = changed as UserCardDTO;
    this.showStars(card);
    this.showLevel(card);
    this.showLock(card);
  }

  private openLevel(): void {
    this.openPanel(FormID.CARDOPERATIONLEVEL);
  }

  private openStar(): void {
    if (this.btn_asc.gray) return TipDialog.showTipDialogEx('unlock_card_star');
    this.openPanel(FormID.CARDOPERATIONASC);
    Help.Instance.nextStep(HelpID.card_star);
  }

  private openStory(): void {
    this.openPanel(FormID.CARDOPERATIONPOLT);
  }

  /** Opens a panel. After a lost answer the card is loaded again first, since the server may have raised its level or its stars. */
  private openPanel(id: Panel): void {
    const { card_DTO: card } = this;
    if (!card) return;
    const { cardOrder, personId } = card;
    const lost = unanswered('doUserCardUpGradeLevel', { cardOrder }) ?? unanswered('doUserCardUpGradeStar', { cardOrder });
    const open = (): void => this.showPanel(id, card);
    if (!lost) return open();
    const came = (cards: UserCardDTO[]): void => {
      const fresh = cards.find(one => one.cardOrder === cardOrder);
      Object.assign(card, fresh);
      EventManager.SendEvent(EventName.REFRESH_CARD_OPERATION_LIST, card);
      open();
    };
    NetDao.queryUserCardNew({ personId }, { owner: this, about: () => this.card_DTO, success: came, fail: open });
  }

  private showPanel(id: Panel, card: UserCardDTO): void {
    for (const panel of panels) {
      this.tabs[panel].selected = panel === id;
      if (panel !== id && FormEntityMap.getFormEntity(panel)?.displayed) FormEntityMap.closeForm(panel);
    }
    this.box_card_title_info.visible = id !== FormID.CARDOPERATIONPOLT;
    this.showLevel(card); // a tap on the tab of the open panel takes the chosen materials back, and their preview
    openForm(id, card, this.box_card_info);
  }

  /** Shows the next or previous card. The list wraps around. */
  private browse(way: number): void {
    const { length } = this.m_cardDatas;
    this.m_chooseIndex = (this.m_chooseIndex + way + length) % length;
    this.showCard();
  }

  /** Changes the lock at once, and back if the server refuses. */
  private toggleLock(): void {
    const { card_DTO: card } = this;
    if (!card) return;
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would turn the lock back
    const before = card.isLock;
    const turn = (isLock: Flag) => {
      card.isLock = isLock;
      if (card === this.card_DTO) this.showLock(card);
    };
    turn(before ? 0 : 1);
    NetDao.changeCardLockState(
      { cardOrder: card.cardOrder, isLock: card.isLock },
      {
        success: ({ result }) => {
          if (result) return;
          turn(before);
          TipDialog.showTipDialog('卡牌状态修改出错了!');
        },
        fail: () => turn(before),
      },
    );
  }

  private showWhole(): void {
    if (this.card_DTO) lookDetail.Instance.initCard(this.card_DTO.cardId, this.card_DTO.cardType, false);
  }
}
