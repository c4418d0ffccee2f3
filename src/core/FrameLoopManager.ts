import { wallClock } from '../engine/Clock';
import { textures } from '../engine/textures';
import { CommonParams } from './CommonParams';
import { ErrorTips } from './tips/ErrorTips';
import { LogUtil } from './util/LogUtil';
import { visits } from './visits';

const MOST_TEXTURE_MB = 550;

const SECOND = 1000;

type Pass = (seconds: number) => void;

const loopFuns = new Map<string, Pass>();
visits.onLeave(() => loopFuns.clear());
/** All seconds up to this moment have been told. */
let told = 0;

/** The game's two regular jobs: functions for what changes with time run once a second, and every 10 frames the memory is checked. */
export const FrameLoopManager = {
  m_frameIndex: 0,

  /** Both go on while the game stands still. */
  begin(): void {
    told = Date.now();
    wallClock.frameLoop(10, FrameLoopManager, FrameLoopManager.FrameUpdate);
    wallClock.loop(SECOND, FrameLoopManager, FrameLoopManager.loopUpdate);
  },

  /**
   * The function runs once a second until its name is removed, or the player leaves. It gets the seconds since the last time: 1, and
   * more when the page was in the background. A name that is taken stays with the first.
   */
  AddLoopFun(name: string, handler: Pass): void {
    if (loopFuns.has(name)) LogUtil.error('error  :  EXISTED FRAME FUNCTION');
    else loopFuns.set(name, handler);
  },

  RemoveLoopFun(name: string): void {
    loopFuns.delete(name);
  },

  loopUpdate(): void {
    const seconds = Math.max(1, Math.round((Date.now() - told) / SECOND));
    told += seconds * SECOND;
    for (const [name, handler] of [...loopFuns]) if (loopFuns.get(name) === handler) handler(seconds);
  },

  FrameUpdate(): void {
    FrameLoopManager.m_frameIndex = (FrameLoopManager.m_frameIndex + 1) % 100_000;
    if (!CommonParams.isDebug || FrameLoopManager.m_frameIndex % 30 !== 0) return;
    const megabytes = Math.floor(textures.bytes / 1024 / 1024);
    if (megabytes > MOST_TEXTURE_MB) ErrorTips.Instance.showErrorTips(`gpu warning: ${megabytes}M`);
  },
};
