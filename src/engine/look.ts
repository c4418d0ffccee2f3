import type { Node } from './Node';

/** What `withLook` adds to a class beside the values themselves. */
export declare class Looks<Look> {
  /** The values as they are now. */
  protected readonly look: Look;
  /** One of them was set to something new. */
  protected changed(key: keyof Look): void;
}

/**
 * A class with these plain values, which start as given; setting one calls `changed`. For controls whose look hangs on many
 * small values, where a getter and a setter for each would hide what the control does.
 */
export function withLook<Base extends Node, Look extends object>(base: new () => Base, start: Look): new () => Base & Look & Looks<Look> {
  type Owner = { look: Record<string, unknown>; changed(key: string): void };
  const Parent = base as new () => Node;
  class Looking extends Parent {
    protected readonly look = { ...start };
    protected changed(_key: string): void {}
  }
  for (const key of Object.keys(start)) {
    Object.defineProperty(Looking.prototype, key, {
      get(this: Owner) {
        return this.look[key];
      },
      set(this: Owner, value: unknown) {
        if (value === this.look[key]) return;
        this.look[key] = value;
        this.changed(key);
      },
    });
  }
  return Looking as never;
}
