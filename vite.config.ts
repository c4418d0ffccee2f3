import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { join, normalize } from 'node:path';
import { unescape } from 'node:querystring';
import { defineConfig, type Connect, type Plugin } from 'vite';

/** Gives a folder's files to the page. What is not there is a plain 404, and never the start page. */
const serveFolder =
  (folder: string): Connect.NextHandleFunction =>
  async (request, response) => {
    const path = unescape((request.url ?? '/').replace(/\?.*/, '')); // a broken escape stays as it is
    const file = join(folder, normalize(`/${path}`)); // an absolute path can't climb out of the folder
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) return void response.writeHead(404).end();
    const etag = `"${found.mtimeMs}-${found.size}"`;
    const isKnown = request.headers['if-none-match'] === etag;
    response.writeHead(isKnown ? 304 : 200, { etag, 'cache-control': 'no-cache' });
    if (isKnown) response.end();
    else createReadStream(file).pipe(response);
  };

/** What is round the page while it is tried: the data pack, the stand-in game server with its players, and the stand-in phone. */
const surroundings = (players: string | undefined): Plugin => ({
  name: 'surroundings',
  apply: 'serve',
  transformIndexHtml: (_html, { path }) =>
    path === '/index.html' ? [{ tag: 'script', attrs: { type: 'module', src: '/shell/main.ts' }, injectTo: 'head' }] : [],
  configureServer({ middlewares, ssrLoadModule }) {
    middlewares.use('/data', serveFolder(process.env['GAME_DATA'] ?? '.data'));

    let handler: ReturnType<(typeof import('./server/index'))['httpHandler']>;
    let type: unknown;
    const gameServer = async () => {
      const { GameServer, httpHandler } = (await ssrLoadModule('/server/index.ts')) as typeof import('./server/index');
      if (GameServer !== type) handler = httpHandler(new GameServer({ ...(players && { file: players }) })); // first, or its code was edited
      type = GameServer;
      return handler;
    };
    middlewares.use('/api', (request, response, next) => void gameServer().then(handle => handle(request, response), next));
  },
});

export default defineConfig(({ mode }) => ({
  base: './', // the page also lives in a folder, or in a phone app
  appType: 'mpa', // what is not there is not the start page
  publicDir: false,
  // Tests and pictures begin with players who have just come.
  plugins: [surroundings(mode === 'test' ? undefined : '.state/players.json')],
  server: { watch: { ignored: ['**/.data/**', '**/.state/**', '**/shots/**'] } },
  optimizeDeps: { include: ['pixi.js', 'pixi-dragonbones-runtime'] },
  build: {
    target: ['chrome97', 'safari15.4'],
    license: { fileName: 'licenses.md' },
    chunkSizeWarningLimit: 4000,
    // The renderer asks for its parts one after the other while it starts. These are always needed, so they come with it.
    rolldownOptions: { output: { codeSplitting: { groups: [{ name: 'renderer', test: /pixi\.js.*(WebGLRenderer|browserAll)\.mjs$/ }] } } },
  },
}));
