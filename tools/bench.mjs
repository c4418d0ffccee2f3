#!/usr/bin/env node
// Measures download size, the costs of the engine compared with the bare renderer, and what each screen draws and leaks.
import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { gzipSync } from 'node:zlib';
import { buildData, installPackages, openBrowser, openGame, openPage, root, serveGame } from './project.mjs';

const ROUNDS = 15;
const FRAMES = 60;
const OPENINGS = 20;
const SCREEN = 'MAINR_ROOM';
const COVER = 'SET';
const DRAWS = 6;
const TOUCHES = 5;
const TOUCH_SECONDS = 3;
/**
 * The screens to measure, by the names of their ids. They are measured one at a time. A screen that does not move should draw no frames.
 */
const SCREENS = `
  CAT_MAIN CLUECOLLECT GOTOAPPOINTMNET APPOINTMENT MALEDIARY DREAMLAND SWEET_ENCOUNTER EXCHANGECLOTHE TUJIAN
  PHONE_PARTNER PHONE_TEL PHONE_MSG_SUMMARY PHONE_TEL_SETTING PHONE_MEMORY PHONE_SHOP PHONE_PERSON_DETAIL
  STORE_MAIN CHUYOUSHOPNEW WELFAREMAIN FIRST_PAY ACCUMULATIONREWARD CONTINUOUSLOGIN
  DAILYMAIN DAILYTASK ACHIEVEMENT MAIL BAG GAME_NOTICE CARDOPERATION DELEGATEMAINNEW
  PLOTENTRANCEMAIN PLOTMAINCHAPTER POLT_TREE_MAP_MAIN CHUYOUHEROFOSTER SHOWFEELREWARD GIFTBOXNEW GOOD_LIST`
  .trim()
  .split(/\s+/);

const median = numbers => numbers.toSorted((a, b) => a - b)[numbers.length >> 1];
const say = (what, result) => console.log(`${what.padEnd(62)} ${result}`);

await installPackages();
await buildData();
const browser = await openBrowser();
try {
  await measureCode();
  await measureEngine();
  await measureScreen();
} finally {
  await browser.close();
}

/** Measures the code that the page loads before the first picture on the stage. */
async function measureCode() {
  const files = new Map(); // by address, as a preloaded module is requested twice
  const data = resolve(root, process.env.GAME_DATA ?? '.data');
  const context = await browser.newContext();
  await context.route('**/data/**', route => route.fulfill({ path: join(data, new URL(route.request().url()).pathname.slice(6)) }));
  // The rest of the game is requested with the first picture. It is delayed here, so that it is not counted.
  await context.route('**/game-*.js', route => setTimeout(() => route.continue().catch(() => {}), 2000));
  context.on('response', answer => answer.url().endsWith('.js') && files.set(answer.url(), answer.body()));
  await withBuilt({ root }, async address => {
    const page = await openPage(context, address, { ready: () => !document.querySelector('#placeholder:not(.hidden)') });
    const sizes = (await Promise.all(files.values())).map(code => gzipSync(code).length);
    say('code for the first picture', `${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} KB (at most 210)`);
    await page.close();
  });
}

/** Compares the same scene on the bare renderer and on the engine, both bundled as for players. */
async function measureEngine() {
  const input = ['bare', 'engine'].map(name => join(root, `bench/${name}.html`));
  await withBuilt({ configFile: false, root: join(root, 'bench'), build: { target: 'es2022', rolldownOptions: { input } } }, compare);
}

/** Builds a page, serves it while `measure` runs, and deletes it. */
async function withBuilt(config, measure) {
  const { build, preview } = await import('vite');
  const outDir = await mkdtemp(join(tmpdir(), 'bench-'));
  const common = { ...config, logLevel: 'warn', build: { ...config.build, outDir, emptyOutDir: true } };
  await build(common);
  const server = await preview({ ...common, preview: { port: 0 } });
  try {
    await measure(server.resolvedUrls.local[0]);
  } finally {
    await server.close();
    await rm(outDir, { recursive: true });
  }
}

async function compare(address) {
  const pages = [await open(`${address}bare.html`), await open(`${address}engine.html`)];
  const [, ours] = pages;
  // Alternates between the pages, so that other programs slow down both alike.
  const alternate = async (count, ask) => {
    const rounds = [];
    for (let i = 0; i < count; i++) rounds.push([await ask(pages[0]), await ask(pages[1])]);
    return {
      times: [0, 1].map(page => median(rounds.map(round => round[page]))),
      ratio: median(rounds.map(([bare, engine]) => engine / bare)),
    };
  };

  const { times: frames, ratio } = await alternate(ROUNDS, page => page.frames());
  const costs = `bare ${frames[0].toFixed(2)} ms, ours ${frames[1].toFixed(2)} ms: ${ratio.toFixed(2)} times as much (at most 1.3)`;
  say('script a frame: 300 moving images, 20 texts, 3 masks, a list', costs);
  say('a still screen', await ours.still());
  const { times: typing, ratio: dearer } = await alternate(ROUNDS, page => page.frames('drawTyping'));
  const lines = `bare ${typing[0].toFixed(2)} ms, ours ${typing[1].toFixed(2)} ms: ${dearer.toFixed(2)} times as much (at most 1.6)`;
  say('script a frame: a line that types itself over a picture', lines);
  say('a view of 50 nodes', `${(await ours.page.evaluate(() => globalThis.buildViews(200))).toFixed(2)} ms to build`);
  const { times: first } = await alternate(5, page => page.firstFrame());
  say('the first frame', `bare after ${first[0].toFixed(0)} ms, ours after ${first[1].toFixed(0)} ms`);
  for (const { page } of pages) await page.close();
}

async function open(url) {
  const ready = () => performance.getEntriesByName('first frame').length;
  const page = await openPage(browser, url, { width: 780, height: 360, ready });
  const script = await scriptOf(page);

  return {
    page,
    /** Milliseconds of script per frame. */
    async frames(draw = 'drawFrame') {
      await page.bringToFront();
      const before = await script();
      await page.evaluate(runFrames, [FRAMES, draw]);
      return ((await script()) - before) / FRAMES;
    },
    async firstFrame() {
      await page.bringToFront();
      await page.reload();
      await page.waitForFunction(ready);
      return page.evaluate(() => performance.getEntriesByName('first frame')[0].startTime);
    },
    async still() {
      const [before, drawn] = [await script(), await page.evaluate(() => globalThis.framesDrawn())];
      await page.waitForTimeout(2000);
      const frames = (await page.evaluate(() => globalThis.framesDrawn())) - drawn;
      return `${frames} frames drawn, ${(((await script()) - before) / 2).toFixed(1)} ms of script a second`;
    },
  };
}

/** Returns a function that reads the processor time of the page's scripts, in milliseconds. Other programs hardly influence it. */
async function scriptOf(page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  return async () => (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'ScriptDuration').value * 1000;
}

function runFrames([count, draw]) {
  return new Promise(done => {
    const next = () => {
      globalThis[draw]();
      if (--count) requestAnimationFrame(next);
      else done();
    };
    requestAnimationFrame(next);
  });
}

/** Measures the screens of the running game, and what they leave in memory when they are opened again and again. */
async function measureScreen() {
  const game = await serveGame();
  try {
    const page = await openGame(browser, game.address, { width: 390, height: 180 }); // small, as only scripts are measured
    await page.evaluate(() => globalThis.inPage.enterGame());
    const openings = count =>
      page.evaluate(
        async ([times, screen]) => {
          for (let i = 0; i < times; i++) await globalThis.inPage.openForm(screen, true);
        },
        [count, SCREEN],
      );
    await openings(20); // what the first openings create and keep is no leak
    say(`left after opening and closing a screen ${OPENINGS} times`, await leftAfter(page, () => openings(OPENINGS)));
    await measureRoom(page);
    await measureCover(page);
    await measureDraw(page);
    await measureSequence(page);
    const script = await scriptOf(page);
    for (const screen of SCREENS) await measureForm(page, script, screen);
  } finally {
    await game.close();
  }
}

/** Measures the main room, where the hero moves all the time and reacts to touches. */
async function measureRoom(page) {
  const touches = count =>
    page.evaluate(
      async ([times, seconds]) => {
        const { EventManager } = await import('/src/core/EventManager.ts');
        for (let i = 0; i < times; i++) {
          EventManager.SendEvent('PLAY_SPINE');
          await new Promise(done => setTimeout(done, seconds * 1000));
        }
      },
      [count, TOUCH_SECONDS],
    );
  await touches(2);
  const script = await scriptOf(page);
  let cost = 0;
  const left = await leftAfter(page, async () => {
    const before = await script();
    await touches(TOUCHES);
    cost = (await script()) - before;
  });
  const perSecond = (cost / TOUCHES / TOUCH_SECONDS).toFixed(0);
  say('in the main room', `${perSecond} ms of script a second; left of ${TOUCHES} touches: ${left}`);
}

/** The main room should draw nothing while another screen covers it. */
async function measureCover(page) {
  await page.evaluate(screen => globalThis.inPage.openForm(screen), COVER);
  const drawn = await framesDrawn(page, 2);
  say('behind a still screen that covers the room', `${drawn} frames drawn`);
}

function framesDrawn(page, seconds) {
  return page.evaluate(async ms => {
    const { stage } = await import('/src/engine/Stage.ts');
    const before = stage.framesDrawn;
    await new Promise(done => setTimeout(done, ms));
    return stage.framesDrawn - before;
  }, seconds * 1000);
}

/** Measures the first opening of a screen, a second of the open screen, and what three later openings leave in memory. */
async function measureForm(page, script, screen) {
  const open = () => page.evaluate(name => globalThis.inPage.openForm(name, true), screen);
  const began = await script();
  await open();
  const opened = await script();
  await page.waitForTimeout(500); // the last pictures appear
  const before = await script();
  const drawn = await framesDrawn(page, 1);
  const standing = (await script()) - before;
  await clearStage(page);
  const reopen = async () => {
    await open();
    await clearStage(page);
  };
  await reopen(); // what a screen creates at its second opening and keeps is no leak
  const left = await leftAfter(page, async () => {
    for (let i = 0; i < 3; i++) await reopen();
  });
  const costs = `${(opened - began).toFixed(0)} ms to open; ${drawn} frames and ${standing.toFixed(0)} ms of script a second`;
  say(screen, `${costs}; left: ${left}`);
}

function clearStage(page) {
  return page.evaluate(async () => {
    const { clock } = await import('/src/engine/Clock.ts');
    const { stage } = await import('/src/engine/Stage.ts');
    for (const screen of [...stage.children]) screen.removeSelf();
    clock.run(1000);
    await new Promise(done => setTimeout(done, 50)); // a frame of the empty stage
  });
}

/** Draws ten cards and turns them over, `count` times. */
async function measureDraw(page) {
  const draws = count =>
    page.evaluate(async times => {
      const { clock } = await import('/src/engine/Clock.ts');
      const { stage } = await import('/src/engine/Stage.ts');
      const screen = stage.child('DrawCardNew');
      const wait = () => new Promise(done => setTimeout(done, 30));
      for (let i = 0; i < times; i++) {
        screen.btn_auto_draw.event('click');
        for (; !screen.box_card.visible; clock.run(100)) await wait();
        clock.run(1500);
        screen.btn_show_all.event('click');
        for (let frame = 0; frame < 60; frame++, clock.run(1000 / 60)) await new Promise(requestAnimationFrame);
        screen.lbl_close_card_box.event('click');
        await wait();
      }
    }, count);
  await page.evaluate(() => globalThis.inPage.openForm('DRAWCARD', true));
  await draws(DRAWS / 2);
  say(`left after drawing and turning ten cards ${DRAWS} times`, await leftAfter(page, () => draws(DRAWS)));
}

/** Measures the memory for the pictures of a long frame animation. The demo has none of that size, so all frames show one picture. */
async function measureSequence(page) {
  const { createCanvas } = await import('@napi-rs/canvas');
  const body = createCanvas(1560, 720).toBuffer('image/jpeg');
  await page.route('**/res/anim/boli/*', route => route.fulfill({ body, contentType: 'image/jpeg' }));
  const { frames, most } = await page.evaluate(async () => {
    const { FrameAnimUtil } = await import('/src/core/figures/FrameAnimUtil.ts');
    const { FrameAnimation } = await import('/src/engine/FrameAnimation.ts');
    const { stage } = await import('/src/engine/Stage.ts');
    const { textures } = await import('/src/engine/textures.ts');
    const animation = stage.addChild(new FrameAnimation());
    const before = textures.bytes;
    let highest = 0;
    const watch = setInterval(() => (highest = Math.max(highest, textures.bytes - before)), 20);
    FrameAnimUtil.playAnimation('boli', animation);
    await new Promise(done => animation.once('complete', animation, done));
    clearInterval(watch);
    animation.destroy();
    return { frames: FrameAnimUtil.getImgList('boli').length, most: highest };
  });
  const megabytes = bytes => Math.round(bytes / 1024 / 1024);
  say(
    `a sequence of ${frames} large pictures`,
    `holds ${megabytes(most)} MB of them; all would take ${megabytes(frames * 1560 * 720 * 4)}`,
  );
}

async function leftAfter(page, act) {
  const before = await census(page);
  await act();
  const after = await census(page);
  const changes = Object.keys(after).filter(kind => after[kind] !== before[kind]);
  return changes.map(kind => `${after[kind] - before[kind]} ${kind}`).join(', ') || 'nothing';
}

/** Counts the live objects in the page after a garbage collection. */
async function census(page) {
  const session = await page.context().newCDPSession(page);
  const count = async (kind, sum) => {
    const { result } = await session.send('Runtime.evaluate', { expression: `inPage.alive.${kind}` });
    const { objects } = await session.send('Runtime.queryObjects', { prototypeObjectId: result.objectId });
    const functionDeclaration = `function () { return ${sum}; }`;
    const answer = await session.send('Runtime.callFunctionOn', { objectId: objects.objectId, functionDeclaration, returnByValue: true });
    return answer.result.value;
  };
  const living = {
    nodes: await count('nodes', 'this.length'),
    containers: await count('containers', 'this.length'),
    // A freed picture leaves a small blank object, which hidden nodes and the renderer keep until they show another one.
    textures: await count('textures', 'this.filter(each => each.uploadMethodId !== "none").length'),
    listeners: await count(
      'dispatchers',
      'this.reduce((sum, each) => sum + (Object.hasOwn(each, "constructor") ? 0 : each.listenerCount), 0)',
    ),
    ...(await page.evaluate(() => globalThis.inPage.running())),
  };
  await session.detach(); // an open session keeps the counted objects alive
  return living;
}
