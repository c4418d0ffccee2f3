import {
  PixiFactory,
  type AnimationState,
  type PixiArmatureDisplay,
  type PixiTextureAtlasData,
  type PixiTextureData,
} from 'pixi-dragonbones-runtime';
import { Texture, TextureSource, type Container } from 'pixi.js';
import { clock } from './Clock';
import { FadeGroup } from './FadeGroup';
import { Animated } from './Animated';
import { isSeen, frameState } from './redraw';
import { textures, type TextureUser } from './textures';

/** A ".sk" file: bones, animations, and the place of each part in the picture. */
interface FigureFile {
  ske: { armature: { name: string }[] };
  tex: { width?: number; height?: number };
}

// The game's clock steps the figures, so the runtime's own ticker is off.
const factory = PixiFactory.newInstance(false);
let count = 0;

/** Seconds of the transition between two animations. */
const CHANGE = 0.2;

/** Lets the runtime free its unused objects, which it does only when its clock advances. */
const tidy = (): void => factory.dragonBones.advanceTime(0);

/**
 * What all figures of one file share: the parsed data and the picture. The picture can be released while no figure is on the stage, and is
 * loaded again for the next one.
 */
export class Templet implements TextureUser {
  /** Names of the animations, in the order of the file. */
  readonly animations: readonly string[];
  private readonly key = `figure${count++}`;
  private readonly armature: string;
  private readonly parts: Texture[];
  private readonly figures = new Set<Armature>();
  private shown = false;
  private gone: (() => void) | undefined = undefined;

  /** `data` is the content of a ".sk" file, `skin` the path of its picture. Throws when the data can't be read. */
  constructor(
    data: ArrayBuffer,
    readonly skin: string,
  ) {
    const { ske, tex } = JSON.parse(new TextDecoder().decode(data)) as FigureFile;
    const parsed = factory.parseDragonBonesData(ske, this.key);
    this.armature = ske.armature[0]!.name;
    this.animations = parsed!.getArmature(this.armature)!.animationNames.slice();
    const { width = 1, height = 1 } = tex;
    // An empty texture of the picture's size, as the parts need their sizes before the picture is loaded.
    const blank = new Texture({ source: new TextureSource({ width, height }) });
    const atlas = factory.parseTextureAtlasData(tex, blank, this.key) as PixiTextureAtlasData;
    this.parts = Object.values(atlas.textures).map(part => (part as PixiTextureData).renderTexture!);
    for (const part of this.parts) part.dynamic = true;
  }

  /** Creates the renderer's object for a figure. Called by `Armature`. */
  build(figure: Armature): PixiArmatureDisplay {
    this.figures.add(figure);
    return factory.buildArmature(this.armature, this.key)!.display as PixiArmatureDisplay;
  }

  /** Loads the picture while any figure of the file is on the stage, and frees it otherwise. Called by `Armature`. */
  count(): void {
    for (const figure of this.figures) if (figure.destroyed) this.figures.delete(figure);
    const shown = [...this.figures].some(figure => figure.displayed);
    if (shown === this.shown) return;
    this.shown = shown;
    if (shown) textures.use(this.skin, this);
    else textures.leave(this.skin, this);
    if (this.gone) clock.callLater(this, this.goUnseen);
  }

  /** Destroys the parsed data as soon as no figure that uses it is on the stage, then calls `gone`. */
  release(gone: () => void): void {
    this.gone = gone;
    clock.callLater(this, this.goUnseen);
  }

  /** Cancels a `release` that still waits for figures to leave the stage. */
  keep(): void {
    this.gone = undefined;
  }

  private goUnseen(): void {
    const { gone } = this;
    if (this.shown || !gone) return;
    this.gone = undefined;
    this.destroy();
    gone();
  }

  textureReady(_path: string, texture: Texture | undefined): void {
    if (!texture) return;
    for (const part of this.parts) {
      part.source = texture.source;
      part.update();
    }
    frameState.changed = true;
  }

  /** Releases the parsed data, so that no new figure can be built. Existing figures go on, and load their picture again when they show. */
  destroy(): void {
    const isUnused = !this.figures.size;
    factory.removeDragonBonesData(this.key, isUnused);
    factory.removeTextureAtlasData(this.key, isUnused);
    tidy();
  }
}

/** Removes the textures from a figure's sprites. A texture that can change would otherwise keep a reference to each sprite. */
function removeTextures(figure: Container): void {
  for (const part of figure.children) {
    if ('texture' in part) part.texture = Texture.EMPTY;
    removeTextures(part);
  }
}

export interface PlayOptions {
  /** Whether an animation that is already playing starts again; by default it does. */
  force?: boolean;
  /** The part of the animation to play, in milliseconds. An `end` of 0 stands for the end of the animation. */
  start?: number;
  end?: number;
}

/** An animated figure with bones. Event: `stopped` when an animation without loop has ended; not after `stop()`. */
export class Armature extends Animated {
  private readonly figure: PixiArmatureDisplay;
  private state: AnimationState | null = null;
  private underWay = false;
  private mPaused = false;

  constructor(readonly templet: Templet) {
    super();
    this.figure = templet.build(this);
    this.display.addChild(new FadeGroup()).addChild(this.figure);
  }

  get animations(): readonly string[] {
    return this.templet.animations;
  }

  /** The name of the current or last animation, empty before the first. */
  get animation(): string {
    return this.state?.name ?? '';
  }

  /** The position in the animation, in milliseconds. Pass it as `start` to continue the movement in another animation. */
  get playTime(): number {
    return (this.state?.currentTime ?? 0) * 1000;
  }

  /** Speed of the animation; 1 is normal, 2 twice as fast. */
  get playbackRate(): number {
    return this.figure.animation.timeScale;
  }
  set playbackRate(rate: number) {
    this.figure.animation.timeScale = rate;
  }

  get paused(): boolean {
    return this.mPaused;
  }
  set paused(paused: boolean) {
    this.mPaused = paused;
    this.playing = this.underWay && !paused;
  }

  /** The rectangle that the figure covers in its current pose, in its own coordinates. */
  get bounds(): { x: number; y: number; width: number; height: number } {
    const { x, y, width, height } = this.figure.getLocalBounds();
    return { x, y, width, height };
  }

  /** Plays an animation by its name or index. An unknown name is ignored. */
  play(animation: string | number, loop = true, { force = true, start = 0, end = 0 }: PlayOptions = {}): void {
    const name = typeof animation === 'number' ? this.animations[animation] : animation;
    if (name === undefined || !this.animations.includes(name)) return;
    if (!force && this.underWay && name === this.animation) return;
    const config = this.figure.animation.animationConfig;
    config.animation = name;
    config.playTimes = loop ? 0 : 1;
    config.fadeInTime = this.displayed && name !== this.animation ? CHANGE : 0;
    config.pauseFadeIn = false;
    const from = Math.max(0, start);
    config.position = from / 1000;
    if (end > from) config.duration = (end - from) / 1000;
    this.state = this.figure.animation.playConfig(config);
    this.underWay = true;
    this.paused = false;
    this.pose(0);
  }

  /** Stops the animation and keeps the pose. */
  stop(): void {
    this.underWay = this.playing = false;
  }

  override destroy(): void {
    if (this.destroyed) return;
    removeTextures(this.figure);
    super.destroy();
    this.templet.count();
    tidy();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    this.templet.count();
  }

  protected override advance(ms: number): void {
    // A looping animation pauses while it is not visible. An animation without loop plays on, as its `stopped` event may be awaited.
    if (this.state?.playTimes === 0 && !isSeen(this.display)) return;
    this.pose(ms);
    if (!this.state?.isCompleted) return;
    this.stop();
    this.event('stopped');
  }

  private pose(ms: number): void {
    this.figure.armature.advanceTime(ms / 1000);
    tidy();
    this.redraw();
  }
}
