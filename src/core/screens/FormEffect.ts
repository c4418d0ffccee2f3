import { clock } from '../../engine/Clock';
import type { List } from '../../engine/List';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { CommonParams } from '../CommonParams';

/** `mouseEnabled` of nodes that take no taps during an effect, to restore it afterwards. */
const inputs = new WeakMap<Node, boolean | undefined>();

/** Keeps taps from a node during an effect. Taps on a whole screen are lost, as they aren't meant for the screen below it. */
function inputOff(node: Node): void {
  if (!inputs.has(node)) inputs.set(node, node.mouseEnabled || undefined);
  node.mouseEnabled = false;
  node.isShield = node.parent === stage;
}

function inputOn(node: Node): void {
  if (!inputs.has(node) || clock.has(node, leave)) return; // the entrance has ended, but the exit has already begun
  node.mouseEnabled = inputs.get(node);
  node.isShield = false;
  inputs.delete(node);
}

function leave(this: Node, done: (() => void) | undefined): void {
  inputOn(this);
  this.alpha = 0; // before `done`, which may open the same screen again
  done?.();
}

/** Target position and row of each cell that is moving in. */
const entrances = new WeakMap<Node, { index: number; x: number; y: number }>();

/** Any list, whatever its cells are. */
type Rows = Node & Pick<List, 'startIndex' | 'getCell' | 'cells'>;

interface Entrance {
  /** Offset from the cell's position, where the move begins. */
  from?: { x?: number; y?: number };
  /** Milliseconds between the arrivals of two rows. */
  step?: number;
}

/** Lets the visible rows of a list move in one after the other. */
function enterList(list: Rows | undefined, { from: { x = 0, y = 0 } = {}, step = 50 }: Entrance = {}): void {
  if (!list) return;
  const first = list.startIndex;
  for (let index = first, cell; (cell = list.getCell(index)); index++) {
    // A cell that is still moving has not reached its position yet: use the target of that move.
    const before = Tween.isRunning(cell) ? entrances.get(cell) : undefined;
    const rest = before?.index === index ? { x: before.x, y: before.y } : { x: cell.x, y: cell.y };
    entrances.set(cell, { index, ...rest });
    cell.alpha = 0;
    cell.pos(rest.x + x, rest.y + y);
    Tween.to(cell, { ...rest, alpha: 1 }, step * (index - first) + 150, { replace: true });
  }
  list.on('undisplay', list, hideCells);
}

/** Hides the cells of a list that leaves the stage, so that its old rows don't show when it returns. */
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

/** Transitions of screens, pop-ups and lists. Nothing takes taps while it moves. */
export const FormEffect = {
  alphaDelta: 0,

  /** Scales a pop-up up from nothing. */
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
    // A tween would never end while the game is paused, so the pop-up is open at once.
    Tween.clearAll(node);
    node.alpha = node.scale = 1;
    opened();
  },

  closePopUpWindowEx: (node: Node | undefined, done?: () => void) => FormEffect.fadeOut(node, 100, done),

  /** Fades out a pop-up or a whole screen, then calls `done`. When the same node opens again, the fade is cancelled. */
  fadeOut(node: Node | undefined, ms: number, done?: () => void): void {
    if (!node) return;
    inputOff(node);
    const gone = () => {
      inputOn(node);
      done?.();
    };
    Tween.to(node, { alpha: 0 }, ms, { done: gone, replace: true });
  },

  /** Shows a screen at once and lets it take taps a moment later. */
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

  /** Makes a screen transparent after a moment. `done` usually removes the screen from the stage. */
  exitForm(node: Node | undefined, done?: () => void): void {
    if (!node) return;
    inputOff(node);
    clock.clearAll(node);
    clock.once(CommonParams.exitFormTime, node, leave, done);
  },

  /** Stops all tweens and timers of a node, and lets it take taps again. */
  halt(node: Node): void {
    Tween.clearAll(node);
    clock.clearAll(node);
    inputOn(node);
  },

  hideListItem: (list: Rows) => hideCells.call(list),

  /** Cancels the exit of a screen, without calling the `done` of that exit. */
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

  /** Fills a progress bar gradually. A value below the current one shows at once. */
  showProgressBar(bar: (Node & { value: number }) | undefined, target: number): void {
    if (!bar) return;
    Tween.clearAll(bar);
    bar.value = Math.min(bar.value, target);
    clock.frameLoop(1, bar, fill, Math.min(target, 1));
  },

  /** Lets a node's opacity pulse. Only one node pulses at a time. */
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
