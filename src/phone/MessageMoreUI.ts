import { EventName } from '../core/ids/EventName';
import { HelpID } from '../core/ids/HelpID';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import type { MessageEpisodeDTO, MessageEpisodesDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { EpisodeState, MoreMessageItem } from './component/MoreMessageItem';
import { MessageNewUI } from './MessageNewUI';
import { message_moreUI } from './ui/message_moreUI';

/** The list of all episodes in which a hero writes to the player. It lies over his thread, which then shows the chosen episode. */
export class MessageMoreUI extends message_moreUI {
  static get Instance(): MessageMoreUI {
    return (this.mInstance ??= new MessageMoreUI());
  }
  private static mInstance?: MessageMoreUI;

  constructor() {
    super('MessageMoreUI');
    this.listen(EventName.REFRESH_MESSAGE_MORE, this.ask);
    this.listen(EventName.RECHARGE_REFRESH, this.ask); // the money may arrive when the offer of the bill is closed already
  }

  show(personId: number): void {
    this.enterWith(personId, HelpID.message_more_list);
    this.ask();
  }

  protected override ask(): void {
    super.ask();
    NetDao.queryAccompanyMessageList({ personId: this.mPersonId }, { ...this.asked, success: this.assemblePanel });
  }

  private assemblePanel(episodes: MessageEpisodesDTO): void {
    this.showEpisodes(episodes, (group, row: MessageEpisodeDTO) => new MoreMessageItem(group, row).on('click', this, this.choose, row));
  }

  private choose({ isOpen, messageOrder }: MessageEpisodeDTO): void {
    if (isOpen === EpisodeState.LOCKED) return this.offerBill();
    if (isOpen === EpisodeState.LATER) return TipDialog.showVerticalTipDialog(StringUtil.UtilText('next_accompany_card_tip'));
    if (isOpen !== EpisodeState.READ && isOpen !== EpisodeState.NEW) return;
    MessageNewUI.Instance.refreshMessage(messageOrder);
    this.close();
  }
}
