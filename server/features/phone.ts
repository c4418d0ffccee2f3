import type { Feature } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { cardsOf } from '../rules/cards';
import { contactOf, unchanged, whoIs } from '../rules/contacts';
import { ofHero } from '../rules/heroes';
import { forget, MISSED_CALL } from '../rules/phoneNotices';

/** So many pictures there are of each hero. */
const FACES = 9;

/** The cards whose pictures she can put behind something, each once; those of one hero, or of everybody with 0. */
const picturesOf = (player: Player, personId: number): number[] => [...new Set(cardsOf(player, personId).map(({ cardId }) => cardId))];

const checkPicture = (player: Player, cardId: number, personId = 0): void => {
  if (!picturesOf(player, personId).includes(cardId)) refuse('1000008', `she has no card ${cardId} of hero ${personId}`);
};

export const feature: Feature = {
  drawers: {
    phoneNotices: { new: [], mid: [], late: [] },
    contacts: { new: unchanged, mid: unchanged, late: unchanged },
    wallPaperId: { new: 0, mid: 0, late: 0 },
  },
  routes: {
    'accompany/queryUserPhoneMessage': (_, player) => ({
      showPhoneRedDot: player.phoneNotices.some(({ messageKind }) => messageKind === MISSED_CALL),
      showMessageRedDot: player.phoneNotices.some(({ messageKind }) => messageKind !== MISSED_CALL),
      userPhoneMessageInfoDTOList: player.phoneNotices.map(notice => ({ ...notice, ...whoIs(player, notice.personId) })),
    }),

    'accompany/deleteUserPhoneMessage': ({ videoId, messageId }, player) => {
      const notice = player.phoneNotices.find(one => (messageId ? one.messageId === messageId : one.videoId === videoId));
      if (notice) forget(player, notice);
      return { result: notice !== undefined };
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
  redDots: { showPhoneMessage: ({ phoneNotices }) => phoneNotices.length > 0 },
};
