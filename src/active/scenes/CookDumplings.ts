import { CommonParams } from '../../core/CommonParams';
import { ActiveHelpId } from '../../core/ids/ActiveHelpId';
import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import { clock } from '../../engine/Clock';
import type { Label } from '../../engine/Label';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { offerHelp } from '../aids/ActiveHelpManager';
import { cookDumplingsUI } from '../ui/cookDumplingsUI';

/** The recipe: for each of the five choices, the position of the right offer from the top, 1 to 3. */
const m_resultOperation = [1, 2, 1, 1, 3];

/** Distance between the open and the closed lid. After `HALF` of it, the dragged lid slides on by itself. */
const WAY = 505;
const HALF = 250;
/** Position of the pot in the coordinates of the plates' and the cups' box. A plate or cup is used at a distance below `near`. */
const POT = { plate: { x: 328, y: -213, near: 230 }, cup: { x: 321, y: -212, near: 200 } } as const;

/** The player cooks dumplings and makes five choices. The scene accepts wrong choices too, but then the dumplings fail. */
export class CookDumplings extends cookDumplingsUI {
  protected override readonly hintsAbove = true;
  /** Number of finished steps. While this number is even, the player has to close the lid; while it is odd, to open it. */
  private flag = 0;
  private readonly m_operationArr: number[] = [];

  protected override repeatsHint(): boolean {
    return false;
  }

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.COOK });
    this.enableDrag(this.guogai, { area: [0, 0, WAY, 0], taken: () => this.hideLights(this.guogaiLight), moved: () => this.slideLid() });
    this.alphaMethod(this.guogaiLight);
    this.addevent('CookDumplings1');
    Action_prompt.Instance.showLinePrompt(this.box_prompt_1);
    offerHelp(this.btn_help, ActiveHelpId.COOK);
    this.offerTimes(this.time_box_1, [this.box_1_time1, this.box_1_time2, this.box_1_time3]);
    this.offerTimes(this.time_box_2, [this.box_2_time1, this.box_2_time2, this.box_2_time3]);
    this.offerTimes(this.time_box_3, [this.box_3_time1, this.box_3_time2, this.box_3_time3]);
    this.offerThings(this.dumpling_box_1, [this.box_1_dumpling1, this.box_1_dumpling2, this.box_1_dumpling3], this.plateLights, POT.plate);
    this.offerThings(this.dumpling_box_2, [this.box_2_dumpling1, this.box_2_dumpling2, this.box_2_dumpling3], this.cupLights, POT.cup);
  }

  private get plateLights(): readonly Node[] {
    return [this.grow_dumpling_1, this.grow_dumpling_2, this.grow_dumpling_3];
  }
  private get cupLights(): readonly Node[] {
    return [this.grow_cup_1, this.grow_cup_2, this.grow_cup_3];
  }

  // The lid

  private slideLid(): void {
    const { guogai, flag } = this;
    const closes = flag % 2 === 0;
    if (closes ? guogai.x <= HALF : guogai.x >= HALF) return;
    this.disable(guogai);
    Action_prompt.Instance.closeLayer();
    Tween.to<Node>(guogai, { x: closes ? WAY : 0 }, 500, { done: () => (closes ? this.closed() : this.opened()) });
  }

  private closed(): void {
    boil('gaizizhu');
    if (this.flag === 0) {
      this.addevent('CookDumplings2');
      this.alphaMethod(this.grow_time_1, this.grow_time_2, this.grow_time_3);
    }
    this.offer([this.time_box_1, this.time_box_2, this.time_box_3][this.flag / 2]!);
  }

  private opened(): void {
    boil('kaigaizhu');
    if (this.flag === 1) {
      this.addevent('CookDumplings4');
      this.alphaMethod(...this.plateLights);
      this.offer(this.dumpling_box_1);
    } else {
      this.alphaMethod(...this.cupLights);
      this.offer(this.dumpling_box_2);
    }
  }

  /** Begins the next step, in which the lid is moved again. */
  private goOn(): void {
    this.flag++;
    this.guogai.mouseEnabled = true;
    this.alphaMethod(this.guogaiLight);
  }

  // Choices

  private offer(box: Node): void {
    box.visible = true;
    Tween.to(box, { alpha: 1 }, 1000);
  }

  /** Records the choice that the player has made in a box, and hides the box. */
  private choose(box: Node, choice: number, then: () => void): void {
    box.mouseEnabled = false;
    this.m_operationArr.push(choice);
    const done = (): void => {
      box.visible = false;
      then();
    };
    Tween.to(box, { alpha: 0 }, this.flag === 4 ? 0 : 1000, { replace: true, done });
  }

  private offerTimes(box: Node, times: readonly Label[]): void {
    const tapped = (time: Label, choice: number): void => {
      SoundManager.playSound('didi');
      this.choose(box, choice, () => this.countDown(Number.parseInt(time.text, 10)));
    };
    times.forEach((time, i) => time.on('click', this, tapped, time, i + 1));
  }

  /** Lets the player drag plates or cups to the pot. The light behind a thing goes out when the player moves the thing away from it. */
  private offerThings(box: Node, things: readonly Node[], lights: readonly Node[], pot: (typeof POT)['plate' | 'cup']): void {
    things.forEach((thing, i) => {
      const moved = (): void => {
        if (Math.hypot(thing.x - pot.x, thing.y - pot.y) >= pot.near) return;
        this.disable(thing);
        if (pot === POT.plate) this.crossFade(this.guo, this.guo2);
        this.choose(box, i + 1, () => this.goOn());
      };
      this.enableDrag(thing, { area: [-211, -488, 1260, 518], taken: () => this.hideLights(lights[i]!), moved });
    });
  }

  /** Shows the cooking time running down. A minute takes a tenth of a second. */
  private countDown(minutes: number): void {
    this.cutDown.text = minutes ? `${minutes}:00` : '';
    if (minutes) return clock.once(100, this, this.countDown, minutes - 1);
    if (this.flag === 4) return this.serve();
    this.goOn();
    if (this.flag !== 1) return;
    this.addevent('CookDumplings3');
    Action_prompt.Instance.showLinePrompt(this.box_prompt_2);
  }

  private serve(): void {
    SoundManager.stopSound('gaizizhu');
    clock.once(1500, this, () => {
      CommonParams.Chapter_hd_once_result = this.m_operationArr.join() === m_resultOperation.join() ? 1 : 0;
      this.finish(800);
    });
  }

  protected override clearData(): void {
    for (const id of ['gaizizhu', 'kaigaizhu']) SoundManager.stopSound(id);
    super.clearData();
  }
}

/** Plays the sound of boiling water for the closed or the open pot. */
function boil(id: 'gaizizhu' | 'kaigaizhu'): void {
  SoundManager.stopSound(id === 'gaizizhu' ? 'kaigaizhu' : 'gaizizhu');
  SoundManager.playSound(id, { loops: 0 });
}

export const rows: ActiveRows = {
  COOK: {
    files: 'res/ani/activeUI/cook.atlas',
    sounds: ['gaizizhu', 'kaigaizhu', 'didi'],
    start: ({ callback }) => new CookDumplings().init(callback),
  },
};
