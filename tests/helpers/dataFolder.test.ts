import { createCanvas } from '@napi-rs/canvas';
import { expect, test } from 'vitest';
import { sizeOfPicture } from './dataFolder';

const canvas = createCanvas(301, 47);
canvas.getContext('2d').fillRect(3, 3, 20, 20);
const opaque = createCanvas(301, 47);
opaque.getContext('2d').fillRect(0, 0, 301, 47);

test.each([
  ['PNG', canvas.toBuffer('image/png')],
  ['JPEG', canvas.toBuffer('image/jpeg')],
  ['WebP with a transparent ground', canvas.toBuffer('image/webp', 80)],
  ['plain WebP', opaque.toBuffer('image/webp', 80)],
  ['lossless WebP', canvas.toBuffer('image/webp', 100)],
])('the size of a %s is read from its header', (_kind, file) => {
  expect(sizeOfPicture(new Uint8Array(file).buffer)).toEqual({ width: 301, height: 47 });
});
