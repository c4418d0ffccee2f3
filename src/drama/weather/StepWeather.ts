import { endsScene, type DramaItem } from '../../core/dramas/DramaItem';
import { DramaPart, type SkippedSteps } from '../DramaPart';
import { DramaWeather } from './DramaWeather';

/** The weather of a drama. */
export class StepWeather extends DramaPart {
  protected readonly weatherClass = new DramaWeather(this.chapter.box_weather, this.chapter.sceneBg);
  /** The step at which the last skip has ended. */
  private skippedTo: DramaItem | undefined = undefined;

  override clear(): void {
    this.weatherClass.clear();
    this.skippedTo = undefined;
  }

  override catchUp({ all }: SkippedSteps, step: DramaItem): void {
    this.skippedTo = step;
    for (const passed of all) {
      const { weather = '' } = passed;
      if (!weather.startsWith('FLASH')) this.playWeather({ weather });
      if (endsScene(passed)) this.weatherClass.endScene(weather, false);
    }
  }

  /** Called when the old scene fades out. After a skip the fog fades out, too. Otherwise only the steps start and stop fog. */
  changeScene(): void {
    if (this.skippedTo === this.chapter.item) this.weatherClass.fog.changeScene(this.chapter.sceneBg);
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
