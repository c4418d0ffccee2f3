/** Puts a person into an outfit: the puppet that is drawn on cards and portraits and that moves on the stage. */
import { apart, type Pen } from '../draw/canvas';
import { mix } from '../draw/colours';
import type { Point } from '../draw/curves';
import { drawForearm, drawHand, drawUpperArm, hands, type Build, type HandName } from './arms';
import { cut, type Body, type Side } from './cloth';
import { drawBrows, drawEyes } from './eyes';
import { blushes, drawBlush, drawMouth, drawNose, moods, mouths, type Mood, type MoodName, type MouthName } from './face';
import { drawHair, drawHairShadow } from './hair';
import { hairstyles, type Hairstyle } from './hairstyles';
import { drawGlasses, drawHead, drawMask } from './head';
import { drawNeck } from './neck';
import { outfits, type Outfit, type OutfitName } from './outfits';
import type { Person } from './people';
import type { Bone, Look, Puppet, Shown, Slot } from './puppet';

/** A figure stands 676 points wide and 1000 high; the stage shows the upper 720. */
export const figureSize = { width: 676, height: 1000 } as const;

/** Where the joints are, from the middle of the upper edge. */
const joints = { hip: [0, 780], chest: [0, 340], neck: [-6, 262] } satisfies Record<string, Point>;
const headSize = 0.9;

const builds: Record<Body, Build & { shoulder: number; height: number }> = {
  man: { shoulder: 112, upperArm: 222, forearm: 196, girth: 1, height: 0 },
  woman: { shoulder: 82, upperArm: 196, forearm: 176, girth: 0.66, height: -44 },
};

const bonesOf = ({ shoulder, upperArm, height }: (typeof builds)[Body]): Record<string, Bone> => ({
  hip: { at: [0, joints.hip[1] - height] },
  chest: { on: 'hip', at: [0, joints.chest[1] - joints.hip[1]] },
  head: { on: 'chest', at: [joints.neck[0], joints.neck[1] - joints.chest[1]] },
  // Eyes, nose and mouth move a little further than the head, as they do when somebody turns.
  features: { on: 'head', at: [0, 0] },
  frontHair: { on: 'head', at: [0, 0] },
  backHair: { on: 'head', at: [0, 0] },
  farArm: { on: 'chest', at: [-shoulder, 0], turn: 8 },
  farForearm: { on: 'farArm', at: [0, upperArm], turn: -14 },
  nearArm: { on: 'chest', at: [shoulder, 0], turn: -7 },
  nearForearm: { on: 'nearArm', at: [0, upperArm], turn: 6 },
});

export function figure(person: Person, outfitName: OutfitName): Puppet {
  const { sleeve, wear }: Outfit = outfits[outfitName];
  const { skin, woman } = person.face;
  const body = woman ? 'woman' : 'man';
  const build = builds[body];
  const head = headSlots(person);
  const upperArm = (side: Side): Look => ({ box: [-50, -50, 100, 320], draw: pen => drawUpperArm(pen, side, build, sleeve.tones) });
  const forearm = (side: Side): Look => ({
    box: [-50, -50, 100, 270],
    draw: pen => drawForearm(pen, side, build, sleeve.short ? { tones: skin } : sleeve),
  });
  const handLooks = (side: Side): Record<string, Look> =>
    eachLook(Object.keys(hands) as HandName[], hand => ({
      box: [-60, build.forearm - 30, 120, 160],
      draw: pen => shifted(pen, [0, build.forearm], () => drawHand(pen, side, hand, skin)),
    }));
  return {
    bones: bonesOf(build),
    slots: {
      backHair: head.backHair,
      neck: { bone: 'chest', looks: { skin: onChest([-120, 190, 240, 240], pen => drawNeck(cut(pen, body), skin)) } },
      body: { bone: 'hip', looks: { clothes: onHip([-200, 220, 400, 790], pen => wear.forEach(garment => garment(cut(pen, body)))) } },
      farArm: { bone: 'farArm', looks: { sleeve: upperArm(-1) } },
      nearArm: { bone: 'nearArm', looks: { sleeve: upperArm(1) } },
      ...head.front,
      // Hands come up to a chin or a pair of glasses, so they lie over the head.
      farHand: { bone: 'farForearm', looks: handLooks(-1) },
      farForearm: { bone: 'farForearm', looks: { sleeve: forearm(-1) } },
      nearHand: { bone: 'nearForearm', looks: handLooks(1) },
      nearForearm: { bone: 'nearForearm', looks: { sleeve: forearm(1) } },
    },
  };
}

interface HeadSlots {
  backHair: Slot;
  front: Record<string, Slot>;
}

const knownHeads = new WeakMap<Person, HeadSlots>();

/** A person keeps one head, whatever they wear. */
function headSlots(person: Person): HeadSlots {
  const known = knownHeads.get(person) ?? makeHead(person);
  knownHeads.set(person, known);
  return known;
}

function makeHead({ face, hairstyle, hair, glasses }: Person): HeadSlots {
  const style: Hairstyle = hairstyles[hairstyle];
  const moodNames = Object.keys(moods) as MoodName[];
  const all: Look['box'] = [-90, 0, 180, 230];
  const fringeShadow = (pen: Pen) => (): void =>
    shifted(pen, [2, 9], () => drawHairShadow(pen, style.front, mix(face.skin.base, face.skin.deep, 0.5)));
  return {
    backHair: {
      bone: 'backHair',
      looks: { hair: onHead([-130, -60, 290, 570], pen => drawHair(pen, style.back, hair, { shine: 'none' })) },
    },
    front: {
      head: { bone: 'head', looks: { head: onHead([-90, -10, 190, 240], pen => drawHead(pen, face, fringeShadow(pen))) } },
      blush: {
        bone: 'features',
        hidden: true,
        looks: eachLook(Object.keys(blushes) as (keyof typeof blushes)[], blush => onHead(all, pen => drawBlush(pen, face, blush))),
      },
      nose: { bone: 'features', looks: { nose: onHead(all, pen => drawNose(pen, face)) } },
      mouth: {
        bone: 'features',
        looks: eachLook(Object.keys(mouths) as MouthName[], mouth => onHead(all, pen => drawMouth(pen, face, mouth))),
      },
      eyes: {
        bone: 'features',
        looks: {
          ...eachLook(moodNames, mood => onHead(all, pen => drawEyes(pen, face, moodOf(mood)))),
          shut: onHead(all, pen => drawEyes(pen, face, { closed: 'asleep' })),
        },
      },
      brows: {
        bone: 'features',
        looks: eachLook(moodNames, name => onHead(all, pen => drawBrows(pen, face, moodOf(name).brows ?? [0, 0]))),
      },
      ...(glasses && { glasses: { bone: 'features', looks: { gold: onHead(all, drawGlasses) } } }),
      mask: { bone: 'features', hidden: true, looks: { ball: onHead(all, drawMask) } },
      frontHair: {
        bone: 'frontHair',
        looks: { hair: onHead([-130, -80, 270, 430], pen => drawHair(pen, style.front, hair, { shine: style.shine })) },
      },
    },
  };
}

const moodOf = (name: MoodName): Mood => moods[name];

/** What the face slots show in a mood. */
export function faceOf(name: MoodName): Shown {
  const { mouth, blush = '' } = moodOf(name);
  return { eyes: name, brows: name, mouth, blush };
}

function eachLook<Name extends string>(names: readonly Name[], look: (name: Name) => Look): Record<string, Look> {
  return Object.fromEntries(names.map(name => [name, look(name)]));
}

function shifted(pen: Pen, [x, y]: Point, draw: () => void): void {
  apart(pen, () => {
    pen.translate(x, y);
    draw();
  });
}

/** A look drawn in figure points, hung on a joint. */
const hungOn =
  ([jointX, jointY]: Point) =>
  ([x, y, width, height]: Look['box'], draw: (pen: Pen) => void): Look => ({
    box: [x - jointX, y - jointY, width, height],
    draw: pen => shifted(pen, [-jointX, -jointY], () => draw(pen)),
  });

const onHip = hungOn(joints.hip);
const onChest = hungOn(joints.chest);

/** The same in head units, in which heads and hair are drawn. */
function onHead([x, y, width, height]: Look['box'], draw: (pen: Pen) => void): Look {
  const crown = 82;
  return hungOn(joints.neck)([x * headSize, crown + y * headSize, width * headSize, height * headSize], pen =>
    shifted(pen, [0, crown], () => {
      pen.scale(headSize, headSize);
      draw(pen);
    }),
  );
}
