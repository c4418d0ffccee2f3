import { defineConfig, type Plugin } from 'vite';
import { serveFolder } from './tools/serveFolder.mjs';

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

/** Code that is not ASCII although it was asked for, such as a `String.raw` in Chinese: better no page than one that can't be read. */
const plainCode: Plugin = {
  name: 'plain-code',
  apply: 'build',
  generateBundle(_options, bundle) {
    for (const file of Object.values(bundle)) {
      const [unreadable] = (file.type === 'chunk' && /.{0,40}[^\0-\u007f].{0,40}/.exec(file.code)) || [];
      if (unreadable) this.error(`${file.fileName} does not keep to ASCII, and some browsers would misread it: ${unreadable}`);
    }
  },
};

export default defineConfig(({ mode }) => ({
  base: './', // the page also lives in a folder, or in a phone app
  appType: 'mpa', // what is not there is not the start page
  publicDir: false,
  // Tests and pictures begin with players who have just come.
  plugins: [surroundings(mode === 'test' ? undefined : '.state/players.json'), plainCode],
  server: { watch: { ignored: ['**/.data/**', '**/.state/**', '**/shots/**'] } },
  optimizeDeps: { include: ['pixi.js', 'pixi-dragonbones-runtime'] },
  build: {
    target: ['chrome97', 'safari15.4'],
    license: { fileName: 'licenses.md' },
    chunkSizeWarningLimit: 4000,
    rolldownOptions: {
      output: {
        // Safari reads a script that comes by `import()` as Latin-1, unless the server names its encoding.
        charset: 'ascii',
        // The renderer asks for its parts one after the other while it starts. These are always needed, so they come with it; and each
        // `init` makes a kind of picture known to it, which is too late once it has started.
        codeSplitting: { groups: [{ name: 'renderer', test: /pixi\.js.*(WebGLRenderer|browserAll|init)\.mjs$/ }] },
      },
    },
  },
}));
