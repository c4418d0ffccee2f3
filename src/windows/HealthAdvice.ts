import { CommonParams } from '../core/CommonParams';
import { DramaDecoder } from '../core/dramas/DramaDecoder';
import { DramaQuery } from '../core/dramas/DramaQuery';
import { LanguageUtil } from '../core/tables/LanguageUtil';
import { LogUtil } from '../core/util/LogUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { soundKinds, SoundSettings } from '../core/sound/SoundSettings';
import { StringUtil } from '../core/tables/StringUtil';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { everywhere, buildScene, ViewNode, type ViewDef } from '../engine/view';
import { LOADING_ANI } from '../core/screens/WaitingSign';

const SCENE = 'loginUI/healthAdvice.json';

/** Files that every screen needs. A table leaves the loader when the code that owns it has read it. */
export function StartupResList(): string[] {
  const language = LanguageUtil.getLocalLan();
  const dramas = [
    'drama_config',
    'drama_res',
    'drama_branch_res',
    'errorChoose',
    'card_drama/card_drama_res',
    'preface_drama/preface_drama_0',
    'preface_drama/preface_drama_res',
  ];
  return [
    'res/ani/loadDrama.atlas',
    'res/ani/tipDialog.atlas',
    'res/ani/commonUI.atlas',
    'res/ani/commonUI/capital.atlas',
    'res/ani/storyUI.atlas',
    'res/json/sound.json',
    'res/json/tweento.json',
    'res/json/image.json',
    'res/json/spine.json',
    'res/json/gift/gift.json',
    'res/json/res_config.json',
    'res/sound/beep/commonClick.wav',
    'res/sound/music/dreams.mp3',
    ...dramas.map(name => DramaDecoder.changeUrl(`drama/${name}.json`)),
    `res/json/${language}/text/translation.json`,
    `res/json/${language}/text/server_code.json`,
    `res/ani/wordart/${language}.atlas`,
  ];
}

const adviceFiles = ['res/ani/loginUI.atlas', SCENE];
const waitingSignFiles = ['res/ani/loadingAnim.atlas', LOADING_ANI];

/** Loads everything up to the login window while the logo still stands. */
export const loadStartFiles = (): void => loader.load([...adviceFiles, ...waitingSignFiles, ...StartupResList()], { ahead: true });

/** The health advice. While it is read, everything comes that the first screens need. */
export class HealthAdvice extends ViewNode {
  private waitsFor = 2;

  /** `over` shows the login window. */
  constructor(private readonly over: () => void) {
    super('HealthAdvice');
    Object.assign(this, { ...everywhere, alpha: 0 });
    loader.load(adviceFiles, { insist: true, done: () => this.init() });
  }

  private init(): void {
    this.addPicture();
    stage.addChild(this);
    Tween.to<HealthAdvice>(this, { alpha: 1 }, 500, { ease: 'linearIn' });
    Tween.to<HealthAdvice>(this, { alpha: 0 }, 500, { ease: 'linearIn', delay: 3000, done: () => this.next() });
    loader.load(waitingSignFiles, { insist: true, done: () => this.loadRest() });
  }

  /** When the language of an earlier run has no texts any more, the files are loaded again in the first language. */
  private loadRest(): void {
    const done = () => {
      if (!loader.getRes(StringUtil.getUrl()) && LanguageUtil.fallBack()) this.loadRest();
      else this.next();
    };
    loader.load(StartupResList(), { insist: true, done });
  }

  /** The root of the scene file stands for this screen, so only its children are built. */
  private addPicture(): void {
    const { children = [] } = loader.getRes<ViewDef>(SCENE) ?? {};
    loader.clearRes(SCENE);
    try {
      this.addChild(buildScene({ type: 'Box', ...everywhere, children }));
    } catch (error) {
      LogUtil.error(`${SCENE} can't be built, so the advice shows nothing`, error);
    }
  }

  /** Runs when the advice is over and when the files have come. The second time, the game goes on. */
  private next(): void {
    if (--this.waitsFor === 0) this.destory();
  }

  private destory(): void {
    this.destroy();
    this.setSound();
    CommonParams.needCheckUpdata = true;
    this.over();
    loader.clearRes('res/ani/healthAdvice.atlas');
    DramaQuery.Instance.changeLanHandle(); // reads its tables now, while the loader still has them
  }

  /** The settings of an earlier run. */
  private setSound(): void {
    for (const kind of soundKinds) SoundSettings.apply(kind, SoundSettings.read(kind));
    SoundManager.setMusicVolume(CommonParams.setMaxMusicVolume);
    SoundManager.setSoundVolume(CommonParams.setMaxSoundVolume);
    if (!CommonParams.musicOpen) SoundManager.setMusicMute();
    if (!CommonParams.soundOpen) SoundManager.setSoundMute();
  }
}
