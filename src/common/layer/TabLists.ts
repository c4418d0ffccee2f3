import type { Failure } from '../../net/BaseNetDao';
import { askWhenLost } from '../askWhenLost';

/** Whatever knows which tab is chosen: the column of tabs at the left, or a row of them. */
interface Tabs {
  readonly selectedIndex: number;
}

/**
 * The lists behind the tabs of a screen. Each is fetched when its tab is chosen first, and shown if the tab is still chosen when it
 * has come. When it gets lost on the way, she is asked to try it again:
 *
 *   private readonly cards = new TabLists<UserCardDTO>(this.sift, {
 *     fetch: (personId, success, fail) => NetDao.queryUserCardNew({ personId }, { owner: this, success, fail }),
 *     show: cards => this.showCards(cards),
 *   });
 *
 * `choose()` belongs to the choice of a tab, and `forget()` to the end of the screen.
 */
export class TabLists<Row> {
  private lists = new Map<number, Row[]>();

  constructor(
    private readonly tabs: Tabs,
    private readonly how: {
      fetch: (tab: number, came: (rows: Row[]) => void, lost: (why: Failure) => void) => void;
      show: (rows: Row[]) => void;
    },
  ) {}

  /** The rows of the chosen tab; none until they have come. */
  get rows(): Row[] {
    return this.lists.get(this.tabs.selectedIndex) ?? [];
  }

  /** The lists that have come, for what changes a row on more than one tab. */
  get all(): Iterable<Row[]> {
    return this.lists.values();
  }

  choose(): void {
    const { lists, tabs, how } = this;
    const tab = tabs.selectedIndex;
    const known = lists.get(tab);
    if (known) return how.show(known);
    const came = (rows: Row[]): void => {
      if (lists !== this.lists) return; // asked for before everything was forgotten
      lists.set(tab, rows);
      if (tab === tabs.selectedIndex) how.show(rows);
    };
    const ask = askWhenLost(() => this.choose());
    how.fetch(tab, came, why => tab === tabs.selectedIndex && ask(why));
  }

  /** Every list is fetched anew when its tab is chosen next. */
  forget(): void {
    this.lists = new Map();
  }
}
