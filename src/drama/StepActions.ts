import { Department } from './Department';

/** What the camera and the people do in a step. */
export class StepActions extends Department {
  playAction(): void {}

  showMemory(done: () => void): void {
    done();
  }
}
