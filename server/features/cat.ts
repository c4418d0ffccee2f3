import { MissionType } from '../../src/core/ids/MissionType';
import type { Goods } from '../../src/net/answers/base';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { secondsUntil, startOfDay, weekOf } from '../rules/calendar';
import { pick, roll } from '../rules/chance';
import { missingClues } from '../rules/clueCases';
import { count } from '../rules/counts';
import { grant, owned, pay, summedUp, typeOf } from '../rules/goods';
import { daysLeft, MONTH_CARD } from '../rules/passes';
import { refill, type Stock } from '../rules/refill';

declare module '../machinery/Player' {
  interface Player {
    cat: Cat;
  }
}

interface Cat {
  /** Mood points missing from the best mood. They grow with time, so that the mood falls. */
  missingMood: Stock;
  /** Until when the cat can't be petted again, in milliseconds. */
  restsUntil: number;
  grass: Stock;
  goldGrass: Stock;
  /** The area of the current outing, and the time of the return, which is 0 while the cat is at home. */
  outing: { mapId: number; until: number };
  /** Goods from outings that the player has not been shown yet. */
  found: Goods[];
  /** Grass that was harvested automatically since the player last opened the balcony. */
  autoHarvested: number;
  /** Whether grass is harvested automatically when it is full; needs the month card. */
  isAutoHarvested: boolean;
  /** How far the cat has explored each area this week, in percent. */
  explored: { week: number; percent: number[] };
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

const BEST_MOOD = 800;
const moodLoss = { limit: BEST_MOOD, every: 5 * MINUTE };
const grassGrowth = { limit: 20, every: MINUTE };
const goldGrassGrowth = { limit: 4, every: HOUR / 2 };
/** How much grass a golden leaf is worth. */
const GOLD = 30;

const petting = { mood: 20, rest: 5 * MINUTE };
/** The mood points that each food brings, and the error code when the player has none of it. */
const foods: Record<number, { mood: number; missing: string }> = {
  320001: { mood: 95, missing: '2700002' },
  320002: { mood: 400, missing: '2700003' },
};

const OUTING_MOOD = 200;
/** Percent of an area that an outing explores. */
const PERCENT_PER_OUTING = 20;
/** What the cat can find in each area, by the area's number on the globe. Later areas have better goods. */
const areas: readonly { mapId: number; coins: number; finds: readonly Goods[] }[] = [
  { mapId: 101, coins: 200, finds: [goods(150001, 2), goods(90001, 10), goods(120001, 5)] },
  { mapId: 102, coins: 300, finds: [goods(150003, 2), goods(90001, 20), goods(100001, 60)] },
  { mapId: 103, coins: 400, finds: [goods(150005, 3), goods(90001, 30), goods(120001, 12)] },
  { mapId: 104, coins: 500, finds: [goods(150007, 3), goods(90001, 50), goods(530001, 1)] },
];
/** The chance to find a clue: 100 % at the best mood. */
const clueChance = (mood: number): number => 0.5 + mood / (2 * BEST_MOOD);

function goods(id: number, num: number): Goods {
  return { type: typeOf(id), id, num };
}
const grass = (num: number): Goods => goods(310001, num);

const moodOf = ({ cat }: Player): number => BEST_MOOD - cat.missingMood.num;

function changeMood({ cat }: Player, by: number): void {
  cat.missingMood.num = Math.min(BEST_MOOD, Math.max(0, cat.missingMood.num - by));
}

const isOut = ({ cat }: Player): boolean => cat.outing.until > 0;
const checkAtHome = (player: Player): void => {
  if (isOut(player)) refuse('2700005', 'the cat is out');
};

// Grass

function grow({ cat }: Player, now: number): void {
  cat.grass = refill(cat.grass, grassGrowth, now);
  cat.goldGrass = refill(cat.goldGrass, goldGrassGrowth, now);
}

function harvest(player: Player, at: number, world: World): number {
  const { cat } = player;
  const num = cat.grass.num + GOLD * cat.goldGrass.num;
  cat.grass = { num: 0, since: at };
  cat.goldGrass = { num: 0, since: at };
  grant(player, [grass(num)], world);
  count(player, MissionType.GETGRASS, world);
  return num;
}

/** Harvests grass automatically for each time that it was full since the last call, as long as the month card ran. */
function harvestWhenFull(player: Player, world: World): void {
  const { cat, passes } = player;
  const end = Math.min(world.now, startOfDay(passes[MONTH_CARD] ?? 0));
  while (cat.isAutoHarvested) {
    const missing = grassGrowth.limit - cat.grass.num;
    const fullAt = missing ? (cat.grass.since || world.now) + missing * grassGrowth.every : world.now;
    if (fullAt > end) break;
    grow(player, fullAt);
    cat.autoHarvested += harvest(player, fullAt, world);
  }
  if (!daysLeft(player, MONTH_CARD, world)) cat.isAutoHarvested = false;
}

// Outings

const percentOf = ({ cat: { explored } }: Player, { now }: World): number[] =>
  explored.week === weekOf(now) ? explored.percent : areas.map(() => 0);

/** The index of the area that the cat explores now: the first one below 100 %. */
function currentArea(player: Player, world: World): number {
  const next = percentOf(player, world).findIndex(percent => percent < 100);
  return next < 0 ? areas.length - 1 : next;
}

function finishOuting(player: Player, world: World): Goods[] {
  const { cat } = player;
  const index = areas.findIndex(({ mapId }) => mapId === cat.outing.mapId);
  const { coins, finds } = areas[index]!;
  const clues = missingClues(player);
  const found = [goods(240001, coins), pick(player, finds)];
  if (clues.length && roll(player) < clueChance(moodOf(player))) found.unshift(goods(pick(player, clues), 1));

  const percent = percentOf(player, world);
  percent[index] = Math.min(100, percent[index]! + PERCENT_PER_OUTING);
  cat.explored = { week: weekOf(world.now), percent };
  cat.outing = { mapId: 0, until: 0 };
  changeMood(player, -OUTING_MOOD);
  grant(player, found, world);
  return found;
}

/** The price for calling the cat back: one diamond for each minute that is left. */
const recallPrice = ({ cat }: Player, { now }: World): Goods[] => [goods(90001, Math.max(1, Math.ceil((cat.outing.until - now) / MINUTE)))];

const atStart = ({ mood, grassNum, gold = 0 }: { mood: number; grassNum: number; gold?: number }): Cat => ({
  missingMood: { num: BEST_MOOD - mood, since: 0 },
  restsUntil: 0,
  grass: { num: grassNum, since: 0 },
  goldGrass: { num: gold, since: 0 },
  outing: { mapId: 0, until: 0 },
  found: [],
  autoHarvested: 0,
  isAutoHarvested: false,
  explored: { week: 0, percent: [] },
});

export const feature: Feature = {
  startData: {
    cat: {
      new: atStart({ mood: 180, grassNum: 20 }),
      mid: atStart({ mood: 180, grassNum: 20 }),
      late: atStart({ mood: 460, grassNum: 14, gold: 2 }),
    },
  },

  beforeCall: (player, world) => {
    const { cat } = player;
    cat.missingMood = refill(cat.missingMood, moodLoss, world.now);
    if (isOut(player) && world.now >= cat.outing.until) cat.found = summedUp([...cat.found, ...finishOuting(player, world)]);
    harvestWhenFull(player, world);
    grow(player, world.now);
  },

  routes: {
    'cat/queryCatMainInfo': (_, player, world) => {
      const { cat, user } = player;
      const { found: outRewardList, autoHarvested: getGrassNum } = cat;
      Object.assign(cat, { found: [], autoHarvested: 0 });
      return {
        moodNum: moodOf(player),
        touchTime: secondsUntil(cat.restsUntil, world.now),
        touchTimeTotal: petting.rest / 1000,
        outTime: secondsUntil(cat.outing.until, world.now),
        outTimeTotal: HOUR / 1000,
        mapId: cat.outing.mapId || areas[currentArea(player, world)]!.mapId,
        grassNum: user.grassNum,
        grassLocation: cat.grass.num,
        goldGrassNum: cat.goldGrass.num,
        getGrassNum,
        outRewardList,
        automaticGetGrassOn: cat.isAutoHarvested ? 1 : 0,
        packageList: Object.keys(foods).flatMap(id => {
          const food = goods(Number(id), player.goods[Number(id)] ?? 0);
          return food.num ? [food] : [];
        }),
      };
    },

    'cat/doTouchCat': (_, player, world) => {
      checkAtHome(player);
      if (world.now < player.cat.restsUntil) refuse('2700006', 'it has been petted enough');
      player.cat.restsUntil = world.now + petting.rest;
      changeMood(player, petting.mood);
      return { result: true, addMoodNum: petting.mood, touchTimeTotal: petting.rest / 1000 };
    },

    'cat/doFeedCat': ({ goodsCategory: id, num }, player, world) => {
      const food = foods[id] ?? refuse('2700004', `the cat doesn't eat ${id}`);
      if (!Number.isSafeInteger(num) || num < 1) refuse('1000008', `it can't eat ${num} pieces`);
      checkAtHome(player);
      if (owned(player, goods(id, num), world) < num) refuse(food.missing, `she has no ${num} pieces of ${id}`);
      if (num > 1 && (num - 1) * food.mood >= player.cat.missingMood.num) refuse('2700009', `it is full before it has eaten ${num} pieces`);
      pay(player, [goods(id, num)], world);
      changeMood(player, food.mood * num);
      count(player, MissionType.FEED_CAT, world, { num });
      return { result: true, addMoodNum: food.mood * num };
    },

    /** Harvests the grass. Returns also what was harvested automatically while the player had the balcony open. */
    'cat/doReceiveCatGrass': (_, player, world) => {
      const getGrassNum = player.cat.autoHarvested + harvest(player, world.now, world);
      player.cat.autoHarvested = 0;
      return { result: true, getGrassNum };
    },
    'cat/queryCatGoldGrassCount': (_, { cat }) => cat.goldGrass.num,

    'cat/changeCatAutoState': ({ catGrassOn }, player, world) => {
      if (catGrassOn && !daysLeft(player, MONTH_CARD, world)) refuse('2700008', 'she has no month card');
      player.cat.isAutoHarvested = Boolean(catGrassOn);
      return { result: true };
    },

    'cat/queryCatOutMapRecord': (_, player, world) => {
      const percent = percentOf(player, world);
      return areas.map(({ mapId }, i) => ({ mapId, mapProcess: percent[i]! }));
    },

    'cat/catOut': ({ mapId }, player, world) => {
      checkAtHome(player);
      if (areas[currentArea(player, world)]!.mapId !== mapId) refuse('1000008', `the way to ${mapId} is not open`);
      if (moodOf(player) < OUTING_MOOD) refuse('1000008', 'it is in no mood to go out');
      player.cat.outing = { mapId, until: world.now + HOUR };
      count(player, MissionType.CATOUT, world);
      return { result: true, outTime: HOUR / 1000, outTimeTotal: HOUR / 1000 };
    },

    'cat/queryCatOutBackInfo': (_, player, world) => ({
      canSpeed: isOut(player),
      costList: isOut(player) ? recallPrice(player, world) : [],
    }),

    'cat/doCatOutSpeed': (_, player, world) => {
      if (!isOut(player)) refuse('2700007', 'the cat is at home');
      pay(player, recallPrice(player, world), world);
      return { result: true, outRewardList: finishOuting(player, world) };
    },
  },
};
