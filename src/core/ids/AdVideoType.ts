/** What a rewarded video is watched for. */
export const AdVideoType = { FREE_DIAMOND: 1, TOUCH_SPEED: 3, DRAW_CARD: 4 } as const;
export type AdVideoType = (typeof AdVideoType)[keyof typeof AdVideoType];
