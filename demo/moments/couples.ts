/** Draws a dancing couple: the man stands on the left, his near arm round the woman's back, and her hand on his shoulder. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { blob } from '../draw/curves';
import { cloth } from '../figures/cloth';
import type { MoodName } from '../figures/face';
import { drawLit, type Lit } from '../figures/lit';
import type { OutfitName } from '../figures/outfits';
import type { Person } from '../figures/people';
import { drawPosed, ground } from '../figures/posed';
import type { Arm, Posture } from '../figures/postures';
import type { Tones } from '../figures/tones';

interface Dancer {
  person: Person;
  outfit?: OutfitName;
  mood?: MoodName;
}

/** `at` is the middle of the upper edge of the man's figure. */
interface Couple extends Pick<Lit, 'at' | 'scale' | 'light' | 'halo'> {
  him: Dancer;
  her: Dancer;
  /** The colour of a wide skirt that swings out. Without it the woman wears the skirt of her outfit. */
  skirt?: Tones;
  /** Degrees by which both lean to the side. */
  lean?: number;
}

const apart = 226;
const hidden: Arm = { elbow: [60, 470], wrist: [40, 560], hand: 'resting', layer: 'behind' };

const his: Posture = {
  yaw: -44,
  pitch: 9,
  turn: -26,
  tilt: 3,
  right: { elbow: [-62, 520], wrist: [196, 508], hand: 'resting', turn: [0, 0, 10] },
  left: hidden,
};
const hers: Posture = {
  yaw: 46,
  pitch: -8,
  turn: 24,
  tilt: -3,
  right: { ...hidden, elbow: [-60, 470], wrist: [-40, 560] },
  left: { elbow: [40, 470], wrist: [-122, 352], hand: 'resting', turn: [0, 0, -20] },
};

export function drawCouple(pen: Pen, { him, her, skirt, lean = 0, halo = 20, ...place }: Couple): void {
  drawLit(pen, { ...place, halo }, own => {
    own.translate(apart / 2, ground);
    own.rotate((lean * Math.PI) / 180);
    own.translate(-apart / 2, -ground);
    const draw = (dancer: Dancer, posture: Posture, part: { without: 'left' | 'right' } | { only: 'left' | 'right' }): void =>
      withSavedPen(own, () => {
        const { person, outfit = person.outfits[0]!, mood = 'smile' } = dancer;
        if (dancer === her) own.translate(apart, 0);
        drawPosed(own, person, { posture, mood, outfit, ...part });
        if (dancer === her && skirt && 'without' in part) swing(own, skirt);
      });
    draw(her, hers, { without: 'left' });
    draw(him, his, { without: 'right' });
    draw(her, hers, { only: 'left' });
    draw(him, his, { only: 'right' });
  });
}

/** Draws a wide skirt that swings to the right. */
function swing(pen: Pen, tones: Tones): void {
  const hem = '236,980 190,1010 140,988 84,1020 30,996 -20,1014 -62,984';
  cloth(pen, blob(['-66,604 0,598 68,604', '68,604 116,730 180,860 236,980', hem, '-62,984 -80,860 -80,740 -66,604']), tones, {
    from: 620,
    to: 1020,
    folds: [
      ['-40,660 -34,800 -20,1004', 14, 0.6],
      ['-6,660 16,820 50,1000', 16, 0.65],
      ['26,660 70,820 116,996', 16, 0.65],
      ['52,660 110,800 184,1000', 14, 0.6],
    ],
  });
}
