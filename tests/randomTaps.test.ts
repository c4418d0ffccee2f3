import { expect, test } from 'vitest';
import { seededRandom } from '../demo/draw/random';
import { tryButtons } from '../shell/try/buttons';
import { refuse, type GameServer } from '../server/index';
import { CapitalItem } from '../src/common/spending/CapitalItem';
import { clock } from '../src/engine/Clock';
import type { Node } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { PhoneNotifyManager } from '../src/phone/PhoneNotifyManager';
import { closeScreens } from '../src/windows/leaveGame';
import { ClumsyHand } from './helpers/ClumsyHand';
import { thrownLater } from './helpers/thrownLater';
import { play, textsIn } from './play';

/** Fields that identify a row or say whether a call worked. They are never left out, as no screen could show anything without them. */
const isKey = (field: string): boolean => /id$|type$|order$|quality$|^(?:day|delegateLevel|success|result)$/i.test(field);

/** Removes some lists, numbers and texts at random, and adds empty rows to other lists. */
function removeValues(value: unknown, random: () => number, field = ''): unknown {
  if (Array.isArray(value))
    return random() < 0.3 ? null : [...value.map(each => removeValues(each, random)), ...(random() < 0.3 ? [null] : [])];
  if (typeof value !== 'object' || !value) return isKey(field) || random() > 0.05 ? value : undefined;
  return Object.fromEntries(Object.entries(value).map(([name, each]) => [name, removeValues(each, random, name)]));
}

/**
 * A bad network: loses calls and answers, refuses some, never answers others, sends the login page of a Wi-Fi, and removes values from answers.
 */
const badNetwork =
  (random: () => number): GameServer['network'] =>
  next => {
    const chance = random();
    if (chance < 0.08) throw new Error('the call is lost');
    if (chance < 0.12) return new Promise(() => {});
    if (chance < 0.18) return refuse('1000010', 'a test');
    const answer = next();
    if (chance < 0.26) throw new Error('the answer is lost');
    if (chance < 0.3) return '<title>Welcome to our Wi-Fi</title>';
    return chance < 0.6 ? answer : JSON.stringify(removeValues(JSON.parse(answer), random));
  };

function* buttons(node: Node): Generator<Node> {
  if (!node.visible || node.mouseEnabled === false) return;
  if (node.hasListener('click')) yield node;
  for (const child of node.children) yield* buttons(child);
}

/** Finds texts on the screen that show a missing value. */
const NONSENSE = /undefined|NaN|Infinity|\[object/;

/** Taps a random button, or in one of five cases a random point. Returns its name or place, and what was unusual about the tap. */
function tapSomething(hand: ClumsyHand, random: () => number): string {
  const all = [...buttons(stage)];
  const button = random() < 0.8 ? all[Math.floor(random() * all.length)] : undefined;
  const anywhere = { x: random() * stage.width, y: random() * stage.height };
  const { x, y } = button?.middleOnStage ?? anywhere;
  const how = hand.tapAt(x, y);
  return (button?.name || `${Math.round(x)},${Math.round(y)}`) + how;
}

test('random taps on every screen, on a bad network: no errors, no missing values in texts, no blocked screen and no timer left', async () => {
  const game = await play({ account: 'late' });
  const { server } = game;
  const { network } = server;
  const faults: string[] = [];
  const thrown = thrownLater();
  for (const [index, [name, open]] of Object.entries(tryButtons).entries()) {
    const random = seededRandom(index);
    const hand = new ClumsyHand(game, random);
    const taps: string[] = [];
    const note = (fault: unknown) => faults.push(`${name}, after ${taps.join(' > ') || 'nothing'}: ${String(fault)}`);
    try {
      open();
      await game.run(400);
      server.network = badNetwork(random);
      while (taps.length < 8) {
        taps.push(tapSomething(hand, random));
        await game.run(300 * random());
        for (const { text } of textsIn(stage)) if (NONSENSE.test(text)) note(`she reads "${text}"`);
      }
      hand.lift();
      if (stage.pointers.touches.length) note('a lifted finger counts as pressed, and the game ignores all others');
      server.network = network;
      if (stage.child('LOADING')) await game.run(20_000); // after 20 seconds the game asks whether to go on
      if (stage.child('LOADING')) game.tapAt(20, 20);
      await game.run(1000); // the screen below may load its pictures
      if (stage.child('LOADING')) note('it is locked');
      closeScreens();
      await game.run(3000); // toasts end by themselves
      clock.clearAll(PhoneNotifyManager.Instance); // the timer for the heroes' calls always runs
      if (clock.count) note(`${clock.count} timers are left`);
      thrown.splice(0).forEach(note);
    } catch (error) {
      note(error instanceof Error ? error.stack : error);
      server.network = network;
      closeScreens();
    }
  }
  expect(faults).toEqual([]);
});

test('a currency in the corner takes no taps from the buttons below it', async () => {
  const game = await play({ account: 'late' });
  const faults: string[] = [];
  for (const [name, open] of Object.entries(tryButtons)) {
    open();
    await game.run(600);
    const all = [...buttons(stage)];
    const currencies = all.filter(button => button instanceof CapitalItem);
    for (const button of all) {
      if (currencies.includes(button as CapitalItem) || button.width > stage.width / 2) continue; // a background that closes its screen
      const above = stage.hit(button.localToGlobal({ x: button.width / 2, y: button.height / 10 }));
      if (currencies.some(currency => currency.contains(above))) faults.push(`${name}: ${button.name}`);
    }
    closeScreens();
    await game.run(300);
  }
  expect(faults).toEqual([]);
});
