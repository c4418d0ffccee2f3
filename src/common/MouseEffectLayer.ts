import { middle } from '../engine/Pins';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { FormID } from '../core/ids/FormID';
import { LayerOrder } from '../core/ids/LayerOrder';
import { RandomUtil } from '../core/util/RandomUtil';
import { SoundManager } from '../core/sound/SoundManager';
import { clock } from '../engine/Clock';
import { distance } from '../engine/geometry';
import { Image } from '../engine/Image';
import { Box, type Point } from '../engine/Node';
import { TAP_TOLERANCE, type Touch } from '../engine/Pointers';
import { Pool } from '../engine/Pool';
import { stage } from '../engine/Stage';
import { Tween } from '../engine/Tween';

/** Taps make no sound on these screens, which play voices or stories. */
const STORIES = [FormID.CHAPTER, FormID.DREAMLAND_POLT, FormID.CARDOPERATIONVOICE, FormID.PREFACE_CHAPTER];

/** The name of the pool of sparks. */
const SPARKS = 'mouse_img';

const centred = (skin: string): Image => Object.assign(new Image(skin), middle);

/** Effects of touches on the whole stage: sparks along a drag and a ripple at a tap. The layer takes no touches itself. */
export class MouseEffectLayer extends Box {
  static get Instance(): MouseEffectLayer {
    return (MouseEffectLayer.mInstance ??= new MouseEffectLayer());
  }
  private static mInstance?: MouseEffectLayer;

  private readonly m_pointImg = this.addChild(centred('res/mouse_click.png'));
  private readonly m_lightImg = this.addChild(centred('res/mouse_click_light.png'));
  private readonly m_mouseBox = this.addChild(new Box());
  private pressedAt: Point = { x: 0, y: 0 };
  /** The current position of a drag; undefined for a tap. */
  private dragPosition: Point | undefined = undefined;
  /** Whether `removeAll` was called during the current tap, which then shows no ripple. */
  private isRemove = false;

  constructor() {
    super();
    this.name = 'MouseEffectLayer';
    this.zOrder = LayerOrder.MOUSE_EFFECT;
    this.mouseEnabled = false;
    this.m_pointImg.visible = this.m_lightImg.visible = false;
  }

  init(): void {
    if (!this.displayed) stage.addChild(this);
  }

  /** Removes all effects. Call it before the game's clock stops, or the effects would freeze on the screen. */
  removeAll(): void {
    this.clearEffects();
    this.visible = false;
    this.isRemove = true;
  }

  protected override shown(displayed: boolean): void {
    super.shown(displayed);
    stage.pointers.offAllOf(this);
    if (!displayed) return this.clearEffects();
    stage.pointers
      .on('down', this, this.mouseDownHandle)
      .on('move', this, this.mouseMoveHandle)
      .on('up', this, this.mouseUpHandle)
      .on('click', this, this.mouseClickHandle);
  }

  private mouseDownHandle({ stageX: x, stageY: y }: Touch): void {
    this.pressedAt = { x, y };
    this.dragPosition = undefined;
    this.visible = true;
    clock.frameLoop(2, this, this.updataItem);
    if (!STORIES.some(id => FormEntityMap.getFormEntity(id)?.parent)) SoundManager.playCommonClick();
  }

  private mouseMoveHandle({ stageX: x, stageY: y }: Touch): void {
    const isTap = distance({ x, y }, this.pressedAt) < TAP_TOLERANCE;
    if (this.dragPosition || !isTap) this.dragPosition = { x, y };
  }

  private mouseUpHandle(): void {
    clock.clear(this, this.updataItem);
  }

  private mouseClickHandle({ stageX: x, stageY: y }: Touch): void {
    const hasNoRipple = this.isRemove || this.dragPosition || !clock.scale;
    this.isRemove = false;
    if (hasNoRipple) return;
    for (const [image, ms] of [
      [this.m_pointImg, 500],
      [this.m_lightImg, 300],
    ] as const) {
      Object.assign(image, { x, y, alpha: 1, scale: 0.7, visible: true });
      Tween.to(image, { alpha: 0, scale: 1.3 }, ms, { ease: 'linearIn', replace: true, done: () => (image.visible = false) });
    }
  }

  private updataItem(): void {
    if (this.dragPosition) for (let i = 0; i < 2; i++) this.addSpark(this.dragPosition);
  }

  private addSpark({ x, y }: Point): void {
    const { limit } = RandomUtil;
    const spark = Pool.take(SPARKS, () => centred('res/mouse.png'));
    Object.assign(spark, {
      scale: limit(0.4, 1),
      alpha: limit(0.7, 1),
      rotation: limit(0, 180),
      x: limit(x - 20, x + 20),
      y: limit(y - 20, y + 20),
    });
    this.m_mouseBox.addChild(spark);
    const done = () => Pool.putBack(SPARKS, spark.removeSelf());
    Tween.to(spark, { scale: 0, alpha: 0, rotation: 359 }, 800, { done });
  }

  private clearEffects(): void {
    clock.clearAll(this);
    for (const image of [this.m_pointImg, this.m_lightImg]) {
      Tween.clearAll(image);
      image.visible = false;
    }
    for (const spark of [...this.m_mouseBox.children, ...(Pool.empty(SPARKS) as readonly Image[])]) spark.destroy();
  }
}
