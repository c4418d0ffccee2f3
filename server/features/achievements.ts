/*
 * Answers for two kinds of achievements and pays their rewards. The first kind is kept as records
 * in player.achievements, each with a flag that tells whether its reward was received. The second
 * kind is a series of growing goals, whose steps are not stored but worked out for each request
 * from the player's progress and claims. Listing, claiming and the red dot of the series all go
 * through listOf, so they judge a step by the same rules. The menu's red dot looks at both kinds.
 */
import table from '../../demo/files/res/json/task/achievement.json';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Goods } from '../../src/net/answers/base';
import type { AchievementDetailDTO } from '../../src/net/answers/tasks';
import type { Feature, World } from '../machinery/Feature';
import type { Player, Start } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import {
  achievementLists,
  addAchievement,
  endings,
  interactions,
  type AchievementRecord,
  type AchievementSeries,
} from '../rules/achievements';
import { branchesAtStart, sectionsRead } from '../rules/branches';
import { claimRewards, isClaimable, nextOf, rewardStateOf, type Reward } from '../rules/claims';
import { progressOf } from '../rules/progress';
import { good, grant } from '../rules/goods';
import { finishedAtStart, sectionsIn } from '../rules/story';

/**
 * The first ids count as claimed, so their order matters: mid has 5 ids and 2 received, which
 * leaves 3, 1112 and 2311 waiting for the player.
 */
const records = (ids: readonly number[], received: number): AchievementRecord[] =>
  ids.map((achievementId, index) => ({ achievementId, finishTimes: 1, isReceived: index < received }));

/** The counted actions that a test player begins with. */
const countsOf = (counts: Partial<Record<MissionType, number>>): Player['counts'] =>
  Object.fromEntries(Object.entries(counts).map(([kind, ever]) => [kind, { ever, day: 0, today: 0, week: 0, thisWeek: 0 }]));

/**
 * Takes the counts from the same start data as the story and the branches, so that the progress of
 * a test player agrees with what is marked as read.
 */
const sectionsReadAt = (start: Start): Partial<Record<MissionType, number>> => ({
  [MissionType.READ_POLT]: sectionsIn(finishedAtStart[start]),
  [MissionType.READ_BRANCH_POLT]: sectionsRead(branchesAtStart[start]),
});

const rewardsOf = (achievementId: number): Goods[] => {
  // An unknown id finds no entry and is refused. Of a known one only the first group of rewards is
  // used.
  const entry = (table as unknown as Record<string, { rewards: [{ reward: Goods[] }] }>)[`achievement_${achievementId}`];
  return entry?.rewards[0].reward ?? refuse('1800003', `there is no achievement ${achievementId}`);
};

/**
 * What is needed to claim a step, together with the row that shows it. The row lacks isReward,
 * since that depends on the player's claims and is filled in by rowOf.
 */
interface Step extends Reward {
  row: Omit<AchievementDetailDTO, 'isReward'>;
}

/**
 * Turns a series into one step per goal, all measured against the same progress. The name is built
 * from kind, hero and goal, because the steps are made anew each time and need something lasting
 * to be known by.
 */
function stepsOf(type: number, { kind, title, text, goals, personId = 0 }: AchievementSeries, player: Player, world: World): Step[] {
  // The type is not checked here; listOf has refused unknown ones before it calls this.
  const [reward, num] = achievementLists[type]!.reward;
  const hasNum = progressOf(player, kind, world, { time: 'ever', personId });
  return goals.map((needNum, i) => {
    // The reward grows with the place of the step: if the list gives 10, the third step gives 30.
    const rewardList = [good(reward, num * (i + 1))];
    const desc = text.replace('#', `${needNum}`);
    return {
      name: `achievement ${kind} ${personId} ${needNum}`,
      isReached: hasNum >= needNum,
      goods: rewardList,
      row: { title, desc, hasNum, needNum, achiCategory: kind, achiOrder: i + 1, personId, rewardList },
    };
  });
}

/** The row that the client shows for an achievement: its first step that is not claimed yet. */
function rowOf(steps: readonly Step[], player: Player): AchievementDetailDTO {
  const step = nextOf(player, steps);
  return { ...step.row, isReward: rewardStateOf(player, step) };
}

/**
 * One array of steps for each series of the list. An unknown type is refused here, for all routes
 * that take it from the client.
 */
const listOf = (type: number, player: Player, world: World): Step[][] =>
  (achievementLists[type] ?? refuse('1800003', `there is no list ${type}`)).rows.map(row => stepsOf(type, row, player, world));

const hasDot = (type: number, player: Player, world: World): boolean =>
  listOf(type, player, world)
    .flat()
    .some(step => isClaimable(player, step));

export const feature: Feature = {
  startData: {
    achievements: { new: [], mid: records([1, 102, 3, 1112, 2311], 2), late: records([...interactions, ...endings], 20) },
    counts: {
      new: {},
      mid: countsOf({
        ...sectionsReadAt('mid'),
        [MissionType.TOUCH_PERSON]: 34,
        [MissionType.SEND_GIFT]: 6,
        [MissionType.FINISH_WEITUO]: 12,
        [MissionType.CHECKIN]: 24,
        [MissionType.DRAW_CARD]: 20,
      }),
      late: countsOf({
        ...sectionsReadAt('late'),
        [MissionType.TOUCH_PERSON]: 420,
        [MissionType.SEND_GIFT]: 160,
        [MissionType.FINISH_WEITUO]: 96,
        [MissionType.FEED_CAT]: 48,
        [MissionType.CHECKIN]: 99,
        [MissionType.DRAW_CARD]: 180,
        [MissionType.CARD_UP_GRADE]: 130,
      }),
    },
  },
  routes: {
    'achievement/queryAchievement': (_, player, world) => ({
      userAchievementDTOS: [...interactions, ...endings].map(achievementId => {
        // Achievements that the player has not come to have no record, and are still listed, as
        // unfinished with 0 times.
        const record = player.achievements.find(one => one.achievementId === achievementId);
        return {
          achievementId,
          achievementType: interactions.includes(achievementId) ? 1 : 2,
          needTimes: 1,
          isFinished: record ? 1 : 0,
          isReceived: record?.isReceived ?? false,
          finishTimes: record?.finishTimes ?? 0,
        };
      }),
      achievementTypeRedDot: [1, 2, 3].map(type => Number(hasDot(type, player, world))).join(),
    }),

    'achievement/saveAchievementInfo': ({ achievementId }, player) => addAchievement(player, achievementId),

    'achievement/getAchievementReward': ({ achievementId }, player, world) => {
      const record =
        player.achievements.find(one => one.achievementId === achievementId) ??
        refuse('1800001', `she has not come to achievement ${achievementId}`);
      // Stops a second claim before anything is granted.
      if (record.isReceived) refuse('1800002', `achievement ${achievementId} was claimed before`);
      record.isReceived = true;
      grant(player, rewardsOf(achievementId), world);
      return { result: true };
    },

    'achievement/queryUserAchievementByType': ({ achievementType }, player, world) =>
      listOf(achievementType, player, world).map(steps => rowOf(steps, player)),

    'achievement/getAchievementDetailReward': (fields, player, world) => {
      const { achievementType, achievementCategory, achievementOrder, personId } = fields;
      // The first step can speak for its whole series, as category and hero are the same in all of
      // them. A series without a hero has personId 0, so the request must carry 0 too.
      const isRequested = ({ row }: Step): boolean => row.achiCategory === achievementCategory && row.personId === personId;
      const steps = listOf(achievementType, player, world).find(([first]) => isRequested(first!)) ?? [];
      // Orders count from 1, so order 2 is steps[1]. Order 0, an order past the end and a series
      // that was not found all end in this refusal.
      const step = steps[achievementOrder - 1] ?? refuse('1800003', `there is no step ${achievementOrder} of ${achievementCategory}`);
      const { goods: reward } = claimRewards(player, [step], world, { codes: ['1800001', '1800002'] });
      // Built after the claim, so the row already shows the series as the claim has left it.
      return { result: true, reward, achievementDetailDTO: rowOf(steps, player) };
    },
  },
  redDots: {
    showAchievementRedDot: (player, world) =>
      player.achievements.some(({ isReceived }) => !isReceived) || [1, 2, 3].some(type => hasDot(type, player, world)),
  },
};
