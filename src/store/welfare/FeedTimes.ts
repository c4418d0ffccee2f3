import { RewardState } from '../../core/ids/RewardState';
import { ShowReward } from '../../common/rewards/ShowReward';
import { GrowEffect } from '../../core/screens/GrowEffect';
import type { Goods } from '../../net/answers/base';
import type { PowerRewardDTO } from '../../net/answers/shop';
import { NetDao } from '../../net/NetDao';
import { UserDataReload } from '../../net/UserDataReload';
import type { welfare_mainUI } from '../ui/welfare_mainUI';
import type { Page } from './Page';

const MIDDAY = 1;
const EVENING = 2;

/** The cat's two meals a day. Each of them gives the player action power. */
export class FeedTimes implements Page {
  private readonly midday;
  private readonly evening;

  constructor(private readonly view: welfare_mainUI) {
    this.midday = { name: 'am', bowl: view.btn_am, lights: view.am_lights, time: view.lbl_am, received: view.am_tip } as const;
    this.evening = { name: 'pm', bowl: view.btn_pm, lights: view.pm_lights, time: view.lbl_pm, received: view.pm_tip } as const;
    view.btn_am.on('click', this, this.claim, MIDDAY);
    view.btn_pm.on('click', this, this.claim, EVENING);
  }

  show(): void {
    this.clear();
    const success = (meals: PowerRewardDTO[]): void => {
      for (const { recoverId, state, beginTime, endTime } of meals) {
        this.mealOf(recoverId).time.text = `${beginTime}:00-${endTime}:00`;
        this.draw(recoverId, state);
      }
    };
    NetDao.queryPowerRewardList({ owner: this.view, success });
  }

  clear(): void {
    for (const meal of [MIDDAY, EVENING]) this.draw(meal, 0);
  }

  private mealOf(recoverId: number) {
    return recoverId === MIDDAY ? this.midday : this.evening;
  }

  private draw(recoverId: number, state: PowerRewardDTO['state']): void {
    const { name, bowl, lights, time, received } = this.mealOf(recoverId);
    const isReady = state === RewardState.DUE;
    bowl.skin = `storeUI/welfare/btn_${name}${isReady ? '_ready' : ''}.png`;
    bowl.mouseEnabled = isReady;
    time.color = isReady ? '#ffe9b8' : '#b9b0e6';
    received.visible = state === RewardState.CLAIMED;
    lights.removeChildren();
    if (isReady) GrowEffect.dotGrowEffectEx(lights);
  }

  private claim(recoverId: number): void {
    const done = ({ reward }: { reward: Goods[] }): void => {
      this.draw(recoverId, RewardState.CLAIMED);
      ShowReward.Instance.init(reward);
      UserDataReload.reloadPowerNum();
    };
    NetDao.getPowerReward({ recoverId }, { owner: this.view, done });
  }
}
