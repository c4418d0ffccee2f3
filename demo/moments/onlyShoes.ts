/** What the prompter of the theatre sees from his hole below the stage: boards, and shoes. */
import { clipped, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, ellipse, inkLine, polygon, roundRect } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { cloth } from '../figures/cloth';
import { solid, wood } from '../figures/props';
import { cloths, type Tones } from '../figures/tones';
import { scene } from '../pictures/stories/scenes';

const [left, top, wide, high] = [190, 96, 1180, 386];
const boards = top + high - 96;

/** Draws a boot of the opera, black with a high white sole, from the front. 0,0 is the middle of its sole. */
function operaBoot(pen: Pen): void {
  cloth(
    pen,
    blob(['-62,-380 -58,-250 -60,-120 -66,-62', '-66,-62 0,-44 66,-62', '66,-62 60,-120 58,-250 62,-380', '62,-380 -62,-380']),
    cloths.ink,
    {
      from: -380,
      to: -40,
      line: 2.6,
      folds: [
        ['-54,-190 -10,-174 30,-186', 13, 0.7],
        ['54,-142 14,-126 -22,-136', 13, 0.7],
      ],
    },
  );
  inkLine(pen, '-30,-360 -28,-240 -34,-110', 9, faded('#c8c8f0', 0.22));
  solid(pen, blob(['-72,-66 0,-46 72,-66', '72,-66 78,-30 70,0', '70,0 0,14 -70,0', '-70,0 -78,-30 -72,-66']), cloths.cream, [
    [-70, -60],
    [60, 10],
  ]);
  inkLine(pen, '-66,-6 0,8 66,-6', 4, faded(cloths.cream.line, 0.6), { start: 1, end: 1 });
}

/** A loop of a shoelace bow. */
const bowOf = (pen: Pen, y: number, size: number, color: string): void => {
  for (const side of [-1, 1]) {
    for (const [thick, tone] of [
      [9, '#5b5786'],
      [5.6, color],
    ] as const) {
      pen.lineWidth = thick;
      pen.strokeStyle = tone;
      pen.stroke(ellipse(side * size * 0.72, y - 2, size * 0.66, size * 0.3, side * 0.42));
      inkLine(pen, `0,${y} ${side * size * 0.5},${y + size * 0.5} ${side * size * 0.86},${y + size * 0.9}`, thick, tone, {
        start: 1,
        end: 1,
      });
    }
  }
  solid(pen, ellipse(0, y, 8, 7), { light: '#ffffff', base: color, dark: '#b9b2dc', line: '#5b5786' }, undefined, 1.4);
};

/** Draws one of her shoes, whose laces are tied twice. */
function herShoe(pen: Pen): void {
  const wine: Tones = cloths.wine;
  const leg = blob(['-44,-380 -40,-250 -30,-150', '-30,-150 0,-140 30,-150', '30,-150 40,-250 44,-380', '44,-380 -44,-380']);
  cloth(pen, leg, cloths.slate, { from: -380, to: -100, line: 2.4 });
  cloth(
    pen,
    blob(['-38,-166 0,-150 38,-166', '38,-166 42,-110 60,-60 64,-14', '64,-14 0,6 -64,-14', '-64,-14 -60,-60 -42,-110 -38,-166']),
    wine,
    { from: -170, to: 10, line: 2.6 },
  );
  cloth(pen, blob(['-20,-160 0,-152 20,-160', '20,-160 26,-90 22,-62', '22,-62 0,-52 -22,-62', '-22,-62 -26,-90 -20,-160']), cloths.rose, {
    from: -160,
    to: -40,
    line: 1.8,
  });
  for (const y of [-90, -74]) inkLine(pen, `-26,${y} 0,${y + 6} 26,${y}`, 6, '#ffffff', { start: 1, end: 1 });
  solid(pen, blob(['-68,-22 0,-4 68,-22', '68,-22 66,-4 54,6', '54,6 0,16 -54,6', '-54,6 -66,-4 -68,-22']), cloths.cream, undefined, 1.6);
  bowOf(pen, -108, 40, '#ffffff');
  bowOf(pen, -128, 28, '#efe9ff');
}

export function onlyShoes(pen: Pen): void {
  const hole = roundRect(left, top, wide, high, 10);
  pen.fillStyle = gradient(pen, [0, 0], [0, 720], ['#3a2a3e', '#261c34', '#171228']);
  pen.fillRect(0, 0, 1560, 720);
  for (const y of [48, 528, 610, 690]) inkLine(pen, `-10,${y} 780,${y + 4} 1570,${y}`, 5, '#120e22', { start: 1, end: 1 });
  clipped(pen, hole, () => {
    pen.drawImage(outOfFocus(scene('theatre_stage_day_clear')!(), 5), 300, 330, 960, 250, left, top - 120, wide, high + 20);
    pen.fillStyle = gradient(pen, [0, boards - 60], [0, top + high], ['#f3cf9a', '#d8a06a', '#a46a4c']);
    pen.fillRect(left, boards - 60, wide, 200);
    // The boards run away from the hole.
    for (let i = -9; i <= 9; i++)
      inkLine(
        pen,
        [
          [780 + i * 74, boards - 60],
          [780 + i * 150, top + high],
        ],
        3.4,
        faded(wood.dark, 0.55),
        { start: 0.5, end: 1 },
      );
    glow(pen, [780, top], 620, '#ffe2b0', 0.5);
    for (const [x, size] of [
      [468, 96],
      [632, 96],
      [960, 84],
      [1116, 84],
    ] as const) {
      pen.fillStyle = faded('#4a2838', 0.35);
      pen.fill(ellipse(x + 14, boards + 6, size, 13));
    }
    layer(pen, { halo: { color: faded('#2a1830', 0.45), blur: 18 } }, own => {
      for (const [x, draw, turn] of [
        [468, operaBoot, -0.03],
        [632, operaBoot, 0.04],
        [960, herShoe, -0.04],
        [1116, herShoe, 0.05],
      ] as const) {
        own.save();
        own.translate(x, boards);
        own.rotate(turn);
        draw(own);
        own.restore();
      }
    });
  });
  // The thick edge of the hole, lit from the stage.
  pen.lineWidth = 26;
  pen.strokeStyle = gradient(pen, [0, top], [0, top + high], ['#4a3048', '#8a5a54', '#c98f6a']);
  pen.stroke(hole);
  pen.lineWidth = 3;
  pen.strokeStyle = '#1a1228';
  pen.stroke(roundRect(left - 13, top - 13, wide + 26, high + 26, 16));
  pen.stroke(roundRect(left + 13, top + 13, wide - 26, high - 26, 5));
  pen.fillStyle = faded('#ffd9a0', 0.12);
  pen.fill(
    polygon([
      [left, top + high + 16],
      [left + wide, top + high + 16],
      [1500, 720],
      [60, 720],
    ]),
  );
}
