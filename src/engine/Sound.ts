import { Channel, type PlayOptions } from './Channel';
import { Clip } from './Clip';
import { wallClock } from './Clock';
import { files } from './files';
import { loader } from './Loader';

/** Milliseconds until music is requested again whose file has not arrived on a broken line. */
const PAUSE = 3000;

/**
 * Plays sounds by path: one music at a time, and any number of effects and voices. Music that the browser blocks starts with the player's
 * first tap.
 */
class Sound {
  /** Whether sounds pause while the page is hidden. Off during a phone call, which continues in the background. */
  pausesWhenHidden = true;
  private music: Channel | undefined = undefined;
  private readonly effects = new Set<Channel>();
  private mMusicVolume = 1;
  private mEffectVolume = 1;
  private mMuted = false;

  constructor() {
    Clip.onAudible = () => {
      for (const channel of this.channels) channel.becomeAudible();
    };
    if (typeof document !== 'undefined')
      document.addEventListener('visibilitychange', () => {
        for (const channel of this.channels) channel.hold(this.rests);
      });
  }

  /** Plays a music and stops the previous one. It repeats endlessly unless `loops` is set. */
  playMusic(path: string, options: PlayOptions = {}): Channel {
    this.stopMusic();
    const left = (channel: Channel) => {
      if (this.music === channel) this.music = undefined;
      if (options.passing) this.release(path);
    };
    const music = (this.music = new Channel(path, this.mMusicVolume, { ...options, left }));
    this.start(music);
    return music;
  }

  /** Plays an effect or a voice, once unless `loops` is set. */
  playEffect(path: string, options: PlayOptions = {}): Channel {
    const left = (channel: Channel) => {
      this.effects.delete(channel);
      if (options.passing) this.release(path);
    };
    const effect = new Channel(path, this.mEffectVolume, { loops: 1, ...options, left });
    this.effects.add(effect);
    this.start(effect);
    return effect;
  }

  stopMusic(): void {
    this.music?.stop();
  }

  stopEffects(): void {
    for (const effect of this.effects) effect.stop();
  }

  stopAll(): void {
    this.stopMusic();
    this.stopEffects();
  }

  /** Stops all sounds of a file. */
  stop(path: string): void {
    for (const channel of this.channels) if (channel.path === path) channel.stop();
  }

  get musicVolume(): number {
    return this.mMusicVolume;
  }
  set musicVolume(volume: number) {
    this.mMusicVolume = volume;
    this.music?.follow(volume);
  }

  /** Whether all sound is off. */
  get muted(): boolean {
    return this.mMuted;
  }
  set muted(muted: boolean) {
    this.mMuted = muted;
    Clip.mute(muted);
  }

  /** Volume of all effects, also of later ones. */
  get effectVolume(): number {
    return this.mEffectVolume;
  }
  set effectVolume(volume: number) {
    this.mEffectVolume = volume;
    for (const effect of this.effects) effect.follow(volume);
  }

  /** Sets the volume of the effects of a file that are playing now; without a path, of all that are playing. */
  setVolumeOf(path: string | undefined, volume: number): void {
    for (const effect of this.effects) if (path === undefined || effect.path === path) effect.follow(volume);
  }

  /** Releases a file. Sounds that are playing it continue to the end. */
  release(path: string): void {
    loader.clearRes(path);
  }

  /** Number of sounds that are playing or paused, for the benchmark's leak check. */
  get count(): number {
    return this.channels.length;
  }

  private get channels(): Channel[] {
    return this.music ? [this.music, ...this.effects] : [...this.effects];
  }

  private start(channel: Channel): void {
    const { path } = channel;
    channel.hold(this.rests);
    const begin = () => channel.begin(loader.getRes<Clip>(path));
    // Music is worth waiting for: after a short break of the line, the place would otherwise stay silent until the player leaves it. The
    // loader's `insist` would also wait for a file that the server refuses.
    const waits = () => channel.isEndless && !channel.isOver && files.isLost && !loader.getRes(path);
    const tried = () => (waits() ? wallClock.once(PAUSE, channel, load) : begin());
    const load = () => loader.load({ url: path, type: 'sound' }, { done: tried });
    if (!path || loader.getRes(path)) begin();
    else load();
  }

  /** Whether sounds are paused because the page is hidden. */
  private get rests(): boolean {
    return this.pausesWhenHidden && typeof document !== 'undefined' && document.hidden;
  }
}

export const sound = new Sound();
