import { expect, test } from 'vitest';
import { List } from '../src/engine/List';
import type { Node } from '../src/engine/Node';
import { views } from '../src/engine/view';
import { BoxRunTime } from '../src/runTime/BoxRunTime';
import { ButtonRunTime } from '../src/runTime/ButtonRunTime';
import { ImageRunTime } from '../src/runTime/ImageRunTime';
import { StageConfig } from '../src/start/StageConfig';

import.meta.glob('../src/**/ui/*.ts', { eager: true });

/** Lists make their cells when they have something to show. */
function makeCells(node: Node): void {
  if (node instanceof List && node.newCell) makeCells(node.newCell());
  const swells = [BoxRunTime, ButtonRunTime, ImageRunTime].some(control => node instanceof control);
  if (swells && node.scaleX !== 1) throw new Error(`${node.name} has a scale, and would lose it under her finger; give it a size`);
  node.children.forEach(makeCells);
}

test('every view can be built, with the cells of its lists', () => {
  StageConfig.init();
  const broken = [...views].flatMap(([name, { type: Screen }]) => {
    try {
      makeCells(new Screen());
      return [];
    } catch (error) {
      return [`${name}: ${String(error)}`];
    }
  });
  expect(broken).toEqual([]);
});
