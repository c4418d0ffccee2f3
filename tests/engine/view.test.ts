import { expect, test } from 'vitest';
import { scene, View, ViewNode, views } from '../../src/engine/view';

const badge = scene({ type: 'Box', own: true, width: 40, height: 40, children: [{ type: 'Image', name: 'icon' }] });

class SampleUI extends View('ui.test.SampleUI', {
  width: 1560,
  height: 720,
  children: [
    { type: 'Image', name: 'img_bg', left: 0, right: 0, top: 0, bottom: 0 },
    {
      type: 'Box',
      name: 'main',
      width: 600,
      height: 300,
      centerX: 0,
      centerY: 0,
      children: [{ type: 'Image', name: 'btn_sure', x: 10, right: 20, width: 100 }],
    },
    { ...badge, name: 'first', x: 100 },
    { ...badge, name: 'second', x: 200 },
  ],
}) {}

test('named nodes are typed fields, laid out against their parents', () => {
  const view = new SampleUI('Sample');
  expect(view).toBeInstanceOf(ViewNode);
  expect(view.img_bg.width).toBe(1560);
  expect([view.main.x, view.main.y]).toEqual([480, 210]);
  expect(view.btn_sure.x).toBe(480);
  view.size(1280, 720);
  expect({ background: view.img_bg.width, mainX: view.main.x }).toEqual({ background: 1280, mainX: 340 });
  // @ts-expect-error a misspelt child is a compile error
  expect(view.btn_shure).toBeUndefined();
  // @ts-expect-error a box has no picture
  expect(view.main.skin).toBeUndefined();
});

test('a part that is used twice has its own fields each time', () => {
  const view = new SampleUI();
  view.second.icon.width = 12;
  expect({ firstWidth: view.first.icon.width, secondWidth: view.second.icon.width, secondX: view.second.x }).toEqual({
    firstWidth: 0,
    secondWidth: 12,
    secondX: 200,
  });
});

test('a child name that would hide a property, and an unknown property, are errors when the view is built', () => {
  class Clash extends View('ui.test.ClashUI', { children: [{ type: 'Box', name: 'parent' }] }) {}
  expect(() => new Clash('Clash')).toThrow('Clash: the name "parent" is taken');
  class Misspelt extends View('ui.test.MisspeltUI', { children: [{ type: 'Image', skinn: 'bag/bg.jpg' }] }) {}
  expect(() => new Misspelt('Misspelt')).toThrow('Misspelt: Image has no "skinn"');
  // tests that create every view must not find these broken ones
  for (const name of ['ui.test.ClashUI', 'ui.test.MisspeltUI']) views.delete(name);
});
