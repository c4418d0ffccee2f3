import { expect, test, vi } from 'vitest';
import { ComputerContent, TakePhoto } from '../../../src/active/later/ComputerContent';
import { EmailReply } from '../../../src/active/later/EmailReply';
import { BrowseArrow, LookNotebook, VerificationDaily } from '../../../src/active/later/readers';
import { StringUtil } from '../../../src/core/tables/StringUtil';
import type { Node } from '../../../src/engine/Node';
import { NetDao } from '../../../src/net/NetDao';
import { AFTER, line, sceneStep, playScene } from '../playScene';

test('a notebook can be closed on its last pages, and the server learns which half was read', async () => {
  const told = vi.spyOn(NetDao, 'plot_addInteractRecord');
  const { game, scene } = await playScene(sceneStep('LOOKNOTEBOOKONE'), sceneStep('LOOKNOTEBOOKTWO'));
  const read = async (pages: number): Promise<void> => {
    const { img_left, img_right, img_end } = scene(LookNotebook);
    await game.run(600);
    expect(img_end.visible).toBe(false);
    for (let page = 1; page < pages; page++) game.tap(img_right);
    await game.press(img_left, 500);
    expect({ right: img_right.visible, end: img_end.visible }).toEqual({ right: true, end: false });
    await game.press(img_right, 500);
    await game.press(img_end, 1100);
  };
  await read(2);
  await read(3);
  expect(game.sees(AFTER)).toBe(true);
  expect(told.mock.calls.map(([{ interactId, interactType }]) => [interactId, interactType])).toEqual([
    [24, 1],
    [24, 2],
    [25, 1],
    [25, 2],
  ]);
});

test.each([
  ['an odd number of texts leaves the last page empty', 3, 2, ['2', '']],
  ['one spread needs no arrows', 2, 1, ['0', '1']],
  ['an empty book can be closed', 0, 1, ['', '']],
])('%s', async (_what, count, pages, last) => {
  const { UtilText } = StringUtil;
  const texts = vi.spyOn(StringUtil, 'UtilText').mockImplementation(key => {
    const [, index] = /^verificationDaily_daliy_(\d+)$/.exec(key) ?? [];
    if (!index) return UtilText(key);
    return Number(index) < count ? index : count ? key : ''; // without a text table, every text is empty
  });
  const { game, scene } = await playScene(sceneStep('VERIFICATIONDAILY'));
  const { img_right, img_end, content_1, content_2 } = scene(VerificationDaily);
  await game.run(600);
  for (let page = 1; page < pages; page++) game.tap(img_right);
  texts.mockRestore();
  expect([content_1.text, content_2.text]).toEqual(last);
  expect(img_right.visible).toBe(false);
  await game.press(img_end, 1000);
  expect(game.sees(AFTER)).toBe(true);
});

test.each(['img_left', 'img_right', 'img_up', 'img_down'] as const)(
  'the arrow %s continues the story, a tap beside the arrows does not',
  async arrow => {
    const { game, scene } = await playScene(sceneStep('BROWSEARROW'));
    await game.run(600);
    game.tapAt(500, 400);
    await game.run(1000);
    expect(game.sees(AFTER)).toBe(false);
    await game.press(scene(BrowseArrow)[arrow], 1000);
    expect(game.sees(AFTER)).toBe(true);
  },
);

test('the photo is closed only by its button', async () => {
  const { game, scene } = await playScene(sceneStep('TAKEPHOTO'));
  const photo = scene(TakePhoto);
  await game.run(600);
  game.tapAt(780, 300);
  await game.run(600);
  expect(game.sees(AFTER)).toBe(false);
  game.tapAt(780, 639);
  game.tapAt(780, 639);
  await game.run(1000);
  expect({ storyGoesOn: game.sees(AFTER), photoDestroyed: photo.destroyed }).toEqual({ storyGoesOn: true, photoDestroyed: true });
});

test('a double tap that closes the photo does not pass over the next line', async () => {
  const { game } = await playScene(sceneStep('TAKEPHOTO'), line('好。'));
  await game.run(600);
  game.tapAt(780, 639);
  await game.run(300);
  game.tapAt(780, 639);
  await game.run(1000);
  expect(game.sees('好。')).toBe(true);
});

test('quick taps on the line before the photo do not close it', async () => {
  const { game, scene } = await playScene(line('合影里有三顶护士帽。'), sceneStep('TAKEPHOTO'));
  await game.tapQuickly(780, 639, 3000);
  expect(game.sees(AFTER)).toBe(false);
  await game.run(500);
  await game.press(scene(TakePhoto).btn_home, 1000);
  expect(game.sees(AFTER)).toBe(true);
});

test('a new mail is announced after a second, and the newest mail is always in view', async () => {
  const steps = Array.from({ length: 3 }, () => sceneStep('EMAILREPLY'));
  const { game, scene } = await playScene(...steps);
  const mail = scene(EmailReply);
  expect(mail.img_click.visible).toBe(false);
  await game.run(1100);
  await game.press(mail.img_click, 900);
  expect(mail.get_message.visible).toBe(false);
  await game.run(300);
  await game.press(mail.get_message, 300);
  const { panel_mail, a3, a4, a7 } = mail;
  const end = (message: Node): number => message.y + message.height - panel_mail.scrollBar.value;
  for (let i = 0; i < 2; i++) game.tap(mail.content);
  expect({ a3: a3.visible, scrollBar: panel_mail.scrollBar.value }).toEqual({ a3: true, scrollBar: 0 });
  game.tap(mail.content);
  expect(end(a4)).toBe(488);
  for (let i = 0; i < 3; i++) game.tap(mail.content);
  expect(end(a7)).toBe(488);
  await game.press(mail.content, 1300);
  expect({ storyGoesOn: game.sees(AFTER), mailDestroyed: mail.destroyed }).toEqual({ storyGoesOn: true, mailDestroyed: true });
});

test('the browser icon stands in the corner of the stage until the browser opens', async () => {
  const { game, scene, chapter } = await playScene(sceneStep('COMPUTERCONTENT'), sceneStep('COMPUTERCONTENT_EX'));
  await game.run(700);
  const { img_brower_ex } = scene(ComputerContent);
  expect(img_brower_ex.localToGlobal({ x: img_brower_ex.width / 2, y: 0 }).x).toBe(140);
  expect(chapter.box_inter_action.children).toHaveLength(0);
});
