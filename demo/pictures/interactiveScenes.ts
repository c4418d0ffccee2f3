/** Pictures shared by the interactive scenes, and those of wiping, touching and the finger that shows a gesture. */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix } from '../draw/colours';
import { circle, crescent, ellipse, polygon, ribbon, roundRect, smooth, type Line } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { layeredNoise, painted } from '../draw/noise';
import { seededRandom } from '../draw/random';
import type { Recipes } from '../pack/recipe';
import { glowOf } from '../things/studio';
import { paintCloth } from './recipes/cloth';
import { sparkle } from './recipes/letters';
import { drawPointer } from './recipes/pointer';
import { paintPaper, paintPlate } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';

const folder = 'res/image/hudong';
/**
 * The sign and its dust share this size, so the dust fits over the sign point by point.
 */
const [wide, high] = [1560, 720];

/** Draws the path of a finger as a light band with an arrowhead. */
function trail(pen: Pen, line: Line): void {
  // The line is turned into a dense row of points. The direction is taken over the last four of
  // them, which is steadier than the last two alone, so the row must have at least four.
  const way = smooth(line, 20);
  const [[x0, y0], [x1, y1]] = [way.at(-4)!, way.at(-1)!];
  const angle = Math.atan2(y1 - y0, x1 - x0);
  shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 8, down: 2 }, () => {
    pen.fillStyle = faded('#fff3d2', 0.62);
    // The width grows from 3 at t = 0 to 9 at t = 1, so the band swells towards its arrowhead.
    pen.fill(ribbon(way, t => 3 + t * 6));
    // The head is drawn pointing along the x axis, moved to the end of the path and then turned.
    // Its tip lies 26 points beyond the last point, which needs free space at the edge of the
    // picture. Saving the pen keeps the turn from later strokes.
    withSavedPen(pen, () => {
      pen.translate(x1, y1);
      pen.rotate(angle);
      pen.fillStyle = '#ffffff';
      pen.fill(polygon('26,0 -10,-21 -2,0 -10,21'));
    });
  });
}

/**
 * The looks are kept apart from the sizes so that one cloth can be painted in several sizes; the
 * towel is used for three pictures.
 */
const rag = { color: '#cdb8a0', stripes: [0.3, 0.36], stripe: '#a05a6a', seed: 11 };
const towel = { color: '#f4f0ff', stripes: [0.2, 0.26, 0.78], seed: 5 };

/** Draws the clean sign of the agency: seven characters, partly without their gold, and a moon. */
function sign(): Picture {
  const pen = newPen(wide, high);
  pen.fillStyle = gradient(pen, [0, 0], [0, high], ['#3f3f8a', '#8a72bd', '#e59bb4', '#ffd0a0']);
  pen.fillRect(0, 0, wide, high);
  // Shadow, clip and golden frame all refer to this box, but the planks and the inner frame repeat
  // its numbers and have to be changed with it.
  const board: Box = [152, 96, 1256, 500];
  shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 30, down: 18 }, () => {
    pen.fillStyle = gradient(pen, [0, 96], [400, 596], ['#5c4a86', '#43386f', '#2f2858']);
    pen.fill(roundRect(...board, 26));
  });
  clipped(pen, roundRect(...board, 26), () => {
    // A fixed seed gives the same grain each time. The numbers are drawn in sequence, so one more
    // streak or another call changes all streaks after it.
    const random = seededRandom(9);
    // Five planks of 100 fill the board's height of 500, starting at 96, 196, 296, 396 and 496.
    for (let plank = 0; plank < 5; plank++) {
      const y = 96 + plank * 100;
      pen.fillStyle = faded(plank % 2 ? '#7a62a4' : '#241d48', 0.2);
      pen.fillRect(152, y, 1256, 100);
      pen.fillStyle = faded('#140f30', 0.7);
      pen.fillRect(152, y - 1.5, 1256, 3);
      for (let i = 0; i < 26; i++) {
        // Streaks start between 8 and 92 within their plank, clear of the joints. Long ones can
        // pass the sides of the board, where the clip cuts them.
        const [x, v] = [152 + random() * 1256, y + 8 + random() * 84];
        pen.fillStyle = faded(i % 3 ? '#1b1540' : '#b49ae0', 0.16);
        pen.fill(ellipse(x, v, 60 + random() * 160, 0.8 + random() * 1.6, random() * 0.02));
      }
    }
    glow(pen, [300, 120], 620, '#b8a4f0', 0.4);
    glow(pen, [1400, 560], 560, '#ff9a60', 0.4);
  });
  pen.lineWidth = 7;
  pen.strokeStyle = gold(pen, board);
  pen.stroke(roundRect(172, 118, 1216, 456, 18));

  // the old red paint below the missing gold
  const letters = newPen(wide, high);
  // Puts the same moon and letters on any pen, so the coats match. One offset moves them both
  // right and down. The letters are centred at steps of 144, from 422 to 1286.
  const paint = (pen: Pen, dx: number, style: Pen['fillStyle']): void => {
    pen.fillStyle = style;
    pen.font = `152px ${fonts.brush}`;
    pen.textAlign = 'center';
    pen.textBaseline = 'middle';
    Array.from('月丘侦探事务所').forEach((letter, i) => pen.fillText(letter, 422 + i * 144 + dx, 352 + dx));
    pen.fill(crescent(262 + dx, 346 + dx, 64));
  };
  // The dark coat is shifted by 5 and shows as a shadow, with the red on top of it. The gold goes
  // onto a canvas of its own, since it is about to be scratched.
  paint(pen, 5, '#150f30');
  paint(pen, 0, '#8a4a5c');
  paint(letters, 0, gradient(letters, [0, 260], [0, 450], ['#fff6d8', '#f4cd85', '#c98a3c']));
  // From here on drawing erases. On the sign itself this would also take away the red paint and
  // the wood; on the separate canvas only gold is lost, and the red shows through the holes.
  letters.globalCompositeOperation = 'destination-out';
  // Only the opacity matters: 0.92 where the noise exceeds 0.56, which leaves a faint trace of
  // gold. Nothing is removed up to x = 340, so the moon, which ends at 326, keeps all its gold.
  const flakes = painted(wide, high, (x, y) => [0, 0, 0, x > 340 && layeredNoise(x / 46, y / 30, { seed: 4 }) > 0.56 ? 0.92 : 0], 2);
  letters.drawImage(flakes, 0, 0, wide, high);
  pen.drawImage(letters.canvas, 0, 0);
  sparkle(pen, 296, 292, 16, '#fff3d2');
  sparkle(pen, 1346, 270, 12, '#fff3d2');
  return pen.canvas;
}

/** The dust on the sign. */
const dust = (): Picture => {
  const film = painted(
    wide,
    high,
    (x, y) => {
      // Dividing x by more than y stretches the patches sideways; the second noise is much finer
      // and adds the grain.
      const thick = layeredNoise(x / 150, y / 60, { seed: 8 });
      const grain = layeredNoise(x / 7, y / 7, { octaves: 2, seed: 3 });
      // Thick dust is both lighter and denser. With 0.5 for both noises the tone is 96 + 35 + 13 =
      // 144 and the opacity 0.65, so the sign stays faintly visible.
      const tone = 96 + thick * 70 + grain * 26;
      return [tone, tone * 0.93, tone * 1.02, 0.5 + thick * 0.3];
    },
    2,
  );
  const pen = newPen(wide, high);
  pen.drawImage(film, 0, 0, wide, high);
  return pen.canvas;
};

/**
 * The cloth fills its canvas to the edges. The type of the look is taken from paintCloth itself
 * and so follows any change there.
 */
const cloth = (width: number, height: number, look: Parameters<typeof paintCloth>[2]): Picture => {
  const pen = newPen(width, height);
  paintCloth(pen, [0, 0, width, height], look);
  return pen.canvas;
};

export default {
  'active_new/prompt/arrow_1.png': sketch(120, 70, pen => {
    // The shaft is painted first and the solid head covers its left end. The shaft runs up to the
    // right edge, where the picture simply stops.
    pen.fillStyle = faded('#fff3d2', 0.62);
    pen.fill(roundRect(34, 28, 86, 14, 0));
    shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 6 }, () => {
      pen.fillStyle = '#ffffff';
      pen.fill(polygon('6,35 44,10 36,35 44,60'));
    });
  }),
  'active_new/prompt/arrow_2.png': sketch(280, 290, pen => trail(pen, '64,20 196,118 67,128 211,244')),
  'active_new/prompt/arrow_3.png': sketch(380, 274, pen => {
    // The share i / 24 stays below 1, so the angle goes from -1.2 to about 4.17, less than a full
    // turn. That leaves a gap between the start and the arrowhead. Growing angles run clockwise,
    // as y points down.
    const round = Array.from({ length: 24 }, (_, i) => {
      const angle = -1.2 + (i / 24) * 5.6;
      return [140 + 124 * Math.cos(angle), 122 + 90 * Math.sin(angle)] as const;
    });
    trail(pen, round);
  }),
  'active_new/prompt/mouse.png': sketch(170, 130, pen => {
    // The rings and the pointer are given the same point (85, 26), so the touch stays at the
    // finger when both are moved together.
    pen.lineWidth = 4;
    for (const [radius, alpha] of [
      [12, 0.95],
      [22, 0.4],
    ] as const) {
      pen.strokeStyle = faded('#fff3d2', alpha);
      pen.stroke(circle(85, 26, radius));
    }
    drawPointer(pen, [85, 26], 76);
  }),

  'active_new/active_bag/bg.png': sketch(174, 489, pen => paintPaper(pen, [4, 3, 190, 480], 24)),
  'active_new/active_bag/item_bg.png': sketch(142, 148, pen => {
    // One box for both the shape and the gradient, so the colours run over exactly the height of
    // the plate.
    const box: Box = [6, 4, 130, 140];
    paintPlate(pen, roundRect(...box, 20), box, downwards(pen, box, ['#8478c8', '#5c5596', '#45436f']));
  }),

  'res/chapter/yushi2.jpg': sign,
  [`${folder}/dust.png`]: dust,
  [`${folder}/smalltowel.png`]: () => cloth(200, 190, towel),
  // The canvas is 12 points larger each way than the small towel, and the offset of 6 centres it.
  // The glow is made from the same look and size as smalltowel.png, so a change to one has to be
  // made to the other.
  [`${folder}/towelLight.png`]: () => {
    const pen = newPen(212, 202);
    pen.drawImage(glowOf(cloth(200, 190, towel), mix('#ffd98a', '#ffffff', 0.2)), 6, 6);
    return pen.canvas;
  },
  [`${folder}/towel.png`]: () => cloth(276, 328, towel),
  [`${folder}/tatter.png`]: () => cloth(360, 320, rag),
} satisfies Recipes;
