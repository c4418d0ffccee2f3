import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { Chat } from '../../src/heroFoster/Chat';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { play, type Game } from '../play';

let game: Game;
const chat = () => Chat.Instance;
const tapAnywhere = () => game.tapAt(400, 200);

beforeEach(async () => {
  game = await play({ account: 'late' });
  CommonParams.nMainPersonId = 1;
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
});
afterEach(() => {
  vi.restoreAllMocks();
  MainRoom.Instance.removeSelf();
  game.end();
});

test('several lines are tapped through, and the main room shows again', async () => {
  const texts = vi.spyOn(StringUtil, 'UtilText').mockImplementation(key => (key === 'cant_give_gift_1' ? 'A|B|C' : key));
  chat().showCntGiveGiftInfo();
  const seen: string[] = [];
  for (let i = 0; i < 3; i++) {
    seen.push(`${chat().nameText.text}: ${chat().dreamText.text} ${chat().img_name_bg.skin}`);
    tapAnywhere(); // too early to have an effect
    await game.run(220);
    tapAnywhere();
  }
  expect(seen).toEqual([
    'lover_name_1: A storyUI/person_1_1.png',
    '阮棠: B storyUI/person_1_0.png',
    'lover_name_1: C storyUI/person_1_1.png',
  ]);
  await game.run(220);
  expect(chat().displayed).toBe(false);
  texts.mockRestore();
});

test('a tap beside a line closes it and shows the menus again, also when the line ends at the same moment', async () => {
  const menus = vi.fn<(show: boolean) => void>();
  EventManager.on(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, menus, menus);
  for (const alsoEnds of [false, true]) {
    menus.mockClear();
    chat().showTalkBg('一句');
    chat().showTalkBg('另一句');
    await game.run(220);
    expect([chat().dreamText.text, chat().dreamText_ex.text]).toEqual(['另一句', '另一句']);
    tapAnywhere();
    if (alsoEnds) chat().closeLayer();
    await game.run(220);
    expect({ chat: chat().displayed, menusCalls: menus.mock.calls }).toEqual({ chat: false, menusCalls: [[true]] });
  }
  EventManager.off(EventName.SHOW_HERO_FOSTER_RIGHT_MENU, menus, menus);
});

test('a timed line closes after three seconds, or after its own time', async () => {
  for (const [duration, ms] of [
    [undefined, 3000],
    [500, 500],
  ] as const) {
    chat().showTalkEx('今天就到这里吧。', duration);
    await game.run(ms - 50);
    expect(chat().displayed).toBe(true);
    await game.run(300);
    expect(chat().displayed).toBe(false);
  }
});
