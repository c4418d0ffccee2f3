/** The large cat standing, lying, eating and washing. 0,0 is the ground below its middle. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, ellipse, inkLine } from '../draw/curves';
import { gradient } from '../draw/light';
import { drawCatBowl } from '../things/catBowl';
import { part } from './cat';
import { coat, hairs, round, tuft } from './fur';
import { drawBib, drawCollar, drawFoot, drawTail, moonCat } from './moonCat';
import { fur, headBones, headSlots, patch, soft } from './moonCatHead';
import type { Look, Puppet, Slot } from './puppet';
import type { Tones } from './tones';

const farFur: Tones = { ...fur, light: mix(fur.base, fur.dark, 0.25), base: mix(fur.base, fur.dark, 0.5) };

/** A leg of the cat. 0,0 is the hip or the shoulder, where the leg fades into the body. */
const drawLeg =
  ({ far = false, hind = false } = {}) =>
  (pen: Pen): void => {
    const back = hind ? 14 : 0;
    const leg = blob([
      `${-30 - back},-20 ${-27 - back},22 ${-22},58 -25,82`,
      '-25,82 -22,98 2,102 25,97 27,82',
      `27,82 ${22 + back * 0.4},56 ${25 + back},22 ${30 + back},-20`,
      `${30 + back},-20 0,-36 ${-30 - back},-20`,
    ]);
    coat(pen, [leg], { tones: far ? farFur : fur, span: [-40, 130] }, () => {
      soft(pen, ellipse(24, 40, 12, 70), faded(fur.dark, 0.7), 6);
      soft(pen, ellipse(0, 102, 30, 8), faded(fur.dark, 0.7), 4);
      hairs(pen, [-24, 0, 46, 76], () => Math.PI / 2, { count: 18, length: [10, 20], color: '#a497d4', alpha: 0.3, seed: hind ? 5 : 3 });
    });
    for (const x of [-9, 7]) inkLine(pen, `${x},84 ${x - 1},91 ${x},98`, 2.3, faded(fur.line, 0.8), { start: 0.2 });
    withSavedPen(pen, () => {
      pen.globalCompositeOperation = 'destination-out';
      pen.fillStyle = gradient(pen, [0, -14], [0, 30], ['#000', 'rgba(0,0,0,0)']);
      pen.fillRect(-70, -50, 140, 80);
    });
  };

const standing = round('-146,-116 -122,-158 -60,-172 20,-164 92,-172 140,-152 158,-108 142,-70 92,-54 20,-50 -60,-50 -118,-66');

function drawStandingTrunk(pen: Pen): void {
  const rump = [tuft([146, -128], -8, 26, 26, 0.2), tuft([150, -102], 12, 26, 28, 0.2)];
  coat(pen, [...rump, standing], { tones: fur, span: [-176, 0] }, () => {
    pen.fillStyle = gradient(pen, [20, -176], [60, -80], [patch.light, [0.6, patch.base], patch.dark]);
    pen.fill(blob(['-26,-190 -16,-140 10,-118 50,-124', '50,-124 80,-122 96,-146 100,-190', '100,-190 -26,-190']));
    soft(pen, ellipse(0, -52, 130, 22), faded(fur.dark, 0.8), 10);
    soft(pen, ellipse(-96, -118, 40, 60), faded('#8f80c4', 0.5), 14);
    hairs(pen, [-130, -166, 270, 110], (x, y) => 0.25 + (y + 170) / 260, {
      count: 110,
      length: [14, 28],
      color: '#a497d4',
      alpha: 0.3,
      seed: 12,
    });
    hairs(pen, [-16, -170, 100, 40], () => 0.4, { count: 46, length: [12, 24], color: '#ded6ff', alpha: 0.42, seed: 7 });
  });
}

/** The hair of the cat's chest, mostly hidden by the head. */
const drawRuff = (pen: Pen): void =>
  withSavedPen(pen, () => {
    pen.scale(0.74, 0.6);
    drawBib(pen);
  });

const drawShadow =
  (width: number) =>
  (pen: Pen): void =>
    soft(pen, ellipse(0, 0, width, 13), faded('#1d1648', 0.55), 6);
const shadow = (width: number): Slot => part('ground', [-width - 30, -40, 2 * width + 60, 80], drawShadow(width));

const legBox: Look['box'] = [-60, -50, 120, 160];
const tailBox: Look['box'] = [-40, -190, 220, 240];

export const moonCatStanding: Puppet = {
  bones: {
    ground: { at: [0, 0] },
    body: { on: 'ground', at: [0, 0] },
    tail: { on: 'body', at: [128, -138], turn: -24 },
    ...headBones('body', [-96, -132]),
    chest: { on: 'body', at: [-96, -138] },
    farFront: { on: 'body', at: [-62, -98] },
    farBack: { on: 'body', at: [78, -98] },
    nearFront: { on: 'body', at: [-106, -94] },
    nearBack: { on: 'body', at: [116, -94] },
  },
  slots: {
    shadow: shadow(150),
    tail: part('tail', tailBox, drawTail),
    farFront: part('farFront', legBox, drawLeg({ far: true })),
    farBack: part('farBack', legBox, drawLeg({ far: true, hind: true })),
    trunk: part('body', [-180, -210, 380, 210], drawStandingTrunk),
    nearFront: part('nearFront', legBox, drawLeg()),
    nearBack: part('nearBack', legBox, drawLeg({ hind: true })),
    ruff: part('chest', [-100, -30, 200, 190], drawRuff),
    collar: part('chest', [-90, -30, 180, 130], drawCollar),
    ...headSlots,
  },
};

const loaf = round('-120,-52 -104,-104 -40,-134 40,-138 118,-118 164,-74 168,-30 132,-4 40,0 -60,0 -112,-12');

function drawLyingTrunk(pen: Pen): void {
  const rump = [tuft([156, -66], 4, 26, 28, 0.2), tuft([160, -40], 20, 26, 28, 0.2)];
  coat(pen, [...rump, loaf], { tones: fur, span: [-140, 30] }, () => {
    pen.fillStyle = gradient(pen, [60, -140], [150, -30], [patch.light, [0.6, patch.base], patch.dark]);
    pen.fill(blob(['44,-160 52,-108 84,-82 120,-86', '120,-86 150,-84 200,-60', '200,-60 200,-160 44,-160']));
    soft(pen, ellipse(20, 2, 160, 18), faded(fur.dark, 0.85), 9);
    soft(pen, ellipse(-50, -60, 60, 60), faded('#8f80c4', 0.45), 14);
    inkLine(pen, '66,-70 44,-44 52,-12', 2.6, faded(fur.line, 0.6));
    hairs(pen, [-100, -126, 250, 110], (x, y) => 0.2 + (y + 140) / 200, {
      count: 110,
      length: [14, 28],
      color: '#a497d4',
      alpha: 0.3,
      seed: 21,
    });
  });
}

const footBox: Look['box'] = [-50, -40, 100, 50];

export const moonCatLying: Puppet = {
  bones: {
    ground: { at: [0, 0] },
    body: { on: 'ground', at: [0, 0] },
    tail: { on: 'ground', at: [120, -26], turn: 4 },
    ...headBones('body', [-62, -16]),
    leftPaw: { on: 'ground', at: [-122, 4] },
    rightPaw: { on: 'ground', at: [-4, 6] },
    hindFoot: { on: 'ground', at: [96, 2] },
  },
  slots: {
    shadow: shadow(170),
    tail: part('tail', tailBox, drawTail),
    trunk: part('body', [-150, -170, 350, 190], drawLyingTrunk),
    hindFoot: part('hindFoot', footBox, drawFoot(fur)),
    leftPaw: part('leftPaw', footBox, drawFoot(fur)),
    rightPaw: part('rightPaw', footBox, drawFoot(fur)),
    ...headSlots,
  },
};

/** The cat crouches behind its bowl. */
export const moonCatEating: Puppet = {
  bones: {
    ...moonCatLying.bones,
    tail: { on: 'body', at: [126, -90], turn: -30 },
    ...headBones('body', [-62, -44]),
    bowl: { on: 'ground', at: [-62, 14] },
  },
  slots: {
    ...moonCatLying.slots,
    bowl: part('bowl', [-95, -114, 190, 128], pen =>
      withSavedPen(pen, () => {
        pen.translate(-95, -114);
        drawCatBowl(pen);
      }),
    ),
  },
};

export const moonCatSitting: Puppet = { bones: moonCat.bones, slots: { shadow: shadow(140), ...moonCat.slots } };

/** The cat washes itself with one paw. */
export const moonCatWashing: Puppet = {
  bones: { ...moonCat.bones, washedPaw: { on: 'body', at: [48, -136], turn: 156 } },
  slots: { ...moonCatSitting.slots, washedPaw: part('washedPaw', legBox, drawLeg()) },
};
