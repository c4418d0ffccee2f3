import { Dispatcher, type Method } from '../engine/Dispatcher';
import { EventName } from './ids/EventName';
import type { FormID } from './ids/FormID';

const eventDispatcher = new Dispatcher();

/** The one event bus, for screens and services that don't know each other. It delivers at once: the sender may rely on the effects. */
export const EventManager = {
  eventDispatcher,

  /** An array brings its elements as arguments; wrap a list that is to arrive as one argument in another array. */
  SendEvent(name: EventName, args?: unknown): void {
    const list = args ?? [];
    eventDispatcher.event(name, ...(Array.isArray(list) ? list : [list]));
  },

  /** `bound` comes before the event's own arguments. */
  on<Owner>(name: EventName, caller: Owner, handler: Method<Owner>, bound?: unknown): void {
    if (bound === undefined || bound === null) eventDispatcher.on(name, caller, handler);
    else eventDispatcher.on(name, caller, handler, bound);
  },

  off<Owner>(name: EventName, caller: Owner, handler: Method<Owner>, onceOnly = false): void {
    eventDispatcher.off(name, caller, handler, onceOnly);
  },

  offAll(name: EventName): void {
    eventDispatcher.offAll(name);
  },

  InitForm(id: FormID, ...args: unknown[]): void {
    EventManager.SendEvent(EventName.INIT_FORM, [id, ...args]);
  },

  updateRedState(id: FormID, shows: boolean): void {
    EventManager.SendEvent(EventName.RED_CHANE, [id, shows]);
  },
};
