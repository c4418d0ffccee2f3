import { afterEach, describe, expect, test } from 'vitest';
import type { DramaItem, Slot } from '../../src/core/dramas/DramaItem';
import type { Figure } from '../../src/core/figures/Skeletons';
import type { Role } from '../../src/drama/Role';
import type { Image } from '../../src/engine/Image';
import { perform, type Performance } from './perform';
import { failDownloads } from '../helpers/failDownloads';

const size = { roleImgW: 676, roleImgH: 720, roleScale: 0.3 };
const [lin, qin] = ['sp_tesvaro_maoer', 'sp_delmune_pifu'];

/** A line with a figure in one of the three places. */
const says = (roleImg: string, rolePos: Slot, more: DramaItem = {}): DramaItem => ({
  roleID: '林知远',
  dialogText: '一二三四五六七八九十',
  dialogFrameAnim: '1',
  ...size,
  roleImg,
  rolePos,
  roleShowArray: [rolePos],
  ...more,
});
const narrated = (more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText: '雨停了。', dialogFrameAnim: '1', ...more });

let story: Performance;
const figureOf = (role: Role | undefined) => role?.child('ROLESPINESPRITE')?.childAt(0) as Figure | undefined;
const pictureOf = (role: Role | undefined) => (role?.child('ROLESPRITE') as Image | undefined)?.skin;
const at = (slot: Slot) => story.chapter.roles.roleImgSprites[slot];
/** The animations of the figures, from left to right. */
const animations = () => ([1, 0, 2] as const).map(slot => figureOf(at(slot))?.animation ?? '');

afterEach(() => story.chapter.removeSelf());

test('roles stand where the step says, and all others leave', async () => {
  story = await perform({
    drama: [says(`${lin},idle`, 1), says(`${qin},idle`, 2, { roleShowArray: [1, 2] }), narrated({ roleShowArray: [2] }), narrated()],
  });
  expect({ animations: animations(), x: at(1)?.x, y: at(1)?.y }).toEqual({ animations: ['idle', '', ''], x: 390, y: 720 });
  await story.next();
  expect([animations(), at(2)?.x]).toEqual([['idle', '', 'idle'], 1170]);
  await story.next();
  expect(animations()).toEqual(['', '', 'idle']);
  await story.next();
  expect([animations(), story.chapter.roleSprite.children]).toEqual([['', '', ''], []]);
});

test('a figure that is placed elsewhere leaves its old place', async () => {
  story = await perform({ drama: [says(`${lin},idle`, 1), says(`${lin},idle`, 2, { roleShowArray: [1, 2] })] });
  await story.next();
  expect(animations()).toEqual(['', '', 'idle']);
});

describe('lips', () => {
  test('move while a line types, and rest afterwards', async () => {
    story = await perform({ drama: [says(`${lin},talk_1`, 0, { dialogText: '说'.repeat(60) })] });
    expect(animations()[1]).toBe('talk_1');
    await story.game.run(1500);
    expect(animations()[1]).toBe('talk_2');
  });

  test('move as long as the voice plays, also when the whole line is visible', async () => {
    story = await perform({ drama: [says(`${lin},talk_1`, 0, { voiceId: '1', voiceTime: 3 })] });
    await story.game.run(1000);
    expect({ animation: animations()[1], isVoiceOver: story.chapter.sounds.m_bPlayVoiceEnd }).toEqual({
      animation: 'talk_1',
      isVoiceOver: false,
    });
    await story.game.run(1500);
    expect({ animation: animations()[1], isVoiceOver: story.chapter.sounds.m_bPlayVoiceEnd }).toEqual({
      animation: 'talk_2',
      isVoiceOver: true,
    });
  });

  test.each([
    ['another role', says(`${qin},talk_1`, 2, { roleShowArray: [1, 2] }), ['talk_2', '', 'talk_1']],
    ['the narrator', narrated({ roleShowArray: [1] }), ['talk_2', '', '']],
    [
      'the narrator, while a role enters',
      narrated({ ...size, roleImg: `${qin},talk_1`, rolePos: 2, roleShowArray: [1, 2] }),
      ['talk_2', '', 'talk_2'],
    ],
    ['the heroine', { ...says(`${qin},talk_1`, 2, { roleShowArray: [1, 2] }), roleID: '[%NICK%]' }, ['talk_2', '', 'talk_2']],
  ])('stop when the player continues during the voice, before a line of %s', async (_who, next, then) => {
    story = await perform({ drama: [says(`${lin},talk_1`, 1, { voiceId: '1', voiceTime: 9 }), { ...next, dialogText: '说'.repeat(60) }] });
    expect(animations()[0]).toBe('talk_1');
    await story.next();
    expect(animations()).toEqual(then);
  });
});

test('a figure changes its animation at the same moment of its breath', async () => {
  story = await perform({ drama: [says(`${lin},idle`, 0), says(`${lin},weixiao`, 0)] });
  await story.game.run(1000);
  const [figure, { playTime }] = [figureOf(at(0)), figureOf(at(0))!];
  await story.tap(0);
  await story.game.run(100);
  expect(figureOf(at(0))).toBe(figure);
  expect(figure!.playTime).toBeGreaterThan(playTime);
});

describe('in the middle of a fade', () => {
  const quick = async () => {
    if (story.chapter.dialogue.isTyping) await story.tap(50);
    await story.tap(50);
  };
  test.each([
    ['a role that leaves is replaced by another role', says('role_qin', 0), 'role_qin'],
    ['a role that leaves comes back', says('role_lin', 0), 'role_lin'],
  ])('%s, and stays visible', async (_case, next, picture) => {
    story = await perform({ drama: [says('role_lin', 0), narrated(), next] });
    await quick();
    await quick();
    await story.game.run(1000);
    expect({ picture: pictureOf(at(0)), alpha: at(0)?.alpha, figures: story.chapter.roleSprite.children.length }).toEqual({
      picture,
      alpha: 1,
      figures: 1,
    });
  });
});

test('a role that entered in a skipped step is visible when the skip ends', async () => {
  const both = narrated({ roleShowArray: [1, 2], hd_active: 'TEA' });
  story = await perform({ drama: [narrated(), says(`${lin},talk_1`, 1), says(`${qin},weixiao`, 2, { roleShowArray: [1, 2] }), both] });
  await story.game.press(story.chapter.jumpBtn);
  expect(animations()).toEqual(['talk_2', '', 'weixiao']);
});

test('a picture that failed without a connection is loaded when the role speaks again', async () => {
  const role = 'role_ashun_standing_calm';
  const restore = failDownloads('ashun');
  story = await perform({ drama: [says(role, 0), says(role, 0)] });
  await story.game.run(6000);
  restore();
  const picture = () => at(0)?.child('ROLESPRITE') as Image;
  expect(picture().texture).toBeUndefined();
  await story.next();
  await story.game.run(500);
  expect(picture().texture).toBeDefined();
});

test('a missing figure leaves its place empty, and the story goes on', async () => {
  story = await perform({ drama: [says(`${lin},talk_1`, 0), says('sp_nobody,talk_1', 0), says(qin, 0), narrated()] });
  for (let i = 0; i < 2; i++) {
    await story.next();
    expect(animations()).toEqual(['', '', '']);
  }
  await story.next();
  expect(story.line).not.toBe('');
});

test('after leaving during a fade, the next drama begins with an empty stage', async () => {
  const drama = [says(`${lin},talk_1`, 1, { voiceId: '1' }), says('role_qin', 1), narrated()];
  story = await perform({ drama });
  await story.tap(50);
  await story.tap(50);
  expect(story.chapter.roleSprite.children).toHaveLength(2);
  story.chapter.init('100', 1, false);
  expect([story.chapter.roleSprite.children.length, animations()]).toEqual([1, ['talk_1', '', '']]);
  story.chapter.removeSelf();
  expect(story.chapter.roleSprite.children).toEqual([]);
});
