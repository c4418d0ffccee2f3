import { afterEach, expect, test, vi } from 'vitest';
import type { Player } from '../server/machinery/Player';
import { CommonParams } from '../src/core/CommonParams';
import { FormID } from '../src/core/ids/FormID';
import { List } from '../src/engine/List';
import { Node } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { givePhone } from './helpers/givePhone';
import { Newcomer } from './helpers/Newcomer';
import { play, type Game } from './play';

let game: Game;
let her: Player;

/** Without petals, and what only takes the taps while something loads. */
const screens = () => stage.children.filter(({ visible, alpha, name }) => visible && alpha && !/^(_.*|Transition|)$/.test(name));
const top = () => screens().at(-1)!;
/** What the topmost screen calls so: a control, a cell of a list ("list_clue 2" is the third one), or a control in there. */
const control = (path: string): Node | undefined =>
  path
    .split(' ')
    .reduce<Node | undefined>((node, name) => (node instanceof List ? node.getCell(Number(name)) : node?.child(name, true)), top());

/** Half seconds that she waits for anything. */
const PATIENCE = 60;

async function until(isSo: () => boolean, complaint: string): Promise<void> {
  for (let waits = 0; !isSo(); waits++) {
    if (waits > PATIENCE) throw new Error(`${complaint}. She sees ${top().name}.`);
    await game.run(500);
  }
}

/** She taps controls of the topmost screen, or what can be read, one after the other, each as soon as it takes taps. */
async function tap(...steps: string[]): Promise<void> {
  for (const step of steps) {
    for (let waits = 0; ; waits++) {
      try {
        game.tap(control(step) ?? step);
        break;
      } catch (obstacle) {
        if (waits > PATIENCE) throw obstacle;
        await game.run(500);
      }
    }
    await game.run(1200);
  }
}

/** Beside a pop-up, which closes it as soon as all of it is there. */
async function tapAside(): Promise<void> {
  const popUp = top();
  const closes = () => {
    if (popUp.displayed) game.tapAt(20, 650);
    return !popUp.displayed;
  };
  await until(closes, 'A tap beside it does not close it');
  await game.run(700);
}

/** What a tap brings is shown, piece by piece. */
const rewards = ['ShowReward', 'ShowRewardCard', 'MentalUpGrade', 'CardSuccessLevel'];
async function take(...steps: string[]): Promise<void> {
  for (const step of steps) {
    await tap(step);
    await until(() => rewards.includes(top().name), `${step} brings nothing`);
    while (rewards.includes(top().name)) await tapAside();
  }
}

/** What he feels rises over everything for a moment. */
async function please(step: string): Promise<void> {
  const isTold = () => top().name === 'FeelUpGrade';
  await tap(step);
  await until(isTold, `${step} leaves him cold`);
  await until(() => !isTold(), 'It stays');
}

const PURSE = ['diamond', 'catCoin', 'grassNum', 'drawNum', 'currentPower', 'mentalNum', 'feelLin'] as const;
const purseOf = (user: Record<(typeof PURSE)[number], number>) => PURSE.map(name => user[name]);

/** What she has got and spent since this was asked last. */
let before: number[] = [];
function gains(): Record<string, number> {
  const now = purseOf(her.user);
  const changes = PURSE.map((name, i) => [name, now[i]! - (before[i] ?? 0)] as const);
  before = now;
  return Object.fromEntries(changes.filter(([, change]) => change));
}

/** Each screen leads back to the one before it, and the last one to her room. There she reads what the server knows, to its music. */
async function goHome(...path: string[]): Promise<void> {
  for (const screen of path) {
    expect(top().name).toBe(screen);
    await tap(['btn_back', 'btn_close', 'btn_exit', 'img_close'].find(name => control(name)?.visible)!);
  }
  expect(screens().map(({ name }) => name)).toEqual(['MainRoom']);
  expect(purseOf(game.player)).toEqual(purseOf(her.user));
  expect(CommonParams.mainSound?.isStopped).toBe(false);
}

/** What calls her in her room. */
const dots = () => [...redDots(top())];
function* redDots(node: Node): Generator<string> {
  if (!node.visible) return;
  if ('skin' in node && node.skin === 'commonUI/red_tip.png') yield node.name || node.parent!.name;
  for (const child of node.children) yield* redDots(child);
}

afterEach(() => {
  game.end();
  globalThis.nativeSide = undefined;
});

test('a day with everything that there is to do, and the next morning it is all there again', async () => {
  vi.spyOn(Math, 'random').mockReturnValue(0.5); // no touch becomes a chat
  game = await play({ account: 'late' });
  givePhone(game, { askPayment: async () => 'paid' });
  her = game.server.player('late');
  const she = new Newcomer(game, stage);
  const readUntil = async (screen: string) => {
    while (top().name !== screen) await she.act();
  };
  gains(); // from here on

  // It is noon. Welfare comes by itself: today's reward, a present, and lunch with the cat.
  CommonParams.showSignIn = true;
  game.open(FormID.MAINR_ROOM);
  await take('Day 8');
  await tap('超级礼包', '今日茶点');
  await take('btn_sure');
  await tap('开饭时间');
  await take('btn_am');
  await goHome('WelfareMain');
  expect(gains()).toEqual({ diamond: 50, currentPower: 20 + 60 });

  // What is new, her seventh evening, and her letters.
  await tap('btn_notice', 'list_notice 1', 'list_notice 2');
  await goHome('GameNotice');
  await tap('icon_contiuousLogin');
  await take('第一天', '第二天', '第三天', '第四天', '第五天', '第六天');
  await tap('第七天', 'list_card 0');
  await take('btn_card_reward');
  await goHome('ContinuousLogin');
  expect(gains()).toEqual({ diamond: 100, catCoin: 8000, drawNum: 2 + 5 });
  await tap('mailBtn');
  await take('btn_get_all_reward');
  await goHome('Mail');
  expect(gains()).toEqual({ catCoin: 50 });

  // Him: a touch, a cake, a coat, his month card, and a walk round the pond.
  await tap('btn_hero_foster');
  await please('img_feel');
  await tap('btn_give_gift', '草莓蛋糕');
  await please('give_btn');
  await tapAside();
  expect([...redDots(control('btn_give_gift')!)]).toEqual([]); // it called for the first gift of the day
  await tap('btn_clothe', '雨天风衣');
  await tapAside();
  expect([gains(), her.user.decorateInfo[0]!.decorateId]).toEqual([{ feelLin: 3 + 2 }, 1]);
  await tap('img_card');
  await take('btn_pay', 'btn_getReward');
  await tap('img_close');
  expect(gains()).toEqual({ diamond: 250 + 60, catCoin: 2000 });
  await tap('img_sweet_encounter');
  await take('img_sifter');
  await goHome('SweetEncounter', 'ChuyouHeroFoster');
  gains(); // whatever lay there

  // An evening with him: his diary, his voice in the dark, and a date.
  await tap('btn_hero_foster', 'btn_yuehui', 'img_mld');
  await take('芝麻');
  await tap('btn_back', 'img_dream', '关灯以后');
  await take('btn_jump');
  await tap('btn_back', 'btn_back', 'img_arm', '十二公里', '第一节');
  await readUntil('ShowReward');
  await tapAside();
  await goHome('ArmrestMeet', 'GoToAppointment', 'AppointmentView', 'ChuyouHeroFoster');
  expect(gains()).toEqual({ diamond: 15 + 20 + 40, drawNum: 1, feelLin: 4 });

  // A wish, a card that grows, and a commission for the strongest ones.
  await tap('btn_draw_card', 'btn_one_draw');
  await game.run(3000); // it comes out of the light
  game.tapAt(200, 360);
  await goHome('DrawCardNew');
  await tap('btn_card_bag', 'list_card 1', 'btn_auto_choose');
  await take('btn_level');
  await goHome('CardHandleMain', 'CardOperation');
  expect(gains()).toEqual({ drawNum: -1, catCoin: -7200, feelLin: 8 });
  await tap('btn_dream', '1', 'list_info 1', 'list_clue 0', 'btn_survey_clue');
  await tap('list_card 0', 'list_card 1', 'list_card 2', 'list_card 3', 'list_card 4', 'btn_start');
  await tap('btn_back', 'img_find_clue', 'btn_back');
  await tapAside();
  await goHome('DelegateInfoMain', 'DelegateList', 'DelegateMainNew');
  expect(gains()).toEqual({ diamond: 20, catCoin: 800, currentPower: -10, mentalNum: 30 });

  // The cat eats and goes out, and she picks its grass.
  await tap('btn_cat', 'img_cat_food', 'list_goods 0', '喂  食');
  await tapAside();
  await tap('img_earth', 'btn_explore');
  await take('box_grass');
  await goHome('CatMain');
  expect(gains()).toEqual({ grassNum: expect.any(Number) });

  // She answers one of them, and calls another one back.
  await tap('img_phone', '信息', '地板还在', 'btn_reply', '马上关', 'btn_reply');
  await game.run(6000);
  expect(game.sees('卖鱼的刚到街口')).toBe(true);
  await tap('btn_exit', 'btn_exit', '电话', '未接来电（1）', '[水塔]', '你先下来', '梯子呢', 'btn_exit');
  expect(game.sees('未接来电')).toBe(false);
  await tap('btn_exit', 'btn_exit');
  await goHome();

  // The shop: something for diamonds, and diamonds for money.
  await tap('btn_shop', '心意券x1');
  await take('give_btn');
  await tap('充值');
  await take('list_recharge 1');
  await goHome('StoreMain');
  expect(gains()).toEqual({ diamond: 600 - 60 });

  await tap('btn_main_polt', 'btn_0', '5-20');
  await readUntil('PlotMainChapter');
  await goHome('PlotMainChapter', 'PlotEntranceMain');

  // All of that counts for the missions of the day.
  await tap('btn_dairyTask');
  await take('btn_all_reward');
  expect(control('today_active')).toMatchObject({ text: '260' });
  await take('list_gift 0', 'list_gift 1', 'list_gift 2', 'list_gift 3');
  await goHome('DailyTask');
  await tap('achienementBtn', '探索');
  await take('list_achievement 0 btn_reward');
  await goHome('Achievement');
  const calls = ['showNoticeRedDot', 'showEmailRedDot', 'showMissionRedDot', 'showContiuousLoginRedDot', 'showSignInRedDot'];
  expect(dots().filter(dot => calls.includes(dot))).toEqual([]);

  // The page has been open all night.
  vi.setSystemTime(new Date(2030, 4, 16, 8));
  await tap('icon_main_welfare');
  await take('Day 9');
  await goHome('WelfareMain');
  expect(dots().filter(dot => calls.includes(dot))).toEqual(['showMissionRedDot', 'showEmailRedDot', 'showSignInRedDot']);
  await tap('btn_dairyTask');
  expect([control('today_active'), control('list_task 1 task_pro')]).toMatchObject([{ text: '0' }, { text: '0/3' }]);
  await goHome('DailyTask');
  await tap('btn_hero_foster', 'btn_give_gift');
  expect(game.sees('今日送礼个数：0/25')).toBe(true); // his month card allows more
  await tapAside();
  await tap('img_card');
  await take('btn_getReward');
  await tap('img_close');
  await goHome('ChuyouHeroFoster');
  await tap('btn_cat');
  expect(top().name).toBe('ShowReward'); // it has brought something home
  await tapAside();
  await goHome('CatMain');
});
