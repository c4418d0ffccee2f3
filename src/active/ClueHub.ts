import type { ActiveId } from '../core/ids/ActiveId';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import type { SceneContext } from './ActiveLauncher';
import { LaterScene } from './LaterScene';

/** The branch of the story that follows when all clues have been seen. */
const END = 'result_end';

/**
 * Three clues to tap in the story's picture. Each clue leads into a branch of the story that returns here. After the last clue, a tap
 * anywhere continues the story.
 */
export class ClueHub extends LaterScene {
  /** The branch behind each clue, by the name of the clue's node. */
  protected readonly branches: Readonly<Record<string, string>> = {};
  protected readonly visit: ActiveId | undefined = undefined;
  /** The clues that the player has tapped. */
  private readonly choice_btn_name = new Set<string>();

  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, ...(this.visit && { activeId: this.visit }) });
    for (const name of Object.keys(this.branches)) this.child(name, true)!.once('click', this, this.look, name);
    this.child('lbl_end', true)!.once('click', this, () => this.finish(0, END));
  }

  protected override resume(context: SceneContext): void {
    super.resume(context);
    this.child('lbl_end', true)!.mouseEnabled = this.choice_btn_name.size === Object.keys(this.branches).length;
  }

  private look(name: string): void {
    const clue = this.child(name, true)!;
    this.mouseEnabled = false; // one clue at a time
    this.choice_btn_name.add(name);
    const seen = (): void => {
      clue.visible = false;
      this.pause(this.branches[name]);
    };
    Tween.to<Node>(clue, { alpha: 0 }, 500, { done: seen });
  }
}
