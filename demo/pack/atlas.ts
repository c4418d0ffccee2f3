/** Many small pictures on one large one, with a table that says where each of them lies. */
import { newPen, type Pen, type Picture } from '../draw/canvas';

interface Frame {
  frame: { x: number; y: number; w: number; h: number };
  trim: { x: number; y: number };
  size: { w: number; h: number };
}

export interface Atlas {
  meta: { image: string; prefix: string };
  frames: Record<string, Frame>;
}

const largest = 2048;
/** Each picture is surrounded by its own edge pixels, so that no neighbour shines in when it is stretched or moved by half a pixel. */
const edge = 2;

export function packAtlas(pictures: ReadonlyMap<string, Picture>): { sheet: Picture; places: Map<string, [x: number, y: number]> } {
  const byHeight = [...pictures].toSorted(([, a], [, b]) => b.height - a.height || b.width - a.width);
  const area = byHeight.reduce((sum, [, { width, height }]) => sum + (width + 2 * edge) * (height + 2 * edge), 0);
  const widest = Math.max(...byHeight.map(([, { width }]) => width + 2 * edge));
  const sheetWidth = Math.min(largest, Math.max(widest, Math.ceil(Math.sqrt(area) * 1.05)));

  const places = new Map<string, [number, number]>();
  const shelves: { top: number; height: number; used: number }[] = [];
  let bottom = 0;
  for (const [name, picture] of byHeight) {
    const [width, height] = [picture.width + 2 * edge, picture.height + 2 * edge];
    let shelf = shelves.find(({ used }) => used + width <= sheetWidth);
    if (!shelf) {
      shelves.push((shelf = { top: bottom, height, used: 0 }));
      bottom += height;
    }
    places.set(name, [shelf.used + edge, shelf.top + edge]);
    shelf.used += width;
  }
  if (widest > largest || bottom > largest) throw new Error(`these pictures need ${sheetWidth} x ${bottom} points, more than ${largest}`);

  const pen = newPen(sheetWidth, bottom);
  pen.imageSmoothingEnabled = false;
  for (const [name, [x, y]] of places) drawWithEdges(pen, pictures.get(name)!, x, y);
  return { sheet: pen.canvas, places };
}

function drawWithEdges(pen: Pen, picture: Picture, x: number, y: number): void {
  const { width, height } = picture;
  const across = [
    [0, 1, x - edge, edge],
    [0, width, x, width],
    [width - 1, 1, x + width, edge],
  ] as const;
  const down = [
    [0, 1, y - edge, edge],
    [0, height, y, height],
    [height - 1, 1, y + height, edge],
  ] as const;
  for (const [fromX, fromWidth, toX, toWidth] of across)
    for (const [fromY, fromHeight, toY, toHeight] of down)
      pen.drawImage(picture, fromX, fromY, fromWidth, fromHeight, toX, toY, toWidth, toHeight);
}

export function atlasTable(
  image: string,
  prefix: string,
  pictures: ReadonlyMap<string, Picture>,
  places: ReadonlyMap<string, [number, number]>,
): Atlas {
  const frames: Record<string, Frame> = {};
  for (const [name, { width: w, height: h }] of pictures) {
    const [x, y] = places.get(name)!;
    frames[name] = { frame: { x, y, w, h }, trim: { x: 0, y: 0 }, size: { w, h } };
  }
  return { meta: { image, prefix }, frames };
}
