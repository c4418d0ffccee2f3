import { calls as written } from '../../demo/story/phone.json';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { DAY } from './calendar';
import { ofHero } from './heroes';
import { companionPass, daysLeft } from './passes';
import { forget, MISSED_CALL, notify } from './phoneNotices';

declare module '../machinery/Player' {
  interface Player {
    /** Past calls, the latest first. The call that is ringing now is stored in `contacts`. */
    calls: PastCall[];
    /** The time of each hero's next call; 0 without his month card. */
    nextCalls: number[];
  }
}

export interface PastCall {
  videoId: number;
  isHeard: boolean;
  /** Milliseconds since the player's first login; below 0 for calls that the test players begin with. */
  at: number;
}

export type Call = (typeof written)[number];

/** The calls that follow a section of the story. All other calls belong to a hero's month card. */
const storyCalls: Readonly<Record<string, number>> = {
  '200100100100100100100': 101,
  '300100100100': 301,
  '300100100100100100100': 401,
  '400100100100': 201,
  '500100100100100': 204,
};

export const isOfStory = ({ list }: Call): boolean => list === 'accompanyPlotList';

/** The hour at which each hero calls. */
const hours = [21, 20, 23, 18];

export const callsOf = (personId: number): Call[] => written.filter(call => call.personId === personId);

export const callWith = (videoId: number): Call =>
  written.find(call => call.videoId === videoId) ?? refuse('2900002', `there is no call ${videoId}`);

/** A call that the player has received. Refuses any other. */
export function callOf(player: Player, videoId: number): Call {
  const call = callWith(videoId);
  return hasRung(player, call) ? call : refuse('2900002', `nobody has called her with ${videoId}`);
}

const isRinging = ({ contacts }: Player, { personId, videoId }: Call): boolean => ofHero(contacts, personId).videoId === videoId;
export const pastCallOf = ({ calls }: Player, { videoId }: Call): PastCall | undefined => calls.find(one => one.videoId === videoId);
export const hasRung = (player: Player, call: Call): boolean => isRinging(player, call) || pastCallOf(player, call) !== undefined;

export const timeOf = ({ user }: Player, { at }: PastCall): number => Date.parse(user.createdAt) + at;

export const missedOf = ({ calls }: Player, personId: number): PastCall[] =>
  calls.filter(({ videoId, isHeard }) => !isHeard && callsOf(personId).some(call => call.videoId === videoId));

export const storyCallAfter = (section: string): Call | undefined => written.find(({ videoId }) => videoId === storyCalls[section]);

/** Lets the phone ring until the player answers or declines. */
export function ring(player: Player, { personId, videoId }: Call, world: World): void {
  const contact = ofHero(player.contacts, personId);
  // the newer call replaces the old one
  if (contact.videoId && contact.videoId !== videoId) hangUp(player, callOf(player, contact.videoId), false, world);
  contact.videoId = videoId;
}

/** Ends a call and records whether the player has heard it. A call that was heard once stays heard. */
export function hangUp(player: Player, call: Call, isHeard: boolean, { now }: World): void {
  const { videoId, personId } = call;
  const before = pastCallOf(player, call);
  if (isRinging(player, call)) ofHero(player.contacts, personId).videoId = 0;
  if (before) before.isHeard ||= isHeard;
  else player.calls.unshift({ videoId, isHeard, at: now - Date.parse(player.user.createdAt) });
  if (isHeard) forget(player, { personId, messageKind: MISSED_CALL });
  else if (!before) {
    const phoneNum = missedOf(player, personId).length;
    notify(player, { personId, videoId, messageKind: MISSED_CALL, phoneNum, answerType: 0, answerMsg: '', updatedAt: now });
  }
}

/** The next time at which the hero calls. */
function hourOf(personId: number, now: number): number {
  const hour = new Date(now).setHours(ofHero(hours, personId), 0, 0, 0);
  return hour > now ? hour : hour + DAY;
}

/** The calls of the hero's month card that have not come yet. */
export const plannedOf = (player: Player, personId: number): Call[] =>
  callsOf(personId).filter(call => !isOfStory(call) && !hasRung(player, call));

/** Starts the hero's daily call when it is due, and plans the next one. */
export function callByItself(player: Player, personId: number, world: World): void {
  const [call] = plannedOf(player, personId);
  const runs = call && daysLeft(player, companionPass(personId), world) > 0;
  const at = player.nextCalls[personId - 1] ?? 0;
  const isDue = runs && at > 0 && at <= world.now && !ofHero(player.contacts, personId).videoId;
  if (isDue) ring(player, call, world);
  player.nextCalls[personId - 1] = !runs ? 0 : at && !isDue ? at : hourOf(personId, world.now);
}
