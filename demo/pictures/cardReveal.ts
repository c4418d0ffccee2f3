/** Effects round a card that the player receives. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { circle, polygon, roundRect, spark } from '../draw/curves';
import { glow, gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { wordArt } from './recipes/letters';
import { bitten } from './recipes/panels';
import { gold, sketch } from './recipes/sketch';

const folder = 'continuousLogin';

function ring(pen: Pen): void {
  glow(pen, [300, 300], 298, '#b98cff', 0.7);
  glow(pen, [300, 300], 190, '#ffe2b0', 0.7);
  pen.strokeStyle = gold(pen, [60, 60, 480, 480]);
  for (const [radius, width] of [
    [236, 4],
    [222, 1.4],
    [268, 1.4],
  ] as const) {
    pen.lineWidth = width;
    pen.stroke(circle(300, 300, radius));
  }
  // Twelve sparks, 30 degrees apart, at radius 252, halfway between the rings of 236 and 268.
  // Numbers 0, 3, 6 and 9 get the large size of 13, the others 7. The pen is saved for each one,
  // otherwise the shifts and turns would pile up.
  for (let i = 0; i < 12; i++)
    withSavedPen(pen, () => {
      pen.translate(300, 300);
      pen.rotate((i * Math.PI) / 6);
      pen.fillStyle = '#fff3d2';
      pen.fill(spark(0, -252, i % 3 ? 7 : 13));
    });
}

/** Draws a golden rim with a thin inner line, for a card of any quality. */
function rim(pen: Pen): void {
  // A line of 9 centred 4 pixels from the edge covers the picture's border up to 8.5. The brown
  // line below runs at exactly 8.5 and so marks the inner edge of the gold.
  pen.lineWidth = 9;
  pen.strokeStyle = gold(pen, [0, 0, 244, 434]);
  pen.stroke(roundRect(4, 4, 236, 426, 14));
  pen.lineWidth = 1.4;
  pen.strokeStyle = '#7a4f24';
  pen.stroke(roundRect(8.5, 8.5, 227, 417, 10));
  pen.strokeStyle = faded('#fff3d2', 0.9);
  // Still uses the line width of 1.4 set for the brown line.
  pen.stroke(bitten([14, 14, 216, 406], 12));
}

/** A splinter of moonlight. */
const splinter = (corners: string): Recipe =>
  sketch(56, 56, pen => {
    pen.shadowColor = '#cbb6ff';
    // The corners of the three splinters lie between 8 and 48 on a canvas of 56, which leaves at
    // least 8 pixels on every side for this blur.
    pen.shadowBlur = 8;
    pen.fillStyle = gradient(pen, [8, 4], [48, 52], [faded('#ffffff', 0.95), faded('#b9a6ff', 0.85), faded('#ffd9a8', 0.9)]);
    pen.fill(polygon(corners));
  });

/**
 * The rim has the size of the closed card, 244 by 434, so it can be laid over a card picture of
 * that size without scaling.
 */
export default {
  [`${folder}/img_quan.png`]: sketch(600, 600, ring),
  [`${folder}/star.png`]: sketch(120, 120, pen => {
    glow(pen, [60, 60], 58, '#ffe2b0', 0.8);
    pen.fillStyle = '#fffaf0';
    pen.fill(spark(60, 60, 46));
  }),
  [`${folder}/suipian_1.png`]: splinter('28,8 44,26 24,48 12,28'),
  [`${folder}/suipian_2.png`]: splinter('14,12 46,18 32,46'),
  [`${folder}/suipian_3.png`]: splinter('10,26 30,10 48,30 30,44'),
  [`${folder}/card_rim.png`]: sketch(244, 434, rim),
  [`${folder}/img_get.png`]: wordArt(380, 110, '恭喜获得', 64, { look: 'reward' }),
} satisfies Recipes;
