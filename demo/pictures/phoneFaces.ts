/** Profile pictures of the heroes on the phone, nine each. The player chooses one; the first is the default. */
import { clipped, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { faded, mix, tones } from '../draw/colours';
import { circle } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import type { MoodName } from '../figures/face';
import { moonCat } from '../figures/moonCat';
import type { OutfitName } from '../figures/outfits';
import { heroes, type Person } from '../figures/people';
import { posed } from '../figures/posed';
import { towards, type PostureName } from '../figures/postures';
import { drawPuppet, type Shown } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { broughtHome } from '../things/broughtHome';
import { presents } from '../things/presents';
import { drawEmoji, type Emoji } from './recipes/icons';
import { voiceWave } from './recipes/handset';
import { dumpling } from './recipes/snapshots';
import { place, type Place } from './scenes';
import { lightOnFace } from './scenes/light';

type Shot = (pen: Pen, him: Person) => void;

const ground = (pen: Pen, name: Place): void => {
  const scene = place(name, { blur: 5, scale: 0.5 });
  pen.drawImage(scene, (scene.width - scene.height) / 2, 0, scene.height, scene.height, 0, 0, 180, 180);
};

interface Face {
  mood: MoodName;
  outfit?: OutfitName;
  posture?: PostureName;
  /** The height of the picture in figure points. A smaller value is a closer view. */
  tall?: number;
  top?: number;
}

const face =
  (where: Place, { mood, outfit, posture = 'standing', tall = 320, top = 20 }: Face): Shot =>
  (pen, him) => {
    ground(pen, where);
    const figure = posed(him, {
      width: 360,
      height: 360,
      tall,
      top,
      posture: towards(him.looks, posture),
      mood,
      light: lightOnFace(where, him),
      ...(outfit && { outfit }),
    });
    shadowed(pen, { color: faded('#181636', 0.5), blur: 10 }, () => pen.drawImage(figure, 0, 0, 180, 180));
  };

/** A profile picture of an object, without the hero. */
const thing =
  (color: string, draw: (pen: Pen) => void): Shot =>
  pen => {
    pen.fillStyle = gradient(pen, [0, 0], [140, 180], [mix(color, '#ffffff', 0.55), color, mix(color, '#221f4c', 0.45)]);
    pen.fillRect(0, 0, 180, 180);
    glow(pen, [90, 84], 90, '#ffffff', 0.55);
    pen.translate(30, 30);
    draw(pen);
  };

const emoji = (name: Emoji) => (pen: Pen) => drawEmoji(pen, name, 60, 60, 104);

/** A profile picture of the cat. */
const cat =
  (where: Place, shown: Shown, [x, y, size, head]: readonly [number, number, number, number]): Shot =>
  pen => {
    ground(pen, where);
    pen.translate(x, y);
    pen.scale(size, size);
    drawPuppet(pen, moonCat, { shown, pose: { head } });
  };

const albums: readonly (readonly Shot[])[] = [
  [
    face('office', { mood: 'smile' }),
    face('court', { mood: 'calm', outfit: 'rainCoat' }),
    face('library', { mood: 'thinking', outfit: 'weekendSweater', posture: 'thinking', tall: 400 }),
    face('quay', { mood: 'calm', posture: 'fromBehind', tall: 520 }),
    thing('#5c6fc4', presents.pocketWatch),
    thing('#8fa9e6', broughtHome.sweetWrapper),
    cat('office', { eyes: 'shut' }, [90, 238, 0.5, -8]),
    face('moonHill', { mood: 'smile', outfit: 'lastLamp' }),
    face('street', { mood: 'surprised', posture: 'umbrella', outfit: 'rainCoat', tall: 470, top: -20 }),
  ],
  [
    face('rooftop', { mood: 'happy' }),
    face('bar', { mood: 'cheeky', outfit: 'stageJacket' }),
    face('street', { mood: 'delighted', tall: 210, top: 60 }),
    thing('#e0a050', emoji('guitar')),
    thing('#6f8fd8', presents.roofTile),
    cat('rooftop', { eyes: 'open', mouth: 'open' }, [66, 250, 0.62, 14]),
    face('balcony', { mood: 'calm', outfit: 'seasideShirt', posture: 'handInHair', tall: 420 }),
    face('theatre', { mood: 'smile', outfit: 'encore' }),
    face('rooftop', { mood: 'calm', posture: 'fromBehind', tall: 560 }),
  ],
  [
    face('clinic', { mood: 'calm' }),
    face('clinic', { mood: 'annoyed', tall: 260, top: 40 }),
    thing('#a99be0', emoji('thermometer')),
    thing('#cfc6ee', broughtHome.gauze),
    face('library', { mood: 'calm', posture: 'reading', tall: 430 }),
    cat('clinic', { eyes: 'shut' }, [110, 236, 0.48, 16]),
    face('moonHouse', { mood: 'smile' }),
    face('hospital', { mood: 'tired', posture: 'cup', tall: 430 }),
    thing('#5a5298', pen => drawEmoji(pen, 'full-moon', 60, 60, 96)),
  ],
  [
    face('station', { mood: 'smile' }),
    face('kitchen', { mood: 'happy', posture: 'waving', tall: 420 }),
    face('street', { mood: 'determined', posture: 'armsCrossed', tall: 430 }),
    thing('#c0506a', pen => {
      for (const [x, y, turn] of [
        [40, 42, 0.2],
        [84, 50, -0.2],
        [58, 82, 0.1],
      ] as const)
        withSavedPen(pen, () => (pen.translate(x, y), pen.scale(1.15, 1.15), dumpling(pen, [0, 0], turn)));
    }),
    thing('#8f9ad0', emoji('shield')),
    cat('kitchen', { eyes: 'open', mouth: 'licking' }, [90, 246, 0.56, 0]),
    face('station', { mood: 'calm', posture: 'fromBehind', tall: 520 }),
    face('shipDeck', { mood: 'smile', tall: 300 }),
    thing('#e08a5a', broughtHome.sweetPotato),
  ],
];

const disc = memoized((hero: number, number: number): Picture =>
  picture(180, 180, pen => {
    const form = circle(90, 90, 83);
    shadowed(pen, { color: faded('#14132c', 0.4), blur: 5, down: 2 }, () => {
      pen.fillStyle = tones.violet[0];
      pen.fill(form);
    });
    clipped(pen, form, () => albums[hero]![number]!(pen, heroes[hero]!));
    pen.lineWidth = 5;
    pen.strokeStyle = gradient(pen, [0, 0], [180, 180], tones.goldLine);
    pen.stroke(form);
  }),
);

const words = ['lin', 'lu', 'gu', 'qin'] as const;

export default {
  ...Object.fromEntries(
    albums.flatMap((album, hero) =>
      album.map((_, number): [string, Recipe] => [`phone/avatar/avatar_${hero + 1}_${number}.png`, () => disc(hero, number)]),
    ),
  ),
  ...Object.fromEntries(
    words.map((word, hero): [string, Recipe] => [
      `phone/radio_avatar_${word}.png`,
      () => picture(104, 104, pen => pen.drawImage(disc(hero, 0), 0, 0, 104, 104)),
    ]),
  ),
  'phone/voice/voice_1.png': voiceWave(3),
  'phone/voice/voice_2.png': voiceWave(6),
  'phone/voice/voice_3.png': voiceWave(9),
} satisfies Recipes;
