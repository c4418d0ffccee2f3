/** Letters, bills, labels, and what is folded from paper. */
import { clipped, picture, shadowed, turnedAt, withSavedPen, type Pen, type Picture } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, crescent, ellipse, inkLine, paw, pointsOf, polygon, roundRect, shape, type Point } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { stand } from '../../../figures/lit';
import { heroes } from '../../../figures/people';
import { townspeople } from '../../../figures/townspeople';
import { tiles } from '../../../space/paints';
import { write } from '../../recipes/letters';
import { lightOf, scene } from '../scenes';
import { centred, ink, objectShadow, oldYellow, paper, pencil, scissors, scrawl, handwrite } from '../sheets';
import { groundWith, throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/** Draws a boat that is folded from paper. */
function foldedBoat(pen: Pen, tones: readonly string[]): void {
  // Sail and hull are one outline, so they cast one common shadow. The shading that follows is
  // laid on without any.
  shadowed(pen, { ...objectShadow, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-150, -60], [150, 90], tones);
    pen.fill(shape('M -160,0 L -60,4 L 0,-112 L 60,4 L 160,0 L 92,96 L -92,96 Z'));
  });
  pen.fillStyle = faded('#8a7cb0', 0.35);
  // One translucent path darkens the right half of the sail and the hull below the fold. The tones
  // of the paper show through, which lets the same shading serve white, yellow and coloured boats.
  pen.fill(shape('M 0,-112 L 60,4 L 0,8 Z M -160,0 L 0,34 L 160,0 L 92,96 L -92,96 Z'));
  inkLine(pen, '-160,0 0,36 160,0', 3, faded('#6a5a90', 0.6), { start: 1, end: 1 });
}

/** Draws a sheet of paper with some handwritten lines. */
function note(pen: Pen, lines: readonly (readonly [text: string, color?: string])[], high = 150): void {
  // Here high is half the height of the sheet: 150 gives a sheet from -150 to 150. The first line
  // stands 34 below the upper edge and the next ones follow at 42. Nothing is wrapped or shrunk,
  // so the caller must choose a height that holds all lines.
  paper(pen, roundRect(-118, -high, 236, 2 * high, 5));
  lines.forEach(([text, color = pencil], i) =>
    write(pen, text, -92, 34 - high + i * 42, { size: 27, font: fonts.brush, color, align: 'left' }),
  );
}

/** 韩照 laughs and has an undone lace, and the uniform of 秦朔 is too wide. Years in a pocket have rounded the corners. */
const partners = (): Picture =>
  picture(320, 390, pen => {
    // Unlike most drawings here, this one counts from its top left corner, and whoever shows it
    // has to centre it.
    pen.fillStyle = gradient(pen, [0, 0], [320, 390], ['#fff8ea', '#e2d3c4']);
    pen.fill(roundRect(4, 4, 312, 382, 24));
    // The clip keeps room and figures inside the photograph. The white border is 16 wide at the
    // sides and 48 at the bottom (386 - 338).
    clipped(pen, roundRect(20, 20, 280, 318, 8), () => {
      const room = 'station_day_clear';
      // The room must be one that scene knows, as the exclamation mark checks nothing at run time.
      // Drawn from -260 at a width of 780, it shows only its part from 280 to 560 in the window.
      pen.drawImage(scene(room)!(), -260, 0, 780, 360);
      // Both figures take their light from the room behind them, so changing the room changes the
      // light as well.
      const here = { light: lightOf(room, 400), halo: 8, posture: 'standing' } as const;
      stand(pen, townspeople.hanzhao, {
        ...{ ...here, at: [108, 20], scale: 0.208, mood: 'happy' },
        // The undone lace is drawn in the figure's own, much larger units: at a scale of 0.208,
        // 1420 comes to about 295 in the photograph.
        more: own => inkLine(own, '-60,1420 -110,1440 -170,1436', 9, '#fffaf0'),
      });
      // The spread makes a copy, so he is stout in this picture only and the shared figure stays
      // as it is.
      stand(pen, { ...heroes[3], stout: 1.25 }, { ...here, at: [212, 34], scale: 0.2, outfit: 'uniform', mood: 'awkward' });
      // The brown tint of age comes last, over room and figures alike. It is still inside the
      // clip, so the border keeps its own colour.
      pen.fillStyle = faded('#c98a52', 0.16);
      pen.fillRect(0, 0, 320, 390);
    });
  });

/** Draws the receipt for one passenger, whom the cat has delivered. */
function receipt(pen: Pen): void {
  note(pen, [['签　收　单', ink], ['旅客：一名'], ['经手人：'], ['收件人：'], ['　＿＿＿＿']]);
  // The paw is at the height of the third line, 34 - 150 + 2 * 42 = -32, so it stands beside the
  // field for whoever handled the delivery, as a signature.
  pen.fillStyle = faded('#b0506c', 0.85);
  pen.fill(paw(46, -32, 50));
}

/** Draws a fold of paper, lit from the left. */
function facet(pen: Pen, corners: string, tones: readonly [string, string]): void {
  // The first and the third corner set the direction of the gradient, so at least three corners
  // are needed and their order matters. '-14,0 92,50 -118,56' has its first tone at -14,0 and its
  // second at -118,56, so there the light falls from the right.
  const form = polygon(corners);
  const [left, , right] = pointsOf(corners);
  pen.fillStyle = gradient(pen, left!, right!, tones);
  pen.fill(form);
  // The thin outline keeps folds apart that have the same tones, such as the body and the near
  // legs of the pig.
  pen.lineWidth = 1.6;
  pen.strokeStyle = faded('#6a5a90', 0.55);
  pen.stroke(form);
}

/** Draws a dried fish, which does for a pin. */
function driedFish(pen: Pen): void {
  // The fish lies around the origin with its head to the left, so the caller can place and turn it
  // by its middle.
  shadowed(pen, { color: faded('#2a1420', 0.6), blur: 5, down: 4 }, () => {
    pen.fillStyle = gradient(pen, [0, -13], [0, 14], ['#f0e2cc', '#c9a47c', '#8a6248']);
    pen.fill(shape('M -40,0 C -26,-17 8,-17 26,-4 L 46,-15 L 42,0 L 46,15 L 26,4 C 8,17 -26,17 -40,0 Z'));
  });
  // Each bone is a small angle that points to the tail: for -14 it goes from -14,-9 over -9,0 to
  // -14,9.
  for (const x of [-14, -2, 10]) inkLine(pen, `${x},-9 ${x + 5},0 ${x},9`, 2, faded('#5c3a2c', 0.6));
  pen.fillStyle = '#3a2430';
  pen.fill(circle(-29, -2, 2.8));
}

/** Draws a folded animal: a horse, a table, or a pig. */
function foldedPig(pen: Pen): void {
  // Three steps of light, each a pair for facet: planes that face the light, planes turned away,
  // and the far side.
  const [bright, half, dark] = [
    ['#ffffff', '#e6e0f2'],
    ['#e2dcf0', '#c2b8da'],
    ['#b8add2', '#958ab8'],
  ] as const;
  // The order gives the depth. The dark far legs and the tail come first, the body covers where
  // they begin, and the near legs lie over the body.
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 10 }, () => {
    facet(pen, '-92,30 -44,34 -60,128', dark);
    facet(pen, '44,30 92,24 78,128', dark);
    facet(pen, '-150,-36 -128,-50 -120,-22', half);
    facet(pen, '-128,-58 40,-78 108,-20 92,50 -118,56', bright);
    facet(pen, '-122,40 -66,44 -100,146', bright);
    facet(pen, '12,44 70,40 40,146', bright);
  });
  // This fold and the next share the corners -14,0 and -118,56, so they meet without a gap. If one
  // of these points moves, it has to move in both.
  facet(pen, '-128,-58 -14,0 -118,56', half);
  facet(pen, '-14,0 92,50 -118,56', [half[1], dark[0]]);
  // The head lies over the body, and the ears follow because they have to cover the upper edge of
  // the head.
  facet(pen, '40,-78 128,-70 164,-16 108,34 62,-10', bright);
  facet(pen, '128,-70 164,-16 108,34', half);
  facet(pen, '164,-16 178,10 140,22 108,34', dark);
  facet(pen, '52,-74 66,-124 98,-72', half);
  facet(pen, '84,-72 114,-118 122,-70', bright);
  for (const y of [-40, -22, -4]) inkLine(pen, `-96,${y} -20,${y - 7} 44,${y - 13}`, 2, faded('#4a7a74', 0.3), { start: 1, end: 1 });
}

/**
 * Draws the poster around the origin at full size, 292 by 380. It sets no place or tilt of its
 * own, so it serves both for a single poster and, made smaller, for a whole swarm.
 */
function bandPoster(pen: Pen): void {
  paper(pen, roundRect(-146, -190, 292, 380, 5));
  pen.fillStyle = gradient(pen, [0, -176], [0, 176], ['#3f3f8a', '#8a72bd', '#e59bb4', '#ffd0a0']);
  pen.fillRect(-132, -176, 264, 352);
  pen.fillStyle = '#fff0c8';
  pen.fill(circle(58, -96, 44));
  write(pen, '猫与晚风', 0, 6, { size: 62, font: fonts.brush, color: '#ffffff' });
  pen.fillStyle = '#2c2454';
  // The silhouette of a cat from behind, with its ears at -94,64 and -48,64. It sits on the lower
  // edge of the printed field, at 176.
  pen.fill(polygon('-96,176 -106,130 -92,104 -94,64 -80,80 -62,80 -48,64 -50,104 -36,130 -42,176'));
  // The tail starts inside the body and has the same colour, so no joint is seen.
  inkLine(pen, '-42,168 0,168 10,140 2,122', 11, '#2c2454', { start: 1, end: 0.7 });
  // Three strokes of wind, each bent upwards in its middle. The first goes from 20 over 68 to 116
  // and so stays within the printed field, which ends at 132.
  for (const [y, long] of [
    [70, 96],
    [96, 74],
    [122, 88],
  ] as const)
    inkLine(pen, `20,${y} ${20 + long / 2},${y - 9} ${20 + long},${y + 3}`, 6, faded('#ffffff', 0.85));
}

/** Draws a cassette with a handwritten label. */
const cassette = (pen: Pen, label: string): void =>
  turnedAt(pen, [0, 0], -5, () => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-160, -100], [160, 100], ['#5d588f', '#38345f', '#25224a']);
      pen.fill(roundRect(-164, -104, 328, 208, 14));
    });
    pen.fillStyle = gradient(pen, [0, -90], [0, 40], ['#fffaf0', '#efe0d4']);
    pen.fill(roundRect(-146, -90, 292, 134, 7));
    pen.fillStyle = '#d8607c';
    pen.fillRect(-146, -46, 292, 7);
    write(pen, label, 0, -66, { size: 36, font: fonts.brush, color: ink });
    // The window is laid over the lower part of the label, so the name has to stay above it.
    pen.fillStyle = '#2a2750';
    pen.fill(roundRect(-90, -28, 180, 54, 27));
    for (const x of [-60, 60]) {
      pen.fillStyle = '#f4efff';
      pen.fill(circle(x, -1, 19));
      pen.fillStyle = '#2a2750';
      // Six teeth in a ring, as 1.047 is about a sixth of a full turn in radians. They reach 13 +
      // 3.4 = 16.4 from the middle, which leaves a pale rim on the reel of 19.
      for (let i = 0; i < 6; i++) pen.fill(circle(x + Math.cos(i * 1.047) * 13, -1 + Math.sin(i * 1.047) * 13, 3.4));
    }
  });

/**
 * Draws the roofs on which 陆小川 has sung. The last pin was one too few, so a dried fish does for it, until the cat has eaten it and
 * pressed its paw on the middle.
 */
const roofMap = (pen: Pen, pressed = false): void =>
  turnedAt(pen, [0, 0], -2, () => {
    // One outline serves for both the paper and the clip. The streets run on to 210 and need the
    // clip, as the sheet ends at 196.
    const sheet = roundRect(-196, -196, 392, 392, 4);
    paper(pen, sheet, ['#fbf3dc', '#ecdcb8', '#ccb08c']);
    clipped(pen, sheet, () => {
      // A brown stroke of 27 under a pale one of 22 leaves an edge of 2.5 on either side. Each
      // street gets both strokes before the next one starts, so the later streets cross over the
      // earlier ones.
      for (const street of [
        '-210,-72 -60,-84 80,-62 210,-80',
        '-210,78 -40,66 90,84 210,70',
        '-78,-210 -66,-60 -84,70 -70,210',
        '74,-210 84,-70 68,80 80,210',
      ])
        for (const [width, color] of [
          [27, '#c9ae8c'],
          [22, '#fff8e8'],
        ] as const)
          inkLine(pen, street, width, color, { start: 1, end: 1 });
      // The fixed seed gives the same roofs at each drawing, with the fish as well as with the
      // paw. Each house takes four numbers in turn: colour, two shifts and tilt. One more call in
      // the loop would change the houses after it.
      const random = seededRandom(15);
      for (const x of [-166, -122, -44, -2, 40, 120, 164])
        for (const y of [-164, -122, -42, 0, 42, 120, 164]) {
          const tones = [
            ['#e8a89a', '#c47a78'],
            ['#a8b4dc', '#7884b8'],
            ['#b8d0b0', '#88a88c'],
          ][Math.floor(random() * 3)]!;
          // A house moves by less than 6 to the right and down and leans by up to 4 degrees, so
          // the rows don't look ruled.
          turnedAt(pen, [x + random() * 6, y + random() * 6], random() * 8 - 4, () => {
            // The shadow has the size of the roof and lies 2 to the right and 3 lower. The two
            // halves of the roof meet at 0, which makes the ridge.
            pen.fillStyle = faded('#5a3a3c', 0.3);
            pen.fillRect(-14, -11, 32, 28);
            pen.fillStyle = tones[0]!;
            pen.fillRect(-16, -14, 32, 14);
            pen.fillStyle = tones[1]!;
            pen.fillRect(-16, 0, 32, 14);
          });
        }
    });
    // Twelve points around the middle, at distances of 132, 141 and 150 in turn. Taking 2 from the
    // index puts the last one at the top: for 11 the angle is 9/12 of a turn and the distance 150,
    // so it lies at 0,-150.
    const pins = Array.from({ length: 12 }, (_, i): Point => {
      const angle = ((i - 2) / 12) * 2 * Math.PI;
      const away = 132 + (i % 3) * 9;
      return [Math.cos(angle) * away, Math.sin(angle) * away];
    });
    // The thread goes from pin to pin and sags by 3 halfway. The remainder leads from the last
    // point back to the first and closes the ring. It is drawn before the pins, which cover its
    // corners.
    pins.forEach(([x, y], i) => {
      const [nextX, nextY] = pins[(i + 1) % 12]!;
      inkLine(pen, `${x},${y} ${(x + nextX) / 2},${(y + nextY) / 2 + 3} ${nextX},${nextY}`, 3.6, '#c92a48', { start: 1, end: 1 });
    });
    // Only eleven points get a pin. The twelfth is left for the fish, or stays bare once the paw
    // is there.
    for (const [x, y] of pins.slice(0, 11)) {
      pen.fillStyle = faded('#2a1420', 0.45);
      pen.fill(ellipse(x + 6, y + 9, 11, 6, 0.6));
      // The bright spot is up to the left and the shadow down to the right, so both agree on where
      // the light comes from.
      pen.fillStyle = roundGradient(pen, [x - 4, y - 5], 16, ['#ffe0e4', '#e8506c', '#9c1c40']);
      pen.fill(circle(x, y, 11));
    }
    // The map without the paw ends here, with the fish on the free point at the top.
    if (!pressed) return turnedAt(pen, pins[11]!, -24, () => driedFish(pen));
    pen.fillStyle = faded('#5c3a4c', 0.8);
    pen.fill(paw(0, 4, 48));
  });

/** Draws the form for a lamp whose use nobody could name. Its last field was rubbed out many times. */
const lampForm = (pen: Pen, use?: string): void =>
  turnedAt(pen, [0, 0], -3, () => {
    paper(pen, roundRect(-172, -164, 344, 328, 4));
    write(pen, '线路改造登记', 0, -122, { size: 34, font: fonts.serifBold, color: ink });
    pen.lineWidth = 2;
    pen.strokeStyle = ink;
    // The two fields share the line at -24, where the first ends and the second begins. The text
    // at -55 is in the middle of the first: -86 + 62 / 2.
    for (const [y, high] of [
      [-86, 62],
      [-24, 150],
    ] as const)
      pen.strokeRect(-146, y, 292, high);
    write(pen, '灯，一盏，二楼窗口', 0, -55, { size: 27, font: fonts.serifBold, color: ink });
    write(pen, '用途', -130, 4, { size: 27, font: fonts.serifBold, color: ink, align: 'left' });
    // The rubbed patch is on both forms and comes before the writing, so a word that is finally
    // entered stands on top of it.
    pen.fillStyle = faded('#b9a49c', 0.35);
    pen.fill(ellipse(24, 56, 106, 52));
    if (use) write(pen, use, 24, 58, { size: 92, font: fonts.brush, color: '#35509c' });
    else
      for (const rub of ['-64,30 10,44 96,28', '-70,52 20,62 104,50', '-58,76 14,84 90,72'])
        inkLine(pen, rub, 9, faded('#fffdf8', 0.75), { start: 0.3, end: 0.3 });
  });

/** A newspaper that somebody holds upside down, before his face. */
function newspaperUpsideDown(pen: Pen): void {
  // The hat comes first, and the newspaper then covers its lower edge. No face is drawn at all,
  // since the paper would hide it.
  const hat = shape('M -78,-84 C -86,-150 -50,-196 0,-196 C 50,-196 86,-150 78,-84 Z');
  pen.fillStyle = gradient(pen, [-80, -190], [80, -90], ['#b84a5c', '#8a2c44', '#5c1c38']);
  pen.fill(hat);
  // Twelve ribs that spread downwards from the crown: the outermost goes from 33 over 62.7 to 66.
  for (let x = -66; x <= 66; x += 12)
    inkLine(pen, `${x * 0.5},-190 ${x * 0.95},-150 ${x},-92`, 3, faded('#3a1028', 0.5), { start: 1, end: 1 });
  paper(pen, polygon('-186,-112 0,-104 186,-112 178,148 0,158 -178,148'), ['#fdfbf4', '#ece6da', '#c9c0c0']);
  // The page is set the right way up and then turned about its middle by 180 degrees. The title at
  // -92 therefore lands at 22 + 92 = 114, near the lower edge of the sheet.
  turnedAt(pen, [0, 22], 180, () => {
    write(pen, '星月早报', 0, -92, { size: 52, font: fonts.serifBold, color: '#2d2a4c' });
    pen.fillStyle = '#2d2a4c';
    pen.fillRect(-160, -60, 320, 4);
    for (let y = -44; y < 120; y += 13) {
      pen.fillStyle = faded('#4a4668', 0.55);
      pen.fillRect(-160, y, 150, 4);
      // The right column has text only under the small crossword, whose last row ends at 58. The
      // first line that passes the test is at 73.
      if (y > 62) pen.fillRect(14, y, 146, 4);
    }
    for (let row = 0; row < 5; row++)
      for (let column = 0; column < 7; column++) {
        // Multiples of 5 run through all seven remainders, so each row of seven has exactly two
        // dark squares. In the first row these are columns 0 and 3.
        pen.fillStyle = (row * 3 + column * 5) % 7 < 2 ? '#2d2a4c' : '#ffffff';
        pen.fillRect(14 + column * 21, -46 + row * 21, 20, 20);
      }
  });
  inkLine(pen, '0,-104 -3,20 0,158', 5, faded('#6a5a70', 0.35), { start: 1, end: 1 });
  for (const side of [-1, 1])
    for (let i = 0; i < 4; i++) {
      // The side mirrors the hand. The fingers reach from 206, outside the page, to 156 on it, and
      // have to be drawn after the paper which they hold.
      const finger = `${side * 206},${-4 + i * 19} ${side * 178},${-6 + i * 19} ${side * 156},${-4 + i * 19}`;
      // A darker stroke of 20 under one of 16 leaves an outline of 2. With a step of 19 from
      // finger to finger, neighbours touch.
      inkLine(pen, finger, 20, '#9a6250', { start: 1, end: 0.9 });
      inkLine(pen, finger, 16, '#e8b49c', { start: 1, end: 0.9 });
    }
}

/** The black squares of the crossword, counted by rows. */
const black: ReadonlySet<number> = new Set([1, 8, 10, 14, 15, 21]);

/** A crossword in which a stamp fills one square. */
const stampedCrossword = (pen: Pen): void =>
  turnedAt(pen, [0, 0], -4, () => {
    paper(pen, roundRect(-176, -176, 352, 352, 3), ['#fdfbf4', '#ece6da', '#c9c0c0']);
    for (let row = 0; row < 5; row++)
      for (let column = 0; column < 5; column++) {
        // The number of a square is its row times 5 plus its column, both from 0: 14 is the last
        // square of the middle row.
        pen.fillStyle = black.has(row * 5 + column) ? '#2d2a4c' : '#ffffff';
        pen.fillRect(-154 + column * 62, -154 + row * 62, 58, 58);
        pen.lineWidth = 1.6;
        pen.strokeStyle = '#2d2a4c';
        pen.strokeRect(-154 + column * 62, -154 + row * 62, 58, 58);
      }
    // The answer fills columns 1 to 4 of the fourth row, right after black square 15. Its first
    // letter is at -154 + 62 + 29 = -63, the middle of its square, and the height of 61 is found
    // likewise.
    Array.from('贼喊捉贼').forEach((letter, i) => write(pen, letter, -63 + i * 62, 61, { size: 42, font: fonts.brush, color: pencil }));
    // The stamp sits on the middle square of the grid, whose centre is at -154 + 2 * 62 + 29 = -1
    // both ways.
    turnedAt(pen, [-1, -1], 9, () => {
      pen.lineWidth = 5;
      pen.strokeStyle = '#3f64b0';
      pen.stroke(roundRect(-28, -28, 56, 56, 6));
      write(pen, '付', 0, -12, { size: 25, font: fonts.serifBold, color: '#3f64b0' });
      write(pen, '讫', 0, 13, { size: 25, font: fonts.serifBold, color: '#3f64b0' });
    });
  });

export default {
  /** The watchman hides behind his newspaper, before the lit window of his booth. */
  newspaper_upside_down: pen =>
    throughLens(pen, () => {
      // A piece of 70 by 70 from the harbour is enlarged to the full 400 by 400. It is drawn
      // before the pen is moved and scaled, so only the watchman becomes smaller.
      pen.drawImage(scene('harbour_dusk_clear')!(), 1010, 438, 70, 70, -200, -200, 400, 400);
      pen.translate(0, 14);
      pen.scale(0.76, 0.76);
      newspaperUpsideDown(pen);
    }),
  stamped_crossword: stampedCrossword,
  // The inner function counts from a corner, so centred must come between it and the turn.
  // Otherwise the photograph would hang by its corner.
  partners: pen => turnedAt(pen, [0, 0], -4, () => centred(pen, partners())),
  paper_moon: pen => turnedAt(pen, [0, 0], -12, () => paper(pen, crescent(8, 0, 88), ['#ffffff', '#f4ecff', '#cdbfe8'])),
  tape_label: pen => cassette(pen, '明天录'),
  tape_seventh: pen => cassette(pen, '第七遍'),
  /** The crossword in the watchman's newspaper. He still lacks one word. */
  crossword: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-164, -186, 328, 372, 3), ['#f6f3f4', '#e6e0e6', '#c9c2d0']);
      write(pen, '星月早报', -146, -154, { size: 30, font: fonts.serifBold, color: ink, align: 'left' });
      write(pen, '填字', 146, -154, { size: 24, font: fonts.serifBold, color: ink, align: 'right' });
      pen.fillStyle = faded(ink, 0.6);
      pen.fillRect(-146, -132, 292, 2);
      // Six rows of six squares: a hash is black, a dot is free, and a question mark belongs to
      // the word that is still lacking and is tinted yellow. Six times 45 makes 270, so the grid
      // runs from -135 to 135.
      const rows = ['.#...#', '...#..', '#.#...', '..???#', '.#.#..', '...#.#'];
      rows.forEach((row, y) =>
        Array.from(row).forEach((cell, x) => {
          const [left, top] = [-135 + x * 45, -116 + y * 45];
          pen.fillStyle = cell === '#' ? '#3a3560' : cell === '?' ? '#ffe9b0' : '#fffdf8';
          pen.fillRect(left, top, 45, 45);
          pen.lineWidth = 2;
          pen.strokeStyle = '#3a3560';
          pen.strokeRect(left, top, 45, 45);
        }),
      );
      // Column and row count from 0, and -112 and -93 are about the middle of the first square.
      // Nothing compares the letters with the rows above, so whoever changes the grid must see
      // that they still fall on free squares.
      for (const [letter, x, y] of [
        ['潮', 2, 0],
        ['水', 3, 0],
        ['手', 2, 1],
        ['灯', 0, 3],
        ['塔', 0, 4],
      ] as const)
        handwrite(pen, letter, -112 + x * 45, -93 + y * 45, { size: 34, align: 'center' });
    }),
  three_threads: pen => {
    // The tiles come before the scaling and keep their size. Only the plate, the threads and the
    // scissors shrink.
    groundWith(pen, tiles('#a49cc0', 150, { tall: 80 }), () => {});
    pen.scale(0.84, 0.84);
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-140, -80], [140, 90], ['#ffffff', '#eceafa', '#bdb8dc']);
      pen.fill(ellipse(0, 10, 172, 112));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = faded('#8d86c8', 0.6);
    pen.stroke(ellipse(0, 6, 132, 80));
    for (const y of [-28, 0, 28]) inkLine(pen, `-74,${y} -20,${y - 5} 40,${y + 4} 76,${y - 1}`, 4.4, '#1d1b33', { start: 1, end: 1 });
    turnedAt(pen, [128, 96], 38, () => scissors(pen, ['#ffffff', '#c9cfe4', '#8088a8']));
  },
  /** The front of the report, of which 韩照 has written the first five points. */
  report: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      paper(pen, roundRect(-152, -186, 304, 372, 5));
      const lines = [
        '一，灯塔没有灯。',
        '二，丢了灯泡一只。',
        '三，船上每个人都说，',
        '两分钟就回去。',
        '四，灯不亮，',
        '谁也认不得岸。',
        '五，船规。',
      ];
      // A line whose second character is the comma opens a new point and starts at -136. Others
      // continue a point and are indented to -84, such as the fourth.
      lines.forEach((line, i) =>
        write(pen, line, line[1] === '，' ? -136 : -84, -146 + i * 49, { size: 28, font: fonts.brush, color: '#4a62c0', align: 'left' }),
      );
    }),
  /** The same sheet, folded twice. The last lines show through from its back, so they are reversed. */
  report_folded: pen =>
    turnedAt(pen, [0, 0], -6, () => {
      paper(pen, shape('M -148,-92 L 146,-98 L 150,96 L -146,100 Z'));
      // Two faint lines along the lower edge hint at the layers of the folded sheet.
      for (const edge of ['-146,92 0,90 149,88', '-146,84 0,82 149,80'])
        inkLine(pen, edge, 2.4, faded('#6a4a58', 0.4), { start: 1, end: 1 });
      // The mirror turns the writing round, so a line that starts at -124 begins at the right, at
      // 124. The saved pen keeps the mirroring from whatever is drawn later.
      withSavedPen(pen, () => {
        pen.scale(-1, 1);
        for (const [i, letters] of ['41352041', '3024513', '1520340'].entries())
          scrawl(pen, letters, [-124, -52 + i * 46], 36, faded('#4a62c0', 0.42));
      });
    }),
  last_report: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-152, -186, 304, 372, 5));
      // The folds of a sheet of paper that was folded very small.
      for (const fold of ['-152,-62 0,-60 152,-63', '-152,62 0,64 152,61', '-2,-186 0,0 -1,186'])
        inkLine(pen, fold, 2.4, faded('#6a4a58', 0.28), { start: 1, end: 1 });
      // Lines that open a point start further left. From the seventh line on, everything is 8
      // lower, which sets the last point apart: -160 + 6 * 29 + 8 = 22. This gap depends on the
      // index and not on the text, so a line added above needs a new limit.
      [
        '六，搭档秦朔不在现场。',
        '是我安排的。',
        '他锅里还炖着东西。',
        '我请阮女士拦他一下。',
        '手铐挂右边，',
        '是我告诉她的。',
        '七，茶来了。有桂花。',
        '先写到这儿。',
      ].forEach((line, i) =>
        write(pen, line, line.startsWith('六') || line.startsWith('七') ? -136 : -96, -160 + i * 29 + (i > 5 ? 8 : 0), {
          ...{ size: 23, font: fonts.brush, color: '#4a62c0', align: 'left' },
        }),
      );
    }),
  // Inside the arrow, receipt is the function above and not this entry, so nothing calls itself.
  receipt: pen => turnedAt(pen, [0, 0], 4, () => receipt(pen)),
  /** The heroine has signed. One can't read her name, only that its full stop is a small moon. */
  receipt_signed: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      receipt(pen);
      // The blank of the fifth line is at 34 - 150 + 4 * 42 = 52. The signature at 42 and its moon
      // at 50 are set to stand on it, so they have to follow if the lines move.
      scrawl(pen, '413', [-68, 42], 44, ink);
      pen.fillStyle = ink;
      pen.fill(crescent(74, 50, 13));
    }),
  // The lower sheet starts its lines at 34 - 118 = -84, and the fourth ends up at 42, well inside
  // the edge at 118.
  old_programme: pen =>
    turnedAt(pen, [0, 0], -3, () => note(pen, [['老剧院', ink], ['今晚节目：'], ['手风琴独奏'], ['　　陆鸣山', ink]], 118)),
  paper_boat: pen => {
    foldedBoat(pen, ['#ffffff', '#f1e8f4', '#c3b6d8']);
    for (const y of [56, 72]) inkLine(pen, `-70,${y} 0,${y + 4} 64,${y}`, 2.4, faded(ink, 0.4), { start: 1, end: 1 });
  },
  /** A boat that is folded from an old bill. */
  bill_boat: pen => {
    foldedBoat(pen, oldYellow);
    for (const y of [56, 72]) inkLine(pen, `-70,${y} 0,${y + 4} 64,${y}`, 2.4, faded(ink, 0.4), { start: 1, end: 1 });
  },
  /** Three boats, folded from the wrappers of sugar lumps. */
  wrapper_boats: pen => {
    for (const [x, y, tilt, tones] of [
      [-88, -76, -8, ['#fff0f4', '#f7bccb', '#d98aa6']],
      [92, -28, 7, ['#fffbe8', '#f6dc9c', '#d8ad66']],
      [-28, 92, -3, ['#f0fff8', '#b4e2d0', '#7cb8a6']],
    ] as const)
      turnedAt(pen, [x, y], tilt, () => {
        // The scale comes after the move, so the boats shrink in place and the distances between
        // them stay as given.
        pen.scale(0.56, 0.56);
        foldedBoat(pen, tones);
      });
  },
  paper_pig: foldedPig,
  /** The pig's answer to whoever took it for a horse or a table. */
  paper_pig_no_table: pen => {
    foldedPig(pen);
    turnedAt(pen, [-4, 38], -2, () => handwrite(pen, '不是桌子。', 0, 0, { size: 28, color: ink, align: 'center' }));
  },
  paper_pig_5_legs: pen => {
    // The extra leg is drawn before the pig. It starts at 40, and the body, which reaches down to
    // about 50 there, hides its upper end.
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 10 }, () => facet(pen, '-52,40 6,40 -26,148', ['#e2dcf0', '#c2b8da']));
    foldedPig(pen);
  },
  pinned_map: pen => roofMap(pen),
  pinned_map_paw: pen => roofMap(pen, true),
  /** A piece of the plaster from 秦朔's arm, with what the heroine has written on its inner side. */
  plaster: pen => {
    turnedAt(pen, [0, 0], -5, () => {
      paper(pen, shape('M -178,-84 L -120,-96 L 20,-88 L 172,-98 L 184,-20 L 174,88 L 40,80 L -90,94 L -184,82 L -176,10 Z'), [
        '#ffffff',
        '#f0eef4',
        '#cfccdc',
      ]);
      write(pen, '二月初一别来', 0, -26, { size: 46, font: fonts.brush, color: pencil });
      write(pen, '在家等着', -14, 36, { size: 46, font: fonts.brush, color: pencil });
      pen.fillStyle = pencil;
      // A small moon takes the place of the full stop after the second line.
      pen.fill(crescent(96, 48, 9));
    });
  },
  /** The outer side of the plaster: everybody has ordered a dish on it. */
  plaster_orders: pen =>
    turnedAt(pen, [0, 0], 4, () => {
      paper(pen, shape('M -186,-124 L -60,-134 L 60,-122 L 184,-132 L 178,10 L 188,128 L 20,120 L -180,132 L -174,-10 Z'), [
        '#ffffff',
        '#f0eef4',
        '#cfccdc',
      ]);
      // Each order is turned about its own left end, where its text starts, so a new tilt doesn't
      // move its beginning.
      for (const [text, x, y, size, color, tilt] of [
        ['红烧肉。耿', -158, -84, 48, '#c8384c', -4],
        ['丸。', 92, -72, 58, '#3f6f58', 8],
        ['面，糊的。零零一七', -160, 0, 36, '#35509c', 0],
        ['馄饨！', -150, 82, 46, '#b0702c', 5],
        ['炸鱼。', 26, 78, 50, ink, -7],
      ] as const)
        turnedAt(pen, [x, y], tilt, () => write(pen, text, 0, 0, { size, font: fonts.brush, color, align: 'left' }));
    }),
  /** The band's poster. Its third member is the evening wind. */
  band_poster: pen => turnedAt(pen, [0, 0], -4, () => bandPoster(pen)),
  /** The wind carries the posters away. */
  posters_in_wind: pen => {
    // A width below 1 squeezes the poster, as if it were seen from the side. The first is 292 *
    // 0.26 * 0.7, about 53 wide, but 380 * 0.26, about 99 high. Later posters lie over earlier
    // ones.
    for (const [x, y, tilt, size, wide] of [
      [-150, 138, -38, 0.26, 0.7],
      [-60, 84, 24, 0.32, 1],
      [-132, -10, 12, 0.3, 0.8],
      [44, 6, -22, 0.42, 1],
      [150, 96, 40, 0.28, 0.66],
      [-58, -122, -14, 0.3, 1],
      [142, -62, 18, 0.36, 0.84],
      [56, -150, 48, 0.24, 0.7],
    ] as const) {
      // The streak is drawn outside the turn, so all of them point the same way however the
      // posters tumble.
      inkLine(pen, `${x - 84},${y + 46} ${x - 60},${y + 42} ${x - 40},${y + 28}`, 3.4, faded('#ffffff', 0.5));
      turnedAt(pen, [x, y], tilt, () => {
        pen.scale(size * wide, size);
        bandPoster(pen);
      });
    }
  },
  /** The label of a parcel from the ship: no street, no number, and a price that nobody else asks. */
  parcel_label: pen =>
    turnedAt(pen, [0, 0], -3, () => {
      // The brown parcel shows as a border of 24 around the white label.
      paper(pen, roundRect(-190, -146, 380, 292, 8), ['#f0cfa0', '#d8a874', '#a87a58']);
      paper(pen, roundRect(-166, -122, 332, 244, 4));
      for (const [i, line] of ['闻见炸鱼，', '再走一半，绿门。'].entries())
        write(pen, line, -144, -84 + i * 48, { size: 34, font: fonts.brush, color: ink, align: 'left' });
      // Frame and words of the stamp share one turn. Its middle is at 62, so it stays clear of the
      // address, whose second line is at -36.
      turnedAt(pen, [18, 62], -5, () => {
        pen.lineWidth = 5;
        pen.strokeStyle = '#3f64b0';
        pen.stroke(roundRect(-132, -44, 264, 88, 10));
        write(pen, '到　付', 0, -18, { size: 32, font: fonts.serifBold, color: '#3f64b0' });
        write(pen, '真话一句，不找零', 0, 20, { size: 27, font: fonts.serifBold, color: '#3f64b0' });
      });
    }),
  // Without a use the form shows the traces of rubbing, and with one it shows the word in their
  // place.
  form_unused: pen => lampForm(pen),
  form_waiting: pen => lampForm(pen, '等人'),
} satisfies Keepsakes;
