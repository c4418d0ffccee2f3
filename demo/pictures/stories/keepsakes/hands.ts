/** Hands at work, a head of hair that is half cut, and a leg in a splint. */
import { clipped, shadowed, turnedAt, withSavedPen, type Pen } from '../../../draw/canvas';
import { faded, mix } from '../../../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, shape, type Path2D } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { layer, sheet, lay } from '../../../draw/layers';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { heroes, heroines } from '../../../figures/people';
import { cloth } from '../../../figures/cloth';
import { cloths, hairs, skins } from '../../../figures/tones';
import { townspeople } from '../../../figures/townspeople';
import { backHairs, drawBackHead } from '../../../moments/backs';
import { closeHand, drawPalmLines } from '../../../moments/closeUps';
import { drawFinger, drawGrip, handPoses, type HandPose } from '../../../moments/hands';
import { stageKnife } from '../../bedrooms';
import { redString } from '../../../moments/redString';
import { write } from '../../recipes/letters';
import { blueInk, brass, fadingOut, handwrite, paper } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/**
 * Taken by position, so the order of heroes matters here: another order would give the hands in
 * these pictures the skin of somebody else. The third one is used again below as heroes[2].
 */
const [lin, lu, gu, qin] = heroes;

/** The back of the singer's head. The barber has cut one half of his hair. */
function halfCut(pen: Pen): void {
  const { skin } = lu.face;
  // The head is painted on a sheet of its own first, so that lay can put one halo round the whole
  // of it and not round the neck, the ears and the hair one by one.
  const head = sheet(pen, own => {
    // From here on the numbers are in the units of drawBackHead, so that the hand-made cut half
    // fits the half that it draws.
    own.translate(0, -96);
    own.scale(1.34, 1.34);
    const neck = blob(['-46,120 -50,190 -62,216 -150,262', '-150,262 150,262', '150,262 62,216 50,190 46,120']);
    own.fillStyle = gradient(own, [-60, 120], [60, 240], [skin.light, skin.base, skin.dark]);
    own.fill(neck);
    own.lineWidth = 1.6;
    own.strokeStyle = skin.line;
    own.stroke(neck);
    for (const side of [-1, 1]) {
      const ear = blob([`${side * 84},62 ${side * 104},52 ${side * 108},84 ${side * 88},108`, `${side * 88},108 ${side * 84},62`]);
      own.fillStyle = skin.base;
      own.fill(ear);
      // Uses the line width and colour that were set for the neck.
      own.stroke(ear);
    }
    // The cut half: short hair that ends above the neck, in a clean line.
    const short = blob(['-4,-42 56,-40 92,0 92,52', '92,52 86,92 70,116 50,130', '50,130 20,138 -4,138', '-4,138 -4,-42']);
    // The last colours go over into the dark tone of the skin, so that the hair gets thinner
    // towards the neck and doesn't stop at a hard edge.
    own.fillStyle = gradient(
      own,
      [0, -40],
      [60, 150],
      ['#f0bb84', '#cd8a55', [0.7, '#b87848'], [0.95, mix(skin.dark, '#b87848', 0.4)], skin.dark],
    );
    own.fill(short);
    // The hairs are strewn over a plain rectangle, and the clip keeps those parts that lie within
    // the cut form.
    clipped(own, short, () => {
      const random = seededRandom(9);
      for (let i = 0; i < 620; i++) {
        const [x, y] = [random() * 96, -44 + random() * 184];
        // Hairs further from the middle lean further out: at x = 96 a hair of 9 units moves almost
        // 3 to the side, at x = 0 it hangs straight.
        inkLine(own, `${x},${y} ${x + x * 0.03},${y + 9}`, 1.7, faded(i % 3 ? '#8e4d34' : '#ffe2ac', 0.55), { start: 1, steps: 2 });
      }
    });
    own.lineWidth = 1.8;
    own.strokeStyle = '#8e4d34';
    own.stroke(short);
    withSavedPen(own, () => {
      own.beginPath();
      // The rectangle ends at x = 2, so of the whole head only the left half is kept. The short
      // hair already begins at -4; these 6 units of overlap hide the seam. The pen is saved around
      // this because a clip can be taken away only by restoring the pen.
      own.rect(-200, -120, 202, 400);
      own.clip();
      drawBackHead(own, lu, backHairs.short, false);
    });
  });
  throughLens(pen, () => {
    pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#b4d4c0', '#8fb8a8', '#6f9c94']);
    pen.fillRect(-200, -200, 400, 400);
    // The sheet is laid after the background has been filled, and before the cloth, which covers
    // the lower end of the neck.
    lay(pen, head, { halo: { color: faded('#181636', 0.5), blur: 18 } });
    // the barber's cloth, and what has fallen on it
    const sheetOver = blob(['-200,150 -100,112 0,132 100,112 200,150', '200,150 200,220', '200,220 -200,220', '-200,220 -200,150']);
    pen.fillStyle = gradient(pen, [0, 110], [0, 200], ['#ffffff', '#dcd6f2']);
    pen.fill(sheetOver);
    const random = seededRandom(4);
    for (let i = 0; i < 26; i++) {
      // The fallen hair lies between x = 18 and 148, below the half that has been cut.
      const [x, y] = [18 + random() * 130, 140 + random() * 40];
      inkLine(pen, `${x},${y} ${x + 7},${y + 5} ${x + 8},${y + 13}`, 3.4, i % 2 ? '#cd8a55' : '#8e4d34');
    }
  });
}

/** A light bulb on its cord. */
function bulb(pen: Pen): void {
  inkLine(pen, '0,-200 0,-120', 7, '#1a1638', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [-22, 0], [22, 0], brass);
  pen.fill(roundRect(-22, -126, 44, 50, 6));
  // The glow is laid over the cord and the cap, so that they are lit, and the glass is then drawn
  // over the glow and stays bright.
  glow(pen, [0, -10], 230, '#ffb45c', 1);
  pen.fillStyle = roundGradient(pen, [0, 0], 90, ['#ffffff', '#fff2c0', '#ffc46a']);
  // The neck begins at -78, two units inside the cap, which ends at -76. The arc has a radius of
  // 66 round the height 4 and runs through the bottom, so the lowest point of the glass is at 70.
  pen.fill(shape('M -22,-78 C -22,-54 -66,-44 -66,4 A 66,66 0 0 0 66,4 C 66,-44 22,-54 22,-78 Z'));
}

/** Light that shines red through the edges of the fingers. */
function redLight(pen: Pen): void {
  // With source-atop, colour lands only where something has been painted already. On a sheet that
  // holds nothing but the hand, the red stays within its outline although a large rectangle is
  // filled.
  pen.globalCompositeOperation = 'source-atop';
  pen.fillStyle = roundGradient(pen, [0, -126], 150, [
    faded('#ff4a2c', 0.72),
    faded('#ff3a2a', 0.5),
    faded('#8a1c38', 0.3),
    faded('#2a1638', 0.4),
  ]);
  pen.fillRect(-160, -260, 320, 420);
  // Back to normal painting before the lines: they run along the gaps between the fingers, where
  // source-atop would leave out the parts without paint below. It also leaves the pen as it was
  // found.
  pen.globalCompositeOperation = 'source-over';
  for (const gap of ['26,-70 36,-112 40,-150', '6,-72 10,-126 12,-180', '-18,-72 -19,-130 -17,-184']) {
    // A broad orange line with a narrow pale one in it looks like light that is brightest in the
    // middle of the gap.
    inkLine(pen, gap, 7, '#ff7a3c', { start: 0.4 });
    inkLine(pen, gap, 3, '#fff0b8', { start: 0.4 });
  }
}

/** The lid of a piano over its keys. */
function piano(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-190, -190], [160, 110], ['#8a5a5c', '#5c3444', '#3a2038']);
  pen.fillRect(-200, -200, 400, 300);
  for (let i = 0; i < 9; i++)
    inkLine(pen, `-200,${-180 + i * 34} 0,${-172 + i * 34} 200,${-184 + i * 34}`, 2.4, faded('#1f1028', 0.35), { start: 1, end: 1 });
  // A slanting sheen on the lacquer. It has faded to nothing before the slanted edge gets far, so
  // it looks like a reflection and not like a panel.
  pen.fillStyle = gradient(pen, [-190, -190], [0, 60], [faded('#ffe8d8', 0.34), faded('#ffe8d8', 0)]);
  pen.fill(polygon('-200,-200 20,-200 -110,100 -200,100'));
  pen.fillStyle = '#2a1630';
  pen.fillRect(-200, 92, 400, 18);
  // Twelve white keys, 34 apart and 32 wide, which leaves 2 units between them. They begin at -204
  // and reach down to 208, so the outer ends lie beyond the picture.
  for (let x = -204; x < 200; x += 34) {
    pen.fillStyle = gradient(pen, [0, 108], [0, 200], ['#c9c0e0', '#ffffff']);
    pen.fill(roundRect(x, 108, 32, 100, 4));
  }
  // The numbers left out, 2, 6 and 9, are the places where two white keys have no black one
  // between them. This gives the groups of two and three of a real keyboard.
  for (const i of [0, 1, 3, 4, 5, 7, 8, 10, 11]) {
    pen.fillStyle = gradient(pen, [0, 106], [0, 158], ['#1a1430', '#443c66']);
    // The black key is centred on the gap after white key i: for i = 0 it goes from -181 to -161,
    // and the gap lies round -171.
    pen.fill(roundRect(-204 + i * 34 + 23, 106, 20, 50, 3));
  }
}

/** A tuft of wool: many small curls in a form. */
export function wool(pen: Pen, form: Path2D, count: number, [x0, y0, wide, high]: readonly [number, number, number, number]): void {
  // The form is filled first, with the shadow, so that a place which no curl happens to cover
  // still has the colour of wool.
  shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 14, down: 7 }, () => {
    pen.fillStyle = '#e8dccc';
    pen.fill(form);
  });
  // A fixed seed, so a tuft looks the same at each drawing. The places depend on the box too: with
  // another box the same curls are spread differently.
  const random = seededRandom(14);
  clipped(pen, form, () => {
    for (let i = 0; i < count; i++) {
      // The box has to cover the whole form, or a part of it stays without curls. What falls
      // outside the form is clipped away, so a box much larger than the form needs a higher count
      // to look as dense.
      const [x, y, size] = [x0 + random() * wide, y0 + random() * high, 13 + random() * 11];
      pen.fillStyle = roundGradient(pen, [x - size * 0.3, y - size * 0.4], size * 1.3, ['#fffdf6', '#f4e8d8', '#cdb8b0']);
      pen.fill(circle(x, y, size));
    }
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#7a6468';
  // The outline comes after the clip has ended; inside it, the outer half of the line would be cut
  // off.
  pen.stroke(form);
}

function splintedLeg(pen: Pen): void {
  // The leg goes up to -60, further than is seen, because the wool drawn at the end hangs down
  // over its upper end and that of the boards.
  const leg = blob(['-30,-60 -28,20 -24,100 -26,140', '-26,140 26,140', '26,140 24,100 28,20 30,-60', '30,-60 -30,-60']);
  pen.fillStyle = gradient(pen, [-30, 0], [30, 0], ['#8a7078', '#5c4854', '#3a2c40']);
  pen.fill(leg);
  for (const side of [-1, 1]) {
    pen.fillStyle = gradient(pen, [0, 130], [0, 182], ['#4a3c50', '#241a30']);
    // One half of the hoof for each side. Both begin 2 units from the middle, so a cleft stays
    // open between them.
    pen.fill(shape(`M ${side * 2},134 L ${side * 29},134 Q ${side * 42},162 ${side * 37},182 L ${side * 4},182 Z`));
  }
  for (const side of [-1, 1]) {
    // roundRect counts from the left edge, so the side can't simply be multiplied in. The boards
    // go from -52 to -26 and from 26 to 52 and are mirror images all the same.
    const board = roundRect(side < 0 ? -52 : 26, -34, 26, 160, 6);
    shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 8, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [side * 26, 0], [side * 52, 0], ['#ffe2b8', '#e0b07c', '#b07c54']);
      pen.fill(board);
    });
    pen.lineWidth = 1.8;
    pen.strokeStyle = '#6a443a';
    pen.stroke(board);
    for (const x of [34, 43]) inkLine(pen, `${side * x},-26 ${side * (x + 1)},40 ${side * x},118`, 1.5, faded('#8a5a44', 0.6));
  }
  // Five turns of the band. The wide step from 24 to 72 leaves room for the knot, which lies round
  // 48. The strokes go to 56 on both sides, a little over the outer edges of the boards at 52, so
  // the band seems to go round them.
  for (const y of [-8, 8, 24, 72, 88]) {
    inkLine(pen, `-56,${y + 3} 0,${y + 9} 56,${y}`, 14, '#8a2c50', { start: 1, end: 1 });
    inkLine(pen, `-55,${y + 2} 0,${y + 8} 55,${y - 1}`, 10, '#f283ae', { start: 1, end: 1 });
    inkLine(pen, `-50,${y - 1} 0,${y + 5} 50,${y - 4}`, 3, faded('#ffe0ec', 0.8));
  }
  // The knot lies flat: its two ends point to the sides.
  for (const line of ['-4,48 -30,34 -40,52 -6,54', '4,54 30,66 42,48 8,46', '-2,50 -34,62 -56,58', '2,50 34,38 58,42']) {
    // The dark edge and the pink of one end are drawn together before the next end, so that the
    // ends cross over each other visibly.
    inkLine(pen, line, 11, '#8a2c50', { start: 1, end: 1 });
    inkLine(pen, line, 7, '#f283ae', { start: 1, end: 1 });
  }
  // Last of all, so that the wool falls over the tops of the leg and the boards. The box is a
  // little wider than the form, with 130 curls spread over it.
  wool(
    pen,
    blob([
      '-178,-200 -184,-120 -150,-70 -96,-66',
      '-96,-66 -70,-34 -30,-40',
      '-30,-40 0,-26 34,-40',
      '34,-40 76,-34 98,-68',
      '98,-68 150,-70 184,-124 178,-200',
      '178,-200 -178,-200',
    ]),
    130,
    [-190, -200, 380, 180],
  );
}

/** A hand of which only the index finger is stretched. */
const pointing: HandPose = {
  thumb: { line: '-24,-18 -34,-44 -20,-62 4,-66', width: 15, nail: true },
  fingers: [
    { line: '32,-50 36,-74 36,-86 34,-92', width: 11 },
    { line: '14,-56 16,-84 16,-98 15,-104', width: 12 },
    { line: '-7,-58 -7,-88 -7,-102 -7,-108', width: 12.6 },
    { line: '-28,-62 -32,-126 -32,-162 -30,-187', width: 12.4, nail: true },
  ],
};

/** Eleven old ladies lay a finger to their lips. One sees the fingers. */
function elevenFingers(pen: Pen): void {
  const sleeves = [cloths.violet, cloths.cream, cloths.moss, cloths.sky, cloths.wine, cloths.sand];
  fadingOut(pen, own => {
    // The rows hold 3, 4 and 4 hands, which makes eleven. The lower rows are drawn later and cover
    // the sleeves of those above.
    for (const [row, count] of [3, 4, 4].entries())
      for (let i = 0; i < count; i++) {
        // Steps of two through six colours, shifted by three in the next row. The rows take the
        // numbers 0 2 4, then 3 5 1 3, then 0 2 4 0, so no hand has the colour of its neighbour to
        // the side or of the row above.
        const coat = sleeves[(i * 2 + row * 3) % sleeves.length]!;
        // Subtracting half of the count centres a row: three hands stand at x = -74, 8 and 90,
        // four at -115, -33, 49 and 131. The same value times 5 turns the outer hands outwards
        // like a fan.
        closeHand(own, {
          ...{ at: [(i - (count - 1) / 2) * 82 + 8, -54 + row * 104], turn: (i - (count - 1) / 2) * 5, size: 0.62, pose: pointing },
          ...{ skin: skins.tan, isOld: true, wears: { cuff: cloths.white, coat, wide: 0.9 } },
        });
      }
  });
}

/** A hand that writes: thumb and index finger meet on the pen, the others are bent under it. */
const writing: HandPose = {
  thumb: { line: '-12,-14 -52,-50 -84,-92 -84,-138', width: 17, nail: true },
  fingers: [
    { line: '36,-58 42,-90 36,-112 24,-122', width: 11 },
    { line: '17,-64 20,-110 8,-134 -10,-142', width: 12.2 },
    { line: '-6,-66 -8,-124 -26,-152 -46,-160', width: 13 },
    { line: '-28,-62 -36,-118 -56,-150 -76,-164', width: 12.8, nail: true },
  ],
};

/** Draws the pen that a close hand writes with: it lies on the hand, below the thumb and the index finger. */
function heldPen(pen: Pen): void {
  // The numbers are in the units of the hand in the pose called writing, so that the pen runs
  // between the tips of the thumb and the index finger. Another pose needs another line.
  inkLine(pen, '-104,-208 -58,-110 -4,-6', 17, '#1f1d44', { start: 0.16, end: 0.9 });
  inkLine(pen, '-98,-196 -58,-112 -7,-14', 10, '#5c63b8', { start: 0.3, end: 0.9 });
  inkLine(pen, '-106,-212 -95,-188', 7, brass[1], { start: 0.1, end: 1 });
  // The pen lies over the hand that is already there, so the thumb and the index finger, which is
  // the last in the list, are drawn once more on top. The pose and the skin must be those of
  // left_hand, or the two fingers would not match the rest.
  for (const finger of [writing.thumb, writing.fingers[3]!]) layer(pen, {}, own => drawFinger(own, finger, lin.face.skin));
}

/** The front of a letter box. */
function letterBox(pen: Pen): void {
  pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#5fb08c', '#35806a', '#1f5450']);
  pen.fillRect(-200, -200, 400, 400);
  write(pen, '邮　筒', 0, -128, { size: 50, font: fonts.serifBold, color: '#fff0c8' });
  pen.fillStyle = gradient(pen, [0, -84], [0, -24], ['#8fd0b0', '#2c6a5c']);
  pen.fill(roundRect(-150, -84, 300, 58, 12));
  pen.fillStyle = '#10202c';
  // The slot goes from -68 to -40. The clip in card_in_slot begins at -54, in the middle of it, so
  // these numbers belong together.
  pen.fill(roundRect(-136, -68, 272, 28, 6));
}

/** Draws a long paper bag for bread, tied round a wrist. */
function breadBag(pen: Pen): void {
  const bag = shape('M -62,96 L -72,-150 L -50,-166 L -26,-152 L 0,-168 L 26,-152 L 52,-166 L 72,-148 L 64,96 Z');
  shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 12, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [-72, 0], [76, 0], ['#f8e4bc', '#e6c48c', '#b88c5c']);
    pen.fill(bag);
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#7a5236';
  pen.stroke(bag);
  // The folds start below the jagged upper edge and end above the string, so they don't cross the
  // outline.
  for (const fold of ['-40,-140 -34,-40 -44,80', '36,-130 44,-30 34,84', '4,-20 10,30 0,84']) inkLine(pen, fold, 4, faded('#7a5236', 0.4));
  write(pen, '法', 0, -100, { size: 44, font: fonts.serifBold, color: '#9a4a3c' });
  write(pen, '棍', 0, -50, { size: 44, font: fonts.serifBold, color: '#9a4a3c' });
  // The red is partly transparent, so it looks soaked into the paper, and where the two larger
  // spots overlap it gets darker.
  pen.fillStyle = faded('#d4304c', 0.65);
  for (const [x, y, size] of [
    [-16, 20, 19],
    [4, 34, 12],
    [-30, 44, 7],
  ] as const)
    pen.fill(circle(x, y, size));
  // The string lies across the lower edge of the bag at 96 and sticks out at both sides, so it
  // seems to hold the paper tight. It is drawn last for that reason.
  inkLine(pen, '-66,88 0,98 68,86', 11, '#8a5a44', { start: 1, end: 1 });
  inkLine(pen, '-64,86 0,95 66,84', 6, '#fff0d4', { start: 1, end: 1 });
}

/** A mooring post with wet white paint, in which a finger has left a mark. */
function paintedPost(pen: Pen): void {
  // The post goes down to 240, below the edge of the picture at 200, so that its lower end isn't
  // seen.
  const post = shape('M -236,-118 C -200,-142 -60,-142 -30,-118 L -24,240 L -240,240 Z');
  shadowed(pen, { color: faded('#141a3c', 0.6), blur: 22, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [-200, 0], [-26, 0], ['#ffffff', [0.45, '#fbfbff'], [0.8, '#cfd4ec'], '#98a0c8']);
    pen.fill(post);
  });
  pen.fillStyle = gradient(pen, [-200, -130], [-40, -100], ['#ffffff', '#dfe3f6']);
  // The top face reaches from -237 to -29, almost exactly the upper corners of the post, and so
  // closes it like a lid.
  pen.fill(ellipse(-133, -118, 104, 17));
  for (const drop of ['-150,-96 -151,-30 -150,36', '-98,-98 -97,-50 -98,-8', '-58,-100 -57,-20 -58,70']) {
    // A grey line with a thin white one in it, both thicker at the lower end, where a running drop
    // gathers.
    inkLine(pen, drop, 7, faded('#a9b1d6', 0.5), { start: 0.2, end: 1 });
    inkLine(pen, drop, 3, faded('#ffffff', 0.9), { start: 0.2, end: 1 });
  }
  // The mark is turned by -22, nearly the -24 of the hand in white_finger, so that one sees that
  // this finger has made it.
  turnedAt(pen, [-70, -34], -22, () => {
    pen.fillStyle = gradient(pen, [0, -20], [0, 20], ['#b39c92', '#c9b6ac']);
    pen.fill(ellipse(0, 0, 8, 15));
    inkLine(pen, '-8,10 -11,-4 -6,-16', 3, faded('#ffffff', 0.9));
  });
}

/** Paint on the tip of an index finger, in the units of a close hand. */
function whiteTip(pen: Pen): void {
  // Fits the tip of the index finger in the pose called pointing, which ends at -30,-187 and is
  // about 12 wide. The lower edge is uneven, as paint is where a finger was dipped in. If that
  // pose changes, this form has to change with it.
  const paint = blob([
    '-42,-160 -43,-176 -38,-186 -30,-188.5',
    '-30,-188.5 -22,-186 -19,-174 -20.5,-157',
    '-20.5,-157 -24,-150 -28,-157',
    '-28,-157 -33,-145 -37,-152 -42,-160',
  ]);
  pen.fillStyle = gradient(pen, [-42, -180], [-18, -160], ['#ffffff', '#fdfdff', '#c6cbe6']);
  pen.fill(paint);
  pen.lineWidth = 1;
  pen.strokeStyle = faded('#7d83b0', 0.7);
  pen.stroke(paint);
}

export default {
  /** Fresh white paint on a fingertip, and the mark that the finger has left on the post. */
  white_finger: pen =>
    throughLens(
      pen,
      () => {
        // The post is painted before the hand, so the hand lies in front of it. The paint on the
        // fingertip goes along as the extra drawing of closeHand, in the units of the hand, and so
        // follows its place and turn.
        paintedPost(pen);
        closeHand(pen, {
          ...{ at: [92, 142], turn: -24, size: 1.06, pose: pointing, skin: heroines[0].face.skin, slender: 0.88 },
          wears: { cuff: cloths.cream, coat: cloths.rose, wide: 0.86 },
          more: whiteTip,
        });
      },
      { ground: gradient(pen, [0, -190], [0, 190], ['#8d9cc4', '#5d6a9c', '#39406c']) },
    ),
  /** A finger pushes the blade of a stage knife into its handle. */
  stage_knife: pen =>
    fadingOut(pen, own =>
      withSavedPen(own, () => {
        own.scale(1.16, 1.16);
        // The knife has its own move and scale, which must not reach the hand. Both stand within
        // the outer scale of 1.16, so that they grow together.
        withSavedPen(own, () => {
          own.translate(-172, -54);
          own.scale(0.98, 0.98);
          shadowed(own, { color: faded('#0f0d2c', 0.6), blur: 18, down: 9 }, () => stageKnife(own, 0.5));
        });
        // A turn of 90 makes the finger, which points up in the pose, point to the right, towards
        // the knife. The wrist lies at the left, outside the picture. The hand comes second and so
        // lies over the knife.
        closeHand(own, {
          ...{ at: [-232, 34], turn: 90, size: 0.94, pose: pointing, skin: qin.face.skin },
          wears: { cuff: cloths.night, coat: cloths.night, wide: 0.94 },
        });
      }),
    ),
  eleven_fingers: elevenFingers,
  /** The hero has learned to write with his left hand. */
  left_hand: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#fffaf0', '#f3e6d8', '#d9c4c0']);
      pen.fillRect(-200, -200, 400, 400);
      // Written before the hand is drawn, so that the hand and its pen lie over the paper and the
      // ink.
      handwrite(pen, '车八平', -108, -106, { size: 62, color: blueInk, lean: -14 });
      // The mirror makes a left hand of a pose that is laid out as a right one, so the pose itself
      // needs no second version.
      closeHand(pen, {
        at: [-36, 84],
        turn: 14,
        size: 0.96,
        isMirrored: true,
        pose: writing,
        skin: lin.face.skin,
        wears: { cuff: cloths.white, coat: cloths.night, wide: 0.94 },
        more: heldPen,
      });
    }),
  /** 陆小川 counts with one finger on his knee. */
  counting_finger: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-190, -190], [190, 190], ['#4c5690', '#2f3668', '#1c2048']);
      pen.fillRect(-200, -200, 400, 400);
      // The left side and the lower edge lie beyond -200 and 200, so the leg seems to go on
      // outside the picture.
      const knee = blob(['-230,-60 -120,-150 40,-140 120,-40', '120,-40 170,60 140,240 90,260', '90,260 -230,260 -230,-60']);
      shadowed(pen, { color: faded('#0c0e2c', 0.7), blur: 20, down: 8 }, () => {
        pen.fillStyle = roundGradient(pen, [-30, -50], 300, ['#7f8cc8', '#525c9c', '#323a70']);
        pen.fill(knee);
      });
      // The folds are thin at both ends and lie on the cloth before the hand comes, which then
      // covers a part of them.
      for (const fold of ['70,-60 20,-40 -60,-50', '110,10 70,40 10,50', '-190,60 -120,90 -40,160'])
        inkLine(pen, fold, 7, faded('#1c2048', 0.45), { start: 0.3, end: 0.2 });
      closeHand(pen, {
        ...{ at: [70, 118], turn: -34, size: 1.04, pose: pointing, skin: lu.face.skin },
        wears: { cuff: cloths.white, coat: cloths.sky, wide: 0.94 },
      });
    }),
  /** A postcard in the slot of a letter box. The hand doesn't let go. */
  card_in_slot: pen =>
    throughLens(pen, () => {
      letterBox(pen);
      // The clip lets the card be seen only from y = -54 down, the middle of the dark slot. The
      // card itself begins at -120; its hidden upper part seems to be inside the box. The hand is
      // drawn after the clip has ended, so its fingers aren't cut.
      clipped(pen, roundRect(-200, -54, 400, 300, 0), () => {
        paper(pen, roundRect(-104, -120, 208, 176, 3));
        for (const y of [-22, 4, 30]) inkLine(pen, `-84,${y} 0,${y + 2} 70,${y}`, 3, faded(blueInk, 0.6), { start: 1, end: 1 });
      });
      closeHand(pen, {
        at: [78, 196],
        turn: -16,
        size: 0.92,
        pose: handPoses.holding,
        skin: lin.face.skin,
        wears: { cuff: cloths.white, coat: cloths.night, wide: 0.94 },
      });
    }),
  /** 秦朔 holds a report whose ink is still wet. */
  blue_thumb: pen =>
    throughLens(pen, () => {
      turnedAt(pen, [0, 0], -6, () => {
        // Larger than the picture, because it is turned: by 6 degrees a square has to reach about
        // 220 from the middle to still cover the corners at 200, and 240 does.
        paper(pen, roundRect(-240, -240, 480, 480, 0));
        // The wide spaces at the start of the second entry indent it, because it goes on with the
        // first. The entries stand 76 apart, at -110, -34 and 42.
        for (const [i, line] of ['四，灯不亮，', '　　谁也认不得岸。', '五，船规。'].entries())
          write(pen, line, -150, i * 76 - 110, { size: 44, font: fonts.brush, color: '#4a62c0', align: 'left' });
      });
      closeHand(pen, {
        ...{ at: [82, 168], turn: -16, size: 1.25, pose: handPoses.holding, skin: qin.face.skin },
        wears: { cuff: cloths.ink, coat: cloths.ink, wide: 1 },
        // The ink is drawn in the units of the hand, so it stays on the thumb when the hand is
        // moved or turned. Its place fits the pose called holding and no other.
        more: hand => {
          // The blue is strongest in the middle and almost gone at the edge, so that the skin
          // shines through as under a stain.
          hand.fillStyle = roundGradient(hand, [-84, -84], 34, [faded('#3048c0', 0.8), faded('#4a62d0', 0.6), faded('#4a62d0', 0.1)]);
          hand.fill(ellipse(-80, -78, 13, 21, -0.85));
        },
      });
    }),
  /** A baker's boy has come with his hand in a bag for bread. */
  hand_in_bag: pen =>
    throughLens(pen, () => {
      // The hand is drawn first and the bag over it. Both are turned by 10, so the bag hangs in
      // line with the arm.
      closeHand(pen, {
        ...{ at: [-30, 128], turn: 10, size: 0.72, pose: handPoses.palm, skin: skins.fair },
        wears: { cuff: cloths.moss, coat: cloths.moss, wide: 1.1 },
      });
      turnedAt(pen, [-12, 20], 10, () => breadBag(pen));
    }),
  /** 秦朔 says that a thief has bitten him. */
  hand_bandaged: pen =>
    throughLens(pen, () =>
      closeHand(pen, {
        ...{ at: [14, 116], turn: -6, size: 1.34, pose: handPoses.palm, skin: qin.face.skin },
        wears: { cuff: cloths.ink, coat: cloths.ink, wide: 1 },
        more: hand => {
          // Four turns of the bandage, 13 apart. The dark strokes are 15 wide and close up, while
          // the white ones of 12.5, set 1 higher, leave a thin shaded line between the turns.
          for (const y of [-82, -69, -56, -43]) {
            inkLine(hand, `-41,${y + 8} 0,${y} 41,${y + 5}`, 15, '#b8a8c4', { start: 1, end: 1 });
            inkLine(hand, `-40,${y + 7} 0,${y - 1} 40,${y + 4}`, 12.5, '#fffaf6', { start: 1, end: 1 });
          }
          // Comes after the white strokes, so that the stain shows on the outside of the bandage.
          hand.fillStyle = faded('#d4506e', 0.5);
          hand.fill(ellipse(-6, -62, 13, 7));
        },
      }),
    ),
  /** The wrist of the girl whom a whole town waits for. */
  red_string_wrist: pen =>
    throughLens(
      pen,
      () =>
        closeHand(pen, {
          ...{ at: [0, 20], turn: 168, size: 1.35, pose: handPoses.resting, skin: townspeople.xiali.face.skin, slender: 0.86 },
          wears: { cuff: cloths.rose, coat: cloths.rose, wide: 0.84, up: 56 },
          more: redString,
        }),
      { ground: gradient(pen, [0, -190], [0, 190], ['#8a4a68', '#5a2f52']) },
    ),
  /** Two people fold a sheet. Each has two corners. */
  sheet_between: pen =>
    throughLens(
      pen,
      () => {
        // The corners of the cloth lie near x = -150 and 150, and the hands stand at -196 and 196
        // with the fingers turned inwards, so that they reach over the corners.
        const cloth = shape('M -150,-96 C -60,-70 60,-70 150,-96 L 152,110 C 60,150 -60,150 -152,110 Z');
        shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 16, down: 12 }, () => {
          pen.fillStyle = gradient(pen, [-150, -90], [150, 130], ['#ffffff', '#eef1fb', '#c4cbe6', '#f2f4fc']);
          pen.fill(cloth);
        });
        for (const fold of ['-146,-60 -40,-20 0,20 20,120', '146,-58 50,-18 10,30 -10,124', '-148,40 -60,66 -20,110'])
          inkLine(pen, fold, 7, faded('#8a94c4', 0.4));
        // One hand for each corner. Those on the left are turned by 90 and those on the right by
        // -90, so that both point to the middle. The mirror is set for the upper left and the
        // lower right one, which gives each person one left and one right hand.
        for (const side of [-1, 1])
          for (const y of [-80, 96])
            closeHand(pen, {
              at: [side * 196, y + 6],
              turn: side * -90,
              size: 0.5,
              pose: handPoses.holding,
              skin: side < 0 ? heroines[0].face.skin : heroes[2].face.skin,
              isMirrored: side > 0 === y > 0,
              wears: { cuff: cloths.white, coat: cloths.white, wide: 0.9 },
            });
      },
      { ground: gradient(pen, [0, -190], [0, 190], ['#a9c6cc', '#7799a8']) },
    ),
  half_haircut: halfCut,
  /** The pills that somebody says he has taken. */
  two_pills: pen =>
    throughLens(pen, () =>
      closeHand(pen, {
        ...{ at: [14, 116], turn: 4, size: 1.34, pose: handPoses.palm, skin: skins.tan },
        wears: { cuff: cloths.white, coat: cloths.brown, wide: 0.95 },
        more: hand => {
          // The lines of the palm come first, so that the pills and their shadows lie on them. The
          // skin has to be the same as that of the hand.
          drawPalmLines(hand, skins.tan);
          for (const [x, y] of [
            [-12, -44],
            [14, -26],
          ] as const)
            shadowed(hand, { color: faded('#5a2a34', 0.6), blur: 5, down: 3 }, () => {
              hand.fillStyle = roundGradient(hand, [x - 3, y - 3], 14, ['#ffffff', '#f4f2ff', '#b9b4d8']);
              hand.fill(circle(x, y, 10));
              // The groove is 16 long on a pill 20 wide, so it stops short of the edge.
              inkLine(hand, `${x - 8},${y} ${x + 8},${y}`, 1.6, '#8f8ab8', { start: 1, end: 1 });
            });
        },
      }),
    ),
  /** The corner of a plaster, which the collar was to hide. */
  plaster_at_collar: pen =>
    throughLens(pen, () => {
      // The parts are laid like the real things: neck, hair, plaster, and last the collar. Only
      // because the collar comes after the plaster does a corner stay in sight while the rest is
      // hidden.
      const skin = skins.tan;
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#9fb4dc', '#c9d2ec']);
      pen.fillRect(-200, -200, 400, 400);
      const neck = blob([
        '-92,-210 -88,-70 -110,0 -210,70',
        '-210,70 -210,210',
        '-210,210 210,210',
        '210,210 210,70',
        '210,70 110,0 88,-70 92,-210',
        '92,-210 -92,-210',
      ]);
      pen.fillStyle = gradient(pen, [-110, -100], [120, 60], [skin.light, skin.base, skin.dark]);
      pen.fill(neck);
      pen.lineWidth = 2.4;
      pen.strokeStyle = skin.line;
      pen.stroke(neck);
      const hair = blob([
        '-130,-210 -124,-130 -84,-96',
        '-84,-96 -30,-70 0,-78',
        '0,-78 30,-70 84,-96',
        '84,-96 124,-130 130,-210',
        '130,-210 -130,-210',
      ]);
      pen.fillStyle = gradient(pen, [0, -200], [0, -70], [hairs.pepper.base, hairs.pepper.dark]);
      pen.fill(hair);
      // Strands from -110 to 110 in steps of 11. They begin at -84 in the middle and at about -110
      // at the sides, following the curved hairline. Since the step is odd, x is even and odd in
      // turn, and so are the light and dark strands.
      for (let x = -110; x <= 110; x += 11)
        inkLine(
          pen,
          `${x * 0.86},${-84 - Math.abs(x) * 0.24} ${x * 0.8},-140 ${x * 0.5},-210`,
          3,
          faded(x % 2 ? hairs.pepper.light : hairs.pepper.line, 0.55),
        );
      pen.stroke(hair);
      withSavedPen(pen, () => {
        // Moves zero to the middle of the plaster, so that the form and its holes turn together.
        pen.translate(58, 46);
        pen.rotate(0.2);
        const plaster = roundRect(-52, -58, 104, 130, 12);
        shadowed(pen, { color: faded('#5a2a34', 0.45), blur: 7, down: 3 }, () => {
          pen.fillStyle = gradient(pen, [-50, -56], [50, 60], ['#fffaf0', '#f0dcc0', '#d4b490']);
          pen.fill(plaster);
        });
        pen.fillStyle = faded('#a87c58', 0.5);
        // Five by six holes, 18 apart, within the edges of the plaster. Some of them disappear
        // under the collar later.
        for (let x = -36; x <= 36; x += 18) for (let y = -42; y < 60; y += 18) pen.fill(circle(x, y, 2.6));
      });
      // Its upper edge dips to 72 in the middle, where the neck shows, and rises to 22 at the
      // sides. The other edges lie at 210, outside the picture.
      const collar = blob([
        '-210,40 -110,22 -60,66 0,72',
        '0,72 60,66 110,22 210,40',
        '210,40 210,210',
        '210,210 -210,210',
        '-210,210 -210,40',
      ]);
      cloth(pen, collar, cloths.moss, { from: 20, to: 200, line: 2.4 });
      inkLine(pen, '-206,128 -80,140 0,150 80,140 206,128', 4, faded(cloths.moss.line, 0.6), { start: 1, end: 1 });
    }),
  hand_on_bulb: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#2f2a5c', '#211c48', '#151232']);
      pen.fillRect(-200, -200, 400, 400);
      // Moves the bulb and the hand up together; the background has been filled before and stays.
      pen.translate(0, -14);
      withSavedPen(pen, () => {
        // Stretched a little more in width than in height. The saved pen keeps this from the hand,
        // which would otherwise be pulled out of shape.
        pen.scale(1.5, 1.36);
        bulb(pen);
      });
      // The hand comes after the bulb and its glow, so it stands dark before the light. redLight
      // then colours it from the inside.
      closeHand(pen, {
        at: [20, 128],
        turn: -6,
        size: 1.02,
        pose: handPoses.resting,
        skin: qin.face.skin,
        wears: { cuff: cloths.ink, coat: cloths.ink, wide: 1, up: -14 },
        more: redLight,
      });
    }),
  /** The hands of the doctor, who has taken off his white coat. */
  listening_hand: pen =>
    throughLens(pen, () => {
      // The lid and the keys fill the whole picture, so no other background is needed. The hand,
      // turned by -72, lies across the wood.
      piano(pen);
      closeHand(pen, {
        at: [104, -40],
        turn: -72,
        size: 1.02,
        pose: handPoses.resting,
        skin: gu.face.skin,
        isOld: true,
        wears: { cuff: cloths.white, coat: cloths.violet, wide: 0.94 },
      });
    }),
  /** The key of a motorbike in a closed hand. */
  fist_key: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 200], ['#34417f', '#6a62a8', '#3a3868']);
      pen.fillRect(-200, -200, 400, 400);
      // This move and scale hold for the key and the fist alike, so the two keep their places to
      // each other.
      pen.translate(-22, 0);
      pen.scale(0.8, 0.8);
      const metal = gradient(pen, [-40, -180], [40, 190], ['#fff6d8', '#e9c07a', '#b07c40', '#f4d898', '#8a5a30']);
      // Two rounds over the whole key: first everything 6 wider in brown, then everything in
      // metal. The brown stays as an edge of 3 round the outside, and where the ring, the shaft
      // and the teeth meet, the second round covers it.
      for (const [more, paint] of [
        [6, '#5c3826'],
        [0, metal],
      ] as const) {
        pen.lineWidth = 20 + more;
        pen.strokeStyle = pen.fillStyle = paint;
        pen.stroke(circle(0, -128, 42));
        // A canvas ignores a line width of 0 and would keep the 20 that was set for the ring, so
        // the metal round uses 0.1, which can hardly be seen.
        pen.lineWidth = more || 0.1;
        // The shaft and the two teeth of the key. The shaft begins at -90, inside the stroke of
        // the ring, so that no gap opens between them.
        for (const form of [roundRect(-9, -90, 18, 280, 5), roundRect(4, 134, 34, 18, 3), roundRect(4, 162, 26, 18, 3)]) {
          pen.stroke(form);
          pen.fill(form);
        }
      }
      // The fist has its own layer, so that one dark halo surrounds it and lifts it off the key,
      // of which the ring and the teeth stay in sight.
      layer(pen, { halo: { color: faded('#0f0d2c', 0.55), blur: 18 } }, hand => {
        hand.translate(-6, 0);
        hand.scale(1.9, 1.9);
        drawGrip(hand, qin.face.skin);
        hand.fillStyle = gradient(hand, [88, -30], [130, 50], ['#7d7da8', '#31314a', '#171726']);
        // The sleeve is drawn over the end of the wrist and goes on to x = 170. With both scales
        // that is beyond 200, so it runs out of the picture.
        hand.fill(blob(['84,-22 170,-38', '170,-38 170,60', '170,60 84,42', '84,42 80,10 84,-22']));
      });
    }),
  /** A sheep's leg between two boards, tied with a hair band. */
  sheep_leg: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -190], [0, 190], ['#dbe4f6', '#c4cbea', '#a9a8d0']);
      pen.fillRect(-200, -200, 400, 400);
      pen.fillStyle = faded('#5c5890', 0.4);
      // The shadow on the ground lies at 178, just above the lower edge of the hoof at 182, and
      // must be there before the leg is drawn over it.
      pen.fill(ellipse(4, 178, 70, 10));
      splintedLeg(pen);
    }),
  /** A snowball without a dent. */
  snowball: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [0, -200], [0, 100], ['#2f3577', '#5a6ab0', '#8fa4d8']);
      pen.fillRect(-200, -200, 400, 400);
      // The snow on the ground begins between 38 and 74, so the ball, which reaches down to 104,
      // lies in front of it and its shadow falls on it.
      pen.fillStyle = gradient(pen, [0, 70], [0, 170], ['#ffffff', '#d4e0fa', '#9fb2e0']);
      pen.fill(
        blob([
          '-210,70 -120,44 -40,40 10,46',
          '10,46 90,38 140,50 210,74',
          '210,74 214,120 214,170 210,210',
          '210,210 90,214 -90,214 -210,210',
          '-210,210 -214,170 -214,120 -210,70',
        ]),
      );
      shadowed(pen, { color: faded('#1a2a5c', 0.55), blur: 16, down: 10 }, () => {
        pen.fillStyle = roundGradient(pen, [-30, -50], 150, ['#ffffff', '#f4f8ff', '#c4d4f4', '#8fa4d8']);
        pen.fill(circle(0, 0, 104));
      });
      const random = seededRandom(9);
      for (let i = 0; i < 60; i++) {
        // The root spreads the specks evenly over the disc. With at most 96 from the middle and a
        // radius of at most 4 they end at 100, within the ball of 104, so the outline stays smooth
        // and no clip is needed.
        const [angle, away] = [random() * 6.28, 96 * Math.sqrt(random())];
        // White and bluish specks in turn: the white ones are nearly solid, the bluish ones faint,
        // like small hollows.
        pen.fillStyle = i % 2 ? faded('#ffffff', 0.9) : faded('#9ab0e0', 0.35);
        pen.fill(circle(Math.cos(angle) * away, Math.sin(angle) * away, 1.4 + random() * 2.6));
      }
    }),
  /** The backs of her hands have leaned against the window of a tram. */
  pressed_hands: pen =>
    throughLens(
      pen,
      () => {
        // One pose serves for both hands: the left one is mirrored, and the turn of 7 changes its
        // sign with the side, so that the hands lean apart.
        for (const side of [-1, 1])
          closeHand(pen, {
            at: [side * 78, 104],
            turn: side * 7,
            size: 0.98,
            isMirrored: side < 0,
            pose: handPoses.resting,
            skin: heroines[0].face.skin,
            slender: 0.88,
            wears: { cuff: cloths.cream, coat: cloths.rose, wide: 0.86 },
            // Red, partly transparent marks across the back of the hand. They are given in its own
            // units, so one set of lines serves for both hands and turns with them.
            more: own => {
              for (const line of ['-26,-66 0,-74 30,-68', '-28,-50 0,-58 32,-52', '-24,-34 2,-42 30,-36'])
                inkLine(own, line, 8, faded('#e0405c', 0.6), { start: 0.4, end: 0.4 });
            },
          });
      },
      { ground: gradient(pen, [0, -190], [0, 190], ['#f0b9a8', '#a888c0', '#6a62a4']) },
    ),
} satisfies Keepsakes;
