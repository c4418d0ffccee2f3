/**
 * The player's cat. It has one head for every pose, and three bodies: sitting, on its four paws, and lying down.
 *
 * Measures are stage points; 0,0 is the ground under its middle.
 */
import { apart, blurred, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, ribbon, star, type Line, type Path2D, type Point } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Bone, Look, Puppet, Slot } from './puppet';
import { cloths, type Tones } from './tones';

/**
 * Drawing functions pick from these four tones by role, and drawLeg derives its darker far legs
 * from this set, so a change here reaches them too.
 */
const fur: Tones = { light: '#ffffff', base: '#f5f0ff', dark: '#beb3e2', line: '#6d6192' };
const patch: Tones = { light: '#c9bff0', base: '#9b90cf', dark: '#6f64a6', line: '#4d4480' };
const pink = '#f2a7b4';

/** Fur: lit from above, dark below, with a line of its own colour. */
function furry(pen: Pen, path: Path2D, tones: Tones, [top, bottom]: readonly [number, number], inside?: () => void): void {
  // The gradient leans from upper left to lower right. Top and bottom are the heights where it
  // starts and ends, and callers often set the bottom below the shape so that its lower edge stays
  // short of the darkest tone.
  pen.fillStyle = gradient(pen, [-20, top], [20, bottom], [tones.light, [0.45, tones.base], [1, mix(tones.base, tones.dark, 0.75)]]);
  pen.fill(path);
  // Markings are clipped to the shape, so callers draw them generously past its edge. The outline
  // comes afterwards and covers the seam.
  if (inside) clipped(pen, path, inside);
  pen.strokeStyle = tones.line;
  pen.lineWidth = 2.2;
  pen.stroke(path);
}

const soft = (pen: Pen, path: Path2D, color: string, blur = 5): void =>
  blurred(pen, blur, () => {
    pen.fillStyle = color;
    pen.fill(path);
  });

// The head, 0,0 is the neck.

function drawSkull(pen: Pen): void {
  // Each edge begins at the point where the one before ended, and the last returns to the start.
  // The curve is smooth within an edge and has a corner where two meet, which makes the tufts at
  // the cheeks.
  const skull = blob([
    '-58,-44 -62,-66 -52,-96 -24,-110 0,-112 24,-110 52,-96 62,-66 58,-44',
    '58,-44 70,-34 58,-28',
    '58,-28 36,-6 0,0 -36,-6 -58,-28',
    '-58,-28 -70,-34 -58,-44',
  ]);
  furry(pen, skull, fur, [-112, 10], () => {
    pen.fillStyle = gradient(pen, [0, -112], [0, -60], [patch.light, patch.base]);
    pen.fill(blob(['4,-118 22,-92 20,-70 44,-62 70,-70', '70,-70 70,-118 4,-118']));
    soft(pen, blob(['-60,-24 0,6 60,-24', '60,-24 60,20 -60,20 -60,-24']), faded(fur.dark, 0.7));
  });
  // Blush and whiskers come after furry and outside its clip, since the whiskers run out to 84
  // while the skull ends at 70.
  for (const side of [-1, 1]) {
    soft(pen, ellipse(side * 42, -34, 12, 7), faded('#ff9fb0', 0.55), 3);
    // The middle point lies 2 above the straight line, which bends the whisker slightly: from -36
    // to -42 it passes through -41 instead of -39.
    for (const [y, end] of [
      [-36, -42],
      [-30, -28],
    ] as const)
      inkLine(pen, `${side * 48},${y} ${side * 66},${(y + end) / 2 - 2} ${side * 84},${end}`, 1.6, faded('#ffffff', 0.95), { start: 0.8 });
  }
}

const drawEar =
  (side: number, tones: Tones) =>
  (pen: Pen): void => {
    // A side of -1 mirrors the outline only. The gradient in furry is not mirrored, so both ears
    // are lit from the same direction.
    const at = (x: number, y: number): Point => [x * side, y];
    furry(pen, blob(['-20,12 -14,-20 4,-46', '4,-46 20,-22 26,14'], at), tones, [-46, 14]);
    pen.fillStyle = gradient(pen, [0, -34], [0, 10], [pink, '#ffd9de']);
    pen.fill(blob(['-8,10 -6,-12 4,-30', '4,-30 13,-12 16,10'], at));
  };

/**
 * With y pointing down, the shut eye sags to 7 in the middle and the happy one arches up to -4.
 */
const eyeLines = { shut: '-15,0 -6,7 6,7 15,0', happy: '-15,6 -6,-4 6,-4 15,6' } satisfies Record<string, Line>;

const drawEyes =
  (kind: 'open' | 'sad' | keyof typeof eyeLines) =>
  (pen: Pen): void => {
    for (const side of [-1, 1]) {
      apart(pen, () => {
        // Each eye shifts the origin within its own apart; otherwise the second shift would add to
        // the first and put the right eye at 0,-104.
        pen.translate(side * 28, -52);
        // The two line kinds are named here one by one, so a new entry in eyeLines would be drawn
        // as an open eye until it is added to this condition.
        if (kind === 'shut' || kind === 'happy') inkLine(pen, eyeLines[kind], 4, '#3d3560', { start: 0.3, end: 0.3 });
        else drawOpenEye(pen, side, kind === 'sad');
      });
    }
  };

function drawOpenEye(pen: Pen, side: number, sad: boolean): void {
  const eye = ellipse(0, 0, 14, 16);
  pen.fillStyle = '#3d3560';
  // This ellipse is 2 larger all round than the iris painted over it, and what remains visible is
  // the dark rim.
  pen.fill(ellipse(0, 0, 16, 18));
  pen.fillStyle = gradient(pen, [0, -16], [0, 16], ['#4c3f96', [0.5, '#8f7be0'], [1, '#e3d2ff']]);
  pen.fill(eye);
  pen.fillStyle = '#1e1840';
  pen.fill(ellipse(0, 0, 7, 11));
  pen.fillStyle = '#ffffff';
  // The highlights ignore side, so they sit at the same spot in both eyes, as from one light.
  pen.fill(ellipse(-4.5, -6, 5, 5.6));
  pen.fill(circle(5, 7, 2.4));
  if (!sad) return;
  // The lid hangs over the outer half.
  clipped(pen, ellipse(0, 0, 17, 19), () => {
    // The clip is 1 larger than the rim, so the lid hides the rim as well. Multiplying by side
    // lowers the outer end: on the right eye the edge falls from -19 at the nose to -3 outside.
    pen.fillStyle = mix(fur.base, fur.dark, 0.3);
    pen.fill(polygon(`${-side * 19},-19 ${side * 20},-3 ${side * 20},-24 ${-side * 19},-24`));
  });
  inkLine(pen, `${-side * 17},-17 ${side * 17},-2`, 3.4, '#3d3560', { start: 0.3, end: 0.5 });
}

const mouths = { calm: '-9,-22 -5,-17 0,-21 5,-17 9,-22', sad: '-8,-17 -3,-21 3,-21 8,-17' } satisfies Record<string, Line>;

const drawMouth =
  (kind: keyof typeof mouths | 'open' | 'licking') =>
  (pen: Pen): void => {
    // Both kinds share the opening and differ in the tongue: when licking it hangs down to 0, well
    // past the lower lip at -9, and otherwise it ends at -7.6.
    if (kind === 'open' || kind === 'licking') {
      const open = blob(['-8,-21 0,-19 8,-21', '8,-21 5,-11 0,-9 -5,-11 -8,-21']);
      pen.fillStyle = '#a5465c';
      pen.fill(open);
      pen.fillStyle = '#f08a98';
      pen.fill(kind === 'licking' ? ellipse(0, -8, 5.4, 8) : ellipse(0, -11, 5, 3.4));
    }
    // Open and licking take the calm line as their upper lip.
    inkLine(pen, kind === 'sad' ? mouths.sad : mouths.calm, 2.2, fur.line, { start: 0.3, end: 0.3 });
    // The nose is part of every mouth look, so a pose that shows no mouth loses its nose as well.
    pen.fillStyle = pink;
    pen.fill(blob(['-5.5,-31 0,-32.5 5.5,-31', '5.5,-31 0,-25', '0,-25 -5.5,-31']));
  };

// Bodies, on the ground.

function drawCollar(pen: Pen, [x, y]: Point, width = 34): void {
  // The band sags by 12 in the middle. For the sitting cat, at 0,-102 with width 28, it runs from
  // -28,-107 through 0,-95 to 28,-107.
  const band = `${x - width},${y - 5} ${x},${y + 7} ${x + width},${y - 5}`;
  inkLine(pen, band, 13, cloths.violet.line, { start: 1, end: 1 });
  // The narrower stroke leaves 2 of the darker one visible on either side as an edge.
  inkLine(pen, band, 9, cloths.violet.base, { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [x - 8, y], [x + 8, y + 18], [cloths.gold.light, cloths.gold.base, cloths.gold.dark]);
  pen.strokeStyle = cloths.gold.line;
  pen.lineWidth = 1.4;
  const bell = star(x, y + 14, 11);
  pen.fill(bell);
  pen.stroke(bell);
}

function drawSittingBody(pen: Pen): void {
  furry(
    pen,
    blob(['-30,-108 -44,-72 -62,-36 -58,-8 -34,0', '-34,0 34,0', '34,0 58,-8 62,-36 44,-72 30,-108', '30,-108 0,-114 -30,-108']),
    fur,
    [-114, 20],
    () => {
      pen.fillStyle = gradient(pen, [0, -70], [0, 0], [patch.base, patch.dark]);
      pen.fill(blob(['70,-70 34,-58 26,-34 44,-14 70,-8', '70,-8 70,-70']));
      soft(pen, blob(['-70,-30 -40,-16 -40,6', '-40,6 -80,10 -70,-30']), faded(fur.dark, 0.6));
      soft(pen, ellipse(0, -104, 40, 14), faded(fur.dark, 0.7));
    },
  );
  // The hind feet are painted over the finished body and belong to its look, so they have no bone
  // of their own.
  for (const side of [-1, 1]) furry(pen, ellipse(side * 46, -9, 21, 11), fur, [-20, 8]);
}

/** Limbs grow out of the body without an edge. */
function dissolveRoot(pen: Pen, from: number, to: number): void {
  apart(pen, () => {
    // This mode erases by the opacity of the fill and ignores its colour. It wipes whatever is
    // already on the canvas, so the limb must be drawn first and without anything else beneath it.
    pen.globalCompositeOperation = 'destination-out';
    // Above `from` everything goes, and below `to` nothing does. For the front leg, with -6 and
    // 24, half is left at height 9.
    pen.fillStyle = gradient(pen, [0, from], [0, to], ['#000', 'rgba(0,0,0,0)']);
    pen.fillRect(-100, -100, 200, 100 + to);
  });
}

/** A front leg hangs from its shoulder. */
function drawFrontLeg(pen: Pen): void {
  furry(pen, blob(['-13,-6 -13,30 -15,52 -12,64', '-12,64 0,68 13,64', '13,64 16,52 13,30 13,-6', '13,-6 0,-14 -13,-6']), fur, [-14, 80]);
  for (const x of [-4.5, 4.5]) inkLine(pen, `${x},56 ${x},65`, 1.7, fur.line, { start: 0.2 });
  // Comes last so that the outline round the shoulder fades together with the fur.
  dissolveRoot(pen, -6, 24);
}

function drawTail(pen: Pen): void {
  const line: Line = '0,0 30,8 56,-8 58,-44 40,-72';
  // The function gives half the width: 12 at the root, 14 in the middle. Over the last tenth a
  // quarter circle rounds the tip, with factor 0.87 at 0.95 and 0 at 1. Math.max keeps a rounding
  // error from putting a negative number under the root.
  const tail = ribbon(line, t => (12 + 2 * Math.sin(t * Math.PI)) * (t > 0.9 ? Math.sqrt(Math.max(0, 1 - ((t - 0.9) / 0.1) ** 2)) : 1));
  furry(pen, tail, patch, [-80, 20], () => {
    pen.fillStyle = fur.base;
    // The circle is larger than the end of the tail; the clip turns it into a pale tip.
    pen.fill(circle(40, -76, 24));
  });
}

/**
 * The cat faces left, with its head at the negative end. Belly and back markings overshoot the
 * outline and rely on the clip in furry.
 */
function drawStandingBody(pen: Pen): void {
  furry(
    pen,
    blob(['-74,-84 -40,-104 10,-100 52,-106 76,-92', '76,-92 88,-66 76,-40', '76,-40 20,-34 -60,-38', '-60,-38 -88,-58 -74,-84']),
    fur,
    [-106, -20],
    () => {
      pen.fillStyle = gradient(pen, [0, -104], [0, -50], [patch.light, patch.base]);
      pen.fill(blob(['-30,-112 -24,-82 6,-72 40,-84 46,-112', '46,-112 -30,-112']));
      soft(pen, blob(['-90,-52 0,-40 90,-52', '90,-52 90,-20 -90,-20 -90,-52']), faded(fur.dark, 0.7));
    },
  );
}

/** A leg of the walking cat hangs from its hip. */
const drawLeg =
  (far: boolean) =>
  (pen: Pen): void => {
    // Far legs start from the base tone where near ones start from the light one, which sets them
    // back into the shade.
    const tones = far ? { ...fur, light: fur.base, base: mix(fur.base, fur.dark, 0.4) } : fur;
    furry(
      pen,
      blob(['-15,-14 -13,20 -14,40 -18,50', '-18,50 -4,56 13,52', '13,52 13,30 16,-14', '16,-14 0,-22 -15,-14']),
      tones,
      [-20, 60],
    );
    dissolveRoot(pen, -12, 12);
  };

function drawLyingBody(pen: Pen): void {
  furry(
    pen,
    blob(['-92,-30 -80,-62 -30,-78 30,-76 78,-60 96,-28', '96,-28 92,-4 60,0', '60,0 -70,0', '-70,0 -94,-8 -92,-30']),
    fur,
    [-78, 20],
    () => {
      pen.fillStyle = gradient(pen, [0, -78], [0, -20], [patch.light, patch.base]);
      pen.fill(blob(['20,-90 26,-54 56,-40 100,-50', '100,-50 100,-90 20,-90']));
      soft(pen, blob(['-96,-18 0,-8 96,-18', '96,-18 96,10 -96,10 -96,-18']), faded(fur.dark, 0.7));
    },
  );
}

const drawPaw = (pen: Pen): void => furry(pen, ellipse(0, 0, 19, 11), fur, [-12, 12]);

/**
 * The width is a radius, so 76 makes a shadow 152 wide, and the box in each puppet leaves room for
 * the blur beyond it.
 */
const drawGroundShadow =
  (width: number) =>
  (pen: Pen): void =>
    soft(pen, ellipse(0, 0, width, 9), faded('#1c1838', 0.4), 4);

// Puppets.

const look = (box: Look['box'], draw: (pen: Pen) => void): Look => ({ box, draw });
/**
 * For slots with a single look. The box is left, top, width and height, measured from the bone's
 * own origin.
 */
const part = (bone: string, box: Look['box'], draw: (pen: Pen) => void): Slot => ({ bone, looks: { usual: look(box, draw) } });

/**
 * Skull, eyes and mouth share this box and the neck as origin, so their looks line up. It is wide
 * enough for whiskers at 84.
 */
const headBox: Look['box'] = [-96, -124, 192, 136];
/**
 * The ears hang on the head and follow when it turns about the neck.
 */
const headBones = (on: string, at: Point): Record<string, Bone> => ({
  head: { on, at },
  leftEar: { on: 'head', at: [-38, -98], turn: -8 },
  rightEar: { on: 'head', at: [38, -98], turn: 8 },
});
/**
 * Slots are listed from back to front: the skull covers the roots of the ears, and the face lies
 * on it. Open and calm must stay first in their looks, as the distant walking cat in catMotions.ts
 * shows the first look of each slot.
 */
const headSlots: Record<string, Slot> = {
  leftEar: part('leftEar', [-32, -52, 64, 74], drawEar(-1, fur)),
  rightEar: part('rightEar', [-32, -52, 64, 74], drawEar(1, patch)),
  skull: part('head', headBox, drawSkull),
  eyes: {
    bone: 'head',
    looks: {
      open: look(headBox, drawEyes('open')),
      shut: look(headBox, drawEyes('shut')),
      happy: look(headBox, drawEyes('happy')),
      sad: look(headBox, drawEyes('sad')),
    },
  },
  mouth: {
    bone: 'head',
    looks: {
      calm: look(headBox, drawMouth('calm')),
      open: look(headBox, drawMouth('open')),
      licking: look(headBox, drawMouth('licking')),
      sad: look(headBox, drawMouth('sad')),
    },
  },
};

/**
 * The tail hangs on the ground and keeps still when the body moves, while head and front paws go
 * with the body. The front legs reach 68 below their bones at -66, so they end at 2, just on the
 * ground. The raised paw shares its bone with the right one and starts hidden.
 */
export const sittingCat: Puppet = {
  bones: {
    ground: { at: [0, 0] },
    body: { on: 'ground', at: [0, 0] },
    tail: { on: 'ground', at: [40, -16] },
    ...headBones('body', [0, -104]),
    leftPaw: { on: 'body', at: [-17, -66] },
    rightPaw: { on: 'body', at: [17, -66] },
  },
  slots: {
    shadow: part('ground', [-100, -20, 200, 40], drawGroundShadow(76)),
    tail: part('tail', [-20, -100, 110, 130], drawTail),
    body: part('body', [-80, -120, 160, 126], drawSittingBody),
    leftPaw: part('leftPaw', [-24, -20, 48, 94], drawFrontLeg),
    rightPaw: part('rightPaw', [-24, -20, 48, 94], drawFrontLeg),
    collar: part('body', [-50, -118, 100, 50], pen => drawCollar(pen, [0, -102], 28)),
    ...headSlots,
    // A paw that is licked lies before the face.
    raisedPaw: { ...part('rightPaw', [-24, -20, 48, 94], drawFrontLeg), hidden: true },
  },
};

const legBox: Look['box'] = [-26, -28, 52, 90];

/**
 * Far legs come before the body and near legs after it, so the faded roots of the near ones blend
 * into its fur. Hips at -54 and legs 56 long put the feet at 2. The bone names are the keys that
 * the walking motion uses for its joints.
 */
export const standingCat: Puppet = {
  bones: {
    ground: { at: [0, 0] },
    body: { on: 'ground', at: [0, 0] },
    tail: { on: 'body', at: [72, -84], turn: -26 },
    ...headBones('body', [-62, -78]),
    farFront: { on: 'body', at: [-40, -54] },
    farBack: { on: 'body', at: [46, -54] },
    nearFront: { on: 'body', at: [-60, -54] },
    nearBack: { on: 'body', at: [66, -54] },
  },
  slots: {
    shadow: part('ground', [-130, -20, 260, 40], drawGroundShadow(96)),
    farFront: part('farFront', legBox, drawLeg(true)),
    farBack: part('farBack', legBox, drawLeg(true)),
    tail: part('tail', [-20, -100, 110, 130], drawTail),
    body: part('body', [-96, -112, 196, 84], drawStandingBody),
    nearFront: part('nearFront', legBox, drawLeg(false)),
    nearBack: part('nearBack', legBox, drawLeg(false)),
    collar: part('body', [-110, -100, 100, 60], pen => drawCollar(pen, [-62, -78])),
    ...headSlots,
  },
};

/**
 * Here the paws hang on the ground, so they stay put when the body moves. The head's bone sits
 * low, at -14, and its slots come last, so it lies over body and paws.
 */
export const lyingCat: Puppet = {
  bones: {
    ground: { at: [0, 0] },
    body: { on: 'ground', at: [0, 0] },
    tail: { on: 'ground', at: [74, -22], turn: -4 },
    ...headBones('body', [-44, -14]),
    leftPaw: { on: 'ground', at: [-82, -9] },
    rightPaw: { on: 'ground', at: [-12, -8] },
  },
  slots: {
    shadow: part('ground', [-140, -20, 280, 40], drawGroundShadow(110)),
    tail: part('tail', [-20, -100, 110, 130], drawTail),
    body: part('body', [-104, -86, 208, 92], drawLyingBody),
    leftPaw: part('leftPaw', [-26, -16, 52, 32], drawPaw),
    rightPaw: part('rightPaw', [-26, -16, 52, 32], drawPaw),
    ...headSlots,
  },
};
