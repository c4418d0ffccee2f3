import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { EventManager } from '../../src/core/EventManager';
import type { Figure } from '../../src/core/figures/Skeletons';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { MissionType } from '../../src/core/ids/MissionType';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { ShowReturnGift } from '../../src/heroFoster/ShowReturnGift';
import { Xianliao } from '../../src/heroFoster/Xianliao';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { play, type Game } from '../play';
import { delayDownloads } from '../helpers/delayDownloads';

let game: Game;
const screen = () => ChuyouHeroFoster.Instance;
const record = () => game.server.player('late');
const action = () => (MainRoom.Instance.box_people.childAt(0) as Figure).animation;

async function meet(): Promise<void> {
  await game.press(MainRoom.Instance.btn_hero_foster, 1500);
}

/** Taps beside the text, which shows the next line. */
async function goOn(): Promise<void> {
  game.tapAt(780, 300);
  await game.run(250);
}

beforeEach(async () => {
  game = await play({ account: 'late' });
  game.open(FormID.MAINR_ROOM);
  await game.run(800);
});

afterEach(() => {
  vi.restoreAllMocks();
  game.end();
});

test('sometimes a touch starts a chat: the chosen answer leads to his reply and raises affection', async () => {
  await meet();
  const { feelLin } = game.player;
  vi.spyOn(Math, 'random').mockReturnValue(0.01);
  await game.press(screen().img_feel, 2300);
  expect({ line: game.sees('你排第一个，怎么最后一个买到？'), speaker: game.sees('阮棠'), action: action() }).toEqual({
    line: true,
    speaker: true,
    action: 'talk_2',
  });
  await goOn();
  expect({ line: game.sees('后面的人说，他比较急。'), speaker: game.sees('林知远'), action: action() }).toEqual({
    line: true,
    speaker: true,
    action: 'talk_1',
  });
  await goOn();
  await goOn();
  await goOn(); // has no effect while answers are offered
  await game.press('明天我排你后面', 100);
  expect({ line: game.sees('谁来我都说你急'), choice: Xianliao.Instance.box_choice.visible }).toEqual({ line: true, choice: false });
  for (let i = 0; i < 4; i++) await goOn();
  await game.run(300);
  expect({ smallTalk: Xianliao.Instance.displayed, affection: FeelUpGrade.Instance.displayed, change: game.sees('+3') }).toEqual({
    smallTalk: false,
    affection: true,
    change: true,
  });
  await game.run(2000);
  expect({ serverAffection: record().user.feelLin, shownAffection: game.player.feelLin, touches: record().chimes[0]!.left }).toEqual({
    serverAffection: feelLin + 3,
    shownAffection: feelLin + 3,
    touches: 3,
  });
  vi.mocked(Math.random).mockReturnValue(0.5);
  await game.press(screen().img_feel, 1000);
  expect(screen().text_touch_num.text).toBe('2');
});

test('after three gifts the hero gives one back, once', async () => {
  record().counts[`${MissionType.SEND_GIFT} with 1`] = { ever: 3, day: 0, today: 0, week: 0, thisWeek: 0 };
  const owned = record().goods[160_001]!;
  await meet();
  await goOn(); // while the petals still fall
  await game.run(2500);
  expect(game.sees('这支铅笔，请你收下。')).toBe(true);
  for (let i = 0; i < 5; i++) await goOn();
  expect(ShowReturnGift.Instance.displayed).toBe(false);
  await goOn();
  await game.run(2700);
  expect({ title: game.sees('林知远的回礼'), owned: record().goods[160_001] }).toEqual({ title: true, owned: owned + 1 });
  const { y } = ShowReturnGift.Instance.flower_0;
  await game.run(1000);
  expect(ShowReturnGift.Instance.flower_0.y).toBeGreaterThan(y); // the petals fall
  await game.press(ShowReturnGift.Instance.receive_gift_btn, 300);
  expect({ returnGift: ShowReturnGift.Instance.displayed, message: game.sees('收好啦') }).toEqual({ returnGift: false, message: true });
  await game.press(screen().btn_back);
  await meet();
  await game.run(2500);
  expect({ message: game.sees('请你收下'), owned: record().goods[160_001] }).toEqual({ message: false, owned: owned + 1 });
});

test('the return gift of another hero shows when he is selected', async () => {
  record().counts[`${MissionType.SEND_GIFT} with 2`] = { ever: 7, day: 0, today: 0, week: 0, thisWeek: 0 };
  await meet();
  await game.press(screen().btn_change_role, 400);
  const asked: string[] = [];
  game.server.network = (next, { path }) => (asked.push(path), next());
  await game.press(screen().persion_2, 4000);
  expect({ line: game.sees('给你！一片瓦！'), times: record().counts[`${MissionType.GIFTBACK} with 2`]!.ever }).toEqual({
    line: true,
    times: 1,
  });
  // a second call would get an answer after the screen is closed
  expect(asked.filter(path => path === 'present/rewardPresent')).toHaveLength(1);
});

test('a hero who is loaded late hands over one gift, and the next one another time', async () => {
  record().counts[`${MissionType.SEND_GIFT} with 3`] = { ever: 7, day: 0, today: 0, week: 0, thisWeek: 0 };
  await meet();
  const arrive = delayDownloads('coriath');
  await game.press(screen().btn_change_role, 400);
  await game.press(screen().persion_3, 2000);
  arrive();
  await game.run(3000);
  expect(record().counts[`${MissionType.GIFTBACK} with 3`]!.ever).toBe(1);
});

test('a hero who is loaded while the phone is open keeps his gift for another time', async () => {
  await meet();
  game.open(FormID.PHONE_PARTNER);
  await game.run(1000);
  record().counts[`${MissionType.SEND_GIFT} with 1`] = { ever: 3, day: 0, today: 0, week: 0, thisWeek: 0 };
  EventManager.SendEvent(EventName.REFRESH_PEOPLE);
  await game.run(500);
  expect(record().counts[`${MissionType.GIFTBACK} with 1`]).toBeUndefined();
});
