/** The background of the draw screen when a rare card is turned: a white hall and a clock of light. */
import { blurred, newPen, picture, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, inkLine, polygon, ribbon, shape, smooth, spark, type Path2D, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { bloom, lay, layer, sheet } from '../draw/layers';
import { gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';

const [width, height] = [1560, 720];
const middle: Point = [780, 360];

export function whiteHall(): Picture {
  const pen = newPen(width, height);
  hall(pen);
  rays(pen, 40, 900, 0.5);
  pen.fillStyle = roundGradient(pen, middle, 760, [faded('#ffffff', 0.95), [0.35, faded('#fffaf2', 0.7)], faded('#ffffff', 0)]);
  pen.fillRect(0, 0, width, height);
  lay(pen, sheet(pen, clock), { alpha: 0.75 });
  lay(
    pen,
    sheet(pen, own => ribbonsOfLight(own, false)),
  );
  bloom(pen, 20, 0.16, 1.9);
  return pen.canvas;
}

/** Bands of light over the foot of the card. The picture's upper left corner is at 310, 380 of the stage. */
export const lightBands = (): Picture =>
  picture(940, 290, pen => {
    pen.translate(-310, -380);
    ribbonsOfLight(pen, true);
  });

/** Draws arches behind each other, paler with the distance. */
function hall(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#cfc5ee', '#f3eefc', '#e0d7f4']);
  pen.fillRect(0, 0, width, height);
  const arch = (t: number): Path2D => {
    const [half, top, foot] = [900 * t, middle[1] - 20 - 520 * t, middle[1] + 120 + 380 * t];
    return shape(
      `M ${780 - half},${foot} L ${780 - half},${top + half * 0.42} C ${780 - half},${top - half * 0.1} ${780 + half},${top - half * 0.1} ${780 + half},${top + half * 0.42} L ${780 + half},${foot} Z`,
    );
  };
  for (let i = 0; i < 9; i++) {
    const t = 0.94 * 0.77 ** i;
    const pale = i / 8;
    pen.fillStyle = gradient(
      pen,
      [780 - 900 * t, 0],
      [780 + 900 * t, 0],
      [mix('#dcd3f3', '#ffffff', pale), [0.5, mix('#fbf8ff', '#ffffff', pale)], mix('#cdc1ea', '#fffaf6', pale)],
    );
    pen.fill(arch(t));
    pen.strokeStyle = faded(mix('#a08fd0', '#e8c68e', 0.4), 0.75 * (1 - pale * 0.7));
    pen.lineWidth = 7 * t + 0.6;
    pen.stroke(arch(t));
    pen.strokeStyle = faded('#ffffff', 0.9);
    pen.lineWidth = 3 * t + 0.4;
    pen.stroke(arch(t * 0.985));
  }
  // the reflection on the polished floor
  const floor = 548;
  const mirror = sheet(pen, own => {
    own.translate(0, 2 * floor);
    own.scale(1, -1);
    own.drawImage(pen.canvas, 0, 0, width, height);
  });
  withSavedPen(pen, () => {
    pen.beginPath();
    pen.rect(0, floor, width, height - floor);
    pen.clip();
    lay(pen, mirror, { blur: 5 });
    pen.fillStyle = gradient(pen, [0, floor], [0, height], [faded('#ffffff', 0.6), faded('#c9bcec', 0.5), faded('#9c8fd0', 0.6)]);
    pen.fillRect(0, floor, width, height - floor);
    pen.strokeStyle = faded('#9d8fd2', 0.3);
    pen.lineWidth = 1.4;
    for (let i = -14; i <= 14; i++)
      pen.stroke(
        polygon([
          [780 + i * 70, floor],
          [780 + i * 330, height],
        ]),
      );
    for (const y of [560, 580, 612, 660])
      pen.stroke(
        polygon([
          [0, y],
          [width, y],
        ]),
      );
  });
}

function rays(pen: Pen, count: number, reach: number, strength: number): void {
  const random = seededRandom(12);
  layer(pen, { blur: 5 }, pen => {
    for (let i = 0; i < count; i++) {
      const angle = random() * Math.PI * 2;
      const half = 0.01 + random() * 0.045;
      const far = reach * (0.6 + random() * 0.5);
      const end = (turned: number): Point => [middle[0] + Math.cos(turned) * far, middle[1] + Math.sin(turned) * far];
      pen.fillStyle = roundGradient(pen, middle, far, [
        faded('#ffffff', strength),
        [0.5, faded(i % 3 ? '#fff6e2' : '#ffdcec', strength * 0.7)],
        [1, faded('#ffffff', 0)],
      ]);
      pen.fill(polygon([middle, end(angle - half), end(angle + half)]));
    }
  });
}

function clock(pen: Pen): void {
  const [x, y] = middle;
  const line = gradient(pen, [x - 330, y - 330], [x + 330, y + 330], ['#f7dca0', '#c98f58', '#ffeec4', '#b9805a', '#f4d79c']);
  pen.strokeStyle = line;
  for (const [radius, thick] of [
    [330, 4],
    [318, 1.2],
    [262, 1.2],
    [254, 2.4],
    [190, 1],
  ] as const) {
    pen.lineWidth = thick;
    pen.stroke(circle(x, y, radius));
  }
  pen.fillStyle = line;
  pen.font = `40px ${fonts.serifBold}`;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  ['XII', 'I', 'II', 'III', 'IV', 'V', 'VI', 'VII', 'VIII', 'IX', 'X', 'XI'].forEach((hour, i) =>
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.rotate((i * Math.PI) / 6 - 0.2);
      pen.fillText(hour, 0, -290);
    }),
  );
  for (let i = 0; i < 120; i++) {
    const angle = (i * Math.PI) / 60;
    const from = i % 5 ? 322 : 308;
    inkLine(
      pen,
      [
        [x + Math.cos(angle) * from, y + Math.sin(angle) * from],
        [x + Math.cos(angle) * 330, y + Math.sin(angle) * 330],
      ],
      i % 5 ? 1.2 : 3,
      '#c9955c',
      { start: 1, end: 1 },
    );
  }
  for (let i = 0; i < 12; i++) {
    const angle = (i * Math.PI) / 6 + 0.06;
    pen.fillStyle = line;
    pen.fill(spark(x + Math.cos(angle) * 330, y + Math.sin(angle) * 330, i % 3 ? 12 : 22));
  }
}

/** Draws bands of light that wind round the card: their front half, or the half behind the card. */
function ribbonsOfLight(pen: Pen, front: boolean): void {
  for (const [lift, wide, tilt, color] of [
    [96, 400, -0.12, '#ffc9de'],
    [150, 440, 0.1, '#ffe6b4'],
    [176, 330, -0.05, '#d9c8ff'],
  ] as const) {
    const line = Array.from({ length: 15 }, (_, i): Point => {
      const angle = (front ? 0 : Math.PI) + (i / 14) * Math.PI;
      const [u, v] = [Math.cos(angle) * wide, Math.sin(angle) * 62];
      return [middle[0] + u * Math.cos(tilt) - v * Math.sin(tilt), middle[1] + lift + u * Math.sin(tilt) + v * Math.cos(tilt)];
    });
    const band = (half: number): Path2D => ribbon(line, t => half * Math.sin(t * Math.PI) ** 0.7);
    blurred(pen, 7, () => {
      pen.fillStyle = faded(color, 0.75);
      pen.fill(band(9));
    });
    pen.fillStyle = faded('#ffffff', 0.95);
    pen.fill(band(2.2));
    if (!front) continue;
    smooth(line, 5).forEach(([u, v], i) => {
      if (i % 9 !== 4) return;
      pen.fillStyle = '#ffffff';
      pen.fill(spark(u, v, 8 + (i % 4) * 4));
    });
  }
}
