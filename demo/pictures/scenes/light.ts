/**
 * The light of each place: its colour, and the lamp that lights people there. All places are painted in the same violet. Here only that
 * violet is replaced by the place's own colour. The brightness stays the same, so that letters and people are visible as before.
 */
import type { Pen } from '../../draw/canvas';
import { channels, mix } from '../../draw/colours';
import type { Light } from '../../figures/light';
import type { Person } from '../../figures/people';
import type { Place } from '.';

/** The lamps: the colour that white takes in their light, and the colour of the light along a person's outline. */
const lamps = {
  lamp: ['#fff6e8', '#ffc080'],
  fire: ['#ffefd6', '#ffa25a'],
  moon: ['#fafbff', '#e6ecff'],
  white: ['#fafffd', '#dcfff2'],
  sunset: ['#fff2e8', '#ffb08a'],
} as const;

export interface PlaceLight {
  /** The colour that replaces the violet #5a5690. Places without this value stay violet. */
  night?: string;
  lamp: keyof typeof lamps;
  /** The distance of the lamp from the left end of the stage, in points. */
  x: number;
}

const lights: Readonly<Record<Place, PlaceLight>> = {
  agency: { night: '#3d6472', lamp: 'lamp', x: 1060 },
  archive: { night: '#7a5c34', lamp: 'lamp', x: 670 },
  attic: { night: '#8a5a3c', lamp: 'lamp', x: 800 },
  backLane: { night: '#5a5a8c', lamp: 'lamp', x: 300 },
  backSteps: { night: '#4a5a94', lamp: 'lamp', x: 500 },
  balcony: { lamp: 'moon', x: 1180 },
  bar: { night: '#9a5a28', lamp: 'fire', x: 620 },
  barAlley: { night: '#4a5488', lamp: 'lamp', x: 1100 },
  bareRoom: { lamp: 'lamp', x: 1180 },
  bedroom: { lamp: 'moon', x: 1500 },
  blueBedroom: { lamp: 'moon', x: 780 },
  cafe: { night: '#46687a', lamp: 'lamp', x: 1010 },
  cellar: { night: '#5a5c7c', lamp: 'lamp', x: 780 },
  clinic: { night: '#60766e', lamp: 'white', x: 1390 },
  clockTower: { night: '#4c6278', lamp: 'moon', x: 760 },
  court: { night: '#6a5a3c', lamp: 'lamp', x: 780 },
  gallery: { night: '#42649a', lamp: 'sunset', x: 1200 },
  harbour: { night: '#2e6c7c', lamp: 'moon', x: 510 },
  hillSteps: { night: '#48609a', lamp: 'lamp', x: 860 },
  homeEntrance: { night: '#48609a', lamp: 'lamp', x: 780 },
  hospital: { night: '#41707c', lamp: 'white', x: 740 },
  hotel: { night: '#86683a', lamp: 'lamp', x: 780 },
  kitchen: { night: '#667048', lamp: 'lamp', x: 790 },
  kitchenOnHill: { night: '#7a6048', lamp: 'lamp', x: 790 },
  lampRoom: { night: '#42649a', lamp: 'sunset', x: 600 },
  largeBed: { night: '#86664a', lamp: 'white', x: 560 },
  library: { night: '#3c6a5e', lamp: 'lamp', x: 790 },
  lighthouse: { night: '#42649a', lamp: 'sunset', x: 820 },
  liveRoom: { night: '#7a5a78', lamp: 'lamp', x: 980 },
  lockedHouse: { lamp: 'lamp', x: 1400 },
  moonHill: { lamp: 'moon', x: 1120 },
  moonHouse: { lamp: 'moon', x: 600 },
  office: { night: '#48648c', lamp: 'lamp', x: 1130 },
  openSea: { night: '#2e6c7c', lamp: 'moon', x: 510 },
  park: { night: '#40608c', lamp: 'sunset', x: 780 },
  platform: { night: '#48609a', lamp: 'sunset', x: 1200 },
  quay: { night: '#2e6c7c', lamp: 'moon', x: 510 },
  quayWall: { night: '#2e6c7c', lamp: 'lamp', x: 200 },
  questioning: { night: '#5a6650', lamp: 'lamp', x: 790 },
  rooftop: { night: '#4059a0', lamp: 'moon', x: 330 },
  room: { lamp: 'lamp', x: 390 },
  servers: { night: '#3a649a', lamp: 'white', x: 780 },
  shipBallroom: { night: '#86506c', lamp: 'white', x: 780 },
  shipBridge: { night: '#34608a', lamp: 'lamp', x: 1200 },
  shipCabin: { night: '#5c5040', lamp: 'lamp', x: 900 },
  shipCorridor: { night: '#7a4a44', lamp: 'lamp', x: 780 },
  shipDeck: { night: '#34608a', lamp: 'lamp', x: 1200 },
  shipDining: { night: '#4c6070', lamp: 'fire', x: 780 },
  shipLost: { night: '#5c663c', lamp: 'lamp', x: 780 },
  shipStudio: { night: '#8c5468', lamp: 'lamp', x: 900 },
  stairwell: { night: '#7a6a5c', lamp: 'lamp', x: 700 },
  station: { night: '#38609a', lamp: 'lamp', x: 840 },
  street: { night: '#40589c', lamp: 'lamp', x: 780 },
  theatre: { night: '#94404c', lamp: 'sunset', x: 780 },
  theatreStage: { night: '#94404c', lamp: 'sunset', x: 780 },
  ticketBooth: { night: '#54707c', lamp: 'white', x: 860 },
  tiledRoof: { night: '#4059a0', lamp: 'moon', x: 330 },
  towerSquare: { night: '#4a64a0', lamp: 'lamp', x: 780 },
  tram: { night: '#6a6a7c', lamp: 'lamp', x: 780 },
  tramSeats: { lamp: 'sunset', x: 150 },
  twinRoom: { night: '#446270', lamp: 'lamp', x: 1150 },
  waitingHall: { night: '#58707c', lamp: 'white', x: 780 },
  ward: { night: '#41707c', lamp: 'white', x: 780 },
  watchHut: { night: '#945a34', lamp: 'fire', x: 620 },
};

/**
 * The light of a place on a person. `x` is the distance of the person from the left end of the stage, and `other` has what is different
 * because another lamp burns than usual.
 */
export function lightAt(place: Place, x: number, other: Partial<PlaceLight> = {}): Light {
  const { night = violet, lamp, x: shines } = { ...lights[place], ...other };
  const [near, edge] = lamps[lamp];
  // Shadows on skin keep some red everywhere, as people would look ill in a blue place otherwise.
  const far = mix(mix(night, '#b8648c', 0.65), '#ffffff', 0.5);
  return { side: shines < x ? -1 : 1, near, far, edge, back: mix(night, '#1a1636', 0.4) };
}

/** The light on a person whose lamp stands before the face. */
export const lightOnFace = (place: Place, { looks }: Person): Light => lightAt(place, looks === 'left' ? 1560 : 0);

const violet = '#5a5690';
const brightness = (red: number, green: number, blue: number): number => 0.3 * red + 0.59 * green + 0.11 * blue;

/** How much red and blue a colour has, compared with a grey of the same brightness. */
function beyondGrey(color: string): readonly [red: number, blue: number] {
  const [red, green, blue] = channels(color);
  const grey = brightness(red, green, blue);
  return [red - grey, blue - grey];
}

/** Colours a picture in the light of its place. With `strength` 1 the colour is complete. */
export function giveColour(pen: Pen, place: Place, strength = 1): void {
  const { night } = lights[place];
  if (night) colourNight(pen, night, strength);
}

/** Replaces the violet #5a5690 in a picture by the colour `night`, and shifts all similar violets alike. */
export function colourNight(pen: Pen, night: string, strength = 1): void {
  const [from, to] = [beyondGrey(violet), beyondGrey(night)];
  const isWarm = to[0] > to[1];
  // The change of red, green and blue for each unit of blue that a pixel has above its grey.
  const [red, blue] = [(strength * (to[0] - from[0])) / from[1], (strength * (to[1] - from[1])) / from[1]];
  const green = (0.3 * red + 0.11 * blue) / -0.59;
  const image = pen.getImageData(0, 0, pen.canvas.width, pen.canvas.height);
  const { data } = image;
  for (let at = 0; at < data.length; at += 4) {
    const [r, g, b] = [data[at]!, data[at + 1]!, data[at + 2]!];
    // The blue of a sky by day has more green than red. It is left as it is.
    let more = b - brightness(r, g, b) - 2 * Math.max(0, g - r);
    if (more <= 0) continue;
    // In places with warm light, the darkest blue is the night behind a window, which keeps most of its colour; the brightest blue is neon
    // light, which keeps all of it.
    if (isWarm) more *= Math.min(1, Math.max(0.3, 1.5 - (2.8 * more) / b), (255 - b) / 70);
    data[at] = r + more * red;
    data[at + 1] = g + more * green;
    data[at + 2] = b + more * blue;
  }
  pen.putImageData(image, 0, 0);
}
