/** The cards of the fourth and fifth emotional, suspense and supernatural cases. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { shape } from '../draw/curves';
import { gradient, type Stop } from '../draw/light';
import type { Person } from '../figures/people';
import { hairs } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { body } from '../things/goodsDrawing';
import { laterCaseThings as things } from '../things/laterCaseThings';
import { caseCards, ledge, showing, stands } from './recipes/caseCards';
import { write } from './recipes/letters';

/**
 * Describes six case cards and hands them to caseCards, keyed by the id of the case. The people
 * are townspeople with some of their looks replaced. A card names a place, a view and its people,
 * and may add a behind or before function that draws objects with the pen it is given. The helpers
 * ground and advice serve such functions.
 */
const { ashun, luolaoshi, meipopo, xiaosu, xinsiji } = townspeople;
/**
 * The spread comes first so that the values after it win; whatever is not named stays as in the
 * base person. The base object itself is not changed, which matters because xinsiji and xiaosu are
 * each the base of two people here.
 */
const milkman: Person = { ...xinsiji, hair: hairs.cocoa, hairstyle: 'windblown', outfits: ['seaSweater'] };
const seamstress: Person = { ...xiaosu, hair: hairs.ink, hairstyle: 'lowBun', outfits: ['flowerBlouse'] };
const carpenter: Person = { ...luolaoshi, glasses: false, hairstyle: 'receding', outfits: ['marketApron'] };
const tenant: Person = { ...xiaosu, hair: hairs.cocoa, hairstyle: 'waves', outfits: ['officeSkirt'] };
const official: Person = { ...xinsiji, hair: hairs.cocoa, glasses: true, outfits: ['greySuit'] };
const widow: Person = { ...meipopo, hair: hairs.pepper, outfits: ['blueFlowers'] };
const meterReader: Person = { ...ashun, hair: hairs.honey, hairstyle: 'rough', outfits: ['parka'] };

/** Draws a hilltop in front, for objects on it. */
function ground(pen: Pen, stops: readonly Stop[]): void {
  // The crest of the hill reaches up to about y 291, so the gradient from 286 begins just above
  // it. The shape goes on to 420, where the last colour simply continues below 400.
  pen.fillStyle = gradient(pen, [0, 286], [0, 400], stops);
  pen.fill(shape('M 0,308 Q 120,276 226,304 L 226,420 L 0,420 Z'));
}

/** Draws what the well says. */
function advice(pen: Pen): void {
  withSavedPen(pen, () => {
    // With the origin at 86, 52 the bubble covers x 16 to 156, and its tail ends at 116, 90, above
    // the well that is placed at x 113. The move stays inside withSavedPen so that it does not
    // shift later drawing.
    pen.translate(86, 52);
    const bubble =
      'M -62,-22 L 62,-22 Q 70,-22 70,-14 L 70,14 Q 70,22 62,22 L 34,22 L 30,38 L 14,22 L -62,22 Q -70,22 -70,14 L -70,-14 Q -70,-22 -62,-22 Z';
    body(pen, shape(bubble), ['#ffffff', '#efeaff', '#c5b8f0'], '#4a3f86');
    write(pen, '先把头洗洗！', 0, 1, { size: 21, color: '#4a3f86' });
  });
}

export default caseCards({
  '2_4': {
    place: 'backLane',
    view: 0.4,
    people: [
      { person: milkman, x: 104, mood: 'delighted', posture: 'standing', tall: 1250, top: -60 },
      { person: seamstress, x: 44, posture: 'fromBehind', tall: 1000, top: -440 },
    ],
    behind: pen => {
      ledge(pen, '#8a6a94');
      // The call to stands gives back a drawing function, which is run here at once with the pen.
      // It comes after the ledge so that the jars cover it. A card with a single object, such as
      // 2_5, passes that function on directly.
      stands(things.pickleJars, 168, 262, 0.86)(pen);
    },
  },
  '2_5': {
    place: 'bareRoom',
    view: 0.5,
    people: [{ person: carpenter, x: 70, mood: 'thinking', posture: 'thinking', tall: 1020, top: -290 }],
    behind: stands(things.cupboard, 104, 182),
  },
  '3_4': {
    place: 'stairwell',
    view: 0.75,
    people: [{ person: tenant, mood: 'scared', posture: 'clasped' }],
    before: pen => {
      ledge(pen, '#7a5a70');
      stands(things.basinOfKeys, 112, 264)(pen);
    },
  },
  '3_5': {
    place: 'street',
    view: 0.15,
    day: true,
    people: [{ person: official, mood: 'puzzled', posture: showing, holds: [things.missingPerson, [-112, -22], 0.95] }],
  },
  '4_4': {
    place: 'moonHill',
    view: 0.7,
    people: [{ person: widow, x: 50, mood: 'shouting', posture: 'handOnHip', tall: 1000, top: -120 }],
    before: pen => {
      ground(pen, ['#6f6cba', '#3b3a7c', '#232250']);
      stands(things.sleepersGrave, 134, 236, 0.92)(pen);
    },
  },
  '4_5': {
    place: 'towerSquare',
    view: 0.1,
    people: [{ person: meterReader, mood: 'surprised', posture: 'handInHair', top: -180 }],
    before: pen => {
      // The order builds the scene from back to front: first the hill, then the well on it, then
      // the words over both.
      ground(pen, ['#dfe6fb', '#8f98cc', '#4a4f8c']);
      stands(things.answeringWell, 113, 274, 1.08)(pen);
      advice(pen);
    },
  },
});
