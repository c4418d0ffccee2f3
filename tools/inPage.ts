/** What the tools do inside the page, in the game's own modules. They find it as `inPage`. */
import { Container, TextureSource } from 'pixi.js';
import { FormID } from '../src/core/ids/FormID';
import { openForm as openScreen } from '../src/core/screens/openForm';
import { clock, wallClock } from '../src/engine/Clock';
import { Dispatcher } from '../src/engine/Dispatcher';
import { files } from '../src/engine/files';
import { http } from '../src/engine/Http';
import { loader } from '../src/engine/Loader';
import { Node } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { Tween } from '../src/engine/Tween';
import { LoginWin } from '../src/windows/LoginWin';

declare global {
  var inPage: {
    enterGame: typeof enterGame;
    formIdOf: typeof formIdOf;
    openForm: typeof openForm;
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

/** Opens a screen by its name and waits until all of it is there; `alone` takes everything else off the stage. */
async function openForm(name: string, alone = false): Promise<void> {
  const id = formIdOf(name);
  if (id === undefined) return console.error(`There is no screen "${name}" in src/core/ids/FormID.ts.`);
  if (alone) for (const child of [...stage.children]) child.removeSelf();
  openScreen(id);
  await settle();
}

/** What a benchmark counts: live objects by their prototype, and what runs. */
const alive = {
  nodes: Node.prototype,
  containers: Container.prototype,
  textures: TextureSource.prototype,
  dispatchers: Dispatcher.prototype,
};
const running = () => ({ timers: clock.count + wallClock.count, tweens: Tween.count, files: loader.heldPaths.length });

globalThis.inPage = { enterGame, formIdOf, openForm, alive, running };
