/** The picture of the date 最慢的那支: 秦朔 directs the dancers on the quay like traffic, and the heroine passes him. */
import { newPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse, inkLine, polygon } from '../draw/curves';
import { bloom, grade, layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { stand } from '../figures/lit';
import { heroes, heroines, type Person } from '../figures/people';
import { ground } from '../figures/posed';
import type { Posture } from '../figures/postures';
import { cloths, type Tones } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { place } from '../pictures/scenes';
import { bokeh } from '../pictures/scenes/outdoors';
import { lightAt } from '../pictures/scenes/light';
import { lightString } from '../pictures/scenes/things';
import { drawCouple } from './couples';
import { corners } from './near';

const [width, height] = [1560, 720];

/**
 * The right hand is in the pocket. The left elbow and wrist are at almost the same height, 344 and
 * 336, so that arm points level to the side.
 */
const keepRight: Posture = {
  yaw: -30,
  pitch: 2,
  turn: -10,
  right: { elbow: [-166, 508], wrist: [-96, 588], hand: 'resting', within: 'pocket' },
  left: { elbow: [262, 344], wrist: [398, 336], hand: 'flat' },
};

/** The couples from left to right: place, ground and size, then the two people and the colour of the skirt. */
const couples: readonly (readonly [x: number, foot: number, scale: number, him: Person, partner: Person, skirt: Tones])[] = [
  [70, 600, 0.27, townspeople.cuibo, townspeople.menglaoshi, cloths.violet],
  [250, 616, 0.29, townspeople.youchai, townspeople.hongyi, cloths.wine],
  [700, 604, 0.27, townspeople.shujiyuan, townspeople.jianning, cloths.sky],
  [1130, 604, 0.27, townspeople.xiaogeng, townspeople.xiaosu, cloths.moss],
  [1296, 628, 0.31, townspeople.weishifu, townspeople.meipopo, cloths.wine],
  [1480, 606, 0.27, townspeople.zhuangbo, townspeople.xulaoshi, cloths.night],
];

export function danceOnQuay(): Picture {
  const pen = newPen(width, height);
  // The picture is built from back to front: whatever is drawn later covers what is there, so the
  // order of these calls decides who stands before whom.
  pen.drawImage(outOfFocus(place('quay', { blur: 2 }), 5), 0, 0);
  lampPost(pen, 630);
  glow(pen, [630, 100], 360, '#ffb868', 0.55);
  dancers(pen);
  stand(pen, heroes[3], {
    at: [470, 40],
    scale: 0.6,
    light: lightAt('shipDeck', 300),
    outfit: 'blackLeather',
    mood: 'determined',
    posture: keepRight,
  });
  // the heroine in front, seen from behind
  stand(pen, heroines[0], {
    at: [926, 34],
    scale: 0.98,
    light: { ...lightAt('shipDeck', 1400), side: -1 },
    outfit: 'blouse',
    mood: 'happy',
    posture: 'lookingBack',
  });
  // The lights come after the figures and so float in front of them. The three calls below have to
  // stay last, because they work on the picture as it is by then, figures included.
  bokeh(pen, 26, [0, 380, width, 320], { colors: ['#ffd48a', '#ff9fb0', '#cbc0fb'], sizes: [5, 24], seed: 4, strength: 0.4 });
  bloom(pen, 14, 0.22);
  corners(pen, 0.55);
  grade(pen, 1.04, 1.06);
  return pen.canvas;
}

/** The couples on the quay, below strings of lights. */
export function dancers(pen: Pen): void {
  // Both strings share the point 500,70, so they read as one line. Their outer ends, -20 and 1580,
  // lie beyond the picture.
  lightString(pen, '-20,60 240,150 500,70', ['#ffd48a', '#ffb7c5', '#f4efff'], 7);
  lightString(pen, '500,70 860,170 1200,90 1580,150', ['#ffd48a', '#ffb7c5', '#f4efff'], 7);
  // `foot` is where the soles stand, so the height of the figure, `ground * scale`, is taken off
  // to get the upper edge. `drawCouple` measures from the man, and the woman stands 226 units to
  // his right; the shift of 120 units therefore brings the middle of the pair close to x. For x
  // 1296 and scale 0.31 he stands at about 1259 and the middle is about 1294. Neighbouring couples
  // lean opposite ways.
  couples.forEach(([x, foot, scale, him, partner, skirt], i) =>
    drawCouple(pen, {
      ...{ at: [x - 120 * scale, foot - ground * scale], scale, light: lightAt('shipDeck', x), halo: 10 },
      ...{ him: { person: him }, her: { person: partner, mood: 'happy' }, skirt, lean: i % 2 ? 4 : -4 },
    }),
  );
}

/** A lamp post with its cone of light. */
function lampPost(pen: Pen, x: number): void {
  // The cone widens from 40 at the lamp to 660 on the ground and fades on the way. Its lower
  // half-width, 330, is also that of the pool of light below.
  layer(pen, { mode: 'screen', blur: 16 }, own => {
    own.fillStyle = gradient(own, [0, 110], [0, 690], [faded('#ffcf8f', 0.5), faded('#ffcf8f', 0.12)]);
    own.fill(polygon(`${x - 20},110 ${x + 20},110 ${x + 330},690 ${x - 330},690`));
  });
  pen.fillStyle = faded('#ffe2b0', 0.3);
  pen.fill(ellipse(x, 660, 330, 42));
  // The post is drawn after the light, which would otherwise brighten its dark ink.
  inkLine(pen, `${x},120 ${x},400 ${x},660`, 13, '#23224a', { start: 1, end: 1 });
  pen.fillStyle = '#fff3cf';
  pen.fill(polygon(`${x - 26},70 ${x + 26},70 ${x + 19},120 ${x - 19},120`));
  pen.fillStyle = '#23224a';
  pen.fill(polygon(`${x - 32},70 ${x},42 ${x + 32},70`));
}
