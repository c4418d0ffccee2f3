import { retryOrGoOn } from '../../common/askToRetry';
import { CommonParams } from '../../core/CommonParams';
import { isOn } from '../../core/dramas/DramaItem';
import { PROLOGUE } from '../../core/dramas/PlotId';
import { SoundManager } from '../../core/sound/SoundManager';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Node } from '../../engine/Node';
import { NetDao } from '../../net/NetDao';
import { ChapterEnd } from '../ending/ChapterEnd';
import { openPlotScreen } from '../ending/markRead';
import { SectionEnd } from '../ending/SectionEnd';
import { ResConfigLoader } from '../loading/ResConfigLoader';
import type { PrefaceChapter } from './PrefaceChapter';

/** Ends the scenes of the prologue, and the prologue itself. */
export class PrefaceEnd extends SectionEnd {
  declare protected readonly chapter: PrefaceChapter;

  /** The node that fades out at the end of a scene. In the prologue this is only the background, since the room may lie behind it. */
  protected override get curtain(): Node {
    return this.chapter.sceneBg;
  }

  /** Keeps the answers, since the server gets them at the end. */
  override forgetAnswers(): void {}

  override endScene(): void {
    const { chapter } = this;
    chapter.atmosphere.stop();
    const clear = this.followedBy(() => this.clearScene());
    if (isOn(chapter.item?.chapterEnd)) ChapterEnd.Instance.init(clear, 0);
    else clear();
  }

  /** Closes the prologue and reports it to the server with the player's choice. */
  override closeLayer(): void {
    const { chapter } = this;
    if (!chapter.displayed) return;
    const [chooseId = ''] = CommonParams.chooseArray;
    const plotId = chapter.m_sPrefaceName;
    chapter.exitForm();
    const success = ({ result }: { result: boolean }): void => enterChapters(result);
    const goOn = (): void => enterChapters(false);
    const report = (): void =>
      NetDao.markRead({ chapterId: 0, plotId, chooseId: `${chooseId}` }, { success, fail: retryOrGoOn(report, goOn) });
    report();
  }

  override returnHandler(): void {
    const { chapter } = this;
    if (chapter.m_nPlayAction) return TipDialog.showTipDialogEx('xuzhang_back');
    SoundManager.playCommonClick();
    chapter.exitForm();
    openPlotScreen();
  }
}

/** Opens the chapter map, also when the server has refused: the prologue then stays unfinished there. */
function enterChapters(isRead: boolean): void {
  if (!CommonParams.firstPlayGame) return openPlotScreen();
  ResConfigLoader.init(() => {
    const { userInfo } = CommonParams;
    if (isRead && ['', PROLOGUE].includes(userInfo.plotId)) userInfo.plotId = '100';
    CommonParams.chapterRead = 1;
    openPlotScreen();
  });
}
