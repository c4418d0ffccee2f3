import { beforeEach, expect, test, vi, type Mock } from 'vitest';
import { dramas } from '../../demo/drama';
import { interactiveSceneOf } from '../../demo/drama/interactiveScenes';
import { ActiveLauncher, type SceneContext } from '../../src/active/ActiveLauncher';
import { DetailPoltQuery } from '../../src/common/plot/DetailPoltQuery';
import { CommonParams } from '../../src/core/CommonParams';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { EventManager } from '../../src/core/EventManager';
import { Figure } from '../../src/core/figures/Skeletons';
import { EventName } from '../../src/core/ids/EventName';
import { Chapter } from '../../src/drama/Chapter';
import { answersOf } from '../../src/drama/choices/answers';
import { ChoiceDialog } from '../../src/drama/choices/ChoiceDialog';
import { DramaReview } from '../../src/drama/DramaReview';
import type { Channel, PlayOptions } from '../../src/engine/Channel';
import { Image } from '../../src/engine/Image';
import type { FileItem } from '../../src/engine/Loader';
import type { Node } from '../../src/engine/Node';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { play, type Game } from '../play';

/**
 * All stories with a question or an interactive scene. "everything" is left out: it shows every effect once, and many of them leave nodes
 * behind.
 */
const stories = dramas.filter(
  ({ id, branches }) =>
    !id.startsWith('preface_') &&
    id !== 'everything' &&
    Object.values(branches).some(steps => steps.some(({ isChoiceDialog, hd_active }) => isChoiceDialog ?? hd_active)),
);
/** The largest number of frames that a story may take. */
const MAX_FRAMES = 5000;

/** A question or an interactive scene, with what is visible and audible there. */
interface Stop {
  at: string;
  sees: string[];
  hears: string[];
  /** Number of lines in the review. */
  lines: number;
}

let chapter: Chapter;
/** The interactive scene that waits for the player. */
let pendingScene: { type: string; callback: SceneContext['callback'] } | undefined;
let players: Mock<(path: string, options?: PlayOptions) => Channel>[];

function* picturesIn(node: Node): Generator<string> {
  if (!node.visible || !node.alpha || node === chapter.box_menu) return;
  if (node instanceof Figure) yield `${node.skId} at ${node.parent!.parent!.x}`;
  else if (node instanceof Image && node.name === 'ROLESPRITE') yield `${node.skin} at ${node.parent!.x}`;
  else if (node instanceof Image) yield node.skin.replace(/weather\/\d/, 'weather/any');
  for (const child of node.children) yield* picturesIn(child);
}

function look(): Stop {
  const { dramaIndex, dialogIndex, item } = chapter;
  // A sound that plays once may still be heard by a quick reader, and is left out when lines are skipped.
  const lasting = players.flatMap(({ mock }) => mock.results.filter((_, i) => mock.calls[i]![1]?.loops !== 1));
  const channels = lasting.map(({ value }) => value as Channel);
  const review = vi.spyOn(DramaReview.Instance, 'setReviewData').mockImplementation(() => {});
  chapter.review.showReviewWindow();
  const [lines = []] = review.mock.lastCall ?? [];
  review.mockRestore();
  return {
    at: `${dramaIndex}, step ${dialogIndex}: ${pendingScene?.type ?? item?.choiceTab}`,
    sees: [...new Set(picturesIn(chapter))].toSorted(),
    hears: channels.flatMap(({ isOver, path }) => (isOver || path.includes('commonClick') ? [] : [path])).toSorted(),
    lines: lines.length,
  };
}

/** Ends an interactive scene successfully. If the scene offers several objects, each visit chooses the next one. */
function endScene({ type, callback }: NonNullable<typeof pendingScene>, visit: number): void {
  const { ends } = interactiveSceneOf(type);
  CommonParams.Chapter_hd_once_result = 1;
  if (ends?.by === 'answers') CommonParams.chooseArray = [...ends.right];
  if (ends?.by !== 'picks') return callback();
  const branches = Object.values(ends.branches);
  callback(type === 'PET_HOSPITAL_CHOICE' ? 1 : (branches[visit] ?? ends.again ?? branches[0]));
}

function answer(key: string): void {
  ChoiceDialog.Instance.removeSelf();
  EventManager.SendEvent(EventName.CHOICE_CHANGE, key);
}

async function begin(game: Game, id: string): Promise<void> {
  const query = DramaQuery.Instance;
  for (const filesOf of [(): FileItem[] => [{ url: query.GetDramaUrl(id) }], () => query.GetDramaResData(id)]) {
    chapter.load(filesOf());
    await game.run(20);
  }
  chapter.init(id, 1, false);
}

/** Plays a story to its end. Returns the state at each question and interactive scene. */
async function playStory(game: Game, id: string, { skips }: { skips: boolean }): Promise<Stop[]> {
  const stops: Stop[] = [];
  await begin(game, id);
  for (let frames = 0; chapter.displayed && frames < MAX_FRAMES; frames++) {
    const isOver = stage.child('ChapterEnd') ?? stage.child('ChapterDeathTips');
    if (isOver) chapter.removeSelf();
    else if (pendingScene || ChoiceDialog.Instance.displayed) {
      await game.run(3500); // until all fades and movements have ended
      const visit = stops.push(look()) - 1;
      const scene = pendingScene;
      pendingScene = undefined;
      const answers = answersOf(chapter.item!.choiceTab);
      if (scene) endScene(scene, visit);
      else answer(answers[visit % answers.length]!.key);
    } else if (skips) chapter.skip.jumpHandle();
    else chapter.showNext();
    await game.run(30);
  }
  expect({ id, chapter: chapter.displayed }).toEqual({ id, chapter: false });
  return stops;
}

/**
 * Takes each deadly answer of a story once. Returns the state at its question before the answer, and again after the return from the dead
 * end.
 */
async function playDeadEnds(game: Game, id: string): Promise<[before: Stop, after: Stop][]> {
  const deaths: [Stop, Stop][] = [];
  const died = new Set<string>();
  let before: Stop | undefined;
  await begin(game, id);
  for (let frames = 0; chapter.displayed && frames < MAX_FRAMES; frames++) {
    if (stage.child('ChapterEnd')) chapter.removeSelf();
    else if (stage.child('ChapterDeathTips')) {
      await game.run(8000);
      await game.press('是', 1000);
    } else if (pendingScene) {
      const scene = pendingScene;
      pendingScene = undefined;
      endScene(scene, frames);
    } else if (ChoiceDialog.Instance.displayed) {
      await game.run(3500);
      const now = { ...look(), at: chapter.item!.choiceTab!, lines: 0 };
      if (before) deaths.push([before, now]);
      const keys = answersOf(now.at).map(({ key }) => key);
      const deadly = keys.find(key => DetailPoltQuery.Instance.checkErrorChoice(key) && !died.has(key));
      before = deadly === undefined ? undefined : now;
      if (deadly) died.add(deadly);
      answer(deadly ?? keys.find(key => !died.has(key))!);
    } else chapter.showNext();
    await game.run(30);
  }
  expect({ id, chapter: chapter.displayed }).toEqual({ id, chapter: false });
  return deaths;
}

let game: Game;
beforeEach(async () => {
  game = await play({ account: 'late' });
  chapter = Chapter.Instance;
  CommonParams.isJumpOption = false;
  players = [vi.spyOn(sound, 'playEffect'), vi.spyOn(sound, 'playMusic')];
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockImplementation(() => {}); // hides the game's log
  vi.spyOn(ActiveLauncher, 'showInterActive').mockImplementation((type, { callback }) => (pendingScene = { type, callback }));
});

test('skipping stops at the same places as reading, with the same pictures, sounds and lines', async () => {
  let stops = 0;
  for (const { id } of stories) {
    const read = await playStory(game, id, { skips: false });
    expect(await playStory(game, id, { skips: true })).toEqual(read);
    stops += read.length;
    players.forEach(player => player.mockClear());
  }
  expect(stops).toBeGreaterThan(300);
});

test('after the return from a dead end, its question looks and sounds as before', async () => {
  let deaths = 0;
  for (const { id } of stories)
    for (const [before, after] of await playDeadEnds(game, id)) {
      expect(after).toEqual(before);
      deaths++;
    }
  expect(deaths).toBeGreaterThan(15);
});
