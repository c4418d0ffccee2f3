import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { CommonParams } from '../../core/CommonParams';

/** An answer to a question, and the key of the branch that it leads to. */
export interface Answer {
  text: string;
  key: string;
}

/** Parses "stay,10011;go,10012". Everything behind a mistake is left out. */
export function answersOf(choiceTab = ''): Answer[] {
  const answers = choiceTab.split(';').map(answer => answer.split(','));
  const mistake = answers.findIndex(fields => fields.length !== 2);
  return answers.slice(0, mistake < 0 ? undefined : mistake).map(([text = '', key = '']) => ({ text, key }));
}

export const written = (answers: readonly Answer[]): string => answers.map(({ text, key }) => `${text},${key}`).join(';');

/**
 * Which answers cost sand of time: when a section is read again, those that were not chosen before. Questions with a dead end cost nothing.
 */
export function arePaid(keys: readonly string[]): boolean[] {
  const nodes = UserPlotData.userTreeMapData[CommonParams.smallChapterRead] ?? [];
  const isFinished = (key: string) => nodes.some(({ plotId, finished }) => plotId === key && finished === 1);
  // The first answer that is a dead end or was chosen before decides whether any answer has a price.
  const telling = nodes.length ? keys.find(key => DetailPoltQuery.Instance.checkErrorTree(key) || isFinished(key)) : undefined;
  const hasPrices = telling !== undefined && !DetailPoltQuery.Instance.checkErrorTree(telling) && !CommonParams.isJumpOption;
  return keys.map(key => hasPrices && !isFinished(key));
}
