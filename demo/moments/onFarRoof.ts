/** 陆小川 three roofs away: a small figure that waves. */
import type { Pen } from '../draw/canvas';
import type { Light } from '../figures/light';
import { stand } from '../figures/lit';
import { heroes } from '../figures/people';

export const onFarRoof = (pen: Pen, light: Light): void =>
  stand(pen, heroes[1], { at: [850, 233], scale: 0.135, light, halo: 8, posture: 'waving', mood: 'happy' });
