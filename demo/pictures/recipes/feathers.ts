import { newPen, shadowed } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { glow } from '../../draw/light';
import type { Recipe } from '../../pack/recipe';
import { drawOutlined } from './icons';
import { sketch } from './sketch';

/** A glowing feather, the material that raises a card's level. */
export const feather = (color: string, size: number): Recipe =>
  sketch(size, size, pen => {
    const plain = newPen(size, size);
    drawOutlined(plain, 'feather', size / 2, size / 2, size * 0.9);
    plain.globalCompositeOperation = 'color';
    plain.fillStyle = color;
    plain.fillRect(0, 0, size, size);
    plain.globalCompositeOperation = 'destination-in';
    drawOutlined(plain, 'feather', size / 2, size / 2, size * 0.9);
    glow(pen, [size / 2, size / 2], size / 2, color, 0.5);
    shadowed(pen, { color: faded('#1e1846', 0.55), blur: size * 0.07, down: size * 0.03 }, () => pen.drawImage(plain.canvas, 0, 0));
  });
