import type { GridDTO } from '../net/answers/tasks';

type Hero = GridDTO['personList'][number];

/** One thing to do with one hero. */
export interface GridTaskItem {
  categoryId: number;
  conditionNum: number;
  userNum: number;
}

/** What each column counts. */
const columns = [
  'userTouchCount',
  'userGiveGiftCount',
  'userGoodFeelLevel',
  'userDatingPactCount',
  'userCardCount',
  'userCardCount',
  'userStarCardCount',
  'userStarCardCount',
  'userStarCardCount',
] as const satisfies readonly (keyof Hero)[];

/** From above: the rows of heroes 4, 3, 2 and 1. */
const rows = [4, 3, 2, 1];

export const heroRows = (heroes: readonly Hero[]): Hero[] =>
  rows.flatMap(id => heroes.findLast(({ personId }) => (rows.includes(personId) ? personId : 4) === id) ?? []);

/** Row by row. */
export const gridTasks = ({ categoryList, personList }: GridDTO): GridTaskItem[] =>
  heroRows(personList).flatMap((hero, row) =>
    categoryList.map(({ categoryId, conditionList }, column) => ({
      categoryId,
      conditionNum: conditionList[row]!,
      userNum: hero[columns[column]!],
    })),
  );

export const isDone = ({ userNum, conditionNum }: GridTaskItem): boolean => userNum >= conditionNum;
