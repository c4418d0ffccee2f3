/** Where a call was opened, which decides where the player is after the call. */
export const PhoneCallOrigin = {
  PHONE_FROM_NOTICE: 'notice',
  PHONE_FROM_SELF: 'telephone',
  PHONE_FROM_PHONE_MORE: 'phone_more',
  PHONE_FROM_MAIN: 'main',
} as const;
