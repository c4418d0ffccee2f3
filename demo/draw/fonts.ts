/** The game's fonts, ready to draw with: `` pen.font = `28px ${fonts.serifBold}` ``. */
import { GlobalFonts } from '@napi-rs/canvas';
import { createRequire } from 'node:module';

const files = createRequire(import.meta.url);

function font(name: string, file: string): string {
  GlobalFonts.registerFromPath(files.resolve(`@fontsource/${file}-normal.woff2`), name);
  return name;
}

export const fonts = {
  sans: font('Game Sans', 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-400'),
  sansBold: font('Game Sans Bold', 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-700'),
  /** Titles and names. */
  serifBold: font('Game Serif Bold', 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-700'),
  /** Word art. */
  brush: font('Game Brush', 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400'),
} as const;
