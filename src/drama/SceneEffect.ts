import { camera } from './SceneEffect/camera';
import { entrances } from './SceneEffect/entrances';
import { showMemory } from './SceneEffect/memory';
import { overlays } from './SceneEffect/overlays';
import { people } from './SceneEffect/people';
import { clearProps } from './SceneEffect/props';
import { sequences } from './SceneEffect/sequences';

/** The names of effects in drama files. */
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
 * All effects of a scene. They get nodes and the values of a step, and know no story. An effect that ends calls `done`, also when it has
 * nothing to show. To add one, write it in `SceneEffect/` and add it to a table in `StepActions/`.
 */
export const SceneEffect = {
  ...SceneEffectAction,
  ...camera,
  ...overlays,
  ...entrances,
  ...people,
  ...sequences,
  showMemory,
  /** Removes the props of all effects when the drama ends. */
  clear: clearProps,
};
