import { Department } from './Department';

/** The weather of the scene. */
export class StepWeather extends Department {
  playWeather(): void {}
}
