import { expect, inject, test } from 'vitest';
import { openBadLine, type Fault } from './badLine';
import { browser } from './browser';

test.each<Fault>(['swallowed', 'head only', 'half', 'login page'])(
  'in a real browser, a purchase with a bad answer (%s) is repeated for free, and the next one is a new one, also after a reload',
  async fault => {
    const line = await openBadLine(inject('address'));
    const page = await browser.newPage();
    const open = async () => {
      await page.goto(`${line.address}licenses.md`);
      await page.addScriptTag({ type: 'module', url: 'beside/http.js' });
    };
    const ask = async <Answer>(path: string) => JSON.parse((await page.evaluate(to => call(to), path))!) as Answer;

    await open();
    const { uuid, token, appId } = await ask<Record<string, string>>('platform/signIn?uuid=late');
    const { data: player } = await ask<{ data: { userId: number } }>(`info/doServerLogin?app_id=${appId}&open_id=${uuid}&token=${token}`);
    const roses = async () => {
      const gifts = await ask<{ data: { goodId: number; goodNum: number }[] }>(
        `goods/queryUserGoodsByType?userId=${player.userId}&goodType=15`,
      );
      return gifts.data.find(({ goodId }) => goodId === 150001)!.goodNum;
    };
    const buy = () => page.evaluate(userId => call('presentShop/buyGood', `userId=${userId}&goodId=150001&num=1`), player.userId);

    const before = await roses();
    const bought: number[] = [];
    for (const isDisturbed of [true, false, false, true]) {
      if (isDisturbed) line.disturb('buyGood', fault);
      await buy();
      bought.push((await roses()) - before);
    }
    await open();
    await buy();
    bought.push((await roses()) - before);
    expect(bought).toEqual([1, 1, 2, 3, 4]);
    await page.close();
    line.close();
  },
);
