/** Pictures of a case's documents: the task of a step, its clue, the possible solutions and the grade. */
import { clipped, newPen, picture, shadowed, withSavedPen, type Picture } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { circle, polygon, roundRect, spark, star } from '../draw/curves';
import { glow, gradient, lightRim, roundGradient } from '../draw/light';
import { heroes } from '../figures/people';
import { standing } from '../figures/portraits';
import type { Recipe, Recipes } from '../pack/recipe';
import { button } from './recipes/buttons';
import { paintClip } from './recipes/clip';
import { magnifier } from './recipes/desk';
import { detectiveCat } from './recipes/detectiveCat';
import { paintWordArt, write } from './recipes/letters';
import { paintPaper, paintSheet } from './recipes/panels';
import { downwards, gold, sketch, type Box } from './recipes/sketch';
import { place } from './scenes';

const folder = 'chuyouNew/heroFoster/newDelegate';

/** A hero who looks over the upper edge of the task and fades into its paper. */
const hero = (number: number): Recipe =>
  function draw(): Picture {
    // The order counts here: the figure first, then its rim of light, then the fade, so that the
    // rim vanishes into the paper together with the figure. The halo is added last, on a canvas of
    // its own.
    const [width, height] = [270, 236];
    const man = standing(heroes[number - 1]!, { width, height, across: 420, top: 6, mood: 'smile' });
    lightRim(man, { alpha: 0.5 });
    const pen = man.getContext('2d');
    // resets the scale with which the hero was drawn
    pen.resetTransform();
    // From here the pen erases instead of painting, and only the alpha of the fill matters. The
    // gradient removes nothing at y = 166 and everything at y = 236, the lower edge.
    pen.globalCompositeOperation = 'destination-out';
    pen.fillStyle = gradient(pen, [0, height - 70], [0, height], [faded('#000000', 0), '#000000']);
    pen.fillRect(0, height - 70, width, 70);
    // The glow has to lie behind the figure, and the figure's pen still erases. So the glow goes
    // on a fresh canvas, the faded figure is laid over it, and that canvas is the result.
    const halo = newPen(width, height);
    glow(halo, [width / 2, 130], 128, '#b9a6ff', 0.55);
    halo.drawImage(man, 0, 0);
    return halo.canvas;
  };

const task: Recipe = sketch(744, 540, pen => {
  paintSheet(pen, [0, 0, 744, 540]);
  // The glow reaches 190 from 580,100, which is beyond the right and upper edges of the sheet. The
  // clip keeps it within the inner field, away from the border.
  clipped(pen, roundRect(16, 16, 712, 504, 20), () => glow(pen, [580, 100], 190, '#c3b0fa', 0.75));
});

const note: Recipe = sketch(780, 540, pen => {
  withSavedPen(pen, () => {
    // Moves the origin to the middle, turns by 0.012 radians, about 0.7 degrees, and moves back,
    // so the rear paper turns about the centre of the picture. The pen is restored afterwards and
    // the front sheet stays straight.
    pen.translate(390, 270);
    pen.rotate(0.012);
    pen.translate(-390, -270);
    paintPaper(pen, [22, 46, 736, 470], 18);
  });
  // Covers most of the tilted paper, whose edges still show beside it. The clip and the magnifier
  // follow, since they lie on top of this sheet.
  paintSheet(pen, [20, 36, 740, 488]);
  paintClip(pen, 390);
  magnifier(pen, [690, 440], 0.62);
});

/** An instant photograph with room for a text. */
const cluePhoto: Recipe = sketch(388, 470, pen => {
  shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 16, down: 7 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [388, 470], ['#ffffff', '#f3effd', '#ded7f4']);
    pen.fill(roundRect(14, 10, 360, 446, 8));
  });
  clipped(pen, roundRect(30, 26, 328, 126, 4), () => {
    // The street is drawn at 470 by 217 and starts outside the window of 328 by 126, so the clip
    // crops it on all four sides. The cat is drawn within the same clip and cannot stand out over
    // the white frame.
    pen.drawImage(place('street', { scale: 0.5, blur: 1 }), -40, -22, 470, 217);
    pen.fillStyle = gradient(pen, [0, 26], [0, 152], [faded('#8f6cff', 0.35), faded('#1d1a40', 0.55)]);
    pen.fillRect(30, 26, 328, 126);
    glow(pen, [194, 100], 100, '#ffc06a', 0.6);
    detectiveCat(pen, 190, 158, 0.56);
  });
  pen.fillStyle = faded('#2a1a3a', 0.4);
  // The soft shadow of the pin, 3 to the right and 6 below the head that is drawn next. In the
  // other order it would darken the head.
  pen.fill(circle(197, 20, 9));
  pen.fillStyle = roundGradient(pen, [190, 10], 15, ['#ffd3de', '#f0507c', '#a82458']);
  pen.fill(circle(194, 14, 11));
});

const option = (chosen: boolean): Recipe =>
  sketch(660, 72, pen => {
    // Box and form are the same in both states, so a chosen option can replace a plain one without
    // shifting.
    const box: Box = [4, 3, 652, 64];
    const form = roundRect(...box, 18);
    // When chosen, the shadow becomes an orange halo: it has no downward offset and spreads
    // evenly. Otherwise it is a faint shadow 3 below the paper.
    shadowed(pen, { color: chosen ? '#ffb56b' : faded(colours.shadow, 0.4), blur: chosen ? 8 : 5, down: chosen ? 0 : 3 }, () => {
      pen.fillStyle = downwards(pen, box, chosen ? ['#fffaf0', '#fff0c8', '#f8d795'] : tones.paper);
      pen.fill(form);
    });
    pen.lineWidth = chosen ? 3 : 1.6;
    pen.strokeStyle = chosen ? gold(pen, box) : '#c3b8ef';
    pen.stroke(form);
    pen.fillStyle = chosen ? '#c98f4e' : '#c3b8ef';
    pen.fill(spark(20, 35, 8));
  });

/** A button without text. The view writes the text, so that the button can be turned round. */
const turn: Recipe = sketch(144, 44, pen => {
  pen.fillStyle = gradient(pen, [0, 0], [144, 0], [faded('#cbc0fb', 0.35), faded('#b9a6f4', 0.6)]);
  pen.fill(roundRect(2, 2, 140, 40, 20));
  pen.fillStyle = '#7563cf';
  // The arrow points right and takes up 116 to 128 of the 144 pixels. Mirrored, it points left and
  // takes up 16 to 28.
  pen.fill(polygon('116,14 128,22 116,30'));
});

const tag: Recipe = sketch(56, 26, pen => {
  pen.fillStyle = gradient(pen, [0, 0], [0, 26], ['#c9bcff', '#8a76e2', '#6350bd']);
  pen.fill(roundRect(1, 1, 54, 24, 8));
  pen.lineWidth = 1.2;
  pen.strokeStyle = '#fff3d2';
  pen.stroke(roundRect(1, 1, 54, 24, 8));
});

/**
 * The order gives the number in the file names, so the first grade becomes level 1. In metal the
 * three colours run from light to dark; the medal also takes the middle one for its glow and the
 * last one for the edge of the letter.
 */
const grades = [
  { letter: '甲', words: '完美推理', look: 'reward', metal: ['#fff6d8', '#f6c76a', '#b9782c'], ribbon: '#d8386a' },
  { letter: '乙', words: '优秀推理', look: 'moon', metal: ['#f4efff', '#b9a6f4', '#6a55b8'], ribbon: '#6f5bd0' },
  { letter: '丙', words: '普通推理', look: 'pale', metal: ['#f2f6ff', '#b8c4e0', '#6a7aa0'], ribbon: '#5f78b8' },
] as const;

const medal = ({ letter, metal, ribbon }: (typeof grades)[number]): Recipe =>
  sketch(260, 230, pen => {
    // Makes room for the glow. Its radius is 122 about 110,84, so without this shift it would
    // begin at -12,-38, outside the canvas.
    pen.translate(20, 40);
    glow(pen, [110, 84], 122, metal[1], 0.8);
    // The sides -1 and 1 mirror one ribbon about x = 110: its inner upper corner is at 102 on the
    // left and at 118 on the right. The ribbons come before the medal, which then hides their
    // upper ends.
    for (const side of [-1, 1]) {
      pen.fillStyle = ribbon;
      pen.fill(
        polygon([
          [110 + side * 8, 110],
          [110 + side * 58, 104],
          [110 + side * 66, 184],
          [110 + side * 42, 166],
          [110 + side * 24, 186],
        ]),
      );
    }
    shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 10, down: 4 }, () => {
      pen.fillStyle = gradient(pen, [50, 20], [170, 150], metal);
      pen.fill(star(110, 80, 72, { tips: 16, waist: 0.88 }));
    });
    pen.lineWidth = 3;
    pen.strokeStyle = gradient(pen, [50, 20], [170, 150], tones.goldLine);
    pen.stroke(circle(110, 80, 52));
    write(pen, letter, 110, 82, { size: 64, color: '#ffffff', edge: faded(metal[2], 0.9) });
  });

/**
 * Takes a grade and returns a recipe, so the lettering is painted when that recipe is called. The
 * field is renamed to text because this function is itself called words.
 */
const words =
  ({ words: text, look }: (typeof grades)[number]): Recipe =>
  () =>
    picture(420, 110, pen => paintWordArt(pen, text, 210, 56, 64, { look }));

/**
 * Each grade yields two entries: the first one gives img_level_1.png with the words and
 * img_level_1_ex.png with the medal. The two states of an option come from one function, called
 * with false and true.
 */
export default {
  ...Object.fromEntries([1, 2, 3, 4].map((number): [string, Recipe] => [`${folder}/img_p_${number}.png`, hero(number)])),
  ...Object.fromEntries(
    grades.flatMap((grade, i): [string, Recipe][] => [
      [`${folder}/img_level_${i + 1}.png`, words(grade)],
      [`${folder}/img_level_${i + 1}_ex.png`, medal(grade)],
    ]),
  ),
  'bg/case_task.png': task,
  'bg/case_note.png': note,
  [`${folder}/clue_photo.png`]: cluePhoto,
  [`${folder}/option.png`]: option(false),
  [`${folder}/option_chosen.png`]: option(true),
  [`${folder}/btn_next.png`]: turn,
  [`${folder}/tag.png`]: tag,
  [`${folder}/btn_truth.png`]: button(220, 70, 'gold'),
  [`${folder}/btn_case.png`]: button(220, 70, 'violet'),
  [`${folder}/btn_survey_one.png`]: button(150, 62, 'paper'),
  [`${folder}/btn_survey_any.png`]: button(170, 62, 'violet'),
  [`${folder}/btn_clue.png`]: button(120, 46, 'violet', { label: '看线索', size: 20 }),
} satisfies Recipes;
