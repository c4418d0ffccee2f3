import type { AtStart, Player } from '../machinery/Player';

declare module '../machinery/Player' {
  interface Player {
    /** How many sections of each hero's story the player has read. */
    branches: number[];
  }
}

/** Sections in a chapter of a hero's story. */
export const SECTIONS = 14;
/** The section of the main story that opens each chapter. */
export const opensWith = ['300100100', '500', '700', '900', '1000'];

export const branchesAtStart: AtStart<number[]> = { new: [0, 0, 0, 0], mid: [5, 2, 1, 0], late: [63, 33, 20, 14] };

/** Read sections of all heroes together. */
export const sectionsRead = (branches: readonly number[]): number => branches.reduce((total, read) => total + read, 0);

/** Sections of the heroes' stories that the player has not read yet. */
export const unreadBranchSections = ({ branches }: Player): number =>
  branches.length * opensWith.length * SECTIONS - sectionsRead(branches);
