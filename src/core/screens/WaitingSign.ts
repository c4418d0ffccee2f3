import { wallClock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { loader } from '../../engine/Loader';
import { Box } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { everywhere, inTheMiddle } from '../../engine/view';
import { CommonParams } from '../CommonParams';
import { LayerOrder } from '../ids/LayerOrder';

/** Milliseconds before the sign appears. A quick answer would make it flicker. */
const DELAY = 800;
const FRAME = 100;
/** The frames of the sign. */
export const LOADING_ANI = 'animationUI/loading.ani';

/** Blocks taps while the player waits, and shows a sign when the wait is long. */
export class WaitingSign extends Box {
  private readonly lblBg = new Label();
  private readonly loadAnim = new Image();
  private frame = 0;

  constructor() {
    super();
    Object.assign(this, { name: 'LOADING', zOrder: LayerOrder.LOADING, mouseEnabled: true, ...everywhere });
    Object.assign(this.lblBg, { bgColor: '#000000', alpha: 0.5, ...everywhere });
    Object.assign(this.loadAnim, inTheMiddle);
    this.addChild(this.lblBg);
    this.addChild(this.loadAnim);
    this.on('removed', this, () => wallClock.clearAll(this));
  }

  open(): void {
    if (this.parent) return;
    this.lblBg.visible = this.loadAnim.visible = false;
    this.loadAnim.rotation = CommonParams.inPhone ? 270 : 0; // the in-game phone is held upright
    stage.addChild(this);
    wallClock.once(DELAY, this, this.reveal);
  }

  private reveal(): void {
    this.nextFrame();
    wallClock.loop(FRAME, this, this.nextFrame);
  }

  /** Of several signs on the stage only the oldest one shows: two shades would make the stage darker. */
  private nextFrame(): void {
    this.lblBg.visible = this.loadAnim.visible = this === stage.children.find(child => child instanceof WaitingSign);
    const pictures = loader.getRes<string[]>(LOADING_ANI) ?? [];
    this.loadAnim.skin = pictures[this.frame++ % pictures.length] ?? '';
  }
}
