import { afterEach, beforeEach, expect, test, vi, type MockInstance } from 'vitest';
import { MouseEffectLayer } from '../../src/common/MouseEffectLayer';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { FormID } from '../../src/core/ids/FormID';
import { SoundManager } from '../../src/core/sound/SoundManager';
import { clock } from '../../src/engine/Clock';
import { Box, type Node } from '../../src/engine/Node';
import type { Touch } from '../../src/engine/Pointers';
import { stage } from '../../src/engine/Stage';
import { finger } from '../helpers/Finger';

const layer = MouseEffectLayer.Instance;
const [ring, light, trail] = layer.children as [Node, Node, Node];
let click: MockInstance;
const { pointers } = stage;

beforeEach(() => {
  layer.removeSelf();
  layer.init();
  click = vi.spyOn(SoundManager, 'playCommonClick').mockReturnValue();
});
afterEach(() => vi.restoreAllMocks());

test('a tap that trembles sounds once and leaves a ripple that fades', () => {
  finger.down(290, 205);
  finger.move(300, 200);
  finger.up(300, 200);
  expect({ clicks: click.mock.calls.length, x: ring.x, y: ring.y, ring: ring.visible, light: light.visible }).toEqual({
    clicks: 1,
    x: 300,
    y: 200,
    ring: true,
    light: true,
  });
  clock.run(320);
  expect({ ring: ring.visible, light: light.visible }).toEqual({ ring: true, light: false });
  clock.run(200);
  expect({ ring: ring.visible, particles: trail.children.length }).toEqual({ ring: false, particles: 0 });
});

test('a drag leaves sparks and no ripple, also over a scrolling list', () => {
  const list = stage.addChild(Object.assign(new Box(), { width: 1560, height: 720 }));
  list.on('down', list, (touch: Touch) => {
    touch.claim(list);
    touch.stopPropagation();
  });
  finger.down(0, 300);
  clock.run(100);
  expect(trail.children).toHaveLength(0);
  finger.move(0, 340);
  clock.run(200);
  const near = trail.children.every(({ x, y }) => Math.abs(x) <= 20 && Math.abs(y - 340) <= 20);
  expect({ particles: trail.children.length, near }).toEqual({ particles: 12, near: true });
  finger.up(0, 340);
  clock.run(820);
  expect({ particles: trail.children.length, ring: ring.visible }).toEqual({ particles: 0, ring: false });
  list.destroy();
});

test.each([
  ['on the stage', 100],
  ['beside it', -50],
])('a touch that begins %s leaves no more sparks when the system cancels it', (_where, x) => {
  finger.down(x, 100);
  finger.move(200, 100);
  finger.cancel();
  clock.run(200);
  expect(trail.children).toHaveLength(0);
});

test('during a story taps make no sound', () => {
  const story = new Box();
  FormEntityMap.setFormEntity(FormID.CHAPTER, story);
  stage.addChild(story);
  finger.tap(300, 200);
  expect({ clicks: click.mock.calls.length, ring: ring.visible }).toEqual({ clicks: 0, ring: true });
  story.removeSelf();
  finger.tap(300, 200);
  expect(click).toHaveBeenCalledOnce();
  FormEntityMap.m_mapEntity.clear();
});

test('a tap that stops the game clears the effects, and the next tap ripples again', () => {
  const pause = stage.addChild(Object.assign(new Box(), { width: 100, height: 100 }));
  pause.once('click', layer, layer.removeAll);
  finger.tap(50, 50);
  expect({ layer: layer.visible, ring: ring.visible }).toEqual({ layer: false, ring: false });
  finger.tap(50, 50);
  expect({ layer: layer.visible, ring: ring.visible }).toEqual({ layer: true, ring: true });
  pause.destroy();
});

test('when it leaves the stage, the layer removes its listeners and timers', () => {
  const { listenerCount } = pointers;
  layer.init();
  expect(pointers.listenerCount).toBe(listenerCount);
  finger.down(100, 100);
  finger.move(200, 100);
  clock.run(100);
  layer.removeSelf();
  clock.run(100);
  expect({ listeners: pointers.listenerCount, particles: trail.children.length }).toEqual({ listeners: listenerCount - 4, particles: 0 });
  finger.up(200, 100);
});
