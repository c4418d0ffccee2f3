import { expect, test } from 'vitest';
import { stage } from '../../src/engine/Stage';
import { finger } from '../helpers/Finger';
import { perform } from './perform';

const line = (dialogText: string, more: object = {}) => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });

test('a line is typed; the first tap completes it, the second tap continues', async () => {
  const story = await perform({ drama: [line('雨停了。'.repeat(20)), line('他还在。')] });
  expect(story.line.length).toBeGreaterThan(10);
  expect(story.line.length).toBeLessThan(80);
  await story.tap();
  expect(story.line).toHaveLength(80);
  await story.tap(1000);
  expect(story.line).toBe('他还在。');
});

test('a tap that begins while a line is typed leaves the line on the screen, even if the typing ends before the finger is lifted', async () => {
  const story = await perform({ drama: [line('雨停了。'.repeat(20)), line('他还在。')] });
  finger.down(780, 300);
  await story.game.run(3000);
  finger.up(780, 300);
  await story.game.run(1000);
  expect(story.line).toHaveLength(80);
  await story.tap(1000);
  expect(story.line).toBe('他还在。');
});

test('names show in the line exactly as they were typed in', async () => {
  const { game, chapter } = await perform({ drama: [line('[%NICK%]，[%CAT%]，[%CAT%]', { roleID: '[%LAST%]' })] });
  expect(chapter.dreamText.text).toBe('阮棠，年糕，年糕');
  expect([chapter.nameText.text, chapter.img_name_bg.skin]).toEqual(['棠', 'storyUI/person_1_0.png']);
  expect(game.sees('阮棠，年糕')).toBe(true);
});

test.each([
  ['the narrator', '', ['storyUI/dialogbg_1_0.png', false, 1060]],
  ['the heroine, with her face', '[%NICK%]', ['storyUI/dialogbg_1_1.png', true, 888]],
  ['a hero', '林知远的哥哥', ['storyUI/dialogbg_1_1.png', true, 1060]],
])('%s', async (_who, roleID, [skin, plate, width]) => {
  const { chapter } = await perform({ drama: [line('月亮很大。', { roleID })] });
  expect({ background: chapter.dialogBg.skin, nameBackground: chapter.img_name_bg.visible, textWidth: chapter.dreamText.width }).toEqual({
    background: skin,
    nameBackground: plate,
    textWidth: width,
  });
  expect({ alpha: chapter.dialogBg.alpha, scaleY: chapter.dialogBg.scaleY }).toEqual({ alpha: 1, scaleY: 1 });
});

test('the paper background is as wide as its line needs, and the night background reaches both edges of every window', async () => {
  const { chapter, game } = await perform({ drama: [line('月亮很大。')] }, { style: 2 });
  const frame = () => ({ left: chapter.dialogBg.localToGlobal({ x: 0, y: 0 }).x, width: chapter.dialogBg.width });
  stage.size(1280, 720);
  expect(frame()).toEqual({ left: -140, width: 1560 });
  chapter.init('100', 1, false);
  await game.run(1000);
  expect(frame()).toEqual({ left: 0, width: 1280 });
  stage.size(1560, 720);
});

test('a line without a frame takes no taps while it fades in', async () => {
  const story = await perform({ drama: [line('很久以前', { dialogNoFrame: 1, dreamEnd: 1 }), line('现在')] });
  await story.tap();
  expect(story.line).toBe('');
  await story.game.run(2500);
  expect(story.game.sees('很久以前')).toBe(true);
  await story.tap(500);
  expect({ line: story.line, message: story.game.sees('很久以前') }).toEqual({ line: '现在', message: false });
});

test('a step without a line continues by itself, and the drama ends behind its last line', async () => {
  const story = await perform({ drama: [{ music: '' }, line('早。', { chapterEnd: 1 })] });
  expect(story.line).toBe('早。');
  await story.tap(5000);
  expect(story.chapter.displayed).toBe(false);
});
