import { afterEach, expect, test } from 'vitest';
import { Help } from '../../src/common/guide/Help';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { FunOpen } from '../../src/core/FunOpen';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { MissionType } from '../../src/core/ids/MissionType';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { AppointmentView } from '../../src/dates/AppointmentView';
import { ChuyouHeroFoster } from '../../src/heroFoster/ChuyouHeroFoster';
import { SurpriseMoment } from '../../src/heroFoster/SurpriseMoment';
import { DailyTask } from '../../src/tasks/DailyTask';
import { goTo } from '../../src/tasks/goTo';
import { play, type Game } from '../play';

let game: Game;
let opened: FormID[];

async function begin(account: 'new' | 'mid' | 'late'): Promise<void> {
  game = await play({ account });
  game.open(FormID.MAINR_ROOM);
  await game.run(600);
  game.open(FormID.DAILYTASK);
  await game.run(600);
  opened = [];
  EventManager.on(EventName.INIT_FORM, opened, (id: FormID) => opened.push(id));
}
afterEach(() => {
  EventManager.offAll(EventName.INIT_FORM);
  game.end();
});

const { PLOTMAINCHAPTER, PLOTENTRANCEMAIN, CHUYOUHEROFOSTER, DRAWCARD, CARDOPERATION, APPOINTMENT, DELEGATEMAINNEW, CAT_MAIN } = FormID;
/** The screens to which the missions lead. Missions without a screen are fulfilled by playing on. */
const places: Readonly<Record<keyof typeof MissionType, readonly FormID[]>> = {
  READ_POLT: [PLOTMAINCHAPTER],
  READ_BRANCH_POLT: [PLOTENTRANCEMAIN],
  TOUCH_PERSON: [CHUYOUHEROFOSTER],
  SEND_GIFT: [CHUYOUHEROFOSTER],
  DRAW_CARD: [DRAWCARD],
  CARD_UP_GRADE: [CARDOPERATION],
  CARD_UP_STAR: [CARDOPERATION],
  READ_FUYUE: [CHUYOUHEROFOSTER, APPOINTMENT],
  LISTEN_DREAM: [CHUYOUHEROFOSTER, APPOINTMENT],
  BUJIEZHIMI: [CHUYOUHEROFOSTER, APPOINTMENT],
  FINISH_WEITUO: [DELEGATEMAINNEW],
  GET_CLUE: [CAT_MAIN],
  FEED_CAT: [CAT_MAIN],
  GIFT_COMPOUND: [CHUYOUHEROFOSTER],
  CHECKIN: [FormID.WELFAREMAIN],
  MENTALLEVEL: [],
  COSTDIAMOND: [],
  COSTCATCOIN: [],
  ALLPLOTSELECTION: [PLOTMAINCHAPTER],
  CATOUT: [CAT_MAIN],
  GETGRASS: [CAT_MAIN],
  CG: [PLOTMAINCHAPTER],
  SSRNum: [DRAWCARD],
  CARDNUM: [DRAWCARD],
  CARDUPTOLEVEL: [CARDOPERATION],
  CARDPIECE: [CARDOPERATION],
  SPNUM: [],
  GOODFEELLEVEL: [CHUYOUHEROFOSTER],
  MESSAGE: [FormID.PHONE_PARTNER],
  PHONE: [FormID.PHONE_PARTNER],
  GIFTBACK: [CHUYOUHEROFOSTER],
  MEET: [FormID.SWEET_ENCOUNTER],
  DECORATE: [CHUYOUHEROFOSTER],
};

const kinds = Object.entries(MissionType) as [keyof typeof MissionType, MissionType][];

test.each(kinds)('mission %s (%i) leads to its screen', async (name, kind) => {
  await begin('late');
  goTo(kind, { from: FormID.DAILYTASK });
  await game.run(3000);
  expect(opened).toEqual(places[name]);
  expect(DailyTask.Instance.displayed).toBe(false);
  const isStory = places[name].some(id => id === PLOTMAINCHAPTER || id === PLOTENTRANCEMAIN);
  expect(FormEntityMap.getFormEntity(FormID.MAINR_ROOM)!.displayed).toBe(!isStory);
});

test("after a mission has opened the dates, closing them resumes the hero's music, then that of the main room", async () => {
  await begin('late');
  const heard = () => ({ hero: CommonParams.haoganSound?.isStopped === false, room: CommonParams.mainSound?.isStopped === false });
  goTo(MissionType.READ_FUYUE, { from: FormID.DAILYTASK });
  await game.run(3000);
  await game.press(AppointmentView.Instance.btn_back, 1000);
  expect(heard()).toEqual({ hero: true, room: false });
  await game.press(ChuyouHeroFoster.Instance.btn_back, 1000);
  expect(heard()).toEqual({ hero: false, room: true });
});

test.each([
  ['tutorial', 'mid', () => Help.Instance],
  ['return gift', 'late', () => SurpriseMoment.Instance],
] as const)("a hero's %s waits until the player closes the dates to which a mission has led her", async (_, account, layer) => {
  await begin(account);
  game.server.player(account).counts[`${MissionType.SEND_GIFT} with 1`] = { ever: 3, day: 0, today: 0, week: 0, thisWeek: 0 };
  goTo(MissionType.READ_FUYUE, { from: FormID.DAILYTASK });
  await game.run(3000);
  expect(layer().displayed).toBe(false);
  await game.press(AppointmentView.Instance.btn_back, 1000);
  expect(layer().displayed).toBe(true);
});

test('a locked feature says what unlocks it, and the missions stay open', async () => {
  await begin('new');
  const locked = kinds.filter(([, kind]) => !FunOpen.getFunOpenBuyType(kind));
  for (const [, kind] of locked) {
    goTo(kind, { from: FormID.DAILYTASK });
    await game.run(500);
    expect(game.sees(StringUtil.UtilText(`achievemen_fun_unlock_${kind}`))).toBe(true);
    await game.run(1500);
  }
  expect({ locked: locked.length, opened, missions: DailyTask.Instance.displayed }).toEqual({ locked: 25, opened: [], missions: true });
  expect(game.sees('achievemen')).toBe(false);
});

test('a player who has reached the level long before the place in the story is told about that place', async () => {
  await begin('new');
  const level = 17;
  CommonParams.userInfo.mentalLevel = level;
  const hints = kinds
    .filter(([, kind]) => !FunOpen.getFunOpenBuyType(kind))
    .map(([, kind]) => StringUtil.UtilText(`achievemen_fun_unlock_${kind}`));
  const missing = (hint: string) => hint.includes('通关主线') || Number(/(\d+) 级/.exec(hint)?.[1]) > level;
  expect(hints.filter(hint => !missing(hint))).toEqual([]);
});
