import { vi } from 'vitest';

/** The messages of errors that the game reports from now on without stopping. Elsewhere, such an error fails the test run. */
export function thrownLater(): string[] {
  const messages: string[] = [];
  const { queueMicrotask: run } = globalThis;
  const catchErrors = (act: () => void): void => {
    try {
      act();
    } catch (error) {
      messages.push((error as Error).message);
    }
  };
  vi.stubGlobal('queueMicrotask', (act: () => void) => run(() => catchErrors(act)));
  return messages;
}
