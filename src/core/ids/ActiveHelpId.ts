/** Interactive scenes with a picture of instructions, by the number of that picture. */
export const ActiveHelpId = { SHAKE_TIAOJIU: 1, MIXCOLOR: 3, SHAKE_DICE: 4, COOK: 5 } as const;

export type ActiveHelpId = (typeof ActiveHelpId)[keyof typeof ActiveHelpId];
