/** Puts a person into an outfit: the puppet that is drawn on cards and portraits and that moves on the stage. */
import { apart, type Pen } from '../draw/canvas';
import { mix } from '../draw/colours';
import type { Point } from '../draw/curves';
import {
  drawBareForearm,
  drawForearm,
  drawHand,
  drawPuffedSleeve,
  drawRolledCuff,
  drawUpperArm,
  hands,
  type Build,
  type HandName,
} from './arms';
import { cut, type Body, type Side } from './cloth';
import { drawBrows, drawEyes } from './eyes';
import { blushes, drawBlush, drawMouth, drawNose, moods, mouths, type Mood, type MoodName, type MouthName } from './face';
import { drawHair, drawHairBand, drawHairShadow } from './hair';
import { hairstyles, type Hairstyle } from './hairstyles';
import { drawGlasses, drawHead, drawMask } from './head';
import { drawNeck } from './neck';
import { once } from '../draw/once';
import { outfits, type Outfit, type OutfitName } from './outfits';
import type { Person } from './people';
import type { Tones } from './tones';
import type { Bone, Look, Puppet, Shown, Slot } from './puppet';

/** A figure stands 676 points wide and 1000 high; the stage shows the upper 720. */
export const figureSize = { width: 676, height: 1000 } as const;

/** Where the joints are, from the middle of the upper edge. */
const joints = { hip: [0, 780], chest: [0, 340], neck: [-6, 262], nape: [54, 242] } satisfies Record<string, Point>;
/**
 * The box and the drawing of a head look are both multiplied by this, so they have to change
 * together.
 */
const headSize = 0.9;
/**
 * Head units become figure points as y * 0.9 + 82. The chin at 200 therefore lands on 262, the
 * height of the neck joint. Changing this or headSize alone moves the chin away from that joint.
 */
const crown = 82;

/**
 * The shoulders are offsets from the chest joint, the far one first. The upper arm's length is
 * also the distance at which the forearm's bone hangs below the shoulder. A negative height lowers
 * the hip: the woman's is at 780 + 44 = 824, and everything hung on it comes down too.
 */
const builds: Record<Body, Build & { shoulders: Point; height: number }> = {
  man: { shoulders: [-120, 104], upperArm: 222, forearm: 196, girth: 1, hand: 1, height: 0 },
  woman: { shoulders: [-88, 76], upperArm: 196, forearm: 176, girth: 0.66, hand: 0.84, height: -44 },
};

/**
 * The turn of the far arm, the turn of its forearm and the hand at its end, for a person without a
 * stance. bonesOf reads the two turns and dress reads the hand, so the order of the three matters.
 */
const hanging = [8, -14, 'relaxed'] as const;

/**
 * Every bone but the hip is placed from its parent, so the offsets are differences between joints.
 * For a man the heights add up again to the neck: 780 - 440 - 78 = 262. A stance changes the far
 * arm alone; the turns of the near arm are fixed.
 */
const bonesOf = (
  { shoulders: [far, near], upperArm, height }: (typeof builds)[Body],
  [arm, forearm]: Person['stance'] & {} = hanging,
): Record<string, Bone> => ({
  hip: { at: [0, joints.hip[1] - height] },
  chest: { on: 'hip', at: [0, joints.chest[1] - joints.hip[1]] },
  head: { on: 'chest', at: [joints.neck[0], joints.neck[1] - joints.chest[1]] },
  // Eyes, nose and mouth move a little further than the head, as they do when somebody turns.
  features: { on: 'head', at: [0, 0] },
  frontHair: { on: 'head', at: [0, 0] },
  backHair: { on: 'head', at: [0, 0] },
  tail: { on: 'head', at: [joints.nape[0] - joints.neck[0], joints.nape[1] - joints.neck[1]] },
  farArm: { on: 'chest', at: [far, 0], turn: arm },
  farForearm: { on: 'farArm', at: [0, upperArm], turn: forearm },
  nearArm: { on: 'chest', at: [near, 0], turn: -7 },
  nearForearm: { on: 'nearArm', at: [0, upperArm], turn: 6 },
});

export const figure = once((person: Person, outfit: OutfitName) => dress(person, outfits[outfit]));

/**
 * This only collects looks; nothing is drawn until the draw function of a look is called with a
 * pen.
 */
function dress(person: Person, { sleeve, wear }: Outfit): Puppet {
  const { skin, woman } = person.face;
  const body = woman ? 'woman' : 'man';
  const build = builds[body];
  const head = headSlots(person);
  const upperArm = (side: Side): Look => ({
    box: [-50, -50, 100, 320],
    // Under a puffed sleeve the arm is painted in skin tones first and the sleeve goes over it.
    // With a rolled sleeve the upper arm still gets the cloth's tones.
    draw: pen => {
      drawUpperArm(pen, side, build, sleeve.bare === 'puffed' ? skin : sleeve.tones);
      if (sleeve.bare === 'puffed') drawPuffedSleeve(pen, side, build, sleeve);
    },
  });
  const forearm = (side: Side): Look => ({
    box: [-50, -50, 100, 270],
    // Any kind of bare sleeve shows skin here, but only a rolled one gets a cuff, which comes last
    // because it lies on the forearm.
    draw: pen => {
      if (sleeve.bare) drawBareForearm(pen, side, build, skin);
      else drawForearm(pen, side, build, sleeve);
      if (sleeve.bare === 'rolled') drawRolledCuff(pen, side, build, sleeve);
    },
  });
  // The usual hand goes in first and the Set drops its second appearance, so the looks begin with
  // it and no hand is built twice.
  const handLooks = (side: Side, usual: HandName): Record<string, Look> =>
    eachLook([...new Set([usual, ...(Object.keys(hands) as HandName[])])], hand => ({
      box: [-60, build.forearm - 30, 120, 160],
      // The hand shares the forearm's bone, so it is moved down by the forearm's length, 196 for a
      // man. The box starts 30 above that point.
      draw: pen => shifted(pen, [0, build.forearm], () => drawHand(pen, side, build, hand, skin)),
    }));
  // The order of the keys runs from back to front. Each hand comes before its forearm, so that the
  // end of the sleeve lies over the wrist.
  return {
    bones: bonesOf(build, person.stance),
    slots: {
      backHair: head.backHair,
      neck: { bone: 'chest', looks: { skin: onChest([-120, 190, 240, 240], pen => drawNeck(cut(pen, body), skin)) } },
      body: { bone: 'hip', looks: { clothes: onHip([-200, 220, 400, 790], pen => wear.forEach(garment => garment(cut(pen, body)))) } },
      farArm: { bone: 'farArm', looks: { sleeve: upperArm(-1) } },
      nearArm: { bone: 'nearArm', looks: { sleeve: upperArm(1) } },
      ...(head.tail && { tail: head.tail }),
      ...head.front,
      // Hands come up to a chin or a pair of glasses, so they lie over the head.
      nearHand: { bone: 'nearForearm', looks: handLooks(1, 'relaxed') },
      nearForearm: { bone: 'nearForearm', looks: { sleeve: forearm(1) } },
      farHand: { bone: 'farForearm', looks: handLooks(-1, (person.stance ?? hanging)[2]) },
      farForearm: { bone: 'farForearm', looks: { sleeve: forearm(-1) } },
    },
  };
}

/**
 * The head comes in parts because dress has to put the neck, the body and the upper arms between
 * the back hair and the face.
 */
interface HeadSlots {
  backHair: Slot;
  /** Over the shoulder. */
  tail?: Slot;
  front: Record<string, Slot>;
}

/** A person keeps one head, whatever they wear. */
const headSlots = once(makeHead);

function makeHead({ face, hairstyle, hair, glasses }: Person): HeadSlots {
  const style: Hairstyle = hairstyles[hairstyle];
  // Eyes and brows are built from the same names, which lets faceOf use the name of a mood for
  // both slots.
  const moodNames = Object.keys(moods) as MoodName[];
  // In head units, shared by the features. onHead turns it into -75, -180, 162, 207, measured from
  // the neck joint.
  const all: Look['box'] = [-90, 0, 180, 230];
  // The shadow is the front hair itself in one colour, moved 2 to the right and 9 down. It is
  // handed on as a function because drawHead calls it while clipped to the head, so that none of
  // it falls beside the face.
  const fringeShadow = (pen: Pen) => (): void =>
    shifted(pen, [2, 9], () => drawHairShadow(pen, style.front, mix(face.skin.base, face.skin.deep, 0.5)));
  return {
    backHair: {
      bone: 'backHair',
      looks: { hair: onHead([-130, -70, 320, 580], pen => drawHair(pen, style.back, hair, { shine: 'none' })) },
    },
    ...(style.tail && { tail: { bone: 'tail', looks: { hair: onNape([20, 130, 110, 350], pen => drawTail(pen, style.tail!, hair)) } } }),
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
        looks: { hair: onHead([-130, -100, 270, 450], pen => drawHair(pen, style.front, hair, { shine: style.shine })) },
      },
    },
  };
}

/**
 * The band is taken out so that the rest is plain hair, and it is drawn last because it lies round
 * the tail.
 */
function drawTail(pen: Pen, { band, ...tail }: NonNullable<Hairstyle['tail']>, hair: Tones): void {
  drawHair(pen, tail, hair, { shine: 'along' });
  drawHairBand(pen, band);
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
    // The box and the drawing move by the same amount, so whatever is drawn at the joint ends up
    // at 0,0 of the bone. The neck's box starts at -120,190 and becomes -120,-150 on the chest.
    draw: pen => shifted(pen, [-jointX, -jointY], () => draw(pen)),
  });

const onHip = hungOn(joints.hip);
const onChest = hungOn(joints.chest);

/** The same in head units, in which heads and hair are drawn. */
const hungInHeadUnits =
  (joint: Point) =>
  ([x, y, width, height]: Look['box'], draw: (pen: Pen) => void): Look =>
    hungOn(joint)([x * headSize, crown + y * headSize, width * headSize, height * headSize], pen =>
      shifted(pen, [0, crown], () => {
        // Scaling comes after the move to the crown, so the 82 stays in figure points. The other
        // way round it would shrink to 73.8 and the head would sit too high.
        pen.scale(headSize, headSize);
        draw(pen);
      }),
    );

const onHead = hungInHeadUnits(joints.neck);
/**
 * The tail's box starts at 20,130 in head units, which is 18,199 in figure points and -36,-43 from
 * the nape.
 */
const onNape = hungInHeadUnits(joints.nape);
