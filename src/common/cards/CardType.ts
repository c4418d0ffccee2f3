/** What a card remembers. The members of 1, 2, 4 and 5 are statics of the card list too. */
export const CardType = {
  type_polt: 1, // stories
  type_voice: 2, // lines that he says to her alone
  plain: 3, // nothing: it is only strong
  type_dy_polt: 4, // stories
  type_sare: 5, // stories
} as const;

/** Wherever story cards are listed apart, they come in this order. */
export const storyTypes: readonly number[] = [CardType.type_polt, CardType.type_dy_polt, CardType.type_sare];
