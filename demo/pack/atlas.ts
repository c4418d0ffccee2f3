/** Packs many small pictures on one large sheet, with a table of their positions. */
import { newPen, type Pen, type Picture } from '../draw/canvas';

interface Frame {
  frame: { x: number; y: number; w: number; h: number };
  trim: { x: number; y: number };
  size: { w: number; h: number };
}

interface Atlas {
  meta: { image: string; prefix: string };
  frames: Record<string, Frame>;
}

const largest = 2048;
/** Width of the border round each picture. It repeats the edge pixels, so that no neighbour bleeds in when a picture is scaled. */
const edge = 2;

type Box = readonly [x: number, y: number, width: number, height: number];

interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

export function packAtlas(pictures: ReadonlyMap<string, Picture>): { sheet: Picture; places: Map<string, Place> } {
  const names = [...pictures.keys()].toSorted((a, b) => pictures.get(b)!.height - pictures.get(a)!.height);
  const sizes = names.map((name): [number, number] => [pictures.get(name)!.width + 2 * edge, pictures.get(name)!.height + 2 * edge]);
  const area = sizes.reduce((sum, [width, height]) => sum + width * height, 0);
  const widest = Math.max(...sizes.map(([width]) => width));
  const widths = [1, 1.15, 1.4].map(room => Math.min(largest, Math.max(widest, Math.ceil(Math.sqrt(area) * room))));
  const [best] = [...widths, largest]
    .flatMap(width => layOut(sizes, width) ?? [])
    .toSorted((a, b) => a.width * a.height - b.width * b.height);
  if (!best) throw new Error(`these pictures do not fit on ${largest} x ${largest} points`);

  const pen = newPen(best.width, best.height);
  pen.imageSmoothingEnabled = false;
  const places = new Map<string, Place>();
  best.corners.forEach(([left, top], i) => {
    const [x, y] = [left + edge, top + edge];
    const { width, height } = pictures.get(names[i]!)!;
    places.set(names[i]!, { x, y, width, height });
    drawWithEdges(pen, pictures.get(names[i]!)!, x, y);
  });
  return { sheet: pen.canvas, places };
}

/** Places each picture in the highest free corner. `free` holds the largest free rectangles, which may overlap. */
function layOut(
  sizes: readonly [number, number][],
  sheetWidth: number,
): { width: number; height: number; corners: [number, number][] } | undefined {
  let free: Box[] = [[0, 0, sheetWidth, largest]];
  let bottom = 0;
  const corners: [number, number][] = [];
  for (const [width, height] of sizes) {
    const [room] = free.filter(([, , wide, high]) => wide >= width && high >= height).toSorted((a, b) => a[1] - b[1] || a[0] - b[0]);
    if (!room) return undefined;
    const taken: Box = [room[0], room[1], width, height];
    free = free.flatMap(box => around(taken, box));
    free = free.filter((box, i) => !free.some((other, k) => k !== i && holds(other, box) && (k < i || !holds(box, other))));
    corners.push([taken[0], taken[1]]);
    bottom = Math.max(bottom, taken[1] + height);
  }
  return { width: sheetWidth, height: bottom, corners };
}

const holds = ([x, y, width, height]: Box, [u, v, wide, high]: Box): boolean =>
  u >= x && v >= y && u + wide <= x + width && v + high <= y + height;

/** Splits a free rectangle into the parts above, below, left and right of the taken one. */
function around([x, y, width, height]: Box, box: Box): Box[] {
  const [u, v, wide, high] = box;
  const [right, bottom] = [u + wide, v + high];
  if (x >= right || y >= bottom || x + width <= u || y + height <= v) return [box];
  const rest: Box[] = [
    [u, v, wide, y - v],
    [u, y + height, wide, bottom - y - height],
    [u, v, x - u, high],
    [x + width, v, right - x - width, high],
  ];
  return rest.filter(([, , w, h]) => w > 0 && h > 0);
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

export function atlasTable(image: string, prefix: string, places: ReadonlyMap<string, Place>): Atlas {
  const frames: Record<string, Frame> = {};
  for (const [name, { x, y, width: w, height: h }] of places) {
    frames[name] = { frame: { x, y, w, h }, trim: { x: 0, y: 0 }, size: { w, h } };
  }
  return { meta: { image, prefix }, frames };
}
