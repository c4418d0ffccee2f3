#!/usr/bin/env node
// Measures what the engine layer costs, beside the same scene on the bare renderer.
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
/** Each is looked at alone. Those that only stand there must draw nothing. */
const SCREENS = `
  CAT_MAIN CLUECOLLECT GOTOAPPOINTMNET APPOINTMENT MALEDIARY DREAMLAND SWEET_ENCOUNTER EXCHANGECLOTHE TUJIAN
  PHONE_PARTNER PHONE_TEL PHONE_MSG_SUMMARY PHONE_TEL_SETTING PHONE_MEMORY PHONE_SHOP PHONE_PERSON_DETAIL
  STORE_MAIN CHUYOUSHOPNEW WELFAREMAIN FIRST_PAY ACCUMULATIONREWARD CONTINUOUSLOGIN
  DAILYMAIN DAILYTASK ACHIEVEMENT MAIL BAG GAME_NOTICE CARDOPERATION DELEGATEMAINNEW
  PLOTENTRANCEMAIN PLOTMAINCHAPTER POLT_TREE_MAP_MAIN CHUYOUHEROFOSTER SHOWFEELREWARD GIFTBOXNEW GOOD_LIST`
  .trim()
  .split(/\s+/);

const middle = numbers => numbers.toSorted((a, b) => a - b)[numbers.length >> 1];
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

/** How much code players load before they see anything on the stage. */
async function measureCode() {
  const files = new Map(); // by address: a module that is loaded ahead is asked for twice
  const data = resolve(root, process.env.GAME_DATA ?? '.data');
  const context = await browser.newContext();
  await context.route('**/data/**', route => route.fulfill({ path: join(data, new URL(route.request().url()).pathname.slice(6)) }));
  // The game is asked for together with the first picture, and must not come before all else is counted.
  await context.route('**/game-*.js', route => setTimeout(() => route.continue().catch(() => {}), 2000));
  context.on('response', answer => answer.url().endsWith('.js') && files.set(answer.url(), answer.body()));
  await withBuilt({ root }, async address => {
    const page = await openPage(context, address, { ready: () => !document.querySelector('#placeholder:not(.hidden)') });
    const sizes = (await Promise.all(files.values())).map(code => gzipSync(code).length);
    say('code for the first picture', `${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} KB (at most 210)`);
    await page.close();
  });
}

/** The same scene on the bare renderer and on our engine layer, as players get it: bundled. */
async function measureEngine() {
  const input = ['bare', 'engine'].map(name => join(root, `bench/${name}.html`));
  await withBuilt({ configFile: false, root: join(root, 'bench'), build: { target: 'es2022', rolldownOptions: { input } } }, compare);
}

/** Serves a bundled page for a while. */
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
  // In turn, so that both meet the same weather.
  const inTurn = async (count, ask) => {
    const rounds = [];
    for (let i = 0; i < count; i++) rounds.push([await ask(pages[0]), await ask(pages[1])]);
    return {
      times: [0, 1].map(page => middle(rounds.map(round => round[page]))),
      ratio: middle(rounds.map(([bare, engine]) => engine / bare)),
    };
  };

  const { times: frames, ratio } = await inTurn(ROUNDS, page => page.frames());
  const costs = `bare ${frames[0].toFixed(2)} ms, ours ${frames[1].toFixed(2)} ms: ${ratio.toFixed(2)} times as much (at most 1.3)`;
  say('script a frame: 300 moving images, 20 texts, 3 masks, a list', costs);
  say('a still screen', await ours.still());
  const { times: typing, ratio: dearer } = await inTurn(ROUNDS, page => page.frames('drawTyping'));
  const lines = `bare ${typing[0].toFixed(2)} ms, ours ${typing[1].toFixed(2)} ms: ${dearer.toFixed(2)} times as much (at most 1.6)`;
  say('script a frame: a line that types itself over a picture', lines);
  say('a view of 50 nodes', `${(await ours.page.evaluate(() => globalThis.buildViews(200))).toFixed(2)} ms to build`);
  const { times: first } = await inTurn(5, page => page.firstFrame());
  say('the first frame', `bare after ${first[0].toFixed(0)} ms, ours after ${first[1].toFixed(0)} ms`);
  for (const { page } of pages) await page.close();
}

async function open(url) {
  const ready = () => performance.getEntriesByName('first frame').length;
  const page = await openPage(browser, url, { width: 780, height: 360, ready });
  const script = await scriptOf(page);

  return {
    page,
    /** Milliseconds of script for one frame. */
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

/** Answers a clock of the page's scripts, in milliseconds. It counts the processor's time, so that other programs matter less. */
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

/** What a screen of the running game leaves behind when it has been opened and closed often. */
async function measureScreen() {
  const game = await serveGame();
  try {
    const page = await openGame(browser, game.address, { width: 390, height: 180 }); // few pixels, much script
    await page.evaluate(() => globalThis.inPage.enterGame());
    const openings = count =>
      page.evaluate(
        async ([times, screen]) => {
          for (let i = 0; i < times; i++) await globalThis.inPage.openForm(screen, true);
        },
        [count, SCREEN],
      );
    await openings(20); // what the first ones make for good is no leak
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

/** A while in the main room, where he never stands still and answers every touch. */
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

/** The room below the settings goes on, and nobody sees it. */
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

/** What a screen costs when it opens first and while it stands, and what is left of three more openings. */
async function measureForm(page, script, screen) {
  const open = () => page.evaluate(name => globalThis.inPage.openForm(name, true), screen);
  const began = await script();
  await open();
  const opened = await script();
  await page.waitForTimeout(500); // until its last pictures are drawn
  const before = await script();
  const drawn = await framesDrawn(page, 1);
  const standing = (await script()) - before;
  await clearStage(page);
  const left = await leftAfter(page, async () => {
    for (let i = 0; i < 3; i++) {
      await open();
      await clearStage(page);
    }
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

/** Ten cards lie face down and are turned all at once, again and again. */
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

/** What the pictures take while a long sequence runs. The demo has none, so it gets one picture for all frames. */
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

/** Everything that lives in the page after a garbage collection. */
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
    textures: await count('textures', 'this.length'),
    listeners: await count(
      'dispatchers',
      'this.reduce((sum, each) => sum + (Object.hasOwn(each, "constructor") ? 0 : each.listenerCount), 0)',
    ),
    ...(await page.evaluate(() => globalThis.inPage.running())),
  };
  await session.detach(); // it would keep alive what it has counted
  return living;
}
