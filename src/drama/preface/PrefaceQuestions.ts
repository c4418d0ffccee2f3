import { CommonParams } from '../../core/CommonParams';
import { isOn } from '../../core/dramas/DramaItem';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { StringUtil } from '../../core/tables/StringUtil';
import { LogUtil } from '../../core/util/LogUtil';
import { nativeBridge } from '../../engine/NativeBridge';
import { nativeClass } from '../../net/AppConfig';
import { NewNameUI } from '../../windows/NewNameUI';
import { Set_name } from '../../windows/Set_name';
import { answersOf } from '../choices/answers';
import { ChoiceDialog } from '../choices/ChoiceDialog';
import { Choices } from '../choices/Choices';
import { isNameless } from '../names';
import type { PrefaceChapter } from './PrefaceChapter';
import { PrefaceKind, type PrefaceItem } from './PrefaceItem';

/** The scripts in which an answer leads to a branch. In other scripts the story goes on behind the question. */
const hasBranches = (mode: string): boolean => /^(?:19|2[0-7]|3[0-8])$/.test(mode);

/** The questions of the prologue: where to go, what to take along, and the names of the heroine and the cat. */
export class PrefaceQuestions extends Choices {
  declare protected readonly chapter: PrefaceChapter;

  override begin(): void {}

  override ask(item: PrefaceItem): void {
    const { chapter } = this;
    switch (item.isChoiceDialog) {
      case PrefaceKind.FILE:
        return this.showChoicePopWindow(item);
      case PrefaceKind.BRANCH:
        return this.showChoice(item);
      case PrefaceKind.EXIT:
        return this.showExitLsjChoice(item);
      case PrefaceKind.NAME_CAT:
        return this.showNewCatNameWindow();
      case PrefaceKind.NAME_PLAYER:
        return this.showNewNameWindow();
      case PrefaceKind.MEMORY:
        return chapter.actions.showMemory(() => chapter.passStep());
      default:
        LogUtil.error(`${chapter.dramaIndex}: nobody knows this kind of question, so it is passed`, item);
        chapter.roles.clearRoleImg(true);
        chapter.passStep();
    }
  }

  // Choices

  /** The number of the script: "23" for "preface_drama_23". */
  private get mode(): string {
    return this.chapter.dramaIndex.replace('preface_drama_', '');
  }

  private showChoicePopWindow(item: PrefaceItem): void {
    const { chapter, mode } = this;
    if (mode === '23') ChoiceDialog.Instance.siftChoice(item.siftChoice ?? 0);
    this.put(item, mode === '23' ? mode : '', key => chapter.playFile(key));
    chapter.roles.clearRoleImg(true);
  }

  private showChoice(item: PrefaceItem): void {
    const { chapter, mode } = this;
    this.put(item, mode, key => (hasBranches(mode) ? chapter.playFile(chapter.dramaIndex, key) : chapter.passStep()));
    if (isOn(item.lookFor)) ChoiceDialog.Instance.setLookFor();
    ChoiceDialog.Instance.showCuntDown(isOn(item.showCuntDown));
    chapter.roles.clearRoleImg(true);
  }

  /** The question at the door. An answer without a key returns to the room. */
  private showExitLsjChoice(item: PrefaceItem): void {
    const { actions, hub } = this.chapter;
    this.put(item, '', key => (key ? actions.openDoor() : hub.stay()));
  }

  private put(item: PrefaceItem, mode: string, answered: (key: string) => void): void {
    const { chapter } = this;
    if (!answersOf(item.choiceTab).length) {
      LogUtil.error(`${chapter.dramaIndex}: a question without answers is passed`, item);
      return chapter.passStep();
    }
    const release = chapter.locks.take('anim');
    EventManager.offAll(EventName.CHOICE_CHANGE);
    EventManager.on(EventName.CHOICE_CHANGE, this, (key: string | number) => {
      EventManager.offAll(EventName.CHOICE_CHANGE);
      if (release()) answered(`${key}`);
    });
    ChoiceDialog.Instance.showChoicDialog(item.choiceTab, { mode });
  }

  override clear(): void {
    EventManager.offAll(EventName.CHOICE_CHANGE);
    super.clear();
  }

  // Names

  /** Asks for the cat's name. A tap beside the box keeps the default name. */
  private showNewCatNameWindow(): void {
    const { chapter } = this;
    if (chapter.names.catName !== StringUtil.UtilText('lanka')) return chapter.passStep();
    NewNameUI.Instance.showNameBox(StringUtil.UtilText('cat_name'), () => chapter.goPast(), 'pet');
  }

  private showNewNameWindow(): void {
    const { chapter } = this;
    if (!isNameless()) return chapter.passStep();
    Set_name.Instance.showName(() => {
      tellPhone();
      chapter.goPast();
    });
  }
}

/** Reports the new player to the phone's statistics. */
function tellPhone(): void {
  if (nativeBridge.platform === 'other') return;
  const { userId, firstName, lastName, mentalLevel, createdAt } = CommonParams.userInfo;
  const about = [`${userId}`, firstName + lastName, `${mentalLevel}`, `${Date.parse(createdAt)}`];
  nativeClass('app')?.call('doCollectInfo', 'createRole', ...about);
}
