/** The rules that a screen shows behind its question mark, by the screen's name. New rules are a row in the file of the feature. */
import { gather, type Part } from '../pack/gather';
import type { Place } from '../pictures/scenes';

export interface Rules {
  title: string;
  /** The background of the rules. */
  at: Place;
  lines: readonly string[];
}

export const { rows: rules, errors } = await gather(import.meta.glob<Part<Rules>>(['./*.ts', '!./index.ts']));
