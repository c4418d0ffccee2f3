/** Icons from two open icon sets, see ICONS.md. */
import { Image } from '@napi-rs/canvas';
import { newPen, shadowed, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { tint } from '../../draw/layers';
import { gradient } from '../../draw/light';
import icons from '../../icons.json';
import { sketch } from './sketch';
import type { Recipe } from '../../pack/recipe';

export type Emoji = keyof typeof icons.emoji;
export type Glyph = keyof typeof icons.glyph;

const read = new Map<string, Image>();

function svg(body: string, side: number): Image {
  let image = read.get(body);
  if (!image) {
    image = new Image();
    image.src = Buffer.from(`<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 ${side} ${side}">${body}</svg>`);
    read.set(body, image);
  }
  return image;
}

/** Returns an icon that was drawn larger and then reduced. Drawn directly, stars, coins and rings would have ragged edges. */
function large(body: string, side: number, size: number): Picture {
  const drawn = size * (size > 130 ? 2 : 4);
  const pen = newPen(drawn, drawn);
  pen.drawImage(svg(body, side), 0, 0, drawn, drawn);
  return pen.canvas;
}

/** Draws a coloured icon. `x` and `y` are its middle. */
export function drawEmoji(pen: Pen, name: Emoji, x: number, y: number, size: number): void {
  pen.drawImage(large(icons.emoji[name], 32, size), x - size / 2, y - size / 2, size, size);
}

/** Draws an icon in one hue, with a gradient from top to bottom. `x` and `y` are its middle. */
export function drawGlyph(pen: Pen, name: Glyph, x: number, y: number, size: number, stops: readonly string[]): void {
  const glyph = large(icons.glyph[name], 512, size).getContext('2d');
  glyph.globalCompositeOperation = 'source-in';
  const { width, height } = glyph.canvas;
  glyph.fillStyle = gradient(glyph, [0, 0], [0, height], stops);
  glyph.fillRect(0, 0, width, height);
  pen.drawImage(glyph.canvas, x - size / 2, y - size / 2, size, size);
}

/** Draws a coloured icon with an outline and a violet shade, to match the goods that are drawn for this game (../../things). */
export function drawOutlined(pen: Pen, name: Emoji, x: number, y: number, size: number): void {
  const plain = large(icons.emoji[name], 32, size);
  const point = plain.width / size;
  const thick = Math.max(0.8, size * 0.015) * point;
  const side = plain.width + 4 * thick;

  const outlined = newPen(side, side);
  for (let turn = 0; turn < 16; turn++) {
    const angle = (turn * Math.PI) / 8;
    outlined.drawImage(plain, thick * (2 + Math.cos(angle)), thick * (2 + Math.sin(angle)));
  }
  shade(outlined.canvas, ['#544a80', '#342a60']);
  shade(plain, ['#ffffff', '#ffffff', '#a796da']);
  outlined.drawImage(plain, 2 * thick, 2 * thick);
  pen.drawImage(outlined.canvas, x - side / point / 2, y - side / point / 2, side / point, side / point);
}

/** Darkens a picture from the upper left to the lower right. */
function shade(picture: Picture, stops: readonly string[]): void {
  const { width } = picture;
  tint(picture, 'multiply', pen => {
    pen.fillStyle = gradient(pen, [width * 0.15, width * 0.1], [width * 0.85, width * 0.95], stops);
    pen.fillRect(0, 0, width, width);
  });
}

/** The icon of a good or a currency, with a small shadow for any background. */
export const icon = (name: Emoji, size: number): Recipe =>
  sketch(size, size, pen => {
    shadowed(pen, { color: faded('#1e1846', 0.55), blur: size * 0.07, down: size * 0.03 }, () =>
      drawOutlined(pen, name, size / 2, size * 0.49, size * 0.86),
    );
  });
