import { expect, test } from 'vitest';
import { usePen } from '../../src/engine/letters';

test('normal letters follow bold letters, also where the browser reports its font without the weight', () => {
  let set = '';
  const pen = {
    get font() {
      return set.replace('bold ', '');
    },
    set font(font) {
      set = font;
    },
  } as CanvasRenderingContext2D;
  usePen(pen, 'bold 20px sy');
  usePen(pen, '20px sy');
  expect(set).toBe('20px sy');
});
