/** The room of a famous cat: its bowl before the window, a camera, a ring of light, a sink, and a computer that has run for years. */
import { faded } from '../../draw/colours';
import { circle } from '../../draw/curves';
import { gradient, sun } from '../../draw/light';
import { cupboard } from '../../space/fittings';
import { box, flat, pillow, put, together, tube, turned, type Painter, type Solid } from '../../space/forms';
import { chair, table } from '../../space/furniture';
import { bulb, pane } from '../../space/lamps';
import { nightWindow, plaster, solidPaint, tiles, wood } from '../../space/paints';
import { drape, room, window } from '../../space/room';
import type { Look, Setting } from './photograph';

/**
 * Shared by the ring light and the tap of the sink, so a change shows on both.
 */
const steel = { paint: '#d6daf8', metal: true, gloss: 0.8 } as const;

/**
 * One leg, from the height 1.1 outwards to the floor, is turned three times by 120 degrees. The
 * body starts where the legs meet. The lens is a turned form that grows upwards, and `nod` tips it
 * over so that it points forward. The origin lies on the floor between the legs.
 */
const camera = (): Solid =>
  together(
    ...[0, 120, 240].map(turn => put(tube('0,1.1,0 0.1,0.55,0 0.26,0,0', 0.014, '#3b3766'), [0, 0, 0], { turn })),
    box([0, 1.1, 0], [0.2, 0.14, 0.13], { paint: '#34325f', gloss: 0.4 }),
    put(turned([0, 0, 0], '0.055,0 0.055,0.1 0.001,0.1', { paint: '#23213f', gloss: 0.6 }, { shades: false }), [0, 1.17, 0.06], {
      nod: -90,
    }),
  );

/** A bowl with a blue rim, washed and turned over. */
const washedBowl = (): Solid =>
  together(
    turned([0, 0, 0], '0.13,0 0.12,0.05 0.07,0.08 0.001,0.085', { paint: '#f8f6ff', gloss: 0.8 }, { shades: false }),
    turned([0, 0, 0], '0.135,0.004 0.132,0.02', { paint: '#4f7fd0', gloss: 0.6 }, { shades: false }),
  );

/** The same bowl the right way up, with or without cat food. */
const bowl = (full: boolean): Solid =>
  together(
    turned([0, 0, 0], '0.07,0 0.12,0.035 0.13,0.085', { paint: '#f8f6ff', gloss: 0.8 }, { shades: false }),
    turned([0, 0, 0], '0.132,0.068 0.135,0.084', { paint: '#4f7fd0', gloss: 0.6 }, { shades: false }),
    turned([0, 0, 0], full ? '0.125,0.085 0.08,0.115 0.001,0.13' : '0.125,0.083 0.001,0.082', full ? '#8a5a3c' : '#c9c4dc', {
      shades: false,
    }),
  );

const ringLight = (lit: boolean): Solid => {
  // 25 points for 24 steps: the last one is a full turn and falls on the first, which closes the
  // ring. Dividing by 25 would leave a gap.
  const ring = Array.from({ length: 25 }, (_, i): [number, number, number] => {
    const angle = (i / 24) * 2 * Math.PI;
    // The ring stands upright around the height 1.5. Its lowest point, at `i` = 18, is at 1.3,
    // just where the stand ends.
    return [Math.cos(angle) * 0.2, 1.5 + Math.sin(angle) * 0.2, 0];
  });
  // When `lit` is false, nothing is spread and the ring is plain paint. The bulb that belongs to
  // it is set in `liveRoom`, by the same flag.
  return together(
    tube('0,0,0 0,0.7,0 0,1.3,0', 0.013, steel),
    tube(ring, 0.022, { paint: '#fff6e6', ...(lit && { shines: 2.6 }) }, 8),
    turned([0, 0, 0], '0.16,0 0.15,0.02 0.02,0.03', steel, { shades: false }),
  );
};

/** The locked screen: a small moon above hills. */
const screen: Painter = (pen, width, height) => {
  // Fills the whole surface first; the moon and the bar go on top.
  pen.fillStyle = gradient(pen, [0, 0], [width, height], ['#2a2766', '#5c53a8', '#a08cd0']);
  pen.fillRect(0, 0, width, height);
  pen.fillStyle = '#fff0c8';
  // The radius comes from the height alone, so the moon stays round on a wide surface: on 700 by
  // 400 it is a circle of 48 around 518, 120.
  pen.fill(circle(width * 0.74, height * 0.3, height * 0.12));
  pen.fillStyle = faded('#ffffff', 0.8);
  // Runs from 32% to 68% of the width, and so is centred.
  pen.fillRect(width * 0.32, height * 0.6, width * 0.36, height * 0.1);
};

/**
 * The picture lies at a depth of -0.03, slightly in front of the case, whose face is at -0.02; at
 * the same depth or behind it the case would hide it. It leaves an edge of 0.03 on all four sides.
 * Switched off, it is a nearly black surface without `shines`.
 */
const computer = (isOn: boolean): Solid =>
  together(
    box([0, 0, 0], [0.3, 0.02, 0.2], solidPaint('#34325f')),
    box([0, 0.02, 0.03], [0.06, 0.16, 0.04], solidPaint('#34325f')),
    box([0, 0.16, 0], [0.78, 0.48, 0.04], solidPaint('#2b2950')),
    flat([-0.36, 0.61, -0.03], [0.72, 0, 0], [0, -0.42, 0], isOn ? { paint: screen, shines: 1.5 } : { paint: '#0b0a18' }),
    box([0, 0, -0.28], [0.46, 0.02, 0.15], solidPaint('#d8d4f0')),
  );

/**
 * `dark` and `rain` come from `Look`. Leaving out `bowlIs` is a fourth state of its own, not the
 * same as 'empty'.
 */
interface Options extends Look {
  /** The cat's bowl. It is turned over unless this is given. */
  bowlIs?: 'empty' | 'full' | 'away';
  /** Somebody has pulled out the plug of all devices. */
  unplugged?: boolean;
}

/**
 * 'away' puts no bowl on the bench, 'full' and 'empty' put it upright, and no value gives the
 * washed one. `unplugged` turns the screen black and takes away the bluish bulb near it. `rain`
 * also removes the moon from the window. The pane of light at the window stays with all options.
 */
export function liveRoom({ dark = false, rain = false, bowlIs, unplugged = false }: Options = {}): Setting {
  // The lamps are off by day too. `sun.up` is read from the shared object at the moment of the
  // call, so it has to be set before the setting is built. The flag steers both the ring and the
  // two warm bulbs, which keeps them in step.
  const lit = !dark && !sun.up;
  // Things rest on each other by number: the bench is 0.78 high with a board of 0.05, so the bowl
  // stands at 0.83, and the computer stands at 0.74, the height of its table, with the same turn
  // of -16. The basin reaches 0.937, just above the worktop at 0.93, so that it isn't hidden.
  // Changing a height means changing what stands on it.
  return {
    solids: [
      room({
        size: [-3, 3.1, 0.3, 5.6, 2.7],
        floor: { paint: wood('#a5806c', { board: 20, upright: true }), mirror: 0.16 },
        walls: plaster('#b9a3bc'),
        ceiling: plaster('#9a90b4'),
      }),
      put(
        window(1.7, 1.25, { view: nightWindow({ rain, withMoon: !rain, seed: 15, near: 0.4 }), bars: [2, 1], frame: '#ece6fa' }),
        [-0.1, 1.02, 5.55],
      ),
      ...[-1.2, 1].map(x => put(drape(0.42, 1.6, '#e0a0b0', 4), [x, 0.86, 5.44])),
      // The bench below the window, with the bowl, and the camera that looks at it.
      box([-0.1, 0, 5.2], [2.2, 0.78, 0.5], wood('#b98a70', { board: 40, upright: true })),
      box([-0.1, 0.78, 5.18], [2.3, 0.05, 0.6], { paint: wood('#d0a488'), gloss: 0.4 }),
      ...(bowlIs === 'away' ? [] : [put(bowlIs ? bowl(bowlIs === 'full') : washedBowl(), [0.1, 0.83, 5.1])]),
      put(camera(), [-0.75, 0, 3.9], { turn: -24 }),
      put(ringLight(lit), [0.95, 0, 4.5]),
      // The sink on the left.
      put(cupboard(1.5, 0.88, 0.6, '#7f8fb8', 3), [-2.2, 0, 5.2]),
      box([-2.2, 0.88, 5.18], [1.56, 0.05, 0.66], { paint: '#e4def4', gloss: 0.5 }),
      box([-2.2, 0.925, 5.1], [0.62, 0.012, 0.38], '#7d7aa8', {}, false),
      tube('-2.2,0.93,5.4 -2.2,1.16,5.4 -2.2,1.24,5.3 -2.2,1.14,5.2', 0.018, steel),
      flat([-3, 1.5, 5.58], [1.6, 0, 0], [0, -0.55, 0], { paint: tiles('#e4dcec', 15, { joint: '#a8a0c0', vary: 0.06 }), gloss: 0.3 }),
      // The computer on the right.
      put(table(1.5, 0.7, 0.74, wood('#a87a70')), [2.2, 0, 4.4], { turn: -16 }),
      put(computer(!unplugged), [2.2, 0.74, 4.5], { turn: -16 }),
      put(chair('#8f6470', '#d8607a'), [1.95, 0, 3.75], { turn: 160 }),
      pillow([0.3, 0, 2.9], [1.9, 0.02, 1.2], 0.01, plaster('#c98fa4')),
    ],
    lamps: [
      ...(lit ? [bulb([0.9, 1.5, 4.2], '#ffe6c4', 5, { halo: 0.6, size: 0.3 }), bulb([-2, 2.2, 3.6], '#ffc890', 3, { size: 0.3 })] : []),
      ...(unplugged ? [] : [bulb([2.1, 1.2, 3.9], '#a9a0ff', 0.7, { size: 0.3 })]),
      pane('back', [-0.1, 1.7, 5.3], [1.6, 1.2], '#a9b2ff', 4),
    ],
    air: { above: '#4a3f80', below: '#3a2f66' },
    eye: { at: [0, 1.5, 0.1], lens: 840, middle: [780, 340] },
  };
}
