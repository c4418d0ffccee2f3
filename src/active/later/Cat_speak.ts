import { ActiveId } from '../../core/ids/ActiveId';
import { clock } from '../../engine/Clock';
import type { Touch } from '../../engine/Pointers';
import { stage } from '../../engine/Stage';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { cat_speakUI } from './ui/cat_speakUI';

/** A web search for somebody who speaks the language of cats: search field, search history, results and the page found. */
export class Cat_speak extends cat_speakUI {
  protected override readonly alwaysReportsExit = true;

  override init({ callback, sceneBg }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.CAT_SPEAK });
    sceneBg.skin = '';
    const { search_bar, search_history, cat_service_btn } = this;
    clock.once(500, this, () => this.pointAt(search_bar));
    search_bar.once('click', this, this.showHistory);
    search_history.once('click', this, this.showResults);
    cat_service_btn.once('click', this, this.showService);
  }

  private showHistory(): void {
    clock.clearAll(this);
    this.search_history.visible = true;
    this.pointAt(this.search_history);
  }

  private showResults(): void {
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would open a result
    this.search_first.visible = false;
    this.search_second.visible = true;
    this.pointAt(this.cat_service_btn);
  }

  /** Shows the page that the search has found. The next tap anywhere closes the page. */
  private showService(touch: Touch): void {
    touch.stopPropagation();
    stage.pointers.taps.ignoreSecond(); // the second tap of a double tap would close the page
    this.stopPointing();
    this.search_second.visible = false;
    this.search_third.visible = true;
    this.once('click', this, () => this.finish());
  }
}

export const rows: ActiveRows = { CAT_SPEAK: LaterScene.row(Cat_speak, 'cat_speak') };
