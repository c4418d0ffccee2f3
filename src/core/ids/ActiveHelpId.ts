/** Mini-games with a walkthrough, by the achievement that opens it. Its picture has the same number. */
export const ActiveHelpId = { SHAKE_TIAOJIU: 1, MIXCOLOR: 3, SHAKE_DICE: 4, COOK: 5 } as const;

export type ActiveHelpId = (typeof ActiveHelpId)[keyof typeof ActiveHelpId];
