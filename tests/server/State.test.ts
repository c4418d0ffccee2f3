import { expect, test } from 'vitest';
import { features } from '../../server/machinery/features';
import { newPlayer } from '../../server/machinery/players';
import { refuse } from '../../server/machinery/refuse';
import { State } from '../../server/machinery/State';

test('a refusal after the change takes the change back', () => {
  const state = new State(features);
  const player = state.add(newPlayer(features, 'late', 1001, 0));
  const before = structuredClone(player);
  const buy = () => {
    player.user.diamond -= 100;
    player.helps.push(99);
    refuse('1000005', 'claimed before');
  };
  expect(() => state.change(player, buy)).toThrow('claimed before');
  expect(player).toEqual(before);
});
