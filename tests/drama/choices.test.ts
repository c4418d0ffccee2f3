import { beforeEach, describe, expect, test, vi } from 'vitest';
import { PlotQuery } from '../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import { stage } from '../../src/engine/Stage';
import { ChoiceDialog } from '../../src/drama/choices/ChoiceDialog';
import { perform, type Performance } from './perform';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });
const question = (isChoiceDialog: number, more: DramaItem = {}): DramaItem => ({ isChoiceDialog, choiceTab: '留下,stay;离开,go', ...more });
const roads = { stay: [line('他笑了。')], go: [line('门关上了。')] };

/** From a tap on an answer until its branch speaks. */
const ANSWERED = 2000;

const answer = async ({ game }: Performance, text: string): Promise<void> => {
  game.tap(text);
  await game.run(ANSWERED);
};
const isAsked = () => stage.child('ChoiceDialog') !== undefined;

test.each([
  ['of a drama', 1],
  ['with her hands', 4],
  ['of the heart', 5],
  ['with answers that run out', 6],
  ['with right and wrong answers', 7],
])('a question %s leads where her answer says, and is answered once', async (_kind, kind) => {
  const others = { go: { drama: roads.go }, stay: { drama: roads.stay } };
  const story = await perform({ drama: [question(kind)], ...roads }, { others });
  story.game.tap('离开');
  story.game.tapAt(780, 330); // in the middle of the fade
  await story.game.run(ANSWERED);
  expect([story.line, isAsked()]).toEqual(['门关上了。', false]);
  await story.tap(600);
  expect(story.line).not.toBe('他笑了。');
});
