/** The cards of the first three cases of each type. */
import { blurred, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import type { Person } from '../figures/people';
import { towards } from '../figures/postures';
import { hairs } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { caseThings } from '../things/caseThings';
import { body } from '../things/goodsDrawing';
import { caseCards, height, ledge, showing, stands, width } from './recipes/caseCards';
import { drawOutlined } from './recipes/icons';
import { write } from './recipes/letters';
import { cat, cats } from './scenes/things';

/**
 * Describes twelve case cards as data and paints the scenery that single cards need. An entry
 * names a place, a view and its people, and may add painters under behind and before; caseCards
 * turns the entries into the exported pictures. The painters share one coordinate system, width by
 * height, and paint straight onto the pen they get, so the order of their calls decides what
 * covers what. Scattered details take their numbers from generators with fixed seeds, made anew in
 * each call, so a card repeats its pattern whenever it is drawn.
 */
function rain(pen: Pen): void {
  const random = seededRandom(12);
  for (let i = 0; i < 60; i++) {
    // The drops use up the generator in a fixed order, x, y, length and then opacity, so an extra
    // call to random moves the drops that follow. A drop is 12 to 30 long and leans 3 to the left.
    const [x, y, long] = [random() * width, random() * height, 12 + random() * 18];
    inkLine(pen, `${x},${y} ${x - 1.5},${y + long / 2} ${x - 3},${y + long}`, 1.5, faded('#dbe8ff', 0.25 + random() * 0.4));
  }
}

/** Draws a whitewashed wall, on which the rain reveals old writing. */
function wetWall(pen: Pen): void {
  // This fill covers the whole card, so nothing painted earlier shows through the wall.
  pen.fillStyle = gradient(pen, [0, 60], [0, height], ['#c9cfe4', '#a3abc9', '#6f769c']);
  pen.fillRect(0, 0, width, height);
  const random = seededRandom(5);
  for (let i = 0; i < 14; i++) {
    // Streaks start in the top 60 units and run down 90 to 290. Their opacity is only 0.16, so
    // they darken where they overlap.
    const [x, y, long] = [random() * width, random() * 60, 90 + random() * 200];
    inkLine(pen, `${x},${y} ${x + 2},${y + long / 2} ${x},${y + long}`, 5 + random() * 8, faded('#6a7298', 0.16));
  }
  // The slight blur and half opacity make the writing look soaked into the wall instead of printed
  // on it.
  blurred(pen, 0.8, () => write(pen, '修表的偷了我的表', 100, 212, { size: 27, font: fonts.brush, color: faded('#38386c', 0.5) }));
}

/** Draws the clock tower against the sun, and its shadow on the square. */
function tower(pen: Pen): void {
  // The sun lies behind the head of the tower, so its glow must be painted first.
  glow(pen, [150, 100], 130, '#fff0c0', 1);
  pen.fillStyle = gradient(pen, [0, 20], [0, 240], ['#5a68a8', '#7d86b8']);
  pen.fill(polygon('128,236 128,92 122,92 122,84 150,30 178,84 178,92 172,92 172,236'));
  pen.fillStyle = '#e8e4f4';
  pen.fill(circle(150, 112, 14));
  // Both hands start at the centre of the dial, 150,112. The long one points straight up and the
  // short one to the lower right, which reads as about four o'clock.
  inkLine(pen, '150,112 150,106 150,101', 2.2, '#3a3f78', { start: 1, end: 1 });
  inkLine(pen, '150,112 155,114 158,116', 2.6, '#3a3f78', { start: 1, end: 1 });
  blurred(pen, 2, () => {
    pen.fillStyle = faded('#1c1a52', 0.5);
    // The shadow begins with the width of the shaft, 128 to 172, and slightly above its foot at
    // 236, so no gap shows between them. It widens to 280 at the bottom and runs past the left
    // edge of the card.
    pen.fill(polygon('128,232 172,232 240,430 -40,430'));
  });
}

function doorAbove(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#4a3f7c', '#2f2a5c', '#1f1c44']);
  pen.fillRect(0, 0, width, height);
  // The light goes on before the door, so it spreads over the wall while the door keeps its own
  // colours.
  glow(pen, [96, 110], 170, '#ffb870', 0.8);
  body(pen, roundRect(44, 26, 104, 140, 8), ['#fff3d2', '#ffcf8a', '#e89a58'], '#6a4a70');
}

/** Draws stairs, of which one step is a sleeping man in a coat. */
function stairs(pen: Pen): void {
  pen.fillStyle = '#2a2558';
  pen.fillRect(0, 300, width, 120);
  // Steps are painted from the farthest and narrowest to the nearest: i = 5 gives y 161 and half
  // width 71, i = 0 gives y 306 and 116. The tread of a nearer step starts 5 above the lower edge
  // of the step behind it, so the order hides that edge.
  for (let i = 5; i >= 0; i--) {
    const [y, half] = [306 - i * 29, 116 - i * 9];
    const [left, right] = [100 - half, 100 + half];
    // Step 2 would reach from x 2 to 198 and down to y 280. The coat below has the same width and
    // ends at 279, so it fills this gap; moving the steps means moving the coat too.
    if (i === 2) continue;
    pen.fillStyle = gradient(pen, [0, y + 8], [0, y + 32], ['#7466b6', '#3d3574']);
    pen.fillRect(left, y + 8, right - left, 24);
    pen.fillStyle = gradient(pen, [left, 0], [right, 0], ['#8f80d0', '#e4cfee', '#8f80d0']);
    pen.fill(polygon(`${left + 8},${y - 2} ${right - 8},${y - 2} ${right},${y + 9} ${left},${y + 9}`));
  }
  // the man in his coat
  const soft = 'M 2,279 C -4,254 10,246 30,245 C 60,236 84,240 108,238 C 140,235 168,244 184,247 C 200,252 204,262 198,279 Z';
  body(pen, shape(soft), ['#cdb6e0', '#9a7cb8', '#5f4a86'], '#33265c', () => {
    inkLine(pen, '14,253 100,246 186,254', 5, faded('#ffffff', 0.45));
    for (const line of ['34,250 40,264 36,280', '166,250 160,264 164,280']) inkLine(pen, line, 3, faded('#33265c', 0.45));
  });
  // The buttons sit 34 apart around the middle, x 100, and must follow the coat to lie on it.
  for (const x of [66, 100, 134]) body(pen, circle(x, 264, 5), ['#fff0c8', '#d8a050'], '#33265c');
  drawOutlined(pen, 'cookie', 160, 236, 24);
}

const { baiayi, laoge, meipopo, shujiyuan, tongshifu, xiaogeng, youchai, zhaoshen, zhuangbo } = townspeople;
/**
 * The spread makes a new person with other hair and clothes and leaves the entry in townspeople as
 * it is. The next two people are made in the same way.
 */
const baker: Person = { ...townspeople.ashun, hair: hairs.cocoa, outfits: ['marketApron'] };
const fishSeller: Person = { ...townspeople.laokuang, outfits: ['marketApron'] };
const hisWife: Person = { ...townspeople.dayao, outfits: ['flowerBlouse'] };
/**
 * Card 4_1 uses this one object twice, so the twins differ only in place, mood and posture.
 */
const twin: Person = townspeople.girl;

export default caseCards({
  '1_1': {
    place: 'street',
    view: 0.86,
    people: [{ person: baker, mood: 'wronged', posture: showing, holds: [caseThings.wantedCat, [-112, -22], 0.95] }],
    before: pen => {
      // The ledge comes first, because the cat has to stand in front of it.
      ledge(pen, '#8a6a94');
      cat(pen, 168, 304, 0.5, cats.ginger, -1);
    },
  },
  '1_2': {
    place: 'room',
    view: 0.6,
    people: [{ person: baiayi, x: 86, mood: 'puzzled', posture: 'telephone' }],
    before: pen => {
      ledge(pen, '#7a5a94');
      inkLine(pen, '132,184 150,200 174,212 186,240 180,266 158,288', 3.6, '#6a2440', { start: 1, end: 1 });
      // The call to stands returns a painter, so it needs the pen in a second call here; where a
      // card has nothing else to paint, the painter itself is passed. The telephone follows the
      // cord and covers it where they overlap.
      stands(caseThings.telephone, 118, 246, 0.95)(pen);
    },
  },
  '1_3': {
    place: 'quay',
    view: 0.4,
    people: [{ person: laoge, posture: showing, holds: [caseThings.fishOnAPage, [-112, -20], 0.95] }],
    before: pen => {
      ledge(pen, '#4a6a84');
      cat(pen, 168, 304, 0.5, cats.white, -1);
    },
  },
  '2_1': {
    place: 'park',
    view: 0.5,
    day: true,
    people: [{ person: tongshifu, x: 74, posture: 'fromBehind' }],
    behind: tower,
    before: pen => {
      // This card paints its own ground instead of a ledge. The gradient ends at 340, so the
      // ground below has one flat colour.
      pen.fillStyle = gradient(pen, [0, 300], [0, 340], ['#5a4a7c', '#352c5c']);
      pen.fillRect(0, 300, width, 120);
      stands(caseThings.bench, 113, 276)(pen);
    },
  },
  '2_2': {
    place: 'harbour',
    view: 0.8,
    people: [{ person: meipopo, mood: 'smile', tall: 840, top: 130, posture: showing, holds: [caseThings.halfTicket, [-108, -24], 1] }],
  },
  '2_3': {
    place: 'kitchen',
    view: 0.5,
    people: [
      { person: hisWife, x: 52, mood: 'angry', posture: towards('right', 'armsCrossed'), tall: 1080, top: -190 },
      { person: fishSeller, x: 148, mood: 'angry', posture: 'armsCrossed', tall: 1080, top: -190 },
    ],
    before: stands(caseThings.quarrel, 96, 46),
  },
  '3_1': {
    place: 'station',
    view: 0.4,
    people: [{ person: xiaogeng, mood: 'thinking', posture: 'thinking' }],
    before: pen => {
      ledge(pen, '#6a5a94');
      stands(caseThings.gifts, 112, 242)(pen);
    },
  },
  '3_2': { place: 'street', view: 0.3, people: [{ person: zhuangbo, x: 100, mood: 'awkward' }], behind: wetWall, before: rain },
  '3_3': {
    place: 'street',
    view: 0.6,
    people: [{ person: zhaoshen, mood: 'proud', posture: showing, holds: [caseThings.fifty, [-116, -26], 0.95] }],
  },
  '4_1': {
    place: 'moonHouse',
    view: 0.2,
    people: [
      { person: twin, x: 70, tall: 1400, top: 300, mood: 'surprised', posture: towards('right', 'clasped') },
      { person: twin, x: 124, tall: 1400, top: 300, mood: 'puzzled', posture: 'clasped' },
    ],
    behind: doorAbove,
    before: stairs,
  },
  '4_2': {
    place: 'archive',
    view: 0.5,
    people: [{ person: youchai, mood: 'scared', posture: showing, holds: [caseThings.letter, [-108, -30], 0.95] }],
  },
  '4_3': {
    place: 'theatre',
    view: 0.5,
    people: [{ person: shujiyuan, mood: 'surprised', posture: 'heart', tall: 1200 }],
    before: stands(caseThings.pigeons, 104, 190),
  },
});
