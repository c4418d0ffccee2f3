import phone from '../../demo/story/phone.json';
import { MissionType } from '../../src/core/ids/MissionType';
import type { MessageEpisodesDTO, MessageRecordDTO, PhoneMessageDTO } from '../../src/net/answers/accompany';
import type { Flag } from '../../src/net/answers/base';
import type { World } from '../machinery/Feature';
import type { AtStart, Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { DAY, dayOf } from './calendar';
import { hasClaimed } from './claims';
import { whoIs } from './contacts';
import { count, counted } from './counts';
import { companionPass, daysLeft } from './passes';
import { MESSAGE, notify } from './phoneNotices';
import { current } from './story';

/** A conversation by messages: what the hero writes, the player's answers, and his replies. */
interface Episode {
  personId: number;
  /** The number of the conversation, counted for each hero. */
  messageOrder: number;
  messageName: string;
  list: List;
  thread: readonly number[];
  /**
   * The messages that follow a message. After the last message of the hero these are the two answers to choose from; after an answer, the
   * answer itself and the hero's replies.
   */
  selections: Readonly<Record<string, readonly number[]>>;
  messages: readonly Line[];
}

const lists = ['accompanyPlotList', 'accompanyMonthCardList', 'accompanyHolidayList'] as const;
type List = (typeof lists)[number];

interface Line {
  messageId: number;
  /** The id of the hero who has written the message; 0 for the player. */
  personId: number;
  answerType: number;
  answerMsg: unknown;
  /** The time of day, "07:38", or "-1 18:10" for the day before the last message. */
  messageTime?: string;
}

interface Talk {
  /** The time of the hero's last message; 0 for the test players until `deliver` sets it. */
  begun: number;
  replies: { id: number; at: number }[];
  isRead: boolean;
}

declare module '../machinery/Player' {
  interface Player {
    /** The conversations that have begun, by hero and number: 103 is the third one of hero 1. */
    talks: Record<number, Talk>;
  }
}

const finishedTalk = (...replies: number[]): Talk => ({ begun: 0, replies: replies.map(id => ({ id, at: 0 })), isRead: true });

export const talksAtStart: AtStart<Player['talks']> = {
  new: {},
  mid: {},
  late: {
    101: finishedTalk(10104, 10111),
    201: finishedTalk(20107, 20114),
    202: finishedTalk(20204, 20211),
    301: finishedTalk(30103, 30111),
    303: finishedTalk(30304, 30310),
    401: finishedTalk(40105, 40108),
  },
};

/** The mental level that unlocks the phone. */
const PHONE_LEVEL = 22;
/** Answers a day to each hero without his month card. */
const FREE_ANSWERS_A_DAY = 4;
/** Milliseconds between messages that follow one another. */
const PAUSE = 3000;

const GIFT = 3;

/** Each hero's holiday as month and day: 1221 is the 21st of December. His holiday messages stay until the end of the year. */
const holidays = [925, 101, 1221, 118];
const dateOf = (now: number): number => (new Date(now).getMonth() + 1) * 100 + new Date(now).getDate();

const episodes = new Map((phone.messages as unknown as Episode[]).map(one => [one.personId * 100 + one.messageOrder, one]));
const lines = new Map([...episodes.values()].flatMap(({ messages }) => messages.map(line => [line.messageId, line] as const)));
const idOf = ({ personId, messageOrder }: Episode): number => personId * 100 + messageOrder;

const episodesOf = (personId: number): Episode[] => [...episodes.values()].filter(one => one.personId === personId);

/** All messages sent so far in a conversation, in their order. */
function sentMessages({ thread, selections }: Episode, { begun, replies }: Talk): { id: number; at: number }[] {
  const answers = replies.flatMap(({ id, at }) => selections[id]!.map((each, i) => ({ id: each, at: at + i * PAUSE })));
  return [...thread.map(id => ({ id, at: begun + offsetOf(thread, id) })), ...answers];
}

const minutesOf = (time: string): number => {
  const [clock = '', days = '0'] = time.split(' ').toReversed();
  const [hour = 0, minute = 0] = clock.split(':').map(Number);
  return (Number(days) * 24 + hour) * 60 + minute;
};
const timeOf = (id: number): number => minutesOf(lines.get(id)?.messageTime ?? '12:00');

/** Milliseconds between a message and the last one of the thread; below 0 for earlier ones. */
const offsetOf = (thread: readonly number[], id: number): number => (timeOf(id) - timeOf(thread.at(-1)!)) * 60_000;

/** The latest time at which the clock showed the hour of the conversation's last message. */
function momentOf({ thread }: Episode, now: number): number {
  const moment = new Date(now);
  moment.setHours(0, timeOf(thread.at(-1)!), 0, 0);
  return moment.getTime() > now ? moment.getTime() - DAY : moment.getTime();
}

/** The answers that the player can give now; empty when the conversation has ended. */
function choices(episode: Episode, talk: Talk): readonly number[] {
  return episode.selections[sentMessages(episode, talk).at(-1)!.id] ?? [];
}

/** Conversations in each term of a month card. */
const TERM = 2;
const hasRead = ({ talks }: Player, some: readonly Episode[]): boolean => some.every(one => talks[idOf(one)]?.isRead);

/** The player's current term of the hero's month card, from 1 on, and the titles of the messages in each term. */
export function cardTerms(player: Player, personId: number): { termId: number; messages: string[][] } {
  const all = episodesOf(personId).filter(({ list }) => list === 'accompanyMonthCardList');
  const terms = [all.slice(0, TERM), all.slice(TERM)];
  return { termId: hasRead(player, terms[0]!) ? 2 : 1, messages: terms.map(term => term.map(({ messageName }) => messageName)) };
}

/** The state of a conversation for the client: 0 locked, 1 read, 2 new, 4 coming later. */
export function episodeStateOf(player: Player, episode: Episode, world: World): number {
  const talk = player.talks[idOf(episode)];
  if (talk) return talk.isRead ? 1 : 2;
  const { list, personId } = episode;
  const alike = episodesOf(personId).filter(one => one.list === list);
  const before = alike.slice(0, alike.indexOf(episode));
  if (list === 'accompanyPlotList') return current(player).chapterId > before.length + 1 ? 2 : 4;
  if (list === 'accompanyHolidayList') return dateOf(world.now) >= holidays[personId - 1]! ? 2 : 4;
  if (before.length >= TERM && !hasRead(player, before)) return 4; // the next term begins when all messages of the first are read
  return daysLeft(player, companionPass(personId), world) ? 2 : 0;
}

/**
 * All conversations with a hero by list, without empty lists. Those of the story and of holidays are listed from the day on which they can be
 * read, because the client says of later ones that they come with the next companion card.
 */
export function episodeLists(player: Player, personId: number, world: World): MessageEpisodesDTO {
  const rowsOf = (list: List) =>
    episodesOf(personId)
      .filter(one => one.list === list)
      .map(one => ({ messageName: one.messageName, messageOrder: one.messageOrder, isOpen: episodeStateOf(player, one, world) }))
      .filter(({ isOpen }) => isOpen !== 4 || list === 'accompanyMonthCardList');
  return Object.fromEntries(lists.map(list => [list, rowsOf(list)] as const).filter(([, rows]) => rows.length));
}

function recordOf(player: Player, { id, at }: { id: number; at: number }): PhoneMessageDTO {
  const { personId, answerType, answerMsg } = lines.get(id)!;
  const isReceiveAward: Flag = answerType === GIFT && hasClaimed(player, giftOf(id)) ? 1 : 0;
  const text = typeof answerMsg === 'string' ? answerMsg : JSON.stringify(answerMsg);
  const headId = personId ? whoIs(player, personId).headId : 0;
  return { messageId: id, personId, headId, answerType, answerMsg: text, messageTime: at, isReceiveAward };
}

const startedTalks = (player: Player, personId: number): [Episode, Talk][] =>
  episodesOf(personId)
    .flatMap((episode): [Episode, Talk][] => (player.talks[idOf(episode)] ? [[episode, player.talks[idOf(episode)]!]] : []))
    .toSorted((a, b) => sentMessages(...a).at(-1)!.at - sentMessages(...b).at(-1)!.at);

/** All messages of a hero, or those of one conversation, which begins now if it is new. Marks them as read. */
export function threadOf(player: Player, personId: number, messageOrder: number, world: World): PhoneMessageDTO[] {
  if (messageOrder > 0) {
    const episode = episodes.get(personId * 100 + messageOrder) ?? refuse('2900005', `hero ${personId} has no episode ${messageOrder}`);
    if (![1, 2].includes(episodeStateOf(player, episode, world)))
      refuse('2900005', `episode ${messageOrder} of hero ${personId} is locked`);
    player.talks[idOf(episode)] ??= { begun: world.now, replies: [], isRead: false };
  }
  const talks = startedTalks(player, personId).filter(([episode]) => messageOrder < 0 || episode.messageOrder === messageOrder);
  for (const [, talk] of talks) talk.isRead = true;
  return talks.flatMap(talk => sentMessages(...talk)).map(one => recordOf(player, one));
}

function talkWith(player: Player, messageId: number): [Episode, Talk] {
  const id = Math.floor(messageId / 100);
  const [episode, talk] = [episodes.get(id), player.talks[id]];
  return episode && talk ? [episode, talk] : refuse('2900005', `nobody has written ${messageId} to her`);
}

/**
 * Handles a tap on a message. For the hero's last message, returns the answers that the player can choose from. For one of these answers,
 * sends the answer and returns it with the hero's replies.
 */
export function answer(player: Player, messageId: number, world: World): PhoneMessageDTO[] {
  const [episode, talk] = talkWith(player, messageId);
  const answers = choices(episode, talk);
  const isAnswer = lines.get(messageId)?.personId === 0;
  if (!isAnswer) {
    const isLast = sentMessages(episode, talk).at(-1)!.id === messageId;
    return isLast ? answers.map(id => recordOf(player, { id, at: world.now })) : [];
  }
  if (!talk.replies.some(({ id }) => id === messageId)) {
    if (!answers.includes(messageId)) refuse('2900003', `she has answered something else than ${messageId}`);
    talk.replies.push({ id: messageId, at: world.now });
    count(player, MissionType.MESSAGE, world, { personId: episode.personId });
  }
  const all = sentMessages(episode, talk);
  const from = all.findIndex(({ id }) => id === messageId);
  return all.slice(from, from + episode.selections[messageId]!.length).map(one => recordOf(player, one));
}

/**
 * The number of conversations in which the player can still give an answer. Infinity before the phone is unlocked, so that the mission
 * about messages still shows and says what unlocks the phone.
 */
export const openTalks = (player: Player, world: World): number =>
  player.user.mentalLevel < PHONE_LEVEL
    ? Infinity
    : [...episodes.values()].filter(episode => {
        const talk = player.talks[idOf(episode)];
        return talk ? choices(episode, talk).length > 0 : episodeStateOf(player, episode, world) === 2;
      }).length;

export const canAnswer = (player: Player, personId: number, world: World): boolean =>
  daysLeft(player, companionPass(personId), world) > 0 || counted(player, MissionType.MESSAGE, world, personId).today < FREE_ANSWERS_A_DAY;

const giftOf = (messageId: number): string => `gift in message ${messageId}`;

/** The gift in a message, and the name under which it is claimed. */
export function giftIn(player: Player, messageId: number): { name: string; goods: { type: number; id: number; num: number }[] } {
  const wasSent = sentMessages(...talkWith(player, messageId)).some(({ id }) => id === messageId);
  const { answerType, answerMsg } = lines.get(messageId)!;
  if (!wasSent || answerType !== GIFT) refuse('2900006', `there is no gift in ${messageId}`);
  return { name: giftOf(messageId), goods: answerMsg as { type: number; id: number; num: number }[] };
}

export function latestOf(player: Player, personId: number): MessageRecordDTO {
  const talks = startedTalks(player, personId);
  const [latest] = talks.slice(-1).map(talk => recordOf(player, sentMessages(...talk).at(-1)!));
  const { answerType = 1, answerMsg = '', messageTime = 0 } = latest ?? {};
  return { ...whoIs(player, personId), answerType, answerMsg, messageTime, showRedDot: talks.some(([, { isRead }]) => !isRead) };
}

/** Lets each hero begin his next conversation: at his hour, at most one a day, and only after the player has answered the last one. */
export function deliver(player: Player, world: World): void {
  if (player.user.mentalLevel < PHONE_LEVEL) return;
  for (const { personId } of phone.contacts) {
    const talks = startedTalks(player, personId);
    for (const [i, [episode, talk]] of talks.entries())
      if (!talk.begun) begin(talk, momentOf(episode, world.now) - (talks.length - i + 1) * DAY);
    const last = talks.at(-1);
    if (last && (choices(...last).length || dayOf(last[1].begun) === dayOf(world.now))) continue;
    const next = episodesOf(personId).find(one => !player.talks[idOf(one)] && episodeStateOf(player, one, world) === 2);
    if (!next) continue;
    const begun = momentOf(next, world.now);
    // A message dated before the player's last answer would stand above that answer, where the player can't reply. So the hero waits a day.
    if (last && begun < sentMessages(...last).at(-1)!.at) continue;
    player.talks[idOf(next)] = { begun, replies: [], isRead: false };
    const { answerType, answerMsg, messageTime, messageId } = recordOf(player, sentMessages(next, player.talks[idOf(next)]!).at(-1)!);
    notify(player, { personId, messageKind: MESSAGE, phoneNum: 0, answerType, answerMsg, updatedAt: messageTime, messageId });
  }
}

function begin(talk: Talk, begun: number): void {
  talk.begun = begun;
  for (const [i, reply] of talk.replies.entries()) reply.at = begun + (i + 1) * 60_000;
}
