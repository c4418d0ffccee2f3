import type { HelpID } from '../../core/ids/HelpID';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import type { Label } from '../../engine/Label';
import type { Panel } from '../../engine/Panel';
import { groups, MoreMessageTitle, type EpisodeGroup, type MoreMessageItem } from '../component/MoreMessageItem';
import { PhoneVipTipNew } from '../PhoneVipTipNew';
import { PhonePage } from './PhonePage';

/** A page with all episodes of a hero, sorted into groups. */
export class EpisodesPage extends PhonePage {
  declare readonly title_name: Label;
  declare readonly panel_list: Panel;
  protected mPersonId = 0;
  /** Whether the episodes have been loaded since the last request. After a payment, older ones may still show as locked. */
  private isCurrent = false;

  /** Requests the episodes. Each page adds its own server call. */
  protected ask(): void {
    this.isCurrent = false;
  }

  /** Opens the page without episodes, which come with the server's answer. */
  protected enterWith(personId: number, guide: HelpID): void {
    this.mPersonId = personId;
    this.enter();
    this.clear();
    this.title_name.text = StringUtil.QueryPersonName(personId);
    this.beginGuide(guide);
  }

  protected get asked() {
    const fail = () => TipDialog.showVerticalTipDialog(StringUtil.UtilText('faild'));
    return { owner: this, about: () => this.mPersonId, fail };
  }

  protected showEpisodes<Episode>(
    lists: { readonly [List in EpisodeGroup['list']]?: readonly Episode[] },
    rowOf: (group: EpisodeGroup, episode: Episode) => MoreMessageItem,
  ): void {
    this.isCurrent = true;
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

  /** Offers the hero's phone bill. If the line has broken after a payment, the episodes are loaded first, as the bill may be paid already. */
  protected offerBill(): void {
    if (this.isCurrent) PhoneVipTipNew.Instance.show(this.mPersonId);
    else this.ask();
  }

  protected clear(): void {
    this.panel_list.destroyChildren();
  }

  protected override clearData(): void {
    super.clearData();
    this.clear();
    this.panel_list.refresh();
  }
}
