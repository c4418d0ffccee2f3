import type { DramaItem, Flag } from '../../core/dramas/DramaItem';

/** A step of the prologue: the fields of every drama, and some more. */
export interface PrefaceItem extends DramaItem {
  /** The thing in the room that the player has looked at: 1 shards, 2 picture, 3 book, 4 flower. */
  saveNode?: number;
  /** The player can look around in the room. With 2 the things pulse, and a new player gets instructions. */
  dragLsj?: number;
  /** The choice offers only things that the player has looked at. */
  siftChoice?: number;
  /** Ends the prologue. */
  isSubmit?: Flag;

  /** The step continues by itself, and taps don't speed it up. */
  autoPlay?: Flag;
  /** Milliseconds until the step continues by itself. */
  autoPlayTime?: number;
  /** 1 hides the bars above and below the scene, 0 shows them. */
  closeBlackFrame?: Flag;
  /** The scene appears like through opening eyes. */
  blurEff?: Flag;
  /** The scene appears behind a black cloth. */
  blackMaskSwitch?: Flag;
  /** The sound of typing: 1 starts, 0 stops. */
  playKnockKeySound?: Flag;
  /** 1: the line fades slowly. 2: the music fades out. */
  preface_end?: number;
  /** Stops the movement of the background. */
  stopAction?: Flag;
}

/** Kinds of questions in the prologue, for `isChoiceDialog`. */
export const PrefaceKind = {
  /** Each answer leads to a script. */
  FILE: 1,
  NAME_CAT: 2,
  MEMORY: 3,
  /** Each answer leads to a branch of this script. */
  BRANCH: 4,
  /** Asks whether to leave through the door. */
  EXIT: 10,
  NAME_PLAYER: 21,
} as const;
