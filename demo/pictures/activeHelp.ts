/** The help for interactive scenes that the player has played once, by the numbers of their achievements. */
import type { Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect } from '../draw/curves';
import type { Recipe, Recipes } from '../pack/recipe';
import { put } from '../space/forms';
import { dumplingPlate, kitchenClock, waterCup } from '../things/cooking';
import { egg, iceCube, spirit } from '../things/drinks';
import { dice, diceCup } from '../things/play';
import { thing } from '../things/studio';
import { write } from './recipes/letters';
import { sketch } from './recipes/sketch';
import { paintPots } from './mixColor';

type Step = readonly [draw: () => Picture, text: string];

const [wide, high] = [448, 470];

/** A help sheet: the steps below each other, each with an object and a text. */
const sheet = (steps: readonly Step[]): Recipe =>
  sketch(wide, high, pen => {
    const row = high / steps.length;
    steps.forEach(([draw, text], i) => {
      const y = i * row;
      pen.fillStyle = faded('#b9a6f0', i % 2 ? 0.12 : 0.24);
      pen.fill(roundRect(0, y + 4, wide, row - 8, 16));
      const image = draw();
      const size = Math.min((row - 14) / image.height, 118 / image.width);
      pen.drawImage(image, 70 - (image.width * size) / 2, y + row / 2 - (image.height * size) / 2, image.width * size, image.height * size);
      const lines = text.split('\n');
      lines.forEach((line, n) => write(pen, line, 146, y + row / 2 + (n - (lines.length - 1) / 2) * 32, { size: 23, align: 'left' }));
    });
  });

const small = { width: 200, height: 230, foot: [100, 196], down: 22 } as const;
const clock = (): Picture => thing([kitchenClock()], { width: 220, height: 250, foot: [110, 146], down: 30 });
const plate = (): Picture => thing([dumplingPlate(11)], { width: 290, height: 210, foot: [145, 120], down: 40, shadow: [120, 72] });

export default {
  'active_new/activeHelp/1.png': sheet([
    [() => thing([put(iceCube(0.9), [0, 0, 0], { turn: 28 })], small), '先放一整块冰'],
    [() => thing([egg()], small), '再打一个鸡蛋'],
    [
      () => thing([put(spirit({ glass: '#c98032', label: '#fff4d8', name: '琥珀', form: 'square' }), [0, 0, 0], { size: 0.9 })], small),
      '最后倒“琥珀”，\n摇的时候别松手',
    ],
  ]),
  'active_new/activeHelp/3.png': sheet([
    [() => paintPots(0), '先蘸黄'],
    [() => paintPots(2), '再蘸蓝'],
  ]),
  'active_new/activeHelp/4.png': sheet([
    [() => thing([diceCup()], { width: 290, height: 290, foot: [145, 225], down: 24 }), '按住骰盅，\n大幅度地左右摇'],
    [() => thing([dice(5, 24)], { width: 170, height: 190, foot: [85, 140], down: 36 }), '点数比他大就赢。\n三把里赢两把'],
  ]),
  'active_new/activeHelp/5.png': sheet([
    [clock, '水先烧 10 分钟'],
    [plate, '下满满一盘饺子'],
    [clock, '盖上再煮 10 分钟'],
    [() => thing([waterCup(1.25)], { width: 220, height: 270, foot: [110, 215], down: 34 }), '点一大杯凉水'],
    [clock, '最后 5 分钟'],
  ]),
} satisfies Recipes;
