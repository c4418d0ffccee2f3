/** The places of the stories (places.ts) at all hours and in all weathers. */
import { newPen, picture, type Pen, type Picture } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, type Point } from '../../draw/curves';
import { outOfFocus } from '../../draw/layers';
import { glow, gradient } from '../../draw/light';
import { memoized } from '../../draw/memoized';
import { seededRandom } from '../../draw/random';
import type { Light } from '../../figures/light';
import { cartCab } from '../../moments/cartCab';
import { dancers } from '../../moments/danceOnQuay';
import { lamplighter } from '../../moments/lamplighter';
import { nightBeat } from '../../moments/nightBeat';
import { onFarRoof } from '../../moments/onFarRoof';
import { shipReflection } from '../../moments/shipAtNight';
import { place, type Place } from '../scenes';
import type { Look } from '../scenes/photograph';
import { lightAt } from '../scenes/light';
import { atHour, places } from './places';

const [width, height] = [1560, 720];

function cover(pen: Pen, how: GlobalCompositeOperation, [above, below]: readonly [string, string], strength: number): void {
  pen.save();
  pen.globalCompositeOperation = how;
  pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded(above, strength), faded(below, strength)]);
  pen.fillRect(0, 0, width, height);
  pen.restore();
}

/** Places that are drawn in the light of the morning already. */
const inMorningLight: ReadonlySet<Place> = new Set(['tramSeats']);

interface Daylight {
  /** How dark the shadows stay: 1 changes nothing, 0.4 is a bright day. */
  dark: number;
  colours: number;
  /** Factors for red, green and blue, at the upper and at the lower edge of the picture. */
  above: readonly [number, number, number];
  below: readonly [number, number, number];
}

/** Places that are drawn at dusk. At night only one lamp or the moon lights them: its position in the picture. */
const atDusk: Partial<Record<Place, Point>> = { platform: [694, 150], lighthouse: [534, 222] };

function nightfall(pen: Pen, lamp: Point): void {
  cover(pen, 'hue', ['#4a52b0', '#6a5cb4'], 0.55);
  cover(pen, 'multiply', ['#5c64be', '#a49cd8'], 0.8);
  for (const radius of [460, 170]) glow(pen, lamp, radius, '#ffcf8a', 0.55);
}

/**
 * The daylight of each hour. Most places are drawn at night; daylight brightens their shadows, as in a photograph with a longer exposure.
 */
const hours: Readonly<Record<string, Daylight | false>> = {
  night: false,
  dawn: { dark: 0.56, colours: 1.35, above: [0.96, 0.98, 1.08], below: [1.16, 1.01, 0.94] },
  day: { dark: 0.42, colours: 1.4, above: [0.98, 1.1, 1.08], below: [1.08, 1.11, 0.98] },
  dusk: { dark: 0.68, colours: 1.35, above: [1.12, 0.88, 1], below: [1.36, 0.98, 0.78] },
};

/** The daylight for places that were drawn with a morning sky. */
const morning: Daylight = { dark: 0.45, colours: 1.4, above: [0.99, 1, 1.08], below: [1.12, 1.03, 0.94] };

/** The daylight for places that were drawn at dusk already, so no red is added. */
const lateDusk: Daylight = { dark: 0.8, colours: 0.95, above: [1, 0.96, 1.04], below: [1.06, 1, 0.96] };

function brighten(pen: Pen, { dark, colours, above, below }: Daylight): void {
  const image = pen.getImageData(0, 0, width, height);
  const { data } = image;
  const bright = Float32Array.from({ length: 256 }, (_, value) => 255 * (value / 255) ** dark);
  for (let y = 0, at = 0; y < height; y++) {
    const [red, green, blue] = above.map((value, i) => value + (below[i]! - value) * (y / height)) as [number, number, number];
    for (let x = 0; x < width; x++, at += 4) {
      const [r, g, b] = [bright[data[at]!]!, bright[data[at + 1]!]!, bright[data[at + 2]!]!];
      const grey = (r * 0.3 + g * 0.59 + b * 0.11) * (1 - colours);
      data[at] = (grey + r * colours) * red;
      data[at + 1] = (grey + g * colours) * green;
      data[at + 2] = (grey + b * colours) * blue;
    }
  }
  pen.putImageData(image, 0, 0);
}

function drops(pen: Pen, count: number, draw: (x: number, y: number, near: number) => void): void {
  const random = seededRandom(count);
  for (let i = 0; i < count; i++) draw(random() * width, random() * height, random());
}

/** The changes for each weather. Indoors only the grey light of the day is visible, but neither rain nor snow. */
const weathers: Readonly<Record<string, (pen: Pen, isOutside: boolean) => void>> = {
  clear: () => {},
  grey: pen => cover(pen, 'saturation', ['#80808c', '#80808c'], 0.55),
  /** Only the light of the fog is drawn here. The banks of fog, like the drops of rain, are animated by the game. */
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

const covered: ReadonlySet<string> = new Set(['grey', 'rain', 'snow', 'fog']);

type Time = NonNullable<Look['clock']>;
/** The time on the clocks of these places, by the hour of the scene. */
const withClock: ReadonlySet<string> = new Set(['clinic', 'station', 'platform', 'platform_empty']);
const times: Readonly<Record<string, Time>> = { dawn: [5, 40], day: [12, 0], dusk: [6, 0] };
/** Stories play at all hours of the night, so only these places have a clock then. */
const lateEvening: Time = [10, 58];
const withClockAtNight: ReadonlySet<string> = new Set(['first_aid', 'platform', 'platform_empty']);

function clockOf(where: string, hour: string): Time | undefined {
  if (hour === 'night') return withClockAtNight.has(where) ? lateEvening : undefined;
  return withClock.has(where) ? times[hour] : undefined;
}

/** Memoized, as a place is drawn again for each look. */
const lookOf = memoized((options: object, now: object | undefined, rain: boolean, snow: boolean, clock: Time | undefined): Look => ({
  ...options,
  ...now,
  ...{ rain, snow, ...(clock && { clock }) },
}));

/** Memoized, as one place is used for many hours and weathers. */
const softly = memoized((base: Place, day: boolean | 'morning', grey: boolean, look: Look) => place(base, { day, grey, look }), 4);

/** Splits a name such as "harbour_dawn_fog" into place, hour and weather. */
const partsOf = (name: string): string[] => /^(\w+)_([a-z]+)_([a-z]+)$/.exec(name)?.slice(1) ?? [];

/** Returns the recipe for the picture of a scene by its name; undefined for an unknown place, hour or weather. */
export function scene(name: string): (() => Picture) | undefined {
  const [where = '', hour = '', weather = ''] = partsOf(name);
  const [known, daylight, fall] = [places.get(where), hours[hour], weathers[weather]];
  if (!known || daylight === undefined || !fall) return undefined;
  const { drawing, options, isOutdoors } = known;
  return () => {
    const pen = newPen(width, height);
    const now = atHour[drawing]?.[hour];
    const day = hour === 'day' || (hour === 'dawn' && !now && 'morning');
    const look = lookOf(options, now, weather === 'rain', weather === 'snow', clockOf(where, hour));
    pen.drawImage(softly(drawing, day, covered.has(weather), look), 0, 0);
    if (daylight && !inMorningLight.has(drawing)) brighten(pen, now && hour === 'dusk' ? lateDusk : day === 'morning' ? morning : daylight);
    else if (atDusk[drawing]) nightfall(pen, atDusk[drawing]);
    if (where === 'harbour_dance') dancers(pen);
    nightBeat(pen, where);
    if (where === 'street_lamplighter') lamplighter(pen);
    if (where === 'street_from_cart') cartCab(pen);
    if (where === 'tiled_roof_call') onFarRoof(pen, lightOf(name, 850));
    if (where === 'harbour_ship_below') shipReflection(pen);
    if (where === 'library_dark') cover(pen, 'multiply', ['#4a5296', '#2f3468'], 0.9);
    fall(pen, isOutdoors);
    return pen.canvas;
  };
}

/** The light on people by day. At night it is the light of the place's lamp. */
const daylights: Readonly<Record<string, Partial<Light>>> = {
  dawn: { near: '#fff6ee', far: '#b4b4dc', edge: '#ffe2cc' },
  day: { near: '#ffffff', far: '#c2c8e6', edge: '#ffffff' },
  dusk: { near: '#ffe8d0', far: '#a487b4', edge: '#ffb07c' },
};

/** The light on a person in a scene. `x` is the distance of the person from the left end of the stage. */
export function lightOf(name: string, x: number): Light {
  const [where, hour, weather] = partsOf(name) as [string, string, string];
  const { drawing, light: lamp, isOutdoors } = places.get(where)!;
  const light = { ...lightAt(drawing, x, lamp), ...daylights[hour] };
  if (weather === 'clear' || (hour === 'night' && !isOutdoors)) return light;
  // Below clouds both sides of a person are lit alike.
  const { near, far, edge } = light;
  return { ...light, near: mix(near, '#d6deee', 0.7), far: mix(far, '#c6cce0', 0.4), edge: mix(edge, far, 0.5) };
}

/** The scene as seen through half-closed eyes, blurred. */
export const asleep = (seen: Picture): Picture =>
  picture(width, height, pen => {
    pen.drawImage(outOfFocus(seen, 16), 0, 0);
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
