import { GoodsType } from '../core/ids/GoodsType';
import type { Goods } from '../net/answers/base';

export const BEST_MOOD = 800;
/** What an outing costs of its mood. */
export const cat_out_custom = 200;

/** From 0, when it sulks, to 4, when it could not feel better. */
export const moodLevel = (mood: number): number => Math.min(4, Math.floor(mood / 200));

/** The picture of one of the four hearts: 1 is empty, 2 half full, 3 full. */
export function heartOf(index: number, level: number): 1 | 2 | 3 {
  if (index < level) return 3;
  return index === level && level ? 2 : 1;
}

const folder = 'res/spine/cat_main';

/** A figure of the cat and what it does. */
export interface Act {
  readonly sk: string;
  /** Without a name it is the only one that the figure has. */
  readonly animation?: string;
}

/** What the cat does by itself, by the level of its mood. */
export const idleActs: readonly (Act & { readonly scale?: number })[] = [
  { sk: `${folder}/maomi.sk`, scale: 0.7 },
  { sk: `${folder}/mao_huxi.sk`, animation: 'huxi' },
  { sk: `${folder}/mao.sk`, animation: 'tianzhuazi' },
  { sk: `${folder}/mao.sk`, animation: 'tianzhuazi' },
  { sk: `${folder}/cat_zhanzhe.sk`, animation: 'zhanzhe' },
];
export const walking: Act = { sk: `${folder}/cat_zhanzhe.sk`, animation: 'zoulu' };
export const eating: Act = { sk: `${folder}/mao_chidongxi.sk`, animation: 'chidongxi' };
export const petted: Act = { sk: `${folder}/cat_tangzhe.sk` };

export const catFigures: readonly string[] = [...new Set([...idleActs, walking, eating, petted].map(({ sk }) => sk))];

/** As a reward. */
export const grass = (num: number): Goods => ({ type: GoodsType.GRASSNUM, id: 310001, num });

/** What it eats, in the order of its bag. */
export const foods = [320001, 320002] as const;

export const countOf = (list: readonly Goods[], id: number): number => list.reduce((sum, good) => sum + (good.id === id ? good.num : 0), 0);

/** Takes pieces of a good from a list that may have it several times: from the last ones first. */
export function takePieces(list: readonly Goods[], id: number, count: number): Goods[] {
  let left = count;
  const kept = [...list].reverse().map(good => {
    const taken = good.id === id ? Math.min(left, good.num) : 0;
    left -= taken;
    return taken ? { ...good, num: good.num - taken } : good;
  });
  return kept.reverse().filter(good => good.id !== id || good.num > 0);
}

export function addPieces(list: readonly Goods[], id: number, num: number): Goods[] {
  const at = list.findIndex(good => good.id === id);
  if (at < 0) return [...list, { type: GoodsType.CAT_FOOD, id, num }];
  return list.map((good, i) => (i === at ? { ...good, num: good.num + num } : good));
}
