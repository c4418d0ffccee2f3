import { retryOrLeave } from '../../common/askToRetry';
import { HandlerRegistry } from '../../core/screens/HandlerRegistry';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { StarTrack } from '../../net/answers/base';
import type { Failure } from '../../net/Failure';
import { Catalogue, type Book } from './Catalogue';
import { ChapterPath } from './ChapterPath';
import { bob } from './drawStop';
import type { Period } from './PlotReward';
import type { Stop } from './Stop';
import type { plot_branchUI } from './ui/plot_branchUI';

type Screen = Node &
  Pick<plot_branchUI, 'panel_plot' | 'view_reward' | 'img_next_chapter' | 'img_polt_choose' | 'lbl_chapter_click_mask' | 'list_chapter'>;

interface Story extends Pick<Book, 'open' | 'ask' | 'refuse'> {
  /** Number of the stop with the last fight of a chapter. */
  boss?: number;
  /** The y positions between which the arrow to the next chapter moves. */
  arrow: readonly [from: number, to: number];
  /** Requests a chapter; -1 is the one that the player has reached. The screen passes the answer to `initPlotData`. */
  request: (chapterId: number, fail: (why: Failure) => void) => void;
  tapped: (stop: number) => void;
  /** Closes the screen. Called when a chapter can't be loaded and the player does not want to try again. */
  leave: () => void;
}

/**
 * The chapters of a story on its screen: the path and the rewards of one chapter, the list of all chapters, and the arrow to the next one.
 * Both the main story and the stories of the heroes use it.
 */
export class StoryChapters<Place extends Stop> {
  /** The stops of the shown chapter by their numbers; empty while a chapter is loading. Index 0 is the prologue, which most chapters lack. */
  stops: readonly (Place | undefined)[] = [];
  readonly path: ChapterPath;
  private readonly catalogue: Catalogue;
  /** The chapter that was shown last. */
  private chapterId = 0;

  constructor(
    private readonly screen: Screen,
    private readonly story: Story,
  ) {
    const { boss, tapped, open, ask, refuse } = story;
    this.path = new ChapterPath(screen.panel_plot, { group: screen.name, ...(boss && { boss }), tapped });
    this.catalogue = new Catalogue(screen, {
      open,
      ask,
      ...(refuse && { refuse }),
      shown: () => (this.stops.length ? this.chapterId : 0),
      turnTo: chapterId => this.load(chapterId),
    });
    screen.img_next_chapter.on('click', this, this.nextChapterHandle);
  }

  /** Loads a chapter when the screen opens, by default the one that the player has reached. */
  open(chapterId = -1): void {
    bob(this.screen.img_next_chapter, ...this.story.arrow);
    this.load(chapterId);
  }

  /** Clears the path and closes the lists when the screen has closed. */
  close(): void {
    this.clear();
    this.catalogue.close();
    this.screen.view_reward.hideReward();
    Tween.clearAll(this.screen.img_next_chapter);
  }

  /** Shows a chapter that the server has sent. */
  initPlotData(chapter: StarTrack & { chapterId: number }, stops: readonly (Place | undefined)[], period: Omit<Period, 'periodId'>): void {
    this.chapterId = chapter.chapterId;
    this.screen.view_reward.init(chapter, { ...period, periodId: chapter.chapterId });
    this.stops = stops;
    this.path.show(stops);
    this.showArrow();
  }

  /** Updates the path and the rewards after a section was read or a fight was won. */
  played(stop: number, starCount: number): void {
    this.path.played(stop, starCount);
    this.showArrow();
    this.screen.view_reward.updateStarNum(this.path.starCount);
  }

  private load(chapterId: number): void {
    this.clear();
    const again = HandlerRegistry.create(this.screen, () => this.load(chapterId));
    this.story.request(chapterId, retryOrLeave(again, this.story.leave));
  }

  private clear(): void {
    this.path.hide();
    this.screen.img_next_chapter.visible = false;
    this.stops = [];
  }

  /** Shows the arrow to the next chapter when everything in this one is finished. */
  private showArrow(): void {
    this.screen.img_next_chapter.visible = this.chapterId < this.story.open && this.path.isThrough;
  }

  private nextChapterHandle(): void {
    this.screen.panel_plot.scrollBar.value = 0;
    this.load(this.chapterId + 1);
  }
}
