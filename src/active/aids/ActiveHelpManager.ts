import type { ActiveHelpId } from '../../core/ids/ActiveHelpId';
import { FormEffect } from '../../core/screens/FormEffect';
import { UIUtil } from '../../core/screens/UIUtil';
import type { Node } from '../../engine/Node';
import { queryAchievement } from '../../net/queryAchievement';
import { activeHelpManagerUI } from '../ui/activeHelpManagerUI';

/** A picture that explains how to play a scene. */
export class ActiveHelpManager extends activeHelpManagerUI {
  static get Instance(): ActiveHelpManager {
    return (ActiveHelpManager.mInstance ??= new ActiveHelpManager());
  }
  private static mInstance?: ActiveHelpManager;

  constructor() {
    super('ActiveHelpManager');
    this.img_help_bg.on('click', this, this.leave);
  }

  init(helpId: ActiveHelpId): void {
    this.img_help.skin = `active_new/activeHelp/${helpId}.png`;
    this.main.visible = true;
    UIUtil.StageAddChild(this);
    FormEffect.enterForm(this.main);
  }

  private leave(): void {
    const done = (): void => {
      this.main.visible = false;
      this.removeSelf();
    };
    FormEffect.exitForm(this.main, done);
  }

  protected override clearData(): void {
    super.clearData();
    FormEffect.halt(this.main);
    this.img_help.skin = '';
  }
}

/** Lets a button open the help picture of a scene. The button shows only if the player has played the scene before. */
export function offerHelp(button: Node, helpId: ActiveHelpId): void {
  button.on('click', button, () => ActiveHelpManager.Instance.init(helpId));
  queryAchievement(helpId, isPlayed => {
    if (!button.destroyed) button.visible = isPlayed;
  });
}
