import { CommonParams } from '../core/CommonParams';
import { DesignSize } from '../core/screens/DesignSize';
import { files } from '../engine/files';
import { loader } from '../engine/Loader';
import { nativeBridge } from '../engine/NativeBridge';
import { stage } from '../engine/Stage';
import { AndroidHandles } from './AndroidHandles';
import { errorHook } from './errorHook';
import { LOGO, LogoSplash } from './LogoSplash';

export interface Launch {
  host: HTMLElement;
  /** Loads the rest of the game's code, everything that the logo does not need. */
  game: () => Promise<typeof import('../game')>;
  /** Called when the logo is on the stage. */
  shown: () => void;
  /** Called with true when files fail to load, and with false when loading works again. */
  connection: (isLost: boolean) => void;
  /** Called when the browser can't draw the stage or can't run the code, also after reloading the page. */
  failed: (error: unknown) => void;
}

/** Starts the game, from the blank page to the health advice. */
export class GameLauncher {
  constructor(private readonly launch: Launch) {
    window.addEventListener(
      'error',
      errorHook(async report => (await launch.game()).submitError(report)),
    );
    window.addEventListener('online', () => files.setConnectionLost(false)); // files that failed are then requested again
    CommonParams.isDebug = nativeBridge.platform === 'other';
    CommonParams.encode = true;
    CommonParams.advertSwitch = false;
    nativeBridge.keepScreenOn(true);
    files.onConnection = launch.connection;
    this.openStage().catch((error: unknown) => this.fail(error));
  }

  private async openStage(): Promise<void> {
    const { designWidth: width, designHeight: height } = DesignSize;
    const asked = new URLSearchParams(location.search);
    const versions = new Promise<void>(done => loader.enableVersions('version.json', done)); // loads while the stage is set up
    this.launch.game().catch(() => {}); // loads while the network is idle; a failure is handled where the code is needed
    await stage.start({ host: this.launch.host, width, height, renderer: asked.get('renderer') === 'canvas' ? 'canvas' : 'webgl' });
    await versions;
    this.onVersionLoaded();
  }

  private onVersionLoaded(): void {
    CommonParams.inPhone = false;
    loader.load(LOGO); // loads beside the atlas table
    loader.enableAtlases('fileconfig.json', () => this.onConfigLoaded());
  }

  private onConfigLoaded(): void {
    nativeBridge.installHook('AndroidHandles', AndroidHandles);
    const { game, shown } = this.launch;
    const loadGame = async (): Promise<void> => {
      shown();
      try {
        (await game()).loadStartFiles();
      } catch (error) {
        this.fail(error);
        throw error; // the logo then stays
      }
      pageScripts.forgetReloads();
    };
    new LogoSplash(loadGame, async () => (await game()).begin());
  }

  /** Reloads the page, as a script may have been cut. When that has not helped, the player is told. */
  private fail(error: unknown): void {
    if (!pageScripts.tryReload()) this.launch.failed(error);
  }
}
