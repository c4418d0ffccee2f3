/** Three personnel files of the ship's crew, in a drawer. */
import { blurred, clipped, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, polygon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { arrow, button } from './recipes/buttons';
import { write } from './recipes/letters';
import { gold, sketch, type Box } from './recipes/sketch';
import { cat, cats } from './scenes/things';

const folder = 'activeUI/jianli';
const [wide, high] = [388, 692];
const photo: Box = [34, 112, 140, 176];

/** Draws a silhouette in place of a photograph. */
function shade(pen: Pen, wear: (pen: Pen) => void): void {
  pen.fillStyle = '#3b3670';
  pen.fill(circle(104, 184, 32));
  pen.fill(shape('M 48,290 C 48,232 76,222 104,222 C 132,222 160,232 160,290 Z'));
  wear(pen);
}

const captain = (pen: Pen): void =>
  shade(pen, () => {
    pen.fillStyle = '#f2eeff';
    pen.fill(shape('M 64,164 C 66,136 142,136 144,164 L 136,172 L 72,172 Z'));
    pen.fillStyle = '#1f1c45';
    pen.fill(shape('M 70,168 L 138,168 C 146,178 126,184 104,184 C 82,184 62,178 70,168 Z'));
    pen.fillStyle = '#f4cd85';
    pen.fill(circle(104, 156, 6));
  });

const waiter = (pen: Pen): void =>
  shade(pen, () => {
    pen.fillStyle = '#f2eeff';
    pen.fill(polygon('88,226 120,226 104,272'));
    pen.fillStyle = '#d8385c';
    pen.fill(polygon('86,226 104,236 86,246'));
    pen.fill(polygon('122,226 104,236 122,246'));
  });

/** Draws a paw print, as the cat's photograph. */
const paw = (pen: Pen): void => {
  pen.fillStyle = '#3b3670';
  pen.fill(shape('M 70,232 C 66,196 142,196 138,232 C 136,256 120,246 104,248 C 88,246 72,256 70,232 Z'));
  for (const [x, y, tilt] of [
    [64, 194, -0.4],
    [88, 172, -0.1],
    [120, 172, 0.1],
    [144, 194, 0.4],
  ] as const)
    pen.fill(ellipse(x, y, 12, 17, tilt));
};

const file = (post: string, rows: readonly (readonly [string, string])[], note: readonly string[], face: (pen: Pen) => void): Recipe =>
  sketch(wide, high, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [200, high], ['#fdf6e6', '#f4e6cc', '#e2cba8']);
    pen.fillRect(0, 0, wide, high);
    for (let y = 330; y < 590; y += 44) {
      pen.fillStyle = faded('#8a6a54', 0.28);
      pen.fillRect(34, y + 34, wide - 68, 1.4);
    }
    write(pen, '归月号　船员档案', wide / 2, 56, { size: 27, font: fonts.serifBold, color: '#5d3f52' });
    pen.fillStyle = '#b98f52';
    pen.fillRect(34, 82, wide - 68, 2);
    shadowed(pen, { color: faded(colours.shadow, 0.4), blur: 7, down: 3 }, () => {
      pen.fillStyle = '#ffffff';
      pen.fill(roundRect(photo[0] - 7, photo[1] - 7, photo[2] + 14, photo[3] + 14, 4));
    });
    pen.fillStyle = gradient(pen, [34, 112], [174, 288], ['#cfc4f4', '#a99bdc', '#8577bc']);
    pen.fill(roundRect(...photo, 2));
    clipped(pen, roundRect(...photo, 2), () => face(pen));
    write(pen, post, 282, 142, { size: 38, font: fonts.brush, color: '#5d3f52' });
    rows.forEach(([name, value], i) => {
      write(pen, name, 200, 188 + i * 56, { size: 17, color: '#9a7a6a', align: 'left' });
      write(pen, value, 200, 212 + i * 56, { size: 22, font: fonts.serifBold, color: '#43355a', align: 'left' });
    });
    write(pen, '备注', 36, 326, { size: 18, color: '#9a7a6a', align: 'left' });
    note.forEach((line, i) => write(pen, line, 36, 349 + i * 44, { size: 23, color: '#43355a', align: 'left' }));
    withSavedPen(pen, () => {
      pen.translate(306, 524);
      pen.rotate(-0.26);
      pen.globalAlpha = 0.62;
      pen.lineWidth = 4;
      pen.strokeStyle = '#c0395a';
      pen.stroke(circle(0, 0, 46));
      write(pen, '归月', 0, 0, { size: 31, font: fonts.serifBold, color: '#c0395a' });
    });
  });

const next = arrow(74, 92, ['#fff0c8', '#f4cd85', '#dda257']);

export default {
  [`${folder}/fangqi.png`]: file(
    '船长',
    [
      ['姓名', '（空白）'],
      ['离职原因', '到点了'],
    ],
    ['每七年换一位。', '上一位刚下班。'],
    captain,
  ),
  [`${folder}/heiyiren.png`]: file(
    '侍者',
    [
      ['姓名', '邝'],
      ['离职原因', '买烟'],
    ],
    ['第八位嫌苦，', '要了三块糖。'],
    waiter,
  ),
  [`${folder}/pangzi.png`]: file(
    '船猫',
    [
      ['姓名', '喵'],
      ['特长', '推杯子'],
    ],
    ['离职原因：', '护送旅客一名，下船。'],
    paw,
  ),
  [`${folder}/btn_contact.png`]: button(166, 60, 'violet', { label: '信这一份', size: 24 }),
  [`${folder}/kuang.png`]: sketch(407, 720, pen => {
    const box: Box = [5, 8, 397, 702];
    pen.lineWidth = 10;
    pen.strokeStyle = '#4c3a5e';
    pen.stroke(roundRect(...box, 16));
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(roundRect(...box, 16));
  }),
  [`${folder}/right.png`]: next,
  /** the light round the arrow, which begins 13 points left of the arrow and 15 above */
  [`${folder}/rightLight.png`]: sketch(100, 122, pen => {
    pen.translate(13, 15);
    pen.fillStyle = '#ffd98a';
    for (const blur of [10, 6, 4]) blurred(pen, blur, () => pen.fill(polygon('9,11 65,46 9,81 25,46')));
  }),

  /** a photograph of the quay from below, with the people in its lower half */
  'res/image/hudong/pic.png': sketch(456, 645, pen => {
    shadowed(pen, { color: faded(colours.shadow, 0.6), blur: 14, down: 6 }, () => {
      pen.fillStyle = gradient(pen, [0, 0], [200, 645], ['#ffffff', '#f6f0ff', '#e2d8f6']);
      pen.fill(roundRect(14, 10, 428, 616, 8));
    });
    const seen = roundRect(38, 34, 380, 520, 4);
    clipped(pen, seen, () => {
      pen.fillStyle = gradient(pen, [0, 34], [0, 534], ['#2b2c66', '#6a62b3', '#e59bb4', '#ffd0a0']);
      pen.fillRect(38, 34, 380, 520);
      pen.fillStyle = '#fff3cf';
      pen.fill(circle(330, 250, 34));
      pen.fillStyle = '#3a3470';
      pen.fillRect(38, 508, 380, 50);
      cat(pen, 228, 522, 0.95, cats.white);
    });
    write(pen, '开张第一天', 228, 590, { size: 34, font: fonts.brush, color: '#5d52a4' });
  }),
} satisfies Recipes;
