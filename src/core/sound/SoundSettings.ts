import { storage } from '../../engine/Storage';
import { CommonParams } from '../CommonParams';
import { VoicePlayer } from './VoicePlayer';

/** The player's setting for one kind of sound. */
export interface SoundSetting {
  isOn: boolean;
  /** Whole percent of full volume. */
  volume: number;
}

/**
 * For each kind of sound: the keys in the device's storage and the fields of `CommonParams`. The on/off switch has the same name in both.
 */
const places = {
  music: { isOn: 'musicOpen', volume: 'musicVolume', level: 'setMaxMusicVolume', most: 'maxMusicVolume' },
  sound: { isOn: 'soundOpen', volume: 'soundVolume', level: 'setMaxSoundVolume', most: 'maxSoundVolume' },
  voice: { isOn: 'voiceOpen', volume: 'voiceVolume', level: 'setMaxVoiceVolume', most: 'maxVoiceVOlume' },
} as const;

export type SoundKind = keyof typeof places;
export const soundKinds = Object.keys(places) as SoundKind[];

function stored(key: string, { most, absent }: { most: number; absent: number }): number {
  const text = storage.get(key) ?? '';
  return /^\d+$/.test(text) ? Math.min(Number(text), most) : absent;
}

/** Reads and stores the player's volumes and switches for music, effects and voices. */
export const SoundSettings = {
  /** The upper end of the slider in percent. Voices go up to full volume. */
  most: (kind: SoundKind): number => (kind === 'voice' ? 100 : Math.round(CommonParams[places[kind].most] * 100)),

  read(kind: SoundKind): SoundSetting {
    const { isOn, volume, most } = places[kind];
    const absent = Math.round(CommonParams[most] * 100);
    return { isOn: stored(isOn, { most: Infinity, absent: 1 }) === 1, volume: stored(volume, { most: SoundSettings.most(kind), absent }) };
  },

  /** Applies a setting without storing it. */
  apply(kind: SoundKind, { isOn, volume }: SoundSetting): void {
    const place = places[kind];
    CommonParams[place.isOn] = isOn;
    CommonParams[place.level] = volume / 100;
    if (kind === 'voice') VoicePlayer.follow();
  },

  store(kind: SoundKind, setting: SoundSetting): void {
    storage.set(places[kind].isOn, setting.isOn ? '1' : '0');
    storage.set(places[kind].volume, `${setting.volume}`);
    SoundSettings.apply(kind, setting);
  },
};
