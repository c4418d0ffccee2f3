import type { Texture } from 'pixi.js';
import { loader } from './Loader';
import { Animated } from './Animated';
import { Picture } from './Picture';
import { isSeen } from './redraw';
import { textures, type TextureUser } from './textures';

/** The picture paths of an animation; undefined while the file that lists them is loading. */
interface Sequence {
  frames: readonly string[] | undefined;
}

/** The content of an animation file, unless it is a plain list of frames. With `atlas`, the frames are all pictures of that atlas. */
interface AnimationFile {
  interval?: number;
  frames?: readonly string[];
  atlas?: string;
}

/** How many of the next frames are downloaded in advance, and how many of these are decoded. */
const BROUGHT = 20;
const UNPACKED = 6;
/** Above this size the frames of an animation are not kept decoded between two rounds. */
const MOST_BYTES = 32 * 1024 * 1024;

const cache = new Map<string, Sequence>();
let count = 0;

/**
 * Plays a sequence of pictures. When a frame is missing or late, the previous one stays visible, so the animation always ends in time.
 * Event: `complete` at the end of each round, also in a loop.
 */
export class FrameAnimation extends Animated implements TextureUser {
  /** Forgets the frame list stored under a name. The pictures are released separately, by their paths. */
  static clearCache(name: string): void {
    cache.delete(name);
  }

  /** Milliseconds per frame. */
  interval = 50;
  private readonly own = `animation ${count++}`;
  private readonly art: Picture;
  private readonly held = new Set<string>();
  private readonly brought = new Set<string>();
  private broughtOf: Sequence['frames'] = undefined;
  private sequence: Sequence = { frames: [] };
  private known: Sequence['frames'] = undefined;
  private texture: Texture | undefined = undefined;
  private drawn = '';
  private mIndex = 0;
  private loop = true;
  private waited = 0;

  constructor() {
    const art = new Picture();
    super(art);
    this.art = art;
    art.changesOften = true;
  }

  /** Sets the frames. With a `name` they are stored, so that other animations can play them by this name. */
  loadImages(frames: readonly string[], name = ''): this {
    return this.take({ frames }, name);
  }

  /** Uses all pictures of an atlas as frames, in the order of its file. */
  loadAtlas(path: string, name = ''): this {
    const sequence: Sequence = { frames: textures.membersOf(path) };
    if (!sequence.frames) loader.load(path, { group: this.homeGroup, done: () => (sequence.frames = textures.membersOf(path) ?? []) });
    return this.take(sequence, name);
  }

  /** Reads the frames, and the interval if there is one, from an animation file. */
  load(path: string, name = ''): this {
    const sequence: Sequence = { frames: undefined };
    const read = (): void => {
      const content = loader.getRes<AnimationFile | readonly string[]>(path) ?? [];
      const { interval, frames = [], atlas }: AnimationFile = 'length' in content ? { frames: content } : content;
      if (interval && this.sequence === sequence) this.interval = interval;
      sequence.frames = frames;
      if (atlas) loader.load(atlas, { group: this.homeGroup, done: () => (sequence.frames = textures.membersOf(atlas) ?? []) });
    };
    loader.load({ url: path, type: 'json' }, { group: this.homeGroup, done: read });
    return this.take(sequence, name);
  }

  /** Index of the current frame. */
  get index(): number {
    return this.mIndex;
  }

  /** Plays the animation's own frames, or those stored under a name. */
  play(start = 0, loop = true, name = ''): void {
    if (name) this.sequence = cache.get(name) ?? this.sequence;
    this.loop = loop;
    this.waited = 0;
    this.playing = true;
    this.goTo(start);
  }

  stop(): void {
    this.playing = false;
  }

  /** Stops and removes all frames. */
  clear(): void {
    this.stop();
    this.sequence = { frames: [] };
    this.draw('', undefined);
    this.goTo(0);
  }

  textureReady(path: string, texture: Texture | undefined): void {
    if (!texture || texture === this.texture || path !== this.sequence.frames?.[this.mIndex]) return;
    this.draw(path, texture);
    this.hold(); // frees the previous frame
  }

  protected override contentWidth(): number {
    return this.texture?.orig.width ?? 0;
  }
  protected override contentHeight(): number {
    return this.texture?.orig.height ?? 0;
  }

  protected override sized(): void {
    super.sized();
    this.paint();
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    this.hold();
  }

  protected override advance(ms: number): void {
    const { frames } = this.sequence;
    if (!frames) return;
    if (frames !== this.known) return this.goTo(this.mIndex); // the frames have just been loaded
    // An invisible loop pauses, unless somebody listens for `complete`.
    if (this.loop && !this.hasListener('complete') && !isSeen(this.display)) return;
    this.waited += ms;
    // The tolerance is for rounding errors, as in `Clock`.
    if (this.waited + 0.001 < this.interval) return;
    this.waited = Math.min(this.waited - this.interval, this.interval);
    if (this.mIndex + 1 < frames.length) return this.goTo(this.mIndex + 1);
    if (this.loop && frames.length) this.goTo(0);
    else this.stop();
    this.event('complete');
  }

  private take(sequence: Sequence, name: string): this {
    this.sequence = sequence;
    if (name) cache.set(name, sequence);
    this.goTo(0);
    return this;
  }

  private goTo(index: number): void {
    this.mIndex = index;
    this.known = this.sequence.frames;
    const path = this.sequence.frames?.[index];
    const texture = path === undefined ? undefined : textures.peek(path);
    if (path !== undefined && texture) this.draw(path, texture);
    this.hold();
  }

  private draw(path: string, texture: Texture | undefined): void {
    if (texture === this.texture) return;
    const { width, height } = this;
    this.drawn = path;
    this.texture = texture;
    if (this.width === width && this.height === height) this.paint();
    else this.contentResized();
    this.redraw();
  }

  private paint(): void {
    const { width, height } = this;
    this.art.draw(this.texture, { width, height });
  }

  /** The paths of the next frames, from the current one on. */
  private next(count: number): string[] {
    const { frames = [] } = this.sequence;
    const next = Array.from({ length: Math.min(count, frames.length) }, (_, i) => this.mIndex + i);
    return next.filter(index => index < frames.length || this.loop).map(index => frames[index % frames.length]!);
  }

  /** Registers as a user of the current and the next pictures, and frees the others. */
  private hold(): void {
    const next = this.displayed ? this.next(BROUGHT) : [];
    const wanted = new Set(next.slice(0, UNPACKED));
    if (this.displayed && this.drawn) wanted.add(this.drawn);
    for (const path of this.held) if (!wanted.has(path) && this.held.delete(path)) textures.leave(path, this, this.isThrough(path));
    this.bring(next);
    for (const path of wanted) {
      if (this.held.has(path)) continue;
      this.held.add(path);
      textures.use(path, this);
    }
  }

  /** Whether a frame may leave the memory before its next turn. */
  private isThrough(path: string): boolean {
    const { frames = [] } = this.sequence;
    const { width = 0, height = 0 } = this.texture?.orig ?? {};
    return frames.length * width * height * 4 > MOST_BYTES || !frames.includes(path);
  }

  /** Downloads the next frames, each only once. */
  private bring(next: readonly string[]): void {
    const frames = this.displayed ? this.sequence.frames : undefined;
    if (frames !== this.broughtOf) {
      for (const path of this.brought) loader.clearRes(textures.fileOf(path), this.own); // also those that are decoded already
      this.brought.clear();
    }
    this.broughtOf = frames;
    const news = next.filter(path => !this.brought.has(path) && !textures.peek(path));
    for (const path of news) this.brought.add(path);
    if (news.length) loader.load(news, { packed: true, group: this.own });
  }
}
