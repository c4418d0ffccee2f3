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

/** Longest wait for the pictures of the cards, in milliseconds. */
const PATIENCE = 3000;

/** The contact page of a hero: his picture and nickname, and his cards, which can be the wallpaper or the background of his calls. */
export class PhonePersonUI extends phone_personUI {
  static get Instance(): PhonePersonUI {
    return (this.mInstance ??= new PhonePersonUI());
  }
  private static mInstance?: PhonePersonUI;

  private mPersonId = 1;
  /** The hero's contact data. Undefined until the server has answered. */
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

  /** Without `hero` the page shows the hero of the last time. */
  show(hero?: number): void {
    const personId = (this.mPersonId = hero || this.mPersonId);
    this.enter();
    this.lb_person_name.text = StringUtil.QueryPersonName(personId);
    this.showContact(undefined);
    this.list_card.array = this.cards = [];
    this.list_card.visible = this.default_container.visible = false;
    const asked = { owner: this, about: () => this.mPersonId };
    NetDao.queryUserPhoneInfo({ personId }, { ...asked, success: this.contactCame });
    NetDao.queryUserBackGroundCard({ personId }, { ...asked, success: this.cardsCame });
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

  /** Shows the cards when all their pictures are loaded. */
  private cardsCame(cards: { cardId: number }[]): void {
    this.cards = cards;
    this.default_container.visible = !cards.length;
    const done = () => {
      if (!this.displayed || cards !== this.cards) return;
      this.list_card.array = cards;
      this.list_card.visible = cards.length > 0;
    };
    const pictures = cards.map(({ cardId }) => ImageQuery.QueryCardItemImg(cardId));
    this.load(pictures, { done, patience: PATIENCE });
  }
}
