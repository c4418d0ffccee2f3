import { openWhenLoaded } from '../core/screens/openForm';
import { StringUtil } from '../core/tables/StringUtil';
import type { AccompanyTermDTO } from '../net/answers/accompany';
import { card_reward_detailUI } from './ui/card_reward_detailUI';

type Cell = NonNullable<ReturnType<card_reward_detailUI['list_detail']['getCell']>>;

const pictures = { message: 'msg_bg', video: 'phone_bg', outfit: 'cloth_bg' };
interface Entry {
  itemType: keyof typeof pictures;
  itemName: string;
}

/** Greatest number of messages, and of calls, that show for a term. */
const MOST = 5;

/** The rewards of a hero's month card, for this term and the next: his messages and calls in turn, and an outfit. */
export class CardRewardDetail extends card_reward_detailUI {
  static get Instance(): CardRewardDetail {
    return (this.mInstance ??= new CardRewardDetail());
  }
  private static mInstance?: CardRewardDetail;

  private mData: AccompanyTermDTO | undefined = undefined;
  private mPersonId = 0;

  constructor() {
    super('CardRewardDetail');
    this.list_detail.renderHandler = (cell, index) => this._renderListHandler(cell, this.list_detail.array![index] as Entry);
    this.title_group.selectHandler = () => this._selectTitle();
    this.img_mask.on('click', this, this.close);
  }

  private get isCurrent(): boolean {
    return this.title_group.selectedIndex === 0;
  }

  show(termInfo: AccompanyTermDTO, personId: number): void {
    openWhenLoaded(this, () => {
      this.mData = termInfo;
      this.mPersonId = personId;
      this.open();
      this.title_group.selectedIndex = 0;
      this._selectTitle();
    });
  }

  protected override clearData(): void {
    super.clearData();
    this.list_detail.array = [];
  }

  private _selectTitle(): void {
    const { list_detail, isCurrent, mData } = this;
    list_detail.array = mData ? this._assembleDataArray(mData, isCurrent) : [];
    list_detail.scrollTo(0);
  }

  private _assembleDataArray(term: AccompanyTermDTO, isCurrent: boolean): Entry[] {
    const [messages, videos, outfit] = isCurrent
      ? [term.currentTermMessage, term.currentTermVideo, term.currentDecorateId]
      : [term.nextTermMessage, term.nextTermVideo, term.nextDecorateId];
    const byTurns = Array.from({ length: MOST }, (_, i): Entry[] => [
      { itemType: 'message', itemName: messages[i] ?? '' },
      { itemType: 'video', itemName: videos[i] ?? '' },
    ]);
    const isSecret = !isCurrent && !outfit;
    const itemName = isSecret ? '神秘服装' : StringUtil.QuyeryDecorateSkinName(this.mPersonId, outfit);
    return [...byTurns.flat().filter(entry => entry.itemName), { itemType: 'outfit', itemName }];
  }

  private _renderListHandler({ item_bg, item_title, ape_lock }: Cell, { itemType, itemName }: Entry): void {
    item_bg.skin = `chuyouNew/monthCard/${pictures[itemType]}.png`;
    item_bg.gray = ape_lock.visible = !this.isCurrent;
    item_title.text = itemName;
  }
}
