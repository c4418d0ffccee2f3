import { retryOrGoOn } from '../../common/askToRetry';
import { ActiveTip } from '../../common/plot/ActiveTip';
import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import { PlotQuery } from '../../common/plot/PlotQuery';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { CommonParams } from '../../core/CommonParams';
import { isOn, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { POLTID } from '../../core/dramas/PlotId';
import { StringUtil } from '../../core/tables/StringUtil';
import { ErrorTips } from '../../core/tips/ErrorTips';
import { LogUtil } from '../../core/util/LogUtil';
import { storage } from '../../engine/Storage';
import { DramaPart } from '../DramaPart';
import { answersOf, type Answer } from './answers';
import { chapterAsked, choiceDialogResult, nextDrama, resultDrama, type Past, type Way } from './routes';

/** Added to an achievement id when the player has not managed the interactive scene. */
const FAILED = 100;

/** The answers to one question have the same key but for the last character. */
const questionOf = (answer: string): string => answer.slice(0, -1);

/** Chooses the next branch by the player's earlier answers and results. */
export class BranchRules extends DramaPart {
  /** Results of graded questions: the last character of each answer's key. "0" is a wrong answer. */
  readonly m_arrChooseChoiceResult: string[] = [];
  /** Whether an answer was given in this drama. The server may not know it yet. */
  private readonly answers = new Map<string, boolean>();

  /** Asks the server for the player's progress and answers when a drama starts, so that questions need not wait. */
  override begin(): void {
    const { readFuyueDrama, readCardDrama, chapterRead, poltRead, smallChapterRead } = CommonParams;
    const isPlot = !readFuyueDrama && !readCardDrama;
    if (isPlot) PlotQuery.plot_queryPlot(chapterRead || -1, {}, false);
    const steps = Object.values(DramaQuery.Instance.GetDramaDatas(this.chapter.dramaIndex) ?? {}).flat();
    const trees = new Set(steps.map(step => chapterAsked(step, this.stored)));
    if (isPlot && poltRead === POLTID.MAIN) trees.add(smallChapterRead);
    for (const tree of trees) if (tree) PlotQuery.queryTreePlot(tree);
  }

  override clear(): void {
    this.m_arrChooseChoiceResult.length = 0;
    this.answers.clear();
  }

  /**
   * Stores whether each answer to a question was chosen: under the answer's key for this drama, and under "<drama>_<key>" for the dramas that
   * follow.
   */
  note(taken: string, answers: readonly Answer[]): void {
    for (const { key } of answers) for (const name of [key, `${this.chapter.dramaIndex}_${key}`]) this.answers.set(name, key === taken);
  }

  /** Switches to the branch that a routing step leads to. Returns false for any other step. */
  follow(item: DramaItem): boolean {
    const [, , answer] = item.netDrama?.split(',') ?? [];
    const isKnown = answer !== undefined && this.recall(answer) !== undefined;
    const tree = chapterAsked(item, this.stored);
    if (isKnown || !tree || UserPlotData.userTreeMapData[tree]) return this.lead(item);
    this.askServer(tree, () => this.lead(item));
    return true;
  }

  private lead(item: DramaItem): boolean {
    if (item.nextDrama !== undefined) this.nextDramaHandle(item);
    else if (item.netDrama !== undefined) this.netDramaHandle(item);
    else if (item.resultDrama !== undefined) this.resultDramaHandle(item);
    else if (item.choiceDialogResult !== undefined) this.choiceDialogResultHandle(item);
    else return false;
    return true;
  }

  nextDramaHandle(item: DramaItem): void {
    const fields = item.nextDrama!.split(',');
    this.go(nextDrama(fields, this.past), item);
    if (fields[3] !== 'dice') CommonParams.chooseArray = [];
  }

  resultDramaHandle(item: DramaItem): void {
    const fields = item.resultDrama!.split(',');
    this.go(resultDrama(fields, this.past), item);
    CommonParams.chooseArray = [];
    if (fields[2] === 'dice') CommonParams.count = 0;
  }

  choiceDialogResultHandle(item: DramaItem): void {
    const way = choiceDialogResult(item.choiceDialogResult!.split(','), this.past);
    if (!way) ErrorTips.Instance.showErrorTips('choiceDialogResult 配置错误了。 需要四个参数');
    this.go(way, item);
    if (way?.fatal) this.m_arrChooseChoiceResult.length = 0;
  }

  /** Chooses the branch by an earlier answer. The step names "branch if not given,branch if given,answer". */
  netDramaHandle(item: DramaItem): void {
    const [otherwise = '', matched = '', answer = ''] = item.netDrama!.split(',');
    const tree = chapterAsked(item, this.stored);
    const didShe = this.recall(answer) ?? (UserPlotData.userTreeMapData[tree] !== undefined && this.took(tree, answer));
    this.chapter.takeBranch(didShe ? matched : otherwise);
  }

  /** Whether an answer was given, as far as this drama or the device knows. Only the server knows the other answers of the main story. */
  private recall(answer: string): boolean | undefined {
    const own = this.answers.get(answer);
    if (own !== undefined) return own;
    const heroStory = /^(\D.*)_\d+$/.exec(answer)?.[1];
    if (heroStory) return storage.get(heroStory) === answer;
    const place = storage.get('CHOOSE_PLACE');
    if (place === answer) return true;
    return place && questionOf(place) === questionOf(answer) ? false : undefined;
  }

  /** Asks the server for the answers of a chapter. The story waits for them, since without them it would forget what the player has done. */
  private askServer(tree: number, decide: () => void): void {
    const { chapter } = this;
    const release = chapter.locks.take('anim');
    chapter.jsonScripts = undefined;
    const heard = (): void => {
      if (!release()) return;
      chapter.skip.isPending = false;
      decide();
      if (!chapter.dialogue.isClosing) chapter.playStory(); // otherwise the story continues when the dialogue has closed
    };
    const afterLogin = () => chapter.displayed && ask();
    const ask = (): void =>
      PlotQuery.queryTreePlot(tree, { owner: chapter, success: heard, fail: retryOrGoOn(ask, heard, { afterLogin }) });
    ask();
  }

  /** Switches to the branch that a rule has chosen. Without one the story stops, and the player can leave. */
  private go(way: Way | undefined, item: DramaItem): void {
    const { chapter } = this;
    if (!way) {
      chapter.jsonScripts = undefined;
      return LogUtil.error(`${chapter.dramaIndex}: this step leads nowhere`, item);
    }
    chapter.takeBranch(way.branch);
    if (way.feeling) UserPlotData.addGoodFeel(way.feeling);
    if (way.fatal) chapter.m_choiceDramaIndex = way.fatal;
    if (way.isSuccess !== undefined && item.activeId) this.achieve(item.activeId, way.isSuccess);
  }

  private achieve(activeId: number, isSuccess: boolean): void {
    const achievementId = isSuccess ? activeId : activeId + FAILED;
    const showTip = () => ActiveTip.showTip(isSuccess, StringUtil.UtilText(`active_result_${achievementId}`));
    UserPlotData.addAchievement(achievementId, showTip);
  }

  private get past(): Past {
    const { chooseArray, Chapter_hd_once_result, count } = CommonParams;
    return {
      answers: chooseArray,
      right: list => DramaQuery.Instance.getCorrectArr(this.chapter.dramaIndex, Number(list)) ?? [],
      hasWon: Chapter_hd_once_result === 1,
      duels: count,
      isAllRight: this.getChoiceResult(),
      stored: this.stored,
      took: this.took,
    };
  }

  private readonly stored = (key: string): string | undefined => storage.get(key);
  private readonly took = (chapter: number, answer: string): boolean => UserPlotData.getTreeChoiceState(chapter, answer) === 1;

  getChoiceResult(): boolean {
    return !this.m_arrChooseChoiceResult.includes('0');
  }

  // Questions that were answered before

  /** Whether this question was answered before. Skipping then repeats the earlier answer. */
  isReplayed(item: DramaItem): boolean {
    return this.findAnswer(item, () => true) !== undefined;
  }

  /** Repeats the earlier answer to a question. If it leads to a dead end, the player is asked again, except when skipping. */
  checkJumpChoiceHandle(item: DramaItem, playing = true): boolean {
    const key = this.findAnswer(item, answer => !playing || !DetailPoltQuery.Instance.checkErrorChoice(answer));
    if (key === undefined) return false;
    const { chapter } = this;
    chapter.takeBranch(key);
    if (isOn(item.value)) CommonParams.chooseArray.push(`${Number(key.at(-1)) - 1}`);
    chapter.m_choiceDramaIndex = key;
    this.note(key, answersOf(item.choiceTab));
    return true;
  }

  private findAnswer({ choiceTab }: DramaItem, mayBe: (key: string) => boolean): string | undefined {
    if (!CommonParams.isJumpOption) return undefined;
    const keys = answersOf(choiceTab).map(({ key }) => key);
    const tree = UserPlotData.userTreeMapData[CommonParams.smallChapterRead] ?? [];
    return tree.find(({ flag, plotId }) => flag !== 0 && keys.includes(plotId) && mayBe(plotId))?.plotId;
  }
}
