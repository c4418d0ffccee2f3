import { afterEach, beforeEach, expect, test } from 'vitest';
import { FormID } from '../../src/core/ids/FormID';
import { AccumulationReward } from '../../src/store/AccumulationReward';
import { StoreMain } from '../../src/store/StoreMain';
import { play, type Game } from '../play';

const screen = () => AccumulationReward.Instance;
/** The text on the button of the tier in view. */
const button = () => [screen().btn_recharge, screen().btn_getReward, screen().btn_al_get].find(({ visible }) => visible)?.label;
let game: Game;

/** The player has paid 128 yuan: three of five tiers can be claimed. */
beforeEach(async () => {
  game = await play({ account: 'late' });
  game.open(FormID.ACCUMULATIONREWARD);
  await game.run(1000);
});
afterEach(() => game.end());

test('all tiers can be paged through, reached and not reached', async () => {
  const { img_arrow_left, img_arrow_right, lbl_need_num } = screen();
  const tier = () => ({ left: img_arrow_left.visible, right: img_arrow_right.visible, button: button(), price: lbl_need_num.text });
  const seen = [tier()];
  for (let i = 0; i < 4; i++) {
    await game.press(img_arrow_right);
    seen.push(tier());
  }
  expect(seen).toEqual([
    { left: false, right: true, button: '领取', price: '6元' },
    { left: true, right: true, button: '领取', price: '30元' },
    { left: true, right: true, button: '领取', price: '98元' },
    { left: true, right: true, button: '充值', price: '328元' },
    { left: true, right: false, button: '充值', price: '648元' },
  ]);
  expect(screen().progress.value).toBeCloseTo(128 / 648);
  await game.press(screen().btn_recharge);
  expect({ screen: screen().displayed, shopTab: StoreMain.Instance.viewStack.selectedIndex }).toEqual({ screen: false, shopTab: 2 });
});

test('the button claims the first due tier, whichever tier is shown, and a message says so', async () => {
  const { catCoin } = game.player;
  await game.press(screen().img_arrow_right);
  await game.press(screen().btn_getReward);
  expect([button(), game.player.catCoin]).toEqual(['领取', catCoin + 8000]); // the tier before can be claimed, too
  await game.press(screen().btn_getReward);
  expect(button()).toBe('已领取');
  await game.press(screen().img_arrow_left);
  expect(button()).toBe('已领取');
});

test('the four cards can be opened', async () => {
  await game.press(screen().list_card.getCell(3)!);
  expect(screen().img_card_bg.skin).toBe('res/card/card_15.jpg');
  expect(screen().list_card.cells.map(({ img_grow }) => img_grow.visible)).toEqual([false, false, false, true]);
});
