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

/** Screens that wait for their pictures, in the order in which they open, and the sign that says so. */
let row: { screen: Node; open: () => void; isFurnished: boolean }[] = [];
let sign: WaitingSign | undefined;

/** Fetches the pictures of a screen that is about to open, so that she does not wait for them. */
export function furnishAhead({ files = [], name: group }: Node & Furnished): void {
  loader.load(files, { group, ahead: true });
}

/**
 * Opens a screen when its pictures are there; that is at once when they are. They belong to the screen and leave the memory with it.
 * `openForm` does this by itself. Pop-ups that are opened by their own methods begin with it. When several screens wait for their
 * pictures, they open in the order in which they were asked for. Who clears the stage meanwhile takes the sign away, and none opens.
 */
export function whenFurnished(screen: Node & Furnished, open: () => void): void {
  const { files = [], name: group } = screen;
  row = sign?.parent ? row.filter(other => other.screen !== screen) : [];
  const isThere = files.every(file => loader.getRes(typeof file === 'string' ? file : file.url) !== undefined);
  if (isThere && !row.length) {
    sign?.removeSelf();
    if (files.length) loader.load(files, { group });
    return open();
  }
  if (!sign?.parent) (sign = new WaitingSign()).open();
  const opening = { screen, open, isFurnished: false };
  row.push(opening);
  const done = () => {
    opening.isFurnished = true;
    if (sign?.parent && row.includes(opening)) openRow();
    else if (!screen.displayed) loader.clearResByGroup(group);
  };
  loader.load(files, { group, done, patience: PATIENCE });
}

/** Opens the first of the row, and those behind it that have their pictures too. */
function openRow(): void {
  if (!sign?.parent || !row[0]?.isFurnished) return;
  const { open } = row.shift()!;
  if (!row.length) sign.removeSelf();
  try {
    open();
  } finally {
    openRow(); // the others are not to be locked in by an error of this one
  }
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
