import { readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { picture } from '../../demo/draw/canvas';
import { workersFor } from '../../demo/pack/Assets';
import { packAtlas } from '../../demo/pack/atlas';
import { members, screensWith } from '../../demo/pack/check';
import { encodeDrama } from '../../demo/pack/files';
import { missingGlyphs } from '../../demo/pack/glyphs';
import { DramaDecoder } from '../../src/core/dramas/DramaDecoder';

const square = (side: number, color: string) =>
  picture(side, side, pen => {
    pen.fillStyle = color;
    pen.fillRect(0, 0, side, side);
  });

test('the game reads the dramas that the pack writes', () => {
  for (const line of ['', '喵。', '“月丘侦探事务所”，第一份委托，成立。']) {
    const drama = JSON.stringify({ drama: [{ roleID: '[%NICK%]', dialogText: line }] });
    expect(encodeDrama(drama)).not.toContain('drama');
    expect(DramaDecoder.decode(encodeDrama(drama))).toBe(drama);
  }
});

test('pictures in an atlas keep a distance, filled with the colours of their edges', () => {
  const colors = ['#ff0000', '#00ff00', '#0000ff', '#ffff00', '#ff00ff'];
  const pictures = new Map(colors.map((color, i) => [color, square(10 + i * 7, color)]));
  const { sheet, places } = packAtlas(pictures);
  const pen = sheet.getContext('2d');
  expect([...places.keys()].toSorted()).toEqual(colors.toSorted());
  for (const [color, { x, y, width, height }] of places) {
    // A neighbour that is too near in the atlas would show its colour in this area.
    const { data } = pen.getImageData(x - 2, y - 2, width + 4, height + 4);
    const found = new Set(
      Array.from({ length: data.length / 4 }, (_, i) => `#${Buffer.from(data.slice(i * 4, i * 4 + 3)).toString('hex')}`),
    );
    expect([...found]).toEqual([color]);
  }
});

test('a picture that is too large for an atlas is an error', () => {
  expect(() => packAtlas(new Map([['panorama', picture(2200, 10, () => {})]]))).toThrow('2048');
});

test.each([
  ['plain', ['plain']],
  ['card_{1..3}', ['card_1', 'card_2', 'card_3']],
  ['{a,b}_{0..1}.png', ['a_0.png', 'a_1.png', 'b_0.png', 'b_1.png']],
])('%s stands for its members', (family, names) => expect(members(family)).toEqual(names));

test('characters that a font lacks are named', async () => {
  const font = readFileSync('.data/fonts/sy.ttf');
  expect(await missingGlyphs(font, '她说：焐热，\n“Moon”！🌙')).toEqual(['焐', '🌙']);
});

test('the screens with a shared button are found, also one without a name', () => {
  const view = (name: string, children: string) =>
    [
      `ui/${name}UI.ts`,
      `import { backButton } from './formHead';\nexport class ${name}UI extends View('', { children: [${children}] }) {}`,
    ] as const;
  const screen = (name: string, passed: string) =>
    [`${name}.ts`, `export class ${name} extends ${name}UI {\n  constructor() {\n    super(${passed});`] as const;
  const code = [
    ...[view('Bag', 'backButton'), screen('Bag', "'Bag'")],
    ...[view('Mail', 'backButton'), screen('Mail', '')],
    ...[view('AskBox', ''), screen('AskBox', "'AskBox'")],
  ];
  expect(screensWith('backButton', code).map(({ name, file }) => [name, file])).toEqual([
    ['Bag', 'Bag.ts'],
    ['', 'Mail.ts'],
  ]);
});

test.each([
  [{ cores: 8, memory: 16e9 }, 7],
  [{ cores: 8, memory: 3.5e9 }, 2],
  [{ cores: 1, memory: 0.5e9 }, 1],
])('%j allows %i drawing processes', (machine, count) => expect(workersFor(machine)).toBe(count));
