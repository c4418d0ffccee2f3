import { beforeEach, expect, test, vi } from 'vitest';
import { AskBox } from '../../src/core/AskBox';
import { AutoDestroyLabel } from '../../src/core/AutoDestroyLabel';
import { CommonParams } from '../../src/core/CommonParams';
import { ErrorTips } from '../../src/core/ErrorTips';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/EventName';
import { FormEffect } from '../../src/core/FormEffect';
import { HandlerRegistry } from '../../src/core/HandlerRegistry';
import { LayerOrder } from '../../src/core/LayerOrder';
import { LogUtil } from '../../src/core/LogUtil';
import { UIUtil } from '../../src/core/UIUtil';
import { ZBaseView } from '../../src/core/ZBaseView';
import { clock } from '../../src/engine/Clock';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { View } from '../../src/engine/view';
import { play } from '../play';

let game: Awaited<ReturnType<typeof play>>;
beforeEach(async () => {
  game = await play();
});

const tapBeside = () => {
  stage.pointers.down(5, 5);
  stage.pointers.up(5, 5);
};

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

test('a screen slides its back button in each time, and one tap on it is one call', async () => {
  const screen = new Sample('Sample');
  stage.addChild(screen);
  expect(screen.btn_back.x).toBe(-150);
  await game.run(300);
  expect(screen.btn_back.x).toBe(0);
  const room = stage.addChild(new Box());
  room.addChild(screen); // moved without having been closed
  await game.run(300);
  game.tap(screen.btn_back);
  expect(screen.backs).toBe(1);
  expect(screen.lbl_form_title.text).toBe('form_title_Sample');
  screen.removeSelf();
  expect(screen.lbl_form_title.text).toBe('');
});

test('the rule button opens the rules of its screen', async () => {
  const sent = vi.fn();
  const router = {};
  EventManager.on(EventName.INIT_FORM, router, sent);
  const screen = stage.addChild(new Sample('Sample'));
  await game.run(400);
  game.tap(screen.btn_rule);
  EventManager.off(EventName.INIT_FORM, router, sent);
  expect(sent).toHaveBeenCalledWith(86, 'Sample');
});

test('a screen takes taps 200 ms after it came, and a screen that is opened again while it leaves stays', async () => {
  const node = stage.addChild(Object.assign(new Box(), { alpha: 0 }));
  FormEffect.enterForm(node);
  expect([node.alpha, node.mouseEnabled]).toEqual([1, false]);
  await game.run(210);
  expect(node.mouseEnabled).toBeUndefined();
  FormEffect.exitForm(node, () => node.removeSelf());
  await game.run(100);
  FormEffect.enterForm(node);
  await game.run(1000);
  expect(node.displayed).toBe(true);
  FormEffect.exitForm(node, () => node.removeSelf());
  await game.run(210);
  expect([node.displayed, node.alpha]).toEqual([false, 0]);
});

test('a bar fills by 0.015 a frame and never beyond its goal', async () => {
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

test('a handler is dead once its owner has left the display, also when the owner comes back', async () => {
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

test('a mask holds taps back for 120 frames over the whole stage, and each call lasts its own time', async () => {
  const button = stage.addChild(Object.assign(new Box(), { x: 1500, width: 60, height: 60 }));
  const clicked = vi.fn();
  button.on('click', button, clicked);
  UIUtil.addStageMouseMask();
  await game.run(1000);
  UIUtil.addStageMouseMask();
  await game.run(1500);
  game.tap(button);
  expect(clicked).not.toHaveBeenCalled();
  await game.run(600);
  game.tap(button);
  expect(clicked).toHaveBeenCalledOnce();
});

test('a label for one showing is gone when it is taken away', async () => {
  const label = stage.addChild(new AutoDestroyLabel('x'));
  label.removeSelf();
  expect(label.destroyed).toBe(true);
});

const box = () => AskBox.Instance;

test('a question runs what was chosen, after the box is out of the way', async () => {
  const answers: string[] = [];
  const next = () => box().showBox('还要吗？', () => answers.push('second'));
  box().showBox('好吗？', next, () => answers.push('no'));
  await game.run(400);
  game.tap(box().btn_sure);
  expect(box().displayed).toBe(true); // the answer has asked the next question
  await game.run(400);
  game.tap(box().btn_sure);
  expect([answers, box().displayed]).toEqual([['second'], false]);
});

test('a tap beside the sheet is a no, one on the sheet is nothing, and a notice waits for its button', async () => {
  const no = vi.fn();
  box().showBox('好吗？', undefined, no);
  await game.run(400);
  game.tap(box().lbl_content);
  expect(no).not.toHaveBeenCalled();
  tapBeside();
  expect(no).toHaveBeenCalledOnce();
  box().showBoxSure('知道了吗？');
  await game.run(400);
  tapBeside();
  expect(box().displayed).toBe(true);
});

test('a new question takes over the open box, which is lifted above the loading layers and never lowered', async () => {
  const [first, second] = [vi.fn(), vi.fn()];
  box().showBox('一', first);
  expect(box().zOrder).toBe(LayerOrder.POP_UP_LAYER);
  box().showBoxForNet('二', first);
  expect(box().zOrder).toBe(LayerOrder.POP_UP_LAYER_FOR_NET);
  box().showBox('三', second);
  expect(box().zOrder).toBe(LayerOrder.POP_UP_LAYER_FOR_NET);
  await game.run(400);
  game.tap(box().btn_sure);
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
});

test('an empty question asks nothing', async () => {
  box().showBox('');
  expect(box().displayed).toBe(false);
});

test('trace lines and the error overlay are for developers only', async () => {
  const logged = vi.spyOn(console, 'log');
  for (const [isDebug, lines] of [
    [false, 0],
    [true, 2 /* a separator with the time, and the line */],
  ] as const) {
    CommonParams.isDebug = isDebug;
    logged.mockClear();
    LogUtil.trace('opened');
    ErrorTips.Instance.showErrorTips('no such table');
    expect([logged.mock.calls.length, game.sees('no such table')]).toEqual([lines, isDebug]);
  }
  game.tap(ErrorTips.Instance.btn_close);
  expect(game.sees('no such table')).toBe(false);
  logged.mockRestore();
});
