import { expect, test } from 'vitest';
import { GameServer } from '../../server/index';
import { MissionType } from '../../src/core/ids/MissionType';
import { ask, logIn, read, request } from './ask';

const NOON = new Date(2030, 4, 15, 12).getTime();
const DAY = 24 * 60 * 60 * 1000;

function start() {
  let now = NOON;
  const server = new GameServer({ clock: () => now });
  const { userId } = logIn(server, 'late');
  const select = (questionId: number) =>
    ask(server, 'accompany/queryMessageSelection', { userId, questionId }).map(({ messageId }) => messageId);
  const thread = (personId: number, messageOrder = -1) =>
    ask(server, 'accompany/queryUserPersonMessageInfoByOrder', { userId, personId, messageOrder });
  const news = () => ask(server, 'accompany/queryUserPhoneMessage', { userId });
  return { server, userId, select, thread, news, wait: (ms: number) => (now += ms) };
}

test("a reply that is sent twice brings the same answer, and can't be replaced by another one", () => {
  const { server, userId, select } = start();
  expect(select(30202)).toEqual([30203, 30206]);
  expect(select(30203)).toEqual([30203, 30204, 30205]);
  expect(select(30203)).toEqual([30203, 30204, 30205]);
  expect(read(server.call(request('accompany/queryMessageSelection', { userId, questionId: 30206 }))).errorCode).toBe('2900003');
  expect(select(30205)).toEqual([30209, 30211]);
  expect(select(30209)).toEqual([30209, 30210]);
  expect(select(30210)).toEqual([]);
});

test('a hero writes once a day, at his hour, and only after the player has replied', () => {
  const { thread, news, select, wait } = start();
  const last = () => thread(3).at(-1)!;
  expect(new Date(last().messageTime).getHours()).toBe(2);
  wait(3 * DAY);
  expect(last().messageId).toBe(30202);
  for (const reply of [30203, 30209]) select(reply);
  expect(news().userPhoneMessageInfoDTOList.some(({ personId }) => personId === 3)).toBe(false);
  wait(DAY);
  const notice = news().userPhoneMessageInfoDTOList.find(({ personId }) => personId === 3);
  expect(notice).toBeUndefined(); // the hero's further messages need a phone bill or a holiday
});

test('a mission asks for an answer only while a hero waits for one', () => {
  const { server, userId, thread, select, wait } = start();
  const isAsked = () =>
    ask(server, 'active/queryUserActiveMissionList', { userId }).userMissionRecordDTO.userActiveMissionRecordDTOS.some(
      ({ missionType }) => missionType === MissionType.MESSAGE,
    );
  const onFirstDay = isAsked();
  for (let day = 0; day < 40; day++) {
    for (const personId of [1, 2, 3, 4]) {
      const [answer] = select(thread(personId).at(-1)!.messageId);
      if (answer) select(answer);
    }
    wait(DAY);
  }
  expect({ onFirstDay, whenAllIsSaid: isAsked() }).toEqual({ onFirstDay: true, whenAllIsSaid: false });
});
