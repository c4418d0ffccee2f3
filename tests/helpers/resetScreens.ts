import { EventManager } from '../../src/core/EventManager';
import { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';

const source = import.meta.glob<Record<string, unknown>>(['../../src/**/*.ts', '!../../src/main.ts', '!../../src/**/ui/**']);
/** A file that can't be imported, for example while an editor saves it, is left out. */
const modules = await Promise.allSettled(Object.values(source).map(load => load()));

/** All classes with a single instance that is created on first use. */
const classes = modules
  .flatMap(module => (module.status === 'fulfilled' ? Object.values(module.value) : []))
  .filter(one => typeof one === 'function' && 'Instance' in one) as unknown as { mInstance?: unknown }[];

/** Drops all screen instances with their listeners, so that each screen is created anew when it opens next. */
export function resetScreens(): void {
  for (const one of classes) {
    const { mInstance: screen } = one;
    if (!(screen instanceof Node)) continue;
    for (const dispatcher of [EventManager.eventDispatcher, stage, stage.pointers]) dispatcher.offAllOf(screen);
    one.mInstance = undefined; // an inherited `mInstance` would be taken otherwise, so each class keeps its own
  }
}
