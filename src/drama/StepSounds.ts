import { endsScene, isOn, type DramaItem } from '../core/dramas/DramaItem';
import { voicePath } from '../core/dramas/DramaQuery';
import { SoundManager } from '../core/sound/SoundManager';
import { VoicePlayer } from '../core/sound/VoicePlayer';
import type { Channel } from '../engine/Channel';
import { clock } from '../engine/Clock';
import { Tween } from '../engine/Tween';
import { DramaPart, type SkippedSteps } from './DramaPart';

/** Milliseconds that the player needs to read a line. The story waits this long when the length of the line's voice is unknown. */
export const readingTime = (line: string): number => 1500 + 33 * line.length;
/** Whether the music ends with the dialogue. */
const endsMusic = ({ stopMusic, dialogFrameEndAnim }: DramaItem): boolean => isOn(stopMusic) && isOn(dialogFrameEndAnim);
/** Milliseconds in which a looping sound fades in. */
const RISE = 167;

/** Plays the music, sounds and voices of the steps. */
export class StepSounds extends DramaPart {
  /** The id of the story's music. It changes at once when new music is due, while the previous music still fades out. */
  protected music = '';
  private m_music_soundChannel: Channel | undefined = undefined;
  /** The running and delayed sounds by id. Those with 0 loops play until a step stops them. */
  private readonly sounds = new Map<string, { volume: number; loops: number }>();

  override clear(): void {
    this.stopAll();
    this.m_music_soundChannel?.stop();
    this.m_music_soundChannel = undefined;
    this.music = '';
  }

  override catchUp({ all }: SkippedSteps, step: DramaItem): void {
    const last = all.findLast(each => each.music?.trim() || endsMusic(each));
    if (last && endsMusic(last)) this.endMusic();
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

  /** Stops the voice and all sounds. The music continues. */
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
      if (this.music !== music) return; // the music or the drama has ended
      this.m_music_soundChannel?.stop();
      this.m_music_soundChannel = SoundManager.playMusic(music);
      SoundManager.musicVolumeFadeIn();
    });
  }

  endMusic(): void {
    SoundManager.musicVolumeFadeOut(SoundManager.stopMusic);
  }

  /** Plays the voice and the sounds of the step. */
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

  /** Fades a looping sound in. */
  private gradualSoundVolume(id: string, sound: { volume: number }): void {
    const update = () => SoundManager.setSoundVolume(sound.volume, id);
    sound.volume = 0;
    update();
    Tween.to(sound, { volume: 1 }, RISE, { update, replace: true });
  }

  /** Fades out the sounds in the step's `stopSounds`, and cancels those that have not started. */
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

  // Voices

  /** Whether nobody speaks: the voice of the line has ended, or there is none. */
  get m_bPlayVoiceEnd(): boolean {
    return !VoicePlayer.isPlaying(this.chapter);
  }

  /** The drama whose folder has the voices. */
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

  /** Closes the mouths when both the voice and the typing have ended. */
  restLips(): void {
    const { dialogue, roles } = this.chapter;
    if (this.m_bPlayVoiceEnd && !dialogue.isTyping) roles.spineResumeTalk_2();
  }
}
