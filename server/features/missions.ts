import { deck } from '../../demo/deck';
import { CardQuality } from '../../src/core/ids/CardQuality';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Flag, Goods } from '../../src/net/answers/base';
import type { MissionDTO } from '../../src/net/answers/tasks';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { unreadBranchSections } from '../rules/branches';
import { dayOf, weekOf } from '../rules/calendar';
import { pick } from '../rules/chance';
import { claimRewards, isClaimable, missionStateOf, nextOf, type Reward } from '../rules/claims';
import { count, counted } from '../rules/counts';
import { progressOf } from '../rules/progress';
import { good } from '../rules/goods';
import { isGridDue } from '../rules/grid';
import { openTalks } from '../rules/messages';
import { unreadSections } from '../rules/story';

const { CARD, CATCOIN, DIAMOND, BRANCHTOOL, DEBRISNEW, DELEGATE_POWER, DRAW_MATERIAL, HUOYUE, JINGSHEN, SANDOFTIME, TATTER } = GoodsType;

/** Missions for the same action with rising goals. An action counts for all of them. */
interface Chain {
  kind: MissionType;
  /** The good that the missions give beside activity points. */
  reward: GoodsType;
  missions: readonly (readonly [needCount: number, rewardNum: number])[];
}

const chain = (kind: MissionType, reward: GoodsType, ...missions: Chain['missions']): Chain => ({ kind, reward, missions });

const chains: readonly Chain[] = [
  chain(MissionType.CHECKIN, DIAMOND, [1, 10]),
  chain(MissionType.TOUCH_PERSON, CATCOIN, [3, 200], [10, 400]),
  chain(MissionType.READ_POLT, DIAMOND, [1, 10], [3, 20]),
  chain(MissionType.FINISH_WEITUO, CATCOIN, [1, 500], [3, 1000], [5, 1500]),
  chain(MissionType.SEND_GIFT, CATCOIN, [1, 300], [3, 600]),
  chain(MissionType.CARD_UP_GRADE, DEBRISNEW, [1, 3], [3, 5]),
  chain(MissionType.DRAW_CARD, TATTER, [1, 10], [10, 50]),
  chain(MissionType.READ_BRANCH_POLT, BRANCHTOOL, [1, 1]),
  chain(MissionType.FEED_CAT, CATCOIN, [1, 300], [3, 600]),
  chain(MissionType.GETGRASS, CATCOIN, [1, 300], [3, 600]),
  chain(MissionType.CATOUT, DELEGATE_POWER, [1, 20], [2, 30]),
  chain(MissionType.MEET, SANDOFTIME, [1, 5], [3, 10]),
  chain(MissionType.READ_FUYUE, SANDOFTIME, [1, 10]),
  chain(MissionType.MESSAGE, CATCOIN, [1, 300]),
  chain(MissionType.COSTCATCOIN, DELEGATE_POWER, [1000, 20], [5000, 30]),
];
const ACTIVITY = 20;
/** Experience for the mental level, which opens most of the game. With less, a new player waits too long for the phone and the cat. */
const EXPERIENCE = 50;

/** How often the player can still do an action that runs out, such as reading a new section. No mission asks for more. */
const left: { [Kind in MissionType]?: (player: Player, world: World) => number } = {
  [MissionType.READ_POLT]: unreadSections,
  [MissionType.READ_BRANCH_POLT]: unreadBranchSections,
  [MissionType.MESSAGE]: openTalks,
};

interface Mission extends Reward, Pick<MissionDTO, 'missionId' | 'missionType' | 'count' | 'needCount'> {}

/** The missions of a chain that can be done today. */
function missionsOf({ kind, reward, missions }: Chain, player: Player, world: World): Mission[] {
  const count = progressOf(player, kind, world, { time: 'today' });
  const most = count + (left[kind]?.(player, world) ?? Infinity);
  const possible = missions.filter(([needCount]) => needCount <= most);
  return possible.map(([needCount, rewardNum], i) => {
    const missionId = 100 * kind + i + 1;
    return {
      missionId,
      missionType: kind,
      count,
      needCount,
      name: `mission ${missionId}`,
      on: dayOf(world.now),
      isReached: count >= needCount,
      goods: [good(HUOYUE, ACTIVITY), good(reward, rewardNum), good(JINGSHEN, EXPERIENCE)],
    };
  });
}

/** A reward for the activity points of a day or a week. A card in it is drawn when the box is opened. */
interface Box {
  needActive: number;
  weekMission: Flag;
  activeRewardList: Goods[];
  /** The possible qualities of the card. */
  cards?: readonly CardQuality[];
}

const aCard: Goods = { type: CARD, id: 0, num: 1 };
const boxes: readonly Box[] = [
  { needActive: 30, weekMission: 0, activeRewardList: [good(CATCOIN, 500)] },
  { needActive: 60, weekMission: 0, activeRewardList: [good(DIAMOND, 10)] },
  { needActive: 120, weekMission: 0, activeRewardList: [good(DEBRISNEW, 5)] },
  { needActive: 180, weekMission: 0, activeRewardList: [good(DIAMOND, 20)] },
  { needActive: 270, weekMission: 0, activeRewardList: [good(BRANCHTOOL, 1)] },
  { needActive: 360, weekMission: 0, activeRewardList: [aCard], cards: [CardQuality.N, CardQuality.R] },
  { needActive: 500, weekMission: 1, activeRewardList: [good(DIAMOND, 60)] },
  { needActive: 1000, weekMission: 1, activeRewardList: [good(DRAW_MATERIAL, 1)] },
  { needActive: 1500, weekMission: 1, activeRewardList: [good(DIAMOND, 100), aCard], cards: [CardQuality.SR] },
];

const activityOf = (player: Player, world: World) => counted(player, 'activity', world);

function rewardOf({ needActive, weekMission, activeRewardList: goods }: Box, player: Player, world: World): Reward {
  const { today, thisWeek } = activityOf(player, world);
  const name = `activity ${needActive}`;
  return weekMission
    ? { name, on: weekOf(world.now), isReached: thisWeek >= needActive, goods }
    : { name, on: dayOf(world.now), isReached: today >= needActive, goods };
}

/** The missions that can be done today, chain by chain. */
const openChains = (player: Player, world: World): Mission[][] =>
  chains.map(one => missionsOf(one, player, world)).filter(missions => missions.length);

const isSomethingDue = (player: Player, world: World): boolean =>
  [...openChains(player, world).flat(), ...boxes.map(box => rewardOf(box, player, world))].some(reward => isClaimable(player, reward));

export const feature: Feature = {
  routes: {
    'active/queryUserActiveMissionList': (_, player, world) => {
      const { today: active, thisWeek: weeklyActive } = activityOf(player, world);
      return {
        userMissionRecordDTO: {
          userActiveMissionRecordDTOS: openChains(player, world).map(missions => {
            const mission = nextOf(player, missions);
            const { missionId, missionType, count, needCount, goods } = mission;
            return { missionId, missionType, count, needCount, canReward: missionStateOf(player, mission), missionRewardList: [...goods] };
          }),
        },
        configActiveDataDTO: {
          active,
          weeklyActive,
          configActiveRewardDTOS: boxes.map(box => {
            const { needActive, weekMission, activeRewardList } = box;
            return { needActive, weekMission, activeRewardList, rewardState: missionStateOf(player, rewardOf(box, player, world)) };
          }),
        },
        showActiveRedDot: isSomethingDue(player, world),
        showGridRedDot: isGridDue(player, world),
      };
    },

    'active/updateUserActiveMission': ({ missionId }, player, world) => {
      const missions = missionsOf(
        chains.find(({ kind }) => kind === Math.floor(missionId / 100)) ?? refuse('2800001', `there is no mission ${missionId}`),
        player,
        world,
      );
      if (!missions.length) refuse('2800002', `nothing is left to do for mission ${missionId}`);
      const mission = nextOf(player, missions);
      if (mission.missionId !== missionId) refuse('2800002', `mission ${missionId} is not her next one`);
      const { gains } = claimRewards(player, [mission], world, { codes: ['2800001', '2800002'] });
      const next = nextOf(player, missions);
      const { mentalUpgrade } = gains;
      return {
        result: true,
        canReward: missionStateOf(player, next),
        needCount: next.needCount,
        nextAwardList: [...next.goods],
        ...(mentalUpgrade && { mentalUpgrade }),
      };
    },

    'active/getUserAllActiveMissionReward': (_, player, world) => {
      const due = openChains(player, world)
        .flat()
        .filter(mission => isClaimable(player, mission));
      const { goods, gains } = claimRewards(player, due, world);
      const { mentalUpgrade } = gains;
      return { result: true, allAwardList: goods, ...(mentalUpgrade && { mentalUpgrade }) };
    },

    'active/updateUserActiveBox': ({ needActive }, player, world) => {
      const box = boxes.find(one => one.needActive === needActive) ?? refuse('2800001', `no box needs ${needActive}`);
      const { cards } = box;
      const ids = Object.keys(deck).map(Number);
      const cardId = cards
        ? pick(
            player,
            ids.filter(id => cards.includes(deck[id]!.cardQuality)),
          )
        : 0;
      const goods = box.activeRewardList.map(one => (one.type === CARD ? { ...one, id: cardId } : one));
      claimRewards(player, [{ ...rewardOf(box, player, world), goods }], world, { codes: ['2300001', '2300002'] });
      return { result: true, hasCard: cardId > 0, cardId };
    },
  },
  storage: {
    [HUOYUE]: {
      owned: ({ counts }) => counts['activity']?.ever ?? 0,
      add: (player, _id, { num, world }) => count(player, 'activity', world, { num }),
    },
  },
  redDots: { showMissionRedDot: isSomethingDue },
};
