/**
 * Dramas are shipped so that nobody reads the story in the file list: as base64 with a filler character before every few letters.
 * A character is a filler when its index is a multiple of this number. The tool that writes the files counts with it too.
 */
export const STRIDE = 5;
