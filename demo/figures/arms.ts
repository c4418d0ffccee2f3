/**
 * Arms in the frame of their own joint: the limb hangs straight down from 0,0 and the skeleton turns it. Outwards is
 * plus on either side. Where two parts meet, the upper one dissolves instead of ending, so a bent arm shows no seam.
 */
import { apart, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, inkLine, moved, ribbon, type Line, type Path2D, type Warp } from '../draw/curves';
import { gradient, roundGradient, type Stop } from '../draw/light';
import { drawFold, type Fold, type Side } from './cloth';
import type { SkinTones, Tones } from './tones';

/** From joint to joint. */
export interface Build {
  upperArm: number;
  forearm: number;
  /** 1 is a man's arm in a jacket. */
  girth: number;
  hand: number;
}

export interface Sleeve {
  tones: Tones;
  /** Another cloth at the wrist: a shirt that looks out, a knitted band. */
  cuff?: Tones;
  /** What of the arm is bare: a puffed sleeve ends above the elbow, a rolled one below it. */
  bare?: 'puffed' | 'rolled';
}

export function drawUpperArm(pen: Pen, side: Side, { upperArm: end, girth }: Build, tones: Tones): void {
  const out: Warp = (x, y) => [x * side * girth, y];
  const outer = `8,-40 27,-28 37,-6 40,24 40,90 37,160 34,${end} 23,${end + 25} 0,${end + 31}`;
  const inner = `0,${end + 31} -22,${end + 25} -32,${end} -34,160 -33,90 -31,20 -26,-14 -10,-34 8,-40`;
  const arm = blob([outer, inner], out);
  fillRound(pen, arm, tones, girth, side);
  clipped(pen, arm, () =>
    drawFolds(pen, tones, out, [
      ['-36,62 -12,86 14,90', 9],
      ['-36,106 -10,122 8,120', 7, 0.4],
      [`40,${end - 30} 10,${end - 38} -8,${end - 30}`, 8],
      [`-36,${end - 40} -8,${end - 24} 12,${end - 28}`, 8],
    ]),
  );
  inkLine(pen, outer, 2.4, tones.line, { start: 0.1, end: 1, warp: out });
  inkLine(pen, `-32,70 -34,110 -34,160 -32,${end} -22,${end + 25} 0,${end + 31}`, 2.4, tones.line, { start: 0.1, end: 1, warp: out });
  const [x, y] = out(-34, -6);
  dissolve(pen, roundGradient(pen, [x, y], 54, ['#000', [0.4, '#000'], 'rgba(0,0,0,0)']), 80);
}

/** Puffed, over a bare arm. */
export function drawPuffedSleeve(pen: Pen, side: Side, { girth }: Build, { tones, cuff = tones }: Sleeve): void {
  const out: Warp = (x, y) => [x * side * girth, y];
  const edge = '8,-40 30,-30 46,0 54,50 44,102';
  const puff = blob([edge, '44,102 0,108 -40,102', '-40,102 -48,60 -34,10 -22,-24 8,-40'], out);
  fillRound(pen, puff, tones, girth, side);
  clipped(pen, puff, () =>
    drawFolds(pen, tones, out, [
      ['36,104 34,70 24,40', 9],
      ['10,106 12,76 8,50', 9],
      ['-18,106 -16,80 -10,60', 9],
    ]),
  );
  inkLine(pen, edge, 2.2, tones.line, { start: 0.1, end: 1, warp: out });
  inkLine(pen, '-40,102 -46,80 -42,56', 2.2, tones.line, { start: 1, end: 0.1, warp: out });
  const band = blob(['45,98 0,106 -41,98', '-41,98 -39,116', '-39,116 0,124 43,116', '43,116 45,98'], out);
  fillRound(pen, band, cuff, girth, side);
  pen.strokeStyle = cuff.line;
  pen.lineWidth = 1.8;
  pen.stroke(band);
  dissolve(pen, roundGradient(pen, out(-40, -6), 54, ['#000', [0.4, '#000'], 'rgba(0,0,0,0)']), 80);
}

export function drawForearm(pen: Pen, side: Side, { forearm, girth }: Build, { tones, cuff }: Pick<Sleeve, 'tones' | 'cuff'>): void {
  const out: Warp = (x, y) => [x * side * girth, y];
  const end = forearm - 6;
  if (cuff) {
    const band = blob(
      [
        `-21,${end - 12} 23,${end - 12}`,
        `23,${end - 12} 24,${end + 13}`,
        `24,${end + 13} 0,${end + 17} -22,${end + 13}`,
        `-22,${end + 13} -21,${end - 12}`,
      ],
      out,
    );
    fillRound(pen, band, cuff, girth * 0.7, side);
    pen.strokeStyle = cuff.line;
    pen.lineWidth = 1.8;
    pen.stroke(band);
  }
  const outer = `33,-16 36,40 33,110 27,${end}`;
  const inner = `-25,${end} -31,110 -34,40 -32,-16`;
  const hem = `27,${end} 0,${end + 4} -25,${end}`;
  const arm = blob([outer, hem, inner, '-32,-16 -18,-30 0,-34 20,-30 33,-16'], out);
  fillRound(pen, arm, tones, girth, side);
  clipped(pen, arm, () =>
    drawFolds(pen, tones, out, [
      ['-36,6 -10,16 12,8', 9],
      ['-36,30 -8,42 16,38', 8, 0.5],
      ['40,14 14,24 0,20', 7, 0.4],
      [`36,${end - 40} 10,${end - 32} -8,${end - 40}`, 7, 0.4],
    ]),
  );
  for (const edge of [outer, hem, inner]) inkLine(pen, edge, 2.4, tones.line, { start: 0.7, end: 0.7, warp: out });
  dissolve(pen, gradient(pen, [0, -30], [0, -4], ['#000', 'rgba(0,0,0,0)']), 40);
}

export function drawBareForearm(pen: Pen, side: Side, { forearm, girth }: Build, skin: SkinTones): void {
  const out: Warp = (x, y) => [x * side * Math.sqrt(girth), y];
  const outer = `26,-6 28,30 23,110 13,${forearm + 6}`;
  const inner = `-13,${forearm + 6} -19,110 -25,40 -25,-6`;
  pen.fillStyle = gradient(pen, [-24, 0], [24, 30], [skin.light, skin.base, mix(skin.base, skin.dark, 0.6)]);
  pen.fill(blob([outer, inner], out));
  for (const edge of [outer, inner]) inkLine(pen, edge, 2.2, skin.line, { start: 0.7, end: 0.7, warp: out });
  dissolve(pen, gradient(pen, [0, -8], [0, 6], ['#000', 'rgba(0,0,0,0)']), 20);
}

/** Turned up below the elbow, over a bare forearm. */
export function drawRolledCuff(pen: Pen, side: Side, { girth }: Build, { tones }: Sleeve): void {
  const out: Warp = (x, y) => [x * side * girth, y];
  const roll = blob(['-35,-12 0,-18 36,-12', '36,-12 40,10 37,32', '37,32 0,39 -36,32', '-36,32 -39,10 -35,-12'], out);
  fillRound(pen, roll, tones, girth, side);
  pen.strokeStyle = tones.line;
  pen.lineWidth = 2;
  pen.stroke(roll);
}

/** Only the far arm gets the moonlight on its outer side. */
function fillRound(pen: Pen, arm: Path2D, tones: Tones, girth: number, side: Side): void {
  const round: Stop[] = [mix(tones.base, tones.light, side < 0 ? 0.34 : 0.1), [0.35, tones.base], [1, mix(tones.base, tones.dark, 0.62)]];
  pen.fillStyle = gradient(pen, [-34 * girth, 0], [36 * girth, 20], round);
  pen.fill(arm);
}

function drawFolds(pen: Pen, tones: Tones, warp: Warp, folds: readonly Fold[]): void {
  for (const [line, ...rest] of folds) drawFold(pen, [moved(line, warp), ...rest], tones);
}

/** Wipes out what was drawn round the joint, as far as the given colours are opaque. */
function dissolve(pen: Pen, colours: Pen['fillStyle'], depth: number): void {
  apart(pen, () => {
    pen.globalCompositeOperation = 'destination-out';
    pen.fillStyle = colours;
    pen.fillRect(-100, -depth, 200, 2 * depth);
  });
}

interface Hand {
  thumb: Line;
  /** From the little finger on; each lies over the one before. */
  fingers: readonly Line[];
}

/** Hands hang down from the wrist like the arm; the thumb is on the side of the body. */
export const hands = {
  relaxed: {
    thumb: '-13,12 -23,36 -21,60',
    fingers: ['15,44 19,72 13,94', '7,48 10,82 3,108', '-1,48 0,84 -7,110', '-9,44 -11,74 -17,98'],
  },
  open: {
    thumb: '-13,12 -29,30 -40,52',
    fingers: ['15,42 26,66 33,86', '7,46 12,78 15,104', '-1,46 -2,80 -4,108', '-10,42 -17,72 -23,98'],
  },
  /** Loosely closed with one finger out: to a chin, to a pair of glasses. */
  pensive: { thumb: '-13,12 -24,34 -16,56', fingers: ['15,42 22,58 8,62', '8,46 14,66 -2,70', '0,46 4,70 -12,73', '-10,42 -17,72 -26,96'] },
} satisfies Record<string, Hand>;

export type HandName = keyof typeof hands;

export function drawHand(pen: Pen, side: Side, { hand }: Build, name: HandName, skin: SkinTones): void {
  const out: Warp = (x, y) => [x * side * hand, y * hand];
  const { thumb, fingers }: Hand = hands[name];
  const palm = blob(['-13,-16 13,-16', '13,-16 14,2 20,22 20,46', '20,46 8,51 -6,51 -18,44', '-18,44 -20,22 -14,2 -13,-16'], out);
  const finger = (line: Line, width: number): Path2D => ribbon(line, t => hand * (width - t * 1.4) * roundTip(t), out);
  pen.strokeStyle = skin.line;
  pen.lineWidth = 3;
  pen.stroke(palm);
  pen.fillStyle = gradient(pen, [-20, 0], [24, 40], [skin.light, skin.base, mix(skin.base, skin.dark, 0.6)]);
  for (const shape of [...fingers.map(line => finger(line, 6.6)), finger(thumb, 7.6)]) {
    pen.stroke(shape);
    pen.fill(shape);
  }
  pen.fill(palm);
  inkLine(pen, '-9,22 -14,36 -13,50', 1.6, faded(skin.line, 0.7), { warp: out });
}

const roundTip = (t: number): number => (t > 0.86 ? Math.sqrt(Math.max(0, 1 - ((t - 0.86) / 0.14) ** 2)) : 1);
