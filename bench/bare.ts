/** The benchmark's scene on the bare renderer, to compare the engine with. */
import { autoDetectRenderer, Container, Graphics, Sprite, Text, Ticker } from 'pixi.js';
import {
  HEIGHT,
  IMAGES,
  lettersAt,
  LINE,
  LIST,
  MASKS,
  RESOLUTION,
  ROW_HEIGHT,
  rowText,
  scrollAt,
  spot,
  TEXTS,
  WIDTH,
  xAt,
  yAt,
} from './scene';

for (const ticker of [Ticker.shared, Ticker.system]) {
  ticker.autoStart = false;
  ticker.stop();
}
const renderer = await autoDetectRenderer({ preference: 'webgl', width: WIDTH, height: HEIGHT, resolution: RESOLUTION, eventMode: 'none' });
document.body.append(renderer.canvas);
const scene = new Container();
const style = { fontFamily: 'sans-serif', fontSize: 24, fill: '#eff0ff' };

const picture = spot(48, '#cbc0fb');
const images = Array.from({ length: IMAGES }, () => scene.addChild(new Sprite(picture)));

TEXTS.forEach((text, i) => {
  scene.addChild(new Text({ text, style })).position.set(20 + 280 * (i % 4), 20 + 40 * Math.floor(i / 4));
});

const [ground, hole] = [spot(260, '#f4cd85'), spot(200, '#ffffff')];
for (let i = 0; i < MASKS; i++) {
  const window = scene.addChild(new Container({ x: 100 + 300 * i, y: 450 }));
  window.addChild(new Sprite(ground)).x = 10;
  window.mask = window.addChild(new Sprite(hole));
}

const list = scene.addChild(new Container({ x: LIST.x, y: LIST.y }));
list.mask = list.addChild(new Graphics().rect(0, 0, LIST.width, LIST.height).fill('#ffffff'));
const cells = Array.from({ length: LIST.height / ROW_HEIGHT + 1 }, () => {
  const row = list.addChild(new Container());
  row.addChild(new Sprite(picture)).position.set(6, 6);
  const text = row.addChild(new Text({ style }));
  text.position.set(70, 16);
  return { row, text, shows: -1 };
});

let frame = 0;
globalThis.drawFrame = () => {
  frame++;
  images.forEach((image, i) => {
    image.x = xAt(i, frame);
    image.y = yAt(i, frame);
  });
  const first = Math.floor(scrollAt(frame) / ROW_HEIGHT);
  for (let index = first; index < first + cells.length; index++) {
    const cell = cells[index % cells.length]!;
    cell.row.y = index * ROW_HEIGHT - scrollAt(frame);
    if (cell.shows !== index) cell.text.text = rowText((cell.shows = index));
  }
  renderer.render({ container: scene });
};

const story = new Container();
story.addChild(new Sprite({ texture: ground, width: WIDTH, height: HEIGHT }));
const line = story.addChild(new Text({ text: LINE, style }));
line.position.set(180, 600);
const uncovered = story.addChild(new Graphics().rect(0, 0, 1, 40).fill('#ffffff'));
uncovered.position.set(180, 600);
line.mask = uncovered;
globalThis.drawTyping = () => {
  uncovered.scale.x = (line.width * lettersAt(++frame)) / LINE.length;
  renderer.render({ container: story });
};

globalThis.drawFrame();
performance.mark('first frame');
