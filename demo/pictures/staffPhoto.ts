/** A photograph of the staff at the spring festival, hanging in the archive of the house on the hill. */
import { clipped, newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import type { MoodName } from '../figures/face';
import type { Person } from '../figures/people';
import { standing } from '../figures/portraits';
import { townspeople } from '../figures/townspeople';
import type { Recipes } from '../pack/recipe';
import { houseArchive } from '../things/archives';
import { staged } from '../things/stageSet';
import { write } from './recipes/letters';
import { paintPhone } from './recipes/phoneScreen';
import { sketch } from './recipes/sketch';

const folder = 'active_new/chapter6_to_10/take_photo';

interface Sitter {
  who: Person;
  x: number;
  y: number;
  mood?: MoodName;
  isNurse?: true;
}

const WIDE = 190;
const { dayao, xiaosu, jiangwan, meipopo, luolaoshi, xulaoshi } = townspeople;
/** The people in the photograph; three of them are nurses. */
const sitters: readonly Sitter[] = [
  { who: luolaoshi, x: 60, y: 34, mood: 'smile' },
  { who: xulaoshi, x: 280, y: 40, mood: 'smile' },
  { who: meipopo, x: 172, y: 22, mood: 'smile' },
  { who: dayao, x: 66, y: 214, mood: 'smile', isNurse: true },
  { who: jiangwan, x: 276, y: 218, isNurse: true },
  { who: xiaosu, x: 172, y: 236, mood: 'smile', isNurse: true },
];

function cap(pen: Pen): void {
  shadowed(pen, { color: faded('#3a2a48', 0.4), blur: 5, down: 2 }, () => {
    pen.fillStyle = gradient(pen, [0, -26], [0, 12], ['#ffffff', '#f4f0fc', '#d8d0ec']);
    pen.fill(shape('M -34,10 Q -38,-20 -26,-28 Q 0,-36 26,-28 Q 38,-20 34,10 Q 0,-2 -34,10 Z'));
  });
  pen.fillStyle = '#d8506c';
  pen.fillRect(-2.4, -20, 4.8, 14);
  pen.fillRect(-7, -15.4, 14, 4.8);
}

function festival(pen: Pen, width: number, height: number): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#e8cfa8', '#d8a890', '#a87878']);
  pen.fillRect(0, 0, width, height);
  for (const x of [44, 168, 292]) {
    pen.fillStyle = '#c8405a';
    pen.fill(ellipse(x, 30, 24, 20));
    pen.fillStyle = '#f0c070';
    pen.fillRect(x - 8, 8, 16, 5);
    pen.fillRect(x - 8, 47, 16, 5);
  }
  for (const { who, x, y, mood = 'calm', isNurse } of sitters) {
    const person = standing(who, {
      width: WIDE,
      height: 400,
      across: 330,
      top: who.face.woman ? 60 : 14,
      mood,
      ...(isNurse && { outfit: 'nurse' }),
    });
    pen.drawImage(person, x - WIDE / 2, y);
    if (isNurse)
      withSavedPen(pen, () => {
        pen.translate(x, y + 24);
        cap(pen);
      });
  }
  // yellowed colours
  pen.globalCompositeOperation = 'soft-light';
  pen.fillStyle = faded('#f0b070', 0.5);
  pen.fillRect(0, 0, width, height);
  pen.globalCompositeOperation = 'source-over';
  pen.fillStyle = gradient(pen, [0, 0], [width, height], [faded('#ffffff', 0.34), faded('#ffffff', 0.03), faded('#ffffff', 0.1)]);
  pen.fillRect(0, 0, width, height);
  write(pen, '春节合影', width - 64, height - 26, { size: 28, font: fonts.brush, color: '#fff4e0', edge: faded('#7a3a48', 0.7) });
}

/** The archive, blurred. */
const behind = memoized((): Picture => {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(7px)';
  pen.drawImage(staged(houseArchive), -30, -30, 1620, 780);
  pen.filter = 'none';
  pen.fillStyle = faded('#14132c', 0.35);
  pen.fillRect(0, 0, 1560, 720);
  return pen.canvas;
});

export default {
  [`${folder}/img_bg.png`]: () => behind(),
  [`${folder}/img_phone.png`]: sketch(400, 706, pen =>
    paintPhone(pen, [14, 6, 372, 688], (width, height) => {
      pen.fillStyle = '#14132c';
      pen.fillRect(0, 0, width, height);
      clipped(pen, roundRect(0, 62, width, 500, 0), () => {
        pen.translate(0, 62);
        festival(pen, width, 500);
      });
      write(pen, '刚刚', width / 2, 44, { size: 18, font: fonts.sans, color: '#cbc0fb' });
    }),
  ),
  [`${folder}/btn_home.png`]: () =>
    picture(76, 76, pen => {
      glow(pen, [38, 38], 38, '#cbc0fb', 0.5);
      pen.fillStyle = faded('#ffffff', 0.92);
      pen.fill(circle(38, 38, 30));
      pen.fillStyle = '#5d52a4';
      pen.fill(shape('M 38,22 L 56,38 L 50,38 L 50,53 L 26,53 L 26,38 L 20,38 Z'));
    }),
} satisfies Recipes;
