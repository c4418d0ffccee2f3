import { describe, expect, test } from 'vitest';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { clock } from '../../src/engine/Clock';
import type { Image } from '../../src/engine/Image';
import type { Node } from '../../src/engine/Node';
import { Tween } from '../../src/engine/Tween';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { perform, type Performance } from './perform';

const line = (more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText: '分镜。', dialogFrameAnim: '1', ...more });
const board = (storyBoardEx: string, more: DramaItem = {}): DramaItem => line({ storyBoardEx, fj_ActionTime: 500, ...more });

const boards = ({ chapter }: Performance): readonly Node[] => chapter.box_story_board.children;
/** The visible parts of a story board, with their positions. */
const seen = (story: Performance, at = 0): Record<string, number[]> =>
  Object.fromEntries(
    (boards(story)[at]?.children ?? [])
      .filter(({ name, alpha, visible }) => name && alpha > 0 && visible)
      .map(({ name, x, y }) => [name, [Math.round(x), Math.round(y)]]),
  );
const skinOf = (story: Performance, name: string): string => (boards(story)[0]!.child(name) as Image).skin;

describe.each([
  ['1', { img_fj_1: [1048, 160], img_fj_2: [512, 464], img_heimu: [-780, 464] }],
  ['4', { img_story_board_1: [1205, 360], img_story_board_2: [355, 360] }],
  ['5', { img_story_board_1: [780, 360] }],
  ['6', { img_story_board_1: [780, 179], img_story_board_2: [780, 554] }],
  ['7', { img_story_board_1: [780, 360], img_story_board_2: [780, 360] }],
  [
    '8',
    {
      img_story_board_1: [289, 360],
      img_story_board_2: [790, 360],
      img_story_board_3: [1280, 360],
      img_mask_1: [287, 360],
      img_mask_2: [790, 360],
    },
  ],
  ['9', { img_story_board_1: [-147, 0], img_story_board_2: [700, -280] }],
  ['10', { img_story_board_1: [780, 179] }],
])('a page of kind %s', (kind, panels) => {
  test('fades in, stays over the next steps and fades out', async () => {
    const story = await perform({ drama: [board(`${kind},board_try`), line(), board('-1'), line()] });
    await story.game.run(3000);
    expect(seen(story)).toEqual(panels);
    await story.next();
    expect(seen(story)).toEqual(panels);
    await story.next();
    await story.game.run(1000);
    expect(boards(story)).toHaveLength(0);
  });

  test('leaves no nodes behind when the player leaves while it fades in', async () => {
    const story = await perform({ drama: [line(), board(`${kind},board_try`), line()] });
    await story.next();
    await story.game.press(story.chapter.returnBtn, 5000);
    PlotMainChapter.Instance.removeSelf(); // the map's animations never end
    await story.game.run(100);
    expect({ boards: boards(story).length, timers: clock.count, tweens: Tween.count }).toEqual({ boards: 0, timers: 0, tweens: 0 });
  });
});

test.each([
  ['4', 3, { img_story_board_1: [1205, 360], img_story_board_2: [355, 360], img_story_board_3: [780, 360] }],
  ['10', 2, { img_story_board_1: [780, 179], img_story_board_2: [780, 554] }],
  ['10', 3, { img_story_board_1: [780, 179], img_story_board_2: [720, 554] }],
])('a page of kind %s shows its next part each time that a step names it (%i times)', async (kind, times, panels) => {
  const story = await perform({ drama: Array.from({ length: times }, () => board(`${kind},board_try`)) });
  for (let i = 1; i < times; i++) {
    await story.game.run(1000);
    await story.next();
  }
  await story.game.run(1000);
  expect([boards(story).length, seen(story)]).toEqual([1, panels]);
});

test('a pair of pictures is replaced, the second picture first', async () => {
  const ids = ['board_try', 'board_try', 'board_cuffs_1', 'board_cuffs_2'];
  const story = await perform({ drama: ids.map(id => board(`5,${id}`)) });
  for (let i = 1; i < ids.length; i++) {
    await story.game.run(1000);
    await story.next();
  }
  await story.game.run(1000);
  expect(skinOf(story, 'img_story_board_1')).toContain('cuffs_2');
  expect(skinOf(story, 'img_story_board_2')).toContain('cuffs_1');
});

test('the cat is searched for on three panels, each named by its own step', async () => {
  const story = await perform({ drama: [1, 2, 3, 4].map(n => board(`LOOK_CAT,board_try_${n}`)) });
  for (let i = 0; i < 3; i++) {
    await story.game.run(1000);
    await story.next();
  }
  expect(seen(story)).toEqual({ img_1: [0, 0], img_2: [1560, 0], img_3: [0, 720] });
});

test('two flares in the dark stop the story, and continue to the next step', async () => {
  const story = await perform({ drama: [board('2,board_try'), line({ dialogText: '别的地方。' }), line()] });
  await story.tap();
  await story.tap();
  expect(story.line).toBe('分镜。');
  await story.game.run(2500);
  expect(story.line).toBe('别的地方。');
  await story.game.run(5000);
  expect(story.line).toBe('别的地方。');
});

test.each([
  ['SHOW_UP', 1, 0, -50],
  ['SHOW_CENTER', 1, 0, 0],
  ['DA_ER_GUANG', 1, 0, 0],
  ['MOVE_LEFT', 1, 0, 1],
  ['SHOW_ALPHA', 1, 0, 0],
  ['', 0, 0, 0],
])('one picture moves by %s', async (storyBoardAction, alpha, centerX, centerY) => {
  const story = await perform({ drama: [board('3,board_try', { storyBoardAction }), board('-1')] });
  await story.game.run(1500);
  const { alpha: light, centerX: x, centerY: y } = boards(story)[0]!.children[0]!;
  expect([light, Math.abs(x), y]).toEqual([alpha, centerX, centerY]);
  await story.next();
  await story.game.run(1600);
  expect(boards(story)).toHaveLength(0);
});

test.each(['RUN', 'FADE_ALPHA'])('%s repeats until the picture is removed', async storyBoardAction => {
  const story = await perform({ drama: [board('3,board_try', { storyBoardAction }), board('-1')] });
  const panel = boards(story)[0]!.children[0]!;
  const spots = new Set<string>();
  for (let i = 0; i < 40; i++) {
    await story.game.run(170);
    spots.add([panel.alpha, panel.centerX, panel.centerY].join());
  }
  expect(spots.size).toBeGreaterThan(3);
  await story.next();
  await story.game.run(2000);
  expect({ boards: boards(story).length, isMoving: Tween.isRunning(panel) }).toEqual({ boards: 0, isMoving: false });
});

test('a page that a step names while it fades out is shown again', async () => {
  const story = await perform({ drama: [board('4,board_try'), board('-1'), board('4,board_try'), line()] });
  await story.game.run(2000);
  await story.next();
  await story.next();
  await story.game.run(2000);
  expect([boards(story).length, Object.keys(seen(story))]).toEqual([1, ['img_story_board_1', 'img_story_board_2']]);
});

describe('a skip to the next question', () => {
  const skipped = async (...steps: DramaItem[]): Promise<Performance> => {
    const story = await perform({ drama: [board('6,board_try'), ...steps, line({ isChoiceDialog: 4, choiceTab: '好,on' })], on: [line()] });
    await story.game.run(2000);
    await story.game.press(story.chapter.jumpBtn, 2000);
    return story;
  };

  test('removes the page', async () => {
    expect(boards(await skipped(line()))).toHaveLength(0);
  });

  test('shows the page that it has skipped over', async () => {
    const story = await skipped(board('4,board_cuffs'), line());
    expect(Object.keys(seen(story, 1))).toEqual(['img_story_board_1', 'img_story_board_2']);
  });
});

test.each(['board_try', '11,board_try', '4,board_try,more', 'toString,board_try', '4,'])('"%s" shows no page', async value => {
  const story = await perform({ drama: [board(value)] });
  expect(boards(story)).toHaveLength(0);
});
