import subsetFont from 'subset-font';

/** The characters of a text that a font can't write. Spaces and control characters are left out. */
export async function missingGlyphs(font: Buffer, text: string): Promise<string[]> {
  const characters = [...new Set(text)].filter(character => /[^\s\p{C}]/u.test(character));
  const codes = codesIn(await subsetFont(font, characters.join(''), { targetFormat: 'sfnt' }));
  return characters.filter(character => !codes.has(character.codePointAt(0)!));
}

/** The code points of an uncompressed font, from the tables of type 4 and 12 in its "cmap". */
function codesIn(font: Buffer): Set<number> {
  const codes = new Set<number>();
  const addRange = (from: number, to: number): void => {
    for (let code = from; code <= to; code++) codes.add(code);
  };
  const directory = Array.from({ length: font.readUInt16BE(4) }, (_, i) => 12 + 16 * i);
  const cmap = font.readUInt32BE(directory.find(at => font.toString('latin1', at, at + 4) === 'cmap')! + 8);
  for (let i = 0; i < font.readUInt16BE(cmap + 2); i++) {
    const table = cmap + font.readUInt32BE(cmap + 8 + 8 * i);
    const type = font.readUInt16BE(table);
    if (type === 4) {
      const size = font.readUInt16BE(table + 6); // bytes of each column: the ends of all ranges, two empty bytes, their beginnings
      for (let at = table + 14; at < table + 14 + size; at += 2) addRange(font.readUInt16BE(at + size + 2), font.readUInt16BE(at));
    } else if (type === 12) {
      const ranges = font.readUInt32BE(table + 12);
      for (let at = table + 16; at < table + 16 + 12 * ranges; at += 12) addRange(font.readUInt32BE(at), font.readUInt32BE(at + 4));
    }
  }
  return codes;
}
