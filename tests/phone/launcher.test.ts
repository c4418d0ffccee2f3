import { afterEach, expect, test } from 'vitest';
import { refuse } from '../../server/machinery/refuse';
import { CommonParams } from '../../src/core/CommonParams';
import { AskBox } from '../../src/core/tips/AskBox';
import { FormID } from '../../src/core/ids/FormID';
import { stage } from '../../src/engine/Stage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { Handset } from '../../src/phone/base/Handset';
import { LauncherUI } from '../../src/phone/LauncherUI';
import { MessageSummaryUI } from '../../src/phone/MessageSummaryUI';
import { PhoneLoading } from '../../src/phone/PhoneLoading';
import { TelSettingUI } from '../../src/phone/TelSettingUI';
import { play, type Game } from '../play';

let game: Game;
afterEach(() => game.end());

const page = () => LauncherUI.Instance;
const notice = (index: number) => page().list_tips.getCell(index)!;

async function open(): Promise<void> {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_PARTNER);
  await game.run(1000);
}

test('the button of the main room opens the phone, and the home screen closes it', async () => {
  game = await play({ account: 'late' });
  game.open(FormID.MAINR_ROOM);
  await game.run(1000);
  await game.press(MainRoom.Instance.img_phone, 300);
  expect(PhoneLoading.Instance.displayed).toBe(true);
  expect(CommonParams.inPhone).toBe(true);
  await game.run(2000);
  expect(PhoneLoading.Instance.displayed).toBe(false);
  expect(game.sees('05月15号 星期三')).toBe(true);
  game.tap(page().btn_exit);
  expect(Handset.Instance.displayed).toBe(false);
  expect(CommonParams.inPhone).toBe(false);
});

test('an app opens over the home screen, and its back button leads there again', async () => {
  await open();
  for (const [door, app] of [
    [page().box_tel, TelSettingUI.Instance],
    [page().box_mem, MessageSummaryUI.Instance],
  ] as const) {
    await game.press(door, 500);
    expect(Handset.Instance.children).toEqual([app]);
    await game.press(app.toolbar.btn_exit, 500);
    expect(Handset.Instance.children).toEqual([page()]);
  }
});

test('a double tap on the way back to the home screen does not leave the phone', async () => {
  await open();
  await game.press(page().box_mem, 500);
  const { x, y } = MessageSummaryUI.Instance.toolbar.btn_exit.localToGlobal({ x: 25, y: 25 });
  game.tapAt(x, y);
  await game.run(100);
  game.tapAt(x, y); // on the home screen, the exit button lies at this point
  expect(page().displayed).toBe(true);
});

test.each([
  [49, false],
  [50, true],
  [400, true], // not farther than the width of the button
])('a notice that is pulled %i to the left uncovers its button: %s', async (way, uncovers) => {
  await open();
  await game.drag(notice(0), { y: way }); // the phone is rotated: its left is the lower edge of the stage
  await game.run(200);
  expect(notice(0).box_content.x).toBe(uncovers ? -60 : 40);
  expect(notice(0).box_delete.visible).toBe(uncovers);
});

test('a notice is deleted for good, and stays when the server refuses', async () => {
  await open();
  const { length } = page().list_tips.array!;
  const { text } = notice(0).txt_tip;
  await game.drag(notice(0), { y: 100 });
  await game.run(200);
  const { network } = game.server;
  game.server.network = () => refuse('1000008', 'a test');
  await game.press(notice(0).box_delete, 500);
  expect(page().list_tips.array).toHaveLength(length);
  expect(game.sees('删除失败')).toBe(true);

  game.server.network = network;
  await game.press(notice(0).box_delete, 300);
  expect(page().list_tips.array).toHaveLength(length - 1);
  page().close();
  game.open(FormID.PHONE_PARTNER);
  await game.run(1000);
  expect(page().list_tips.array).toHaveLength(length - 1);
  expect(page().list_tips.cells.some(({ txt_tip }) => txt_tip.text === text)).toBe(false);
});

test('a double tap on the delete button does not open the next notice', async () => {
  await open();
  const { length } = page().list_tips.array!;
  await game.drag(notice(0), { y: 100 });
  await game.run(200);
  const { x, y } = notice(0).box_delete.middleOnStage;
  for (const ms of [250, 500]) {
    game.tapAt(x, y);
    await game.run(ms);
  }
  expect({ isOpen: page().displayed, notices: page().list_tips.array!.length }).toEqual({ isOpen: true, notices: length - 1 });
});

test('a drag along the phone scrolls the notices, and a tap on one leads to the messages', async () => {
  await open();
  await game.drag(notice(2), { x: -200 });
  await game.run(500);
  expect(page().list_tips.scrollBar.value).toBeGreaterThan(0);
  await game.drag(page().list_tips.cells.at(-1)!.box_content, { x: 10, y: 10 }); // so little that it is a tap
  await game.run(500);
  expect(MessageSummaryUI.Instance.displayed).toBe(true);
});

test('a page is upright on every stage, and the phone can be removed from outside completely', async () => {
  await open();
  const { width } = stage;
  stage.width = 1280;
  expect([page().width, page().height]).toEqual([720, 1280]);
  stage.width = width;
  Handset.Instance.removeSelf();
  expect(page().parent).toBeUndefined();
  expect(CommonParams.inPhone).toBe(false);
});

test('questions are rotated like the phone', async () => {
  await open();
  const ask = () => {
    AskBox.Instance.showBox('?');
    const { rotation } = AskBox.Instance.main;
    AskBox.Instance.removeSelf();
    return rotation;
  };
  expect(ask()).toBe(270);
  page().close();
  expect(ask()).toBe(0);
});
