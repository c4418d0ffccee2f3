import { endsScene, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaPart, type SkippedSteps } from '../DramaPart';
import { DramaWeather } from './DramaWeather';

/** The weather of a drama. */
export class StepWeather extends DramaPart {
  protected readonly weatherClass = new DramaWeather(this.chapter.box_weather, this.chapter.sceneBg);

  override clear(): void {
    this.weatherClass.clear();
  }

  override catchUp({ all }: SkippedSteps): void {
    for (const step of all) {
      const { weather = '' } = step;
      if (!weather.startsWith('FLASH')) this.playWeather({ weather });
      if (endsScene(step)) this.weatherClass.endScene(weather, false);
    }
  }

  /** Called when the old scene fades out. */
  changeScene(): void {
    this.weatherClass.fog.changeScene(this.chapter.sceneBg);
  }

  playWeather({ weather, weatherWaitTime }: Pick<DramaItem, 'weather' | 'weatherWaitTime'> = this.chapter.item ?? {}): void {
    this.weatherClass.begin(weather, weatherWaitTime);
    if (weather === 'STOP_RAIN') this.weatherClass.rain.stopRain(weatherWaitTime);
    if (weather === 'STOP_FOG') this.weatherClass.fog.stopFog();
  }

  /** Stops the weather of the last step with its scene, or all weather at the end of a branch. */
  endScene(): void {
    this.weatherClass.endScene(this.chapter.item?.weather, this.chapter.isAtEnd);
  }
}
