import { clock } from '../../engine/Clock';
import type { List } from '../../engine/List';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { CommonParams } from '../CommonParams';

/** The `mouseEnabled` of nodes whose taps are off for an effect; they get it back afterwards. */
const inputs = new WeakMap<Node, boolean | undefined>();

function inputOff(node: Node): void {
  if (!inputs.has(node)) inputs.set(node, node.mouseEnabled || undefined);
  node.mouseEnabled = false;
}

function inputOn(node: Node): void {
  if (!inputs.has(node) || clock.has(node, leave)) return; // its entrance has ended, but its exit has already begun
  node.mouseEnabled = inputs.get(node);
  inputs.delete(node);
}

function leave(this: Node, done: (() => void) | undefined): void {
  inputOn(this);
  this.alpha = 0; // before the handler, which may open the same screen again
  done?.();
}

/** The place that each cell moves to, and the row that it shows. */
const entrances = new WeakMap<Node, { index: number; x: number; y: number }>();

/** A list, whatever its cells are. */
type Rows = Node & Pick<List, 'startIndex' | 'getCell' | 'cells'>;

interface Entrance {
  /** Where the cell comes from, seen from its place. */
  from?: { x?: number; y?: number };
  /** How much later each row arrives than the one before. */
  step?: number;
}

/** Rows arrive one after the other, from the first one in view on. */
function enterList(list: Rows | undefined, { from: { x = 0, y = 0 } = {}, step = 50 }: Entrance = {}): void {
  if (!list) return;
  const first = list.startIndex;
  for (let index = first, cell; (cell = list.getCell(index)); index++) {
    // A cell that still moves is not at its place yet: its place is where the move ends.
    const before = Tween.isRunning(cell) ? entrances.get(cell) : undefined;
    const rest = before?.index === index ? { x: before.x, y: before.y } : { x: cell.x, y: cell.y };
    entrances.set(cell, { index, ...rest });
    cell.alpha = 0;
    cell.pos(rest.x + x, rest.y + y);
    Tween.to(cell, { ...rest, alpha: 1 }, step * (index - first) + 150, { replace: true });
  }
  list.on('undisplay', list, hideCells);
}

/** A list that has left the display must not show its old rows when it comes back. */
function hideCells(this: Rows): void {
  for (const cell of this.cells) {
    cell.visible = false;
    cell.alpha = 1;
  }
}

function breathe(this: Node): void {
  FormEffect.alphaDelta += 0.08;
  this.alpha = Math.sin(FormEffect.alphaDelta) / 4 + 0.4;
}
let breathing: Node | undefined;

function fill(this: Node & { value: number }, target: number): void {
  this.value = Math.min(this.value + 0.015, target);
  if (this.value >= target) clock.clear(this, fill);
}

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
    if (clock.scale) return void Tween.to(node, { alpha: 1, scale: 1 }, 300, { ease: 'backOut', done: opened, replace: true });
    // The game's time stands still, so a tween would never end: the pop-up is open at once.
    Tween.clearAll(node);
    node.alpha = node.scale = 1;
    opened();
  },

  closePopUpWindowEx: (node: Node | undefined, done?: () => void) => FormEffect.fadeOut(node, 100, done),

  /** The way out of large screens too. Whatever lets the same node enter calls it off. */
  fadeOut(node: Node | undefined, ms: number, done?: () => void): void {
    if (!node) return;
    inputOff(node);
    const gone = () => {
      inputOn(node);
      done?.();
    };
    Tween.to(node, { alpha: 0 }, ms, { done: gone, replace: true });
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

  /** Stops all tweens and timers of a node. It stays where it is and takes taps again. */
  halt(node: Node): void {
    Tween.clearAll(node);
    clock.clearAll(node);
    inputOn(node);
  },

  hideListItem: (list: Rows) => hideCells.call(list),

  /** Stops the exit of a screen. The handler of that exit does not run. */
  stay(screen: Node): void {
    for (const node of [screen, screen.child('main')]) {
      if (!node || !clock.has(node, leave)) continue;
      clock.clear(node, leave);
      inputOn(node);
    }
  },

  showListItemEnter: (list: Rows | undefined) => enterList(list, { from: { x: 5, y: 5 } }),
  showListItemAlpha: (list: Rows | undefined) => enterList(list),
  showListItemRightAlpha: (list: Rows | undefined) => enterList(list, { from: { x: 100 }, step: 150 }),
  showListItemLeftAlpha: (list: Rows | undefined) => enterList(list, { from: { x: -100 }, step: 150 }),
  showListItemUp: (list: Rows | undefined) => enterList(list, { from: { y: 8 } }),

  /** Fills a bar little by little. A value below the present one shows at once. */
  showProgressBar(bar: (Node & { value: number }) | undefined, target: number): void {
    if (!bar) return;
    Tween.clearAll(bar);
    bar.value = Math.min(bar.value, target);
    clock.frameLoop(1, bar, fill, Math.min(target, 1));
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
