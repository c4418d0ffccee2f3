/**
 * Large pictures for important moments of a story, as wide as the stage. A new picture is a row in `moments`, and in showingHer.ts if the
 * heroine is in it.
 */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse, inkLine, paw, roundRect, shape, type Path2D } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { bloom, layer, outOfFocus } from '../../draw/layers';
import { glow, gradient } from '../../draw/light';
import type { MoodName } from '../../figures/face';
import { stand } from '../../figures/lit';
import { heroes, heroines, type Person } from '../../figures/people';
import { posed, type Posed } from '../../figures/posed';
import type { Posture } from '../../figures/postures';
import { townspeople } from '../../figures/townspeople';
import { darkWindow } from '../../moments/darkWindow';
import { feetUp } from '../../moments/feetUp';
import { greyHat } from '../../moments/greyHat';
import { lampsInWater } from '../../moments/lampsInWater';
import { handInHand } from '../../moments/handInHand';
import { handPoses } from '../../moments/hands';
import { heldDoor } from '../../moments/heldDoor';
import { boatInHand, coinsInCase, markOnWrist, scarfOnLap, splinterInPalm } from '../../moments/heldKeepsakes';
import { herHandInHis, stillHands, watchInPalm } from '../../moments/holdingHands';
import { mirrorDancers } from '../../moments/mirrorDancers';
import { bowlOfWater } from '../../moments/bowlOfWater';
import { catCollar } from '../../moments/catCollar';
import { catCaptain } from '../../moments/catCaptain';
import { pressedChords } from '../../moments/chords';
import { corners } from '../../moments/near';
import { thermometer } from '../../things/thermometer';
import { hisHands } from '../../moments/piano';
import { onHisBack } from '../../moments/onHisBack';
import { onlyShoes } from '../../moments/onlyShoes';
import { redStringHand } from '../../moments/redString';
import { stepInBed } from '../../moments/stepInBed';
import { flight, stepsAtNight } from '../../moments/stepsAtNight';
import { twoFingers } from '../../moments/pulse';
import { shipReflection, shipUnderMoon } from '../../moments/shipAtNight';
import { walkHome } from '../../moments/walkHome';
import { wallBetween } from '../../moments/wallBetween';
import { clinic } from '../scenes/clinic';
import { giveColour } from '../scenes/light';
import { photograph } from '../scenes/photograph';
import { guardedDoor } from '../prologue/nearby';
import { write } from '../recipes/letters';
import { gold } from '../recipes/sketch';
import { keepsake } from './keepsakes/index';
import { lightOf, scene } from './scenes';

const [width, height] = [1560, 720];
const [lin, lu, gu, qin] = heroes;
const [her] = heroines;

interface Shown extends Posed {
  /** The x position of the figure's middle. */
  x: number;
  /** The number of figure points that fit into the height of the stage, and the figure point at its upper edge. */
  tall?: number;
  top?: number;
}

/** Draws a person in the light of a scene. */
function show(pen: Pen, where: string, person: Person, { x, tall = 620, top = 20, ...pose }: Shown): void {
  const scale = height / tall;
  stand(pen, person, { at: [x, -top * scale], scale, light: lightOf(where, x), ...pose });
}

const behind = (pen: Pen, name: string, blur: number): void => pen.drawImage(outOfFocus(scene(name)!(), blur), 0, 0);

/** Draws an object that somebody holds into the light. */
function held(pen: Pen, name: string, [x, y]: readonly [number, number], size: number, tilt = 0): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(tilt);
    pen.drawImage(keepsake(name)!(), -size / 2, -size / 2, size, size);
  });
}

/** Draws the window of the first-aid post from near, with the large moon. */
function moonOutside(pen: Pen): void {
  const near = { at: [-0.9, 1.5, 3.1], turn: 0, lens: 880, middle: [780, 360] } as const;
  pen.drawImage(photograph({ ...clinic({ largeMoon: true }), eye: near }), 0, 0);
  giveColour(pen, 'clinic', 1);
  glow(pen, [780, 250], 420, '#fff0c8', 0.4);
}

/** Draws the upper part of a boot over a trouser leg, with a strap. */
function bootLeg(pen: Pen, x: number): void {
  const leg = shape(`M ${x},282 L ${x + 106},282 L ${x + 98},452 Q ${x + 50},468 ${x + 6},452 Z`);
  pen.fillStyle = gradient(pen, [x, 0], [x + 106, 0], ['#5b4a64', '#3a2e48', '#2a2138', '#8a6a58']);
  pen.fill(leg);
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#171226';
  pen.stroke(leg);
  inkLine(pen, `${x + 3},318 ${x + 52},326 ${x + 104},318`, 8, '#171226', { start: 1, end: 1 });
  pen.fillStyle = '#c9a468';
  pen.fill(roundRect(x + 66, 312, 18, 20, 4));
}

/** Draws what the heroine sees from below the bean curd stall: the pavement at night, and of whoever stops there only the legs. */
function belowStall(pen: Pen, whoStops?: Person, inBoots = false): void {
  const where = 'street_closed_night_clear';
  pen.drawImage(outOfFocus(scene(where)!(), 2), 760, 440, 542, 250, 0, 0, width, height);
  if (whoStops) {
    pen.fillStyle = faded('#0f0d2c', 0.45);
    pen.fill(ellipse(716, 496, 170, 18));
    show(pen, where, whoStops, { x: 780, tall: 514, top: 1093, posture: 'standing' });
    if (inBoots) for (const x of [561, 764]) bootLeg(pen, x);
  }
  const boards = ['#4a3350', '#2c2040', '#191430'];
  for (const [x, wide] of [
    [70, 74],
    [1416, 74],
  ] as const) {
    pen.fillStyle = gradient(pen, [x, 0], [x + wide, 0], boards);
    pen.fillRect(x, 0, wide, height);
  }
  shadowed(pen, { color: faded('#0b0a20', 0.8), blur: 30, down: 14 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 190], boards.toReversed());
    pen.fillRect(0, 0, width, 190);
  });
  for (const y of [64, 128]) inkLine(pen, `0,${y} 780,${y + 3} 1560,${y}`, 4, '#120e26', { start: 1, end: 1 });
}

/** Draws the singer as he hangs head down from the roof, outside the window of the agency. */
function upsideDown(pen: Pen, mood: MoodName): void {
  const where = 'office_night_clear';
  pen.drawImage(outOfFocus(scene(where)!(), 1.5), 420, 150, 620, 286, 0, 0, width, height);
  clipped(pen, roundRect(386, 178, 776, height, 0), () => {
    pen.translate(width / 2, 300);
    pen.rotate(Math.PI);
    pen.translate(-width / 2, -300);
    show(pen, where, lu, { x: width / 2, tall: 440, top: 0, posture: 'standing', mood });
  });
}

/** Draws a water stain on an old ceiling. */
function stain(pen: Pen, form: Path2D): void {
  layer(pen, { blur: 3, mode: 'multiply' }, own => {
    own.fillStyle = faded('#b98a6c', 0.55);
    own.fill(form);
    own.lineWidth = 9;
    own.strokeStyle = faded('#8a5a44', 0.6);
    own.stroke(form);
  });
}

const duckStain = (): Path2D =>
  shape(
    'M 560,350 C 540,300 590,262 632,280 C 668,296 664,338 646,356 C 700,372 780,352 830,318 C 836,390 790,452 700,454 C 620,456 568,420 580,372 C 560,376 530,372 522,360 C 536,356 548,356 560,350 Z',
  );
const shipStain = (): Path2D =>
  shape(
    'M 930,380 L 1180,372 L 1150,440 Q 1140,452 1120,452 L 986,454 Q 960,450 930,380 Z M 1010,372 L 1012,330 L 1100,328 L 1102,370 Z M 1040,326 L 1042,286 L 1064,286 L 1066,326 Z',
  );

function ceilingAbove(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [700, height], ['#d9cfe8', '#c3b4d8', '#8f82b8']);
  pen.fillRect(0, 0, width, height);
  for (let i = 0; i < 9; i++)
    inkLine(pen, `${i * 190 - 60},-10 ${i * 190 - 20},360 ${i * 190 + 10},730`, 3, faded('#6a5a94', 0.28), { start: 1, end: 1 });
  glow(pen, [1330, 90], 520, '#ffcf98', 0.7);
}

/** A posture for somebody who holds an object up to a lamp on the right. */
const holdingUp: Posture = {
  yaw: -36,
  pitch: -2,
  turn: -18,
  tilt: -3,
  right: { elbow: [-150, 524], wrist: [-120, 700], hand: 'hanging' },
  left: { elbow: [206, 462], wrist: [176, 344], hand: 'cradling', turn: [0, 0, 24], layer: 'over' },
};

const handUp: Posture = {
  yaw: 10,
  right: { elbow: [-150, 524], wrist: [-120, 700], hand: 'hanging' },
  left: { elbow: [214, 190], wrist: [196, 0], hand: 'open' },
};

/** Draws a desk lamp whose foot is below the picture. 0,0 is the upper end of the shade. */
function deskLamp(pen: Pen, x: number, y: number): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    inkLine(pen, '60,20 190,120 176,420 150,700', 17, '#5a3a28', { start: 1, end: 1 });
    inkLine(pen, '60,20 190,120 176,420 150,700', 11, '#e0b870', { start: 1, end: 1 });
    pen.fillStyle = '#fff6dc';
    pen.fill(ellipse(0, 122, 128, 26));
    const shade = shape('M -44,8 C -30,-10 30,-10 44,8 L 136,118 C 90,146 -90,146 -136,118 Z');
    pen.fillStyle = gradient(pen, [-130, 0], [130, 130], ['#8fd8a8', '#3f8f70', '#1f5450']);
    pen.fill(shade);
    pen.lineWidth = 3;
    pen.strokeStyle = '#143c3c';
    pen.stroke(shade);
    inkLine(pen, '-34,16 -70,66 -108,112', 9, faded('#ffffff', 0.45));
    inkLine(pen, '-134,120 -80,138 0,143 80,138 134,120', 6, '#ffe9b0', { start: 0.6, end: 0.6 });
  });
}

/** Draws a full paper bag, rolled up at the top, with the paw of a cat food on it. */
function paperBag(pen: Pen, x: number, y: number): void {
  pen.fillStyle = gradient(pen, [x - 80, y], [x + 80, y + 190], ['#e0b98c', '#c0906a', '#8a5f50']);
  pen.fill(
    shape(
      `M ${x - 78},${y} L ${x - 40},${y + 8} L ${x},${y - 2} L ${x + 44},${y + 8} L ${x + 78},${y} L ${x + 66},${y + 220} L ${x - 66},${y + 220} Z`,
    ),
  );
  pen.fillStyle = faded('#6a4438', 0.3);
  pen.fill(roundRect(x - 74, y + 26, 148, 5, 2));
  pen.fillStyle = faded('#7a3f58', 0.75);
  pen.fill(paw(x, y + 82, 62));
}

/** Draws three stitches on a forehead, where the hair leaves it free. */
function stitches(pen: Pen, x: number, y: number): void {
  const { skin } = townspeople.ruanyue.face;
  const gap = shape(
    `M ${x - 2},${y - 62} C ${x - 14},${y - 36} ${x - 24},${y - 14} ${x - 27},${y + 6} L ${x - 23},${y + 20} L ${x + 14},${y + 20} L ${x + 22},${y + 4} C ${x + 18},${y - 18} ${x + 8},${y - 40} ${x - 2},${y - 62} Z`,
  );
  pen.fillStyle = gradient(pen, [x, y - 62], [x, y + 8], [skin.deep, skin.dark, skin.base]);
  pen.fill(gap);
  for (const edge of [
    `${x - 2},${y - 62} ${x - 17},${y - 28} ${x - 27},${y + 6}`,
    `${x - 2},${y - 62} ${x + 14},${y - 28} ${x + 22},${y + 4}`,
  ])
    inkLine(pen, edge, 2, faded('#5a333d', 0.8));
  inkLine(pen, `${x - 2},${y - 36} ${x - 4},${y - 18} ${x - 2},${y}`, 2, faded(skin.deep, 0.9));
  // The cut runs askew, and each stitch crosses it and ends in a knot.
  inkLine(pen, `${x - 17},${y + 8} ${x - 4},${y - 8} ${x + 7},${y - 29}`, 4, '#b0485a', { start: 0.2, end: 0.2 });
  for (const [along, up] of [
    [-12, 1],
    [-3, -10],
    [4, -22],
  ] as const) {
    const [left, top] = [x + along, y + up];
    inkLine(pen, `${left - 7},${top - 6} ${left},${top} ${left + 7},${top + 5}`, 2.4, '#241a34', { start: 0.8, end: 0.8 });
    pen.fillStyle = '#241a34';
    pen.fill(circle(left + 7, top + 5, 1.9));
  }
}

/** Draws a tape recorder whose tape has run to its end. */
function recorder(pen: Pen): void {
  shadowed(pen, { color: faded('#0b0a20', 0.8), blur: 40, down: 20 }, () => {
    pen.fillStyle = gradient(pen, [380, 130], [1260, 640], ['#d8d2e8', '#a79ec4', '#6f6692']);
    pen.fill(roundRect(400, 150, 880, 480, 30));
  });
  pen.fillStyle = gradient(pen, [0, 180], [0, 520], ['#3a3560', '#241f44']);
  pen.fill(roundRect(500, 200, 680, 290, 18));
  withSavedPen(pen, () => {
    pen.translate(840, 352);
    pen.scale(1.68, 1.3);
    pen.fillStyle = gradient(pen, [0, -100], [0, 100], ['#6b6498', '#3a3563']);
    pen.fill(roundRect(-164, -96, 328, 192, 12));
    pen.fillStyle = '#fff6e8';
    pen.fill(roundRect(-146, -84, 292, 62, 6));
    write(pen, '明天录', 0, -52, { size: 38, font: fonts.brush, color: '#4a4385' });
  });
  pen.fillStyle = '#1d1938';
  pen.fill(roundRect(640, 346, 400, 116, 58));
  // All of the tape is on the right reel.
  for (const [x, radius] of [
    [708, 34],
    [972, 54],
  ] as const) {
    pen.fillStyle = '#4a2f2c';
    pen.fill(ellipse(x, 404, radius, radius));
    pen.fillStyle = '#f4efff';
    pen.fill(ellipse(x, 404, 24, 24));
    pen.fillStyle = '#1d1938';
    for (let i = 0; i < 6; i++) pen.fill(ellipse(x + Math.cos(i * 1.047) * 17, 404 + Math.sin(i * 1.047) * 17, 4, 4));
  }
  for (let i = 0; i < 5; i++) {
    pen.fillStyle = gradient(pen, [0, 520], [0, 600], i ? ['#f6f2ff', '#c9c0e4'] : ['#ffe2a8', '#e0a860']);
    pen.fill(roundRect(510 + i * 134, 520, 120, 74, 10));
    pen.fillStyle = '#4a4385';
    const x = 570 + i * 134;
    if (i === 0) pen.fill(shape(`M ${x},542 L ${x - 22},557 L ${x},572 Z M ${x + 22},542 L ${x},557 L ${x + 22},572 Z`));
    if (i === 1) pen.fill(shape(`M ${x - 12},540 L ${x + 16},557 L ${x - 12},574 Z`));
    if (i === 2) pen.fill(shape(`M ${x - 22},542 L ${x},557 L ${x - 22},572 Z M ${x},542 L ${x + 22},557 L ${x},572 Z`));
    if (i === 3) pen.fill(roundRect(x - 13, 544, 26, 26, 3));
    if (i === 4) {
      pen.fillStyle = '#e0485c';
      pen.fill(ellipse(x, 557, 14, 14));
    }
  }
}

/** Draws the quay while the light of the lighthouse passes over the town and the water. */
function lighthouseTurns(pen: Pen, where: string): void {
  pen.drawImage(scene(where)!(), 0, 0);
  const [x, y] = [220, 190];
  for (const [ends, strength, blur] of [
    [[40, 470], 0.5, 16],
    [[130, 350], 0.55, 9],
  ] as const)
    layer(pen, { mode: 'screen', blur }, own => {
      own.fillStyle = gradient(
        own,
        [x, 0],
        [width, 0],
        [faded('#fff3c8', strength), faded('#ffe2a8', strength * 0.75), faded('#ffd9a0', strength * 0.4)],
      );
      own.fill(shape(`M ${x},${y - 7} L ${width + 40},${ends[0]} L ${width + 40},${ends[1]} L ${x},${y + 9} Z`));
    });
  for (const radius of [260, 110]) glow(pen, [x, y], radius, '#fff0c0', 0.9);
}

/** Draws steps without a lamp. They lead down to the water, which has a little light. */
function darkSteps(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#070716', '#141436', '#0a0a1e']);
  pen.fillRect(0, 0, width, height);
  flight(pen);
  pen.fillStyle = gradient(pen, [0, 300], [0, height], [faded('#0a0a22', 0.62), faded('#070716', 0.86)]);
  pen.fillRect(0, 0, width, height);
  for (const radius of [420, 200]) glow(pen, [width / 2, 312], radius, '#6f86e0', 0.32);
  for (let i = 0; i < 16; i++) {
    pen.fillStyle = faded('#cfd8ff', 0.1 + (i % 4) * 0.07);
    pen.fill(ellipse(width / 2 + Math.sin(i * 2.3) * 230, 268 + i * 3.6, 26 + (i % 5) * 13, 1.8));
  }
}

/** Draws people of whom one sees only the outlines, as no lamp burns. */
function inTheDark(pen: Pen, person: Person, shown: Shown, more?: (pen: Pen) => void): void {
  const own = newPen(width, height);
  show(own, 'first_aid_night_clear', person, shown);
  more?.(own);
  own.globalCompositeOperation = 'source-atop';
  own.fillStyle = gradient(own, [0, 0], [0, height], [faded('#3d4694', 0.74), faded('#1c2050', 0.8)]);
  own.fillRect(0, 0, width, height);
  glow(own, [width / 2, 250], 420, '#6f86e0', 0.3);
  pen.drawImage(own.canvas, 0, 0);
}

/** Draws somebody who has fallen asleep on the lowest of these steps, and a girl who walks past him to the water. */
function asleepOnSteps(pen: Pen, withGirl: boolean): void {
  darkSteps(pen);
  clipped(pen, roundRect(0, 0, width, 352, 0), () =>
    inTheDark(pen, townspeople.hanzhao, { x: 890, tall: 1500, top: -260, posture: 'fromBehind' }),
  );
  if (!withGirl) return;
  inTheDark(pen, townspeople.schoolgirl, { x: 640, tall: 1250, top: -140, posture: 'fromBehind' }, own => {
    for (const side of [-1, 1])
      for (let i = 0; i < 8; i++) {
        own.fillStyle = i % 2 ? '#6a5a78' : '#8a7894';
        own.fill(ellipse(640 + side * (24 + i * 0.8), 330 + i * 13, 10 - i * 0.5, 9, side * (i % 2 ? 0.5 : -0.5)));
      }
  });
}

/** Draws the passengers who wait on these steps to go ashore, one on each, with their shoes in their hands. */
function queueInDark(pen: Pen, lastPosture: 'fromBehind' | 'lookingBack' = 'fromBehind'): void {
  darkSteps(pen);
  const { mingshan, xiali, zhixing } = townspeople;
  for (const [person, x, scale, head, posture] of [
    [xiali, 500, 0.48, 40, 'fromBehind'],
    [mingshan, 790, 0.55, 80, 'fromBehind'],
    [zhixing, 1110, 0.64, 70, lastPosture],
  ] as const) {
    const top = 64 - head / scale;
    const figure = newPen(width, height);
    show(figure, 'first_aid_night_clear', person, { x, tall: height / scale, top, posture });
    withSavedPen(figure, () => {
      figure.translate(x + 132 * scale, (772 - top) * scale);
      figure.scale(scale, scale);
      for (const [left, color] of [
        [14, '#c8a890'],
        [-18, '#e8ccb0'],
      ] as const) {
        figure.fillStyle = color;
        figure.fill(
          shape(`M ${left - 18},0 C ${left - 30},40 ${left - 26},96 ${left},112 C ${left + 26},104 ${left + 24},50 ${left + 16},0 Z`),
        );
        inkLine(figure, `${left - 12},8 ${left - 16},50 ${left - 6},92`, 5, faded('#4a3048', 0.6));
      }
    });
    figure.globalCompositeOperation = 'source-atop';
    figure.fillStyle = gradient(figure, [0, 0], [0, height], [faded('#15183e', 0.5), faded('#0a0a22', 0.78)]);
    figure.fillRect(0, 0, width, height);
    pen.drawImage(figure.canvas, 0, 0);
  }
}

const moments: Readonly<Record<string, (pen: Pen) => void>> = {
  ticket_lamp: pen => {
    behind(pen, 'office_night_clear', 9);
    pen.fillStyle = faded('#1d1a40', 0.45);
    pen.fillRect(0, 0, width, height);
    glow(pen, [790, 240], 620, '#ffb45c', 0.7);
    show(pen, 'office_night_clear', lin, { x: 1190, tall: 500, top: 40, posture: 'standing', yaw: 34, pitch: 4, mood: 'thinking' });
    deskLamp(pen, 790, 40);
    held(pen, 'half_ticket_back', [785, 370], 430, 0.03);
    glow(pen, [790, 300], 230, '#ffe9b8', 0.6);
    show(pen, 'office_night_clear', her, { x: 390, tall: 500, top: 100, posture: holdingUp, mood: 'surprised' });
  },
  thermometer: pen => {
    herHandInHis(pen, 'clinic_dusk_rain');
    withSavedPen(pen, () => {
      pen.translate(250, 420);
      pen.rotate(-0.5);
      thermometer(pen, '36.1');
    });
  },
  his_hand_hers: pen => herHandInHis(pen, 'clinic_night_rain', handPoses.lying),
  still_hands: stillHands,
  chords: pressedChords,
  hand_in_hand: handInHand,
  red_string: redStringHand(false),
  red_string_cat: redStringHand(true),
  cat_on_air: redStringHand(true, false),
  only_shoes: onlyShoes,
  step_in_bed: stepInBed,
  steps_at_night: stepsAtNight,
  feet_up: feetUp(false),
  feet_up_but_his: feetUp(true),
  held_door: heldDoor,
  dark_window: pen => darkWindow(pen, false),
  dark_window_asleep: pen => darkWindow(pen, true),
  cat_captain: catCaptain,
  bowl_of_water: bowlOfWater,
  watch_in_palm: watchInPalm,
  two_fingers: pen => twoFingers(pen, 'street_last_lamp_night_clear'),
  two_fingers_dawn: pen => twoFingers(pen, 'street_last_lamp_dawn_clear'),
  collar: catCollar,
  recorder: pen => {
    behind(pen, 'ship_cabin_night_clear', 9);
    pen.fillStyle = gradient(pen, [0, 560], [0, height], ['#7a5060', '#43303f']);
    pen.fillRect(0, 590, width, 130);
    recorder(pen);
    glow(pen, [840, 200], 560, '#ffce8a', 0.3);
  },
  /** The hero holds his cup up to drink with the heroine. */
  toast: pen => {
    behind(pen, 'bar_night_clear', 9);
    show(pen, 'bar_night_clear', lu, { x: 400, tall: 900, posture: 'cup', mood: 'smile' });
    glow(pen, [470, 300], 300, '#ffce8a', 0.3);
    pen.fillStyle = gradient(pen, [0, 590], [0, height], ['#d07a84', '#8a3c58', '#4a2040']);
    pen.fillRect(0, 596, width, height - 596);
    pen.fillStyle = faded('#ffe2d0', 0.6);
    pen.fillRect(0, 596, width, 3);
  },
  hands_on_keys: pen => pen.drawImage(hisHands(), 0, 0),
  hand_above_hats: pen => {
    const where = 'tower_square_night_clear';
    pen.drawImage(scene(where)!(), 0, 0);
    show(pen, where, lin, { x: 772, tall: 800, top: -124, posture: handUp });
    const { youchai, chuangong, laotang, laotou, siji } = townspeople;
    // The row behind hides whose arm it is.
    show(pen, where, laotou, { x: 622, tall: 800, top: -190, posture: 'fromBehind' });
    show(pen, where, siji, { x: 936, tall: 800, top: -190, posture: 'fromBehind' });
    for (const [i, person] of [youchai, chuangong, laotang].entries())
      show(pen, where, person, { x: 390 + i * 390, tall: 720, top: -110, posture: 'fromBehind' });
  },
  phone_at_ear: pen => pen.drawImage(greyHat('atHisEar'), 0, 0),
  phone_held_up: pen => pen.drawImage(greyHat('heldUp'), 0, 0),
  lamps_in_water: pen => lampsInWater(pen),
  /** The window of the old ticket booth, from near. */
  ticket_window: pen => {
    pen.drawImage(outOfFocus(scene('ticket_booth_open_dawn_fog')!(), 2), 281, 288, 678, 313, 0, 0, width, height);
    held(pen, 'ticket_window', [780, 262], 620);
  },
  /** Four men who have never met, and the cat that visits them all. */
  cat_known_to_four: pen => {
    const where = 'harbour_unlit_night_clear';
    pen.drawImage(outOfFocus(scene(where)!(), 2), 0, 0);
    for (const [person, x, more] of [
      [lin, 190, { posture: 'standing', mood: 'smile', yaw: -30 }],
      [lu, 500, { posture: 'guitar', mood: 'delighted', yaw: -18 }],
      [gu, 1060, { posture: 'standing', mood: 'calm', yaw: 24 }],
      [qin, 1370, { posture: 'handOnHip', mood: 'angry', yaw: 34 }],
    ] as const)
      show(pen, where, person, { x, tall: 800, top: 0, pitch: 12, ...more });
    pen.fillStyle = gradient(pen, [650, 530], [930, 720], ['#b98a70', '#84585a', '#4a3250']);
    pen.fill(roundRect(640, 528, 290, 210, 10));
    held(pen, 'cat_whole', [788, 352], 400);
  },
  ship_reflection: pen => {
    const quay = newPen(width, height);
    quay.drawImage(scene('harbour_unlit_night_clear')!(), 0, 0);
    shipReflection(quay);
    // From so near that the dialogue box doesn't cover the reflection.
    pen.drawImage(quay.canvas, 130, 192, 1144, 528, 0, 0, width, height);
  },
  lighthouse_turns: pen => lighthouseTurns(pen, 'harbour_night_clear'),
  lighthouse_turns_ship: pen => lighthouseTurns(pen, 'harbour_ship_below_night_clear'),
  dark_steps: darkSteps,
  dark_steps_asleep: pen => asleepOnSteps(pen, false),
  dark_steps_girl: pen => asleepOnSteps(pen, true),
  queue_in_dark: pen => queueInDark(pen),
  queue_looks_back: pen => queueInDark(pen, 'lookingBack'),
  ship_moon: pen => pen.drawImage(shipUnderMoon(), 0, 0),
  mirror_dancers: pen => pen.drawImage(mirrorDancers(), 0, 0),
  portrait: pen => {
    behind(pen, 'ship_studio_night_clear', 8);
    const [x, y, wide, high] = [520, 40, 520, 600];
    shadowed(pen, { color: faded('#0b0a20', 0.8), blur: 40, down: 18 }, () => {
      pen.fillStyle = gradient(pen, [x, y], [x + wide, y + high], ['#fff3d2', '#d8a85c', '#8a5a34', '#e6bf7c']);
      pen.fill(roundRect(x, y, wide, high, 10));
    });
    pen.fillStyle = '#4a2f3c';
    pen.fill(roundRect(x + 30, y + 30, wide - 60, high - 60, 4));
    clipped(pen, roundRect(x + 38, y + 38, wide - 76, high - 76, 3), () => {
      pen.fillStyle = gradient(pen, [x, y], [x + wide, y + high], ['#8a7a5c', '#6c5a54', '#3f3450']);
      pen.fillRect(x, y, wide, high);
      glow(pen, [x + 170, y + 150], 260, '#ffd9a0', 0.55);
      pen.drawImage(
        posed(townspeople.ruanyue, { width: wide, height: high, tall: 470, top: 100, posture: 'clasped', mood: 'smile' }),
        x,
        y,
      );
      stitches(pen, x + 266, y + 188);
      paperBag(pen, x + 250, y + 430);
      // The brush strokes of the painting.
      for (let i = 0; i < 70; i++)
        inkLine(
          pen,
          `${x + ((i * 83) % wide)},${y + ((i * 131) % high)} ${x + ((i * 83) % wide) + 46},${y + ((i * 131) % high) - 18}`,
          7,
          faded(i % 2 ? '#fff0d0' : '#3a2a48', 0.07),
        );
    });
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [x + 30, y + 30, wide - 60, high - 60]);
    pen.stroke(roundRect(x + 30, y + 30, wide - 60, high - 60, 4));
    glow(pen, [780, 60], 420, '#ffce8a', 0.5);
  },
  upside_down: pen => upsideDown(pen, 'awkward'),
  /** He sings it once more, and the heroine draws the way. */
  upside_down_map: pen => {
    upsideDown(pen, 'happy');
    held(pen, 'sheet_song_map', [1240, 300], 440, 0.03);
  },
  upside_down_red: pen => {
    upsideDown(pen, 'shy');
    clipped(pen, roundRect(386, 178, 776, height, 0), () =>
      layer(pen, { blur: 12, mode: 'multiply' }, own => {
        own.fillStyle = '#ffa595';
        own.fill(ellipse(785, 235, 84, 84));
      }),
    );
  },
  wall_between: pen => pen.drawImage(wallBetween(), 0, 0),
  // The number in the name is that of the hero who walks beside the heroine.
  six_backs_1: pen => pen.drawImage(walkHome(1), 0, 0),
  six_backs_4: pen => pen.drawImage(walkHome(4), 0, 0),
  on_his_back: pen => pen.drawImage(onHisBack('street_closed_night_clear'), 0, 0),
  on_his_back_late: pen => pen.drawImage(onHisBack('street_last_lamp_night_clear', true), 0, 0),
  coriath: pen => {
    behind(pen, 'clinic_night_clear', 6);
    show(pen, 'clinic_night_clear', gu, { x: width / 2, tall: 660, top: 30, posture: 'reaching', mood: 'smile' });
  },
  below_stall: pen => belowStall(pen),
  below_stall_shoes: pen => belowStall(pen, townspeople.laojuzhang),
  below_stall_boots: pen => belowStall(pen, qin, true),
  green_scarf: scarfOnLap,
  paper_boat: boatInHand,
  splinter: splinterInPalm,
  coins_in_case: coinsInCase,
  cuff_mark: markOnWrist,
  moon_window: moonOutside,
  moon_door_light: pen => guardedDoor(pen, 0),
  moon_door_ajar: pen => guardedDoor(pen, 26),
  duck: pen => {
    ceilingAbove(pen);
    stain(pen, duckStain());
  },
  duck_ship: pen => {
    ceilingAbove(pen);
    stain(pen, duckStain());
    stain(pen, shipStain());
  },
};

export function moment(name: string): (() => Picture) | undefined {
  const draw = moments[name];
  if (!draw) return undefined;
  return () => {
    const pen = newPen(width, height);
    draw(pen);
    bloom(pen, 14, 0.2);
    corners(pen, 0.5);
    return pen.canvas;
  };
}
