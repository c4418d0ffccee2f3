/** The cat in the captain's chair, with the moon in the window behind it. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, inkLine, roundRect } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { catWithoutKey } from '../figures/moonCat';
import { solid } from '../figures/props';
import { drawPuppet } from '../figures/puppet';
import { cloths, type Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';

/**
 * Stacks a still picture: an enlarged, blurred bridge window, a wash that darkens downwards, the
 * chair with the cat in it, and a pale glow over everything. The chair is built around the middle
 * of its seat, and catCaptain moves that point to 780,500 before drawing.
 */
const leather: Tones = { light: '#f08a8c', base: '#b03a52', dark: '#6a1c3c', line: '#3c1028' };

/** Draws the chair. 0,0 is the middle of the seat. */
function chair(pen: Pen): void {
  // The post comes first, so the cushion covers its top. With the seat at 500 it ends at 780,
  // below the edge of the stage.
  solid(pen, roundRect(-30, 80, 60, 200, 8), cloths.gold, [
    [-30, 0],
    [30, 0],
  ]);
  for (const side of [-1, 1])
    solid(pen, roundRect(side * 232 - 34, -112, 68, 200, 30), leather, [
      [side * 232 - 30, -110],
      [side * 232 + 40, 90],
    ]);
  solid(
    pen,
    blob(['-190,40 -216,-180 -196,-400 -130,-452', '-130,-452 0,-476 130,-452', '130,-452 196,-400 216,-180 190,40', '190,40 -190,40']),
    leather,
    [
      [-200, -460],
      [180, 40],
    ],
  );
  for (const x of [-112, -38, 38, 112]) inkLine(pen, `${x},-440 ${x * 1.12},-240 ${x * 1.1},0`, 7, faded(leather.dark, 0.7));
  for (const x of [-74, 0, 74])
    for (const y of [-360, -230]) {
      pen.fillStyle = gradient(pen, [x - 8, y - 8], [x + 8, y + 8], [cloths.gold.light, cloths.gold.dark]);
      pen.fill(circle(x, y, 9));
    }
  inkLine(pen, '-176,-380 -120,-434 0,-456 120,-436', 8, faded('#ffffff', 0.45));
  // The hollow in the cushion is as wide as the cat.
  solid(
    pen,
    blob(['-226,-14 -180,-40 -120,-20 0,2 120,-20 180,-40 226,-14', '226,-14 236,60 200,96', '200,96 -200,96', '-200,96 -236,60 -226,-14']),
    leather,
    [
      [-220, -40],
      [180, 100],
    ],
  );
  inkLine(pen, '-214,58 0,74 214,58', 5, faded(leather.line, 0.6));
}

export function catCaptain(pen: Pen): void {
  // Blurred before it is enlarged, so the softness grows along with the picture. The cut of 540 by
  // 249 is stretched about 2.89 times both ways, which keeps the moon round.
  const bridge = outOfFocus(scene('ship_bridge_night_clear')!(), 2);
  // Only the windows with the moon, larger.
  pen.drawImage(bridge, 470, 190, 540, 249, 0, 0, 1560, 720);
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], [faded('#1d1a40', 0.15), faded('#1d1a40', 0.6)]);
  pen.fillRect(0, 0, 1560, 720);
  // Chair and cat share one layer, so the halo surrounds them as a single form.
  layer(pen, { halo: { color: faded('#0b0a20', 0.7), blur: 34 } }, own => {
    own.translate(780, 500);
    chair(own);
    withSavedPen(own, () => {
      own.translate(0, 26);
      own.scale(1.08, 1.08);
      drawPuppet(own, catWithoutKey);
    });
  });
  // Comes last, so the light falls on the chair and the cat as well as on the window.
  glow(pen, [780, 60], 480, '#cfe0ff', 0.25);
}
