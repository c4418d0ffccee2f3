/*
 * Lets heroes phone the player and keeps the record of those calls. Past calls lie in
 * player.calls, and player.nextCalls holds a time for each hero from which the coming ones are
 * dated. A call that is ringing is found through the videoId of the hero's contact; the client
 * then reports how it ended, and hangUp takes over. What the lists show, such as locked, new or
 * missed, is not stored but worked out from these records and the days left on the hero's month
 * card.
 */
import { MissionType } from '../../src/core/ids/MissionType';
import type { VideoEpisodeDTO, VideoRecordDetailDTO } from '../../src/net/answers/accompany';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { DAY } from '../rules/calendar';
import {
  callByItself,
  callOf,
  callsOf,
  callWith,
  hangUp,
  hasRung,
  isOfStory,
  missedOf,
  pastCallOf,
  plannedOf,
  ring,
  timeOf,
  type Call,
  type PastCall,
} from '../rules/calls';
import { whoIs } from '../rules/contacts';
import { count } from '../rules/counts';
import { heroes, ofHero } from '../rules/heroes';
import { companionPass, daysLeft } from '../rules/passes';

const HEARD = 1;
/**
 * The states of an episode: LATER is a story call that has not rung yet, while TO_RING is one of
 * the month card that has not rung but is paid for.
 */
const [LOCKED, READ, NEW, TO_RING, LATER] = [0, 1, 2, 3, 4];
/**
 * The states of a past call: both TOO_LATE and MISSED were not heard, but only a MISSED one can
 * still be returned.
 */
const [ANSWERED, TOO_LATE, MISSED] = [1, 2, 3];

/** Whether the player can take a call: those of the story are free, others need the hero's month card. */
const isPaid = (player: Player, call: Call, world: World): boolean =>
  isOfStory(call) || daysLeft(player, companionPass(call.personId), world) > 0;

function episodeOf(player: Player, call: Call, world: World): VideoEpisodeDTO {
  const { videoId, videoName, personId } = call;
  const hasCalled = hasRung(player, call);
  const place = plannedOf(player, personId).indexOf(call);
  // Planned calls follow each other by a day: the first is due at the hero's next time, the third
  // two days later. A call outside the plan gets 0.
  const publishTime = place < 0 ? 0 : ofHero(player.nextCalls, personId) + place * DAY;
  // The order of the tests matters. A call that was heard stays readable after the month card has
  // ended, while one that rang unheard is locked without the card.
  const isOpen = () => {
    if (pastCallOf(player, call)?.isHeard) return READ;
    if (isOfStory(call)) return hasCalled ? NEW : LATER;
    if (!isPaid(player, call, world)) return LOCKED;
    return hasCalled ? NEW : TO_RING;
  };
  return { videoId, videoName, isOpen: isOpen(), publishTime };
}

function recordOf(player: Player, pastCall: PastCall, world: World): VideoRecordDetailDTO {
  const call = callOf(player, pastCall.videoId);
  const { videoId, videoName, scenePic, personId } = call;
  const { backgroundId } = ofHero(player.contacts, personId);
  // Calls of the story count as paid, so an unheard one stays MISSED and doesn't become TOO_LATE.
  const phoneType = pastCall.isHeard ? ANSWERED : isPaid(player, call, world) ? MISSED : TOO_LATE;
  return { ...whoIs(player, personId), videoId, videoName, scenePic, backgroundId, phoneType, phoneTime: timeOf(player, pastCall) };
}

/**
 * The calls of late stand newest first. That order counts, because queryVideoRecord keeps the
 * first entry it meets for each hero and shows its time.
 */
export const feature: Feature = {
  startData: {
    calls: {
      new: [],
      mid: [{ videoId: 101, isHeard: true, at: -3 * DAY }],
      late: [
        { videoId: 201, isHeard: false, at: -5 * 60 * 1000 },
        { videoId: 204, isHeard: true, at: -2 * DAY },
        { videoId: 401, isHeard: true, at: -5 * DAY },
        { videoId: 301, isHeard: true, at: -9 * DAY },
        { videoId: 101, isHeard: true, at: -40 * DAY },
      ],
    },
    nextCalls: { new: [0, 0, 0, 0], mid: [0, 0, 0, 0], late: [0, 0, 0, 0] },
  },

  beforeCall: (player, world) => {
    // Each hero is asked in turn, as each has a next time of their own.
    for (const hero of heroes) callByItself(player, hero, world);
  },

  routes: {
    'accompany/queryPhonePushState': (_, { contacts }) => {
      // With nobody calling, findIndex gives -1 and personId becomes 0; hero 1 at place 0 becomes
      // 1. Note that isPush is 0 while a hero is calling and 1 when none is.
      const personId = contacts.findIndex(({ videoId }) => videoId > 0) + 1;
      return { isPush: personId ? 0 : 1, personId };
    },

    'accompany/queryVideoInfo': ({ videoId }, player) => {
      const { scenePic, roleImg, roleEmoji } = callOf(player, videoId);
      return { scenePic, roleImg, roleEmoji };
    },

    'accompany/queryVideoSelectionInfo': ({ videoId }, player) =>
      callOf(player, videoId).selections.map(({ selectSubTitle, ...clip }) => ({
        ...clip,
        selectSubTitle: JSON.stringify(selectSubTitle),
      })),

    /** Records nothing: the player's answer only changes what the hero says next, and the client plays that. */
    'accompany/chooseVideoSelection': ({ videoId, selectId }, player) => {
      const { selections } = callOf(player, videoId);
      // The answer must belong to this very call, not just to some call.
      if (!selections.some(clip => clip.selectId === selectId)) refuse('1000008', `nobody can say ${selectId} in call ${videoId}`);
    },

    'accompany/doVideoAnswerPhone': ({ videoId, finishState }, player, world) => {
      const call = callOf(player, videoId);
      // Any other state counts as not heard. Only heard calls go into the counts, but hangUp is
      // told of both.
      const isHeard = finishState === HEARD;
      if (isHeard) count(player, MissionType.PHONE, world, { personId: call.personId });
      hangUp(player, call, isHeard, world);
    },

    'accompany/doVideoCallReturn': ({ personId, videoId }, player, world) => {
      const call = callOf(player, videoId);
      if (call.personId !== personId) refuse('2900002', `call ${videoId} is not of hero ${personId}`);
      // Only checks whether the call may be returned, and changes nothing. That it was heard is
      // recorded later, by doVideoAnswerPhone.
      if (!isPaid(player, call, world)) refuse('2900001', `the phone bill of hero ${personId} has run out`);
    },

    'accompany/queryVideoRecord': (_, player) =>
      player.calls
        .map(pastCall => ({ personId: callOf(player, pastCall.videoId).personId, phoneTime: timeOf(player, pastCall) }))
        .filter(({ personId }, place, all) => all.findIndex(one => one.personId === personId) === place)
        .map(({ personId, phoneTime }) => ({ ...whoIs(player, personId), phoneTime, phoneNum: missedOf(player, personId).length })),

    'accompany/queryVideoRecordByPerson': ({ personId }, player, world) =>
      player.calls.map(pastCall => recordOf(player, pastCall, world)).filter(record => record.personId === personId),

    'accompany/queryVideoList': ({ personId }, player, world) => {
      ofHero(heroes, personId);
      // Splits the hero's calls in two, so that each one appears in exactly one of the lists.
      const episodes = (ofStory: boolean) =>
        callsOf(personId)
          .filter(call => isOfStory(call) === ofStory)
          .map(call => episodeOf(player, call, world));
      const leftDay = daysLeft(player, companionPass(personId), world);
      return { leftDay, accompanyPlotList: episodes(true), accompanyMonthCardList: episodes(false) };
    },
  },

  platform: {
    /** Lets a hero call at once: a button of the demo for trying the phone. */
    ring: ({ videoId = '' }, player, world) => ring(player, callWith(Number(videoId)), world),
  },
};
