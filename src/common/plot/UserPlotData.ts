import { CommonParams } from '../../core/CommonParams';
import { session } from '../../core/session';
import { wallClock } from '../../engine/Clock';
import type { CgDTO } from '../../net/answers/dates';
import type { ChapterTreeMapDTO, ChoiceGains, UserPlotBranchRecordDTO, UserPlotRecordDTO } from '../../net/answers/plot';
import { BaseNetDao } from '../../net/BaseNetDao';
import { calls } from '../../net/catalogue';
import { isLoginTrouble, isRefusal, type Failure } from '../../net/Failure';
import { NetDao } from '../../net/NetDao';
import { GetFeel } from './GetFeel';
import { GetIndepent } from './GetIndepent';
import { GetTrust } from './GetTrust';

/** The part of a node's id that names the question. The last digit is the answer. */
const questionOf = (plotId: string): string => plotId.slice(0, -1);

const newNode = (plotId: string): ChapterTreeMapDTO => ({
  chapterId: 0,
  plotId,
  unlocked: 0,
  finished: 1,
  flag: 1,
  mentalLevel: 0,
  can_unlock: false,
  isNew: false,
  isMarked: false,
});

/** Distance between the strips for gained affection, independence and trust. */
const STRIP = 120;

function showGains({ personId, independentNums, feelingNums, trustNums, trustPersons }: ChoiceGains): void {
  let y = -STRIP;
  const next = (): number => (y += STRIP);
  const gain = (haoganBelong: number, haoganNum: number) => [{ haoganBelong, haoganNum }];
  if (independentNums > 0) GetIndepent.Instance.showIndepent(gain(personId, independentNums), next());
  if (feelingNums > 0) GetFeel.Instance.showHaogan(gain(personId, feelingNums), next());
  if (trustNums <= 0) return;
  const heroes = trustPersons?.length > 1 ? trustPersons.split(',').map(Number) : [personId];
  for (const hero of heroes) new GetTrust().showTrust(gain(hero, trustNums), next());
}

/**
 * The player's known progress in the stories. `PlotQuery` loads it from the server; the story adds what the player has just read and
 * answered.
 */
export const UserPlotData = {
  /** The choice trees by the chapter in the data, 1 to 10. Two of these make one chapter for the player. */
  userTreeMapData: {} as Record<number, ChapterTreeMapDTO[] | undefined>,
  /** The sections and fights by the chapter as the player counts, 1 to 5. */
  userDiscData_new: {} as Record<number, UserPlotRecordDTO[] | undefined>,
  /** The sections of the heroes' branches: "2_1" is chapter 1 of hero 2. */
  userBranchSectionNew: {} as Record<string, UserPlotBranchRecordDTO[] | undefined>,
  configCGDTOs: [] as readonly CgDTO[],

  clearData(): void {
    Object.assign(UserPlotData, { userTreeMapData: {}, userDiscData_new: {}, userBranchSectionNew: {}, configCGDTOs: [] });
  },

  /** Marks a node as the player's answer to its question. */
  changeTreeMapData(chapter: number, plotId: string): void {
    const tree = (UserPlotData.userTreeMapData[chapter] ??= []);
    for (const node of tree) if (questionOf(node.plotId) === questionOf(plotId)) node.flag = 0;
    const taken = tree.find(node => node.plotId === plotId);
    if (taken) taken.flag = 1;
    else tree.push(newNode(plotId));
  },

  /** 1 for an answer that the player has given; also for all answers of a chapter that was not loaded yet. */
  getTreeChoiceState(chapter: number, plotId: string): number {
    const tree = UserPlotData.userTreeMapData[chapter];
    return tree ? (tree.find(node => node.plotId === plotId)?.flag ?? 0) : 1;
  },

  /** Sends the player's answer to the server and shows what it has gained. */
  addGoodFeel(chooseId: string): void {
    sendChoice({ chooseId, chapter: CommonParams.smallChapterRead }); // the player may have moved on when the response arrives
  },
};

interface Choice {
  chooseId: string;
  chapter: number;
}

/** Answers that the server has not received yet, and the milliseconds after which they are sent again. */
const unsent = new Set<Choice>();
const RETRY_DELAY = 10_000;

/**
 * Marks an answer in the chapter's tree. When it replaces another answer, the server has also left the answers behind the replaced one, so
 * the tree is loaded again.
 */
function record(chapter: number, chooseId: string): void {
  const isTaken = ({ plotId, flag }: ChapterTreeMapDTO): boolean =>
    flag === 1 && plotId !== chooseId && questionOf(plotId) === questionOf(chooseId);
  const replacesAnother = UserPlotData.userTreeMapData[chapter]?.some(isTaken);
  UserPlotData.changeTreeMapData(chapter, chooseId);
  if (replacesAnother) reloadTree(chapter);
}

/** Loads a tree again. Waits while a screen or a story is loading one, as the same request made twice has only the later one's callbacks. */
function reloadTree(chapter: number): void {
  if (BaseNetDao.isWaitingFor(calls.queryTreePlot.path)) return wallClock.callLater(unsent, reloadTree, chapter);
  const success = (tree: ChapterTreeMapDTO[]): void => void (UserPlotData.userTreeMapData[chapter] = tree);
  NetDao.queryTreePlot({ chapterId: chapter }, { success });
}

function sendChoice(choice: Choice): void {
  const { chooseId, chapter } = choice;
  const done = (gains: ChoiceGains): void => {
    unsent.delete(choice);
    if (chapter) record(chapter, chooseId);
    showGains(gains);
  };
  const fail = (why: Failure): void => {
    const hasAnswered = isRefusal(why) && !isLoginTrouble(why);
    if (hasAnswered) unsent.delete(choice);
    else wallClock.once(RETRY_DELAY, unsent, resendChoices);
  };
  unsent.add(choice);
  NetDao.addGoodFeel({ chooseId }, { done, fail });
}

const resendChoices = (): void => unsent.forEach(sendChoice);

session.onLogout(() => {
  UserPlotData.clearData();
  unsent.clear();
  wallClock.clearAll(unsent);
});
