import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { ClueBreak } from '../../src/cat/ClueBreak';
import { ClueCollect } from '../../src/cat/ClueCollect';
import { ClueStory } from '../../src/cat/ClueStory';
import { AskCardReviewBox } from '../../src/common/goods/AskCardReviewBox';
import { isUndisturbed } from '../../src/core/undisturbed';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { delayAnswer } from '../helpers/delayAnswer';
import { play, type Game } from '../play';

let game: Game;
let record: Player;
const rows = () => ClueCollect.Instance.list_collect;

beforeEach(async () => {
  game = await play({ account: 'late' }); // the first case is solved, the second can be solved, the third has two clues
  record = game.server.player('late');
  game.open(FormID.CLUECOLLECT);
  await game.run(1000);
});
afterEach(() => game.end());

test('a solved case is the last of the stories, with all names filled in', async () => {
  const [first, second] = [0, 1].map(index => rows().getCell(index)!);
  expect([first!.title_text.text, second!.title_text.text]).toEqual(['五个贼', '去海边的地道']);
  await game.press(second!.btn_break); // one clue is missing
  await game.press(first!.btn_break);
  await game.press(first!.btn_break);
  expect({ brokenCases: record.brokenCases, button: first!.btn_break.skin, borderAlpha: first!.border.alpha }).toEqual({
    brokenCases: [1, 2],
    button: 'clue/clue_success.png',
    borderAlpha: 0.5,
  });

  await game.press('破解');
  const { list_break, read_story, btn_back } = ClueBreak.Instance;
  expect(list_break.cells.map(({ title }) => title.text)).toEqual(['第十二分钟', '五个贼']);
  await game.press(read_story);
  expect({ message: game.sees(`${game.player.petName}叼回来的东西`), isUndisturbed: isUndisturbed() }).toEqual({
    message: true,
    isUndisturbed: true,
  });
  await game.press(ClueStory.Instance.btn_back);
  expect({ clueStory: ClueStory.Instance.displayed, isUndisturbed: isUndisturbed(), breakListCells: list_break.cells.length }).toEqual({
    clueStory: false,
    isUndisturbed: false,
    breakListCells: 2,
  });
  await game.press('收集', 20); // the two tabs never lie over each other
  expect({ clueBreak: ClueBreak.Instance.displayed, rows: rows().displayed }).toEqual({ clueBreak: false, rows: true });
  await game.press('破解');
  await game.press(btn_back);
  expect({ clueBreak: ClueBreak.Instance.displayed, clueCollect: ClueCollect.Instance.displayed }).toEqual({
    clueBreak: false,
    clueCollect: false,
  });
});

test('a case whose solution takes a while appears among the solved ones, also when the player is there already', async () => {
  const arrive = delayAnswer(game, 'clue/doUnlockClueCase');
  await game.press(rows().getCell(0)!.btn_break);
  await game.press('破解', 900);
  arrive();
  await game.run(900);
  expect(ClueBreak.Instance.list_break.cells.map(({ title }) => title.text)).toEqual(['第十二分钟', '五个贼']);
});

test('a case is broken only when the server says so', async () => {
  const { btn_break } = rows().getCell(0)!;
  const { network } = game.server;
  game.server.network = () => '{"success":1}';
  await game.press(btn_break);
  expect(btn_break.skin).toBe('clue/btn_break.png');
  game.server.network = network;
  await game.press(btn_break);
  expect(btn_break.skin).toBe('clue/clue_success.png');
});

test('the pages turn with the arrows and with a finger', async () => {
  const story = ClueStory.Instance;
  const texts = () => [story.text_left.text, story.text_right.text];
  const arrows = () => ({ left: story.img_left.visible, right: story.img_right.visible });
  const text = (n: number) => StringUtil.UtilText(`clue_story_7_${n}`);
  game.open(FormID.CLUESTORY, { caseId: 7, backgroundId: 7, culeProcess: 100, isLock: 2, culeList: [] }, []);
  await game.run(1200);
  expect(arrows()).toEqual({ left: false, right: true });
  await game.drag(story.img_book, { x: -150 });
  expect(texts()[1]).toBe(text(1));
  await game.drag(story.img_book, { x: -151 });
  expect({ texts: texts(), arrows: arrows() }).toEqual({ texts: [text(2), text(3)], arrows: { left: true, right: true } });
  for (let page = 2; page < 6; page++) await game.press(story.img_right); // the last of eleven texts stands alone on its two pages
  expect({ texts: texts(), arrows: arrows() }).toEqual({ texts: [text(10), ''], arrows: { left: true, right: false } });
  await game.drag(story.img_book, { x: 200 });
  expect(texts()[0]).toBe(text(8));
  await game.drag(story.img_book, { x: -800 }); // ends beside the book, so the page stays
  expect(texts()[0]).toBe(text(8));
});

test('a clue that the cat brings home shows at once; a missing clue says where to find it', async () => {
  const third = () => rows().getCell(1)!;
  await game.press(third().list_good.getCell(1)!);
  expect(game.sees('【一块墙灰】')).toBe(true);
  AskCardReviewBox.Instance.removeSelf();
  EventManager.SendEvent(EventName.CLUEINFO_REHRESH, [[{ type: GoodsType.CLUE, id: 330008, num: 1 }]]);
  await game.run(100);
  expect({ progress: third().progress_text.text, lock: third().list_good.getCell(1)!.img_lock.visible }).toEqual({
    progress: '3/3',
    lock: false,
  });
});

test('opened again over the solved cases, the book shows its list without asking the server', async () => {
  const asked: string[] = [];
  const { network } = game.server;
  game.server.network = (next, call) => {
    asked.push(call.path);
    return network(next, call);
  };
  await game.press('破解');
  game.open(FormID.CLUECOLLECT);
  await game.run(1000);
  expect({ asked, isListed: game.sees('五个贼'), clueBreak: ClueBreak.Instance.displayed }).toEqual({
    asked: [],
    isListed: true,
    clueBreak: false,
  });
});

test('without cases a message says how to get them', async () => {
  ClueCollect.Instance.removeSelf();
  game.server.network = (next, { path }) => (path === 'clue/queryConfigClueCase' ? JSON.stringify({ success: 1, data: [] }) : next());
  game.open(FormID.CLUECOLLECT);
  await game.run(600);
  expect(game.sees('暂无收集中线索')).toBe(true);
  await game.press('破解');
  expect({ message: game.sees('暂无破解线索'), rightBox: ClueBreak.Instance.right_box.visible }).toEqual({
    message: true,
    rightBox: false,
  });
});
