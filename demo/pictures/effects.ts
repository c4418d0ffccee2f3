/** The large effects for a higher level, more affection, a gift from a hero and a new chat. */
import { blurred, shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, crescent, ellipse, heart, polygon, ribbon, shape, spark, type Point } from '../draw/curves';
import { glow, gradient, roundGradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { digits, paintWordArt, sparkle, wordArt } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { gold, sketch } from './recipes/sketch';

interface Magic {
  dark: string;
  middle: string;
  light: string;
}
const moonlight: Magic = { dark: '#3b3880', middle: '#8f7df5', light: '#e4dbff' };
const affection: Magic = { dark: '#7d3560', middle: '#f283ae', light: '#ffe0ec' };

const around = (count: number, draw: (angle: number, i: number) => void): void => {
  for (let i = 0; i < count; i++) draw((i / count) * Math.PI * 2, i);
};

/** A large dial that turns slowly below the effect, with rings, marks and small signs. */
const base = (side: number, { dark, middle, light }: Magic): Recipe =>
  sketch(side, side, pen => {
    const center = side / 2;
    pen.translate(center, center);
    pen.fillStyle = roundGradient(pen, [0, 0], center, [
      [0, faded(dark, 0.9)],
      [0.62, faded(middle, 0.5)],
      [0.86, faded(middle, 0.3)],
      [1, faded(middle, 0)],
    ]);
    pen.fill(circle(0, 0, center));
    pen.strokeStyle = faded(light, 0.85);
    for (const [share, width] of [
      [0.93, 1.2],
      [0.88, 2.4],
      [0.7, 1.2],
    ] as const) {
      pen.lineWidth = width;
      pen.stroke(circle(0, 0, center * share));
    }
    around(72, (angle, i) =>
      withSavedPen(pen, () => {
        pen.rotate(angle);
        pen.fillStyle = faded(light, i % 6 ? 0.55 : 1);
        pen.fillRect(center * (i % 6 ? 0.84 : 0.8), -0.8, center * (i % 6 ? 0.04 : 0.08), 1.6);
      }),
    );
    around(12, (angle, i) => {
      const [x, y] = [Math.cos(angle) * center * 0.755, Math.sin(angle) * center * 0.755];
      pen.fillStyle = '#fff3d2';
      pen.fill(i % 3 ? spark(x, y, center * 0.045) : crescent(x, y, center * 0.05));
    });
  });

/** A smaller dial above the large one, turning the other way. */
const dial = (width: number, height: number, { middle, light }: Magic): Recipe =>
  sketch(width, height, pen => {
    pen.translate(width / 2, height / 2);
    const radius = Math.min(width, height) / 2;
    pen.shadowColor = middle;
    pen.shadowBlur = 10;
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, [-radius, -radius, 2 * radius, 2 * radius]);
    pen.stroke(circle(0, 0, radius * 0.88));
    pen.lineWidth = 1.2;
    pen.strokeStyle = light;
    pen.stroke(circle(0, 0, radius * 0.8));
    around(2, angle =>
      withSavedPen(pen, () => {
        pen.rotate(angle / 4 + 0.2);
        pen.stroke(
          polygon([0, 1, 2, 3].map((i): Point => [Math.cos((i * Math.PI) / 2) * radius * 0.8, Math.sin((i * Math.PI) / 2) * radius * 0.8])),
        );
      }),
    );
    around(6, angle => sparkle(pen, Math.cos(angle) * radius * 0.88, Math.sin(angle) * radius * 0.88, radius * 0.08, '#fff3d2'));
  });

const orbit = (width: number, height: number, { light }: Magic): Recipe =>
  sketch(width, height, pen => {
    pen.shadowColor = light;
    pen.shadowBlur = 8;
    pen.lineWidth = 2.5;
    pen.strokeStyle = gradient(pen, [0, 0], [width, height], [faded(light, 0.2), light, faded(light, 0.2), light]);
    pen.stroke(ellipse(width / 2, height / 2, width / 2 - 8, height / 2 - 8));
    sparkle(pen, width * 0.9, height * 0.24, 11, '#fff3d2');
  });

/** A strip across the stage that shows a gain. */
const strip = ({ dark, middle, light }: Magic, sign: (pen: Pen) => void): Recipe =>
  sketch(520, 96, pen => {
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [520, 0],
      [faded(dark, 0), faded(dark, 0.9), faded(middle, 0.75), faded(dark, 0.9), faded(dark, 0)],
    );
    pen.fillRect(0, 14, 520, 68);
    pen.fillStyle = gradient(pen, [0, 0], [520, 0], [faded('#fbe7b8', 0), '#fbe7b8', faded('#fbe7b8', 0)]);
    for (const y of [13, 81]) pen.fillRect(0, y, 520, 1.6);
    glow(pen, [124, 48], 44, light, 0.7);
    sign(pen);
  });

const risingArrow = (size: number, { middle, light }: Magic): Recipe =>
  sketch(size, size * 1.2, pen => {
    pen.shadowColor = middle;
    pen.shadowBlur = 5;
    pen.fillStyle = gradient(pen, [0, 0], [0, size * 1.2], ['#ffffff', light, faded(middle, 0.2)]);
    pen.fill(
      polygon([
        [size * 0.5, 3],
        [size - 4, size * 0.5],
        [size * 0.68, size * 0.5],
        [size * 0.68, size * 1.12],
        [size * 0.32, size * 1.12],
        [size * 0.32, size * 0.5],
        [4, size * 0.5],
      ]),
    );
  });

const arrows = (folder: string, count: number, magic: Magic): Record<string, Recipe> =>
  Object.fromEntries(Array.from({ length: count }, (_, i) => [`${folder}/arrow_${i + 1}.png`, risingArrow(24 + i * 6, magic)]));

function paintHeart(pen: Pen, x: number, y: number, size: number): void {
  shadowed(pen, { color: faded('#7d1f4c', 0.6), blur: size * 0.1, down: 2 }, () => {
    pen.fillStyle = gradient(pen, [x - size / 3, y - size / 2], [x + size / 3, y + size / 2], ['#ffe0ec', '#f5749a', '#c93a72']);
    pen.fill(heart(x, y, size));
  });
  pen.fillStyle = faded('#ffffff', 0.7);
  pen.fill(ellipse(x - size * 0.24, y - size * 0.2, size * 0.1, size * 0.06, -0.6));
}

function paintPetal(pen: Pen, size: number, turn = 0): void {
  withSavedPen(pen, () => {
    pen.rotate(turn);
    pen.fillStyle = gradient(pen, [0, 0], [0, -size], ['#e5769c', '#ffb7cd', '#fff0f5']);
    pen.fill(
      shape(
        `M 0,0 C ${size * 0.6},${-size * 0.3} ${size * 0.5},${-size * 0.95} ${size * 0.1},${-size} L 0,${-size * 0.86} L ${-size * 0.1},${-size} C ${-size * 0.5},${-size * 0.95} ${-size * 0.6},${-size * 0.3} 0,0 Z`,
      ),
    );
  });
}

/** The background of a caption: a soft disc of light with a ribbon of stars. */
const medallion = ({ dark, middle, light }: Magic): Recipe =>
  sketch(620, 330, pen => {
    blurred(pen, 6, () => {
      pen.fillStyle = roundGradient(pen, [310, 160], 300, [faded(middle, 0.85), faded(dark, 0.45), faded(dark, 0)]);
      pen.fill(ellipse(310, 165, 300, 150));
    });
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [190, 40, 240, 240]);
    pen.stroke(circle(310, 160, 122));
    pen.strokeStyle = faded(light, 0.5);
    pen.lineWidth = 1;
    pen.stroke(circle(310, 160, 134));
    pen.fillStyle = faded(light, 0.85);
    pen.fill(crescent(310, 140, 54));
    const path: Point[] = [
      [60, 226],
      [190, 176],
      [330, 222],
      [560, 150],
    ];
    pen.fillStyle = faded('#fff3d2', 0.35);
    pen.fill(ribbon(path, t => 5 * Math.sin(t * Math.PI)));
    for (const [x, y, size] of [
      [96, 208, 12],
      [214, 60, 9],
      [430, 74, 13],
      [520, 176, 10],
      [400, 268, 7],
      [156, 260, 8],
    ] as const)
      sparkle(pen, x, y, size, '#fff3d2');
  });

const light = (color: string): Recipe => sketch(120, 120, pen => glow(pen, [60, 60], 60, color, 0.95));

const mind = 'commonUI/mind_up_grade';
const feel = 'commonUI/feel_up_grade';

export default {
  [`${mind}/bg.png`]: sketch(1560, 313, pen => {
    pen.fillStyle = gradient(
      pen,
      [0, 0],
      [1560, 0],
      [faded('#2a2950', 0), faded('#38357a', 0.95), faded('#4a4596', 0.95), faded('#38357a', 0.9), faded('#2a2950', 0)],
    );
    pen.fillRect(0, 8, 1560, 297);
    pen.fillStyle = gradient(pen, [0, 0], [1560, 0], [faded('#fbe7b8', 0), '#fbe7b8', faded('#fbe7b8', 0)]);
    for (const y of [7, 304]) pen.fillRect(0, y, 1560, 2);
    glow(pen, [546, 150], 260, '#a48cff', 0.5);
    for (const [x, y, size] of [
      [300, 60, 8],
      [700, 40, 6],
      [1240, 70, 10],
      [1340, 230, 6],
      [220, 220, 6],
    ] as const)
      sparkle(pen, x, y, size, '#fff3d2');
  }),
  [`${mind}/dizuo.png`]: base(400, moonlight),
  [`${mind}/jinsheng.png`]: dial(290, 290, moonlight),
  [`${mind}/yuanquan.png`]: orbit(308, 174, moonlight),
  [`${mind}/img_mental_level.png`]: wordArt(380, 110, '等级提升', 66, { look: 'reward' }),
  [`${mind}/font_num.png`]: digits('1234567890', { width: 78, height: 116, look: 'reward' }),
  [`${mind}/img_1.png`]: sketch(34, 44, pen => sparkle(pen, 17, 22, 13, '#fff3d2')),
  [`${mind}/fengexian.png`]: sketch(417, 1, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [417, 0], ['#e6c88f', faded('#e6c88f', 0)]);
    pen.fillRect(0, 0, 417, 1);
  }),
  [`${mind}/level_bg.png`]: sketch(22, 22, pen => {
    pen.fillStyle = '#fbe7b8';
    pen.fill(polygon('2,4 20,11 2,18 7,11'));
  }),
  [`${mind}/img_add_mental.png`]: strip(moonlight, pen => sparkle(pen, 124, 48, 24, '#fff3d2')),
  ...arrows(mind, 4, moonlight),

  [`${feel}/add_feel.png`]: strip(affection, pen => paintHeart(pen, 124, 50, 44)),
  [`${feel}/dizuo.png`]: base(400, affection),
  [`${feel}/biaopan.png`]: dial(270, 279, affection),
  [`${feel}/yuanquan.png`]: orbit(308, 174, affection),
  [`${feel}/feel.png`]: sketch(320, 230, pen => {
    glow(pen, [160, 88], 110, '#ff9dbb', 0.8);
    paintHeart(pen, 160, 92, 150);
    paintWordArt(pen, '好感提升', 160, 178, 58, { look: 'rose' });
  }),
  [`${feel}/name_bg.png`]: sketch(420, 64, pen => {
    const body = shape('M 6,32 L 34,6 L 386,6 L 414,32 L 386,58 L 34,58 Z');
    const stops = [mix('#f283ae', '#32314a', 0.25), mix('#9a3f8e', '#32314a', 0.35), '#4b2b58'];
    paintPlate(pen, body, [0, 0, 420, 64], gradient(pen, [0, 6], [0, 58], stops));
  }),
  ...arrows(feel, 3, affection),

  'commonUI/surprise_moment/img_time.png': medallion(affection),
  'commonUI/surprise_moment/img_font.png': wordArt(440, 130, '惊喜时刻', 84, { look: 'rose' }),
  'commonUI/surprise_moment/img_flower.png': sketch(120, 120, pen => {
    pen.translate(60, 60);
    for (let i = 0; i < 5; i++) paintPetal(pen, 52, (i * Math.PI * 2) / 5);
    pen.fillStyle = roundGradient(pen, [0, 0], 12, ['#fff6d0', '#f4b860']);
    pen.fill(circle(0, 0, 10));
  }),
  'commonUI/surprise_moment/img_flower_ex.png': sketch(40, 44, pen => {
    pen.translate(20, 42);
    paintPetal(pen, 38);
  }),
  'commonUI/surprise_moment/img_grow.png': light('#ffc4d4'),
  'commonUI/chat_time/img_time.png': medallion(moonlight),
  'commonUI/chat_time/img_font.png': wordArt(440, 130, '闲聊时刻', 84),
  'commonUI/chat_time/img_grow.png': light('#cbc0fb'),
} satisfies Recipes;
