import { camera } from './SceneEffect/camera';
import { entrances } from './SceneEffect/entrances';
import { showMemory } from './SceneEffect/memory';
import { overlays } from './SceneEffect/overlays';
import { people } from './SceneEffect/people';
import { clearProps } from './SceneEffect/props';
import { sequences } from './SceneEffect/sequences';

/** How dramas name their effects. */
export const SceneEffectAction = {
  MOVE_X: 'moveX',
  WALK: 'walk',
  WALK_BOTTOM: 'walk_bottom',
  wakeUpWeekly: 'wakeUpWeekly',
  WAKE_UP_WHITE: 'wakeUpWhite',
  ROLE_MOVE: 'roleMove',
  ROLE_CHANGE: 'roleChange',
  RUN: 'run',
  SHAKE: 'shake',
  SHAKE_BG: 'shakeBg',
  BLURF: 'blur',
  LOOK_AROUND: 'look_around',
  exchage_bg: 'exchage_bg',
  SHOW_BLOOD: 'showBlood',
} as const;

/**
 * What can happen to a scene. Nothing here knows a story: it gets the nodes to play with, and the numbers and keys of a step. An
 * effect that ends in a definite way says so through its `done`, also when it has nothing to show; whether anybody waits for it is the
 * caller's affair. To add one: write it beside its kin in `SceneEffect/`, and name it in the table of `StepActions/`.
 */
export const SceneEffect = {
  ...SceneEffectAction,
  ...camera,
  ...overlays,
  ...entrances,
  ...people,
  ...sequences,
  showMemory,
  /** The drama is over: nothing of any effect stays beside a picture or over the stage. */
  clear: clearProps,
};
