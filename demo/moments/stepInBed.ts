/** A stone step with a missing corner lies in a bed of the cellar, tucked in and with its head on the pillow. */
import { clipped, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, ribbon, roundRect } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { cloth } from '../figures/cloth';
import { solid } from '../figures/props';
import { cloths, type Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';

const iron: Tones = { light: '#ffffff', base: '#d6d2e6', dark: '#8d88ac', line: '#55507a' };
const stone: Tones = { light: '#d9d6de', base: '#a09cac', dark: '#625e74', line: '#3a374c' };
const blanket: Tones = { light: '#d8ecee', base: '#8fbac6', dark: '#56808f', line: '#33525e' };

function bedstead(pen: Pen): void {
  // Each hoop is 800 high, so its lower end is at y 890 or 1030, below the picture, and only the
  // arch and the two posts are seen.
  for (const [x, top] of [
    [250, 90],
    [1450, 230],
  ] as const) {
    pen.lineWidth = 25;
    pen.strokeStyle = iron.line;
    const hoop = roundRect(x - 60, top, 120, 800, 50);
    pen.stroke(hoop);
    // The narrower second stroke leaves 3 of the dark line on either side, (25 - 19) / 2.
    pen.lineWidth = 19;
    pen.strokeStyle = gradient(pen, [x - 70, 0], [x + 70, 0], [iron.light, iron.base, iron.dark]);
    pen.stroke(hoop);
    inkLine(pen, `${x},${top + 10} ${x},720`, 12, iron.dark, { start: 1, end: 1 });
  }
}

/** Draws the end of the step that looks out of the blanket: its upper side, worn hollow, and its front. One corner is broken off. */
function step(pen: Pen): void {
  // The three faces share corners such as 482,316 and 1100,330. A shared corner has to be moved in
  // each form that uses it, or a gap opens between the faces.
  const top = blob(['392,204 700,208 1100,222', '1100,222 1100,330', '1100,330 800,324 482,316', '482,316 392,204']);
  const front = polygon('482,316 1100,330 1100,452 482,440');
  const end = polygon('392,204 482,316 482,440 392,326');
  // This patch surrounds the corner at 482,316, where the three faces meet, so it must be painted
  // after them to make the corner look broken away.
  const broken = polygon('610,320 566,300 540,298 480,268 434,254 446,300 462,330 466,362 482,404 530,376 556,348');
  const span = [
    [380, 200],
    [760, 340],
  ] as const;
  // The faces differ by shifting the same tones: the top keeps them, the end loses its lightest,
  // and the front moves one tone darker in both light and base.
  solid(pen, front, { ...stone, light: stone.base, base: stone.dark }, span);
  solid(pen, top, stone, span);
  solid(pen, end, { ...stone, light: stone.base }, span);
  solid(pen, broken, { ...stone, light: '#dcd6dc', base: '#c0bac4' }, [
    [434, 254],
    [540, 400],
  ]);
  for (const crack of ['470,286 496,306 486,340 500,362', '520,302 530,322 516,340']) inkLine(pen, crack, 3.4, faded(stone.line, 0.4));
  // The hollow that many feet have worn.
  layer(pen, { blur: 9 }, own => {
    own.fillStyle = faded(stone.dark, 0.5);
    own.fill(ellipse(760, 262, 190, 24, 0.02));
  });
  // One generator runs on through the three faces, so their speckles differ, yet stay the same on
  // each call.
  const random = seededRandom(13);
  for (const form of [top, front, end])
    clipped(pen, form, () => {
      for (let i = 0; i < 190; i++) {
        pen.fillStyle = faded(i % 2 ? '#ffffff' : stone.line, 0.12 + random() * 0.2);
        // Dots fall between x 370 and 790 and are clipped to the face. Further right the blanket
        // covers the stone, so no dots are spent there.
        pen.fill(circle(370 + random() * 420, 200 + random() * 250, 0.8 + random() * 2.6));
      }
    });
  // The light follows the upper edge of the front and starts at x 616, just past the broken patch,
  // which ends at 610.
  inkLine(pen, '616,319 680,321 760,324', 4, faded('#ffffff', 0.5));
}

export function stepInBed(pen: Pen): void {
  pen.drawImage(outOfFocus(scene('cellar_night_clear')!(), 8), 0, 0);
  pen.fillStyle = faded('#1d1a40', 0.34);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [560, 60], 700, '#ffdca6', 0.6);
  // The whole bed is one layer, so the halo belongs to its common outline and not to the single
  // pieces. Inside, the order runs from the frame up to the folded sheet.
  layer(pen, { halo: { color: faded('#0b0a20', 0.6), blur: 30 } }, own => {
    bedstead(own);
    // The mattress with its sheet.
    cloth(
      own,
      blob(['196,396 700,404 1480,420', '1480,420 1492,500 1480,600', '1480,600 196,590', '196,590 184,490 196,396']),
      cloths.white,
      { from: 380, to: 640 },
    );
    // The pillow spans x 204 to 652 and the stone starts at 392, so painting the pillow first lets
    // the stone rest on it.
    cloth(
      own,
      blob([
        '212,206 320,186 460,180 640,206',
        '640,206 622,300 628,380 652,470',
        '652,470 500,484 340,488 204,472',
        '204,472 222,390 224,300 212,206',
      ]),
      cloths.cream,
      {
        from: 180,
        to: 500,
        folds: [
          ['226,226 290,262 370,276', 20, 0.6],
          ['220,456 290,410 400,400', 20, 0.6],
          ['250,350 320,356 396,340', 14, 0.5],
          ['600,470 560,452 500,446', 14, 0.5],
        ],
      },
    );
    // Has to precede the blanket, which hides the right end of the stone at x 1100.
    step(own);
    // The blanket follows the edge of the stone, and is folded back at its neck.
    cloth(
      own,
      blob([
        '716,188 900,180 1200,196 1440,250',
        '1440,250 1500,330 1508,470 1490,640',
        '1490,640 1100,668 660,640',
        '660,640 676,560 690,470 700,330 716,188',
      ]),
      blanket,
      {
        from: 180,
        to: 680,
        folds: [
          ['760,330 1000,346 1300,350', 30, 0.55],
          ['820,470 860,560 840,640', 26, 0.5],
          ['1040,460 1090,560 1080,650', 26, 0.5],
          ['1290,440 1330,540 1330,640', 26, 0.5],
        ],
      },
    );
    own.fillStyle = faded('#ffffff', 0.4);
    // The sine makes the strip of light taper: its width value is 0 at both ends and 7 in the
    // middle, at t = 0.5.
    own.fill(ribbon('770,206 1000,202 1240,226 1400,266', t => 7 * Math.sin(Math.PI * t)));
    // The folded sheet spans x 640 to 790 and covers the blanket's left border, which lies between
    // 660 and 716, so it is painted last.
    cloth(
      own,
      blob(['690,180 740,172 790,184', '790,184 778,330 764,470 744,650', '744,650 690,656 640,640', '640,640 660,470 672,330 690,180']),
      cloths.white,
      { from: 170, to: 680, folds: [['772,330 730,350 690,346', 14, 0.5]] },
    );
  });
}
