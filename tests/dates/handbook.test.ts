import { expect, test } from 'vitest';
import { lookDetail } from '../../src/common/goods/lookDetail';
import { FormID } from '../../src/core/ids/FormID';
import { tujianMain } from '../../src/dates/tujianMain';
import { failDownloads } from '../helpers/failDownloads';
import { play } from '../play';

test('earned pictures come first and open full-screen with a tap', async () => {
  const game = await play({ account: 'late' });
  game.server.player('late').cgs = [3, 12];
  game.open(FormID.TUJIAN);
  await game.run(900);
  const { list_cg, btn_back } = tujianMain.Instance;
  expect({
    pictures: list_cg.array!.length,
    name: game.sees('手叠着手'),
    locked: list_cg.cells.slice(0, 3).map(cell => cell.img_cg_no.visible),
  }).toEqual({ pictures: 22, name: true, locked: [false, false, true] });
  await game.press(list_cg.getCell(2)!, 400);
  expect(lookDetail.Instance.displayed).toBe(false);
  for (const [index, picture] of ['cg_3', 'cg_12'].entries()) {
    await game.press(list_cg.getCell(index)!, 400);
    expect(lookDetail.Instance.img_big_cg.skin).toContain(`${picture}.jpg`);
    game.tapAt(700, 300);
    await game.run(500);
    expect(lookDetail.Instance.displayed).toBe(false);
  }
  game.tap(btn_back);
  expect({ handbook: tujianMain.Instance.displayed, pictures: list_cg.array }).toEqual({ handbook: false, pictures: [] });
  game.end();
});

test("a picture that can't be loaded opens with the next tap", async () => {
  const game = await play({ account: 'late' });
  game.open(FormID.TUJIAN);
  await game.run(900);
  const restore = failDownloads('');
  await game.press(tujianMain.Instance.list_cg.getCell(0)!, 4800);
  expect({ largePicture: lookDetail.Instance.displayed, message: game.sees('网络不太稳定，请稍后再试一次') }).toEqual({
    largePicture: false,
    message: true,
  });
  restore();
  await game.press(tujianMain.Instance.list_cg.getCell(0)!, 400);
  expect(lookDetail.Instance.displayed).toBe(true);
  game.end();
});
