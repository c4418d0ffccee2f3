import { beforeEach, expect, test } from 'vitest';
import { Capital } from '../../../src/common/spending/Capital';
import { CapitalItem } from '../../../src/common/spending/CapitalItem';
import { EventManager } from '../../../src/core/EventManager';
import { EventName } from '../../../src/core/ids/EventName';
import { FormID } from '../../../src/core/ids/FormID';
import { GameUtil } from '../../../src/core/GameUtil';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { Box } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { UserDataReload } from '../../../src/net/UserDataReload';
import { play, type Game } from '../../play';

let game: Game;
let screen: Box;
beforeEach(async () => {
  game = await play({ account: 'late' });
  screen = stage.addChild(new Box()).size(1560, 720);
});

const show = (...types: GoodsType[]): CapitalItem[] => {
  new Capital().showCapital(types, screen);
  return (screen.child('Capital') as Capital).content.children as CapitalItem[];
};

test('the first currency is rightmost, and a screen has one bar', () => {
  const items = show(GoodsType.DIAMOND, GoodsType.CATCOIN);
  expect(items.map(({ x }) => x)).toEqual([1002, 772]);
  expect(show(GoodsType.TATTER)).toEqual(items);
});

test("the bar shows the balances of the player's record; power also shows its limit", () => {
  Object.assign(game.player, { diamond: 50, currentPower: 30, powerLimit: 120, currentTicket: 2, ticketLimit: 10 });
  const texts = show(GoodsType.DIAMOND, GoodsType.DELEGATE_POWER, GoodsType.DELEGATETICKET, GoodsType.HUOYUE).map(
    item => item.lbl_num.text,
  );
  expect(texts).toEqual(['50', '30/120', '2/10', '']);
});

test('a changed balance pulses once; the others do not', async () => {
  const [diamonds, coins] = show(GoodsType.DIAMOND, GoodsType.CATCOIN) as [CapitalItem, CapitalItem];
  game.player.diamond -= 5; // a change without an event
  await game.run(50);
  expect([diamonds.lbl_num.scale, diamonds.lbl_num.text]).toEqual([1, `${game.player.diamond + 5}`]);
  GameUtil.updataCapital(GoodsType.DIAMOND, -10);
  await game.run(200);
  expect({ diamonds: diamonds.lbl_num.scale, coins: coins.lbl_num.scale }).toEqual({ diamonds: 1.4, coins: 1 });
  await game.run(210);
  expect(diamonds.lbl_num.scale).toBe(1);
  UserDataReload.reloadUserInfoByNet();
  await game.run(200);
  expect(diamonds.lbl_num.text).toBe(`${game.player.diamond}`);
  expect(diamonds.lbl_num.scale).toBeGreaterThan(1.3);
});

test('the bar is removed with its screen, and the next bar shows the balances without a pulse', async () => {
  const [gone] = show(GoodsType.DIAMOND) as [CapitalItem];
  screen.removeSelf();
  expect({ isDestroyed: gone.destroyed, capital: screen.child('Capital') }).toEqual({ isDestroyed: true, capital: undefined });
  GameUtil.updataCapital(GoodsType.DIAMOND, 7);
  stage.addChild(screen);
  const [item] = show(GoodsType.DIAMOND) as [CapitalItem];
  await game.run(100);
  expect([item.lbl_num.text, item.lbl_num.scale]).toEqual([`${game.player.diamond}`, 1]);
});

const STORE = FormID.STORE_MAIN;
const WELFARE = FormID.WELFAREMAIN;

test.each([
  [GoodsType.DIAMOND, STORE, 2],
  [GoodsType.BRANCHTOOL, STORE, 2],
  [GoodsType.DELEGATE_POWER, WELFARE, 3],
  [GoodsType.DELEGATETICKET, WELFARE, 3],
  [GoodsType.CATCOIN, STORE, 0],
])('a tap on currency %i leads to screen %i, tab %i', async (type, id, tab) => {
  const opened: unknown[] = [];
  EventManager.on(EventName.INIT_FORM, opened, (...asked) => opened.push(asked));
  game.tap(show(type)[0]!);
  await game.run(100);
  expect(opened).toEqual([[id, tab]]);
});

test("shards can't be bought, and a message says how to get them", async () => {
  game.tap(show(GoodsType.TATTER)[0]!);
  await game.run(400);
  expect(game.sees('分解多余誓约')).toBe(true);
});
