/**
 * Small pictures of the sections for the story maps. They show a large moment or an object of the section, if it has one, and otherwise the
 * people who speak, in one of four framings. A blurred version is shown until the section is read.
 */
import { newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { glow, gradient } from '../../draw/light';
import { memoized } from '../../draw/memoized';
import { seededRandom } from '../../draw/random';
import type { Preview } from '../../drama/previews';
import { sittingCat } from '../../figures/cat';
import type { MoodName } from '../../figures/face';
import { stand } from '../../figures/lit';
import type { Posed } from '../../figures/posed';
import { towards, type PostureName } from '../../figures/postures';
import { drawPuppet } from '../../figures/puppet';
import { cast } from './people';
import { lightOf, scene } from './scenes';
import { moment, thing } from './things';

const [width, height] = [216, 100];
/** Previews are drawn twice as large and then reduced, which smooths their edges. */
const [wide, high] = [width * 2, height * 2];

/** The background in half the size of the stage, which is enough for a preview. */
const seen = memoized((name: string) => picture(780, 360, pen => pen.drawImage(scene(name)!(), 0, 0, 780, 360)));

interface Shot {
  pen: Pen;
  scene: string;
  /** The people in the preview, without the cat. */
  people: Preview['who'];
  /** The side of the first person: -1 is the left, 1 the right. */
  side: -1 | 1;
}

/**
 * Draws a person in the light of the scene. `tall` is the number of figure points that fit into the preview, `top` the figure point at its
 * upper edge.
 */
function show(
  { pen, scene: place }: Shot,
  [name, mood]: Preview['who'][number],
  x: number,
  { tall, top, ...pose }: Posed & { tall: number; top: number },
): void {
  const person = cast[name]!;
  const scale = high / tall;
  // Women and children are smaller than men, so they are drawn a little higher.
  const up = top + (1 - (person.size ?? 1)) * 1150 + (person.face.woman ? 48 : 0);
  const light = lightOf(place, (x / wide) * 1560);
  stand(pen, person, { at: [x, -up * scale], scale, light, halo: 14, mood: mood as MoodName, ...pose });
}

const postureOf = ([name, , posture = 'standing']: Preview['who'][number]): Posed => ({
  posture: towards(cast[name]!.looks, posture as PostureName),
});

/** The framings, each for two people. A single person has the whole preview. */
const framings: readonly ((shot: Shot) => void)[] = [
  function faceToFace(shot) {
    shot.people.forEach((who, i) => {
      const side = i ? -shot.side : shot.side;
      show(shot, who, wide / 2 + side * (shot.people.length < 2 ? 40 : 92), { tall: 330 + i * 40, top: 44, yaw: side * 26 });
    });
  },
  function near(shot) {
    const [first, second] = shot.people;
    if (second) show(shot, second, wide / 2 - shot.side * 128, { tall: 520, top: 20, yaw: -shot.side * 30 });
    if (first) show(shot, first, wide / 2 + shot.side * 78, { tall: 250, top: 64, yaw: shot.side * 16 });
  },
  function overShoulder(shot) {
    const [first, second] = shot.people;
    if (first) show(shot, first, wide / 2 + shot.side * (second ? 60 : 90), { tall: 360, top: 36, yaw: shot.side * 20 });
    if (second) show(shot, second, wide / 2 - shot.side * 132, { tall: 350, top: 40, posture: 'fromBehind' });
  },
  function far(shot) {
    shot.people.forEach((who, i) => {
      const side = i ? -shot.side : shot.side;
      show(shot, who, wide / 2 + side * (shot.people.length < 2 ? 90 : 74), { tall: 640, top: 10, ...postureOf(who) });
    });
  },
];

/** Draws the cat on the edge of a table, in front of the people and as large as a real cat would be beside them. */
function drawCat(pen: Pen, x: number, size: number): void {
  const edge = 178;
  pen.fillStyle = gradient(pen, [0, edge], [0, high], [mix('#b98a78', '#2a2048', 0.25), '#3a2848']);
  pen.fillRect(0, edge, wide, high - edge);
  pen.fillStyle = faded('#ffe6cc', 0.6);
  pen.fillRect(0, edge, wide, 2);
  withSavedPen(pen, () => {
    pen.translate(x, edge + 5);
    pen.scale(size, size);
    shadowed(pen, { color: faded('#14132c', 0.5), blur: 10 }, () => drawPuppet(pen, sittingCat, { shown: { shadow: '' } }));
  });
}

function drawThing(shot: Shot, name: string): void {
  const [first] = shot.people;
  if (first) show(shot, first, wide / 2 + shot.side * 118, { tall: 330, top: 44, yaw: shot.side * 30, pitch: 6 });
  shot.pen.drawImage(thing(name)!(), wide / 2 - shot.side * 82 - 104, -4, 208, 208);
}

function place(pen: Pen, name: string, across: number, random: () => number): void {
  const tall = (across * height) / width;
  pen.drawImage(seen(name), random() * (780 - across), 110 - tall * 0.2, across, tall, 0, 0, wide, high);
}

export function preview({ scene: name, who, shows }: Preview, seed: number): Picture {
  const large = newPen(wide, high);
  if (shows?.kind === 'moment') large.drawImage(moment(shows.name)!(), 0, 0, wide, high);
  else {
    const random = seededRandom(seed + 1);
    const framing = seed % framings.length;
    place(large, name, framing === 3 ? 620 : 430 + random() * 130, random);
    const shot: Shot = { pen: large, scene: name, people: who.filter(([person]) => person !== 'cat'), side: random() < 0.5 ? -1 : 1 };
    const hasCat = shot.people.length < who.length;
    if (shows) drawThing(shot, shows.name);
    else framings[hasCat ? 0 : framing]!(shot);
    if (hasCat && !shows) drawCat(large, wide / 2 - shot.side * (shot.people.length ? 70 : 0), shot.people.length ? 0.42 : 0.7);
    const { side, edge } = lightOf(name, 780);
    glow(large, [width * (1 + 0.7 * side), 0], width * 1.3, edge, 0.24);
  }
  large.fillStyle = gradient(large, [0, height * 1.3], [0, high], [faded('#1b1a3c', 0), faded('#1b1a3c', 0.4)]);
  large.fillRect(0, height * 1.3, wide, height);
  return picture(width, height, pen => pen.drawImage(large.canvas, 0, 0, width, height));
}
