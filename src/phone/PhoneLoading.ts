import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { RandomUtil } from '../core/util/RandomUtil';
import { clock } from '../engine/Clock';
import type { FileItem } from '../engine/Loader';
import { Handset } from './base/Handset';
import { phone_loadingUI } from './ui/phone_loadingUI';

const CAT = 'loading_cat';
/** First x position of the cat on the progress bar. */
const START = 25;
/** Longest waits in milliseconds: for the background and the cat, and for the next file of the phone. */
const PATIENCE = 3000;
const PATIENCE_FOR_FILES = 15_000;

const cards = [1, 5, 7, 8, 12, 13, 14, 15, 16, 19, 20, 21, 22, 23, 24, 25, 26, 45, 46, 47, 48, 50, 51, 53, 54];

/** Files that all pages of the phone use. */
const phoneFiles = [
  'res/ani/phone.atlas',
  'res/ani/phone/avatar.atlas',
  'res/ani/phone/call_bg.atlas',
  'res/ani/phone/voice.atlas',
  'phone/telephone_bg.jpg',
  'phone/personal_top_bg.png',
];

/** The phone's loading screen: the picture of a card, and a cat that runs along the progress bar. */
export class PhoneLoading extends phone_loadingUI {
  static get Instance(): PhoneLoading {
    return (this.mInstance ??= new PhoneLoading());
  }
  private static mInstance?: PhoneLoading;

  constructor() {
    super('PhoneLoading');
  }

  /** Loads the phone's files, which stay in the memory until the phone is closed, and then calls `callback`. */
  show(callback: () => void, list: readonly (string | FileItem)[] = phoneFiles): void {
    this.enter();
    this.text_tip.text = StringUtil.UtilText('phone_loading');
    const picture = ImageQuery.QuerySBigCardImg(RandomUtil.randomArray(cards)!);
    const done = () => {
      if (!this.displayed) return;
      this.anim_cat.loadImages(FrameAnimUtil.getImgList(CAT), CAT).play();
      this.loadAll(list, callback);
    };
    this.ape_bg.skin = picture;
    this.ape_bg.appear();
    this.load([picture, ...FrameAnimUtil.getImgListEx(CAT)], { done, patience: PATIENCE });
  }

  private loadAll(list: readonly (string | FileItem)[], callback: () => void): void {
    const ifOpen = (act: () => void) => () => this.displayed && act();
    const open = () => {
      callback();
      this.close();
    };
    const giveUp = () => {
      TipDialog.showTipDialogEx('net_stable_no');
      this.close();
    };
    Handset.Instance.keep(list, {
      progress: share => this.setValue(share),
      done: ifOpen(() => clock.once(1000, this, open)),
      late: ifOpen(giveUp),
      silence: PATIENCE_FOR_FILES,
      insist: true,
    });
  }

  private setValue(share: number): void {
    this.text_tip.text = `${Math.round(share * 100)}%`;
    this.pb_download.value = share;
    this.anim_cat.x = Math.max(START, Math.floor(this.pb_download.width * share));
  }

  protected override clearData(): void {
    super.clearData();
    this.setValue(0);
    this.anim_cat.clear();
    this.ape_bg.skin = '';
    FrameAnimUtil.cleanResource(CAT);
  }
}
