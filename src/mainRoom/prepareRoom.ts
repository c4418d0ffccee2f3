import { CommonParams } from '../core/CommonParams';
import { FunOpen } from '../core/FunOpen';
import { GameUtil } from '../core/GameUtil';
import { UIUtil } from '../core/UIUtil';
import { loader } from '../engine/Loader';

const PROLOGUE = '000';

/** While she still stands at the door, her room comes, and he with it. So it is there with the tap that opens it. */
export function prepareRoom(): void {
  const { plotId, sceneId, selectPersonId } = CommonParams.userInfo;
  if (plotId === PROLOGUE) return; // she goes there first
  loader.load(['res/ani/mainRoom.atlas', `res/image/main_room/${sceneId}_mohu.jpg`], { group: 'MainRoom' });
  if (!FunOpen.getYujianta()) return;
  CommonParams.nMainPersonId = selectPersonId;
  UIUtil.createAsynSkeleton(GameUtil.getPersonSpineUrl(), () => {});
}
