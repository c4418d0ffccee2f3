import { Rectangle, Texture, TextureSource } from 'pixi.js';
import { expect, test } from 'vitest';
import { Button, CheckBox } from '../../src/engine/Button';
import { Stage } from '../../src/engine/Stage';
import { Finger } from '../helpers/Finger';
import { tap } from '../helpers/tap';

/** A picture with three button states, whose outer edge the atlas has trimmed. */
const strip = new Texture({
  source: new TextureSource({ width: 200, height: 200 }),
  frame: new Rectangle(50, 20, 96, 176),
  orig: new Rectangle(0, 0, 100, 180),
  trim: new Rectangle(2, 2, 96, 176),
});

test('a button shows one state of its picture, and has the size of that state', () => {
  const stage = new Stage();
  const button = stage.addChild(new Button());
  button.texture = strip;
  button.stateNum = 3;
  const shown = () => (button.display as unknown as { texture: Texture }).texture.frame.y;
  expect({ width: button.width, height: button.height, shown: shown() }).toEqual({ width: 100, height: 60, shown: 20 });
  const finger = new Finger(stage);
  finger.down(10, 10);
  expect(shown()).toBe(78);
  finger.up(10, 10);
  expect(shown()).toBe(20);
  button.selected = true;
  expect(shown()).toBe(138);
});

test('a disabled button stops the tap without an event', () => {
  const stage = new Stage();
  const heard: string[] = [];
  const below = stage.addChild(new Button());
  const button = stage.addChild(new Button());
  for (const [name, each] of Object.entries({ below, button })) each.size(100, 50).on('click', heard, () => heard.push(name));
  tap(stage, 10, 10);
  button.disabled = true;
  tap(stage, 10, 10);
  expect({ heard, buttonGray: button.gray }).toEqual({ heard: ['button'], buttonGray: true });
});

test('a check box has changed before its click event, and the listener can change it back', () => {
  const stage = new Stage();
  const box = stage.addChild(new CheckBox());
  const heard: unknown[] = [];
  box.size(40, 40).on('change', heard, () => heard.push(box.selected));
  box.on('click', heard, () => {
    heard.push(`click ${box.selected}`);
    box.selected = false;
  });
  tap(stage, 10, 10);
  expect(heard).toEqual([true, 'click true', false]);
});
