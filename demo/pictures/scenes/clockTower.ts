/** The room behind the clock of the tower, which stands still at seven past eleven: wheels, and dust in the moonlight. */
import { clipped, withSavedPen, type Pen } from '../../draw/canvas';
import { faded, mix } from '../../draw/colours';
import { circle, ellipse, polygon, roundRect, spark, star } from '../../draw/curves';
import { fonts } from '../../draw/fonts';
import { gradient, roundGradient } from '../../draw/light';
import { beam, bokeh, city, moon, sky } from './outdoors';
import { block, boards, books, fill, lamp, lamplight, post } from './things';

/**
 * Paints from back to front, since later paint covers earlier: wall, clock, wheels, timber, floor
 * and chest. The light comes last so that it falls on all of them.
 */
export function clockTower(pen: Pen): void {
  block(pen, [0, 0, 1560, 600], ['#232247', '#3a3768', '#4a4378']);
  for (let y = 0; y < 600; y += 40)
    for (let x = y % 80 ? -60 : 0; x < 1560; x += 120) {
      pen.strokeStyle = faded('#14132c', 0.26);
      pen.lineWidth = 2;
      pen.stroke(roundRect(x, y, 118, 38, 3));
    }
  clockFace(pen, 780, 296, 250);
  // Each entry holds centre, radius, number of teeth and colour. The teeth have a fixed size, so
  // their number follows the radius: 18 teeth on radius 118 and 11 on radius 70 both give a
  // spacing of about 40 pixels.
  for (const [x, y, radius, teeth, color] of [
    [300, 170, 118, 18, '#c49a60'],
    [436, 322, 76, 12, '#a9a0c8'],
    [210, 372, 92, 14, '#9b7a5a'],
    [1290, 150, 130, 20, '#b98f52'],
    [1148, 330, 70, 11, '#c9bfe0'],
    [1400, 360, 96, 15, '#a07c54'],
  ] as const)
    wheel(pen, x, y, radius, teeth, color);
  beams(pen);
  boards(pen, 596, ['#6f5a78', '#2a2448']);
  chest(pen);

  beam(pen, '600,150 960,150 1200,720 360,720', '#c4ccff', 0.36);
  // The light is centred just above the lamp that chest() puts at 1330, 546. Move the two
  // together.
  lamplight(pen, 1330, 520, 230);
  bokeh(pen, 80, [420, 120, 720, 540], { colors: ['#f1ebff', '#ffe9c8'], sizes: [1.5, 5], seed: 44, strength: 0.7 });
}

/** Draws the clock face from behind, so its numbers are mirrored. */
function clockFace(pen: Pen, x: number, y: number, radius: number): void {
  const glass = circle(x, y, radius);
  // Sky and town are painted as squares and strips, and the clip cuts them to the round glass.
  clipped(pen, glass, () => {
    sky(pen, [x - radius, y - radius, 2 * radius, 2 * radius], ['#1a1d4c', '#4a4a9c', '#a08acb', '#f0c0cc'], { seed: 7, stars: 60 });
    moon(pen, x - 90, y - 90, 60);
    city(pen, x - radius, x + radius, y + radius, {
      seed: 101,
      tones: ['#5a54a0', '#a584bb'],
      windows: ['#ffe9c0'],
      heights: [70, 190],
      awake: 0.24,
    });
    fill(pen, glass, faded('#f1ebff', 0.12));
  });
  // The ring is stroked after the clip has ended. It is centred on the edge and covers radius 233
  // to 267, so inside the clip its outer half would be lost.
  pen.lineWidth = 34;
  pen.strokeStyle = gradient(pen, [x - radius, y - radius], [x + radius, y + radius], ['#f2d79c', '#9b713f', '#5a4030']);
  pen.stroke(glass);
  pen.lineWidth = 3;
  pen.strokeStyle = '#fff3cf';
  pen.stroke(circle(x, y, radius - 20));
  pen.strokeStyle = faded('#2a2958', 0.75);
  pen.stroke(circle(x, y, radius * 0.66));
  // The hours run backwards because the dial is seen from behind: index 1 stands 30 degrees
  // clockwise from the top and shows XI, index 3 at the right shows IX.
  ['XII', 'XI', 'X', 'IX', 'VIII', 'VII', 'VI', 'V', 'IV', 'III', 'II', 'I'].forEach((hour, i) =>
    withSavedPen(pen, () => {
      pen.translate(x, y);
      // The turn must come between the two shifts: the pen goes to the centre, turns to the hour,
      // then moves out by 197.5 for radius 250.
      pen.rotate((i * Math.PI) / 6);
      pen.translate(0, -radius * 0.79);
      // The list mirrors the places of the numbers; this mirrors the letters themselves. Both are
      // needed for a dial seen from behind.
      pen.scale(-1, 1);
      pen.font = `38px ${fonts.serifBold}`;
      pen.textAlign = 'center';
      pen.textBaseline = 'middle';
      pen.fillStyle = '#24224c';
      pen.fillText(hour, 0, 0);
    }),
  );
  // Turn in radians, length as a share of the radius, and width. At 11:07 the hour hand stands
  // 26.5 degrees before twelve and the minute hand 42 degrees past it. Seen from behind, the signs
  // swap, which gives 0.46 and -0.73.
  for (const [turn, length, width] of [
    [0.46, 0.5, 15],
    [-0.73, 0.72, 10],
  ] as const)
    withSavedPen(pen, () => {
      pen.translate(x, y);
      pen.rotate(turn);
      fill(
        pen,
        polygon([
          [-width / 2, 24],
          [width / 2, 24],
          [width * 0.8, -radius * length * 0.7],
          [0, -radius * length],
          [-width * 0.8, -radius * length * 0.7],
        ]),
        '#1f1d42',
      );
    });
  fill(pen, circle(x, y, 20), roundGradient(pen, [x - 6, y - 6], 24, ['#fff3cf', '#b98a4e']));
}

function wheel(pen: Pen, x: number, y: number, radius: number, teeth: number, color: string): void {
  withSavedPen(pen, () => {
    pen.translate(x, y);
    // The gradient lies in the coordinates of the pen and turns with it, so each tooth gets the
    // same shading instead of one light across the whole wheel.
    const metal = gradient(pen, [-radius, -radius], [radius, radius], [mix(color, '#ffffff', 0.4), color, mix(color, '#14132c', 0.6)]);
    for (let i = 0; i < teeth; i++) {
      // The turns add up to one full circle, so the pen faces its first direction again when the
      // rim is drawn.
      pen.rotate((Math.PI * 2) / teeth);
      fill(
        pen,
        polygon([
          [-9, -radius + 6],
          [9, -radius + 6],
          [6, -radius - 12],
          [-6, -radius - 12],
        ]),
        metal,
      );
    }
    // The stroke covers 0.8 to 1.0 of the radius. The teeth start 6 inside the radius, so the rim
    // overlaps their feet and leaves no gap.
    pen.lineWidth = radius * 0.2;
    pen.strokeStyle = metal;
    pen.stroke(circle(0, 0, radius * 0.9));
    pen.lineWidth = radius * 0.11;
    // Three bars through the centre make six spokes. They end at 0.85 of the radius, hidden in the
    // rim, and the hub drawn afterwards covers their crossing.
    for (let i = 0; i < 3; i++) {
      pen.rotate(Math.PI / 3);
      pen.stroke(
        polygon([
          [0, -radius * 0.85],
          [0, radius * 0.85],
        ]),
      );
    }
    fill(pen, circle(0, 0, radius * 0.22), metal);
    fill(pen, circle(0, 0, radius * 0.09), '#24224c');
  });
}

function beams(pen: Pen): void {
  const wood = ['#8a6a70', '#4a3a58', '#33294a'];
  block(pen, [0, 0, 1560, 30], wood);
  for (const x of [20, 500, 1030, 1510]) post(pen, [x, 0, 34, 600], wood);
  // Each brace starts at the side of a post at height 150 and meets the top beam at 30. The first
  // begins at 54, which is the post at 20 plus its width of 34. All four lean by 96, so moving a
  // post means moving its brace.
  for (const [from, to] of [
    [54, 150],
    [500, 404],
    [1064, 1160],
    [1510, 1414],
  ] as const) {
    pen.lineWidth = 22;
    pen.strokeStyle = gradient(pen, [0, 30], [0, 150], wood);
    pen.stroke(
      polygon([
        [from, 150],
        [to, 30],
      ]),
    );
  }
}

function chest(pen: Pen): void {
  fill(pen, ellipse(1300, 662, 190, 12), faded('#14132c', 0.5));
  block(pen, [1150, 560, 300, 100], ['#8f6a5c', '#4a3448'], 8);
  // The lid juts out by 10 on both sides. Its top at 544 is also where the straps begin and where
  // the books end, at 494 + 50.
  block(pen, [1140, 544, 320, 26], ['#b98a70', '#6b4a54'], 8);
  for (const x of [1190, 1390]) block(pen, [x, 544, 16, 116], ['#e6c384', '#8f693a']);
  fill(pen, star(1298, 606, 18, { waist: 0.5 }), '#e6c384');
  lamp(pen, 1330, 546, 0.8);
  books(pen, [1180, 494, 90, 50], 9);
  pen.fillStyle = faded('#cbc0fb', 0.5);
  pen.fill(spark(230, 560, 12));
}
