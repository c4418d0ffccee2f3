/** A long flight of steps at night, as the heroine sees it from the top: the cat sits half way down, and the lawyer at the lower end. */
import { shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { ellipse, inkLine, shape } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { stand } from '../figures/lit';
import { heroes } from '../figures/people';
import { lightOf, scene } from '../pictures/stories/scenes';
import { catFromBehind } from './catFromBehind';

const [width, height] = [1560, 720];
const street = 'street_night_clear';
const middle = width / 2;
/** The height of the street at the foot of the steps, and the number of steps. */
const [foot, count] = [330, 11];

/** The far edge of a step in the picture, and half its width. Step 0 is the lowest. */
const edge = (step: number): { y: number; half: number } => {
  const near = (step / count) ** 1.7;
  return { y: foot + near * (height - foot), half: 250 + near * 520 };
};

export function stepsAtNight(pen: Pen): void {
  pen.drawImage(outOfFocus(scene(street)!(), 5), 0, -190, width, height);
  pen.fillStyle = gradient(pen, [0, foot - 40], [0, height], [faded('#1c1a44', 0), '#1c1a44', '#12112e']);
  pen.fillRect(0, foot - 40, width, height);
  glow(pen, [middle, 150], 420, '#ffdca0', 0.22);
  // He sits on the lowest step, which hides him below the waist, with his hands on his knees.
  stand(pen, heroes[0], { at: [middle + 70, 126], scale: 0.36, light: lightOf(street, middle), posture: 'workingFromBehind', halo: 14 });
  flight(pen);
  const { y } = edge(6.6);
  withSavedPen(pen, () => {
    pen.translate(middle - 150, y);
    pen.scale(1.35, 1.35);
    layer(pen, { blur: 5 }, own => {
      own.fillStyle = faded('#0d0c26', 0.6);
      own.fill(ellipse(12, 0, 52, 9));
    });
    catFromBehind(pen, 'sitting');
  });
}

/** Draws steps that lead down to the middle of the picture. */
export function flight(pen: Pen): void {
  for (let step = 0; step < count; step++) drawStep(pen, step);
}

/** Draws a step from above: its tread in the moonlight, and its worn edge. The next higher step is nearer, so it juts out on both sides. */
function drawStep(pen: Pen, step: number): void {
  const [far, near] = [edge(step), edge(step + 1)];
  const within = near.half * 0.955;
  const light = mix('#8d8cd0', '#54528f', step / count);
  shadowed(pen, { color: faded('#0b0a24', 0.75), blur: 12, down: -5 }, () => {
    pen.fillStyle = gradient(pen, [0, far.y], [0, near.y], [mix(light, '#ffffff', 0.22), light, mix(light, '#1c1a44', 0.5)]);
    pen.fill(
      shape(
        `M ${middle - far.half},${far.y} L ${middle + far.half},${far.y} L ${middle + within},${near.y + 1} L ${middle - within},${near.y + 1} Z`,
      ),
    );
  });
  inkLine(pen, `${middle - far.half},${far.y} ${middle},${far.y + 1} ${middle + far.half},${far.y}`, 2 + step * 0.35, '#d4d2ff', {
    start: 1,
    end: 1,
  });
  for (const along of step % 2 ? [-0.55, 0.1, 0.6] : [-0.3, 0.35])
    inkLine(
      pen,
      [
        [middle + along * far.half, far.y],
        [middle + along * near.half, near.y],
      ],
      2.4,
      faded('#1c1a44', 0.5),
      { start: 1, end: 1 },
    );
}
