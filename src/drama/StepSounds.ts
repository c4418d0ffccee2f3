import { Department } from './Department';

/** What is heard in a step: music, sounds, the voice of the line. */
export class StepSounds extends Department {
  playMusic(): void {}

  /** The voice, then the sounds. */
  showSounds(): void {}

  stopVoice(): void {}

  /** The step's `stopSounds` fade out. */
  clearSoundEx(): void {}
}
