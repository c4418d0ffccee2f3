/** The rewards for a hero's affection: a list of levels on a thread. The heart of a level is locked, ready or received. */
import { shadowed } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, heart, roundRect, shape } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintBall, paintLock } from './recipes/buttons';
import { icon } from './recipes/icons';
import { sparkle, write } from './recipes/letters';
import { divider, field, sheet } from './recipes/panels';
import { sketch } from './recipes/sketch';

/**
 * Fills a table from image paths to the recipes that draw them, for the reward levels, their
 * thread and progress bar, and some related pictures. Small factories cover pictures that differ
 * only by state, so the variants share one size and outline and can replace each other without a
 * shift. The tick path is shared by two recipes, which each move the pen to the centre of their
 * shape before stroking it.
 */
const folder = 'chuyouNew/heroFoster/feel_reward';

/**
 * Drawn around 0,0, so it appears in the corner of the picture unless the pen is translated first.
 */
const tick = shape('M -7,0 L -2,5 L 7,-5');

const level = (state: 'locked' | 'taken' | 'waits'): Recipe =>
  sketch(64, 64, pen => {
    paintBall(pen, 32, 31, 27, state === 'waits' ? 'violet' : 'paper');
    // The state picks the two gradient stops of the heart: 'taken' gives '#ffd3de' at the upper
    // left and '#f58fa8' at the lower right.
    const red = { locked: ['#dddce9', '#b5b4cb'], taken: ['#ffd3de', '#f58fa8'], waits: ['#ffe3ee', '#f2668f'] }[state];
    shadowed(pen, { color: faded(colours.shadow, 0.35), blur: 4, down: 2 }, () => {
      pen.fillStyle = gradient(pen, [16, 16], [48, 50], red);
      pen.fill(heart(32, 31, 32));
    });
    pen.fillStyle = faded('#ffffff', 0.7);
    pen.fill(ellipse(24, 25, 5, 3, -0.6));
    if (state === 'locked') paintLock(pen, 46, 44, 10);
    if (state === 'waits')
      for (const [x, y, size] of [
        [50, 12, 8],
        [12, 46, 5],
      ] as const)
        sparkle(pen, x, y, size, '#fff3d2');
    // The translation below moves everything painted after it, so the tick has to come last.
    if (state !== 'taken') return;
    pen.lineWidth = 4;
    pen.strokeStyle = '#ffffff';
    pen.translate(32, 31);
    pen.stroke(tick);
  });

/** A piece of the thread, which the game stretches. */
const thread = (bright: boolean): Recipe =>
  sketch(4, 68, pen => {
    // The strip fills the full height of 68, which leaves no gap at the ends when it is stretched.
    pen.fillStyle = bright ? '#f2a0b8' : '#cfcbe6';
    pen.fillRect(1, 0, 2, 68);
  });

const bar = (full: boolean): Recipe =>
  sketch(100, 6, pen => {
    pen.fillStyle = full ? gradient(pen, [0, 0], [100, 0], ['#ffb3c8', '#e4548c']) : '#d5d1ec';
    pen.fill(roundRect(0, 0, 100, 6, 3));
  });

const features = 'res/image/herofoster/feel_reward';

export default {
  [`${folder}/bg.png`]: sheet(317, 650),
  [`${folder}/fengexian.png`]: divider(276),
  [`${folder}/preface_pro.png`]: bar(false),
  [`${folder}/preface_pro$bar.png`]: bar(true),
  [`${folder}/reward_type_0.png`]: level('locked'),
  [`${folder}/reward_type_1.png`]: level('taken'),
  [`${folder}/reward_type_2.png`]: level('waits'),
  [`${folder}/xian.png`]: thread(true),
  [`${folder}/xian_dark.png`]: thread(false),
  [`${folder}/reward_bg.png`]: field(82, 80, 12),
  [`${folder}/new_info.png`]: sketch(44, 24, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 24], ['#ff9db4', '#e4548c']);
    // The radius is half the height of 20, so the ends are half circles; the centre is 22,11,
    // where the text goes.
    pen.fill(roundRect(1, 1, 42, 20, 10));
    write(pen, '新', 22, 11, { size: 14, color: '#ffffff' });
  }),
  'chuyouNew/heroFoster/heart_max.png': icon('sparkling-heart', 50),
  'commonUI/img_get_reward.png': sketch(82, 80, pen => {
    pen.fillStyle = faded('#eff0ff', 0.62);
    pen.fill(roundRect(3, 3, 76, 74, 12));
    pen.fillStyle = gradient(pen, [0, 10], [0, 46], ['#a4dcb8', '#4f9f78']);
    pen.fill(circle(41, 30, 15));
    pen.lineWidth = 3.6;
    pen.strokeStyle = '#ffffff';
    pen.translate(41, 30);
    pen.stroke(tick);
  }),

  [`${features}/3.png`]: icon('love-letter', 72),
  [`${features}/4.png`]: icon('admission-tickets', 72),
  [`${features}/5.png`]: icon('headphone', 72),
} satisfies Recipes;
