import fs from 'node:fs';
import { dirname } from 'node:path';
import type { Features } from './features';
import { whileLocked } from './lock';
import type { Player } from './Player';
import { completePlayer } from './players';

/**
 * All players of the stand-in server, in one file that several running games may share. Without a file they exist only in memory.
 *
 * Everything that reads or changes players happens in `alone`.
 */
export class State {
  private players: Player[] = [];
  /** When the file was saved that `players` was read from or written to, in milliseconds since 1970; 0 if there is no file. */
  private savedAt = 0;
  private hasChanged = false;

  constructor(
    private readonly features: Features,
    private readonly file?: string,
  ) {
    if (file) this.refresh(file);
  }

  /**
   * Runs `work` on the players as they are now, and saves what it has changed. Other running games wait meanwhile, so that none overwrites
   * the changes of another.
   */
  alone<Result>(work: () => Result): Result {
    const { file } = this;
    if (!file) return work();
    fs.mkdirSync(dirname(file), { recursive: true });
    return whileLocked(file, () => {
      this.refresh(file);
      try {
        return work();
      } finally {
        if (this.hasChanged) this.save(file);
      }
    });
  }

  find(is: (player: Player) => boolean): Player | undefined {
    return this.players.find(is);
  }

  nextId(): number {
    return Math.max(1000, ...this.players.map(player => player.user.userId)) + 1;
  }

  add(player: Player): Player {
    this.players.push(player);
    this.hasChanged = true;
    return player;
  }

  /**
   * Runs `work`, which changes a player. When `work` throws, all its changes are undone. When it has changed something, `complete` can store
   * more in the player, and add to the result.
   */
  change<Result>(player: Player, work: () => Result, complete = (result: Result): Result => result): Result {
    const before = JSON.stringify(player);
    try {
      const result = work();
      if (JSON.stringify(player) === before) return result;
      this.hasChanged = true;
      return complete(result);
    } catch (error) {
      Object.assign(player, JSON.parse(before));
      throw error;
    }
  }

  /** Reads the file again when another running game has saved it or somebody has deleted it. */
  private refresh(file: string): void {
    const savedAt = timeOf(file);
    if (savedAt === this.savedAt) return;
    this.players = savedAt ? read(file).map(player => completePlayer(this.features, player)) : [];
    this.savedAt = savedAt;
  }

  /** Writes a new file and then replaces the old one, so that a killed game or a power cut can't leave half a file. */
  private save(file: string): void {
    this.hasChanged = false;
    const savedAt = Math.max(Date.now(), this.savedAt + 1); // each save has a time of its own, by which other games notice it
    this.savedAt = Number.NaN; // the players are read again if this fails
    const fresh = `${file}.new`;
    fs.writeFileSync(fresh, JSON.stringify(this.players, null, 1), { flush: true });
    fs.utimesSync(fresh, savedAt / 1000, savedAt / 1000);
    fs.renameSync(fresh, file);
    this.savedAt = savedAt;
  }
}

const timeOf = (file: string): number => Math.round(fs.statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0);

function read(file: string): Player[] {
  try {
    return JSON.parse(fs.readFileSync(file, 'utf8')) as Player[];
  } catch (error) {
    throw new Error(`${file} should hold the players but can't be read. Mend it, or move it away to begin anew.`, { cause: error });
  }
}
