import { CommonParams } from '../../core/CommonParams';
import { ActiveId } from '../../core/ids/ActiveId';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { RandomUtil } from '../../core/util/RandomUtil';
import type { Channel } from '../../engine/Channel';
import { clock } from '../../engine/Clock';
import type { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { Action_prompt } from '../aids/Action_prompt';
import { moveInTurn } from '../aids/moveInTurn';
import { Strokes } from '../aids/Strokes';
import { rollDiceUI } from '../ui/rollDiceUI';

/** The player's cup opens after `SHAKES` shakes. Only movements longer than `FAR` count as shakes. */
const FAR = 200;
const SHAKES = 6;
/** Milliseconds in which the table and the opponent's cup appear. */
const FADE_IN = 300;
/** Milliseconds for which the rattling goes on when the cup stands still. */
const REST = 150;
/** Frames in which the rattling fades in or out. */
const FADE = 40;

/** A game of dice: the opponent's cup shakes by itself, then the player shakes the other cup. The higher number wins. The player wins a draw. */
export class RollDice extends rollDiceUI {
  private readonly shakes = new Strokes(this.box_right, FAR);
  private m_nComputerNum = 0;
  private m_soundle: Channel | undefined = undefined;
  /** Volume of the rattling at its loudest. */
  private loudest = 0;
  private m_bPlaySound = false;

  init(callback: SceneContext['callback']): void {
    this.begin(callback, { activeId: ActiveId.SHAKE_DICE, fade: FADE_IN });
    this.box_left.visible = true;
    clock.once(FADE_IN, this, this.roll);
  }

  /** Shakes the opponent's cup. */
  private roll(): void {
    this.startRattle();
    const bounce = [270, 360, 450, 360].map(y => ({ y }));
    moveInTurn(this.box_left, [...bounce, ...bounce], 300, () => this.showComputerResult());
  }

  private showComputerResult(): void {
    this.rattle(false);
    this.m_nComputerNum = throwDie();
    const { img_l_box_close: cup, img_l_box_open: open, img_l_dice: die, box_left } = this;
    const aside = (): void => void Tween.to<Node>(box_left, { x: 358 }, 500, { done: () => this.showPlayDice() });
    this.uncover([cup, open, die], this.m_nComputerNum, aside);
  }

  private showPlayDice(): void {
    const { box_right } = this;
    this.addevent('RollDice');
    Object.assign(box_right, { visible: true, alpha: 0 });
    Tween.to<Node>(box_right, { alpha: 1 }, 400);
    if (!CommonParams.count) Action_prompt.Instance.showSlide(this.box_prompt);
    const taken = (): void => {
      Action_prompt.Instance.closeLayer();
      this.shakes.begin();
    };
    this.enableDrag(box_right, { area: [50, 80, 1310, 570], taken, moved: () => this.shake(), dropped: () => this.rattle(false) });
  }

  private shake(): void {
    this.rattle(true);
    clock.once(REST, this, this.rattle, false);
    this.shakes.move();
    if (this.shakes.m_nRollCount < SHAKES) return;
    this.disable(this.box_right);
    this.showPlayResult();
  }

  private showPlayResult(): void {
    const number = throwDie();
    const mine = number === this.m_nComputerNum ? number + 1 : number;
    const { img_r_box_close: cup, img_r_box_open: open, img_r_dice: die, box_right } = this;
    const end = (): void => this.finish(500, this.m_nComputerNum < mine ? 1 : 0);
    const aside = (): void => void Tween.to<Node>(box_right, { x: 913, y: 360 }, 500, { done: () => clock.once(1500, this, end) });
    this.uncover([cup, open, die], mine, aside);
  }

  private uncover([cup, open, die]: readonly [Image, Image, Image], number: number, done: () => void): void {
    die.skin = ImageQuery.QueryImage(`dice_${number}`);
    this.crossFade(cup, open, 500);
    die.visible = true;
    Tween.to<Node>(die, { alpha: 1 }, 500, { delay: 500, done });
  }

  private startRattle(): void {
    this.m_soundle = SoundManager.playSound('zhishaizi', { loops: 0 });
    if (!this.m_soundle) return;
    this.loudest = this.m_soundle.volume;
    this.m_soundle.volume = 0;
    this.rattle(true);
  }

  private rattle(isLoud: boolean): void {
    if (this.m_bPlaySound === isLoud) return;
    this.m_bPlaySound = isLoud;
    clock.frameLoop(1, this, this.fadeRattle);
  }

  private fadeRattle(): void {
    const { m_soundle: sound, loudest, m_bPlaySound: isLoud } = this;
    if (!sound) return;
    sound.volume = Math.min(loudest, Math.max(0, sound.volume + (isLoud ? loudest : -loudest) / FADE));
    if (sound.volume === (isLoud ? loudest : 0)) clock.clear(this, this.fadeRattle);
  }

  protected override clearData(): void {
    this.m_soundle?.stop();
    super.clearData();
  }
}

/** Returns a number from 1 to 5. A 6 only shows when both throw a 5, because the player, who wins a draw, then gets one point more. */
const throwDie = (): number => RandomUtil.limitFloorInt(1, 6);

export const rows: ActiveRows = {
  SHAKE_DICE: {
    files: 'res/ani/activeUI/dice.atlas',
    start: ({ callback }) =>
      new RollDice().init(result => {
        CommonParams.Chapter_hd_once_result = Number(result ?? 0);
        CommonParams.count += CommonParams.Chapter_hd_once_result;
        callback();
      }),
  },
};
