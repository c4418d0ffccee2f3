/** The cards of cases: the client, the place of the case, and an object from it. */
import { clipped, shadowed, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { roundRect, type Point } from '../../draw/curves';
import { gradient } from '../../draw/light';
import type { Light } from '../../figures/light';
import type { Person } from '../../figures/people';
import { ground, posed, sizeOf, type Posed } from '../../figures/posed';
import { postures, type Posture } from '../../figures/postures';
import type { Recipe, Recipes } from '../../pack/recipe';
import { place, type Place } from '../scenes';
import { lightAt } from '../scenes/light';
import { gold, sketch } from './sketch';

/** Draws an object, about 110 points wide and centred at 0,0. */
type Thing = (pen: Pen) => void;

interface Visitor extends Posed {
  person: Person;
  /** The middle of the figure, and how many figure points fit into the card's height. */
  x?: number;
  tall?: number;
  top?: number;
  /** An object in the hand, with its distance from the wrist in points. */
  holds?: readonly [thing: Thing, aside: Point, size?: number];
}

/** What a card shows. */
interface Story {
  place: Place;
  /** The shown part of the place: 0 is its left end, 1 its right end. */
  view: number;
  day?: boolean;
  people: readonly Visitor[];
  /** Drawn over the place, and behind the people. */
  behind?: (pen: Pen) => void;
  /** Drawn over the people. */
  before?: (pen: Pen) => void;
}

export const [width, height] = [226, 420];

/** A posture with one hand in front, which holds an object. */
export const showing: Posture = { ...postures.cup, pitch: 5, left: { elbow: [164, 520], wrist: [74, 470], hand: 'holding', near: 1.08 } };

export const stands =
  (thing: Thing, x: number, y: number, size = 1) =>
  (pen: Pen): void =>
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.scale(size, size);
      thing(pen);
    });

/** Draws the edge of a table or a wall in front, for objects on it. */
export function ledge(pen: Pen, color: string): void {
  pen.fillStyle = gradient(pen, [0, 292], [0, 312], [mix(color, '#ffffff', 0.45), color]);
  pen.fillRect(0, 292, width, 20);
  pen.fillStyle = gradient(pen, [0, 312], [0, 350], [mix(color, '#14132c', 0.35), mix(color, '#14132c', 0.7)]);
  pen.fillRect(0, 312, width, 120);
}

function drawVisitor(pen: Pen, { person, x = 96, tall = 930, top = -40, holds, ...pose }: Visitor, light: Light): void {
  const scale = height / tall;
  const draw = (part: Posed): void => {
    const figure = posed(person, { width, height, tall, top, aside: (width / 2 - x) / scale, light, ...pose, ...part });
    shadowed(pen, { color: faded('#181636', 0.65), blur: 14 }, () => pen.drawImage(figure, 0, 0));
  };
  if (!holds) return draw({});
  const [thing, [u, v], size = 1] = holds;
  const body = sizeOf(person);
  const [wristX, wristY] = (pose.posture as Posture).left.wrist.map(at => at * body) as [number, number];
  draw({ without: 'left' });
  stands(thing, x + (wristX + u) * scale, (ground * (1 - body) + wristY + v - top) * scale, size)(pen);
  draw({ only: 'left' });
}

function draw(pen: Pen, { place: where, view, day = false, people, behind, before }: Story): void {
  const scene = place(where, { blur: 1.6, scale: 0.75, day });
  const cut = (scene.height * width) / height;
  pen.drawImage(scene, (scene.width - cut) * view, 0, cut, scene.height, 0, 0, width, height);
  behind?.(pen);
  for (const visitor of people) drawVisitor(pen, visitor, lightAt(where, (1560 - cut / 0.75) * view + width / 2));
  before?.(pen);
  pen.fillStyle = gradient(
    pen,
    [0, 0],
    [0, height],
    [
      [0, faded('#1d1a40', 0.12)],
      [0.6, faded('#1d1a40', 0)],
      [0.8, faded('#1d1a40', 0.7)],
      [1, faded('#1d1a40', 0.96)],
    ],
  );
  pen.fillRect(0, 0, width, height);
}

/** A card with its picture. The name is written in the upper right, the result below y 315. */
const card = (story: Story): Recipe =>
  sketch(width, height, pen => {
    const page = roundRect(8, 6, 210, 404, 16);
    shadowed(pen, { color: faded('#0d0c22', 0.7), blur: 7, down: 3 }, () => {
      pen.fillStyle = '#2c2858';
      pen.fill(page);
    });
    clipped(pen, page, () => draw(pen, story));
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, [8, 6, 210, 404]);
    pen.stroke(page);
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#ffffff', 0.35);
    pen.stroke(roundRect(14, 12, 198, 392, 11));
  });

/** The cards of cases. "2_1" is the first case of type 2. */
export const caseCards = (stories: Readonly<Record<string, Story>>): Recipes =>
  Object.fromEntries(Object.entries(stories).map(([id, story]): [string, Recipe] => [`res/image/delegateNew/${id}.png`, card(story)]));
