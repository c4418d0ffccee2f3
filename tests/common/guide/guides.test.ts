import { afterEach, expect, test } from 'vitest';
import type { Start } from '../../../server/index';
import { newCard } from '../../../server/rules/cards';
import { path } from '../../../server/rules/story';
import { CardOperation } from '../../../src/cards/CardOperation';
import { CatBag } from '../../../src/cat/CatBag';
import { CatMain } from '../../../src/cat/CatMain';
import { GuideConfig, nameOf } from '../../../src/common/guide/GuideConfig';
import { Help } from '../../../src/common/guide/Help';
import { ShowReward } from '../../../src/common/rewards/ShowReward';
import { GiftBuy } from '../../../src/common/spending/GiftBuy';
import { CommonParams } from '../../../src/core/CommonParams';
import { FormID } from '../../../src/core/ids/FormID';
import { HelpID } from '../../../src/core/ids/HelpID';
import { openForm } from '../../../src/core/screens/openForm';
import { stage } from '../../../src/engine/Stage';
import { markReadDrama } from '../../../src/drama/ending/markRead';
import { UserDataReload } from '../../../src/net/UserDataReload';
import { PhoneCallOrigin } from '../../../src/phone/PhoneCallOrigin';
import { NoticeKind, PhoneDialogUI } from '../../../src/phone/PhoneDialogUI';
import { failDownloads } from '../../helpers/failDownloads';
import { finger } from '../../helpers/Finger';
import { PlayerBot } from '../../helpers/PlayerBot';
import { slowLine } from '../../helpers/slowLine';
import { play, type Game } from '../../play';

/** A cat food that is bought with grass. */
const CAKE = 320001;

let game: Game;
afterEach(() => {
  stage.size(1560, 720);
  game.end();
});

/** What a guide needs before it begins. */
interface Beginning {
  account?: Start;
  /** The player's current node of the main story. */
  plotId?: string;
  opens: readonly (() => void)[];
}

const room = () => openForm(FormID.MAINR_ROOM);
const map = () => openForm(FormID.PLOTMAINCHAPTER);
const meetHim = () => openForm(FormID.CHUYOUHEROFOSTER);
/** Begins at the end of a section of the main story. The player has come to the map from the prologue, so the main room is not open yet. */
const afterSection = (plotId: string): Beginning => ({
  plotId,
  opens: [
    map,
    () => {
      CommonParams.sectionDiscRead = plotId;
      markReadDrama({ chapterEnd: 1 }, false);
    },
  ],
});
const inThePhone = (open: () => void): Beginning => ({ account: 'late', opens: [room, open] });

const beginnings: Partial<Record<HelpID, Beginning>> = {
  [HelpID.preface_ex]: { plotId: '100', opens: [map] },
  [HelpID.plot_fight]: afterSection('100100'),
  [HelpID.draw_card_ex]: afterSection('100100100100100100'),
  [HelpID.new_weituo]: afterSection('200100100'),
  [HelpID.new_branch_polt]: afterSection('300100'),
  [HelpID.compound_gift]: { account: 'late', opens: [room, meetHim] },
  [HelpID.hero_cloth]: { account: 'late', opens: [room, meetHim] },
  [HelpID.card_star]: { account: 'late', opens: [room] },
  [HelpID.cat_main]: { account: 'late', opens: [room, () => openForm(FormID.CAT_MAIN)] },
  [HelpID.phone_launcher]: inThePhone(() => openForm(FormID.PHONE_PARTNER)),
  [HelpID.phone_notify]: inThePhone(() => PhoneDialogUI.Instance.show(() => {}, '林', NoticeKind.CALL)),
  [HelpID.phone_waiting]: inThePhone(() => openForm(FormID.PHONE_WAITING, PhoneCallOrigin.PHONE_FROM_NOTICE, '林')),
  [HelpID.phone_more]: inThePhone(() => openForm(FormID.PHONE_TEL, true, '林', 1)),
  [HelpID.phone_more_list]: inThePhone(() => openForm(FormID.PHONE_MORE, 1)),
  [HelpID.message_more]: inThePhone(() => openForm(FormID.PHONE_MSG_NEW, 1, '林')),
  [HelpID.message_more_list]: inThePhone(() => openForm(FormID.MESSAGE_MORE, 1)),
};

async function begin(
  guide: HelpID,
  { account = 'new', plotId, opens }: Beginning,
  { goods = {}, late = 0 }: { goods?: Record<number, number>; late?: number } = {}, // guides skip buying what the player owns already
): Promise<void> {
  game = await play({ account });
  const record = game.server.player(account);
  record.goods = goods;
  if (plotId) {
    const reached = path.findIndex(node => node.plotId === plotId);
    record.plot.stars = path.slice(0, reached).map(() => 1);
    record.user.plotId = plotId;
    record.cards.push(newCard(1, 1));
  }
  UserDataReload.reloadUserInfoByNet();
  await game.run(100);
  CommonParams.Help_finish_list = Object.values(HelpID).flatMap(id => (id === guide ? [] : [`${id}`]));
  if (late) slowLine(game, late);
  for (const open of opens) {
    open();
    await game.run(2500);
  }
}

const guides = GuideConfig.guideSteps.flatMap((steps, id) => (steps.length ? [id as HelpID] : []));

test.each(guides.flatMap(guide => [1560, 1280].map(width => [guide, width] as const)))(
  'every tap on the finger of guide %i leads to the next step, on a stage that is %i wide',
  async (guide, width) => {
    const beginning = beginnings[guide];
    if (!beginning) throw new Error('Say above where this guide begins.');
    stage.size(width, 720);
    await begin(guide, beginning, { late: 300 });
    const { Instance: help } = Help;
    const player = new PlayerBot(game, stage);
    const shown: string[] = [];
    let taps = 0;
    expect({ help: help.displayed, helpId: CommonParams.helpId }).toEqual({ help: true, helpId: guide });
    for (let i = 0; i < 90 && CommonParams.helpId === guide; i++) {
      if (!help.visible || !help.img_mouse.visible) {
        await player.act();
        continue;
      }
      const name = nameOf(GuideConfig.guideSteps[guide][help.guideStep - 1]!);
      taps = `${help.guideStep} ${name}` === shown.at(-1) ? taps + 1 : 1;
      if (taps === 1) shown.push(`${help.guideStep} ${name}`);
      if (taps > 2) throw new Error(`The finger points in vain at ${name}.`); // the first tap may only close a line of the hero
      const { x, y } = help.img_mouse;
      finger.down(x, y);
      if (name === 'CatMain.img_help_touch_cat_ex') await game.run(4000); // the cat has to be stroked for a while
      finger.up(x, y);
      await game.run(2500);
    }
    expect(shown).toEqual(GuideConfig.guideSteps[guide].map((step, index) => `${index + 1} ${nameOf(step)}`));
  },
);

test.each([
  ['without a card of her hero, the guide leads to the card of another hero', [4], true],
  ['without any card, no guide points at the empty place', [], false],
] as const)('%s', async (_, owners, isGuided) => {
  await begin(HelpID.card_star, { account: 'late', opens: [] });
  const record = game.server.player('late');
  record.cards = owners.map(hero => record.cards.find(({ personId }) => personId === hero)!);
  room();
  await game.run(2500);
  expect(CommonParams.helpId).toBe(HelpID.card_star);
  game.tapAt(Help.Instance.img_mouse.x, Help.Instance.img_mouse.y);
  await game.run(2500);
  game.tapAt(Help.Instance.img_mouse.x, Help.Instance.img_mouse.y);
  await game.run(2500);
  expect({
    cards: CardOperation.Instance.displayed,
    isGuided: Help.Instance.isAt(HelpID.card_star, 'CardHandleMain.img_help_star_btn'),
    help: Help.Instance.displayed,
  }).toEqual({ cards: true, isGuided, help: isGuided });
});

test('a guide that begins without a connection still points at its control when the player taps beside the question', async () => {
  await begin(HelpID.preface_ex, { plotId: '100', opens: [] });
  const { network } = game.server;
  game.server.network = () => Promise.reject(new Error('cut'));
  map();
  await game.run(2500);
  game.server.network = network;
  game.tapAt(20, 360);
  await game.run(2500);
  expect({ map: stage.child('PlotMainChapter') !== undefined, isGuided: Help.Instance.displayed }).toEqual({ map: true, isGuided: true });
});

test('on a slow line the guide to the cards begins at the chest, also when the map opens with it', async () => {
  const plotId = '100100100100100100';
  const { opens } = afterSection(plotId);
  await begin(HelpID.draw_card_ex, { plotId, opens: opens.slice(1) }, { late: 300 }); // the map is not open yet
  expect(Help.Instance.isAt(HelpID.draw_card_ex, 'PlotMainChapter.img_help_reward')).toBe(true);
});

test('the guide points at the door to the cards again when the cards could not be loaded', async () => {
  await begin(HelpID.draw_card_ex, { account: 'late', opens: [room] });
  Help.queryHelpFinish(HelpID.draw_card_ex);
  Help.Instance.skipTo(HelpID.draw_card_ex, 'MainRoom.img_help_card');
  await game.run(1000);
  const restore = failDownloads('draw_card');
  const { x, y } = Help.Instance.img_mouse;
  game.tapAt(x, y);
  await game.run(20_000);
  restore();
  expect(Help.Instance.visible).toBe(true);
  game.tapAt(x, y);
  await game.run(4000);
  expect(Help.Instance.isAt(HelpID.draw_card_ex, 'DrawCardNew.img_help_draw')).toBe(true);
});

test('with food in stock, the guide shows how to feed the cat without buying', async () => {
  await begin(HelpID.cat_main, beginnings[HelpID.cat_main]!, { goods: { [CAKE]: 3 } });
  Help.Instance.skipTo(HelpID.cat_main, 'CatMain.img_help_food');
  for (const step of ['CatMain.img_help_food', 'CatBag.img_help_food', 'CatMain.img_help_back'] as const) {
    await game.run(2500);
    expect({ step, isReached: Help.Instance.isAt(HelpID.cat_main, step) }).toEqual({ step, isReached: true });
    game.tapAt(Help.Instance.img_mouse.x, Help.Instance.img_mouse.y);
  }
  expect(game.server.player('late').goods[CAKE]).toBe(2);
});

test('after a failed purchase the guide does not go on', async () => {
  await begin(HelpID.cat_main, beginnings[HelpID.cat_main]!);
  const finger = () => Help.Instance.img_mouse;
  const tapFinger = async () => {
    game.tapAt(finger().x, finger().y);
    await game.run(2500);
  };
  Help.Instance.skipTo(HelpID.cat_main, 'CatMain.img_help_food');
  await game.run(2500);
  await tapFinger();
  await tapFinger();
  const { network } = game.server;
  game.server.network = (next, request) =>
    request.path === 'cat/doCatShopBuy' ? Promise.reject(new Error('cut')) : network(next, request);
  await tapFinger();
  game.server.network = network;
  await game.press(CatBag.Instance.list_goods.getCell(0)!, 1000);
  expect(Help.Instance.isAt(HelpID.cat_main, 'GiftBuy.img_help_buy')).toBe(true);
  await game.press(GiftBuy.Instance.give_btn, 1000);
  await game.press(ShowReward.Instance.lbl_mask, 2500);
  expect(Help.Instance.guideStep).toBe(6); // the guide goes on with feeding the cat
});

test('the guide ends when the player leaves the cat before the picked grass has arrived', async () => {
  await begin(HelpID.cat_main, beginnings[HelpID.cat_main]!);
  const { box_grass, btn_back } = CatMain.Instance;
  Help.Instance.skipTo(HelpID.cat_main, 'CatMain.img_help_grass');
  await game.run(1000);
  Help.Instance.nextStep(HelpID.cat_main);
  await game.run(1000);
  game.tap(box_grass);
  await game.run(200);
  game.tap(btn_back);
  await game.run(1500);
  expect({ catMain: CatMain.Instance.displayed, help: Help.Instance.displayed, helpId: CommonParams.helpId }).toEqual({
    catMain: false,
    help: false,
    helpId: -1,
  });
});
