import { ActiveId } from '../../core/ids/ActiveId';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { slideWipeUI } from '../ui/gesturesUI';

/** The dust is gone when the player has held the towel for this number of frames in total. */
const LONG = 100;
const PICTURE = 'res/chapter/yushi2.jpg';

/** Wiping off dust with a towel. The picture under the dust stays in the story's scene. */
export class SlideWipe extends slideWipeUI {
  protected override readonly hintDelay = 4000;
  private frames = 0;

  init({ callback, sceneBg }: SceneContext): void {
    this.begin(callback, { activeId: ActiveId.SLIDE_WIPE });
    const room = sceneBg.parent!;
    const bg = (room.child('bg') as Image | undefined) ?? Object.assign(new Image(), { name: 'bg', width: 1560, height: 720 });
    Object.assign(bg, { skin: PICTURE, alpha: 0 });
    room.addChildAt(bg, room.indexOf(sceneBg) + 1);
    Tween.to<Node>(bg, { alpha: 1 }, 1000, { replace: true });
    this.alphaMethod(this.towelLight);
    this.addevent('slideWipe');
    Object.assign(Action_prompt.Instance.showSlide(this.main, { x: 986, y: 233 }), { scaleX: -1 });
    this.enableDrag(this.towel, { area: [0, 0, 1560, 720], taken: () => this.take(), dropped: () => clock.clear(this, this.wipe) });
  }

  private take(): void {
    Action_prompt.Instance.closeLayer();
    this.hideLights(this.towelLight);
    Tween.to<Node>(this.smallTowel, { alpha: 0 }, 300);
    Tween.to<Node>(this.towel, { alpha: 1, width: 331, height: 393 }, 300);
    clock.frameLoop(1, this, this.wipe);
  }

  private wipe(): void {
    this.dust.alpha = 1 - ++this.frames / LONG;
    if (this.frames < LONG) return;
    this.disable(this.towel);
    clock.clear(this, this.wipe);
    this.continueStory();
    Tween.to<Node>(this.towel, { alpha: 0 }, 100, { replace: true, done: () => this.finish(0) });
  }
}

const folder = 'res/image/hudong';
export const rows: ActiveRows = {
  SLIDE_WIPE: {
    files: [PICTURE, `${folder}/dust.png`, `${folder}/smalltowel.png`, `${folder}/towel.png`, `${folder}/towelLight.png`],
    start: context => new SlideWipe().init(context),
  },
};
