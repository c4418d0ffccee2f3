/**
 * Everybody else in the stories. A person is a row of data and uses the same heads, hair and clothes as the heroes. They have no motions.
 */
import type { FaceLook } from './head';
import type { HairstyleName } from './hairstyles';
import type { OutfitName } from './outfits';
import type { Person } from './people';
import type { names } from './names';
import { hangs, inPocket, mirroredArm, postures, type Stance } from './postures';
import { hairs, skins } from './tones';

/**
 * One row as it is written below. The five omitted fields of `Person` are the ones that `person`
 * fills in itself: four are replaced by shorter forms, and `looks` can't be given in a row at all.
 * The remaining fields, such as `stout`, `hat` or `stance`, keep their type from `Person` and pass
 * through unchanged.
 */
interface Look extends Omit<Person, 'face' | 'hair' | 'hairstyle' | 'outfits' | 'looks'> {
  /**
   * A key instead of the tones themselves, because `person` looks it up twice, for the hair and
   * for the brows. With 'honey' the brows get '#8e4d34', unless the face names a `brow` of its
   * own.
   */
  hair: keyof typeof hairs;
  style: HairstyleName;
  /**
   * A single outfit, which `person` wraps into a list of one, as `Person` holds several.
   */
  wears: OutfitName;
  /** The features that differ from the usual face of a person of the same age. */
  face?: Partial<FaceLook>;
}

/**
 * Two sets of colours for the iris, each going from dark to light. `as const` keeps them as tuples
 * of exactly three, where a plain array would lose its length in the type. `dark` is what a face
 * gets when neither its age group nor its row says otherwise; `light` has to be asked for with
 * `iris: light`. A row may also write three colours of its own, which replace the whole set and
 * not single shades.
 */
const [dark, light] = [
  ['#3a2a34', '#6e4f52', '#d9a98a'],
  ['#2c3a52', '#5f7fa6', '#c6e2f5'],
] as const;

/**
 * Works in two calls: the first fixes what an age group has in common, the second turns a row into
 * a `Person`. Later spreads win, so a row beats its group and the group beats the defaults. The
 * skin of `laosheng` starts as fair, becomes tan through `old.man` and fair again through his row;
 * his `stoop` goes from 0.7 to 0. `face` must be taken out of the row by name: left in `rest`, the
 * few features given there would replace the merged face at the end.
 */
const person =
  (usual: Partial<FaceLook>, body: Partial<Person> = {}) =>
  ({ hair, style, wears, face, ...rest }: Look): Person => ({
    face: { skin: skins.fair, iris: dark, brow: hairs[hair].dark, ...usual, ...face },
    hair: hairs[hair],
    hairstyle: style,
    outfits: [wears],
    looks: 'left',
    ...body,
    ...rest,
  });

/**
 * Neither has a second argument, so build and posture come from the row alone. The boy `nanhai` is
 * made from `man` too: his row replaces the `length` of 3 by -7 and sets `size` to 0.68.
 */
const young = { man: person({ length: 3 }), woman: person({ woman: true, browWeight: 1.1 }) };
/**
 * Values lie between the young and the old: men have wrinkles of 0.4 here and of 1 when old. A
 * number in a row replaces the one of the group and is not multiplied with it, so `ruanyue` has
 * wrinkles of 0.25, while `dayao`, who names none, keeps 0.35.
 */
const grown = {
  man: person({ length: 6, wrinkles: 0.4, eyeHeight: 0.84, browWeight: 1.15 }),
  woman: person({ woman: true, wrinkles: 0.35, eyeHeight: 0.86, eyeSize: 0.95 }),
};
/**
 * The only group that also sets the body. Men are tan by default, so a pale old man has to say
 * `skin: skins.fair`; women stay fair unless their row says otherwise. The body values are
 * replaced one by one: `meipopo` gives a `size` of 0.9 and keeps `stout` 1.25 and `stoop` 0.8, and
 * the `stout` of 1.1 for `jiangwan` makes her slimmer than the group, not stouter.
 */
const old = {
  man: person(
    { skin: skins.tan, length: 6, wrinkles: 1, hooded: 0.8, eyeHeight: 0.74, eyeSize: 0.86, browWeight: 1.4, browArch: 1, jaw: 1.05 },
    { stoop: 0.7 },
  ),
  woman: person(
    { woman: true, wrinkles: 0.9, hooded: 1, eyeHeight: 0.72, eyeSize: 0.8, cheeks: 1.05, jaw: 1.08, length: 3, lips: 0.9 },
    { stout: 1.25, stoop: 0.8, size: 0.96 },
  ),
};
/**
 * Sets only the face. The small body comes from the `size` in the row, 0.74 for `achan` and 0.7
 * for `girl`; a new child without it would get the child's face but no smaller size.
 */
const child = person({ woman: true, length: -7, cheeks: 1.05, eyeSize: 1.1 });

/** Ways to hold the arms, written for somebody who looks to the left. */
const handsBehind: Stance = {
  far: { elbow: [-170, 500], wrist: [-30, 622], hand: 'resting', layer: 'behind' },
  near: { elbow: [170, 500], wrist: [30, 622], hand: 'resting', layer: 'behind' },
};
/**
 * Translates the sides of a posture into those of a stance: for somebody who looks to the left,
 * the right arm is the far one and the left arm the near one. Both arms come from the same posture
 * and already fit together, so neither is mirrored.
 */
const handsFolded: Stance = { far: postures.clasped.right, near: postures.clasped.left, upper: 'far' };
/**
 * Same mapping of sides as for the folded hands. Take both arms from one posture, as they are made
 * to meet.
 */
const armsCrossed: Stance = { far: postures.armsCrossed.right, near: postures.armsCrossed.left, upper: 'far' };
/**
 * The posture is taken from its left arm, which belongs to the near side, so it has to be mirrored
 * to serve as the far arm. `near` is left out, and the stance says nothing about that arm.
 */
const handOnHip: Stance = { far: mirroredArm(postures.handOnHip.left) };
/**
 * Builds on the stance for one hand and adds the same arm unmirrored on the near side, which makes
 * both sides symmetrical. A change to `handOnHip` shows here as well.
 */
const handsOnHips: Stance = { ...handOnHip, near: postures.handOnHip.left };
/**
 * Mirrored the other way round than the hand on the hip: `inPocket` fits the far side as it is,
 * and the near arm is its mirror image.
 */
const handsInPockets: Stance = { far: inPocket, near: mirroredArm(inPocket) };
/**
 * Written out in coordinates, with negative x for the far side as in `handsBehind`. The wrist has
 * a smaller y than the elbow, 414 against 506, so the forearm points up; with the hands behind the
 * back it points down, from 500 to 622. The wrist is also nearer to the middle, at -86 against
 * -176.
 */
const handAtLapel: Stance = { far: { elbow: [-176, 506], wrist: [-86, 414], hand: 'fist', turn: [0, 0, 8] } };
/**
 * Left arm of the posture, mirrored for the far side like the hand on the hip; the near arm stays
 * unspecified.
 */
const handOnHeart: Stance = { far: mirroredArm(postures.heart.left) };
/**
 * The argument -1 matches the far side, where x is negative in the stances above. Only this arm is
 * set.
 */
const armHanging: Stance = { far: hangs(-1) };

/**
 * `satisfies` ties the rows to the keys of `names`: a name without a row, or a row without a name,
 * doesn't compile. The rows are computed when the module loads, so the groups and stances they use
 * must be defined above. As an example, `zhaoshen` gets brows of '#55536f' from 'pepper', keeps
 * the wrinkles of 0.35 from `grown.woman`, and replaces its `eyeHeight` of 0.86 by 0.8. The
 * spreads inside some faces merely group features on two lines; the result is one flat object.
 */
export const townspeople = {
  zhaoshen: grown.woman({
    hair: 'pepper',
    style: 'bun',
    wears: 'marketApron',
    stout: 1.3,
    stance: handsOnHips,
    face: {
      ...{ skin: skins.tan, length: -5, cheeks: 1.15, jaw: 1.16, chin: 1.14, lips: 1.2, mole: [-30, 166] },
      ...{ eyeSize: 0.8, eyeHeight: 0.8, eyesApart: 1.5, browWeight: 1.7, browArch: 2.5 },
    },
  }),
  ruanyue: grown.woman({
    hair: 'cocoa',
    style: 'bob',
    wears: 'greenScarf',
    face: { iris: ['#4a2f5e', '#9a5da0', '#ffc9e6'], wrinkles: 0.25 },
  }),
  zhixing: young.man({
    hair: 'ink',
    style: 'tousled',
    wears: 'studyLamp',
    stance: armHanging,
    face: { iris: ['#2a2f5e', '#4d63b0', '#a9d0ff'], eyeTilt: 0.04 },
  }),
  mingshan: grown.man({
    hair: 'honey',
    style: 'combedBack',
    wears: 'dockCoat',
    stance: armHanging,
    face: { beard: 'short', iris: ['#5e3a22', '#b8763a', '#ffd98a'] },
  }),
  hanzhao: young.man({ hair: 'cocoa', style: 'rough', wears: 'uniform', stance: armHanging, face: { eyeHeight: 1.06, browLift: 3 } }),
  shouye: old.man({
    hair: 'silver',
    style: 'receding',
    wears: 'dockCoat',
    hat: 'knitted',
    stout: 1.15,
    stance: handsInPockets,
    face: { beard: 'full' },
  }),
  shouta: old.man({ hair: 'silver', style: 'rough', wears: 'seaSweater', stance: handsBehind, face: { beard: 'full', iris: light } }),
  youchai: grown.man({
    hair: 'pepper',
    style: 'combedBack',
    wears: 'mailBag',
    hat: 'peaked',
    glasses: true,
    stance: handAtLapel,
    face: { wrinkles: 0.6, length: 12, cheeks: 0.92, jaw: 0.9, nose: 1.3, eyeTilt: -0.06, eyeSize: 0.92, browLift: 5, browHeight: 2 },
  }),
  laokuang: grown.man({
    hair: 'pepper',
    style: 'combedBack',
    wears: 'offDuty',
    stance: armsCrossed,
    face: {
      ...{ skin: skins.tan, beard: 'hanging', length: 2, cheeks: 1.05, jaw: 1.16, chin: 1.12 },
      ...{ eyeHeight: 0.64, eyeSize: 0.9, browWeight: 2, browHeight: -3, browLift: -1 },
    },
  }),
  weishifu: grown.man({
    hair: 'ink',
    style: 'sideParting',
    wears: 'marketApron',
    stout: 1.35,
    stance: handOnHip,
    face: { jaw: 1.12, cheeks: 1.08 },
  }),
  chuangong: old.man({
    hair: 'pepper',
    style: 'tousled',
    wears: 'seaSweater',
    hat: 'knitted',
    stance: armsCrossed,
    face: { beard: 'short' },
  }),
  hongyi: grown.woman({
    hair: 'wine',
    style: 'curls',
    wears: 'flowerBlouse',
    stout: 1.4,
    stance: handOnHip,
    face: { wrinkles: 0.7, hooded: 0.5, eyeSize: 0.86, cheeks: 1.08, jaw: 1.08, lips: 1.15 },
  }),
  fangdong: grown.woman({
    hair: 'pepper',
    style: 'lowBun',
    wears: 'mossCardigan',
    glasses: true,
    stout: 1.15,
    stance: armsCrossed,
    face: { wrinkles: 0.7, hooded: 0.5, eyeSize: 0.86, browLift: -2 },
  }),
  pangbai: grown.man({
    hair: 'pepper',
    style: 'sideParting',
    wears: 'prompter',
    stoop: 0.8,
    stance: handsFolded,
    face: { wrinkles: 0.6, browLift: 4, eyeTilt: -0.02 },
  }),
  laosheng: old.man({
    hair: 'silver',
    style: 'combedBack',
    wears: 'opera',
    stoop: 0,
    stance: handOnHeart,
    face: { eyeTilt: 0.12, skin: skins.fair },
  }),
  jiangwan: old.woman({
    hair: 'silver',
    style: 'partedWaves',
    wears: 'patientCardigan',
    stout: 1.1,
    stance: handsFolded,
    face: { iris: light },
  }),
  cenbo: old.man({
    hair: 'silver',
    style: 'receding',
    wears: 'oldWaistcoat',
    stance: handsBehind,
    face: { beard: 'pointed', browLift: 5, browWeight: 2, eyeTilt: -0.06, eyeSize: 0.82, cheeks: 0.96 },
  }),
  zhuangbo: old.man({ hair: 'silver', style: 'receding', wears: 'dockCoat', face: { beard: 'short' } }),
  cuibo: old.man({ hair: 'pepper', style: 'combedBack', wears: 'oldWaistcoat', glasses: true, stout: 1.3, stance: handOnHeart }),
  qiaobo: old.man({ hair: 'silver', style: 'curls', wears: 'prompter', stance: handsOnHips, face: { browLift: -3, browWeight: 1.7 } }),
  laoge: old.man({ hair: 'pepper', style: 'receding', wears: 'seaSweater', stance: handsInPockets }),
  laofeng: old.man({
    hair: 'silver',
    style: 'combedBack',
    wears: 'barber',
    stance: handOnHip,
    face: {
      skin: skins.fair,
      iris: light,
      beard: 'handlebar',
      length: 10,
      cheeks: 0.92,
      jaw: 0.92,
      eyeHeight: 0.92,
      browArch: 4,
      browWeight: 1,
    },
  }),
  qiyou: old.man({
    hair: 'silver',
    style: 'rough',
    wears: 'seaSweater',
    stout: 1.15,
    stance: handsFolded,
    face: { beard: 'moustache', browLift: 3 },
  }),
  laotang: old.man({ hair: 'pepper', style: 'combedBack', wears: 'postUniform', hat: 'peaked', stout: 1.25, stance: handOnHip }),
  laojuzhang: old.man({
    hair: 'silver',
    style: 'rough',
    wears: 'uniform',
    stoop: 0.2,
    stance: handsBehind,
    face: { browLift: -3, jaw: 1.08, beard: 'moustache' },
  }),
  juzhang: grown.woman({ hair: 'ink', style: 'lowBun', wears: 'uniform', stance: armsCrossed, face: { browLift: -2, eyeTilt: 0.08 } }),
  duanmin: grown.woman({ hair: 'ink', style: 'ponytail', wears: 'officeSkirt', stance: armsCrossed, face: { browLift: -2 } }),
  xiaogeng: young.man({
    hair: 'honey',
    style: 'tousled',
    wears: 'uniform',
    hat: 'peaked',
    size: 0.96,
    stance: handsFolded,
    face: { eyeHeight: 1.15, browLift: 4 },
  }),
  ashun: young.man({
    hair: 'ink',
    style: 'curls',
    wears: 'thief',
    size: 0.97,
    stance: handsInPockets,
    face: { skin: skins.tan, eyeHeight: 0.8, browArch: 2, chin: 0.9, jaw: 0.94 },
  }),
  tongshifu: old.woman({
    hair: 'pepper',
    style: 'lowBun',
    wears: 'mossCardigan',
    stoop: 0.3,
    stance: handsFolded,
    face: { browLift: -2, skin: skins.tan },
  }),
  wenfaguan: grown.woman({
    hair: 'pepper',
    style: 'partedBob',
    wears: 'judgeRobe',
    glasses: true,
    stance: handsFolded,
    face: { wrinkles: 0.55, hooded: 0.3, eyeSize: 0.9, length: 6, cheeks: 0.93, jaw: 0.92, browArch: 3, browWeight: 0.9 },
  }),
  shujiyuan: young.woman({ hair: 'cocoa', style: 'bob', wears: 'officeSkirt', glasses: true, stance: handsFolded }),
  jianning: young.woman({ hair: 'ink', style: 'bob', wears: 'blouse', size: 0.96, face: { browLift: -1, eyeTilt: 0.05 } }),
  zhanguanzhang: grown.man({
    hair: 'silver',
    style: 'receding',
    wears: 'nightCoat',
    glasses: true,
    stance: handOnHeart,
    face: { browLift: 6, wrinkles: 0.7, cheeks: 0.93 },
  }),
  menglaoshi: old.woman({ hair: 'silver', style: 'lowBun', wears: 'oldCardigan', glasses: true, stance: handsFolded }),
  baiayi: old.woman({
    hair: 'silver',
    style: 'curls',
    wears: 'blueFlowers',
    stout: 1.45,
    stance: handsFolded,
    face: { cheeks: 1.08, browLift: 3 },
  }),
  baitaizhang: grown.man({
    hair: 'cocoa',
    style: 'curls',
    wears: 'onAir',
    stout: 1.15,
    stance: handOnHeart,
    face: { beard: 'short', wrinkles: 0.5 },
  }),
  zhongkeyuan: grown.man({
    hair: 'cocoa',
    style: 'sideParting',
    wears: 'brownSuit',
    glasses: true,
    stance: handsBehind,
    face: { wrinkles: 0.3, browLift: -2, cheeks: 0.94 },
  }),
  xiaoman: young.woman({ hair: 'ink', style: 'ponytail', wears: 'parka', stance: armsCrossed, face: { browLift: -2, eyeHeight: 0.85 } }),
  xiali: young.woman({ hair: 'wine', style: 'waves', wears: 'autumnKnit', stance: handsFolded, face: { browLift: 3 } }),
  dayao: grown.woman({
    hair: 'cocoa',
    style: 'bun',
    wears: 'nurse',
    stout: 1.25,
    stance: handsOnHips,
    face: { jaw: 1.08, browWeight: 1.4 },
  }),
  mianbaoshi: grown.man({ hair: 'cocoa', style: 'receding', wears: 'barber', stout: 1.3, stance: handsOnHips }),
  hushi: young.woman({ hair: 'ink', style: 'lowBun', wears: 'nurse', stance: handsFolded }),
  xiaosu: young.woman({ hair: 'honey', style: 'bob', wears: 'nurse', stance: handsFolded, face: { browLift: 4 } }),
  luolaoshi: old.man({ hair: 'silver', style: 'combedBack', wears: 'patient', glasses: true, stance: handsBehind }),
  meipopo: old.woman({ hair: 'silver', style: 'lowBun', wears: 'patientCardigan', size: 0.9, stance: handsFolded, face: { cheeks: 1.07 } }),
  xulaoshi: old.woman({
    hair: 'silver',
    style: 'partedBob',
    wears: 'oldCardigan',
    stout: 1.1,
    stoop: 0.3,
    stance: handsFolded,
    face: { wrinkles: 0.7 },
  }),
  liangxiansheng: old.man({
    hair: 'silver',
    style: 'sideParting',
    wears: 'readingCardigan',
    stance: handsFolded,
    face: { skin: skins.fair, browLift: 4 },
  }),
  zoujiaoshou: grown.man({
    hair: 'pepper',
    style: 'receding',
    wears: 'doctor',
    glasses: true,
    stance: armsCrossed,
    face: { browLift: -3, wrinkles: 0.7 },
  }),
  hekezhang: grown.man({
    hair: 'pepper',
    style: 'sideParting',
    wears: 'greySuit',
    stout: 1.25,
    stance: handsFolded,
    face: { eyeHeight: 0.74, jaw: 1.1, cheeks: 1.05, wrinkles: 0.5 },
  }),
  quxiansheng: old.man({ hair: 'pepper', style: 'curls', wears: 'brownSuit', stance: handAtLapel, face: { beard: 'moustache' } }),
  achan: child({ hair: 'ink', style: 'ponytail', wears: 'autumnKnit', size: 0.74 }),
  girl: child({ hair: 'cocoa', style: 'bob', wears: 'caseCoat', size: 0.7 }),
  schoolgirl: young.woman({
    hair: 'ink',
    style: 'partedBob',
    wears: 'schoolUniform',
    size: 0.92,
    stance: handsFolded,
    face: { browLift: 3 },
  }),
  siji: grown.man({ hair: 'pepper', style: 'rough', wears: 'sprinkler', hat: 'peaked', stout: 1.1, stance: handsInPockets }),
  xinsiji: young.man({ hair: 'honey', style: 'sideParting', wears: 'postUniform', size: 0.97, stance: handsFolded, face: { browLift: 5 } }),
  laoren: old.man({ hair: 'silver', style: 'sideParting', wears: 'blueCoat', stance: handsFolded, face: { browLift: 4 } }),
  tangshen: old.woman({ hair: 'pepper', style: 'bun', wears: 'oldCardigan', stout: 1.35, stance: handsOnHips, face: { browWeight: 1.5 } }),
  /** Nobody sees him speak before he has taken off his hat. */
  huimaozi: grown.man({
    hair: 'pepper',
    style: 'sideParting',
    wears: 'dockCoat',
    stance: handsFolded,
    face: { wrinkles: 0.7, eyeTilt: -0.05, cheeks: 0.93, beard: 'short' },
  }),
  nanhai: young.man({
    hair: 'cocoa',
    style: 'tousled',
    wears: 'parka',
    size: 0.68,
    stance: handsInPockets,
    face: { length: -7, cheeks: 1.08, eyeSize: 1.12, jaw: 0.94 },
  }),
  xiubiaojiang: old.man({ hair: 'silver', style: 'tousled', wears: 'prompter', glasses: true, stance: handAtLapel, face: { browLift: 5 } }),
  fangyangde: grown.man({
    hair: 'ink',
    style: 'rough',
    wears: 'seaSweater',
    hat: 'knitted',
    stout: 1.1,
    stance: handsInPockets,
    face: { skin: skins.tan, browLift: 5, wrinkles: 0.5 },
  }),
  dashen: grown.woman({
    hair: 'ink',
    style: 'bun',
    wears: 'blueFlowers',
    stout: 1.25,
    stance: handsOnHips,
    face: { skin: skins.tan, cheeks: 1.1, browLift: 3 },
  }),
  xuetu: young.man({
    hair: 'ink',
    style: 'sideParting',
    wears: 'marketApron',
    size: 0.94,
    stance: handsFolded,
    face: { browLift: 6, eyeSize: 1.06 },
  }),
  zhayude: grown.woman({
    hair: 'wine',
    style: 'ponytail',
    wears: 'marketApron',
    stout: 1.15,
    stance: handOnHip,
    face: { skin: skins.tan },
  }),
  laotou: old.man({ hair: 'silver', style: 'receding', wears: 'oldWaistcoat', hat: 'knitted', stout: 1.2, stance: handsBehind }),
  laoxiansheng: old.man({ hair: 'silver', style: 'combedBack', wears: 'brownSuit', glasses: true, stance: handsFolded }),
  laotaitai: old.woman({ hair: 'silver', style: 'partedBob', wears: 'blueFlowers', stance: handsFolded, face: { browLift: 3 } }),
  /** His glasses are whole only after three years. */
  laobo: old.man({ hair: 'silver', style: 'rough', wears: 'readingCardigan', glasses: true, stance: handsFolded, face: { browLift: 5 } }),
  mama: grown.woman({ hair: 'cocoa', style: 'lowBun', wears: 'autumnKnit', stance: handsFolded, face: { browLift: 2 } }),
  shike: young.man({ hair: 'ink', style: 'sideParting', wears: 'brownSuit', stance: handsFolded, face: { browLift: 7 } }),
} satisfies Record<keyof typeof names, Person>;
