/** Sizes, positions and texts of the benchmark's scene, which both pages show. */
import { Texture } from 'pixi.js';

declare global {
  /** Moves the scene by one step and draws a frame. */
  var drawFrame: () => void;
  /** Draws a frame of a line that appears letter by letter over a picture, as in a story. */
  var drawTyping: () => void;
  var framesDrawn: () => number;
  /** Creates and destroys views of 50 nodes. Returns the average time in milliseconds. */
  var buildViews: (count: number) => number;
}

export const WIDTH = 1560;
export const HEIGHT = 720;
/** Low, as the benchmark measures the scripts and not the graphics card. */
export const RESOLUTION = 0.5;
export const IMAGES = 300;
export const MASKS = 3;
export const ROWS = 1000;
export const ROW_HEIGHT = 60;
export const LIST = { x: 1200, y: 60, width: 320, height: 600 };
export const TEXTS = Array.from({ length: 20 }, (_, i) => `第${i + 1}章 月光下的约定`);

export const xAt = (image: number, frame: number): number => 550 + 500 * Math.sin(frame / 90 + image);
export const yAt = (image: number, frame: number): number => 340 + 300 * Math.cos(frame / 70 + image * 1.7);
export const scrollAt = (frame: number): number => (frame * 5) % (ROWS * ROW_HEIGHT - LIST.height);
export const rowText = (row: number): string => `信件 ${row}`;

export const LINE = '七年前她出门，绿围巾都忘了戴。她说：“我去买猫粮。”那时候，你们家没有猫。';
/** The number of visible letters in a frame. */
export const lettersAt = (frame: number): number => Math.floor(frame / 2) % (LINE.length + 1);

/** A round spot with a soft edge. The masks use it too. */
export function spot(size: number, colour: string): Texture {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = size;
  const pen = canvas.getContext('2d')!;
  const fill = pen.createRadialGradient(size / 2, size / 2, size / 4, size / 2, size / 2, size / 2);
  fill.addColorStop(0, colour);
  fill.addColorStop(1, 'transparent');
  pen.fillStyle = fill;
  pen.fillRect(0, 0, size, size);
  return Texture.from(canvas);
}
