import { middle } from '../../engine/Pins';
import { StringUtil } from '../../core/tables/StringUtil';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { Box } from '../../engine/Node';

/** A picture that is lit when the player has passed it. */
export interface Piece {
  image: Image;
  dark: string;
  lit: string;
}

export interface Place {
  x: number;
  y: number;
}

interface Kind {
  dark: string;
  lit: string;
  sizeGrid: string;
}

const skin = (name: string): string => `poltTreeMap/${name}.png`;
const line: Kind = { dark: skin('drak_line'), lit: skin('liang_line'), sizeGrid: '2,10,2,10' };
const bend: Kind = { dark: skin('dark_zhijiao'), lit: skin('light_zhijiao'), sizeGrid: '22,12,19,23' };
const plate: Kind = { dark: skin('dark_title_bg'), lit: skin('light_title_bg'), sizeGrid: '0,80,0,59' };
const point: Kind = { dark: skin('dark_point'), lit: skin('light_point'), sizeGrid: '' };
/** Endings of the names of an answer's lines and plates. */
const ENDINGS = ['', '_ex', '_ex_1', '_ex_2'] as const;
const passed = skin('pass_light');
const badEnd = skin('achievenment_bg');

export const treePictures: readonly string[] = [passed, badEnd, ...[line, bend, plate, point].flatMap(({ dark, lit }) => [dark, lit])];

/** Points by which lines overlap the faded edges of the text plates, and distance of a line from the edge of its own picture. */
export const LAP = 10;
export const INSET = 9;
/** Horizontal distance from a junction to the plate of an answer. */
export const BEND = 60;
/** Measures of a start button from its left edge and from the main line: its middle, its lower edge, and how far its top lies above. */
export const MARKER = { middle: 83, below: 52, line: 84 } as const;

/** Z-orders: chosen lines lie above the others, plates above all lines. */
const order = { dark: 0, lit: 1, plate: 2, text: 3 } as const;

/** Rotation of a bend: from a junction up or down to an answer, or from above or below back to the main line. */
const turns = { rising: 0, fromAbove: 90, fromBelow: 180, falling: 270 } as const;

/** Name of the line that leads to two of four answers: 0 is the line to the first pair, 1 that to the second. */
export const stemOf = (question: string, half: number): string => `img_${question.slice(0, -1)}${+question.at(-1)! * 2 - 1 + half}`;

/** Draws the lines, bends and plates of a tree. */
export class TreeSheet extends Box {
  private readonly named = new Map<string, Piece>();
  private readonly texts = new Map<string, Label>();
  /** The section that is drawn now, and its texts. */
  private box = new Box();
  private labels = new Box();

  protected openBox(number: number, { x, y }: Place): void {
    this.box = this.addChild(new Box());
    this.box.name = `section_${number}`;
    this.box.pos(x, y);
    this.labels = this.box.addChild(new Box());
    this.labels.name = `box_${number}`;
    this.labels.zOrder = order.text;
  }

  protected call(name: string, piece: Piece): void {
    piece.image.name = name;
    this.named.set(name, piece);
  }

  /** Names a line of an answer. */
  protected connect(id: string, piece: Piece): void {
    this.call(
      ENDINGS.map(ending => `img_${id}${ending}`).find(name => !this.named.has(name))!,
      piece,
    );
  }

  /** Lights everything that belongs to an answer. */
  protected lightAnswer(id: string, isLit: boolean): void {
    for (const ending of ENDINGS) {
      const label = this.texts.get(`lbl_${id}${ending}`);
      if (label) label.color = '#ffffff';
    }
    const find = (names: readonly string[]) => names.flatMap(name => this.named.get(name) ?? []);
    this.light(find([`img_point_${id}`, ...ENDINGS.flatMap(ending => [`img_${id}${ending}`, `img_title_bg_${id}${ending}`])]), isLit);
    if (!isLit) return;
    const half = +id.at(-1)! < 3 ? 0 : 1;
    for (const each of [1 - half, half]) this.light(find(['', '_ex'].map(ending => stemOf(id.slice(0, -1), each) + ending)), each === half);
  }

  protected light(pieces: readonly Piece[], isLit: boolean): void {
    for (const { image, lit, dark } of pieces) {
      image.skin = isLit ? lit : dark;
      if (image.zOrder < order.plate) image.zOrder = isLit ? order.lit : order.dark;
    }
  }

  /** Draws a line to the right, and moves `way`, the position for the next part of the tree, to the end of the line. */
  protected level(way: Place, length: number): Piece {
    const piece = this.lay(line, { x: way.x - LAP, y: way.y - INSET }, length + LAP, 2 * INSET);
    way.x += length;
    return piece;
  }

  protected upright({ x, y }: Place, toY: number): Piece {
    const piece = this.lay(line, { x: x + INSET, y: Math.min(y, toY) }, Math.abs(toY - y), 2 * INSET);
    piece.image.rotation = 90;
    return piece;
  }

  /** Draws the line from a junction to an answer above, beside or below it. */
  protected branchOff(from: Place, toY: number): Piece {
    if (from.y === toY) return this.lay(line, { x: from.x, y: toY - INSET }, BEND - INSET, 2 * INSET);
    return this.bent(toY < from.y ? 'rising' : 'falling', from.x - INSET, [from.y, toY], BEND);
  }

  /** Draws the line from the end of an answer back to the main line. */
  protected join(from: Place, to: Place): Piece {
    if (from.y === to.y) return this.level({ ...from }, to.x - from.x);
    if (from.x === to.x) return this.upright(from, to.y);
    return this.bent(from.y < to.y ? 'fromAbove' : 'fromBelow', from.x - LAP, [from.y, to.y], to.x - from.x + LAP + INSET);
  }

  protected junction({ x, y }: Place): Piece {
    const piece = this.lay(point, { x: x - 17, y: y - 17 }, 34, 34);
    piece.image.zOrder = order.plate;
    return piece;
  }

  /** Draws a text on its plate, and moves `way`, the position for the next part of the tree, to the end of the plate. */
  protected plate(way: Place, name: string, width: number, isBadEnd = false, key = name): Piece {
    const label = this.write(name, 0, way.y + 1, {}, key);
    const piece = this.lay(isBadEnd ? { ...plate, dark: badEnd, lit: badEnd } : plate, { x: way.x - LAP, y: way.y - 23 }, width, 46);
    piece.image.zOrder = order.plate;
    label.x = way.x - LAP - this.box.x + Math.min(55 + label.width / 2, width / 2 + 10);
    way.x += width - LAP;
    return piece;
  }

  /** Draws the start button of a section. */
  protected marker({ x, y }: Place, section: string): Image {
    const { image } = this.lay({ dark: passed, lit: passed, sizeGrid: '' }, { x: x + 83, y: y - MARKER.line + 67 }, 166, 134);
    image.name = `img_start_${section}`;
    image.anchorX = image.anchorY = 0.5;
    image.zOrder = order.plate;
    return image;
  }

  protected write(name: string, x: number, y: number, look: Partial<Pick<Label, 'fontSize' | 'color'>> = {}, key = name): Label {
    const label = this.labels.addChild(new Label());
    const text = StringUtil.UtilText(key);
    Object.assign(label, { name, font: 'sy', fontSize: 24, color: '#eff0ff', text, ...middle, ...look });
    label.pos(x - this.box.x, y - this.box.y);
    this.texts.set(name, label);
    return label;
  }

  /** Draws a bend that fills the rectangle between its two ends. */
  private bent(turn: keyof typeof turns, x: number, [fromY, toY]: [number, number], width: number): Piece {
    const height = Math.abs(fromY - toY) + 2 * INSET;
    const isLying = turns[turn] % 180 !== 0;
    const middle = { x: x + width / 2, y: (fromY + toY) / 2 };
    const piece = isLying ? this.lay(bend, middle, height, width) : this.lay(bend, middle, width, height);
    piece.image.anchorX = piece.image.anchorY = 0.5;
    piece.image.rotation = turns[turn];
    return piece;
  }

  private lay({ dark, lit, sizeGrid }: Kind, { x, y }: Place, width: number, height: number): Piece {
    const image = this.box.addChild(new Image());
    Object.assign(image, { skin: dark, sizeGrid });
    image.size(width, height);
    image.pos(x - this.box.x, y - this.box.y);
    return { image, dark, lit };
  }
}
