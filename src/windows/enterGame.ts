import { CommonParams } from '../core/CommonParams';
import { PROLOGUE } from '../core/dramas/PlotId';
import { openForm } from '../core/screens/openForm';
import { FormID } from '../core/ids/FormID';
import { nativeBridge } from '../engine/NativeBridge';
import type { UserPlotRecordDTO } from '../net/answers/plot';
import { nativeClass } from '../net/AppConfig';
import { PhoneNotifyManager } from '../phone/PhoneNotifyManager';

/** Opens the prologue for a player who has not finished it, else the main room. */
export function enterGame({ plotId, finished }: UserPlotRecordDTO): void {
  CommonParams.firstPlayGame = plotId === PROLOGUE && !finished;
  if (CommonParams.firstPlayGame) openForm(FormID.LOAD_PREFACE_DRAMA, PROLOGUE, true);
  else openForm(FormID.MAINR_ROOM);
  PhoneNotifyManager.Instance.startNotificationDialog();
  if (nativeBridge.platform === 'android') tellPhone();
}

/** An Android phone limits the playing time of minors and collects statistics. */
function tellPhone(): void {
  const { userId, firstName, lastName, mentalLevel, createdAt } = CommonParams.userInfo;
  const phone = nativeClass('app');
  phone?.call('antiAddiction', `${userId}`, `${mentalLevel}`);
  phone?.call(
    'doCollectInfo',
    'enterServer',
    `${userId}`,
    firstName + lastName || `${userId}`,
    `${mentalLevel}`,
    `${Date.parse(createdAt)}`,
  );
}
