/** The kinds of stories. */
export const POLTID = { MAIN: 1, BRANCH: 2, LIMIT: 3, CARD: 4 } as const;
export type POLTID = (typeof POLTID)[keyof typeof POLTID];

/** The plot id of the prologue. */
export const PROLOGUE = '000';

/** Number of chapters that the main story has, as the player counts them. */
export const OpenChapter = 5;
/** Number of chapters in the story of each hero. */
export const OpenBranchChapter = 5;

/** The place of a section in the main story. */
export interface Progress {
  /** The chapter as the data files count: 1 to 10; 0 before them, NaN outside the main story. */
  chapter: number;
  /** Number of the section within its chapter. */
  plots: number;
  /** Whether the place is the fight behind that section, and not the section itself. */
  fight: boolean;
}

/**
 * Reads a plot id. The first section of chapter 3 is "300", each further section appends "100", and a fight ends with "2": "3001002" is the
 * fight behind the second section of chapter 3. Chapter 10 has one digit more.
 */
export function progressOf(id: string): Progress {
  if (!id) return { chapter: 0, plots: 0, fight: false };
  const fight = id.endsWith('2');
  const section = fight ? id.slice(0, -1) : id;
  const digits = section.length % 3 === 0 ? 1 : 2;
  if (/\D/.test(section.slice(0, digits))) return { chapter: NaN, plots: 1, fight };
  if (section.length % 3 === 2) return { chapter: 0, plots: 1, fight };
  return { chapter: Number(section.slice(0, digits)), plots: (section.length - digits - 2) / 3 + 1, fight };
}

/** Whether a plot id comes later in the main story than another one. */
export function isFurther(id: string, than: string): boolean {
  const rank = ({ chapter, plots, fight }: Progress): number => (chapter * 100 + plots) * 2 + Number(fight);
  return rank(progressOf(id)) > rank(progressOf(than));
}

/** The chapter as the player counts it. Two chapters of the data files make one: 1 and 2 are chapter 1, 9 and 10 are chapter 5. */
export const shownChapter = (chapter: number): number => Math.ceil(chapter / 2);
