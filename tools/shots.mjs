#!/usr/bin/env node
// Draws views to PNG files in shots/:   npm run shots -- AskBoxUI GiftBuyUI --size 1280x720
// Draws all of them, and one picture with all beside each other:   npm run shots -- --all
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { buildData, installPackages, openBrowser, openPage, root, serveGame, stop } from './project.mjs';

const PAGES = 4;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    size: { type: 'string', default: '1560x720' },
    account: { type: 'string', default: 'late' },
    all: { type: 'boolean', default: false },
  },
});
const [width, height] = values.size.split('x').map(Number);
if (!(width > 0 && height > 0)) stop(`--size wants a width and a height, such as 1280x720, and not ${values.size}.`);

await installPackages();
await buildData();
const game = await serveGame();
const browser = await openBrowser();
try {
  await draw();
} finally {
  await browser.close();
  await game.close();
}

async function draw() {
  const first = await openGallery();
  const views = await first.evaluate(() => globalThis.viewNames());
  const short = name => name.slice(name.lastIndexOf('.') + 1);
  const wanted = values.all ? views : positionals.map(name => views.find(view => view === name || short(view) === name) ?? name);
  const unknown = wanted.filter(name => !views.includes(name));
  if (unknown.length || !wanted.length) {
    console.error(
      `${unknown.length ? `There is no ${unknown.join(', no ')}.` : 'Name what to draw.'} There are:\n${views.map(short).join('\n')}`,
    );
    process.exitCode = 1;
    return;
  }
  const queue = [...wanted];
  const pictures = new Map();
  const work = async page => {
    for (let name = queue.shift(); name; name = queue.shift()) {
      await page.evaluate(view => globalThis.showView(view), name);
      pictures.set(short(name), await page.screenshot());
    }
  };
  await Promise.all(Array.from({ length: Math.min(PAGES, queue.length) }, async (_, i) => work(i ? await openGallery() : first)));
  await mkdir(join(root, 'shots'), { recursive: true });
  for (const [name, picture] of pictures) await writeFile(join(root, `shots/${name}.png`), picture);
  if (values.all) await writeFile(join(root, 'shots/all.png'), await sheetOf(pictures));
  console.log(`Drawn in shots/: ${values.all ? `all.png and ${pictures.size} views` : [...pictures.keys()].join(', ')}.`);
}

function openGallery() {
  return openPage(browser, `${game.address}tools/gallery.html`, { width, height, ready: () => globalThis.showView });
}

/** One picture of all. */
async function sheetOf(pictures) {
  const page = await browser.newPage({ viewport: { width: 1600, height: 900 } });
  const figures = [...pictures].map(([name, png]) => `<figure><img src="data:image/png;base64,${png.toString('base64')}">${name}</figure>`);
  await page.setContent(
    `<style>body{display:grid;grid-template-columns:repeat(4,1fr);gap:12px;margin:12px;font:14px sans-serif}figure{margin:0}img{width:100%;display:block}</style>${figures.join('')}`,
  );
  return page.screenshot({ fullPage: true });
}
