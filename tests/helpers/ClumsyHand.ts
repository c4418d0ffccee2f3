import type { Node, Point } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import type { Game } from '../play';
import { Finger } from './Finger';
import type { PlayerInput } from './PlayerBot';

/** Taps like a player on a bus: some taps tremble, last long, end outside of the stage, come with a second finger or are cancelled by the phone. */
export class ClumsyHand implements PlayerInput {
  private readonly finger = new Finger();
  private readonly second = new Finger();
  /** Ends a touch that lasts until the next one. */
  private end = (): void => {};

  constructor(
    private readonly game: Game,
    private readonly random: () => number,
  ) {}

  /** Returns what was unusual about the tap, as the end of a sentence. */
  tapAt(x: number, y: number): string {
    this.lift();
    const { finger, second, random } = this;
    const chance = random();
    finger.down(x, y);
    if (chance < 0.05) {
      finger.move(-50, y);
      finger.up(-50, y);
      return ' and off the stage';
    }
    if (chance < 0.1) {
      this.end = () => finger.cancel();
      return ' until a call comes';
    }
    if (chance < 0.15) {
      this.end = () => finger.up(x, y);
      return ' for long';
    }
    if (chance < 0.2) {
      second.down(random() * stage.width, random() * stage.height);
      this.end = () => second.up(x, y);
      finger.up(x, y);
      return ' with a second finger';
    }
    if (chance < 0.4) finger.move(x + 10 * random(), y + 10 * random());
    finger.up(x, y);
    return '';
  }

  drag(node: Node, by: Partial<Point>): Promise<void> {
    this.lift();
    return this.game.drag(node, by);
  }

  run(ms: number): Promise<void> {
    return this.game.run(ms);
  }

  lift(): void {
    this.end();
    this.end = () => {};
  }
}
