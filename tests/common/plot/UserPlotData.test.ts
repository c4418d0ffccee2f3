import { beforeEach, expect, test, vi } from 'vitest';
import { PlotQuery } from '../../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../../src/common/plot/UserPlotData';
import { CommonParams } from '../../../src/core/CommonParams';
import { session } from '../../../src/core/session';
import { Image } from '../../../src/engine/Image';
import type { Node } from '../../../src/engine/Node';
import { sound } from '../../../src/engine/Sound';
import { stage } from '../../../src/engine/Stage';
import { play } from '../../play';

beforeEach(() => UserPlotData.clearData());

test('of several answers to one question only the last counts', () => {
  for (const answer of ['40011', '40021', '40012']) UserPlotData.changeTreeMapData(4, answer);
  const state = (chapter: number, id: string) => UserPlotData.getTreeChoiceState(chapter, id);
  expect([state(4, '40011'), state(4, '40012'), state(4, '40021'), state(4, '40099')]).toEqual([0, 1, 1, 0]);
  expect(state(5, '50011')).toBe(1); // the data of this chapter are not loaded
});

test('another answer also leaves the answers that were given because of the old one', async () => {
  const game = await play({ account: 'late' });
  PlotQuery.queryTreePlot(1);
  await game.run(50);
  const states = () => ['10010021', '10010022', '10010031'].map(id => UserPlotData.getTreeChoiceState(1, id));
  const before = states();
  CommonParams.smallChapterRead = 1;
  UserPlotData.addGoodFeel('10010022');
  await game.run(100);
  expect([before, states()]).toEqual([
    [1, 0, 1],
    [0, 1, 0],
  ]);
});

test('the current chapter is stored under its own number, and reset at log-out', async () => {
  const game = await play({ account: 'mid' });
  PlotQuery.plot_queryPlot(-1);
  await game.run(50);
  expect(UserPlotData.userDiscData_new[2]?.[0]?.plotId).toBe('300');
  session.end();
  expect(UserPlotData.userDiscData_new).toEqual({});
});

test.each([
  ['1,3', ['GetFeel2 120', 'GetIndepent 0', 'GetTrust1 240', 'GetTrust3 360']],
  ['3', ['GetFeel2 120', 'GetIndepent 0', 'GetTrust2 240']],
])('the gains of an answer slide in one below the other (trust of %s)', async (trustPersons, shown) => {
  const game = await play({ account: 'mid' });
  const gains = { result: true, personId: 2, independentNums: 2, feelingNums: 3, trustNums: 1, trustPersons };
  game.server.network = () => JSON.stringify({ success: 1, data: gains });
  const sounds = vi.spyOn(sound, 'playEffect');
  UserPlotData.addGoodFeel('10011');
  await game.run(1000);
  expect(sounds).toHaveBeenCalledTimes(1); // the strips share one sound
  const strips = stage.children.filter(({ name }) => name.startsWith('Get'));
  const heroOf = (strip: Node) => {
    const picture = strip.child('img_haogan', true) ?? strip.child('img_xinren', true);
    return picture instanceof Image ? (/\d/.exec(picture.skin)?.[0] ?? '') : '';
  };
  expect(strips.map(strip => `${strip.name}${heroOf(strip)} ${strip.y}`).toSorted()).toEqual(shown);
  await game.run(3000);
  expect(stage.children.some(({ name }) => name.startsWith('Get'))).toBe(false);
});
