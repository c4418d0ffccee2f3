import { ShowReward } from '../common/rewards/ShowReward';
import { GameUtil } from '../core/GameUtil';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TimeLeft } from '../core/TimeLeft';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Goods } from '../net/answers/base';
import type { CatRecallDTO, CatRecalledDTO } from '../net/answers/cat';
import { NetDao } from '../net/NetDao';
import { unanswered } from '../net/unanswered';
import { catBackHomeUI } from './ui/catBackHomeUI';

/** Calling the cat back from its outing early, for a price. */
export class CatBackHome extends catBackHomeUI {
  static get Instance(): CatBackHome {
    return (this.mInstance ??= new CatBackHome());
  }
  private static mInstance?: CatBackHome;

  private cost: Goods | undefined = undefined;
  private readonly outing = new TimeLeft(this.lbl_time, left => this.showTime(left));

  constructor() {
    super('CatBackHome');
    this.img_close.on('click', this, this.close);
    this.btn_once_ex.on('click', this, this.recallClickHandle);
  }

  init(seconds: number): void {
    if (seconds <= 0) return;
    const asked = Date.now();
    const success = ({ canSpeed, costList }: CatRecallDTO) => {
      if (canSpeed) openWhenLoaded(this, () => this.offer(seconds - (Date.now() - asked) / 1000, costList[0]));
      else if (unanswered('cat_doCatOutSpeed')) this.recall(); // the cat is at home, and the player has not seen what she has paid for
    };
    NetDao.cat_queryCatOutBackInfo({ success });
  }

  private offer(seconds: number, cost: Goods | undefined): void {
    if (seconds <= 0) return; // the cat has come home before the server's answer
    this.open();
    this.outing.start(seconds);
    this.cost = cost;
    this.lbl_cost_num.text = cost ? `${cost.num}` : '';
    this.img_capital.skin = cost ? ImageQuery.QueryCapitalImg_30(cost.type) : '';
  }

  /** Shows the time until the cat comes home, and closes when the cat has come. */
  private showTime(left: number): void {
    if (left) this.lbl_time.text = StringUtil.UtilFormat('endedTime', [TimeUtil.GetTimeStrEx(left - 1)]);
    else this.close();
  }

  private recallClickHandle(): void {
    const { cost } = this;
    if (!cost || (!unanswered('cat_doCatOutSpeed') && !GameUtil.checkMoneyEnough(cost.type, cost.num))) return;
    this.recall();
  }

  private recall(): void {
    NetDao.cat_doCatOutSpeed({ done: this.recalled });
  }

  /** Shows the goods that the cat has brought. The player has paid, so they show even if this pop-up has closed meanwhile. */
  private readonly recalled = ({ outRewardList }: CatRecalledDTO): void => {
    if (outRewardList.length) ShowReward.Instance.init(outRewardList);
    FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.refreshOutCatTimeSpeed(outRewardList);
    this.close();
  };

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_cost.text = StringUtil.UtilText('Consume');
    this.lbl_title.text = StringUtil.UtilText('Surveying');
    this.btn_once_ex.label = StringUtil.UtilText('Finish_at_once');
  }

  protected override clearData(): void {
    super.clearData();
    this.outing.stop();
    this.cost = undefined;
  }
}
