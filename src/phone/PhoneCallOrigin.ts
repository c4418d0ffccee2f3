/** The place from which a call was opened. It decides which page follows the call. */
export const PhoneCallOrigin = {
  PHONE_FROM_NOTICE: 'notice',
  PHONE_FROM_SELF: 'telephone',
  PHONE_FROM_PHONE_MORE: 'phone_more',
  PHONE_FROM_MAIN: 'main',
} as const;
