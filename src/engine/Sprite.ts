import { boundsOf, CanvasTexture, type Circle, type Shape, type Rectangle } from './CanvasTexture';
import { Image } from './Image';
import type { Picture } from './Picture';
import { preparations } from './redraw';

const TURN = Math.PI / 180;

/** An image that can be drawn on with shapes, also for use as a mask. Colours as in CSS: "#ffffff80" is half transparent. */
export class Sprite extends Image {
  private shapes: Shape[] = [];
  private stale = false;
  private readonly canvas = new CanvasTexture();

  /** Draws all shapes that were added since the last frame. */
  private readonly paint = (): void => {
    preparations.delete(this.paint);
    if (!this.stale) return;
    this.stale = false;
    const shapes = this.shapes.filter(({ area }) => area[2] > 0 && area[3] > 0);
    if (!shapes.length) return;
    const area = boundsOf(shapes);
    const [x, y, width, height] = area;
    (this.display as Picture).draw(this.canvas.paint(shapes, area), { width, height, corner: { x, y } });
  };

  constructor() {
    super();
    Object.assign(this.display, { paint: this.paint, changesOften: true } satisfies Partial<Picture>);
  }

  drawRect(area: Rectangle, color: string): this {
    const paint: Shape['paint'] = pen => {
      pen.fillStyle = color;
      pen.fillRect(...area);
    };
    return this.add(area, paint, true);
  }

  drawCircle(circle: Circle, color: string): this {
    return this.drawPie(circle, [0, 360], color);
  }

  /** Draws a sector between two angles, in degrees clockwise; 0 points to the right. */
  drawPie([x, y, radius]: Circle, [from, to]: readonly [from: number, to: number], color: string): this {
    return this.add([x - radius, y - radius, radius * 2, radius * 2], pen => {
      pen.beginPath();
      if (to - from < 360) pen.moveTo(x, y);
      pen.arc(x, y, radius, from * TURN, Math.max(from, to) * TURN);
      pen.fillStyle = color;
      pen.fill();
    });
  }

  /** Removes the drawing and the picture. */
  clear(): this {
    this.shapes = [];
    this.texture = undefined;
    this.contentResized();
    this.draw();
    return this;
  }

  override destroy(): void {
    super.destroy();
    this.canvas.free();
  }

  protected override contentWidth(): number {
    return this.shapes.length ? Math.max(...this.shapes.map(({ area }) => area[0] + area[2])) : super.contentWidth();
  }
  protected override contentHeight(): number {
    return this.shapes.length ? Math.max(...this.shapes.map(({ area }) => area[1] + area[3])) : super.contentHeight();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed && this.stale) preparations.add(this.paint);
    if (!displayed) preparations.delete(this.paint);
  }

  protected override draw(): void {
    if (!this.shapes.length) return super.draw();
    this.stale = true;
    if (this.displayed) preparations.add(this.paint);
    this.redraw();
  }

  private add(area: Rectangle, paint: Shape['paint'], plain = false): this {
    this.shapes.push({ area, paint, plain });
    this.contentResized();
    this.draw();
    return this;
  }
}
