import { Box } from '../../engine/Node';
import { stage } from '../../engine/Stage';

/** The area for which full-stage pictures are designed; the stage itself may be wider or narrower. */
export const DesignSize = {
  designWidth: 1560,
  designHeight: 720,

  /** How much a picture of this area grows to cover the stage. */
  coverScale: (): number => Math.max(stage.width / DesignSize.designWidth, stage.height / DesignSize.designHeight),

  createSpriteBySDR(alpha = 1): Box {
    const sprite = new Box();
    sprite.alpha = alpha;
    return sprite;
  },
};
