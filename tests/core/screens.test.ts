import { beforeEach, expect, test, vi } from 'vitest';
import { AskBox } from '../../src/core/tips/AskBox';
import { AutoDestroyLabel } from '../../src/core/screens/AutoDestroyLabel';
import { CommonParams } from '../../src/core/CommonParams';
import { ErrorTips } from '../../src/core/tips/ErrorTips';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import type { Figure } from '../../src/core/figures/Skeletons';
import { FormEffect } from '../../src/core/screens/FormEffect';
import { FormID } from '../../src/core/ids/FormID';
import { HandlerRegistry } from '../../src/core/screens/HandlerRegistry';
import { LayerOrder } from '../../src/core/ids/LayerOrder';
import { LogUtil } from '../../src/core/util/LogUtil';
import { TipDialog } from '../../src/core/tips/TipDialog';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { ZBaseView } from '../../src/core/screens/ZBaseView';
import { clock } from '../../src/engine/Clock';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { Sprite } from '../../src/engine/Sprite';
import { stage } from '../../src/engine/Stage';
import { Tween } from '../../src/engine/Tween';
import { View } from '../../src/engine/view';
import { play, type Game } from '../play';

let game: Game;
beforeEach(async () => {
  game = await play();
});

const tapBeside = () => game.tapAt(5, 5);

class SampleUI extends View(
  'ui.test.core.SampleUI',
  {
    width: 1560,
    height: 720,
    children: [
      { type: 'Box', name: 'main', width: 600, height: 300 },
      { type: 'Label', name: 'lbl_form_title' },
      { type: 'Button', name: 'btn_back', width: 80, height: 80 },
      { type: 'Button', name: 'btn_rule', x: 1400, width: 80, height: 80 },
    ],
  },
  ZBaseView,
) {}

class Sample extends SampleUI {
  backs = 0;
  protected override btnBackHandle(): void {
    this.backs++;
  }
}

test('while a screen opens or closes, taps on it do not reach the screen below', async () => {
  const below = stage.addChild(new Sample('Below'));
  const taps: string[] = [];
  below.on('click', below, () => taps.push('below'));
  const screen = Object.assign(new (View('ui.test.core.BareUI', { width: 1560, height: 720 }, ZBaseView))('Bare'), { mouseEnabled: true });
  stage.addChild(screen);
  FormEffect.enterForm(screen);
  game.tapAt(700, 300);
  await game.run(300);
  screen.exitForm();
  game.tapAt(700, 300);
  await game.run(1000);
  expect(taps).toEqual([]);
  game.tapAt(700, 300);
  expect(taps).toEqual(['below']);
});

test('the back button slides in at every opening, and one tap calls its handler once', async () => {
  const screen = new Sample('Sample');
  stage.addChild(screen);
  expect(screen.btn_back.x).toBe(-150);
  await game.run(300);
  expect(screen.btn_back.x).toBe(0);
  const room = stage.addChild(new Box());
  room.addChild(screen); // moved to another parent without being closed
  await game.run(300);
  game.tap(screen.btn_back);
  expect(screen.backs).toBe(1);
  expect(screen.lbl_form_title.text).toBe('form_title_Sample');
  screen.removeSelf();
  expect(screen.lbl_form_title.text).toBe('');
});

test('the rule button opens the rules of its screen', async () => {
  const sent: unknown[] = [];
  EventManager.on(EventName.INIT_FORM, sent, (...args) => sent.push(...args));
  const screen = stage.addChild(new Sample('Sample'));
  await game.run(400);
  game.tap(screen.btn_rule);
  expect(sent).toEqual([FormID.ALERTRULEIMAGE, 'Sample']);
});

test('a screen takes taps 200 ms after its opening, and a screen reopened while it closes stays open', async () => {
  const node = stage.addChild(Object.assign(new Box(), { alpha: 0 }));
  FormEffect.enterForm(node);
  expect({ alpha: node.alpha, mouseEnabled: node.mouseEnabled }).toEqual({ alpha: 1, mouseEnabled: false });
  await game.run(210);
  expect(node.mouseEnabled).toBeUndefined();
  FormEffect.exitForm(node, () => node.removeSelf());
  await game.run(100);
  FormEffect.enterForm(node);
  await game.run(1000);
  expect(node.displayed).toBe(true);
  FormEffect.exitForm(node, () => node.removeSelf());
  await game.run(210);
  expect({ node: node.displayed, nodeAlpha: node.alpha }).toEqual({ node: false, nodeAlpha: 0 });
  stage.addChild(node);
  FormEffect.exitForm(node, () => (node.alpha = 1)); // shows the node again when it is closed
  await game.run(210);
  expect(node.alpha).toBe(1);
});

test('a closed screen is visible when it is added to the stage again', async () => {
  const screen = new Sample('Sample');
  stage.addChild(screen);
  screen.exitForm();
  await game.run(300);
  expect(screen.displayed).toBe(false);
  stage.addChild(screen);
  expect(screen.main.alpha).toBe(1);
});

test('a screen closed during its entrance takes no taps, and covers the stage when it opens again', async () => {
  const screen = new Sample('Sample');
  const open = () => {
    stage.addChild(screen);
    FormEffect.enterForm(screen);
  };
  open();
  await game.run(100);
  FormEffect.exitForm(screen, () => screen.removeSelf());
  await game.run(150);
  expect({ screen: screen.displayed, screenMouseEnabled: screen.mouseEnabled }).toEqual({ screen: true, screenMouseEnabled: false });
  await game.run(100);
  open();
  await game.run(300);
  expect(screen.mouseEnabled).toBe(true);
});

test('callbacks of a closing screen are dropped when the stage is cleared', async () => {
  const screen = stage.addChild(new Sample('Sample'));
  let followed = 0;
  for (const node of [screen, screen.main]) FormEffect.exitForm(node, () => followed++);
  UIUtil.StageRemoveChildren();
  await game.run(400);
  expect({ screen: screen.displayed, followed }).toEqual({ screen: false, followed: 0 });
});

test('a progress bar fills by 0.015 per frame and never exceeds its target', async () => {
  const bar = Object.assign(new Box(), { value: 0.2 });
  FormEffect.showProgressBar(bar, 0.5);
  await game.run(16);
  expect(bar.value).toBeCloseTo(0.215);
  await game.run(1000);
  expect(bar.value).toBe(0.5);
  FormEffect.showProgressBar(bar, 0.1);
  await game.run(16);
  expect(bar.value).toBe(0.1);
  expect(clock.has(bar, FormEffect.showProgressBar)).toBe(false);
});

test('a handler is not called after its owner was removed, also when the owner returns', async () => {
  const owner = Object.assign(new Box(), { calls: 0 });
  const count = function (this: typeof owner, by: number) {
    this.calls += by;
  };
  stage.addChild(owner);
  const first = HandlerRegistry.create(owner, count);
  first(1);
  owner.removeSelf();
  first(1);
  stage.addChild(owner);
  const second = HandlerRegistry.create(owner, count);
  first(1);
  second(10);
  expect(owner.calls).toBe(11);
});

test('the input mask blocks taps for 120 frames, and each call starts its own time', async () => {
  const button = stage.addChild(Object.assign(new Box(), { x: 1500, width: 60, height: 60 }));
  let taps = 0;
  button.on('click', button, () => taps++);
  UIUtil.addStageMouseMask();
  await game.run(1000);
  UIUtil.addStageMouseMask();
  await game.run(1500);
  expect(() => game.tap(button)).toThrow('lies on top of it');
  await game.run(600);
  game.tap(button);
  expect(taps).toBe(1);
});

test('a cleared picture has its animations stopped and its drawings removed', async () => {
  const sprite = stage.addChild(new Sprite()).drawRect([0, 0, 100, 50], '#32314a');
  Tween.to(sprite, { x: 100 }, 200);
  UIUtil.clearImage(sprite);
  await game.run(300);
  expect([sprite.width, sprite.x]).toEqual([0, 0]);
});

test('a temporary label is destroyed when it is removed', async () => {
  const label = stage.addChild(new AutoDestroyLabel('x'));
  label.removeSelf();
  expect(label.destroyed).toBe(true);
});

test('toasts slide through, each in its own time, and are removed', async () => {
  const { length } = stage.children;
  const sees = () => ({ first: game.sees('一'), second: game.sees('二'), vertical: game.sees('三') });
  TipDialog.showTipDialog('一');
  await game.run(200);
  TipDialog.showTipDialog('二');
  TipDialog.showVerticalTipDialog('三');
  await game.run(400);
  expect(sees()).toEqual({ first: true, second: true, vertical: true });
  await game.run(800);
  expect(sees()).toEqual({ first: true, second: true, vertical: false });
  await game.run(300);
  expect(sees()).toEqual({ first: false, second: true, vertical: false });
  await game.run(200);
  expect(stage.children).toHaveLength(length);
});

const box = () => AskBox.Instance;

test('the handler of a question runs after the dialog has closed', async () => {
  const answers: string[] = [];
  const next = () => box().showBox('还要吗？', () => answers.push('second'));
  box().showBox('好吗？', next, () => answers.push('no'));
  await game.run(400);
  game.tap(box().btn_sure);
  expect(box().displayed).toBe(true); // the handler has opened the next question
  await game.run(600);
  game.tap(box().btn_sure);
  expect({ answers, box: box().displayed }).toEqual({ answers: ['second'], box: false });
});

test('a tap beside the dialog means "no", a tap on it does nothing, and a notice waits for its button', async () => {
  let refusals = 0;
  box().showBox('好吗？', undefined, () => refusals++);
  await game.run(400);
  game.tap(box().main.childAt(0)!);
  expect(refusals).toBe(0);
  tapBeside();
  expect(refusals).toBe(1);
  box().showBoxSure('知道了吗？');
  await game.run(400);
  tapBeside();
  expect(box().displayed).toBe(true);
});

test('quick taps answer no question before the player pauses', async () => {
  tapBeside();
  box().showBox('好吗？');
  await game.run(100);
  await game.tapQuickly(5, 5);
  expect(box().displayed).toBe(true);
  await game.run(400);
  tapBeside();
  expect(box().displayed).toBe(false);
});

test('a new question replaces the open one, which comes back afterwards', async () => {
  const answers: string[] = [];
  const note = (name: string) => () => answers.push(name);
  const tap = async () => {
    await game.run(600);
    game.tap(box().btn_sure);
  };
  box().showBoxSure('一', note('the story goes on'));
  box().showBoxForNet('二', note('the call is made again'));
  expect(box().zOrder).toBe(LayerOrder.POP_UP_LAYER_FOR_NET); // above the loading layers
  await tap();
  expect([answers, box().zOrder]).toEqual([['the call is made again'], LayerOrder.POP_UP_LAYER]);
  box().showBox('三', note('bought'));
  await tap();
  await tap();
  expect({ answers: answers.slice(1), box: box().displayed }).toEqual({ answers: ['bought', 'the story goes on'], box: false });
});

test('an open question is never moved below the loading layers', () => {
  box().showBoxForNet('一');
  box().showBox('二');
  expect(box().zOrder).toBe(LayerOrder.POP_UP_LAYER_FOR_NET);
});

test('a question without a text does not open', async () => {
  box().showBox('');
  expect(box().displayed).toBe(false);
});

test('trace lines and the error overlay show only in debug mode', async () => {
  const logged = vi.spyOn(console, 'log');
  for (const [isDebug, lines] of [
    [false, 0],
    [true, 2 /* a separator with the time, and the line */],
  ] as const) {
    CommonParams.isDebug = isDebug;
    logged.mockClear();
    LogUtil.trace('opened');
    ErrorTips.Instance.showErrorTips('no such table');
    expect({ errors: logged.mock.calls.length, message: game.sees('no such table') }).toEqual({ errors: lines, message: isDebug });
  }
  game.tap(ErrorTips.Instance.btn_close);
  expect(game.sees('no such table')).toBe(false);
  logged.mockRestore();
});

class RowsUI extends View('ui.test.core.RowsUI', {
  width: 400,
  height: 100,
  children: [
    {
      type: 'List',
      name: 'list',
      width: 400,
      height: 100,
      cell: { type: 'Box', width: 400, height: 20, children: [{ type: 'Label', name: 'lbl' }] },
    },
  ],
}) {}

test('rows slide in one after the other to their current places, and do not bring back old texts', async () => {
  const { list } = stage.addChild(new RowsUI());
  let word = 'old';
  list.renderHandler = (cell, index) => (cell.lbl.text = `${word} ${index}`);
  list.array = Array.from({ length: 50 });
  FormEffect.showListItemUp(list);
  await game.run(60);
  list.scrollTo(3);
  FormEffect.showListItemUp(list);
  expect(list.getCell(4)).toMatchObject({ y: 88, alpha: 0 });
  await game.run(160);
  expect({ fourth: list.getCell(3)!.alpha, fifth: list.getCell(4)!.alpha < 1 }).toEqual({ fourth: 1, fifth: true });
  await game.run(400);
  expect(list.getCell(4)).toMatchObject({ y: 80, alpha: 1 });

  const room = list.parent!;
  room.removeSelf();
  stage.addChild(room);
  expect(game.sees('old')).toBe(false);
  word = 'new';
  list.refresh();
  expect(game.sees('new 4')).toBe(true);
});

test('each place gets its own figure of a file, and the file is released with the last', async () => {
  const path = 'res/spine/tesvaro_maoer/tesvaro_maoer.sk';
  const isHeld = () => loader.heldPaths.some(held => held.includes('tesvaro_maoer'));
  const arrived: Figure[] = [];
  for (const place of [new Box(), new Box()]) {
    stage.addChild(place);
    UIUtil.createAsynSkeleton(path, figure => arrived.push(place.addChild(figure)));
  }
  await game.run(50);
  const [hers, its] = arrived as [Figure, Figure];
  UIUtil.play_sk(hers, 'no such animation');
  expect([hers.animation, its.animation]).toEqual(['talk_2', '']);

  its.destroy();
  UIUtil.clearTemplet(path);
  await game.run(200);
  expect({ figure: hers.displayed, time: Math.round(hers.playTime / 50), isHeld: isHeld() }).toEqual({
    figure: true,
    time: 4,
    isHeld: true,
  });
  hers.removeSelf();
  await game.run(20);
  expect({ isHeld: isHeld(), figure: UIUtil.createSkeleton(path) }).toEqual({ isHeld: false, figure: undefined });
  stage.addChild(hers);
  await game.run(50);
  expect({ time: Math.round(hers.playTime / 50), isHeld: isHeld() }).toEqual({ time: 5, isHeld: true });
  hers.destroy();
});
