/** Backgrounds of the dramas and of the main room, and the small pictures by which a player chooses the room. */
import { blurred, newPen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { ellipse } from '../draw/curves';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { place, type Place } from './scenes';

const backgrounds: Record<string, Place> = {
  room_night: 'room',
  office: 'office',
  street: 'street',
  balcony: 'balcony',
  rooftop: 'rooftop',
  library: 'library',
  harbour: 'harbour',
  clock_tower: 'clockTower',
};

/** The scenes of the main room, by their ids. */
const rooms: readonly Place[] = ['moonHouse', 'office', 'street', 'balcony'];

const small = (name: Place) => (): Picture => {
  const pen = newPen(312, 144);
  pen.drawImage(place(name, { scale: 0.4, blur: 0.5 }), 0, 0, 312, 144);
  return pen.canvas;
};

/** The room behind its menus: far away, quiet at both sides, and with a shade behind him who stands before it. */
const behindMenus = (name: Place) => (): Picture => {
  const pen = place(name, { blur: 2 }).getContext('2d');
  blurred(pen, 40, () => {
    pen.fillStyle = faded('#15142f', 0.42);
    pen.fill(ellipse(780, 470, 215, 440));
  });
  for (const [edge, end] of [
    [0, 300],
    [1560, 1000],
  ] as const) {
    pen.fillStyle = gradient(pen, [edge, 0], [end, 0], [faded('#1d1b3d', 0.7), faded('#222042', 0.42), faded('#222042', 0)]);
    pen.fillRect(Math.min(edge, end), 0, Math.abs(end - edge), 720);
  }
  pen.fillStyle = gradient(pen, [0, 0], [0, 130], [faded('#1d1b3d', 0.5), faded('#1d1b3d', 0)]);
  pen.fillRect(0, 0, 1560, 130);
  return pen.canvas;
};

export default {
  ...Object.fromEntries(Object.entries(backgrounds).map(([file, name]): [string, Recipe] => [`res/scene/${file}.jpg`, () => place(name)])),
  ...Object.fromEntries(
    rooms.flatMap((name, id): [string, Recipe][] => [
      [`res/image/main_room/${id}.jpg`, () => place(name, { blur: 0.6 })],
      [`res/image/main_room/${id}_mohu.jpg`, behindMenus(name)],
      [`res/image/decorate/scene_${id}.jpg`, small(name)],
    ]),
  ),
} satisfies Recipes;
