import { textures } from '../engine/textures';
import { CommonParams } from './CommonParams';
import { ErrorTips } from './tips/ErrorTips';
import { LogUtil } from './util/LogUtil';
import { visits } from './visits';

const MOST_TEXTURE_MB = 550;

const loopFuns = new Map<string, () => void>();
visits.onLeave(() => loopFuns.clear());

/** The game's two regular jobs: functions that count down run once a second, and every 10 frames the memory is checked. */
export const FrameLoopManager = {
  m_frameIndex: 0,

  /** The function runs once a second until its name is removed, or the player leaves. A name that is taken stays with the first. */
  AddLoopFun(name: string, handler: () => void): void {
    if (loopFuns.has(name)) LogUtil.error('error  :  EXISTED FRAME FUNCTION');
    else loopFuns.set(name, handler);
  },

  RemoveLoopFun(name: string): void {
    loopFuns.delete(name);
  },

  loopUpdate(): void {
    for (const [name, handler] of [...loopFuns]) if (loopFuns.get(name) === handler) handler();
  },

  FrameUpdate(): void {
    FrameLoopManager.m_frameIndex = (FrameLoopManager.m_frameIndex + 1) % 100_000;
    if (!CommonParams.isDebug || FrameLoopManager.m_frameIndex % 30 !== 0) return;
    const megabytes = Math.floor(textures.bytes / 1024 / 1024);
    if (megabytes > MOST_TEXTURE_MB) ErrorTips.Instance.showErrorTips(`gpu warning: ${megabytes}M`);
  },
};
