/** Strips that slide in from the right: somebody likes or trusts her more, or she stands on her own feet. */
import type { Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { heart, roundRect, spark, star } from '../draw/curves';
import { gradient } from '../draw/light';
import { heroes, heroines, type Person } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { sketch, type Box } from './recipes/sketch';

interface Look {
  /** Of the band, from the portrait to the edge of the stage. */
  stops: readonly [string, string, string];
  sign: (x: number, y: number, size: number) => ReturnType<typeof heart>;
}

const looks = {
  feel: { stops: ['#b25a86', '#8a4a8c', '#4b3a6e'], sign: heart },
  trust: { stops: ['#6f6ac0', '#55519a', '#3b3a66'], sign: (x, y, size) => star(x, y, size / 2, { waist: 0.5 }) },
  independence: { stops: ['#d79a4e', '#9a6a78', '#4b3a6e'], sign: (x, y, size) => spark(x, y, size * 0.6) },
} satisfies Record<string, Look>;

interface Layout {
  /** How far the strip lies below the upper edge of the picture. */
  down?: number;
  /** Where no text of the game stands on it. */
  words?: string;
}

const strip = (person: Person, { stops, sign }: Look, { down = 0, words }: Layout = {}): Recipe =>
  sketch(400, 134 + down, pen => {
    pen.translate(0, down);
    const band: Box = [66, 20, 380, 94];
    paintPlate(pen, roundRect(...band, 47), band, gradient(pen, [66, 0], [400, 0], stops));
    const portrait: Picture = roundPortrait(person, { size: 122, mood: 'smile' });
    pen.drawImage(portrait, 6, 6);
    pen.fillStyle = faded('#ffffff', 0.14);
    for (const [x, y, size] of [
      [372, 92, 44],
      [250, 40, 22],
    ] as const)
      pen.fill(sign(x, y, size));
    if (words) write(pen, words, 144, 68, { size: 26, align: 'left', color: '#fff3d2', edge: '#32314a' });
  });

export default {
  ...Object.fromEntries(
    heroes.flatMap((hero, i): [string, Recipe][] => [
      [`res/image/gain/feel_${i + 1}.png`, strip(hero, looks.feel)],
      [`res/image/gain/trust_${i + 1}.png`, strip(hero, looks.trust)],
    ]),
  ),
  'res/image/gain/independence.png': strip(heroines[0], looks.independence, { down: 28, words: '更独立了' }),
} satisfies Recipes;
