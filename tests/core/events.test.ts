import { afterEach, expect, test } from 'vitest';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';

const heard: unknown[][] = [];
const screen = {
  hear(...args: unknown[]) {
    heard.push(args);
  },
};

afterEach(() => {
  heard.length = 0;
  EventManager.offAll(EventName.CHOICE_CHANGE);
});

test.each([
  ['an array brings its elements', [5, 'a'], [5, 'a']],
  ['a single value comes alone, also 0', 0, [0]],
  ['nothing brings nothing', undefined, []],
  ['a wrapped list arrives as one argument', [[1, 2]], [[1, 2]]],
])('%s', (_case, sent, arrives) => {
  EventManager.on(EventName.CHOICE_CHANGE, screen, screen.hear);
  EventManager.SendEvent<unknown[]>(EventName.CHOICE_CHANGE, sent as unknown[]);
  expect(heard).toEqual([arrives]);
});

test('a listener that is registered again hears an event once, with its new bound argument in front', () => {
  EventManager.on(EventName.CHOICE_CHANGE, screen, screen.hear, 8);
  EventManager.on(EventName.CHOICE_CHANGE, screen, screen.hear, 9);
  EventManager.SendEvent(EventName.CHOICE_CHANGE, [5, 'a']);
  expect(heard).toEqual([[9, 5, 'a']]);
  EventManager.off(EventName.CHOICE_CHANGE, screen, screen.hear);
  EventManager.SendEvent(EventName.CHOICE_CHANGE, [5, 'a']);
  expect(heard).toHaveLength(1);
});
