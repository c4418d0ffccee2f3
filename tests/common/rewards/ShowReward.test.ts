import { beforeEach, expect, test } from 'vitest';
import { GuideConfig } from '../../../src/common/guide/GuideConfig';
import { Help } from '../../../src/common/guide/Help';
import type { Reward } from '../../../src/common/rewards/rewards';
import { rewardTween } from '../../../src/common/rewards/rewardTween';
import { ShowReward } from '../../../src/common/rewards/ShowReward';
import { GoodsType } from '../../../src/core/ids/GoodsType';
import { HelpID } from '../../../src/core/ids/HelpID';
import { files } from '../../../src/engine/files';
import { loader } from '../../../src/engine/Loader';
import { Box } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { Tween } from '../../../src/engine/Tween';
import { play, type Game } from '../../play';

let game: Game;
beforeEach(async () => {
  game = await play({ account: 'late' });
});

const reward = (type: number, id: number, num = 1): Reward => ({ type, id, num });
const diamonds = reward(GoodsType.DIAMOND, 9, 50);
const rose = reward(GoodsType.PRESENT, 150001, 10);
const call = reward(GoodsType.ACCOMPANYPHONE, 460001);
const clue = reward(GoodsType.CLUE, 330001);

const box = () => ShowReward.Instance;
const cell = (index: number) => box().list_reward.getCell(index)!;

async function show(...args: Parameters<ShowReward['init']>): Promise<void> {
  box().init(...args);
  await game.run(2000);
}

test('a tap closes the rewards once they are fully open, and calls the callback', async () => {
  let closings = 0;
  box().init([diamonds], () => closings++);
  await game.run(200);
  game.tap(box().lbl_mask);
  await game.run(300);
  expect(box().displayed).toBe(true);
  game.tap(box().lbl_mask);
  game.tap(box().lbl_mask); // a double tap
  await game.run(200);
  expect({ box: box().displayed, closings }).toEqual({ box: false, closings: 1 });
});

test("the player's record is reloaded, so that every balance is right", async () => {
  const { diamond } = game.player;
  game.player.diamond = 0;
  await show([diamonds]);
  expect(game.player.diamond).toBe(diamond);
});

test('rewards that are opened by the callback of the first rewards show', async () => {
  await show([diamonds], () => box().init([rose]));
  game.tap(box().lbl_mask);
  await game.run(600);
  expect({ box: box().displayed, rose: game.sees('晨露玫瑰'), diamonds: game.sees('星钻') }).toEqual({
    box: true,
    rose: true,
    diamonds: false,
  });
});

test('a second list replaces the first, and an empty list shows nothing', async () => {
  const closed: string[] = [];
  box().init([]);
  expect(box().displayed).toBe(false);
  await show([diamonds], () => closed.push('first'));
  await show([rose], () => closed.push('second'));
  expect(game.sees('星钻')).toBe(false);
  box().init(undefined);
  await game.run(200);
  expect({ box: box().displayed, closed }).toEqual({ box: false, closed: ['second'] });
});

test('rewards that arrive while the pop-up fades out stay open', async () => {
  await show([diamonds]);
  game.tap(box().lbl_mask);
  await game.run(50);
  await show([rose]);
  expect({ box: box().displayed, mainAlpha: box().main.alpha, rose: game.sees('晨露玫瑰') }).toEqual({
    box: true,
    mainAlpha: 1,
    rose: true,
  });
});

test('missing pictures do not block the rewards', async () => {
  loader.clearTextureRes('res/ani/showReward.atlas'); // loaded by earlier tests
  await game.run(50);
  const { picture } = files.machine;
  let come = () => {};
  files.machine.picture = bytes => new Promise(done => (come = () => done(picture(bytes))));
  box().init([diamonds]);
  await game.run(1000);
  expect(box().main.alpha).toBe(0);
  await game.run(1000);
  files.machine.picture = picture;
  expect(box().main.alpha).toBe(1);
  game.tap(box().lbl_mask);
  await game.run(200);
  expect(box().displayed).toBe(false);
  come();
});

test.each([
  [1, 150, false],
  [3, 450, false],
  [8, 750, true],
])('%i rewards lie in a row %i wide', async (count, width, scrolls) => {
  await show(Array.from({ length: count }, () => diamonds));
  const { list_reward } = box();
  expect({ width: list_reward.width, scrolls: list_reward.mouseEnabled, startIndex: list_reward.startIndex }).toEqual({
    width,
    scrolls,
    startIndex: 0,
  });
  expect(list_reward.localToGlobal({ x: width / 2, y: 0 }).x).toBeCloseTo(stage.width / 2);
  game.tap(scrolls ? '星钻' : box().lbl_mask); // a tap on the scrolling list closes the pop-up, too
  await game.run(200);
  expect(box().displayed).toBe(false);
});

test.each([
  [diamonds, '星钻', '50', 'commonUI/capital/capital_diamond_100.png'],
  [reward(GoodsType.GOODFEELVALUE, 1, 20), '好感度', '+20', 'commonUI/capital/capital_feel_100.png'],
  [reward(GoodsType.HUOYUE, 1, 5), '活跃度', '5', 'commonUI/capital/capital_active_100.png'],
  [reward(GoodsType.ACCOMPANYCLOTHES, 480001), '陪伴服装', '1', 'res/image/goods/480001.png'],
  [reward(GoodsType.CARD, 1), '月下来客', '1', ''],
  [reward(0, 0), '', '', ''],
])('%o is drawn as %s', async (one, name, num, icon) => {
  await show([one]);
  const { text_name, text_num, text_gift_num, img_icon, img_card } = cell(0);
  expect({ name: text_name.text, num: text_num.text, giftNum: text_gift_num.text, icon: img_icon.skin }).toEqual({
    name,
    num,
    giftNum: num,
    icon,
  });
  expect(img_card.visible).toBe(one.type === GoodsType.CARD);
});

const inGiftBox = '*去礼物盒里找它吧';
const inWardrobe = '*服装在衣橱里，短信和电话在手机里';

test.each([
  [[rose], inGiftBox],
  [[rose, call], inWardrobe],
  [[call, diamonds, rose], inGiftBox],
  [[reward(GoodsType.GRASSNUM, 310001, 30)], '*1个稀有金叶子将自动转化为30个月丘草'],
  [[diamonds], ''],
])('the hint where to find a reward belongs to the last one that needs it: %#', async (rewards, line) => {
  await show(rewards);
  const { lbl_gift_tip, lbl_gift_tip_ex } = box();
  expect((lbl_gift_tip_ex.visible ? '*' : '') + lbl_gift_tip.text).toBe(line);
});

test('the hint of a clue has its own line until the rewards are closed', async () => {
  await show([clue, rose]);
  expect(game.sees('线索可以解开')).toBe(true);
  expect(box().clue_content.y).toBeGreaterThan(box().lbl_gift_tip.y + box().lbl_gift_tip.height);
  await show([rose]);
  expect(game.sees('线索可以解开')).toBe(true); // still the message about the clue from before
  game.tap(box().lbl_mask);
  await game.run(200);
  await show([rose]);
  expect(game.sees('线索可以解开')).toBe(false);
});

test('gifts have the frame of their grade and the number inside, and a clue is marked as new', async () => {
  await show([rose, clue]);
  const [first, second] = [cell(0), cell(1)];
  expect({ frame: first.img_gift_kuang.visible, number: first.text_num.visible, skin: first.img_gift_kuang.skin }).toEqual({
    frame: true,
    number: false,
    skin: 'commonUI/lv.png',
  });
  expect({ firstIsNew: first.img_new.visible, secondIsNew: second.img_new.visible, secondNumber: second.text_num.visible }).toEqual({
    firstIsNew: false,
    secondIsNew: true,
    secondNumber: true,
  });
});

test('all particles of the burst are removed after one and a half seconds', async () => {
  box().init([diamonds]);
  const lights = [box().grow, ...box().box_left.children, ...box().box_right.children];
  const seen = () => lights.filter(({ alpha }) => alpha > 0.01).length;
  await game.run(850);
  expect(seen()).toBe(37);
  const [left, right] = [box().box_left.children[4]!, box().box_right.children[4]!];
  expect([180 - left.x, left.y]).toEqual([expect.closeTo(right.x - 527), right.y]);
  await game.run(700);
  expect(seen()).toBe(0);
});

test('the light on a due reward moves only while it is on the stage', async () => {
  const chest = stage.addChild(new Box());
  rewardTween(chest);
  await game.run(1500);
  expect(Tween.isRunning(chest)).toBe(true);
  chest.removeSelf();
  await game.run(1500);
  expect(Tween.isRunning(chest)).toBe(false);
});

/** Creates the screens of a guide, with the controls that it points at. */
function createScreens(helpId: number): void {
  for (const { layerName, controlName } of GuideConfig.guideSteps[helpId]!) {
    const screen = stage.child(layerName) ?? stage.addChild(Object.assign(new Box(), { name: layerName }));
    Object.assign(screen, { [controlName]: screen.addChild(new Box()) });
  }
}

test.each([
  [HelpID.compound_gift, 4, 5],
  [HelpID.draw_card_ex, 2, 3],
  [HelpID.draw_card_ex, 1, 1],
  [HelpID.cat_main, 2, 3],
])('closing the rewards brings guide %i from step %i to %i', async (helpId, before, after) => {
  game = await play({ account: 'new' });
  createScreens(helpId);
  Help.queryHelpFinish(helpId);
  await game.run(100);
  Help.Instance.hide();
  Help.Instance.guideStep = before;
  await show([diamonds]);
  game.tap(box().lbl_mask);
  await game.run(300);
  expect(Help.Instance.guideStep).toBe(after);
});
