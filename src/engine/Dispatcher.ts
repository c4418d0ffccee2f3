/** A method that is called on its owner. `never[]` accepts listeners with any parameters. */
export type Method<Owner> = (this: Owner, ...args: never[]) => unknown;

type Call = (this: unknown, ...args: unknown[]) => unknown;

interface Listener {
  owner: unknown;
  method: Call;
  bound: unknown[];
  once: boolean;
  gone: boolean;
}

/**
 * Event listeners by event name. A listener is identified by event, owner and method: the same three remove it, and adding it again moves
 * it to the end.
 */
export class Dispatcher {
  #listeners?: Map<string, Listener[]>;

  on<Owner>(type: string, owner: Owner, method: Method<Owner>, ...bound: unknown[]): this {
    return this.#listen(type, owner, method as Call, bound, false);
  }

  once<Owner>(type: string, owner: Owner, method: Method<Owner>, ...bound: unknown[]): this {
    return this.#listen(type, owner, method as Call, bound, true);
  }

  off<Owner>(type: string, owner: Owner, method: Method<Owner>, onceOnly = false): this {
    return this.#drop(type, entry => entry.owner === owner && entry.method === (method as Call) && (!onceOnly || entry.once));
  }

  /** Removes all listeners of an event, or of all events. */
  offAll(type?: string): this {
    for (const name of type === undefined ? [...(this.#listeners?.keys() ?? [])] : [type]) this.#drop(name, () => true);
    return this;
  }

  /** Removes all listeners of an owner. */
  offAllOf(owner: unknown): this {
    for (const name of [...(this.#listeners?.keys() ?? [])]) this.#drop(name, entry => entry.owner === owner);
    return this;
  }

  /** Calls the listeners in order. Listeners added during the call wait for the next event; removed ones are not called any more. */
  event(type: string, ...args: unknown[]): boolean {
    const list = this.#listeners?.get(type);
    if (!list) return false;
    for (const entry of list.slice()) {
      if (entry.gone) continue;
      if (entry.once) this.#drop(type, other => other === entry);
      entry.method.call(entry.owner, ...entry.bound, ...args);
    }
    return true;
  }

  hasListener(type: string): boolean {
    return this.#listeners?.has(type) ?? false;
  }

  /** Number of all listeners, for the benchmark's leak check. */
  get listenerCount(): number {
    let count = 0;
    for (const list of this.#listeners?.values() ?? []) count += list.length;
    return count;
  }

  #listen(type: string, owner: unknown, method: Call, bound: unknown[], once: boolean): this {
    this.#drop(type, entry => entry.owner === owner && entry.method === method);
    const all = (this.#listeners ??= new Map<string, Listener[]>());
    const entry = { owner, method, bound, once, gone: false };
    const list = all.get(type);
    if (list) list.push(entry);
    else all.set(type, [entry]);
    return this;
  }

  #drop(type: string, which: (entry: Listener) => boolean): this {
    const list = this.#listeners?.get(type);
    if (!list) return this;
    const kept = list.filter(entry => !(entry.gone = which(entry)));
    if (kept.length) this.#listeners?.set(type, kept);
    else this.#listeners?.delete(type);
    return this;
  }
}
