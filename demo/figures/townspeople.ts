/**
 * Everybody else who speaks in the stories: a line of data each, made of the same heads, hair and clothes as the heroes. They stand
 * still, so there are no figures of them that move.
 */
import type { FaceLook } from './head';
import type { HairstyleName } from './hairstyles';
import type { OutfitName } from './outfits';
import type { Person } from './people';
import { hairs, skins } from './tones';

/** In the stories they go by their names, in the names of pictures by the keys of the table. */
interface Citizen extends Person {
  name: string;
}

interface Look extends Omit<Citizen, 'face' | 'hair' | 'hairstyle' | 'outfits' | 'looks'> {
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
  (usual: Partial<FaceLook>) =>
  ({ hair, style, wears, face, ...rest }: Look): Citizen => ({
    face: { skin: skins.fair, iris: dark, brow: hairs[hair].dark, ...usual, ...face },
    hair: hairs[hair],
    hairstyle: style,
    outfits: [wears],
    looks: 'left',
    ...rest,
  });

const young = { man: person({ length: 3 }), woman: person({ woman: true, browWeight: 1.1 }) };
const grown = {
  man: person({ length: 6, lines: 0.4, eyeHeight: 0.84, browWeight: 1.15 }),
  woman: person({ woman: true, lines: 0.35, eyeHeight: 0.86, eyeSize: 0.95 }),
};
const old = {
  man: person({ skin: skins.tan, length: 6, lines: 1, eyeHeight: 0.7, eyeSize: 0.92, browWeight: 1.4, browArch: 1, jaw: 1.03 }),
  woman: person({ woman: true, lines: 0.9, eyeHeight: 0.74, eyeSize: 0.9, cheeks: 1.03, lips: 0.94 }),
};
const child = person({ woman: true, length: -7, cheeks: 1.05, eyeSize: 1.1 });

export const townspeople = {
  zhaoshen: grown.woman({
    name: '赵婶',
    hair: 'pepper',
    style: 'bun',
    wears: 'marketApron',
    face: { cheeks: 1.05, browWeight: 1.4, skin: skins.tan },
  }),
  ruanyue: grown.woman({
    name: '阮月',
    hair: 'cocoa',
    style: 'bob',
    wears: 'caseCoat',
    face: { iris: ['#4a2f5e', '#9a5da0', '#ffc9e6'], lines: 0.25 },
  }),
  zhixing: young.man({
    name: '林知行',
    hair: 'ink',
    style: 'tousled',
    wears: 'studyLamp',
    face: { iris: ['#2a2f5e', '#4d63b0', '#a9d0ff'], eyeTilt: 0.04 },
  }),
  mingshan: grown.man({
    name: '陆鸣山',
    hair: 'honey',
    style: 'combedBack',
    wears: 'dockCoat',
    face: { beard: 'short', iris: ['#5e3a22', '#b8763a', '#ffd98a'] },
  }),
  hanzhao: young.man({ name: '韩照', hair: 'cocoa', style: 'rough', wears: 'uniform', face: { eyeHeight: 1.06, browLift: 3 } }),
  shouye: old.man({ name: '守夜人', hair: 'silver', style: 'combedBack', wears: 'dockCoat', hat: 'knitted', face: { beard: 'full' } }),
  shouta: old.man({ name: '守塔人', hair: 'silver', style: 'rough', wears: 'seaSweater', face: { beard: 'full', iris: light } }),
  youchai: grown.man({
    name: '邮差',
    hair: 'pepper',
    style: 'combedBack',
    wears: 'postUniform',
    hat: 'peaked',
    face: { beard: 'moustache', lines: 0.6 },
  }),
  laokuang: grown.man({
    name: '老邝',
    hair: 'pepper',
    style: 'combedBack',
    wears: 'offDuty',
    face: { beard: 'moustache', skin: skins.tan, eyeTilt: 0.1 },
  }),
  weishifu: grown.man({ name: '魏师傅', hair: 'ink', style: 'combedBack', wears: 'marketApron', face: { jaw: 1.08, cheeks: 1.05 } }),
  chuangong: old.man({ name: '船工', hair: 'pepper', style: 'tousled', wears: 'seaSweater', hat: 'knitted', face: { beard: 'short' } }),
  hongyi: grown.woman({ name: '洪姨', hair: 'wine', style: 'bob', wears: 'flowerBlouse', face: { lines: 0.6, cheeks: 1.06, lips: 1.1 } }),
  fangdong: grown.woman({
    name: '房东',
    hair: 'pepper',
    style: 'bob',
    wears: 'oldCardigan',
    glasses: true,
    face: { lines: 0.6, browLift: -2 },
  }),
  pangbai: grown.man({ name: '庞白', hair: 'silver', style: 'longTied', wears: 'oldWaistcoat', face: { lines: 0.6, browLift: 4 } }),
  laosheng: old.man({
    name: '老生',
    hair: 'silver',
    style: 'combedBack',
    wears: 'oldWaistcoat',
    face: { eyeTilt: 0.12, skin: skins.fair },
  }),
  jiangwan: old.woman({ name: '江晚', hair: 'silver', style: 'waves', wears: 'oldCardigan', face: { iris: light } }),
  cenbo: old.man({ name: '岑伯', hair: 'silver', style: 'combedBack', wears: 'oldWaistcoat', face: { beard: 'moustache', browLift: 3 } }),
  zhuangbo: old.man({ name: '庄伯', hair: 'silver', style: 'rough', wears: 'dockCoat', face: { beard: 'short' } }),
  cuibo: old.man({ name: '崔伯', hair: 'pepper', style: 'combedBack', wears: 'oldWaistcoat', glasses: true }),
  qiaobo: old.man({ name: '乔伯', hair: 'silver', style: 'rough', wears: 'oldWaistcoat', glasses: true, face: { browLift: -3 } }),
  laoge: old.man({ name: '老葛', hair: 'pepper', style: 'combedBack', wears: 'seaSweater' }),
  laofeng: old.man({ name: '老冯', hair: 'silver', style: 'combedBack', wears: 'whiteCoat', face: { beard: 'moustache' } }),
  laotang: old.man({ name: '老唐', hair: 'pepper', style: 'combedBack', wears: 'postUniform', hat: 'peaked' }),
  laojuzhang: old.man({
    name: '老局长',
    hair: 'silver',
    style: 'rough',
    wears: 'uniform',
    face: { browLift: -3, jaw: 1.08, beard: 'moustache' },
  }),
  juzhang: grown.woman({ name: '局长', hair: 'ink', style: 'bun', wears: 'uniform', face: { browLift: -2, eyeTilt: 0.08 } }),
  duanmin: grown.woman({ name: '段敏', hair: 'ink', style: 'ponytail', wears: 'autumnKnit', face: { browLift: -2 } }),
  xiaogeng: young.man({
    name: '小耿',
    hair: 'honey',
    style: 'tousled',
    wears: 'uniform',
    hat: 'peaked',
    face: { eyeHeight: 1.15, browLift: 4 },
  }),
  ashun: young.man({ name: '阿顺', hair: 'ink', style: 'rough', wears: 'stageJacket', face: { eyeHeight: 0.8, browArch: 2 } }),
  tongshifu: old.woman({ name: '佟师傅', hair: 'pepper', style: 'bun', wears: 'postUniform', face: { browLift: -2, jaw: 1.03 } }),
  wenfaguan: grown.woman({ name: '温法官', hair: 'pepper', style: 'bun', wears: 'judgeRobe', glasses: true, face: { lines: 0.5 } }),
  shujiyuan: young.man({ name: '书记员', hair: 'cocoa', style: 'comma', wears: 'studyLamp', glasses: true }),
  jianning: young.woman({ name: '简宁', hair: 'ink', style: 'bob', wears: 'blouse', face: { browLift: -1, eyeTilt: 0.05 } }),
  zhanguanzhang: grown.man({
    name: '詹馆长',
    hair: 'silver',
    style: 'comma',
    wears: 'nightSuit',
    glasses: true,
    face: { browLift: 5, lines: 0.6 },
  }),
  menglaoshi: old.woman({ name: '孟老师', hair: 'silver', style: 'bun', wears: 'oldCardigan', glasses: true }),
  baiayi: old.woman({ name: '柏阿姨', hair: 'silver', style: 'bob', wears: 'flowerBlouse', face: { cheeks: 1.06, browLift: 3 } }),
  baitaizhang: grown.man({ name: '白台长', hair: 'cocoa', style: 'combedBack', wears: 'stageJacket', face: { beard: 'short' } }),
  zhongkeyuan: grown.man({
    name: '钟科员',
    hair: 'ink',
    style: 'combedBack',
    wears: 'nightSuit',
    glasses: true,
    face: { lines: 0.3, browLift: -2 },
  }),
  xiaoman: young.woman({ name: '方小满', hair: 'ink', style: 'ponytail', wears: 'caseCoat', face: { browLift: -2, eyeHeight: 0.85 } }),
  xiali: young.woman({ name: '夏荔', hair: 'wine', style: 'waves', wears: 'autumnKnit', face: { browLift: 3 } }),
  dayao: grown.woman({ name: '大姚', hair: 'cocoa', style: 'bun', wears: 'whiteCoat', face: { jaw: 1.06, browWeight: 1.4 } }),
  xiaosu: young.woman({ name: '小苏', hair: 'honey', style: 'bob', wears: 'whiteCoat', face: { browLift: 4 } }),
  luolaoshi: old.man({ name: '罗老师', hair: 'silver', style: 'comma', wears: 'weekendSweater', glasses: true }),
  meipopo: old.woman({ name: '梅婆婆', hair: 'silver', style: 'bun', wears: 'flowerBlouse', face: { cheeks: 1.05 } }),
  xulaoshi: old.woman({ name: '许老师', hair: 'silver', style: 'bob', wears: 'oldCardigan', face: { lines: 0.7 } }),
  liangxiansheng: old.man({
    name: '梁先生',
    hair: 'silver',
    style: 'comma',
    wears: 'weekendSweater',
    face: { skin: skins.fair, browLift: 4 },
  }),
  zoujiaoshou: grown.man({
    name: '邹教授',
    hair: 'pepper',
    style: 'combedBack',
    wears: 'whiteCoat',
    glasses: true,
    face: { browLift: -3 },
  }),
  hekezhang: grown.man({ name: '贺科长', hair: 'ink', style: 'comma', wears: 'nightSuit', face: { eyeHeight: 0.74 } }),
  quxiansheng: old.man({ name: '屈先生', hair: 'pepper', style: 'tousled', wears: 'oldWaistcoat', face: { beard: 'moustache' } }),
  achan: child({ name: '阿蝉', hair: 'ink', style: 'ponytail', wears: 'autumnKnit', size: 0.74 }),
  girl: child({ name: '小女孩', hair: 'cocoa', style: 'bob', wears: 'caseCoat', size: 0.7 }),
} satisfies Record<string, Citizen>;
