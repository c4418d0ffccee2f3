import { wallClock } from '../engine/Clock';
import { textures } from '../engine/textures';
import { CommonParams } from './CommonParams';
import { ErrorTips } from './tips/ErrorTips';
import { LogUtil } from './util/LogUtil';
import { session } from './session';

const MOST_TEXTURE_MB = 550;

const SECOND = 1000;

type Pass = (seconds: number) => void;

/** The registered functions by name. `told` is the time up to which a function knows the seconds that have passed. */
const loopFuns = new Map<string, { handler: Pass; told: number }>();
session.onLogout(() => loopFuns.clear());

/** Runs registered functions once a second. On a developer's machine it also warns when textures take too much memory. */
export const FrameLoopManager = {
  m_frameIndex: 0,

  /** Starts to run the functions, also while the game is paused. */
  begin(): void {
    wallClock.frameLoop(10, FrameLoopManager, FrameLoopManager.FrameUpdate);
    wallClock.loop(SECOND, FrameLoopManager, FrameLoopManager.loopUpdate);
  },

  /**
   * Runs `handler` once a second until `RemoveLoopFun`, or until the player logs out. The handler gets the seconds since the last run:
   * usually 1, more when the page was in the background. A name that is in use keeps its first handler.
   */
  AddLoopFun(name: string, handler: Pass): void {
    if (loopFuns.has(name)) LogUtil.error('error  :  EXISTED FRAME FUNCTION');
    else loopFuns.set(name, { handler, told: Date.now() });
  },

  RemoveLoopFun(name: string): void {
    loopFuns.delete(name);
  },

  loopUpdate(): void {
    for (const [name, loop] of [...loopFuns]) {
      if (loopFuns.get(name) !== loop) continue; // removed by one of the functions before
      const seconds = Math.max(1, Math.round((Date.now() - loop.told) / SECOND));
      loop.told += seconds * SECOND;
      loop.handler(seconds);
    }
  },

  FrameUpdate(): void {
    FrameLoopManager.m_frameIndex = (FrameLoopManager.m_frameIndex + 1) % 100_000;
    if (!CommonParams.isDebug || FrameLoopManager.m_frameIndex % 30 !== 0) return;
    const megabytes = Math.floor(textures.bytes / 1024 / 1024);
    if (megabytes > MOST_TEXTURE_MB) ErrorTips.Instance.showErrorTips(`gpu warning: ${megabytes}M`);
  },
};
