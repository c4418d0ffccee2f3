import { expect, test } from 'vitest';
import { FormID } from '../src/core/ids/FormID';
import { Label } from '../src/engine/Label';
import { Box } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { play } from './play';

/** A button with a text and a counter of its taps. */
function button(text: string, parent = stage.addChild(new Box())) {
  const taps = { count: 0 };
  const node = Object.assign(parent.addChild(new Box()), { name: `btn_${text}`, width: 200, height: 60, x: 100, y: 100 });
  node.addChild(new Label(text));
  node.on('click', taps, function () {
    this.count++;
  });
  return { node, taps };
}

test('a player logs in, and a screen opens with its name', async () => {
  const game = await play({ account: 'late' });
  expect(game.player.userId).toBeGreaterThan(0);
  game.open(FormID.TUJIAN);
  await game.run(300);
  expect(game.sees('图鉴')).toBe(true);
});

test('a tap reaches a free control, and otherwise names the obstacle', async () => {
  const game = await play();
  const { node, taps } = button('go');
  game.tap(node);
  game.tap('go');
  expect(taps.count).toBe(2);

  const sheet = Object.assign(stage.addChild(new Box()), { name: 'sheet', width: 800, height: 600, mouseEnabled: true });
  expect(() => game.tap(node)).toThrow("btn_go can't be tapped: sheet lies on top of it");
  sheet.visible = false;
  game.tap(node);
  node.visible = false;
  expect(() => game.tap(node)).toThrow('it is hidden');
  expect(() => game.tap('go')).toThrow('Nobody can read "go"');
  node.removeSelf();
  expect(() => game.tap(node)).toThrow('it is not on the stage');
  expect(taps.count).toBe(3);
});

test('a new game has no data of the previous one', async () => {
  const game = await play({ account: 'late' });
  const { taps } = button('go');
  game.player.grassNum = 7;
  game.end();
  const next = await play();
  expect(next.sees('go')).toBe(false);
  expect(next.player.grassNum).not.toBe(7);
  expect(taps.count).toBe(0);
});
