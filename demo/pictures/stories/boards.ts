/** The panels of the comic pages in the stories. A new page is a row here, with its panels from left to right, as they appear. */
import { picture, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { circle, ellipse } from '../../draw/curves';
import { caseStrip, palmStrip, shopStrip } from '../../moments/coinWay';
import { bagStrip, clickStrip, takeStrip } from '../../moments/cuffs';
import { lampsLit } from '../../moments/lampsLit';
import { night } from '../../moments/ink';
import { handAndCup, pawAndCup } from '../../moments/tippedCup';
import { write } from '../recipes/letters';

const pages: Readonly<Record<string, readonly (() => Picture)[]>> = {
  cuffs: [bagStrip, takeStrip, clickStrip],
  coin_way: [caseStrip, palmStrip, shopStrip],
  paw_cup: pawAndCup,
  hand_cup: handAndCup,
  lamps_lit: lampsLit,
};

/** For each panel of a page, the width of its picture and where the drawing begins in it. Together they leave equal gaps. */
const places = [
  [577, 81],
  [491, 25],
  [563, 62],
] as const;

export function panel(name: string): (() => Picture) | undefined {
  const [, page = '', number] = /^(\w+)_(\d)$/.exec(name) ?? [];
  if (name.startsWith('try_mask')) return () => dark(Number(number));
  if (name.startsWith('try')) return () => testCard(name);
  const draw = pages[page]?.[Number(number) - 1];
  return draw && (() => onPage(draw(), places[Number(number) - 1]!));
}

const onPage = (drawn: Picture, [width, left]: readonly [width: number, left: number]): Picture =>
  picture(width, 720, pen => {
    pen.fillStyle = night;
    pen.fillRect(0, 0, width, 720);
    pen.drawImage(drawn, left, 0);
  });

/** A dark sheet with a hole in it. The higher the number, the further right is the hole. */
const dark = (number: number): Picture =>
  picture(1560, 720, pen => {
    pen.fillRect(0, 0, 1560, 720);
    pen.globalCompositeOperation = 'destination-out';
    pen.filter = 'blur(14px)';
    pen.fill(ellipse(520 * number, 330, 430, 190, -0.12));
  });

/** A picture with its own name in it, for the drama that tries out all effects. */
const testCard = (name: string): Picture =>
  picture(1560, 720, pen => {
    const hue = Array.from(name).reduce((sum, letter) => sum + letter.charCodeAt(0) * 47, 0) % 360;
    pen.fillStyle = `hsl(${hue} 45% 42%)`;
    pen.fillRect(0, 0, 1560, 720);
    pen.strokeStyle = faded('#ffffff', 0.5);
    pen.lineWidth = 3;
    for (const radius of [120, 240, 345]) pen.stroke(circle(780, 360, radius));
    pen.strokeRect(12, 12, 1536, 696);
    for (const [x, y] of [
      [780, 360],
      [200, 90],
      [1360, 90],
      [200, 630],
      [1360, 630],
    ] as const)
      write(pen, name, x, y, { size: 44, color: '#ffffff' });
  });
