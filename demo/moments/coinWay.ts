/** A story board about a coin: it is taken from a violin case, falls into an old man's hand, and the ship leaves. */
import { blurred, clipped, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { backHairs, drawBackHead } from './backs';
import { cloth } from '../figures/cloth';
import { heroes } from '../figures/people';
import { cloths, skins } from '../figures/tones';
import { drawHandAbove, handPoses, palmLines } from './hands';
import { dark, height, speedLines, strip, width } from './ink';
import { sleeve } from './sleeve';

/**
 * Tells a short story in three upright strips, each made by handing two drawing callbacks and a
 * closing number to `strip`. The first callback paints the scene from back to front, and the
 * second adds speed lines, streaks or a beam of light. The first two strips share this coin, drawn
 * as a flattened disc over a darker one that gives it thickness, while the third uses the ship and
 * shelves below. Random placement is seeded, so the strips come out the same each time.
 */
function coin(pen: Pen, [x, y]: Point, radius: number, turn = 0): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    pen.rotate(turn);
    pen.scale(1, 0.72);
    pen.fillStyle = '#6a6590';
    pen.fill(circle(0, radius * 0.16, radius));
    pen.fillStyle = gradient(pen, [-radius, -radius], [radius, radius], ['#ffffff', '#d9d4ea', '#8f8ab0']);
    pen.fill(circle(0, 0, radius));
    pen.strokeStyle = dark;
    pen.lineWidth = Math.max(1.5, radius * 0.08);
    pen.stroke(circle(0, 0, radius));
    pen.stroke(circle(0, 0, radius * 0.78));
    inkLine(
      pen,
      [
        [-radius * 0.1, radius * 0.36],
        [-radius * 0.1, -radius * 0.4],
        [radius * 0.3, -radius * 0.2],
      ],
      radius * 0.12,
      dark,
    );
    pen.fillStyle = dark;
    pen.fill(ellipse(-radius * 0.24, radius * 0.36, radius * 0.18, radius * 0.13));
  });
}

/** A hand takes a coin from the open violin case. */
export const caseStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#8c87ae', '#3a3664', '#211e44']);
      pen.fillRect(0, 0, width, height);
      const shell = blob([
        '60,120 120,20 300,10 370,110',
        '370,110 404,210 330,300 340,400',
        '340,400 420,520 380,680 220,700',
        '220,700 40,700 10,540 80,410',
        '80,410 110,300 20,230 60,120',
      ]);
      const lining = blob([
        '96,140 140,62 284,54 336,130',
        '336,130 362,210 296,296 304,404',
        '304,404 376,520 344,640 218,656',
        '218,656 76,656 52,530 118,412',
        '118,412 144,300 62,226 96,140',
      ]);
      pen.fillStyle = '#17153a';
      pen.fill(shell);
      pen.strokeStyle = '#ffffff';
      pen.lineWidth = 5;
      pen.stroke(shell);
      pen.fillStyle = roundGradient(pen, [200, 330], 380, ['#f4f0ff', '#a49fc6', '#5a5586']);
      pen.fill(lining);
      pen.strokeStyle = dark;
      pen.lineWidth = 4;
      pen.stroke(lining);
      const random = seededRandom(12);
      // The scattered coins may start close to the edge of the lining; the clip cuts off whatever
      // would stick out over the case.
      clipped(pen, lining, () => {
        // The larger heap fills the lower part of the case, with centres from 440 to 650 and radii
        // from 20 to 27. The loop after it strews five smaller ones in the upper part.
        for (let i = 0; i < 16; i++) coin(pen, [90 + random() * 250, 440 + random() * 210], 20 + random() * 7, random() - 0.5);
        for (let i = 0; i < 5; i++) coin(pen, [110 + random() * 200, 110 + random() * 160], 18 + random() * 6, random() - 0.5);
      });
      // Drawn after the heap and outside the clip, so this larger coin lies whole on top. The
      // speed lines aim at 180,450, close to its middle; move both together.
      coin(pen, [176, 458], 38, -0.2);
      withSavedPen(pen, () => {
        pen.translate(300, 196);
        // At a turn of 0 the fingers point up, so half a turn makes the hand reach down into the
        // case, and the extra 0.36 slants it.
        pen.rotate(Math.PI + 0.36);
        pen.scale(1.38, 1.38);
        drawHandAbove(pen, handPoses.holding, skins.fair, 0.86);
        sleeve(pen, cloths.white, cloths.wine, 0.86);
      });
    },
    pen => speedLines(pen, { to: [180, 450], free: 330, count: 90, seed: 5 }),
    1.35,
  );

/** The coin falls into an old man's hand. */
export const palmStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#25224a', '#8f8ab4', '#ffffff', '#6d6894']);
      pen.fillRect(0, 0, width, height);
      glow(pen, [210, 300], 250, '#ffffff', 0.9);
      withSavedPen(pen, () => {
        // The wrist is placed low because the fingers reach about 200 units up: 610 - 200 * 1.9 =
        // 230, close to where the opaque coin hangs.
        pen.translate(236, 610);
        pen.rotate(-0.14);
        pen.scale(1.9, 1.9);
        drawHandAbove(pen, handPoses.palm, skins.tan, 1.1);
        for (const line of palmLines) inkLine(pen, line, 2.6, faded(dark, 0.7), { end: 1 });
        sleeve(pen, cloths.sand, cloths.ink, 1.16);
      });
      // Three faint copies, stronger the lower they are, form the trail of the fall. The solid
      // coin follows last and is the largest.
      for (const [y, alpha] of [
        [40, 0.16],
        [96, 0.3],
        [156, 0.5],
      ] as const)
        withSavedPen(pen, () => {
          // Set inside the saved pen, so the solid coin drawn afterwards is opaque again.
          pen.globalAlpha = alpha;
          coin(pen, [214, y], 44, 0.5);
        });
      coin(pen, [216, 236], 52, 0.3);
    },
    pen => {
      const random = seededRandom(9);
      for (let i = 0; i < 34; i++) {
        // A streak starts in the top 250 and runs straight down for 90 to 250, which keeps the
        // lines parallel to the fall.
        const [x, y] = [30 + random() * 360, random() * 250];
        inkLine(
          pen,
          [
            [x, y],
            [x, y + 60],
            [x, y + 90 + random() * 160],
          ],
          1 + random() * 2.6,
          i % 3 ? faded('#17153a', 0.7) : '#fffaf0',
        );
      }
    },
    1.35,
  );

/** The leaving ship, seen through the door of a shop. */
export const shopStrip = (): Picture =>
  strip(
    pen => {
      pen.fillStyle = gradient(pen, [0, 0], [0, 470], ['#5d588a', '#cfcbe4', '#ffffff']);
      pen.fillRect(0, 0, width, height);
      glow(pen, [262, 170], 150, '#ffffff', 1);
      pen.fillStyle = '#ffffff';
      pen.fill(circle(262, 170, 40));
      pen.fillStyle = gradient(pen, [0, 430], [0, height], ['#b5b0d0', '#3c386a']);
      // Starts at the horizon and covers the lower end of the sky, whose gradient runs on to 470
      // so that no seam shows. The excess height falls off the canvas.
      pen.fillRect(0, 430, width, height);
      ship(pen, [258, 424], 0.92);
      // The remainders by 5 and by 4 repeat together after 20 rows, so none of these 16 glints has
      // the same shape as another.
      for (let i = 0; i < 16; i++)
        inkLine(
          pen,
          [
            [150 + (i % 5) * 36, 446 + i * 9],
            [190 + (i % 4) * 40, 445 + i * 9],
            [240 + (i % 5) * 30, 447 + i * 9],
          ],
          2.4,
          '#ffffff',
        );
      // The dark walls come after the view and leave a doorway from 96 to 344 across and 96 to 640
      // down. Sea and ship can therefore be painted without care for their edges.
      pen.fillStyle = '#100e28';
      pen.fill(polygon('0,0 420,0 420,96 0,96'));
      pen.fillRect(0, 0, 96, height);
      pen.fillRect(344, 0, 100, height);
      pen.fillRect(0, 640, width, 100);
      shelves(pen);
      withSavedPen(pen, () => {
        pen.translate(176, 318);
        pen.scale(0.86, 0.86);
        const coat = blob(['-62,118 -30,98 30,98 62,118', '62,118 78,240 84,420', '84,420 0,432 -84,420', '-84,420 -78,240 -62,118']);
        cloth(pen, coat, cloths.ink, { from: 90, to: 420, line: 4.4 });
        withSavedPen(pen, () => {
          // This scale multiplies the one around it, so the head is drawn at 0.86 * 0.5 = 0.43 of
          // its own units. It follows the coat and covers the collar.
          pen.scale(0.5, 0.5);
          drawBackHead(pen, heroes[3], backHairs.short, true);
        });
      });
    },
    pen => {
      blurred(pen, 1, () => {
        pen.fillStyle = faded('#ffdca6', 0.16);
        // The beam is as wide as the doorway at its top and spreads towards the floor.
        pen.fill(polygon('96,96 344,96 400,720 20,720'));
      });
    },
    1.3,
  );

function ship(pen: Pen, at: Point, size: number): void {
  withSavedPen(pen, () => {
    // 0,0 lies on the bottom line of the hull, so `at` says where the ship meets the water.
    pen.translate(...at);
    pen.scale(size, size);
    pen.fillStyle = '#2a2750';
    pen.fill(blob(['-96,-34 0,-26 100,-40', '100,-40 84,0', '84,0 -78,0', '-78,0 -96,-34']));
    pen.fillRect(-60, -62, 116, 30);
    pen.fillRect(-38, -84, 76, 24);
    pen.fillStyle = '#4b4678';
    pen.fill(polygon('-20,-84 -16,-126 6,-126 4,-84'));
    pen.fill(polygon('16,-84 20,-118 38,-118 36,-84'));
    pen.fillStyle = '#ffffff';
    for (let i = 0; i < 8; i++) pen.fill(circle(-48 + i * 13, -47, 3.4));
    for (let i = 0; i < 5; i++) pen.fillRect(-30 + i * 13, -76, 7, 7);
    pen.fillStyle = faded('#3a3664', 0.55);
    // The puffs start above the left funnel and grow from 13 to 26 as they drift left, which
    // suggests a ship moving to the right.
    for (const [x, y, radius] of [
      [-10, -140, 13],
      [-30, -158, 18],
      [-58, -172, 23],
      [-92, -180, 26],
    ] as const)
      pen.fill(circle(x, y, radius));
  });
}

function shelves(pen: Pen): void {
  pen.strokeStyle = '#8f8ab4';
  pen.lineWidth = 3;
  // Traces the doorway that shopStrip leaves open, so its numbers must match the walls there.
  pen.stroke(polygon('96,96 344,96 344,640 96,640'));
  for (const x of [8, 358])
    for (const y of [170, 280, 390, 500, 610]) {
      pen.fillStyle = '#8f8ab4';
      pen.fillRect(x, y, 74, 4);
      // The top is raised by as much as the height grows, so the goods stand on their board. The
      // remainder varies them without a random source: on the shelf at 170 the heights are 28, 35,
      // 28 and 35.
      for (let i = 0; i < 4; i++) pen.fillRect(x + 4 + i * 17, y - 26 - ((i * 7 + y) % 14), 12, 26 + ((i * 7 + y) % 14));
    }
}
