import type { GridDTO } from '../net/answers/tasks';

type Hero = GridDTO['personList'][number];

/** A task with one hero. */
export interface GridTaskItem {
  categoryId: number;
  conditionNum: number;
  userNum: number;
}

/** The counter that each column of the grid shows. */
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

/** Ids of the heroes, from the top row to the bottom row. */
const rows = [4, 3, 2, 1];

export const heroRows = (heroes: readonly Hero[]): Hero[] =>
  rows.flatMap(id => heroes.findLast(({ personId }) => (rows.includes(personId) ? personId : 4) === id) ?? []);

/** The tasks of the grid, row by row. */
export const gridTasks = ({ categoryList, personList }: GridDTO): GridTaskItem[] =>
  heroRows(personList).flatMap((hero, row) =>
    categoryList.map(({ categoryId, conditionList }, column) => ({
      categoryId,
      conditionNum: conditionList[row] ?? 0,
      userNum: hero[columns[column]!],
    })),
  );

export const isDone = ({ userNum, conditionNum }: GridTaskItem): boolean => userNum >= conditionNum;
