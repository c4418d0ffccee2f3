/** The water before quay 7 in the morning fog. Six of its lamps are reflected there, the seventh isn't. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, inkLine, polygon, roundRect } from '../draw/curves';
import { layer } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';

/**
 * Paints the water scene from back to front: sky, water, reflections, ripples, the dark berth, the
 * quay, its lamps and the fog. One list of seven x positions places both the lamps and their
 * mirror images, and the last entry is left out of the reflections. The same lamp drawing serves
 * for both, upright on the quay and flipped in the water.
 */
const [width, height] = [1560, 720];
/** The edge of the quay, and the line where it meets the water. */
const [edge, waterline] = [226, 288];

/** Draws a lamp of the quay. 0,0 is its foot. */
function lamp(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-7, 0], [7, 0], ['#7fa3b8', '#40647e', '#2c4a66']);
  pen.fillRect(-6, -132, 12, 132);
  pen.fill(roundRect(-13, -12, 26, 12, 3));
  pen.fillStyle = gradient(pen, [0, -182], [0, -134], ['#fffbe6', '#ffe2a0']);
  pen.fill(polygon('-24,-180 24,-180 15,-134 -15,-134'));
  pen.fillStyle = '#3a5c76';
  pen.fill(polygon('-30,-180 0,-204 30,-180'));
}

export function lampsInWater(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, edge], ['#c3cfe6', '#dfe6f2']);
  pen.fillRect(0, 0, width, edge);
  pen.fillStyle = gradient(pen, [0, waterline], [0, height], ['#a9c9d6', '#6f9db4', '#3f6a8c']);
  pen.fillRect(0, waterline, width, height - waterline);
  const lamps = Array.from({ length: 7 }, (_, i) => 132 + i * 216);
  const last = lamps.at(-1)!;
  layer(pen, { blur: 3, alpha: 0.85 }, own => {
    for (const x of lamps.slice(0, -1))
      withSavedPen(own, () => {
        // The negative scale turns the lamp upside down below the waterline and stretches it by
        // 1.12. Its glass, from -180 to -134, lands at about y 442 to 494, and the glow at 288 +
        // 184 = 472 falls on it.
        own.translate(x, waterline + 4);
        own.scale(1, -1.12);
        lamp(own);
      });
  });
  for (const x of lamps.slice(0, -1)) glow(pen, [x, waterline + 184], 110, '#ffe2a0', 0.75);
  const random = seededRandom(7);
  for (let i = 0; i < 190; i++) {
    // The power of 1.3 draws the ripples towards the quay, where they look further away: a draw of
    // 0.5 becomes about 0.41. The next line drops those within 120 of the seventh lamp.
    const [x, y] = [random() * width, waterline + 8 + random() ** 1.3 * (height - waterline)];
    if (Math.abs(x - last) < 120) continue;
    pen.fillStyle = faded(i % 2 ? '#f2f8ff' : '#33587c', 0.14 + random() * 0.26);
    pen.fill(ellipse(x, y, 16 + random() * 46, 1 + random() * 1.6));
  }
  // The water of the seventh berth shows nothing, not even the sky.
  layer(pen, { blur: 34 }, own => {
    // The shape reaches 40 past the right and lower edges, so the strong blur doesn't thin it out
    // there. It softens just the sides towards the other berths and the quay.
    own.fillStyle = gradient(own, [0, waterline], [0, height], ['#54788f', '#3a5c7a', '#2a4868']);
    own.fill(
      polygon(`${last - 112},${waterline + 12} ${width + 40},${waterline + 12} ${width + 40},${height + 40} ${last - 128},${height + 40}`),
    );
  });
  // The quay follows the water and runs 8 past the waterline, so it hides the upper ends of the
  // reflections.
  pen.fillStyle = gradient(pen, [0, edge], [0, waterline + 8], ['#c9c4d4', '#938fae', '#5f6284']);
  pen.fillRect(0, edge, width, waterline - edge + 8);
  for (let x = 40; x < width; x += 118)
    inkLine(pen, `${x},${edge + 14} ${x},${waterline + 6}`, 3, faded('#3a3c62', 0.45), { start: 1, end: 1 });
  inkLine(pen, `0,${edge + 13} 780,${edge + 14} ${width},${edge + 13}`, 4, faded('#ffffff', 0.65), { start: 1, end: 1 });
  for (const x of lamps) {
    glow(pen, [x, edge - 150], 130, '#fff0c0', 0.85);
    withSavedPen(pen, () => {
      pen.translate(x, edge + 10);
      lamp(pen);
    });
  }
  // Fog drifts over the quay.
  layer(pen, { blur: 40 }, own => {
    for (const [x, y, wide] of [
      [240, 130, 420],
      [1050, 60, 520],
      [760, 330, 460],
    ] as const) {
      own.fillStyle = faded('#eef3fb', 0.34);
      own.fill(ellipse(x, y, wide, 44));
    }
  });
}
