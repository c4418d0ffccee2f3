/** An old dog with a grey muzzle, from the side. It sits; 0,0 is the ground below it, and it is 250 high. */
import { clipped, turnedAt, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, ellipse, inkLine, ribbon } from '../draw/curves';
import { layer } from '../draw/layers';
import { gradient } from '../draw/light';
import { coat, hairs, round, tuft } from './fur';
import { soft } from './moonCatHead';
import type { Tones } from './tones';

const brown: Tones = { light: '#f0cfa8', base: '#b98a68', dark: '#6e4848', line: '#3c2434' };
const brownFar: Tones = { light: '#b98a68', base: '#94685a', dark: '#5a3a44', line: '#3c2434' };
const grey: Tones = { light: '#ffffff', base: '#e6dcd8', dark: '#a8949c', line: '#4a3444' };

function drawTail(pen: Pen, barks: boolean): void {
  const line = barks ? '70,-26 112,-34 138,-66 136,-104' : '66,-14 104,-9 136,-12 160,-28';
  const tufts = barks
    ? [tuft([132, -74], -50, 34, 20), tuft([136, -92], -84, 34, 20)]
    : [tuft([138, -13], 4, 26, 16, -0.3), tuft([154, -24], -44, 30, 17)];
  coat(pen, [ribbon(line, t => 17 - 8 * t), ...tufts], { tones: brown, span: [-110, 0] });
}

function drawForeleg(pen: Pen, x: number, tones: Tones): void {
  const leg = blob([
    [
      [x - 20, -108],
      [x - 17, -60],
      [x - 15, -14],
    ],
    [
      [x - 15, -14],
      [x, 0],
      [x + 14, -14],
    ],
    [
      [x + 14, -14],
      [x + 18, -60],
      [x + 24, -108],
    ],
    [
      [x + 24, -108],
      [x - 20, -108],
    ],
  ]);
  layer(pen, {}, own => {
    coat(own, [leg, ellipse(x - 9, -9, 25, 11)], { tones, span: [-110, 6] });
    for (const toe of [-20, -10]) inkLine(own, `${x + toe},-13 ${x + toe - 2},-3`, 2, faded(tones.line, 0.7), { start: 0.3 });
    // The leg fades into the chest.
    own.globalCompositeOperation = 'destination-out';
    own.fillStyle = gradient(own, [0, -92], [0, -52], ['#000', 'rgba(0,0,0,0)']);
    own.fillRect(x - 50, -130, 100, 80);
  });
}

function drawTrunk(pen: Pen): void {
  const trunk = round('-40,-162 2,-168 40,-140 74,-96 92,-44 80,-8 20,-3 -30,-20 -56,-62 -62,-116');
  const chest = [0, 1, 2, 3].map(i => tuft([-56 + i * 4, -116 + i * 20], 108 - i * 4, 34, 24, -0.2));
  const back = [0, 1, 2].map(i => tuft([44 + i * 18, -128 + i * 30], 40 + i * 12, 26, 20, 0.2));
  coat(pen, [...back, ...chest, trunk], { tones: brown, span: [-170, 0] }, () => {
    soft(pen, ellipse(-50, -96, 22, 56, 0.1), faded('#fff4e6', 0.55), 9);
    soft(pen, ellipse(20, -4, 80, 20), faded(brown.dark, 0.55), 10);
    hairs(pen, [-60, -160, 150, 150], (x, y) => 1.2 + y / 500 + x / 300, {
      count: 90,
      length: [10, 24],
      color: brown.dark,
      alpha: 0.4,
      seed: 3,
    });
  });
}

function drawHindLeg(pen: Pen): void {
  clipped(pen, ellipse(46, -44, 42, 40, 0.2), () => {
    pen.fillStyle = gradient(pen, [10, -90], [80, 0], [brown.light, brown.base, brown.dark]);
    pen.globalAlpha = 0.6;
    pen.fillRect(0, -90, 100, 90);
    pen.globalAlpha = 1;
    hairs(pen, [8, -84, 80, 76], () => 1.5, { count: 40, length: [10, 20], color: brown.dark, alpha: 0.38, seed: 8 });
  });
  inkLine(pen, '74,-78 50,-86 22,-74 6,-46 14,-18', 3, faded(brown.line, 0.85), { start: 0.1, end: 0.4 });
  coat(pen, [ellipse(20, -10, 38, 12)], { tones: brown, span: [-24, 6] });
}

/** Draws the head. 0,0 is the middle of the skull. */
function drawHead(pen: Pen, barks: boolean): void {
  const hinge = [-18, 12] as const;
  if (barks) {
    pen.fillStyle = gradient(pen, [-90, 0], [-20, 30], ['#a8404c', '#5c1c34']);
    pen.fill(blob(['-88,2 -50,0 -14,4', '-14,4 -20,30 -40,34', '-40,34 -66,40 -80,42', '-80,42 -84,20 -88,2']));
  }
  turnedAt(pen, hinge, barks ? -27 : 0, () => {
    const jaw = blob(['10,-8 -30,-6 -68,-4', '-68,-4 -76,4 -66,12', '-66,12 -30,18 12,16', '12,16 16,4 10,-8']);
    const beard = [-56, -42, -28].map(x => tuft([x, 8], 70, 13, 16, 0.2));
    coat(pen, [...beard, jaw], { tones: grey, span: [-8, 30], line: 2 });
    if (!barks) return;
    pen.fillStyle = gradient(pen, [-60, -14], [-10, 0], ['#ffa8b0', '#e0687c']);
    pen.fill(blob(['4,-6 -24,-16 -56,-10', '-56,-10 -62,-4 -54,-2', '-54,-2 -20,0 4,-6']));
    pen.fillStyle = '#fffaf0';
    pen.fill(blob(['-64,-4 -62,-16 -60,-16', '-60,-16 -56,-8 -54,-3', '-54,-3 -64,-4']));
  });
  const skull = round('40,4 34,-34 4,-52 -28,-44 -44,-18 -36,14 -8,30 24,30');
  const muzzle = blob(['-30,-32 -60,-28 -98,-22', '-98,-22 -108,-10 -100,4', '-100,4 -60,12 -18,14', '-18,14 -14,-10 -30,-32']);
  coat(pen, [skull, muzzle], { tones: brown, span: [-54, 34] }, () => {
    soft(pen, ellipse(-74, -6, 44, 22, 0.05), faded('#fbf4f0', 0.95), 7);
    soft(pen, ellipse(-34, -36, 16, 9, -0.3), faded('#fbf4f0', 0.7), 5);
    soft(pen, ellipse(10, 26, 40, 12), faded(brown.dark, 0.6), 7);
    hairs(pen, [-90, -48, 120, 74], (x, y) => Math.PI - 0.2 + (x + 20) / 150 - y / 300, {
      count: 50,
      length: [8, 16],
      color: brown.dark,
      alpha: 0.36,
      seed: 5,
    });
  });
  if (barks) {
    pen.fillStyle = '#fffaf0';
    pen.fill(blob(['-90,3 -86,16 -84,16', '-84,16 -80,8 -78,6', '-78,6 -90,3']));
  } else inkLine(pen, '-100,6 -64,14 -30,10', 2.6, grey.line, { end: 0.3 });
  pen.fillStyle = gradient(pen, [-112, -30], [-92, -8], ['#7a6478', '#2c1c30']);
  pen.fill(ellipse(-102, -18, 12, 9.5, 0.2));
  if (barks) {
    pen.fillStyle = '#2c1c30';
    pen.fill(ellipse(-35, -22, 6, 6.5));
    pen.fillStyle = '#ffffff';
    pen.fill(ellipse(-37, -25, 2, 2));
    inkLine(pen, '-50,-28 -38,-34 -24,-34', 4.4, brown.line, { start: 0.3 });
  } else inkLine(pen, '-45,-22 -36,-17 -26,-21', 3.6, brown.line, { start: 0.3, end: 0.3 });
  const ear = barks
    ? blob(['0,-44 30,-54 60,-32', '60,-32 72,-12 62,2', '62,2 40,-2 12,-14', '12,-14 0,-28 0,-44'])
    : blob(['0,-44 26,-46 38,-20', '38,-20 46,18 34,40', '34,40 16,34 8,6', '8,6 -2,-20 0,-44']);
  coat(pen, [ear], { tones: { ...brown, light: brown.base, base: '#8e6052' }, span: [-50, 40] });
}

export function drawOldDog(pen: Pen, { barks }: { barks: boolean }): void {
  soft(pen, ellipse(14, 0, 128, 15), faded('#12102e', 0.6), 7);
  drawTail(pen, barks);
  drawForeleg(pen, -56, brownFar);
  drawTrunk(pen);
  drawHindLeg(pen);
  drawForeleg(pen, -30, brown);
  // The neck fades into the chest.
  clipped(pen, ellipse(-26, -150, 60, 60), () => soft(pen, ellipse(-26, -150, 34, 24), brown.base, 10));
  turnedAt(pen, [-34, -188], barks ? 16 : -4, () => drawHead(pen, barks));
}
