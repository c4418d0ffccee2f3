import { expect, inject, test } from 'vitest';
import { browser } from './browser';

test('a real browser shows the receipt of a purchase with the next one, so that two are two', async () => {
  const context = await browser.newContext();
  const page = await context.newPage();
  await page.goto(`${inject('address')}licenses.md`);
  const ask = (path: string, body?: string) =>
    page.evaluate(
      async ([url, text]) => {
        const answer = await fetch(url, text ? { method: 'POST', body: text } : {});
        return ((await answer.json()) as { data: { goodId: number; goodNum: number }[] }).data;
      },
      [`api/${path}`, body] as const,
    );
  const roses = async () => {
    const gifts = await ask('goods/queryUserGoodsByType?userId=0&goodType=15');
    return gifts.find(gift => gift.goodId === 150001)?.goodNum ?? 0;
  };
  const before = await roses();
  for (let i = 0; i < 3; i++) await ask('presentShop/buyGood', 'userId=0&goodId=150001&num=1');
  expect(await roses()).toBe(before + 3);
  const receipts = (await context.cookies(`${inject('address')}api/presentShop/buyGood`)).filter(({ name }) => name.startsWith('got-'));
  expect(receipts).toHaveLength(1);
  await context.close();
});
