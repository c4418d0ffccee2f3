import { endsScene, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { voicePath } from '../core/dramas/DramaQuery';
import { SoundManager } from '../core/sound/SoundManager';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import type { Channel } from '../engine/Channel';
import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import { Department, type Passed } from './Department';

/** How many milliseconds a voice is waited for, and takes where it is not heard, when nobody has measured it. */
export const readingTime = (line: string): number => 1500 + 33 * line.length;
/** The music ends with the dialogue. */
const endsMusic = ({ stopMusic, dialogFrameEndAnim }: DramaItem): boolean => isOn(stopMusic) && isOn(dialogFrameEndAnim);
/** Milliseconds in which an endless sound rises out of the silence. */
const RISE = 167;

/** What is heard in a step: music, sounds, the voice of the line. */
export class StepSounds extends Department {
  /** The music of the story, also while the one before still fades. */
  private music = '';
  private m_music_soundChannel: Channel | undefined = undefined;
  /** By their ids the sounds of the steps, which may begin later or still rise. Those with 0 loops go on until a step ends them. */
  private readonly sounds = new Map<string, { volume: number; loops: number }>();

  override clear(): void {
    this.stopAll();
    this.m_music_soundChannel?.stop();
    this.m_music_soundChannel = undefined;
    this.music = '';
  }

  override land({ all }: Passed, step: DramaItem): void {
    const last = all.findLast(each => each.music?.trim() || endsMusic(each));
    if (last && endsMusic(last)) SoundManager.musicVolumeFadeOut(SoundManager.stopMusic);
    else if (last && !step.music?.trim()) step.music = last.music!;
    const begun = new Set<string>();
    const ended = new Set(step.stopSounds);
    const end = (id: string): void => {
      begun.delete(id);
      ended.add(id);
    };
    for (const each of all) {
      each.stopSounds?.forEach(end);
      each.sounds?.forEach((id, i) => {
        if (each.soundTimes?.[i] !== 0) return;
        begun.add(id);
        ended.delete(id);
      });
      if (endsScene(each)) [...begun, ...this.sounds.keys()].forEach(end);
    }
    step.stopSounds = [...ended];
    for (const id of begun) if (this.sounds.get(id)?.loops !== 0) this.playSound(id, { delay: 0, loops: 0 });
  }

  /** Of voice and sounds. The music goes on. */
  stopAll(): void {
    for (const id of this.sounds.keys()) this.forget(id);
    this.stopVoice();
    SoundManager.stopAllSound();
  }

  playMusic(): void {
    const music = this.chapter.item?.music?.trim();
    if (!music) return;
    this.music = music;
    SoundManager.musicVolumeFadeOut(() => {
      if (this.music !== music) return; // the drama is over
      this.m_music_soundChannel?.stop();
      this.m_music_soundChannel = SoundManager.playMusic(music);
      SoundManager.musicVolumeFadeIn();
    });
  }

  /** The voice, then the sounds. */
  showSounds(): void {
    const { item } = this.chapter;
    this.playVoice();
    const { sounds = [], soundDelayTimes = [], soundTimes = [] } = item!;
    if (soundDelayTimes.length !== sounds.length || soundTimes.length !== sounds.length) return;
    sounds.forEach((id, i) => this.playSound(id, { delay: soundDelayTimes[i]!, loops: soundTimes[i]! }));
  }

  private playSound(id: string, { delay, loops }: { delay: number; loops: number }): void {
    const sound = Object.assign(this.sounds.get(id) ?? { volume: 0 }, { loops });
    this.sounds.set(id, sound);
    const play = () => {
      SoundManager.playSound(id, { loops });
      if (loops === 0) this.gradualSoundVolume(id, sound);
    };
    if (delay > 0) clock.frameOnce(delay, sound, play);
    else play();
  }

  /** An endless sound rises out of the silence. */
  private gradualSoundVolume(id: string, sound: { volume: number }): void {
    const update = () => SoundManager.setSoundVolume(sound.volume, id);
    sound.volume = 0;
    update();
    Tween.to(sound, { volume: 1 }, RISE, { update, replace: true });
  }

  /** The step's `stopSounds` fade out, and those that would still begin do not. */
  clearSoundEx(): void {
    const { stopSounds = [] } = this.chapter.item!;
    for (const id of stopSounds) this.forget(id);
    if (stopSounds.length) SoundManager.soundVolumeFadeOut(stopSounds, () => stopSounds.forEach(SoundManager.stopSound));
  }

  private forget(id: string): void {
    const sound = this.sounds.get(id);
    if (!sound) return;
    clock.clearAll(sound);
    Tween.clearAll(sound);
    this.sounds.delete(id);
  }

  // The voice

  /** Nobody speaks: the voice of the line is over, or it has none. */
  get m_bPlayVoiceEnd(): boolean {
    return !VoicePlayer.isPlaying(this.chapter);
  }

  /** The drama to which the voices belong. */
  protected get voiceFolder(): string {
    return this.chapter.m_dramaID;
  }

  private playVoice(): void {
    const { chapter } = this;
    const { voiceId, voiceTime, dialogText = '' } = chapter.item!;
    if (!voiceId) return;
    const reading = voiceTime ? 1000 * voiceTime : readingTime(dialogText);
    VoicePlayer.play(voicePath(this.voiceFolder, voiceId), { owner: chapter, reading, done: () => this.restLips() });
  }

  stopVoice(): void {
    VoicePlayer.stop(this.chapter);
    this.chapter.roles.spineResumeTalk_2();
  }

  /** The voice or the typing is over. Lips move until both are. */
  restLips(): void {
    const { dialogue, roles } = this.chapter;
    if (this.m_bPlayVoiceEnd && !dialogue.isTyping) roles.spineResumeTalk_2();
  }
}
