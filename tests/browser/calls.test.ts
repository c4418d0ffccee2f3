import { expect, test } from 'vitest';
import { openPhone } from './browser';
import { openGame } from './openGame';

/** Both tests play the same account, so each has a call and a bill of its own. */
test.each([
  {
    held: 'upright',
    viewport: { width: 360, height: 780 },
    call: ['img_phone', '电话', '未接来电（1）', '[水塔]', '你先下来', '梯子呢', '[水塔]', 'btn_cancel'],
    leave: ['btn_exit', 'btn_exit'],
    bill: ['后面收费', 'tel_edit', '陪伴·嘘', '30天累计领取'],
  },
  {
    held: 'in landscape',
    viewport: { width: 780, height: 360 },
    rings: '302',
    call: ['btn_accept', 'btn_accept', '谁的老地方', '打电话问他'],
    leave: [],
    bill: ['锅要开了', 'tel_edit', '陪伴·蹲点', '30天累计领取'],
  },
])('a hero calls, remembers and is paid for on a page held $held', async ({ viewport, rings, call, leave, bill }) => {
  const device = await openPhone({ viewport });
  const { errors, tap, enterRoom, ask, page } = await openGame(device, { account: 'late' });
  if (rings) await page.evaluate(videoId => fetch(`api/platform/ring?uuid=late&videoId=${videoId}`), rings);
  await enterRoom();
  await tap(...call, ...leave);
  await tap('纪念簿', '夜巡 两个人 一只猫 猫走前头', 'exit_btn', 'btn_exit');
  await tap('电话', ...bill);
  await page.tap('dialog.phone button.sure');
  await tap(bill.at(-2)!);
  const asksAgain = await ask(offer => globalThis.driver.canTap(offer), bill.at(-1)!);
  expect({ errors, asksAgain }).toEqual({ errors: [], asksAgain: false });
  await device.close();
});
