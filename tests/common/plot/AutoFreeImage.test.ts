import { expect, test } from 'vitest';
import { AutoFreeImage } from '../../../src/common/plot/AutoFreeImage';
import { Box } from '../../../src/engine/Node';
import { loader } from '../../../src/engine/Loader';
import { stage } from '../../../src/engine/Stage';
import { play } from '../../play';

test('the picture is released together with its screen', async () => {
  const game = await play();
  const screen = stage.addChild(new Box());
  const picture = Object.assign(new AutoFreeImage(), { skin: 'res/scene/harbour.jpg' });
  screen.addChild(picture);
  await game.run(100);
  expect(loader.heldPaths).toContain(picture.skin);
  const path = picture.skin;
  screen.removeSelf();
  await game.run(100);
  expect({ isDestroyed: picture.destroyed, isHeld: loader.heldPaths.includes(path) }).toEqual({ isDestroyed: true, isHeld: false });
});
