import { DOMAdapter, ImageSource, Texture } from 'pixi.js';

export type Rectangle = readonly [x: number, y: number, width: number, height: number];
export type Circle = readonly [x: number, y: number, radius: number];

/** A shape of a drawing, with the rectangle that it needs. */
export interface Shape {
  readonly area: Rectangle;
  /** Whether the shape is a rectangle of one colour, for which one pixel is enough. */
  readonly plain: boolean;
  paint(pen: CanvasRenderingContext2D): void;
}

/** Pixels per point. Round edges stay smooth when the node is enlarged. */
const PIXELS_PER_POINT = 2;

/** The rectangle around all shapes. */
export function boundsOf(shapes: readonly Shape[]): Rectangle {
  const [x, y] = [Math.min(...shapes.map(({ area }) => area[0])), Math.min(...shapes.map(({ area }) => area[1]))];
  const right = Math.max(...shapes.map(({ area }) => area[0] + area[2]));
  return [x, y, right - x, Math.max(...shapes.map(({ area }) => area[1] + area[3])) - y];
}

/** A canvas as a texture. The canvas is reused while the size stays the same, as animated shapes are drawn in every frame. */
export class CanvasTexture {
  private texture: Texture | undefined = undefined;

  paint(shapes: readonly Shape[], [x, y, width, height]: Rectangle): Texture {
    const plain = shapes.length === 1 && shapes[0]!.plain;
    const wide = plain ? 1 : Math.ceil(width * PIXELS_PER_POINT);
    const high = plain ? 1 : Math.ceil(height * PIXELS_PER_POINT);
    const texture = this.sheet(wide, high);
    const pen = (texture.source.resource as HTMLCanvasElement).getContext('2d')!;
    pen.setTransform(1, 0, 0, 1, 0, 0);
    pen.clearRect(0, 0, wide, high);
    pen.setTransform(wide / width, 0, 0, high / height, (-x * wide) / width, (-y * high) / height);
    for (const shape of shapes) shape.paint(pen);
    texture.source.update();
    return texture;
  }

  free(): void {
    this.texture?.destroy(true);
    this.texture = undefined;
  }

  private sheet(width: number, height: number): Texture {
    if (this.texture?.width === width && this.texture.height === height) return this.texture;
    this.free();
    const resource = DOMAdapter.get().createCanvas(width, height) as HTMLCanvasElement;
    return (this.texture = new Texture({ source: new ImageSource({ resource }) }));
  }
}
