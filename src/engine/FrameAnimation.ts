import type { Texture } from 'pixi.js';
import { loader } from './Loader';
import { Moving } from './Moving';
import { Picture } from './Picture';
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

/** So many frames are asked for before their turn. Those that are through may leave the memory, however long the sequence is. */
const AHEAD = 20;

const cache = new Map<string, Sequence>();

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
  /** The resource group of pictures and files that nobody has asked for before. */
  group = '';
  private readonly art: Picture;
  private readonly held = new Set<string>();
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
    if (!sequence.frames) loader.load(path, { group: this.group, done: () => (sequence.frames = textures.membersOf(path) ?? []) });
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
      if (atlas) loader.load(atlas, { group: this.group, done: () => (sequence.frames = textures.membersOf(atlas) ?? []) });
    };
    loader.load({ url: path, type: 'json' }, { group: this.group, done: read });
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
    if (texture && path === this.sequence.frames?.[this.mIndex]) this.draw(path, texture);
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

  /** Counts as a user of what shows and of what shows soon. */
  private hold(): void {
    const frames = this.sequence.frames ?? [];
    const wanted = new Set<string>();
    if (this.displayed) {
      if (this.drawn) wanted.add(this.drawn);
      for (let i = 0; i < Math.min(AHEAD, frames.length); i++) {
        const next = this.mIndex + i;
        if (next < frames.length || this.loop) wanted.add(frames[next % frames.length]!);
      }
    }
    for (const path of this.held) if (!wanted.has(path) && this.held.delete(path)) textures.leave(path, this);
    for (const path of wanted) {
      if (this.held.has(path)) continue;
      this.held.add(path);
      textures.use(path, this, this.group);
    }
  }
}
