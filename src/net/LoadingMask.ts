import { LayerOrder } from '../core/ids/LayerOrder';
import { wallClock } from '../engine/Clock';
import { Image } from '../engine/Image';
import { Label } from '../engine/Label';
import { loader } from '../engine/Loader';
import { Box } from '../engine/Node';
import { stage } from '../engine/Stage';
import { everywhere } from '../engine/view';

/** Quick answers pass without a flicker. */
const DELAY = 800;
const FRAME = 100;
/** The pictures of the waiting sign. */
export const LOADING_ANI = 'animationUI/loading.ani';

/** Keeps the player's taps away while she waits for the server, and says so when it takes long. */
export class LoadingMask extends Box {
  /** `rotated` is for the in-game phone, which is held upright. */
  static show(showLoading = false, rotated = false): void {
    if (showLoading) LoadingMask.Instance.open(rotated);
  }

  static hide(): void {
    LoadingMask.Instance.removeSelf();
  }

  private static get Instance(): LoadingMask {
    return (LoadingMask.mInstance ??= new LoadingMask());
  }
  private static mInstance?: LoadingMask;

  private readonly lblBg = new Label();
  private readonly loadAnim = new Image();
  private frame = 0;

  private constructor() {
    super();
    Object.assign(this, { name: 'LOADING', zOrder: LayerOrder.LOADING, mouseEnabled: true, ...everywhere });
    Object.assign(this.lblBg, { bgColor: '#000000', alpha: 0.5, ...everywhere });
    Object.assign(this.loadAnim, { anchorX: 0.5, anchorY: 0.5, centerX: 0, centerY: 0 });
    this.addChild(this.lblBg);
    this.addChild(this.loadAnim);
    this.on('removed', this, () => wallClock.clearAll(this));
  }

  private open(rotated: boolean): void {
    if (this.parent) return;
    this.lblBg.visible = this.loadAnim.visible = false;
    this.loadAnim.rotation = rotated ? 270 : 0;
    stage.addChild(this);
    wallClock.once(DELAY, this, this.reveal);
  }

  private reveal(): void {
    this.lblBg.visible = this.loadAnim.visible = true;
    this.nextFrame();
    wallClock.loop(FRAME, this, this.nextFrame);
  }

  private nextFrame(): void {
    const pictures = loader.getRes<string[]>(LOADING_ANI) ?? [];
    this.loadAnim.skin = pictures[this.frame++ % pictures.length] ?? '';
  }
}
