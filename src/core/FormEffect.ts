import { clock } from '../engine/Clock';
import type { Node } from '../engine/Node';
import { Tween } from '../engine/Tween';
import { CommonParams } from './CommonParams';

/** What a node's input rule was before an effect switched it off. */
const inputs = new WeakMap<Node, boolean | undefined>();

function inputOff(node: Node): void {
  if (node.mouseEnabled !== false) inputs.set(node, node.mouseEnabled);
  node.mouseEnabled = false;
}

function inputOn(node: Node): void {
  node.mouseEnabled = inputs.get(node);
}

function leave(this: Node, done: (() => void) | undefined): void {
  inputOn(this);
  done?.();
  this.alpha = 0;
}

function breathe(this: Node): void {
  FormEffect.alphaDelta += 0.08;
  this.alpha = Math.sin(FormEffect.alphaDelta) / 4 + 0.4;
}
let breathing: Node | undefined;

/** How screens, pop-ups and lists come and go. Nothing takes taps while it moves. */
export const FormEffect = {
  alphaDelta: 0,

  /** A pop-up swells up. */
  showPopUpWindowEx(node: Node | undefined, done?: () => void): void {
    if (!node) return;
    clock.clear(node, leave);
    inputOff(node);
    node.scale = 0;
    const opened = () => {
      inputOn(node);
      done?.();
    };
    Tween.to(node, { alpha: 1, scale: 1 }, 300, { ease: 'backOut', done: opened, replace: true });
  },

  closePopUpWindowEx(node: Node | undefined, done?: () => void): void {
    if (!node) return;
    inputOff(node);
    const closed = () => {
      inputOn(node);
      done?.();
    };
    Tween.to(node, { alpha: 0 }, 100, { done: closed, replace: true });
  },

  /** The screen shows at once, only its taps wait. */
  enterForm(node: Node | undefined, done?: () => void): void {
    if (!node) return;
    clock.clear(node, leave);
    inputOff(node);
    node.alpha = 1;
    const entered = () => {
      inputOn(node);
      done?.();
    };
    Tween.to(node, { alpha: 1 }, CommonParams.exitFormTime, { done: entered, replace: true });
  },

  /** `done` usually takes the screen off the stage. */
  exitForm(node: Node | undefined, done?: () => void): void {
    if (!node) return;
    inputOff(node);
    clock.clearAll(node);
    clock.once(CommonParams.exitFormTime, node, leave, done);
  },

  /** A screen that is opened again while it was leaving stays. */
  stay(screen: Node): void {
    for (const node of [screen, screen.child('main')]) {
      if (!node || !clock.has(node, leave)) continue;
      clock.clear(node, leave);
      inputOn(node);
    }
  },

  /** Only one node breathes at a time. */
  startAlphaBreath(node: Node | undefined): void {
    if (!node) return;
    FormEffect.stopAlphaBreath();
    breathing = node;
    clock.frameLoop(2, node, breathe);
  },

  stopAlphaBreath(): void {
    if (breathing) clock.clear(breathing, breathe);
    breathing = undefined;
  },
};
