import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import type { DelegatePowerDTO } from './answers/delegate';
import { listeners, NetDao, reloadRecord, type Callbacks } from './NetDao';

const POWER = ['currentPower', 'powerLimit', 'currentTicket', 'ticketLimit'] as const;

/** Loads what the player owns again, and tells the screens that show it. When a call fails, nothing changes. */
export const UserDataReload = {
  /** After a GET that gives or takes; a POST reloads the record by itself. */
  reloadUserInfoByNet: reloadRecord,
  reloadWealthNum: reloadRecord,

  /** Action power and pass tickets of the commissions. */
  reloadPowerNum(callbacks: Callbacks<DelegatePowerDTO> = {}): void {
    const { success } = listeners(callbacks);
    NetDao.queryDelegatePower({
      success: power => {
        const { userInfo } = CommonParams;
        CommonParams.delegatePower = { ...power };
        for (const field of POWER) userInfo[field] = power?.[field] ?? userInfo[field];
        EventManager.SendEvent(EventName.CAPITAL_CHANGE);
        success?.(power);
      },
    });
  },

  /** Loads what the game must know of its player before it opens. Without the list of finished tutorials, these would begin again. */
  loadPlayer({ success, fail }: { success: () => void; fail: () => void }): void {
    const showLoading = true; // she waits at the door for it
    const loadRecord = () =>
      NetDao.queryUserInfo({
        showLoading,
        success: record => {
          CommonParams.setUserInfo(record);
          CommonParams.nMainPersonId = record.selectPersonId ?? -1;
          success();
        },
        fail,
      });
    NetDao.help_queryUserHelpRecordAll({
      showLoading,
      success: ids => {
        CommonParams.Help_finish_list = ids.split(',').filter(Boolean);
        loadRecord();
      },
      fail: loadRecord,
    });
  },

  /** A purchase was delivered. */
  reloadRecharge(): void {
    EventManager.SendEvent(EventName.RECHARGE_REFRESH);
  },
};
