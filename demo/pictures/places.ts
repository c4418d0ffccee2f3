/** Backgrounds of the dramas, and the small pictures by which a player chooses the room. */
import { newPen, type Picture } from '../draw/canvas';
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
const rooms: readonly Place[] = ['room', 'office', 'street', 'balcony'];

const small = (name: Place) => (): Picture => {
  const pen = newPen(312, 144);
  pen.drawImage(place(name, { scale: 0.4, blur: 0.5 }), 0, 0, 312, 144);
  return pen.canvas;
};

export default {
  ...Object.fromEntries(Object.entries(backgrounds).map(([file, name]): [string, Recipe] => [`res/scene/${file}.jpg`, () => place(name)])),
  ...Object.fromEntries(rooms.map((name, id): [string, Recipe] => [`res/image/decorate/scene_${id}.jpg`, small(name)])),
} satisfies Recipes;
