import { expect, test } from 'vitest';
import { CardHandleMain } from '../../src/cards/CardHandleMain';
import { CardOperationASCNew } from '../../src/cards/CardOperationASCNew';
import { CardOperationLevelNew } from '../../src/cards/CardOperationLevelNew';
import { CardSuccessStar } from '../../src/cards/CardSuccessStar';
import { ShowReward } from '../../src/common/rewards/ShowReward';
import { AskShowGoodInfo } from '../../src/common/spending/AskShowGoodInfo';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { WelfareMain } from '../../src/store/WelfareMain';
import { loseNextAnswer } from '../helpers/loseNextAnswer';
import { playCards } from './cardGame';

const panel = () => CardOperationASCNew.Instance;
const hub = () => CardHandleMain.Instance;
const costs = () => panel().list_material.cells.map(({ lbl_has_num, lbl_need_num }) => lbl_has_num.text + lbl_need_num.text);
const starsLit = () => hub().card_border.children.filter(star => 'skin' in star && String(star.skin).endsWith('/star.png')).length;

test('a new star costs the shown price and brings its rewards, and the next star costs more', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  const card = await openCard(26);
  const { catCoin, diamond, tatter } = game.player;
  await tap(hub().btn_asc);
  expect([panel().level_text.text, ...costs(), panel().lbl_custom_num.text]).toEqual(['Lv.60', '9/6', '9/3', '6000']);
  const short: unknown[] = [];
  EventManager.on(EventName.REFRESH_LIMIT_BAG, short, type => short.push(type));
  await tap(panel().btn_asc, 800);
  expect({ cardSuccessStar: CardSuccessStar.Instance.displayed, diamonds: game.sees('星钻') }).toEqual({
    cardSuccessStar: true,
    diamonds: true,
  });
  await tap(CardSuccessStar.Instance.lbl_mask);
  expect({ stars: starsLit(), level: panel().level_text.text, isDisabled: panel().btn_asc.disabled }).toEqual({
    stars: 4,
    level: 'Lv.70',
    isDisabled: true,
  });
  expect({ star: card.star, isLock: card.isLock }).toEqual({ star: 4, isLock: 1 });
  const { user, goods } = record;
  expect({
    catCoin: user.catCoin,
    diamond: user.diamond,
    tatter: user.tatter,
    firstMaterial: goods[430001],
    secondMaterial: goods[430002],
  }).toEqual({ catCoin: catCoin - 6000, diamond: diamond + 40, tatter: tatter + 20, firstMaterial: 3, secondMaterial: 6 });
  expect(game.player).toMatchObject({ catCoin: user.catCoin, diamond: user.diamond, tatter: user.tatter });
  expect(short).toEqual([GoodsType.CARDSTAR_UPGRADE_METERIAL]); // the player has fewer than ten of each material now
  EventManager.offAll(EventName.REFRESH_LIMIT_BAG);
});

test('a star and a level whose answers were lost show as soon as another panel opens', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  await openCard(26);
  await tap(hub().btn_asc);
  loseNextAnswer(game, 'card/doUserCardUpGradeStar', { fails: true });
  await tap(panel().btn_asc);
  await tap(hub().btn_level, 800);
  expect(starsLit()).toBe(4);
  await tap(CardOperationLevelNew.Instance.btn_auto_choose);
  loseNextAnswer(game, 'card/doUserCardUpGradeLevel', { fails: true });
  await tap(CardOperationLevelNew.Instance.btn_level);
  await tap(hub().btn_asc, 800);
  const { level } = record.cards.find(({ cardId }) => cardId === 26)!;
  expect([level, hub().level_text.text]).toEqual([70, 'Lv.70']);
});

test("a card below the needed level can't get a star, and a card with all stars says so", async () => {
  const { game, tap, openCard } = await playCards('late');
  await openCard(24);
  await tap(hub().btn_asc);
  expect({ level: panel().level_text.text, color: panel().level_text.color, isDisabled: panel().btn_asc.disabled }).toEqual({
    level: 'Lv.40',
    color: '#e02c4f',
    isDisabled: true,
  });
  await tap(hub().btn_back, 600);
  await openCard(3);
  await tap(hub().btn_asc);
  expect({
    success: panel().img_star_success.visible,
    isMax: panel().max_box.visible,
    level: panel().level_text.text,
    color: panel().level_text.color,
  }).toEqual({ success: true, isMax: false, level: 'Lv.60', color: '#32314a' });
  expect(costs()).toEqual([]);
  expect(game.sees('升星消耗材料')).toBe(true);
});

test('without enough materials a message says so and nothing is spent; bought materials count at once', async () => {
  const { game, record, tap, openCard } = await playCards('late');
  record.goods[430001] = 4;
  await openCard(26);
  await tap(hub().btn_asc);
  await tap(panel().btn_asc);
  expect({
    message: game.sees('材料数量不足！'),
    materials: record.goods[430001],
    star: record.cards.find(({ cardId }) => cardId === 26)!.star,
  }).toEqual({ message: true, materials: 4, star: 3 });
  EventManager.SendEvent(EventName.GIFT_BUY_SUCCESS_EX, [
    [Object.assign({ result: false, msg: '', state: 0 }, { type: 43, id: 430001, num: 2 })],
  ]);
  expect(costs()[0]).toBe('6/6');
});

test('materials from the welfare screen, where their tip leads, count at once', async () => {
  const { record, tap, openCard } = await playCards('late');
  record.passes['month card'] = 1e6;
  record.checkIns = 5;
  await openCard(26);
  await tap(hub().btn_asc);
  expect(costs()[0]).toBe('9/6');
  await tap(panel().list_material.getCell(0)!.img_icon);
  await tap('福利·超级礼包', 1000);
  await tap('每日签到');
  await tap('Day6');
  await tap(ShowReward.Instance.lbl_mask, 600);
  await tap('月卡专享', 1000);
  for (const pack of ['上弦月', '满月']) {
    await tap(pack);
    await tap(AskShowGoodInfo.Instance.btn_sure, 1000);
    await tap(ShowReward.Instance.lbl_mask, 600);
  }
  await tap(WelfareMain.Instance.btn_back);
  expect([costs()[0], record.goods[430001]]).toEqual(['16/6', 16]);
});
