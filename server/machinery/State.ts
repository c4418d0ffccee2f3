import fs from 'node:fs';
import { dirname } from 'node:path';
import type { Features } from './features';
import type { Player } from './Player';
import { completePlayer } from './players';

/** Everybody who ever played here, in one file. Without a file they are forgotten with the process. */
export class State {
  private readonly players: Player[];

  constructor(
    features: Features,
    private readonly file?: string,
  ) {
    this.players = file && fs.existsSync(file) ? read(file).map(player => completePlayer(features, player)) : [];
  }

  find(is: (player: Player) => boolean): Player | undefined {
    return this.players.find(is);
  }

  nextId(): number {
    return Math.max(1000, ...this.players.map(player => player.user.userId)) + 1;
  }

  add(player: Player): Player {
    this.players.push(player);
    this.save();
    return player;
  }

  /**
   * Lets `work` change a player. It is on the disk before anybody hears of it, and a refused or failed change leaves no trace.
   * `note` adds what is to be written together with a change.
   */
  change<Result>(player: Player, work: () => Result, note?: (result: Result) => void): Result {
    const before = JSON.stringify(player);
    try {
      const result = work();
      if (JSON.stringify(player) === before) return result;
      note?.(result);
      this.save();
      return result;
    } catch (error) {
      Object.assign(player, JSON.parse(before));
      throw error;
    }
  }

  /** The old file stays whole until the new one is: who cuts the power in between finds the old one. */
  private save(): void {
    if (!this.file) return;
    const fresh = `${this.file}.new`;
    fs.mkdirSync(dirname(this.file), { recursive: true });
    fs.writeFileSync(fresh, JSON.stringify(this.players, null, 1), { flush: true });
    fs.renameSync(fresh, this.file);
  }
}

function read(file: string): Player[] {
  try {
    return JSON.parse(fs.readFileSync(file, 'utf8')) as Player[];
  } catch (error) {
    throw new Error(`${file} should hold the players but can't be read. Mend it, or move it away to begin anew.`, { cause: error });
  }
}
