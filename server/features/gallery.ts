import gifts from '../../demo/files/res/json/gift/gift.json';
import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { claim, hasClaimed } from '../rules/claims';
import { grant, typeOf } from '../rules/goods';
import { openNode } from '../rules/story';

declare module '../machinery/Player' {
  interface Player {
    /** The ids of the player's pictures. */
    cgs: number[];
  }
}

interface Gift {
  /** The id of a decoration; 0 for none. */
  zsID: number;
  cgID: readonly number[];
}

const allGifts: Readonly<Record<string, Gift>> = gifts;

/** The chapter at whose end each gift is found. */
const places: Readonly<Record<string, number>> = { 2: 1, 3: 2, 4: 3, 5: 4, 6: 5, 7: 7 };
const lastSection = (chapter: number): string => `${chapter}00${'100'.repeat(6)}`;

export const feature: Feature = {
  startData: { cgs: { new: [], mid: [], late: Object.values(allGifts).flatMap(({ cgID }) => cgID) } },
  routes: {
    'show/queryCg': (_, { cgs }) => cgs.map(cgId => ({ cgId })),

    /** Gives the gift at the end of a scene. Reading the scene again returns `result: false`, without an error. */
    'gift/getGift': ({ giftId }, player, world) => {
      const { zsID, cgID } = allGifts[giftId] ?? refuse('1300001', `there is no gift ${giftId}`);
      openNode(player, lastSection(places[giftId] ?? refuse('1300001', `gift ${giftId} lies nowhere`)));
      const name = `gift ${giftId}`;
      if (hasClaimed(player, name)) return { result: false };
      claim(player, name);
      grant(
        player,
        cgID.map(id => ({ type: GoodsType.CG, id, num: 1 })),
        world,
      );
      if (zsID) grant(player, [{ type: typeOf(zsID), id: zsID, num: 1 }], world);
      return { result: true };
    },
  },
  storage: {
    [GoodsType.CG]: {
      owned: ({ cgs }, id) => (cgs.includes(id) ? 1 : 0),
      add: ({ cgs }, id) => {
        if (!cgs.includes(id)) cgs.push(id);
      },
    },
  },
};
