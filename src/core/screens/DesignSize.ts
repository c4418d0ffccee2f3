import { Sprite } from '../../engine/Sprite';
import { stage } from '../../engine/Stage';

/** The area for which full-stage pictures are designed; the stage itself may be wider or narrower. */
export const DesignSize = {
  designWidth: 1560,
  designHeight: 720,

  /** How much a picture of this area grows to cover the stage. */
  coverScale: (): number => Math.max(stage.reach / DesignSize.designWidth, stage.height / DesignSize.designHeight),

  /** An empty one, for pictures and drawings. */
  createSpriteBySDR: (alpha = 1): Sprite => Object.assign(new Sprite(), { alpha }),
};
