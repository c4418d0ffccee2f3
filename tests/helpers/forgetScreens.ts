import { EventManager } from '../../src/core/EventManager';
import { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';

const source = import.meta.glob<Record<string, unknown>>(['../../src/**/*.ts', '!../../src/main.ts', '!../../src/**/ui/**']);
/** Somebody may be writing one of them just now. */
const modules = await Promise.allSettled(Object.values(source).map(load => load()));

/** The classes of which there is one instance, made when it is asked for. */
const classes = modules
  .flatMap(module => (module.status === 'fulfilled' ? Object.values(module.value) : []))
  .filter(one => typeof one === 'function' && 'Instance' in one) as unknown as { mInstance?: unknown }[];

/** Every screen is made anew when it is opened next. */
export function forgetScreens(): void {
  for (const one of classes) {
    const { mInstance: screen } = one;
    if (!(screen instanceof Node)) continue;
    for (const dispatcher of [EventManager.eventDispatcher, stage, stage.pointers]) dispatcher.offAllOf(screen);
    one.mInstance = undefined; // without one of its own it would find that of the class it extends
  }
}
