import type { Node } from '../engine/Node';
import { Department } from './Department';

/** The people on the stage: up to three, each in a place of their own. */
export class Roles extends Department {
  /** Who stands where: in the middle, left, right. Each holds a picture "ROLESPRITE" and a box "ROLESPINESPRITE" with a figure. */
  readonly roleImgSprites: (Node | undefined)[] = [];

  /** Places, moves and silences them as the step says. */
  showRoleImg(): void {}

  /** They go, unless the step lists who stays; with `all` whatever it lists. */
  clearRoleImg(_all = false): void {}

  /** Everybody has gone with the scene. */
  clearSlots(): void {}

  /** Nobody speaks any more. */
  spineResumeTalk_2(): void {}
}
