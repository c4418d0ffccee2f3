import type { Texture } from 'pixi.js';
import { loader } from './Loader';
import { Moving } from './Moving';
import { Picture } from './Picture';
import { isSeen } from './redraw';
import { textures, type TextureUser } from './textures';

/** The frames of an animation, by the paths of their pictures; undefined while the file that names them is on its way. */
interface Sequence {
  frames: readonly string[] | undefined;
}

/** What an animation file holds, if not a bare list of frames. It may also name an atlas, whose pictures are the frames. */
interface AnimationFile {
  interval?: number;
  frames?: readonly string[];
  atlas?: string;
}

/** So many frames are brought here before their turn, packed as they come, and so many of them are unpacked. */
const BROUGHT = 20;
const UNPACKED = 6;
/** The frames of a longer sequence are unpacked anew in each round: all at once they would take hundreds of megabytes. */
const MOST_BYTES = 32 * 1024 * 1024;

const cache = new Map<string, Sequence>();
let count = 0;

/**
 * Shows pictures one after the other. A frame that is late or missing leaves the one before it on show, so a run always ends in time.
 * Events: `complete` at the end of each run, also between two rounds of a loop.
 */
export class FrameAnimation extends Moving implements TextureUser {
  /** Drops the list of frames that was loaded under a name. Their pictures are released by their paths, as all pictures. */
  static clearCache(name: string): void {
    cache.delete(name);
  }

  /** Milliseconds a frame. */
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
    art.restless = true;
  }

  /** Takes these pictures as its frames. Under a name other animations can play them too. */
  loadImages(frames: readonly string[], name = ''): this {
    return this.take({ frames }, name);
  }

  /** Takes all pictures of an atlas, in the order of its file. */
  loadAtlas(path: string, name = ''): this {
    const sequence: Sequence = { frames: textures.membersOf(path) };
    if (!sequence.frames) loader.load(path, { group: this.homeGroup, done: () => (sequence.frames = textures.membersOf(path) ?? []) });
    return this.take(sequence, name);
  }

  /** Takes the frames, and the interval if there is one, from an animation file. */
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

  /** Which frame shows. */
  get index(): number {
    return this.mIndex;
  }

  /** Plays its own frames, or those that were loaded under a name. */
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

  /** Without frames and blank, as new. */
  clear(): void {
    this.stop();
    this.sequence = { frames: [] };
    this.draw('', undefined);
    this.goTo(0);
  }

  textureReady(path: string, texture: Texture | undefined): void {
    if (!texture || texture === this.texture || path !== this.sequence.frames?.[this.mIndex]) return;
    this.draw(path, texture);
    this.hold(); // the one before may go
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
    if (frames !== this.known) return this.goTo(this.mIndex); // they have come just now
    // A loop that nobody sees rests and brings no frames, unless somebody waits for the end of a round.
    if (this.loop && !this.hasListener('complete') && !isSeen(this.display)) return;
    this.waited += ms;
    // A thousandth of patience, as the clock has it: six steps are a tenth of a second only nearly.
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

  /** The frames from this one on, in the order of their turns. */
  private next(count: number): string[] {
    const { frames = [] } = this.sequence;
    const next = Array.from({ length: Math.min(count, frames.length) }, (_, i) => this.mIndex + i);
    return next.filter(index => index < frames.length || this.loop).map(index => frames[index % frames.length]!);
  }

  /** Counts as a user of what shows and of what shows soon. */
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

  /** A frame that need not stay until its next turn. */
  private isThrough(path: string): boolean {
    const { frames = [] } = this.sequence;
    const { width = 0, height = 0 } = this.texture?.orig ?? {};
    return frames.length * width * height * 4 > MOST_BYTES || !frames.includes(path);
  }

  /** Each frame is asked for once, however often it shows. */
  private bring(next: readonly string[]): void {
    const frames = this.displayed ? this.sequence.frames : undefined;
    if (frames !== this.broughtOf) {
      for (const path of this.brought) loader.clearRes(path, this.own); // unpacked ones too
      this.brought.clear();
    }
    this.broughtOf = frames;
    const news = next.filter(path => !this.brought.has(path) && !textures.peek(path));
    for (const path of news) this.brought.add(path);
    if (news.length) loader.load(news, { packed: true, group: this.own });
  }
}
