/**
 * Brings the scripts of the page over a bad connection. This file runs before any other script has arrived: the build writes it into
 * `index.html`. So it imports and exports nothing, and `pageScripts` is a global constant.
 */
const pageScripts = (() => {
  /** Milliseconds without data after which the download of a script is given up. */
  const SILENCE = 10_000;
  /** Seconds without data from any file after which the page looks at its running downloads, and then counts them as stuck. */
  const [QUIET, STUCK] = [5, 10];
  /** When the game still fails after so many reloads in a row, the connection is not the reason. */
  const MOST_RELOADS = 2;

  const reloads = Number(history.state) || 0; // the browser keeps the state of a page when it reloads
  let secondsWithoutData = 0;
  /** Whether a script had to be downloaded several times. */
  let wasDisturbed = false;

  // The game's clocks stand still until the stage has started, so this file uses the browser's timers.
  const pause = (seconds: number): Promise<void> => new Promise(done => void setTimeout(done, 1000 * seconds));
  const dataCame = (): void => void (secondsWithoutData = 0);
  const showConnection = (isLost: boolean): void => void document.getElementById('lost')?.classList.toggle('shown', isLost);

  const addresses = (): string[] => {
    const links = document.querySelectorAll<HTMLLinkElement>('link[rel=modulepreload]');
    const scripts = document.querySelectorAll<HTMLScriptElement>('script[src]');
    return [...new Set([...Array.from(scripts, ({ src }) => src), ...Array.from(links, ({ href }) => href)])];
  };

  /** Downloads a script to its end. Fails after a silence, or when the login page of a Wi-Fi comes in its place. */
  async function read(address: string, cache: RequestCache): Promise<void> {
    const attempt = new AbortController();
    const giveUp = (): void => attempt.abort();
    let timer = setTimeout(giveUp, SILENCE);
    try {
      const { status, headers, body } = await fetch(address, { cache, signal: attempt.signal });
      if (status === 404) return; // the server has a newer page, with other scripts
      if (!headers.get('content-type')?.includes('script')) throw new Error(`${address} is no script`);
      for (const reader = body!.getReader(); !(await reader.read()).done; dataCame()) {
        clearTimeout(timer);
        timer = setTimeout(giveUp, SILENCE);
      }
    } finally {
      clearTimeout(timer);
    }
  }

  async function insist(address: string): Promise<void> {
    try {
      await read(address, 'reload');
    } catch {
      wasDisturbed = true;
      showConnection(true);
      await pause(3);
      await insist(address);
    }
  }

  /**
   * Downloads all scripts of the page anew, until they have arrived whole. Safari needs that before a reload: it remembers a script that has
   * failed or was cut, and uses it again.
   */
  async function bring(): Promise<void> {
    await Promise.all(addresses().map(insist));
    showConnection(false);
  }

  function reload(): void {
    history.replaceState(wasDisturbed ? null : reloads + 1, '');
    location.reload();
  }

  /** Reloads the page with whole scripts, unless the game's code arrives meanwhile. The pauses grow, as a reload may never help. */
  async function recover(): Promise<void> {
    stopWatching();
    await bring();
    if (!wasDisturbed) await pause(3 ** reloads - 1);
    if (isWaiting) reload();
  }

  // A browser reports no error when a download gets stuck. `fetch` joins a running download and shows whether it still moves.
  const followed = new Set<string>();
  function follow(address: string): void {
    if (followed.has(address)) return;
    followed.add(address);
    read(address, 'default').catch(() => {}); // `STUCK` decides
  }

  let isWaiting = true;
  const timer = setInterval(() => {
    secondsWithoutData++;
    if (secondsWithoutData === QUIET) addresses().forEach(follow);
    if (secondsWithoutData === STUCK) void recover();
  }, 1000);
  const onError = ({ target }: Event): void => {
    if (target instanceof HTMLScriptElement) void recover();
  };
  addEventListener('error', onError, true);
  const files = new PerformanceObserver(dataCame);
  files.observe({ type: 'resource' });

  function stopWatching(): void {
    clearInterval(timer);
    removeEventListener('error', onError, true);
    files.disconnect();
  }

  return {
    bring,

    /** Called when the game's code has arrived, so that the page stops watching its downloads. */
    arrived(): void {
      isWaiting = false;
      stopWatching();
    },

    /** Reloads the page after an error. Returns false, and does nothing, when earlier reloads have not helped. */
    tryReload(): boolean {
      stopWatching();
      if (reloads >= MOST_RELOADS) {
        pageScripts.forgetReloads();
        return false;
      }
      void bring().then(reload);
      return true;
    },

    forgetReloads: (): void => history.replaceState(null, ''),
  };
})();
