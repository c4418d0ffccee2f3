/** Small scenes on a blue stage, for what only a real renderer shows: masks, effects, cached nodes. */
import { Texture } from 'pixi.js';
import { Armature, Templet } from '../../src/engine/Armature';
import { Image } from '../../src/engine/Image';
import { Label } from '../../src/engine/Label';
import { Box, type Node } from '../../src/engine/Node';
import { Panel } from '../../src/engine/Panel';
import { Sprite } from '../../src/engine/Sprite';
import { stage } from '../../src/engine/Stage';
import { everywhere } from '../../src/engine/view';
import { testArmature } from '../helpers/testArmature';

declare global {
  /** Draws a scene and returns the colours at some points, such as "#f00". */
  var colorsAt: (scene: string, ...points: (readonly [number, number])[]) => string[];
  /** Loses and restores the graphics context, as phones do with a hidden page. The game goes on meanwhile. */
  var loseContext: () => Promise<void>;
  /**
   * Opens a question in a slow frame while the player taps quickly, and taps once more after a pause. Returns how many taps have answered
   * the question before the pause, and how many altogether.
   */
  var answersInSlowFrame: () => Promise<number[]>;
}

function texture(width: number, height: number, paint: (pen: CanvasRenderingContext2D) => void): Texture {
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  paint(canvas.getContext('2d')!);
  return Texture.from(canvas);
}

const show = (art: Texture): Image => Object.assign(new Image(), { texture: art });
const square = (color: string, size = 100): Sprite => new Sprite().drawRect([0, 0, size, size], color);
const disc = (): Sprite => new Sprite().drawCircle([50, 50, 50], '#000');
const plain = (color: string): Texture =>
  texture(100, 100, pen => {
    pen.fillStyle = color;
    pen.fillRect(0, 0, 100, 100);
  });
const red = plain('#f00');
const green = plain('#0f0');
/** A picture for `sizeGrid`: a transparent border of 10 points around a black field of 10 by 10. */
const frame = texture(30, 30, pen => pen.fillRect(10, 10, 10, 10));

const masked = <Kind extends Node>(node: Kind, mask: Node): Kind => Object.assign(node, { mask });
const box = (...children: Node[]): Box => {
  const node = new Box();
  for (const child of children) node.addChild(child);
  return node;
};

const panel = (...children: Node[]): Panel => {
  const node = new Panel();
  for (const child of children) node.addChild(child);
  node.size(50, 50);
  return node;
};

const scenes: Record<string, () => Node | void> = {
  disc: () => masked(show(red), disc()),
  discOnBox: () => masked(box(square('#f00'), square('#0f0', 50)), disc()),
  halfFaded: () => Object.assign(masked(box(square('#f00')), disc()), { alpha: 0.6 }),
  stretchedMask: () => masked(show(red), show(frame).size(100, 100)),
  slicedMask: () => masked(show(red), Object.assign(show(frame).size(100, 100), { sizeGrid: '10' })),
  maskWithChild: () => masked(show(red), box(square('#000', 20), Object.assign(square('#000', 20), { x: 80 }))),
  emptyMask: () => masked(box(square('#f00')), new Sprite()),
  flatMask: () => masked(box(square('#f00')), Object.assign(show(red), { height: 0 })),
  missingMask: () => masked(show(red), new Image('nothing.png')),
  /** The first call makes a masked picture, the second moves its mask. */
  movingMask() {
    const known = stage.child('moving');
    if (known) return void (known.mask!.x += 50);
    return Object.assign(masked(show(red), square('#000', 50)), { name: 'moving' });
  },
  cachedMask: () => Object.assign(box(masked(box(square('#f00')), disc())), { cached: true }),
  /** The first call makes a cached node, the second moves its child. */
  cached() {
    const known = stage.child('cached');
    if (known) return void (known.childAt(0)!.x = 50);
    return Object.assign(box(square('#f00', 50)), { name: 'cached', cached: true });
  },
  /** A red square below a green cover that fills the stage. `movedBelow` moves the square, `uncovered` removes the cover. */
  covered() {
    const green = Object.assign(new Label(), { name: 'cover', bgColor: '#0f0', ...everywhere });
    return Object.assign(box(square('#f00', 50), green), { name: 'covered', ...everywhere });
  },
  movedBelow: () => void (stage.child('covered')!.childAt(0)!.x = 50),
  uncovered: () => void stage.child('cover', true)!.removeSelf(),
  /** A text in a cached node: its size is known only once it is painted. */
  cachedText: () => Object.assign(box(new Label('▇▇')), { cached: true }),
  /** Four of five letters are shown; the line break counts as one. */
  typed: () => Object.assign(new Label('▇▇\n▇▇'), { fontSize: 40, shownLetters: 4 }),
  /**
   * More pictures than the graphics card takes at once, and a cached node. The second call keeps them, to check them after a lost context.
   */
  crowd() {
    if (stage.child('crowd')) return undefined;
    const strips = Array.from({ length: 40 }, (_, i) => Object.assign(show(plain('#f00')), { x: i * 5, width: 5 }));
    return Object.assign(box(...strips, Object.assign(box(square('#0f0')), { x: 200, cached: true })), { name: 'crowd' });
  },
  panel: () => panel(square('#f00')),
  /** The effect first draws its node into a texture, which the clip area of the panel must not cut. */
  grayInPanel: () => panel(Object.assign(box(show(green)), { gray: true }), Object.assign(square('#f00'), { y: 25 })),
  tiltedPanel: () => Object.assign(panel(square('#f00')), { x: 50, rotation: 45 }),
  gray: () => Object.assign(show(green), { gray: true }),
  grayBox: () => Object.assign(box(show(green)), { gray: true }),
  dark: () => Object.assign(show(red), { brightness: -119 }),
  glow: () => Object.assign(box(Object.assign(square('#f00', 50), { x: 20, y: 20 })), { glow: ['#0f0', 20, 4] }),
  blur: () => Object.assign(box(square('#f00', 80)), { x: 20, y: 20, blur: 5 }),
  smallerBlur: () => Object.assign(box(square('#f00', 50)), { x: 20, y: 20, blur: 5 }),
  /** The body covers x 25 to 75 and y 0 to 100; the arm lies over it from (50, 0) on. */
  fadingFigure() {
    const templet = new Templet(testArmature(), '');
    templet.textureReady('', red);
    return Object.assign(new Armature(templet).pos(50, 100), { alpha: 0.6 });
  },
};

await stage.start({ host: document.body, width: 1560, height: 720, background: '#00f' });
const canvas = document.querySelector('canvas')!;
const copy = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

globalThis.colorsAt = (scene, ...points) => {
  const node = scenes[scene]!();
  if (node) {
    stage.destroyChildren();
    stage.addChild(node);
  }
  stage.draw();
  copy.drawImage(canvas, 0, 0);
  return points.map(([x, y]) => {
    const [r, g, b] = copy.getImageData(x, y, 1, 1).data;
    return `#${[r!, g!, b!].map(part => Math.round(part / 17).toString(16)).join('')}`;
  });
};
globalThis.loseContext = () =>
  new Promise(done => {
    const card = canvas.getContext('webgl2')!.getExtension('WEBGL_lose_context')!;
    const goOn = (): void => {
      stage.addChild(Object.assign(box(square('#0f0')), { y: 110, blur: 2 }));
      stage.draw();
      setTimeout(() => card.restoreContext());
    };
    canvas.addEventListener('webglcontextlost', goOn, { once: true });
    canvas.addEventListener('webglcontextrestored', () => done(), { once: true });
    card.loseContext();
  });
globalThis.answersInSlowFrame = async () => {
  const { requestAnimationFrame: nextFrame } = globalThis;
  const frames: FrameRequestCallback[] = [];
  globalThis.requestAnimationFrame = act => frames.push(act);
  while (!frames.length) await new Promise(nextFrame);
  const frame = (time: number): void => frames.pop()!(time);

  const now = performance.now();
  performance.now = () => now + 1200; // all of the following happens at once
  const tap = (ms: number): void => {
    for (const type of ['pointerdown', 'pointerup']) {
      const touch = new PointerEvent(type, { bubbles: true, pointerType: 'touch', pointerId: 2, clientX: 50, clientY: 50 });
      canvas.dispatchEvent(Object.defineProperty(touch, 'timeStamp', { value: now + ms }));
    }
  };
  frame(now);
  tap(0);
  let answers = 0;
  const question = stage.addChild(Object.assign(new Label(), { bgColor: '#f00', mouseEnabled: true, ...everywhere }));
  question.on('click', null, () => answers++);
  stage.pointers.taps.awaitPause(question);
  for (const ms of [200, 400, 590]) tap(ms);
  frame(now + 600);
  tap(700);
  const hasty = answers;
  frame(now + 1200);
  tap(1200);
  Reflect.deleteProperty(performance, 'now');
  globalThis.requestAnimationFrame = nextFrame;
  nextFrame(frame);
  return [hasty, answers];
};
document.title = 'ready';
