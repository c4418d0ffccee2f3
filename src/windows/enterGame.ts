import { LoadResource } from '../common/LoadResource';
import { CommonParams } from '../core/CommonParams';
import { PROLOGUE } from '../core/dramas/PlotId';
import { hasPictures, openForm } from '../core/screens/openForm';
import { FormID } from '../core/ids/FormID';
import { isStoryOpen } from '../core/undisturbed';
import { nativeBridge } from '../engine/NativeBridge';
import { MainRoom } from '../mainRoom/MainRoom';
import type { UserPlotRecordDTO } from '../net/answers/plot';
import { nativeClass } from '../net/AppConfig';
import { PhoneNotifyManager } from '../phone/PhoneNotifyManager';

/** Opens the prologue for a player who has not finished it, else the main room. */
export function enterGame({ plotId, finished }: UserPlotRecordDTO): void {
  CommonParams.firstPlayGame = plotId === PROLOGUE && !finished;
  if (CommonParams.firstPlayGame) openForm(FormID.LOAD_PREFACE_DRAMA, PROLOGUE, true);
  else openRoom();
  PhoneNotifyManager.Instance.startNotificationDialog();
  if (nativeBridge.platform === 'android') tellPhone();
}

/**
 * Opens the main room, but not while the player reads a story, which goes on when the login was checked again. On a slow line she sees the
 * loading screen first, and not a room without doors.
 */
function openRoom(): void {
  if (isStoryOpen()) return;
  const room = MainRoom.Instance;
  const open = () => openForm(FormID.MAINR_ROOM);
  if (hasPictures(room)) open();
  else LoadResource.Instance.init(room.files, '', open, room.name, open);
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
