/** Functions that the tools share. They run before the packages are installed, so this file imports only Node's own modules. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { accessSync, constants, existsSync, readFileSync } from 'node:fs';
import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import { networkInterfaces, tmpdir } from 'node:os';
import { delimiter, join } from 'node:path';
import { unescape } from 'node:querystring';
import { fileURLToPath } from 'node:url';
import { parseArgs } from 'node:util';
import { serveFolder } from './serveFolder.mjs';

export const root = fileURLToPath(new URL('..', import.meta.url));

/** Ends the tool with an error message. */
export function stop(why) {
  console.error(why);
  process.exit(1);
}

/** Parses the options of a command. A mistake ends the tool with a message that names the options. */
export function parseOptions({ options, allowPositionals = false }) {
  try {
    return parseArgs({ options, allowPositionals });
  } catch (error) {
    const names = Object.keys(options).map(name => `--${name}`);
    return stop(`${error.message}. The options are ${names.join(', ')}.`);
  }
}

/** Runs a program, which may come from a package, and returns its output. With `show`, the output is printed at once. */
export function run(command, args, { show = false, env = {} } = {}) {
  return new Promise((resolve, reject) => {
    const child = spawn(command, args, {
      cwd: root,
      env: { ...process.env, PATH: [join(root, 'node_modules/.bin'), process.env.PATH].join(delimiter), ...env },
      stdio: ['ignore', show ? 'inherit' : 'pipe', show ? 'inherit' : 'pipe'],
      shell: process.platform === 'win32', // npm is a script there
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream?.setEncoding('utf8').on('data', text => (output += text));
    child.once('error', reject);
    child.once('close', code => resolve({ ok: code === 0, output }));
  });
}

const readJson = path => JSON.parse(readFileSync(join(root, path), 'utf8'));

/** Installs the packages when they differ from the lock file. */
export async function installPackages() {
  const needed = readJson('package.json').engines.node;
  const asNumber = version => version.match(/\d+/g).reduce((sum, part) => sum * 1000 + Number(part), 0);
  if (asNumber(process.versions.node) < asNumber(`${needed}.0`)) stop(`This needs Node.js ${needed}, and here is ${process.version}.`);
  if (havePackages()) return;
  console.log('Installing the packages …');
  if (!(await run('npm', ['ci'], { show: true })).ok) stop('The packages could not be installed; npm says above why.');
}

function havePackages() {
  if (!existsSync(join(root, 'node_modules/.package-lock.json'))) return false;
  const there = readJson('node_modules/.package-lock.json').packages;
  const asked = Object.entries(readJson('package-lock.json').packages).filter(([path]) => path);
  // An optional package may be missing, since it may be for another operating system.
  return asked.every(([path, { version, optional }]) => (there[path] ? there[path].version === version : optional));
}

/** Brings the demo data up to date. Errors are printed, and the game runs without the files that can't be made. */
export async function buildData() {
  if (!process.env.GAME_DATA) await run('node', ['tools/data.mjs'], { show: true });
}

const onPath = names =>
  names
    .flatMap(name => (process.env.PATH ?? '').split(delimiter).map(folder => join(folder, name)))
    .find(file => {
      try {
        accessSync(file, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });

const chromiumOnPath = () => onPath(['chromium', 'chromium-browser', 'google-chrome']);

/** Finds the browser for tests and pictures: the one in the setting CHROMIUM, one on PATH, or Playwright's own. Installs a missing one. */
export async function findChromium() {
  const { CHROMIUM } = process.env;
  if (CHROMIUM && !existsSync(CHROMIUM)) stop(`The setting CHROMIUM names ${CHROMIUM}, and no file is there.`);
  const { chromium } = await import('playwright-core');
  const own = chromium.executablePath();
  const found = () => CHROMIUM || chromiumOnPath() || (existsSync(own) && own);
  if (!found()) await installChromium();
  return found() || stop('Chromium is missing. Install it, or name its program in the setting CHROMIUM.');
}

async function installChromium() {
  console.log('Installing Chromium …');
  if (process.getuid?.() !== 0 || !onPath(['apt-get']))
    return run('playwright-core', ['install', '--no-shell', 'chromium'], { show: true });
  const env = { DEBIAN_FRONTEND: 'noninteractive' };
  await run('apt-get', ['update', '-qq'], { env });
  const { ok, output } = await run('apt-get', ['install', '-y', '-qq', 'chromium'], { env }); // also installs the libraries that it needs
  if (!ok) console.error(output);
}

/** Starts a browser without a window. */
export async function openBrowser() {
  const { chromium } = await import('playwright-core');
  const executablePath = await findChromium();
  return chromium.launch({
    executablePath,
    args: ['--autoplay-policy=no-user-gesture-required', '--disable-quic', '--disable-component-update'],
  });
}

/** Opens a page and waits until it is ready. Its errors and warnings are printed. */
export async function openPage(browser, address, { width = 1560, height = 720, ready }) {
  const page = await browser.newPage({ viewport: { width, height } });
  page.setDefaultTimeout(120_000); // for slow machines; errors in the page end the wait at once
  const said = new Set();
  page.on('console', message => {
    const text = message.text();
    if (!['error', 'warning'].includes(message.type()) || /GL Driver|Failed to load resource/.test(text) || said.has(text)) return;
    said.add(text);
    console.error(text);
  });
  const broken = new Promise((_, reject) => {
    page.on('pageerror', error => {
      console.error(error);
      reject(error);
    });
    page.on('response', answer => answer.status() >= 500 && reject(new Error(`The page needs ${answer.url()}, which can't be built.`)));
  });
  broken.catch(() => {}); // later errors are the caller's affair
  await page.goto(address);
  await Promise.race([page.waitForFunction(ready), broken]);
  return page;
}

/** Opens the game and loads `inPage.ts` into it. */
export async function openGame(browser, address, { account = 'late', width = 1560, height = 720 } = {}) {
  const ready = () => document.querySelector('canvas');
  const page = await openPage(browser, `${address}?account=${account}`, { width, height, ready });
  await page.addScriptTag({ type: 'module', url: '/tools/inPage.ts' });
  await page.waitForFunction(() => globalThis.inPage);
  return page;
}

/**
 * A Vite plugin that brings each file of the demo data up to date when the page requests it. With `toPlay`, it also makes the rest in the
 * background, and reloads the page after an edit.
 */
export function demoPack({ toPlay = false } = {}) {
  let opened;
  return {
    name: 'demo-pack',
    enforce: 'pre', // before the plugin that serves the folder
    configureServer({ middlewares, watcher, ws }) {
      if (process.env.GAME_DATA) return;
      opened = import('vite')
        .then(({ runnerImport }) => runnerImport('./demo/build.ts'))
        .then(({ module }) => module.openPack({ tell: console.error, toPlay }));
      middlewares.use('/data', async (request, _response, next) => {
        const pack = await opened;
        await pack.bring(unescape(request.url.slice(1).replace(/\?.*/, '')));
        next();
      });
      if (toPlay)
        followEdits(watcher, async () => {
          await (await opened).refresh();
          ws.send({ type: 'full-reload' });
        });
    },
    closeBundle: async () => (await opened)?.close(),
  };
}

/** Calls `act` after an edit in `demo/`. */
function followEdits(watcher, act) {
  let isWaiting = false;
  watcher.on('all', async (_event, file) => {
    if (isWaiting || !file.startsWith(join(root, 'demo'))) return;
    isWaiting = true;
    await new Promise(done => setTimeout(done, 50)); // editors often save several files at once
    isWaiting = false;
    await act();
  });
}

/** This machine's address for others in its network. */
function networkAddress() {
  const addresses = Object.values(networkInterfaces()).flat();
  return addresses.find(({ family, internal }) => family === 'IPv4' && !internal)?.address ?? '127.0.0.1';
}

/**
 * Builds the page for players and serves it from a plain file server, with the stand-in game server and the stand-in phone. `entries`
 * are built too and served in `beside/`: tests use them to look into the page, whose own modules can't be imported.
 */
export async function serveBuilt({ port = 0, host = false, players, entries = {} } = {}) {
  const folder = await mkdtemp(join(tmpdir(), 'built-'));
  const removeFolder = () => rm(folder, { recursive: true, force: true });
  try {
    await buildInto(folder, entries);
    const server = createServer(await handlerFor(folder, players));
    await listen(server, port, { host: host ? '0.0.0.0' : '127.0.0.1' });
    const close = async () => {
      server.closeAllConnections();
      server.close();
      await removeFolder();
    };
    return { address: `http://${host ? networkAddress() : '127.0.0.1'}:${server.address().port}/`, close };
  } catch (error) {
    await removeFolder();
    throw error;
  }
}

async function buildInto(folder, entries) {
  const { build } = await import('vite');
  const { ok, output } = await run('node', ['tools/build.mjs', folder], { env: { NODE_ENV: 'production', VITE_GAME_SERVER: 'api/' } });
  if (!ok) throw new Error(`The page can't be built.\n${output}`);
  const input = { phone: 'shell/install.ts', ...entries };
  const beside = {
    outDir: join(folder, 'beside'),
    emptyOutDir: true,
    target: 'es2022',
    rolldownOptions: { input, output: { entryFileNames: '[name].js' } },
  };
  await build({ configFile: false, root, base: './', logLevel: 'warn', build: beside });
  const start = join(folder, 'index.html');
  const html = await readFile(start, 'utf8');
  await writeFile(start, html.replace('<head>', '<head><script type="module" src="beside/phone.js"></script>'));
}

/** Answers requests for the built page, the data pack and the stand-in game server. */
async function handlerFor(folder, players) {
  const { runnerImport } = await import('vite');
  const { module } = await runnerImport('./server/index.ts');
  const gameServer = module.httpHandler(new module.GameServer({ file: players }));
  const places = { data: serveFolder(process.env.GAME_DATA ?? join(root, '.data')), api: gameServer };
  const page = serveFolder(folder);
  return (request, response) => {
    const [, place, rest] = /^\/(data|api)(\/.*)/.exec(request.url) ?? [];
    if (place) request.url = rest;
    else request.url = request.url.replace(/^\/(?=$|\?)/, '/index.html');
    void (places[place] ?? page)(request, response);
  };
}

/** Listens at a port, or at the next free one behind it, as `npm start` does without `--built`. */
export async function listen(server, port, { host = '127.0.0.1' } = {}) {
  for (let at = port; ; at++) {
    server.listen(at, host);
    try {
      return await once(server, 'listening');
    } catch (error) {
      if (error.code !== 'EADDRINUSE') throw error;
      console.log(`Port ${at} is in use, trying another one...`);
    }
  }
}

/** Serves the game for a tool on a free port, with new players. Edits don't reload the page. */
export async function serveGame() {
  const { createServer } = await import('vite');
  const cacheDir = await mkdtemp(join(tmpdir(), 'vite-')); // a shared cache would reload the pages of other servers
  const plugins = [demoPack()];
  const server = await createServer({ mode: 'test', logLevel: 'warn', cacheDir, plugins, server: { port: 0, hmr: false, watch: null } });
  await server.listen();
  const close = async () => {
    await server.close();
    await rm(cacheDir, { recursive: true, force: true });
  };
  return { address: server.resolvedUrls?.local[0] ?? '', close };
}
