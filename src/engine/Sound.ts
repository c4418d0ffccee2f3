import { Channel, type PlayOptions } from './Channel';
import { Clip } from './Clip';
import { loader } from './Loader';

/**
 * Plays sounds by path: one music, and any number of effects and voices. Music that a browser holds back begins with the
 * player's first tap.
 */
class Sound {
  /** Off during a call, which goes on while the player looks at something else. */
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

  /** Stops the music that plays. It is endless unless `loops` says something else. */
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

  /** An effect or a voice; it plays once unless `loops` says something else. */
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

  /** Stops whatever plays from this file. */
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

  /** Nothing is heard at all. */
  get muted(): boolean {
    return this.mMuted;
  }
  set muted(muted: boolean) {
    this.mMuted = muted;
    Clip.mute(muted);
  }

  /** Of all effects, those to come too. */
  get effectVolume(): number {
    return this.mEffectVolume;
  }
  set effectVolume(volume: number) {
    this.mEffectVolume = volume;
    for (const effect of this.effects) effect.follow(volume);
  }

  /** Of the effects that play from this file now; without a path of all that play, but not of those to come. */
  setVolumeOf(path: string | undefined, volume: number): void {
    for (const effect of this.effects) if (path === undefined || effect.path === path) effect.follow(volume);
  }

  /** Takes a file from the memory; what plays from it plays on to its end. */
  release(path: string): void {
    loader.clearRes(path);
  }

  /** How many sounds play or are paused, for the leak check of the benchmark. */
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
    if (!path || loader.getRes(path)) begin();
    else loader.load({ url: path, type: 'sound' }, { done: begin });
  }

  /** Nobody looks at the page, so it is silent. */
  private get rests(): boolean {
    return this.pausesWhenHidden && typeof document !== 'undefined' && document.hidden;
  }
}

export const sound = new Sound();
