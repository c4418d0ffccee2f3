import { expect, test } from 'vitest';
import { Label } from '../../src/engine/Label';
import { stage } from '../../src/engine/Stage';
import { typeset } from '../../src/engine/typeset';

const style = { font: 'sy', size: 20, color: '#fff' };
/** Breaks a text into lines. Chinese characters are 20 wide here, Latin ones 10. */
const broken = (text: string, width: number) =>
  typeset([{ text, style }], { width }).map(line =>
    line.units
      .map(unit => unit.text)
      .join('')
      .trimEnd(),
  );

test.each([
  ['今天天气很好。', 120, ['今天天气很', '好。'], 'no line begins with a full stop'],
  ['他说（真的）吗', 60, ['他说', '（真', '的）吗'], 'brackets keep to their words'],
  ['她走了……我没动', 70, ['她走', '了……我', '没动'], 'dots follow their word'],
  ['去 Moonlight 咖啡馆', 100, ['去', 'Moonlight', '咖啡馆'], 'a Latin word stays whole'],
  ['abcdefghijklmnop', 100, ['abcdefghij', 'klmnop'], 'unless it is longer than the line'],
  ['一二 三四', 40, ['一二', '三四'], 'a blank at the edge begins no line'],
  ['一\n\n二', 100, ['一', '', '二'], 'own breaks count, also empty ones'],
  ['Lv.25！', 55, ['Lv.25', '！'], 'what cannot fit breaks after all'],
])('%s at %i', (text, width, lines) => expect(broken(text, width)).toEqual(lines));

test('a label has the size of its text, or its own size when set', () => {
  const label = new Label('月亮');
  Object.assign(label, { fontSize: 20, leading: 10, padding: '1,2,3,4' });
  expect({ textWidth: label.textWidth, textHeight: label.textHeight, width: label.width, height: label.height }).toEqual({
    textWidth: 40,
    textHeight: 20,
    width: 46,
    height: 24,
  });
  label.text = '月亮\n很圆啊';
  expect([label.textWidth, label.textHeight]).toEqual([60, 50]);
  label.width = 46;
  label.wordWrap = true;
  expect({ textWidth: label.textWidth, textHeight: label.textHeight, width: label.width, height: label.height }).toEqual({
    textWidth: 40,
    textHeight: 80,
    width: 46,
    height: 84,
  });
});

test('a text that is too long ends with an ellipsis or shrinks', () => {
  const label = new Label('一二三四五六');
  Object.assign(label, { fontSize: 20, width: 90, height: 30, overflow: 'ellipsis' });
  expect(label.textWidth).toBe(90); // four characters and the ellipsis
  label.overflow = 'shrink';
  expect([label.textWidth, label.textHeight]).toEqual([90, 15]);
});

test('in a label, no one or two characters stand alone on the last line', () => {
  const label = Object.assign(new Label('雨伞倾斜的角度'), { fontSize: 20, width: 124, wordWrap: true });
  expect(label.textWidth).toBe(120);
  label.align = 'center';
  expect([label.textWidth, label.textHeight]).toEqual([80, 40]);
});

test('vertical writing fills columns from the right', () => {
  const label = Object.assign(new Label('案件一\n真相'), { fontSize: 20, leading: 5, vertical: true });
  expect([label.textWidth, label.textHeight]).toEqual([45, 70]);
});

test('an anchored label stays centred when its text changes', () => {
  const screen = new Label();
  screen.size(200, 100);
  const label = screen.addChild(Object.assign(new Label('一'), { fontSize: 20, centerX: 0 }));
  expect(label.x).toBe(90);
  label.text = '一二三';
  expect(label.x).toBe(70);
});

test('the labels of a closing screen can still be changed', () => {
  const label = stage.addChild(new Label('三'));
  label.bgColor = '#32314a';
  label.on('removed', label, () => (label.text = '二'));
  label.destroy();
  expect(label.text).toBe('二');
});
