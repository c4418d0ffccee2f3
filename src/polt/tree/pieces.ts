/** The pictures and texts of the choice trees, as nodes of a scene tree. */
import { middle, type NodeDef } from '../../engine/view';

export interface Place {
  x: number;
  y: number;
}

export type Picture = Extract<NodeDef, { type: 'Image' }>;
export type Text = Extract<NodeDef, { type: 'Label' }>;

/** Each kind of piece has a dark and a light picture. */
const kinds = {
  line: { dark: 'poltTreeMap/drak_line.png', light: 'poltTreeMap/liang_line.png', sizeGrid: '2,10,2,10' },
  bend: { dark: 'poltTreeMap/dark_zhijiao.png', light: 'poltTreeMap/light_zhijiao.png', sizeGrid: '22,12,19,23' },
  plate: { dark: 'poltTreeMap/dark_title_bg.png', light: 'poltTreeMap/light_title_bg.png', sizeGrid: '0,80,0,59' },
  point: { dark: 'poltTreeMap/dark_point.png', light: 'poltTreeMap/light_point.png', sizeGrid: '' },
} as const;
const startSkin = 'poltTreeMap/pass_light.png';
export const badEndSkin = 'poltTreeMap/achievenment_bg.png';

export const treePictures: readonly string[] = [startSkin, badEndSkin, ...Object.values(kinds).flatMap(({ dark, light }) => [dark, light])];

/** The path of a piece's dark or light picture, given the path of either. */
export function skinOf(current: string, isLight: boolean): string {
  const kind = Object.values(kinds).find(({ dark, light }) => dark === current || light === current);
  return kind ? kind[isLight ? 'light' : 'dark'] : current;
}

/** Light lines lie above dark ones, plates and points above all lines. */
export const layers = { dark: 0, light: 1, plate: 2, text: 3 } as const;

/** Distance of a line from the edges of its picture. */
const INSET = 9;
const LINE_WIDTH = 4;
/** Points that a line reaches into the picture of a plate, as the plates have pointed ends. */
const LAP = 10;
/** Horizontal distance from a question to its answers. */
const BEND = 41;

/** Measures of a start button. The main line ends at `from` and goes on at `to`. Another line can reach the button from below. */
export const START = { width: 166, height: 134, line: 84, from: 10, to: 145, below: 45 } as const;

/** Whether two places have the same height. Neighbouring sections differ by a few points. */
export const isLevel = (from: Place, to: Place): boolean => Math.abs(from.y - to.y) < 10;

/** A piece with a name is dark until the player has chosen its answer. The main line has no names and is light. */
function picture(kind: keyof typeof kinds, { x, y }: Place, [width, height]: readonly [number, number], name = ''): Picture {
  const { dark, light, sizeGrid } = kinds[kind];
  const layer = kind === 'plate' || kind === 'point' ? 'plate' : name ? 'dark' : 'light';
  return { type: 'Image', name, skin: name ? dark : light, sizeGrid, zOrder: layers[layer], x, y, width, height };
}

export const level = ({ x, y }: Place, toX: number, name?: string): Picture =>
  picture('line', { x, y: y - INSET }, [toX - x, 2 * INSET], name);

export const upright = ({ x, y }: Place, toY: number, name?: string): Picture => ({
  ...picture('line', { x: x + INSET, y: Math.min(y, toY) }, [Math.abs(toY - y), 2 * INSET], name),
  rotation: 90,
});

/** A bend that fills the rectangle between its two ends. Its picture leads up from the lower left, then to the right. */
function bend(rotation: 0 | 90 | 180 | 270, from: Place, to: Place, name?: string): Picture {
  const [width, height] = [to.x - from.x, Math.abs(to.y - from.y) + 2 * INSET];
  const centre = { x: from.x + width / 2, y: (from.y + to.y) / 2 };
  return { ...picture('bend', centre, rotation % 180 ? [height, width] : [width, height], name), ...middle, rotation };
}

/** The line from a question to an answer above, beside or below it. */
export function toAnswer(question: Place, height: number, name: string): { piece: Picture; end: Place } {
  const end = { x: question.x + BEND, y: height };
  if (isLevel(question, end)) return { piece: level({ x: question.x, y: height }, end.x, name), end };
  return { piece: bend(height < question.y ? 0 : 270, { x: question.x - INSET, y: question.y }, end, name), end };
}

/** The line from the end of an answer to a place beside, above or below it. */
export function fromAnswer(end: Place, to: Place, name?: string): Picture {
  if (isLevel(end, to)) return level(end, to.x, name);
  if (end.x === to.x) return upright(end, to.y, name);
  // The bend ends at the middle of the line that leads on, so that a light bend doesn't stick out on its other side.
  const inset = INSET - LINE_WIDTH / 2;
  const isAbove = end.y < to.y;
  return bend(isAbove ? 90 : 180, end, { x: to.x + INSET, y: to.y + (isAbove ? -inset : inset) }, name);
}

export const point = ({ x, y }: Place, name?: string): Picture => picture('point', { x: x - 17, y: y - 17 }, [34, 34], name);

/** A plate with its text. The next line begins at `end`. */
export function plate({ x, y }: Place, width: number, label: string, name?: string): { piece: Picture; text: Text; end: Place } {
  const corner = { x: x - LAP, y: y - 23 };
  return {
    piece: picture('plate', corner, [width, 46], name),
    text: text(label, { x: corner.x + 55, y: corner.y + 7 }, width - 77),
    end: { x: corner.x + width - LAP, y },
  };
}

/** The start button of a section, with the number and the name of the section. */
export function startButton({ x, y }: Place, section: string, index: number): { piece: Picture; texts: Text[] } {
  const { width, height } = START;
  return {
    piece: {
      type: 'Image',
      runtime: 'runTime/ImageRunTime',
      name: `img_start_${section}`,
      skin: startSkin,
      zOrder: layers.plate,
      ...middle,
      x: x + width / 2,
      y: y + height / 2,
      width,
      height,
    },
    texts: [
      { ...text(`detail_polt_index_${index}`, { x: x + 33, y: y + 33 }, 100), fontSize: 20, align: 'center' },
      { ...text(`lbl_start_${section}`, { x: x + 19, y: y + 64 }, 128), align: 'center' },
    ],
  };
}

/** One line of text, which becomes smaller when it is too long. The screen sets the text by the name of the label. */
const text = (name: string, { x, y }: Place, width: number): Text => ({
  type: 'Label',
  name,
  font: 'sy',
  fontSize: 24,
  color: '#eff0ff',
  valign: 'middle',
  overflow: 'shrink',
  x,
  y,
  width,
  height: 32,
});
