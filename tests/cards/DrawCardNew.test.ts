import { afterEach, expect, test, vi } from 'vitest';
import { refuse } from '../../server/index';
import { DrawCardNew } from '../../src/cards/DrawCardNew';
import { DrawCardShowOneCard } from '../../src/cards/DrawCardShowOneCard';
import { backOf, TURN_SOUND } from '../../src/cards/DrawnCards';
import { isRare } from '../../src/cards/glow';
import { Help } from '../../src/common/guide/Help';
import { lookDetail } from '../../src/common/goods/lookDetail';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { HelpID } from '../../src/core/ids/HelpID';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { clock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import type { DrawDTO } from '../../src/net/answers/card';
import type { UserInfoDTO } from '../../src/net/answers/info';
import { play, type Game } from '../play';

const screen = () => DrawCardNew.Instance;
const card = () => DrawCardShowOneCard.Instance;
const slots = () => {
  const { box_0, box_1, box_2, box_3, box_4, box_5, box_6, box_7, box_8, box_9 } = screen();
  return [box_0, box_1, box_2, box_3, box_4, box_5, box_6, box_7, box_8, box_9];
};
const places = [437, 605, 780, 951, 1122, 437, 605, 780, 951, 1122];
let game: Game;
/** All draws sent to the server, with their answers. */
let draws: { asked: string; drawn: DrawDTO }[];
let record: () => UserInfoDTO;

async function open(account: 'new' | 'late'): Promise<void> {
  game = await play({ account });
  record = () => game.server.player(account).user;
  record().drawNum ||= 20;
  draws = [];
  game.server.network = (next, { path, text }) => {
    const answer = next();
    if (path === 'draw/lotteryDrawNew') draws.push({ asked: text, drawn: (JSON.parse(answer) as { data: DrawDTO }).data });
    return answer;
  };
  game.open(FormID.DRAWCARD);
  await game.run(1600);
}
const tickets = () => [game.player.drawNum, record().drawNum];

afterEach(() => EventManager.offAll(EventName.REFRESH_LIMIT_BAG));

test.each(['new', 'late'] as const)(
  'one card: player "%s" pays a ticket, sees the card, enlarges the picture, and continues',
  async account => {
    await open(account);
    const before = game.player.drawNum;
    const offered: unknown[] = [];
    EventManager.on(EventName.REFRESH_LIMIT_BAG, offered, type => offered.push(type));
    await game.press(screen().btn_one_draw, 2000);
    expect({ card: card().visible, closeButton: screen().btn_close.visible }).toEqual({ card: false, closeButton: false });
    await game.run(900);
    const [{ id, isNewCard }] = draws[0]!.drawn.quickDrawElementDTOList as [DrawDTO['quickDrawElementDTOList'][0]];
    expect([card().img_card.skin, card().img_new.visible]).toEqual([`res/card/big/card_big_${id}.jpg`, isNewCard === 1]);
    expect(tickets()).toEqual([before - 1, before - 1]);
    await game.press(card().img_card_bg, 400);
    await game.press(lookDetail.Instance.img_big_card, 400);
    for (const ms of [150, 400]) {
      game.tapAt(50, 50); // the second tap of a double tap does not press the back button, which appears here
      await game.run(ms);
    }
    const { displayed, box_effect, btn_close } = screen();
    expect({ card: card().displayed, effect: box_effect.visible, screen: displayed, closeButton: btn_close.visible, offered }).toEqual({
      card: false,
      effect: false,
      screen: true,
      closeButton: true,
      offered: [53],
    });
  },
);

test.each([
  ['new', 8], // the first ten cards are cheaper
  ['late', 10],
] as const)('ten cards: player "%s" pays %i tickets and turns the cards one by one', async (account, price) => {
  await open(account);
  const before = game.player.drawNum;
  expect(screen().fist_8.visible).toBe(price === 8);
  await game.press(screen().btn_auto_draw, 3600);
  expect({ tickets: tickets(), discount: screen().fist_8.visible }).toEqual({ tickets: [before - price, before - price], discount: false });
  const drawn = draws[0]!.drawn.quickDrawElementDTOList;
  const [rare, common] = [true, false].map(is => drawn.findIndex(({ cardQuality }) => isRare(cardQuality) === is)) as [number, number];
  expect(slots().map(({ ani_card_bg }) => ani_card_bg.visible)).toEqual(drawn.map(({ cardQuality }) => isRare(cardQuality)));

  await game.press(slots()[common]!);
  expect(slots()[common]!.img_card.skin).toBe(`res/card/card_${drawn[common]!.id}.jpg`);
  game.tapAt(40, 360); // the screen can't be closed while a card lies face down
  expect(screen().box_card.visible).toBe(true);

  await game.press(slots()[rare]!, 100);
  expect({ card: card().displayed, flash: card().lbl_card_effect.alpha }).toEqual({ card: true, flash: 1 }); // the white flash covers everything
  await game.run(300);
  game.tapAt(780, 360);
  game.tapAt(200, 360);
  await game.run(400);
  // during the flash, a tap neither opens the large picture nor closes the card
  expect({ largePicture: lookDetail.Instance.displayed, card: card().displayed }).toEqual({ largePicture: false, card: true });
  await game.run(900);
  game.tapAt(200, 360);
  await game.run(400);
  expect(slots()[rare]!.img_card.skin).toBe(`res/card/card_${drawn[rare]!.id}.jpg`);

  await game.press(screen().btn_show_all);
  expect(slots().map(({ img_card }) => img_card.skin)).toEqual(drawn.map(({ id }) => `res/card/card_${id}.jpg`));
  expect(screen().btn_show_all.visible).toBe(false);
  game.tapAt(40, 360);
  expect({ card: screen().box_card.visible, closeButton: screen().btn_close.visible }).toEqual({ card: false, closeButton: true });
});

test('a card shows its back until its face is loaded', async () => {
  await open('late');
  const { machine } = files;
  const faces: string[] = [];
  let arrive = (): void => {};
  const arrived = new Promise<void>(resolve => (arrive = resolve));
  files.machine = {
    ...machine,
    async read(path, options) {
      if (/card_\d+\.jpg/.test(path)) {
        faces.push(path);
        await arrived;
      }
      return machine.read(path, options);
    },
  };
  await game.press(screen().btn_auto_draw, 1000);
  const drawn = new Set(draws[0]!.drawn.quickDrawElementDTOList.map(({ id }) => id));
  expect(faces.length).toBe(drawn.size); // the card faces load while the backs are dealt
  await game.run(2600);
  const backs = () => slots().map(({ img_bg }) => img_bg.visible);
  await game.press(screen().btn_show_all, 1000);
  expect(backs()).not.toContain(false);
  arrive();
  await game.run(200);
  expect(backs()).not.toContain(true);
  files.machine = machine;
});

test('all cards can be turned at once before the last card lies in its place', async () => {
  await open('late');
  expect(loader.getRes(TURN_SOUND)).toBeDefined(); // loaded with the screen, so that it isn't late
  await game.press(screen().btn_auto_draw, 2900);
  const effects = vi.spyOn(sound, 'playEffect');
  const { x, y } = screen().btn_show_all.localToGlobal({ x: 60, y: 60 });
  for (const ms of [300, 600]) {
    game.tapAt(x, y); // the second tap of a double tap does not close the cards
    await game.run(ms);
  }
  expect(effects.mock.calls.filter(([path]) => path === TURN_SOUND)).toHaveLength(1); // ten equal sounds in one moment would be a bang
  expect(slots().map(({ img_card, x, skewY }) => [img_card.skin !== '', x, skewY])).toEqual(places.map(x => [true, x, 0]));
  expect(screen().btn_show_all.visible).toBe(false);
});

test('the button that turns all cards takes no taps for a second', async () => {
  await open('late');
  await game.press(screen().btn_auto_draw, 3600);
  const { btn_show_all } = screen();
  const tapped = vi.fn<() => void>();
  btn_show_all.on('click', tapped, tapped);
  for (const x of [20, 100]) {
    const at = btn_show_all.localToGlobal({ x, y: 60 });
    game.tapAt(at.x, at.y);
    await game.run(100);
  }
  btn_show_all.off('click', tapped, tapped);
  expect(tapped).toHaveBeenCalledOnce();
});

test('impatient taps on the button that turns all cards let the player see them, and draw no other card', async () => {
  await open('late');
  await game.press(screen().btn_auto_draw, 3600);
  const { x, y } = screen().btn_show_all.localToGlobal({ x: 60, y: 60 });
  const seen = [];
  for (let i = 0; i < 4; i++) {
    game.tapAt(x, y);
    await game.run(450);
    seen.push(screen().box_card.visible);
  }
  expect({ seen, draws: draws.length }).toEqual({ seen: [true, true, false, false], draws: 1 });
});

test('ten quick taps draw once', async () => {
  await open('late');
  const { btn_one_draw } = screen();
  const { x, y } = btn_one_draw.localToGlobal({ x: 60, y: 60 });
  for (let i = 0; i < 10; i++) {
    game.tapAt(x, y);
    await game.run(i < 5 ? 1 : 150);
  }
  await game.run(3000);
  expect([draws.length, tickets()]).toEqual([1, [119, 119]]);
});

test('a lost answer costs one ticket, and the next try shows its card, however many she asks for', async () => {
  await open('late');
  const { network } = game.server;
  game.server.network = async (next, request) => {
    const answer = await network(next, request);
    if (request.path === 'draw/lotteryDrawNew') throw new Error('cut');
    return answer;
  };
  await game.press(screen().btn_one_draw, 400);
  expect({ tickets: game.player.drawNum, closeButton: screen().btn_close.visible }).toEqual({ tickets: 119, closeButton: true });
  game.server.network = network;
  await game.press(screen().btn_auto_draw, 3000);
  const [lost, found] = draws.map(({ drawn }) => drawn.quickDrawElementDTOList);
  expect({ found, picture: card().img_card.skin, tickets: tickets() }).toEqual({
    found: lost,
    picture: `res/card/big/card_big_${lost![0]!.id}.jpg`,
    tickets: [119, 119],
  });
  game.tapAt(40, 360);
  await game.run(600);
  await game.press(screen().btn_close, 600);
  game.open(FormID.DRAWCARD);
  await game.run(5000);
  expect(draws).toHaveLength(2); // the card does not come again
});

test.each([
  ['btn_one_draw', 1],
  ['btn_auto_draw', 10],
] as const)('cards whose answer was lost (%s) are shown when the player comes back, and cost nothing more', async (button, price) => {
  await open('late');
  record().drawNum = game.player.drawNum = price;
  await game.press(screen().img_next_type, 1200);
  const { network } = game.server;
  game.server.network = async (next, request) => {
    const answer = await network(next, request);
    if (request.path === 'draw/lotteryDrawNew') throw new Error('cut');
    return answer;
  };
  await game.press(screen()[button], 400);
  await game.press(screen().btn_close, 600);
  game.server.network = network;
  game.open(FormID.DRAWCARD);
  await game.run(5000);
  const [lost, found] = draws.map(({ drawn }) => drawn.quickDrawElementDTOList);
  expect({ found, tickets: tickets(), isShown: (price === 1 ? card() : screen().box_card).visible }).toEqual({
    found: lost,
    tickets: [0, 0],
    isShown: true,
  });
  if (price > 1) await game.press(screen().btn_show_all);
  game.tapAt(40, 360);
  await game.run(600);
  record().drawNum = game.player.drawNum = 1;
  await game.press(screen().btn_one_draw, 400);
  expect([draws.length, tickets()]).toEqual([3, [0, 0]]);
});

test('no draw is sent without its id, nor with the id of another pool', async () => {
  await open('late');
  const { network } = game.server;
  const idIsLost: typeof network = (next, request) => {
    if (request.path === 'draw/queryLotteryDrawTaskId') throw new Error('cut');
    return network(next, request);
  };
  game.server.network = idIsLost;
  game.tap(screen().img_last_type); // from the first pool to the last
  await game.run(1200);
  await game.press(screen().btn_one_draw, 400);
  expect({ draws: draws.length, closeButton: screen().btn_close.visible }).toEqual({ draws: 0, closeButton: true });
  game.server.network = network;
  await game.press(screen().btn_one_draw, 400);
  expect(draws.map(({ asked }) => asked)).toEqual([expect.stringMatching(/personId=4&taskId=4_1/)]);
  expect(game.player.feelQin).toBe(record().feelQin); // the draw has raised the hero's affection
});

test('five pools can be paged through in a circle, each with its own counter to a sure SR', async () => {
  await open('late');
  const { img_next_type, img_last_type, list_draw_type, img_draw_type_bg, lbl_sr_count } = screen();
  const seen: string[] = [];
  for (const way of [img_next_type, list_draw_type, img_next_type, img_next_type, img_next_type, img_last_type]) {
    await game.press(way, 1200);
    seen.push(`${img_draw_type_bg.skin.at(-5)}: ${lbl_sr_count.text}`);
  }
  expect(seen).toEqual(['1: 10', '2: 10', '3: 10', '4: 10', '0: 7', '4: 10']);
});

test('whoever has too few tickets is shown the way to the store', async () => {
  await open('late');
  game.player.drawNum = 9;
  await game.press(screen().btn_auto_draw, 400);
  expect({ message: game.sees('不足，请前往购买'), number: game.sees('10'), draws }).toEqual({ message: true, number: true, draws: [] });
});

test('after a refused draw the menu shows again', async () => {
  await open('late');
  game.server.network = (next, { path }) => (path === 'draw/lotteryDrawNew' ? refuse('2100002', 'a test') : next());
  await game.press(screen().btn_one_draw, 400);
  expect({ closeButton: screen().btn_close.visible, message: game.sees('已达今日上限') }).toEqual({ closeButton: true, message: true });
});

test('each quality has its own card back, also a quality that no pool contains', () => {
  expect([1, 2, 3, 4, 5].map(quality => backOf(quality).at(-5))).toEqual(['2', '2', '3', '4', '4']);
});

test('with fewer than ten cards the other places stay empty', async () => {
  await open('late');
  game.server.network = (next, { path }) => {
    const answer = next();
    if (path !== 'draw/lotteryDrawNew') return answer;
    const envelope = JSON.parse(answer) as { data: DrawDTO };
    envelope.data.quickDrawElementDTOList.length = 3;
    return JSON.stringify(envelope);
  };
  await game.press(screen().btn_auto_draw, 3600);
  expect(slots().filter(({ visible }) => visible)).toHaveLength(3);
  await game.press(screen().btn_show_all);
  game.tapAt(40, 360);
  expect(screen().box_card.visible).toBe(false);
});

test('when the screen is opened again while it is open, it is reset', async () => {
  await open('late');
  await game.press(screen().btn_auto_draw, 3600);
  game.open(FormID.DRAWCARD);
  await game.run(1600);
  expect({ cards: screen().box_card.visible, title: game.sees('祈  愿'), closeButton: screen().btn_close.visible }).toEqual({
    cards: false,
    title: true,
    closeButton: true,
  });
  await game.press(screen().btn_close, 400);
  expect(screen().displayed).toBe(false);
});

test('closing the screen during a reveal leaves no nodes or timers behind', async () => {
  await open('late');
  await game.press(screen().btn_close, 400);
  const running = () => [clock.count, Tween.count];
  const before = running();
  game.open(FormID.DRAWCARD);
  await game.run(1600);
  await game.press(screen().btn_auto_draw, 3600);
  const rare = draws[0]!.drawn.quickDrawElementDTOList.findIndex(({ cardQuality }) => isRare(cardQuality));
  await game.press(slots()[rare]!, 700);
  screen().closeLayer();
  await game.run(400);
  SoundManager.stopAllSound(); // sounds fade out by themselves otherwise
  expect({ timers: running(), card: card().displayed }).toEqual({ timers: before, card: false });
});

test('the guide frames the ten cards, and is hidden while the player turns them', async () => {
  await open('new');
  Object.assign(CommonParams, { helpId: HelpID.draw_card_ex, guideStep: 5 });
  const guide = stage.addChild(Help.Instance);
  game.open(FormID.DRAWCARD);
  await game.run(1600);
  expect(() => game.tap(screen().btn_one_draw)).toThrow('lies on top');
  await game.press(screen().btn_auto_draw, 3600);
  expect(guide.visible).toBe(false);
  await game.press(screen().btn_show_all);
  game.tapAt(40, 360);
  await game.press(screen().btn_close, 1000);
  expect({ draws: draws.length, screen: screen().displayed }).toEqual({ draws: 1, screen: false });
});
