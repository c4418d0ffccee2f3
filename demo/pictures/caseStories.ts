/** What each case is about: one thing, before the place where it happened. */
import { apart, clipped, picture, shadowed, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, ellipse, inkLine, polygon, roundRect, shape } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji, type Emoji } from './recipes/icons';
import { write } from './recipes/letters';
import { gold, sketch } from './recipes/sketch';
import { place, type Place } from './scenes';
import { cat, cats } from './scenes/things';

/**
 * The settings from which story paints one picture. Place and view choose the background, tint
 * colours it, and thing is drawn over it.
 */
interface Story {
  place: Place;
  /** Which part of the place: 0 is its left end. */
  view: number;
  /**
   * Used twice: thinly over the upper part of the place, and mixed with white for the light behind
   * the thing.
   */
  tint: string;
  /** Drawn round 0,0; it has about 150 points in both directions. */
  thing: (pen: Pen) => void;
}

/**
 * Returns a painter, so that an emoji fits where a Story expects its thing. The turn is in
 * radians, and at 118 the emoji stays within the space of about 150.
 */
const icon =
  (name: Emoji, turn = 0) =>
  (pen: Pen): void =>
    apart(pen, () => {
      pen.rotate(turn);
      drawEmoji(pen, name, 0, 0, 118);
    });

/** Page 106, in which the fish was wrapped. */
function fishOnAPage(pen: Pen): void {
  pen.rotate(-0.14);
  pen.fillStyle = gradient(pen, [-60, -80], [60, 80], ['#fff8e6', '#ecd9b4']);
  pen.fill(shape('M -62,-84 L 58,-84 L 62,-60 L 60,86 L -58,84 Z'));
  for (let i = 0; i < 9; i++)
    inkLine(pen, `-46,${-64 + i * 16} 0,${-65 + i * 16} ${i % 4 === 3 ? 10 : 46},${-63 + i * 16}`, 2.4, faded('#7a5a48', 0.5));
  write(pen, '106', 40, 72, { size: 13, color: '#7a5a48' });
  drawEmoji(pen, 'fish', -4, 4, 112);
}

/** Half past two: the shadow of the tower lies over it. */
function bench(pen: Pen): void {
  pen.scale(0.92, 0.92);
  pen.fillStyle = faded('#14132c', 0.5);
  pen.fill(ellipse(4, 72, 98, 12));
  // Kept as the stroke colour for the whole bench: the later steps change the fill alone, so the
  // last stroke draws the feet and armrests in the same iron and width.
  const iron = gradient(pen, [0, -60], [0, 72], ['#7a70b8', '#3a3268']);
  pen.lineWidth = 7;
  pen.strokeStyle = iron;
  pen.stroke(shape('M -66,-56 L -66,22 M 66,-56 L 66,22'));
  // Three slats of the back, 15 high and 22 apart, so 7 points stay open between them. The
  // gradient is made anew for each, as it has to start at the slat's own top.
  for (const y of [-54, -32, -10]) {
    pen.fillStyle = gradient(pen, [0, y], [0, y + 16], ['#f0c08a', '#b0703f']);
    pen.fill(roundRect(-80, y, 160, 15, 5));
  }
  pen.fillStyle = gradient(pen, [0, 14], [0, 38], ['#d99a5e', '#f2c794']);
  pen.fill(polygon('-80,14 80,14 94,38 -94,38'));
  pen.fillStyle = '#9a5c33';
  pen.fill(roundRect(-94, 37, 188, 9, 3));
  // Drawn after the seat, so that the armrests pass in front of it.
  pen.stroke(shape('M -82,46 L -82,70 M 82,46 L 82,70 M -80,0 Q -98,0 -94,34 M 80,0 Q 98,0 94,34'));
  glow(pen, [48, 20], 46, '#ff9a50', 1); // somebody has just got up
}

/** Torn at the gate. */
function halfTicket(pen: Pen): void {
  pen.rotate(-0.18);
  // Comes after the turn, so the shift runs along the tilted ticket. It brings the remaining left
  // half closer to the middle of the picture.
  pen.translate(24, 0);
  // The clip's right side zigzags between x = -8 and x = 12 and makes the torn edge. The other
  // sides lie at 90, outside a ticket of size 168.
  clipped(pen, polygon('-90,-90 8,-90 -4,-60 12,-38 -6,-14 10,8 -8,30 8,54 -4,90 -90,90'), () => drawEmoji(pen, 'ticket', 0, 0, 168));
}

/** About salt, as every evening. */
function quarrel(pen: Pen): void {
  // The side mirrors the tail of the bubble: with -1 its tip is at -46,56 and with 1 at 46,56. The
  // coordinates are those of the bubble's own centre, since the pen is moved there first.
  const says = (x: number, y: number, side: 1 | -1, word: string, color: string): void =>
    apart(pen, () => {
      pen.translate(x, y);
      pen.fillStyle = color;
      pen.fill(roundRect(-52, -36, 104, 68, 24));
      pen.fill(polygon(`${side * 14},20 ${side * 44},20 ${side * 46},56`));
      write(pen, word, 0, -2, { size: 36, color: '#ffffff' });
    });
  says(-22, -42, -1, '盐！', '#e0668c');
  says(24, 44, 1, '醋！', '#6f7fe0');
}

function umbrella(pen: Pen): void {
  pen.rotate(0.12);
  pen.lineWidth = 6;
  pen.strokeStyle = gradient(pen, [0, -40], [0, 90], ['#fff3d2', '#b98f52']);
  // The stick with its hook comes before the cloth, which covers its upper part.
  pen.stroke(shape('M 0,-70 L 0,66 Q 0,84 -14,84 Q -26,84 -26,70'));
  const cloth = shape(
    'M -82,-2 Q -74,-66 0,-70 Q 74,-66 82,-2 Q 66,-16 54,-2 Q 40,-16 27,-2 Q 13,-16 0,-2 Q -13,-16 -27,-2 Q -40,-16 -54,-2 Q -66,-16 -82,-2 Z',
  );
  pen.fillStyle = gradient(pen, [-80, -70], [80, 0], ['#c9bcff', '#8a76e2', '#5648a0']);
  pen.fill(cloth);
  pen.lineWidth = 2;
  pen.strokeStyle = faded('#ffffff', 0.5);
  // The ribs start at the top and end at x = -27, 0 and 27, where two scallops of the hem meet. If
  // the hem changes, these ends must follow.
  pen.stroke(shape('M 0,-70 Q -30,-50 -27,-2 M 0,-70 Q 30,-50 27,-2 M 0,-70 L 0,-2'));
}

/** One corner is missing, and a drop of gravy has dried on it. */
function fifty(pen: Pen): void {
  pen.rotate(-0.12);
  pen.scale(0.86, 0.86);
  pen.fillStyle = gradient(pen, [-88, -46], [88, 46], ['#d9f0dc', '#9ccfa8', '#6ba581']);
  // The edge from 68,-46 to 88,-28 cuts off the upper right corner. The printed frame inside still
  // has its four corners.
  pen.fill(polygon('-88,-46 68,-46 88,-28 88,46 -88,46'));
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#477a5c';
  pen.stroke(roundRect(-76, -34, 152, 68, 6));
  pen.stroke(circle(0, 0, 25));
  write(pen, '50', 0, 1, { size: 27, color: '#356048' });
  pen.fillStyle = faded('#8a5a2a', 0.6);
  pen.fill(ellipse(-52, 20, 12, 8, 0.3));
}

/** The one too many shines, and half a biscuit lies on it. */
function steps(pen: Pen): void {
  for (let i = 0; i < 5; i++) {
    // Each step is 32 higher, 22 further right and 22 narrower than the one before, so the right
    // ends stay at x = 72. The lowest begins at -78,72 and is 150 wide; the highest begins at
    // 10,-56 and is 62 wide.
    const [x, y] = [-78 + i * 22, 72 - i * 32];
    const isExtra = i === 2;
    // Painted before its own step and after the two lower ones, so the light falls on those and
    // lies behind the bright step.
    if (isExtra) glow(pen, [x + 60, y], 74, '#ffc06a', 0.9);
    pen.fillStyle = gradient(pen, [0, y], [0, y + 32], isExtra ? ['#fff3d2', '#e9a660'] : ['#a99be6', '#5d5298']);
    pen.fill(roundRect(x, y, 150 - i * 22, 30, 3));
  }
  // Waits until the loop is done, otherwise the steps above could cover it.
  drawEmoji(pen, 'cookie', 22, -6, 38);
}

/** They clap with their wings. */
function pigeons(pen: Pen): void {
  for (const [x, y, size, turn] of [
    [-26, 38, 1, -0.1],
    [40, -8, 0.78, 0.2],
    [-34, -52, 0.58, -0.25],
  ] as const)
    apart(pen, () => {
      // The scale comes after the move, so the positions in the list are not shrunk with the
      // birds.
      pen.translate(x, y);
      pen.rotate(turn);
      pen.scale(size, size);
      pen.fillStyle = gradient(pen, [0, -50], [0, 30], ['#ffffff', '#d8d0f6', '#9b8fd0']);
      pen.fill(shape('M -58,6 Q -30,-8 -8,-2 Q -22,-44 -2,-62 Q 20,-34 18,-4 Q 34,-14 46,-4 L 56,2 L 45,6 Q 34,26 2,26 Q -26,26 -58,6 Z'));
      pen.fillStyle = faded('#7a6ac0', 0.6);
      pen.fill(shape('M -4,2 Q 8,-34 34,-50 Q 34,-16 14,8 Z'));
      pen.fillStyle = '#2a2450';
      pen.fill(circle(40, -2, 2.6));
    });
}

/**
 * The key becomes the file name: '1_1' ends up as res/image/delegateNew/1_1.png. A new case needs
 * one more entry here and nothing else in this list's export.
 */
const stories: Readonly<Record<string, Story>> = {
  '1_1': { place: 'street', view: 0.86, tint: '#e59a5e', thing: pen => cat(pen, -4, 74, 0.94, cats.ginger) },
  '1_2': { place: 'moonHouse', view: 0.5, tint: '#5f6fd8', thing: icon('telephone-receiver') },
  '1_3': { place: 'harbour', view: 0.4, tint: '#5fa8c8', thing: fishOnAPage },
  '2_1': { place: 'clockTower', view: 0.5, tint: '#d8a85c', thing: bench },
  '2_2': { place: 'quay', view: 0.5, tint: '#e08aa8', thing: halfTicket },
  '2_3': { place: 'rooftop', view: 0.4, tint: '#c870a0', thing: quarrel },
  '3_1': { place: 'office', view: 0.6, tint: '#7a8ae0', thing: icon('wrapped-gift', -0.08) },
  '3_2': { place: 'street', view: 0.3, tint: '#5f78b8', thing: umbrella },
  '3_3': { place: 'street', view: 0.6, tint: '#62b08a', thing: fifty },
  '4_1': { place: 'moonHouse', view: 0.2, tint: '#8a6ad0', thing: steps },
  '4_2': { place: 'library', view: 0.5, tint: '#b06ad0', thing: icon('envelope', 0.1) },
  '4_3': { place: 'theatre', view: 0.5, tint: '#a06ac0', thing: pigeons },
};

/** 226 by 420, with an arm's length of dusk at its foot. */
const story = ({ place: where, view, tint, thing }: Story): Recipe =>
  sketch(226, 420, pen => {
    const page = roundRect(8, 6, 210, 404, 16);
    shadowed(pen, { color: faded('#0d0c22', 0.7), blur: 7, down: 3 }, () => {
      pen.fillStyle = '#2c2858';
      pen.fill(page);
    });
    clipped(pen, page, () => {
      const scene = place(where, { blur: 1, scale: 0.75 });
      // The width of the strip with the proportions 226 to 420, at the scene's full height. From a
      // scene 1000 wide and 420 high it takes 226; view 0.5 starts it at 387, 0 at the left end
      // and 1 at the right end. The scene must be at least as wide as the strip.
      const cut = (scene.height * 226) / 420;
      pen.drawImage(scene, (scene.width - cut) * view, 0, cut, scene.height, 0, 0, 226, 420);
      // Tint above, nearly solid dusk at the foot. It has to follow the scene and precede the
      // glow, which would otherwise be dimmed.
      pen.fillStyle = gradient(pen, [0, 0], [0, 420], [faded(tint, 0.35), faded(tint, 0.1), faded('#1d1a40', 0.7), faded('#1d1a40', 0.96)]);
      pen.fillRect(0, 0, 226, 420);
      glow(pen, [106, 190], 130, mix(tint, '#ffffff', 0.3), 0.7);
    });
    // The thing gets a canvas of its own for two reasons. Its turns and scales end with that
    // canvas, and its parts cast one common shadow when it is drawn as a single image, instead of
    // shadows on one another.
    const sign = picture(226, 420, own => {
      // The things are drawn round 0,0, so this decides where they stand: a little left of the
      // middle and above it, close to the centre of the glow.
      own.translate(102, 196);
      thing(own);
    });
    shadowed(pen, { color: faded('#14132c', 0.7), blur: 12, down: 6 }, () => pen.drawImage(sign, 0, 0));
    // The frame comes last and lies over whatever part of the thing or its shadow reaches the
    // edge.
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, [8, 6, 210, 404]);
    pen.stroke(page);
    pen.lineWidth = 1;
    pen.strokeStyle = faded('#ffffff', 0.35);
    pen.stroke(roundRect(14, 12, 198, 392, 11));
  });

export default Object.fromEntries(
  Object.entries(stories).map(([id, look]): [string, Recipe] => [`res/image/delegateNew/${id}.png`, story(look)]),
) satisfies Recipes;
