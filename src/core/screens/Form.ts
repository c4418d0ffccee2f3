import type { Node } from '../../engine/Node';
import type { FormID } from '../ids/FormID';

/** What a form id stands for. The makers below say how the screen is opened; `src/forms.ts` collects the rows of all features. */
export interface Form<Screen extends Node = Node, Args extends unknown[] = unknown[]> {
  readonly way: 'opens' | 'opensUnkept' | 'keeps' | 'gone';
  /** The one instance of the screen, made when it is asked for first. */
  screenOf?(): Screen;
  open?(screen: Screen, ...args: Args): void;
}

export type Forms = Readonly<Record<FormID, Form>>;

/** Filled in by `src/forms.ts`, so that everybody knows what stands behind an id without importing it. */
export interface FormTable {}

type RowOf<ID> = ID extends keyof FormTable ? FormTable[ID] : Form;

export type ScreenOf<ID extends FormID> = RowOf<ID> extends Form<infer Screen, infer _Args> ? Screen : Node;

/** What the screen of an id takes when it is opened. */
export type ArgsOf<ID extends FormID> = RowOf<ID> extends Form<infer _Screen, infer Args> ? Args : never;

/** The ids of all screens that open without arguments. */
export type PlainFormID = { [ID in FormID]: [] extends ArgsOf<ID> ? ID : never }[FormID];

type Opening<Screen extends Node, Args extends unknown[]> = (screen: Screen, ...args: Args) => void;

/** Opens a screen and remembers it under its id. */
export const opens = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'opens', screenOf, open });

/** Opens a screen that nobody can look up. */
export const opensUnkept = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'opensUnkept', screenOf, open });

/**
 * The event INIT_FORM only remembers this screen, and whoever sent it opens it; `openForm` does both. A screen that opens by itself
 * and sends its id to be remembered has no `open`.
 */
export const keeps = <Screen extends Node, Args extends unknown[] = []>(
  screenOf: () => Screen,
  open?: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'keeps', screenOf, ...(open && { open }) });

/** An id whose screen the game no longer has. */
export const gone: Form<Node, []> = { way: 'gone' };
