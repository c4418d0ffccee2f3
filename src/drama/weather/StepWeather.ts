import { endsScene, type DramaItem } from '../../core/dramas/DramaItem';
import { Department, type Passed } from '../Department';
import { DramaWeather } from './DramaWeather';

/** The weather of the scene. */
export class StepWeather extends Department {
  protected readonly weatherClass = new DramaWeather(this.chapter.box_weather, this.chapter.sceneBg);

  override clear(): void {
    this.weatherClass.clear();
  }

  override land({ all }: Passed): void {
    for (const step of all) {
      const { weather = '' } = step;
      if (!weather.startsWith('FLASH')) this.playWeather({ weather });
      if (endsScene(step)) this.weatherClass.endScene(weather, false);
    }
  }

  playWeather({ weather, weatherWaitTime }: Pick<DramaItem, 'weather' | 'weatherWaitTime'> = this.chapter.item ?? {}): void {
    this.weatherClass.begin(weather, weatherWaitTime);
    if (weather === 'STOP_RAIN') this.weatherClass.rain.stopRain(weatherWaitTime);
    if (weather === 'STOP_FOG') this.weatherClass.fog.stopFog();
  }

  /** The weather of the last step, or all of it at the end of a branch, goes with the scene. */
  endScene(): void {
    this.weatherClass.endScene(this.chapter.item?.weather, this.chapter.isAtEnd);
  }
}
