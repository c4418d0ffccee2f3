import { lookDetail } from '../common/goods/lookDetail';
import { CardQuality } from '../core/ids/CardQuality';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import type { PoolCardDTO } from '../net/answers/card';
import { NetDao } from '../net/NetDao';
import { card_previewUI } from './ui/card_previewUI';

type Section = card_previewUI['box_card_ssr'];

const COLUMNS = 5;
/** Height of a card. */
const HEIGHT = 256;
const GAP = 25;

/** The odds of a card pool. For the pool of all heroes, its cards show on a second tab. */
export class CardPreview extends card_previewUI {
  static get Instance(): CardPreview {
    return (this.mInstance ??= new CardPreview());
  }
  private static mInstance?: CardPreview;

  private readonly sections = [
    [CardQuality.SSR, this.box_card_ssr],
    [CardQuality.SR, this.box_card_sr],
    [CardQuality.R, this.box_card_r],
  ] as const;

  constructor() {
    super('CardPreview');
    this.lbl_click_mask.on('click', this, this.exitForm);
    this.btn_rate.on('click', this, this.showRates, true);
    this.btn_preview.on('click', this, this.showRates, false);
    for (const [, section] of this.sections) prepare(section);
  }

  init(pool = 0): void {
    const { html_info, panel_info } = this;
    this.enter();
    NetDao.queryAllCard({ success: cards => this.initCardData(cards) });
    html_info.width = panel_info.width - 2 * html_info.x;
    html_info.text = StringUtil.UtilText(pool ? 'card_rate_info_ex' : 'card_rate_info');
    panel_info.refresh();
    this.btn_preview.visible = !pool;
    this.showRates(true);
  }

  protected override clearData(): void {
    super.clearData();
    this.panel_info.barY.value = this.panel_card.barY.value = 0;
  }

  private showRates(rates: boolean): void {
    this.btn_rate.selected = this.panel_info.visible = rates;
    this.btn_preview.selected = this.panel_card.visible = !rates;
  }

  /** Lists the cards by quality, unlocked ones first. */
  private initCardData(cards: readonly PoolCardDTO[]): void {
    const sorted = [...cards].sort((a, b) => a.isLock - b.isLock);
    let y = 0;
    for (const [quality, section] of this.sections) {
      section.y = y;
      initCardQuality(
        section,
        quality,
        sorted.filter(({ cardQuality }) => cardQuality === quality),
      );
      y += section.height + GAP;
    }
    this.panel_card.refresh();
  }
}

function prepare({ list_card }: Section): void {
  const cardAt = (index: number) => list_card.array![index] as PoolCardDTO;
  list_card.renderHandler = (cell, index) => {
    const { cardId, cardQuality, isLock } = cardAt(index);
    cell.img_card.skin = ImageQuery.QueryCardItemImg(cardId);
    cell.card_quality.skin = ImageQuery.QueryCardQualityImg(cardQuality);
    cell.img_blur.skin = isLock ? ImageQuery.QueryCardBlurImg(cardId) : '';
    cell.img_lock.visible = isLock === 1;
  };
  list_card.clickHandler = index => {
    const { cardId, isLock } = cardAt(index);
    if (!isLock) lookDetail.Instance.initCard(cardId);
  };
}

function initCardQuality(section: Section, quality: CardQuality, cards: readonly PoolCardDTO[]): void {
  const { lbl_title, list_card } = section;
  const rows = Math.ceil(cards.length / COLUMNS);
  lbl_title.text = `${StringUtil.UtilText(`card_quality_${quality}`)}誓约`;
  list_card.height = Math.max(0, rows * (HEIGHT + list_card.spaceY) - list_card.spaceY);
  list_card.array = [...cards];
  section.height = list_card.y + list_card.height;
}
