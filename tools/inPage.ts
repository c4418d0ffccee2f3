/** Functions that the tools call inside the page, where the game's own modules are. They are in the global `inPage`. */
import { Container, TextureSource } from 'pixi.js';
import { MouseEffectLayer } from '../src/common/MouseEffectLayer';
import { CommonParams } from '../src/core/CommonParams';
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
import { forms } from '../src/forms';
import { LoginWin } from '../src/windows/LoginWin';

declare global {
  var inPage: {
    enterGame: typeof enterGame;
    formIdOf: typeof formIdOf;
    openForm: typeof openForm;
    openOverRoom: typeof openOverRoom;
    alive: typeof alive;
    running: typeof running;
  };
}

/** Files and server calls that have not been answered yet. */
const pending = new Set<{ what: unknown }>();
const tracked =
  <Args extends unknown[], Answer>(ask: (...args: Args) => Promise<Answer>) =>
  async (...args: Args): Promise<Answer> => {
    const request = { what: args[0] };
    pending.add(request);
    try {
      return await ask(...args);
    } finally {
      pending.delete(request);
    }
  };
const { read, picture, font } = files.machine;
files.machine = { read: tracked(read), picture: tracked(picture), font: tracked(font) };
http.transport = tracked(http.transport);

const TIMEOUT = 60_000;

/** Runs the game's clock until a condition holds. After the time-out, it throws the message. */
async function until(holds: () => boolean, message: string): Promise<void> {
  for (const began = performance.now(); !holds();) {
    if (performance.now() - began > TIMEOUT) throw new Error(`${message}. Not answered yet: ${JSON.stringify([...pending])}`);
    clock.run(1000);
    await new Promise(done => setTimeout(done, 30));
  }
}

/** Runs the game's clock until all files and answers have arrived and opening animations have ended. */
export async function settle(): Promise<void> {
  clock.run(1000);
  await new Promise(done => setTimeout(done, 30));
  await until(() => pending.size === 0, 'The game does not stop loading');
  clock.run(1000);
}

/** Logs in and enters the game without a tap. */
async function enterGame(): Promise<void> {
  const login = () => stage.child('LoginWin') as LoginWin | undefined;
  const hasBegun = () => !login() && ['MainRoom', 'LoadPreface', 'PrefaceChapter'].some(name => stage.child(name));
  await until(() => hasBegun() || login()?.lbl_fast_login.visible === true, "The login window can't be used");
  if (!hasBegun()) LoginWin.Instance.fastStart(); // without a phone, the game starts by itself
  await until(hasBegun, 'The game does not begin');
  await settle();
}

/** Finds a form id by its name or by the class of its screen, without regard to case and underscores: MAINR_ROOM is also "MainRoom". */
function formIdOf(name: string): FormID | undefined {
  const plain = (text = '') => text.replaceAll('_', '').toLowerCase();
  const classOf = (id: FormID) => /(\w+)\.Instance/.exec(String(forms[id].screenOf))?.[1];
  const ids = Object.entries(FormID);
  return (ids.find(([id]) => plain(id) === plain(name)) ?? ids.find(([, id]) => plain(classOf(id)) === plain(name)))?.[1];
}

/** Opens a screen by the name of its form id and waits until it is complete. `alone` first removes everything else from the stage. */
async function openForm(name: string, alone = false): Promise<void> {
  const id = formIdOf(name);
  if (id === undefined) return console.error(`There is no screen "${name}" in src/core/ids/FormID.ts.`);
  if (alone) for (const child of [...stage.children]) child.removeSelf();
  openScreen(id);
  await settle();
}

/** Opens a screen as players see it: over the main room, without pop-ups or the prologue. */
async function openOverRoom(name: string): Promise<void> {
  for (const child of [...stage.children]) if (child !== MouseEffectLayer.Instance) child.removeSelf();
  CommonParams.showSignIn = false; // the calendar would cover the screen
  await openForm('MAINR_ROOM');
  if (formIdOf(name) !== FormID.MAINR_ROOM) await openForm(name);
}

/** Prototypes of the objects that the benchmark counts. */
const alive = {
  nodes: Node.prototype,
  containers: Container.prototype,
  textures: TextureSource.prototype,
  dispatchers: Dispatcher.prototype,
};
const running = () => ({ timers: clock.count + wallClock.count, tweens: Tween.count, files: loader.heldPaths.length });

globalThis.inPage = { enterGame, formIdOf, openForm, openOverRoom, alive, running };
