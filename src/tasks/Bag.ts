import { GiftBuy } from '../common/spending/GiftBuy';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openForm, openWhenLoaded } from '../core/screens/openForm';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { GiftTickets, OwnedGoodsDTO } from '../net/answers/hero';
import { NetDao } from '../net/NetDao';
import { bagUI } from './ui/bagUI';

/**
 * A pop-up with one of two lists. In the list of tickets, the player chooses a ticket and its number for the gift that is being made. In
 * the list of gifts, she picks one.
 */
export class Bag extends bagUI {
  static get Instance(): Bag {
    return (this.mInstance ??= new Bag());
  }
  private static mInstance?: Bag;

  /** Greatest number of tickets to choose. Each ticket serves one gift. */
  private strict_num = 0;
  private ticket_dto: GiftTickets | undefined = undefined;
  private picked: ((gift: OwnedGoodsDTO) => void) | undefined = undefined;

  constructor() {
    super('Bag');
    this.listen(EventName.GIFT_CHOOSE_NUM, this.choiceTicketSuccess);
    this.btn_close.on('click', this, this.close);
    this.btn_shop.on('click', this, this.btnShopHandler);
    this.list_ticket.renderHandler = ({ img_icon, lbl_num }, index) => {
      const { ticketId, count } = this.list_ticket.array![index] as GiftTickets;
      img_icon.skin = ImageQuery.QueryGoodImg(ticketId);
      lbl_num.text = `${count}`;
    };
    this.list_ticket.clickHandler = index => this.listTicketClickHandler(this.list_ticket.array![index] as GiftTickets);
    this.list_gift.renderHandler = ({ img_border, img_icon, lbl_num }, index) => {
      const { goodId, goodNum, goodType } = this.list_gift.array![index] as OwnedGoodsDTO;
      img_border.skin = ImageQuery.giftBorderSkin(goodType);
      img_icon.skin = ImageQuery.QueryGoodImg(goodId);
      lbl_num.text = `${goodNum}`;
    };
    this.list_gift.clickHandler = index => {
      this.picked?.(this.list_gift.array![index] as OwnedGoodsDTO);
      this.close();
    };
  }

  init(goodId: number, most: number): void {
    this.openAs('liwujuan');
    this.strict_num = most;
    const came = (tickets: GiftTickets[]): void => {
      const useful = tickets.filter(({ onlyGoodId }) => !onlyGoodId || onlyGoodId === goodId);
      this.list_ticket.array = useful;
      this.lbl_tips.text = useful.length ? '' : StringUtil.UtilText('bag_lbl_tips');
    };
    const fail = (): void => void (this.lbl_tips.text = StringUtil.UtilText('net_type_0'));
    NetDao.querySyntheticTickets({ owner: this, success: came, fail });
  }

  /** Shows the gifts. `picked` gets the one that the player chooses. */
  showBlueGift(gifts: readonly OwnedGoodsDTO[], picked: (gift: OwnedGoodsDTO) => void): void {
    openWhenLoaded(this, () => {
      this.openAs('beibao');
      this.picked = picked;
      this.list_gift.array = [...gifts];
      this.lbl_tips.text = gifts.length ? '' : StringUtil.UtilText('bag_lbl_bo_blue');
    });
  }

  private openAs(title: 'liwujuan' | 'beibao'): void {
    this.open();
    this.text_title.text = StringUtil.UtilText(title);
    this.list_ticket.visible = this.btn_shop.visible = title === 'liwujuan';
    this.list_gift.visible = title === 'beibao';
  }

  protected override clearData(): void {
    super.clearData();
    this.list_ticket.array = this.list_gift.array = [];
    this.ticket_dto = this.picked = undefined;
    this.lbl_tips.text = '';
  }

  private listTicketClickHandler(ticket: GiftTickets): void {
    this.ticket_dto = ticket;
    GiftBuy.Instance.choiceTicketNum(ticket, Math.min(this.strict_num, ticket.count));
  }

  private choiceTicketSuccess(_ticketId: number, num: number): void {
    if (this.ticket_dto) FormEntityMap.getFormEntity(FormID.GIFTBOXNEW)?.ticketKuangHandler(true, this.ticket_dto, num);
    this.close();
  }

  private btnShopHandler(): void {
    this.close();
    openForm(FormID.STORE_MAIN, 0);
  }
}
