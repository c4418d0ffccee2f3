import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { touchPrice } from '../../src/heroFoster/touchPrice';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { secondsUntil } from '../rules/calendar';
import { count, counted } from '../rules/counts';
import { grant, pay } from '../rules/goods';
import { ofHero } from '../rules/heroes';

declare module '../machinery/Player' {
  interface Player {
    /** Each hero's mood, from 0 to 100. */
    moods: number[];
    /** When the very good mood of a hero ends; 0 while his mood is lower. */
    calmAt: number[];
    /** How often each hero's wind chime can still be touched, and the time until which a used-up chime rests; 0 if it does not rest. */
    chimes: { left: number; restsUntil: number }[];
  }
}

const MINUTE = 60_000;
const MAX_TOUCHES = 3;
/** Minutes of rest, which grow each time that the chime is used up on a day. */
const rests = [5, 20, 45, 90, 180, 300, 420];

const HIGH_MOOD = 90;
const MOOD_AFTER = 60;
const HIGH_MOOD_TIME = 120 * MINUTE;

/** Affection for a touch, depending on the hero's mood. */
const feelingFor = (mood: number): number => (mood <= 10 ? 1 : mood < HIGH_MOOD ? 3 : 5);

/** A value for each of the four heroes. */
const forEachHero = <Value>(make: () => Value) => Array.from({ length: 4 }, make);
const atStart = <Value>(make: () => Value) => ({ new: forEachHero(make), mid: forEachHero(make), late: forEachHero(make) });

export const feature: Feature = {
  startData: {
    moods: { new: [50, 50, 50, 50], mid: [64, 92, 45, 8], late: [72, 96, 5, 64] },
    calmAt: atStart(() => 0),
    chimes: atStart(() => ({ left: MAX_TOUCHES, restsUntil: 0 })),
  },

  beforeCall: ({ moods, calmAt, chimes }, { now }) => {
    moods.forEach((mood, i) => {
      const until = calmAt[i]! || now + HIGH_MOOD_TIME;
      calmAt[i] = mood < HIGH_MOOD || now >= until ? 0 : until;
      if (mood >= HIGH_MOOD && now >= until) moods[i] = MOOD_AFTER;
    });
    for (const chime of chimes) if (chime.restsUntil && now >= chime.restsUntil) Object.assign(chime, { left: MAX_TOUCHES, restsUntil: 0 });
  },

  routes: {
    'mood/queryUserMood': ({ personId }, { moods, calmAt }, { now }) => ({
      moodNums: ofHero(moods, personId),
      coolTime: secondsUntil(ofHero(calmAt, personId), now),
    }),

    'touch/touchTime': ({ personId }, { chimes }, { now }) => {
      const { left, restsUntil } = ofHero(chimes, personId);
      return { result: true, lastTouchTimes: left, lastTime: restsUntil && restsUntil - now };
    },

    'touch/touchRole': ({ personId }, player, world) => {
      const chime = ofHero(player.chimes, personId);
      if (!chime.left) refuse('2000002', `the chime of hero ${personId} rests`);
      chime.left--;
      if (!chime.left) {
        count(player, 'tired chimes', world);
        const tired = counted(player, 'tired chimes', world).today;
        chime.restsUntil = world.now + rests[Math.min(tired, rests.length) - 1]! * MINUTE;
      }
      count(player, MissionType.TOUCH_PERSON, world, { personId });
      const rewards = [
        { type: GoodsType.MOODVALUE, id: 0, num: 4 },
        { type: GoodsType.GOODFEELVALUE, id: 0, num: feelingFor(ofHero(player.moods, personId)) },
      ];
      const lastTime = chime.restsUntil && chime.restsUntil - world.now;
      return { result: true, ...grant(player, rewards, world, personId), rewards, lastTime, showVideoEntrance: false };
    },

    'touch/buyTime': ({ personId }, player, world) => {
      const chime = ofHero(player.chimes, personId);
      if (!chime.restsUntil) refuse('1000008', `the chime of hero ${personId} does not rest`);
      const num = touchPrice((chime.restsUntil - world.now) / 1000);
      pay(player, [{ type: GoodsType.DIAMOND, id: 90001, num }], world);
      Object.assign(chime, { left: MAX_TOUCHES, restsUntil: 0 });
      return { result: true };
    },
  },

  storage: {
    [GoodsType.MOODVALUE]: {
      owned: ({ moods, user }) => moods[user.selectPersonId - 1] ?? 0,
      add: ({ moods }, _, { num, personId }) => {
        moods[personId - 1] = Math.min(100, Math.max(0, (moods[personId - 1] ?? 0) + num));
      },
    },
  },
};
