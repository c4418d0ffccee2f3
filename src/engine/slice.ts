import { Rectangle, Texture } from 'pixi.js';

/** The slices of each texture, shared by all controls. */
const known = new WeakMap<Texture, Map<string, Texture>>();

/** Returns a rectangle of a picture as a texture. Edges that the atlas has trimmed off stay transparent. */
export function slice(texture: Texture, [x, y, width, height]: readonly [number, number, number, number]): Texture {
  let slices = known.get(texture);
  if (!slices) known.set(texture, (slices = new Map()));
  const key = `${x},${y},${width},${height}`;
  const found = slices.get(key);
  if (found) return found;
  const { source, frame } = texture;
  const trim = (texture.trim as Rectangle | undefined) ?? new Rectangle(0, 0, frame.width, frame.height);
  const left = Math.max(x, trim.x);
  const top = Math.max(y, trim.y);
  const seen = new Rectangle(
    left - x,
    top - y,
    Math.max(0, Math.min(x + width, trim.right) - left),
    Math.max(0, Math.min(y + height, trim.bottom) - top),
  );
  const made = new Texture({
    source,
    frame: new Rectangle(frame.x + left - trim.x, frame.y + top - trim.y, seen.width, seen.height),
    orig: new Rectangle(0, 0, width, height),
    trim: seen,
  });
  slices.set(key, made);
  return made;
}

/** Returns one of `count` equal parts that lie one below the other in a picture. */
export function stripe(texture: Texture, index: number, count: number): Texture {
  const { width, height } = texture.orig;
  const part = height / count;
  return count === 1 ? texture : slice(texture, [0, index * part, width, part]);
}
