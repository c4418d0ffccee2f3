/** The lighthouse at the end of the mole, at the moment when its light points to the viewer. With `dark` the light is off. */
import { faded } from '../../draw/colours';
import { polygon } from '../../draw/curves';
import { glow, gradient } from '../../draw/light';
import { rail } from '../../space/fittings';
import { box, flat, put, turned, type Painter } from '../../space/forms';
import { bulb } from '../../space/lamps';
import { solidPaint, tiles } from '../../space/paints';
import { seenAt } from '../../space/rasterizer';
import { clouds, moon, sky } from './outdoors';
import type { Look, Setting } from './photograph';

const top = 9.1;

export function lighthouse({ dark = false }: Look = {}): Setting {
  const eye: Setting['eye'] = { at: [-1.6, 1.7, 0], turn: 7, lens: 820, middle: [780, 470] };
  return {
    solids: [
      flat([-80, 44, 66], [160, 0, 0], [0, -46, 0], { paint: evening, plain: true }),
      flat([-80, -1.2, 65], [160, 0, 0], [0, 0, -66], { paint: '#343a80', mirror: 0.75 }, 3),
      // The mole, with a low wall on the side of the sea.
      box([0, -1.6, 11], [4.4, 1.6, 22], tiles('#8a84b0', 90, { tall: 60, shift: true, joint: '#5a548c' })),
      box([2, 0, 11], [0.5, 0.8, 22], tiles('#9a94be', 90, { tall: 40, shift: true, joint: '#645e96' })),
      ...[1.4, 4.4, 7.4, 10.4].map(z =>
        put(turned([0, 0, 0], '0.2,0 0.16,0.1 0.15,0.36 0.22,0.42 0.2,0.5 0.001,0.52', { paint: '#45407a', gloss: 0.4 }), [-1.75, 0, z]),
      ),
      ...[1.4, 4.4, 7.4].map(z => rail([-1.75, 0.4, z], [-1.75, 0.3, z + 3], 0.03, '#8d86b8')),
      box([1, 0, 15.4], [4, 0.5, 4], tiles('#a39cc8', 60, { joint: '#645e96' })),
      put(turned([0, 0, 0], '1.5,0 1.32,2.2 1.14,4.6 1,7', { paint: stripes }, { around: 48, steps: 10 }), [1, 0.5, 15.4]),
      put(turned([0, 0, 0], '1,0 1.4,0.06 1.4,0.2 0.8,0.22', solidPaint('#45407a'), { around: 40 }), [1, 7.5, 15.4]),
      put(
        turned([0, 0, 0], '0.72,0 0.72,1.1', { paint: '#fff0c0', ...(!dark && { shines: 3 }) }, { around: 30, shades: false }),
        [1, 7.7, 15.4],
      ),
      put(turned([0, 0, 0], '0.95,0 0.7,0.34 0.2,0.74 0.001,0.9', { paint: '#b0425c', gloss: 0.3 }, { around: 40 }), [1, 8.8, 15.4]),
      box([0.2, 0.5, 13.95], [0.7, 1.5, 0.1], solidPaint('#7a4656')),
    ],
    lamps: [bulb([-16, 18, 6], '#b3b8ff', 110, { size: 2 }), ...(dark ? [] : [bulb([1, 8.2, 13.6], '#ffcf8a', 14, { halo: 3 })])],
    air: { above: '#4a4690', below: '#383468', mist: ['#6f62ac', 0.12] },
    eye,
    after: pen => {
      const seen = seenAt(eye, [1, top - 0.8, 15.4]);
      if (!seen || dark) return;
      const [x, y] = seen;
      pen.save();
      pen.globalCompositeOperation = 'screen';
      pen.filter = 'blur(9px)';
      for (const [far, spread] of [
        [-1500, 150],
        [1100, 110],
      ] as const) {
        pen.fillStyle = gradient(pen, [x, y], [x + far, y], [faded('#fff0c0', 0.75), faded('#ffd9a0', 0)]);
        pen.fill(
          polygon([
            [x, y - 5],
            [x + far, y - spread],
            [x + far, y + spread * 0.5],
            [x, y + 5],
          ]),
        );
      }
      pen.restore();
      glow(pen, [x, y], 190, '#fff0c0', 0.9);
    },
  };
}

const stripes: Painter = (pen, width, height) => {
  pen.fillStyle = '#f0eafc';
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#c9506c';
  for (const y of [0.1, 0.42, 0.74]) pen.fillRect(0, height * y, width, height * 0.16);
  pen.fillStyle = '#3a3470';
  for (const y of [0.3, 0.62]) pen.fillRect(width * 0.72, height * y, width * 0.035, height * 0.07);
};

const evening: Painter = (pen, width, height) => {
  sky(pen, [0, 0, width, height], ['#171b4c', '#343a8a', '#7a66b4', '#c98fb8', '#f0b8a8'], { stars: 200, seed: 21 });
  moon(pen, width * 0.42, height * 0.5, 190);
  clouds(
    pen,
    faded('#b79ad0', 0.5),
    [
      [0.3, 0.62, 0.14, 0.012],
      [0.52, 0.72, 0.18, 0.012],
      [0.66, 0.56, 0.1, 0.009],
    ].map(([x, y, w, h]) => [x! * width, y! * height, w! * width, h! * height] as const),
  );
};
