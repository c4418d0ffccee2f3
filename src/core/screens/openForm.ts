import { loader, type FileItem } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { EventManager } from '../EventManager';
import type { FormID } from '../ids/FormID';
import type { ArgsOf } from './Form';
import { FormEffect } from './FormEffect';
import { formOf } from './FormRouter';
import { WaitingSign } from './WaitingSign';

/** Longest wait for pictures in milliseconds. Then the screen opens without them, and they show when they are loaded. */
const PATIENCE = 5000;

/** A screen with the files that it needs; `ZBaseView` derives them from the screen's view. */
interface WithFiles {
  readonly files?: readonly (string | FileItem)[];
}

/** Screens that wait for their pictures, in the order in which they open, and the waiting sign over the stage. */
let queue: { screen: Node; open: () => void; isLoaded: boolean }[] = [];
let sign: WaitingSign | undefined;

/** Whether the pictures of a screen are loaded. */
export const hasPictures = ({ files = [] }: WithFiles): boolean =>
  files.every(file => loader.getRes(typeof file === 'string' ? file : file.url) !== undefined);

/** Loads the pictures of a screen that will probably open soon, so that the player does not wait for them. */
export function loadAhead({ files = [], name: group }: Node & WithFiles): void {
  loader.load(files, { group, ahead: true });
}

/**
 * Opens a screen as soon as its pictures are loaded. The pictures are released with the screen. `openForm` calls this by itself; pop-ups
 * with opening methods of their own call it first. Screens that wait at the same time open in the order of their calls. Clearing the stage
 * removes the waiting sign and cancels them.
 */
export function openWhenLoaded(screen: Node & WithFiles, open: () => void): void {
  const { files = [], name: group } = screen;
  queue = sign?.parent ? queue.filter(other => other.screen !== screen) : [];
  if (hasPictures(screen) && !queue.length) {
    sign?.removeSelf();
    if (files.length) loader.load(files, { group });
    return open();
  }
  if (!sign?.parent) (sign = new WaitingSign()).open();
  const opening = { screen, open, isLoaded: false };
  queue.push(opening);
  const done = () => {
    opening.isLoaded = true;
    if (sign?.parent && queue.includes(opening)) openNext();
    else if (!screen.displayed) loader.clearResByGroup(group);
  };
  loader.load(files, { group, done, patience: PATIENCE });
}

/** Loads the pictures of a screen before `change` opens it, so that the stage does not stay empty between two screens. */
export function changeWhenLoaded(id: FormID, change: () => void): void {
  const screen = formOf(id).screenOf?.();
  if (screen) openWhenLoaded(screen, change);
  else change();
}

/** Whether a screen is about to open and waits for its pictures. */
export const isOpening = (): boolean => queue.length > 0 && !!sign?.parent;

/** Opens the first waiting screen, and those behind it whose pictures are loaded too. */
function openNext(): void {
  if (!sign?.parent || !queue[0]?.isLoaded) return;
  const { open } = queue.shift()!;
  if (!queue.length) sign.removeSelf();
  try {
    open();
  } finally {
    openNext(); // also after an error, so that the other screens still open
  }
}

/** Opens the screen of an id: `openForm(FormID.STORE_MAIN, 2)`. */
export function openForm<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
  const { way, screenOf, open } = formOf(id);
  const screen = screenOf?.();
  const enter = () => {
    EventManager.InitForm(id, ...args);
    if (way !== 'keeps' || !screen) return;
    FormEffect.stay(screen);
    open?.(screen, ...args);
  };
  if (screen) openWhenLoaded(screen, enter);
  else enter();
}
