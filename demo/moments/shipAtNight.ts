/** The ship 归月号 at night: once only her reflection, and once the ship below the moon. */
import { newPen, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse } from '../draw/curves';
import { lay, layer, sheet } from '../draw/layers';
import { glow } from '../draw/light';
import { seededRandom } from '../draw/random';
import { steamer } from '../pictures/scenes/harbour';
import { giveColour } from '../pictures/scenes/light';
import { clouds, moon, sky } from '../pictures/scenes/outdoors';
import { block } from '../pictures/scenes/things';

const [width, height] = [1560, 720];

/** Draws the ship upside down below a waterline. In harbour.ts the ship's own waterline is at y 526, and her middle at x 1160. */
function mirrored(pen: Pen, { x, y, size, flat, alpha }: { x: number; y: number; size: number; flat: number; alpha: number }): void {
  const image = sheet(pen, own => {
    own.translate(x, y);
    own.scale(size, -size * flat);
    own.translate(-1160, -526);
    steamer(own);
  });
  lay(pen, image, { blur: 2.6, alpha });
}

function ripples(pen: Pen, [from, to]: readonly [number, number], seed: number): void {
  const random = seededRandom(seed);
  for (let i = 0; i < 150; i++) {
    const y = from + random() * (to - from);
    pen.fillStyle = faded(i % 3 ? '#e6dcff' : '#1c1c50', 0.1 + random() * 0.22);
    pen.fill(ellipse(random() * width, y, 16 + random() * 60, 0.8 + random() * 1.6));
  }
}

/** Draws the ship's reflection into the water before the empty quay. */
export function shipReflection(pen: Pen): void {
  layer(pen, {}, own => {
    own.beginPath();
    own.rect(0, 404, 984, 178);
    own.clip();
    mirrored(own, { x: 610, y: 414, size: 0.98, flat: 0.44, alpha: 0.9 });
    giveColour(own, 'harbour');
    ripples(own, [410, 580], 4);
  });
  glow(pen, [600, 500], 340, '#ffce8a', 0.4);
}

/** Draws the moon over the sea, with the ship or only her reflection. */
export function shipUnderMoon(isThere = true): Picture {
  const pen = newPen(width, height);
  const water = 470;
  sky(pen, [0, 0, width, water], ['#10133a', '#272c6c', '#5b56a6', '#a884bf'], { seed: 81, stars: 190 });
  moon(pen, 780, 92, 80);
  clouds(pen, faded('#cbc0fb', 0.3), [
    [240, 250, 300, 14],
    [1300, 210, 320, 16],
    [900, 330, 380, 10],
  ]);
  block(pen, [0, water, width, height - water], ['#6a5ca8', '#3d3b82', '#1f2056']);
  mirrored(pen, { x: 780, y: water + 2, size: 0.78, flat: 0.66, alpha: 0.75 });
  ripples(pen, [water + 4, height], 9);
  if (isThere)
    withSavedPen(pen, () => {
      pen.translate(780, water);
      pen.scale(0.78, 0.78);
      pen.translate(-1160, -526);
      steamer(pen);
    });
  giveColour(pen, 'harbour');
  return pen.canvas;
}
