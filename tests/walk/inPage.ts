/**
 * What a walk sees and does in the page that ships. Its code is closed to us: everything begins at the login window, which the game
 * shows to the phone.
 */
import type { Image } from '../../src/engine/Image';
import type { Node, Point } from '../../src/engine/Node';
import type { Stage } from '../../src/engine/Stage';
import { Newcomer } from '../helpers/Newcomer';
import { playScene } from './littleScenes';

/** What a finger draws over the glass in one go, in pixels of the window. A tap has one point. */
export type Stroke = readonly Point[];

declare global {
  var walk: {
    /** Where a finger taps a node, or the words on it. Time flies until it lies there at rest and takes the tap. */
    reach: (name: string) => Promise<Point>;
    /** Whether a finger could tap a node a moment later. Whoever reads a story taps on until it comes. */
    comes: (name: string) => Promise<boolean>;
    /** The picture that the topmost node of this name shows. */
    pictureIn: (name: string) => string | undefined;
    /** The game sees what the finger has done so far. */
    rest: () => Promise<void>;
    /** Where she closes what greets her in her room; nothing when she stands there. */
    wayHome: () => Promise<Point | undefined>;
    /** What a new player does next; nothing when her first fight is won. */
    newcomer: () => Promise<Stroke[] | undefined>;
  };
}

/** Files and answers that are on their way. */
let awaited = 0;
const noted =
  <Args extends unknown[], Answer>(ask: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    awaited++;
    try {
      return await ask(...args);
    } finally {
      setTimeout(() => awaited--, 30); // what has come is unpacked first
    }
  };
globalThis.fetch = noted(fetch.bind(globalThis));
globalThis.createImageBitmap = noted<[ImageBitmapSource], ImageBitmap>(createImageBitmap.bind(globalThis));

/** The game takes the time from its frames, and they come from here: it flies where a player would only wait. */
let frames: FrameRequestCallback[] = [];
let skipped = 0;
function frame(): void {
  const now = frames;
  frames = [];
  for (const act of now) act(performance.now() + skipped);
}
const nextFrame = requestAnimationFrame.bind(globalThis);
nextFrame(function goOn() {
  nextFrame(goOn);
  frame();
});
globalThis.requestAnimationFrame = act => frames.push(act);

/** Not there until she can log in. */
let stage!: Stage;
/** The game makes up for no longer pause between two frames. */
const LEAP = 230;

/** Nothing is drawn until this time is over. */
async function skip(ms: number): Promise<void> {
  const unseen: { draw?: () => void } = stage ?? {};
  unseen.draw = () => {};
  for (let left = ms; left > 0; left -= LEAP) {
    skipped += LEAP;
    frame();
    await new Promise(done => void setTimeout(done)); // answers are heard in between
  }
  delete unseen.draw;
}

const PATIENCE = 60_000;

/** Lets time fly until something is there. While files or answers are on their way it takes its usual course. */
async function until<Sight>(look: () => Sight | undefined | Promise<Sight | undefined>, complaint: string): Promise<Sight> {
  for (const began = performance.now(); performance.now() - began < PATIENCE;) {
    const sight = await look();
    if (sight !== undefined) return sight;
    if (awaited) await new Promise(nextFrame);
    else await skip(1000);
  }
  throw new Error(`${complaint}. On the stage: ${stage?.children.map(({ name }) => name).join(', ')}`);
}

const door = (): Node | undefined => (globalThis as { LoginWin?: { mInstance?: Node } }).LoginWin?.mInstance;
stage = await until(() => door()?.parent as Stage | undefined, 'Nobody can log in');

/** Where a point of the stage lies in the window: the browser knows best. */
function inWindow(at: Point): Point {
  const mark = Object.assign(document.createElement('i'), { style: `position:absolute;left:${at.x}px;top:${at.y}px` });
  stage.overlay?.append(mark);
  const { x, y } = mark.getBoundingClientRect();
  mark.remove();
  return { x, y };
}

/** Where in the window a finger meets what is called so: by its name, or by the words that stand on it. The topmost one counts. */
function placeOf(word: string): Point | undefined {
  for (const node of called(word, stage)) {
    const at = node.middleOnStage;
    const hit = stage.hit(at);
    if (node.contains(hit) || (node.name !== word && hit?.contains(node))) return inWindow(at);
  }
  return undefined;
}

function* called(word: string, node: Node): Generator<Node> {
  if (!node.visible) return;
  for (const child of [...node.children].reverse()) yield* called(word, child);
  if (node.name === word || ('text' in node && node.text === word)) yield node;
}

const settle = (): Promise<unknown> => until(() => (awaited ? undefined : true), 'The game never comes to rest');

async function reach(name: string): Promise<Point> {
  const atRest = async (): Promise<Point | undefined> => {
    const before = placeOf(name);
    if (!before) return undefined;
    await settle();
    await skip(1000); // a screen that has just come takes no taps
    const at = placeOf(name);
    return at?.x === before.x && at.y === before.y ? at : undefined;
  };
  return until(atRest, `Nobody can tap ${name}`);
}

async function wayHome(): Promise<Point | undefined> {
  await until(() => stage.child('MainRoom'), 'She does not come into her room');
  await settle();
  await skip(1000);
  if (placeOf('MainRoom')) return undefined;
  return placeOf('btn_back') ?? placeOf('btn_close') ?? inWindow({ x: 20, y: 20 });
}

async function comes(name: string): Promise<boolean> {
  await settle();
  await skip(400);
  return placeOf(name) !== undefined;
}

const pictureIn = (name: string): string | undefined => {
  const [node] = called(name, stage);
  return (node as Partial<Image> | undefined)?.skin;
};

let strokes: Stroke[] = [];
const hand = {
  tapAt: (x: number, y: number) => void strokes.push([inWindow({ x, y })]),
  async drag(target: Node | string, { x = 0, y = 0 }: Partial<Point>) {
    if (typeof target === 'string') throw new Error(`She draws nodes, not "${target}"`);
    const from = target.middleOnStage;
    strokes.push([from, { x: from.x + x, y: from.y + y }].map(inWindow));
  },
  run: skip,
};
const she = new Newcomer(hand, stage);

/** Two sections have brought two stars, so more of them are those of a fight. */
function hasWon(): boolean {
  const stars = stage.child('PlotMainChapter')?.child('lbl_tar_star', true) as { text: string } | undefined;
  return Number(stars?.text) > 2;
}

async function newcomer(): Promise<Stroke[] | undefined> {
  strokes = [];
  await settle();
  await skip(1000);
  if (hasWon()) return undefined;
  if (!(await playScene(stage, hand))) await she.act();
  return strokes;
}

globalThis.walk = { reach, comes, wayHome, pictureIn, rest: () => skip(LEAP), newcomer };
