import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import type { cat_mainUI } from './ui/cat_mainUI';

/** Number of strokes until the cat purrs, and frames for each stroke. */
const STROKES = 100;
const STROKE = 2;
/** Frames after the purring in which the cat can't be petted. */
const PAUSE = 120;

/** Petting the cat, with a progress bar that fills meanwhile. */
export class Stroking {
  private strokes = 0;

  constructor(
    private readonly view: cat_mainUI,
    private readonly callbacks: { begin: () => void; end: () => void; purr: () => void },
  ) {}

  start(): void {
    const { sp_cat_mood, pro_cat } = this.view;
    this.strokes = pro_cat.value = 0;
    Object.assign(sp_cat_mood, { visible: true, alpha: 0 });
    Tween.to(sp_cat_mood, { alpha: 1 }, 300, { replace: true });
    clock.frameLoop(STROKE, this, this.stroke);
    this.callbacks.begin();
  }

  /** Ends the petting. Before the progress bar is full, petting has no effect. */
  stop(): void {
    if (!clock.has(this, this.stroke)) return;
    clock.clear(this, this.stroke);
    const { sp_cat_mood } = this.view;
    Tween.to(sp_cat_mood, { alpha: 0 }, 300, { replace: true, done: () => (sp_cat_mood.visible = false) });
    this.callbacks.end();
  }

  clear(): void {
    clock.clearAll(this);
    Tween.clearAll(this.view.sp_cat_mood);
    this.view.sp_cat_mood.visible = false;
    this.takeTaps(true);
  }

  private stroke(): void {
    this.view.pro_cat.value = ++this.strokes / STROKES;
    if (this.strokes < STROKES) return;
    this.stop();
    this.takeTaps(false);
    clock.frameOnce(PAUSE, this, this.takeTaps, true);
    this.callbacks.purr();
  }

  private takeTaps(on: boolean): void {
    this.view.lbl_cat_touch.disabled = !on; // a disabled area still catches taps, which would otherwise zoom out
  }
}
