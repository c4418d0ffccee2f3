/**
 * Throws an error after the current code has finished. For loops over callbacks that don't know of each other: the error is reported like any
 * other, and the remaining callbacks run.
 */
export const throwLater = (error: unknown): void =>
  queueMicrotask(() => {
    throw error;
  });
