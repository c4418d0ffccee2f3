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
  /** All code that the first picture does without. */
  game: () => Promise<typeof import('../game')>;
  /** The stage has its first picture. */
  shown: () => void;
  /** The start waits for files that don't come, or has got them again. */
  connection: (isLost: boolean) => void;
  /** The browser can't draw the stage, or can't read the game. */
  failed: (error: unknown) => void;
}

/** Brings the game from a blank page to the health advice. Each step begins when the one before has ended. */
export class GameLauncher {
  constructor(private readonly launch: Launch) {
    window.addEventListener(
      'error',
      errorHook(async report => (await launch.game()).submitError(report)),
    );
    window.addEventListener('online', () => files.tellConnection(false)); // what has not come is asked for again
    CommonParams.isDebug = nativeBridge.platform === 'other';
    CommonParams.encode = true;
    CommonParams.advertSwitch = false;
    nativeBridge.keepScreenOn(true);
    files.onConnection = launch.connection;
    this.openStage().catch(launch.failed);
  }

  private async openStage(): Promise<void> {
    const { designWidth: width, designHeight: height } = DesignSize;
    const asked = new URLSearchParams(location.search);
    const versions = new Promise<void>(done => loader.enableVersions('version.json', done)); // on its way while the stage is set up
    this.launch.game().catch(() => {}); // a slow line is idle meanwhile; who needs the code hears of a failure
    await stage.start({ host: this.launch.host, width, height, renderer: asked.get('renderer') === 'canvas' ? 'canvas' : 'webgl' });
    await versions;
    this.onVersionLoaded();
  }

  private onVersionLoaded(): void {
    CommonParams.inPhone = false;
    loader.load(LOGO); // beside the next table, which it does not need
    loader.enableAtlases('fileconfig.json', () => this.onConfigLoaded());
  }

  private onConfigLoaded(): void {
    nativeBridge.installHook('AndroidHandles', AndroidHandles);
    const { game, shown, failed } = this.launch;
    const askForGame = async (): Promise<void> => {
      shown();
      game().catch(failed);
      (await game()).loadStartFiles();
    };
    new LogoSplash(askForGame, async () => (await game()).begin(() => this.letIn()));
  }

  /** From here on the screens tell her themselves when something does not come. */
  private letIn(): void {
    files.onConnection = () => {};
    this.launch.connection(false);
  }
}
