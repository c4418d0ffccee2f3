import { CommonParams } from '../../src/core/CommonParams';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { clock, wallClock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { http } from '../../src/engine/Http';
import { loader } from '../../src/engine/Loader';
import { Pointers } from '../../src/engine/Pointers';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { storage } from '../../src/engine/Storage';
import { textures } from '../../src/engine/textures';
import { Tween } from '../../src/engine/Tween';

const initialParams = { ...CommonParams };

/** Clean-ups that run after the last test of a file. */
export const cleanUps = new Set<() => void>();

/** Resets the engine and the shared state of the game. Test files that run in one thread share their modules, and so their state. */
export function resetEngine(): void {
  sound.stopAll();
  (Tween as unknown as { running: Map<object, unknown> }).running.clear();
  stage.removeChildren();
  stage.size(1560, 720);
  const { machine } = files;
  for (const part of [clock, wallClock, storage, http, files, textures, loader, sound])
    Object.assign(part, new (part.constructor as new () => object)());
  files.machine = machine;
  Object.assign(stage.pointers, new Pointers(stage));
  LanguageUtil.LAN_ID = 'ch_CN';
  Object.assign(CommonParams, initialParams, { chooseArray: [], AddFeelArray: [] });
}
