import { ActiveId } from '../../core/ids/ActiveId';
import { ActiveItemId } from '../../core/ids/ActiveItemId';
import { clock } from '../../engine/Clock';
import type { Node } from '../../engine/Node';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { room_exploration_twoUI } from './ui/room_exploration_twoUI';

/**
 * The other bedroom, in four parts with the story between them: the small key opens a drawer, in which a knife and a paper lie; on the
 * shelf stands a hollow dictionary with a notebook in it. Only the next thing can be tapped at any time.
 */
export class RoomExplorationTwo extends room_exploration_twoUI {
  override init({ callback, box }: SceneContext): void {
    this.begin(callback, { box, activeId: ActiveId.ROOMEXPLORATIONTWO });
    this.img_bed_click.once('click', this, this.openBed);
    this.lbl_knife_click.once('click', this, this.takeKnife);
    this.img_paper.once('click', this, this.leaveBed);
    this.img_shelf_click.once('click', this, this.openShelf);
    this.img_dictionary_note.once('click', this, this.takeNotebook);
  }

  private openBed(): void {
    this.img_bed_click.visible = false;
    this.box_cancer.visible = true;
    const unlock = {
      area: [204.5, 120, 1151, 497.75],
      to: { x: 847, y: 544 },
      near: 300,
      size: 0.4,
      small: 0,
      used: () => this.turnKey(),
    } as const;
    const offer = (): void => this.openTray([ActiveItemId.ROOM_KEY], () => this.dragFromTray(this.img_key, unlock), this.acitve_box);
    this.fadeIn(this.img_cancer, { done: offer });
  }

  private turnKey(): void {
    this.closeTray();
    const opened = (): void => {
      this.lbl_knife_click.visible = true;
      this.pointAt(this.lbl_knife_click);
      this.pause();
    };
    this.oneByOne([this.img_key_spin_one, this.img_key_spin_two, this.img_drawer], opened);
  }

  private oneByOne([next, ...rest]: readonly Node[], done: () => void): void {
    if (next) this.fadeIn(next, { delay: rest.length === 2 ? 500 : 0, done: () => this.oneByOne(rest, done) });
    else done();
  }

  private takeKnife(): void {
    const { lbl_knife_click, lbl_mengban, img_knife, img_knife_paper, img_paper } = this;
    lbl_knife_click.visible = false;
    this.stopPointing();
    this.fadeIn(lbl_mengban, { alpha: 0.4, done: () => this.fadeIn(img_knife) });
    img_knife.once('click', this, () => this.fadeIn(img_knife_paper));
    img_knife_paper.once('click', this, () => {
      img_knife.visible = img_knife_paper.visible = false;
      this.fadeIn(img_paper, { done: () => this.pause() });
    });
  }

  private leaveBed(): void {
    this.fadeOut(this.box_cancer, { done: () => this.fadeIn(this.img_shelf_click) });
  }

  private openShelf(): void {
    const { box_bookshelf, img_bookshelf, lbl_dictionary_click, lbl_book_mengban, img_dictionary, img_dictionary_note } = this;
    box_bookshelf.visible = true;
    this.fadeIn(img_bookshelf, { done: () => (lbl_dictionary_click.visible = true) });
    lbl_dictionary_click.once('click', this, () => {
      lbl_dictionary_click.visible = false;
      this.fadeIn(lbl_book_mengban, { alpha: 0.4, done: () => this.fadeIn(img_dictionary) });
    });
    img_dictionary.once('click', this, () => {
      this.fadeOut(img_dictionary);
      this.fadeIn(img_dictionary_note, { done: () => this.pause() });
    });
  }

  /** Shows the notebook from the hollow dictionary. */
  private takeNotebook(): void {
    const { img_dictionary_note, img_note_book } = this;
    img_note_book.visible = true;
    this.fadeOut(img_dictionary_note, { delay: 200 });
    clock.once(500, this, () =>
      img_note_book.once('click', this, () => {
        this.continueStory();
        clock.once(500, this, this.finish);
      }),
    );
  }
}

export const rows: ActiveRows = {
  ROOMEXPLORATIONTWO: LaterScene.pausingRow(
    RoomExplorationTwo,
    'chapter6_to_10/room_exploration',
    ...['img_cancer', 'img_bookshelf'].map(name => `active_new/chapter6_to_10/room_exploration/${name}.jpg`),
  ),
};
