#!/usr/bin/env node
// Draws views, and screens of the running game, to PNG files in shots/.
//   npm run shots -- AskBoxUI LoginWin --size 1280x720 --account mid
//   npm run shots -- --all          all views, and one picture with all of them
import { mkdir, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { installPackages, openBrowser, openGame, openPage, parseOptions, root, serveGame, stop } from './project.mjs';

const MOST_PAGES = 4;

const { values, positionals } = parseOptions({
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
const game = await serveGame();
const browser = await openBrowser();
const pictures = new Map();
try {
  await draw();
} finally {
  await browser.close();
  await game.close();
}

async function draw() {
  const gallery = await openGallery();
  const views = new Map((await gallery.evaluate(() => globalThis.viewNames)).map(name => [name.slice(name.lastIndexOf('.') + 1), name]));
  /** Finds a view whatever the capitals: some views are called bagUI, others MailUI. */
  const viewNamed = name => [...views.keys()].find(view => view.toLowerCase() === name.toLowerCase());
  const names = values.all ? [...views.keys()] : positionals.map(name => viewNamed(name) ?? name);
  const forms = await gallery.evaluate(all => all.filter(name => globalThis.inPage.formIdOf(name) !== undefined), names);
  const unknown = names.filter(name => !views.has(name) && !forms.includes(name));
  if (unknown.length || !names.length) {
    const why = unknown.length ? `There is no ${unknown.join(', no ')}.` : 'Name what to draw.';
    console.error(
      `${why} There are the screens of src/core/ids/FormID.ts, and these views:\n${[...views.keys()].toSorted((a, b) => a.localeCompare(b)).join(', ')}`,
    );
    process.exitCode = 1;
    return;
  }

  const showView = (page, name) => page.evaluate(view => globalThis.showView(view), views.get(name));
  const showForm = (page, name) => page.evaluate(form => globalThis.inPage.openOverRoom(form), name);
  const drawn = names.filter(name => views.has(name));
  const open = [gallery];
  await Promise.all([drawEach(drawn, showView, async () => open.pop() ?? openGallery()), drawEach(forms, showForm, enterGame)]);
  await mkdir(join(root, 'shots'), { recursive: true });
  if (values.all) pictures.set('all', await sheet());
  for (const [name, picture] of pictures) await writeFile(join(root, `shots/${name}.png`), picture);
  console.log(`Drawn in shots/: ${[...pictures.keys()].join(', ')}`);
}

/** Takes the screenshots on several pages at once. */
async function drawEach(names, show, open) {
  const work = async () => {
    if (!names.length) return;
    const page = await open();
    for (let name = names.shift(); name; name = names.shift()) {
      await show(page, name);
      pictures.set(name, await page.screenshot());
    }
  };
  await Promise.all(Array.from({ length: Math.min(MOST_PAGES, Math.ceil(names.length / 4)) }, work));
}

function openGallery() {
  return openPage(browser, `${game.address}tools/gallery.html`, { width, height, ready: () => globalThis.showView });
}

async function enterGame() {
  const page = await openGame(browser, game.address, { account: values.account, width, height });
  await page.evaluate(() => globalThis.inPage.enterGame());
  return page;
}

/** Draws all pictures on one sheet. */
async function sheet() {
  const page = await browser.newPage({ viewport: { width: 1600, height: 100 } });
  const figures = [...pictures.keys()]
    .toSorted((a, b) => a.localeCompare(b))
    .map(name => `<figure><img src="data:image/png;base64,${pictures.get(name).toString('base64')}">${name}</figure>`);
  const style =
    'body{display:grid;grid-template-columns:repeat(4,1fr);gap:12px;margin:12px;font:14px sans-serif}figure{margin:0}img{width:100%;display:block}';
  await page.setContent(`<style>${style}</style>${figures.join('')}`);
  return page.screenshot({ fullPage: true });
}
