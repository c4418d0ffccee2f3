/*
 * Serves the dates, diary entries and bedtime words of each hero, which open as his affection
 * level rises. Nothing about them is stored except the names of read sections and the claims: each
 * request rebuilds the lists from the tables and the player's current level. Reading a section
 * only makes its reward due, and the next request for the date's details pays it. Diary entries
 * and bedtime words are claimed one at a time by their number, which starts at 1.
 */
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { feelings } from '../../src/core/UserInfo';
import type { ConfigDatingDTO } from '../../src/net/answers/dates';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { claimRewards, hasClaimed, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { count } from '../rules/counts';
import { good, grant } from '../rules/goods';
import { ofHero } from '../rules/heroes';

const { DIAMOND, DRAW_MATERIAL, GOODFEELVALUE } = GoodsType;

declare module '../machinery/Player' {
  interface Player {
    /** The sections of dates that the player has read, as hero_date_section. */
    dates: string[];
  }
}

/** Each hero's dates: the number of sections, and the picture that the player gets for reading them all. */
const dates: readonly (readonly (readonly [sections: number, picture: number])[])[] = [
  [
    [3, 1],
    [3, 2],
    [2, 11],
    [2, 3],
  ],
  [
    [3, 12],
    [2, 13],
    [2, 14],
    [2, 4],
  ],
  [
    [2, 15],
    [2, 16],
    [3, 17],
    [2, 18],
  ],
  [
    [3, 19],
    [2, 20],
    [2, 21],
    [2, 22],
  ],
];

/** The affection levels that open each of a hero's dates, diary entries and bedtime words. */
const levels = { dates: [2, 12, 24, 52], secrets: [2, 5, 10, 18, 28, 38, 52, 70], dreams: [3, 8, 16, 30, 55] };
/** Affection levels from one section of a date to the next. */
const STEP = 2;

/**
 * `feelings` holds a tuple for each hero, and its second element is the key of his level in
 * `user`. An unknown hero is refused here, before a level is compared with anything.
 */
const feelLevel = ({ user }: Player, personId: number): number =>
  user[(feelings[personId] ?? refuse('1000008', `there is no hero ${personId}`))[1]];

// Dates

interface Section {
  /**
   * Counts from 0, unlike `storyId`, and is also the section's index in the result of
   * `sectionsOf`.
   */
  poltId: number;
  needFeel: number;
  /**
   * Depends on the affection level alone; the sections before it need not be read.
   */
  isOpen: boolean;
  isRead: boolean;
  /** The reward for reading the section. The next request for the date's details claims it. */
  reward: Reward;
}

/**
 * Builds the sections from the table and the player's state. Date 2 of hero 1 has three sections,
 * which open at levels 12, 14 and 16 and bring 10 * 2 + 10 = 30 diamonds each. A date that is not
 * in the table is refused.
 */
function sectionsOf(player: Player, personId: number, storyId: number): Section[] {
  const [sections] = ofHero(dates, personId)[storyId - 1] ?? refuse('1000008', `hero ${personId} has no date ${storyId}`);
  return Array.from({ length: sections }, (_, poltId) => {
    // The route that marks a section as read stores this same text. If the two formats differed,
    // no section would ever count as read.
    const name = `${personId}_${storyId}_${poltId}`;
    const needFeel = levels.dates[storyId - 1]! + STEP * poltId;
    const isRead = player.dates.includes(name);
    const reward = { name: `date ${name}`, isReached: isRead, goods: [good(DIAMOND, 10 * storyId + 10)] };
    return { poltId, needFeel, isOpen: feelLevel(player, personId) >= needFeel, isRead, reward };
  });
}

/**
 * A date is as locked as its first section, so date 1 opens at level 2 although its second section
 * needs level 4. The red dot stays while an open section is unread.
 */
function dateOf(player: Player, personId: number, storyId: number): ConfigDatingDTO {
  const sections = sectionsOf(player, personId, storyId);
  const [{ needFeel, isOpen }] = sections as [Section];
  const showRedDot = sections.some(section => section.isOpen && !section.isRead);
  return { storyId, personId, needCgId: dates[personId - 1]![storyId - 1]![1], needFeel, isLock: isOpen ? 0 : 1, showRedDot };
}

// Diary entries and bedtime words

/** The hero's diary entries. Their rewards raise his affection, which may open the next entry. */
const secretsOf = (player: Player, personId: number): Reward[] =>
  levels.secrets.map((needFeel, i) => ({
    name: `secret ${personId}_${i + 1}`,
    isReached: feelLevel(player, personId) >= needFeel,
    goods: [good(GOODFEELVALUE, 3 + i), good(DIAMOND, 10 + 5 * i)],
  }));

/**
 * Bedtime words bring 20 diamonds for the first and 10 more for each later one, so the fifth, at
 * level 55, brings 60. The claim is stored under the name, so the name must stay the same between
 * requests.
 */
const dreamsOf = (player: Player, personId: number): Reward[] =>
  levels.dreams.map((needFeel, i) => ({
    name: `dream ${personId}_${i + 1}`,
    isReached: feelLevel(player, personId) >= needFeel,
    goods: [good(DIAMOND, 20 + 10 * i), good(DRAW_MATERIAL, 1)],
  }));

export const feature: Feature = {
  startData: { dates: { new: [], mid: [], late: [] } },
  routes: {
    'dating/queryConfigDatingList': ({ personId }, player) => ofHero(dates, personId).map((_, i) => dateOf(player, personId, i + 1)),

    'dating/queryUserDatingDetail': ({ storyId, personId }, player, world) => {
      const sections = sectionsOf(player, personId, storyId);
      // Only due rewards go into the claim, so a request with nothing newly read claims an empty
      // list.
      const news = sections.map(({ reward }) => reward).filter(reward => isClaimable(player, reward));
      const { goods: getRewards } = claimRewards(player, news, world, { personId });
      // `hasClaimed` is asked after the claim, so sections paid by this very request already show
      // as rewarded.
      const userDatingPactDTOList = sections.map(({ poltId, needFeel, isOpen, isRead, reward }) => ({
        storyId,
        poltId,
        needFeel,
        isLock: isOpen ? (0 as const) : (1 as const),
        isRead: isRead ? (1 as const) : (0 as const),
        isReward: hasClaimed(player, reward.name) ? (1 as const) : (0 as const),
        rewardPlotType: reward.goods[0]!.type,
        rewardPlotNum: reward.goods[0]!.num,
      }));
      return { getRewards, userDatingPactDTOList };
    },

    /** Marks a section as read, also when the player leaves in the middle. After the last section the player gets the date's picture. */
    'dating/updateUserDatingReadState': ({ storyId, poltId, personId }, player, world) => {
      const section = sectionsOf(player, personId, storyId)[poltId];
      // Catches both a section that does not exist and one that is still closed.
      if (!section?.isOpen) refuse('1000008', `section ${poltId} of date ${storyId} with hero ${personId} is not open`);
      // Stands before the check for read sections, so reading one again also counts for the
      // mission.
      count(player, MissionType.READ_FUYUE, world, { personId });
      // Keeps each name in the list once and the picture from being granted again.
      if (section.isRead) return;
      player.dates.push(`${personId}_${storyId}_${poltId}`);
      // The sections are built again because the first list was made before the push and still
      // shows this one as unread. They can be read in any order, and the one that completes the
      // date brings the picture.
      const isWhole = sectionsOf(player, personId, storyId).every(({ isRead }) => isRead);
      if (isWhole) grant(player, [{ type: GoodsType.CG, id: dateOf(player, personId, storyId).needCgId, num: 1 }], world);
    },

    'dating/queryConfigDatingSecretList': ({ personId }, player) => ({
      configDatingSecretDTOS: secretsOf(player, personId).map((reward, i) => ({
        secretId: i + 1,
        personId,
        needFeel: levels.secrets[i]!,
        rewardState: rewardStateOf(player, reward),
        rewardPlotList: [...reward.goods],
      })),
    }),

    'dating/updateUserDatingSecretRewardState': ({ secretId, personId }, player, world) => {
      const reward = secretsOf(player, personId)[secretId - 1] ?? refuse('1000008', `hero ${personId} has no secret ${secretId}`);
      // The claim comes first: if it throws, the mission is not counted.
      const { gains } = claimRewards(player, [reward], world, { personId });
      count(player, MissionType.BUJIEZHIMI, world, { personId });
      return { result: true, ...gains };
    },

    'dating/queryConfigDatingDreamList': ({ personId }, player) =>
      dreamsOf(player, personId).map((reward, i) => ({
        dreamId: i + 1,
        personId,
        needFeel: levels.dreams[i]!,
        isReward: rewardStateOf(player, reward),
        rewardPlotList: [...reward.goods],
      })),

    'dating/updateUserDatingDreamRewardState': ({ dreamId, personId }, player, world) => {
      const reward = dreamsOf(player, personId)[dreamId - 1] ?? refuse('1000008', `hero ${personId} says no ${dreamId} things in the dark`);
      const { gains } = claimRewards(player, [reward], world, { personId });
      count(player, MissionType.LISTEN_DREAM, world, { personId });
      return { result: true, ...gains };
    },
  },
};
