import { LoadingScreen } from '../../common/LoadingScreen';
import { CardLevelConfig } from '../../common/cards/CardLevelConfig';
import { CommonParams } from '../../core/CommonParams';
import type { Ended } from '../../core/dramas/DramaItem';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { TweentoManager } from '../../core/screens/TweentoManager';
import { UIUtil } from '../../core/screens/UIUtil';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { undisturbed } from '../../core/undisturbed';
import { LogUtil } from '../../core/util/LogUtil';
import { clock } from '../../engine/Clock';
import { loader, type FileItem, type LoadOptions } from '../../engine/Loader';
import { NetDao } from '../../net/NetDao';
import { UserDataReload } from '../../net/UserDataReload';
import { Chapter } from '../Chapter';

/** Milliseconds without any data after which loading is given up. */
const PATIENCE = 15_000;
/** Frames before loading starts, so that the animation can begin. */
const SEEN = 20;
/** Frames between two checks for the player's record, and milliseconds after which the game starts without it. */
const CHECK = 120;
const WATCH = 8000;

interface Start {
  /** Style of the dialogue: 1 night, 2 paper. */
  style: number;
  /** Whether the main room opens afterwards. */
  showMainRoom: boolean;
  /** Key of the text on the loading screen. */
  info: string;
  hero?: number;
  ended?: Ended;
}

/** The loading screen before a drama. Loads all files that the drama needs and starts it. */
export class LoadDrama extends LoadingScreen {
  static get Instance(): LoadDrama {
    return (LoadDrama.mInstance ??= new LoadDrama());
  }
  private static mInstance?: LoadDrama;

  /** The drama that is being loaded. */
  private m_sDrameID = '';
  /** 1 while the player's record is being loaded. */
  private m_nRequestCount = 0;

  constructor() {
    super('LoadDrama');
    undisturbed(this, { story: () => this.m_sDrameID });
  }

  /** Starts a section of the main story. */
  loadDramaRes(plotId: string, style: number, showMainRoom: boolean): void {
    this.start(plotId, { style, showMainRoom, info: 'story_start' });
  }

  /** Starts a section of a hero's story: "2_1_3" is section 3 of chapter 1 of hero 2. */
  loadBranchDramaRes(key: string, style: number, showMainRoom: boolean, hero: number): void {
    this.start(`branch_${key}`, { style, showMainRoom, info: 'jinruguoqu', hero });
  }

  loadCardDramaRes(dramaId: string, style: number, showMainRoom: boolean, ended: Ended): void {
    this.start(dramaId, { style, showMainRoom, info: 'card_story_start', ended });
  }

  /** Starts the story of a date. */
  loadFuyueDramaRes(dramaId: string, ended: Ended, style = 1, showMainRoom = false): void {
    this.start(dramaId, { style, showMainRoom, info: 'fuyue_story_start', ended });
  }

  private start(id: string, start: Start): void {
    const url = DramaQuery.Instance.GetDramaUrl(id);
    if (!url) return TipDialog.showTipDialogEx('jingqingqidai');
    this.m_sDrameID = id;
    EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
    const { hero = CommonParams.nMainPersonId, info } = start;
    this.open(hero, StringUtil.UtilText(info), () => clock.frameOnce(SEEN, this, () => this.loadDrama(id, url, start)));
  }

  /** Loads the file of a drama, then all files that it names, and starts it. */
  private loadDrama(id: string, url: string, start: Start): void {
    const fileCame = () => {
      if (!DramaQuery.Instance.GetDramaDatas(id)) return this.giveUp();
      const files = DramaQuery.Instance.GetDramaResData(id);
      this.loadFor(id, files, { progress: share => this.setValue(share), done: () => this.begin(id, [{ url }, ...files], start) });
    };
    this.loadFor(id, url, { fresh: true, done: fileCame });
  }

  /** Loads files for a drama. Nothing happens any more once the player has left, or another drama is being loaded. */
  private loadFor(id: string, files: string | readonly FileItem[], { done, progress, fresh }: LoadOptions): void {
    const isAwaited = () => this.displayed && this.m_sDrameID === id;
    if (!isAwaited()) return;
    this.load(files, {
      fresh,
      progress: share => isAwaited() && progress?.(share),
      done: () => isAwaited() && done?.(),
      late: () => isAwaited() && this.giveUp(),
      silence: PATIENCE,
      insist: true,
    });
  }

  private begin(id: string, files: readonly FileItem[], { style, showMainRoom, ended }: Start): void {
    const chapter = Chapter.Instance;
    chapter.removeSelf(); // closing an open drama releases its files, which the new one may share
    chapter.load(files); // registers the loaded files with the drama, which releases them at its end
    // Parses the figures now. If that happened when a hero appears, the story would stutter.
    for (const path of DramaQuery.Instance.GetSpineResList(id)) if (path.endsWith('.sk')) UIUtil.createTemplet(path);
    chapter.init(id, style, showMainRoom, ended);
    this.exitForm();
  }

  // Starting the game

  /** Loads files and the player's data from the server. Without a list `onDone` is called at once. */
  loadRes(list: readonly (string | FileItem)[] | undefined, onDone: () => void): void {
    this.open(CommonParams.nMainPersonId, '', () => clock.frameOnce(SEEN, this, this.loadResEx, list, onDone));
  }

  private loadResEx(list: readonly (string | FileItem)[] | undefined, onDone: () => void): void {
    if (!list) {
      onDone();
      return this.exitForm();
    }
    this.requsetUserData();
    this.lbl_info.text = StringUtil.UtilText('welcome_home');
    const done = () => {
      if (!this.displayed) return; // the login has expired meanwhile
      clock.frameLoop(CHECK, this, this.check, onDone);
      clock.once(WATCH, this, this.force, onDone);
    };
    loader.load(list, { progress: share => this.setValue(share), done, silence: PATIENCE });
  }

  private requsetUserData(): void {
    this.m_nRequestCount = 1;
    UserDataReload.loadRecord({ success: () => (this.m_nRequestCount = 0) });
    UserDataReload.loadFinishedGuides();
    NetDao.queryCardLevelExpAll({ showLoading: false, success: levels => (CardLevelConfig.card_up_grade_config = levels) });
  }

  private check(onDone: () => void): void {
    if (this.m_nRequestCount <= 0) this.startStory(onDone);
  }

  private force(onDone: () => void): void {
    LogUtil.error('强制进入游戏--');
    this.startStory(onDone);
  }

  private startStory(onDone: () => void): void {
    clock.clearAll(this);
    const finish = () => {
      onDone();
      this.exitForm();
    };
    TweentoManager.play(this, 'loading_finish', finish);
  }

  private giveUp(): void {
    TipDialog.showTipDialogEx('net_stable_no');
    this.exitForm();
    EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  }

  protected override clearData(): void {
    super.clearData();
    clock.clearAll(this);
    this.m_sDrameID = '';
  }
}
