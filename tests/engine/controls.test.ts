import { Texture, TextureSource } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { Button } from '../../src/engine/Button';
import { DigitClip } from '../../src/engine/DigitClip';
import { Label } from '../../src/engine/Label';
import { readMarkup } from '../../src/engine/markup';
import { Box, type Node } from '../../src/engine/Node';
import { Panel } from '../../src/engine/Panel';
import { PictureClip } from '../../src/engine/PictureClip';
import { frameState } from '../../src/engine/redraw';
import { ProgressBar } from '../../src/engine/ProgressBar';
import { RichText } from '../../src/engine/RichText';
import { Slider } from '../../src/engine/Slider';
import { Stage, stage } from '../../src/engine/Stage';
import { Tab, ViewStack } from '../../src/engine/Tab';
import { TextInput } from '../../src/engine/TextInput';
import { Finger } from '../helpers/Finger';
import { tap } from '../helpers/tap';

afterEach(() => {
  stage.destroyChildren();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const picture = (width: number, height: number) => new Texture({ source: new TextureSource({ width, height }) });

test.each([
  ['一<br>二', '一|\n|二'],
  ['<p>一</p><p>二</p>三', '一|\n|二|\n|三'],
  ['<p>一</p><p><br></p><p>二</p>', '一|\n|\n|二'],
  ['  <div>\n 一\n二 a\nb </div>\n', '一二 a b'],
  ['a &lt;b&gt; &amp;lt; &#20108;&#x4e09;&nbsp;&nbsp;&unknown;', 'a <b> &lt; 二三  &unknown;'],
  ['一<!-- <b>x</b> --><script>alert(1)</script><blink>二</blink>', '一|二'],
  ['三 < 四 > 二', '三 < 四 > 二'],
])('%j reads as %j', (source, text) => {
  const pieces = readMarkup(source, { font: 'sy', size: 20, color: '#000' });
  expect(
    pieces
      .map(piece => piece.text.replace(/ +$/, ' '))
      .join('|')
      .trim(),
  ).toBe(text.trim());
});

test('tags change the text inside, and nothing after them', () => {
  const source =
    '<font size="24" face="att" color=#f00>一<b>二</b></font><span style="font-size: 30px; color:rgb(1,2,3)">三</span><a href="x?a=1&amp;b=2">四</a>五';
  const [one, two, three, four, five] = readMarkup(source, { font: 'sy', size: 20, color: '#000' });
  expect(one?.style).toMatchObject({ size: 24, font: 'att', color: '#f00' });
  expect(two?.style).toMatchObject({ size: 24, bold: true });
  expect(three?.style).toMatchObject({ size: 30, font: 'sy', color: 'rgb(1,2,3)' });
  expect({ link: four?.link, underline: four?.style.underline, nextLink: five?.link }).toEqual({
    link: 'x?a=1&b=2',
    underline: true,
    nextLink: undefined,
  });
  expect(five?.style).toEqual({ font: 'sy', size: 20, color: '#000' });
});

test('a rich text is as high as its lines, and reports a tap on a link', () => {
  const stage = new Stage();
  const text = stage.addChild(new RichText());
  const heard: unknown[] = [];
  text.on('link', heard, (link: string) => heard.push(link));
  Object.assign(text, { width: 100, fontSize: 20, leading: 10, text: '<span size=40>大</span>小<br>看<a href="page">这里</a>' });
  expect({ height: text.height, textHeight: text.textHeight }).toEqual({ height: 70, textHeight: 70 });
  tap(stage, 10, 60);
  tap(stage, 30, 60);
  expect(heard).toEqual(['page']);
});

test('digits are cut from their picture and centred in the box', () => {
  const digits = Object.assign(new DigitClip(), { texture: picture(110, 20), sheet: '1234567890+', spaceX: 2, value: '+15?' });
  expect([digits.width, digits.height]).toEqual([34, 20]);
  Object.assign(digits, { width: 100, align: 'center' });
  const letters = digits.display.children.filter(child => child.visible) as unknown as { x: number; texture: Texture }[];
  expect(letters.map(letter => [letter.x, letter.texture.frame.x])).toEqual([
    [33, 100],
    [45, 0],
    [57, 40],
  ]);
});

test('a clip is as large as one of its frames', () => {
  const clip = Object.assign(new PictureClip(), { texture: picture(90, 40), clipX: 3, clipY: 2, index: 4 });
  const { frame } = (clip.display as unknown as { texture: Texture }).texture;
  expect({ width: clip.width, height: clip.height, x: frame.x, y: frame.y }).toEqual({ width: 30, height: 20, x: 30, y: 20 });
});

test('a progress bar stays between 0 and 1, and reports only changes', () => {
  const bar = new ProgressBar();
  const heard: number[] = [];
  bar.on('change', heard, () => heard.push(bar.value));
  for (const value of [0.5, 0.5, 7, NaN]) bar.value = value;
  expect(heard).toEqual([0.5, 1, 0]);
});

test('a slider follows the finger in whole steps, and the panel around does not scroll', () => {
  const stage = new Stage();
  const panel = stage.addChild(new Panel()).size(400, 100);
  panel.scroll = 'x';
  panel.addChild(new Box()).size(900, 100);
  const slider = panel.addChild(new Slider());
  slider.size(300, 40);
  slider.max = 30;
  const heard: number[] = [];
  slider.on('change', heard, () => heard.push(slider.value));
  const finger = new Finger(stage);
  finger.down(100, 20);
  finger.move(104, 20);
  finger.move(207, 20);
  finger.move(500, 20);
  finger.up(500, 20);
  expect([heard, panel.scrollBar.value]).toEqual([[10, 21, 30], 0]);
});

test('a tab reports only a new selection, and a view stack shows the page of that index', () => {
  const stage = new Stage();
  const tab = stage.addChild(new Tab());
  const pages = new ViewStack();
  const chosen: number[] = [];
  for (const index of [0, 1, 2]) {
    const item = Object.assign(new Button(), { name: `item${index}`, x: index * 100, width: 100, height: 40 });
    tab.addChild(item);
    pages.addChild(Object.assign(new Box(), { name: `item${index}` }));
  }
  tab.selectHandler = index => {
    chosen.push(index);
    pages.selectedIndex = index;
  };
  for (const x of [110, 150, 210]) tap(stage, x, 10);
  const state = () => [tab, pages].map(box => box.children.map(item => (item instanceof Button ? item.selected : item.visible)));
  expect([chosen, state()]).toEqual([
    [1, 2],
    [
      [false, false, true],
      [false, false, true],
    ],
  ]);
  tab.selectedIndex = -1;
  expect(state()).toEqual([
    [false, false, false],
    [false, false, false],
  ]);
});

test('a text field accepts only allowed characters, and a listener can change the text', () => {
  const field = new TextInput();
  Object.assign(field, { restrict: '0-9', maxChars: 3 });
  field.on('input', field, () => field.text === '000' && (field.text = '1'));
  const write = (text: string) => {
    field.write(text);
    return field.text;
  };
  expect(['1a2', '12345', '000'].map(write)).toEqual(['12', '123', '1']);
  Object.assign(field, { restrict: '', maxChars: 4 });
  expect(write('月亮a😺')).toBe('月亮a'); // the emoji has two code units and does not fit
});

/** The HTML input over a text field. */
function openKeyboard() {
  const input = Object.assign(new EventTarget(), { value: '', style: {}, isSelected: false, focus: () => {}, remove: () => {} });
  vi.stubGlobal('document', { createElement: () => Object.assign(input, { select: () => (input.isSelected = true) }) });
  vi.spyOn(stage, 'overlay', 'get').mockReturnValue({ append: () => {} } as unknown as HTMLElement);
  vi.spyOn(stage, 'keepInSight').mockReturnValue();
  return input;
}

test('the first typed digit replaces the number in a text field', () => {
  const input = openKeyboard();
  const field = stage.addChild(Object.assign(new TextInput('1'), { restrict: '0-9', x: 400, width: 100, height: 50 }));
  tap(stage, 450, 25);
  input.value = input.isSelected ? '2' : `${input.value}2`;
  input.dispatchEvent(new Event('input'));
  expect(field.text).toBe('2');
});

test('the number that is being typed stays in its field when the phone is turned', () => {
  const input = openKeyboard();
  stage.size(1280, 720);
  stage.addChild(Object.assign(new TextInput('1'), { centerX: 0, width: 100, height: 50 }));
  tap(stage, 640, 25);
  stage.size(1560, 720);
  expect(input).toHaveProperty('style.cssText', expect.stringContaining('matrix(1,0,0,1,730,0)'));
});

test('the keyboard stays open when the system cancels a touch in the field, to select text', () => {
  const input = openKeyboard();
  const remove = vi.spyOn(input, 'remove');
  stage.addChild(Object.assign(new TextInput('月'), { x: 800, width: 100, height: 50 }));
  tap(stage, 850, 25);
  const finger = new Finger(stage);
  finger.down(850, 25);
  finger.cancel();
  expect(remove).not.toHaveBeenCalled();
});

test('while the player types, a tapped button reads the word that is still being composed, and a tap behind the dialog only ends the typing', () => {
  const input = openKeyboard();
  const heard: string[] = [];
  const behind = stage.addChild(Object.assign(new Button(), { width: stage.width, height: stage.height }));
  const name = stage.addChild(Object.assign(new TextInput(), { width: 100, height: 50 }));
  behind.on('click', name, () => heard.push('close'));
  stage.addChild(Object.assign(new Button(), { x: 200, width: 100, height: 50 })).on('click', name, () => heard.push(name.text));
  const compose = (word: string) => {
    tap(stage, 50, 25);
    input.value = word;
    input.dispatchEvent(Object.assign(new Event('input'), { isComposing: true }));
  };
  compose('小猫');
  tap(stage, 250, 25);
  compose('小鱼');
  tap(stage, 500, 300);
  expect([name.text, heard]).toEqual(['小鱼', ['小猫']]);
  tap(stage, 500, 300);
  expect(heard).toEqual(['小猫', 'close']);
});

test.each<[string, Node, object]>([
  ['a number', Object.assign(new DigitClip(), { texture: picture(100, 20) }), { value: '7' }],
  ['a label', new Label('月'), { color: '#f00' }],
  ['a text that is being typed', new Label('月'), { shownLetters: 0 }],
  ['a button', new Button(), { label: '好' }],
  ['a progress bar', new ProgressBar(), { value: 1 }],
  ['a slider', Object.assign(new Slider(), { width: 100 }), { value: 5 }],
  ['a text field', new TextInput(), { prompt: '写' }],
])('every change that is visible on %s triggers a redraw', (_what, control, change) => {
  frameState.changed = false;
  Object.assign(control, change);
  expect(frameState.changed).toBe(true);
});
