/** Good ids of the things that the player finds in interactive scenes. */
export const ActiveItemId = {
  KNIFE: 300001,
  BANK_CARD: 300002,
  PASS_WORD_SCRIP: 300003,
  KEY: 300004,
  CAT_FOOD: 300005,
  EVIDENCE: 300010,
  ROOM_KEY: 300011,
  FLASHLIGHT: 300012,
} as const;

export type ActiveItemId = (typeof ActiveItemId)[keyof typeof ActiveItemId];
