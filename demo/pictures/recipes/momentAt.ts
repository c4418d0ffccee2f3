/** The pictures of the loading screen: a hero before a place of the story. */
import { newPen, shadowed, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { gradient } from '../../draw/light';
import { sittingCat } from '../../figures/cat';
import { drawAir, drawHero, type Moment } from '../../figures/heroInScene';
import { drawPuppet } from '../../figures/puppet';
import { place, type Place } from '../scenes';
import { lightAt } from '../scenes/light';

export interface MomentAt extends Moment {
  place: Place;
  /** The size of the hero; 1 shows him down to the hip. */
  near?: number;
  /** Whether the cat sits beside the hero. */
  cat?: true;
}

const [width, height] = [1560, 720];

/**
 * Draws a hero before a place. He stands on the side from which he looks into the picture. The lower edge is dark, for the progress bar.
 */
export function momentAt({ place: name, near = 1, cat, air, ...moment }: MomentAt, seed: number): Picture {
  const pen = newPen(width, height);
  pen.drawImage(place(name, { blur: 2.4, grey: air === 'rain' || air === 'snow' }), 0, 0);
  const looksLeft = moment.hero % 2 === 1;
  const stands = looksLeft ? 1060 : 500;
  drawHero(pen, moment, { at: [stands, 40 - (near - 1) * 120], scale: 1.05 * near, light: lightAt(name, stands) });
  if (cat) {
    pen.save();
    pen.translate(looksLeft ? 620 : 930, 672);
    pen.scale(0.95, 0.95);
    shadowed(pen, { color: faded('#181636', 0.6), blur: 14 }, () => drawPuppet(pen, sittingCat, { shown: { eyes: 'happy' } }));
    pen.restore();
  }
  drawAir(pen, air, seed);
  pen.fillStyle = gradient(pen, [0, height * 0.66], [0, height], [faded('#1b1a38', 0), faded('#1b1a38', 0.8)]);
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
}
