/** The white and grey cat, and whom it meets. */
import { shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { sheet, lay, outOfFocus, tint } from '../../../draw/layers';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { look } from '../../../figures/cat';
import { cloth } from '../../../figures/cloth';
import { drawPlainCollar } from '../../../figures/moonCat';
import { moonCatEating, moonCatLying, moonCatSitting, moonCatStanding, moonCatWashing } from '../../../figures/moonCatPoses';
import { heroes } from '../../../figures/people';
import { drawPuppet, type Puppet } from '../../../figures/puppet';
import { cloths, skins, type Tones } from '../../../figures/tones';
import { closeHand } from '../../../moments/closeUps';
import { handPoses } from '../../../moments/hands';
import { put } from '../../../space/forms';
import { wood } from '../../../space/paints';
import { thermometer } from '../../../things/thermometer';
import { write } from '../../recipes/letters';
import { scene } from '../scenes';
import { blueInk, handwrite, ink, paper, redInk } from '../sheets';
import { groundWith, stillLife, throughLens } from '../stillLife';
import { onClinicFloor, pair } from './footwear';
import { wool as curls } from './hands';
import household, { moonInBucket, quayStones } from './household';
import type { Keepsakes } from './index';
import papers from './papers';
import { lump } from './tableware';

interface Cat {
  at: readonly [x: number, y: number];
  size: number;
  eyes?: 'open' | 'shut' | 'happy';
  mouth?: 'calm' | 'open';
  head?: number;
  /** What something in front of the cat covers. */
  without?: readonly string[];
}

function drawCat(pen: Pen, puppet: Puppet, { at, size, eyes = 'open', mouth = 'calm', head = 0, without = [] }: Cat): void {
  const cat = sheet(pen, own => {
    own.translate(...at);
    own.scale(size, size);
    drawPuppet(own, puppet, { pose: { head }, shown: { eyes, mouth, ...Object.fromEntries(without.map(slot => [slot, ''])) } });
  });
  lay(pen, cat, { halo: { color: faded('#181636', 0.55), blur: 16 } });
}

/** The cat with something else round its neck. */
const wearing = (draw: (pen: Pen) => void, cat: Puppet = moonCatSitting): Puppet => ({
  ...cat,
  slots: { ...cat.slots, collar: { bone: 'chest', looks: { usual: look([-130, -60, 260, 260], draw) } } },
});

/** The cat without its key, which somebody else has during most of the story. */
const keyless = wearing(drawPlainCollar);

/** The cat with a paw in the water before it. */
const fishing: Puppet = {
  bones: { ...moonCatWashing.bones, washedPaw: { on: 'body', at: [22, -122], turn: -32 } },
  slots: { ...keyless.slots, washedPaw: moonCatWashing.slots.washedPaw! },
};

const wool = ['#a4c8a2', '#7ba67f', '#4a6f57'] as const;

/** A scarf that goes round the neck twice, with both ends hanging down. */
function scarf(pen: Pen): void {
  const band = (line: string, wide: number): void => {
    inkLine(pen, line, wide + 4, '#2f4a3c', { start: 0.9, end: 0.9 });
    inkLine(pen, line, wide, wool[1], { start: 0.9, end: 0.9 });
    inkLine(pen, line, wide * 0.4, faded('#cfe6c8', 0.5), { start: 0.6, end: 0.6 });
  };
  for (const [line, fringe] of [
    ['20,22 34,60 30,104', [30, 104]],
    ['-6,24 -16,70 -12,124', [-12, 124]],
  ] as const) {
    for (let i = -2; i < 3; i++)
      inkLine(pen, `${fringe[0] + i * 6},${fringe[1] - 6} ${fringe[0] + i * 7},${fringe[1] + 20}`, 4.4, wool[2], { start: 1, end: 0.5 });
    band(line, 34);
    for (const y of [16, 26])
      inkLine(
        pen,
        `${fringe[0] - 15},${fringe[1] - y} ${fringe[0]},${fringe[1] - y + 3} ${fringe[0] + 15},${fringe[1] - y}`,
        3,
        '#f0f6e6',
        { start: 1, end: 1 },
      );
  }
  band('-74,-14 -40,14 0,24 40,14 74,-14', 34);
  band('-70,-34 -38,-8 0,0 38,-8 70,-34', 32);
}

/** A folded bill below the collar. */
function billInCollar(pen: Pen): void {
  turnedAt(pen, [6, 14], 8, () => {
    const bill = polygon('-26,-12 28,-14 30,58 -24,60');
    shadowed(pen, { color: faded('#2a1a48', 0.5), blur: 6, down: 3 }, () => {
      pen.fillStyle = gradient(pen, [-26, 0], [30, 60], ['#fffaf0', '#f3e6d8', '#dcc6ba']);
      pen.fill(bill);
    });
    inkLine(pen, '-25,24 2,22 29,23', 2, faded('#8a6a5c', 0.6), { start: 1, end: 1 });
    for (const y of [34, 42, 50]) inkLine(pen, `-16,${y} 4,${y - 1} ${y > 46 ? 6 : 20},${y}`, 2.6, '#5c73c0', { start: 1, end: 1 });
  });
  drawPlainCollar(pen);
}

const cardboard = ['#f0cfa0', '#d8a874', '#a87a58'] as const;

function boxBehind(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 20], [0, 120], ['#8a5f48', '#5c3c38']);
  pen.fill(polygon('-150,36 150,36 166,84 -166,84'));
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [side * 150, 20], [side * 206, 90], cardboard);
    pen.fill(polygon(`${side * 150},36 ${side * 166},84 ${side * 206},60 ${side * 186},14`));
  }
}

/** Draws the front of the parcel, over the cat. */
function boxFront(pen: Pen): void {
  const front = shape('M -168,82 Q 0,94 168,82 L 156,186 L -156,186 Z');
  shadowed(pen, { color: faded('#181636', 0.5), blur: 12, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [-160, 80], [160, 190], cardboard);
    pen.fill(front);
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#6a443a';
  pen.stroke(front);
  pen.fillStyle = faded('#fff4dc', 0.55);
  pen.fill(polygon('-22,88 22,88 20,186 -20,186'));
  inkLine(pen, '-162,90 0,101 162,90', 3, faded('#fff4dc', 0.7), { start: 0.6, end: 0.6 });
  for (const side of [-1, 1]) inkLine(pen, `${side * 164},112 ${side * 154},140 ${side * 158},164`, 5, faded('#6a443a', 0.35));
  pen.fillStyle = '#fffaf0';
  pen.fill(roundRect(50, 116, 78, 48, 3));
  for (const y of [128, 140, 152]) inkLine(pen, `60,${y} 88,${y - 1} ${y > 150 ? 96 : 118},${y}`, 3, '#7d6fc0', { start: 1, end: 1 });
}

/** The microphone of a loudspeaker van, which lies on the seat. */
function microphone(pen: Pen): void {
  inkLine(pen, '-30,66 -96,96 -140,70 -178,96', 7, '#1f1c3c', { start: 1, end: 1 });
  turnedAt(pen, [0, 40], -16, () => {
    const body = roundRect(-44, -20, 100, 42, 18);
    shadowed(pen, { color: faded('#181636', 0.6), blur: 10, down: 5 }, () => {
      pen.fillStyle = gradient(pen, [0, -20], [0, 24], ['#7d78a8', '#47436f', '#26234a']);
      pen.fill(body);
    });
    pen.fillStyle = roundGradient(pen, [64, -12], 44, ['#ffffff', '#b9b8dc', '#6a6898']);
    pen.fill(circle(70, 0, 30));
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded('#3a3664', 0.7);
    for (let i = -3; i < 4; i++) {
      pen.stroke(ellipse(70, 0, Math.abs(i) * 9 + 1, 30));
      pen.stroke(ellipse(70, 0, 30, Math.abs(i) * 9 + 1));
    }
    pen.fillStyle = '#ff6a5c';
    pen.fill(circle(0, -6, 6));
  });
}

function water(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 30], [0, 200], ['#dcecff', '#8fb4e4', '#4f74b8']);
  pen.fillRect(-200, 52, 400, 150);
  const random = seededRandom(26);
  for (let i = 0; i < 30; i++) {
    const [x, y, wide] = [(random() - 0.5) * 380, 62 + random() ** 1.4 * 120, 14 + random() * 34];
    inkLine(pen, `${x - wide},${y} ${x},${y + 3} ${x + wide},${y}`, 2.6, faded(i % 2 ? '#ffffff' : '#3f5fa8', 0.55));
  }
}

/** A bench that floats, seen from the side. */
function floatingBench(pen: Pen): void {
  for (const x of [-118, 104]) {
    pen.fillStyle = gradient(pen, [x, 0], [x + 18, 0], ['#a8705a', '#6a4240']);
    pen.fill(polygon(`${x},60 ${x + 18},60 ${x + 16},104 ${x + 2},104`));
  }
  shadowed(pen, { color: faded('#1a2a5c', 0.5), blur: 8, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [0, 44], [0, 72], ['#f0c89c', '#b98060', '#7c4f4c']);
    pen.fill(roundRect(-160, 46, 320, 24, 7));
  });
  inkLine(pen, '-150,53 0,55 150,52', 3, faded('#fff0d4', 0.7));
  for (const x of [-109, 113])
    for (const wide of [22, 36]) {
      pen.lineWidth = 2.4;
      pen.strokeStyle = faded('#ffffff', 0.8);
      pen.stroke(ellipse(x, 104, wide, wide * 0.24));
    }
}

export const coats = ['#c98a5c', '#f0d8b8', '#6a5470', '#e6b070', '#9a9ab8', '#7c5a4c', '#f6efe4'] as const;

/** A sitting dog from behind. Its tail swings to the left. */
function dogFromBehind(pen: Pen, color: string, hangingEars: boolean): void {
  const fill = (form: ReturnType<typeof shape>, tone = color): void => {
    pen.fillStyle = gradient(pen, [-20, -70], [24, 0], [mix(tone, '#ffffff', 0.3), tone, mix(tone, '#2a1c48', 0.35)]);
    pen.fill(form);
    pen.lineWidth = 1.8;
    pen.strokeStyle = mix(color, '#1d1638', 0.7);
    pen.stroke(form);
  };
  const tail = blob(['-6,-8 -26,-10 -42,-26 -46,-46', '-46,-46 -36,-50 -34,-42', '-34,-42 -30,-24 -18,-18 -2,-18', '-2,-18 -6,-8']);
  if (!hangingEars) for (const side of [-1, 1]) fill(shape(`M ${side * 6},-78 L ${side * 19},-96 L ${side * 20},-66 Z`));
  fill(blob(['-25,0 -28,-24 -18,-54 0,-58', '0,-58 18,-54 28,-24 25,0', '25,0 0,5 -25,0']));
  fill(ellipse(0, -68, 20, 18));
  if (hangingEars)
    for (const side of [-1, 1])
      fill(
        blob([`${side * 14},-80 ${side * 27},-74 ${side * 27},-52 ${side * 20},-50`, `${side * 20},-50 ${side * 14},-62 ${side * 14},-80`]),
        mix(color, '#2a1c48', 0.25),
      );
  fill(tail);
  inkLine(pen, '-58,-52 -64,-40 -60,-28', 2.4, faded('#ffffff', 0.75));
}

/** Draws the cat with something in its fur from head to paws. Only its eyes stay as they are. */
function powdered(pen: Pen, mode: 'multiply' | 'screen', tones: readonly string[]): void {
  const place = (own: Pen): void => {
    own.translate(-8, 196);
    own.scale(0.98, 0.98);
  };
  const cat = sheet(pen, own => {
    place(own);
    drawPuppet(own, keyless);
  });
  tint(cat, mode, own => {
    own.fillStyle = gradient(own, [-200, -200], [200, 200], tones);
    own.fillRect(-2000, -2000, 4000, 4000);
  });
  lay(pen, cat, { halo: { color: faded('#e8e0ff', 0.5), blur: 16 } });
  withSavedPen(pen, () => {
    place(pen);
    drawPuppet(pen, keyless, {
      shown: Object.fromEntries(Object.keys(keyless.slots).flatMap(slot => (slot === 'eyes' ? [] : [[slot, '']]))),
    });
  });
}

/** Draws a fish that somebody holds between the teeth: a dried one, unless `tones` are those of another. */
export function fish(pen: Pen, tones = ['#f6dca8', '#d0a468', '#94643c']): void {
  const body = blob(['-84,0 -50,-24 10,-22 58,-4', '58,-4 92,-26 90,0 94,24', '94,24 74,14 58,5', '58,5 10,22 -50,22 -84,0']);
  shadowed(pen, { color: faded('#181636', 0.5), blur: 8, down: 5 }, () => {
    pen.fillStyle = gradient(pen, [0, -24], [0, 24], tones);
    pen.fill(body);
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#5c3826';
  pen.stroke(body);
  inkLine(pen, '-40,0 10,1 56,0', 3, faded('#5c3826', 0.7));
  for (let x = -30; x < 50; x += 13) inkLine(pen, `${x},-12 ${x + 7},0 ${x},12`, 2.4, faded('#5c3826', 0.6));
  pen.fillStyle = '#3a2430';
  pen.fill(circle(-62, -5, 4));
}

/** Draws the legs of somebody who stands there in wet school shoes. */
function wetShoes(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#8a92c8', '#6c74ac', '#4c5490']);
  pen.fillRect(-200, -200, 400, 400);
  for (const y of [60, 118, 190]) inkLine(pen, `-210,${y} 0,${y} 210,${y}`, 3, faded('#2a2c5c', 0.4), { start: 1, end: 1 });
  pen.fillStyle = faded('#2a2c5c', 0.55);
  pen.fill(ellipse(0, 128, 182, 46));
  pen.lineWidth = 3;
  pen.strokeStyle = faded('#e4f0ff', 0.7);
  pen.stroke(ellipse(0, 128, 182, 46));
  for (const x of [-56, 56]) {
    pen.fillStyle = gradient(pen, [x - 26, 0], [x + 26, 0], ['#ffe8dc', '#f6cdb8', '#c98a80']);
    pen.fillRect(x - 25, -200, 50, 130);
    pen.fillStyle = gradient(pen, [x - 28, 0], [x + 28, 0], ['#ffffff', '#e4e2f6', '#a8a4cc']);
    pen.fill(roundRect(x - 28, -90, 56, 190, 8));
  }
  stillLife(pen, [pair({ upper: '#3f3a5c', sole: '#1f1c38' })], { at: [0, 92], down: 30, size: 0.92, shadow: false });
}

/** Draws one half of a bed. The other one is taken. */
function halfBed(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#b8cdea', '#e8eefc', '#c4cdec']);
  pen.fillRect(-200, -200, 400, 400);
  const pillow = shape('M -176,-104 Q 0,-132 176,-104 Q 196,-20 172,44 Q 0,24 -172,44 Q -196,-20 -176,-104 Z');
  shadowed(pen, { color: faded('#2a3a74', 0.45), blur: 14, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [-170, -120], [170, 60], ['#ffffff', '#f4f4ff', '#cfd2ee']);
    pen.fill(pillow);
  });
  for (const fold of ['60,-96 70,-60 64,-20', '120,-92 118,-50 130,-14', '-150,110 0,128 160,104', '-90,160 40,150 180,166'])
    inkLine(pen, fold, 5, faded('#7f8cc4', 0.35));
}

/** Draws the thick envelope on which the cat lies. */
function fatEnvelope(pen: Pen): void {
  for (let i = 5; i >= 0; i--)
    shadowed(pen, { color: faded('#181636', 0.35), blur: 6, down: 3 }, () => {
      pen.fillStyle = gradient(pen, [-180, 90], [180, 190], i ? ['#b08a54', '#7c5a3c'] : ['#f4d89a', '#d8a860', '#b07c44']);
      pen.fill(polygon(`-176,${96 + i * 9} 176,${92 + i * 9} 186,${160 + i * 9} -188,${164 + i * 9}`));
    });
}

function cushion(pen: Pen, left: number, wide: number): void {
  pen.fillStyle = gradient(pen, [0, 90], [0, 180], ['#9a4f62', '#5c2c48']);
  pen.fill(roundRect(left, 96, wide, 76, 26));
  pen.fillStyle = faded('#ffc4d2', 0.4);
  pen.fill(roundRect(left + 16, 102, wide - 32, 6, 3));
}

/** Draws the back and the seat of the best chair. */
function armchair(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, -190], [0, 90], ['#4f7478', '#7fa39c']);
  pen.fillRect(-200, -200, 400, 300);
  pen.fillStyle = gradient(pen, [0, 60], [0, 190], ['#9fc0b4', '#5c8480']);
  pen.fill(roundRect(-230, 58, 460, 180, 40));
}

/** Draws a comb, with its teeth down. */
function comb(pen: Pen): void {
  const horn = ['#ffe2b0', '#d89a5c', '#8f5638'];
  shadowed(pen, { color: faded('#181636', 0.5), blur: 6, down: 3 }, () => {
    pen.fillStyle = gradient(pen, [0, -20], [0, 34], horn);
    for (let x = -58; x <= 54; x += 8) pen.fill(roundRect(x, -6, 4.6, 42, 2));
    pen.fill(roundRect(-64, -22, 128, 22, 9));
  });
}

/** Draws a shoe from behind, and the leg above it. 0,0 is the middle of the heel. */
function heel(pen: Pen, upper: Tones, sole: Tones, drawLeg: () => void): void {
  drawLeg();
  cloth(pen, blob(['-17,-46 0,-52 17,-46', '17,-46 24,-18 23,0', '23,0 -23,0', '-23,0 -24,-18 -17,-46']), upper, {
    from: -50,
    to: 4,
    line: 1.6,
  });
  cloth(pen, roundRect(-25, -6, 50, 12, 5), sole, { from: -8, to: 8, line: 1.6 });
}
const hisHeel = (pen: Pen): void =>
  heel(pen, cloths.white, cloths.violet, () =>
    cloth(pen, polygon('-25,-320 25,-320 22,-34 -22,-34'), cloths.denim, { from: -320, to: -30, line: 1.6 }),
  );
const herHeel = (pen: Pen): void =>
  heel(pen, cloths.ink, cloths.ink, () => {
    cloth(pen, blob(['-19,-320 -21,-190 -12,-60', '-12,-60 12,-60', '12,-60 21,-190 19,-320', '19,-320 -19,-320']), skins.fair, {
      from: -320,
      to: -60,
      line: 1.6,
    });
    cloth(pen, blob(['-17,-116 0,-112 17,-116', '17,-116 13,-40', '13,-40 -13,-40', '-13,-40 -17,-116']), cloths.white, {
      from: -120,
      to: -40,
      line: 1.6,
    });
  });

const floorBoards = wood('#b07858', { board: 50, lines: 0.8 });

/** Postcards in rows on the floor. Whoever wrote them has put a cup on each. */
function postcardsOnFloor(pen: Pen): void {
  for (let row = 0; row < 8; row++)
    for (let column = 0; column < 8; column++) {
      const [x, y] = [-330 + column * 96, -300 + row * 74];
      turnedAt(pen, [x, y], ((row * 5 + column * 3) % 5) - 2, () => {
        paper(pen, roundRect(-40, -27, 80, 54, 2), ['#fffdf6', '#f4ead8', '#d8c6b4']);
        for (const line of [-14, -5]) inkLine(pen, `-33,${line} -6,${line}`, 3, faded(blueInk, 0.6), { start: 1, end: 1 });
        pen.fillStyle = '#7a84cc';
        pen.fill(roundRect(22, -22, 12, 15, 1));
        pen.lineWidth = 3;
        pen.strokeStyle = faded('#8a5a34', 0.6);
        pen.stroke(circle(-24, 12, 9));
      });
    }
}

/** A wall on the right, seen from the side, and the stones before it. */
function brickWall(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-200, -200], [60, 200], ['#3a3870', '#5a4c86', '#7a6494']);
  pen.fillRect(-200, -200, 400, 400);
  pen.fillStyle = gradient(pen, [0, 140], [0, 200], ['#7f78a8', '#5c5688']);
  pen.fillRect(-200, 138, 400, 70);
  const random = seededRandom(7);
  pen.fillStyle = '#e9e2f2';
  pen.fillRect(48, -200, 160, 344);
  for (let row = 0; row < 12; row++)
    for (let x = 50 - (row % 2) * 34; x < 200; x += 68) {
      const left = Math.max(50, x);
      pen.fillStyle = mix('#b08a9c', '#d8bcc6', random());
      pen.fill(roundRect(left, -198 + row * 29, x + 64 - left, 25, 3));
    }
  pen.fillStyle = gradient(pen, [48, 0], [90, 0], [faded('#2a1c48', 0.5), faded('#2a1c48', 0)]);
  pen.fillRect(48, -200, 42, 344);
}

function sheepLeg(pen: Pen, x: number): void {
  pen.fillStyle = gradient(pen, [x - 12, 0], [x + 12, 0], ['#8a7078', '#5c4854', '#3a2c40']);
  pen.fill(roundRect(x - 12, 96, 24, 80, 8));
}

/** The same leg between two boards, tied with a hair band. */
function splintedSheepLeg(pen: Pen, x: number): void {
  sheepLeg(pen, x);
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [0, 120], [0, 166], ['#ffe2b8', '#e0b07c', '#b07c54']);
    pen.fill(roundRect(x + side * 14 - 5, 116, 10, 50, 3));
  }
  for (const y of [132, 142, 152])
    for (const [color, width] of [
      ['#8a2c50', 9],
      ['#f283ae', 6],
    ] as const)
      inkLine(pen, `${x - 20},${y} ${x},${y + 3} ${x + 20},${y - 1}`, width, color, { start: 1, end: 1 });
}

/** Shows the cat where it sits in a `place`, around the point `at` of its picture. */
const catSitting = (pen: Pen, place: string, [x, y]: Point, draw = () => drawCat(pen, keyless, { at: [-8, 196], size: 0.98 })): void =>
  throughLens(pen, () => {
    pen.drawImage(outOfFocus(scene(place)!(), 3), x - 200, y - 200, 400, 400, -200, -200, 400, 400);
    pen.scale(0.75, 0.75);
    draw();
  });

/** Shows the patient with the wool on the floor of the clinic. */
const sheepInClinic = (pen: Pen, draw: () => void): void =>
  throughLens(pen, () => {
    pen.drawImage(outOfFocus(scene('clinic_day_clear')!(), 4), 520, 230, 430, 430, -200, -200, 400, 400);
    pen.translate(-14, 4);
    pen.scale(0.86, 0.86);
    draw();
  });

/** Draws the sheep that has hurt its left front leg. It may hold it out to the doctor. */
function sheep(pen: Pen, { lifts = false } = {}): void {
  pen.fillStyle = faded('#181636', 0.4);
  pen.fill(ellipse(0, 176, 130, 16));
  for (const x of [-62, -24, 66]) sheepLeg(pen, x);
  turnedAt(pen, lifts ? [62, 84] : [30, 96], lifts ? -54 : 0, () => {
    pen.translate(0, lifts ? -62 : -96);
    splintedSheepLeg(pen, 0);
  });
  curls(
    pen,
    blob(['-132,26 -122,-30 -76,-76 0,-88', '0,-88 78,-76 124,-30 134,26', '134,26 122,78 76,116 0,124', '0,124 -76,116 -122,78 -132,26']),
    150,
    [-136, -86, 272, 214],
  );
  const face = blob(['-42,-112 0,-128 42,-112', '42,-112 46,-60 30,-14 0,-8', '0,-8 -30,-14 -46,-60 -42,-112']);
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [side * 40, -110], [side * 90, -80], ['#7a626c', '#4a3848']);
    pen.fill(blob([`${side * 38},-104 ${side * 74},-112 ${side * 96},-84`, `${side * 96},-84 ${side * 66},-74 ${side * 38},-86`]));
  }
  pen.fillStyle = gradient(pen, [-40, -120], [40, -10], ['#8a7078', '#5c4854', '#3a2c40']);
  pen.fill(face);
  for (const side of [-1, 1]) {
    pen.fillStyle = '#fff6e4';
    pen.fill(ellipse(side * 23, -74, 10, 11));
    pen.fillStyle = '#2a1c38';
    pen.fill(ellipse(side * 23, -73, 7, 5));
    pen.fillStyle = '#2a1c38';
    pen.fill(ellipse(side * 8, -34, 3.4, 5));
  }
  curls(
    pen,
    blob(['-52,-108 -48,-134 -28,-152 0,-158', '0,-158 28,-152 48,-134 52,-108', '52,-108 26,-98 0,-94', '0,-94 -26,-98 -52,-108']),
    26,
    [-50, -156, 100, 56],
  );
}

export default {
  cat_box: pen =>
    throughLens(pen, () => {
      pen.translate(0, 8);
      pen.scale(0.68, 0.8);
      boxBehind(pen);
      drawCat(pen, keyless, { at: [0, 180], size: 0.96, without: ['tail', 'leftFoot', 'rightFoot', 'shadow'] });
      boxFront(pen);
    }),
  /** The cat has climbed about in old files, and brings a slip. */
  cat_slip: pen => {
    drawCat(pen, keyless, { at: [-8, 196], size: 0.98, eyes: 'happy' });
    pen.fillStyle = faded('#8a86a0', 0.75);
    for (const [x, y, wide] of [
      [-46, -150, 26],
      [12, -166, 34],
      [52, -142, 20],
      [-12, -138, 22],
    ] as const)
      pen.fill(ellipse(x, y, wide, 9));
    turnedAt(pen, [-6, 6], -5, () => {
      const slip = polygon('-96,-34 94,-38 98,44 -92,46');
      shadowed(pen, { color: faded('#181636', 0.5), blur: 8, down: 5 }, () => {
        pen.fillStyle = gradient(pen, [-96, -36], [96, 46], ['#fff3d0', '#ecd6a8', '#c8a67c']);
        pen.fill(slip);
      });
      handwrite(pen, '男孩，一名', -78, -8, { size: 32, color: blueInk });
      handwrite(pen, '已领', 18, 26, { size: 26, color: redInk });
    });
  },
  cat_scarf: pen => throughLens(pen, () => drawCat(pen, wearing(scarf), { at: [-6, 196], size: 0.9 })),
  /** The cat with its small key on the collar, near enough to see the key. */
  cat_key: pen => throughLens(pen, () => drawCat(pen, moonCatSitting, { at: [0, 262], size: 1.34, eyes: 'happy' })),
  cat_bill: pen => throughLens(pen, () => drawCat(pen, wearing(billInCollar), { at: [0, 262], size: 1.34 })),
  cat_mic: pen => {
    cushion(pen, -196, 392);
    drawCat(pen, moonCatLying, { at: [8, 132], size: 0.94, eyes: 'shut', head: -8 });
    pen.translate(-66, 82);
    pen.scale(0.9, 0.9);
    microphone(pen);
  },
  /** The cat sleeps with its head in somebody's hand. */
  cat_in_hand: pen =>
    throughLens(
      pen,
      () => {
        pen.translate(-12, 10);
        pen.scale(0.78, 0.78);
        cushion(pen, -34, 400);
        closeHand(pen, {
          at: [-92, 194],
          turn: 8,
          size: 0.86,
          pose: handPoses.palm,
          skin: heroes[3].face.skin,
          wears: { cuff: cloths.ink, coat: cloths.ink, wide: 1 },
        });
        drawCat(pen, moonCatLying, { at: [22, 118], size: 0.94, eyes: 'shut', head: -8 });
      },
      { ground: gradient(pen, [0, -190], [0, 190], ['#b98a9c', '#7c5a88', '#4a3c70']) },
    ),
  /** The cat sleeps on the best piece of a bare floor, in the light of the only lamp. */
  cat_on_floor: pen => {
    groundWith(pen, floorBoards, own => {
      own.fillStyle = roundGradient(own, [0, 20], 330, [faded('#ffe2a8', 0.75), faded('#ffc98a', 0.3), faded('#2a1c48', 0.55)]);
      own.fillRect(-1000, -1000, 2000, 2000);
    });
    drawCat(pen, moonCatLying, { at: [-6, 74], size: 0.66, eyes: 'shut', head: -8 });
  },
  /** The cat lies on the paper that somebody needs. */
  cat_on_paper: pen =>
    throughLens(pen, () => {
      armchair(pen);
      turnedAt(pen, [-36, 108], -4, () => {
        paper(pen, polygon('-112,-40 118,-44 132,36 -124,42'));
        handwrite(pen, '乔伯，您为什么', -104, 16, { size: 30, color: blueInk });
      });
      drawCat(pen, moonCatLying, { at: [-2, 94], size: 0.68, eyes: 'shut', head: -4 });
    }),
  cat_washing: pen => {
    groundWith(pen, floorBoards, () => {});
    drawCat(pen, wearing(drawPlainCollar, moonCatWashing), { at: [-12, 146], size: 0.74, eyes: 'shut', head: 4, without: ['rightPaw'] });
  },
  /** The cat reaches for the moon in a bucket. */
  cat_at_bucket: pen => {
    groundWith(pen, quayStones, () => {});
    const cat: Cat = { at: [-38, 70], size: 0.58 };
    drawCat(pen, fishing, { ...cat, without: ['rightFoot', 'washedPaw'] });
    withSavedPen(pen, () => {
      pen.translate(22, 68);
      pen.scale(0.62, 0.62);
      moonInBucket(pen);
    });
    drawCat(pen, fishing, { ...cat, without: Object.keys(fishing.slots).filter(slot => slot !== 'washedPaw') });
    pen.lineWidth = 2.4;
    for (const wide of [20, 32]) {
      pen.strokeStyle = faded('#ffffff', wide > 26 ? 0.5 : 0.85);
      pen.stroke(ellipse(5, 57, wide, wide * 0.4));
    }
  },
  postcards_on_floor: pen => groundWith(pen, floorBoards, postcardsOnFloor),
  /** The cat licks one of 84 postcards. */
  cat_postcards: pen => {
    groundWith(pen, floorBoards, postcardsOnFloor);
    drawCat(pen, moonCatEating, { at: [26, 92], size: 0.62, eyes: 'shut', head: -6, without: ['bowl'] });
    pen.fillStyle = gradient(pen, [-15, 43], [-15, 57], ['#d8607c', '#ff9db0']);
    pen.fill(shape('M -21,44 Q -15,47 -9,44 Q -7,58 -15,58 Q -23,58 -21,44 Z'));
  },
  cat_afloat: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 60], ['#8fa8e8', '#d8cdf4', '#ffe6d4']);
      pen.fillRect(-200, -200, 400, 300);
      pen.translate(0, 28);
      water(pen);
      floatingBench(pen);
      drawCat(pen, keyless, { at: [0, 52], size: 0.6 });
    }),
  /** Fourteen dogs, seen from the roof. */
  fourteen_dogs: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#b98aae', '#d8a0a4', '#f0c4a0']);
      pen.fillRect(-200, -200, 400, 400);
      for (let y = -170; y < 200; y += 26) inkLine(pen, `-200,${y} 0,${y + 2} 200,${y}`, 2, faded('#7a4a78', 0.3), { start: 1, end: 1 });
      [4, 6, 4].forEach((count, row) => {
        for (let i = 0; i < count; i++)
          withSavedPen(pen, () => {
            const size = 0.86 + row * 0.06;
            pen.translate((i - (count - 1) / 2) * (row === 1 ? 60 : 68) + 8, -70 + row * 98);
            pen.fillStyle = faded('#4a2a58', 0.4);
            pen.fill(ellipse(4, 0, 32 * size, 8));
            pen.scale(size, size);
            dogFromBehind(pen, coats[(i * 3 + row * 2) % coats.length]!, (i + row) % 3 !== 0);
          });
      });
    }),
  /** The same cat after a walk over the coal, and after a nap in the flour. */
  cat_coal: pen => catSitting(pen, 'kitchen_dawn_clear', [1000, 510], () => powdered(pen, 'multiply', ['#6a6488', '#3a3558', '#2c2848'])),
  cat_flour: pen => catSitting(pen, 'kitchen_dawn_clear', [1000, 510], () => powdered(pen, 'screen', ['#d8d0ec', '#b8aed4', '#a49ac4'])),
  cat_shoes: pen =>
    throughLens(pen, () => {
      wetShoes(pen);
      drawCat(pen, keyless, { at: [-6, 112], size: 0.66 });
    }),
  /** The cat watches over a lump of sugar that isn't its own. */
  cat_sugar: pen =>
    onClinicFloor(pen, () => {
      drawCat(pen, keyless, { at: [8, 128], size: 0.68 });
      stillLife(pen, [put(lump(0, 0, 20), [0, 0, 0], { size: 1.6 })], { at: [-76, 138], down: 26, shadow: [46, 18] });
    }),
  /** The temperature of a healthy cat. */
  cat_thermometer: pen =>
    onClinicFloor(pen, () => {
      pen.translate(-4, 2);
      pen.scale(0.7, 0.7);
      drawCat(pen, keyless, { at: [-8, 196], size: 0.98 });
      turnedAt(pen, [70, 2], 12, () => {
        pen.scale(-0.44, 0.44);
        thermometer(pen, '');
        pen.scale(-1, 1);
        write(pen, '38.5', 55, 1, { size: 37, font: fonts.serifBold, color: '#2a3a4c' });
      });
    }),
  cat_bed: pen =>
    throughLens(pen, () => {
      halfBed(pen);
      drawCat(pen, moonCatLying, { at: [-46, 84], size: 0.74 });
    }),
  /** The cat lies in the best chair, on what a client wants to pay. */
  cat_envelope: pen =>
    throughLens(pen, () => {
      pen.drawImage(scene('office_cat_away_dawn_clear')!(), 365, 395, 240, 240, -200, -200, 400, 400);
      pen.translate(-24, -36);
      pen.scale(0.54, 0.54);
      fatEnvelope(pen);
      drawCat(pen, moonCatLying, { at: [-8, 122], size: 0.84, eyes: 'shut' });
    }),
  cat_alone: pen => throughLens(pen, () => drawCat(pen, keyless, { at: [-6, 196], size: 0.9 })),
  /** The cat from head to paws, for pictures in which it sits on something. */
  cat_whole: pen => drawCat(pen, keyless, { at: [-8, 196], size: 0.98 }),
  /** Five pounds are missing, and the cat sits down on the roof that wants to fly away. */
  cat_on_shaking_roof: pen => catSitting(pen, 'rooftop_night_rain', [780, 500]),
  cat_on_quiet_roof: pen => catSitting(pen, 'rooftop_dawn_rain', [780, 500]),
  cat_on_tiles: pen => catSitting(pen, 'tiled_roof_night_clear', [1100, 500]),
  cat_in_kitchen: pen => catSitting(pen, 'kitchen_dusk_rain', [1000, 510]),
  /** The cat complains. */
  cat_complains: pen =>
    onClinicFloor(pen, () => drawCat(pen, keyless, { at: [-14, 136], size: 0.68, eyes: 'shut', mouth: 'open', head: -8 })),
  /** The cat would rather not have heard that. */
  cat_turned: pen => onClinicFloor(pen, () => drawCat(pen, keyless, { at: [-14, 136], size: 0.68, eyes: 'shut', head: 15 })),
  /** The cat walks between two people who look at the chimneys. */
  cat_passing: pen =>
    throughLens(pen, () => {
      pen.drawImage(outOfFocus(scene('street_night_clear')!(), 3), 700, 400, 320, 320, -200, -200, 400, 400);
      for (const [x, drawHeel] of [
        [-124, herHeel],
        [126, hisHeel],
      ] as const)
        for (const side of [-1, 1])
          withSavedPen(pen, () => {
            pen.translate(x + side * 29, 96);
            drawHeel(pen);
          });
      drawCat(pen, wearing(drawPlainCollar, moonCatStanding), { at: [-6, 138], size: 0.5 });
    }),
  /** 陆小川 combs the cat, and stops at its tail. */
  cat_combed: pen =>
    throughLens(pen, () => {
      armchair(pen);
      drawCat(pen, moonCatLying, { at: [-50, 104], size: 0.7, eyes: 'happy', head: -4 });
      turnedAt(pen, [74, 30], -52, () => comb(pen));
      closeHand(pen, {
        at: [182, -76],
        turn: -126,
        size: 0.62,
        pose: handPoses.holding,
        skin: heroes[1].face.skin,
        wears: { cuff: cloths.white, coat: cloths.sky, wide: 0.94 },
      });
    }),
  /** The cat lays an ear on a wall of bricks. */
  cat_at_wall: pen =>
    throughLens(pen, () => {
      brickWall(pen);
      drawCat(pen, keyless, { at: [-34, 176], size: 0.72, eyes: 'shut', head: 16, without: ['tail'] });
    }),
  /** The cat brings a dried fish. */
  cat_fish: pen =>
    catSitting(pen, 'tiled_roof_night_clear', [1100, 500], () => {
      drawCat(pen, keyless, { at: [-8, 196], size: 0.98, eyes: 'happy' });
      turnedAt(pen, [-10, -12], 4, () => fish(pen));
    }),
  /** The cat looks out of somebody's bed. */
  cat_in_bed: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 60], ['#c9d4ee', '#f4f2ff', '#dcd8f2']);
      pen.fillRect(-200, -200, 400, 400);
      drawCat(pen, keyless, { at: [0, 246], size: 1, without: ['tail', 'leftFoot', 'rightFoot', 'shadow'] });
      const blanket = shape('M -210,34 C -150,6 -104,40 -66,62 C -30,84 34,84 70,60 C 108,34 156,10 210,40 L 210,210 L -210,210 Z');
      shadowed(pen, { color: faded('#181636', 0.5), blur: 12, down: -4 }, () => {
        pen.fillStyle = gradient(pen, [0, 20], [0, 200], ['#a9c4ec', '#7f9fd4', '#5a76b4']);
        pen.fill(blanket);
      });
      inkLine(pen, '-204,38 -104,42 -66,66 0,84 70,64 108,38 204,44', 7, faded('#f4f8ff', 0.8), { start: 0.7, end: 0.7 });
      for (const fold of ['-120,54 -96,110 -130,180', '-30,96 -22,140 -44,190', '52,92 66,140 44,190', '136,44 118,110 146,180'])
        inkLine(pen, fold, 8, faded('#33478c', 0.35));
    }),
  /** The cat lies on the file that the heroine wants to read. */
  cat_on_file: pen => {
    const front = roundRect(-158, 60, 316, 130, 8);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => {
      pen.fillStyle = gradient(pen, [-160, 60], [160, 190], cardboard);
      pen.fill(front);
    });
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#6a443a';
    pen.stroke(front);
    pen.fillStyle = '#fffaf0';
    pen.fill(roundRect(-84, 104, 168, 54, 4));
    write(pen, '归月号案', 0, 131, { size: 34, font: fonts.serifBold, color: ink });
    drawCat(pen, moonCatLying, { at: [-8, 74], size: 0.8 });
  },
  /** The cat sits beside the bag that somebody went out to buy. */
  cat_by_food: pen => {
    withSavedPen(pen, () => {
      pen.translate(-112, 42);
      pen.scale(0.78, 0.78);
      household.cat_food(pen);
    });
    drawCat(pen, keyless, { at: [52, 192], size: 0.7 });
  },
  /** The cat brings a small moon that somebody has cut out of paper. */
  cat_paper_moon: pen => {
    drawCat(pen, keyless, { at: [-8, 196], size: 0.98 });
    withSavedPen(pen, () => {
      pen.translate(-10, 10);
      pen.scale(0.42, 0.42);
      papers.paper_moon(pen);
    });
  },
  cat_asleep: pen =>
    catSitting(pen, 'tiled_roof_night_clear', [1000, 470], () => {
      pen.fillStyle = gradient(pen, [0, 60], [0, 240], ['#c98a94', '#8a5470', '#5c3858']);
      pen.fill(ellipse(-6, 196, 290, 110));
      drawCat(pen, moonCatLying, { at: [-20, 148], size: 0.98, eyes: 'shut', head: -8 });
    }),
  /** The cat in the armchair, near enough to see the violet thread in its mouth. */
  cat_thread: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#7f9cb8', '#56718f', '#34466a']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = gradient(pen, [0, 90], [0, 200], ['#9ab4cc', '#56718f', '#34466a']);
      pen.fill(roundRect(-230, 96, 460, 140, 40));
      drawCat(pen, moonCatLying, { at: [16, 124], size: 1, eyes: 'shut', head: -8 });
      for (const [color, width] of [
        ['#3f2f7c', 9],
        ['#a88df0', 5],
      ] as const)
        inkLine(pen, '-58,62 -78,88 -62,116 -100,134 -84,160 -120,176', width, color, { start: 1, end: 1 });
    }),
  /** A sheep waits for the doctor. */
  sheep: pen => sheepInClinic(pen, () => sheep(pen)),
  sheep_lifts_leg: pen => sheepInClinic(pen, () => sheep(pen, { lifts: true })),
  /** It eats the bill. */
  sheep_bill: pen =>
    sheepInClinic(pen, () => {
      sheep(pen);
      turnedAt(pen, [6, 14], 9, () => {
        const bill = polygon('-44,-26 46,-22 50,44 30,34 12,48 -8,36 -28,50 -46,38');
        shadowed(pen, { color: faded('#2a1a48', 0.5), blur: 7, down: 4 }, () => {
          pen.fillStyle = gradient(pen, [-44, -26], [46, 50], ['#fffdf6', '#f6ead8', '#dcc6ba']);
          pen.fill(bill);
        });
        for (const y of [-8, 6, 20]) inkLine(pen, `-32,${y} 0,${y} ${y > 10 ? 12 : 34},${y}`, 3, '#5c73c0', { start: 1, end: 1 });
      });
    }),
} satisfies Keepsakes;
