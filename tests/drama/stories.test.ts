import { expect, test, vi } from 'vitest';
import { dramas } from '../../demo/drama';
import { seededRandom } from '../../demo/draw/random';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { Chapter } from '../../src/drama/Chapter';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { play } from '../play';

/** Whether a story has questions but no interactive scenes, so that random taps reach its end. "DESTROY" only removes a prop. */
const asksOnly = (steps: readonly DramaItem[]) =>
  steps.some(step => step.isChoiceDialog) && !steps.some(({ hd_active = 'DESTROY' }) => hd_active !== 'DESTROY');
const stories = dramas.filter(({ id, branches }) => !id.startsWith('preface_') && asksOnly(Object.values(branches).flat()));

/** The largest number of taps that a story may take, with all its dead ends. */
const MAX_TAPS = 1000;

test('random taps, skips and answers lead to the end of every story', async () => {
  const game = await play({ account: 'late' });
  const files = new Map(dramas.map(({ id, branches }) => [id, branches]));
  vi.spyOn(DramaQuery.Instance, 'GetDramaDatas').mockImplementation(id => files.get(id));
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {}); // hides the game's log
  const random = seededRandom(1);
  const chapter = Chapter.Instance;
  CommonParams.isJumpOption = false;
  const stuck: string[] = [];
  for (const { id } of stories) {
    chapter.init(id, 1, false);
    for (let taps = 0; chapter.displayed && taps < MAX_TAPS; taps++) {
      const isAsked = stage.child('ChoiceDialog') ?? stage.child('ChapterDeathTips');
      if (!isAsked && random() < 0.2) chapter.skip.jumpHandle();
      else game.tapAt(500 + random() * 560, 120 + random() * 500);
      await game.run(300);
    }
    if (chapter.displayed) stuck.push(`${id}: ${JSON.stringify(chapter.item)}`);
    chapter.removeSelf();
  }
  expect(stories.length).toBeGreaterThan(100);
  expect(stuck).toEqual([]);
  await game.run(5000);
  PlotMainChapter.Instance.removeSelf(); // the map's animations never end
  await game.run(100);
  expect({ timers: clock.count, tweens: Tween.count }).toEqual({ timers: 0, tweens: 0 });
});
