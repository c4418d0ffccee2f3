import { expect, test } from 'vitest';
import { inScenes } from '../demo/pack/handwriting';
import { Label } from '../src/engine/Label';
import { List } from '../src/engine/List';
import type { Node } from '../src/engine/Node';
import { views } from '../src/engine/view';
import { StageConfig } from '../src/start/StageConfig';

import.meta.glob('../src/**/ui/*.ts', { eager: true });

/** Makes a cell of every list, as lists create cells only for their items. */
function makeCells(node: Node): void {
  if (node instanceof List && node.newCell) makeCells(node.newCell());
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

test('the reduced handwriting font has the characters of every scene that uses it', () => {
  StageConfig.init();
  const written = [...views.values()].flatMap(({ type: Screen }) => textsIn(new Screen(), 'att'));
  expect(written.toSorted()).toEqual(inScenes.toSorted());
});

const textsIn = (node: Node, font: string): string[] => [
  ...(node instanceof Label && node.font === font && node.text ? [node.text] : []),
  ...node.children.flatMap(child => textsIn(child, font)),
];
