/** 老局长 on his beat, as those see him who follow twenty steps behind: a small figure before the shops. */
import type { Pen } from '../draw/canvas';
import { stand } from '../figures/lit';
import type { Person } from '../figures/people';
import { townspeople } from '../figures/townspeople';
import { lightAt } from '../pictures/scenes/light';

const { laojuzhang, duanmin } = townspeople;
/** Beyond the light of a lamp his back bends. */
const tired: Person = { ...laojuzhang, stoop: 1 };

type Walker = readonly [person: Person, x: number, top: number, scale: number];

/** Who walks ahead, by the name of the scene. */
const walkers: Readonly<Record<string, readonly Walker[]>> = {
  street_beat: [[laojuzhang, 1052, 362, 0.13]],
  street_beat_dark: [[tired, 1290, 362, 0.13]],
  street_beat_followed: [
    [laojuzhang, 1290, 372, 0.12],
    [duanmin, 900, 340, 0.15],
  ],
};

export function nightBeat(pen: Pen, scene: string): void {
  for (const [person, x, top, scale] of walkers[scene] ?? [])
    stand(pen, person, { at: [x, top], scale, light: lightAt('street', x), halo: 8, posture: 'fromBehind' });
}
