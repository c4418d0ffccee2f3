import type { DramaItem } from '../../core/dramas/DramaItem';
import type { Image } from '../../engine/Image';
import type { Chapter } from '../Chapter';
import { slides } from '../SceneEffect/entrances';
import { SceneEffect, SceneEffectAction } from '../SceneEffect';

/** An action that locks the story until its `done` is called. */
interface Waited {
  play: (picture: Image, step: DramaItem, done: () => void) => void;
  /** Whether the action interrupts auto-play. */
  pauses?: true;
  /** Whether the story continues by itself after the action. Otherwise the player taps. */
  leadsOn?: true;
}

export const waited: Readonly<Record<string, Waited>> = {
  WAKELY: { play: (_picture, _step, done) => SceneEffect.wakely(done), pauses: true, leadsOn: true },
  LIGHT_DENG: { play: (picture, _step, done) => SceneEffect.lightDeng(picture, done), pauses: true },
  HEART_JUMP: { play: (picture, step, done) => SceneEffect.heartJump(picture, step.actionImg, done) },
  CUT_PIC_EFFECT: { play: SceneEffect.showCutPicEffect, leadsOn: true },
  ENTER_SCENE: { play: (picture, _step, done) => SceneEffect.enterScene(picture, done), leadsOn: true },
};

type Action = (chapter: Chapter, step: DramaItem) => void;

const placeOf = ({ roles }: Chapter, slot: number | undefined) => (slot === undefined ? undefined : roles.roleImgSprites[slot]);

/** Actions that the story does not wait for. A new action is a row here or in `waited`. */
const beside: Readonly<Record<string, Action>> = {
  ...Object.fromEntries(
    slides.map((name): [string, Action] => [name, ({ box_active }, step) => SceneEffect.showSimpleEffect(step, box_active)]),
  ),
  [SceneEffectAction.ROLE_MOVE]: (chapter, step) => SceneEffect.showRoleAction(placeOf(chapter, step.moveRolePos), step),
  [SceneEffectAction.ROLE_CHANGE]: (chapter, step) => SceneEffect.roleChange(placeOf(chapter, step.moveRolePos), step),
  [SceneEffectAction.BLURF]: (chapter, step) => SceneEffect.showBlurf(placeOf(chapter, step.rolePos)),
  [SceneEffectAction.LOOK_AROUND]: ({ sceneBg }, step) => SceneEffect.showLookAround(sceneBg, step),
  [SceneEffectAction.exchage_bg]: ({ sceneBg }, { value = 0 }) => SceneEffect.showExchage_bg(sceneBg, value),
  [SceneEffectAction.SHOW_BLOOD]: ({ sceneBg }) => SceneEffect.showBlood(sceneBg),
  [SceneEffectAction.WAKE_UP_WHITE]: () => SceneEffect.showWakeByWhite(),
  [SceneEffectAction.SHAKE]({ sceneBg, dialogBg }, step) {
    for (const target of [sceneBg, dialogBg]) SceneEffect.showAction(target, SceneEffectAction.SHAKE, step);
  },
  SHAKE_SCREEN: chapter => SceneEffect.shakeScreen(chapter),
  SHAKE_HIGH: ({ sceneBg }, { actionValue: amplitude = 0, actionTime: ms = 0, value: mode = 0 }) =>
    SceneEffect.ShakeHigh(sceneBg, { amplitude, ms, mode }),
  STORAGE: ({ actions }, step) => actions.remember(step),
  STAR: () => SceneEffect.star(),
  FIRE: ({ sceneBg }, { value = 0 }) => SceneEffect.showFire(value, sceneBg),
  LAST_BLUR: ({ sceneBg }, step) => SceneEffect.moHu(sceneBg, step),
  TURN_BLUR_CIEAR: ({ sceneBg }, step) => SceneEffect.turnBlurClear(sceneBg, step),
  point_scale: ({ sceneBg }, step) => SceneEffect.showPointScale(sceneBg, step),
  HEARTBEAT: ({ sceneBg }) => SceneEffect.showHeartbeat(sceneBg),
  PIVOT_SCALE: ({ sceneBg }, step) => SceneEffect.showPivotScale(sceneBg, step),
};

/** Moves the background. Used for every action that has no row in `beside`; an unknown name does nothing. */
const moveScene: Action = ({ sceneBg }, step) => SceneEffect.showAction(sceneBg, step.action!, step);

export const StepAction = { showAction: (chapter: Chapter, step: DramaItem): void => (beside[step.action!] ?? moveScene)(chapter, step) };
