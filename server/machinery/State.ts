import fs from 'node:fs';
import { dirname } from 'node:path';
import type { Features } from './features';
import type { Player } from './Player';
import { completePlayer } from './players';

/** All players of the stand-in server, in one file that several running games may share. Without a file they exist only in memory. */
export class State {
  private players: Player[] = [];
  /** The version of the file that `players` was read from or written to. */
  private version = '';

  constructor(
    private readonly features: Features,
    private readonly file?: string,
  ) {
    this.refresh();
  }

  find(is: (player: Player) => boolean): Player | undefined {
    this.refresh();
    return this.players.find(is);
  }

  private isLocked = false;
  /** Nobody else reads or writes the players meanwhile. */
  alone<Result>(work: () => Result): Result {
    if (!this.file || this.isLocked) return work();
    fs.mkdirSync(dirname(this.file), { recursive: true });
    const unlock = lock(this.file);
    this.isLocked = true;
    try {
      return work();
    } finally {
      this.isLocked = false;
      unlock();
    }
  }

  nextId(): number {
    return Math.max(1000, ...this.players.map(player => player.user.userId)) + 1;
  }

  add(player: Player): Player {
    this.players.push(player);
    this.save(player);
    return player;
  }

  /**
   * Runs `work`, which changes a player, and saves the change before the call is answered. When `work` throws, all its changes are undone.
   * `note` adds data that must be saved together with the change.
   */
  change<Result>(player: Player, work: () => Result, note?: (result: Result) => void): Result {
    const before = JSON.stringify(player);
    try {
      const result = work();
      if (JSON.stringify(player) === before) return result;
      note?.(result);
      this.save(player);
      return result;
    } catch (error) {
      Object.assign(player, JSON.parse(before));
      throw error;
    }
  }

  /** Reads the file again when another running game has written it or somebody has deleted it. */
  private refresh(): void {
    if (!this.file) return;
    const version = versionOf(this.file);
    if (version === this.version) return;
    this.players = version ? read(this.file).map(player => completePlayer(this.features, player)) : [];
    this.version = version;
  }

  /**
   * Writes a new file and then replaces the old one, so that a power cut can't leave half a file. What another running game has written
   * since the last look is kept: only the changed player is this game's own.
   */
  private save(changed: Player): void {
    if (!this.file) return;
    fs.mkdirSync(dirname(this.file), { recursive: true });
    const unlock = this.isLocked ? () => {} : lock(this.file);
    try {
      if (!this.isLocked) this.refresh();
      this.players = [...this.players.filter(({ account }) => account.uuid !== changed.account.uuid), changed];
      const fresh = `${this.file}.new`;
      fs.writeFileSync(fresh, JSON.stringify(this.players, null, 1), { flush: true });
      fs.renameSync(fresh, this.file);
      this.version = versionOf(this.file);
    } finally {
      unlock();
    }
  }
}

/** Waits until no other running game writes the file. A lock of more than two seconds was left behind by a killed game. */
function lock(file: string): () => void {
  const sign = `${file}.lock`;
  for (;;) {
    try {
      fs.mkdirSync(sign);
      return () => fs.rmSync(sign, { recursive: true, force: true });
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EEXIST') throw error;
    }
    const held = fs.statSync(sign, { throwIfNoEntry: false });
    if (held && Date.now() - held.mtimeMs > 2000) fs.rmSync(sign, { recursive: true, force: true });
    else Atomics.wait(new Int32Array(new SharedArrayBuffer(4)), 0, 0, 5);
  }
}

/** Identifies the file's content: every save makes a new file. Empty if there is no file. */
function versionOf(file: string): string {
  const found = fs.statSync(file, { throwIfNoEntry: false });
  return found ? `${found.ino} ${found.mtimeMs} ${found.size}` : '';
}

function read(file: string): Player[] {
  try {
    return JSON.parse(fs.readFileSync(file, 'utf8')) as Player[];
  } catch (error) {
    throw new Error(`${file} should hold the players but can't be read. Mend it, or move it away to begin anew.`, { cause: error });
  }
}
