/**
 * Dramas are shipped so that nobody reads the story in the file list: base64 with a filler character before every few
 * characters. The game drops each character whose index is a multiple of the stride.
 */
export const stride = 5;

export function encodeDrama(json: string): string {
  const letters = Buffer.from(json, 'utf8').toString('base64');
  let encoded = '';
  for (let from = 0; from < letters.length; from += stride - 1) {
    encoded += letters[(from * 7) % letters.length]! + letters.slice(from, from + stride - 1);
  }
  return encoded;
}
