import { files, Order } from '../engine/files';

/**
 * Brings a part of the game's code. What did not come is asked for again as soon as the server answers; until then `files` tells
 * her that the connection is lost. Some browsers never ask twice for a script that failed: there the page has to begin anew.
 */
export async function bring<Code>(ask: () => Promise<Code>, beginAnew: () => void): Promise<Code> {
  try {
    return await ask();
  } catch (lost) {
    const order = Object.assign(new Order(true), { insists: true });
    await files.read('version.json', order).catch(() => {}); // also without this file she is connected
    try {
      return await ask();
    } catch (error) {
      if (error === lost) throw error; // it has come, and is broken
      beginAnew();
      return new Promise(() => {});
    }
  }
}
