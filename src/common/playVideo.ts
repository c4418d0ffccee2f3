import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import type { AdVideoType } from '../core/ids/AdVideoType';
import { nativeBridge } from '../engine/NativeBridge';
import { nativeClass } from '../net/AppConfig';

/** Lets the phone play a rewarded video. The phone tells the server when the player has watched the video to its end. Only Android phones have such videos. */
export function playVideo(type: AdVideoType, method: string, heroId?: number): void {
  if (nativeBridge.platform !== 'android') return;
  CommonParams.Ad_video_type = type;
  const who = heroId === undefined ? [] : [`${heroId}`];
  nativeClass('app')?.call(method, `${CommonParams.userInfo.userId}`, ...who, GameUtil.getOrderNum());
}
