/** Draws hats, in head units (head.ts). They turn with the head. */
import { fine, type Pen } from '../draw/canvas';
import { mix } from '../draw/colours';
import { blob, inkLine, star, type Path2D } from '../draw/curves';
import { gradient } from '../draw/light';
import type { View } from './skull';
import { cloths, type Tones } from './tones';

/**
 * The middle points of brims and peaks move sideways with ahead, which lies between -1 and 1,
 * while the ends stay in place, so the hat seems to turn.
 */
const drawn = {
  knitted: (pen: Pen, ahead: number) => {
    const [left, right] = [-84, 82];
    felt(
      pen,
      blob([`${left},52 ${left - 2},0 -46,-38 0,-46 46,-38 ${right + 2},0 ${right},52`, `${right},52 0,40 ${left},52`]),
      cloths.wine,
    );
    // Nine ribs, drawn together at the top to half their distance. The brim follows and covers
    // their lower ends.
    for (let x = -64; x <= 64; x += 16)
      inkLine(pen, `${x * 0.5},-40 ${x},-4 ${x * 1.12},34`, fine(pen, 2.4), cloths.wine.dark, { start: 0.4, end: 0.8 });
    felt(
      pen,
      blob([
        `${left - 4},34 ${ahead * 6},22 ${right + 4},34`,
        `${right + 4},34 ${right + 5},62`,
        `${right + 5},62 ${ahead * 6},50 ${left - 5},62`,
        `${left - 5},62 ${left - 4},34`,
      ]),
      cloths.wine,
    );
  },
  peaked: (pen: Pen, ahead: number, facing: boolean) => {
    const cloth: Tones = cloths.ink;
    felt(pen, blob(['-96,4 -70,-34 0,-46 70,-34 94,4', '94,4 80,30', '80,30 0,20 -82,30', '-82,30 -96,4']), cloth);
    felt(pen, blob(['-83,24 0,14 81,24', '81,24 80,46', '80,46 0,36 -82,46', '-82,46 -83,24']), cloths.night);
    // From behind, the peak and the star are out of sight, so only the cap and its band remain.
    if (!facing) return;
    felt(pen, blob([`-74,42 ${ahead * 10},34 72,42`, `72,42 ${40 + ahead * 18},66 ${ahead * 26},70 ${-44 + ahead * 18},66 -74,42`]), cloth);
    pen.fillStyle = '#f4cd85';
    pen.fill(star(ahead * 22, 4, 10));
  },
  /** A broad hat of oilcloth against the rain. */
  rain: (pen: Pen, ahead: number) => {
    // The crown comes first, so that the brim lies over its lower edge.
    felt(pen, blob(['-78,30 -72,-30 -40,-52 0,-56 40,-52 72,-30 76,30', '76,30 0,16 -78,30']), cloths.oilcloth);
    felt(pen, blob([`-80,20 ${ahead * 6},6 78,20`, `78,20 116,58`, `116,58 ${ahead * 24},44 -118,58`, '-118,58 -80,20']), cloths.oilcloth);
  },
};
export type HatName = keyof typeof drawn;

/**
 * The line is stroked before the fill, which covers its inner half, so only the outer half stays
 * visible.
 */
function felt(pen: Pen, shape: Path2D, tones: Tones): void {
  pen.strokeStyle = tones.line;
  pen.lineWidth = fine(pen, 3.4);
  pen.stroke(shape);
  pen.fillStyle = gradient(pen, [-80, -40], [80, 60], [mix(tones.base, tones.light, 0.3), tones.base, tones.dark]);
  pen.fill(shape);
}

/**
 * The yaw is in degrees: -30 gives an ahead of 0.5, which moves the middle of the knitted brim by
 * 3. The front counts as visible until a little past the profile at 90. The yaw has to lie between
 * -180 and 180, since 350 would count as turned away.
 */
export function drawHat(pen: Pen, name: HatName, { turn: { yaw } }: View): void {
  drawn[name](pen, -Math.sin((yaw * Math.PI) / 180), Math.abs(yaw) < 100);
}
