import { describe, expect, test, vi } from 'vitest';
import { CountDown } from '../../src/active/later/CountDown';
import { LittleScene } from '../../src/active/LittleScene';
import { CookDumplings } from '../../src/active/scenes/CookDumplings';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { AskBox } from '../../src/core/tips/AskBox';
import { Chapter } from '../../src/drama/Chapter';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { delayDownloads } from '../helpers/delayDownloads';
import { failDownloads } from '../helpers/failDownloads';
import type { Game } from '../play';
import { AFTER, sceneStep, playScene, line } from './playScene';

const types =
  `SLIDE_UP_DOWN SLIDE_BOX SHAKE_TIAOJIU SHAKE_PHONE SLIDE_WIPE TOUCHTATTER SHAKE_DICE COOK TEA DRINKCOFFEE MIXCOLOR SLIDE_PHONE CALLBACK DANCE
  SENDMESSAGE FOURMESSAGE1 FOURMESSAGE2 FOURMESSAGE3 THREEMESSAGE JIANLI PASS_WORD_CALC
  PET_HOSPITAL_CHOICE COMPUTER_LABORATORY ARCHIVES_INFORMATION EXPRESSPROBLEM
  VERIFICATIONDAILY LOOKNOTEBOOKONE LOOKNOTEBOOKTWO BROWSEARROW EMAILREPLY CHATCONTENT COMPUTERCONTENT COMPUTERCONTENT_EX TAKEPHOTO
  ATM COMPUTERINPUT PRY_FLOOR FEED_CAT_FOOD PICK_UP_BANK_CARD KEY_MOVE EVIDENCENOTE HOUSTENTRANCE ROOMEXPLORATION ROOMEXPLORATIONTWO
  PICK_UP_CAT PICK_UP_FOOD FLOOR_GUIDE BUSINESS_TOWER_CHOICE FOLLOW_PERSON BLACK_VIDEO FLASH_LIGHT DRAGON COUNT_DOWN BOX_FLOAT`.split(
    /\s+/,
  );

/** Opens, closes and repeats each interactive scene. No timer, tween or node of it may be left. */
test.each(types)('%s leaves nothing behind', async type => {
  const { game, chapter } = await playScene(sceneStep(type, { value: 0, messageId: 'message_1', phone_name: 'phone_home' }));
  const left: unknown[] = [];
  for (let time = 0; time < 2; time++) {
    await game.run(3000);
    expect([...stage.children, ...chapter.box_inter_action.children].filter(child => child instanceof LittleScene)).toHaveLength(1);
    chapter.removeSelf();
    await game.run(1000);
    left.push([
      clock.count,
      Tween.count,
      stage.children.map(child => child.name),
      chapter.box_scenebg.children.length,
      chapter.box_inter_action.children.length,
    ]);
    Chapter.Instance.init('100', 1, false);
  }
  expect(left[1]).toEqual(left[0]);
});

test.each([
  ['she sends the proof', (game: Game) => game.tap(AskBox.Instance.btn_sure)],
  ['she does not', (game: Game) => game.tapAt(60, 60)],
])('the story goes on when %s', async (_what, answer) => {
  const { game } = await playScene(sceneStep('SEND_PROOF'));
  answer(game);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

describe('on a bad network', () => {
  const FILES = 'email_reply';

  /** Waits until the game asks whether to load the scene once more, and taps beside the question. */
  const goOnWithout = async (game: Game): Promise<void> => {
    await game.run(11_000);
    game.tapAt(20, 400);
    await game.run(1000);
  };

  test("a scene that can't be loaded is not counted as lost: the player can try again", async () => {
    const restore = failDownloads('cook');
    const { game, scene } = await playScene(sceneStep('COOK'));
    await game.run(11_000);
    restore();
    game.tap(AskBox.Instance.btn_sure);
    await game.run(1000);
    expect(scene(CookDumplings).displayed).toBe(true);
  });

  test('a scene of several steps is skipped as a whole when the player goes on without it', async () => {
    const restore = failDownloads(FILES);
    const { game, next, chapter } = await playScene(sceneStep('EMAILREPLY'), line('二'), sceneStep('EMAILREPLY'));
    await goOnWithout(game);
    expect(game.sees('二')).toBe(true);
    restore();
    await next();
    await game.run(1000);
    expect({ storyGoesOn: game.sees(AFTER), openScenes: chapter.box_inter_action.children.length }).toEqual({
      storyGoesOn: true,
      openScenes: 0,
    });
  });

  test('after the player went on without a scene of one step, it plays at the next step that names it', async () => {
    const restore = failDownloads('count_down');
    const { game, next, scene } = await playScene(sceneStep('COUNT_DOWN'), line('二'), sceneStep('COUNT_DOWN'));
    await goOnWithout(game);
    expect(game.sees('二')).toBe(true);
    restore();
    await next();
    await game.run(1000);
    expect(scene(CountDown).displayed).toBe(true);
  });

  test('a scene whose files arrive slowly is not skipped, and the player sees that it is loading', async () => {
    const deliver = delayDownloads(FILES);
    const { game, chapter } = await playScene(sceneStep('EMAILREPLY'));
    for (let i = 0; i < 3; i++) {
      await game.run(6000);
      loader.load('version.json', { fresh: true }); // something arrives, so the connection is alive
    }
    const seen = () => ({ sign: stage.child('LOADING')?.childAt(0)?.visible, scenes: chapter.box_inter_action.children.length });
    expect(seen()).toEqual({ sign: true, scenes: 0 });
    deliver();
    await game.run(1000);
    expect(seen()).toEqual({ sign: undefined, scenes: 1 });
  });

  test('a scene that is loaded too late does not open in the next story', async () => {
    const deliver = delayDownloads(FILES);
    const { game, chapter } = await playScene(sceneStep('EMAILREPLY'));
    const another = vi.spyOn(DramaQuery.Instance, 'GetDramaData').mockReturnValue([line('二')]);
    chapter.init('100', 1, false);
    another.mockRestore();
    deliver();
    await game.run(2000);
    expect({ message: game.sees('二'), openScenes: chapter.box_inter_action.children.length }).toEqual({ message: true, openScenes: 0 });
  });
});

test('a scene that does not exist is skipped, also right behind an open line', async () => {
  const { game, next } = await playScene(line('看。'), sceneStep('NOTHING'), sceneStep('NOTHING'));
  await next();
  await game.run(500);
  expect(game.sees(AFTER)).toBe(true);
});
