/** The places of the stories (../../story/places.md) in their hours and weathers. A new place is a row here. */
import { newPen, picture, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle } from '../../draw/curves';
import { gradient } from '../../draw/light';
import { seededRandom } from '../../draw/random';
import { place, type Place } from '../scenes';
import { outdoors } from './outdoors';

const places: Readonly<Record<string, Place>> = {
  office: 'office',
  street: 'street',
  bar_alley: 'street',
  harbour: 'harbour',
  watch_hut: 'questioning',
  ticket_booth: 'archive',
  waiting_hall: 'platform',
  harbour_ship: 'harbour',
  ship_deck: 'harbour',
  ship_corridor: 'hotel',
  ship_cabin: 'bedroom',
  ship_dining: 'bar',
  ship_ballroom: 'moonHouse',
  ship_studio: 'archive',
  ship_lost: 'archive',
  bar: 'bar',
  first_aid: 'hospital',
  clinic: 'hospital',
  station: 'questioning',
  kitchen: 'kitchen',
  clock_tower: 'clockTower',
  lighthouse: 'clockTower',
  library: 'library',
  archive: 'archive',
  theatre: 'bar',
  cafe: 'cafe',
  platform: 'platform',
  park: 'park',
  rooftop: 'rooftop',
  balcony: 'balcony',
  hospital: 'hospital',
  hotel_hall: 'hotel',
  ceiling: 'bedroom',
  moon_hill: 'moonHill',
  room_night: 'room',
  court: 'library',
};

const [width, height] = [1560, 720];

function cover(pen: Pen, how: GlobalCompositeOperation, [above, below]: readonly [string, string], strength: number): void {
  pen.save();
  pen.globalCompositeOperation = how;
  pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded(above, strength), faded(below, strength)]);
  pen.fillRect(0, 0, width, height);
  pen.restore();
}

/** Every place is drawn at night; the sun is laid over it. */
const hours: Readonly<Record<string, (pen: Pen) => void>> = {
  night: () => {},
  dawn: pen => {
    cover(pen, 'screen', ['#5d76b8', '#c98fa0'], 0.5);
    cover(pen, 'soft-light', ['#b9cdf8', '#ffd2ba'], 0.8);
  },
  day: pen => {
    cover(pen, 'screen', ['#8fb0ea', '#a99fd0'], 0.46);
    cover(pen, 'soft-light', ['#ffffff', '#fff1d8'], 0.75);
  },
  dusk: pen => {
    cover(pen, 'screen', ['#7a4a78', '#d07a4e'], 0.42);
    cover(pen, 'soft-light', ['#ff9c7a', '#ffc48a'], 0.75);
  },
};

function drops(pen: Pen, count: number, draw: (x: number, y: number, near: number) => void): void {
  const random = seededRandom(count);
  for (let i = 0; i < count; i++) draw(random() * width, random() * height, random());
}

/** A grey day comes in through the windows; what falls does not. */
const weathers: Readonly<Record<string, (pen: Pen, isOutside: boolean) => void>> = {
  clear: () => {},
  grey: pen => cover(pen, 'saturation', ['#80808c', '#80808c'], 0.55),
  /** The banks of fog and the drops are the game's: they move. */
  fog: (pen, isOutside) => isOutside && cover(pen, 'source-over', ['#aab2d6', '#c9cfe8'], 0.2),
  rain: pen => {
    cover(pen, 'saturation', ['#70748c', '#70748c'], 0.4);
    cover(pen, 'multiply', ['#a9b0d0', '#c3c7e0'], 0.6);
  },
  snow: (pen, isOutside) => {
    cover(pen, 'screen', ['#4c5680', '#7480a8'], 0.3);
    if (isOutside)
      drops(pen, 360, (x, y, near) => {
        pen.fillStyle = faded('#ffffff', 0.25 + near * 0.55);
        pen.fill(circle(x, y, 1 + near * 4));
      });
  },
};

/** "harbour_dawn_fog"; nothing for a place that nobody has drawn. */
export function scene(name: string): (() => Picture) | undefined {
  const [, where, hour, weather] = /^(\w+)_([a-z]+)_([a-z]+)$/.exec(name) ?? [];
  const [base, shine, fall] = [places[where ?? ''], hours[hour ?? ''], weathers[weather ?? '']];
  if (!base || !shine || !fall) return undefined;
  return () => {
    const pen = place(base).getContext('2d');
    shine(pen);
    fall(pen, outdoors.has(where!));
    return pen.canvas;
  };
}

/** As one sees it before the eyes are quite open. */
export const asleep = (seen: Picture): Picture =>
  picture(width, height, pen => {
    pen.filter = 'blur(16px)';
    pen.drawImage(seen, -30, -30, width + 60, height + 60);
    pen.filter = 'none';
    for (const [edge, end] of [
      [0, 300],
      [height, height - 300],
    ] as const) {
      pen.fillStyle = gradient(pen, [0, edge], [0, end], ['#0c0b1c', faded('#0c0b1c', 0)]);
      pen.fillRect(0, Math.min(edge, end), width, 300);
    }
  });

export const black = (): Picture => {
  const pen = newPen(width, height);
  pen.fillStyle = '#000000';
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
};
