import { Department } from './Department';

/** How a scene, a section and the drama end. */
export class SectionEnd extends Department {
  /** The dialogue has closed at the end of a scene. */
  endScene(): void {
    this.chapter.playStory();
  }

  closeLayer(): void {
    this.chapter.exitForm();
  }

  /** She leaves. */
  returnHandler(): void {}
}
