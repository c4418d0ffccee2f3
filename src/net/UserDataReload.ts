import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import type { DelegatePowerDTO } from './answers/delegate';
import { listeners, NetDao, reloadRecord, type Callbacks } from './NetDao';

const POWER = ['currentPower', 'powerLimit', 'currentTicket', 'ticketLimit'] as const;

/** Reloads what the player owns and updates the screens that show it. When a call fails, nothing changes. */
export const UserDataReload = {
  /** Reloads the player's record. Needed after a GET that changes it; a POST reloads the record automatically. */
  reloadUserInfoByNet: reloadRecord,
  reloadWealthNum: reloadRecord,

  /** Reloads action power and pass tickets. */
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

  /** Loads the player's record and finished tutorials at the login. Without the finished tutorials, these would start again. */
  loadPlayer({ success, fail }: { success: () => void; fail: () => void }): void {
    const showLoading = true; // the player waits for the game to open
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

  /** Tells the screens that a purchase was delivered. */
  reloadRecharge(): void {
    EventManager.SendEvent(EventName.RECHARGE_REFRESH);
  },
};
