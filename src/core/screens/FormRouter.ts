import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { EventManager } from '../EventManager';
import { EventName } from '../ids/EventName';
import { FormEffect } from './FormEffect';
import { FormEntityMap } from './FormEntityMap';
import type { FormID } from '../ids/FormID';
import { LogUtil } from '../util/LogUtil';
import { TipDialog } from '../tips/TipDialog';

/** What happens when a form id is sent. */
export interface Form<Screen extends Node = Node> {
  (id: FormID, ...args: unknown[]): void;
  /** Never set: it only tells the compiler which screen stands behind the id. */
  readonly screen?: Screen;
}

export type Forms = Readonly<Record<FormID, Form>>;

/** The pages of the in-game phone by their scene names. */
export type PhonePages = Readonly<Record<string, () => { close(): void }>>;

const wrongId = (id: FormID) => LogUtil.error(`界面实体id设置错误 id= ${id}`);

const form =
  <Screen extends Node, Args extends unknown[]>(
    screenOf: () => Screen,
    open: (screen: Screen, ...args: Args) => void,
    opened: (id: FormID, screen: Screen) => void,
  ): Form<Screen> =>
  (id, ...args) => {
    const screen = screenOf();
    FormEffect.stay(screen);
    open(screen, ...(args as Args)); // whoever sends the id also knows what its screen takes
    opened(id, screen);
  };

/** Opens a screen and remembers it under its id. */
export const opens = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: (screen: Screen, ...args: Args) => void,
): Form<Screen> => form(screenOf, open, FormEntityMap.setFormEntity);

/** Only remembers the screen: who sends the id finds it there and opens it in a way of their own. */
export const keeps = <Screen extends Node>(screenOf: () => Screen): Form<Screen> => opens(screenOf, () => {});

/** Opens a screen that nobody can look up. The log names its id as if it were a wrong one. */
export const opensUnkept = <Screen extends Node, Args extends unknown[]>(
  screenOf: () => Screen,
  open: (screen: Screen, ...args: Args) => void,
) => form(screenOf, open, wrongId);

/** An id whose screen the game no longer has. */
export const gone: Form = wrongId;

/** A screen that is still to be built. The type says what others will call on it. */
export const soon =
  <Screen = unknown>(): Form<Node & Screen> =>
  () =>
    TipDialog.showTipDialogEx('jingqingqidai');

/** Opens and closes screens for everybody who knows no more than their ids and names. */
export class FormRouter {
  constructor(
    private readonly forms: Forms,
    private readonly phonePages: PhonePages,
  ) {
    EventManager.on(EventName.INIT_FORM, this, this.initForm);
    EventManager.on(EventName.CLOSE_FORM, this, this.closeForm);
    EventManager.on(EventName.CLOSE_PHONE_PAGE, this, this.closePhonePage);
  }

  private initForm(id: FormID, ...args: unknown[]): void {
    (this.forms[id] ?? gone)(id, ...args);
  }

  private closeForm(name: string): void {
    const screen: (Node & { exitForm?(): void; close?(): void }) | undefined = stage.child(name);
    if (screen?.exitForm) screen.exitForm();
    else screen?.close?.();
  }

  private closePhonePage(name: string): void {
    if (Object.hasOwn(this.phonePages, name)) this.phonePages[name]!().close();
  }
}
