import { CommonParams } from '../core/CommonParams';
import type { Forms } from '../core/screens/Form';
import { FormRouter, type PhonePages } from '../core/screens/FormRouter';
import { FrameLoopManager } from '../core/FrameLoopManager';
import { clock } from '../engine/Clock';
import { files } from '../engine/files';
import { loader } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import { stage } from '../engine/Stage';
import { HealthAdvice } from '../windows/HealthAdvice';
import { AndroidHandles } from './AndroidHandles';
import { errorHook, type ErrorReport } from './errorHook';
import { LogoSplash } from './LogoSplash';
import { StageConfig } from './StageConfig';
import { Statistics } from './Statistics';

export interface Launch {
  host: HTMLElement;
  forms: Forms;
  phonePages: PhonePages;
  submitError: (report: ErrorReport) => void;
  /** The stage has its first picture. */
  shown: () => void;
  /** The start waits for files that don't come, or has got them again. */
  connection: (isLost: boolean) => void;
  /** The splash and the health advice are over. */
  ready: () => void;
  /** The browser can't draw the stage. */
  failed: (error: unknown) => void;
}

/** Brings the game from a blank page to the health advice. Each step begins when the one before has ended. */
export class GameLauncher {
  constructor(private readonly launch: Launch) {
    window.addEventListener('error', errorHook(launch.submitError));
    CommonParams.isDebug = nativeBridge.platform === 'other';
    CommonParams.encode = true;
    CommonParams.advertSwitch = false;
    nativeBridge.keepScreenOn(true);
    files.onConnection = launch.connection;
    this.openStage().catch(launch.failed);
  }

  private async openStage(): Promise<void> {
    const { width, height, debug } = StageConfig;
    const asked = new URLSearchParams(location.search);
    await stage.start({ host: this.launch.host, width, height, renderer: asked.get('renderer') === 'canvas' ? 'canvas' : 'webgl' });
    const all = debug || asked.get('debug') === 'true';
    if (all || CommonParams.isDebug) new Statistics(stage, all);
    loader.enableVersions('version.json', () => this.onVersionLoaded());
  }

  private onVersionLoaded(): void {
    CommonParams.inDrama = CommonParams.inPhone = false;
    loader.enableAtlases('fileconfig.json', () => this.onConfigLoaded());
  }

  private onConfigLoaded(): void {
    const { forms, phonePages, shown } = this.launch;
    new LogoSplash(shown, () => new HealthAdvice(() => this.letIn()));
    new FormRouter(forms, phonePages);
    clock.frameLoop(10, FrameLoopManager, FrameLoopManager.FrameUpdate);
    clock.loop(1000, FrameLoopManager, FrameLoopManager.loopUpdate);
    nativeBridge.installHook('AndroidHandles', AndroidHandles);
  }
  /** From here on the screens tell her themselves when something does not come. */
  private letIn(): void {
    const { connection, ready } = this.launch;
    files.onConnection = () => {};
    connection(false);
    ready();
  }
}
