import type { Node } from '../../engine/Node';
import type { FormID } from '../ids/FormID';

/** How the screen of a form id is opened. Features make their rows with the functions below, and `src/forms.ts` collects them. */
export interface Form<Screen extends Node = Node, Args extends unknown[] = unknown[]> {
  readonly way: 'opens' | 'opensUnkept' | 'keeps' | 'gone';
  /** Returns the only instance of the screen and creates it on the first call. */
  screenOf?(): Screen;
  open?(screen: Screen, ...args: Args): void;
}

export type Forms = Readonly<Record<FormID, Form>>;

/** The types of all rows. `src/forms.ts` extends this interface, so that calls of `openForm` are checked without importing a screen. */
export interface FormTable {}

type RowOf<ID> = ID extends keyof FormTable ? FormTable[ID] : Form;

export type ScreenOf<ID extends FormID> = RowOf<ID> extends Form<infer Screen, infer _Args> ? Screen : Node;

/** The arguments that a screen is opened with. */
export type ArgsOf<ID extends FormID> = RowOf<ID> extends Form<infer _Screen, infer Args> ? Args : never;

/** Ids of the screens that open without arguments. */
export type PlainFormID = { [ID in FormID]: [] extends ArgsOf<ID> ? ID : never }[FormID];

type Opening<Screen extends Node, Args extends unknown[]> = (screen: Screen, ...args: Args) => void;

/** A screen that is registered in `FormEntityMap` when it opens. Take this one, unless you know why not. */
export const opens = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'opens', screenOf, open });

/** A screen that is not registered when it opens, so nobody can look it up. */
export const opensUnkept = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'opensUnkept', screenOf, open });

/** A screen that INIT_FORM only registers; `openForm` registers and opens it. `open` is missing for screens that open by themselves. */
export const keeps = <Screen extends Node, Args extends unknown[] = []>(
  screenOf: () => Screen,
  open?: Opening<Screen, Args>,
): Form<Screen, Args> => ({ way: 'keeps', screenOf, ...(open && { open }) });

/** An id whose screen no longer exists. */
export const gone: Form<Node, []> = { way: 'gone' };
