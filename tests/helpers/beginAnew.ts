import { CommonParams } from '../../src/core/CommonParams';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { clock, wallClock } from '../../src/engine/Clock';
import { files } from '../../src/engine/files';
import { http } from '../../src/engine/Http';
import { loader } from '../../src/engine/Loader';
import { sound } from '../../src/engine/Sound';
import { stage } from '../../src/engine/Stage';
import { storage } from '../../src/engine/Storage';
import { textures } from '../../src/engine/textures';
import { Tween } from '../../src/engine/Tween';

const atStart = { ...CommonParams };

/** What else has to be put right behind the last test of a file. */
export const atEnd = new Set<() => void>();

/**
 * The files of a thread share their modules, and with them the state of the game. Whatever an earlier one has left in the engine and
 * in what all features share is gone.
 */
export function beginAnew(): void {
  sound.stopAll();
  (Tween as unknown as { running: Map<object, unknown> }).running.clear();
  stage.removeChildren();
  stage.size(1560, 720);
  stage.pointers.cancel();
  const { machine } = files;
  for (const one of [clock, wallClock, storage, http, files, textures, loader, sound])
    Object.assign(one, new (one.constructor as new () => object)());
  files.machine = machine;
  LanguageUtil.LAN_ID = 'ch_CN';
  Object.assign(CommonParams, atStart, { chooseArray: [], AddFeelArray: [] });
}
