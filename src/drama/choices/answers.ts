import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { CommonParams } from '../../core/CommonParams';

/** What she can say or do, and the key of the branch where it leads. */
export interface Answer {
  text: string;
  key: string;
}

/** Reads "stay,10011;go,10012". What stands behind a mistake is not offered. */
export function answersOf(choiceTab = ''): Answer[] {
  const answers = choiceTab.split(';').map(answer => answer.split(','));
  const mistake = answers.findIndex(fields => fields.length !== 2);
  return answers.slice(0, mistake < 0 ? undefined : mistake).map(([text = '', key = '']) => ({ text, key }));
}

export const written = (answers: readonly Answer[]): string => answers.map(({ text, key }) => `${text},${key}`).join(';');

/**
 * Which answers cost sand: those that she has not taken yet, when she reads the section again. Where a way ends badly she may try
 * another one for nothing.
 */
export function arePaid(keys: readonly string[]): boolean[] {
  const nodes = UserPlotData.userTreeMapData[CommonParams.smallChapterRead] ?? [];
  const isFinished = (key: string) => nodes.some(({ plotId, finished }) => plotId === key && finished === 1);
  // The first answer that says something decides.
  const telling = nodes.length ? keys.find(key => DetailPoltQuery.Instance.checkErrorTree(key) || isFinished(key)) : undefined;
  const hasPrices = telling !== undefined && !DetailPoltQuery.Instance.checkErrorTree(telling) && !CommonParams.isJumpOption;
  return keys.map(key => hasPrices && !isFinished(key));
}
