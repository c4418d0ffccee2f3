/** What lies in somebody's hands in the prologue: a scarf, a paper boat, a splinter of a mirror. */
import { blurred, clipped, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { inkLine, polygon, shape } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { heroes, heroines } from '../figures/people';
import { cloths } from '../figures/tones';
import { keepsake } from '../pictures/stories/keepsakes';
import { closeHand, drawPalmLines, placeBehind } from './closeUps';
import { handPoses } from './hands';
import { herHandInHis } from './holdingHands';
import { knittedScarf } from './knittedScarf';

const [lin] = heroes;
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
    blurred(pen, 16, () => inkLine(pen, '780,225 772,420 780,740', 70, faded('#2a2858', 0.6), { start: 0.3, end: 1 }));
    for (const fold of ['330,330 420,430 440,600', '1240,330 1150,420 1120,600', '560,240 600,300 610,380'])
      inkLine(pen, fold, 9, faded('#34326a', 0.55));
  });
  withSavedPen(pen, () => {
    pen.translate(780, 330);
    pen.rotate(-1.42);
    pen.scale(1.75, 1.75);
    knittedScarf(pen, '#5f8a6c');
  });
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
  pen.drawImage(keepsake('paper_boat')!(), 640, 76, 460, 460);
}

/** A splinter of the mirror in the heroine's palm, which a stranger holds. */
export function splinterInPalm(pen: Pen): void {
  herHandInHis(pen, 'first_aid_night_clear');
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
}
