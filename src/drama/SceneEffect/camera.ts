/** Effects that move the background, the dialogue or the whole screen. */
import { tweenInTurn, type TweenStep } from '../../core/screens/tweenInTurn';
import { middle } from '../../engine/Pins';
import type { DramaItem } from '../../core/dramas/DramaItem';
import { DesignSize } from '../../core/screens/DesignSize';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { coverStage, putAbove, scenery } from './props';

/** Amount, duration and delay of an action. */
type Amounts = Pick<DramaItem, 'actionValue' | 'actionTime' | 'actionDelayTime'>;

interface Move {
  goal?: { x?: number; scale?: number };
  update?: () => void;
  done?: () => void;
}

/** Swings the target along one axis while it moves, for walking and trembling. */
function rocking(target: Node, axis: 'x' | 'y', pace: number): () => void {
  let phase = 0;
  return () => {
    phase += pace;
    target[axis] += Math.sin(phase);
  };
}

/** A tremble that ends at the starting position. */
function shaking(target: Node, pace: number): Move {
  const { y } = target;
  return { update: rocking(target, 'y', pace), done: () => (target.y = y) };
}

/** Moves the pivot to the upper left corner, so that the target grows from there. */
function holdCorner(target: Node): void {
  Tween.clearAll(target);
  Object.assign(target, { pivotX: 0, pivotY: 0, x: 0, y: 0 });
}

const WALK_PACE = 0.2;

/** Movements by the name of the action. */
const moves: Readonly<Record<string, (target: Node, value: number) => Move>> = {
  moveX(target, value) {
    const x = target.x + value;
    return { goal: { x, scale: Math.max(target.scale, 1 + (2 * Math.abs(x - DesignSize.designWidth / 2)) / DesignSize.designWidth) } };
  },
  walk: target => ({ goal: { scale: target.scale * 1.2 } }),
  walk_bottom(target, value) {
    target.pivotY = target.y = DesignSize.designHeight; // the target grows from its lower edge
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

/** Whether the shake of `ShakeHigh` repeats. */
let repeats = false;
/** The y position at which a high shake ends, a little above the middle. */
const REST_Y = 320;

export const camera = {
  /** Plays a movement by name. An unknown name does nothing. */
  showAction(target: Node | undefined, name: string, { actionValue = 1, actionTime = 0, actionDelayTime = 0 }: Amounts): void {
    if (!target) return;
    if (name === 'HandToBig') return showHand(target, actionValue, { ms: actionTime, delay: actionDelayTime });
    const { goal = {}, ...options } = moves[name]?.(target, actionValue) ?? {};
    Tween.to(target, goal, actionTime, { ...options, delay: actionDelayTime });
  },

  /** A copy of the background swells over the whole stage and fades out. */
  showHeartbeat(picture: Image | undefined): void {
    if (!picture?.name) return;
    const sheet = coverStage();
    sheet.addChild(scenery(picture.name));
    Tween.to(sheet, { scale: sheet.scale * 2.3, alpha: 0 }, 400, { done: () => sheet.removeSelf() });
  },

  /** Zooms out from a detail to the whole picture. */
  showPivotScale(picture: Image | undefined, step: DramaItem): void {
    if (!picture) return;
    const { actionPivotX: x = picture.x, actionPivotY: y = picture.y, actionValue = 1, actionTime = 1000 } = step;
    Object.assign(picture, { pivotX: x, pivotY: y, x, y, scale: actionValue });
    Tween.to(picture, { scale: 1 }, actionTime);
  },

  /** Lets the opacity pulse until the target's tweens are cleared. */
  showBlurf(target: Node | undefined): void {
    if (!target) return;
    Tween.clearAll(target);
    const breathe = (): void => tweenInTurn(target, alphas([1, 700], [0.85, 700], [1, 700], [0.75, 900]), breathe);
    breathe();
  },

  /** Moves the picture as if looking up, left, down and right. */
  showLookAround(picture: Image | undefined, { actionDelayTime: delay = 0 }: Amounts): void {
    if (!picture) return;
    const ways = [{ scale: 1.2, y: 288 }, { x: 652, y: 360 }, { x: 780, y: 432 }, { x: 908, y: 360 }, { x: 780 }];
    tweenInTurn(
      picture,
      ways.map((goal, i): TweenStep => [goal, 800, i ? {} : { delay }]),
    );
  },

  showPointScale(picture: Image | undefined, step: DramaItem): void {
    if (!picture) return;
    const { actionPointX: x = picture.x, actionPointY: y = picture.y, actionValue: scale = 1, actionDelayTime: delay = 0 } = step;
    Tween.to(picture, { x, y, scale }, 1000, { delay });
  },

  /** Shakes the whole screen shortly. */
  shakeScreen(target: Node): void {
    const jolts = [3, -3, 3, -3, 3, -3, 3, -3, 3, -3, 0];
    tweenInTurn(
      target,
      jolts.map((y, i): TweenStep => [{ y }, 30, { ease: 'elasticIn', delay: i ? 0 : 100 }]),
    );
  },

  /** Shakes the target. With `mode` 1 this repeats every second, until a call with another mode. */
  ShakeHigh(target: Node, { amplitude, ms, mode }: { amplitude: number; ms: number; mode: number }): void {
    camera.letShake(mode);
    const shake = (delay: number): void =>
      tweenInTurn(
        target,
        [amplitude, -amplitude, amplitude, 0].map((high, i): TweenStep => [{ y: REST_Y + high }, ms, i ? {} : { delay }]),
        () => repeats && shake(1000),
      );
    shake(0);
  },

  letShake(mode: number): void {
    repeats = mode === 1;
  },

  /** Zooms into the background while it fades out. */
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

/** Tweens from one opacity to the next. */
export const alphas = (...steps: readonly (readonly [alpha: number, ms: number, delay?: number])[]): TweenStep[] =>
  steps.map(([alpha, ms, delay = 0]): TweenStep => [{ alpha }, ms, { delay }]);

/** Shows a hand, which stays until a step removes it by its name. */
function showHand(target: Node, value: number, { ms, delay }: { ms: number; delay: number }): void {
  const hand = Object.assign(new Image('res/image/hudong/hand.png'), { name: 'hand', ...middle, x: 780, y: 360 });
  Tween.to(putAbove(target, hand), { scale: value }, ms, { delay });
}
