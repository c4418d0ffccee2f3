import { FormEffect } from '../../core/screens/FormEffect';
import { UIUtil } from '../../core/screens/UIUtil';
import { cover } from '../../core/screens/cover';
import { ImageQuery } from '../../core/tables/ImageQuery';
import type { Image } from '../../engine/Image';
import { lookDetailUI } from '../ui/lookDetailUI';

const FADE = 300;

/** A full-screen view of a story picture, or of a card, turned by 90 degrees. A tap closes it. */
export class lookDetail extends lookDetailUI {
  static get Instance(): lookDetail {
    return (this.mInstance ??= new lookDetail());
  }
  private static mInstance?: lookDetail;

  private readonly views = [this.img_big_cg, this.img_big_card];
  /** Whether the picture is removed from the memory on closing. False if the caller still needs it. */
  private m_bAutoRelease = true;

  constructor() {
    super('lookDetail');
    cover(this.img_big_cg, this.img_behind);
    this.main.on('click', this, this.exitForm); // also beside the picture
  }

  /** `cg` is the picture's number or its id in the table of pictures. */
  initCG(cg: number | string, autoRelease = true): void {
    this.open(this.img_big_cg, typeof cg === 'number' ? ImageQuery.QueryCGImg(cg) : ImageQuery.QueryImage(cg), autoRelease);
  }

  initCard(cardId: number, _cardType = 0, autoRelease = true): void {
    if (!cardId) return;
    this.open(this.img_big_card, ImageQuery.QuerySBigCardImg(cardId), autoRelease);
    this.img_behind.skin = ImageQuery.QueryCardBlurImg(cardId);
  }

  override exitForm(): void {
    FormEffect.fadeOut(this.main, FADE, () => this.removeSelf());
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    UIUtil.clearImage(this.img_behind);
    for (const picture of this.views) {
      if (this.m_bAutoRelease) UIUtil.clearImage(picture);
      else picture.skin = '';
    }
  }

  private open(picture: Image, path: string, autoRelease: boolean): void {
    this.m_bAutoRelease = autoRelease;
    this.enter();
    UIUtil.clearImage(this.img_behind);
    for (const each of this.views) each.visible = each === picture;
    picture.skin = path;
  }
}
