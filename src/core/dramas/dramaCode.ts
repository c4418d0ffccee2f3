/**
 * Shipped dramas are base64 text with a filler character at each index that is a multiple of this number, so that nobody reads the story in
 * the files. `demo/drama/` encodes with the same number.
 */
export const STRIDE = 5;
