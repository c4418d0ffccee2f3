import type { DramaItem } from '../core/dramas/DramaItem';
import { LogUtil } from '../core/util/LogUtil';
import type { Image } from '../engine/Image';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';

/** What the story hands over to a scene. */
export interface Handover {
  /**
   * The scene is over, or pauses: the story goes on. Most scenes tell nothing; some name the branch that follows, or a choice. What
   * comes a second time is not heard.
   */
  callback: (result?: string | number) => void;
  /** The picture of the story. A scene may put something beside it. */
  sceneBg: Image;
  /** The step that has started it. */
  item: DramaItem;
  /** For scenes that stay while the story goes on: it lies over the picture and below the dialogue. */
  box: Node;
}

export interface ActiveRow {
  /** An atlas, or single pictures, that must be there when it starts. They leave the memory when the scene is over. */
  files?: string | readonly string[];
  /** Later steps of its type may go on with it. */
  goesOn?: true;
  start: (hand: Handover) => void;
}

/**
 * The scenes by the types that steps name. Each file in `scenes/` and `later/` brings its own, so the next one is a new file there:
 *
 *   export const rows: ActiveRows = { TEA: { files: 'res/ani/activeUI/tea.atlas', start: hand => new MakeTea().init(hand.callback) } };
 */
export type ActiveRows = Readonly<Record<string, ActiveRow>>;

const parts = import.meta.glob<ActiveRows | undefined>(['./scenes/*.ts', './later/*.ts'], { eager: true, import: 'rows' });
const rows = new Map(Object.values(parts).flatMap(part => Object.entries(part ?? {})));

/** Scenes that go on and could not begin. She would come into the middle of them, and nothing would end them. */
const missed = new Set<string>();
/** One for each story. What is asked for in one must not open in the next. */
let story = Symbol();

/** Each start holds its files by itself: one that was left must not take them from the next. */
let starts = 0;
/** The longest wait for the files of a scene. The story stands still meanwhile. */
const PATIENCE = 10_000;

export const ActiveLauncher = {
  /** The story is over. */
  clearData(): void {
    missed.clear();
    story = Symbol();
  },

  /** Starts a scene. One that can't be played is over at once: the story never waits for nothing. */
  showInterActive(type: string, hand: Handover): void {
    const group = `active ${++starts}`;
    let isOver = false;
    const callback: Handover['callback'] = result => {
      if (isOver) return;
      isOver = true;
      loader.clearResByGroup(group);
      hand.callback(result);
    };
    const row = rows.get(type);
    const pass = (why: string): void => {
      if (row?.goesOn) missed.add(type);
      LogUtil.error(`The scene ${type} ${why}, so the story goes on without it`);
      callback();
    };
    if (!row) return pass('does not exist');
    if (missed.has(type)) return pass('has begun without her');
    const mine = story;
    const files = [row.files ?? []].flat();
    const start = (): void => {
      if (story !== mine) return callback(); // she has left it
      const missing = files.filter(file => !loader.has(file));
      if (missing.length) pass(`lacks ${missing.join(', ')}`);
      else row.start({ ...hand, callback });
    };
    if (files.length) loader.load(files, { group, patience: PATIENCE, done: start });
    else start();
  },
};
