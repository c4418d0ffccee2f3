import { afterEach, beforeEach, expect, test } from 'vitest';
import type { Player } from '../../server/machinery/Player';
import { refuse } from '../../server/index';
import { roll } from '../../server/rules/chance';
import { GiftBuy } from '../../src/common/spending/GiftBuy';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { FormID } from '../../src/core/ids/FormID';
import { ShowSweetChip } from '../../src/dates/ShowSweetChip';
import { SweetEncounter } from '../../src/dates/SweetEncounter';
import type { Node } from '../../src/engine/Node';
import type { Goods } from '../../src/net/answers/base';
import { NetDao } from '../../src/net/NetDao';
import { play, type Game } from '../play';
import { loseNextAnswer } from '../helpers/loseNextAnswer';

let game: Game;
let record: Player;
const board = () => SweetEncounter.Instance;
const token = () => ({ x: board().img_player.x, y: board().img_player.y });
const shown = () => ({ met: board().font_num.value, dice: board().lbl_sifter_num.text });
const stone = (cell: number) => board().box_grid.childAt(cell - 1)!;

/** Taps a node twice without a frame in between. */
async function doubleTap(target: Node, ms: number): Promise<void> {
  game.tap(target);
  const { x, y } = target.middleOnStage;
  game.tapAt(x, y);
  await game.run(ms);
}
async function open(): Promise<void> {
  game.open(FormID.SWEET_ENCOUNTER);
  await game.run(600);
}
/** Changes the player's luck until the next throw of the die will show this number. */
function prepareThrow(face: number): void {
  while (1 + Math.floor(6 * roll({ luck: record.luck })) !== face) record.luck++;
}

/** The player stands on the 18th stone, has had 18 encounters, and has five dice. */
beforeEach(async () => {
  game = await play({ account: 'late' });
  record = game.server.player('late');
});
afterEach(() => game.end());

test('the die rolls for a second; the token moves as many stones, lights the last one and brings its reward', async () => {
  const { diamond } = record.user;
  record.pond = { ...record.pond, cell: 21, lit: [1] };
  prepareThrow(4);
  await open();
  expect([shown(), stone(2).alpha]).toEqual([{ met: '18', dice: '剩余骰子：5' }, 0.3]);
  await game.press(board().img_sifter, 900);
  expect({ isRolling: board().anim_sifter.playing, cell: record.pond.cell, nextCount: game.sees('19') }).toEqual({
    isRolling: true,
    cell: 21,
    nextCount: false,
  });
  await game.run(200);
  expect([board().img_sifter_num.skin, shown()]).toEqual(['sweet_encounter/4.png', { met: '19', dice: '剩余骰子：4' }]);
  await game.run(500 + 480);
  expect(token()).toEqual({ x: 1321, y: 262 }); // past the corner, back on the first stones
  await game.run(3 * 500);
  expect({ token: token(), stoneAlpha: stone(2).alpha, cell: record.pond.cell }).toEqual({
    token: { x: 1201, y: 502 },
    stoneAlpha: 1,
    cell: 2,
  });
  await game.run(600);
  expect({ rewards: ShowReward.Instance.displayed, diamond: game.player.diamond }).toEqual({ rewards: true, diamond: diamond + 20 });
});

test.each<[string, () => void, number]>([
  ['is refused', () => (record.pond.met = [11, 4, 3, 1]), 19], // the player has thrown on another device
  ['does not arrive', refuseNextThrow, 18],
  ['loses its answer', () => loseNextAnswer(game, 'activity/playChess'), 18],
])('a throw that %s costs nothing more, and the die is ready again', async (_what, spoil, before) => {
  await open();
  spoil();
  await game.press(board().img_sifter, 12_000); // after five seconds the call is sent again
  if (ShowReward.Instance.displayed) game.tapAt(20, 400);
  await game.run(600);
  const thrown = record.pond.met.reduce((sum, times) => sum + times) - before;
  expect({ isDisabled: board().img_sifter.disabled, isMasked: board().img_sifter_mask.visible, dice: record.goods[400001] }).toEqual({
    isDisabled: false,
    isMasked: false,
    dice: 5 - thrown,
  });
  expect(shown()).toEqual({ met: `${before + thrown}`, dice: `剩余骰子：${5 - thrown}` });
  await game.press(board().img_sifter, 6000);
  expect({ met: shown().met, rewards: ShowReward.Instance.displayed }).toEqual({ met: `${before + thrown + 1}`, rewards: true });
});

test('a throw whose answer was lost before the player left is shown when she comes back, and costs nothing more', async () => {
  record.goods[400001] = 1;
  record.pond.cell = 21;
  prepareThrow(4);
  await open();
  const { network } = game.server;
  game.server.network = (next, request) => {
    const answer = next();
    if (request.path === 'activity/playChess') throw new Error('cut');
    return answer;
  };
  await game.press(board().img_sifter, 1600);
  await game.press(board().btn_back, 600);
  game.server.network = network;
  await open();
  await game.run(700);
  expect({ number: board().img_sifter_num.skin, token: token() }).toEqual({ number: 'sweet_encounter/4.png', token: { x: 1321, y: 146 } });
  await game.run(3000);
  expect({ token: token(), rewards: ShowReward.Instance.displayed, shown: shown() }).toEqual({
    token: { x: 1201, y: 502 },
    rewards: true,
    shown: { met: '19', dice: '剩余骰子：0' },
  });
});

function refuseNextThrow(): void {
  const { network } = game.server;
  game.server.network = (next, request) => {
    if (request.path !== 'activity/playChess') return network(next, request);
    game.server.network = network;
    return refuse('S0000', 'a test');
  };
}

test('leaving during a move keeps the reward and the new position', async () => {
  const { catCoin } = record.user;
  record.pond.cell = 10;
  prepareThrow(4);
  await open();
  await game.press(board().img_sifter, 2300);
  await game.press(board().btn_back, 3000);
  expect({ board: board().displayed, rewards: ShowReward.Instance.displayed, catCoin: game.player.catCoin }).toEqual({
    board: false,
    rewards: false,
    catCoin: catCoin + 500,
  });
  await open();
  expect({ token: token(), playerScaleY: board().img_player.scaleY, isDisabled: board().img_sifter.disabled }).toEqual({
    token: { x: 482, y: 262 },
    playerScaleY: 1,
    isDisabled: false,
  });
});

test('a double tap throws once, and takes a reward once', async () => {
  await open();
  await doubleTap(board().img_sifter, 6000);
  expect([shown(), record.goods[400001]]).toEqual([{ met: '19', dice: '剩余骰子：4' }, 4]);
  await game.press(ShowReward.Instance.lbl_mask);

  const { clothesCoinNum } = record.user;
  const reward = board().list_reward.getCell(1)!; // the reward for ten encounters
  loseNextAnswer(game, 'activity/getMeetCountReward');
  await doubleTap(reward, 6000);
  expect({ coins: record.user.clothesCoinNum - clothesCoinNum, rewards: ShowReward.Instance.displayed }).toEqual({
    coins: 100,
    rewards: true,
  });
  await game.press(ShowReward.Instance.lbl_mask);
  expect({ canClaim: reward.img_get_reward.visible, redDot: reward.img_red.visible }).toEqual({ canClaim: true, redDot: false });
  await game.press(reward);
  expect({ coins: record.user.clothesCoinNum - clothesCoinNum, name: game.sees('毛线球') }).toEqual({ coins: 100, name: true }); // the claimed reward only shows its name now
});

test('a reward claimed during a move is not closed by the reward at the end of the move', async () => {
  record.pond.cell = 10;
  prepareThrow(4);
  await open();
  await game.press(board().img_sifter, 2000);
  await game.press(board().list_reward.getCell(1)!, 3000); // the reward for ten encounters
  const told = () => ShowReward.Instance.list_reward.array!.map(reward => (reward as Goods).num);
  expect({ rewards: told(), isDisabled: board().img_sifter.disabled }).toEqual({ rewards: [100], isDisabled: false });
  await game.press(ShowReward.Instance.lbl_mask, 1000);
  expect(told()).toEqual([500]);
});

test('without dice the die opens their purchase; without diamonds the store opens', async () => {
  record.goods[400001] = 0;
  await open();
  await game.press(board().img_sifter);
  await game.press(GiftBuy.Instance.img_right);
  await game.press(GiftBuy.Instance.give_btn, 1000);
  expect({ shown: shown().dice, owned: record.goods[400001] }).toEqual({ shown: '剩余骰子：2', owned: 2 });
  record.user.diamond = game.player.diamond = 29;
  await game.press(board().img_add_sifter);
  expect({ purchase: GiftBuy.Instance.displayed, message: game.sees('当前星钻不足') }).toEqual({ purchase: false, message: true });
});

test('dice whose purchase lost its answer are counted once, also when the board has opened again before the player repeats it', async () => {
  await open();
  loseNextAnswer(game, 'activity/buyChess', { fails: true });
  await game.press(board().img_add_sifter);
  await game.press(GiftBuy.Instance.img_right);
  await game.press(GiftBuy.Instance.give_btn, 1000);
  await game.press(board().btn_back, 600);
  await open();
  await game.press(board().img_add_sifter);
  await game.press(GiftBuy.Instance.give_btn, 1000);
  expect({ shown: shown().dice, owned: record.goods[400001] }).toEqual({ shown: '剩余骰子：7', owned: 7 });
});

test("the last piece of a hero's lost item empties its stone; the last unlit stone brings the gift", async () => {
  Object.assign(record.goods, { 390001: 2 });
  record.pond = { ...record.pond, cell: 3, lit: Array.from({ length: 23 }, (_, i) => i + 1).filter(cell => cell !== 4) };
  prepareThrow(1);
  await open();
  const head = board().box_reward.children.find(icon => 'skin' in icon && icon.skin === 'sweet_encounter/head_390001.png')!;
  expect(head.visible).toBe(true);
  await game.press(board().img_sifter, 3500);
  expect({ head: head.visible, cloth: record.goods[390001], clothName: game.sees('林知远的衣料'), diamonds: game.sees('星钻') }).toEqual({
    head: false,
    cloth: 3,
    clothName: true,
    diamonds: true,
  });
});

test('the clothes button shines while a hero has a new item, which is received once', async () => {
  const { diamond } = record.user;
  await open();
  expect(board().img_cloth_shine.visible).toBe(true);
  await game.press(board().img_cloth_exchange);
  const row = ShowSweetChip.Instance.chip_list.getCell(0)!;
  expect({
    percent: row.percent_tip.text,
    progress: row.pb_times.value,
    first: row.img_red_20.visible,
    second: row.img_red_60.visible,
  }).toEqual({ percent: '10', progress: 0.2, first: true, second: false });
  await game.press(row.percent_60);
  expect(ShowReward.Instance.displayed).toBe(false);
  await game.press(row.percent_20);
  expect({ diamond: record.user.diamond, rewards: ShowReward.Instance.displayed }).toEqual({ diamond: diamond + 60, rewards: true });
  await game.press(ShowReward.Instance.lbl_mask);
  await game.press(row.percent_20);
  expect({ diamond: record.user.diamond, message: game.sees('奖励已经领取啦'), secondReward: row.receive_20.visible }).toEqual({
    diamond: diamond + 60,
    message: true,
    secondReward: true,
  });
  game.tapAt(60, 600);
  expect({
    clothReward: ShowSweetChip.Instance.displayed,
    shine: board().img_cloth_shine.visible,
    received: board().img_cloth_get.visible,
  }).toEqual({ clothReward: false, shine: false, received: true });
});

test('reading a date section for the first time brings a die', async () => {
  game = await play({ account: 'mid' });
  record = game.server.player('mid');
  for (const dice of [11, 11]) {
    NetDao.markRead({ chapterId: 2, plotId: '300100100', chooseId: '' });
    await game.run(100);
    NetDao.querySweetMeetList();
    await game.run(100);
    expect(record.goods[400001]).toBe(dice);
  }
});
