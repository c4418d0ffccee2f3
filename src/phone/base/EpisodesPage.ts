import type { Panel } from '../../engine/Panel';
import { groups, MoreMessageTitle, type Group, type MoreMessageItem } from '../component/MoreMessageItem';
import { PhonePage } from './PhonePage';

/** A page with all episodes of a hero, group by group. */
export class EpisodesPage extends PhonePage {
  declare readonly panel_list: Panel;

  protected showEpisodes<Episode>(
    lists: { readonly [List in Group['list']]?: readonly Episode[] },
    rowOf: (group: Group, episode: Episode) => MoreMessageItem,
  ): void {
    this.clear();
    let y = 0;
    for (const group of groups) {
      const rows = lists[group.list]?.map(episode => rowOf(group, episode));
      if (!rows) continue;
      rows.at(-1)?.hideLine();
      for (const row of [new MoreMessageTitle(group), ...rows]) {
        this.panel_list.addChild(row).y = y;
        y += row.height;
      }
    }
  }

  protected clear(): void {
    for (const row of [...this.panel_list.children]) row.destroy();
  }

  protected override clearData(): void {
    super.clearData();
    this.clear();
    this.panel_list.refresh();
  }
}
