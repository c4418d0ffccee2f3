import { CommonParams } from '../../core/CommonParams';
import { session } from '../../core/session';
import { wallClock } from '../../engine/Clock';
import type { CgDTO } from '../../net/answers/dates';
import type { ChapterTreeMapDTO, ChoiceGains, UserPlotBranchRecordDTO, UserPlotRecordDTO } from '../../net/answers/plot';
import { BaseNetDao } from '../../net/BaseNetDao';
import { calls } from '../../net/catalogue';
import { isLoginTrouble, isRefusal, type Failure } from '../../net/Failure';
import { NetDao, NOTED } from '../../net/NetDao';
import { whenLoggedIn } from '../whenLoggedIn';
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
    const { smallChapterRead: chapter } = CommonParams; // the player may have moved on when the response arrives
    callSurely(heard => {
      const done = (gains: ChoiceGains): void => {
        heard();
        if (chapter) record(chapter, chooseId);
        showGains(gains);
      };
      NetDao.addGoodFeel({ chooseId }, { done, fail: heard });
    });
  },

  /** Calls `then` when the server has all answers. Does nothing if it has them already. */
  whenSent(then: () => void): void {
    if (!unsent.length) return;
    callSurely(heard => {
      heard();
      then();
    });
  },

  /** Sends an achievement to the server. `noted` runs when the server has noted it. */
  addAchievement(achievementId: number, noted: () => void): void {
    if (achievementId === NOTED) return; // a call that is never answered, so the next ones would wait for ever
    callSurely(heard => {
      const done = (isNoted: boolean): void => {
        heard();
        if (isNoted) noted();
      };
      NetDao.active({ achievementId }, { done, fail: heard });
    });
  },
};

/** Calls that the server has not answered yet, in their order. */
const unsent: (() => void)[] = [];
/** Milliseconds after which a lost call is made again. Few, as the next section may soon ask for the answer. */
const RETRY_DELAY = 3000;

/**
 * Makes a call again and again until the server has answered. Later calls wait for it, since the last answer to a question counts. `call`
 * has to run `heard` when the server has answered, and as its `fail` callback.
 */
function callSurely(call: (heard: (why?: Failure) => void) => void): void {
  const heard = (why?: Failure): void => {
    if (why !== undefined && isLoginTrouble(why)) return whenLoggedIn(callNext);
    if (why !== undefined && !isRefusal(why)) return wallClock.once(RETRY_DELAY, unsent, callNext);
    unsent.shift();
    callNext();
  };
  unsent.push(() => call(heard));
  callNext();
}

/** Makes the first call. If it still waits for its answer, `BaseNetDao` doesn't send it twice. */
const callNext = (): void => unsent[0]?.();

/**
 * Marks an answer in the chapter's tree. When it replaces another answer, the server has also left the answers behind the replaced one, so
 * the tree is loaded again. So is a tree that could not be loaded before: with this answer alone, the story would forget all others.
 */
function record(chapter: number, chooseId: string): void {
  const isTaken = ({ plotId, flag }: ChapterTreeMapDTO): boolean =>
    flag === 1 && plotId !== chooseId && questionOf(plotId) === questionOf(chooseId);
  const tree = UserPlotData.userTreeMapData[chapter];
  const isUpToDate = tree !== undefined && !tree.some(isTaken);
  if (tree) UserPlotData.changeTreeMapData(chapter, chooseId);
  if (!isUpToDate) reloadTree(chapter);
}

/** Loads a tree again. Waits while a screen or a story is loading one, as the same request made twice has only the later one's callbacks. */
function reloadTree(chapter: number): void {
  if (BaseNetDao.isWaitingFor(calls.queryTreePlot.path)) return wallClock.callLater(unsent, reloadTree, chapter);
  const success = (tree: ChapterTreeMapDTO[]): void => void (UserPlotData.userTreeMapData[chapter] = tree);
  NetDao.queryTreePlot({ chapterId: chapter }, { success });
}

session.onLogout(() => {
  UserPlotData.clearData();
  unsent.length = 0;
  wallClock.clearAll(unsent);
});
