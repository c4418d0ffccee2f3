import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CardOperation } from '../../src/cards/CardOperation';
import { AskSpendBox } from '../../src/common/spending/AskSpendBox';
import { FeelUpGrade } from '../../src/common/levels/FeelUpGrade';
import { Help } from '../../src/common/guide/Help';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import type { Figure } from '../../src/core/figures/Skeletons';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { DelegateFightFinish } from '../../src/delegate/DelegateFightFinish';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { GiftBoxNew } from '../../src/heroFoster/GiftBoxNew';
import { ShowFeelReward } from '../../src/heroFoster/ShowFeelReward';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { UserDataReload } from '../../src/net/UserDataReload';
import { play, type Game } from '../play';
import { delayAnswer } from '../helpers/delayAnswer';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

let game: Game;
const screen = () => ChuyouHeroFoster.Instance;
const server = () => game.server.player('late');
const hero = () => MainRoom.Instance.box_people.childAt(0) as Figure | undefined;

/** Opens the hero's screen from the main room. */
async function meet(): Promise<void> {
  await game.press(MainRoom.Instance.btn_hero_foster, 1500);
}

/** Touches the hero, and waits for his line and the affection message to end. */
async function touch(): Promise<void> {
  await game.press(screen().img_feel, 5000);
}

beforeEach(async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5); // so that no touch starts a chat
  game = await play({ account: 'late' });
  game.open(FormID.MAINR_ROOM);
  await game.run(800);
  await meet();
});

afterEach(() => {
  vi.restoreAllMocks();
  game.end();
});

test('three touches raise affection, then the chime needs a rest, and the hero says so', async () => {
  const { feelLin } = game.player;
  const shown = () => [screen().lbl_feel_num.text, screen().text_touch_num.text, game.player.feelLin, server().moods[0]];
  expect(shown()).toEqual(['0/98', '3', feelLin, 72]);
  await game.press(screen().img_feel, 1400);
  expect({ change: game.sees('+3'), affection: FeelUpGrade.Instance.displayed }).toEqual({ change: true, affection: true });
  await game.run(3000);
  expect(shown()).toEqual(['3/98', '2', feelLin + 3, 76]);
  await touch();
  await touch();
  expect([...shown(), server().user.feelLin]).toEqual(['9/98', '0', feelLin + 9, 84, feelLin + 9]);
  expect({ message: game.sees('风铃在歇着'), countdown: game.sees('04:5') }).toEqual({ message: true, countdown: true });
  await touch();
  expect(server().moods[0]).toBe(84);
  game.tap(screen().img_feel);
  expect(game.sees('风铃宣布休庭')).toBe(true);
});

test('the chime is ready when its time has passed, also on a page that was hidden for an hour', async () => {
  for (let i = 0; i < 3; i++) await touch();
  vi.setSystemTime(Date.now() + 60 * 60_000);
  await game.run(1500);
  expect({ touches: screen().text_touch_num.text, countdown: screen().text_touch_cut_down.visible }).toEqual({
    touches: '3',
    countdown: false,
  });
  await touch();
  expect(screen().text_touch_num.text).toBe('2');
});

test('the chime can be woken for diamonds, once and for the shown price', async () => {
  await game.press(screen().btn_touch_buy, 100);
  expect(game.sees('风铃醒着呢')).toBe(true);
  for (let i = 0; i < 3; i++) await touch();
  const { diamond } = game.player;
  await game.press(screen().btn_touch_buy, 400);
  expect({ message: game.sees('花一点星钻'), price: AskSpendBox.Instance.spend_num.text }).toEqual({ message: true, price: '10' });
  await game.press(AskSpendBox.Instance.btn_sure);
  expect({ touches: screen().text_touch_num.text, shownDiamonds: game.player.diamond, serverDiamonds: server().user.diamond }).toEqual({
    touches: '3',
    shownDiamonds: diamond - 10,
    serverDiamonds: diamond - 10,
  });
});

test('the chime follows the server again after a lost answer, and after touches on another device', async () => {
  const touches = () => [screen().text_touch_num.text, screen().text_touch_cut_down.visible, server().chimes[0]!.left];
  loseNextAnswer(game, 'touch/touchRole', { fails: true });
  await touch();
  await game.press(screen().btn_back, 1500);
  await meet();
  for (let i = 0; i < 2; i++) await touch(); // the first one brings the lost answer
  expect(touches()).toEqual(['1', false, 1]);
  loseNextAnswer(game, 'touch/touchRole', { fails: true });
  await touch();
  server().chimes[0] = { left: 3, restsUntil: 0 }; // the chime has rested
  await touch();
  expect(touches()).toEqual(['3', false, 3]);
  server().chimes[0] = { left: 0, restsUntil: Date.now() + 60_000 };
  await touch();
  expect(touches()).toEqual(['0', true, 0]);
});

test('a new affection level shows also when the player has gone back to the main room', async () => {
  Object.assign(server().user, { feelLin: server().user.feelLin + 97 });
  await game.press(screen().img_feel, 300);
  game.tapAt(700, 300); // closes the hero's line
  await game.run(300);
  await game.press(screen().btn_back, 2800);
  expect({ screen: screen().displayed, level: game.sees('Lv.51') }).toEqual({ screen: false, level: true });
});

/** Selects another hero. The petals hide the change of the figures. */
async function choose(index: 1 | 2 | 3 | 4, ms = 2000): Promise<void> {
  await game.press(screen().btn_change_role, 400);
  game.tap(screen()[`persion_${index}`]);
  await game.run(ms);
}

test('a double tap on the button of the heroes opens the list and selects none', async () => {
  const { x, y } = screen().btn_change_role.localToGlobal({ x: 46, y: 15 });
  game.tapAt(x, y);
  await game.run(100);
  game.tapAt(x, y);
  await game.run(400);
  expect({ heroes: screen().box_persion.visible, heroId: CommonParams.nMainPersonId }).toEqual({ heroes: true, heroId: 1 });
});

test.each(['btn_change_role', 'box_mood'] as const)('what %s has just opened lets no tap through', async button => {
  const { x, y } = screen().btn_give_gift.middleOnStage;
  game.tap(screen()[button]);
  await game.run(100);
  game.tapAt(x, y);
  await game.run(1000);
  expect(GiftBoxNew.Instance.displayed).toBe(false);
});

test('another hero comes with all his data, and stays selected in the main room', async () => {
  await touch();
  await choose(2);
  expect({ level: screen().lbl_feel_level.text, touches: screen().text_touch_num.text }).toEqual({ level: 'Lv.35', touches: '3' });
  expect(screen().img_face.skin).toContain('face_3');
  await touch();
  expect(server().user.feelLu).toBe(1417 + 5);
  await game.press(screen().btn_back);
  expect({ heroId: CommonParams.nMainPersonId, shownId: game.player.selectPersonId, serverId: server().user.selectPersonId }).toEqual({
    heroId: 2,
    shownId: 2,
    serverId: 2,
  });
  expect({ screen: screen().displayed, figure: hero()?.skId }).toEqual({ screen: false, figure: 'res/spine/ambrel_pifu/ambrel_pifu.sk' });
});

test('the hero whom the player visits gets her touches also after the login was renewed', async () => {
  await choose(2);
  UserDataReload.loadPlayer({ success: () => {}, fail: () => {} });
  await game.run(100);
  await touch();
  expect(server().user).toMatchObject({ feelLin: game.player.feelLin, feelLu: 1417 + 5 });
});

test('after quick changes between the screens, the hero is visible and taps count', async () => {
  await choose(2, 100);
  screen().exitForm();
  MainRoom.Instance.showMenu(true);
  await game.run(400);
  expect(hero()?.skId).toBe('res/spine/ambrel_pifu/ambrel_pifu.sk');
  await game.run(1500);
  await meet();
  await choose(3);
  await choose(3);
  await choose(1);
  expect(hero()?.skId).toBe('res/spine/tesvaro_maoer/tesvaro_maoer.sk');
  await game.press(screen().btn_back, 20);
  MainRoom.Instance.showChuyouHandler();
  await game.run(1500);
  await touch();
  expect({ screen: screen().displayed, touches: screen().text_touch_num.text }).toEqual({ screen: true, touches: '2' });
});

test('the main room has its menus again when a lost fight leads from the hero to the cards', async () => {
  const { btn_card_level } = DelegateFightFinish.Instance;
  const menus = () => [MainRoom.Instance.box_right.alpha, MainRoom.Instance.box_left.alpha];
  expect(menus()).toEqual([0, 0]);
  btn_card_level.event('click');
  await game.run(1000);
  expect({ hero: screen().displayed, cards: CardOperation.Instance.displayed, menus: menus() }).toEqual({
    hero: false,
    cards: true,
    menus: [1, 1],
  });
});

test('closing the screen leaves no timers behind', async () => {
  const running = () => clock.count + Tween.count;
  await game.press(screen().btn_back, 3000);
  const before = running();
  await meet();
  game.tap(screen().img_feel);
  await game.run(700); // during the hero's line and the hearts
  screen().exitForm();
  MainRoom.Instance.showMenu(true);
  await game.run(6000);
  expect(running()).toBeLessThanOrEqual(before);
  expect(screen().box_heart.children).toHaveLength(0);
});

test('the balances are right when answers arrive in another order', async () => {
  const arrive = delayAnswer(game, 'touch/touchRole'); // other answers contain the touch already
  await game.press(screen().img_feel, 500);
  screen().addMoodNum(0);
  screen().addFeelNum(0);
  await game.run(500);
  arrive();
  await game.run(3000);
  expect([game.player.feelLin, screen().lbl_feel_num.text]).toEqual([server().user.feelLin, '3/98']);
});

test.each([1280, 1560])('the guide leads from the chime to the first reward and to the gifts, on a stage %i wide', async width => {
  stage.size(width, 720);
  await game.press(screen().btn_back, 800);
  Object.assign(server().user, { feelLin: 0, feelLinLevel: 1 });
  const guide = Help.Instance;
  Object.assign(CommonParams, { helpId: HelpID.new_branch_polt, guideStep: 2 });
  stage.addChild(guide);
  guide.nextStep(HelpID.new_branch_polt);
  /** Taps where the finger of the guide points, after checking the step. */
  const follow = async (step: number, ms = 1800) => {
    expect({ guide: guide.displayed, guideStep: guide.guideStep }).toEqual({ guide: true, guideStep: step });
    game.tapAt(guide.img_mouse.x, guide.img_mouse.y);
    await game.run(ms);
  };
  await game.run(800);
  await follow(3);
  await follow(4, 5000);
  await follow(5);
  await follow(6);
  expect(ShowReward.Instance.displayed).toBe(true);
  await game.press(ShowReward.Instance.lbl_mask, 300);
  game.tapAt(700, 400);
  await game.run(800);
  expect({ guideStep: guide.guideStep, rewards: ShowFeelReward.Instance.displayed }).toEqual({ guideStep: 7, rewards: false });
});
