/** The cards of the daily cases from the fourth on. */
import { clipped, withSavedPen, type Pen } from '../draw/canvas';
import { circle, inkLine, roundRect } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Person } from '../figures/people';
import { posed } from '../figures/posed';
import { hairs } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { ballotTin, egg, nightStall, oldCamera, pickleJar } from '../things/dailyCaseThings';
import { body } from '../things/goodsDrawing';
import { caseCards, height, ledge, showing, stands, width } from './recipes/caseCards';
import { drawOutlined } from './recipes/icons';

const { fangdong, girl, hongyi, laokuang, laoren, xinsiji, zhongkeyuan } = townspeople;
const boy: Person = { ...girl, hair: hairs.ink, hairstyle: 'tousled', outfits: ['seasideShirt'] };
const pupil: Person = { ...girl, hair: hairs.honey, hairstyle: 'tousled', outfits: ['caseCoat'] };
const photographer: Person = { ...zhongkeyuan, hair: hairs.pepper, hairstyle: 'rough', outfits: ['oldWaistcoat'] };
const potatoSeller: Person = { ...laokuang, hat: 'knitted', outfits: ['dockCoat'] };
const laoqi: Person = { ...laoren, hairstyle: 'combedBack', outfits: ['readingCardigan'] };
const tangshen: Person = { ...fangdong, hairstyle: 'curls', glasses: false, outfits: ['flowerBlouse'] };
const quiltMaker: Person = { ...xinsiji, hair: hairs.pepper, hairstyle: 'rough', outfits: ['marketApron'] };

/** Draws the backdrop of a photo studio: a painted window, and a child outside it. */
function backdrop(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#a58fc4', '#75649e', '#453a72']);
  pen.fillRect(0, 0, width, height);
  const [left, top, wide, high] = [36, 44, 134, 168] as const;
  const opening = roundRect(left, top, wide, high, 4);
  clipped(pen, opening, () => {
    pen.fillStyle = gradient(pen, [0, top], [0, top + high], ['#9cc4ec', '#d6e6f4', '#f6e3cc']);
    pen.fillRect(left, top, wide, high);
    pen.fillStyle = '#8fb596';
    pen.fill(circle(44, 222, 44));
    pen.fill(circle(168, 226, 52));
    withSavedPen(pen, () => {
      pen.globalAlpha = 0.92;
      pen.drawImage(posed(boy, { width, height, tall: 900, top: 300, aside: 22, posture: 'clasped', yaw: 0, pitch: 0 }), 0, 0);
    });
  });
  pen.lineWidth = 9;
  pen.strokeStyle = '#f4ecff';
  pen.stroke(opening);
  inkLine(pen, '36,88 103,88 170,88', 4, '#f4ecff', { start: 1, end: 1 });
  body(pen, roundRect(26, 212, 154, 12, 3), ['#ffffff', '#cfc4ea'], '#6a5a94');
}

/** Draws a cake whose candles light the room. */
function cake(pen: Pen): void {
  glow(pen, [150, 226], 130, '#ffb45a', 0.85);
  drawOutlined(pen, 'birthday-cake', 150, 252, 92);
}

const shoe = (pen: Pen): void => drawOutlined(pen, 'mans-shoe', 0, 0, 84);

export default caseCards({
  '1_4': {
    place: 'street',
    view: 0.1,
    day: true,
    people: [{ person: hongyi, mood: 'shouting', posture: showing, holds: [egg, [-104, -30], 0.85] }],
    before: pen => {
      ledge(pen, '#8a6a94');
      drawOutlined(pen, 'rooster', 166, 252, 96);
    },
  },
  '1_5': {
    place: 'theatre',
    view: 0.5,
    people: [{ person: photographer, x: 48, tall: 900, top: -330, posture: 'fromBehind' }],
    behind: backdrop,
    before: stands(oldCamera, 160, 270, 0.9),
  },
  '1_6': {
    place: 'street',
    view: 0.62,
    people: [{ person: potatoSeller, mood: 'tired', posture: 'armsCrossed' }],
    before: pen => {
      ledge(pen, '#5a5a8a');
      stands(nightStall, 118, 268)(pen);
    },
  },
  '1_7': {
    place: 'kitchen',
    view: 0.62,
    people: [{ person: laoqi, x: 84, mood: 'surprised', posture: 'heart' }],
    before: pen => {
      ledge(pen, '#a8708a');
      cake(pen);
    },
  },
  '1_8': {
    place: 'stairwell',
    view: 0.5,
    people: [{ person: tangshen, mood: 'awkward', posture: 'handOnHip' }],
    before: pen => {
      ledge(pen, '#6a5a94');
      stands(ballotTin, 152, 250)(pen);
    },
  },
  '1_9': { place: 'hillSteps', view: 0.5, people: [{ person: quiltMaker, mood: 'puzzled', posture: showing, holds: [shoe, [-96, -20]] }] },
  '1_10': {
    place: 'kitchen',
    view: 0.3,
    people: [{ person: pupil, x: 66, tall: 900, top: 300, mood: 'wronged', posture: 'clasped' }],
    before: pen => {
      ledge(pen, '#7a5a94');
      stands(pickleJar, 140, 246, 0.8)(pen);
    },
  },
});
