import type { Node } from '../../engine/Node';
import { easeOf, Tween } from '../../engine/Tween';
import { LogUtil } from '../util/LogUtil';
import { SoundManager } from '../sound/SoundManager';
import { takeTable } from '../tables/TextTable';

const url = 'res/json/tweento.json';

/** A number, which the file may also write as a text. */
type Amount = number | string;

/** A tween and what follows it, in this order; entries at the end may be missing. `desc` is a note for people. */
type Script = readonly [
  { prop?: Record<string, Amount> },
  { time?: Amount },
  { ease?: string }?,
  { soundID?: string; loops?: Amount }?,
  { nextID?: string }?,
  { desc?: string }?,
];

/** The tweens by id. The file also has headings, which are plain texts. */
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

/** Plays the tweens of a data file, so that fades and pulses can be tuned without changing code. */
export const TweentoManager = {
  fadeStarAlpha: 0,
  fadeEndAlpha: 1,

  /**
   * `done` runs after the last tween of a chain. A chain that leads back to its beginning runs until the node's tweens are cleared. For a
   * missing id `done` runs at once, since a story may wait for it.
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

  /** Fades between two opacities until the node's tweens are cleared. All such nodes share the opacities of the latest call. */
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
