/** Interactive scenes for reading and writing. They let the story speak in between, and go on at the same place. */
import { expect, test, vi } from 'vitest';
import { ChatContent } from '../../../src/active/later/ChatContent';
import { Cat_speak } from '../../../src/active/later/Cat_speak';
import { ComputerContent } from '../../../src/active/later/ComputerContent';
import { EmailReply } from '../../../src/active/later/EmailReply';
import { Forum_post } from '../../../src/active/later/Forum_post';
import { Forum_reply } from '../../../src/active/later/Forum_reply';
import { LookNotebook, VerificationDaily } from '../../../src/active/later/readers';
import { GuideClick } from '../../../src/common/guide/GuideClick';
import { Image } from '../../../src/engine/Image';
import type { Node } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { NetDao } from '../../../src/net/NetDao';
import { AFTER, sceneStep, playScene, line } from '../playScene';

const steps = (type: string, count: number) => Array.from({ length: count }, (_, i) => [sceneStep(type), line(`第${i + 1}段`)]).flat();
/** A point beside all content of these screens. */
const SIDE = [300, 420] as const;

test('a post needs a text and a poster; the thread below shows the same poster', async () => {
  const { game, scene, chapter, next } = await playScene(sceneStep('FORUM_POST'), line('海报。'), sceneStep('FORUM_REPLY'));
  const post = scene(Forum_post);
  await game.run(600);
  game.tap(post.img_add);
  expect(post.box_choose_haibao.visible).toBe(false); // the text has to be written first
  await game.press(post.btn_issue, 300);
  expect(game.sees('帖子还没写完')).toBe(true);
  game.tap(post.txt_content);
  game.tap(post.img_content_choose);
  game.tap(post.img_add);
  await game.press(post.btn_sure, 300);
  expect(game.sees('先挑一张海报')).toBe(true);
  for (const tick of [post.btn_choose_2, post.btn_choose_3, post.btn_choose_3]) tick.event('click');
  game.tap(post.btn_sure);
  expect(chapter.sceneBg.skin).toContain('luntanliuyan_3');
  await game.press(post.btn_issue, 1000);
  expect(game.sees('海报')).toBe(true);
  await next();
  await game.run(1000);
  expect(scene(Forum_reply).img_1.skin).toContain('1_haibao_3');
});

test('a missing part of a post is named, also when the title is written last', async () => {
  const { game, scene } = await playScene(sceneStep('FORUM_POST'));
  const { txt_title, txt_content, img_title_choose, img_content_choose, img_add } = scene(Forum_post);
  const pointed = vi.spyOn(GuideClick.Instance, 'init');
  for (const node of [txt_content, img_content_choose, txt_title, img_title_choose]) game.tap(node);
  expect(pointed.mock.lastCall).toEqual([img_add]);
});

test('the thread pauses six times, asks a question, and sends the answer to the server', async () => {
  const told = vi.spyOn(NetDao, 'addGoodFeel');
  const { game, scene, next } = await playScene(...steps('FORUM_REPLY', 7));
  await game.run(600);
  const thread = scene(Forum_reply);
  const read = async (count: number): Promise<void> => {
    for (let i = 0; i < count; i++) {
      game.tapAt(...SIDE);
      await game.run(100);
    }
    await game.run(600);
  };
  const said = async (part: number): Promise<void> => {
    expect(game.sees(`第${part}段`)).toBe(true);
    await next();
    await game.run(600);
  };
  await read(3);
  await said(1);
  await read(4);
  await said(2);
  await read(1);
  await said(3);
  game.tapAt(...SIDE);
  expect(thread.img_10.visible).toBe(false);
  game.tap(thread.img_reply);
  game.tap(thread.img_choice_2);
  expect({ answer: thread.img_10.visible, isAnswerRight: thread.img_12.skin.endsWith('8_2_3.png') }).toEqual({
    answer: true,
    isAnswerRight: true,
  });
  expect(told.mock.calls.map(([{ chooseId }]) => chooseId)).toEqual(['10010010010010012']);
  await read(4);
  await said(4);
  await read(3);
  await said(5);
  await read(5);
  await said(6);
  await game.run(1000);
  expect({ message: game.sees('第7段'), threadDestroyed: thread.destroyed }).toEqual({ message: true, threadDestroyed: true });
});

test.each([
  ['CHATCONTENT', ChatContent, [4, 3, 7, 1]],
  ['EMAILREPLY', EmailReply, [1, 1, 7]],
] as const)('%s continues after a pause of the story, and starts again after the player has left', async (type, Scene, taps) => {
  const { game, scene, next, chapter } = await playScene(...steps(type, taps.length));
  await game.run(1200);
  const first = scene<ChatContent | EmailReply>(Scene);
  for (const [part, count] of taps.entries()) {
    for (let i = 0; i < count; i++) {
      game.tapAt(780, 330);
      await game.run(150);
    }
    await game.run(1200);
    expect(game.sees(`第${part + 1}段`)).toBe(true);
    await next();
    await game.run(1200);
  }
  expect({ storyGoesOn: game.sees(AFTER), firstDestroyed: first.destroyed }).toEqual({ storyGoesOn: true, firstDestroyed: true });
  chapter.removeSelf();
  await game.run(300);
  chapter.init('100', 1, false);
  await game.run(2500);
  expect(scene<ChatContent | EmailReply>(Scene).destroyed).toBe(false);
});

test('the search finds a cat translator, and the tap that opens the page does not close it', async () => {
  const { game, scene, chapter } = await playScene(sceneStep('CAT_SPEAK'));
  const search = scene(Cat_speak);
  await game.run(600);
  game.tapAt(780, 650);
  game.tap(search.search_bar);
  game.tap(search.search_history);
  game.tapAt(900, 500); // any point of the results
  await game.run(800);
  expect({ thirdSearch: search.search_third.visible, searchDestroyed: search.destroyed, background: chapter.sceneBg.skin }).toEqual({
    thirdSearch: true,
    searchDestroyed: false,
    background: '',
  });
  game.tapAt(900, 500);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('a double tap on the search history opens no result, and one on a result does not close its page', async () => {
  const { game, scene } = await playScene(sceneStep('CAT_SPEAK'));
  const { search_bar, search_history, search_second, search_third } = scene(Cat_speak);
  await game.run(600);
  await game.press(search_bar);
  const { x, y } = search_history.middleOnStage;
  game.tapAt(x, y);
  await game.run(200);
  game.tapAt(x, y);
  expect({ results: search_second.visible, page: search_third.visible }).toEqual({ results: true, page: false });
  await game.run(600);
  game.tapAt(900, 500);
  await game.run(200);
  game.tapAt(900, 500);
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(false);
});

test('an icon lies over the picture while the story goes on, and later opens the search history', async () => {
  const { game, scene, chapter, next } = await playScene(sceneStep('COMPUTERCONTENT'), line('图标。'), sceneStep('COMPUTERCONTENT_EX'));
  await game.run(600);
  expect({ message: game.sees('图标'), openScenes: chapter.box_inter_action.children.length }).toEqual({ message: true, openScenes: 1 });
  await next();
  await game.run(900);
  const screen = scene(ComputerContent);
  expect(chapter.box_inter_action.children.length).toBe(0);
  game.tap(screen.img_brower_ex);
  await game.press(screen.img_history, 1100);
  await game.press(screen.img_content, 1000);
  expect(screen.lbl_loading.text).toBe('Loading');
  await game.run(1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('a diary ends on its last page; a notebook can be closed on all others', async () => {
  const { game, scene, next } = await playScene(sceneStep('VERIFICATIONDAILY'), line('日记。'), sceneStep('LOOKNOTEBOOKTWO'));
  const diary = scene(VerificationDaily);
  await game.run(600);
  const shown = ({ img_left, img_right, img_end }: VerificationDaily | LookNotebook) => ({
    left: img_left.visible,
    right: img_right.visible,
    end: img_end.visible,
  });
  expect({ isFirstPage: diary.content_1.text.includes('隔壁搬来了'), shown: shown(diary) }).toEqual({
    isFirstPage: true,
    shown: { left: false, right: true, end: false },
  });
  game.tap(diary.img_right);
  expect(shown(diary)).toEqual({ left: true, right: false, end: true });
  game.tap(diary.img_left);
  expect(shown(diary)).toEqual({ left: false, right: true, end: true });
  await game.press(diary.img_end, 1000);
  await next();
  await game.run(1000);
  const book = scene(LookNotebook);
  game.tap(book.img_right);
  expect(shown(book)).toEqual({ left: true, right: true, end: false });
  await game.press(book.img_right, 500);
  expect(shown(book)).toEqual({ left: true, right: false, end: true });
  await game.press(book.img_left, 500);
  expect(shown(book)).toEqual({ left: true, right: true, end: false });
  await game.press(book.img_right, 500);
  await game.press(book.img_end, 1000);
  expect(game.sees(AFTER)).toBe(true);
});

const imagesIn = (node: Node): Image[] => [...(node instanceof Image ? [node] : []), ...node.children.flatMap(imagesIn)];

test.each([
  ['SENDMESSAGE', 'sendMessage/phone.png'],
  ['CHATCONTENT', 'chat_kuang.png'],
  ['EMAILREPLY', 'email_reply/bg.png'],
  ['FORUM_POST', 'border_di.png'],
  ['FORUM_REPLY', 'border_di.png'],
  ['TAKEPHOTO', 'img_phone.png'],
  ['BLACK_VIDEO', 'img_phone.png'],
])('%s: a long phone shows the whole device, and its background from edge to edge', async (type, device) => {
  const { game } = await playScene(sceneStep(type));
  stage.size(1760, 720);
  await game.run(1000);
  const images = imagesIn(stage);
  const heightOf = (image: Image): number => image.localToGlobal({ x: 0, y: 720 }).y - image.localToGlobal({ x: 0, y: 0 }).y;
  expect(heightOf(images.find(({ skin }) => skin.endsWith(device))!)).toBe(720);
  for (const desk of images.filter(({ name }) => name === 'img_bg' && type !== 'BLACK_VIDEO'))
    expect(desk.localToGlobal({ x: 0, y: 0 }).x).toBeCloseTo(0);
});
