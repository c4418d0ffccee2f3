import {
  PixiFactory,
  type AnimationState,
  type PixiArmatureDisplay,
  type PixiTextureAtlasData,
  type PixiTextureData,
} from 'pixi-dragonbones-runtime';
import { Texture, TextureSource, type Container } from 'pixi.js';
import { clock } from './Clock';
import { FadesAsOne } from './FadesAsOne';
import { Moving } from './Moving';
import { isSeen, picture } from './redraw';
import { textures, type TextureUser } from './textures';

/** A ".sk" file: the bones and their animations, and where each part lies in the picture. */
interface FigureFile {
  ske: { armature: { name: string }[] };
  tex: { width?: number; height?: number };
}

// Our clock steps the figures; the runtime's own one never runs.
const factory = PixiFactory.newInstance(false);
let count = 0;

/** Seconds in which a figure moves from one animation into another, so that no arm jumps. */
const CHANGE = 0.2;

/** The runtime lets go of what is out of use only in its own steps, so it gets one without time. */
const tidy = (): void => factory.dragonBones.advanceTime(0);

/**
 * What all figures of one file share: the parsed data and the picture. The picture counts as shown while one of the figures is on
 * the stage; a released one comes back with the next figure.
 */
export class Templet implements TextureUser {
  /** The names of the animations, in the order of the file. */
  readonly animations: readonly string[];
  private readonly key = `figure${count++}`;
  private readonly armature: string;
  private readonly parts: Texture[];
  private readonly figures = new Set<Armature>();
  private shown = false;
  private gone: (() => void) | undefined = undefined;

  /** `data` are the bytes of a ".sk" file, `skin` is the path of the picture beside it. Throws when the data can't be read. */
  constructor(
    data: ArrayBuffer,
    readonly skin: string,
  ) {
    const { ske, tex } = JSON.parse(new TextDecoder().decode(data)) as FigureFile;
    const parsed = factory.parseDragonBonesData(ske, this.key);
    this.armature = ske.armature[0]!.name;
    this.animations = parsed!.getArmature(this.armature)!.animationNames.slice();
    const { width = 1, height = 1 } = tex;
    // Blank until the first figure shows, but with the picture's measures: the parts need their sizes.
    const blank = new Texture({ source: new TextureSource({ width, height }) });
    const atlas = factory.parseTextureAtlasData(tex, blank, this.key) as PixiTextureAtlasData;
    this.parts = Object.values(atlas.textures).map(part => (part as PixiTextureData).renderTexture!);
    for (const part of this.parts) part.dynamic = true;
  }

  /** For the figures only. */
  build(figure: Armature): PixiArmatureDisplay {
    this.figures.add(figure);
    return factory.buildArmature(this.armature, this.key)!.display as PixiArmatureDisplay;
  }

  /** For the figures only: one came onto the stage, left it or is gone. */
  count(): void {
    for (const figure of this.figures) if (figure.destroyed) this.figures.delete(figure);
    const shown = [...this.figures].some(figure => figure.displayed);
    if (shown === this.shown) return;
    this.shown = shown;
    if (shown) textures.use(this.skin, this);
    else textures.leave(this.skin, this);
    if (this.gone) clock.callLater(this, this.goUnseen);
  }

  /** It goes at the end of a step in which none of its figures is on the stage, and says so. */
  release(gone: () => void): void {
    this.gone = gone;
    clock.callLater(this, this.goUnseen);
  }

  /** Somebody wants it again. */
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
    picture.changed = true;
  }

  /** No new figure can be built. Those that somebody still has are his: they move as before, and their picture comes back by itself. */
  destroy(): void {
    const isUnused = !this.figures.size;
    factory.removeDragonBonesData(this.key, isUnused);
    factory.removeTextureAtlasData(this.key, isUnused);
    tidy();
  }
}

/** All figures share the textures of their parts, and a texture that can change keeps every sprite that has shown it until it shows another. */
function undress(figure: Container): void {
  for (const part of figure.children) {
    if ('texture' in part) part.texture = Texture.EMPTY;
    undress(part);
  }
}

export interface PlayOptions {
  /** False: an animation that plays already just goes on. */
  force?: boolean;
  /** Milliseconds from which and up to which it plays; 0 is the animation's own end. */
  start?: number;
  end?: number;
}

/**
 * A figure of bones. Events: `stopped` when an animation that does not loop has reached its end, not when somebody stops it.
 */
export class Armature extends Moving {
  private readonly figure: PixiArmatureDisplay;
  private state: AnimationState | null = null;
  private underWay = false;
  private mPaused = false;

  constructor(readonly templet: Templet) {
    super();
    this.figure = templet.build(this);
    this.display.addChild(new FadesAsOne()).addChild(this.figure);
  }

  get animations(): readonly string[] {
    return this.templet.animations;
  }

  /** The name of the animation that plays or has played last; empty before the first. */
  get animation(): string {
    return this.state?.name ?? '';
  }

  /** Where the animation stands, in milliseconds. As the start of another animation it keeps the motion going. */
  get playTime(): number {
    return (this.state?.currentTime ?? 0) * 1000;
  }

  /** 1 is as it was drawn, 2 twice as fast. */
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

  /** What the figure covers in its present pose, in its own coordinates: it stands at (0, 0). */
  get bounds(): { x: number; y: number; width: number; height: number } {
    const { x, y, width, height } = this.figure.getLocalBounds();
    return { x, y, width, height };
  }

  /** Plays an animation by its name or by its place in the list. A name that the figure lacks changes nothing. */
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

  /** Stands still in its pose until the next `play`. */
  stop(): void {
    this.underWay = this.playing = false;
  }

  override destroy(): void {
    if (this.destroyed) return;
    undress(this.figure);
    super.destroy();
    this.templet.count();
    tidy();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    this.templet.count();
  }

  protected override advance(ms: number): void {
    // An endless motion that nobody sees rests, and goes on from there. One with an end may have somebody who waits for it.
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
