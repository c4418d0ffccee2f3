import { askToRetry } from '../common/askToRetry';
import type { DramaItem } from '../core/dramas/DramaItem';
import { WaitingSign } from '../core/screens/WaitingSign';
import { SoundTable } from '../core/sound/SoundTable';
import { LogUtil } from '../core/util/LogUtil';
import type { Image } from '../engine/Image';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';

/** What a scene gets from the story that starts it. */
export interface SceneContext {
  /**
   * Continues the story, because the scene has ended or pauses. Most scenes pass no result; some pass the name of a branch or a choice.
   * Only the first call counts.
   */
  callback: (result?: string | number) => void;
  /** The background picture of the story. Scenes may add nodes beside it. */
  sceneBg: Image;
  /** The step that has started the scene. */
  item: DramaItem;
  /** The layer between the story's picture and its dialogue, for scenes that stay while the story continues. */
  box: Node;
}

export interface ActiveRow {
  /** An atlas or single pictures, loaded before the scene starts and released after it. */
  files?: string | readonly string[];
  /** Ids of sounds that load while the scene opens, so that they are heard at the first touch. */
  sounds?: readonly string[];
  /** Whether later steps of the same type resume the scene. */
  isResumable?: true;
  start: (context: SceneContext) => void;
}

/**
 * The scenes by the type that a story step names. Each file in `scenes/` and `later/` exports its own `rows`:
 *
 *   export const rows: ActiveRows = { TEA: { files: 'res/ani/activeUI/tea.atlas', start: context => new MakeTea().init(context.callback) } };
 */
export type ActiveRows = Readonly<Record<string, ActiveRow>>;

const parts = import.meta.glob<ActiveRows | undefined>(['./scenes/*.ts', './later/*.ts'], { eager: true, import: 'rows' });
const rows = new Map(Object.values(parts).flatMap(part => Object.entries(part ?? {})));

/**
 * Types of resumable scenes that could not start. Later steps that would resume such a scene are skipped too, as they would show it from
 * its middle on.
 */
const failed = new Set<string>();
/** A new object for each story, so that a scene is dropped when its story has ended while the scene was loading. */
let story = Symbol();

/**
 * Number of starts so far. Each start has a loader group of its own, so that the end of one scene doesn't release the files of the next.
 */
let starts = 0;
/** Milliseconds without any data after which the player is asked whether to try again, as files of the scene are still missing. */
const SILENCE = 10_000;
/** Shows that a scene is loading. Taps reach the story below, which says why it can't be left. */
const sign = Object.assign(new WaitingSign(), { mouseEnabled: false });

export const ActiveLauncher = {
  /** Forgets the scenes of a story that has ended. */
  clearData(): void {
    failed.clear();
    story = Symbol();
    sign.removeSelf();
  },

  /**
   * Starts a scene, and shows a sign while its files are loading, unless the story goes on meanwhile. If files can't be loaded, the player can
   * try again or go on without the scene. She is asked because a game that she never saw may count as lost.
   */
  showInterActive(type: string, context: SceneContext, { storyWaits = true } = {}): void {
    const group = `active ${++starts}`;
    let isOver = false;
    const callback: SceneContext['callback'] = result => {
      if (isOver) return;
      isOver = true;
      loader.clearResByGroup(group);
      stage.pointers.taps.ignoreStrokes(); // the player may still be wiping or shaking
      context.callback(result);
    };
    const row = rows.get(type);
    const skip = (why: string): void => {
      if (row?.isResumable) failed.add(type);
      LogUtil.error(`The scene ${type} ${why}, so the story goes on without it`);
      callback();
    };
    if (!row) return skip('does not exist');
    if (failed.has(type)) return skip('could not start at an earlier step');
    const mine = story;
    const files = [row.files ?? []].flat();
    const sounds = (row.sounds ?? []).flatMap(id => SoundTable.peek(id) ?? []);
    loader.load(sounds, { ahead: true }); // outside the group, which is released with the scene while the last sounds still play
    const start = (): void => {
      if (story !== mine) return callback(); // the player has left that story
      if (storyWaits) sign.removeSelf();
      const missing = files.filter(file => !loader.has(file));
      const goOn = (): void => skip(`lacks ${missing.join(', ')}`);
      if (!missing.length) row.start({ ...context, callback });
      else if (storyWaits) askToRetry(load, goOn);
      else goOn();
    };
    const load = (): void => {
      if (storyWaits) sign.open();
      loader.load(files, { group, silence: SILENCE, done: start });
    };
    if (files.length) load();
    else start();
  },
};
