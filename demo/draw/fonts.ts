/** The game's fonts, ready to draw with: `` pen.font = `28px ${fonts.serifBold}` ``. */
import { GlobalFonts } from '@napi-rs/canvas';
import { createRequire } from 'node:module';

const files = createRequire(import.meta.url);

/** Fonts that are registered already. Each takes a tenth of a second, so a font is registered when it is first used. */
const read = new Set<string>();

function font(name: string, file: string): string {
  if (!read.has(name)) GlobalFonts.registerFromPath(files.resolve(`@fontsource/${file}-normal.woff2`), name);
  read.add(name);
  return name;
}

export const fonts = {
  get sans() {
    return font('Game Sans', 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-400');
  },
  get sansBold() {
    return font('Game Sans Bold', 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-700');
  },
  /** The font for titles and names. */
  get serifBold() {
    return font('Game Serif Bold', 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-700');
  },
  /** The font for word art. */
  get brush() {
    return font('Game Brush', 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400');
  },
};
