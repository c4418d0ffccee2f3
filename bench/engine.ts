/** The benchmark's scene on the game's engine. */
import { clock, STEP } from '../src/engine/Clock';
import { Image } from '../src/engine/Image';
import { Label } from '../src/engine/Label';
import { List } from '../src/engine/List';
import { Box } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { View } from '../src/engine/view';
import { HEIGHT, IMAGES, lettersAt, LINE, LIST, MASKS, ROW_HEIGHT, ROWS, rowText, scrollAt, spot, TEXTS, WIDTH, xAt, yAt } from './scene';

await stage.start({ host: document.body, width: WIDTH, height: HEIGHT });
clock.scale = 0; // the benchmark steps the clock

const picture = spot(48, '#cbc0fb');
const imageOf = (texture = picture): Image => Object.assign(new Image(), { texture });
const labelOf = (text = ''): Label => Object.assign(new Label(text), { font: 'sans-serif', color: '#eff0ff' });

const images = Array.from({ length: IMAGES }, () => stage.addChild(imageOf()));

TEXTS.forEach((text, i) => stage.addChild(labelOf(text)).pos(20 + 280 * (i % 4), 20 + 40 * Math.floor(i / 4)));

const [ground, hole] = [spot(260, '#f4cd85'), spot(200, '#ffffff')];
for (let i = 0; i < MASKS; i++) {
  const window = stage.addChild(new Box().pos(100 + 300 * i, 450));
  window.addChild(imageOf(ground)).x = 10;
  window.mask = imageOf(hole);
}

class Row extends Box {
  readonly text = this.addChild(labelOf().pos(70, 16));

  constructor() {
    super();
    this.size(LIST.width, ROW_HEIGHT);
    this.addChild(imageOf().pos(6, 6));
  }
}
const list = stage.addChild(new List<Row>().pos(LIST.x, LIST.y).size(LIST.width, LIST.height));
list.newCell = () => new Row();
list.renderHandler = (row, index) => (row.text.text = rowText(index));
list.array = Array.from({ length: ROWS });

const scene = {
  frame: 0,
  move() {
    this.frame++;
    images.forEach((image, i) => {
      image.x = xAt(i, this.frame);
      image.y = yAt(i, this.frame);
    });
    list.scrollBar.value = scrollAt(this.frame);
  },
};
clock.frameLoop(1, scene, scene.move);

globalThis.drawFrame = () => {
  clock.step(STEP);
  stage.draw();
};
const behind = Object.assign(imageOf(ground), { width: WIDTH, height: HEIGHT });
const line = labelOf(LINE).pos(180, 600);
globalThis.drawTyping = () => {
  if (!line.parent) {
    clock.clear(scene, scene.move);
    stage.removeChildren();
    stage.addChild(behind);
    stage.addChild(line);
  }
  line.shownLetters = lettersAt(++scene.frame);
  globalThis.drawFrame();
};
globalThis.framesDrawn = () => stage.framesDrawn;
globalThis.drawFrame();
performance.mark('first frame');

class SampleUI extends View('ui.bench.SampleUI', {
  width: WIDTH,
  height: HEIGHT,
  children: Array.from({ length: 7 }, (_, i) => ({
    type: 'Box' as const,
    centerX: i,
    top: 100 * i,
    width: 600,
    height: 90,
    children: [
      { type: 'Image' as const, left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '20' },
      { type: 'Image' as const, x: 10, y: 10, width: 70, height: 70 },
      { type: 'Label' as const, x: 100, y: 10, text: `第${i}封信`, bold: true },
      { type: 'Label' as const, x: 100, y: 50, width: 300, text: '今晚的月亮很圆，你来吗？', fontSize: 18, wordWrap: true },
      { type: 'Button' as const, right: 20, centerY: 0, width: 120, height: 50, label: '打开' },
      { type: 'Box' as const, right: 0, width: 20, height: 20 },
    ],
  })),
}) {}

globalThis.buildViews = count => {
  const began = performance.now();
  for (let i = 0; i < count; i++) new SampleUI().destroy();
  return (performance.now() - began) / count;
};
