import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { DAY } from './calendar';
import { ofHero } from './heroes';
import { companionOf, daysLeft } from './passes';
import { calls as written } from './phone.json';
import { forget, MISSED_CALL, notify } from './phoneNotices';

declare module '../machinery/Player' {
  interface Player {
    /** The calls that have rung, the latest first. With which one a hero rings now stands with the contacts. */
    calls: Rung[];
    /** When each hero calls next while his phone bill runs; 0 while it doesn't. */
    nextCalls: number[];
  }
}

export interface Rung {
  videoId: number;
  isHeard: boolean;
  /** Milliseconds since her first login; less than 0 is before it, for the players who have played before. */
  at: number;
}

export type Call = (typeof written)[number];

/** After these sections of the story somebody calls her. All other calls belong to his phone bill. */
const storyCalls: Readonly<Record<string, number>> = {
  '200100100100100100100': 101,
  '300100100100': 301,
  '300100100100100100100': 401,
  '400100100100': 201,
  '500100100100100': 204,
};

export const isOfStory = ({ list }: Call): boolean => list === 'accompanyPlotList';

/** The hour at which each hero has time to call. */
const hours = [21, 20, 23, 18];

export const callsOf = (personId: number): Call[] => written.filter(call => call.personId === personId);

export const callWith = (videoId: number): Call =>
  written.find(call => call.videoId === videoId) ?? refuse('2900002', `there is no call ${videoId}`);

/** Only what has rung can be heard. */
export function callOf(player: Player, videoId: number): Call {
  const call = callWith(videoId);
  return hasRung(player, call) ? call : refuse('2900002', `nobody has called her with ${videoId}`);
}

const isRinging = ({ contacts }: Player, { personId, videoId }: Call): boolean => ofHero(contacts, personId).videoId === videoId;
export const rungOf = ({ calls }: Player, { videoId }: Call): Rung | undefined => calls.find(one => one.videoId === videoId);
export const hasRung = (player: Player, call: Call): boolean => isRinging(player, call) || rungOf(player, call) !== undefined;

export const timeOf = ({ user }: Player, { at }: Rung): number => Date.parse(user.createdAt) + at;

export const missedOf = ({ calls }: Player, personId: number): Rung[] =>
  calls.filter(({ videoId, isHeard }) => !isHeard && callsOf(personId).some(call => call.videoId === videoId));

export const storyCallAfter = (section: string): Call | undefined => written.find(({ videoId }) => videoId === storyCalls[section]);

/** He rings until she takes it or doesn't. */
export function ring(player: Player, { personId, videoId }: Call, world: World): void {
  const contact = ofHero(player.contacts, personId);
  if (contact.videoId && contact.videoId !== videoId) hangUp(player, callOf(player, contact.videoId), false, world); // he has something newer to say
  contact.videoId = videoId;
}

/** It is over. Whoever has heard a call once may leave it earlier the next time. */
export function hangUp(player: Player, call: Call, isHeard: boolean, { now }: World): void {
  const { videoId, personId } = call;
  const before = rungOf(player, call);
  if (isRinging(player, call)) ofHero(player.contacts, personId).videoId = 0;
  if (before) before.isHeard ||= isHeard;
  else player.calls.unshift({ videoId, isHeard, at: now - Date.parse(player.user.createdAt) });
  if (isHeard) forget(player, { personId, messageKind: MISSED_CALL });
  else if (!before) {
    const phoneNum = missedOf(player, personId).length;
    notify(player, { personId, videoId, messageKind: MISSED_CALL, phoneNum, answerType: 0, answerMsg: '', updatedAt: now });
  }
}

/** The next moment at which it is his hour. */
function hourOf(personId: number, now: number): number {
  const hour = new Date(now).setHours(ofHero(hours, personId), 0, 0, 0);
  return hour > now ? hour : hour + DAY;
}

/** What he will still call her for, one a day. */
export const plannedOf = (player: Player, personId: number): Call[] =>
  callsOf(personId).filter(call => !isOfStory(call) && !hasRung(player, call));

/** While his bill runs he calls once a day, at his hour. */
export function callByItself(player: Player, personId: number, world: World): void {
  const [call] = plannedOf(player, personId);
  const runs = call && daysLeft(player, companionOf(personId), world) > 0;
  const at = player.nextCalls[personId - 1] ?? 0;
  const isDue = runs && at > 0 && at <= world.now && !ofHero(player.contacts, personId).videoId;
  if (isDue) ring(player, call, world);
  player.nextCalls[personId - 1] = !runs ? 0 : at && !isDue ? at : hourOf(personId, world.now);
}
