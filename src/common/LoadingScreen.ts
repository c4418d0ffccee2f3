import { FormEffect } from '../core/screens/FormEffect';
import { FrameAnimUtil } from '../core/figures/FrameAnimUtil';
import { ImageQuery } from '../core/tables/ImageQuery';
import { RandomUtil } from '../core/util/RandomUtil';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { LoadDramaUI } from './ui/LoadDramaUI';

const CAT = 'loading_cat';
/** Longest wait for the pictures of the running cat, in milliseconds. */
const PATIENCE = 3000;

/** Pictures of each hero, by their ids in the table of pictures. */
const heroPictures = [
  ['linzuofan', 'lin_show', 'linkanshu', 'tangangqin'],
  ['ambrelchuchang', 'ambrelkanshu', 'ambrelyebeizi', 'luchufang'],
  ['dangchangzhuahuo', 'gu_show', 'coriathchuchang3', 'gukanshu'],
  ['delmunechuchang', 'delmuneweixiao', 'dmcat', 'delmunekanshu'],
];

/** A random picture of a hero, or of any hero if `hero` is 0. */
export const pictureOf = (hero: number): string => RandomUtil.randomArray(heroPictures[hero - 1] ?? heroPictures.flat())!;

/** The base of the loading screens: a picture of a hero, and a cat that runs along the progress bar. */
export class LoadingScreen extends LoadDramaUI {
  /** Calls `catRuns` when the cat's pictures are loaded. Large files should load only then, or the cat would appear late. */
  protected open(hero: number, info: string, catRuns: () => void): void {
    FormEffect.stay(this); // the screen may have been fading out
    if (!this.displayed) this.alpha = 0;
    Tween.to<LoadingScreen>(this, { alpha: 1 }, 200, { replace: true });
    this.img_bg.skin = ImageQuery.QueryImage(pictureOf(hero));
    this.lbl_info.text = info;
    stage.addChild(this);
    const done = () => {
      this.anim_cat.loadImages(FrameAnimUtil.getImgList(CAT), CAT).play();
      catRuns();
    };
    this.load(FrameAnimUtil.getImgListEx(CAT), { done, patience: PATIENCE });
  }

  /** Sets the progress, from 0 to 1. */
  protected setValue(value: number): void {
    this.progress_load.value = value;
    this.lbl_sch.text = `${Math.round(value * 100)}%`;
    this.anim_cat.x = Math.floor(this.progress_load.width * value);
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this);
    this.setValue(0);
    this.anim_cat.clear();
    this.img_bg.skin = '';
    FrameAnimUtil.cleanResource(CAT);
    loader.clearTextureRes('res/ani/loadDrama.atlas');
  }
}
