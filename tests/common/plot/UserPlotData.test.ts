import { beforeEach, expect, test } from 'vitest';
import { PlotQuery } from '../../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../../src/common/plot/UserPlotData';
import { visits } from '../../../src/core/visits';
import { play } from '../../play';

beforeEach(() => UserPlotData.clearData());

test('of the answers to one question only the last one is hers', () => {
  for (const answer of ['40011', '40021', '40012']) UserPlotData.changeTreeMapData(4, answer);
  const state = (chapter: number, id: string) => UserPlotData.getTreeChoiceState(chapter, id);
  expect([state(4, '40011'), state(4, '40012'), state(4, '40021'), state(4, '40099')]).toEqual([0, 1, 1, 0]);
  expect(state(5, '50011')).toBe(1); // nobody has asked the server yet
});

test('the chapter that she stands in is noted under its own number, and forgotten with her', async () => {
  const game = await play({ account: 'mid' });
  PlotQuery.plot_queryPlot(-1);
  await game.run(50);
  expect(UserPlotData.userDiscData_new[2]?.[0]?.plotId).toBe('300');
  visits.leave();
  expect(UserPlotData.userDiscData_new).toEqual({});
});
