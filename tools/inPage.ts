/** What the tools do inside the page, in the game's own modules. They find it as `inPage`. */
import { Container, TextureSource } from 'pixi.js';
import { EventManager } from '../src/core/EventManager';
import { FormEntityMap } from '../src/core/FormEntityMap';
import { FormID } from '../src/core/FormID';
import { clock, wallClock } from '../src/engine/Clock';
import { Dispatcher } from '../src/engine/Dispatcher';
import { files } from '../src/engine/files';
import { http } from '../src/engine/Http';
import { loader } from '../src/engine/Loader';
import { Node, type Point } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { Tween } from '../src/engine/Tween';
import { LoginWin } from '../src/windows/LoginWin';

declare global {
  var inPage: {
    enterGame: typeof enterGame;
    formIdOf: typeof formIdOf;
    openForm: typeof openForm;
    placeOf: typeof placeOf;
    alive: typeof alive;
    running: typeof running;
  };
}

/** Files and answers that are on their way. */
const awaited = new Set<{ what: unknown }>();
const noted =
  <Args extends unknown[], Answer>(ask: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    const note = { what: args[0] };
    awaited.add(note);
    try {
      return await ask(...args);
    } finally {
      awaited.delete(note);
    }
  };
const { read, picture, font } = files.machine;
files.machine = { read: noted(read), picture: noted(picture), font: noted(font) };
http.transport = noted(http.transport);

const PATIENCE = 60_000;

/** Lets the game's time run until this is so. */
async function until(isSo: () => boolean, what: string): Promise<void> {
  for (const began = performance.now(); !isSo();) {
    if (performance.now() - began > PATIENCE) throw new Error(`${what}. On their way: ${JSON.stringify([...awaited]) || 'nothing'}`);
    clock.run(1000);
    await new Promise(done => setTimeout(done, 30));
  }
}

/** Lets the game's time run until all files and answers have come and every entrance is over. */
export async function settle(): Promise<void> {
  clock.run(1000);
  await new Promise(done => setTimeout(done, 30));
  await until(() => awaited.size === 0, 'The game never comes to rest');
  clock.run(1000);
}

/** From the splash through the login into the game, as fast as the files come. */
async function enterGame(): Promise<void> {
  const door = () => stage.child('LoginWin') as LoginWin | undefined;
  await until(() => door()?.lbl_fast_login.visible === true, 'Nobody can log in');
  LoginWin.Instance.fastStart();
  await until(() => !door(), 'The game does not begin');
  await settle();
}

/** The form id of a screen as people write its name: "CatMain" is CAT_MAIN. */
function formIdOf(name: string): FormID | undefined {
  const plain = (text: string) => text.replaceAll('_', '').toLowerCase();
  return Object.entries(FormID).find(([form]) => plain(form) === plain(name))?.[1];
}

/** Opens a screen of the running game. */
export function startForm(id: FormID, ...args: unknown[]): void {
  EventManager.InitForm(id, ...args);
  const screen = FormEntityMap.getFormEntity(id) as (Node & { init?(): void }) | undefined;
  if (!screen?.displayed) screen?.init?.(); // this one is opened by whoever sends its id
}

/** The same by its name, until all of it is there; `alone` takes everything else off the stage. */
async function openForm(name: string, alone = false): Promise<void> {
  const id = formIdOf(name);
  if (id === undefined) return console.error(`There is no screen "${name}" in src/core/FormID.ts.`);
  if (alone) for (const child of [...stage.children]) child.removeSelf();
  startForm(id);
  await settle();
}

/** Where the middle of a node lies in the window, for a real finger; undefined while nobody can see or tap a node of this name. */
function placeOf(name: string): Point | undefined {
  const node = stage.child(name, true);
  for (let each = node; each; each = each.parent) if (!each.visible || !each.alpha) return undefined;
  if (!node?.displayed) return undefined;
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  if (!node.contains(stage.hit({ x, y }))) return undefined; // under the loading mask, for instance
  const mark = Object.assign(document.createElement('i'), { style: `position:absolute;left:${x}px;top:${y}px` });
  stage.overlay?.append(mark); // the browser knows best how the stage lies in the window
  const box = mark.getBoundingClientRect();
  mark.remove();
  return { x: box.x, y: box.y };
}

/** What a benchmark counts: live objects by their prototype, and what runs. */
const alive = {
  nodes: Node.prototype,
  containers: Container.prototype,
  textures: TextureSource.prototype,
  dispatchers: Dispatcher.prototype,
};
const running = () => ({ timers: clock.count + wallClock.count, tweens: Tween.count, files: loader.heldPaths.length });

globalThis.inPage = { enterGame, formIdOf, openForm, placeOf, alive, running };
