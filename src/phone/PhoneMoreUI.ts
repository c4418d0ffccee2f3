import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { HelpID } from '../core/ids/HelpID';
import { openForm } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import type { VideoEpisodeDTO, VideoListDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { EpisodeState } from './component/MoreMessageItem';
import { MoreVideoItem, TO_RING } from './component/MoreVideoItem';
import { PhoneCallOrigin } from './PhoneCallOrigin';
import { phone_moreUI } from './ui/phone_moreUI';

/** All calls of a hero: those of the story, and those that come with a paid phone bill. */
export class PhoneMoreUI extends phone_moreUI {
  static get Instance(): PhoneMoreUI {
    return (this.mInstance ??= new PhoneMoreUI());
  }
  private static mInstance?: PhoneMoreUI;

  protected override readonly wayBack = FormID.PHONE_TEL;
  /** Days for which the hero's phone bill is still paid. */
  private mLeftDay = 0;

  constructor() {
    super('PhoneMoreUI');
    this.listen(EventName.REFRESH_PHONE_MORE, this.ask);
    this.listen(EventName.RECHARGE_REFRESH, this.ask); // the money may arrive when the offer of the bill is closed already
  }

  show(personId: number): void {
    this.enterWith(personId, HelpID.phone_more_list);
    this.ask();
  }

  protected override ask(): void {
    super.ask();
    NetDao.queryVideoList({ personId: this.mPersonId }, { ...this.asked, success: this.listCame });
  }

  private listCame({ leftDay, accompanyPlotList, accompanyMonthCardList }: VideoListDTO): void {
    this.mLeftDay = leftDay;
    const lists = { accompanyPlotList, accompanyMonthCardList };
    this.showEpisodes(lists, (group, call: VideoEpisodeDTO) => new MoreVideoItem(group, call).on('click', this, this.choose, call));
  }

  private choose({ isOpen, videoId, publishTime }: VideoEpisodeDTO): void {
    switch (isOpen) {
      case EpisodeState.READ:
      case EpisodeState.NEW: {
        const isReturn = isOpen === EpisodeState.NEW;
        return openForm(FormID.PHONE_CALLING, videoId, this.mPersonId, PhoneCallOrigin.PHONE_FROM_PHONE_MORE, { isReturn });
      }
      case TO_RING:
        if (this.mLeftDay <= 0) return this.offerBill();
        return TipDialog.showVerticalTipDialog(`他将在${TimeUtil.getPhoneMoreTime(publishTime)}给你拨打电话哦~`);
      case EpisodeState.LATER:
        return TipDialog.showVerticalTipDialog('下期开启~');
      case EpisodeState.LOCKED:
        return this.offerBill();
    }
  }
}
