import { DOMAdapter, ImageSource, Texture, type TextureSource } from 'pixi.js';

/** The grey copies by the picture file of the originals. */
const twins = new WeakMap<TextureSource, Map<Texture, Texture>>();

/** Returns a grey copy of a picture, which is made once. Many grey pictures are then drawn as fast as coloured ones. */
export function grayCopy(texture: Texture): Texture {
  const { source } = texture;
  const known = twins.get(source)?.get(texture);
  if (known) return known;
  const resource = source.resource as CanvasImageSource | undefined;
  if (!resource) return texture; // in tests there is nothing to draw
  const { frame, orig, trim } = texture;
  const twin = new Texture({ source: new ImageSource({ resource: withoutColours(resource, frame) }), orig, ...(trim && { trim }) });
  const family = twins.get(source);
  if (family) family.set(texture, twin);
  else twins.set(source, new Map([[texture, twin]]));
  return twin;
}

/** Frees the grey copies of a picture file at once. The renderer alone would keep them for another minute. */
export function freeGrayCopies(source: TextureSource): void {
  for (const twin of twins.get(source)?.values() ?? []) twin.source.unload();
  twins.delete(source);
}

function withoutColours(image: CanvasImageSource, { x, y, width, height }: Texture['frame']): HTMLCanvasElement {
  const canvas = DOMAdapter.get().createCanvas(width, height) as HTMLCanvasElement;
  const pen = canvas.getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(image, x, y, width, height, 0, 0, width, height);
  const pixels = pen.getImageData(0, 0, width, height);
  const { data } = pixels;
  for (let i = 0; i < data.length; i += 4) data[i] = data[i + 1] = data[i + 2] = 0.3 * data[i]! + 0.59 * data[i + 1]! + 0.11 * data[i + 2]!;
  pen.putImageData(pixels, 0, 0);
  return canvas;
}
