import { TweentoManager } from '../../core/screens/TweentoManager';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { clock } from '../../engine/Clock';
import { loader } from '../../engine/Loader';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { GetNewCGUI } from '../ui/GetNewCGUI';

/** Longest wait for a picture, in milliseconds. A late picture shows when it is loaded. */
const PATIENCE = 5000;

/** Shows the pictures that the player has just won, one after the other. */
export class GetNewCG extends GetNewCGUI {
  static get Instance(): GetNewCG {
    return (GetNewCG.mInstance ??= new GetNewCG());
  }
  private static mInstance?: GetNewCG;

  private waiting: number[] = [];
  private onDone: (() => void) | undefined = undefined;

  constructor() {
    super('GetNewCG');
    this.lbl_mask.on('click', this, this.showNext);
  }

  init(onDone: () => void, cgIds: readonly number[]): void {
    this.waiting = [...cgIds];
    this.onDone = onDone;
    stage.addChild(this);
    this.main.alpha = 1;
    this.box_cg.alpha = 0;
    this.lbl_mask.mouseEnabled = false;
    clock.frameOnce(30, this, this.showNext);
  }

  private showNext(): void {
    const id = this.waiting.shift();
    this.lbl_mask.mouseEnabled = false;
    if (id === undefined) return this.end();
    SoundManager.playSound('pop_ups');
    this.lbl_name.text = StringUtil.UtilText(`cg_${id}`);
    const picture = ImageQuery.QueryCGImg(id);
    this.load(picture, { done: () => this.show(picture), patience: PATIENCE });
  }

  private show(picture: string): void {
    if (!this.displayed) return;
    this.img_cg.skin = picture;
    Object.assign(this.box_cg, { alpha: 0, scale: 2 });
    const done = () => (this.lbl_mask.mouseEnabled = true);
    Tween.to(this.box_cg, { alpha: 1, scaleX: 1, scaleY: 1 }, 500, { ease: 'strongIn', replace: true, done });
  }

  private end(): void {
    const { onDone } = this;
    this.onDone = undefined;
    onDone?.();
    TweentoManager.play(this.main, 'new_cg_end', () => this.removeSelf(), { delay: 500 });
  }

  protected override clearData(): void {
    super.clearData();
    for (const node of [this.main, this.box_cg]) Tween.clearAll(node);
    this.waiting = [];
    this.onDone = undefined;
    this.img_cg.skin = '';
    loader.clearTextureRes('res/ani/showReward.atlas');
  }
}
