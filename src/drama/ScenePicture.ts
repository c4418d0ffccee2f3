import { Department } from './Department';

/** The picture of the scene, and how one gives way to the next. */
export class ScenePicture extends Department {
  /** Whether this picture is another one than that on the stage. */
  isNew(_scenePic: string | undefined): boolean {
    return false;
  }

  /** The old scene goes, the new one comes, and then the dialogue. */
  change(): void {}

  /** The picture of the step, without a transition. */
  showAtOnce(): void {}

  /** The scene has faded: its picture leaves the memory. */
  empty(): void {}

  /** The prop that the step's `effect` names fades out. */
  clearEffect(_duration?: number): void {}
}
