import { stage, type Stage } from '../../src/engine/Stage';

/** A finger on the stage. It reports what a browser reports: each touch has a new number, and a lifted finger leaves the page. */
export class Finger {
  private static touches = 0;
  private id = 0;

  constructor(private readonly touched: Stage = stage) {}

  down(x: number, y: number): void {
    this.id = ++Finger.touches;
    this.touched.pointers.down(x, y, this.id);
  }

  move(x: number, y: number): void {
    this.touched.pointers.move(x, y, this.id);
  }

  up(x: number, y: number): void {
    this.touched.pointers.up(x, y, this.id);
    this.cancel();
  }

  /** Ends the touch as a call or a gesture of the phone does. */
  cancel(): void {
    this.touched.pointers.cancel(this.id);
  }

  tap(x: number, y: number): void {
    this.down(x, y);
    this.up(x, y);
  }
}

/** The finger that plays. A test that needs more fingers creates them. */
export const finger = new Finger();
