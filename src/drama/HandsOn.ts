import { Department } from './Department';

/** Hands the story over to a little scene for her hands, and takes it back. */
export class HandsOn extends Department {
  playInterAcitve(): void {}
}
