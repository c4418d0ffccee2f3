import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Sprite } from '../../engine/Sprite';
import { Tween } from '../../engine/Tween';
import { Fog } from './Fog';
import { drifts, Fragments } from './Fragments';
import { Rain } from './Rain';
import { HEIGHT, layerOver, WIDTH } from './sky';

/** The weather over a scene: lightning, rain, fog and floating petals. It lasts until a step or the end of the scene stops it. */
export class DramaWeather {
  readonly rain: Rain;
  readonly fog = new Fog();
  private fragBg: Node | undefined = undefined;
  /** Flashes, and layers that are fading out. */
  private readonly passing = new Set<Node>();

  constructor(
    private readonly baseView: Node,
    /** The background below the fog. */
    private readonly scene: Node,
  ) {
    this.rain = new Rain(baseView);
  }

  /** Starts the weather of a step. The callers stop it, as dramas and the prologue do that at different times. */
  begin(weather: string | undefined, wait = 0): void {
    if (weather === 'FLASH') this.showFlash(wait);
    else if (weather === 'FLASH_PIC') this.showFlashPic(wait);
    else if (weather === 'RAIN') this.rain.showRain();
    else if (weather === 'FOG') this.fog.showFog(this.scene);
    else if (weather === 'FRAG') this.showFrag();
  }

  /** Stops weather at the end of a scene: that of the last step, or all of it at the end of a branch. */
  endScene(weather: string | undefined, isAtEnd: boolean): void {
    if (isAtEnd || weather?.endsWith('FOG')) this.fog.stopFog();
    if (isAtEnd || weather?.endsWith('RAIN')) this.rain.stopRain();
    if (weather === 'STOP_FRAG') this.stopFrag();
  }

  /** Removes all weather at once. */
  clear(): void {
    this.rain.stopRain();
    this.fog.end();
    this.fragBg?.destroy();
    this.fragBg = undefined;
    for (const node of this.passing) node.destroy();
    this.passing.clear();
  }

  showFlash(wait: number): void {
    this.flash(new Sprite().drawRect([0, 0, WIDTH, HEIGHT], '#ffffff'), { wait, alpha: 0.6, stay: 0, fade: 800 });
  }

  showFlashPic(wait: number): void {
    const picture = Object.assign(new Image('res/weather/flash.jpg'), { pivotX: 167, x: WIDTH / 2 });
    this.flash(picture, { wait, alpha: 0.5, stay: 300, fade: 200 });
  }

  private flash(light: Image, { wait, alpha, stay, fade }: { wait: number; alpha: number; stay: number; fade: number }): void {
    const layer = Object.assign(layerOver(this.baseView), { alpha: 0, zOrder: 1 });
    layer.addChild(light);
    const over = this.passes(layer);
    const goOut = () => Tween.to(layer, { alpha: 0 }, fade, { delay: stay, done: over });
    const strike = () => Tween.to(layer, { alpha }, 200, { ease: 'strongIn', delay: wait, done: goOut });
    if (light.skin && !light.texture) light.on('loaded', this, strike);
    else strike();
  }

  /** Registers a node that will disappear soon. The returned function destroys it. */
  private passes(node: Node): () => void {
    this.passing.add(node);
    return () => {
      this.passing.delete(node);
      node.destroy();
    };
  }

  showFrag(): void {
    this.fragBg ??= new Fragments(layerOver(this.baseView), drifts.air).layer;
  }

  /** Lets the petals fall out of the picture. */
  stopFrag(): void {
    const { fragBg } = this;
    this.fragBg = undefined;
    if (fragBg) Tween.to(fragBg, { y: 2000 }, 1000, { done: this.passes(fragBg) });
  }
}
