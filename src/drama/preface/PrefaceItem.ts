import type { DramaItem, Flag } from '../../core/dramas/DramaItem';

/** A step of the prologue: that of every drama, and what only the prologue has. */
export interface PrefaceItem extends DramaItem {
  /** The thing in the room that she has now looked at: 1 shards, 2 picture, 3 book, 4 flower. */
  saveNode?: number;
  /** She may look round in the room and tap; with 2 its things shine, and a new player is shown how. */
  dragLsj?: number;
  /** Only what she has looked at is offered. */
  siftChoice?: number;
  /** The prologue is over. */
  isSubmit?: Flag;

  /** The step goes on by itself, and no tap hurries it. */
  autoPlay?: Flag;
  /** In milliseconds. */
  autoPlayTime?: number;
  /** 1: the bars above and below the scene go. 0: they come. */
  closeBlackFrame?: Flag;
  /** The scene comes as if she opened her eyes. */
  blurEff?: Flag;
  /** The scene comes behind a black cloth. */
  blackMaskSwitch?: Flag;
  /** Somebody types: 1 begins, 0 ends. */
  playKnockKeySound?: Flag;
  /** 1: the line comes and goes slowly. 2: the music fades. */
  preface_end?: number;
  /** The picture stands still. */
  stopAction?: Flag;
}

/** What a step with `isChoiceDialog` is here. */
export const PrefaceKind = {
  /** Each answer is a file of its own. */
  FILE: 1,
  NAME_CAT: 2,
  MEMORY: 3,
  /** Each answer is a branch of this file. */
  BRANCH: 4,
  /** Through the door, or not yet. */
  EXIT: 10,
  NAME_PLAYER: 21,
} as const;
