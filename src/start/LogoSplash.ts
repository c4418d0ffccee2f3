import { Image } from '../engine/Image';
import { Label } from '../engine/Label';
import { loader } from '../engine/Loader';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';
import { everywhere } from '../engine/Pins';

/** The atlas with the logo and the picture of the health advice. */
export const LOGO = 'res/ani/healthAdvice.atlas';
const FONTS = ['fonts/sy.ttf', 'fonts/att.ttf'];

/** The first picture: the logo drops onto a white stage, stays until the next screens can be shown, and fades out. */
export class LogoSplash {
  private readonly ground = new Label();
  private readonly logo = new Image('healthAdvice/logo1.png');

  /** A promise for the code of the next screens. */
  private code: unknown = undefined;

  /** `onShown` is called when the logo appears, and the splash stays until its promise is resolved. `onEnd` is called at the end. */
  constructor(
    private readonly onShown: () => unknown,
    private readonly onEnd: () => void,
  ) {
    loader.load(LOGO, { insist: true, done: () => this.showLogo() });
  }

  private showLogo(): void {
    const { ground, logo } = this;
    Object.assign(ground, { name: 'lbl_bg', bgColor: '#ffffff', ...everywhere });
    Object.assign(logo, { pivotX: 365, pivotY: 102, centerX: 0, y: -300, alpha: 0 });
    stage.addChild(ground);
    stage.addChild(logo);
    this.code = this.onShown();
    loader.load(FONTS);
    Tween.to(logo, { y: Math.floor(stage.height / 2), alpha: 1 }, 2000, { ease: 'elasticInOut', done: () => this.hideLogoInfo() });
  }

  /** Fades the logo out once the fonts and the code of the next screens are loaded. */
  private hideLogoInfo(): void {
    const fadeOut = () => Tween.to(this.logo, { alpha: 0 }, 2000, { ease: 'linearOut', done: () => this.destory() });
    const done = () => void Promise.resolve(this.code).then(fadeOut, () => {}); // a failed download has been reported already
    loader.load(FONTS, { insist: true, done });
  }

  private destory(): void {
    this.logo.destroy();
    this.ground.destroy();
    this.onEnd();
  }
}
