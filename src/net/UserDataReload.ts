import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import type { DelegatePowerDTO } from './answers/delegate';
import type { UserInfoDTO } from './answers/info';
import { listeners, NetDao, type Callbacks } from './NetDao';
import { reloadRecord } from './reloadRecord';

interface Loading {
  success?: () => void;
  fail?: () => void;
  showLoading?: boolean;
}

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

  /**
   * Loads the player's record at the start of the game, with the hero whom she has chosen last. The login can also be renewed while she
   * visits another hero, whom the server doesn't know yet. This hero stays the current one.
   */
  loadRecord({ success, ...options }: Loading = {}): void {
    const came = (record: UserInfoDTO): void => {
      CommonParams.setUserInfo(record);
      if (CommonParams.nMainPersonId < 1) CommonParams.nMainPersonId = record.selectPersonId ?? -1;
      success?.();
    };
    NetDao.queryUserInfo({ ...options, success: came });
  },

  /** Loads the list of finished tutorials. Without this list, they would start again. */
  loadFinishedGuides({ success, ...options }: Loading = {}): void {
    const before = [...CommonParams.Help_finish_list];
    const came = (ids: string): void => {
      const since = CommonParams.Help_finish_list.filter(id => !before.includes(id)); // finished while the list was on its way
      CommonParams.Help_finish_list = [...new Set([...ids.split(',').filter(Boolean), ...since])];
      success?.();
    };
    NetDao.help_queryUserHelpRecordAll({ ...options, success: came });
  },

  /**
   * Loads what the game needs to know of the player at the login. If the list of finished tutorials is lost, it is requested once more behind
   * the record, since without it features stay locked. The login goes on even if the list can't be loaded.
   */
  loadPlayer({ success, fail }: { success: () => void; fail: () => void }): void {
    const showLoading = true; // the player waits for the game to open
    const loadRecord = (next: () => void) => UserDataReload.loadRecord({ showLoading, success: next, fail });
    const loadGuidesAgain = () => UserDataReload.loadFinishedGuides({ showLoading, success, fail: success });
    UserDataReload.loadFinishedGuides({ showLoading, success: () => loadRecord(success), fail: () => loadRecord(loadGuidesAgain) });
  },

  /** Tells the screens that a purchase was delivered. */
  reloadRecharge(): void {
    EventManager.SendEvent(EventName.RECHARGE_REFRESH);
  },
};
