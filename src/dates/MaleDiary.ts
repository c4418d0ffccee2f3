import { LevelUpPresenter } from '../common/levels/LevelUpPresenter';
import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { GoodsType } from '../core/ids/GoodsType';
import { RewardState } from '../core/ids/RewardState';
import { FormEffect } from '../core/screens/FormEffect';
import { openForm } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import type { LevelGains } from '../net/answers/base';
import type { ConfigDatingSecretDTO, DiaryDTO } from '../net/answers/dates';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { showLevelNeeded } from './showLevelNeeded';
import { maleDiaryUI } from './ui/maleDiaryUI';

type Page = NonNullable<ReturnType<maleDiaryUI['list_diary']['getCell']>>;

/** The diary of the current hero. The first tap on an entry claims its reward, the next one opens the entry. */
export class MaleDiary extends maleDiaryUI {
  static get Instance(): MaleDiary {
    return (this.mInstance ??= new MaleDiary());
  }
  private static mInstance?: MaleDiary;

  private secrets: readonly ConfigDatingSecretDTO[] = [];

  constructor() {
    super('MaleDiary');
    this.listen(EventName.CHANGE_USER_INFO, this.showLevel);
    this.list_diary.renderHandler = (page, index) => drawPage(page, this.secrets[index]!);
    this.list_diary.clickHandler = index => this.listMouseHandler(this.secrets[index]!);
  }

  /** Opens the diary, or refreshes it when the player returns from an entry. */
  init(): void {
    if (!this.displayed) this.enter();
    const { nMainPersonId: personId } = CommonParams;
    this.img_pic_bg.skin = `res/image/herofoster/maleDiary/pic_${personId}.png`;
    this.showLevel();
    NetDao.fy_queryConfigDatingSecretList({ personId }, { owner: this, success: this.showSecrets });
  }

  private showLevel(): void {
    this.lbl_feel_lev.text = `${GameUtil.getFeelLevBuyPerson(CommonParams.nMainPersonId) ?? 0}`;
  }

  private showSecrets({ configDatingSecretDTOS, getRewards }: DiaryDTO): void {
    this.secrets = configDatingSecretDTOS;
    this.list_diary.array = configDatingSecretDTOS;
    FormEffect.showListItemUp(this.list_diary);
    if (getRewards?.length) ShowReward.Instance.init(getRewards);
    this.showLostReward();
  }

  /** Shows a reward that the server has given, but whose answer was lost. */
  private showLostReward(): void {
    const { nMainPersonId: personId } = CommonParams;
    const isLost = ({ secretId, rewardState }: ConfigDatingSecretDTO) =>
      rewardState === RewardState.CLAIMED && unanswered('fy_updateUserDatingSecretRewardState', { secretId, personId });
    const secret = this.secrets.find(isLost);
    if (secret) this.rewardClickHandler(secret);
  }

  private listMouseHandler(secret: ConfigDatingSecretDTO): void {
    if (secret.rewardState === RewardState.FAR) showLevelNeeded(this, secret.needFeel);
    else if (secret.rewardState === RewardState.DUE) this.rewardClickHandler(secret);
    else openForm(FormID.MALEDIARYCONTENT, secret);
  }

  private rewardClickHandler(secret: ConfigDatingSecretDTO): void {
    const { secretId, rewardPlotList } = secret;
    const { nMainPersonId: personId } = CommonParams;
    const done = (gains: LevelGains) => ShowReward.Instance.init(rewardPlotList, () => this.claimed(secret, gains));
    NetDao.fy_updateUserDatingSecretRewardState({ secretId, personId }, { done });
  }

  private claimed(secret: ConfigDatingSecretDTO, { mentalUpgrade, personId, goodFeelUpgrade }: LevelGains): void {
    const [first] = secret.rewardPlotList;
    const feeling = first?.type === GoodsType.GOODFEELVALUE ? first.num : 0;
    secret.rewardState = RewardState.CLAIMED;
    this.list_diary.refresh();
    if (goodFeelUpgrade) this.init(); // the new affection level may unlock another entry
    LevelUpPresenter.showMindFeelLevelUp(mentalUpgrade, personId, goodFeelUpgrade, feeling, feeling);
  }

  protected override clearData(): void {
    super.clearData();
    this.secrets = this.list_diary.array = [];
    this.img_pic_bg.skin = '';
  }
}

function drawPage(page: Page, { secretId, needFeel, rewardState }: ConfigDatingSecretDTO): void {
  const isOpen = rewardState !== RewardState.FAR;
  const name = `${CommonParams.nMainPersonId}_${secretId}`;
  page.border_shading.skin = `selectCG/maleDiary/border_shading${isOpen ? '_unlock' : ''}.png`;
  page.img_lock_icon.skin = `selectCG/maleDiary/${isOpen ? 'un' : ''}lock_icon.png`;
  page.img_lock_icon.x = isOpen ? 470 : 540;
  page.img_open.visible = isOpen;
  page.img_red_dot.visible = rewardState === RewardState.DUE;
  page.dairy_title.text = StringUtil.UtilText(`dairy_title_${name}`);
  page.dairy_short.text = StringUtil.UtilText(`dairy_short_${name}`);
  page.lbl_need_lev.text = `Lv.${needFeel}`;
  for (const part of [page.dairy_title, page.dairy_short, page.lock_label, page.img_good, page.lbl_need_lev]) part.alpha = isOpen ? 1 : 0.5;
}
