import type { DramaItem } from '../core/dramas/DramaItem';
import { Department } from './Department';

/** Her answers, and what they lead to. */
export class Choices extends Department {
  ask(_item: DramaItem): void {}
}
