import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { missedOf, timeOf } from '../rules/calls';
import { cardsOf } from '../rules/cards';
import { claim } from '../rules/claims';
import { contactOf, unchanged, whoIs } from '../rules/contacts';
import { grant } from '../rules/goods';
import { heroes, ofHero } from '../rules/heroes';
import { answer, canAnswer, deliver, episodeLists, giftIn, latestOf, talksAtStart, threadOf } from '../rules/messages';
import { forget, MESSAGE, MISSED_CALL } from '../rules/phoneNotices';

/** The number of portraits of each hero. */
const FACES = 9;

/** The player's cards of one hero that can be used as background pictures; with 0 those of all heroes. */
const picturesOf = (player: Player, personId: number): number[] => [...new Set(cardsOf(player, personId).map(({ cardId }) => cardId))];

const hasUnread = ({ talks }: Player): boolean => Object.values(talks).some(({ isRead }) => !isRead);

const checkPicture = (player: Player, cardId: number, personId = 0): void => {
  if (!picturesOf(player, personId).includes(cardId)) refuse('1000008', `she has no card ${cardId} of hero ${personId}`);
};

/** The time of a notice. Notices that a test player begins with have the time of the missed call. */
const timeOfNotice = (player: Player, { personId, updatedAt }: Player['phoneNotices'][number]): number =>
  updatedAt || timeOf(player, missedOf(player, personId)[0]!);

export const feature: Feature = {
  startData: {
    phoneNotices: {
      new: [],
      mid: [],
      late: [{ personId: 2, videoId: 201, messageKind: MISSED_CALL, phoneNum: 1, answerType: 0, answerMsg: '', updatedAt: 0 }],
    },
    contacts: { new: unchanged, mid: unchanged, late: unchanged },
    wallPaperId: { new: 0, mid: 0, late: 0 },
    talks: talksAtStart,
  },
  beforeCall: deliver,
  routes: {
    'accompany/queryUserPhoneMessage': (_, player) => ({
      showPhoneRedDot: player.phoneNotices.some(({ messageKind }) => messageKind === MISSED_CALL),
      showMessageRedDot: hasUnread(player),
      userPhoneMessageInfoDTOList: player.phoneNotices
        .map(notice => ({ ...notice, ...whoIs(player, notice.personId), updatedAt: timeOfNotice(player, notice) }))
        .toSorted((a, b) => b.updatedAt - a.updatedAt),
    }),

    'accompany/deleteUserPhoneMessage': ({ videoId, messageId }, player) => {
      const notice = player.phoneNotices.find(one => (messageId ? one.messageId === messageId : one.videoId === videoId));
      if (notice) forget(player, notice);
      return { result: notice !== undefined };
    },

    /** The latest message of each hero, the newest first. */
    'accompany/queryMessageRecord': (_, player) =>
      heroes.map(personId => latestOf(player, personId)).toSorted((a, b) => b.messageTime - a.messageTime),

    'accompany/queryAccompanyMessageList': ({ personId }, player, world) => episodeLists(player, personId, world),

    'accompany/queryUserPersonMessageInfoByOrder': ({ personId, messageOrder }, player, world) => {
      const thread = threadOf(player, personId, messageOrder, world);
      forget(player, { personId, messageKind: MESSAGE });
      return thread;
    },

    'accompany/queryMessageSelection': ({ questionId }, player, world) => answer(player, questionId, world),
    'accompany/queryMessageSelectionWithLimit': ({ personId }, player, world) => ({ canSendMessage: canAnswer(player, personId, world) }),

    'accompany/receiveMessageAward': ({ personId, messageId }, player, world) => {
      const { name, goods } = giftIn(player, messageId);
      claim(player, name, { code: '2900006' });
      grant(player, goods, world, personId);
    },

    'accompany/queryUserPhoneInfo': ({ personId }, player) => contactOf(player, personId),
    'card/queryUserBackGroundCard': ({ personId }, player) => picturesOf(player, personId).map(cardId => ({ cardId })),

    'accompany/changeUserPersonHeadAndNick': ({ personId, headId }, player) => {
      const contact = ofHero(player.contacts, personId);
      if (headId < 0 || headId >= FACES) refuse('1000008', `hero ${personId} has no picture ${headId}`);
      contact.headId = headId;
      return { result: true };
    },

    'accompany/changeUserWallPaperId': ({ wallPaperId }, player) => {
      checkPicture(player, wallPaperId);
      player.wallPaperId = wallPaperId;
      return { result: true };
    },

    'accompany/changeUserPersonBackgroundId': ({ personId, backgroundId }, player) => {
      const contact = ofHero(player.contacts, personId);
      checkPicture(player, backgroundId, personId);
      contact.backgroundId = backgroundId;
      return { result: true };
    },
  },
  redDots: { showPhoneMessage: player => player.phoneNotices.length > 0 || hasUnread(player) },
};
