import type { moods, Person } from '../sounds/speech/people';

/** What the stories ask for. It is written into the pack with their texts, so that whoever draws need not read them. */
export interface Wanted {
  /** The pictures by their names, with their files. */
  pictures: Record<string, string>;
  /** By their files. */
  voices: Record<string, { text: string; person: Person; mood: keyof typeof moods }>;
}

/** Where it lies in the pack. */
export const wantedFile = '.wanted.json';
