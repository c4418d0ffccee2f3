import { afterEach, expect, test, vi } from 'vitest';
import type { Start } from '../../server/index';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { FormID } from '../../src/core/ids/FormID';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { stage } from '../../src/engine/Stage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { ShowLimitBag } from '../../src/store/ShowLimitBag';
import { delayDownloads } from '../helpers/delayDownloads';
import { play, type Game } from '../play';

let game: Game;
const room = () => MainRoom.Instance;
const listener = {};

async function enter(account: Start = 'late'): Promise<void> {
  game = await play({ account });
  CommonParams.nMainPersonId = game.player.selectPersonId || -1;
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
}

/** Records which screens would open, instead of opening them. */
function recordOpened(): unknown[][] {
  const opened: unknown[][] = [];
  EventManager.offAll(EventName.INIT_FORM);
  EventManager.on(EventName.INIT_FORM, listener, (...args: unknown[]) => opened.push(args));
  return opened;
}

afterEach(() => {
  vi.restoreAllMocks();
  EventManager.eventDispatcher.offAllOf(listener);
  room().removeSelf();
  game.end();
});

test.each<[Start, Record<string, string>]>([
  ['new', { 祈愿: '1-8', 誓约: '1-8', 见他: '2-2', 猫咪: '24', 委托: '1-14' }],
  ['mid', { 祈愿: '', 誓约: '', 见他: '', 猫咪: '24', 委托: '' }],
  ['late', { 祈愿: '', 誓约: '', 见他: '', 猫咪: '', 委托: '' }],
])('the locked buttons of the player "%s" say what unlocks them', async (account, reasons) => {
  await enter(account);
  const { btn_draw_card, btn_card_bag, btn_hero_foster, btn_cat, btn_dream } = room();
  const buttons = { 祈愿: btn_draw_card, 誓约: btn_card_bag, 见他: btn_hero_foster, 猫咪: btn_cat, 委托: btn_dream };
  for (const [name, button] of Object.entries(buttons)) {
    const opened = recordOpened();
    game.tap(button);
    const reason = reasons[name]!;
    await game.run(reason ? 400 : 1200); // some screens load many files before they open
    expect({ name, opened: opened.length, alpha: button.alpha, reason: !reason || game.sees(reason) }).toEqual({
      name,
      opened: reason ? 0 : 1,
      alpha: reason ? 0.6 : 1,
      reason: true,
    });
    stage.child('CatMain')?.removeSelf(); // the cat's screen opens without the event
    await game.run(2000);
  }
});

test('every entry opens its screen', async () => {
  await enter();
  const opened = recordOpened();
  const { btn_notice, btn_dairyTask, achienementBtn, illustration, mailBtn, btn_shop, btn_main_polt, icon_main_welfare } = room();
  const { img_head } = room();
  for (const control of [
    btn_dairyTask,
    achienementBtn,
    illustration,
    mailBtn,
    btn_shop,
    btn_main_polt,
    icon_main_welfare,
    img_head,
    btn_notice,
  ]) {
    await game.press(control, 300);
    for (const screen of [...stage.children]) if (screen !== room()) screen.removeSelf();
  }
  expect(opened).toEqual([
    [FormID.DAILYTASK],
    [FormID.ACHIEVEMENT],
    [FormID.TUJIAN],
    [FormID.MAIL],
    [FormID.STORE_MAIN, 0],
    [FormID.PLOTENTRANCEMAIN],
    [FormID.WELFAREMAIN, 0],
    [FormID.SET, true /* customer service has written */],
    [FormID.GAME_NOTICE],
  ]);
});

test('while the menus are hidden, their buttons take no taps', async () => {
  await enter();
  game.open(FormID.CHUYOUHEROFOSTER);
  await game.run(1000);
  const { box_menus } = room();
  const places = Array.from({ length: 72 }, (_, i) => ({ x: stage.width - 5 - 40 * (i % 3), y: 5 + 30 * Math.floor(i / 3) }));
  expect(places.filter(at => box_menus.contains(stage.hit(at)))).toEqual([]);
});

test.each([
  ['the door of the story', 1400, 440],
  ['the button that buys diamonds', 1485, 52],
])('a double tap hides the menus, and a double tap where %s was shows them again', async (_what, x, y) => {
  await enter();
  const opened = recordOpened();
  const tapTwice = async (at: { x: number; y: number }) => {
    for (const ms of [250, 300]) {
      game.tapAt(at.x, at.y);
      await game.run(ms);
    }
  };
  await tapTwice(room().btn_hide.middleOnStage);
  expect({ left: room().box_left.alpha, right: room().box_right.alpha, head: room().img_head.alpha }).toEqual({
    left: 0,
    right: 0,
    head: 0,
  });
  await tapTwice({ x, y });
  expect({
    left: room().box_left.x,
    right: room().box_right.right,
    blurAlpha: room().img_blur_bg.alpha,
    playerName: game.sees('阮棠'),
  }).toEqual({ left: 0, right: 0, blurAlpha: 0, playerName: true });
  expect(opened).toEqual([]);
  room().showMenu(true);
  await game.run(300);
  expect(room().img_blur_bg.alpha).toBe(1);
});

test('when the menus come back, their hide button takes no taps for 300 ms', async () => {
  await enter();
  const { btn_hide, box_left } = room();
  const { x, y } = btn_hide.middleOnStage;
  await game.press(btn_hide);
  game.tapAt(780, 360);
  await game.run(250);
  game.tapAt(x, y);
  await game.run(400);
  expect(box_left.alpha).toBe(1);
  await game.press(btn_hide);
  expect(box_left.alpha).toBe(0);
});

test('the sign-in opens by itself once per login, and never during a tutorial', async () => {
  game = await play({ account: 'late' });
  const opened = recordOpened();
  const come = async () => {
    opened.length = 0;
    room().init();
    await game.run(300);
    const seen = opened.some(([id]) => id === FormID.WELFAREMAIN);
    room().removeSelf();
    return seen;
  };
  CommonParams.showSignIn = true;
  CommonParams.helpId = 8;
  const during = await come();
  CommonParams.helpId = -1;
  expect({ during, first: await come(), second: await come() }).toEqual({ during: false, first: true, second: false });
});

test('opening the open main room again changes nothing', async () => {
  await enter();
  const { children } = room();
  const before = [...children];
  const asked = vi.spyOn(game.server, 'send');
  game.open(FormID.MAINR_ROOM);
  await game.run(300);
  expect([[...children], asked.mock.calls.length]).toEqual([before, 0]);
});

test('red dots show where the server says so', async () => {
  await enter();
  expect({ noticeButtonDot: UIUtil.GetRedPoint(room().btn_notice), headDot: UIUtil.GetRedPoint(room().img_head) }).toEqual({
    noticeButtonDot: true,
    headDot: true,
  });
  for (const [id, button] of [
    [FormID.GAME_NOTICE, room().btn_notice],
    [FormID.SET, room().img_head],
  ] as const) {
    EventManager.updateRedState(FormID.PLOTMAINCHAPTER, false);
    expect(UIUtil.GetRedPoint(button)).toBe(true);
    EventManager.updateRedState(id, false);
    expect(UIUtil.GetRedPoint(button)).toBe(false);
  }
  room().redDotHandler();
  await game.run(50);
  expect(UIUtil.GetRedPoint(room().btn_notice)).toBe(true);

  const asked = vi.spyOn(game.server, 'send');
  for (const [hero, requests] of [
    [-1, 1],
    [0, 1],
    [5, 0],
    [-2, 0],
  ] as const) {
    asked.mockClear();
    CommonParams.nMainPersonId = hero;
    room().redDotHandler();
    await game.run(50);
    expect({ hero, requests: asked.mock.calls.length, offers: room().icon_limit_bag.visible }).toEqual({ hero, requests, offers: true });
  }
  expect({ noticeButtonDot: UIUtil.GetRedPoint(room().btn_notice), firstPay: room().icon_first_pay.visible }).toEqual({
    noticeButtonDot: false,
    firstPay: false,
  });
});

test('a limited offer stands beside the first-purchase offer or in its place, and opens by itself once per login', async () => {
  await enter('mid');
  expect({ firstPay: room().icon_first_pay.visible, offersRight: room().icon_limit_bag.right }).toEqual({
    firstPay: true,
    offersRight: 260,
  });
  const shown = vi.spyOn(ShowLimitBag.Instance, 'show').mockReturnValue();
  const missing = async (type?: number) => {
    EventManager.SendEvent(EventName.REFRESH_LIMIT_BAG, type === undefined ? undefined : [type]);
    await game.run(50);
    return shown.mock.calls.length;
  };
  const counts = [
    await missing(GoodsType.CATCOIN),
    await missing(GoodsType.CATCOIN),
    await missing() /* the same bag comes first */,
    await missing(GoodsType.DELEGATE_POWER),
  ];
  expect(counts).toEqual([1, 1, 1, 2]);
  await game.press(room().icon_limit_bag, 50);
  expect(shown.mock.calls.length).toBe(3);
  await missing(GoodsType.DRAW_MATERIAL); // no offer contains this item, and the earlier offers remain
  expect(room().icon_limit_bag.visible).toBe(true);
});

test.each([
  [{ firstName: '', lastName: '棠' }, ['还没有名字', 0.5, true]],
  [{ mentalLevelNeedNum: 0 }, ['阮棠', 0, false]],
])('the head bar of %o', async (record, [name, share, counts]) => {
  await enter();
  Object.assign(game.player, { mentalLevelHasNum: 30, mentalLevelNeedNum: 60, ...record });
  EventManager.SendEvent(EventName.CHANGE_USER_INFO);
  expect({ name: room().text_name.text, progress: room().pro_jinsheng.value, number: room().font_text_jinsheng_num.visible }).toEqual({
    name,
    progress: share,
    number: counts,
  });
});

test('a closed main room leaves no timers behind, and opens again with one bar of currencies', async () => {
  await enter();
  FormEntityMap.closeForm(FormID.MAINR_ROOM);
  await game.run(300);
  expect({ room: room().displayed, hasCurrencies: room().children.some(child => child.name === 'Capital') }).toEqual({
    room: false,
    hasCurrencies: false,
  });
  game.open(FormID.MAINR_ROOM);
  await game.run(300);
  expect(room().children.filter(child => child.name === 'Capital').length).toBe(1);
  expect({ leftX: room().box_left.x, alpha: room().main.alpha }).toEqual({ leftX: 0, alpha: 1 });
});

test('on a slow line the loading screen stays until the pictures of the card draw are there', async () => {
  await enter();
  const arrive = delayDownloads('draw_card_new');
  room().showDrawCard();
  await game.run(12_000);
  expect(stage.child('DrawCardNew')).toBeUndefined();
  arrive();
  await game.run(2000);
  expect(stage.child('DrawCardNew')).toBeDefined();
});
