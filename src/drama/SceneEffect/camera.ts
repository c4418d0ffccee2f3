/** Effects that move what is there: the picture of a scene, the dialogue, the whole screen. */
import { moveOn, type Leg } from '../../core/screens/moveOn';
import { middle } from '../../engine/Pins';
import type { DramaItem } from '../../core/dramas/DramaItem';
import { DesignSize } from '../../core/screens/DesignSize';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { putAbove, scenery } from './props';

/** How far, how long and how late an action of a step is. */
type Amounts = Pick<DramaItem, 'actionValue' | 'actionTime' | 'actionDelayTime'>;

interface Move {
  goal?: { x?: number; scale?: number };
  update?: () => void;
  done?: () => void;
}

/** A step of whoever walks, or a tremble: the target rocks along one axis while it moves. */
function rocking(target: Node, axis: 'x' | 'y', pace: number): () => void {
  let phase = 0;
  return () => {
    phase += pace;
    target[axis] += Math.sin(phase);
  };
}

/** Ends where it has begun. */
function shaking(target: Node, pace: number): Move {
  const { y } = target;
  return { update: rocking(target, 'y', pace), done: () => (target.y = y) };
}

/** From now on it swells out of its upper left corner. */
function holdCorner(target: Node): void {
  Tween.clearAll(target);
  Object.assign(target, { pivotX: 0, pivotY: 0, x: 0, y: 0 });
}

const WALK_PACE = 0.2;

/** By the name of the action. */
const moves: Readonly<Record<string, (target: Node, value: number) => Move>> = {
  moveX(target, value) {
    const x = target.x + value;
    return { goal: { x, scale: Math.max(target.scale, 1 + (2 * Math.abs(x - DesignSize.designWidth / 2)) / DesignSize.designWidth) } };
  },
  walk: target => ({ goal: { scale: target.scale * 1.2 } }),
  walk_bottom(target, value) {
    target.pivotY = target.y = DesignSize.designHeight; // it stands on its lower edge
    return { goal: { scale: target.scale * value } };
  },
  WALK_HEAD(target, value) {
    holdCorner(target);
    return { goal: { scale: target.scale * value } };
  },
  WALK_HEAD_RESET(target) {
    holdCorner(target);
    return { goal: { scale: 1 } };
  },
  run: (target, value) => ({ goal: { scale: target.scale * value }, update: rocking(target, 'y', WALK_PACE) }),
  waggle: (target, value) => ({ goal: { scale: target.scale * value }, update: rocking(target, 'x', WALK_PACE) }),
  shake: shaking,
  shakeBg: shaking,
  SCALE: (_target, value) => ({ goal: { scale: value } }),
};

/** Another high shake follows, and so on, until one asks for no more. */
let repeats = false;
/** A high shake comes to rest a little above the middle. */
const REST_Y = 320;

export const camera = {
  /** An unknown name moves nothing. */
  showAction(target: Node | undefined, name: string, { actionValue = 1, actionTime = 0, actionDelayTime = 0 }: Amounts): void {
    if (!target) return;
    if (name === 'HandToBig') return showHand(target, actionValue, { ms: actionTime, delay: actionDelayTime });
    const { goal = {}, ...options } = moves[name]?.(target, actionValue) ?? {};
    Tween.to(target, goal, actionTime, { ...options, delay: actionDelayTime });
  },

  /** The picture swells over the people before it, and is gone. */
  showHeartbeat(picture: Image | undefined): void {
    if (!picture?.name) return;
    const beat = putAbove(picture.parent!.children.at(-1)!, scenery(picture.name, { alpha: 0.7 }));
    Tween.to(beat, { scale: 2.3, alpha: 0 }, 400, { done: () => beat.removeSelf() });
  },

  /** From near by back to the whole picture. */
  showPivotScale(picture: Image | undefined, step: DramaItem): void {
    if (!picture) return;
    const { actionPivotX: x = picture.x, actionPivotY: y = picture.y, actionValue = 1, actionTime = 1000 } = step;
    Object.assign(picture, { pivotX: x, pivotY: y, x, y, scale: actionValue });
    Tween.to(picture, { scale: 1 }, actionTime);
  },

  /** It fades a little, and comes back, and so on until its tweens are cleared. */
  showBlurf(target: Node | undefined): void {
    if (!target) return;
    Tween.clearAll(target);
    const breathe = (): void => moveOn(target, alphas([1, 700], [0.85, 700], [1, 700], [0.75, 900]), breathe);
    breathe();
  },

  /** Up, left, down, right, and back to the middle. */
  showLookAround(picture: Image | undefined, { actionDelayTime: delay = 0 }: Amounts): void {
    if (!picture) return;
    const ways = [{ scale: 1.2, y: 288 }, { x: 652, y: 360 }, { x: 780, y: 432 }, { x: 908, y: 360 }, { x: 780 }];
    moveOn(
      picture,
      ways.map((goal, i): Leg => [goal, 800, i ? {} : { delay }]),
    );
  },

  showPointScale(picture: Image | undefined, step: DramaItem): void {
    if (!picture) return;
    const { actionPointX: x = picture.x, actionPointY: y = picture.y, actionValue: scale = 1, actionDelayTime: delay = 0 } = step;
    Tween.to(picture, { x, y, scale }, 1000, { delay });
  },

  /** A jolt through the whole screen. */
  shakeScreen(target: Node): void {
    const jolts = [3, -3, 3, -3, 3, -3, 3, -3, 3, -3, 0];
    moveOn(
      target,
      jolts.map((y, i): Leg => [{ y }, 30, { ease: 'elasticIn', delay: i ? 0 : 100 }]),
    );
  },

  /** With `mode` 1 it shakes again every second. Then the next one with another mode is the last. */
  ShakeHigh(target: Node, { amplitude, ms, mode }: { amplitude: number; ms: number; mode: number }): void {
    camera.letShake(mode);
    const shake = (delay: number): void =>
      moveOn(
        target,
        [amplitude, -amplitude, amplitude, 0].map((high, i): Leg => [{ y: REST_Y + high }, ms, i ? {} : { delay }]),
        () => repeats && shake(1000),
      );
    shake(0);
  },

  letShake(mode: number): void {
    repeats = mode === 1;
  },

  /** She goes into the picture. */
  enterScene(picture: Image | undefined, done: () => void): void {
    if (!picture) return done();
    Object.assign(picture, { alpha: 1, scale: 1 });
    const arrive = (): void => {
      picture.scale = 1;
      done();
    };
    Tween.to(picture, { alpha: 0, scale: 1.5 }, 1000, { done: arrive });
  },
};

/** One opacity after the other. */
export const alphas = (...steps: readonly (readonly [alpha: number, ms: number, delay?: number])[]): Leg[] =>
  steps.map(([alpha, ms, delay = 0]): Leg => [{ alpha }, ms, { delay }]);

/** It stays until a step takes it away by its name. */
function showHand(target: Node, value: number, { ms, delay }: { ms: number; delay: number }): void {
  const hand = Object.assign(new Image('res/image/hudong/hand.png'), { name: 'hand', ...middle, x: 780, y: 360 });
  Tween.to(putAbove(target, hand), { scale: value }, ms, { delay });
}
