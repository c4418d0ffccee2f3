/** A section or a fight on the path. */
export interface Stop {
  name: string;
  /** Path of the picture without its ending. A blurred version shows until the stop is finished. Fights have no picture. */
  picture?: string;
  isOpen: boolean;
  isFinished: boolean;
  /** Number of stars that can be won. */
  most: number;
  starCount: number;
  /** Whether the stop has just been finished, so that its animation plays. */
  playFinishAnim: boolean;
}

type State = Pick<Stop, 'isOpen' | 'isFinished' | 'starCount'>;

/**
 * The state of a stop. It is read from the server's record and written back to it, since the stories use the record, too. `open` and
 * `finished` are the names of the record's flags, which are 0 or 1.
 */
export function stateIn<Flag extends string>(record: Partial<Record<Flag | 'starCount', number>>, open: Flag, finished: Flag): State {
  const flags: Record<string, number | undefined> = record;
  return {
    get isOpen() {
      return flags[open] === 1;
    },
    set isOpen(isOpen) {
      flags[open] = isOpen ? 1 : 0;
    },
    get isFinished() {
      return flags[finished] === 1;
    },
    set isFinished(isFinished) {
      flags[finished] = isFinished ? 1 : 0;
    },
    get starCount() {
      return record.starCount ?? 0;
    },
    set starCount(starCount) {
      record.starCount = starCount;
    },
  };
}

export const isCurrent = ({ isOpen, isFinished }: Stop): boolean => isOpen && !isFinished;
