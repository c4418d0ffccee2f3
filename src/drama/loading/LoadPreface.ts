import { DramaQuery } from '../../core/dramas/DramaQuery';
import { PROLOGUE } from '../../core/dramas/PlotId';
import { CommonParams } from '../../core/CommonParams';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { FormEntityMap } from '../../core/screens/FormEntityMap';
import { GrowEffect } from '../../core/screens/GrowEffect';
import { TweentoManager } from '../../core/screens/TweentoManager';
import { SoundManager } from '../../core/sound/SoundManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { AskBox } from '../../core/tips/AskBox';
import { undisturbed } from '../../core/undisturbed';
import { session } from '../../core/session';
import { clock } from '../../engine/Clock';
import type { Label } from '../../engine/Label';
import { loader, type FileItem } from '../../engine/Loader';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { Chapter } from '../Chapter';
import { INTRO, INTRO_MUSIC } from '../preface/Intro';
import { PrefaceChapter } from '../preface/PrefaceChapter';
import { PrefaceFiles } from '../preface/PrefaceFiles';
import { LoadPrefaceUI } from './ui/LoadPrefaceUI';

/** Milliseconds without any data after which the player is asked to try again. */
const PATIENCE = 15_000;
/** Height of the full moon in points. */
const MOON = 184;
/** Milliseconds between two checks whether everything is loaded; also the shortest time for which the title shows. */
const CHECK = 500;

const GROUP = 'PrefaceChapter';
const introFiles = (): FileItem[] => [
  { url: INTRO, type: 'buffer' },
  { url: INTRO.replace('.sk', '.png'), type: 'image' },
  { url: SoundManager.querySoundUrl(INTRO_MUSIC), type: 'sound' },
];

/** The loading screen of the prologue and of a first drama: a title, and a moon that fills with light. */
export class LoadPreface extends LoadPrefaceUI {
  static get Instance(): LoadPreface {
    return (LoadPreface.mInstance ??= new LoadPreface());
  }
  private static mInstance: LoadPreface | undefined = undefined;

  /** Whether everything is loaded. */
  private m_bFinish = false;

  constructor() {
    super('LoadPreface');
    undisturbed(this, { story: () => '' });
  }

  /** Starts the prologue, for a new player with the intro. */
  loadPrefaceDramaRes(name: string, withIntro = false): void {
    const again = (): void => this.loadPrefaceDramaRes(name, withIntro);
    PrefaceChapter.Instance.removeSelf(); // a prologue that still runs would otherwise release the files of the new one
    this.open({ title: this.lbl_preface, text: 'polt_chapter_num_0' });
    SoundManager.musicVolumeFadeOut();
    const list = PrefaceFiles.getDramaResDataBuyIndex(name);
    if (!list.length) return this.ask('res_config_error', again);
    const start = (): void => {
      PrefaceChapter.Instance.init(name);
      this.removeSelf();
    };
    if (withIntro) loader.load(introFiles(), { group: GROUP }); // the intro shows at once, so its files must stay in the memory
    this.starLoad([...list, ...(withIntro ? introFiles() : [])], { group: GROUP, again, start });
  }

  /** Starts another drama than the prologue. */
  loadDramaRes(dramaId: string, showMainRoom: boolean, chapterNo?: number): void {
    Chapter.Instance.removeSelf(); // an open drama would otherwise release the files of the new one
    this.open({ title: this.lbl_polt, text: chapterNo === undefined ? '' : `polt_chapter_num_${chapterNo}` });
    const again = (): void => this.loadDramaRes(dramaId, showMainRoom, chapterNo);
    const start = (): void => {
      Chapter.Instance.init(dramaId, 1, showMainRoom);
      stage.addChild(this); // keeps this screen above the first scene, to fade out over it
      TweentoManager.play(this, 'loading_finish', () => this.removeSelf());
    };
    let isLate = false;
    const late = (): void => {
      if (!this.displayed) return;
      isLate = true;
      this.ask('net_stable_no', again);
    };
    const fileCame = (): void => {
      if (!this.displayed || isLate) return;
      if (!DramaQuery.Instance.GetDramaDatas(dramaId)) return late();
      this.starLoad(DramaQuery.Instance.GetDramaResData(dramaId), { group: 'Chapter', again, start });
    };
    loader.load(DramaQuery.Instance.GetDramaUrl(dramaId), { group: 'Chapter', fresh: true, done: fileCame, late, silence: PATIENCE });
  }

  private open({ title, text }: { title: Label; text: string }): void {
    const { box_title, lbl_preface, lbl_polt, lbl_loading, img_moon } = this;
    const isNew = !this.displayed;
    stage.addChild(this);
    EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
    this.setValue(0);
    for (const label of [lbl_preface, lbl_polt]) label.visible = label === title;
    title.text = text && StringUtil.UtilText(text);
    lbl_loading.text = StringUtil.UtilText('LoadPreface_lbl_loading');
    if (!isNew) return;
    GrowEffect.dotGrowEffectEx(img_moon);
    box_title.alpha = 0;
    Tween.to(box_title, { alpha: 1 }, 1500, { delay: 500, replace: true });
  }

  private starLoad(list: readonly FileItem[], { group, again, start }: { group: string; again: () => void; start: () => void }): void {
    this.m_bFinish = false;
    let isLate = false;
    const ifAwaited = (act: () => void) => () => {
      if (this.displayed && !isLate) act();
    };
    const progress = (share: number): void => ifAwaited(() => this.setValue(share))();
    const done = ifAwaited(() => (this.m_bFinish = true));
    const late = ifAwaited(() => {
      isLate = true;
      this.ask('net_stable_no', again);
    });
    loader.load(list, { group, progress, done, late, silence: PATIENCE, insist: true, packed: true });
    clock.loop(CHECK, this, this.titleAlpha, start);
  }

  private titleAlpha(start: () => void): void {
    if (!this.m_bFinish || Tween.isRunning(this.box_title)) return;
    clock.clear(this, this.titleAlpha);
    start();
  }

  /** Says why the drama can't start. The only button tries again, as the player can't continue without the files. */
  private ask(text: string, again: () => void): void {
    clock.clear(this, this.titleAlpha);
    AskBox.Instance.showBoxSure(StringUtil.UtilText(text), () => this.displayed && again());
  }

  private setValue(share: number): void {
    this.progress_load.value = share;
    this.img_loading_height.height = MOON * share;
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.box_title);
    loader.clearTextureRes('res/ani/loadDrama.atlas');
    LoadPreface.mInstance = undefined;
  }
}

const prologueFiles = (): FileItem[] => [...introFiles(), ...PrefaceFiles.getDramaResDataBuyIndex(PROLOGUE), ...PrefaceFiles.getAllFiles()];

// The files of a new player's prologue are loaded while the login window is still open.
session.onLogin(() => {
  if (CommonParams.userInfo.plotId === PROLOGUE) loader.load(prologueFiles(), { group: GROUP, ahead: true, packed: true });
});
session.onLogout(() => {
  if (FormEntityMap.getFormEntity(FormID.PREFACE_CHAPTER)?.displayed) return; // an open prologue releases its files itself
  loader.cancelLoadByUrls(prologueFiles().map(({ url }) => url));
  loader.clearResByGroup(GROUP);
});
