import type { DramaItem } from '../core/dramas/DramaItem';
import { Department } from './Department';

/** What the camera and the people do in a step. */
export class StepActions extends Department {
  playAction(): void {}

  /** The action "STORAGE": a branch is remembered on the device. */
  remember(_item: DramaItem): void {}

  showMemory(done: () => void): void {
    done();
  }
}
