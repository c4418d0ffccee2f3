/** What a rewarded video is watched for. The game server uses these numbers. */
export const AdVideoType = { FREE_DIAMOND: 1, SIGNIN: 2, TOUCH_SPEED: 3, DRAW_CARD: 4, WEI_TUO: 5 } as const;
export type AdVideoType = (typeof AdVideoType)[keyof typeof AdVideoType];
