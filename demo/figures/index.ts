/** The picture files of people, the cat and the effects. Portraits for single screens are made with portraits.ts. */
import { newPen, picture, type Picture } from '../draw/canvas';
import { tones } from '../draw/colours';
import { gradient } from '../draw/light';
import { outOfFocus } from '../draw/layers';
import { together, type Recipe, type Recipes } from '../pack/recipe';
import { cards, drawCard } from './cards';
import { catFiles } from './catMotions';
import { effects } from './effects';
import type { MoodName } from './face';
import { figure, figureSize } from './figure';
import { mirroredMotion } from './motion';
import { motions } from './motions';
import type { OutfitName } from './outfits';
import { heroes, heroines, type Person } from './people';
import { bust, standing } from './portraits';
import { posed } from './posed';
import { towards } from './postures';
import { mapValues, mirrored, type Shown } from './puppet';
import { skeletonFiles } from './skeleton';

/** A recipe for both files of a skeleton: "PATH.sk" and "PATH.png". */
const skeleton = (path: string, make: (path: string) => ReturnType<typeof skeletonFiles>): [string, Recipe] => [
  `${path}.sk`,
  together([`${path}.sk`, `${path}.png`], () => make(path)),
];

/** The skeleton of a person in an outfit. `shownAt` is the scale at which the game shows it. */
const personSkeleton = (path: string, person: Person, outfit: OutfitName, shownAt = 0.3): [string, Recipe] =>
  skeleton(path, () =>
    person.looks === 'left'
      ? skeletonFiles(path, figure(person, outfit), motions, { shownAt })
      : skeletonFiles(path, mirrored(figure(person, outfit)), mapValues(motions, mirroredMotion), { shownAt }),
  );

const usualSkeletons = ['tesvaro_maoer', 'ambrel_pifu', 'coriath_pifu', 'delmune_pifu'] as const;
const eveningSkeletons = ['lin_chengnian', 'lu_chengnian', 'gu_chengnian', 'qin_chengnian'] as const;

/** The skeleton of a hero's outfit. The files of the first and the fourth outfit have names of their own, and the game shows some larger. */
function outfitSkeleton(hero: Person, i: number, outfit: OutfitName, number: number): [string, Recipe] {
  const name = `nanzhu_skin_${i + 1}_${number}`;
  if (number === 0) return personSkeleton(`res/spine/${usualSkeletons[i]}/${usualSkeletons[i]}`, hero, outfit);
  if (number === 3) return personSkeleton(`res/spine/${eveningSkeletons[i]}/${eveningSkeletons[i]}`, hero, outfit, 0.5);
  return personSkeleton(`res/spine/nanzhu_skin/${name}`, hero, outfit, name === 'nanzhu_skin_1_2' ? 0.6 : 0.3);
}

/** The size of the outfits on the board of exchanges, shoes included. */
const headToFoot = { width: 621, height: 918, tall: 1500, top: 20 } as const;

/** For each outfit of a hero: his skeleton, and the pictures of the wardrobe. */
const wardrobe = heroes.flatMap((hero, i) =>
  hero.outfits.flatMap((outfit, number): [string, Recipe][] => {
    const body = `res/image/decorate/body/${i + 1}/${number}`;
    const files = [`${body}_big.png`, `${body}_exchange.png`, `${body}_small.png`, `res/image/decorate/${i + 1}_${number}.png`] as const;
    return [
      outfitSkeleton(hero, i, outfit, number),
      [
        files[0],
        together(files, () => {
          const whole = standing(hero, { width: 1242, height: 1836, outfit, mood: 'smile' });
          const onBoard = posed(hero, { ...headToFoot, outfit, mood: 'smile', posture: towards(hero.looks, 'standing') });
          const [inMirror, small] = [upperPart(whole, [216, 490], 440), upperPart(whole, [240, 330], 440)];
          return new Map([whole, onBoard, inMirror, small].map((worn, k) => [files[k]!, worn]));
        }),
      ],
    ];
  }),
);

/** Cuts out the upper part of a figure. `points` is the width of the cut in figure points. */
function upperPart(person: Picture, [width, height]: readonly [number, number], points: number): Picture {
  const across = (person.width * points) / figureSize.width;
  return picture(width, height, pen =>
    pen.drawImage(person, (person.width - across) / 2, 0, across, (across * height) / width, 0, 0, width, height),
  );
}

const cardPictures = Object.keys(cards).map((id): [string, Recipe] => {
  const [large, small, blurred] = [`res/card/big/card_big_${id}.jpg`, `res/card/card_${id}.jpg`, `res/card/blur/card_${id}.png`] as const;
  const draw = (): Map<string, Picture> => {
    const card = drawCard(Number(id));
    const half = halved(card);
    return new Map([
      [large, card],
      [small, half],
      [blurred, outOfFocus(half, 12)],
    ]);
  };
  return [large, together([large, small, blurred], draw)];
});

const halved = (whole: Picture): Picture =>
  picture(whole.width / 2, whole.height / 2, pen => pen.drawImage(whole, 0, 0, whole.width / 2, whole.height / 2));

/** The heroine's faces beside her lines, by the names that dramas use. */
const expressions: Record<string, MoodName> = {
  zhengchang: 'calm',
  ganga: 'awkward',
  haixiu: 'shy',
  haipa: 'scared',
  jingxi: 'delighted',
  jingya: 'surprised',
  kaixin: 'happy',
  ku: 'crying',
  mianju: 'smile',
  nanguo: 'sad',
  pibei: 'tired',
  ditou: 'downcast',
  shengqi: 'angry',
  weiqu: 'wronged',
  wunai: 'helpless',
  wuyu: 'speechless',
  yihuo: 'puzzled',
  zuipao: 'tipsy',
  sikao: 'thinking',
  deyi: 'proud',
  jianding: 'determined',
  choupi: 'cheeky',
};
const masked: Shown = { mask: 'ball' };

const heroineFaces = heroines.flatMap((heroine, i) =>
  Object.entries(expressions).map(([expression, mood]): [string, Recipe] => [
    `res/image/nvzhu_head/nvzhu_${expression}_${i + 1}.png`,
    () => bust(heroine, { width: 260, height: 262, mood, ...(expression === 'mianju' && { shown: masked }) }),
  ]),
);

/** Pictures of people who stand still in dramas, by the name and the mood in their image ids. */
const roleNames = ['lin', 'lu', 'gu', 'qin', 'nvzhu1', 'nvzhu2', 'nvzhu3'] as const;
const roleMoods = ['calm', 'smile', 'happy', 'sad', 'angry', 'shy', 'surprised'] as const satisfies MoodName[];

const roles = [...heroes, ...heroines].flatMap((person, i) =>
  roleMoods.map((mood): [string, Recipe] => [
    `res/image/role/${roleNames[i]}_${mood}.png`,
    () => standing(person, { width: 676, height: 720, mood }),
  ]),
);

/** A hero as a dark silhouette, for somebody who is not recognised yet. */
const silhouettes = heroes.map((hero, i): [string, Recipe] => [
  `res/image/role/${roleNames[i]}ying.png`,
  () => silhouette(standing(hero, { width: 676, height: 720 })),
]);

const silhouette = (person: Picture): Picture =>
  picture(person.width, person.height, pen => {
    pen.drawImage(person, 0, 0);
    pen.globalCompositeOperation = 'source-in';
    pen.fillStyle = gradient(pen, [0, 0], [0, person.height], tones.night);
    pen.fillRect(0, 0, person.width, person.height);
  });

const cats = Object.entries(catFiles).map(([name, { cat, motions, shownAt }]) =>
  // The cat is drawn sharper than other figures, as the scene zooms in while the player feeds or pets the cat.
  skeleton(`res/spine/cat_main/${name}`, path => skeletonFiles(path, cat, motions, { shownAt, sharpness: 2 })),
);

const scenery = Object.entries(effects).map(([name, { puppet, motions, sharpness = 1.5 }]) =>
  skeleton(`res/spine/${name}`, path => skeletonFiles(path, puppet, motions, { sharpness })),
);

/** The game also loads a second sheet for these skeletons. It is empty, as all pictures fit on the first one. */
const secondSheets = [
  'scene/yuehuijiemian1',
  'scene/yuehuijiemian2',
  'form/delegate/card_fight_start2',
  'form/delegate/card_fight_end2',
].map((path): [string, Recipe] => [`res/spine/${path}.png`, () => newPen(4, 4).canvas]);

export default Object.fromEntries([
  ...wardrobe,
  ...cats,
  ...scenery,
  ...secondSheets,
  ...cardPictures,
  ...heroineFaces,
  ...roles,
  ...silhouettes,
]) satisfies Recipes;
