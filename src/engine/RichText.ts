import { Image } from './Image';
import { Label, type LabelLook } from './Label';
import { readMarkup } from './markup';
import { Touch } from './Pointers';
import type { Piece } from './typeset';

/** A text with tags for colours, sizes, links and pictures, see `readMarkup`. Event: `link` with the address when a link is tapped. */
export class RichText extends Label {
  private readonly pictures: Image[] = [];

  constructor(text = '') {
    super();
    this.wordWrap = true;
    if (text) this.text = text;
  }

  override hear(type: string, ...args: unknown[]): void {
    super.hear(type, ...args);
    const [touch] = args;
    if (type !== 'click' || !(touch instanceof Touch)) return;
    const link = this.linkAt(touch);
    if (link !== undefined) this.event('link', link);
  }

  protected override changed(key: keyof LabelLook): void {
    if (key === 'text') this.renew();
    super.changed(key);
  }

  protected override piecesOf(text: string, size: number): Piece[] {
    const pieces = readMarkup(text, { ...this.look, size });
    const pictures = pieces.filter(piece => piece.picture);
    for (const [index, { picture }] of pictures.entries()) {
      const { width = 0, height = 0 } = this.pictures[index] ?? {};
      Object.assign(picture!, { width, height });
    }
    return pieces;
  }

  protected override outdate(): void {
    super.outdate();
    if (this.pictures.length) this.place();
  }

  private renew(): void {
    for (const picture of this.pictures.splice(0)) picture.destroy();
    const pieces = readMarkup(this.text, { ...this.look, size: this.fontSize });
    if (pieces.some(piece => piece.link !== undefined)) this.mouseEnabled ??= true;
    for (const { picture } of pieces) {
      if (!picture) continue;
      const image = this.addChild(new Image());
      if (picture.width) image.width = picture.width;
      if (picture.height) image.height = picture.height;
      image.on('loaded', this, this.pictureCame);
      image.skin = picture.path;
      this.pictures.push(image);
    }
  }

  private pictureCame(): void {
    this.outdate();
    this.contentResized();
  }

  /** Places the pictures in the gaps of the text. */
  private place(): void {
    const { corner, laidOut } = this;
    const pictures = this.pictures.values();
    for (const line of laidOut.lines) {
      for (const { piece, x } of line.units) {
        const picture = piece.picture && pictures.next().value;
        if (picture) picture.pos(corner.x + line.x + x, corner.y + line.y + line.height - picture.height);
      }
    }
  }

  private linkAt({ stageX, stageY }: Touch): string | undefined {
    const { corner, laidOut } = this;
    const at = this.globalToLocal({ x: stageX, y: stageY });
    const x = at.x - corner.x;
    const y = at.y - corner.y;
    const half = this.leading / 2; // the space between two lines belongs to both
    const line = laidOut.lines.find(line => y >= line.y - half && y < line.y + line.height + half);
    return line?.units.find(unit => x >= line.x + unit.x && x < line.x + unit.x + unit.width)?.piece.link;
  }
}
