/** The kinds of plots. The chapter screens say which one is read. */
export const POLTID = { MAIN: 1, BRANCH: 2, LIMIT: 3, CARD: 4 } as const;
export type POLTID = (typeof POLTID)[keyof typeof POLTID];

/** The last chapter of the main story that the game has, as the player counts them. */
export const OpenChapter = 5;
/** The same for the story of each hero. */
export const OpenBranchChapter = 5;

/** How far a node of the main story is. */
export interface Progress {
  /** Data chapter 1 to 10; no number for a drama outside of the main story. */
  chapter: number;
  /** Sections up to this one. */
  plots: number;
  /** The fight behind the last section. */
  fight: boolean;
}

/**
 * Reads a plot id. The first section of chapter 3 is "300", each further one appends "100", and a fight ends with "2":
 * "3001002" is the fight behind the second section of chapter 3. Chapter 10 begins with two digits, so it has one digit more.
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

/** Whether a node lies behind another one on the way through the main story. */
export function isFurther(id: string, than: string): boolean {
  const rank = ({ chapter, plots, fight }: Progress): number => (chapter * 100 + plots) * 2 + Number(fight);
  return rank(progressOf(id)) > rank(progressOf(than));
}

/** The player sees two data chapters as one: 1 and 2 are chapter 1, 9 and 10 are chapter 5. */
export const shownChapter = (chapter: number): number => Math.ceil(chapter / 2);
