import { afterEach, expect, test } from 'vitest';
import { refuse } from '../../server/machinery/refuse';
import { CommonParams } from '../../src/core/CommonParams';
import type { Figure } from '../../src/core/figures/Skeletons';
import { FormID } from '../../src/core/ids/FormID';
import { files } from '../../src/engine/files';
import { CallingUI } from '../../src/phone/CallingUI';
import { hangsOver, levelsOf, timetable } from '../../src/phone/CallRules';
import { PhoneCallOrigin } from '../../src/phone/PhoneCallOrigin';
import { PhoneMoreUI } from '../../src/phone/PhoneMoreUI';
import { TelephoneUI } from '../../src/phone/TelephoneUI';
import { play, type Game } from '../play';

let game: Game;
const { read } = files.machine;
afterEach(() => {
  files.machine.read = read;
  game?.end();
});

const call = () => CallingUI.Instance;

/** Opens the call log with a missed call of 陆小川, five minutes ago. */
async function openLog(): Promise<void> {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_TEL);
  await game.run(600);
}

test('a missed call can be returned; the chosen replies change what he says, and then the call counts as heard', async () => {
  await openLog();
  expect({ missedCall: game.sees('未接来电（1）'), recentCalls: game.sees('最近通话') }).toEqual({ missedCall: true, recentCalls: true });
  await game.press('未接来电（1）');
  await game.press('[水塔]', 1500);
  expect({ call: TelephoneUI.Instance.displayed, inDrama: CommonParams.inDrama, line: game.sees('喂喂喂！') }).toEqual({
    call: false,
    inDrama: true,
    line: true,
  });
  await game.run(16_000);
  await game.press('你先下来', 9000);
  expect({ question: game.sees('上来的时候，没想过怎么下来'), name: game.sees('我叫秦朔'), answer: game.sees('开了') }).toEqual({
    question: true,
    name: true,
    answer: false,
  });
  await game.press('梯子呢', 1500);
  expect(game.sees('在底下！')).toBe(true);
  await game.run(9000);
  expect({ call: call().displayed, inDrama: CommonParams.inDrama, line: game.sees('[水塔]'), missedCall: game.sees('未接来电') }).toEqual({
    call: false,
    inDrama: false,
    line: true,
    missedCall: false,
  });
});

test('a double tap opens the calls of a hero without calling him, and a double tap on "back" leads to the list of heroes', async () => {
  await openLog();
  const twice = async ({ x, y }: { x: number; y: number }) => {
    game.tapAt(x, y);
    await game.run(200);
    game.tapAt(x, y);
    await game.run(600);
  };
  const log = TelephoneUI.Instance;
  await twice(log.list_summary.getCell(0)!.localToGlobal({ x: 200, y: 50 }));
  expect({ log: log.displayed, detail: log.box_detail.visible, call: call().displayed }).toEqual({ log: true, detail: true, call: false });
  await twice(log.toolbar.btn_exit.localToGlobal({ x: 25, y: 25 }));
  expect({ log: log.displayed, summary: log.box_summary.visible }).toEqual({ log: true, summary: true });
});

test('a call that was ended early does not count as heard, and can be repeated', async () => {
  await openLog();
  await game.press('未接来电（1）');
  await game.press('[水塔]', 18_000);
  await game.press('你先下来', 1000);
  await game.press(call().btn_cancel, 1000);
  expect({ call: call().displayed, missedCall: game.sees('未接来电') }).toEqual({ call: false, missedCall: true });
});

test('a returned call that the server refuses ends at once; one without a connection can be ended', async () => {
  await openLog();
  const { network } = game.server;
  game.server.network = (next, { path }) => (path.endsWith('doVideoCallReturn') ? refuse('2900001', 'a test') : next());
  await game.press('未接来电（1）');
  await game.press('[水塔]');
  expect({ message: game.sees('没有话费再次回拨了'), call: call().displayed, log: TelephoneUI.Instance.displayed }).toEqual({
    message: true,
    call: false,
    log: true,
  });

  game.server.network = (next, { path }) => {
    if (path.endsWith('doVideoAnswerPhone')) throw new Error('cut');
    return next();
  };
  await game.press('[水塔]');
  await game.press(call().btn_cancel);
  expect(call().displayed).toBe(true);
  game.server.network = network;
  await game.press(call().btn_cancel);
  expect(call().displayed).toBe(false);
});

/** Delays the loading of figures. Each returned function lets one figure arrive. */
function delayFigures(): (() => void)[] {
  const arrivals: (() => void)[] = [];
  files.machine.read = async (path, options) => {
    if (path.endsWith('.sk')) await new Promise<void>(resolve => void arrivals.push(resolve));
    return read(path, options);
  };
  return arrivals;
}

test('the next caller is shown alone, however late the figure of the previous one is loaded', async () => {
  game = await play({ account: 'late' });
  const arrivals = delayFigures();
  game.open(FormID.PHONE_CALLING, 101, 1, PhoneCallOrigin.PHONE_FROM_MAIN);
  await game.run(600);
  await game.press(call().btn_cancel);
  game.open(FormID.PHONE_CALLING, 301, 3, PhoneCallOrigin.PHONE_FROM_MAIN);
  await game.run(600);
  for (const arrive of arrivals) {
    arrive();
    await game.run(600);
  }
  expect(call().role_container.children.map(man => (man as Figure).skId)).toEqual(['res/spine/nanzhu_skin/nanzhu_skin_3_1.sk']);
});

test('the hero moves his lips, also when the voice is loaded before the figure', async () => {
  game = await play({ account: 'late' });
  const arrivals = delayFigures();
  game.open(FormID.PHONE_CALLING, 401, 4, PhoneCallOrigin.PHONE_FROM_MAIN);
  await game.run(1500);
  arrivals[0]!();
  await game.run(600);
  expect((call().role_container.children[0] as Figure).animation).toBe('talk_1');
});

test('without the data of the call the screen can be left', async () => {
  game = await play({ account: 'late' });
  game.open(FormID.PHONE_CALLING, 0, 1, PhoneCallOrigin.PHONE_FROM_MAIN);
  await game.run(600);
  await game.press(call().btn_cancel);
  expect({ call: call().displayed, inPhone: CommonParams.inPhone }).toEqual({ call: false, inPhone: false });
});

test('the call list plays calls that have come in; all others need the phone bill', async () => {
  await openLog();
  await game.press('未接来电（1）');
  await game.press(TelephoneUI.Instance.tel_edit);
  await game.press('剧情·水塔');
  expect({ call: call().displayed, menu: PhoneMoreUI.Instance.displayed }).toEqual({ call: true, menu: true });
  await game.press(call().btn_cancel);
  expect(call().displayed).toBe(false);
});

test.each([
  [
    [
      [0, 2],
      [1, 3],
      [0.5, 0],
    ],
    [0, 0.5, 3],
    6.5,
  ],
  [
    [
      ['0.2', '1.5'],
      [undefined, 2],
    ],
    [0.2, 1.7],
    3.7,
  ],
])('lines of %j show at %j', (written, times, length) => {
  const table = timetable(written.map(([delay, time]) => ({ text: '', delay: delay!, time: time! })));
  expect([table.lines.map(({ at }) => at), table.length]).toEqual([times, length]);
});

test('the level of a call follows from the length of its id, and only a full stop may stand past the edge', () => {
  const part = (selectId: string) => ({ selectId, lastSelectId: '', videoId: 1, selectTitle: '', selectSubTitle: '' });
  expect(levelsOf(['1001', '10011', '10012', '100111'].map(part))).toBe(3);
  expect(['好'.repeat(18) + '。', '好'.repeat(19), '好'.repeat(20)].map(text => hangsOver(text, 18))).toEqual([true, false, false]);
});
