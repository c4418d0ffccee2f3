import { afterAll, expect, test } from 'vitest';
import { BitmapFontManager } from '../../src/core/tables/BitmapFontManager';
import { files } from '../../src/engine/files';
import { Label } from '../../src/engine/Label';
import { loader } from '../../src/engine/Loader';
import { flushPromises, memoryFolder } from '../helpers/memoryFolder';

const page = files.machine;
afterAll(() => void (files.machine = page));

const path = 'res/bitmap_font/gold.fnt';
const font = `info face="gold" size=40
common lineHeight=40 base=32
page id=0 file="gold.png"
char id=49 x=0 y=0 width=18 height=30 xoffset=1 yoffset=2 xadvance=20 page=0
char id=50 x=20 y=0 width=28 height=30 xoffset=1 yoffset=2 xadvance=30 page=0`;

test('a label uses a bitmap font as soon as it is loaded, in its own size', async () => {
  memoryFolder({ [path]: font, 'res/bitmap_font/gold.png': '', 'res/bitmap_font/broken.fnt': 'nothing' });
  const label = Object.assign(new Label('12 1'), { font: 'gold', fontSize: 20 });
  const { textWidth } = label;
  BitmapFontManager.register(path, 'gold');
  await flushPromises();
  expect(label.textWidth).toBe(textWidth); // the font's file is loaded only here
  loader.load([path, 'res/bitmap_font/broken.fnt']);
  await flushPromises();
  BitmapFontManager.register('res/bitmap_font/broken.fnt', 'gold');
  BitmapFontManager.register(path, 'gold');
  await flushPromises();
  expect(label.textWidth).toBe((20 + 30 + 10 + 20) / 2);
});
