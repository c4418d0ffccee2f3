/** The tabs of welfare, in their order. */
export const Tab = { SIGN_IN: 0, MONTH_CARD: 1, MONTH_PACKS: 2, SUPER_PACKS: 3, FEED_TIMES: 4 } as const;

/** What lies behind one of them. */
export interface Page {
  /** Its tab was chosen. */
  show(): void;
  /** The screen has left: the page comes back as new. */
  clear(): void;
}
