import { Sprite } from '../../engine/Sprite';
import { stage } from '../../engine/Stage';

/** The area that full-stage pictures are designed for. The stage itself may be wider or narrower. */
export const DesignSize = {
  designWidth: 1560,
  designHeight: 720,

  /** Factor by which a picture of the design area is enlarged to cover the stage. */
  coverScale: (): number => Math.max(stage.reach / DesignSize.designWidth, stage.height / DesignSize.designHeight),

  /** An empty sprite, for pictures and drawings. */
  createSpriteBySDR: (alpha = 1): Sprite => Object.assign(new Sprite(), { alpha }),
};
