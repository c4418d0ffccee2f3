import { expect, test } from 'vitest';
import { GameServer } from '../../server/machinery/GameServer';
import { teamSize } from '../../server/rules/commissions';
import { current, unreadSections } from '../../server/rules/story';
import { CommonParams } from '../../src/core/CommonParams';
import { FunOpen } from '../../src/core/FunOpen';
import { HelpID } from '../../src/core/ids/HelpID';
import { MissionType } from '../../src/core/ids/MissionType';
import { StarPeriodType } from '../../src/core/ids/StarPeriodType';
import { sortProp } from '../../src/delegate/TeamRules';
import type { FieldsAt, Path } from '../../src/net/catalogue';
import { ask, logIn, read, request } from './ask';

const DAY = 24 * 60 * 60 * 1000;
const heroes = [1, 2, 3, 4];

/** Features that the main story or the mental level unlocks. */
const features = {
  'oath cards': FunOpen.getCardOpen,
  cases: FunOpen.getDelegate,
  'heroes and their stories': FunOpen.getBranchPolt,
  dates: FunOpen.getXindongTime,
  encounters: FunOpen.getOuyu,
  'compound gifts': FunOpen.getCompoundGift,
  'stars of cards': FunOpen.getCardStar,
  clothes: FunOpen.getCloth,
  phone: FunOpen.getPhone,
  cat: FunOpen.getCatOpen,
};
type Feature = keyof typeof features;

interface Pace {
  /** New sections of the main story per day. */
  sections: number;
  /** Surveys of cases per day. */
  surveys?: number;
}

/** Plays from the first day on with what the server gives. Returns the day on which each feature was unlocked. */
function playFirstWeeks({ sections, surveys = 0 }: Pace, { days }: { days: number }): Partial<Record<Feature, number>> {
  let now = new Date(2030, 4, 15, 12).getTime();
  const server = new GameServer({ log: () => {}, clock: () => now });
  const { userId } = logIn(server, 'beginner');
  const player = server.player('beginner');

  /** Whether the server accepts a call. */
  const isAccepted = <P extends Path>(path: P, fields: FieldsAt<P>): boolean => {
    const { success, data } = read(server.call(request(path, fields)));
    return success === 1 && (data as { result?: boolean } | null)?.result !== false;
  };

  /** Whether a feature is unlocked. The client decides this by the player's record. */
  const isOpen = (feature: () => boolean): boolean => {
    Object.assign(CommonParams, { userInfo: player.user, helpId: 0, Help_finish_list: Object.values(HelpID).map(String) });
    return feature();
  };

  // Cards and fights

  const drawCard = (): boolean => {
    const { taskId } = ask(server, 'draw/queryLotteryDrawTaskId', { userId, personId: 0 });
    return isOpen(FunOpen.getCardOpen) && isAccepted('draw/lotteryDrawNew', { userId, personId: 0, taskId, num: 1 });
  };
  /** Levels up a card with one small feather, or with one of the middle size. */
  const levelUp = (cardOrder: number): boolean =>
    [1, 0].some(debrisOneNum =>
      isAccepted('card/doUserCardUpGradeLevel', { userId, cardOrder, debrisOneNum, debrisTwoNum: 1 - debrisOneNum, debrisThreeNum: 0 }),
    );

  const noCase = { delegateType: 0, delegateId: 0, delegateLevel: 0, delegateOrder: 0 };
  /** Sends the best cards. Until they win a star, more cards are drawn, and the team is levelled up. */
  const fight = (step: typeof noCase, plotId = ''): boolean => {
    for (;;) {
      const team = sortProp(player.cards, '1,2,3,4').slice(0, teamSize(player));
      const cardOrders = team.map(({ cardOrder }) => cardOrder).join(',');
      const answer = ask(server, 'delegate/doDelegateExplore', { userId, ...step, cardOrders, quickTimes: 0, plotId });
      if (!answer.result || answer.starCount) return answer.result;
      if (!drawCard() && !team.some(({ cardOrder }) => levelUp(cardOrder))) return false;
    }
  };

  const surveyCase = (): boolean =>
    [1, 2, 3].some(delegateId => {
      const place = { delegateType: 1, delegateId };
      if (!isAccepted('delegate/queryDelegateNewDetail', { userId, ...place })) return false;
      const steps = ask(server, 'delegate/queryDelegateNewDetail', { userId, ...place }).delegateTaskDetailDTOs;
      const next = steps.find(({ isOpen, delegateLevel }) => isOpen === 2 && delegateLevel === 1);
      if (next) return fight({ ...place, delegateLevel: 1, delegateOrder: next.delegateOrder });
      isAccepted('delegate/doFinishDelegateNew', { userId, ...place, delegateLevel: 1, finishAnswer: 1 });
      return false;
    });

  // Reading

  const openChests = (periodId: number): void => {
    const period = { periodType: StarPeriodType.MAIN_PLOT, periodId, personId: 0 };
    for (const { starCount, isReward } of ask(server, 'plot/queryPlot', { userId, chapterId: periodId }).userStarPeriodRewardDTOS)
      if (isReward === 2) ask(server, 'plot/getStarPeriodReward', { userId, ...period, starCount });
  };

  const readSections = (): void => {
    for (let left = sections; left && unreadSections(player);) {
      const { plotId, chapterId, isFight } = current(player);
      if (isFight && !fight(noCase, plotId)) return;
      if (!isFight && isAccepted('plot/markRead', { userId, chapterId, plotId, chooseId: '' })) left--;
      openChests(chapterId);
    }
  };

  const readBranch = (personId: number): boolean => {
    const { chapterId, userPlotBranchRecordDTOS: rows } = ask(server, 'branchPlot/querySection', { userId, personId, chapterId: -1 });
    const section = { userId, personId, chapterId, sectionId: rows.find(({ finshed }) => !finshed)?.sectionId ?? 0 };
    return isAccepted('branchPlot/queryOpenIsMetCondition', section) && isAccepted('branchPlot/markRead', section);
  };

  // Missions

  /**
   * Calls that raise the count of a mission by one. Missions without a call here are done by reading stories and surveying cases, or belong
   * to the features that are unlocked last.
   */
  const missionCalls: { readonly [Kind in MissionType]?: () => boolean } = {
    [MissionType.TOUCH_PERSON]: () => heroes.some(personId => isAccepted('touch/touchRole', { userId, personId })),
    [MissionType.DRAW_CARD]: drawCard,
    [MissionType.CARD_UP_GRADE]: () => player.cards.some(({ cardOrder }) => levelUp(cardOrder)),
    [MissionType.SEND_GIFT]: () =>
      isAccepted('presentShop/buyGood', { userId, goodId: 150001, num: 1 }) &&
      isAccepted('present/givePresent', { userId, goodId: 150001, presentCount: 1, personId: 1 }),
    [MissionType.READ_BRANCH_POLT]: () => heroes.some(readBranch),
    [MissionType.READ_FUYUE]: () =>
      heroes.some(personId => isAccepted('dating/updateUserDatingReadState', { userId, storyId: 1, poltId: 0, personId })),
    [MissionType.MEET]: () => {
      const { meetCount } = ask(server, 'activity/querySweetMeetList', { userId });
      return isAccepted('activity/playChess', { userId, meetCount: meetCount + 1 });
    },
  };

  const missions = () => ask(server, 'active/queryUserActiveMissionList', { userId });
  const doMissions = (): void => {
    for (const { missionType, count, needCount } of missions().userMissionRecordDTO.userActiveMissionRecordDTOS) {
      const call = missionCalls[missionType as MissionType];
      if (call && isOpen(() => FunOpen.getFunOpenBuyType(missionType))) for (let times = count; times < needCount && call();) times++;
    }
    ask(server, 'active/getUserAllActiveMissionReward', { userId });
  };

  const opened: Partial<Record<Feature, number>> = {};
  for (let day = 1; day <= days; day++, now += DAY) {
    const { checkInDay } = ask(server, 'checkIn/queryCheckInInfo', { userId }).userCheckInDTO;
    ask(server, 'checkIn/getReward', { userId, day: checkInDay });
    isAccepted('activity/getLoginSevenDaysReward', { userId, day, cardId: 26 });
    readSections();
    for (let i = 0; i < surveys && isOpen(FunOpen.getDelegate) && surveyCase(); i++);
    for (let step = 0; step < 3; step++) doMissions(); // a chain has up to three missions, one after the other
    for (const { needActive } of missions().configActiveDataDTO!.configActiveRewardDTOS)
      isAccepted('active/updateUserActiveBox', { userId, needActive });
    for (const [feature, opens] of Object.entries(features)) if (isOpen(opens)) opened[feature as Feature] ??= day;
  }
  return opened;
}

test.each<Pace>([{ sections: 3 }, { sections: 10 /* the story ends in the first week */ }, { sections: 5, surveys: 5 }])(
  'with all missions done a feature is unlocked at least every third day, and all within two weeks: %j',
  pace => {
    const opened = playFirstWeeks(pace, { days: 14 });
    expect(Object.keys(opened).toSorted()).toEqual(Object.keys(features).toSorted());
    const days = [0, ...Object.values(opened).toSorted((a, b) => a - b)];
    expect(Math.max(...days.slice(1).map((day, i) => day - days[i]!))).toBeLessThanOrEqual(3);
  },
);
