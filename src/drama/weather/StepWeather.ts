import { Department } from '../Department';
import { DramaWeather } from './DramaWeather';

/** The weather of the scene. */
export class StepWeather extends Department {
  protected readonly weatherClass = new DramaWeather(this.chapter.box_weather, this.chapter.sceneBg);

  override clear(): void {
    this.weatherClass.clear();
  }

  playWeather(): void {
    const { weather, weatherWaitTime } = this.chapter.item ?? {};
    this.weatherClass.begin(weather, weatherWaitTime);
    if (weather === 'STOP_RAIN') this.weatherClass.rain.stopRain(weatherWaitTime);
    if (weather === 'STOP_FOG') this.weatherClass.fog.stopFog();
  }

  /** The weather of the last step, or all of it at the end of a branch, goes with the scene. */
  endScene(): void {
    this.weatherClass.endScene(this.chapter.item?.weather, this.chapter.isAtEnd);
  }
}
