import { beforeEach, expect, test } from 'vitest';
import { deck } from '../../../demo/deck';
import { ShowRewardCard } from '../../../src/common/rewards/ShowRewardCard';
import { clock } from '../../../src/engine/Clock';
import { play, type Game } from '../../play';

const reveal = () => ShowRewardCard.Instance;
const coat = 'res/image/decorate/body/1/1_exchange.png';
let game: Game;

beforeEach(async () => {
  game = await play({ account: 'late' });
});

test('the reveal works for every card', async () => {
  for (const id of Object.keys(deck).map(Number)) {
    reveal().init(id);
    await game.run(50);
    expect({ id, hasPicture: reveal().img_card.texture !== undefined }).toEqual({ id, hasPicture: true });
  }
});

test('an outfit lies between heading and note, and the next card replaces it', async () => {
  reveal().showClothInit(coat);
  await game.run(400);
  const { img_clothe, img_card } = reveal();
  expect({ height: img_clothe.height * img_clothe.scale, button: game.sees('查看服装') }).toEqual({ height: 560, button: true });
  reveal().init(16);
  await game.run(400);
  expect({ clothes: img_clothe.visible, card: img_card.visible, button: game.sees('查看服装') }).toEqual({
    clothes: false,
    card: true,
    button: false,
  });
});

test('a double tap closes the reveal at once and calls the callback once', async () => {
  const before = clock.count;
  let closed = 0;
  reveal().init(16, () => closed++);
  await game.run(50);
  game.tapAt(200, 600);
  game.tapAt(200, 600);
  await game.run(250);
  expect({ reveal: reveal().displayed, closed, timers: clock.count }).toEqual({ reveal: false, closed: 1, timers: before });
});

test('without a card or its picture no reveal opens', async () => {
  reveal().init(0);
  reveal().showClothInit('');
  await game.run(100);
  expect(reveal().displayed).toBe(false);
});
