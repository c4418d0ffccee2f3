import type { Feature } from '../machinery/Feature';
import { forget, MISSED_CALL } from '../rules/phoneNotices';

export const feature: Feature = {
  drawers: { phoneNotices: { new: [], mid: [], late: [] } },
  routes: {
    'accompany/queryUserPhoneMessage': (_, { phoneNotices }) => ({
      showPhoneRedDot: phoneNotices.some(({ messageKind }) => messageKind === MISSED_CALL),
      showMessageRedDot: phoneNotices.some(({ messageKind }) => messageKind !== MISSED_CALL),
      userPhoneMessageInfoDTOList: phoneNotices,
    }),

    'accompany/deleteUserPhoneMessage': ({ videoId, messageId }, player) => {
      const notice = player.phoneNotices.find(one => (messageId ? one.messageId === messageId : one.videoId === videoId));
      if (notice) forget(player, notice);
      return { result: notice !== undefined };
    },
  },
  redDots: { showPhoneMessage: ({ phoneNotices }) => phoneNotices.length > 0 },
};
