import { FormID } from '../core/ids/FormID';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { NetDao } from '../net/NetDao';
import { avatarOf } from './avatarOf';
import { phone_avatarUI } from './ui/phone_avatarUI';

/** Number of pictures of each hero. */
const FACES = 9;

/** Choosing a hero's picture. */
export class PhoneAvatarUI extends phone_avatarUI {
  static get Instance(): PhoneAvatarUI {
    return (this.mInstance ??= new PhoneAvatarUI());
  }
  private static mInstance?: PhoneAvatarUI;

  protected override readonly wayBack = FormID.PHONE_PERSON_DETAIL;
  private mPersonId = 1;
  private headId = 0;

  constructor() {
    super('PhoneAvatarUI');
    this.lb_confirm.on('click', this, this.confirm);
    this.list_avatar.renderHandler = (cell, headId) => {
      cell.avatar.skin = avatarOf({ personId: this.mPersonId, headId });
      cell.ape_mask.visible = headId === this.headId;
    };
    this.list_avatar.clickHandler = headId => {
      this.headId = headId;
      this.list_avatar.refresh();
    };
  }

  show(personId: number, headId = 0): void {
    this.enter();
    this.mPersonId = personId;
    this.headId = headId;
    this.list_avatar.array = Array.from({ length: FACES });
  }

  /** Saves the picture. The call also sends a nickname, and an empty one changes nothing. */
  private confirm(): void {
    const { mPersonId: personId, headId } = this;
    const done = () => {
      TipDialog.showVerticalTipDialog(StringUtil.UtilText('change_avatar_success'));
      this.turnTo(FormID.PHONE_PERSON_DETAIL);
    };
    NetDao.changeUserPersonHeadAndNick({ personId, headId, nickName: '' }, { owner: this, done });
  }
}
