import type { Player } from '../machinery/Player';

/** The next random number, from 0 up to 1. Each player has a fixed sequence, so that tests are repeatable. */
export function roll(player: Pick<Player, 'luck'>): number {
  player.luck = (player.luck + 0x6d2b79f5) | 0;
  const { luck } = player;
  const mixed = Math.imul(luck ^ (luck >>> 15), luck | 1);
  const more = mixed ^ (mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61));
  return ((more ^ (more >>> 14)) >>> 0) / 2 ** 32;
}

/** A random item of a list. An item of weight 2 is twice as likely as one of weight 1. */
export function pick<One>(player: Pick<Player, 'luck'>, list: readonly One[], weight: (one: One) => number = () => 1): One {
  let left = roll(player) * list.reduce((sum, one) => sum + weight(one), 0);
  return list.find(one => (left -= weight(one)) < 0) ?? list.at(-1)!;
}
