/** The rules behind the question mark of a screen, by its form. New ones are a row in the file of the feature. */
import { gather, type Part } from '../pack/gather';
import type { Place } from '../pictures/scenes';

export interface Rules {
  title: string;
  /** What lies behind them. */
  at: Place;
  lines: readonly string[];
}

export const { rows: rules, errors } = await gather(import.meta.glob<Part<Rules>>(['./*.ts', '!./index.ts']));
