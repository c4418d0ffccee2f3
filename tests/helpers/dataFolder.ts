import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { TextureSource } from 'pixi.js';
import { NoSuchFile, type Machine } from '../../src/engine/files';

/** Width and height of a PNG, JPEG or WebP, read from the head of the file. */
export function sizeOfPicture(buffer: ArrayBuffer): { width: number; height: number } {
  const bytes = new DataView(buffer);
  const at = (offset: number, length = 4) => String.fromCharCode(...new Uint8Array(buffer, offset, length));
  if (at(1, 3) === 'PNG') return { width: bytes.getUint32(16), height: bytes.getUint32(20) };
  if (at(8) === 'WEBP') return sizeOfWebp(at(12), bytes);
  if (bytes.getUint16(0) === 0xffd8) return sizeOfJpeg(bytes);
  throw new Error('this is no picture');
}

function sizeOfJpeg(bytes: DataView): { width: number; height: number } {
  const tables = new Set([0xc4, 0xc8, 0xcc]);
  for (let at = 2; ; at += 2 + bytes.getUint16(at + 2)) {
    const marker = bytes.getUint8(at + 1);
    if (marker < 0xc0 || marker > 0xcf || tables.has(marker)) continue;
    return { width: bytes.getUint16(at + 7), height: bytes.getUint16(at + 5) };
  }
}

function sizeOfWebp(kind: string, bytes: DataView): { width: number; height: number } {
  if (kind === 'VP8 ') return { width: bytes.getUint16(26, true) & 0x3fff, height: bytes.getUint16(28, true) & 0x3fff };
  if (kind === 'VP8L') {
    const bits = bytes.getUint32(21, true);
    return { width: (bits & 0x3fff) + 1, height: ((bits >> 14) & 0x3fff) + 1 };
  }
  const long = (offset: number) => bytes.getUint16(offset, true) + (bytes.getUint8(offset + 2) << 16) + 1;
  return { width: long(24), height: long(27) };
}

/**
 * Reads files from a folder without a network. Pictures have only a size and no content. All reads are synchronous inside, so one `await`
 * is enough until everything is loaded.
 */
export const dataFolder = (folder: string): Machine => ({
  async read(path) {
    try {
      return new Uint8Array(readFileSync(join(folder, path))).buffer;
    } catch (error) {
      throw (error as NodeJS.ErrnoException).code === 'ENOENT' ? new NoSuchFile('there is no such file') : error;
    }
  },
  picture: async bytes => new TextureSource(sizeOfPicture(bytes)),
  font: async () => {},
});
