import { Dispatcher, type Method } from '../engine/Dispatcher';
import { EventName } from './ids/EventName';
import type { FormID } from './ids/FormID';
import type { ArgsOf } from './screens/Form';

const eventDispatcher = new Dispatcher();

/** What an event brings, as it is sent: one value may stand alone, but for a list, which would bring its elements. */
type Sent<Args extends unknown[]> = Args extends [infer One] ? (One extends readonly unknown[] ? Args : One | Args) : Args;

/** The arguments that an event comes with. */
export type Brought<Name> = Name extends EventName<infer Args> ? Args : never;

/** `bound` comes before the event's own arguments. */
function on<Owner, Name extends EventName>(name: Name, caller: Owner, handler: (this: Owner, ...args: Brought<Name>) => unknown): void;
function on<Owner, Name extends EventName, Bound>(
  name: Name,
  caller: Owner,
  handler: (this: Owner, bound: Bound, ...args: Brought<Name>) => unknown,
  bound: Bound,
): void;
function on(name: EventName, caller: unknown, handler: Method<unknown>, ...bound: unknown[]): void {
  eventDispatcher.on(name, caller, handler, ...bound);
}

/** The one event bus, for screens and services that don't know each other. It delivers at once: the sender may rely on the effects. */
export const EventManager = {
  eventDispatcher,

  /** An array brings its elements as arguments; wrap a list that is to arrive as one argument in another array. */
  SendEvent<Args extends unknown[]>(name: EventName<Args>, ...[args]: [] extends Args ? [args?: Sent<Args>] : [args: Sent<Args>]): void {
    const list: unknown = args ?? [];
    eventDispatcher.event(name, ...(Array.isArray(list) ? (list as unknown[]) : [list]));
  },

  on,

  off<Owner>(name: EventName, caller: Owner, handler: Method<Owner>, onceOnly = false): void {
    eventDispatcher.off(name, caller, handler, onceOnly);
  },

  offAll(name: EventName): void {
    eventDispatcher.offAll(name);
  },

  /** Sends INIT_FORM, which some screens only take as a request to be remembered. To open a screen, call `openForm`. */
  InitForm<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    eventDispatcher.event(EventName.INIT_FORM, id, ...args);
  },

  updateRedState(id: FormID, shows: boolean): void {
    EventManager.SendEvent(EventName.RED_CHANE, [id, shows]);
  },
};
