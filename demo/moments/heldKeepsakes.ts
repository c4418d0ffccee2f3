/** What the heroine sees from near in the prologue: a scarf, a paper boat, a splinter of a mirror, a guitar case, a mark on a wrist. */
import { blurred, clipped, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { heroes, heroines } from '../figures/people';
import { cloths } from '../figures/tones';
import { keepsake } from '../pictures/stories/keepsakes';
import { closeHand, drawPalmLines, placeBehind } from './closeUps';
import { handPoses } from './hands';
import { herHandInHis } from './holdingHands';
import { knittedScarf } from './knittedScarf';

/**
 * Paints close views of small things straight onto the pen that it is given. A background goes
 * down first, and then come the hands and objects in the order in which they cover each other.
 * Objects with their own 0,0, such as the scarf and the case, are placed by moving, turning and
 * scaling a saved pen. The people are picked by their place in the cast, so another order of
 * `heroes` would change whose skin is drawn.
 */
const [lin, , , qin] = heroes;
const [her] = heroines;

/** The heroine sees her own hands, and the scarf on her lap. */
export function scarfOnLap(pen: Pen): void {
  placeBehind(pen, 'waiting_hall_night_fog', { dark: 0.3 });
  const lap = shape(
    'M -120,720 C -60,430 240,236 600,218 C 690,214 740,224 780,244 C 820,224 870,214 960,218 C 1320,236 1620,430 1680,720 Z',
  );
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 40 }, () => {
    pen.fillStyle = gradient(pen, [300, 200], [1200, 720], ['#8f8cc6', '#5d5a98', '#39376c']);
    pen.fill(lap);
  });
  clipped(pen, lap, () => {
    // The outline of the lap dips to y 244 at x 780, and this soft dark stroke runs down from
    // there to part the legs. The clip keeps its blur off the hall behind.
    blurred(pen, 16, () => inkLine(pen, '780,225 772,420 780,740', 70, faded('#2a2858', 0.6), { start: 0.3, end: 1 }));
    for (const fold of ['330,330 420,430 440,600', '1240,330 1150,420 1120,600', '560,240 600,300 610,380'])
      inkLine(pen, fold, 9, faded('#34326a', 0.55));
  });
  withSavedPen(pen, () => {
    // The pen moves first, so that the turn and the scale work about the middle of the scarf. Its
    // square of 420 grows to 420 * 1.75 = 735.
    pen.translate(780, 330);
    pen.rotate(-1.42);
    pen.scale(1.75, 1.75);
    knittedScarf(pen, '#5f8a6c');
  });
  // Side 1 gives a hand at x 1140 turned by -56, side -1 a mirrored one at x 420 turned by 56.
  // They follow the scarf and so lie on it.
  for (const side of [1, -1])
    closeHand(pen, {
      ...{ at: [780 + side * 360, 500], turn: side * -56, size: 1.6, isMirrored: side === -1, slender: 0.92 },
      ...{ pose: handPoses.holding, skin: her.face.skin, wears: { cuff: cloths.white, coat: cloths.white } },
    });
  glow(pen, [780, 120], 620, '#ffd9a0', 0.3);
}

/** The tidy passenger holds out the paper boat that he has folded. */
export function boatInHand(pen: Pen): void {
  placeBehind(pen, 'waiting_hall_night_fog', { dark: 0.3 });
  glow(pen, [780, 240], 560, '#ffd9a0', 0.4);
  closeHand(pen, {
    ...{ at: [1120, 430], turn: -84, size: 2.3, pose: handPoses.palm, skin: lin.face.skin },
    wears: { cuff: cloths.white, coat: cloths.night },
    more: own => drawPalmLines(own, lin.face.skin),
  });
  // The boat follows the hand and so lies on top of it. The `!` only quiets the type check: if the
  // lookup had no `paper_boat`, this call would throw.
  pen.drawImage(keepsake('paper_boat')!(), 640, 76, 460, 460);
}

/** A splinter of the mirror in the heroine's palm, which a stranger holds. */
export function splinterInPalm(pen: Pen): void {
  herHandInHis(pen, 'first_aid_night_clear');
  // The splinter and its glow are measured from this point. The cut further down has fixed
  // coordinates and doesn't move with it.
  const [x, y] = [632, 392];
  const splinter = polygon([
    [x - 16, y + 30],
    [x - 4, y - 34],
    [x + 20, y - 12],
    [x + 12, y + 26],
  ]);
  glow(pen, [x, y], 130, '#cfe0ff', 0.8);
  shadowed(pen, { color: faded('#6a2038', 0.8), blur: 8, down: 3 }, () => {
    pen.fillStyle = gradient(pen, [x - 16, y - 34], [x + 20, y + 30], ['#ffffff', '#a9b8f0', '#5a64b8', '#dfe8ff']);
    pen.fill(splinter);
  });
  pen.lineWidth = 2;
  pen.strokeStyle = '#ffffff';
  pen.stroke(splinter);
  // The stranger has cut his own hand on the same mirror.
  for (const [wide, color] of [
    [9, faded('#e88a94', 0.5)],
    [4, '#c23a52'],
  ] as const)
    inkLine(pen, '900,318 938,334 986,338', wide, color);
}

/** A young policeman's wrist. Something narrow has pressed a red ring into it. */
export function markOnWrist(pen: Pen): void {
  placeBehind(pen, 'station_dawn_clear', { dark: 0.3 });
  glow(pen, [760, 260], 560, '#ffd9a0', 0.35);
  closeHand(pen, {
    ...{ at: [800, 300], turn: -78, size: 2.3, pose: handPoses.resting, skin: qin.face.skin },
    wears: { cuff: cloths.wine, coat: cloths.ink, up: 36 },
    // The ring is drawn on the hand's own pen, in small coordinates round the hand rather than in
    // those of the picture. The wide pale stroke goes first, so that it shows as a flush on both
    // sides of the dark one.
    more: own => {
      for (const [wide, color] of [
        [13, faded('#f08a90', 0.45)],
        [7, faded('#c8384e', 0.75)],
      ] as const)
        blurred(own, 0.8, () => inkLine(own, '-23,20 0,27 23,20', wide, color, { start: 0.8, end: 0.8 }));
    },
  });
}

/** Draws the paving of an alley from above, with the lights of a bar in its wet stones. */
function wetPaving(pen: Pen): void {
  pen.fillStyle = '#131129';
  pen.fillRect(0, 0, 1560, 720);
  const random = seededRandom(5);
  for (let row = 0; row < 7; row++)
    for (let x = row % 2 ? -110 : 0; x < 1560; x += 220) {
      // A stone fills 212 by 100 of a cell of 220 by 108, which leaves dark joints 8 wide. Odd
      // rows start half a cell further left, and the last row ends at 736, past the lower edge at
      // 720.
      const y = row * 108 - 20;
      const stone = roundRect(x + 4, y + 4, 212, 100, 14);
      pen.fillStyle = gradient(pen, [x, y], [x + 60, y + 108], [mix('#4a4780', '#35325f', random()), '#24224a']);
      pen.fill(stone);
      pen.lineWidth = 2;
      pen.strokeStyle = faded('#9a94d8', 0.22);
      pen.stroke(stone);
    }
  glow(pen, [300, 80], 520, '#ff8fb0', 0.4);
  glow(pen, [1380, 160], 520, '#ffb870', 0.45);
}

/** The open case of the street musician, with a thin layer of coins on its lining. */
export function coinsInCase(pen: Pen): void {
  wetPaving(pen);
  withSavedPen(pen, () => {
    pen.translate(790, 268);
    // This turns the neck to the left and the round body to the right. The middle of the body,
    // about 0,72, lands near 939,291, and the coins are scattered round 940,300, so both must move
    // together.
    pen.rotate(-1.42);
    pen.scale(1.5, 2.1);
    const outline = shape(
      'M -44,-236 Q 0,-250 44,-236 L 50,-70 C 96,-60 112,-20 100,24 C 116,50 136,84 134,126 C 132,178 76,204 0,204 C -76,204 -132,178 -134,126 C -136,84 -116,50 -100,24 C -112,-20 -96,-60 -50,-70 Z',
    );
    shadowed(pen, { color: faded('#0f0d2c', 0.8), blur: 40, down: 16 }, () => {
      pen.fillStyle = gradient(pen, [-130, -190], [130, 200], ['#b0485c', '#842a48', '#541a38']);
      pen.fill(outline);
    });
    // The clip keeps the inner half of the stroke, 22 of its 44, and the blur makes it a shadow
    // along the inside of the rim.
    clipped(pen, outline, () =>
      blurred(pen, 10, () => {
        pen.lineWidth = 44;
        pen.strokeStyle = faded('#2a0f2c', 0.7);
        pen.stroke(outline);
      }),
    );
    pen.lineWidth = 13;
    pen.strokeStyle = '#2a2040';
    pen.stroke(outline);
    pen.lineWidth = 2.5;
    pen.strokeStyle = '#8a7cb4';
    pen.stroke(outline);
  });
  const random = seededRandom(11);
  for (let i = 0; i < 70; i++) {
    // The square root spreads the coins evenly over the area: a draw of 0.25 gives 0.5, and the
    // inner half of the radius holds a quarter of the area. Without it they would crowd in the
    // middle.
    const [angle, far] = [random() * 2 * Math.PI, Math.sqrt(random())];
    const [x, y] = [940 + Math.cos(angle) * far * 220, 300 + Math.sin(angle) * far * 140];
    const radius = 15 + random() * 7;
    const silver = random() < 0.4;
    shadowed(pen, { color: faded('#2a0f24', 0.7), blur: 6, down: 4 }, () => {
      pen.fillStyle = gradient(
        pen,
        [x - radius, y - radius],
        [x + radius, y + radius],
        silver ? ['#ffffff', '#b9c0dc', '#6f7698'] : ['#fff0c0', '#d8a458', '#8a5a34'],
      );
      pen.fill(ellipse(x, y, radius, radius * 0.8, random() * 3));
    });
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded(silver ? '#ffffff' : '#ffe9b8', 0.8);
    pen.stroke(ellipse(x, y, radius * 0.74, radius * 0.58, 0));
  }
}
