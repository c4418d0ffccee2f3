import { Department } from './Department';

/** Reads on by itself, at two speeds. */
export class AutoPlay extends Department {
  /** The next speed, or off. */
  autoHandle(): void {}

  autoPlay(_on: boolean): void {}

  /** Something of its own begins: she reads on by herself when it is over. */
  pause(): void {}

  /** A step is left. */
  resume(): void {}

  /** She has tapped the scene: from now on she reads at her own pace. */
  tapped(): void {}

  /** The line has typed its last letter. */
  lineTyped(): void {}

  /** A tap has brought all of it, or it was empty. */
  lineCompleted(): void {}

  lineFadedIn(_frames: number): void {}
}
