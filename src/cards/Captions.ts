import type { Caption } from '../common/captions';
import { clock } from '../engine/Clock';
import { Label } from '../engine/Label';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';

const LINE = 50;
/** Opacity of a line by its distance from the current one. */
const OPACITIES = [1, 0.67, 0.34];

/** Captions that scroll up line by line. Two lines above and below the current one are visible. */
export class Captions {
  private lines: readonly Caption[] = [];
  private labels: readonly Label[] = [];

  constructor(private readonly box: Node) {}

  show(lines: readonly Caption[]): void {
    this.clear();
    this.lines = lines;
    this.labels = lines.map(({ txt }, i) => {
      const label = this.box.addChild(new Label());
      Object.assign(label, { text: txt, fontSize: 21, align: 'center', valign: 'middle', width: 456, height: LINE, y: 100 + LINE * i });
      return label;
    });
    this.showPoltContent(0);
  }

  clear(): void {
    clock.clearAll(this);
    for (const label of this.labels) label.destroy();
    this.lines = this.labels = [];
  }

  private showPoltContent(current: number): void {
    const line = this.lines[current];
    if (!line) return;
    this.refreshLysics(current);
    clock.once(line.time, this, this.showPoltContent, current + 1);
  }

  private refreshLysics(current: number): void {
    for (const [i, label] of this.labels.entries()) {
      label.color = i === current ? '#e4c99c' : '#454754';
      label.alpha = OPACITIES[Math.abs(i - current)] ?? 0;
      Tween.to(label, { y: 100 + LINE * (i - current - 1) }, 200, { replace: true });
    }
  }
}
