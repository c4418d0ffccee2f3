import { clock, wallClock } from '../engine/Clock';
import { loader } from '../engine/Loader';
import type { Stage } from '../engine/Stage';
import { textures } from '../engine/textures';
import { Tween } from '../engine/Tween';

const SECOND = 1000;

/** Shows frame rate and memory use in the corner, for developers. An HTML element, as a label on the stage would cause redraws itself. */
export class Statistics {
  private readonly element = document.createElement('pre');
  private drawn = 0;
  private frames = 0;
  private script = 0;

  constructor(
    private readonly stage: Stage,
    /** Whether timers, tweens and the loaded files are shown too. */
    private readonly all: boolean,
  ) {
    this.element.id = 'statistics';
    this.element.style.cssText =
      'position:absolute;left:0;top:0;margin:0;padding:2px 6px;font:11px/1.4 monospace;color:#cbc0fb;background:#0006;pointer-events:none';
    stage.overlay?.append(this.element);
    stage.onFrame = scriptMs => {
      this.frames++;
      this.script += scriptMs;
    };
    wallClock.loop(SECOND, this, this.show);
  }

  private show(): void {
    const { framesDrawn } = this.stage;
    const lines = [
      `${this.frames} fps, ${framesDrawn - this.drawn} drawn, ${(this.script / Math.max(1, this.frames)).toFixed(1)} ms`,
      `pictures ${(textures.bytes / 1024 / 1024).toFixed(0)} MB`,
    ];
    if (this.all) lines.push(`timers ${clock.count}, tweens ${Tween.count}`, ...loader.heldPaths);
    this.element.textContent = lines.join('\n');
    this.drawn = framesDrawn;
    this.frames = this.script = 0;
  }
}
