import { UserPlotData } from '../../common/plot/UserPlotData';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { jianliUI } from '../ui/jianliUI';

/** For each file, the id under which the server stores the choice. The story's next branch has the same name. */
const keys = ['30010010010010011', '30010010010010012', '30010010010010013'];
const WIDTH = 388;

/** Three personal files to leaf through. The player contacts one of the three people. */
export class LookJianLi extends jianliUI {
  private count = 0;

  init(callback: SceneContext['callback']): void {
    this.begin(callback);
    this.alphaMethod(this.rightLight);
    // The buttons work only when the player can see them.
    clock.once(500, this, () => {
      stage.pointers.taps.awaitPause(this);
      this.rightBotton.on('click', this, this.turn);
      this.lianxi.on('click', this, this.contact);
    });
  }

  private turn(): void {
    SoundManager.playSound('fanshu');
    this.hideLights(this.rightLight);
    this.count = (this.count + 1) % keys.length;
    Tween.to(this.jianliList.scrollBar, { value: this.count * WIDTH }, 300, { ease: 'quadOut', replace: true });
  }

  private contact(): void {
    this.lianxi.offAll();
    this.rightBotton.offAll();
    UserPlotData.addGoodFeel(keys[this.count]!);
    this.finish(800, keys[this.count]);
  }
}

export const rows: ActiveRows = {
  JIANLI: { files: 'res/ani/activeUI/jianli.atlas', sounds: ['fanshu'], start: ({ callback }) => new LookJianLi().init(callback) },
};
