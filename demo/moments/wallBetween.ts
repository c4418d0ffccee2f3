/** 秦朔 in the kitchen of the police station and the heroine in the lost property of the ship sit back to back, with a wall of boards between them. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, inkLine } from '../draw/curves';
import { contact, lay, outOfFocus, rim, sheet, tint } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { lyingCat } from '../figures/cat';
import { cloth } from '../figures/cloth';
import { drawHandIn, gestures } from '../figures/hands';
import { heroes, heroines, type Person } from '../figures/people';
import { drawPuppet } from '../figures/puppet';
import { cloths, type Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';
import { limbs } from './clothes';
import { drawProfile, sideHairs } from './profile';

const [width, height] = [1560, 720];
/**
 * The middle of the picture, 1560 / 2, which is also the width of each room.
 */
const wall = 780;

interface Sitter {
  person: Person;
  hair: keyof typeof sideHairs;
  coat: Tones;
  legs: Tones;
  shoes: Tones;
  skirt?: Tones;
  /** The thickness of arms and legs. */
  girth: number;
}

export function wallBetween(): Picture {
  const pen = newPen(width, height);
  // The cut of 715 by 660 fills 780 by 720, a factor of about 1.09 in both directions, so the
  // rooms aren't distorted.
  for (const [x, name, from] of [
    [0, 'kitchen_night_clear', 60],
    [wall, 'ship_lost_night_clear', 640],
  ] as const)
    pen.drawImage(outOfFocus(scene(name)!(), 6), from, 60, 715, 660, x, 0, wall, height);
  // The shadows on the floor come before the figures, which would otherwise be darkened by them.
  for (const x of [560, 1000]) contact(pen, x, 686, 260, 20, 0.6);
  const his = sheet(pen, own => {
    own.translate(684, 128);
    own.scale(0.8, 0.8);
    sit(own, { person: heroes[3], hair: 'rough', coat: cloths.ink, legs: cloths.night, shoes: cloths.ink, girth: 1 });
  });
  const hers = sheet(pen, own => {
    own.translate(872, 190);
    // The negative factor mirrors her: `sit` draws people facing left, and she has to face right.
    // Her floor comes to 190 + 700 * 0.72 = 694, close to his at 128 + 700 * 0.8 = 688.
    own.scale(-0.72, 0.72);
    sit(own, {
      person: heroines[0],
      hair: 'waves',
      coat: cloths.white,
      legs: cloths.night,
      shoes: cloths.wine,
      skirt: cloths.violet,
      girth: 0.72,
    });
  });
  // `side` is the direction from the wall to the figure. It starts the gradient 640 away from the
  // wall, at x = 140 for him and 1420 for her, so the light colour lies in front of each and the
  // dark one at the back. The tint comes before the rim, which keeps its own colour that way.
  for (const [figure, near, side] of [
    [his, '#ffe6c8', -1],
    [hers, '#fff0dc', 1],
  ] as const) {
    tint(figure, 'multiply', own => {
      own.fillStyle = gradient(own, [wall + side * 640, 0], [wall, 200], [near, '#d9bcc4', '#8f7ca8']);
      own.fillRect(0, 0, width, height);
    });
    rim(figure, { color: '#ffc890', alpha: 0.8, side, width: 1.5, scale: 1.4 });
    lay(pen, figure, { halo: { color: faded('#181636', 0.6), blur: 24 } });
  }
  // The boards have to follow the figures, because both backs run past the middle: the lower
  // corner of his coat reaches x = 820 and that of hers 762. The wall covers 754 to 806.
  boards(pen);
  withSavedPen(pen, () => {
    pen.translate(1330, 696);
    pen.scale(1.1, 1.1);
    drawPuppet(pen, lyingCat);
  });
  glow(pen, [180, 130], 420, '#ffb868', 0.35);
  glow(pen, [1400, 200], 360, '#ffb868', 0.25);
  return pen.canvas;
}

const limb = limbs({ from: 300, to: 760, line: 2.6 });

/**
 * Draws a person who sits on the floor facing left, with the back against a wall on the right. In head units: 0,0 is the crown, the floor
 * lies at 700.
 */
function sit(pen: Pen, { person, hair, coat, legs, shoes, skirt, girth }: Sitter): void {
  const leg = (knee: readonly [number, number], foot: readonly [number, number], tones: Tones): void => {
    // Hip and seat are the same for both legs, and the points around the knee follow from `knee`.
    // For -210,500 the thigh passes through -70,562 on its way there.
    const [u, v] = knee;
    limb(
      pen,
      [[150, 634], [84, 640], [(70 + u) / 2, (624 + v) / 2], [u + 34, v + 6], [u - 8, v + 16], [u - 18, v + 60], foot],
      [58 * girth, 26 * girth],
      tones,
    );
    // The shoe hangs on the end of the leg, with its sole 24 lower: the near foot at 676 gives
    // 700, exactly the floor. Its size doesn't depend on `girth`.
    const [x, y] = foot;
    cloth(
      pen,
      blob([
        `${x + 26},${y - 18} ${x + 30},${y + 24}`,
        `${x + 30},${y + 24} ${x - 74},${y + 24}`,
        `${x - 74},${y + 24} ${x - 66},${y + 2} ${x - 22},${y - 20}`,
        `${x - 22},${y - 20} ${x + 26},${y - 18}`,
      ]),
      shoes,
      { from: y - 30, to: y + 30, line: 2.6 },
    );
  };
  // The far leg is drawn first and with a darker base, so it stays behind the body and the near
  // leg.
  leg([-210, 500], [-300, 672], { ...legs, base: mix(legs.base, legs.dark, 0.5) });
  drawProfile(pen, { person, hair: sideHairs[hair], eyes: 'lowered', mouth: 'smile', blush: 0.35 }, own => {
    // Pulls x towards 60, the axis of the body. A girth of 1 changes nothing; 0.72 gives the
    // factor 0.846, so the back at 172 moves to about 155. Heights stay as they are.
    const narrow = (x: number): number => 60 + (x - 60) * (0.45 + 0.55 * girth);
    const at = (x: number, y: number): readonly [number, number] => [narrow(x), y];
    cloth(
      own,
      blob(
        ['-26,286 -46,350 -54,450 -40,560 -30,690', '-30,690 170,694', '170,694 172,560 160,420 148,330 100,246', '100,246 30,286 -26,286'],
        at,
      ),
      coat,
      {
        from: 250,
        to: 700,
        line: 2.6,
        folds: [
          ['160,560 90,590 10,580', 12, 0.55],
          ['150,470 110,530 110,620', 12, 0.5],
        ],
      },
    );
    cloth(own, blob(['-30,300 -20,262 20,262 84,226', '84,226 108,262', '108,262 60,314 -30,330', '-30,330 -30,300'], at), coat, {
      from: 220,
      to: 330,
      line: 2.4,
    });
  });
  // The skirt has two parts, with the near leg drawn between them: this one lies behind the leg,
  // the later one over the thigh and knee. Without a skirt both are skipped.
  if (skirt)
    cloth(pen, blob(['-10,560 110,556', '110,556 130,640 124,700', '124,700 -60,700 -170,560', '-170,560 -100,520 -10,560']), skirt, {
      from: 520,
      to: 720,
      folds: [
        ['60,570 20,620 -30,690', 12, 0.6],
        ['10,560 -50,590 -110,620', 12, 0.6],
      ],
    });
  leg([-180, 470], [-250, 676], legs);
  if (skirt)
    cloth(
      pen,
      blob(['140,566 20,566 -80,508 -170,458', '-170,458 -204,500 -176,560', '-176,560 -60,650 60,700 140,700', '140,700 140,566']),
      skirt,
      { from: 460, to: 700, folds: [['10,600 -60,560 -130,520', 12, 0.6]] },
    );
  // the near arm, with the hand on the knee
  limb(pen, '66,340 42,450 14,506 -20,518 -74,498 -140,462', [44 * girth, 25 * girth], coat);
  // The hand sits where the arm ends, at about -140,462, and covers that end. Its size shrinks
  // less than the limbs do: 1.06 for a girth of 1 and about 0.96 for 0.72.
  withSavedPen(pen, () => {
    pen.translate(-138, 462);
    pen.rotate(1.16);
    drawHandIn(pen, gestures.resting, { skin: person.face.skin, side: 1, size: 0.7 + girth * 0.36 });
  });
}

/** Draws the wall of boards in cross-section, with the grain at their ends. */
function boards(pen: Pen): void {
  pen.fillStyle = gradient(pen, [wall - 30, 0], [wall + 30, 0], ['#5a3f4c', '#b98a70', '#8a5f60', '#43303f']);
  pen.fillRect(wall - 26, 0, 52, height);
  // Seven lines of grain, 7 apart, start between x = 760 and 802 and so stay within the wall. They
  // run from -10 to 730, which keeps their ends out of the picture.
  for (let i = 0; i < 7; i++)
    inkLine(pen, `${wall - 20 + i * 7},-10 ${wall - 18 + i * 7},360 ${wall - 21 + i * 7},730`, 1.6, faded('#2a1a30', 0.5), {
      start: 1,
      end: 1,
    });
  for (const y of [150, 330, 520])
    inkLine(pen, `${wall - 26},${y} ${wall},${y + 2} ${wall + 26},${y}`, 3, faded('#2a1a30', 0.6), { start: 1, end: 1 });
}
