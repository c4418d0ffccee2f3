import { loader, type FileItem } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { EventManager } from '../EventManager';
import type { FormID } from '../ids/FormID';
import type { ArgsOf } from './Form';
import { FormEffect } from './FormEffect';
import { formOf } from './FormRouter';
import { WaitingSign } from './WaitingSign';

/** The longest wait for pictures. Then the screen opens without them, and they show when they come. */
const PATIENCE = 5000;

/** What a screen needs before it shows. `ZBaseView` knows it from the screen's view. */
interface Furnished {
  readonly files?: readonly (string | FileItem)[];
}

let sign: WaitingSign | undefined;

/** Fetches the pictures of a screen that is about to open, so that she does not wait for them. */
export function furnishAhead({ files = [], name: group }: Node & Furnished): void {
  loader.load(files, { group, ahead: true });
}

/**
 * Opens a screen when its pictures are there; that is at once when they are. They belong to the screen and leave the memory with it.
 * `openForm` does this by itself. Pop-ups that are opened by their own methods begin with it. When several screens wait for their
 * pictures, only the last one opens.
 */
export function whenFurnished(screen: Node & Furnished, open: () => void): void {
  const { files = [], name: group } = screen;
  sign?.removeSelf(); // only the latest screen opens, not one that still waits
  const isThere = files.every(file => loader.getRes(typeof file === 'string' ? file : file.url) !== undefined);
  if (isThere) {
    if (files.length) loader.load(files, { group });
    return open();
  }
  const waiting = (sign = new WaitingSign());
  const done = () => {
    if (!waiting.parent) return screen.displayed ? undefined : loader.clearResByGroup(group);
    waiting.removeSelf();
    open();
  };
  waiting.open();
  loader.load(files, { group, done, patience: PATIENCE });
}

/** Opens the screen of an id, whatever way it opens: `openForm(FormID.STORE_MAIN, 2)`. */
export function openForm<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
  const { way, screenOf, open } = formOf(id);
  const screen = screenOf?.();
  const enter = () => {
    EventManager.InitForm(id, ...args);
    if (way !== 'keeps' || !screen) return;
    FormEffect.stay(screen);
    open?.(screen, ...args);
  };
  if (screen) whenFurnished(screen, enter);
  else enter();
}
