import { StepWeather } from '../weather/StepWeather';

/** Here the weather ends with its scene, not with a step. */
export class PrefaceWeather extends StepWeather {
  override playWeather(): void {
    const { weather, weatherWaitTime } = this.chapter.item!;
    this.weatherClass.begin(weather, weatherWaitTime);
  }
}
