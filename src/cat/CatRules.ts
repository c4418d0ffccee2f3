import { GoodsType } from '../core/ids/GoodsType';
import type { Goods } from '../net/answers/base';

export const BEST_MOOD = 800;
/** Points of mood that an outing costs the cat. */
export const cat_out_custom = 200;

/** Level of the cat's mood from 0, sulking, to 4, the best. */
export const moodLevel = (mood: number): number => Math.min(4, Math.floor(mood / 200));

/** The picture for the heart with this index: 1 is empty, 2 half full, 3 full. */
export function heartOf(index: number, level: number): 1 | 2 | 3 {
  if (index < level) return 3;
  return index === level && level ? 2 : 1;
}

const folder = 'res/spine/cat_main';

/** A figure of the cat with one of its animations. */
export interface Act {
  readonly sk: string;
  /** Name of the animation. Not needed for a figure with a single one. */
  readonly animation?: string;
}

/** What the cat does by itself, for each level of its mood. */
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

/** Grass as a reward. */
export const grass = (num: number): Goods => ({ type: GoodsType.GRASSNUM, id: 310001, num });

/** Ids of the cat's food, in the order of the bag. */
export const foods = [320001, 320002] as const;

export const countOf = (list: readonly Goods[], id: number): number => list.reduce((sum, good) => sum + (good.id === id ? good.num : 0), 0);

/** Takes pieces of a good from a list that can contain the good several times. The last entries are used up first. */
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
