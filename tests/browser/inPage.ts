/**
 * Finds and operates the screens of a built page for the browser tests. The page's code can't be imported, so the stage is found through
 * the login screen, which the game exposes to the phone as a global.
 */
import type { Image } from '../../src/engine/Image';
import type { Node, Point } from '../../src/engine/Node';
import type { Stage } from '../../src/engine/Stage';
import { PlayerBot } from '../helpers/PlayerBot';
import { playScene } from './interactiveScenes';

/** One movement of a finger, as points in pixels of the window. A tap has one point. */
export type Stroke = readonly Point[];

declare global {
  var driver: {
    /** Runs the game fast until the node with this name or text lies still and takes taps. Returns the place of the node in the window. */
    locate: (name: string) => Promise<Point>;
    /** Runs the game for 400 ms, then returns whether a node can be tapped. Tests tap through a story until this is true. */
    canTap: (name: string) => Promise<boolean>;
    /** The path of the picture in the topmost node of this name. */
    pictureIn: (name: string) => string | undefined;
    /** Runs the game for a moment, so that it handles the last pointer events. */
    handleInput: () => Promise<void>;
    /** Where to tap to close a pop-up over the main room; `undefined` when nothing covers the room. */
    popUpExit: () => Promise<Point | undefined>;
    /** The next movements of a new player; `undefined` when the first fight is won. */
    botMoves: () => Promise<Stroke[] | undefined>;
  };
}

/** Number of files and server answers that are still loading. */
let pending = 0;
const counted =
  <Args extends unknown[], Answer>(ask: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    pending++;
    try {
      return await ask(...args);
    } finally {
      setTimeout(() => pending--, 30); // the game first has to process the answer
    }
  };
globalThis.fetch = counted(fetch.bind(globalThis));
globalThis.createImageBitmap = counted<[ImageBitmapSource], ImageBitmap>(createImageBitmap.bind(globalThis));

/** Frame callbacks of the game. The game takes its time from them, so calling them with a later time speeds it up. */
let frames: FrameRequestCallback[] = [];
let skipped = 0;
function frame(): void {
  const now = frames;
  frames = [];
  for (const act of now) act(performance.now() + skipped);
}
const nextFrame = requestAnimationFrame.bind(globalThis);
/** Ten frames a second are enough here. The software renderer would spend most of the tests' processor time on sixty. */
setInterval(() => nextFrame(frame), 100);
globalThis.requestAnimationFrame = act => frames.push(act);

/** The stage of the game; `undefined` until the login screen shows. */
let stage!: Stage;
/** The game's clock advances by at most so many milliseconds in a frame. */
const MAX_FRAME = 230;

/** Runs the game for `ms` at once, without drawing. */
async function fastForward(ms: number): Promise<void> {
  const unseen: { draw?: () => void } = stage ?? {};
  unseen.draw = () => {};
  for (let left = ms; left > 0; left -= MAX_FRAME) {
    skipped += MAX_FRAME;
    frame();
    await new Promise(done => void setTimeout(done)); // answers arrive in between
  }
  delete unseen.draw;
}

const TIME_OUT = 60_000;

/** Runs the game fast until `look` returns a value. While files or answers are loading, time has its usual speed. */
async function waitFor<Sight>(look: () => Sight | undefined | Promise<Sight | undefined>, complaint: string): Promise<Sight> {
  for (const began = performance.now(); performance.now() - began < TIME_OUT;) {
    const sight = await look();
    if (sight !== undefined) return sight;
    if (pending) await new Promise(nextFrame);
    else await fastForward(1000);
  }
  throw new Error(`${complaint}. On the stage: ${stage?.children.map(({ name }) => name).join(', ')}`);
}

const loginScreen = (): Node | undefined => (globalThis as { LoginWin?: { mInstance?: Node } }).LoginWin?.mInstance;
stage = await waitFor(() => loginScreen()?.parent as Stage | undefined, 'Nobody can log in');

/** Converts a point of the stage to the window. The browser computes it, with all rotations and scales of the page. */
function inWindow(at: Point): Point {
  const mark = Object.assign(document.createElement('i'), { style: `position:absolute;left:${at.x}px;top:${at.y}px` });
  stage.overlay?.append(mark);
  const { x, y } = mark.getBoundingClientRect();
  mark.remove();
  return { x, y };
}

/** The point of the window where a tap meets the topmost node with this name or text; `undefined` when something covers the node. */
function tapPointOf(word: string): Point | undefined {
  for (const node of nodesNamed(word, stage)) {
    const at = node.middleOnStage;
    const hit = stage.hit(at);
    if (node.contains(hit) || (node.name !== word && hit?.contains(node))) return inWindow(at);
  }
  return undefined;
}

function* nodesNamed(word: string, node: Node): Generator<Node> {
  if (!node.visible) return;
  for (const child of [...node.children].reverse()) yield* nodesNamed(word, child);
  if (node.name === word || ('text' in node && node.text === word)) yield node;
}

const waitForLoads = (): Promise<unknown> => waitFor(() => (pending ? undefined : true), 'The game never stops loading');

async function locate(name: string): Promise<Point> {
  const atRest = async (): Promise<Point | undefined> => {
    const before = tapPointOf(name);
    if (!before) return undefined;
    await waitForLoads();
    await fastForward(1000); // a screen that has just opened takes no taps
    const at = tapPointOf(name);
    return at?.x === before.x && at.y === before.y ? at : undefined;
  };
  return waitFor(atRest, `Nobody can tap ${name}`);
}

async function popUpExit(): Promise<Point | undefined> {
  await waitFor(() => stage.child('MainRoom'), 'The main room does not open');
  await waitForLoads();
  await fastForward(1000);
  if (tapPointOf('MainRoom')) return undefined;
  return tapPointOf('btn_back') ?? tapPointOf('btn_close') ?? inWindow({ x: 20, y: 20 });
}

async function canTap(name: string): Promise<boolean> {
  await waitForLoads();
  await fastForward(400);
  return tapPointOf(name) !== undefined;
}

const pictureIn = (name: string): string | undefined => {
  const [node] = nodesNamed(name, stage);
  return (node as Partial<Image> | undefined)?.skin;
};

let strokes: Stroke[] = [];
const input = {
  tapAt: (x: number, y: number) => void strokes.push([inWindow({ x, y })]),
  async drag(target: Node | string, { x = 0, y = 0 }: Partial<Point>) {
    if (typeof target === 'string') throw new Error(`The bot drags nodes, not "${target}"`);
    const from = target.middleOnStage;
    strokes.push([from, { x: from.x + x, y: from.y + y }].map(inWindow));
  },
  run: fastForward,
};
const bot = new PlayerBot(input, stage);

/** Whether the first fight is won: two stars come from reading, so a third one is from a fight. */
function hasWon(): boolean {
  const stars = stage.child('PlotMainChapter')?.child('lbl_tar_star', true) as { text: string } | undefined;
  return Number(stars?.text) > 2;
}

async function botMoves(): Promise<Stroke[] | undefined> {
  strokes = [];
  await waitForLoads();
  await fastForward(1000);
  if (hasWon()) return undefined;
  if (!(await playScene(stage, input))) await bot.act();
  return strokes;
}

globalThis.driver = { locate, canTap, popUpExit, pictureIn, handleInput: () => fastForward(MAX_FRAME), botMoves };
