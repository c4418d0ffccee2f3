import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { AlertRuleImageUI } from './ui/AlertRuleImageUI';

const FADE = 300;

/** The rules of a screen as a picture over the whole stage. */
export class AlertRuleImage extends AlertRuleImageUI {
  static get Instance(): AlertRuleImage {
    return (AlertRuleImage.mInstance ??= new AlertRuleImage());
  }
  private static mInstance?: AlertRuleImage;

  constructor() {
    super('AlertRuleImage');
  }

  init(formName: string): void {
    this.main.alpha = 0;
    stage.addChild(this);
    this.img_bg.skin = `res/image/rule_resource/${formName}.jpg`;
    Tween.to(this.main, { alpha: 1 }, FADE, { replace: true });
  }

  closeHandler(): void {
    Tween.to(this.main, { alpha: 0 }, FADE, { replace: true, done: () => this.removeSelf() });
  }

  protected override btnBackHandle(): void {
    this.closeHandler();
  }

  protected override clearData(): void {
    super.clearData();
    Tween.clearAll(this.main);
  }
}
