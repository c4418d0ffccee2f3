import type { moods, Person } from '../sounds/speech/people';
import type { Glimpse } from './glimpses';

export interface VoicedLine {
  text: string;
  person: Person;
  mood: keyof typeof moods;
}

/** What the stories ask for. It is written into the pack with their texts, so that whoever draws need not read them. */
export interface Wanted {
  /** The pictures by their names, with their files. */
  pictures: Record<string, string>;
  /** By their files. */
  voices: Record<string, VoicedLine>;
  /** By their files, without their endings. */
  glimpses: Record<string, Glimpse>;
  /** Lines one after the other, each with the second at which it begins; and how long all of it takes. */
  monologues: Record<string, { seconds: number; lines: (VoicedLine & { at: number })[] }>;
}

/** Where it lies in the pack. */
export const wantedFile = '.wanted.json';
