import { CommonParams } from '../core/CommonParams';
import { PROLOGUE } from '../core/dramas/PlotId';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { UIUtil } from '../core/screens/UIUtil';
import { session } from '../core/session';
import { loader } from '../engine/Loader';

/** The blurred background behind the menus of the room. */
export const roomPicture = (): string => `res/image/main_room/${CommonParams.userInfo.sceneId}_mohu.jpg`;

/** Loads the main room and its hero while the login window is still open, so that the room opens without delay. */
function prepareRoom(): void {
  const { plotId, selectPersonId } = CommonParams.userInfo;
  if (plotId === PROLOGUE) return; // a new player starts with the prologue
  loader.load(['res/ani/mainRoom.atlas', roomPicture()], { group: 'MainRoom', ahead: true });
  if (!FunOpen.getYujianta()) return;
  CommonParams.nMainPersonId = selectPersonId;
  UIUtil.createAsynSkeleton(GameUtil.getPersonSpineUrl(), hero => hero.destroy(), { ahead: true });
}
session.onLogin(prepareRoom);
session.onLogout(() => {
  loader.clearResByGroup('MainRoom');
  UIUtil.clearTemplet(GameUtil.getPersonSpineUrl());
});
