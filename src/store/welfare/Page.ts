/** The tabs of the welfare screen, in their order. */
export const Tab = { SIGN_IN: 0, MONTH_CARD: 1, MONTH_PACKS: 2, SUPER_PACKS: 3, FEED_TIMES: 4 } as const;

/** The page of a tab. */
export interface Page {
  /** Called when the player chooses the tab. */
  show(): void;
  /** Called when the screen closes. The page forgets its data. */
  clear(): void;
}
