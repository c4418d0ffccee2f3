import { vi } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { CatMain } from '../../src/cat/CatMain';
import { FormID } from '../../src/core/ids/FormID';
import type { Node } from '../../src/engine/Node';
import { finger } from '../helpers/Finger';
import { play, type Game } from '../play';

export interface CatGame {
  game: Game;
  /** The player's record on the server. */
  record: Player;
  cat: CatMain;
  tap: (target: Parameters<Game['tap']>[0], ms?: number) => Promise<void>;
  /** Holds a finger on a node for `ms` milliseconds. */
  hold: (target: Node, ms: number) => Promise<void>;
  /** Leaves the page in the background: no frames are drawn, while the time goes on. */
  away: (minutes: number) => Promise<void>;
}

/** Opens the cat's screen. `before` changes the player's record on the server first. */
export async function openCat(before: (record: Player) => void = () => {}): Promise<CatGame> {
  const game = await play({ account: 'late' });
  const record = game.server.player('late');
  before(record);
  game.open(FormID.CAT_MAIN);
  await game.run(1500);
  return {
    game,
    record,
    cat: CatMain.Instance,
    tap: (target, ms) => game.press(target, ms),
    hold: async (target, ms) => {
      const { x, y } = target.middleOnStage;
      finger.down(x, y);
      await game.run(ms);
      finger.up(x, y);
      await game.run(600);
    },
    away: async minutes => {
      vi.setSystemTime(Date.now() + minutes * 60_000);
      await game.run(1100);
    },
  };
}
