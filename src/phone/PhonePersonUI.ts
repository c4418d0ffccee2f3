import { CommonParams } from '../core/CommonParams';
import { FormID } from '../core/ids/FormID';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { UserPhoneDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { avatarOf } from './avatarOf';
import { phone_personUI } from './ui/phone_personUI';
import { wallpaper } from './wallpaper';
import { WallpaperPreview } from './WallpaperPreview';

/** How a hero stands in her phone, and the pictures of his cards, which can lie behind the home screen and his calls. */
export class PhonePersonUI extends phone_personUI {
  static get Instance(): PhonePersonUI {
    return (this.mInstance ??= new PhonePersonUI());
  }
  private static mInstance?: PhonePersonUI;

  private mPersonId = 1;
  /** Empty until the server has told it. */
  private contact: UserPhoneDTO | undefined = undefined;
  private cards: { cardId: number }[] = [];

  constructor() {
    super('PhonePersonUI');
    this.img_avatar.on('click', this, () => {
      if (this.contact) this.turnTo(FormID.PHONE_PERSON_AVATAR, this.mPersonId, this.contact.headId);
    });
    this.list_card.renderHandler = (cell, index) => (cell.img_card.skin = ImageQuery.QueryCardItemImg(this.cards[index]!.cardId));
    this.list_card.clickHandler = index => {
      const [card, cell] = [this.cards[index], this.list_card.getCell(index)];
      if (card && cell) WallpaperPreview.Instance.show(card.cardId, this.mPersonId, cell);
    };
  }

  /** Without a hero it is the one of the last time. */
  show(personId = this.mPersonId): void {
    this.enter();
    this.mPersonId = personId;
    this.lb_person_name.text = StringUtil.QueryPersonName(personId);
    this.showContact(undefined);
    this.showCards(undefined);
    const asked = { owner: this, about: () => this.mPersonId };
    NetDao.queryUserPhoneInfo({ personId }, { ...asked, success: this.contactCame });
    NetDao.queryUserBackGroundCard({ personId }, { ...asked, success: this.showCards });
  }

  private contactCame(contact: UserPhoneDTO | null): void {
    if (!contact) return;
    wallpaper.remember(contact.wallPaperId);
    CommonParams.noticeInfo = { ...contact };
    this.showContact(contact);
  }

  private showContact(contact: UserPhoneDTO | undefined): void {
    this.contact = contact;
    this.img_avatar.skin = contact ? avatarOf({ ...contact, personId: this.mPersonId }) : '';
    this.input_nickname.text = contact?.nickName ?? '';
  }

  /** Nothing shows until it is known whether there are any. */
  private showCards(cards: { cardId: number }[] | undefined): void {
    this.cards = cards ?? [];
    this.list_card.array = this.cards;
    this.list_card.visible = this.cards.length > 0;
    this.default_container.visible = cards?.length === 0;
  }
}
