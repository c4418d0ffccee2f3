/** Whatever knows which tab is chosen: the column of tabs at the left, or a row of them. */
interface Tabs {
  readonly selectedIndex: number;
}

/**
 * The lists behind the tabs of a screen. Each is fetched when its tab is chosen first, and shown if the tab is still chosen when it
 * has come:
 *
 *   private readonly cards = new TabLists<UserCardDTO>(this.sift, {
 *     fetch: (personId, came) => NetDao.queryUserCardNew({ personId }, { owner: this, success: came }),
 *     show: cards => this.showCards(cards),
 *   });
 *
 * `choose()` belongs to the choice of a tab, and `forget()` to the end of the screen.
 */
export class TabLists<Row> {
  private lists = new Map<number, Row[]>();

  constructor(
    private readonly tabs: Tabs,
    private readonly how: { fetch: (tab: number, came: (rows: Row[]) => void) => void; show: (rows: Row[]) => void },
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
    how.fetch(tab, rows => {
      if (lists !== this.lists) return; // asked for before everything was forgotten
      lists.set(tab, rows);
      if (tab === tabs.selectedIndex) how.show(rows);
    });
  }

  /** Every list is fetched anew when its tab is chosen next. */
  forget(): void {
    this.lists = new Map();
  }
}
