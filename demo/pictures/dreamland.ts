/**
 * Pictures of the dreamland, in which a hero speaks in the dark: the list of clips, the disc of the player, and the animated backgrounds.
 */
import { clipped, newPen, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded, mix, tones } from '../draw/colours';
import { circle, crescent, ellipse, polygon, ribbon, roundRect, shape, spark, type Point } from '../draw/curves';
import { lay, outOfFocus, sheet } from '../draw/layers';
import { glow, gradient, roundGradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { heroes } from '../figures/people';
import { posed, type Posed } from '../figures/posed';
import { roundPortrait } from '../figures/portraits';
import { towards, type PostureName } from '../figures/postures';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintLock } from './recipes/buttons';
import { goSign } from './recipes/evening';
import { drift, sequence } from './recipes/motion';
import { wideMoon } from './recipes/nightSky';
import { mask } from './recipes/panels';
import { gold, sketch, type Box } from './recipes/sketch';
import { place, type Place } from './scenes';
import { fill } from './scenes/things';

interface Night {
  /** The hero's name in file names. */
  key: string;
  where: Place;
  posture: PostureName;
  look: Posed;
  /** The colour of the hero's light, and its dark shade. */
  light: string;
  dark: string;
}

const nights: readonly Night[] = [
  { key: 'tesvaro', where: 'office', posture: 'thinking', look: { mood: 'smile' }, light: '#9fb4ff', dark: '#1c2352' },
  { key: 'ambrel', where: 'rooftop', posture: 'heart', look: { mood: 'proud' }, light: '#ffc98a', dark: '#3a2148' },
  { key: 'coriath', where: 'clinic', posture: 'cup', look: { mood: 'calm' }, light: '#d9ccff', dark: '#272350' },
  { key: 'delmune', where: 'kitchen', posture: 'armsCrossed', look: { mood: 'smile' }, light: '#ffa58a', dark: '#3a1a3c' },
];

/** The files of an animation: frames 2 to 155, every third. */
const framesOf = (key: string): string[] => Array.from({ length: 52 }, (_, i) => `res/anim/dream_land/${key}/${key}_${2 + 3 * i}.png`);

/** The layers of a background: the blurred room, and the hero as a dim figure. */
const layers = memoized((hero: number): { room: Picture; him: Picture } => {
  const { where, posture, look, light, dark } = nights[hero]!;
  const room = newPen(1560, 720);
  room.drawImage(outOfFocus(place(where, { blur: 3 }), 9), 0, 0);
  fill(room, roundRect(0, 0, 1560, 720, 0), gradient(room, [0, 0], [1560, 720], [faded(dark, 0.9), faded(dark, 0.6), faded(dark, 0.82)]));
  wideMoon(room, 1130, 250, 190, 0.9);
  const him = heroes[hero]!;
  const figure = posed(him, { width: 1000, height: 720, tall: 560, top: 10, posture: towards('left', posture), ...look });
  const man = newPen(1560, 720);
  man.drawImage(figure, 600, 0);
  // The moon is behind the hero, so the figure is darkened.
  man.globalCompositeOperation = 'source-atop';
  fill(man, roundRect(0, 0, 1560, 720, 0), gradient(man, [800, 0], [1250, 720], [faded(dark, 0.3), faded(dark, 0.72)]));
  glow(man, [1130, 120], 420, light, 0.35);
  return { room: room.canvas, him: man.canvas };
});

function dreaming(hero: number): (pen: Pen, moment: number) => void {
  const { light } = nights[hero]!;
  return (pen, moment) => {
    const { room, him } = layers(hero);
    const [breath, sway] = [Math.sin(moment * Math.PI * 2), Math.cos(moment * Math.PI * 2)];
    pen.drawImage(room, -12 + sway * 6, -6, 1584, 731);
    glow(pen, [1130, 250], 420 + breath * 26, light, 0.4 + 0.1 * breath);
    withSavedPen(pen, () => {
      pen.translate(1130, 720);
      pen.scale(1, 1 + 0.006 * breath);
      shadowed(pen, { color: faded('#0c0b22', 0.6), blur: 30 }, () => pen.drawImage(him, -1130, -720));
    });
    // waves across the room, for the hero's voice
    for (const [lift, tall, speed, thick] of [
      [430, 34, 1, 5],
      [452, 24, -1, 3],
      [410, 44, 2, 2],
    ] as const) {
      const line = Array.from({ length: 27 }, (_, i): Point => {
        const swell = Math.sin((i / 26) * Math.PI);
        return [i * 42 - 30, lift + Math.sin(i * 0.5 + speed * moment * Math.PI * 2) * tall * swell];
      });
      fill(
        pen,
        ribbon(line, () => thick / 2),
        gradient(pen, [0, 0], [1080, 0], [faded(light, 0), [0.4, faded(light, 0.5)], [1, faded(light, 0)]]),
      );
    }
    drift(moment, { count: 34, over: [60, -300], seed: hero + 3, sway: 16 }, ({ x, y, seen, kind }) =>
      glow(pen, [x, y], 8 + kind * 34, kind > 0.5 ? light : '#fff0d0', 0.5 * seen),
    );
    pen.fillStyle = gradient(pen, [0, 470], [0, 720], [faded('#0c0b22', 0), faded('#0c0b22', 0.78)]);
    pen.fillRect(0, 470, 1560, 250);
  };
}

const folder = 'selectCG/dreamLand';

/** The turning disc of the player: a small moon with grooves. */
const disc = (hero: number): Recipe =>
  sketch(300, 300, pen => {
    const { light, dark } = nights[hero]!;
    fill(
      pen,
      circle(150, 150, 142),
      roundGradient(pen, [150, 150], 142, [mix(dark, '#ffffff', 0.1), [0.5, dark], [1, mix(dark, '#000000', 0.35)]]),
    );
    pen.lineWidth = 1.2;
    for (let radius = 70; radius < 140; radius += 4.5) {
      pen.strokeStyle = faded(light, radius % 3 > 1.4 ? 0.3 : 0.14);
      pen.stroke(circle(150, 150, radius));
    }
    clipped(pen, circle(150, 150, 141), () => {
      for (const turn of [0, Math.PI])
        withSavedPen(pen, () => {
          pen.translate(150, 150);
          pen.rotate(turn + 0.6);
          fill(pen, polygon('0,0 -44,-160 44,-160'), gradient(pen, [0, 0], [0, -150], [faded('#ffffff', 0), faded('#ffffff', 0.3)]));
        });
    });
    pen.drawImage(roundPortrait(heroes[hero]!, { size: 128, mood: 'smile' }), 86, 86);
    for (const [x, y, size] of [
      [150, 30, 9],
      [56, 206, 7],
      [244, 206, 7],
    ] as const)
      fill(pen, spark(x, y, size), faded('#fff3d2', 0.9));
    pen.lineWidth = 3;
    pen.strokeStyle = gradient(pen, [10, 10], [290, 290], tones.goldLine);
    pen.stroke(circle(150, 150, 141));
  });

const discGround = (hero: number): Recipe =>
  sketch(360, 360, pen => {
    const { light, dark } = nights[hero]!;
    glow(pen, [180, 180], 180, light, 0.75);
    shadowed(pen, { color: faded('#0c0b22', 0.7), blur: 12, down: 5 }, () => fill(pen, circle(180, 180, 158), faded(dark, 0.85)));
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded(light, 0.6);
    pen.stroke(circle(180, 180, 164));
  });

/** The icon of a clip: a small moon, locked or not. */
const note = (locked: boolean): Recipe =>
  sketch(96, 96, pen => {
    const disc = circle(48, 46, 40);
    shadowed(pen, { color: faded(colours.shadow, 0.5), blur: 7, down: 3 }, () =>
      fill(pen, disc, gradient(pen, [12, 8], [84, 86], locked ? ['#8d84b8', '#5d5590', '#403a70'] : ['#ffd9e8', '#e98fbb', '#9a4a90'])),
    );
    pen.lineWidth = 2.4;
    pen.strokeStyle = gold(pen, [8, 6, 80, 80]);
    pen.stroke(disc);
    if (locked) return paintLock(pen, 48, 46, 22);
    fill(pen, crescent(45, 46, 21), '#fff6e2');
    // two short sound waves
    pen.lineWidth = 3.4;
    pen.strokeStyle = '#ffffff';
    pen.stroke(shape('M 62,36 C 67,42 67,50 62,56'));
    pen.stroke(shape('M 70,30 C 78,40 78,52 70,62'));
  });

/** A row of the list on dark paper. */
const row: Recipe = sketch(612, 140, pen => {
  const box: Box = [8, 5, 596, 124];
  const form = roundRect(...box, 24);
  shadowed(pen, { color: faded('#3a1038', 0.5), blur: 9, down: 4 }, () =>
    fill(pen, form, gradient(pen, [0, 0], [612, 130], ['#fffbff', '#f7ebf8', '#e4cbe6'])),
  );
  pen.lineWidth = 1.8;
  pen.strokeStyle = '#c98fb8';
  pen.stroke(form);
  pen.lineWidth = 1.2;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(roundRect(15, 12, 582, 110, 18));
});

/** The head of a hero who looks at the list. The shoulders fade out. */
const head = (hero: number): Recipe =>
  sketch(640, 640, pen => {
    const him = heroes[hero]!;
    glow(pen, [320, 290], 280, nights[hero]!.light, 0.7);
    const figure = posed(him, { width: 640, height: 640, tall: 430, top: 10, posture: towards('right', 'standing'), mood: 'smile' });
    const own = sheet(pen, own => {
      own.drawImage(figure, 0, 0);
      own.globalCompositeOperation = 'destination-out';
      own.fillStyle = gradient(own, [0, 430], [0, 630], ['rgba(0,0,0,0)', '#000']);
      own.fillRect(0, 430, 640, 210);
    });
    lay(pen, own, { halo: { color: faded('#181636', 0.6), blur: 24 } });
  });

const groove: Box = [64, 6, 34, 529];
const player = `${folder}/dreamLand_polt`;

export default {
  ...(Object.assign({}, ...nights.map(({ key }, hero) => sequence(framesOf(key), [1560, 720], dreaming(hero), { scale: 0.5 }))) as Recipes),
  ...Object.fromEntries(
    heroes.flatMap((_, i): [string, Recipe][] => [
      [`${folder}/head_${i + 1}.png`, head(i)],
      [`${player}/cd_${i + 1}.png`, disc(i)],
      [`${player}/cd_bg_${i + 1}.png`, discGround(i)],
    ]),
  ),
  [`${folder}/icon.png`]: note(false),
  [`${folder}/icon_lock.png`]: note(true),
  [`${folder}/border_shading.png`]: row,
  [`${folder}/goto_icon.png`]: goSign,
  // The bar is 161 wide, and its light lies in a narrow groove.
  [`${player}/pro_bg.png`]: sketch(161, 541, pen => {
    const [x, y, width, height] = groove;
    shadowed(pen, { color: faded('#0c0b22', 0.7), blur: 6, down: 2 }, () =>
      fill(pen, roundRect(x, y, width, height, 17), faded('#15133a', 0.86)),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, groove);
    pen.stroke(roundRect(x, y, width, height, 17));
  }),
  [`${player}/pro.png`]: sketch(161, 541, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 541], ['#fff6d8', '#ffd28f', '#f0a0c0', '#9a86f0']);
    pen.fillRect(0, 0, 161, 541);
    fill(pen, ellipse(72, 270, 4, 260), faded('#ffffff', 0.5));
  }),
  [`${player}/pro_mask.png`]: sketch(161, 541, pen => {
    const [x, y, width, height] = groove;
    fill(pen, roundRect(x + 5, y + 5, width - 10, height - 10, 12), '#ffffff');
  }),
  [`${player}/disc_mask.png`]: mask(300, 300, 150),
  [`${player}/pause.png`]: sketch(72, 72, pen => {
    for (const x of [20, 42]) fill(pen, roundRect(x, 14, 12, 44, 5), faded('#ffffff', 0.92));
  }),
  [`${player}/play.png`]: sketch(72, 72, pen => fill(pen, polygon('22,12 60,36 22,60'), faded('#ffffff', 0.95))),
} satisfies Recipes;
