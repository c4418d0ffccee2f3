import type { Failure } from '../../net/Failure';
import { retryOrLeave } from '../askToRetry';

/** The tabs of a screen, as a column or a row. */
interface Tabs {
  readonly selectedIndex: number;
}

/**
 * The lists behind the tabs of a screen. A list is requested when its tab is chosen for the first time, and shown if the tab is still
 * chosen when the answer arrives. When the connection is lost, the player is asked to try again:
 *
 *   private readonly cards = new TabLists<UserCardDTO>(this.sift, {
 *     fetch: (personId, success, fail) => NetDao.queryUserCardNew({ personId }, { owner: this, success, fail }),
 *     show: cards => this.showCards(cards),
 *   });
 *
 * Call `choose()` when a tab is chosen, and `forget()` when the screen closes.
 */
export class TabLists<Row> {
  private lists = new Map<number, Row[]>();

  constructor(
    private readonly tabs: Tabs,
    private readonly options: {
      fetch: (tab: number, loaded: (rows: Row[]) => void, failed: (why: Failure) => void) => void;
      show: (rows: Row[]) => void;
    },
  ) {}

  /** The rows of the chosen tab; empty until they are loaded. */
  get rows(): Row[] {
    return this.lists.get(this.tabs.selectedIndex) ?? [];
  }

  /** All loaded lists, to change a row that is on several tabs. */
  get all(): Iterable<Row[]> {
    return this.lists.values();
  }

  choose(): void {
    const { lists, tabs, options } = this;
    const tab = tabs.selectedIndex;
    const list = lists.get(tab);
    if (list) return options.show(list);
    const loaded = (rows: Row[]): void => {
      if (lists !== this.lists) return; // `forget` was called since the request
      lists.set(tab, rows);
      if (tab === tabs.selectedIndex) options.show(rows);
    };
    const ask = retryOrLeave(() => lists === this.lists && this.choose());
    options.fetch(tab, loaded, why => tab === tabs.selectedIndex && ask(why));
  }

  /** Drops all lists. They are requested again when their tab is chosen. */
  forget(): void {
    this.lists = new Map();
  }
}
