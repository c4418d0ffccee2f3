import { expect, test } from 'vitest';
import { tryButtons } from '../../shell/try/buttons';
import { coverStage } from '../../src/drama/SceneEffect/props';
import { Image } from '../../src/engine/Image';
import type { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { closeScreens } from '../../src/windows/leaveGame';
import { play } from '../play';

/** Whether a picture covers the whole stage. */
function covers(picture: Node): boolean {
  const [one, other] = [picture.localToGlobal({ x: 0, y: 0 }), picture.localToGlobal({ x: picture.width, y: picture.height })];
  const reaches = (from: number, to: number, end: number) => Math.min(from, to) < 1 && Math.max(from, to) > end - 1;
  return reaches(one.x, other.x, stage.width) && reaches(one.y, other.y, stage.height);
}

function* picturesOf(node: Node): Generator<Image> {
  if (!node.visible) return;
  if (node instanceof Image) yield node;
  for (const child of node.children) yield* picturesOf(child);
}

test('a node that covers the stage still does after the window was rotated', async () => {
  const game = await play({ account: 'late' });
  const bare: string[] = [];
  for (const [name, open] of Object.entries(tryButtons)) {
    stage.size(1560, 720);
    open();
    await game.run(1500);
    const backdrops = [...picturesOf(stage)].filter(covers);
    stage.size(1680, 720);
    await game.run(100);
    for (const picture of backdrops) if (picture.displayed && !covers(picture)) bare.push(`${name}: ${picture.name} ${picture.skin}`);
    closeScreens();
    await game.run(500);
  }
  stage.size(1560, 720);
  expect(bare).toEqual([]);
});

test('a removed node no longer follows the size of the window', () => {
  const sheet = coverStage();
  sheet.removeSelf();
  expect(() => stage.size(1680, 720)).not.toThrow();
});
