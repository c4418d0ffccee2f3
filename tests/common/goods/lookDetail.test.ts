import { expect, test } from 'vitest';
import { lookDetail } from '../../../src/common/goods/lookDetail';
import { play } from '../../play';

test('a card fills the stage sideways until it is tapped; the next picture shows alone', async () => {
  const game = await play();
  const { img_big_card, img_big_cg } = lookDetail.Instance;
  lookDetail.Instance.initCard(0);
  expect(lookDetail.Instance.displayed).toBe(false);
  lookDetail.Instance.initCard(8);
  await game.run(400);
  expect(img_big_card.texture?.orig.height).toBe(1280);
  game.tap(img_big_card);
  lookDetail.Instance.initCG(1); // while the first picture fades out
  await game.run(400);
  expect({ bigCg: img_big_cg.displayed && img_big_cg.visible, bigCard: img_big_card.visible }).toEqual({ bigCg: true, bigCard: false });
  game.tap(img_big_cg);
  await game.run(400);
  expect(lookDetail.Instance.displayed).toBe(false);
});

test('a tap beside a card closes it, too', async () => {
  const game = await play();
  lookDetail.Instance.initCard(8);
  await game.run(400);
  game.tapAt(20, 360);
  await game.run(400);
  expect(lookDetail.Instance.displayed).toBe(false);
});
