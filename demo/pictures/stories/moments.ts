/** Moments that fill the stage while a story tells them. A new one is a row of `moments`. */
import { apart, clipped, newPen, picture, shadowed, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { ellipse, inkLine, roundRect, shape, type Path2D } from '../../draw/curves';
import { bloom, layer, outOfFocus } from '../../draw/layers';
import { glow, gradient } from '../../draw/light';
import { lyingCat, sittingCat } from '../../figures/cat';
import { drawHandIn, gestures } from '../../figures/hands';
import { heroes, heroines, type Person } from '../../figures/people';
import { posed, type Posed } from '../../figures/posed';
import { postures, type Posture } from '../../figures/postures';
import { drawPuppet, type Puppet } from '../../figures/puppet';
import { townspeople } from '../../figures/townspeople';
import { corners } from '../../moments/near';
import { gold } from '../recipes/sketch';
import { place } from '../scenes';
import { moon } from '../scenes/outdoors';
import { keepsake } from './keepsakes';
import { scene } from './scenes';

const [width, height] = [1560, 720];
const [lin, , gu, qin] = heroes;
const [her] = heroines;

interface Standing extends Posed {
  /** The middle of the figure. */
  x: number;
  /** Figure points that fit into the height of the stage, and which is at its top. */
  tall?: number;
  top?: number;
}

function stand(pen: Pen, person: Person, { x, tall = 620, top = 20, ...pose }: Standing): void {
  const wide = 900;
  const figure = posed(person, { width: wide, height, tall, top, ...pose });
  shadowed(pen, { color: faded('#181636', 0.6), blur: 30 }, () => pen.drawImage(figure, x - wide / 2, 0));
}

const behind = (pen: Pen, name: string, blur: number): void => pen.drawImage(outOfFocus(scene(name)!(), blur), 0, 0);

const cat = (pen: Pen, puppet: Puppet, x: number, y: number, size: number): void =>
  apart(pen, () => {
    pen.translate(x, y);
    pen.scale(size, size);
    drawPuppet(pen, puppet);
  });

/** A thing that somebody holds into the light. */
function held(pen: Pen, name: string, [x, y]: readonly [number, number], size: number, tilt = 0): void {
  apart(pen, () => {
    pen.translate(x, y);
    pen.rotate(tilt);
    pen.drawImage(keepsake(name)!(), -size / 2, -size / 2, size, size);
  });
}

/** Nothing but this one thing. */
const looking =
  (at: string, name: string) =>
  (pen: Pen): void => {
    behind(pen, at, 7);
    held(pen, name, [width / 2, 320], 620);
  };

/** Five people and a cat from behind. Whoever walks on her left was chosen by the player. */
const backs =
  (chosen: number) =>
  (pen: Pen): void => {
    behind(pen, 'street_dawn_clear', 4);
    glow(pen, [780, 250], 620, '#ffd9a0', 0.7);
    const others = heroes.filter((_, i) => i !== chosen - 1);
    const row = [others[0]!, heroes[chosen - 1]!, her, others[1]!, others[2]!];
    row.forEach((person, i) => stand(pen, person, { x: 250 + i * 262, tall: 900, top: 10, posture: 'fromBehind' }));
    cat(pen, sittingCat, 905, 716, 0.8);
    glow(pen, [780, 170], 520, '#ffe2b0', 0.4);
  };

/** The ship alone, cut out of the harbour by its outline. */
const shipOutline = (): Path2D =>
  shape(
    'M 816,392 L 1000,250 L 1090,110 L 1300,100 L 1400,250 L 1506,376 L 1470,500 C 1460,522 1440,528 1410,528 L 930,528 C 890,528 850,470 816,392 Z',
  );

function shipInWater(pen: Pen, alpha: number, aside = 0): void {
  const quay = place('harbour', { blur: 0.6 });
  layer(pen, { blur: 2.2, alpha }, own => {
    clipped(own, roundRect(0, 404, width, 180, 0), () => {
      own.translate(aside, 404 + 528 * 0.42);
      own.scale(1, -0.42);
      own.clip(shipOutline());
      own.drawImage(quay, 0, 0);
    });
  });
}

/** What water has left on an old ceiling. */
function stain(pen: Pen, form: Path2D): void {
  layer(pen, { blur: 3, mode: 'multiply' }, own => {
    own.fillStyle = faded('#b98a6c', 0.55);
    own.fill(form);
    own.lineWidth = 9;
    own.strokeStyle = faded('#8a5a44', 0.6);
    own.stroke(form);
  });
}

const duckStain = (): Path2D =>
  shape(
    'M 560,350 C 540,300 590,262 632,280 C 668,296 664,338 646,356 C 700,372 780,352 830,318 C 836,390 790,452 700,454 C 620,456 568,420 580,372 C 560,376 530,372 522,360 C 536,356 548,356 560,350 Z',
  );
const shipStain = (): Path2D =>
  shape(
    'M 930,380 L 1180,372 L 1150,440 Q 1140,452 1120,452 L 986,454 Q 960,450 930,380 Z M 1010,372 L 1012,330 L 1100,328 L 1102,370 Z M 1040,326 L 1042,286 L 1064,286 L 1066,326 Z',
  );

function ceilingAbove(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [700, height], ['#d9cfe8', '#c3b4d8', '#8f82b8']);
  pen.fillRect(0, 0, width, height);
  for (let i = 0; i < 9; i++)
    inkLine(pen, `${i * 190 - 60},-10 ${i * 190 - 20},360 ${i * 190 + 10},730`, 3, faded('#6a5a94', 0.28), { start: 1, end: 1 });
  glow(pen, [1330, 90], 520, '#ffcf98', 0.7);
}

/** One hand at her waist. */
const leading: Posture = { ...postures.standing, left: { elbow: [168, 470], wrist: [196, 590], hand: 'resting', turn: [0, 0, -30] } };

/** Paper, full to the brim, and green leaves look out of it. */
function shoppingBag(pen: Pen, x: number, y: number): void {
  for (const [dx, tilt] of [
    [-46, -0.3],
    [-10, 0.1],
    [34, 0.35],
  ] as const) {
    pen.fillStyle = '#6f9a6c';
    pen.fill(ellipse(x + dx, y - 14, 15, 46, tilt));
  }
  pen.fillStyle = gradient(pen, [x - 80, y], [x + 80, y + 190], ['#e0b98c', '#c0906a', '#8a5f50']);
  pen.fill(
    shape(
      `M ${x - 78},${y} L ${x - 40},${y + 8} L ${x},${y - 2} L ${x + 44},${y + 8} L ${x + 78},${y} L ${x + 66},${y + 220} L ${x - 66},${y + 220} Z`,
    ),
  );
  inkLine(pen, `${x - 30},${y + 20} ${x - 22},${y + 100} ${x - 34},${y + 190}`, 5, faded('#6a4438', 0.5));
}

const moments: Readonly<Record<string, (pen: Pen) => void>> = {
  ticket_lamp: pen => {
    behind(pen, 'office_night_clear', 9);
    pen.fillStyle = faded('#1d1a40', 0.45);
    pen.fillRect(0, 0, width, height);
    stand(pen, her, { x: 370, tall: 420, top: 120, posture: 'standing', yaw: -34, pitch: 4, mood: 'surprised' });
    stand(pen, lin, { x: 1200, tall: 420, top: 50, posture: 'standing', yaw: 34, pitch: 6, mood: 'thinking' });
    glow(pen, [790, 300], 560, '#ffb45c', 0.85);
    held(pen, 'whole_ticket', [785, 330], 560, 0.03);
    glow(pen, [790, 300], 260, '#ffe9b8', 0.55);
  },
  thermometer: pen => {
    behind(pen, 'clinic_night_rain', 12);
    pen.fillStyle = gradient(pen, [0, 0], [0, height], [faded('#2a2658', 0.5), faded('#14122e', 0.7)]);
    pen.fillRect(0, 0, width, height);
    // Hers from below, the palm up; his thumb looks for the scar.
    for (const [x, y, turn, size, person, gesture] of [
      [640, 735, Math.PI - 0.1, 4.9, her, 'offering'],
      [1090, 10, 0.72, 5.2, gu, 'gripping'],
    ] as const)
      shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 30, down: 12 }, () => {
        const hand = picture(width, height, own => {
          own.translate(x, y);
          own.rotate(turn);
          drawHandIn(own, gestures[gesture], { skin: person.face.skin, side: 1, size });
        });
        pen.drawImage(hand, 0, 0);
      });
    apart(pen, () => {
      pen.translate(640, 440);
      pen.rotate(-0.24);
      pen.fillStyle = gradient(pen, [0, -14], [0, 14], ['#ffffff', '#dfe8ff', '#9fb0e0']);
      pen.fill(roundRect(-210, -13, 400, 26, 13));
      pen.fillStyle = '#d8506c';
      pen.fill(roundRect(-196, -4, 260, 8, 4));
      pen.fillStyle = gradient(pen, [180, -13], [180, 13], ['#f4f6ff', '#a9b4d8']);
      pen.fill(roundRect(176, -10, 70, 20, 10));
    });
    glow(pen, [760, 330], 460, '#dfe6ff', 0.35);
  },
  ship_reflection: pen => {
    pen.drawImage(scene('harbour_night_fog')!(), 0, 0);
    shipInWater(pen, 0.95, -560);
    glow(pen, [600, 500], 340, '#ffce8a', 0.5);
  },
  ship_moon: pen => {
    pen.drawImage(place('harbour', { blur: 1 }), 0, 0);
    moon(pen, 1160, 120, 104);
    clipped(pen, shipOutline(), () => pen.drawImage(place('harbour', { blur: 1 }), 0, 0));
    shipInWater(pen, 0.85);
  },
  mirror_dancers: pen => {
    behind(pen, 'ship_ballroom_night_clear', 7);
    const couples: readonly (readonly [Person, Person, number, number])[] = [
      [townspeople.zhixing, townspeople.xiali, 330, 1180],
      [townspeople.mingshan, townspeople.jiangwan, 1230, 1180],
      [townspeople.hanzhao, townspeople.xiaoman, 780, 1000],
    ];
    for (const [him, partner, x, tall] of couples) {
      stand(pen, him, { x: x - 62, tall, top: -30, posture: leading, yaw: -40, mood: 'smile' });
      stand(pen, partner, { x: x + 74, tall, top: -30, posture: 'heart', yaw: 38, mood: 'happy' });
    }
    // Glass has no frame here, only its cold light.
    layer(pen, { mode: 'screen', alpha: 0.5, blur: 6 }, own => {
      for (const [x, wide] of [
        [140, 130],
        [330, 40],
        [980, 190],
        [1260, 50],
      ] as const) {
        own.fillStyle = gradient(own, [x, 0], [x + wide, 0], [faded('#9fb4ff', 0.1), faded('#dfe8ff', 0.7), faded('#9fb4ff', 0.1)]);
        own.fill(shape(`M ${x + 220},0 L ${x + 220 + wide},0 L ${x + wide - 90},${height} L ${x - 90},${height} Z`));
      }
    });
  },
  portrait: pen => {
    behind(pen, 'ship_studio_night_clear', 8);
    const [x, y, wide, high] = [520, 40, 520, 600];
    shadowed(pen, { color: faded('#0b0a20', 0.8), blur: 40, down: 18 }, () => {
      pen.fillStyle = gradient(pen, [x, y], [x + wide, y + high], ['#fff3d2', '#d8a85c', '#8a5a34', '#e6bf7c']);
      pen.fill(roundRect(x, y, wide, high, 10));
    });
    pen.fillStyle = '#4a2f3c';
    pen.fill(roundRect(x + 30, y + 30, wide - 60, high - 60, 4));
    clipped(pen, roundRect(x + 38, y + 38, wide - 76, high - 76, 3), () => {
      pen.fillStyle = gradient(pen, [x, y], [x + wide, y + high], ['#8a7a5c', '#6c5a54', '#3f3450']);
      pen.fillRect(x, y, wide, high);
      glow(pen, [x + 170, y + 150], 260, '#ffd9a0', 0.55);
      pen.drawImage(
        posed(townspeople.ruanyue, { width: wide, height: high, tall: 470, top: 100, posture: 'clasped', mood: 'smile' }),
        x,
        y,
      );
      shoppingBag(pen, x + 250, y + 430);
      // Brush strokes.
      for (let i = 0; i < 70; i++)
        inkLine(
          pen,
          `${x + ((i * 83) % wide)},${y + ((i * 131) % high)} ${x + ((i * 83) % wide) + 46},${y + ((i * 131) % high) - 18}`,
          7,
          faded(i % 2 ? '#fff0d0' : '#3a2a48', 0.07),
        );
    });
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [x + 30, y + 30, wide - 60, high - 60]);
    pen.stroke(roundRect(x + 30, y + 30, wide - 60, high - 60, 4));
    glow(pen, [780, 60], 420, '#ffce8a', 0.5);
  },
  wall_between: pen => {
    for (const [x, name] of [
      [0, 'station_night_clear'],
      [800, 'ship_cabin_night_clear'],
    ] as const)
      clipped(pen, roundRect(x, 0, 760, height, 0), () => pen.drawImage(outOfFocus(scene(name)!(), 8), x ? 200 : -400, 0));
    stand(pen, qin, { x: 560, tall: 560, top: 30, posture: 'standing', yaw: 64, pitch: 14, mood: 'calm' });
    stand(pen, her, { x: 990, tall: 560, top: 60, posture: 'clasped', yaw: -62, pitch: 10, mood: 'smile' });
    pen.fillStyle = gradient(pen, [756, 0], [804, 0], ['#5a3f4c', '#b98a70', '#7c5460', '#43303f']);
    pen.fillRect(752, 0, 56, height);
    for (let i = 0; i < 7; i++)
      inkLine(pen, `${758 + i * 7},-10 ${760 + i * 7},360 ${757 + i * 7},730`, 1.6, faded('#2a1a30', 0.5), { start: 1, end: 1 });
    cat(pen, lyingCat, 1330, 700, 1.1);
    glow(pen, [260, 120], 360, '#ffb868', 0.4);
  },
  six_backs_1: backs(1),
  six_backs_2: backs(2),
  six_backs_3: backs(3),
  six_backs_4: backs(4),
  coriath: pen => {
    behind(pen, 'clinic_night_clear', 6);
    stand(pen, gu, { x: width / 2, tall: 480, top: 40, posture: 'reaching', mood: 'smile' });
  },
  green_scarf: looking('waiting_hall_night_fog', 'green_scarf'),
  paper_boat: looking('waiting_hall_night_fog', 'paper_boat'),
  moon_window: looking('first_aid_night_clear', 'moon_window'),
  moon_door: looking('moon_hill_night_clear', 'moon_door'),
  moon_door_light: looking('moon_hill_night_clear', 'moon_door_light'),
  duck: pen => {
    ceilingAbove(pen);
    stain(pen, duckStain());
  },
  duck_ship: pen => {
    ceilingAbove(pen);
    stain(pen, duckStain());
    stain(pen, shipStain());
  },
};

export function moment(name: string): (() => Picture) | undefined {
  const draw = moments[name];
  if (!draw) return undefined;
  return () => {
    const pen = newPen(width, height);
    draw(pen);
    bloom(pen, 14, 0.2);
    corners(pen, 0.5);
    return pen.canvas;
  };
}
