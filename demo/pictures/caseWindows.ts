/** The four windows of the agency, one for each kind of commission. Behind each window is a part of the town. */
import { clipped, newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix, tones } from '../draw/colours';
import { circle, roundRect, shape, spark, type Path2D } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import type { Recipes } from '../pack/recipe';
import { drawOutlined, type Emoji } from './recipes/icons';
import { sparkle, write } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { downwards, gold } from './recipes/sketch';
import { place, type Place } from './scenes';
import { cat, cats, curtain, lamplight } from './scenes/things';

/**
 * Within this module the name stands for this type and hides the browser's global Window.
 */
interface Window {
  name: string;
  place: Place;
  /**
   * Where the strip of the place is cut out: 0 takes the left end and 1 the right end.
   */
  view: number;
  tint: string;
  /** The object on the sill. */
  thing: Emoji | 'cat';
}

/** The windows from left to right. */
const windows: readonly Window[] = [
  { name: '灵异委托', place: 'theatre', view: 0.5, tint: '#8a5ad8', thing: 'crystal-ball' },
  { name: '悬疑委托', place: 'ticketBooth', view: 0.61, tint: '#4f6fd0', thing: 'magnifying-glass-tilted-left' },
  { name: '情感委托', place: 'quay', view: 0.55, tint: '#e07aa0', thing: 'love-letter' },
  { name: '日常委托', place: 'street', view: 0.622, tint: '#e8a060', thing: 'cat' },
];

/**
 * The width of an opening, the highest point of its arch and the height of its sill. The arch,
 * scene and curtains follow from these, but the name plate has fixed heights from 576 to 628 and
 * must be moved by hand when SILL changes.
 */
const [WIDTH, TOP, SILL] = [216, 132, 560];

/**
 * An opening with a half circle on top, widened by the second argument at the sides and above.
 * With 18 the radius grows from 108 to 126 and the top rises from 132 to 114, while the foot stays
 * on the sill.
 */
const arch = (x: number, by = 0): Path2D => {
  const [left, right, radius] = [x - by, x + WIDTH + by, WIDTH / 2 + by];
  return shape(
    `M ${left},${SILL} L ${left},${TOP + WIDTH / 2} A ${radius},${radius} 0 0 1 ${right},${TOP + WIDTH / 2} L ${right},${SILL} Z`,
  );
};

function wall(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#2b2758', '#3d3674', '#4a4084', '#2a2454']);
  pen.fillRect(0, 0, 1560, 720);
  pen.fillStyle = faded('#cbc0fb', 0.05);
  // Neighbouring columns are staggered by half a step: at x = 30 the first spark is at y = 55, at
  // x = 90 it is at y = 85, and at x = 150 at 55 again.
  for (let x = 30; x < 1560; x += 60) for (let y = 40 + ((x / 60) % 2) * 30; y < 600; y += 60) pen.fill(spark(x, y, 7));
  // the wood below the sills
  pen.fillStyle = gradient(pen, [0, 600], [0, 720], ['#5a3f6c', '#3a2850', '#231a3c']);
  pen.fillRect(0, 604, 1560, 116);
  pen.fillStyle = gradient(pen, [0, 0], [1560, 0], tones.goldLine);
  pen.fillRect(0, 602, 1560, 2.4);
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#e6c88f', 0.3);
  // The panels are 110 high from y = 624 and so run past the lower edge at 720, where their last
  // side is cut off.
  for (let x = 40; x < 1560; x += 300) pen.stroke(roundRect(x + 12, 624, 276, 110, 8));
}

function paintWindow(pen: Pen, x: number, { name, place: where, view, tint, thing }: Window): void {
  const middle = x + WIDTH / 2;
  const opening = arch(x);
  glow(pen, [middle, 360], 260, tint, 0.5);
  shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 16, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [x, TOP], [x + WIDTH, SILL], ['#7a6cb8', '#4a4088', '#332c66']);
    // Filled as a solid shape. The scene is painted over its middle, which leaves a border 18
    // wide.
    pen.fill(arch(x, 18));
  });
  clipped(pen, opening, () => {
    const scene = place(where, { blur: 0.8 });
    const height = SILL - TOP;
    // The strip of the scene with the opening's proportions, 216 to 428, so that nothing is
    // stretched. A scene 856 high gives a strip 432 wide.
    const cut = (scene.height * WIDTH) / height;
    pen.drawImage(scene, (scene.width - cut) * view, 0, cut, scene.height, x, TOP, WIDTH, height);
    pen.fillStyle = gradient(pen, [0, TOP], [0, SILL], [faded(tint, 0.36), faded(tint, 0.08), faded('#1d1a40', 0.5)]);
    pen.fillRect(x, TOP, WIDTH, height);
    glow(pen, [middle, SILL - 90], 150, mix(tint, '#ffffff', 0.3), 0.7);
    const cloth = mix(tint, '#2a2454', 0.5);
    // The curtains begin 20 above the opening and end 20 below it; the clip hides those ends. The
    // right one is placed from its right edge and mirrored by -1.
    curtain(pen, [x - 4, TOP - 20, 64, height + 40], cloth, 1);
    curtain(pen, [x + WIDTH + 4, TOP - 20, 64, height + 40], cloth, -1);
  });
  // the bars and the frame
  pen.lineWidth = 5;
  pen.strokeStyle = gold(pen, [x, TOP, WIDTH, SILL - TOP]);
  pen.stroke(opening);
  pen.lineWidth = 3;
  // The height at which the half circle begins, y = 240. The three bars start here and are about
  // 108 long, the radius of the arch, so they end on its line: 76 across and 76 up make 107.5.
  const crown = TOP + WIDTH / 2;
  pen.stroke(shape(`M ${x},${crown} L ${x + WIDTH},${crown}`));
  for (const [dx, dy] of [
    [-76, -76],
    [0, -108],
    [76, -76],
  ] as const)
    pen.stroke(shape(`M ${middle},${crown} L ${middle + dx},${crown + dy}`));
  pen.fillStyle = '#fff3d2';
  pen.fill(circle(middle, crown, 7));
  pen.stroke(arch(x, 18));

  // the sill and the object on it
  shadowed(pen, { color: faded(colours.shadow, 0.7), blur: 12, down: 6 }, () => {
    pen.fillStyle = gradient(pen, [0, SILL], [0, SILL + 26], ['#b9a6f0', '#6a5cae', '#443a80']);
    pen.fill(roundRect(x - 30, SILL, WIDTH + 60, 24, 6));
  });
  // Drawn on its own canvas first, so that the object throws one shadow as a whole. The canvas is
  // 220 high and is placed 214 above the sill, so its last 6 pixels overlap the sill and the
  // object seems to stand on it.
  const lying = picture(WIDTH, 220, own => {
    if (thing === 'cat') cat(own, 104, 216, 0.95, cats.ginger);
    else drawOutlined(own, thing, 108, 164, 104);
  });
  shadowed(pen, { color: faded('#14132c', 0.7), blur: 12, down: 5 }, () => pen.drawImage(lying, x, SILL - 214));

  // The box round the six-sided plate below; both must keep the same bounds. The plate starts
  // above the lower edge of the sill at 584 and is painted over it.
  const plate = [middle - 104, 576, 208, 52] as const;
  paintPlate(
    pen,
    shape(
      `M ${middle - 104},602 L ${middle - 88},576 L ${middle + 88},576 L ${middle + 104},602 L ${middle + 88},628 L ${middle - 88},628 Z`,
    ),
    plate,
    downwards(pen, plate, tones.night),
  );
  write(pen, name, middle, 603, { size: 28, font: fonts.serifBold, color: ['#ffffff', '#fff0c8'] });
  for (const side of [-1, 1]) sparkle(pen, middle + side * 82, 602, 6, '#fff3d2');
}

function agency(): Picture {
  const pen = newPen(1560, 720);
  // Must come first, as it fills the canvas from edge to edge.
  wall(pen);
  // The lamps end up at x = 170, 470 and so on to 1370, beside the windows. They are lit before
  // the windows are painted, so the frames cover light that reaches them.
  for (const x of [190, 490, 790, 1090, 1390].map(x => x - 20)) withSavedPen(pen, () => lamplight(pen, x, 300, 90));
  // The windows start at 222, 522, 822 and 1122. The last one ends at 1338, so the row has 222
  // free on both sides of the 1560.
  windows.forEach((each, i) => paintWindow(pen, 222 + i * 300, each));
  // The shade at the top lies over the wall and the lamps alike, and fades out at 130, just above
  // the openings.
  pen.fillStyle = gradient(pen, [0, 0], [0, 130], [faded('#14132c', 0.7), faded('#14132c', 0)]);
  pen.fillRect(0, 0, 1560, 130);
  return pen.canvas;
}

export default { 'chuyouNew/heroFoster/newDelegate/delegate_main_bg.jpg': agency } satisfies Recipes;
