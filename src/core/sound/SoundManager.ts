import type { Channel, PlayOptions } from '../../engine/Channel';
import { clock } from '../../engine/Clock';
import { sound } from '../../engine/Sound';
import { CommonParams } from '../CommonParams';
import { MathUtil } from '../util/MathUtil';
import { SoundTable } from './SoundTable';

const FIGHT = 'res/sound/delegate/fight_bg.mp3';
const CARD = 'res/sound/draw_card/choukabeijing.mp3';

/** Fields of `CommonParams` that hold the music channel of each place. */
type Place = 'loginSound' | 'mainSound' | 'fightSound' | 'cardSound' | 'haoganSound';

/** Ids of the effects that a fade applies to; undefined for all effects. */
type Ids = readonly string[] | undefined;

interface EffectFade {
  /** The function that runs in each frame. */
  step: () => void;
  ids: Ids;
  done: (() => void) | undefined;
}

let m_nMusicVolume = CommonParams.setMaxMusicVolume;
let m_nSoundVolume = CommonParams.setMaxSoundVolume;
let m_musicID = '';
/** The running fade of effects. */
let effectFade: EffectFade | undefined;
let m_nInitSoundVolume = 1;

/** The volume after one frame of a fade. It is cut to three decimals, so fading in is slower than the numbers say. */
const moved = (volume: number, by: number, most: number): number => Math.min(most, Math.max(0, MathUtil.exactCount(volume + by, 3)));

const runningFade = (): EffectFade | undefined => (effectFade && clock.has(SoundManager, effectFade.step) ? effectFade : undefined);

/**
 * Starts a fade of effects. A running fade with another direction or other sounds ends first, with its `done`, which may stop looping sounds.
 * Otherwise the new fade continues from the current volume.
 */
function startEffectFade(next: EffectFade): void {
  const before = runningFade();
  const goesOn = before?.step === next.step && (!next.ids || before.ids?.every(id => next.ids!.includes(id)));
  if (!goesOn) {
    if (before) endEffectFade(before);
    m_nInitSoundVolume = next.step === SoundManager.fadeOutSound ? sound.effectVolume || m_nSoundVolume : m_nSoundVolume;
  }
  effectFade = next;
  clock.frameLoop(1, SoundManager, next.step);
}

function endEffectFade({ step, done }: EffectFade): void {
  clock.clear(SoundManager, step);
  done?.();
}

/** Sets the volume of the effects that are playing; later ones are not affected. */
function setPresentVolume(volume: number, ids: Ids): void {
  m_nSoundVolume = volume;
  if (!CommonParams.soundOpen) return;
  if (!ids) sound.setVolumeOf(undefined, volume);
  else for (const id of ids) sound.setVolumeOf(SoundTable.peek(id) ?? id, volume);
}

/** Starts the music of a place at the player's volume, or continues it if it is still playing. */
function enter(place: Place, { leaves, theme }: { leaves: readonly Place[]; theme: () => Channel | undefined }): void {
  leaves.forEach(SoundManager.stopPlace);
  clock.clear(SoundManager, SoundManager.fadeOutMusic);
  SoundManager.setMusicVolume(CommonParams.setMaxMusicVolume);
  CommonParams[place]?.resume();
  if (CommonParams[place]?.isStopped ?? true) CommonParams[place] = theme();
}

/** Plays the sounds of the game by the ids of the sound table, at the player's volumes. */
export const SoundManager = {
  querySoundUrl: SoundTable.querySoundUrl,

  /** Music loops unless `loops` is set. For an unknown id the current music continues. */
  playMusic(id: string, { volume = 0, ...options }: PlayOptions & { volume?: number } = {}): Channel | undefined {
    const path = SoundTable.pathOf(id, 'Music');
    if (!path) return undefined;
    m_musicID = id;
    if (volume) SoundManager.setMusicVolume(volume);
    return sound.playMusic(path, options);
  },

  /** An effect plays once unless `loops` is set; 0 repeats without end. */
  playSound(id: string, options: PlayOptions = {}): Channel | undefined {
    const path = SoundTable.pathOf(id);
    const fade = runningFade();
    // The end of the fade would stop the new sound, too.
    if (fade?.step === SoundManager.fadeOutSound && fade.ids?.includes(id)) endEffectFade(fade);
    return path ? sound.playEffect(path, options) : undefined;
  },

  playCommonClick(): void {
    SoundManager.playSound('commonClick');
  },

  stopMusic(): void {
    m_musicID = '';
    sound.stopMusic();
  },

  stopAllSound: () => sound.stopEffects(),
  stopAll: () => sound.stopAll(),

  stopSound(id: string): void {
    const path = SoundTable.peek(id);
    if (path) sound.stop(path);
  },

  /** Releases a loaded sound. */
  destroySound(path: string): void {
    if (path.trim()) sound.release(path);
  },

  // Music of places. The channels are kept, so that music continues when the player returns.

  playMainSound: () =>
    enter('mainSound', { leaves: ['fightSound', 'haoganSound', 'cardSound'], theme: () => SoundManager.playMusic('main') }),
  playFightMusic: () => enter('fightSound', { leaves: ['mainSound'], theme: () => sound.playMusic(FIGHT) }),
  playCardMusic: () => enter('cardSound', { leaves: ['mainSound'], theme: () => sound.playMusic(CARD) }),
  playHaoganMusic: () => enter('haoganSound', { leaves: ['mainSound'], theme: () => SoundManager.playMusic('haogandu') }),

  stopPlace(place: Place): void {
    CommonParams[place]?.stop();
    CommonParams[place] = undefined;
  },

  // Volumes. While a kind of sound is switched off, it plays silently and its volume is only stored.

  setMusicVolume(volume: number): void {
    m_nMusicVolume = Math.min(volume, CommonParams.setMaxMusicVolume);
    if (CommonParams.musicOpen) sound.musicVolume = m_nMusicVolume;
  },

  /** Sets the volume of all effects, or of those that are playing under one id. */
  setSoundVolume(volume: number = NaN, id?: string): void {
    const path = id === undefined ? undefined : SoundTable.querySoundUrl(id);
    const { setMaxSoundVolume, soundOpen } = CommonParams;
    m_nSoundVolume = Number.isNaN(volume) ? setMaxSoundVolume : Math.min(volume, setMaxSoundVolume);
    if (!soundOpen) return;
    if (path === undefined) sound.effectVolume = m_nSoundVolume;
    else sound.setVolumeOf(path, m_nSoundVolume);
  },

  setMusicMute(): void {
    sound.musicVolume = 0;
  },

  setSoundMute(): void {
    sound.effectVolume = 0;
  },

  getMusicVolume: () => m_nMusicVolume,
  getSoundVolume: () => m_nSoundVolume,
  /** The id of the current music; empty when it was played by path. */
  getMusicID: () => m_musicID,

  /** The player's volume for voices. The caller sets it on the voice's channel. */
  getVoiceVolume(): number {
    const { setMaxVoiceVolume: volume } = CommonParams;
    return (CommonParams.setMaxVoiceVolume = Number.isNaN(volume) ? 1 : Math.min(1, Math.max(0, volume)));
  },

  // Fades

  /** Fades the music out. A second call replaces the first, whose `done` is never called: it would start music that is out of date. */
  musicVolumeFadeOut(done?: () => void): void {
    clock.frameLoop(1, SoundManager, SoundManager.fadeOutMusic, done);
  },

  musicVolumeFadeIn(done?: () => void): void {
    clock.frameLoop(1, SoundManager, SoundManager.fadeInMusic, done);
  },

  /** Fades effects out: those with the ids, or all. Stop the sounds in `done`. */
  soundVolumeFadeOut(ids?: readonly string[], done?: (ids: Ids) => void): void {
    startEffectFade({ step: SoundManager.fadeOutSound, ids, done: () => done?.(ids) });
  },

  soundVolumeFadeIn(id?: string, done?: (id: string | undefined) => void): void {
    startEffectFade({ step: SoundManager.fadeInSound, ids: id === undefined ? undefined : [id], done: () => done?.(id) });
  },

  // Steps of the fades, called by the clock

  fadeOutMusic(done?: () => void): void {
    SoundManager.setMusicVolume(moved(m_nMusicVolume, -0.015, CommonParams.setMaxMusicVolume));
    if (m_nMusicVolume > 0) return;
    clock.clear(SoundManager, SoundManager.fadeOutMusic);
    done?.();
  },

  fadeInMusic(done?: () => void): void {
    SoundManager.setMusicVolume(moved(m_nMusicVolume, 0.0025, CommonParams.setMaxMusicVolume));
    if (m_nMusicVolume < CommonParams.setMaxMusicVolume) return;
    clock.clear(SoundManager, SoundManager.fadeInMusic);
    done?.();
  },

  fadeOutSound(): void {
    m_nInitSoundVolume = moved(m_nInitSoundVolume, -0.025, CommonParams.setMaxSoundVolume);
    setPresentVolume(m_nInitSoundVolume, effectFade!.ids);
    if (m_nInitSoundVolume === 0) endEffectFade(effectFade!);
  },

  fadeInSound(): void {
    const { ids } = effectFade!;
    m_nInitSoundVolume = moved(m_nInitSoundVolume, 0.025, CommonParams.setMaxSoundVolume);
    if (ids) setPresentVolume(m_nInitSoundVolume, ids);
    else SoundManager.setSoundVolume(m_nInitSoundVolume);
    if (m_nInitSoundVolume === CommonParams.setMaxSoundVolume) endEffectFade(effectFade!);
  },
};
