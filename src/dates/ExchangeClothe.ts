import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { ShowRewardCard } from '../common/rewards/ShowRewardCard';
import { fitStage } from '../common/ui/parts/wholeStage';
import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { RewardState } from '../core/ids/RewardState';
import { FormEntityMap, heroScreen, mainRoom } from '../core/screens/FormEntityMap';
import { openForm } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import type { ClothesPieceDTO } from '../net/answers/dates';
import type { DecorateBoughtDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { exchangeClotheUI } from './ui/exchangeClotheUI';

type Row = NonNullable<ReturnType<exchangeClotheUI['list_good']['getCell']>>;

const OUTFIT = 1;
/** This number plus the id of a hero is the id of his clothing piece: 390001 for the first hero. */
const PIECE_ID = 390000;

const MAX_WIDTH = 1350;

const pictureOf = ({ personId, decorateId }: ClothesPieceDTO): string => `res/image/decorate/body/${personId}/${decorateId}_exchange.png`;

/** Exchanging the clothing pieces from the board game for outfits of the heroes. */
export class ExchangeClothe extends exchangeClotheUI {
  static get Instance(): ExchangeClothe {
    return (this.mInstance ??= new ExchangeClothe());
  }
  private static mInstance?: ExchangeClothe;

  /** Whether the player has come from the wardrobe, and returns there. */
  private bo_goodList = false;

  constructor() {
    super('ExchangeClothe');
    fitStage(this, this.main);
    const { list_good } = this;
    list_good.renderHandler = (row, index) => this.draw(row, list_good.array![index] as ClothesPieceDTO);
  }

  init(fromWardrobe = false): void {
    this.bo_goodList = fromWardrobe;
    this.enter();
    NetDao.queryClothesPieceInfo({ owner: this, success: this.outfitsCame });
  }

  override exitForm(): void {
    if (this.bo_goodList) openForm(FormID.GOOD_LIST);
    this.bo_goodList = false;
    super.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.list_good.array = [];
  }

  private outfitsCame(outfits: ClothesPieceDTO[]): void {
    const { list_good } = this;
    list_good.array = outfits;
    list_good.width = NaN; // makes the list as wide as its outfits, so that a short list is centred
    list_good.width = Math.min(MAX_WIDTH, list_good.width);
  }

  private draw(row: Row, outfit: ClothesPieceDTO): void {
    const { personId, clothesState, hasCount, needCount } = outfit;
    const isCollecting = clothesState === RewardState.FAR;
    row.img_clothe.skin = pictureOf(outfit);
    row.img_clothe.alpha = isCollecting ? 0.6 : 1;
    row.img_border.visible = clothesState !== RewardState.DUE;
    row.lbl_al_get.visible = clothesState === RewardState.CLAIMED;
    row.img_head.visible = row.lbl_num.visible = isCollecting;
    row.img_head.skin = ImageQuery.QueryGoodImg(PIECE_ID + personId);
    row.lbl_num.text = `${hasCount}/${needCount}`;
    row.btn_exchange.visible = clothesState === RewardState.DUE;
    row.btn_exchange.on('click', this, this.exchange, outfit);
  }

  private exchange(outfit: ClothesPieceDTO): void {
    const { personId, decorateId } = outfit;
    const done = (answer: DecorateBoughtDTO) => this.exchanged(outfit, answer);
    NetDao.zb_buyAndUseDecorate({ personId, decorateId, decorateType: OUTFIT }, { owner: this, done });
  }

  /** The hero wears the new outfit at once. */
  private exchanged(outfit: ClothesPieceDTO, { materialNum, mentalUpgrade, personId, goodFeelUpgrade }: DecorateBoughtDTO): void {
    outfit.clothesState = RewardState.CLAIMED;
    this.list_good.refresh();
    if (outfit.personId === CommonParams.nMainPersonId) {
      GameUtil.setPersonSkinId(outfit.decorateId);
      mainRoom()?.changePeopleSkin();
      heroScreen()?.showAddFeel(materialNum, false);
    }
    const showFeeling = () => LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, materialNum, materialNum);
    const board = FormEntityMap.getFormEntity(FormID.SWEET_ENCOUNTER);
    if (!board) return showFeeling();
    board.initCloth(1);
    ShowRewardCard.Instance.showClothInit(pictureOf(outfit), showFeeling);
  }
}
