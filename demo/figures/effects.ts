/**
 * Moving pictures without people: the moon of the story screen, the lights of a wish, the seal under a case. They are puppets
 * like everybody else, and 0,0 is where the screen puts them: mostly the middle of the stage.
 */
import { apart, clipped, type Pen } from '../draw/canvas';
import { colours, faded, tones } from '../draw/colours';
import { circle, crescent, polygon, roundRect, spark } from '../draw/curves';
import { gradient, roundGradient } from '../draw/light';
import { seededRandom } from '../draw/random';
import { place, type Place } from '../pictures/scenes';
import { moon } from '../pictures/scenes/outdoors';
import { paintWordArt, write } from '../pictures/recipes/letters';
import { fonts } from '../draw/fonts';
import { always, sum, through, wave, type Joint, type Motion, type Track } from './motion';
import type { Bone, Look, Puppet, Slot } from './puppet';

/**
 * Builds each effect as plain data: bones in a tree, slots that hang a look on a bone, and motions
 * whose tracks turn a time in seconds into an angle, a shift or an opacity. Small helpers make the
 * looks and tracks, and rising makes a whole set of sparks that an effect spreads into its own
 * puppet. Everything is joined by name: joints use the names of bones, fades those of slots, so a
 * renamed bone or slot must change in all of these places. A motion that is to repeat smoothly
 * needs tracks that are back where they began, or unseen, when its seconds are over.
 */
interface Effect {
  puppet: Puppet;
  motions: Record<string, Motion>;
}

/**
 * The box reaches as far as the radius on all four sides of 0,0. Strokes and tilted shapes need a
 * radius with room to spare, as in ring and the seal.
 */
const square = (radius: number, draw: (pen: Pen) => void): Look => ({ box: [-radius, -radius, 2 * radius, 2 * radius], draw });
const slot = (bone: string, look: Look): Slot => ({ bone, looks: { usual: look } });

/**
 * The colour has faded to nothing at the radius, so the glow ends without an edge where its box
 * ends.
 */
const glowing = (radius: number, color: string): Look => ({
  detail: 0.25,
  ...square(radius, pen => {
    pen.fillStyle = roundGradient(pen, [0, 0], radius, [
      [0, color],
      [0.3, faded(color, 0.5)],
      [1, faded(color, 0)],
    ]);
    pen.fill(circle(0, 0, radius));
  }),
});

/** A golden ring with the marks of a clock. */
const ring = (radius: number, { marks = 60, signs = 12 } = {}): Look =>
  square(radius + 6, pen => {
    pen.strokeStyle = gradient(pen, [-radius, -radius], [radius, radius], tones.goldLine);
    // Pairs of a share of the radius and a line width. The outermost line reaches 1.5 beyond the
    // radius, which is why the box above is 6 larger.
    for (const [share, width] of [
      [1, 3],
      [0.93, 1.4],
      [0.76, 1.4],
    ] as const) {
      pen.lineWidth = width;
      pen.stroke(circle(0, 0, radius * share));
    }
    // Draws something count times round the rim. In each turn 0,0 is a point on the outer circle
    // and plus y leads to the middle, so a draw function needs no angles. With 12 signs, i = 3 is
    // turned by 90 degrees and lands on the right. The work is done inside apart so that one turn
    // isn't added to the next.
    const around = (count: number, draw: (i: number) => void): void => {
      for (let i = 0; i < count; i++)
        apart(pen, () => {
          // Turning has to come before moving: the other way round, the marks would all sit at the
          // top and merely spin in place.
          pen.rotate((i / count) * Math.PI * 2);
          pen.translate(0, -radius);
          draw(i);
        });
    };
    pen.fillStyle = tones.goldLine[2];
    // A fifth of the 60 usual marks, those with i % 5 at 0, are wider and longer. They start at
    // 0.08 of the radius from the rim and end at 0.17 at most, between the second circle and the
    // third.
    around(marks, i => pen.fillRect(-1, radius * 0.08, i % 5 ? 1.4 : 2.6, radius * (i % 5 ? 0.05 : 0.09)));
    // Multiples of three get a crescent and the others a spark, so 12 signs give four crescents,
    // at the quarters, and eight sparks.
    around(signs, i =>
      pen.fill(i % 3 ? spark(0, radius * 0.155 + radius * 0.02, radius * 0.045) : crescent(0, radius * 0.17, radius * 0.04)),
    );
  });

/** The moon without its light, which is a glow of its own. */
const ball = (radius: number): Look => square(radius, pen => clipped(pen, circle(0, 0, radius), () => moon(pen, 0, 0, radius)));
/**
 * A soft halo with a star on it. The star takes 0.9 of the radius and so stays within the box.
 */
const twinkle = (radius: number, color = '#fff6dc'): Look =>
  square(radius, pen => {
    pen.fillStyle = roundGradient(pen, [0, 0], radius, [faded(color, 0.7), [0.4, faded(color, 0.15)], [1, faded(color, 0)]]);
    pen.fill(circle(0, 0, radius));
    pen.fillStyle = color;
    pen.fill(spark(0, 0, radius * 0.9));
  });

/**
 * A steady turn in degrees that keeps growing past 360. round(12, -1) gives -90 after 3 seconds.
 * In a motion as long as seconds, a whole number of turns ends where it began.
 */
const round =
  (seconds: number, turns = 1): Track =>
  at =>
    (at / seconds) * 360 * turns;
/**
 * A wave swings round zero, so half the sum is added and half the difference is its strength:
 * pulse(0.5, 0.85, 4) is 0.675 with a swing of 0.175.
 */
const pulse = (low: number, high: number, every: number, late = 0): Track =>
  sum(always((low + high) / 2), wave((high - low) / 2, { every, late }));

/** Sparks spread over an area: each rises, grows bright and fades, in its own time. */
function rising(
  count: number,
  { area: [left, top, width, height], seconds, seed = 1, size = 16 }: { area: Look['box']; seconds: number; seed?: number; size?: number },
): { bones: Record<string, Bone>; slots: Record<string, Slot>; joints: Record<string, Joint>; fades: Record<string, Track> } {
  // All sparks draw from one generator in turn, in the order of the fields below. Another call or
  // a new order there changes the whole layout, even with the same seed.
  const random = seededRandom(seed);
  // Radii go from half of size to one and a half times it, so from 8 to 24 for the usual 16, and a
  // spark climbs between 40 and 130.
  const all = Array.from({ length: count }, (_, i) => ({
    name: `spark${i}`,
    x: left + random() * width,
    y: top + random() * height,
    late: random(),
    rise: 40 + random() * 90,
    radius: size * (0.5 + random()),
  }));
  // Every spark begins anew where the loop closes, at a moment when nobody sees it.
  const phase =
    (late: number): Track =>
    at =>
      (at / seconds + late) % 1;
  // The four records share the names of the sparks, and the puppet they go into needs a bone
  // called middle. With seconds = 8 and late = 0.75 the phase falls back to 0 after 2 seconds: the
  // spark jumps down by its whole rise just when the sine is 0. From time 0 on the phase stays
  // between 0 and 1, so the sine is not negative, which the power of 1.5 depends on.
  return {
    bones: Object.fromEntries(all.map(({ name, x, y }) => [name, { on: 'middle', at: [x, y] }])),
    slots: Object.fromEntries(all.map(({ name, radius }) => [name, slot(name, twinkle(radius))])),
    joints: Object.fromEntries(all.map(({ name, late, rise }) => [name, { y: at => -rise * phase(late)(at) }])),
    fades: Object.fromEntries(all.map(({ name, late }) => [name, at => Math.sin(phase(late)(at) * Math.PI) ** 1.5])),
  };
}

/**
 * The root that the other bones hang on. Sparks name it too, so whoever spreads them has to spread
 * this as well.
 */
const middle: Record<string, Bone> = { middle: { at: [0, 0] } };
/** Effects never change a look, they fade. */
const nothing = {};

/** The way to the stories: the moon in its ring, and four small ones round it once the heroes' stories are open. */
const storyMoon: Effect = (() => {
  const companions = [1, 2, 3, 4].map(hero => `hero${hero}`);
  // Matched with the companions by index, so both lists need the same length.
  const lights = ['#8fb0e6', '#f0b95f', '#cbc0fb', '#f283ae'];
  // The two motions differ in nothing but the opacity of the companions, 1 or 0. The moon sways
  // every 6 seconds and the halo pulses every 4, and both go evenly into 12, so the loop closes
  // without a jump.
  const loop = (companionsSeen: number): Motion => ({
    seconds: 12,
    joints: { ring: { turn: round(12) }, moon: { y: wave(5, { every: 6 }) }, orbit: { turn: round(12, -1) } },
    shows: nothing,
    fades: { halo: pulse(0.5, 0.85, 4), ...Object.fromEntries(companions.map(name => [name, always(companionsSeen)])) },
  });
  // The companions sit a quarter turn apart, 138 from the middle and so just outside the ring of
  // 128: i = 1 is at 0,138, straight below. They hang on orbit, which carries them round against
  // the direction of the ring.
  return {
    puppet: {
      bones: {
        ...middle,
        ring: { on: 'middle', at: [0, 0] },
        moon: { on: 'middle', at: [0, 0] },
        orbit: { on: 'middle', at: [0, 0] },
        ...Object.fromEntries(
          companions.map((name, i) => [name, { on: 'orbit', at: [Math.cos((i * Math.PI) / 2) * 138, Math.sin((i * Math.PI) / 2) * 138] }]),
        ),
      },
      slots: {
        halo: slot('middle', glowing(230, '#8f7df5')),
        ring: slot('ring', ring(128)),
        moon: slot('moon', ball(74)),
        ...Object.fromEntries(companions.map((name, i) => [name, slot(name, twinkle(30, lights[i]))])),
      },
    },
    motions: { nanzhu: loop(1), qiu: loop(0) },
  };
})();

/** Behind the cards of a wish. */
const wishLights: Effect = (() => {
  // These seconds are the period of the sparks and must match the seconds of both motions below,
  // or the sparks would jump at the end of the loop.
  const sparks = rising(26, { area: [-760, -300, 1520, 680], seconds: 8, seed: 4 });
  const hands = { hour: 90, minute: 150 };
  // A hand points up from its pivot at 0,0 and has a tail of 14 below it. The box leaves 10 above
  // the tip and ends 20 below the pivot: for a length of 90 it runs from -100 to 20.
  const hand = (length: number): Look => ({
    box: [-14, -length - 10, 28, length + 30],
    draw: pen => {
      pen.fillStyle = gradient(pen, [-8, 0], [8, 0], tones.goldLine);
      pen.fill(polygon(`0,${-length} 6,${-length * 0.7} 2.5,0 5,14 -5,14 -2.5,0 -6,${-length * 0.7}`));
    },
  });
  const clock = ['dial', 'hour', 'minute'];
  // Both motions keep the sparks. The dial and its hands get one opacity between them, 0 for lizi
  // and 0.75 for clock.
  const fadesOf = (clockSeen: number): Record<string, Track> => ({
    ...sparks.fades,
    ...Object.fromEntries(clock.map(name => [name, always(clockSeen)])),
  });
  // In the 8 seconds of clock the hour hand goes round once and the minute hand four times. Both
  // are whole turns, so the hands close the loop. While lizi runs they are invisible, so it gives
  // them no joints.
  return {
    puppet: {
      bones: {
        ...middle,
        dial: { on: 'middle', at: [0, 0] },
        hour: { on: 'middle', at: [0, 0] },
        minute: { on: 'middle', at: [0, 0] },
        ...sparks.bones,
      },
      slots: {
        dial: slot('dial', ring(330)),
        hour: slot('hour', hand(hands.hour)),
        minute: slot('minute', hand(hands.minute)),
        ...sparks.slots,
      },
    },
    motions: {
      lizi: { seconds: 8, joints: sparks.joints, shows: nothing, fades: fadesOf(0) },
      clock: {
        seconds: 8,
        joints: { ...sparks.joints, dial: { turn: round(8, -1 / 12) }, hour: { turn: round(8) }, minute: { turn: round(8, 4) } },
        shows: nothing,
        fades: fadesOf(0.75),
      },
    },
  };
})();

/** The whole stage in one colour, and a bit more on wide screens. */
const curtain = (color: string): Look => ({
  box: [-960, -480, 1920, 960],
  detail: 0.02,
  // Painted at full strength. How much of the stage shows through is left to the fades, such as
  // 0.55 for the dark behind a title.
  draw: pen => {
    pen.fillStyle = color;
    pen.fillRect(-960, -480, 1920, 960);
  },
});
/**
 * Spread into the entries of the table at the end, with storyMoon as the one exception.
 */
const wholeStage = { sharpness: 1 };

/** A wish is made: the ring turns faster and faster, the moon opens, and for a moment there is only light. */
const wish: Effect = {
  puppet: {
    bones: { ...middle, ring: { on: 'middle', at: [0, 0] }, outer: { on: 'middle', at: [0, 0] }, moon: { on: 'middle', at: [0, 0] } },
    slots: {
      halo: slot('middle', glowing(360, '#a994ff')),
      outer: slot('outer', ring(300)),
      ring: slot('ring', ring(180, { marks: 36 })),
      moon: slot('moon', ball(96)),
      flash: slot('middle', curtain('#f6f1ff')),
    },
  },
  motions: {
    draw_card_start: {
      seconds: 2.8,
      joints: { ring: { turn: at => 60 * at ** 3 }, outer: { turn: at => -34 * at ** 3 }, moon: { y: through({ 0: 60, 0.7: 0 }) } },
      shows: nothing,
      fades: {
        halo: through({ 0: 0, 0.5: 0.7, 1.6: 1, 2.2: 0 }),
        ring: through({ 0: 0, 0.4: 1, 1.9: 1, 2.1: 0 }),
        outer: through({ 0.3: 0, 0.8: 0.9, 1.9: 0.9, 2.1: 0 }),
        moon: through({ 0: 0, 0.4: 1, 1.9: 1, 2.1: 0 }),
        flash: through({ 0: 0, 1.5: 0, 1.95: 1, 2.15: 1, 2.8: 0 }),
      },
    },
    /** To another pool: the dial turns on. */
    qiehuan: {
      seconds: 0.9,
      joints: { ring: { turn: through({ 0: 0, 0.9: 150 }) }, outer: { turn: through({ 0: 0, 0.9: -90 }) }, moon: {} },
      shows: nothing,
      fades: {
        halo: through({ 0: 0, 0.3: 0.8, 0.9: 0 }),
        ring: through({ 0: 0, 0.25: 1, 0.6: 1, 0.9: 0 }),
        outer: through({ 0: 0, 0.25: 0.8, 0.6: 0.8, 0.9: 0 }),
        moon: always(0),
        flash: through({ 0: 0, 0.3: 0.35, 0.9: 0 }),
      },
    },
  },
};

/**
 * The box doesn't grow with the size: 122 and 170 get the same 680 by 300, so a longer text or a
 * larger size has to be checked against it.
 */
const title = (text: string, size = 122): Look => ({ box: [-340, -150, 680, 300], draw: pen => paintWordArt(pen, text, 0, 0, size) });

/** The cards are laid down. */
const caseOpens: Effect = {
  puppet: {
    bones: { ...middle, ring: { on: 'middle', at: [0, 0] }, title: { on: 'middle', at: [0, 0] } },
    slots: {
      dark: slot('middle', curtain(colours.shadow)),
      halo: slot('middle', glowing(420, '#8f7df5')),
      ring: slot('ring', ring(250)),
      title: slot('title', title('推理开始')),
    },
  },
  motions: {
    start: {
      seconds: 1.8,
      joints: { ring: { turn: through({ 0: -70, 1.8: 40 }) }, title: { x: through({ 0: -420, 0.35: 0, 1.3: 12, 1.8: 460 }) } },
      shows: nothing,
      fades: {
        dark: through({ 0: 0, 0.25: 0.55, 1.3: 0.55, 1.8: 0 }),
        halo: through({ 0: 0, 0.35: 0.9, 1.3: 0.8, 1.8: 0 }),
        ring: through({ 0: 0, 0.35: 0.8, 1.3: 0.8, 1.8: 0 }),
        title: through({ 0: 0, 0.3: 1, 1.4: 1, 1.75: 0 }),
      },
    },
  },
};

function drawCaseFile(pen: Pen): void {
  // One path for both the fill and the border. Its box is 10 larger on each side, which leaves
  // room for the line.
  const sheet = roundRect(-230, -290, 460, 580, 14);
  pen.fillStyle = gradient(pen, [-200, -290], [200, 290], tones.paper);
  pen.fill(sheet);
  pen.strokeStyle = colours.paperLine;
  pen.lineWidth = 3;
  pen.stroke(sheet);
  write(pen, '结案报告', 0, -228, { size: 44, font: fonts.serifBold });
  pen.fillStyle = faded(colours.secondText, 0.35);
  // Grey bars stand for text. As 36 is one more than a multiple of 5, the remainder of y moves on
  // by one with each bar and is 0 at -160, 20 and 200. Those three bars are short, like the last
  // lines of paragraphs.
  for (let y = -160; y < 250; y += 36) pen.fill(roundRect(-180, y, y % 5 ? 360 : 250, 9, 4));
}

/**
 * Tilted by about 11 degrees to the left. The turned frame then reaches some 106 sideways and 77
 * up and down, within the 130 of its box. The turn stays inside apart, so it doesn't leak to what
 * is drawn next.
 */
function drawSeal(pen: Pen): void {
  apart(pen, () => {
    pen.rotate(-0.2);
    pen.strokeStyle = pen.fillStyle = '#c8405a';
    pen.lineWidth = 9;
    pen.stroke(roundRect(-92, -54, 184, 108, 16));
    pen.lineWidth = 2.5;
    pen.stroke(roundRect(-80, -42, 160, 84, 9));
    write(pen, '已破案', 0, 2, { size: 50, font: fonts.serifBold, color: '#c8405a' });
  });
}

/** The report comes in, and after four and a half seconds, with its sound, the seal falls on it. */
const caseCloses: Effect = {
  puppet: {
    bones: { ...middle, report: { on: 'middle', at: [0, 0] }, seal: { on: 'report', at: [92, 176] } },
    slots: {
      dark: slot('middle', curtain(colours.shadow)),
      report: slot('report', { box: [-240, -300, 480, 600], draw: drawCaseFile }),
      seal: slot('seal', square(130, drawSeal)),
    },
  },
  motions: {
    end: {
      seconds: 6.2,
      joints: {
        report: { y: through({ 0: 760, 0.7: 0, 4.5: 0, 4.56: 7, 4.7: 0 }), turn: through({ 0: 9, 0.7: -2, 4.5: -2, 4.56: -3, 4.7: -2 }) },
        seal: { y: through({ 4.3: -130, 4.5: 0 }) },
      },
      shows: nothing,
      fades: {
        dark: through({ 0: 0, 0.5: 0.6, 5.7: 0.6, 6.2: 0 }),
        report: through({ 0: 1, 5.7: 1, 6.2: 0 }),
        seal: through({ 4.3: 0, 4.46: 1, 5.7: 1, 6.2: 0 }),
      },
    },
  },
};

/**
 * The same four numbers are the box and the target of drawImage, so the picture is stretched to
 * fill its box exactly. The place is asked for when the look is drawn, not when this table is
 * built.
 */
const landscape = (name: Place, box: Look['box']): Look => ({ box, draw: pen => pen.drawImage(place(name), ...box) });

/** Where dates begin. The screen puts its lower left corner at 0,0. */
const dateNight: Effect = (() => {
  // The area lies inside the picture of 1560 by 720 that stands on 0,0, so y is negative here. The
  // 9 seconds are those of the motion.
  const sparks = rising(30, { area: [60, -640, 1440, 600], seconds: 9, seed: 8 });
  return {
    puppet: {
      bones: { ...middle, ...sparks.bones },
      slots: { night: slot('middle', landscape('clockTower', [0, -720, 1560, 720])), ...sparks.slots },
    },
    motions: { night: { seconds: 9, joints: sparks.joints, shows: nothing, fades: sparks.fades } },
  };
})();

/** The first minute of the game: a hill, a moon, and the name of the place. */
const prologue: Effect = (() => {
  const sparks = rising(18, { area: [-700, -200, 1400, 420], seconds: 7, seed: 2 });
  // Shared by the hill and the sparks, so the whole scene comes and goes together.
  const seen = through({ 0: 0, 1.4: 1, 5.8: 1, 7: 0 });
  // Each spark keeps its own rhythm, but its opacity is multiplied by seen. Without that, sparks
  // that are bright at 0 or at 7 seconds would show before the hill is there or after it has gone.
  return {
    puppet: {
      bones: { ...middle, hill: { on: 'middle', at: [0, 0] }, name: { on: 'middle', at: [0, -40] }, ...sparks.bones },
      slots: {
        hill: slot('hill', landscape('moonHill', [-858, -396, 1716, 792])),
        ...sparks.slots,
        name: slot('name', title('月丘', 170)),
      },
    },
    motions: {
      preface: {
        seconds: 7,
        joints: { ...sparks.joints, hill: { y: through({ 0: 34, 7: -34 }) }, name: { y: through({ 2: 26, 3: 0 }) } },
        shows: nothing,
        fades: {
          hill: seen,
          name: through({ 2: 0, 3: 1, 5.6: 1, 6.6: 0 }),
          ...Object.fromEntries(Object.entries(sparks.fades).map(([name, fade]) => [name, (at: number) => fade(at) * seen(at)])),
        },
      },
    },
  };
})();

/** By their files below "res/spine/". */
export const effects: Record<string, Effect & { sharpness?: number }> = {
  'form/plot_main/plot_main': storyMoon,
  'form/draw_card/card_bg': { ...wishLights, ...wholeStage },
  'form/draw_card/draw_card_start': { ...wish, ...wholeStage },
  'form/delegate/card_fight_start': { ...caseOpens, ...wholeStage },
  'form/delegate/card_fight_end': { ...caseCloses, ...wholeStage },
  'form/preface/preface': { ...prologue, ...wholeStage },
  'scene/yuehuijiemian': { ...dateNight, ...wholeStage },
};
