import { beforeEach, expect, test } from 'vitest';
import { CardPreview } from '../../src/cards/CardPreview';
import { lookDetail } from '../../src/common/goods/lookDetail';
import { FormID } from '../../src/core/ids/FormID';
import type { PoolCardDTO } from '../../src/net/answers/card';
import { play, type Game } from '../play';

const preview = () => CardPreview.Instance;
let game: Game;
beforeEach(async () => {
  game = await play({ account: 'late' });
});

const rows = (cardQuality: number, count: number, isLock: 0 | 1 = 0): PoolCardDTO[] =>
  Array.from({ length: count }, (_, i) => ({ cardId: i + 1, cardQuality, isLock }));

async function open(pool: number, cards: PoolCardDTO[]): Promise<void> {
  game.server.network = (next, { path }) => (path === 'card/queryAllCard' ? JSON.stringify({ success: 1, data: cards }) : next());
  game.open(FormID.CARD_PREVIEW, pool);
  await game.run(400);
}

test('five cards fill a row, six need two rows, and a quality without cards shows only its name', async () => {
  await open(0, [...rows(4, 5), ...rows(2, 6), ...rows(5, 3), ...rows(1, 3)]);
  game.tap(preview().btn_preview);
  const { box_card_ssr, box_card_sr, box_card_r } = preview();
  expect([box_card_ssr, box_card_sr, box_card_r].map(({ y, height }) => [y, height])).toEqual([
    [0, 307],
    [332, 51],
    [408, 581],
  ]);
  expect(game.sees('SSR誓约')).toBe(true);
});

test("the player's cards come first and can be opened; all others are locked", async () => {
  await open(0, [...rows(4, 1, 1), { cardId: 19, cardQuality: 4, isLock: 0 }]);
  game.tap(preview().btn_preview);
  const [own, locked] = preview().box_card_ssr.list_card.cells;
  game.tap(locked!);
  expect({ lock: locked!.img_lock.visible, largePicture: lookDetail.Instance.displayed }).toEqual({ lock: true, largePicture: false });
  game.tap(own!);
  expect(lookDetail.Instance.img_big_card.skin).toBe('res/card/big/card_big_19.jpg');
});

test('the preview of a single hero shows his rates and no list', async () => {
  await open(2, rows(4, 1));
  expect({
    message: game.sees('只说给他一个人听'),
    previewButton: preview().btn_preview.visible,
    card: preview().panel_card.visible,
  }).toEqual({ message: true, previewButton: false, card: false });
  game.tapAt(20, 400);
  await game.run(300);
  expect(preview().displayed).toBe(false);
});
