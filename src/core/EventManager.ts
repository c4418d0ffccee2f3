import { Dispatcher, type Method } from '../engine/Dispatcher';
import { EventName } from './ids/EventName';
import type { FormID } from './ids/FormID';
import type { ArgsOf } from './screens/Form';

const eventDispatcher = new Dispatcher();

/** The arguments of an event as `SendEvent` takes them. A single value needs no array, unless it is an array itself. */
type Sent<Args extends unknown[]> = Args extends [infer One] ? (One extends readonly unknown[] ? Args : One | Args) : Args;

/** The arguments of an event. */
export type EventArgs<Name> = Name extends EventName<infer Args> ? Args : never;

/** `bound` is passed to the handler ahead of the event's own arguments, unless it is null. */
function on<Owner, Name extends EventName>(name: Name, caller: Owner, handler: (this: Owner, ...args: EventArgs<Name>) => unknown): void;
function on<Owner, Name extends EventName, Bound>(
  name: Name,
  caller: Owner,
  handler: (this: Owner, bound: Bound, ...args: EventArgs<Name>) => unknown,
  bound: Bound,
): void;
function on(name: EventName, caller: unknown, handler: Method<unknown>, bound: unknown = null): void {
  eventDispatcher.on(name, caller, handler, ...(bound === null ? [] : [bound]));
}

/** The event bus between screens and services that don't know each other. Handlers run at once, before `SendEvent` returns. */
export const EventManager = {
  eventDispatcher,

  /** The elements of an array become the arguments; to send a list as one argument, wrap it in another array. */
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

  /** Sends INIT_FORM. For some screens this only registers them (see `keeps`), so call `openForm` to open a screen. */
  InitForm<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    eventDispatcher.event(EventName.INIT_FORM, id, ...args);
  },

  updateRedState(id: FormID, shows: boolean): void {
    EventManager.SendEvent(EventName.RED_CHANE, [id, shows]);
  },
};
