import { CommonParams } from '../core/CommonParams';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import { loader, type FileItem } from '../engine/Loader';
import { LoadingScreen } from './LoadingScreen';

/** Milliseconds without a new file after which loading is given up. */
const PATIENCE = 15_000;

/** The loading screen that shows before a large screen, until the files of the large screen are loaded. */
export class LoadResource extends LoadingScreen {
  static get Instance(): LoadResource {
    return (LoadResource.mInstance ??= new LoadResource());
  }
  private static mInstance?: LoadResource;

  /** Opens the screen whose files are loading. */
  private m_callBack: (() => void) | undefined = undefined;

  constructor() {
    super('LoadResource');
  }

  /** `group` is the loader's group for the files. `givenUp` runs in place of `onDone` when the files can't be loaded. */
  init(list: readonly (string | FileItem)[] | undefined, infoText: string, onDone: () => void, group = '', givenUp?: () => void): void {
    const callBack = () => onDone(); // a new function each time, to tell this list from an earlier one with the same `onDone`
    this.m_callBack = callBack;
    this.open(CommonParams.nMainPersonId, infoText, () => {
      if (this.m_callBack === callBack) clock.frameOnce(10, this, this.starLoad, list, group, givenUp);
    });
  }

  protected override clearData(): void {
    super.clearData();
    this.m_callBack = undefined;
    clock.clearAll(this);
  }

  private starLoad(list: readonly (string | FileItem)[] | undefined, group: string, givenUp: (() => void) | undefined): void {
    const { m_callBack: callBack } = this;
    if (!list) return this.exitForm();
    if (!list.length) {
      this.removeSelf();
      return callBack?.();
    }
    const ifCurrent = (act: () => void) => this.m_callBack === callBack && act();
    const progress = (share: number) => ifCurrent(() => this.setValue(share));
    const done = () => ifCurrent(() => clock.once(500, this, this.finish));
    const late = () =>
      ifCurrent(() => {
        this.giveUp();
        givenUp?.();
      });
    loader.load(list, { group, progress, done, late, silence: PATIENCE, insist: true });
  }

  private giveUp(): void {
    TipDialog.showTipDialogEx('net_stable_no');
    this.exitForm();
  }

  private finish(): void {
    const { m_callBack: callBack } = this;
    callBack?.();
    if (this.m_callBack === callBack) this.exitForm(); // otherwise the next screen has begun to load files itself
  }
}
