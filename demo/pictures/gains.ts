/** Strips that slide in from the right when the affection or trust of somebody or the heroine's independence grows. */
import type { Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, heart, roundRect, spark, star } from '../draw/curves';
import { gradient } from '../draw/light';
import { heroes, type Person } from '../figures/people';
import { roundPortrait } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { write } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { gold, sketch, type Box } from './recipes/sketch';

interface Look {
  /** Colours of the strip, from the portrait to the edge of the stage. */
  stops: readonly [string, string, string];
  sign: (x: number, y: number, size: number) => ReturnType<typeof heart>;
}

const looks = {
  feel: { stops: ['#b25a86', '#8a4a8c', '#4b3a6e'], sign: heart },
  trust: { stops: ['#6f6ac0', '#55519a', '#3b3a66'], sign: (x, y, size) => star(x, y, size / 2, { waist: 0.5 }) },
  independence: { stops: ['#d79a4e', '#9a6a78', '#4b3a6e'], sign: (x, y, size) => spark(x, y, size * 0.6) },
} satisfies Record<string, Look>;

interface Layout {
  /** Space above the strip in its picture. */
  down?: number;
  /** The text of the strip, if the game writes none on it. */
  words?: string;
}

/** Draws a medal in place of the player's portrait, as players choose different faces. */
function paintMedal(pen: Pen, { stops, sign }: Look): void {
  pen.fillStyle = gradient(pen, [14, 14], [120, 120], ['#fff3d2', ...stops]);
  pen.fill(circle(67, 67, 57));
  pen.lineWidth = 4;
  pen.strokeStyle = gold(pen, [10, 10, 114, 114]);
  pen.stroke(circle(67, 67, 57));
  pen.fillStyle = gradient(pen, [67, 20], [67, 112], ['#ffffff', '#ffe6a8']);
  pen.fill(sign(67, 67, 70));
}

const strip = (person: Person | undefined, look: Look, { down = 0, words }: Layout = {}): Recipe =>
  sketch(400, 134 + down, pen => {
    const { stops, sign } = look;
    pen.translate(0, down);
    const band: Box = [66, 20, 380, 94];
    paintPlate(pen, roundRect(...band, 47), band, gradient(pen, [66, 0], [400, 0], stops));
    if (person) pen.drawImage(roundPortrait(person, { size: 122, mood: 'smile' }), 6, 6);
    else paintMedal(pen, look);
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
  'res/image/gain/independence.png': strip(undefined, looks.independence, { down: 28, words: '更独立了' }),
} satisfies Recipes;
