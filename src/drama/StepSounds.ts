import { Department } from './Department';

/** What is heard in a step: music, sounds, the voice of the line. */
export class StepSounds extends Department {
  /** Nobody speaks: the voice of the line is over, or it has none. */
  m_bPlayVoiceEnd = true;

  playMusic(): void {}

  /** The voice, then the sounds. */
  showSounds(): void {}

  stopVoice(): void {}

  /** The step's `stopSounds` go with the scene. */
  endScene(): void {}

  /** The step's `stopSounds` fade out. */
  clearSoundEx(): void {}
}
