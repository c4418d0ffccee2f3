import { expect, test } from 'vitest';
import { newPlayer } from '../../server/players';
import { refuse } from '../../server/refuse';
import { State } from '../../server/State';

test('a refusal after the change takes the change back', () => {
  const state = new State();
  const player = state.add(newPlayer('late', 1001, 'late', 0));
  const before = structuredClone(player);
  const buy = () => {
    player.user.diamond -= 100;
    player.helps.push(99);
    refuse('1000005', 'claimed before');
  };
  expect(() => state.change(player, buy)).toThrow('claimed before');
  expect(player).toEqual(before);
});
