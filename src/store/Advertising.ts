import { ShowReward } from '../common/rewards/ShowReward';
import { CommonParams } from '../core/CommonParams';
import { AdVideoType } from '../core/ids/AdVideoType';
import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { StringUtil } from '../core/tables/StringUtil';
import { AskBox } from '../core/tips/AskBox';
import { session } from '../core/session';
import { clock } from '../engine/Clock';
import type { Done, MaterialsDTO } from '../net/answers/base';
import { isRefusal, type Failure } from '../net/Failure';
import { NetDao } from '../net/NetDao';
import { UserDataReload } from '../net/UserDataReload';

/** What the game does after a video, by the kind of video. For other kinds, the server alone gives the reward. */
const rewards: Partial<Record<number, (answer: MaterialsDTO) => void>> = {
  [AdVideoType.FREE_DIAMOND]: ({ materialDTOS }) => ShowReward.Instance.init(materialDTOS),
  [AdVideoType.TOUCH_SPEED]: () => FormEntityMap.getFormEntity(FormID.CHUYOUHEROFOSTER)?.buyTouchNumSuccess(),
};

/** Milliseconds after which the server is asked again when the line was cut. */
const PAUSE = 1000;

/**
 * Rewards for advertising videos. `playVideo` starts a video, and the phone calls `adCallBackHandle` when the player has watched it to the
 * end.
 */
export const Advertising = {
  /** Milliseconds in which the server must confirm that the video was watched. */
  callBackTime: 10_000,
  /** Marks the video that the server is asked about, so that a late answer doesn't count for the next video. */
  requestAd: undefined as object | undefined,

  adCallBackHandle(rewardName: string): void {
    if (!Advertising.requestAd) {
      Advertising.requestAd = {};
      clock.once(Advertising.callBackTime, Advertising, giveUp);
    }
    const adId = CommonParams.Ad_video_type;
    const success = (answer: Done<MaterialsDTO>): void => {
      if (!answer.result) return Advertising.adCallBackHandle(rewardName);
      end();
      rewards[adId]?.(answer);
    };
    const fail = (why: Failure): void => {
      if (!isRefusal(why)) clock.once(PAUSE, Advertising, Advertising.adCallBackHandle, rewardName);
    };
    NetDao.ad_queryUserAdFinished({ adId, rewardName }, { about: () => Advertising.requestAd, success, fail });
  },
};

function end(): void {
  Advertising.requestAd = undefined;
  clock.clearAll(Advertising);
}

function giveUp(): void {
  end();
  UserDataReload.reloadWealthNum(); // the server may have given the reward
  AskBox.Instance.showBox(StringUtil.UtilText('net_time_error'));
}

session.onLogout(end);
