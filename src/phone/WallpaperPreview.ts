import { CommonParams } from '../core/CommonParams';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { TimeUtil } from '../core/util/TimeUtil';
import type { Node, Point } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { NetDao } from '../net/NetDao';
import { tellTime } from './base/tellTime';
import { photo_viewUI } from './ui/photo_viewUI';
import { wallpaper } from './wallpaper';

const ZOOM = 300;

/** Preview of a card on the home screen. The player can use the card as wallpaper, or as the background of a hero's calls. */
export class WallpaperPreview extends photo_viewUI {
  static get Instance(): WallpaperPreview {
    return (this.mInstance ??= new WallpaperPreview());
  }
  private static mInstance?: WallpaperPreview;

  private cardId = 0;
  private personId = 0;

  constructor() {
    super('WallpaperPreview');
    this.toolbar.lbl_time.visible = false; // the large clock shows the time
    tellTime(this.clip_datetime, time => (this.clip_datetime.value = time));
    this.on('resize', this, () => this.preview.skin && Object.assign(this.preview, this.wholePage));
    this.img_wallpaper.on('click', this, this.takeAsWallpaper);
    this.img_call.on('click', this, this.takeForCalls);
  }

  /** Enlarges the small picture that was tapped until it fills the page. */
  show(cardId: number, personId: number, small: Node): void {
    const middle = small.middleOnStage;
    this.enter();
    Object.assign(this, { cardId, personId });
    this.lb_month.text = TimeUtil.getDateAndWeek();
    for (const button of [this.img_wallpaper, this.img_call]) Object.assign(button, { gray: false, mouseEnabled: undefined });
    this.box_parts.visible = false;
    const picture = ImageQuery.QuerySBigCardImg(cardId);
    this.load(picture, { done: () => this.cardId === cardId && this.grow(picture, this.globalToLocal(middle), small.width) });
  }

  private grow(picture: string, from: Point, width: number): void {
    const { preview, box_parts } = this;
    if (!this.displayed) return;
    preview.skin = picture;
    if (!preview.width) return this.giveUp();
    preview.scale = width / preview.width;
    preview.pos(from.x, from.y);
    Tween.to<Node>(preview, this.wholePage, ZOOM, { replace: true });
    Object.assign(box_parts, { visible: true, alpha: 0 });
    Tween.to(box_parts, { alpha: 1 }, ZOOM, { delay: ZOOM, replace: true });
  }

  private get wholePage() {
    const { width, height, preview } = this;
    return { x: width / 2, y: height / 2, scale: Math.max(width / preview.width, height / preview.height) };
  }

  /** Closes the page because the picture could not be loaded. A tap on the small picture tries again. */
  private giveUp(): void {
    this.close();
    TipDialog.showTipDialogEx('net_stable_no');
  }

  private takeAsWallpaper(): void {
    const { cardId: wallPaperId } = this;
    const done = () => {
      wallpaper.remember(wallPaperId);
      CommonParams.noticeInfo = { ...CommonParams.noticeInfo, wallPaperId };
      this.changed(this.img_wallpaper, 'change_wallpaper_success', wallPaperId);
    };
    NetDao.changeUserWallPaperId({ wallPaperId }, { done });
  }

  private takeForCalls(): void {
    const { cardId: backgroundId, personId } = this;
    const done = () => {
      const contact = CommonParams.noticeInfo;
      if (contact?.['personId'] === personId) CommonParams.noticeInfo = { ...contact, backgroundId };
      this.changed(this.img_call, 'change_call_bg_success', backgroundId);
    };
    NetDao.changeUserPersonBackgroundId({ personId, backgroundId }, { done });
  }

  /** Confirms the change and disables its button, unless the player has opened another card meanwhile. */
  private changed(button: Node, tip: string, cardId: number): void {
    TipDialog.showVerticalTipDialog(StringUtil.UtilText(tip));
    if (cardId === this.cardId) Object.assign(button, { gray: true, mouseEnabled: false });
  }

  protected override clearData(): void {
    super.clearData();
    this.preview.skin = '';
    for (const part of [this.preview, this.box_parts]) Tween.clearAll(part);
  }
}
