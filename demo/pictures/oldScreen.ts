/** Pictures of the unlocked old computer: its desktop with one icon, and a video of the cat. */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { sittingCat } from '../figures/cat';
import { drawPuppet } from '../figures/puppet';
import type { Recipes } from '../pack/recipe';
import { wallpaper } from './loginScreen';
import { sparkle, write } from './recipes/letters';
import { onAir } from './recipes/onAir';

/** Draws the close-up of the screen, with its dark frame and dust on the glass. */
function screen(time: string, draw: (pen: Pen) => void = () => {}): Picture {
  const pen = newPen(1560, 720);
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#4b4780', '#2a284e', '#1b1938']);
  pen.fillRect(0, 0, 1560, 720);
  clipped(pen, roundRect(16, 14, 1528, 680, 10), () => {
    pen.translate(16, 14);
    wallpaper(pen, 1528, 680);
    draw(pen);
    pen.fillStyle = faded('#1d1b3d', 0.62);
    pen.fillRect(0, 636, 1528, 44);
    for (let i = 0; i < 4; i++) {
      pen.fillStyle = ['#cbc0fb', '#f5b8c8', '#ffe0a0', '#a8d0f0'][i]!;
      pen.fill(roundRect(146 + (i % 2) * 13, 646 + Math.floor(i / 2) * 13, 10, 10, 2));
    }
    write(pen, time, 1372, 659, { size: 21, font: fonts.sans, color: '#ffffff', align: 'right' });
    const random = seededRandom(9);
    pen.fillStyle = faded('#ffffff', 0.12);
    for (let i = 0; i < 130; i++) pen.fill(circle(random() * 1528, random() * 680, 0.6 + random() * 1.6));
    pen.fillStyle = gradient(pen, [0, 0], [900, 680], [faded('#ffffff', 0.12), faded('#ffffff', 0.03), faded('#ffffff', 0)]);
    pen.fill(shape('M 0,0 L 760,0 L 330,680 L 0,680 Z'));
  });
  pen.fillStyle = '#8fe0b0';
  pen.fill(circle(780, 707, 3));
  return pen.canvas;
}

const [wide, high] = [1180, 520];

/** Draws the distant harbour at night, with the ship and two people who run to it. */
function harbour(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, 300], ['#161a48', '#37387e', '#7a68a8']);
  pen.fillRect(0, 0, 560, 330);
  glow(pen, [424, 78], 150, '#fff3d2', 0.7);
  pen.fillStyle = '#fff6dc';
  pen.fill(circle(424, 78, 36));
  pen.fillStyle = gradient(pen, [0, 220], [0, 330], ['#4a4a90', '#23245a']);
  pen.fillRect(0, 226, 560, 110);
  // the ship
  pen.fillStyle = '#f1eefc';
  pen.fill(shape('M 330,196 L 552,196 L 552,246 L 360,246 Z'));
  pen.fillStyle = '#cfc8ea';
  pen.fillRect(392, 168, 140, 28);
  pen.fillStyle = '#d8607c';
  pen.fillRect(450, 140, 30, 28);
  pen.fillStyle = '#ffd98a';
  for (let i = 0; i < 9; i++) pen.fill(circle(376 + i * 20, 216, 3.4));
  // the quay
  pen.fillStyle = gradient(pen, [0, 250], [0, 330], ['#5c5488', '#3a3568']);
  pen.fillRect(0, 252, 560, 90);
  for (let i = 0; i < 7; i++) {
    const x = 26 + i * 50;
    pen.fillStyle = '#2a2750';
    pen.fillRect(x, 204, 3, 50);
    glow(pen, [x + 1.5, 202], 24, '#ffd98a', 0.8);
    pen.fillStyle = '#fff0c0';
    pen.fill(circle(x + 1.5, 202, 3.6));
  }
  runner(pen, 96, '#f0e8ff');
  pen.fillStyle = '#7ad08a'; // the plant in the first runner's arms
  pen.fill(circle(107, 264, 6));
  runner(pen, 318, '#23224e');
  pen.fillStyle = '#a8704a';
  pen.fill(roundRect(302, 274, 12, 9, 2));
}

function runner(pen: Pen, x: number, color: string): void {
  pen.strokeStyle = pen.fillStyle = color;
  pen.lineWidth = 4;
  pen.lineCap = 'round';
  pen.fill(circle(x, 252, 4.6));
  pen.stroke(shape(`M ${x},259 L ${x - 2},272 M ${x - 2},272 L ${x - 10},283 M ${x - 2},272 L ${x + 7},282 M ${x},262 L ${x + 9},267`));
}

/** Draws the video of the cat, which licks an empty bowl. */
function recording(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [wide, high], ['#5a5098', '#7a649c', '#94708f']);
  pen.fillRect(0, 0, wide, high);
  withSavedPen(pen, () => {
    pen.translate(70, 34);
    clipped(pen, roundRect(0, 0, 560, 330, 8), () => harbour(pen));
    pen.lineWidth = 14;
    pen.strokeStyle = '#c9bcec';
    pen.stroke(roundRect(0, 0, 560, 330, 8));
    pen.lineWidth = 8;
    pen.stroke(shape('M 280,0 L 280,330'));
  });
  pen.fillStyle = gradient(pen, [0, 400], [0, high], ['#d09a80', '#9a6668', '#6a4658']);
  pen.fillRect(0, 404, wide, 130);
  glow(pen, [960, 120], 420, '#ffd9a0', 0.35);
  pen.fillStyle = faded('#3a2040', 0.35);
  pen.fill(ellipse(880, 466, 190, 20));
  withSavedPen(pen, () => {
    pen.translate(900, 462);
    pen.scale(1.75, 1.75);
    drawPuppet(pen, sittingCat);
  });
  pen.fillStyle = gradient(pen, [620, 0], [800, 0], ['#ffffff', '#ece6fa', '#b9b0d8']);
  pen.fill(shape('M 616,420 L 804,420 Q 792,484 756,490 L 664,490 Q 628,484 616,420 Z'));
  pen.fillStyle = '#4a78d8';
  pen.fill(ellipse(710, 420, 95, 15));
  pen.fillStyle = '#e8e2f6';
  pen.fill(ellipse(710, 422, 82, 10));
  write(pen, '22:41', wide - 34, 40, { size: 30, font: fonts.sansBold, color: '#ffffff', align: 'right' });
  onAir(pen, wide - 194, 40, 20);
}

/** Draws the window of the video player. */
function player(pen: Pen): void {
  const [x, y] = [174, 22];
  shadowed(pen, { color: faded(colours.shadow, 0.9), blur: 24, down: 10 }, () => {
    pen.fillStyle = '#2b2850';
    pen.fill(roundRect(x - 6, y - 6, wide + 12, high + 86, 14));
  });
  ['#f58fa8', '#ffd98a', '#9fd8b8'].forEach((color, i) => {
    pen.fillStyle = color;
    pen.fill(circle(x + 18 + i * 24, y + 12, 6));
  });
  write(pen, '第二天.录像', x + wide / 2, y + 12, { size: 17, font: fonts.sans, color: '#cbc0fb' });
  withSavedPen(pen, () => {
    pen.translate(x, y + 28);
    clipped(pen, roundRect(0, 0, wide, high, 6), () => recording(pen));
  });
  const bar = y + high + 54;
  pen.fillStyle = faded('#ffffff', 0.25);
  pen.fill(roundRect(x + 120, bar - 3, 880, 6, 3));
  pen.fillStyle = '#8f7df5';
  pen.fill(roundRect(x + 120, bar - 3, 520, 6, 3));
  sparkle(pen, x + 640, bar, 11);
  pen.fillStyle = '#ffffff';
  pen.fill(shape(`M ${x + 42},${bar - 11} L ${x + 62},${bar} L ${x + 42},${bar + 11} Z`));
  write(pen, '6:30 / 11:00', x + wide - 84, bar, { size: 18, font: fonts.sans, color: '#cbc0fb' });
}

export default {
  'res/scene/old_desktop.jpg': () => screen('16:42'),
  'res/scene/old_recording.jpg': () => screen('16:47', player),
} satisfies Recipes;
