import type { Node } from '../../engine/Node';
import { easeOf, Tween } from '../../engine/Tween';
import { LogUtil } from '../util/LogUtil';
import { SoundManager } from '../sound/SoundManager';
import { takeTable } from '../tables/TextTable';

const url = 'res/json/tweento.json';

/** A number, also when the file writes it as a text. */
type Amount = number | string;

/**
 * One move and what comes after it. The entries are read by their places; those at the end may be left off. `desc` is for people.
 */
type Script = readonly [
  { prop?: Record<string, Amount> },
  { time?: Amount },
  { ease?: string }?,
  { soundID?: string; loops?: Amount }?,
  { nextID?: string }?,
  { desc?: string }?,
];

/** The headings between the scripts are texts. */
let jsonData: Readonly<Record<string, Script | string>> | undefined;

function scriptOf(id: string): Script | undefined {
  jsonData ??= takeTable<NonNullable<typeof jsonData>>(url);
  const script = jsonData && Object.hasOwn(jsonData, id) ? jsonData[id] : undefined;
  if (script && typeof script !== 'string' && script.length > 1) return script;
  LogUtil.trace(jsonData ? `Tweento 配置错误： ${id}` : `配置有错误，检查配置！！！ 路径：${url}`);
  return undefined;
}

const numbers = (prop: Record<string, Amount> = {}) =>
  Object.fromEntries(Object.entries(prop).map(([name, value]) => [name, Number(value)]));

/** Moves nodes as the scripts of a data file say, so that fades and pulses can be tuned without the screens. */
export const TweentoManager = {
  fadeStarAlpha: 0,
  fadeEndAlpha: 1,

  /**
   * `done` runs at the end of the last script. A chain that leads back to its own beginning has none and runs until the node is
   * cleared. A script that is missing is over at once, or a story would wait for it for ever.
   */
  play(node: Node | undefined, id: string, done?: () => void, { delay = 0, replace = false } = {}): void {
    if (!node) return;
    const script = scriptOf(id);
    if (!script) return done?.();
    const [{ prop }, { time }, { ease } = {}, { soundID, loops = 1 } = {}, { nextID } = {}] = script;
    if (soundID) SoundManager.playSound(soundID, { loops: Number(loops) });
    const next = nextID ? () => TweentoManager.play(node, nextID, done, { replace }) : done;
    Tween.to(node, numbers(prop), Number(time) || 0, { ease: easeOf(ease), delay, replace, done: next });
  },

  /** Swings between two opacities until the node is cleared. All nodes that swing use the values of the latest call. */
  FadeInAndOut(node: Node | undefined, from = 1, to = 0): void {
    if (!node) return;
    TweentoManager.clearAll(node);
    TweentoManager.fadeStarAlpha = from;
    TweentoManager.fadeEndAlpha = to;
    TweentoManager.FadeOut(node);
  },

  FadeOut(node: Node): void {
    node.alpha = TweentoManager.fadeEndAlpha;
    Tween.to(node, { alpha: TweentoManager.fadeStarAlpha }, 2000, { delay: 500, done: () => TweentoManager.FadeIn(node) });
  },

  FadeIn(node: Node): void {
    node.alpha = TweentoManager.fadeStarAlpha;
    Tween.to(node, { alpha: TweentoManager.fadeEndAlpha }, 2000, { delay: 500, done: () => TweentoManager.FadeOut(node) });
  },

  clearAll(node: Node): void {
    Tween.clearAll(node);
  },
};
