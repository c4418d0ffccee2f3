import { tweenInTurn } from '../../core/screens/tweenInTurn';
import { clock } from '../../engine/Clock';
import { loader, type FileItem } from '../../engine/Loader';
import type { Image } from '../../engine/Image';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { LoadPrefaceEffectUI } from './ui/LoadPrefaceEffectUI';

/** Milliseconds without any data after which the story continues without the missing files. */
const PATIENCE = 10_000;
const TEXT = 'loading';
/** The atlas of the moon. It is loaded first, or it would arrive after the files that the moon waits for. */
const ATLAS = 'res/ani/loadDrama.atlas';
/** Height of the light in the moon at the start, and how much it rises. */
const [LOW, RISE] = [20, 90];

/** A small moon that fills with light while files are loading. */
export class LoadPrefaceEffect extends LoadPrefaceEffectUI {
  static get Instance(): LoadPrefaceEffect {
    return (LoadPrefaceEffect.mInstance ??= new LoadPrefaceEffect());
  }
  private static mInstance?: LoadPrefaceEffect;

  private m_callBack: (() => void) | undefined = undefined;

  constructor() {
    super('LoadPrefaceEffect');
  }

  /** `_text` is not shown. */
  init(urls: readonly FileItem[], _text: string, onDone: () => void): void {
    this.m_callBack = onDone;
    stage.addChild(this);
    this.alpha = 0;
    Tween.to<LoadPrefaceEffect>(this, { alpha: 1 }, 500, { replace: true });
    clock.frameOnce(10, this, this.starLoad, urls, onDone);
  }

  private starLoad(urls: readonly FileItem[], onDone: () => void): void {
    const ifAwaited = (act: () => void) => () => {
      if (this.m_callBack === onDone) act();
    };
    clock.loop(1000, this, this.addDot);
    [this.img_dot_1, this.img_dot_2, this.img_dot_3].forEach((dot, i) => pulse(dot, 300 * i));
    const progress = (share: number): void => ifAwaited(() => (this.img_moon_pro.height = LOW + RISE * share))();
    const moonCame = ifAwaited(() => loader.load(urls, { progress, silence: PATIENCE, done: ifAwaited(() => this.finish()) }));
    loader.load(ATLAS, { silence: PATIENCE, done: moonCame });
  }

  private addDot(): void {
    if (this.lbl_load.text.length <= 10) this.lbl_load.text += '.';
  }

  private finish(): void {
    const { m_callBack } = this;
    this.m_callBack = undefined;
    m_callBack?.();
    Tween.to<LoadPrefaceEffect>(this, { alpha: 0 }, 500, { replace: true, done: () => this.removeSelf() });
  }

  protected override clearData(): void {
    super.clearData();
    this.m_callBack = undefined;
    loader.clearTextureRes(ATLAS);
    this.img_moon_pro.height = LOW;
    this.lbl_load.text = TEXT;
    for (const dot of [this.img_dot_1, this.img_dot_2, this.img_dot_3]) {
      Tween.clearAll(dot);
      Object.assign(dot, { alpha: 0, scale: 0 });
    }
  }
}

function pulse(dot: Image, delay: number): void {
  tweenInTurn(
    dot,
    [
      [{ alpha: 1, scale: 2 }, 300, { delay }],
      [{ alpha: 0 }, 300],
    ],
    () => pulse(dot, 300),
  );
}
