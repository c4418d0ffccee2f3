/** Where a call was opened, and where she is again when it has ended. */
export const PhoneCallOrigin = {
  PHONE_FROM_NOTICE: 'notice',
  PHONE_FROM_SELF: 'telephone',
  PHONE_FROM_PHONE_MORE: 'phone_more',
  PHONE_FROM_MAIN: 'main',
} as const;
