/** Lets the game's display code run in Node.js, without a browser. This file must run before anything imports the renderer. */
import { fileURLToPath } from 'node:url';
import { afterAll, vi } from 'vitest';

const page = globalThis as unknown as Record<string, unknown>;
// the renderer reads `navigator` while it loads, and Node.js 20 has none
page['navigator'] ??= { userAgent: 'node', platform: 'node', maxTouchPoints: 0 };

const { DOMAdapter } = await import('pixi.js');

/** Measures texts alike on every machine: a Chinese or other wide character is as wide as the font size, all others half as wide. */
class TextMeasure {
  font = '10px sans';
  letterSpacing = '0px';

  measureText(text: string) {
    const size = Number(/(\d+(?:\.\d+)?)px/.exec(this.font)?.[1] ?? 10);
    let width = 0;
    for (const letter of text) width += letter.charCodeAt(0) > 0x2e7f ? size : size / 2;
    return {
      width,
      actualBoundingBoxLeft: 0,
      actualBoundingBoxRight: width,
      actualBoundingBoxAscent: size * 0.88,
      actualBoundingBoxDescent: size * 0.12,
    };
  }
}

const measure = new TextMeasure();
const canvas = { width: 1, height: 1, style: {}, getContext: () => measure, addEventListener() {}, removeEventListener() {} };

DOMAdapter.set({
  ...DOMAdapter.get(),
  createCanvas: () => canvas as never,
  getCanvasRenderingContext2D: () => TextMeasure as never,
  getNavigator: () => ({ userAgent: 'node', gpu: null }),
  getBaseUrl: () => 'http://localhost/',
  getFontFaceSet: () => null,
});

const { files } = await import('../src/engine/files');
const { dataFolder } = await import('./helpers/dataFolder');
files.machine = dataFolder(fileURLToPath(new URL('../.data', import.meta.url)));

const { cleanUps, resetEngine } = await import('./helpers/resetEngine');
afterAll(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  for (const cleanUp of cleanUps) cleanUp();
  cleanUps.clear();
  resetEngine();
  globalThis.nativeSide = undefined;
});
