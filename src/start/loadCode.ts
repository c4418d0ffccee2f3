import { files } from '../engine/files';

/** Milliseconds without any data after which the download of a script is given up. */
const SILENCE = 10_000;
/** Milliseconds after which code that has not arrived counts as lost. */
const STUCK = 20_000;
/** Milliseconds until a failed download is tried again. */
const PAUSE = 3000;
/** When the code still fails after so many reloads in a row, the connection is not the reason. */
const MOST_RELOADS = 2;

/** Loads a part of the game's code. After a failure it waits until the server can be reached, and tries once more. */
export async function loadCode<Code>(load: () => Promise<Code>): Promise<Code> {
  try {
    return await unlessStuck(load());
  } catch {
    await files.waitForServer();
    return unlessStuck(load());
  }
}

/** A browser reports no error when a download gets stuck. */
const unlessStuck = <Code>(code: Promise<Code>): Promise<Code> =>
  Promise.race([code, new Promise<never>((_, fail) => void setTimeout(fail, STUCK, new Error('the code does not arrive')))]);

/** Downloads a script without the browser's cache, and tries until it succeeds. It uses the browser's timers, as the game's clocks stand still until the stage has started. */
async function fetchAnew(address: string): Promise<void> {
  const attempt = new AbortController();
  const giveUp = () => attempt.abort();
  let timer = setTimeout(giveUp, SILENCE);
  try {
    const { body } = await fetch(address, { cache: 'reload', signal: attempt.signal });
    const reader = body?.getReader();
    if (!reader) return;
    while (!(await reader.read()).done) {
      clearTimeout(timer);
      timer = setTimeout(giveUp, SILENCE);
    }
  } catch {
    await new Promise(resolve => void setTimeout(resolve, PAUSE));
    await fetchAnew(address);
  } finally {
    clearTimeout(timer);
  }
}

/** Reloads the page when its code could not be loaded. */
export const pageReload = {
  /**
   * Downloads all scripts of the page anew, then reloads the page. Safari needs that: it remembers a script that has failed or was cut, and
   * uses it again in the reloaded page. Returns false, and does nothing, when two reloads in a row have not helped.
   */
  start(): boolean {
    const reloads = Number(history.state) || 0; // the browser keeps the state of a page when it reloads
    if (reloads >= MOST_RELOADS) {
      pageReload.succeeded();
      return false;
    }
    history.replaceState(reloads + 1, '');
    const scripts = [...document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]')].map(({ href }) => href);
    void Promise.all(scripts.map(fetchAnew)).then(() => location.reload());
    return true;
  },

  /** Forgets earlier reloads, as the code has been loaded. */
  succeeded(): void {
    history.replaceState(null, '');
  },
};
