import { afterEach, expect, test, vi } from 'vitest';
import type { Player } from '../server/machinery/Player';
import { CommonParams } from '../src/core/CommonParams';
import { FormID } from '../src/core/ids/FormID';
import { List } from '../src/engine/List';
import { Node } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { connectPhone } from './helpers/connectPhone';
import { PlayerBot } from './helpers/PlayerBot';
import { play, type Game } from './play';

let game: Game;
let record: Player;

/** The visible screens, without petals and the layers that only block taps while something loads. */
const screens = () => stage.children.filter(({ visible, alpha, name }) => visible && alpha && !/^(_.*|Transition|)$/.test(name));
const top = () => screens().at(-1)!;
/** Finds a control on the topmost screen by a path of names. A number is the cell of a list: "list_clue 2" is the third. */
const control = (path: string): Node | undefined =>
  path
    .split(' ')
    .reduce<Node | undefined>((node, name) => (node instanceof List ? node.getCell(Number(name)) : node?.child(name, true)), top());

/** The largest number of half seconds to wait for anything. */
const MAX_WAITS = 60;

async function until(isSo: () => boolean, complaint: string): Promise<void> {
  for (let waits = 0; !isSo(); waits++) {
    if (waits > MAX_WAITS) throw new Error(`${complaint}. She sees ${top().name}.`);
    await game.run(500);
  }
}

/** Taps controls of the topmost screen, or texts, one after the other, each as soon as it takes taps. */
async function tap(...steps: string[]): Promise<void> {
  for (const step of steps) {
    for (let waits = 0; ; waits++) {
      try {
        game.tap(control(step) ?? step);
        break;
      } catch (obstacle) {
        if (waits > MAX_WAITS) throw obstacle;
        await game.run(500);
      }
    }
    await game.run(1200);
  }
}

/** Closes the topmost pop-up with taps beside it; the pop-up takes them once it is fully open. */
async function tapAside(): Promise<void> {
  const popUp = top();
  const closes = () => {
    if (popUp.displayed) game.tapAt(20, 650);
    return !popUp.displayed;
  };
  await until(closes, 'A tap beside it does not close it');
  await game.run(700);
}

/** Screens that show a reward. `take` taps each step and closes the rewards that follow. */
const rewards = ['ShowReward', 'ShowRewardCard', 'MentalUpGrade', 'CardSuccessLevel'];
async function claim(...steps: string[]): Promise<void> {
  for (const step of steps) {
    await tap(step);
    await until(() => rewards.includes(top().name), `${step} brings nothing`);
    while (rewards.includes(top().name)) await tapAside();
  }
}

/** Taps something that raises the hero's affection, and waits until the message about it is gone. */
async function raiseAffection(step: string): Promise<void> {
  const isTold = () => top().name === 'FeelUpGrade';
  await tap(step);
  await until(isTold, `${step} leaves him cold`);
  await until(() => !isTold(), 'It stays');
}

const BALANCES = ['diamond', 'catCoin', 'grassNum', 'drawNum', 'currentPower', 'mentalNum', 'feelLin'] as const;
const balancesOf = (user: Record<(typeof BALANCES)[number], number>) => BALANCES.map(name => user[name]);

let before: number[] = [];
/** What the player has gained and spent since this function was last called. */
function gains(): Record<string, number> {
  const now = balancesOf(record.user);
  const changes = BALANCES.map((name, i) => [name, now[i]! - (before[i] ?? 0)] as const);
  before = now;
  return Object.fromEntries(changes.filter(([, change]) => change));
}

/**
 * Closes the screens of `path` one by one, back to the main room. There the client's balances must match the server's, and the music play.
 */
async function goHome(...path: string[]): Promise<void> {
  for (const screen of path) {
    expect(top().name).toBe(screen);
    await tap(['btn_back', 'btn_close', 'btn_exit', 'img_close'].find(name => control(name)?.visible)!);
  }
  expect(screens().map(({ name }) => name)).toEqual(['MainRoom']);
  expect(balancesOf(game.player)).toEqual(balancesOf(record.user));
  expect(CommonParams.mainSound?.isStopped).toBe(false);
}

/** Names of the buttons on the topmost screen that have a red dot. */
const redDotNames = () => [...redDots(top())];
function* redDots(node: Node): Generator<string> {
  if (!node.visible) return;
  if ('skin' in node && node.skin === 'commonUI/red_tip.png') yield node.name || node.parent!.name;
  for (const child of node.children) yield* redDots(child);
}

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

test('a whole day with every daily activity, and the next morning all of them are available again', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5); // so that no touch starts a chat
  game = await play({ account: 'late' });
  connectPhone(game, { askPayment: async () => 'paid' });
  record = game.server.player('late');
  const bot = new PlayerBot(game, stage);
  const readUntil = async (screen: string) => {
    while (top().name !== screen) await bot.act();
  };
  gains(); // gains are counted from here on

  // Noon. Welfare opens by itself: today's reward, a gift pack, and lunch with the cat.
  CommonParams.showSignIn = true;
  game.open(FormID.MAINR_ROOM);
  await claim('Day8');
  await tap('超级礼包', '今日茶点');
  await claim('btn_sure');
  await tap('开饭时间');
  await claim('btn_am');
  await goHome('WelfareMain');
  expect(gains()).toEqual({ diamond: 50, currentPower: 20 + 60 });

  // The notices, the login rewards, the mailbox.
  await tap('btn_notice', 'list_notice 1', 'list_notice 2');
  await goHome('GameNotice');
  await tap('icon_contiuousLogin');
  await claim('第一天', '第二天', '第三天', '第四天', '第五天', '第六天');
  await tap('第七天', 'list_card 0');
  await claim('btn_card_reward');
  await goHome('ContinuousLogin');
  expect(gains()).toEqual({ diamond: 100, catCoin: 8000, drawNum: 2 + 5 });
  await tap('mailBtn');
  await claim('btn_get_all_reward');
  await goHome('Mail');
  expect(gains()).toEqual({ catCoin: 50 });

  // The hero: a touch, a cake, a coat, his month card, and a walk round the pond.
  await tap('btn_hero_foster');
  await raiseAffection('img_feel');
  await tap('btn_give_gift', '草莓蛋糕');
  await raiseAffection('give_btn');
  await tapAside();
  expect([...redDots(control('btn_give_gift')!)]).toEqual([]); // the red dot was for the first gift of the day
  await tap('btn_clothe', '雨天风衣');
  await tapAside();
  expect([gains(), record.user.decorateInfo[0]!.decorateId]).toEqual([{ feelLin: 3 + 2 }, 1]);
  await tap('img_card');
  await claim('btn_pay', 'btn_getReward');
  await tap('img_close');
  expect(gains()).toEqual({ diamond: 250 + 60, catCoin: 2000 });
  await tap('img_sweet_encounter');
  await claim('img_sifter');
  await goHome('SweetEncounter', 'ChuyouHeroFoster');
  gains(); // leaves out the random reward of the pond

  // The evening with the hero: his diary, a dream, and a date.
  await tap('btn_hero_foster', 'btn_yuehui', 'img_mld');
  await claim('芝麻');
  await tap('btn_back', 'img_dream', '关灯以后');
  await claim('btn_jump');
  await tap('btn_back', 'btn_back', 'img_arm', '十二公里', '第一节');
  await readUntil('ShowReward');
  await tapAside();
  await goHome('ArmrestMeet', 'GoToAppointment', 'AppointmentView', 'ChuyouHeroFoster');
  expect(gains()).toEqual({ diamond: 15 + 20 + 40, drawNum: 1, feelLin: 4 });

  // A wish, a card to level up, and a case for the strongest cards.
  await tap('btn_draw_card', 'btn_one_draw');
  await game.run(3000); // until the card shows
  game.tapAt(200, 360);
  await goHome('DrawCardNew');
  await tap('btn_card_bag', 'list_card 1', 'btn_auto_choose');
  await claim('btn_level');
  await goHome('CardHandleMain', 'CardOperation');
  expect(gains()).toEqual({ drawNum: -1, catCoin: -7200, feelLin: 8 });
  await tap('btn_dream', '1', 'list_info 1', 'list_clue 0', 'btn_survey_clue');
  await tap('list_card 0', 'list_card 1', 'list_card 2', 'list_card 3', 'list_card 4', 'btn_start');
  await tap('btn_back', 'img_find_clue', 'btn_back');
  await tapAside();
  await goHome('DelegateInfoMain', 'DelegateList', 'DelegateMainNew');
  expect(gains()).toEqual({ diamond: 20, catCoin: 800, currentPower: -10, mentalNum: 30 });

  // The cat eats and goes out, and the player picks its grass.
  await tap('btn_cat', 'img_cat_food', 'list_goods 0', '喂  食');
  await tapAside();
  await tap('img_earth', 'btn_explore');
  await claim('box_grass');
  await goHome('CatMain');
  expect(gains()).toEqual({ grassNum: expect.any(Number) });

  // The phone: a message is answered, and a missed call returned.
  await tap('img_phone', '信息', '地板还在', 'btn_reply', '马上关', 'btn_reply');
  await game.run(6000);
  expect(game.sees('卖鱼的刚到街口')).toBe(true);
  await tap('btn_exit', 'btn_exit', '电话', '未接来电（1）', '[水塔]', '你先下来', '梯子呢', 'btn_exit');
  expect(game.sees('未接来电')).toBe(false);
  await tap('btn_exit', 'btn_exit');
  await goHome();

  // The shop: a ticket for diamonds, and diamonds for money.
  await tap('btn_shop', '心意券x1');
  await claim('give_btn');
  await tap('充值');
  await claim('list_recharge 1');
  await goHome('StoreMain');
  expect(gains()).toEqual({ diamond: 600 - 60 });

  await tap('btn_main_polt', 'btn_0', '5-20');
  await readUntil('PlotMainChapter');
  await goHome('PlotMainChapter', 'PlotEntranceMain');

  // All of this counts for the daily missions.
  await tap('btn_dairyTask');
  await claim('btn_all_reward');
  expect(control('today_active')).toMatchObject({ text: '260' });
  await claim('list_gift 0', 'list_gift 1', 'list_gift 2', 'list_gift 3');
  await goHome('DailyTask');
  await tap('achienementBtn', '探索');
  await claim('list_achievement 0 btn_reward');
  await goHome('Achievement');
  const calls = ['showNoticeRedDot', 'showEmailRedDot', 'showMissionRedDot', 'showContiuousLoginRedDot', 'showSignInRedDot'];
  expect(redDotNames().filter(dot => calls.includes(dot))).toEqual([]);

  // The next morning, with the page still open.
  vi.setSystemTime(new Date(2030, 4, 16, 8));
  await tap('icon_main_welfare');
  await claim('Day9');
  await goHome('WelfareMain');
  expect(redDotNames().filter(dot => calls.includes(dot))).toEqual(['showMissionRedDot', 'showEmailRedDot', 'showSignInRedDot']);
  await tap('btn_dairyTask');
  expect([control('today_active'), control('list_task 1 task_pro')]).toMatchObject([{ text: '0' }, { text: '0/3' }]);
  await goHome('DailyTask');
  await tap('btn_hero_foster', 'btn_give_gift');
  expect(game.sees('今日送礼个数：0/25')).toBe(true); // the hero's month card allows more gifts
  await tapAside();
  await tap('img_card');
  await claim('btn_getReward');
  await tap('img_close');
  await goHome('ChuyouHeroFoster');
  await tap('btn_cat');
  expect(top().name).toBe('ShowReward'); // what the cat has found on its way
  await tapAside();
  await goHome('CatMain');
});
