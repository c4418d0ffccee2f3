import { Image } from '../engine/Image';
import { Label } from '../engine/Label';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/Pins';

/** The atlas of the logo and of the health advice. */
export const LOGO = 'res/ani/healthAdvice.atlas';
const FONTS = ['fonts/sy.ttf', 'fonts/att.ttf'];

/** The logo drops onto a white stage, waits for what the next screens need and fades away. */
export class LogoSplash {
  private readonly ground = new Label();
  private readonly logo = new Image('healthAdvice/logo1.png');

  private rest: unknown = undefined;

  /** `shown` runs when the stage has something to show, and the splash stays until its answer has come. `over` runs when it is gone. */
  constructor(
    private readonly shown: () => unknown,
    private readonly over: () => void,
  ) {
    loader.load(LOGO, { insist: true, done: () => this.showLogo() });
  }

  private showLogo(): void {
    const { ground, logo } = this;
    Object.assign(ground, { name: 'lbl_bg', bgColor: '#ffffff', ...everywhere });
    Object.assign(logo, { pivotX: 365, pivotY: 102, centerX: 0, y: -300, alpha: 0 });
    stage.addChild(ground);
    stage.addChild(logo);
    this.rest = this.shown();
    loader.load(FONTS); // while the logo drops
    Tween.to(logo, { y: Math.floor(stage.height / 2), alpha: 1 }, 2000, { ease: 'elasticInOut', done: () => this.hideLogoInfo() });
  }

  /** The screens behind the splash are laid out with these fonts, so it stays until they are there. */
  private hideLogoInfo(): void {
    const leave = () => Tween.to(this.logo, { alpha: 0 }, 2000, { ease: 'linearOut', done: () => this.destory() });
    const done = () => void Promise.resolve(this.rest).then(leave, () => {}); // who has answered knows what failed
    loader.load(FONTS, { insist: true, done });
  }

  private destory(): void {
    this.logo.destroy();
    this.ground.destroy();
    this.over();
  }
}
