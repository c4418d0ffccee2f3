import { Department } from './Department';

/** The weather of the scene. */
export class StepWeather extends Department {
  playWeather(): void {}

  /** The weather of the last step, or all of it at the end of a branch, goes with the scene. */
  endScene(): void {}
}
