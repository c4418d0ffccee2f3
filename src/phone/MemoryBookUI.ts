import { FormID } from '../core/ids/FormID';
import { clock } from '../engine/Clock';
import { stage } from '../engine/Stage';
import type { MemoriesDTO } from '../net/answers/accompany';
import { NetDao } from '../net/NetDao';
import { MESSAGE_FILES } from './component/PannelItemPic';
import { PannelMemoryItem } from './component/PannelMemoryItem';
import { PhotoGalleryView } from './PhotoGalleryView';
import { memorybookUI } from './ui/memorybookUI';
import { heroNames } from './heroNames';

const GAP = 20;

/** The memories that a hero has of the player, and the number of days that the two have known each other. */
export class MemoryBookUI extends memorybookUI {
  static get Instance(): MemoryBookUI {
    return (this.mInstance ??= new MemoryBookUI());
  }
  private static mInstance?: MemoryBookUI;

  protected override readonly wayBack = FormID.PHONE_PARTNER;
  /** The hero whose memories show. Kept when the book is closed. */
  private hero = 4;

  constructor() {
    super('MemoryBookUI');
    const { radio_lin, radio_lu, radio_gu, radio_qin, avatar_change } = this;
    for (const [i, choice] of [radio_lin, radio_lu, radio_gu, radio_qin].entries()) choice.on('click', this, this.choose, i + 1);
    avatar_change.on('click', this, this.showChoice, true);
  }

  show(): void {
    this.enter();
    this.open(this.hero);
  }

  private choose(hero: number): void {
    if (hero !== this.hero || !this.mem_day.text) this.open(hero); // the number of days is missing when the last request has failed
  }

  private showChoice(shows: boolean): void {
    stage.pointers.taps.ignoreSecond();
    this.avatar_box.visible = shows;
    this.change_box.visible = this.avatar_display.visible = !shows;
  }

  private open(hero: number): void {
    this.hero = hero;
    this.showChoice(false);
    this.avatar_display.skin = `phone/radio_avatar_${heroNames[hero - 1]!}.png`;
    this.clear();
    this.mem_day.text = '';
    this.spin(true);
    const fail = () => this.spin(false);
    NetDao.queryPersonMemoryRecord({ personId: hero }, { owner: this, about: () => this.hero, success: this.memoriesCame, fail });
  }

  private memoriesCame({ activeDays, userAccompanyMemoryRecordDTOS: memories }: MemoriesDTO): void {
    this.spin(false);
    this.clear();
    this.mem_day.text = `${activeDays}Day`;
    this.default_container.visible = !memories.length;
    let y = GAP;
    for (const memory of memories) {
      const item = this.panel_list.addChild(new PannelMemoryItem(memory));
      item.y = y;
      y += item.height + GAP;
      item.changeLineState(memory === memories.at(-1));
      item.setClickListener(picture => picture && PhotoGalleryView.Instance.show(MESSAGE_FILES + picture));
    }
  }

  /** While the memories are loading, the button rotates and takes no taps. */
  private spin(on: boolean): void {
    const { avatar_change } = this;
    avatar_change.mouseEnabled = !on;
    avatar_change.rotation = 0;
    if (on) clock.frameLoop(1, this, this.rotate);
    else clock.clear(this, this.rotate);
  }

  private rotate(): void {
    this.avatar_change.rotation += 6;
  }

  private clear(): void {
    this.panel_list.destroyChildren();
    this.panel_list.scrollBar.value = 0;
    this.default_container.visible = false;
  }

  protected override clearData(): void {
    super.clearData();
    this.spin(false);
    this.clear();
    this.mem_day.text = '';
  }
}
