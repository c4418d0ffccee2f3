import { bitmapFontTextParser, bitmapFontXMLStringParser, type BitmapFontData, type Texture } from 'pixi.js';
import { files } from './files';
import { bitmapFonts, fontsChanged, type BitmapLetters } from './letters';
import { textures, type TextureUser } from './textures';

const BLANK = 10;

/** A font made of coloured pictures. The ".fnt" file says where each letter lies in the picture. */
class BitmapFont implements BitmapLetters, TextureUser {
  private sheet: Texture | undefined = undefined;

  constructor(
    private readonly name: string,
    private readonly map: BitmapFontData,
  ) {}

  textureReady(_path: string, texture: Texture | undefined): void {
    if (!texture) return;
    this.sheet = texture;
    bitmapFonts.set(this.name, this);
    fontsChanged();
  }

  widthOf(text: string, size: number): number {
    let width = 0;
    for (const letter of text) width += this.advanceOf(letter);
    return (width * size) / this.map.fontSize;
  }

  paint(pen: CanvasRenderingContext2D, text: string, { x, y, size }: { x: number; y: number; size: number }): void {
    const { chars, fontSize, lineHeight, baseLineOffset } = this.map;
    const { source, frame } = this.sheet!;
    const scale = size / fontSize;
    const top = y - (lineHeight - baseLineOffset) * scale;
    let left = x;
    for (const letter of text) {
      const { width, height, ...at } = chars[letter] ?? { width: 0, height: 0, x: 0, y: 0, xOffset: 0, yOffset: 0 };
      const place = [left + at.xOffset * scale, top + at.yOffset * scale, width * scale, height * scale] as const;
      if (width && height) pen.drawImage(source.resource as CanvasImageSource, frame.x + at.x, frame.y + at.y, width, height, ...place);
      left += this.advanceOf(letter) * scale;
    }
  }

  private advanceOf(letter: string): number {
    return letter === ' ' ? BLANK : (this.map.chars[letter]?.xAdvance ?? 0);
  }
}

/** Registers a font for labels. It can be used when its picture is loaded. `file` is the content of the ".fnt" file at `path`. */
export function addBitmapFont(name: string, { path, file }: { path: string; file: string }): void {
  const map = [bitmapFontTextParser, bitmapFontXMLStringParser].find(parser => parser.test(file))?.parse(file);
  const sheet = map?.pages[0]?.file;
  if (map && sheet) textures.use(path.slice(0, path.lastIndexOf('/') + 1) + sheet, new BitmapFont(name, map));
  else files.report(path, 'this is no bitmap font');
}
