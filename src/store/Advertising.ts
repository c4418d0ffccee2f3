import { ShowReward } from '../common/rewards/ShowReward';
import { whenLoggedIn } from '../common/whenLoggedIn';
import { CommonParams } from '../core/CommonParams';
import { AdVideoType } from '../core/ids/AdVideoType';
import { heroScreen } from '../core/screens/FormEntityMap';
import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Done, MaterialsDTO } from '../net/answers/base';
import { isLoginTrouble, isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';

/** What the game does after videos of a kind, by the kind. For other kinds, the server alone gives the reward. */
const rewards: Partial<Record<number, (answer: MaterialsDTO, watched: readonly Video[]) => void>> = {
  [AdVideoType.FREE_DIAMOND]: ({ materialDTOS }) => ShowReward.Instance.afterwards(() => ShowReward.Instance.init(materialDTOS)),
  [AdVideoType.TOUCH_SPEED]: (_, watched) => {
    // The player may have chosen another hero meanwhile, whose chime still rests.
    if (watched.some(({ personId }) => personId === CommonParams.nMainPersonId)) heroScreen()?.buyTouchNumSuccess();
  },
};

/** Milliseconds after which the server is asked again when the line was cut. */
const PAUSE = 1000;

interface Video {
  /** What the video is watched for, one of `AdVideoType`. */
  adId: number;
  /** The hero who was selected during the video. */
  personId: number;
  /** The phone's name for the reward. */
  rewardName: string;
}

/**
 * Rewards for advertising videos. `playVideo` starts a video, and the phone calls `adCallBackHandle` when the player has watched it to the
 * end.
 */
export const Advertising = {
  /** Milliseconds in which the server must confirm that the video was watched. */
  callBackTime: 10_000,
  /** Watched videos that the server has not confirmed yet. */
  requestAd: new Set<Video>(),

  adCallBackHandle(rewardName: string): void {
    const video = { adId: CommonParams.Ad_video_type, personId: CommonParams.nMainPersonId, rewardName };
    Advertising.requestAd.add(video);
    clock.once(Advertising.callBackTime, video, giveUp, video);
    ask(video);
  },
};

function ask(video: Video): void {
  const { requestAd } = Advertising;
  const success = (answer: Done<MaterialsDTO>): void => {
    if (!requestAd.has(video)) return answer.result ? UserDataReload.reloadWealthNum() : undefined; // too late to be shown
    if (!answer.result) return ask(video);
    const watched = [...requestAd].filter(({ adId }) => adId === video.adId); // the answer contains the rewards of all videos of a kind
    for (const one of watched) end(one);
    rewards[video.adId]?.(answer, watched);
  };
  const fail = (why: Failure): void => {
    if (isLoginTrouble(why)) whenLoggedIn(() => ask(video)); // the login may have expired during the video
    else if (!isRefusal(why) && requestAd.has(video)) clock.once(PAUSE, video, ask, video);
  };
  NetDao.ad_queryUserAdFinished({ ...video }, { success, fail });
}

function end(video: Video): void {
  Advertising.requestAd.delete(video);
  clock.clearAll(video);
}

function giveUp(video: Video): void {
  end(video);
  UserDataReload.reloadWealthNum(); // the server may have given the reward
  AskBox.Instance.showBox(StringUtil.UtilText('net_time_error'));
}

session.onLogout(() => {
  for (const video of Advertising.requestAd) end(video);
});
