/** The lighthouse at the end of the mole, at the moment when its light points to the viewer. With `dark` the light is off. */
import { faded } from '../../draw/colours';
import { polygon } from '../../draw/curves';
import { glow, gradient } from '../../draw/light';
import { rail } from '../../space/fittings';
import { box, flat, put, turned, type Painter } from '../../space/forms';
import { chair, table } from '../../space/furniture';
import { bulb } from '../../space/lamps';
import { solidPaint, tiles, wood } from '../../space/paints';
import { room } from '../../space/room';
import { seenAt } from '../../space/rasterizer';
import { clouds, moon, sky } from './outdoors';
import type { Look, Setting } from './photograph';

/**
 * `after` takes 0.8 from this height and aims the light at 8.3, between 7.7 and 8.8, the foot and
 * the upper edge of the glowing cylinder. The solids below have their heights as plain numbers, so
 * moving the tower means changing both.
 */
const top = 9.1;

/**
 * The parts of the tower stand on one another by number: the shaft starts at 0.5 and is 7 high, so
 * the gallery sits at 7.5, the light at 7.7 and the roof at 8.8. With `dark` the cylinder loses
 * its `shines` (spreading `false` adds nothing), the warm bulb is left out and `after` draws
 * nothing. The painters `evening` and `stripes` are constants further down, so this can't be
 * called until the module has been evaluated.
 */
export function lighthouse({ dark = false }: Look = {}): Setting {
  // The returned setting and `seenAt` below use this same object. With two different eyes, the
  // beams would start beside the tower.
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
    // Adds the beams as flat shapes of the pen, in the coordinates that `seenAt` gives for the
    // middle of the light.
    after: pen => {
      const seen = seenAt(eye, [1, top - 0.8, 15.4]);
      // Without a visible point there is nowhere to start the beams. Leaving before `save` also
      // keeps `save` and `restore` in pairs.
      if (!seen || dark) return;
      const [x, y] = seen;
      pen.save();
      // Screen blending can brighten what is already there but not darken it, so sky and clouds
      // stay visible through the beams.
      pen.globalCompositeOperation = 'screen';
      pen.filter = 'blur(9px)';
      // `far` is the reach to the left (negative) or right, and `spread` sets how wide the beam
      // gets. The first one grows from 10 high at the lamp to 225 at its end, from 150 above to 75
      // below the lamp's height, so it leans upwards.
      for (const [far, spread] of [
        [-1500, 150],
        [1100, 110],
      ] as const) {
        // The colour runs out to full transparency exactly at the far edge of the polygon, so no
        // hard end shows.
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
      // Drops the blur and the blending before the glow, which is drawn without them.
      pen.restore();
      glow(pen, [x, y], 190, '#fff0c0', 0.9);
    },
  };
}

/** The sea and the evening sky, as seen between the bars of the lamp room. */
const outside: Painter = (pen, width, height) => {
  // The sky reaches down to 72% of the height and the sea starts at 70%. The overlap leaves no gap
  // between them, and the sea has to come second to give a straight horizon.
  sky(pen, [0, 0, width, height * 0.72], ['#171b4c', '#343a8a', '#7a66b4', '#e0a0b4'], { stars: 90, seed: 21 });
  pen.fillStyle = gradient(pen, [0, height * 0.7], [0, height], ['#5c5aa4', '#2a2c68']);
  pen.fillRect(0, height * 0.7, width, height * 0.3);
};

const outsideWithMoon: Painter = (pen, width, height) => {
  // Has to run before the moon, because it covers the whole surface.
  outside(pen, width, height);
  moon(pen, width * 0.2, height * 0.3, height * 0.05);
};

const prisms: Painter = (pen, width, height) => {
  // Paints ridges 9 high. Every ridge needs its own gradient, since gradients have fixed
  // coordinates; the jump from dark back to light marks the edge. The last ridge may run past the
  // surface: with a height of 100 it covers 99 to 108.
  for (let y = 0; y < height; y += 9) {
    pen.fillStyle = gradient(pen, [0, y], [0, y + 9], ['#eafaff', '#7fb0d0', '#3d6a9c']);
    pen.fillRect(0, y, width, 9);
  }
};

/** The lamp room at the top: glass all around, a desk for the log, and in the middle the large lens, whose socket is empty. */
export function lampRoom(): Setting {
  const iron = solidPaint('#4a4478');
  const brass = { paint: '#d8a860', metal: true, gloss: 0.8 } as const;
  // The lens is stacked by height: the brass foot ends at 0.86, the lower glass goes on to 1.36
  // and the upper glass starts at 1.9. Four brass bars from 1.3 to 1.96 bridge the open space.
  // They are built 0.62 away from the origin, so `turn` carries them around the lens.
  return {
    solids: [
      room({
        size: [-3.4, 3.4, 0.3, 6.6, 3.1],
        floor: { paint: wood('#8a6a70', { board: 24, upright: true }), mirror: 0.2 },
        walls: { paint: outside, shines: 0.8 },
        back: { paint: outsideWithMoon, shines: 0.8 },
        ceiling: solidPaint('#5c3f66'),
      }),
      box([0, 0, 6.5], [6.8, 0.8, 0.16], tiles('#b9b0cc', 60, { joint: '#7a729c' })),
      ...[-1, 1].map(side => box([side * 3.3, 0, 3.4], [0.16, 0.8, 6.2], tiles('#b9b0cc', 60, { joint: '#7a729c' }))),
      ...[-3.3, -2.2, -1.1, 0, 1.1, 2.2, 3.3].map(x => box([x, 0.8, 6.5], [0.07, 2.3, 0.07], iron)),
      ...[-1, 1].flatMap(side => [1.6, 2.8, 4, 5.2].map(z => box([side * 3.34, 0.8, z], [0.07, 2.3, 0.07], iron))),
      box([0, 1.9, 6.5], [6.8, 0.06, 0.07], iron),
      // The lens: glass below and above the place of the bulb.
      put(turned([0, 0, 0], '0.5,0 0.42,0.1 0.2,0.14 0.2,0.7 0.62,0.76 0.62,0.86', brass, { around: 40 }), [0.1, 0, 4.4]),
      put(turned([0, 0, 0], '0.4,0 0.62,0.34 0.66,0.5', { paint: prisms, gloss: 1 }, { around: 40, shades: false }), [0.1, 0.86, 4.4]),
      put(
        turned([0, 0, 0], '0.66,0 0.62,0.16 0.3,0.6 0.001,0.64', { paint: prisms, gloss: 1 }, { around: 40, shades: false }),
        [0.1, 1.9, 4.4],
      ),
      ...[45, 135, 225, 315].map(turn => put(box([0, 1.3, 0.62], [0.05, 0.66, 0.05], brass), [0.1, 0, 4.4], { turn })),
      turned([0.1, 1.3, 4.4], '0.1,0 0.07,0.03 0.07,0.16 0.09,0.18', brass, { shades: false }),
      put(table(1.2, 0.6, 0.76, wood('#a07a68')), [2.3, 0, 4.9], { turn: -14 }),
      put(chair('#7c5260', '#5f7f9c'), [2.1, 0, 4.2], { turn: 170 }),
      put(box([0, 0, 0], [0.42, 0.04, 0.3], solidPaint('#7a3f58')), [2.3, 0.76, 4.85], { turn: -20 }),
    ],
    lamps: [bulb([0, 2.4, 1], '#b9c0ff', 9, { size: 1 }), bulb([-3, 1.8, 3.4], '#ff9fb0', 3, { size: 1 })],
    air: { above: '#3a3c80', below: '#2c2a60' },
    eye: { at: [0, 1.55, 0.1], lens: 820, middle: [780, 330] },
  };
}

/**
 * On a height of 1000 the red bands cover 100 to 260, 420 to 580 and 740 to 900. The small
 * windows, at 300 to 370 and 620 to 690, fit into the light gaps, so bands and windows have to be
 * moved together.
 */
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
  // The place follows the size of the surface, but 190 is a fixed size. The moon comes before the
  // clouds so that they can pass in front of it.
  moon(pen, width * 0.42, height * 0.5, 190);
  // Turns fractions into coordinates: on 1000 by 500 the first cloud becomes 300, 310, 140, 6. The
  // `!` marks tell the type checker that each row has four numbers, and `as const` makes the
  // result a tuple instead of a plain array.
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
