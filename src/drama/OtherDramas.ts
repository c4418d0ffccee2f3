import { askToRetry } from '../common/askToRetry';
import { ChoiceKind, type DramaItem } from '../core/dramas/DramaItem';
import { DramaQuery } from '../core/dramas/DramaQuery';
import { GameUtil } from '../core/GameUtil';
import { UIUtil } from '../core/screens/UIUtil';
import { ImageQuery } from '../core/tables/ImageQuery';
import { loader } from '../engine/Loader';
import { answersOf } from './choices/answers';
import { DramaPart } from './DramaPart';

/** Longest wait for the next file of another drama, in milliseconds. */
const PATIENCE = 10_000;

const leadsTo = ({ nextDramaIndex, isChoiceDialog, choiceTab }: DramaItem): string[] => {
  if (isChoiceDialog === ChoiceKind.DRAMA) return answersOf(choiceTab).map(({ key }) => key);
  return nextDramaIndex ? [nextDramaIndex] : [];
};

/** The files of a comic page such as "4,chase". Its pictures have the ids `chase`, `chase_1`, `chase_2` and `chase_3`, or some of these. */
function picturesOf(page = ''): string[] {
  const id = page.split(',')[1];
  const ids = id ? [id, `${id}_1`, `${id}_2`, `${id}_3`] : [];
  return ids.map(each => ImageQuery.QueryImage(each, false)).filter(path => !ids.includes(path));
}

/**
 * Loads the dramas to which steps and answers lead: in the background while the player reads, and with the story waiting if they are late.
 * The heroine's portraits, the comic pages and the backgrounds of a drama are also downloaded while the player reads. Otherwise, on a slow
 * line, the heroine and the objects that a line names would appear too late, and scenes would begin in the dark.
 */
export class OtherDramas extends DramaPart {
  private readonly played = new Set<string>();

  override begin(): void {
    if (this.chapter.m_dramaID) this.lookAhead(this.chapter.m_dramaID);
  }

  override clear(): void {
    for (const id of this.played) DramaQuery.Instance.GetSpineResList(id).forEach(UIUtil.clearTemplet);
    this.played.clear();
  }

  /** Loads another drama and calls `done`. The story is locked until then. */
  bring(id: string, done: () => void): void {
    const { chapter } = this;
    const url = DramaQuery.Instance.GetDramaUrl(id);
    const release = chapter.locks.take('anim');
    const ready = (): void => {
      if (!release()) return;
      this.played.add(id);
      this.lookAhead(id);
      done();
    };
    const again = (): void => {
      if (release()) this.bring(id, done);
    };
    const fileCame = (): void => {
      if (loader.has(url)) chapter.load(DramaQuery.Instance.GetDramaResData(id), { done: ready, patience: PATIENCE });
      else if (chapter.displayed) askToRetry(again);
    };
    if (url) chapter.load(url, { done: fileCame, silence: PATIENCE });
    else ready(); // an unknown drama has no steps, so the story ends there
  }

  private lookAhead(id: string): void {
    const { chapter } = this;
    const query = DramaQuery.Instance;
    const steps = Object.values(query.GetDramaDatas(id) ?? {}).flat();
    const faces = steps.flatMap(({ roleFace }) => (roleFace && GameUtil.getNvzhuHeadUrl(roleFace)) || []);
    const pages = steps.flatMap(({ storyBoardEx }) => picturesOf(storyBoardEx));
    chapter.load([...new Set([...faces, ...pages]), ...query.GetSceneResList(id)], { ahead: true, packed: true });
    for (const next of new Set(steps.flatMap(leadsTo))) {
      const url = query.GetDramaUrl(next);
      const done = (): void => {
        if (chapter.displayed && loader.has(url)) chapter.load(query.GetDramaResData(next), { ahead: true });
      };
      if (url) chapter.load(url, { ahead: true, done });
    }
  }
}
