/*
 * Runs the branch stories of the heroes. Progress is a single number per hero, the count of
 * sections read, from which chapter, locks and stars are derived. A section is first opened by
 * queryOpenIsMetCondition, which takes a crystal and notes the payment as a claim; markRead then
 * asks for that claim before it moves the number on. The stars feed the track of chests, one track
 * for each hero and chapter.
 */
import { progressOf } from '../../src/core/dramas/PlotId';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import { feelings } from '../../src/core/UserInfo';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { branchesAtStart, opensWith, SECTIONS } from '../rules/branches';
import { claim, hasClaimed } from '../rules/claims';
import { count } from '../rules/counts';
import { owned, pay } from '../rules/goods';
import { answerOf, diamondChests, hasChest, type Track } from '../rules/starTrack';
import { hasReached } from '../rules/story';

/** Chapters that the list shows; the last one reads "coming soon". */
const listed = [1, 2, 3, 4, 5, 6];
const crystal = { type: GoodsType.BRANCHTOOL, id: 270001, num: 1 };

/** The affection level that a section needs. */
const levelFor = (index: number): number => 2 + Math.floor(index / 2);
/**
 * The name under which the payment for a section is remembered. Both the opening and markRead must
 * build it the same way, or a paid section would not be found.
 */
const nameOf = (personId: number, index: number): string => `branch ${personId}, section ${index + 1}`;

/**
 * Hero 1 stands at place 0. A count of 0 is a valid answer, and only a missing entry is refused.
 */
const readOf = ({ branches }: Player, personId: number): number =>
  branches[personId - 1] ?? refuse('1000008', `there is no hero ${personId}`);

/**
 * Numbers the sections of a hero from 0 across the chapters, so that one can be compared with the
 * count of sections read.
 */
function indexOf(player: Player, personId: number, chapterId: number, sectionId: number): number {
  const index = (chapterId - 1) * SECTIONS + sectionId - 1;
  // Checked apart from the index, since section SECTIONS + 1 of chapter 1 would have the same
  // index as the first one of chapter 2.
  const exists = chapterId >= 1 && chapterId <= opensWith.length && sectionId >= 1 && sectionId <= SECTIONS;
  if (!exists) refuse('1100001', `hero ${personId} has no section ${chapterId}-${sectionId}`);
  // An index equal to the count is the next section to read and passes: after 3 sections, index 3
  // is allowed and 4 is not.
  if (index > readOf(player, personId)) refuse('1100002', `she has not come to section ${chapterId}-${sectionId} of hero ${personId}`);
  return index;
}

function track(player: Player, chapterId: number, personId: number): Track {
  if (!opensWith[chapterId - 1]) refuse('1000008', `there is no branch chapter ${chapterId}`);
  const before = (chapterId - 1) * SECTIONS;
  // Each section read is a star. With SECTIONS + 3 read, chapter 1 has all its stars, chapter 2
  // has 3 and a later one 0.
  return {
    name: `hero ${personId}, chapter ${chapterId}`,
    stars: Math.min(SECTIONS, Math.max(0, readOf(player, personId) - before)),
    most: SECTIONS,
    chests: diamondChests([4, 10], [9, 20], [14, 40]),
  };
}

export const feature: Feature = {
  startData: { branches: branchesAtStart },
  routes: {
    'branchPlot/queryChapter': () => listed.map(chapterId => ({ chapterId })),

    'branchPlot/querySection': ({ personId, chapterId: asked }, player) => {
      const read = readOf(player, personId);
      // Asking for -1 means the chapter where the player stands. After exactly SECTIONS sections
      // that is chapter 2; once everything is read, the minimum keeps it at the last chapter.
      const chapterId = asked === -1 ? Math.min(opensWith.length, Math.floor(read / SECTIONS) + 1) : asked;
      return {
        chapterId,
        userPlotBranchRecordDTOS: Array.from({ length: SECTIONS }, (_, place) => {
          const index = (chapterId - 1) * SECTIONS + place;
          // With 3 read, places 0 to 2 of the first chapter are finished, place 3 is unlocked but
          // not finished, and the rest are locked.
          const finshed = index < read ? 1 : 0;
          return { personId, chapterId, sectionId: place + 1, isUnLock: index <= read ? 1 : 0, finshed, starCount: finshed };
        }),
        ...answerOf(player, track(player, chapterId, personId)),
      };
    },

    /** Opens a section when its conditions are met. Opening costs one crystal, once. */
    'branchPlot/queryOpenIsMetCondition': ({ personId, chapterId, sectionId }, player, world) => {
      const index = indexOf(player, personId, chapterId, sectionId);
      // Sections read or paid for open again without another crystal.
      if (index < readOf(player, personId) || hasClaimed(player, nameOf(personId, index))) return { result: true };
      const goodFeeling = levelFor(index);
      // The first condition that fails is the one reported, and nothing is paid until all have
      // passed. Section index 5 needs level 4.
      if (player.user[feelings[personId]![1]] < goodFeeling) return { result: false, msg: '1100006', goodFeeling };
      const plotId = opensWith[chapterId - 1]!;
      if (!hasReached(player, plotId)) return { result: false, msg: '1100007', plotId, chapterId: progressOf(plotId).chapter };
      if (owned(player, crystal, world) < crystal.num) return { result: false, msg: '1100009' };
      pay(player, [crystal], world);
      claim(player, nameOf(personId, index));
      return { result: true };
    },

    'branchPlot/markRead': ({ personId, chapterId, sectionId }, player, world) => {
      const index = indexOf(player, personId, chapterId, sectionId);
      // Counted before the early return, so reading a section again counts as well.
      count(player, MissionType.READ_BRANCH_POLT, world, { personId });
      if (index < readOf(player, personId)) return { isOpenNextChapter: false };
      if (!hasClaimed(player, nameOf(personId, index))) refuse('1100002', 'she has not paid for the section');
      // Here the index equals the old count, so progress moves by exactly one section.
      player.branches[personId - 1] = index + 1;
      return { isOpenNextChapter: sectionId === SECTIONS && chapterId < opensWith.length };
    },
  },
  starTracks: { [StarPeriodType.BRANCH_PLOT]: track },
  redDots: {
    showBranchRedDot: (player, _, personId) => opensWith.some((__, before) => hasChest(player, track(player, before + 1, personId))),
  },
};
