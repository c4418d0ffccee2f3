import { clipped } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { inkLine } from '../draw/curves';
import { gradient } from '../draw/light';
import { sides, type Cut } from './cloth';
import type { SkinTones } from './tones';

/** The neck and as much of the chest as an open collar shows. */
export function drawNeck({ pen, pair, piece, on }: Cut, skin: SkinTones): void {
  const neck = pair('0,200 29,200', '29,200 29,262 42,282 86,298', '86,298 0,420');
  pen.fillStyle = gradient(pen, [-40, 0], [30, 0], [skin.base, mix(skin.base, skin.dark, 0.5)]);
  pen.fill(neck);
  clipped(pen, neck, () => {
    // The chin throws a hard shadow, its edge follows the jaw.
    pen.fillStyle = faded(skin.deep, 0.7);
    pen.fill(piece(1, '-60,200 -34,256 -8,274 16,278 36,268', '60,200'));
    for (const side of sides) inkLine(pen, on(side, '72,304 38,308 8,322'), 2.4, faded(skin.deep, 0.9));
    inkLine(pen, on(1, '25,276 13,302 5,320'), 1.8, faded(skin.deep, 0.5));
  });
  pen.strokeStyle = skin.line;
  pen.lineWidth = 1.8;
  pen.stroke(neck);
}
