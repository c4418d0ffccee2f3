import { View } from '../../engine/view';
import type { MessageEpisodeDTO } from '../../net/answers/accompany';
import { INK } from '../ui/parts/app';

/** The groups of episodes. `list` is the name of the group in the server's answers. */
export const groups = [
  { list: 'accompanyPlotList', icon: 'plot', name: '剧情' },
  { list: 'accompanyMonthCardList', icon: 'accompany', name: '陪伴' },
  { list: 'accompanyHolidayList', icon: 'holiday', name: '节日' },
] as const;

export type EpisodeGroup = (typeof groups)[number];

export const EpisodeState = { LOCKED: 0, READ: 1, NEW: 2, LATER: 4 } as const;

const icons: Readonly<Record<number, string>> = {
  [EpisodeState.LOCKED]: 'lock',
  [EpisodeState.READ]: 'readed',
  [EpisodeState.LATER]: 'lock',
};

/** The title of a group of episodes. */
export class MoreMessageTitle extends View('ui.phone.component.more_message_titleUI', {
  width: 680,
  height: 50,
  children: [
    { type: 'Image', skin: 'phone/msg_summary_item_bg.png' },
    { type: 'Image', name: 'img_icon', x: 12, y: 3 },
    { type: 'Label', name: 'lbl_desc', bold: true, color: '#6e6d92', x: 68, centerY: 0 },
  ],
}) {
  constructor({ icon, name }: EpisodeGroup) {
    super();
    this.img_icon.skin = `phone/icon_${icon}.png`;
    this.lbl_desc.text = name;
  }
}

/** An episode, with an icon that shows whether it can be opened. */
export class MoreMessageItem extends View('ui.phone.component.more_message_itemUI', {
  width: 680,
  height: 83,
  children: [
    { type: 'Image', name: 'paper', skin: 'phone/more_paper.png' },
    { type: 'Image', name: 'line', skin: 'phone/more_item_bg.png' },
    { type: 'Label', name: 'title', fontSize: 30, color: INK, x: 20, centerY: -3, width: 560, overflow: 'ellipsis' },
    { type: 'Image', name: 'img_state', right: 14, y: 8 },
  ],
}) {
  constructor({ name }: EpisodeGroup, { messageName, isOpen }: Pick<MessageEpisodeDTO, 'messageName' | 'isOpen'>) {
    super();
    this.title.text = `${name}·${messageName}`;
    if (isOpen === EpisodeState.LATER) this.title.color = '#999999';
    this.img_state.skin = `phone/icon_state_${icons[isOpen] ?? 'new'}.png`;
  }

  /** Removes the line below the episode. Called for the last episode of a group. */
  hideLine(): void {
    this.line.visible = false;
    this.paper.skin = 'phone/more_paper_last.png';
  }
}
