import type { Node } from './Node';

/** The members that `withProperties` adds to a class beside the properties. */
export declare class WithProperties<Look> {
  /** The current values of the properties. */
  protected readonly look: Look;
  /** Called when a property has changed. */
  protected changed(key: keyof Look): void;
}

/**
 * Creates a base class with these properties and default values. Each change calls `changed`. For controls with many simple properties, in
 * the place of a getter and a setter for each.
 */
export function withProperties<Base extends Node, Look extends object>(
  base: new () => Base,
  start: Look,
): new () => Base & Look & WithProperties<Look> {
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
