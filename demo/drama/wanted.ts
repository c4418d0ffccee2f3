import type { moods, Person } from '../sounds/speech/people';
import type { Preview } from './previews';

export interface VoicedLine {
  text: string;
  person: Person;
  mood: keyof typeof moods;
}

/** Pictures and voices that the stories need. The list is written into the pack, so that the drawing processes need not read the stories. */
export interface Wanted {
  /** File paths by the names of the pictures. */
  pictures: Record<string, string>;
  /** Spoken lines by file path. */
  voices: Record<string, VoicedLine>;
  /** Pictures for the story maps, by file path without its ending. */
  previews: Record<string, Preview>;
  /** Several lines in one sound file, by its path. `at` is the second at which a line begins. */
  monologues: Record<string, { seconds: number; lines: (VoicedLine & { at: number })[] }>;
}

/** The path of the list in the pack. */
export const wantedFile = '.wanted.json';
