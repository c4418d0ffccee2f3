/** Things that people keep, carry or eat. */
import { clipped, picture, shadowed, turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, crescent, ellipse, inkLine, moved, polygon, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { outOfFocus } from '../../../draw/layers';
import { glow, gradient, roundGradient } from '../../../draw/light';
import { seededRandom } from '../../../draw/random';
import { mirrorDancers } from '../../../moments/mirrorDancers';
import { key } from '../../../things/clues';
import { phone } from '../../../things/devices';
import { coveredRadio, radio } from '../../../things/radio';
import { thing, uprightThing } from '../../../things/studio';
import { shard, shardShapes } from '../../prologue/hubFloor';
import { write } from '../../recipes/letters';
import { scene } from '../scenes';
import { brass, centred, objectShadow } from '../sheets';
import { throughLens } from '../stillLife';
import type { Keepsakes } from './index';

/**
 * The pear of glass is half a circle of radius 106 around (0, -50) that narrows to the neck at y
 * 84. The cap begins at 82 and is painted after the glass, so it hides the open lower edge. Both
 * lighthouse_bulb and new_bulb use this shape, and a change here changes both.
 */
function bulb(pen: Pen): void {
  pen.fillStyle = roundGradient(pen, [-30, -76], 170, [faded('#ffffff', 0.95), faded('#fff0c8', 0.75), faded('#f0c080', 0.6)]);
  pen.fill(shape('M -46,84 C -46,40 -106,20 -106,-50 A 106,106 0 0 1 106,-50 C 106,20 46,40 46,84 Z'));
  inkLine(pen, '-26,70 -30,-6 -14,-40 0,-12 14,-40 30,-6 26,70', 4, '#c9703c', { start: 1, end: 1 });
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 16, down: 8 }, () => {
    pen.fillStyle = gradient(pen, [-60, 0], [60, 0], brass);
    pen.fill(shape('M -54,82 L 54,82 L 50,160 Q 46,186 0,188 Q -46,186 -50,160 Z'));
  });
  pen.fillStyle = faded('#6a4626', 0.5);
  // Three dark bands go over the brass. They are filled outside the shadowed call, so they read as
  // grooves and not as separate rings. The space above the first band, from 82 to 132, must stay
  // free for the writing of lighthouse_bulb.
  for (const y of [132, 148, 164]) pen.fillRect(-51, y, 102, 4);
}

/** Draws a piece of the ship's mirror. */
function mirrorShard(pen: Pen, dancers?: Parameters<typeof mirrorDancers>[0]): void {
  // All later numbers are in units of the small shard, so 10 here becomes 25 in the picture.
  // Nothing in this function undoes the scale: a caller that goes on drawing with the same pen
  // draws 2.5 times as large.
  pen.scale(2.5, 2.5);
  shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 10, down: 5 }, () =>
    shard(
      pen,
      moved(shardShapes[0], (x, y) => [x, y * 1.7]),
      true,
    ),
  );
  // Light and people who dance, no taller than a sweet in its paper.
  const inside = moved(shardShapes[0], (x, y) => [x * 0.95, y * 1.7 * 0.93]);
  // The clip is the same outline as the glass, but only 0.95 as wide and 0.93 as high. The strip
  // between the two outlines stays uncovered and shows as the rim of the shard.
  clipped(pen, polygon(inside), () => {
    // The dark ground reaches from -50 to 50, but the picture of the dancers only from -33 to 46.
    // Without the ground, the glass beneath would show in the strips above and below the picture.
    pen.fillStyle = '#33192f';
    pen.fillRect(-70, -50, 140, 100);
    pen.drawImage(mirrorDancers(dancers), -84, -33, 172, 79);
    // Screen blending can only lighten, so the warm glow does not dull the dancers. The mode goes
    // back to source-over before the streaks are painted.
    pen.globalCompositeOperation = 'screen';
    glow(pen, [0, -8], 70, '#ffc878', 0.55);
    pen.globalCompositeOperation = 'source-over';
    // Each streak is a slanted band whose foot lies 34 to the left of its top. The first one runs
    // from -38 to -29 at the top and from -72 to -63 at the bottom, where the clip cuts off what
    // leaves the glass.
    for (const [x, wide] of [
      [-38, 9],
      [26, 5],
    ] as const) {
      pen.fillStyle = faded('#ffffff', 0.2);
      pen.fill(polygon(`${x},-50 ${x + wide},-50 ${x + wide - 34},50 ${x - 34},50`));
    }
  });
}

/** Draws a phone that somebody holds upright. */
function phoneScreen(pen: Pen, colors: string[], draw: () => void): void {
  // The callback runs inside the turned pen, so text and pictures tilt together with the case, and
  // (0, 0) is the middle of the screen. The screen goes from -93 to 93 and from -187 to 187, which
  // leaves 9 of the case on each side. Nothing clips the callback, so it must keep within these
  // numbers itself.
  turnedAt(pen, [0, 0], 9, () => {
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-100, -190], [100, 190], ['#8d88c0', '#33315e', '#191734']);
      pen.fill(roundRect(-102, -196, 204, 392, 28));
    });
    pen.fillStyle = gradient(pen, [0, -186], [0, 186], colors);
    pen.fill(roundRect(-93, -187, 186, 374, 21));
    draw();
  });
}

/** Draws the phone after the cat's stream has ended. Fewer and fewer people look at the dark picture. */
function streamOver(pen: Pen, watching: string): void {
  phoneScreen(pen, ['#2a2858', '#1d1b40', '#14122e'], () => {
    // The dark picture fills the whole width of the screen, from y -120 to 30. Its middle is -45,
    // which is where the message is written. The count and its label stand below it, on the
    // coloured ground.
    pen.fillStyle = '#0c0b20';
    pen.fillRect(-93, -120, 186, 150);
    write(pen, '主播已离开', 0, -45, { size: 31, font: fonts.serifBold, color: '#ffffff' });
    write(pen, watching, 0, 84, { size: 34, font: fonts.serifBold, color: '#ffd98a' });
    write(pen, '人在看', 0, 124, { size: 23, color: '#b8b2e0' });
  });
}

function lunchBox(pen: Pen): void {
  shadowed(pen, { ...objectShadow, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-160, 0], [160, 0], ['#b8c0d8', '#f2f4fb', '#a4acc8', '#7c84a6']);
    pen.fill(roundRect(-150, -30, 300, 120, 30));
    // The lid is 10 wider than the box on each side and is painted second. It ends at -72 + 62 =
    // -10, so it covers the upper 20 of the box, and the ink line at -10 marks the joint.
    pen.fillStyle = gradient(pen, [-160, 0], [160, 0], ['#d0d6e8', '#ffffff', '#bcc4dc', '#949cbc']);
    pen.fill(roundRect(-160, -72, 320, 62, 20));
  });
  inkLine(pen, '-154,-10 0,-8 154,-10', 3, faded('#4a4e72', 0.7), { start: 1, end: 1 });
  // The clasps are 22 wide, so -96 to -74 mirrors 74 to 96. They reach from -32 to 24 and must
  // come after lid and line, because they bridge the joint.
  for (const x of [-96, 74]) {
    pen.fillStyle = gradient(pen, [x, -30], [x + 22, 26], ['#f2f4fb', '#8088aa']);
    pen.fill(roundRect(x, -32, 22, 56, 6));
  }
}

/** Draws the little key with the number seven. */
export function keyWithNumber(pen: Pen): void {
  // Key and plate are turned by the same -32 in two separate calls. If one angle changes, the
  // other has to follow, or the plate no longer lies along the bow.
  turnedAt(pen, [0, -14], -32, () => centred(pen, thing([key()], { width: 400, height: 220, foot: [200, 110], down: 60, shadow: false })));
  // A plate with a number, in the bow of the key.
  turnedAt(pen, [-100, 44], -32, () => {
    pen.fillStyle = gradient(pen, [-36, -30], [36, 30], brass);
    pen.fill(ellipse(0, 0, 46, 33));
    pen.lineWidth = 2.4;
    pen.strokeStyle = '#5a3a24';
    pen.stroke(ellipse(0, 0, 46, 33));
  });
  // The number is written after the turned block has ended, so it stands upright although the
  // plate is tilted.
  write(pen, '七', -100, 45, { size: 44, font: fonts.serifBold, color: '#5a3a24' });
}

/**
 * Every entry is a function, so nothing is painted until somebody calls it with a pen. The
 * satisfies at the end lets the compiler check the entries against Keepsakes and still keeps their
 * own exact types.
 */
export default {
  /** An old radio below an embroidered cloth. Its cord has burnt through. */
  radio: pen => {
    // The two bare strands start at (122, 146), beside the end of the cord at (120, 146). The cord
    // is painted after them and covers their roots, and the radio comes last so that it lies over
    // the cord.
    for (const strand of ['122,146 106,140', '122,146 104,150']) inkLine(pen, strand, 4, '#e0a070', { start: 1, end: 0.5 });
    inkLine(pen, '140,92 176,112 166,140 120,146', 9, '#2a2440', { start: 1, end: 1 });
    coveredRadio(pen);
  },
  /** The radio at the agency. It is switched on. */
  radio_on: pen => {
    inkLine(pen, '140,92 184,110 190,160 206,190', 9, '#2a2440', { start: 1, end: 1 });
    inkLine(pen, '96,-88 128,-150 156,-196', 6, '#c9c8e6', { start: 1, end: 0.5 });
    radio(pen);
    // The glow must follow the radio, or the case would be painted over the light.
    glow(pen, [87, -3], 90, '#ffb45c', 0.7);
  },
  coin: pen => {
    shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 20, down: 10 }, () => {
      pen.fillStyle = gradient(pen, [-110, -110], [110, 110], brass);
      pen.fill(circle(0, 0, 116));
    });
    // The face has a radius of 100 on a disc of 116, which leaves a rim of 16. The gradient starts
    // at (-40, -40), and the farthest point of the face is about 157 away from there. That is
    // within its radius of 170, so the last colour is not quite reached.
    pen.fillStyle = roundGradient(pen, [-40, -40], 170, ['#f3d398', '#c99a58', '#8a6038']);
    pen.fill(circle(0, 0, 100));
    // Letters that were scratched in with a knife.
    for (const [dx, color] of [
      [1.6, faded('#fff3d2', 0.8)],
      [0, '#5c3c28'],
    ] as const) {
      // The bright copy is painted first, 1.6 to the right and down, and the dark one over it.
      // Only a thin bright edge stays visible at the lower right, which makes the lines look cut
      // into the metal.
      pen.fillStyle = color;
      pen.fill(ellipse(-22 + dx, 38 + dx, 21, 15, -0.4));
      inkLine(pen, `${-4 + dx},${34 + dx} ${2 + dx},-10 ${-2 + dx},-56`, 8, color, { start: 1, end: 0.6 });
      inkLine(pen, `${-2 + dx},-56 ${24 + dx},-42 ${38 + dx},-14`, 9, color, { start: 1 });
    }
  },
  key_7: keyWithNumber,
  phone: pen => {
    // The portrait is painted with a pen of its own, on a square that counts from 0 to 220 and not
    // from the middle as the other drawings here do.
    const home = picture(220, 220, own => {
      own.fillStyle = gradient(own, [0, 0], [60, 220], ['#45427c', '#8a72bd', '#e5a8b4']);
      own.fillRect(0, 0, 220, 220);
      own.fillStyle = '#fff0c8';
      own.fill(crescent(116, 110, 60));
    });
    const image = uprightThing([phone({ portrait: home, name: '家里' })], { width: 400, height: 740, foot: [200, 720] });
    // The scale is 0.54: 400 wide becomes 216, and 740 high becomes 399.6, rounded to 400. The
    // tilt of 9 is the one in phoneScreen, so this phone and the missed call lean alike.
    turnedAt(pen, [0, 0], 9, () => pen.drawImage(image, -108, -200, 216, 400));
  },
  /** The same phone after the call: nobody has answered it. */
  phone_missed: pen =>
    phoneScreen(pen, ['#3a3773', '#7a66b0', '#c98fb0', '#f0b4a8'], () => {
      write(pen, '16:02', 0, -116, { size: 50, font: fonts.serifBold, color: '#ffffff' });
      pen.fillStyle = gradient(pen, [-80, -60], [80, 20], ['#ffffff', '#f4efff', '#dcd0f8']);
      // The card keeps 10 free on both sides of the screen. Its left texts start at -68 and the
      // time ends at 70, so a longer name would run towards the time.
      pen.fill(roundRect(-83, -62, 166, 92, 16));
      write(pen, '未接来电', -68, -38, { size: 20, color: '#de6488', align: 'left' });
      write(pen, '家里', -68, 0, { size: 32, font: fonts.serifBold, color: '#34334c', align: 'left' });
      write(pen, '23:07', 70, 2, { size: 21, color: '#6a6698', align: 'right' });
    }),
  stream_over: pen => streamOver(pen, '1,100,000'),
  stream_over_fewer: pen => streamOver(pen, '400,000'),
  stream_over_few: pen => streamOver(pen, '7,000'),
  stream_over_last: pen => streamOver(pen, '1'),
  // The arrow function passes on the pen alone. If mirrorShard stood here directly, a second
  // argument from a caller would be taken for the dancers.
  mirror_shard: pen => mirrorShard(pen),
  /** The same piece of the mirror when somebody in it has got back his coat. */
  mirror_shard_coat: pen => mirrorShard(pen, { coat: true }),
  /** The accordion player has left the ballroom. */
  mirror_shard_silent: pen => mirrorShard(pen, { coat: true, accordion: false }),
  /** 秦朔's handcuffs hang on the left side of his belt. */
  handcuffs: pen =>
    throughLens(pen, () => {
      pen.fillStyle = gradient(pen, [-200, 0], [200, 0], ['#3c3f66', '#585c8c', '#2c2e54']);
      pen.fillRect(-200, -200, 400, 400);
      // The folds start at -60, above the lower edge of the belt at -50. The belt is painted later
      // and covers their upper ends.
      for (const x of [-120, 96]) inkLine(pen, `${x},-60 ${x + 10},60 ${x - 4},200`, 5, faded('#1d1836', 0.5), { start: 1, end: 1 });
      shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 10, down: 6 }, () => {
        pen.fillStyle = gradient(pen, [0, -112], [0, -48], ['#a06a4c', '#7a4a38', '#4e2c28']);
        pen.fillRect(-200, -112, 400, 62);
      });
      for (const y of [-102, -60]) inkLine(pen, `-200,${y} 200,${y}`, 2.4, faded('#f0c898', 0.6), { start: 1, end: 1 });
      inkLine(pen, '0,-120 0,-36', 26, '#3a2028', { start: 1, end: 1 });
      shadowed(pen, objectShadow, () => {
        // Each cuff is finished before the next one starts, so the right one lies over the left.
        // The same ellipse is stroked three times, from wide to narrow: 20 under 14 leaves a dark
        // edge of 3 on both sides, and the 5 on top is the shine.
        for (const [x, y] of [
          [-52, 54],
          [54, 72],
        ] as const)
          for (const [wide, color] of [
            [20, '#50567c'],
            [14, '#d8def2'],
            [5, '#ffffff'],
          ] as const) {
            pen.lineWidth = wide;
            pen.strokeStyle = color;
            pen.stroke(ellipse(x, y, 44, 52, x > 0 ? -0.2 : 0.2));
          }
      });
      for (const [x, y, tilt] of [
        [-30, -8, 0.8],
        [-10, -24, 0.2],
        [12, -22, -0.3],
        [32, 2, -0.9],
      ] as const) {
        pen.lineWidth = 7;
        pen.strokeStyle = '#50567c';
        pen.stroke(ellipse(x, y, 15, 9, tilt));
        pen.lineWidth = 3.4;
        pen.strokeStyle = '#e4e8f8';
        pen.stroke(ellipse(x, y, 15, 9, tilt));
      }
    }),
  soy_sauce: pen => {
    const bottle = shape(
      'M -22,-150 L 22,-150 L 22,-96 C 22,-58 62,-52 62,-8 L 62,150 Q 62,168 44,168 L -44,168 Q -62,168 -62,150 L -62,-8 C -62,-52 -22,-58 -22,-96 Z',
    );
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-62, 0], [62, 0], ['#7c4636', '#40201f', '#2c141a', '#643428']);
      pen.fill(bottle);
      pen.fillStyle = gradient(pen, [-28, 0], [28, 0], ['#f08494', '#cf4660', '#9c2c48']);
      pen.fill(roundRect(-28, -180, 56, 38, 8));
    });
    // The sides of the bottle are straight from -8 to 150, so a plain rectangle from 14 to 114
    // fits the glass exactly. Higher up it would stick out at the shoulders.
    pen.fillStyle = gradient(pen, [-62, 0], [62, 0], ['#fffaf0', '#f3e6d8', '#d9c4c0']);
    pen.fillRect(-62, 14, 124, 100);
    write(pen, '酱油', 0, 66, { size: 46, font: fonts.serifBold, color: '#9c2c48' });
    inkLine(pen, '-15,-134 -15,-92 -44,-40 -49,6', 6, faded('#ffffff', 0.5));
  },
  /** An elephant from behind, with the number plate of a car. */
  elephant: pen =>
    throughLens(pen, () => {
      // The scene is blurred first, and then a square of 360 is cut out of it and stretched to
      // 400. The exclamation mark only quiets the compiler: if no scene had this name, the call
      // would throw.
      pen.drawImage(outOfFocus(scene('street_night_clear')!(), 3), 420, 300, 360, 360, -200, -200, 400, 400);
      pen.fillStyle = faded('#14132c', 0.45);
      pen.fill(ellipse(0, 152, 130, 14));
      // Street and ground shadow are painted before the scale and keep their size. The toenails at
      // 178 end up at about 146, just above the middle of the shadow at 152.
      pen.scale(0.82, 0.82);
      const hide = ['#b9b6d6', '#8f8bb4', '#5f5b88'] as const;
      const part = (form: ReturnType<typeof shape>): void => {
        // The gradient has fixed ends and does not follow the form, so ears, head and body share
        // one light. Each part gets its outline at once, and a later part covers the lines of the
        // earlier ones: ears, then head, then body.
        pen.fillStyle = gradient(pen, [-130, -170], [130, 180], hide);
        pen.fill(form);
        pen.lineWidth = 4;
        pen.strokeStyle = '#3c3863';
        pen.stroke(form);
      };
      shadowed(pen, objectShadow, () => {
        for (const side of [-1, 1]) part(ellipse(side * 126, -84, 58, 84, side * -0.24));
        part(ellipse(0, -136, 84, 50));
        part(
          shape(
            'M -126,30 C -146,-96 -84,-150 0,-150 C 84,-150 146,-96 126,30 L 118,180 Q 80,192 42,180 L 36,92 Q 0,72 -36,92 L -42,180 Q -80,192 -118,180 Z',
          ),
        );
      });
      for (const fold of ['-104,-30 -92,40 -60,84', '104,-30 92,40 60,84', '-100,130 -80,138 -56,132', '100,130 80,138 56,132'])
        inkLine(pen, fold, 5, faded('#3c3863', 0.6));
      pen.fillStyle = '#f4eee6';
      for (const x of [-102, -80, -58, 58, 80, 102]) pen.fill(ellipse(x, 178, 9, 7));
      inkLine(pen, '0,-112 34,-84 66,-30 62,36', 15, '#3c3863', { start: 1, end: 0.5 });
      inkLine(pen, '0,-112 34,-84 66,-30 62,36', 9, hide[1], { start: 1, end: 0.5 });
      inkLine(pen, '62,28 70,54 60,78', 16, '#3c3863', { start: 0.6, end: 0.2 });
      turnedAt(pen, [-22, -6], -5, () => {
        pen.fillStyle = '#3f64b0';
        pen.fill(roundRect(-66, -25, 132, 50, 7));
        pen.lineWidth = 3;
        pen.strokeStyle = '#f4f8ff';
        pen.stroke(roundRect(-61, -20, 122, 40, 4));
        write(pen, '月丘·108', 0, 0, { size: 24, font: fonts.serifBold, color: '#ffffff' });
      });
    }),
  egg: pen => {
    shadowed(pen, { ...objectShadow, down: 10 }, () => {
      pen.fillStyle = roundGradient(pen, [-34, -44], 210, ['#fffaf2', '#f6dcc4', '#d8a88c', '#a87468']);
      // The same outline is written out again in egg_salted. Change both together, or the egg
      // changes its shape when it is peeled.
      pen.fill(shape('M 0,-124 C 62,-124 96,-34 96,22 A 96,92 0 0 1 -96,22 C -96,-34 -62,-124 0,-124 Z'));
    });
  },
  /** A peeled egg under a thick layer of salt. */
  egg_salted: pen => {
    const egg = shape('M 0,-124 C 62,-124 96,-34 96,22 A 96,92 0 0 1 -96,22 C -96,-34 -62,-124 0,-124 Z');
    shadowed(pen, { ...objectShadow, down: 10 }, () => {
      pen.fillStyle = roundGradient(pen, [-34, -44], 210, ['#ffffff', '#fbf8ff', '#d8d2ea', '#a8a0c4']);
      pen.fill(egg);
    });
    // Only the zigzag at the top is meant to be seen. The other sides lie outside the egg, at 100
    // and 130 against 96 and 114, and the clip gives them the curve of the egg.
    const shell = shape('M -100,30 L -70,10 L -52,36 L -22,14 L 4,40 L 34,16 L 58,38 L 100,18 L 100,130 L -100,130 Z');
    clipped(pen, egg, () => {
      pen.fillStyle = roundGradient(pen, [-40, 30], 170, ['#fff0e0', '#eec4a4', '#b07c70']);
      pen.fill(shell);
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#8a5a58', 0.7);
      pen.stroke(shell);
    });
    const salt = shape(
      'M -76,-34 C -70,-100 -40,-142 0,-144 C 40,-142 70,-100 76,-34 C 56,-52 44,-30 24,-48 C 6,-62 -8,-34 -28,-50 C -46,-62 -58,-40 -76,-34 Z',
    );
    shadowed(pen, { color: faded('#5a5488', 0.5), blur: 6, down: 4 }, () => {
      pen.fillStyle = roundGradient(pen, [-20, -110], 120, ['#ffffff', '#f2f4ff', '#ccd2f0']);
      pen.fill(salt);
    });
    // The fixed seed gives the same grains at every drawing. Each grain takes three numbers, for
    // x, y and size, so one more call in the loop would move all the grains after it.
    const random = seededRandom(9);
    clipped(pen, salt, () => {
      for (let i = 0; i < 900; i++) {
        pen.fillStyle = ['#ffffff', '#dfe4fa', '#aab4e0'][i % 3]!;
        pen.fill(circle((random() - 0.5) * 160, -146 + random() * 116, 1.2 + random() * 1.8));
      }
    });
  },
  scallion: pen =>
    turnedAt(pen, [0, 0], 38, () => {
      shadowed(pen, objectShadow, () => {
        for (const [line, wide, color] of [
          ['0,10 -8,-70 -52,-196', 30, '#4f9450'],
          ['0,10 6,-80 2,-208', 30, '#6fb060'],
          ['0,10 14,-60 58,-180', 28, '#3f8048'],
        ] as const) {
          inkLine(pen, line, wide + 5, '#24503a', { start: 1, end: 0.1 });
          inkLine(pen, line, wide, color, { start: 1, end: 0.1 });
        }
      });
      // The roots start at 166, inside the stem that is painted next and ends at 176. They spread
      // downwards: the last one goes from x 8 over 16 to 28.8.
      for (const x of [-16, -8, 0, 8, 16]) inkLine(pen, `${x / 2},166 ${x},186 ${x * 1.8},204`, 3, '#d8c8a0', { start: 1 });
      pen.fillStyle = gradient(pen, [-22, 0], [22, 0], ['#ffffff', '#f4fbe4', '#c0d4a4']);
      pen.fill(shape('M -17,-20 L 17,-20 C 18,60 18,110 24,146 Q 22,176 0,176 Q -22,176 -24,146 C -18,110 -18,60 -17,-20 Z'));
      // The green fades to nothing between -30 and 50, so the leaves pass into the white stem
      // without an edge.
      pen.fillStyle = gradient(pen, [0, -30], [0, 50], ['#5fa458', faded('#a8d080', 0)]);
      pen.fill(shape('M -17,-30 L 17,-30 L 18,50 L -18,50 Z'));
    }),
  /** A stick of dough, fried in oil. It has been looked at for so long that it has become soft. */
  fried_dough: pen =>
    turnedAt(pen, [0, 0], 24, () => {
      pen.lineCap = 'round';
      const stick = (side: number) => shape(`M ${side * 25},-142 Q ${side * 44},-80 ${side * 28},-10 Q ${side * 18},70 ${side * 26},142`);
      shadowed(pen, objectShadow, () => {
        // The widths are the outer loop here, unlike in the handcuffs. Both strands get their dark
        // edge before either gets a lighter colour, so they grow together into one stick. With the
        // loops exchanged, the edge of the second strand would cut across the first.
        for (const [wide, color] of [
          [74, '#9c5a28'],
          [67, '#e2973f'],
          [44, '#f0b35c'],
          [18, '#ffd48c'],
        ] as const)
          for (const side of [-1, 1]) {
            pen.lineWidth = wide;
            pen.strokeStyle = color;
            pen.stroke(stick(side));
          }
      });
      inkLine(pen, '0,-170 3,-60 -3,50 0,172', 7, '#8a4a20', { start: 0.5, end: 0.5 });
      const random = seededRandom(4);
      for (let i = 0; i < 40; i++) {
        pen.fillStyle = faded(i % 2 ? '#a85c24' : '#fff0c0', 0.55);
        pen.fill(ellipse((random() - 0.5) * 110, (random() - 0.5) * 310, 3 + random() * 5, 2 + random() * 4, random() * 3));
      }
    }),
  lunch_box: lunchBox,
  lighthouse_bulb: pen => {
    bulb(pen);
    write(pen, '月丘灯塔·一号', 0, 108, { size: 15, font: fonts.serifBold, color: '#5a3a24' });
  },
  new_bulb: bulb,
} satisfies Keepsakes;
