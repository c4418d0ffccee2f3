import { readFile } from 'node:fs/promises';
import { defineConfig, minify, transformWithOxc, type Plugin } from 'vite';
import { serveFolder } from './tools/serveFolder.mjs';

/** Adds the data pack, the stand-in game server and the stand-in phone to the served page. */
const standIns = (players: string | undefined): Plugin => ({
  name: 'stand-ins',
  apply: 'serve',
  transformIndexHtml: (_html, { path }) =>
    path === '/index.html' ? [{ tag: 'script', attrs: { type: 'module', src: '/shell/main.ts' }, injectTo: 'head' }] : [],
  configureServer({ middlewares, ssrLoadModule }) {
    middlewares.use('/data', serveFolder(process.env['GAME_DATA'] ?? '.data'));

    let handler: ReturnType<(typeof import('./server/index'))['httpHandler']>;
    let type: unknown;
    const gameServer = async () => {
      const { GameServer, httpHandler } = (await ssrLoadModule('/server/index.ts')) as typeof import('./server/index');
      if (GameServer !== type) handler = httpHandler(new GameServer({ ...(players && { file: players }) })); // the first request, or the first after an edit
      type = GameServer;
      return handler;
    };
    middlewares.use('/api', (request, response, next) => void gameServer().then(handle => handle(request, response), next));
  },
});

/** The oldest browsers that can play. */
const target = ['chrome97', 'safari15.4'];

/** Replaces the name of a script in the page, written as a comment, by the script itself, which then runs before any file has arrived. */
const inlineScripts: Plugin = {
  name: 'inline-scripts',
  transformIndexHtml: {
    order: 'pre',
    async handler(html) {
      const [comment, file] = /\/\* (\S+\.ts) \*\//.exec(html) ?? [];
      if (!comment || !file) return html;
      const { code } = await transformWithOxc(await readFile(new URL(file, import.meta.url), 'utf8'), file, { target });
      const { code: short } = await minify(file, code);
      return html.replace(comment, () => short);
    },
  },
};

/** Stops the build when the code is not ASCII, which happens with `String.raw` in Chinese. Safari would misread the page. */
const onlyAscii: Plugin = {
  name: 'only-ascii',
  apply: 'build',
  generateBundle(_options, bundle) {
    for (const file of Object.values(bundle)) {
      const [unreadable] = (file.type === 'chunk' && /.{0,40}[^\0-\u007f].{0,40}/.exec(file.code)) || [];
      if (unreadable) this.error(`${file.fileName} does not keep to ASCII, and some browsers would misread it: ${unreadable}`);
    }
  },
};

export default defineConfig(({ mode }) => ({
  base: './', // the page may lie in any folder, or in a phone app
  appType: 'mpa', // a missing file gives a 404 and not the start page
  publicDir: false,
  // Tests and screenshots begin with new players, and store none.
  plugins: [inlineScripts, standIns(mode === 'test' ? undefined : '.state/players.json'), onlyAscii],
  server: { watch: { ignored: ['**/.data/**', '**/.state/**', '**/shots/**'] } },
  optimizeDeps: { include: ['pixi.js', 'pixi-dragonbones-runtime'] },
  build: {
    target,
    license: { fileName: 'licenses.md' },
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      output: {
        // Safari reads a script that comes by `import()` as Latin-1, unless the server names its encoding.
        charset: 'ascii',
        // The renderer loads its parts one after the other while it starts. These are always needed, so they are in one file; and each
        // `init` registers a kind of picture, which must happen before the start.
        codeSplitting: { groups: [{ name: 'renderer', test: /pixi\.js.*(WebGLRenderer|browserAll|init)\.mjs$/ }] },
      },
    },
  },
}));
