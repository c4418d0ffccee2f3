import subsetFont from 'subset-font';

/** Text keys that the game shows in the handwriting font. */
const keys = /^(verificationDaily_daliy|lookNotebook_text)_\d+/;

/** Texts in the handwriting font that stand in the scene trees and not in the text table. */
export const inScenes = ['月丘搜索', '获得奖励'];

/** Everything that the game writes in the handwriting font. */
export const handwritten = (texts: Readonly<Record<string, string>>): string =>
  [...Object.entries(texts).flatMap(([key, text]) => (keys.test(key) ? text : [])), ...inScenes].join('');

/** Reduces the handwriting font to the characters that the game writes with it: 60 KB in the place of 2.7 MB. */
export function reduceHandwriting(font: Buffer, texts: Readonly<Record<string, string>>): Promise<Buffer> {
  return subsetFont(font, handwritten(texts), { targetFormat: 'woff2' });
}
