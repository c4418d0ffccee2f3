import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { touchTatterUI } from '../ui/gesturesUI';

/** A rag that floats in the air until the player touches it. */
export class TouchTatter extends touchTatterUI {
  protected override readonly hintDelay = 4000;

  init(callback: SceneContext['callback']): void {
    this.begin(callback);
    stage.pointers.taps.awaitPause(this);
    this.addevent('tatter');
    this.yMethod(this.tatter);
    this.tatter.on('click', this, this.touch);
  }

  private touch(): void {
    this.disable(this.tatter);
    this.finish();
  }

  private yMethod(thing: Node): void {
    const sink = (): void => void Tween.to(thing, { y: thing.y + 20 }, 1500, { ease: 'sineInOut', done: () => this.yMethod(thing) });
    Tween.to(thing, { y: thing.y - 20 }, 1500, { ease: 'sineInOut', done: sink });
  }
}

export const rows: ActiveRows = {
  TOUCHTATTER: { files: 'res/image/hudong/tatter.png', start: ({ callback }) => new TouchTatter().init(callback) },
};
