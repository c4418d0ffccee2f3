import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { EventManager } from '../EventManager';
import { EventName } from '../ids/EventName';
import type { FormID } from '../ids/FormID';
import { LogUtil } from '../util/LogUtil';
import { gone, type Form, type Forms } from './Form';
import { FormEffect } from './FormEffect';
import { FormEntityMap } from './FormEntityMap';

/** The pages of the in-game phone by scene name. */
export type PhonePages = Readonly<Record<string, () => { close(): void }>>;

/** The form table of the running game. */
let forms: Partial<Forms> = {};

export const formOf = (id: FormID): Form => forms[id] ?? gone;

/** Opens and closes screens by their ids and names. */
export class FormRouter {
  constructor(
    table: Forms,
    private readonly phonePages: PhonePages,
  ) {
    forms = table;
    EventManager.on(EventName.INIT_FORM, this, this.initForm);
    EventManager.on(EventName.CLOSE_FORM, this, this.closeForm);
    EventManager.on(EventName.CLOSE_PHONE_PAGE, this, this.closePhonePage);
  }

  private initForm(id: FormID, ...args: unknown[]): void {
    const { way, screenOf, open } = formOf(id);
    const screen = screenOf?.();
    if (screen && way !== 'keeps') {
      FormEffect.stay(screen);
      open?.(screen, ...args);
    }
    if (!screen) LogUtil.error(`界面实体id设置错误 id= ${id}`);
    else if (way !== 'opensUnkept') FormEntityMap.setFormEntity(id, screen);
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
