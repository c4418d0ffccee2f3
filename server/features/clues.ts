import type { ClueCaseDTO } from '../../src/net/answers/cat';
import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { cases, hasClue } from '../rules/clueCases';

declare module '../machinery/Player' {
  interface Player {
    /** The numbers of the solved cases, whose stories the player can read. */
    brokenCases: number[];
  }
}

function caseOf(player: Player, clues: readonly number[], caseId: number): ClueCaseDTO {
  const culeList = clues.map(culeId => ({ culeId, receive: hasClue(player, culeId) }));
  const held = culeList.filter(({ receive }) => receive).length;
  const isLock = player.brokenCases.includes(caseId) ? 2 : held === clues.length ? 1 : 0;
  return { caseId, backgroundId: caseId, culeProcess: Math.floor((100 * held) / clues.length), isLock, culeList };
}

export const feature: Feature = {
  startData: { brokenCases: { new: [], mid: [], late: [1] } },
  goods: {
    new: {},
    mid: {},
    late: Object.fromEntries([330001, 330002, 330003, 330004, 330005, 330006, 330007, 330009, 330010].map(id => [id, 1])),
  },
  routes: {
    'clue/queryConfigClueCase': (_, player) => cases.map((clues, i) => caseOf(player, clues, i + 1)),

    'clue/doUnlockClueCase': ({ caseId }, player) => {
      const clues = cases[caseId - 1] ?? refuse('1000008', `there is no case ${caseId}`);
      if (caseOf(player, clues, caseId).isLock !== 1) refuse('1000008', `case ${caseId} can't be broken now`);
      player.brokenCases.push(caseId);
      return true;
    },
  },
};
