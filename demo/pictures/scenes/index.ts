/**
 * Every place of the story, as a picture of the whole stage. To add one: write its file, with the far things first and the light
 * last, and name it here.
 */
import { newPen, picture, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { roundGradient } from '../../draw/light';
import { once } from '../../draw/once';
import { bokeh } from './outdoors';
import { balcony } from './balcony';
import { clockTower } from './clockTower';
import { harbour } from './harbour';
import { library } from './library';
import { office } from './office';
import { moonHill } from './moonHill';
import { moonHouse } from './moonHouse';
import { rooftop } from './rooftop';
import { room } from './room';
import { street } from './street';

const places = { moonHill, moonHouse, room, office, street, balcony, rooftop, library, harbour, clockTower } satisfies Record<
  string,
  (pen: Pen) => void
>;
export type Place = keyof typeof places;

const [width, height] = [1560, 720];

/** Backgrounds are soft, so that people and controls stand before them: 1.2 is just enough, 3 is far away. */
export function place(name: Place, { blur = 1.2, scale = 1 } = {}): Picture {
  const sharp = sharpPlace(name, scale);
  const pen = newPen(width, height, scale);
  pen.drawImage(sharp, 0, 0, width, height);
  pen.filter = `blur(${blur * scale}px)`;
  // A little larger, so that the blur finds colours beyond the edge.
  pen.drawImage(sharp, -3 * blur, -3 * blur, width + 6 * blur, height + 6 * blur);
  pen.filter = 'none';
  darkCorners(pen);
  bokeh(pen, 26, [0, 380, width, 340], { colors: ['#cbc0fb', '#ffe2b8', '#ffc4d4'], sizes: [3, 16], seed: 9, strength: 0.22 });
  return pen.canvas;
}

/** Dozens of pictures show the same ten places. */
const sharpPlace = once((name: Place, scale: number) => picture(width, height, places[name], scale));

/** A place as it lies behind the sheets of a screen: far away and darkened. */
export function behind(name: Place): Picture {
  const pen = newPen(width, height);
  pen.drawImage(place(name, { blur: 6 }), 0, 0);
  pen.fillStyle = faded('#222042', 0.45);
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
}

function darkCorners(pen: Pen): void {
  const [x, y, flat] = [width / 2, height * 0.46, 0.62];
  pen.save();
  pen.translate(x, y);
  pen.scale(1, flat);
  pen.fillStyle = roundGradient(pen, [0, 0], 980, [
    [0, faded('#14132c', 0)],
    [0.5, faded('#14132c', 0)],
    [1, faded('#14132c', 0.55)],
  ]);
  pen.fillRect(-x - 10, -y / flat - 10, width + 20, height / flat + 40);
  pen.restore();
}
