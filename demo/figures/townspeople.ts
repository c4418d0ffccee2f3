/**
 * Everybody else who speaks in the stories: a line of data each, made of the same heads, hair and clothes as the heroes. They stand
 * still, so there are no figures of them that move.
 */
import type { FaceLook } from './head';
import type { HairstyleName } from './hairstyles';
import type { OutfitName } from './outfits';
import type { Person } from './people';
import type { names } from './names';
import { hairs, skins } from './tones';

interface Look extends Omit<Person, 'face' | 'hair' | 'hairstyle' | 'outfits' | 'looks'> {
  hair: keyof typeof hairs;
  style: HairstyleName;
  wears: OutfitName;
  /** How this face differs from the usual one. */
  face?: Partial<FaceLook>;
}

const [dark, light] = [
  ['#3a2a34', '#6e4f52', '#d9a98a'],
  ['#2c3a52', '#5f7fa6', '#c6e2f5'],
] as const;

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

const young = { man: person({ length: 3 }), woman: person({ woman: true, browWeight: 1.1 }) };
const grown = {
  man: person({ length: 6, lines: 0.4, eyeHeight: 0.84, browWeight: 1.15 }),
  woman: person({ woman: true, lines: 0.35, eyeHeight: 0.86, eyeSize: 0.95 }),
};
const old = {
  man: person({ skin: skins.tan, length: 6, lines: 1, hooded: 0.8, eyeHeight: 0.74, eyeSize: 0.86, browWeight: 1.4, browArch: 1, jaw: 1.05 }, { stoop: 0.7 }),
  woman: person({ woman: true, lines: 0.9, hooded: 1, eyeHeight: 0.72, eyeSize: 0.8, cheeks: 1.05, jaw: 1.08, length: 3, lips: 0.9 }, { stout: 1.25, stoop: 0.8, size: 0.96 }),
};
const child = person({ woman: true, length: -7, cheeks: 1.05, eyeSize: 1.1 });

export const townspeople = {
  zhaoshen: grown.woman({ hair: 'pepper', style: 'bun', wears: 'marketApron', face: { cheeks: 1.05, browWeight: 1.4, skin: skins.tan } }),
  ruanyue: grown.woman({
    hair: 'cocoa',
    style: 'bob',
    wears: 'greenScarf',
    face: { iris: ['#4a2f5e', '#9a5da0', '#ffc9e6'], lines: 0.25 },
  }),
  zhixing: young.man({
    hair: 'ink',
    style: 'tousled',
    wears: 'studyLamp',
    face: { iris: ['#2a2f5e', '#4d63b0', '#a9d0ff'], eyeTilt: 0.04 },
  }),
  mingshan: grown.man({
    hair: 'honey',
    style: 'combedBack',
    wears: 'dockCoat',
    face: { beard: 'short', iris: ['#5e3a22', '#b8763a', '#ffd98a'] },
  }),
  hanzhao: young.man({ hair: 'cocoa', style: 'rough', wears: 'uniform', face: { eyeHeight: 1.06, browLift: 3 } }),
  shouye: old.man({ hair: 'silver', style: 'combedBack', wears: 'dockCoat', hat: 'knitted', face: { beard: 'full' } }),
  shouta: old.man({ hair: 'silver', style: 'rough', wears: 'seaSweater', face: { beard: 'full', iris: light } }),
  youchai: grown.man({
    hair: 'pepper',
    style: 'combedBack',
    wears: 'postUniform',
    hat: 'peaked',
    face: { beard: 'moustache', lines: 0.6 },
  }),
  laokuang: grown.man({
    hair: 'pepper',
    style: 'combedBack',
    wears: 'offDuty',
    face: { beard: 'moustache', skin: skins.tan, eyeTilt: 0.1 },
  }),
  weishifu: grown.man({ hair: 'ink', style: 'combedBack', wears: 'marketApron', face: { jaw: 1.08, cheeks: 1.05 } }),
  chuangong: old.man({ hair: 'pepper', style: 'tousled', wears: 'seaSweater', hat: 'knitted', face: { beard: 'short' } }),
  hongyi: grown.woman({ hair: 'wine', style: 'bob', wears: 'flowerBlouse', face: { lines: 0.6, cheeks: 1.06, lips: 1.1 } }),
  fangdong: grown.woman({ hair: 'pepper', style: 'bob', wears: 'oldCardigan', glasses: true, face: { lines: 0.6, browLift: -2 } }),
  pangbai: grown.man({ hair: 'silver', style: 'longTied', wears: 'oldWaistcoat', face: { lines: 0.6, browLift: 4 } }),
  laosheng: old.man({ hair: 'silver', style: 'combedBack', wears: 'oldWaistcoat', face: { eyeTilt: 0.12, skin: skins.fair } }),
  jiangwan: old.woman({ hair: 'silver', style: 'waves', wears: 'oldCardigan', face: { iris: light } }),
  cenbo: old.man({ hair: 'silver', style: 'combedBack', wears: 'oldWaistcoat', face: { beard: 'moustache', browLift: 3 } }),
  zhuangbo: old.man({ hair: 'silver', style: 'rough', wears: 'dockCoat', face: { beard: 'short' } }),
  cuibo: old.man({ hair: 'pepper', style: 'combedBack', wears: 'oldWaistcoat', glasses: true }),
  qiaobo: old.man({ hair: 'silver', style: 'rough', wears: 'oldWaistcoat', glasses: true, face: { browLift: -3 } }),
  laoge: old.man({ hair: 'pepper', style: 'combedBack', wears: 'seaSweater' }),
  laofeng: old.man({ hair: 'silver', style: 'combedBack', wears: 'whiteCoat', face: { beard: 'moustache' } }),
  laotang: old.man({ hair: 'pepper', style: 'combedBack', wears: 'postUniform', hat: 'peaked' }),
  laojuzhang: old.man({ hair: 'silver', style: 'rough', wears: 'uniform', face: { browLift: -3, jaw: 1.08, beard: 'moustache' } }),
  juzhang: grown.woman({ hair: 'ink', style: 'bun', wears: 'uniform', face: { browLift: -2, eyeTilt: 0.08 } }),
  duanmin: grown.woman({ hair: 'ink', style: 'ponytail', wears: 'autumnKnit', face: { browLift: -2 } }),
  xiaogeng: young.man({ hair: 'honey', style: 'tousled', wears: 'uniform', hat: 'peaked', face: { eyeHeight: 1.15, browLift: 4 } }),
  ashun: young.man({ hair: 'ink', style: 'rough', wears: 'stageJacket', face: { eyeHeight: 0.8, browArch: 2 } }),
  tongshifu: old.woman({ hair: 'pepper', style: 'bun', wears: 'postUniform', face: { browLift: -2, jaw: 1.03 } }),
  wenfaguan: grown.woman({ hair: 'pepper', style: 'bun', wears: 'judgeRobe', glasses: true, face: { lines: 0.5 } }),
  shujiyuan: young.man({ hair: 'cocoa', style: 'comma', wears: 'studyLamp', glasses: true }),
  jianning: young.woman({ hair: 'ink', style: 'bob', wears: 'blouse', face: { browLift: -1, eyeTilt: 0.05 } }),
  zhanguanzhang: grown.man({ hair: 'silver', style: 'comma', wears: 'nightSuit', glasses: true, face: { browLift: 5, lines: 0.6 } }),
  menglaoshi: old.woman({ hair: 'silver', style: 'bun', wears: 'oldCardigan', glasses: true }),
  baiayi: old.woman({ hair: 'silver', style: 'bob', wears: 'flowerBlouse', face: { cheeks: 1.06, browLift: 3 } }),
  baitaizhang: grown.man({ hair: 'cocoa', style: 'combedBack', wears: 'stageJacket', face: { beard: 'short' } }),
  zhongkeyuan: grown.man({ hair: 'ink', style: 'combedBack', wears: 'nightSuit', glasses: true, face: { lines: 0.3, browLift: -2 } }),
  xiaoman: young.woman({ hair: 'ink', style: 'ponytail', wears: 'caseCoat', face: { browLift: -2, eyeHeight: 0.85 } }),
  xiali: young.woman({ hair: 'wine', style: 'waves', wears: 'autumnKnit', face: { browLift: 3 } }),
  dayao: grown.woman({ hair: 'cocoa', style: 'bun', wears: 'whiteCoat', face: { jaw: 1.06, browWeight: 1.4 } }),
  xiaosu: young.woman({ hair: 'honey', style: 'bob', wears: 'whiteCoat', face: { browLift: 4 } }),
  luolaoshi: old.man({ hair: 'silver', style: 'comma', wears: 'weekendSweater', glasses: true }),
  meipopo: old.woman({ hair: 'silver', style: 'bun', wears: 'flowerBlouse', face: { cheeks: 1.05 } }),
  xulaoshi: old.woman({ hair: 'silver', style: 'bob', wears: 'oldCardigan', face: { lines: 0.7 } }),
  liangxiansheng: old.man({ hair: 'silver', style: 'comma', wears: 'weekendSweater', face: { skin: skins.fair, browLift: 4 } }),
  zoujiaoshou: grown.man({ hair: 'pepper', style: 'combedBack', wears: 'whiteCoat', glasses: true, face: { browLift: -3 } }),
  hekezhang: grown.man({ hair: 'ink', style: 'comma', wears: 'nightSuit', face: { eyeHeight: 0.74 } }),
  quxiansheng: old.man({ hair: 'pepper', style: 'tousled', wears: 'oldWaistcoat', face: { beard: 'moustache' } }),
  achan: child({ hair: 'ink', style: 'ponytail', wears: 'autumnKnit', size: 0.74 }),
  girl: child({ hair: 'cocoa', style: 'bob', wears: 'caseCoat', size: 0.7 }),
} satisfies Record<keyof typeof names, Person>;
