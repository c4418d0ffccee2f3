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
import { loader, type FileItem } from '../../engine/Loader';
import type { UserInfoDTO } from '../../net/answers/info';
import { NetDao } from '../../net/NetDao';
import { Chapter } from '../Chapter';

/** So long nothing has come: she need not wait here for better times. */
const PATIENCE = 15_000;
/** Frames in which the cat runs before anything heavy comes. */
const SEEN = 20;
/** Frames between two looks whether the player's record has come, and the milliseconds after which the game begins without it. */
const CHECK = 120;
const WATCH = 8000;

interface Start {
  /** How the dialogue looks: 1 night, 2 paper. */
  style: number;
  /** Afterwards she wants to be in her room. */
  showMainRoom: boolean;
  /** The key of what she reads meanwhile. */
  info: string;
  hero?: number;
  ended?: Ended;
}

/** Brings a drama with everything that its steps name, and begins it. */
export class LoadDrama extends LoadingScreen {
  static get Instance(): LoadDrama {
    return (LoadDrama.mInstance ??= new LoadDrama());
  }
  private static mInstance?: LoadDrama;

  /** Which drama is on its way. */
  private m_sDrameID = '';
  /** 1 while the player's record is asked for. */
  private m_nRequestCount = 0;

  constructor() {
    super('LoadDrama');
    undisturbed(this, { story: () => this.m_sDrameID });
  }

  /** A section of the main story. */
  loadDramaRes(plotId: string, style: number, showMainRoom: boolean): void {
    this.start(plotId, { style, showMainRoom, info: 'story_start' });
  }

  /** A section of a hero's branch: "2_1_3" is section 3 of chapter 1 of hero 2. */
  loadBranchDramaRes(key: string, style: number, showMainRoom: boolean, hero: number): void {
    this.start(`branch_${key}`, { style, showMainRoom, info: 'jinruguoqu', hero });
  }

  loadCardDramaRes(dramaId: string, style: number, showMainRoom: boolean, ended: Ended): void {
    this.start(dramaId, { style, showMainRoom, info: 'card_story_start', ended });
  }

  /** What happened on a date. */
  loadFuyueDramaRes(dramaId: string, ended: Ended, style = 1, showMainRoom = false): void {
    this.start(dramaId, { style, showMainRoom, info: 'fuyue_story_start', ended });
  }

  private start(id: string, { style, showMainRoom, info, hero = CommonParams.nMainPersonId, ended }: Start): void {
    const url = DramaQuery.Instance.GetDramaUrl(id);
    if (!url) return TipDialog.showTipDialogEx('jingqingqidai');
    this.m_sDrameID = id;
    EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
    const ifAwaited = (act: () => void) => () => {
      if (this.displayed && this.m_sDrameID === id) act();
    };
    const late = ifAwaited(() => this.giveUp());
    const begin = (files: readonly FileItem[]) => {
      const chapter = Chapter.Instance;
      chapter.removeSelf(); // a drama that is still open takes its files along, and those of this one may be the same
      chapter.load([{ url }, ...files]); // they are all here, and from now on they are its own
      // Behind the loading screen; or the story would halt for a moment when he comes in.
      for (const path of DramaQuery.Instance.GetSpineResList(id)) if (path.endsWith('.sk')) UIUtil.createTemplet(path);
      chapter.init(id, style, showMainRoom, ended);
      this.exitForm();
    };
    const fileCame = ifAwaited(() => {
      if (!DramaQuery.Instance.GetDramaDatas(id)) return this.giveUp();
      const files = DramaQuery.Instance.GetDramaResData(id);
      const progress = (share: number) => ifAwaited(() => this.setValue(share))();
      this.load(files, { progress, done: ifAwaited(() => begin(files)), patience: PATIENCE, late });
    });
    const load = ifAwaited(() => this.load(url, { fresh: true, done: fileCame, patience: PATIENCE, late }));
    this.open(hero, StringUtil.UtilText(info), () => clock.frameOnce(SEEN, this, load));
  }

  // The game itself

  /** Brings files and asks the server anew for what it knows of her. Without a list there is nothing to wait for. */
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
      clock.frameLoop(CHECK, this, this.check, onDone);
      clock.once(WATCH, this, this.force, onDone);
    };
    loader.load(list, { progress: share => this.setValue(share), done, patience: PATIENCE });
  }

  private requsetUserData(): void {
    this.m_nRequestCount = 1;
    const recordCame = (record: UserInfoDTO) => {
      CommonParams.setUserInfo(record);
      CommonParams.nMainPersonId = record.selectPersonId ?? -1;
      this.m_nRequestCount = 0;
    };
    NetDao.queryUserInfo({ success: recordCame });
    NetDao.help_queryUserHelpRecordAll({ success: ids => (CommonParams.Help_finish_list = ids.split(',').filter(Boolean)) });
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
