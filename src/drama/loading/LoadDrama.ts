import { LoadingScreen } from '../../common/LoadingScreen';
import { CommonParams } from '../../core/CommonParams';
import { DramaQuery } from '../../core/dramas/DramaQuery';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { FormEffect } from '../../core/screens/FormEffect';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { undisturbed } from '../../core/undisturbed';
import { clock } from '../../engine/Clock';
import { loader } from '../../engine/Loader';
import { Chapter } from '../Chapter';

/** So long nothing has come: she need not wait here for better times. */
const PATIENCE = 15_000;

interface Start {
  /** How the dialogue looks: 1 night, 2 paper. */
  style: number;
  /** Afterwards she wants to be in her room. */
  showMainRoom: boolean;
  /** The key of what she reads meanwhile. */
  info: string;
  hero?: number;
}

/** Brings a drama with everything that its steps name, and begins it. */
export class LoadDrama extends LoadingScreen {
  static get Instance(): LoadDrama {
    return (LoadDrama.mInstance ??= new LoadDrama());
  }
  private static mInstance?: LoadDrama;

  /** Which drama is on its way. */
  private m_sDrameID = '';

  constructor() {
    super('LoadDrama');
    undisturbed(this, { story: true });
  }

  /** A section of the main story. */
  loadDramaRes(plotId: string, style: number, showMainRoom: boolean): void {
    this.start(plotId, { style, showMainRoom, info: 'story_start' });
  }

  /** A section of a hero's branch: "2_1_3" is section 3 of chapter 1 of hero 2. */
  loadBranchDramaRes(key: string, style: number, showMainRoom: boolean, hero: number): void {
    this.start(`branch_${key}`, { style, showMainRoom, info: 'jinruguoqu', hero });
  }

  loadCardDramaRes(dramaId: string, style: number, showMainRoom = false): void {
    this.start(dramaId, { style, showMainRoom, info: 'card_story_start' });
  }

  /** What happened on a date. */
  loadFuyueDramaRes(dramaId: string, style = 1, showMainRoom = false): void {
    this.start(dramaId, { style, showMainRoom, info: 'fuyue_story_start' });
  }

  private start(id: string, { style, showMainRoom, info, hero = CommonParams.nMainPersonId }: Start): void {
    const url = DramaQuery.Instance.GetDramaUrl(id);
    if (!url) return TipDialog.showTipDialogEx('jingqingqidai');
    this.m_sDrameID = id;
    EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
    const ifAwaited = (act: () => void) => () => {
      if (this.displayed && this.m_sDrameID === id) act();
    };
    const late = ifAwaited(() => this.giveUp());
    const begin = ifAwaited(() => {
      Chapter.Instance.init(id, style, showMainRoom);
      this.exitForm();
    });
    const fileCame = ifAwaited(() => {
      if (!DramaQuery.Instance.GetDramaDatas(id)) return this.giveUp();
      const progress = (share: number) => ifAwaited(() => this.setValue(share))();
      loader.load(DramaQuery.Instance.GetDramaResData(id), { group: 'Chapter', progress, done: begin, patience: PATIENCE, late });
    });
    const catRuns = ifAwaited(() => loader.load(url, { group: 'Chapter', fresh: true, done: fileCame, patience: PATIENCE, late }));
    this.open(hero, StringUtil.UtilText(info), catRuns);
  }

  private giveUp(): void {
    TipDialog.showTipDialogEx('net_stable_no');
    loader.clearResByGroup('Chapter');
    this.exitForm();
  }

  private exitForm(): void {
    FormEffect.exitForm(this, () => this.removeSelf());
  }

  protected override clearData(): void {
    super.clearData();
    clock.clearAll(this);
    this.m_sDrameID = '';
  }
}
