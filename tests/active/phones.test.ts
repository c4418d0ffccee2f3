import { expect, test, vi } from 'vitest';
import { CommonMessage } from '../../src/active/scenes/CommonMessage';
import { SendMessage, SendMessage2, SendMessage3 } from '../../src/active/scenes/chats';
import { Dance } from '../../src/active/scenes/Dance';
import { LookJianLi } from '../../src/active/scenes/LookJianLi';
import { MissedCall } from '../../src/active/scenes/MissedCall';
import { slidePhone } from '../../src/active/scenes/slidePhone';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import { AskBox } from '../../src/core/tips/AskBox';
import { AFTER, sceneStep, playScene, playSceneWith, line } from './playScene';

test('a phone rings until its button is slid to the right; released too early, the button slides back', async () => {
  const { game, take, pull, lift, scene } = await playScene(sceneStep('SLIDE_PHONE', { phone_name: 'phone_home' }));
  const { ape, word } = scene(slidePhone);
  await take(ape);
  expect(word.alpha).toBe(0);
  await pull({ x: 199 });
  lift();
  await game.run(200);
  expect([ape.x, word.alpha]).toEqual([82, 1]);
  await take(ape);
  await pull({ x: 201 });
  lift();
  await game.run(500);
  expect(game.sees(AFTER)).toBe(true);
});

test('a missed call can be returned once the phone has opened', async () => {
  const { game, scene } = await playScene(sceneStep('CALLBACK'));
  const { missDetail } = scene(MissedCall);
  await game.run(1000);
  await game.press(missDetail, 1500);
  expect(game.sees(AFTER)).toBe(true);
});

test('a photo slides in, the next tap continues, and a later step removes the photo', async () => {
  const { game, chapter, tap } = await playScene(sceneStep('PICKPIC', { value: 0 }), line('是她。'), sceneStep('PICKPIC', { value: 1 }));
  await game.run(1500);
  expect(chapter.box_scenebg.child('pic')?.y).toBe(-39);
  await tap(500);
  expect(game.sees('是她')).toBe(true);
  await tap(1500);
  expect(chapter.box_scenebg.child('pic')).toBeUndefined();
});

test('a photo in a step without a line does not stop the story', async () => {
  const { game } = await playScene({ hd_active: 'PICKPIC', value: 0 });
  await game.run(2500);
  expect(game.sees(AFTER)).toBe(true);
});

test('a dance: a right tap, a late tap, and two right taps', async () => {
  const { game, chapter, take, pull, lift, scene, tap } = await playScene(...[0, 1, 2, 3].map(value => sceneStep('DANCE', { value })));
  const step = async (x: number, y: number): Promise<void> => {
    await take(scene(Dance).foot2);
    await pull({ x, y });
    lift();
    await game.run(900);
  };
  await step(330, -330);
  expect(chapter.box_scenebg.child('person')).toBeDefined();
  await game.run(6500);
  await game.press(scene(Dance).spacial, 900);
  await step(-330, 330);
  expect(CommonParams.chooseArray).toEqual(['1', '0', '1', '1']);
  await game.run(1500);
  expect(game.sees(AFTER)).toBe(true);
  expect(chapter.box_scenebg.children).toHaveLength(3);
  expect(chapter.sceneBg.name).toBe(chapter.sceneBg.skin); // so that the story can return to where it was before the dance
  await tap();
});

test('a dance is not lost below the question after a lost call', async () => {
  const { game } = await playScene(sceneStep('DANCE', { value: 0 }));
  AskBox.Instance.showBoxForNet('再试一次？');
  await game.run(9000);
  expect(CommonParams.chooseArray).toEqual([]);
  game.tap(AskBox.Instance.btn_sure);
  await game.run(6500);
  expect(CommonParams.chooseArray).toEqual(['0']);
});

test('a chat reply is sent only after a choice; the last choice counts and is sent to the server', async () => {
  const told = vi.spyOn(UserPlotData, 'addGoodFeel');
  const { game, scene } = await playScene(sceneStep('SENDMESSAGE'));
  const { send, choose1, choose2, messageBox } = scene(SendMessage);
  game.tap(send);
  expect(messageBox.children).toHaveLength(0);
  game.tap(choose1);
  await game.press(send, 2000);
  for (const offer of [choose2, choose1]) game.tap(offer);
  await game.press(send, 2000);
  game.tap(choose2);
  await game.press(send, 500);
  expect(messageBox.children).toHaveLength(5);
  await game.run(3500);
  expect(told.mock.calls).toEqual([['200100100100100100221111'], ['200100100100100100221312']]);
  expect(game.sees(AFTER)).toBe(true);
});

test.each([
  ['three messages and their answers', 'FOURMESSAGE2', 3],
  ['two messages', 'FOURMESSAGE3', 2],
  ['one message', 'THREEMESSAGE', 1],
])('%s can be sent without a tap on them', async (_what, type, count) => {
  const { game, chapter } = await playScene(sceneStep(type, { value: 1 }));
  for (let i = 0; i < count; i++) {
    game.tapAt(900, 525);
    await game.run(2700);
  }
  await game.run(2500);
  expect(chapter.m_nPlayAction).toBe(false);
  expect(game.sees(AFTER)).toBe(true);
});

test('a double tap on the button sends only one of two messages', async () => {
  const { game, scene } = await playScene(sceneStep('FOURMESSAGE3'));
  const { send, messageBox } = scene(SendMessage3);
  await game.press(send, 300);
  await game.press(send, 1000);
  expect(messageBox.children).toHaveLength(1);
  await game.press(send, 500);
  expect(messageBox.children).toHaveLength(2);
});

test.each([
  [1, 'a chat that she leaves half way counts for nothing', []],
  [2, 'a chat that she has finished counts', [['40042']]],
])('after %i of two messages: %s', async (count, _what, heard) => {
  const told = vi.spyOn(UserPlotData, 'addGoodFeel').mockClear();
  const { game, chapter } = await playScene(sceneStep('FOURMESSAGE3'));
  for (let i = 0; i < count; i++) {
    game.tapAt(900, 525);
    await game.run(2700);
  }
  chapter.exitForm();
  await game.run(500);
  expect(told.mock.calls).toEqual(heard);
});

test('a chat from the tables shows the messages that belong to the chosen reply', async () => {
  const { game, scene } = await playScene(sceneStep('FOURMESSAGE1', { messageId: 'message_1' }));
  const { choose_1, choose_2, btn_send, box } = scene(CommonMessage);
  game.tap(btn_send);
  for (const offer of [choose_1, choose_2, btn_send]) game.tap(offer);
  await game.run(2200);
  expect(box.children).toHaveLength(2);
  await game.run(4500);
  expect(game.sees(AFTER)).toBe(true);
});

test('a chat without two replies is skipped', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { game } = await playScene(sceneStep('FOURMESSAGE1', { messageId: 'nobody' }));
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('the chosen contact decides the next branch', async () => {
  const { game, scene } = await playSceneWith({ '30010010010010012': [line('是侍者。')] }, line('是谁？'), sceneStep('JIANLI'));
  await game.tapQuickly(780, 650, 4000); // quick taps on the line before choose nobody
  await game.run(400);
  const { rightBotton, lianxi } = scene(LookJianLi);
  for (let i = 0; i < 4; i++) game.tap(rightBotton);
  await game.run(400);
  await game.press(lianxi, 1500);
  expect(game.sees('是侍者')).toBe(true);
});

test('SendMessage2 is gone when the story ends', async () => {
  const { game, scene, chapter } = await playScene(sceneStep('FOURMESSAGE2'));
  const chat = scene(SendMessage2);
  game.tap(chat.send);
  chapter.exitForm();
  await game.run(3000);
  expect(chat.destroyed).toBe(true);
});
