import { afterEach, beforeEach, expect, test } from 'vitest';
import { FormID } from '../../src/core/ids/FormID';
import { AccumulationReward } from '../../src/store/AccumulationReward';
import { StoreMain } from '../../src/store/StoreMain';
import { play, type Game } from '../play';

const screen = () => AccumulationReward.Instance;
/** The text on the button of the tier in view. */
const button = () => [screen().btn_recharge, screen().btn_getReward, screen().btn_al_get].find(({ visible }) => visible)?.label;
const arrows = () => [screen().img_arrow_left.visible, screen().img_arrow_right.visible];
let game: Game;

/** The player has paid 128 yuan: three of five tiers can be claimed. */
beforeEach(async () => {
  game = await play({ account: 'late' });
  game.open(FormID.ACCUMULATIONREWARD);
  await game.run(1000);
});
afterEach(() => game.end());

test('she steps through what she has reached and what she has not', async () => {
  const seen = [[...arrows(), button(), screen().lbl_need_num.text]];
  for (let i = 0; i < 4; i++) {
    await game.press(screen().img_arrow_right);
    seen.push([...arrows(), button(), screen().lbl_need_num.text]);
  }
  expect(seen).toEqual([
    [false, true, '领取', '6元'],
    [true, true, '领取', '30元'],
    [true, true, '领取', '98元'],
    [true, true, '充值', '328元'],
    [true, false, '充值', '648元'],
  ]);
  expect(screen().progress.value).toBeCloseTo(128 / 648);
  await game.press(screen().btn_recharge);
  expect({ screen: screen().displayed, shopTab: StoreMain.Instance.viewStack.selectedIndex }).toEqual({ screen: false, shopTab: 2 });
});

test('the first tier that waits is hers, whichever she looks at, and the screen says so', async () => {
  const { catCoin } = game.player;
  await game.press(screen().img_arrow_right);
  await game.press(screen().btn_getReward);
  expect([button(), game.player.catCoin]).toEqual(['领取', catCoin + 8000]); // the tier before can be claimed, too
  await game.press(screen().btn_getReward);
  expect(button()).toBe('已领取');
  await game.press(screen().img_arrow_left);
  expect(button()).toBe('已领取');
});

test('four cards can be looked at', async () => {
  await game.press(screen().list_card.getCell(3)!);
  expect(screen().img_card_bg.skin).toBe('res/card/card_15.jpg');
  expect(screen().list_card.cells.map(({ img_grow }) => img_grow.visible)).toEqual([false, false, false, true]);
});
