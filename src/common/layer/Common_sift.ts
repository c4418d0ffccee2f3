import { FormEffect } from '../../core/screens/FormEffect';
import { StringUtil } from '../../core/tables/StringUtil';
import { common_siftUI } from '../ui/common_siftUI';

/** A tab. The widget keeps `isChoose` and `isRed` up to date. */
export interface SiftItem {
  /** Key of the tab's text. */
  info: string;
  isChoose?: boolean;
  isRed?: boolean;
}

type Tab = NonNullable<ReturnType<common_siftUI['list_sift']['getCell']>>;

/**
 * The column of tabs at the left of a screen. `init` sets the tabs. A choice is reported with its index by the event "choose_event" and to
 * `selectHandler`.
 */
export class Common_sift extends common_siftUI {
  selectHandler: ((index: number) => void) | undefined = undefined;
  /** Text colour of the tabs that are not chosen. */
  faint = '#a1a0c8';
  private items: SiftItem[] = [];
  private m_last_choose_index = 0;

  constructor() {
    super('Common_sift');
    this.list_sift.renderHandler = (tab, index) => this.drawTab(tab, this.items[index]!);
    this.list_sift.clickHandler = index => this.choose(index);
  }

  init(items: SiftItem[] | undefined): void {
    if (!items) return;
    this.items = items;
    const chosen = items.findLastIndex(({ isChoose }) => isChoose);
    if (chosen >= 0) this.m_last_choose_index = chosen;
    this.list_sift.array = items;
    FormEffect.showListItemUp(this.list_sift);
  }

  get selectedIndex(): number {
    return this.m_last_choose_index;
  }
  /** Chooses a tab, as a tap on it does. */
  set selectedIndex(index: number | undefined) {
    this.choose(index ?? -1);
  }

  updataOneRedState(index: number, state: boolean): void {
    this.change(index, { isRed: state });
  }

  listHavaRedDot(): boolean {
    return this.items.some(({ isRed }) => isRed);
  }

  /** Draws the tabs again when the screen is shown again without a new `init`. */
  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    if (displayed) this.list_sift.refresh();
  }

  private choose(index: number): void {
    if (index === this.m_last_choose_index || !this.items[index]) return;
    this.change(this.m_last_choose_index, { isChoose: false });
    this.change(index, { isChoose: true });
    this.m_last_choose_index = index;
    this.event('choose_event', index);
    this.selectHandler?.(index);
  }

  private change(index: number, state: Partial<SiftItem>): void {
    const item = this.items[index];
    if (item) this.list_sift.changeItem(index, Object.assign(item, state));
  }

  private drawTab({ img_choose, img_un_choose, lbl_info, img_red }: Tab, { info, isChoose = false, isRed = false }: SiftItem): void {
    lbl_info.text = StringUtil.UtilText(info);
    lbl_info.color = isChoose ? '#ffffff' : this.faint;
    lbl_info.glow = isChoose ? ['#cbc0fb7F', 5] : undefined;
    img_choose.visible = isChoose;
    img_un_choose.visible = !isChoose;
    img_red.visible = isRed;
  }
}

declare module '../../engine/view' {
  interface Runtimes {
    'common/layer/Common_sift': Common_sift;
  }
}
