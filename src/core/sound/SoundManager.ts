import type { Channel, PlayOptions } from '../../engine/Channel';
import { clock } from '../../engine/Clock';
import { sound } from '../../engine/Sound';
import { CommonParams } from '../CommonParams';
import { MathUtil } from '../util/MathUtil';
import { SoundTable } from './SoundTable';

const FIGHT = 'res/sound/delegate/fight_bg.mp3';
const CARD = 'res/sound/draw_card/choukabeijing.mp3';

/** Where `CommonParams` keeps the music of each place. */
type Place = 'loginSound' | 'mainSound' | 'fightSound' | 'cardSound' | 'haoganSound';

/** The effects that a fade concerns; nothing stands for all. */
type Ids = readonly string[] | undefined;

interface EffectFade {
  /** What the clock runs in each frame. */
  step: () => void;
  ids: Ids;
  done: (() => void) | undefined;
}

let m_nMusicVolume = CommonParams.setMaxMusicVolume;
let m_nSoundVolume = CommonParams.setMaxSoundVolume;
let m_musicID = '';
/** The last fade of effects, and where it stands. */
let effectFade: EffectFade | undefined;
let m_nInitSoundVolume = 1;

/** A volume one frame later. It is cut to thousandths, so a slow rise is slower than it looks. */
const moved = (volume: number, by: number, most: number): number => Math.min(most, Math.max(0, MathUtil.exactCount(volume + by, 3)));

/**
 * Effects fade one after the other. A fade that is overtaken is over at once, since its `done` stops sounds that would never end
 * by themselves; only when the next one does the same with the same sounds, it goes on in that one.
 */
function startEffectFade(next: EffectFade): void {
  const before = effectFade && clock.has(SoundManager, effectFade.step) ? effectFade : undefined;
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

/** Of the effects that play now. Those to come are as loud as ever. */
function setPresentVolume(volume: number, ids: Ids): void {
  m_nSoundVolume = volume;
  if (!CommonParams.soundOpen) return;
  if (!ids) sound.setVolumeOf(undefined, volume);
  else for (const id of ids) sound.setVolumeOf(SoundTable.peek(id) ?? id, volume);
}

/** The music of a place begins, at the player's level whatever was faded out before, or simply goes on. */
function enter(place: Place, { leaves, theme }: { leaves: readonly Place[]; theme: () => Channel | undefined }): void {
  leaves.forEach(SoundManager.stopPlace);
  clock.clear(SoundManager, SoundManager.fadeOutMusic);
  SoundManager.setMusicVolume(CommonParams.setMaxMusicVolume);
  CommonParams[place]?.resume();
  if (CommonParams[place]?.isStopped ?? true) CommonParams[place] = theme();
}

/** All sounds of the game by the ids of the sound table, as loud as the player wants them. */
export const SoundManager = {
  querySoundUrl: SoundTable.querySoundUrl,

  /** Music is endless unless `loops` says something else. For an unknown id the present music goes on. */
  playMusic(id: string, { volume = 0, ...options }: PlayOptions & { volume?: number } = {}): Channel | undefined {
    const path = SoundTable.pathOf(id, 'Music');
    if (!path) return undefined;
    m_musicID = id;
    if (volume) SoundManager.setMusicVolume(volume);
    return sound.playMusic(path, options);
  },

  /** An effect plays once unless `loops` says something else; 0 is endless. */
  playSound(id: string, options: PlayOptions = {}): Channel | undefined {
    const path = SoundTable.pathOf(id);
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

  /** Takes a loaded sound from the memory. */
  destroySound(path: string): void {
    if (path.trim()) sound.release(path);
  },

  // The music of the places. Each keeps its channel, so that coming back to it does not begin it again.

  playMainSound: () =>
    enter('mainSound', { leaves: ['fightSound', 'haoganSound', 'cardSound'], theme: () => SoundManager.playMusic('main') }),
  playFightMusic: () => enter('fightSound', { leaves: ['mainSound'], theme: () => sound.playMusic(FIGHT) }),
  playCardMusic: () => enter('cardSound', { leaves: ['mainSound'], theme: () => sound.playMusic(CARD) }),
  playHaoganMusic: () => enter('haoganSound', { leaves: ['mainSound'], theme: () => SoundManager.playMusic('haogandu') }),

  stopPlace(place: Place): void {
    CommonParams[place]?.stop();
    CommonParams[place] = undefined;
  },

  // Volumes. While a kind of sound is switched off it plays on unheard, and its volume is only noted.

  setMusicVolume(volume: number): void {
    m_nMusicVolume = Math.min(volume, CommonParams.setMaxMusicVolume);
    if (CommonParams.musicOpen) sound.musicVolume = m_nMusicVolume;
  },

  /** Of all effects, or of those that play now under one id. */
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
  /** The id of the present music, if it was played by one. */
  getMusicID: () => m_musicID,

  /** How loud the player wants voices; who plays one gives it to the channel. */
  getVoiceVolume(): number {
    const { setMaxVoiceVolume: volume } = CommonParams;
    return (CommonParams.setMaxVoiceVolume = Number.isNaN(volume) ? 1 : Math.min(1, Math.max(0, volume)));
  },

  // Fades

  /** A second fade-out takes the place of the first, whose `done` never runs: it would start the music of a moment that is over. */
  musicVolumeFadeOut(done?: () => void): void {
    clock.frameLoop(1, SoundManager, SoundManager.fadeOutMusic, done);
  },

  musicVolumeFadeIn(done?: () => void): void {
    clock.frameLoop(1, SoundManager, SoundManager.fadeInMusic, done);
  },

  /** `done` is the place to stop the sounds. Without ids all effects fade. */
  soundVolumeFadeOut(ids?: readonly string[], done?: (ids: Ids) => void): void {
    startEffectFade({ step: SoundManager.fadeOutSound, ids, done: () => done?.(ids) });
  },

  soundVolumeFadeIn(id?: string, done?: (id: string | undefined) => void): void {
    startEffectFade({ step: SoundManager.fadeInSound, ids: id === undefined ? undefined : [id], done: () => done?.(id) });
  },

  // Their steps, for the clock only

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
