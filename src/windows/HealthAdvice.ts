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
import { LOADING_ANI, WaitingSign } from '../core/screens/WaitingSign';

const SCENE = 'loginUI/healthAdvice.json';

/** The files that every screen needs. A table is released as soon as the code that uses it has read it. */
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

/** Loads all files up to the login window, while the logo shows. */
export const loadStartFiles = (): void => loader.load([...adviceFiles, ...waitingSignFiles, ...StartupResList()], { ahead: true });

/** The health advice, shown for 3.5 seconds while the files of the first screens are loaded. */
export class HealthAdvice extends ViewNode {
  private waitsFor = 2;
  /** The waiting sign, which shows when files are still missing after the advice has faded out. */
  private readonly sign = new WaitingSign();

  /** `over` is called at the end, to open the login window. */
  constructor(private readonly over: () => void) {
    super('HealthAdvice');
    Object.assign(this, { ...everywhere, alpha: 0 });
    loader.load(adviceFiles, { insist: true, done: () => this.init() });
  }

  private init(): void {
    this.addPicture();
    stage.addChild(this);
    Tween.to<HealthAdvice>(this, { alpha: 1 }, 500, { ease: 'linearIn' });
    Tween.to<HealthAdvice>(this, { alpha: 0 }, 500, { ease: 'linearIn', delay: 3000, done: () => this.hidden() });
    loader.load(waitingSignFiles, { insist: true, done: () => this.loadRest() });
  }

  /** Loads the common files. When the language chosen earlier is no longer available, they are loaded again in the default language. */
  private loadRest(): void {
    const done = () => {
      if (!loader.getRes(StringUtil.getUrl()) && LanguageUtil.fallBack()) this.loadRest();
      else this.next();
    };
    loader.load(StartupResList(), { insist: true, done });
  }

  /** Builds the children of the scene file. Its root is this node itself. */
  private addPicture(): void {
    const { children = [] } = loader.getRes<ViewDef>(SCENE) ?? {};
    loader.clearRes(SCENE);
    try {
      this.addChild(buildScene({ type: 'Box', ...everywhere, children }));
    } catch (error) {
      LogUtil.error(`${SCENE} can't be built, so the advice shows nothing`, error);
    }
  }

  private hidden(): void {
    this.next();
    if (this.waitsFor) this.sign.open();
  }

  /** Called twice: at the end of the animation, and when all files are loaded. The second call ends the screen. */
  private next(): void {
    if (--this.waitsFor === 0) this.destory();
  }

  private destory(): void {
    this.destroy();
    this.sign.destroy();
    this.setSound();
    CommonParams.needCheckUpdata = true;
    this.over();
    loader.clearRes('res/ani/healthAdvice.atlas');
    DramaQuery.Instance.changeLanHandle(); // reads its tables before the loader releases them
  }

  /** Applies the volumes that are saved on the device. */
  private setSound(): void {
    for (const kind of soundKinds) SoundSettings.apply(kind, SoundSettings.read(kind));
    SoundManager.setMusicVolume(CommonParams.setMaxMusicVolume);
    SoundManager.setSoundVolume(CommonParams.setMaxSoundVolume);
    if (!CommonParams.musicOpen) SoundManager.setMusicMute();
    if (!CommonParams.soundOpen) SoundManager.setSoundMute();
  }
}
