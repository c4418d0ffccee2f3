import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { count, counted } from '../rules/counts';
import { grant } from '../rules/goods';
import { heroes, ofHero } from '../rules/heroes';

declare module '../machinery/Player' {
  interface Player {
    /** Each hero's last topic, and whether talking about it still raises his affection. */
    gossips: { topic: number; addsFeeling: boolean }[];
  }
}

/** The number of topics of each hero. */
const topics = [4, 5, 4, 5];
const AFFECTION = 3;
/** Talks a day that raise a hero's affection. */
const DAILY_LIMIT = 3;

/** A hero gives a keepsake for every third gift. Each hero has four keepsakes with successive ids. */
const GIFTS_PER_KEEPSAKE = 3;
const KEEPSAKES = 4;

const untalked = Array.from({ length: 4 }, () => ({ topic: 0, addsFeeling: false }));

export const feature: Feature = {
  startData: { gossips: { new: untalked, mid: untalked, late: untalked } },
  routes: {
    'topic/queryGossipId': ({ personId }, player, world) => {
      const gossip = ofHero(player.gossips, personId);
      gossip.topic = (gossip.topic % ofHero(topics, personId)) + 1;
      gossip.addsFeeling = counted(player, 'talks that pleased', world, personId).today < DAILY_LIMIT;
      return gossip.topic;
    },

    'topic/markGossipRead': ({ personId, gossipId }, { gossips }) => {
      if (gossipId < 1 || gossipId > ofHero(topics, personId)) refuse('1000008', `hero ${personId} knows nothing of ${gossipId}`);
      ofHero(gossips, personId).topic = gossipId;
      return { result: true };
    },

    /** Raises the hero's affection, only once for each talk. */
    'topic/addGossipGoodFeel': ({ personId }, player, world) => {
      const gossip = ofHero(player.gossips, personId);
      const addGoodFeelNum = gossip.addsFeeling ? AFFECTION : 0;
      if (gossip.addsFeeling) count(player, 'talks that pleased', world, { personId });
      gossip.addsFeeling = false;
      const { goodFeelUpgrade } = grant(player, [{ type: GoodsType.GOODFEELVALUE, id: 0, num: addGoodFeelNum }], world, personId);
      return { addGoodFeelNum, goodFeelUpgrade };
    },

    'present/rewardPresent': ({ personId }, player, world) => {
      ofHero(heroes, personId);
      const given = counted(player, MissionType.SEND_GIFT, world, personId).ever;
      const returned = counted(player, MissionType.GIFTBACK, world, personId).ever;
      if (given < GIFTS_PER_KEEPSAKE * (returned + 1)) return null;
      count(player, MissionType.GIFTBACK, world, { personId });
      const goodId = 160_001 + KEEPSAKES * (personId - 1) + (returned % KEEPSAKES);
      grant(player, [{ type: GoodsType.USEGOODS, id: goodId, num: 1 }], world);
      return { goodId };
    },
  },
};
