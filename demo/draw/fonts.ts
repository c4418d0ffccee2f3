/**
 * The game's fonts, ready to draw with: `` pen.font = `28px ${fonts.serifBold}` ``. Pictures don't use characters that these fonts lack, such
 * as arrows: those would come from the fonts of the machine, and look different on each.
 */
import { GlobalFonts } from '@napi-rs/canvas';
import { createRequire } from 'node:module';

const files = {
  'Game Sans': 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-400',
  'Game Sans Bold': 'noto-sans-sc/files/noto-sans-sc-chinese-simplified-700',
  'Game Serif Bold': 'noto-serif-sc/files/noto-serif-sc-chinese-simplified-700',
  'Game Brush': 'ma-shan-zheng/files/ma-shan-zheng-chinese-simplified-400',
} as const;

let areRegistered = false;

/**
 * Registers all fonts with the first one that is used. A character that a font lacks is taken from another registered font, so it would
 * look different in each process if only some of them were registered.
 */
function font(name: keyof typeof files): string {
  if (areRegistered) return name;
  const { resolve } = createRequire(import.meta.url);
  for (const [each, file] of Object.entries(files)) GlobalFonts.registerFromPath(resolve(`@fontsource/${file}-normal.woff2`), each);
  areRegistered = true;
  return name;
}

export const fonts = {
  get sans() {
    return font('Game Sans');
  },
  get sansBold() {
    return font('Game Sans Bold');
  },
  /** The font for titles and names. */
  get serifBold() {
    return font('Game Serif Bold');
  },
  /** The font for word art. */
  get brush() {
    return font('Game Brush');
  },
};
