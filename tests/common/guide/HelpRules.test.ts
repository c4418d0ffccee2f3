import { expect, test } from 'vitest';
import titles from '../../../demo/pictures/guide';
import { GuideConfig } from '../../../src/common/guide/GuideConfig';
import { around, frameOf, holeOf, touchable } from '../../../src/common/guide/HelpRules';
import { Box } from '../../../src/engine/Node';
import { views } from '../../../src/engine/view';
import { StageConfig } from '../../../src/start/StageConfig';

import.meta.glob('../../../src/**/ui/*.ts', { eager: true });

const steps = GuideConfig.guideSteps.flatMap((guide, id) => guide.map((step, i) => ({ ...step, id, count: i + 1 })));
const plain = (name: string) => name.replaceAll('_', '').replace(/UI$/, '').toLowerCase(); // CatBag is ui.cat.cat_bagUI

test('every step finds its control on an existing screen', () => {
  StageConfig.init();
  const lost = [...views].flatMap(([name, { type: Screen }]) => {
    const own = steps.filter(({ layerName }) => plain(layerName) === plain(name.slice(name.lastIndexOf('.') + 1)));
    const screen = own.length ? new Screen() : {};
    return own.filter(({ controlName }) => !(controlName in screen)).map(({ id, count }) => `${name} lacks step ${count} of guide ${id}`);
  });
  expect(lost).toEqual([]);
});

test('every title has its text, and no text is left over', () => {
  const told = steps.filter(step => Object.keys(step).some(field => field.startsWith('tip')));
  expect(told.map(({ id, count }) => `res/image/ch_CN/help/${id}/title_${count}.png`).toSorted()).toEqual(Object.keys(titles).toSorted());
});

const size = { width: 100, height: 40 };

test.each([
  ['a control', { x: 200.6, y: 100, pivotX: 0, pivotY: 0, rotation: 0 }, { x: 196, y: 96, width: 108, height: 48 }],
  ['one that stands on its middle', { x: 250, y: 120, pivotX: 50, pivotY: 20, rotation: 0 }, { x: 196, y: 96, width: 108, height: 48 }],
  ['one of the phone', { x: 250, y: 120, pivotX: 50, pivotY: 20, rotation: 270 }, { x: 230, y: 70, width: 40, height: 100 }],
  [
    'one that is turned about its corner',
    { x: 250, y: 120, pivotX: 0, pivotY: 0, rotation: -90 },
    { x: 250, y: 20, width: 40, height: 100 },
  ],
])('the light falls on %s', (_, place, hole) => {
  const light = holeOf(Object.assign(new Box().addChild(new Box()), frameOf({ ...size, ...place })));
  expect(Object.fromEntries(Object.entries(light).map(([side, value]) => [side, Math.round(value)]))).toEqual(hole);
});

const stage = { width: 1560, height: 720 };

test('the dark area covers everything but the light, also where the light reaches past the edge', () => {
  const covers = (x: number, y: number, hole: { x: number; y: number; width: number; height: number }) =>
    around(hole, stage).some(dark => x >= dark.x && y >= dark.y && x < dark.x + dark.width && y < dark.y + dark.height);
  const corner = { x: -178, y: -35, width: 465, height: 143 };
  expect({
    left: covers(10, 10, corner),
    right: covers(290, 10, corner),
    below: covers(10, 110, corner),
    far: covers(1559, 719, corner),
  }).toEqual({ left: false, right: true, below: true, far: true });
});

test.each([
  [200, 20],
  [60, 20],
  [48, 14], // a full rim would leave only 8 points to tap
  [16, 0],
])('of a light %i wide, %i at each side take no taps', (width, rim) => {
  const inner = touchable({ x: 100, y: 100, width, height: 200 });
  expect(inner).toEqual({ x: 100 + rim, y: 120, width: width - 2 * rim, height: 160 });
});
