import { Box } from '../engine/Node';

/** The area for which full-stage pictures are designed; the stage itself may be wider or narrower. */
export const DesignSize = {
  designWidth: 1560,
  designHeight: 720,

  createSpriteBySDR(alpha = 1): Box {
    const sprite = new Box();
    sprite.alpha = alpha;
    return sprite;
  },
};
