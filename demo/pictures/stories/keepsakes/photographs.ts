/** Photographs, from the front and from behind. */
import { clipped, picture, shadowed, turnedAt, withSavedPen, type Pen, type Picture } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { circle, ellipse, inkLine, roundRect, shape } from '../../../draw/curves';
import { fonts } from '../../../draw/fonts';
import { gradient, roundGradient } from '../../../draw/light';
import { stand } from '../../../figures/lit';
import { heroes, type Person } from '../../../figures/people';
import { hairs } from '../../../figures/tones';
import { townspeople } from '../../../figures/townspeople';
import { boothPhoto, shots, sit } from '../../../moments/photoStrip';
import { backOfFrame } from '../../bedrooms';
import { write } from '../../recipes/letters';
import { lightOf, scene } from '../scenes';
import { brass, objectShadow, paper, redInk, stamped } from '../sheets';
import type { Keepsakes } from './index';

/**
 * Draws photographs, what is printed on them and what lies around them. Most images are first
 * painted on a picture of their own, with its origin in the top left corner, and are then laid on
 * a frame or a sheet that is centred on the pen's origin. People are placed by stand or sit, and
 * the extra drawing passed as more is made in the units of the figure. The outermost turn tilts a
 * sheet together with all that lies on it. Clips keep glare, glass and prints inside their
 * borders.
 */
const { laofeng, jianning, xiaosu, schoolgirl } = townspeople;
/**
 * One name serves for the room behind the wedding and for the light on the people, so the two
 * agree. The photographer in the bottle is lit from the same room.
 */
const ward = 'ward_day_clear';

/**
 * The fields after the spread replace those of the copy, and the schoolgirl herself stays as she
 * is.
 */
const bride: Person = { ...schoolgirl, hair: hairs.cocoa, hairstyle: 'lowBun', outfits: ['weddingDress'], size: 1 };

/** Draws the stand of a drip: a bottle on a pole, with a bow of red silk. */
function drip(pen: Pen, x: number, top: number): void {
  // The pole runs down to 400, past the lower edge of the wedding picture at 300, so its foot is
  // never seen there.
  inkLine(pen, `${x},${top} ${x},400`, 5, '#b4bcd6', { start: 1, end: 1 });
  inkLine(pen, `${x - 22},${top + 8} ${x},${top} ${x + 22},${top + 8}`, 4, '#b4bcd6', { start: 1, end: 1 });
  inkLine(pen, `${x - 18},${top + 68} ${x - 16},${top + 110} ${x - 30},${top + 190}`, 2, '#e8f0ff', { start: 1, end: 1 });
  pen.fillStyle = gradient(pen, [x - 34, 0], [x - 2, 0], ['#f4faff', '#b8d4f0', '#e4f2ff']);
  // The bottle hangs left of the pole, from x - 32 to x - 4. It ends at top + 66, and the hose
  // starts 2 below it.
  pen.fill(roundRect(x - 32, top + 10, 28, 56, 9));
  pen.lineWidth = 1.6;
  pen.strokeStyle = '#6f8fc0';
  pen.stroke(roundRect(x - 32, top + 10, 28, 56, 9));
  // The loose ends of the ribbon come first, so that the bow covers the place where they start.
  for (const end of [
    `${x + 2},${top + 30} ${x - 12},${top + 66} ${x - 8},${top + 98}`,
    `${x + 6},${top + 30} ${x + 22},${top + 62} ${x + 18},${top + 102}`,
  ])
    inkLine(pen, end, 9, '#b8203c', { start: 0.6, end: 1 });
  // The rings go from the outside in: nine petals at a distance of 19, seven at 10, and one in the
  // middle. Each ring covers the inner part of the one before.
  for (const [petals, away, size] of [
    [9, 19, 12],
    [7, 10, 10],
    [1, 0, 8],
  ] as const)
    for (let i = 0; i < petals; i++) {
      // The petals share a full turn, so nine of them stand 40 degrees apart. The single petal has
      // a distance of 0, and its angle doesn't matter.
      const angle = (i / petals) * 2 * Math.PI;
      const [left, high] = [x + 4 + Math.cos(angle) * away, top + 24 + Math.sin(angle) * away];
      // The light spot is moved 3 left and 4 up from the middle of the petal, which makes it look
      // round.
      pen.fillStyle = roundGradient(pen, [left - 3, high - 4], size * 1.3, ['#ff8a94', '#e0344e', '#9c1c38']);
      pen.fill(circle(left, high, size));
    }
}

/** The bride holds her father's arm. He wears a tie over his striped pyjamas. */
const wedding = (): Picture =>
  picture(
    340,
    300,
    pen => {
      // The room is drawn larger than the picture and starts outside it. Of its width of 780 the
      // part from 190 to 530 is seen. A scene name that isn't found would fail here, because the
      // result is called at once.
      pen.drawImage(scene(ward)!(), -190, -20, 780, 360);
      const here = { light: lightOf(ward, 700), halo: 8, scale: 0.46 } as const;
      // The drip is drawn before the people, so they stand in front of it. The father comes next
      // and the bride last, so she overlaps him.
      drip(pen, 306, 40);
      stand(pen, laofeng, {
        ...{ ...here, at: [206, -8], outfit: 'patient', mood: 'smile' },
        // The tie is 182 long in the units of the figure, which the scale of 0.46 brings to about
        // 84 in the picture.
        more: own => {
          own.fillStyle = '#9c2c48';
          own.fill(shape('M -14,322 L 16,322 L 10,346 L 24,470 L 2,504 L -20,470 L -8,346 Z'));
        },
      });
      stand(pen, bride, {
        ...{ ...here, at: [104, -2], mood: 'happy', posture: 'clasped' },
        // The veil is almost clear at the crown and grows denser towards the hem, from 0.08 to
        // 0.72. Its outline runs down the outer side and back up an inner edge, which leaves an
        // opening for the face and the dress.
        more: own => {
          // The veil falls from the crown to the elbows. Her face is free.
          own.fillStyle = gradient(own, [0, 60], [0, 640], [faded('#ffffff', 0.08), faded('#ffffff', 0.44), faded('#ffffff', 0.72)]);
          own.fill(
            shape(
              'M -6,62 C -96,58 -124,150 -132,260 C -146,400 -196,520 -214,640 C -150,660 -120,560 -96,430 C -84,330 -92,200 -6,104 C 82,200 84,330 96,430 C 120,560 150,660 210,640 C 190,520 150,400 132,260 C 124,150 92,58 -6,62 Z',
            ),
          );
          // The flowers lie on the veil in a shallow arc. The further one is from the middle, the
          // lower it sits: at 18 it is about 89 down, at 52 about 98.
          for (const [x, color] of [
            [-52, '#ffffff'],
            [-18, '#ffd0dc'],
            [18, '#ffffff'],
            [50, '#ffd0dc'],
          ] as const) {
            own.fillStyle = color;
            own.fill(circle(x, 84 + Math.abs(x) * 0.26, 17));
          }
        },
      });
      // The warm tint comes last and covers the whole picture, so it colours the room and the
      // people alike.
      pen.fillStyle = faded('#e8a060', 0.14);
      pen.fillRect(0, 0, 340, 300);
    },
    2,
  );

/** Draws a dark wooden frame with a picture in it. */
function framed(pen: Pen, image: Picture, [width, height]: readonly [number, number]): void {
  // The wood reaches 24 beyond the picture on each side, so 340 by 300 becomes 388 by 348. It is
  // one full plate, and the picture is laid over its middle.
  shadowed(pen, { ...objectShadow, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [-width / 2, -height / 2], [width / 2, height / 2], ['#c08a5c', '#8a5638', '#5c3428', '#8a5638']);
    pen.fill(roundRect(-width / 2 - 24, -height / 2 - 24, width + 48, height + 48, 8));
  });
  // The brass line runs 5 outside the picture and is 3 wide. Its inner edge stays 3.5 away, so the
  // picture doesn't cover it.
  pen.lineWidth = 3;
  pen.strokeStyle = gradient(pen, [-width / 2, -height / 2], [width / 2, height / 2], brass);
  pen.stroke(roundRect(-width / 2 - 5, -height / 2 - 5, width + 10, height + 10, 3));
  pen.drawImage(image, -width / 2, -height / 2, width, height);
  // The streak of glare is longer than the picture is high, and the clip cuts it off at the glass,
  // so that none falls on the wood.
  clipped(pen, roundRect(-width / 2, -height / 2, width, height, 0), () => {
    pen.fillStyle = faded('#ffffff', 0.13);
    pen.fill(shape('M -60,-200 L 30,-200 L -110,200 L -200,200 Z'));
  });
}

/** A tiny photographer in a white coat, whose face is hidden by his camera. */
const photographer = (): Picture =>
  picture(
    150,
    230,
    pen =>
      stand(pen, heroes[2], {
        ...{ at: [75, 4], scale: 0.2, light: lightOf(ward, 700), halo: 4, yaw: 0, pitch: 0 },
        posture: {
          ...{ yaw: 0, turn: 0 },
          right: { elbow: [-170, 420], wrist: [-62, 226], hand: 'fist', layer: 'over' },
          left: { elbow: [170, 420], wrist: [62, 226], hand: 'fist', layer: 'over' },
        },
        // The camera is built from back to front: the body, the hump on top, the metal ring and
        // the glass, which leaves 9 of the ring to be seen. The body spans 78 on both sides, and
        // the wrists at 62 bring the fists to its edges.
        more: own => {
          own.fillStyle = gradient(own, [-80, 130], [80, 240], ['#6a6a8c', '#2c2a48', '#17162c']);
          own.fill(roundRect(-78, 138, 156, 96, 16));
          own.fill(roundRect(-30, 120, 60, 24, 8));
          own.fillStyle = '#b4bcd6';
          own.fill(circle(0, 188, 38));
          own.fillStyle = roundGradient(own, [-10, 178], 40, ['#c8e0ff', '#4a5ca8', '#15162e']);
          own.fill(circle(0, 188, 29));
        },
      }),
    3,
  );

/** Draws a picture as a round bottle mirrors it: squeezed towards both sides, and bent. */
function mirroredInGlass(pen: Pen, image: Picture, [width, height]: readonly [number, number]): void {
  // The bending takes two passes, and the first has to be complete before the second reads from
  // it: columns are squeezed here, and rows are shifted below.
  const squeezed = picture(width, height, own => {
    // The arcsine finds the source column for a target column. The left edge reads from 0 and the
    // middle from 0.5 of the image, but three quarters across reads from 0.667. The outer quarter
    // thus holds a third of the image. The strips are 1.6 wide but only 1 apart, so no gaps show
    // between them.
    for (let x = 0; x < width; x++)
      own.drawImage(image, (Math.asin((2 * x) / width - 1) / Math.PI + 0.5) * image.width, 0, 2, image.height, x, 0, 1.6, height);
  });
  // The rows are moved along a sine: the top by -17, the middle by 17, and the bottom back to
  // nearly -17. Upright lines become bows 34 deep. Rows 1.5 high overlap and close the seams.
  for (let y = 0; y < height; y++)
    pen.drawImage(squeezed, 0, y, width, 1, -width / 2 + 34 * Math.sin((y / height) * Math.PI) - 17, y - height / 2, width, 1.5);
}

/**
 * A new person is returned with hat and clothes replaced, so the townspeople keep their own.
 */
const inOilskin = (person: Person): Person => ({ ...person, hat: 'rain', outfits: ['oilskin'] });
/** Two people from the train, whom nobody knows. */
const strangers = [inOilskin(jianning), inOilskin(xiaosu)] as const;

export default {
  // The size given to the frame is that of the wedding picture, so the image isn't stretched.
  wedding_photo: pen => turnedAt(pen, [0, 0], -2, () => framed(pen, wedding(), [340, 300])),
  /** The bottle of the drip, through a magnifying glass. */
  wedding_flask: pen => {
    // The handle starts on the diagonal through the centre of the lens, 132 to the right of it and
    // 132 below, and the turn of 45 degrees makes it point straight away from the glass.
    turnedAt(pen, [116, 116], 45, () => {
      shadowed(pen, { color: faded('#0f0d2c', 0.6), blur: 14, down: 8 }, () => {
        pen.fillStyle = gradient(pen, [0, -16], [0, 16], ['#c08a5c', '#7c4c34', '#4c2a24']);
        pen.fill(roundRect(0, -16, 120, 32, 14));
      });
    });
    // The same circle serves as the clip for all that is seen through the glass and, at the end,
    // as its outline.
    const lens = circle(-16, -16, 168);
    shadowed(pen, objectShadow, () => {
      pen.fillStyle = gradient(pen, [-180, -180], [150, 150], brass);
      // The rim is a full disc of radius 182. The view through the lens then covers it up to 168,
      // and a brass ring of 14 is left.
      pen.fill(circle(-16, -16, 182));
    });
    clipped(pen, lens, () => {
      pen.fillStyle = gradient(pen, [-180, -180], [150, 160], ['#efe2d6', '#cfc0cc', '#9c92b4']);
      pen.fillRect(-200, -200, 400, 400);
      // The bottle reaches beyond the lens above and below, so that the clip cuts it off and it
      // looks enlarged.
      const bottle = shape(
        'M -86,-210 L -86,-130 C -86,-104 -122,-104 -122,-64 L -122,220 L 96,220 L 96,-64 C 96,-104 58,-104 58,-130 L 58,-210 Z',
      );
      // The colours change only from side to side, dark at both edges and bright between, which
      // makes the flat shape look round.
      pen.fillStyle = gradient(pen, [-122, 0], [96, 0], ['#8fb4dc', '#e4f2ff', '#c4dcf4', '#eaf6ff', '#7c9ccc']);
      pen.fill(bottle);
      // Within the bottle the order is liquid, surface, reflection and shine. The rectangle of the
      // liquid is wider than the bottle and is trimmed by this clip. The flat ellipse lies on its
      // upper edge at -74.
      clipped(pen, bottle, () => {
        pen.fillStyle = faded('#7cb0e8', 0.34);
        pen.fillRect(-130, -74, 240, 320);
        pen.fillStyle = faded('#ffffff', 0.6);
        pen.fill(ellipse(-14, -74, 108, 9));
        // The move to the place of the reflection must end with it, or the shines below would be
        // shifted too.
        withSavedPen(pen, () => {
          pen.translate(-12, 42);
          mirroredInGlass(pen, photographer(), [150, 206]);
        });
        pen.fillStyle = faded('#ffffff', 0.5);
        pen.fill(roundRect(-108, -52, 12, 210, 6));
        pen.fill(roundRect(76, -40, 6, 190, 3));
      });
      // The outline is drawn after the inner clip has ended, since that clip would cut away the
      // outer half of the stroke.
      pen.lineWidth = 3;
      pen.strokeStyle = faded('#4a6a9c', 0.8);
      pen.stroke(bottle);
      // This sheen belongs to the lens and not to the bottle, so it goes over both the bottle and
      // the wall behind.
      pen.fillStyle = faded('#ffffff', 0.2);
      pen.fill(ellipse(-90, -100, 96, 44, -0.75));
    });
    pen.lineWidth = 4;
    pen.strokeStyle = faded('#5a3a24', 0.7);
    pen.stroke(lens);
  },
  /** The strip of two strangers. In each of the four pictures they look at each other. */
  strangers_strip: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      const [one, other] = strangers;
      shadowed(pen, objectShadow, () => {
        pen.fillStyle = gradient(pen, [-70, -200], [70, 200], ['#ffffff', '#fbf4ee', '#e6d8dc']);
        pen.fillRect(-69, -199, 138, 398);
      });
      // The pictures start at -192, -95, 2 and 99. With a height of 92.5 they leave 4.5 of white
      // between them. Their shape of 124 by 92.5 keeps the proportions of the 236 by 176 photo.
      for (const [i, [hers, his]] of (
        [
          ['smile', 'smile'],
          ['happy', 'smile'],
          ['smile', 'shy'],
          ['shy', 'happy'],
        ] as const
      ).entries())
        pen.drawImage(
          boothPhoto(
            photo => {
              // The two sit equally far from the sides, 58 from the left and 58 from the right,
              // and their opposite yaws of -42 and 42 turn them to each other.
              sit(photo, one, [58, -66], { mood: hers, posture: 'standing', yaw: -42, pitch: -4 });
              sit(photo, other, [178, -52], { mood: his, posture: 'clasped', yaw: 42, pitch: 4 });
            },
            { width: 236, height: 176 },
          ),
          -62,
          -192 + i * 97,
          124,
          92.5,
        );
    }),
  /** The photograph of a fridge, which came with a letter. */
  fridge_photo: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-176, -200, 352, 400, 5), ['#ffffff', '#fbf4ee', '#e0d2d6']);
      // The view leaves a white margin of 16 on all sides of the paper. It also clips the prints
      // on the fridge, should one reach too far.
      const view = roundRect(-160, -184, 320, 368, 2);
      clipped(pen, view, () => {
        pen.fillStyle = gradient(pen, [-160, -184], [160, 184], ['#e4fbf4', '#b4e0d8', '#7cb4b4']);
        pen.fillRect(-160, -184, 320, 368);
        pen.fillStyle = gradient(pen, [-148, 0], [-122, 0], ['#ffffff', '#a4acc8', '#6a7296']);
        pen.fill(roundRect(-146, -110, 20, 190, 9));
        // The index picks the place: odd ones go right, and the first two go in the upper row, so
        // the third lands at the lower left. The tilts and the magnet colours are lists of four,
        // so shots may not hold more than four without longer lists.
        shots.forEach((draw, i) =>
          turnedAt(pen, [i % 2 ? 92 : -32, i < 2 ? -88 : 88], [-3, 4, 3, -4][i]!, () => {
            shadowed(pen, { color: faded('#1d3a4c', 0.5), blur: 7, down: 4 }, () => {
              pen.fillStyle = '#ffffff';
              pen.fillRect(-58, -78, 116, 156);
            });
            // The print leaves 5 of white on the left, on the right and above, and 8 below.
            pen.drawImage(boothPhoto(draw), -53, -73, 106, 143);
            pen.fillStyle = roundGradient(pen, [-3, -79], 12, ['#ffffff', ['#d8607c', '#e0a83c', '#4a8ac0', '#5a9c6c'][i]!]);
            // The magnet comes last and sits on the upper edge, so it seems to hold the print.
            pen.fill(circle(0, -76, 9));
          }),
        );
      });
    }),
  /** 林知远 before the moon, which is not even. He smiles, and there is a hand in the picture. */
  id_photo: pen =>
    turnedAt(pen, [0, 0], -4, () => {
      paper(pen, roundRect(-142, -190, 284, 380, 4), ['#ffffff', '#f8f4f4', '#dcd4e0']);
      const photo = picture(
        252,
        348,
        own => {
          own.fillStyle = roundGradient(own, [110, 110], 280, ['#fffdf0', '#f4e8cc', '#d4bfa4']);
          own.fillRect(0, 0, 252, 348);
          // The craters are drawn before the person, who stands in front of them. Their shading
          // goes from dark at the upper left to light at the lower right, which makes them look
          // hollow. They are a little flatter than circles.
          for (const [x, y, radius] of [
            [34, 60, 26],
            [214, 44, 18],
            [222, 148, 30],
            [24, 170, 17],
            [180, 18, 9],
            [60, 16, 12],
          ] as const) {
            own.fillStyle = gradient(
              own,
              [x - radius, y - radius],
              [x + radius, y + radius],
              [faded('#8a7464', 0.55), faded('#fff6e0', 0.8)],
            );
            own.fill(ellipse(x, y, radius, radius * 0.86));
          }
          stand(own, heroes[0], {
            at: [126, -6],
            scale: 0.56,
            light: lightOf('office_day_clear', 700),
            halo: 10,
            posture: 'heart',
            mood: 'smile',
            yaw: 6,
            pitch: -3,
          });
        },
        2,
      );
      pen.drawImage(photo, -126, -174, 252, 348);
      // The stamp goes on after the photo and is tilted against it. It runs past the right edge of
      // the photo at 126 onto the white margin, so it clearly lies on the finished print.
      turnedAt(pen, [34, 104], -14, () =>
        stamped(
          pen,
          own => {
            own.strokeStyle = redInk;
            own.lineWidth = 7;
            own.stroke(roundRect(-96, -50, 192, 100, 9));
            write(own, '退件', 0, 2, { size: 76, font: fonts.serifBold, color: redInk });
          },
          { alpha: 0.92, mode: 'source-over' },
        ),
      );
    }),
  price_tag: pen =>
    turnedAt(pen, [0, 0], 3, () => {
      // The plate comes first and carries the shadow, and the back of the frame is drawn over it.
      shadowed(pen, { ...objectShadow, down: 10 }, () => pen.fill(roundRect(-192, -160, 384, 320, 8)));
      backOfFrame(pen);
    }),
} satisfies Keepsakes;
