import { beforeEach, expect, test } from 'vitest';
import { deck } from '../../demo/deck';
import texts from '../../demo/files/res/json/ch_CN/text/translation.json/draw.json';
import { rates, rateSteps } from '../../server/features/draw';
import { GameServer } from '../../server/machinery/GameServer';
import { CardQuality } from '../../src/core/ids/CardQuality';
import type { DrawDTO } from '../../src/net/answers/card';
import { ask, logIn } from './ask';

const { R, SR, SSR } = CardQuality;
let server: GameServer;
let userId: number;
const record = () => server.player('mei');

beforeEach(() => {
  server = new GameServer({ log: () => {} });
  ({ userId } = logIn(server, 'mei'));
  record().user.drawNum = 100_000;
});

const taskOf = (personId: number) => ask(server, 'draw/queryLotteryDrawTaskId', { userId, personId });
const send = (personId: number, num: number, taskId = taskOf(personId).taskId) =>
  ask(server, 'draw/lotteryDrawNew', { userId, personId, taskId, num }) as { result: boolean } & DrawDTO;
const spentBy = (act: () => unknown): number => {
  const { drawNum } = record().user;
  act();
  return drawNum - record().user.drawNum;
};

test('one card costs a ticket, ten cost ten, and only the first ten cost eight', () => {
  expect([1, 2, 2].map(num => spentBy(() => send(0, num)))).toEqual([1, 8, 10]);
  expect(taskOf(0).isGetTenDrawDiscount).toBe(false);
  expect(record().cards).toHaveLength(21);
});

test('each pool has its own counter', () => {
  const untouched = [2, 3, 4].map(taskOf);
  send(1, 1);
  expect([2, 3, 4].map(taskOf)).toEqual(untouched);
});

test('a repeated draw call brings the same cards without a price, with the current number of tickets', () => {
  const { taskId } = taskOf(0);
  const first = send(0, 2, taskId);
  send(1, 1);
  expect(spentBy(() => expect(send(0, 2, taskId)).toEqual({ ...first, drawNum: first.drawNum - 1 }))).toBe(0);
  expect(record().cards).toHaveLength(11);
});

test.each([
  ['no id', 0, '', 1],
  ['the id of another pool', 0, '1_1', 1],
  ['a draw to come', 0, '0_2', 1],
  ['a way that nobody knows', 0, '0_1', 10],
  ['too few tickets', 0, '0_1', 2],
])('%s draws nothing', (_why, pool, taskId, num) => {
  record().user.drawNum = 7;
  expect(spentBy(() => expect(send(pool, num, taskId)).toMatchObject({ result: false }))).toBe(0);
  expect(record().cards).toEqual([]);
});

test('the tenth card at the latest is an SR card or better, and the counter says so before', () => {
  for (let i = 0, left = 10; i < 300; i++) {
    const { getSRCount, quickDrawElementDTOList: drawn } = send(1, 1);
    left = drawn[0]!.cardQuality >= SR ? 10 : left - 1;
    expect(getSRCount).toBe(left);
    expect(left).toBeGreaterThan(0);
  }
});

test('a new player gets an SSR card within thirty draws; the announcement shows until then', () => {
  for (let player = 0; player < 30; player++) {
    ({ userId } = logIn(server, `new${player}`));
    server.player(`new${player}`).user.drawNum = 30;
    for (let card = 1, isPromised = true; isPromised; card++) {
      expect({ isInTime: card <= 30, isOffered: taskOf(0).showThirtyDrawSSR }).toEqual({ isInTime: true, isOffered: true });
      const { quickDrawElementDTOList: drawn, showThirtyDrawSSR } = send(0, 1);
      isPromised = drawn[0]!.cardQuality !== SSR;
      expect(showThirtyDrawSSR).toBe(isPromised);
    }
  }
});

test('the cards have the announced rates, and the pool of a hero has only his cards', () => {
  const seen = new Map<number, [cards: number, rare: number]>();
  let since = 0;
  for (let i = 0; i < 400; i++) {
    record().cards = []; // keeps the test fast, as up to a thousand cards would collect
    for (const { id, cardQuality } of send(3, 2).quickDrawElementDTOList) {
      expect({ personId: deck[id]!.personId, cardQuality: deck[id]!.cardQuality }).toEqual({ personId: 3, cardQuality });
      expect([R, SR, SSR]).toContain(cardQuality);
      const step = rateSteps.filter(card => since + 1 >= card).length;
      const [cards = 0, rare = 0] = seen.get(step) ?? [];
      seen.set(step, [cards + 1, rare + (cardQuality === SSR ? 1 : 0)]);
      since = cardQuality === SSR ? 0 : since + 1;
    }
  }
  const shares = rates.hero.SSR.map((_, step) => (100 * seen.get(step)![1]) / seen.get(step)![0]);
  rates.hero.SSR.forEach((rate, step) => expect(shares[step]! / rate).toBeCloseTo(1, 0));
});

test.each([
  ['card_rate_info', rates.all],
  ['card_rate_info_ex', rates.hero],
] as const)('the text %s tells these rates, and from which card on', (key, { SR, SSR }) => {
  const numbers = texts[key].replaceAll(/<[^>]*>/g, '').match(/\d+%|第\d+次起/g);
  expect(numbers).toEqual([`${SSR[0]}%`, ...rateSteps.flatMap((card, i) => [`第${card}次起`, `${SSR[i + 1]}%`]), `${SR}%`]);
});

test('a card is new once, and then unlocked in the preview', () => {
  const { quickDrawElementDTOList: drawn } = send(0, 2);
  const ids = drawn.map(({ id }) => id);
  expect(drawn.map(({ isNewCard }) => Boolean(isNewCard))).toEqual(ids.map((id, i) => ids.indexOf(id) === i));
  const unlocked = ask(server, 'card/queryAllCard', { userId }).filter(({ isLock }) => !isLock);
  expect(unlocked.map(({ cardId }) => cardId)).toEqual([...new Set(ids)].toSorted((a, b) => a - b));
});

test('a draw from the pool of a hero raises his affection', () => {
  expect([send(0, 2), send(4, 2)].map(({ addGoodFeelNum }) => addGoodFeelNum)).toEqual([0, 10]);
  expect(record().user).toMatchObject({ feelQin: 10, feelLin: 0 });
});
