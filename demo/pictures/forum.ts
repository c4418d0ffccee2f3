/** Pictures of the forum in which the heroine asks about the cat: the window, three posters and the answers. */
import { clipped, newPen, picture, shadowed, withSavedPen, type Pen, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, ellipse, inkLine, ribbon, roundRect, shape } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient } from '../draw/light';
import { memoized } from '../draw/memoized';
import { sittingCat } from '../figures/cat';
import { drawPuppet } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { desk } from './recipes/desk';
import type { Emoji } from './recipes/icons';
import { write } from './recipes/letters';
import { onAir } from './recipes/onAir';
import { nightPlate } from './recipes/panels';
import { gold, sketch, type Box } from './recipes/sketch';
import { answer, face, post } from './recipes/thread';

/**
 * Draws the forum in layers and lists the results by image path. A poster goes into the opening
 * post, and the post goes with the window and the advertisement onto a blurred evening desk to
 * form a full background. A number from 1 to 3 runs through this chain and chooses the cat's pose.
 * Pictures used in several places are memoized, so they are shared: the code here copies or
 * returns them and doesn't paint on them afterwards. The answers come from a table of texts.
 */
const [composer, thread] = ['active_new/forum/forum_post', 'active_new/forum/forum_reply'] as const;
const [title, about] = ['我有猫，你有碗', '带灰的白猫，爱推杯子。\n它的主人是谁？'] as const;

// The posters

const [posterWide, posterHigh] = [424, 584];

/**
 * Paints the paper, the border, the texts and an evening sky in the picture area, 336 by 384 at
 * 44,108. The poster clips the cat to the same rectangle, so the two must change together.
 */
function wanted(pen: Pen): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, posterHigh], ['#fff6e2', '#f6e0c8', '#e8c4b4']);
  pen.fill(roundRect(0, 0, posterWide, posterHigh, 14));
  pen.lineWidth = 5;
  pen.strokeStyle = '#a8553e';
  pen.stroke(roundRect(16, 16, posterWide - 32, posterHigh - 32, 8));
  write(pen, title, posterWide / 2, 64, { size: 46, font: fonts.brush, color: '#8a3a48' });
  write(pen, '知情者请联系　星月街·二楼', posterWide / 2, posterHigh - 48, { size: 21, font: fonts.sans, color: '#8a5f58' });
  pen.fillStyle = gradient(pen, [0, 108], [0, 480], ['#4a478f', '#8a7bd0', '#e8b4c4']);
  pen.fill(roundRect(44, 108, posterWide - 88, 384, 10));
}

/**
 * Shared by the cat seen from behind and the vanishing tail, so that both look like the same
 * animal.
 */
const fur = { light: '#fdfaff', dark: '#c6bce6', patch: '#9b90cf', line: '#6d6192' } as const;

/** Draws the cat from behind. */
function fromBehind(pen: Pen): void {
  // Fills and outlines one and the same form, so the line of width 3 lies centred on the edge of
  // the fill.
  const part = (path: string, color: string): void => {
    const form = shape(path);
    pen.fillStyle = color;
    pen.fill(form);
    pen.lineWidth = 3;
    pen.strokeStyle = fur.line;
    pen.stroke(form);
  };
  // The tail comes first, because the body reaches out to x 78 at its foot and hides the root of
  // the tail at x 70.
  pen.fillStyle = fur.patch;
  pen.fill(
    ribbon(
      [
        [70, -16],
        [128, -10],
        [140, -66],
        [112, -92],
      ],
      () => 13,
    ),
  );
  // The body ends at y -160 and the head, painted next, reaches down to -136, so the head covers
  // the joint.
  part('M -78,0 C -92,-70 -70,-140 -34,-160 L 34,-160 C 70,-140 92,-70 78,0 C 40,14 -40,14 -78,0 Z', fur.light);
  part(
    'M -62,-176 C -66,-210 -62,-238 -54,-250 C -40,-244 -28,-232 -20,-222 L 20,-222 C 28,-232 40,-244 54,-250 C 62,-238 66,-210 62,-176 C 60,-146 30,-136 0,-136 C -30,-136 -60,-146 -62,-176 Z',
    fur.light,
  );
  // The patch reaches x 86, past the side of the head. The clip ends at x 64 and at y -230, which
  // keeps the patch on the head and leaves the tips of the ears light.
  clipped(pen, ellipse(0, -180, 64, 50), () => {
    pen.fillStyle = fur.patch;
    pen.fill(ellipse(40, -214, 46, 44));
  });
  inkLine(pen, '-16,-122 0,-116 16,-122', 8, '#8078bd', { start: 1, end: 1 });
}

/**
 * The poster puts the origin on the ground in the middle of its picture area, so negative y points
 * up. A pose may leave the pen moved and scaled, since the poster paints nothing after it.
 */
const poses: readonly ((pen: Pen) => void)[] = [
  pen => {
    // The move comes before the scaling, so it is 6 units of the poster; after it, 6 would become
    // 8.16.
    pen.translate(0, 6);
    pen.scale(1.36, 1.36);
    drawPuppet(pen, sittingCat);
  },
  pen => {
    pen.translate(-8, 0);
    pen.scale(1.22, 1.22);
    fromBehind(pen);
  },
  pen => {
    // The cat has left the picture, except for the tail.
    pen.fillStyle = fur.light;
    // The ribbon starts at x 190, which is 402 on the poster, while the picture area ends at 380.
    // The clip cuts it there, and the cat seems to have just walked out.
    pen.fill(
      ribbon(
        [
          [190, -60],
          [120, -56],
          [70, -110],
          [36, -190],
          [56, -236],
        ],
        t => 24 - t * 7,
      ),
    );
    pen.fillStyle = fur.patch;
    // The coloured tip follows the last three points of the tail but is narrower, 13 against 17 at
    // its end, so a light edge remains on both sides.
    pen.fill(
      ribbon(
        [
          [52, -150],
          [36, -190],
          [56, -236],
        ],
        t => 19 - t * 6,
      ),
    );
    for (const [x, y] of [
      [-120, -20],
      [-64, -34],
      [-6, -18],
    ] as const) {
      pen.fillStyle = faded('#2a2450', 0.35);
      pen.fill(ellipse(x, y, 15, 11));
      for (const toe of [-12, 0, 12]) pen.fill(circle(x + toe, y - 15, 5));
    }
  },
];

/**
 * Only 1 to 3 are valid, because the number minus one is the index of the pose and the exclamation
 * mark merely silences the type check. Another number would find no pose, and the call would
 * throw.
 */
const poster = memoized((number: number): Picture =>
  picture(posterWide, posterHigh, pen => {
    wanted(pen);
    clipped(pen, roundRect(44, 108, posterWide - 88, 384, 10), () => {
      glow(pen, [posterWide / 2, 260], 190, '#fff3d2', 0.55);
      pen.fillStyle = faded('#2a2450', 0.3);
      pen.fill(ellipse(posterWide / 2, 462, 120, 16));
      // The origin lies at 212,460, within the shadow painted just before, so the cat stands on
      // its shadow.
      pen.translate(posterWide / 2, 460);
      poses[number - 1]!(pen);
    });
  }),
);

// The window

const evening = memoized((): Picture => {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(5px)';
  pen.drawImage(desk(), 0, 0);
  // The filter applies to every later drawing on this pen. Without the reset, the dark veil and
  // the glow would be blurred as well.
  pen.filter = 'none';
  pen.fillStyle = faded('#14132c', 0.3);
  pen.fillRect(0, 0, 1560, 720);
  glow(pen, [780, 360], 900, '#a9b4ff', 0.28);
  return pen.canvas;
});

/** The window of the forum with its name, and room for the posts. */
const screen = sketch(1240, 692, pen => {
  // One box serves the shadowed body and the golden edge, so they can't drift apart. The panel
  // inside is inset by 12 on every side: 20 is 8 + 12, and 1200 is 1224 - 24.
  const frame: Box = [8, 4, 1224, 676];
  shadowed(pen, { color: faded(colours.shadow, 0.9), blur: 26, down: 10 }, () => {
    pen.fillStyle = gradient(pen, [0, 0], [1240, 690], ['#6a64a0', '#37335f', '#1f1c40']);
    pen.fill(roundRect(...frame, 26));
  });
  pen.lineWidth = 1.6;
  pen.strokeStyle = gold(pen, frame);
  pen.stroke(roundRect(...frame, 26));
  // The fills inside are plain rectangles, larger than the panel; the clip gives them the rounded
  // corners. Of the title bar, 50 units stay visible, from 16 to 66, so its middle is 41, where
  // the face and the texts are set.
  clipped(pen, roundRect(20, 16, 1200, 652, 16), () => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 680], ['#efeaff', '#e2dcf8', '#cfc6ee']);
    pen.fillRect(0, 0, 1240, 692);
    pen.fillStyle = gradient(pen, [0, 0], [1240, 0], ['#7a6fd0', '#9a7fd0', '#c88fc0']);
    pen.fillRect(0, 0, 1240, 66);
    glow(pen, [1130, 10], 150, '#ffe2ee', 0.5);
  });
  face(pen, 'crescent-moon', 66, 41, 19);
  write(pen, '月丘夜话', 100, 42, { size: 27, font: fonts.serifBold, align: 'left', color: '#ffffff' });
  write(pen, '猫 · 失物 · 睡不着的人', 1186, 42, { size: 18, font: fonts.sans, align: 'right', color: '#f6eaff' });
});

const picturePlus = sketch(162, 192, pen => {
  pen.fillStyle = '#f6f3ff';
  pen.fill(roundRect(2, 2, 158, 188, 14));
  pen.setLineDash([10, 8]);
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#a1a0c8';
  pen.stroke(roundRect(3, 3, 156, 186, 14));
  // Back to a solid line, or the plus sign would be dashed like the border.
  pen.setLineDash([]);
  pen.lineCap = 'round';
  pen.lineWidth = 6;
  pen.strokeStyle = '#8f7df5';
  pen.stroke(shape('M 81,52 L 81,112 M 51,82 L 111,82'));
  write(pen, '加一张图', 81, 152, { size: 21, font: fonts.sans, color: '#8a86b4' });
});

const field = sketch(60, 60, pen => {
  pen.fillStyle = '#ffffff';
  pen.fill(roundRect(1, 1, 58, 58, 14));
  pen.lineWidth = 1.8;
  pen.strokeStyle = '#b4a6ee';
  pen.stroke(roundRect(1.5, 1.5, 57, 57, 14));
});

/** A tick box: ticked above, empty below. */
const tick = sketch(46, 92, pen => {
  pen.fillStyle = gradient(pen, [0, 0], [46, 46], ['#ffd3de', '#f58fa8', '#de6488']);
  pen.fill(circle(23, 23, 20));
  pen.lineCap = pen.lineJoin = 'round';
  pen.lineWidth = 5;
  pen.strokeStyle = '#ffffff';
  pen.stroke(shape('M 13,24 L 20,31 L 33,16'));
  pen.fillStyle = faded('#ffffff', 0.85);
  // The same circle 46 lower, which is half the picture, so both states sit at the same place
  // within their halves.
  pen.fill(circle(23, 69, 20));
  pen.lineWidth = 2.4;
  pen.strokeStyle = '#a1a0c8';
  pen.stroke(circle(23, 69, 20));
});

/** An advertisement beside the posts: a live stream of the eating cat. */
const stream = memoized((): Picture =>
  picture(410, 556, pen => {
    shadowed(pen, { color: faded('#2a2450', 0.4), blur: 10, down: 4 }, () => {
      pen.fillStyle = '#ffffff';
      pen.fill(roundRect(6, 4, 398, 540, 18));
    });
    // Clips the scene to the rounded image, because the glow and the table are painted without
    // regard to its corners. The captions come after the clip, as they lie outside the image.
    clipped(pen, roundRect(16, 14, 378, 410, 12), () => {
      pen.fillStyle = gradient(pen, [0, 14], [0, 424], ['#3a3778', '#5a4f9c', '#7a5f8a']);
      pen.fillRect(16, 14, 378, 410);
      pen.fillStyle = gradient(pen, [0, 40], [0, 240], ['#1b2258', '#5b54ac']);
      pen.fill(roundRect(200, 44, 160, 190, 8));
      glow(pen, [290, 120], 90, '#fff3d2', 0.8);
      pen.fillStyle = '#fff6dc';
      pen.fill(circle(290, 120, 36));
      pen.lineWidth = 8;
      pen.strokeStyle = '#b5a9ea';
      // The window frame follows the moon, so its bars cross in front of the disc.
      pen.stroke(roundRect(200, 44, 160, 190, 8));
      pen.stroke(shape('M 280,44 L 280,234 M 200,140 L 360,140'));
      pen.fillStyle = gradient(pen, [0, 330], [0, 430], ['#c98f78', '#7a4f5a']);
      pen.fillRect(16, 330, 378, 100);
      // Moving and scaling apply to the cat alone. The saved pen brings back the picture's own
      // coordinates, which the bowl below relies on.
      withSavedPen(pen, () => {
        pen.translate(150, 352);
        pen.scale(1.02, 1.02);
        drawPuppet(pen, sittingCat);
      });
      pen.fillStyle = gradient(pen, [170, 0], [320, 0], ['#ffffff', '#e6e0f6', '#b9b0d8']);
      pen.fill(shape('M 208,338 L 332,338 Q 324,388 298,392 L 242,392 Q 216,388 208,338 Z'));
      // The paler ellipse painted next is smaller and leaves a blue rim, 9 wide at the sides. One
      // of the answers says that the bowl has a blue rim, so the colour must fit the text.
      pen.fillStyle = '#4a78d8';
      pen.fill(ellipse(270, 338, 63, 11));
      pen.fillStyle = '#d5cfe8';
      pen.fill(ellipse(270, 339, 54, 7));
    });
    onAir(pen, 80, 43, 19);
    write(pen, '荔枝丸子的猫', 30, 458, { size: 26, align: 'left' });
    write(pen, '1,100,001 人在看它吃饭', 30, 502, { size: 20, font: fonts.sans, align: 'left', color: '#8a86b4' });
  }),
);

/** The background of the story while people answer: the forum with the heroine's post. */
const published =
  (number: number): Recipe =>
  () => {
    // Layers go from back to front: the evening, the window, the post and the advertisement. The
    // window is centred across, as 160 is half of 1560 - 1240. The advertisement ends at x 1340
    // and y 664, still inside the panel of the window.
    const pen = newPen(1560, 720);
    pen.drawImage(evening(), 0, 0);
    pen.drawImage(screenPicture(), 160, 20, 1240, 692);
    pen.drawImage(opening(number)(), 220, 119);
    pen.drawImage(stream(), 930, 108);
    return pen.canvas;
  };
/**
 * Keeps one window for all three backgrounds. The cast promises a finished picture from the
 * recipe, as drawImage can't take a pending one.
 */
const screenPicture = memoized((): Picture => (screen as () => Picture)());

/** The first post: the poster beside the heroine's text. Its height fits the window. */
const opening = (number: number): (() => Picture) =>
  post(556, {
    floor: 1,
    name: '月丘事务所',
    face: 'smiling-cat-with-heart-eyes',
    says: title,
    isHers: true,
    draw: pen => {
      // The lines stand at y 146 and 188, to the left of the poster.
      about.split('\n').forEach((line, i) => write(pen, line, 122, 146 + i * 42, { size: 24, font: fonts.sans, align: 'left' }));
      // The poster is reduced from 424 by 584 to 258 by 355, which keeps its proportions: 584 *
      // 258 / 424 is about 355.
      shadowed(pen, { color: faded('#2a2450', 0.4), blur: 10, down: 4 }, () => pen.drawImage(poster(number), 390, 96, 258, 355));
    },
  }) as () => Picture;

/** The same post in the scrolling thread, lower in its picture, as the upper part is never visible. */
const firstEntry = (number: number): Recipe => sketch(676, 650, pen => pen.drawImage(opening(number)(), 0, 94));

// The answers

type Said = readonly [file: string, height: number, floor: number, name: string, face: Emoji, says: string];
/**
 * Rows are in the order of the floors, not of the file names: file 15 has floor 17 and stands
 * before file 13 with floor 18. Floor 1 is the opening post. The jump from 9 to 13 leaves room for
 * the replies under file 8, where both branches hold a post with floor 12.
 */
const said: readonly Said[] = [
  ['2', 178, 2, '抢沙发的', 'coat', '沙发。'],
  ['3', 178, 3, '只看不说话', 'telescope', '它看我了。'],
  ['4', 178, 4, '养鱼的人', 'fish', '假的。猫不会准点吃饭。'],
  ['5', 178, 5, '四只猫的妈', 'yarn', '楼上没养过猫。'],
  ['6', 178, 6, '数羊第七年', 'full-moon', '我失眠七年，靠它。'],
  ['7', 158, 7, '加一', 'candy', '+1'],
  ['7_ex', 166, 8, '也加一', 'cookie', '+1'],
  ['8', 166, 9, '房管', 'old-key', '你找她干什么？要把猫带走？'],
  ['9', 178, 13, '等开播', 'hourglass-not-done', '她明天就播。'],
  ['10', 178, 14, '等了很久', 'calendar', '她天天说明天。'],
  ['11', 178, 15, '房管', 'old-key', '嘘。'],
  ['12', 178, 16, '睡不着', 'hot-beverage', '窗外那月亮……'],
  ['15', 178, 17, '房管', 'old-key', '嘘。'],
  ['13', 178, 18, '送外卖的', 'bento-box', '这窗台我见过。'],
  ['14', 178, 19, '送外卖的', 'bento-box', '星月街四十二号，四楼。'],
  ['16', 178, 20, '夜班收碗', 'jar', '去的话，敲轻点。'],
  ['17', 178, 21, '数羊第七年', 'full-moon', '等你回来告诉我们。'],
];

/**
 * The first group of generated entries gives nine paths, three for each of the three numbers. The
 * return types on the callbacks keep each pair a tuple of path and recipe, which
 * Object.fromEntries needs for a typed result.
 */
export default {
  'bg/bg_chat_content.jpg': () => evening(),
  [`${composer}/border_di.png`]: screen,
  [`${composer}/add.png`]: picturePlus,
  [`${composer}/field.png`]: field,
  [`${composer}/choose.png`]: tick,
  // The arrow puts off the drawing until the recipe is called, instead of doing it when the module
  // loads.
  [`${composer}/live.png`]: () => stream(),
  ...Object.fromEntries(
    [1, 2, 3].flatMap((number): [string, Recipe][] => [
      [`${composer}/haibao${number}.png`, () => poster(number)],
      [`${thread}/1_haibao_${number}.png`, firstEntry(number)],
      [`res/chapter/new_chapter/luntanliuyan_${number}.jpg`, published(number)],
    ]),
  ),
  [`${thread}/biankaung.png`]: nightPlate(500, 96),
  ...Object.fromEntries(
    said.map(([file, height, floor, name, glyph, says]): [string, Recipe] => [
      `${thread}/${file}.png`,
      post(height, { floor, name, face: glyph, says }),
    ]),
  ),
  /** The line that connects the answers to an answer. */
  [`${thread}/8_bg.png`]: sketch(40, 200, pen => {
    // The line runs from y 8 to 188, with a radius of half its width of 6 for round ends.
    pen.fillStyle = '#b4a6ee';
    pen.fill(roundRect(18, 8, 6, 180, 3));
  }),
  [`${thread}/8_1_1.png`]: answer('月丘事务所', '不带走，来还碗。', true),
  [`${thread}/8_1_3.png`]: answer('房管', '那就好。'),
  [`${thread}/8_1_2.png`]: post(140, { floor: 12, name: '夜班收碗', face: 'jar', says: '碗是蓝边的，别拿错。' }),
  [`${thread}/8_2_1.png`]: answer('月丘事务所', '想见见她。', true),
  [`${thread}/8_2_2.png`]: answer('房管', '我们也想。'),
  [`${thread}/8_2_3.png`]: post(140, { floor: 12, name: '夜班收碗', face: 'jar', says: '她手腕上有根红绳。' }),
} satisfies Recipes;
