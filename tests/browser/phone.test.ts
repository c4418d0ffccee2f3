import { expect, test } from 'vitest';
import { openPhone } from './browser';
import { openGame } from './openGame';

/** Both tests play the same account, in which answered messages and received gifts are not offered again. */
test.each([
  {
    held: 'upright',
    viewport: { width: 360, height: 780 },
    talk: ['地板还在', 'img_more', '剧情·灯'],
    replies: ['马上关', '睡不着'],
    end: '放下。',
  },
  {
    held: 'in landscape',
    viewport: { width: 780, height: 360 },
    talk: ['锅要开了', 'img_more', '剧情·补个笔录'],
    replies: ['不咸', '那再包一回'],
    end: '就等你这句',
  },
])('she reads, answers and chooses a wallpaper on a page held $held', { timeout: 600_000 }, async ({ viewport, talk, replies, end }) => {
  const device = await openPhone({ viewport });
  const enter = async () => {
    const { errors, tap, enterRoom, locate, ask } = await openGame(device, { account: 'late' });
    const wallpaper = async () => {
      await locate('联系人');
      return ask(() => globalThis.driver.pictureIn('img_bg'));
    };
    await enterRoom();
    await tap('img_phone');
    /** Taps a node until it is gone, as a pop-up takes no taps while it opens. */
    const tapAway = async (name: string): Promise<void> => {
      while (await ask(node => globalThis.driver.canTap(node), name)) await tap(name);
    };
    return { errors, tap, tapAway, locate, wallpaper };
  };

  const { errors, tap, tapAway, locate, wallpaper } = await enter();
  const before = await wallpaper();
  await tap('信息', ...talk);
  for (const reply of replies) await tap('点击回复', reply, 'btn_reply');
  await locate(end);
  await tap('btn_exit', '地板还在', 'img_more', '剧情·自动短信', 'gift_bg');
  await tapAway('lbl_mask');
  await tap('btn_exit', '后面收费', 'img_more', '剧情·没有感叹号', 'img_voice_container');
  await tap('btn_exit', '地板还在', 'img_more', '陪伴·三床', 'img_item_left', 'exit_btn', 'btn_exit', 'btn_exit');
  await tap('联系人', '秦朔', 'list_card', '设定壁纸', 'btn_exit', 'btn_exit', 'btn_exit');
  const chosen = await wallpaper();
  expect(chosen).not.toBe(before);
  expect(errors).toEqual([]);

  const again = await enter();
  expect(await again.wallpaper()).toBe(chosen);
  expect(again.errors).toEqual([]);
  await device.close();
});
