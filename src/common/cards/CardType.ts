/** What a card unlocks. `CardOperation` has static fields with the same names, except for `plain`. */
export const CardType = {
  type_polt: 1, // stories
  type_voice: 2, // voice lines of the hero
  plain: 3, // nothing
  type_dy_polt: 4, // stories
  type_sare: 5, // stories
} as const;

/** The types of cards with stories, in the order in which lists show them. */
export const storyTypes: readonly number[] = [CardType.type_polt, CardType.type_dy_polt, CardType.type_sare];
