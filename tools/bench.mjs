#!/usr/bin/env node
// Measures what the engine layer costs, beside the same scene on the bare renderer.
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { installPackages, openBrowser, openPage, root } from './project.mjs';

const ROUNDS = 15;
const FRAMES = 60;

const middle = numbers => numbers.toSorted((a, b) => a - b)[numbers.length >> 1];
const say = (what, result) => console.log(`${what.padEnd(62)} ${result}`);

await installPackages();
const { build, preview } = await import('vite');
const outDir = await mkdtemp(join(tmpdir(), 'bench-'));
const common = { configFile: false, root: join(root, 'bench'), logLevel: 'warn' };
const input = ['bare', 'engine'].map(name => join(root, `bench/${name}.html`));
await build({ ...common, build: { outDir, emptyOutDir: true, target: 'es2022', rolldownOptions: { input } } });
const server = await preview({ ...common, build: { outDir }, preview: { port: 0 } });
const browser = await openBrowser();
try {
  await measure(server.resolvedUrls.local[0]);
} finally {
  await browser.close();
  await server.close();
  await rm(outDir, { recursive: true });
}

async function measure(address) {
  const bare = await open(`${address}bare.html`);
  const ours = await open(`${address}engine.html`);
  const rounds = [];
  for (let i = 0; i < ROUNDS; i++) rounds.push([await bare.frames(), await ours.frames()]); // in turn, so that both meet the same weather
  const times = [0, 1].map(which => middle(rounds.map(round => round[which])).toFixed(2));
  const ratio = middle(rounds.map(([first, second]) => second / first)).toFixed(2);

  say(
    'script a frame: 300 moving images, 20 texts, 3 masks, a list',
    `bare ${times[0]} ms, ours ${times[1]} ms: ${ratio} times as much (at most 1.3)`,
  );
  say('the first frame', `bare after ${await bare.firstFrame()} ms, ours after ${await ours.firstFrame()} ms`);
  say('a still screen', await ours.still());
  say('a view of 50 nodes', `${(await ours.page.evaluate(() => globalThis.buildViews(200))).toFixed(2)} ms to build`);
}

async function open(url) {
  const ready = () => performance.getEntriesByName('first frame').length;
  const page = await openPage(browser, url, { width: 780, height: 360, ready });
  const session = await page.context().newCDPSession(page);
  // The processor's time, so that other programs on the machine count less.
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  const script = async () =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration').value * 1000;

  return {
    page,
    /** Milliseconds of script for one frame. */
    async frames() {
      await page.bringToFront();
      const before = await script();
      await page.evaluate(runFrames, FRAMES);
      return ((await script()) - before) / FRAMES;
    },
    async firstFrame() {
      const times = [];
      for (let i = 0; i < 5; i++) {
        await page.reload();
        await page.waitForFunction(ready);
        times.push(await page.evaluate(() => performance.getEntriesByName('first frame')[0].startTime));
      }
      return middle(times).toFixed(0);
    },
    async still() {
      const [before, drawn] = [await script(), await page.evaluate(() => globalThis.framesDrawn())];
      await page.waitForTimeout(2000);
      const frames = (await page.evaluate(() => globalThis.framesDrawn())) - drawn;
      return `${frames} frames drawn, ${(((await script()) - before) / 2).toFixed(1)} ms of script a second`;
    },
  };
}

function runFrames(count) {
  return new Promise(done => {
    const next = () => {
      globalThis.drawFrame();
      if (--count) requestAnimationFrame(next);
      else done();
    };
    requestAnimationFrame(next);
  });
}
