import { StepWeather } from '../weather/StepWeather';

/** In the prologue the weather ends with the scene, not with a step. */
export class PrefaceWeather extends StepWeather {
  override playWeather(): void {
    const { weather, weatherWaitTime } = this.chapter.item!;
    this.weatherClass.begin(weather, weatherWaitTime);
  }
}
