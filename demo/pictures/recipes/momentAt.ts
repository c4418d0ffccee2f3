/** A hero stands where something has happened between the two of them. */
import { newPen, shadowed, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { gradient } from '../../draw/light';
import { sittingCat } from '../../figures/cat';
import { drawAir, drawHero, type Moment } from '../../figures/moments';
import { drawPuppet } from '../../figures/puppet';
import { place, type Place } from '../scenes';
import { lightAt } from '../scenes/light';

export interface MomentAt extends Moment {
  place: Place;
  /** 1 shows him down to the hip. */
  near?: number;
  /** Where he stands. Otherwise it is the side from which he looks into the picture. */
  x?: number;
  /** The cat sits beside him. */
  cat?: true;
}

const [width, height] = [1560, 720];

/** He stands on the side from which he looks into the picture. The bar and the cat run below. */
export function momentAt({ place: name, near = 1, x, cat, air, ...moment }: MomentAt, seed: number): Picture {
  const pen = newPen(width, height);
  pen.drawImage(place(name, { blur: 2.4 }), 0, 0);
  const looksLeft = moment.hero % 2 === 1;
  const stands = x ?? (looksLeft ? 1060 : 500);
  drawHero(pen, moment, { at: [stands, 40 - (near - 1) * 120], scale: 1.05 * near, light: lightAt(name, stands) });
  if (cat) {
    pen.save();
    pen.translate(looksLeft ? 620 : 930, 672);
    pen.scale(1.2, 1.2);
    shadowed(pen, { color: faded('#181636', 0.6), blur: 14 }, () => drawPuppet(pen, sittingCat, { shown: { eyes: 'happy' } }));
    pen.restore();
  }
  drawAir(pen, air, seed);
  pen.fillStyle = gradient(pen, [0, height * 0.66], [0, height], [faded('#1b1a38', 0), faded('#1b1a38', 0.8)]);
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
}
