/** Pictures of the companion card, which the player buys for a month: its promise, and its content this month and the next. */
import { clipped, picture, shadowed, type Picture } from '../draw/canvas';
import { colours, faded } from '../draw/colours';
import { circle, roundRect, shape, spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import { heroes } from '../figures/people';
import { posed } from '../figures/posed';
import { towards, type PostureName } from '../figures/postures';
import type { Recipe, Recipes } from '../pack/recipe';
import { drawEmoji, type Emoji } from './recipes/icons';
import { paintWordArt, sparkle, write } from './recipes/letters';
import { paintPlate } from './recipes/panels';
import { wideMoon } from './recipes/nightSky';
import { downwards, gold, inside, sketch, type Box } from './recipes/sketch';
import { place, type Place } from './scenes';
import { lightAt } from './scenes/light';
import { fill } from './scenes/things';

interface Month {
  where: Place;
  posture: PostureName;
  /** The hero's promise on the card. */
  words: string;
}

/** By hero and month: each month the hero wears another outfit, never his usual one. */
const months: readonly (readonly Month[])[] = [
  [
    { where: 'street', posture: 'umbrella', words: '下雨的日子，请不要自己带伞' },
    { where: 'library', posture: 'reading', words: '周末没有案子，只有你' },
    { where: 'office', posture: 'heart', words: '每晚十点，我有两分钟，都是你的' },
  ],
  [
    { where: 'bar', posture: 'handOnHip', words: '前排给你留着，别坐后面' },
    { where: 'harbour', posture: 'waving', words: '海边信号不好，所以我喊的' },
    { where: 'rooftop', posture: 'phone', words: '喂！你今天听见月亮了吗' },
  ],
  [
    { where: 'library', posture: 'reading', words: '第三章。念到你睡着。' },
    { where: 'street', posture: 'standing', words: '下雪了。围巾。' },
    { where: 'clinic', posture: 'cup', words: '每天一次。睡前。' },
  ],
  [
    { where: 'station', posture: 'phone', words: '换班了，说两句' },
    { where: 'kitchen', posture: 'cup', words: '汤在锅里，人在电话里' },
    { where: 'street', posture: 'armsCrossed', words: '吃饭没有？没有就下来' },
  ],
];

const [width, height] = [1107, 625];

/** Draws a postcard: the hero on the right, the promise on the left, and below it room for the button. */
function monthCard(hero: number, term: number): Picture {
  const { where, posture, words } = months[hero]![term]!;
  return picture(width, height, pen => {
    const box: Box = [8, 8, width - 16, height - 20];
    const card = roundRect(...box, 34);
    shadowed(pen, { color: faded('#0b0a22', 0.7), blur: 14, down: 6 }, () => fill(pen, card, '#3a3473'));
    clipped(pen, card, () => {
      const scene = place(where, { blur: 4 });
      pen.drawImage(scene, 240, 0, 1275, 720, 0, 0, width, height);
      pen.fillStyle = gradient(
        pen,
        [0, 0],
        [900, 0],
        [faded('#2a2662', 0.96), [0.45, faded('#3a3280', 0.84)], [1, faded('#3a3280', 0.05)]],
      );
      pen.fillRect(0, 0, width, height);
      wideMoon(pen, 820, 210, 150, 0.9);
      const person = heroes[hero]!;
      const outfit = person.outfits[term + 1]!;
      const figure = posed(person, {
        width: 900, // wide enough for an umbrella
        height,
        tall: 600,
        top: posture === 'umbrella' ? -60 : 20,
        posture: towards('left', posture),
        mood: 'smile',
        outfit,
        light: lightAt(where, 1170),
      });
      shadowed(pen, { color: faded('#181636', 0.6), blur: 26 }, () => pen.drawImage(figure, 360, 0));
      pen.fillStyle = gradient(pen, [0, 420], [0, 625], [faded('#1d1b43', 0), faded('#1d1b43', 0.72)]);
      pen.fillRect(0, 420, width, 205);
    });
    pen.lineWidth = 3.4;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(card);
    pen.lineWidth = 1.2;
    pen.stroke(roundRect(...inside(box, 9), 27));
    paintWordArt(pen, '陪伴月卡', 296, 168, 76);
    write(pen, words, 296, 268, { size: 25, font: fonts.serifBold, color: '#fff0d8' });
    for (const [i, text] of ['三十天，每天一份小小的惦记', '专属电话与短信，一到就响', '这个月，他只为你换一套衣服'].entries()) {
      sparkle(pen, 126, 334 + i * 44, 8, '#ffe2a8');
      write(pen, text, 148, 334 + i * 44, { size: 22, color: '#e4dcfc', align: 'left' });
    }
  });
}

/** An item of the month, with room for its name. */
const entry = (emoji: Emoji, stops: readonly string[]): Recipe =>
  sketch(352, 56, pen => {
    const box: Box = [4, 3, 344, 46];
    shadowed(pen, { color: faded('#3a2f78', 0.35), blur: 5, down: 2 }, () =>
      fill(pen, roundRect(...box, 23), gradient(pen, [0, 0], [352, 0], stops)),
    );
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded('#ffffff', 0.8);
    pen.stroke(roundRect(...box, 23));
    drawEmoji(pen, emoji, 32, 26, 34);
  });

/** A round button on the edge of the card, with its label below. */
const side = (emoji: Emoji, word: string): Recipe =>
  sketch(76, 92, pen => {
    shadowed(pen, { color: faded('#0b0a22', 0.6), blur: 7, down: 3 }, () =>
      fill(pen, circle(38, 36, 31), gradient(pen, [8, 6], [68, 66], ['#c9bcff', '#8a78e4', '#5645a8'])),
    );
    pen.lineWidth = 2.2;
    pen.strokeStyle = gold(pen, [7, 5, 62, 62]);
    pen.stroke(circle(38, 36, 31));
    drawEmoji(pen, emoji, 38, 35, 38);
    write(pen, word, 38, 78, { size: 21, color: '#ffffff', edge: '#3a3078' });
  });

/** Tabs on the upper edge of the list. The states lie below each other: normal, pressed, chosen. */
const tabs: Recipe = sketch(200, 174, pen => {
  const stops = [
    ['#5d568f', '#3d3969', '#2b294c'],
    ['#8a78e4', '#6a5bc4', '#4b3f96'],
    ['#c9bcff', '#9787ec', '#7563cf'],
  ];
  for (const colors of stops) {
    const box: Box = [10, 6, 180, 48];
    paintPlate(pen, shape('M 10,54 Q 14,6 40,6 L 160,6 Q 186,6 190,54 Z'), box, downwards(pen, box, colors));
    pen.translate(0, 58);
  }
});

const heroFolder = 'chuyouNew/heroFoster';
const folder = 'chuyouNew/monthCard';

export default {
  ...Object.fromEntries(
    months.flatMap((terms, hero) =>
      terms.map((_, term): [string, Recipe] => [
        `res/image/month_card/month_card_${hero + 1}_${term + 1}.png`,
        () => monthCard(hero, term),
      ]),
    ),
  ),
  [`${folder}/msg_bg.png`]: entry('speech-balloon', ['#d8ecff', '#a9c6f4', '#7f9ce0']),
  [`${folder}/phone_bg.png`]: entry('telephone-receiver', ['#ffdfe8', '#f5a8c0', '#d8739c']),
  [`${folder}/cloth_bg.png`]: entry('coat', ['#fff0c8', '#f4cd85', '#dda257']),
  [`${folder}/trailer_border.png`]: sketch(768, 356, pen => {
    const box: Box = [8, 6, 752, 336];
    const form = roundRect(...box, 30);
    shadowed(pen, { color: faded('#0b0a22', 0.65), blur: 14, down: 6 }, () =>
      fill(pen, form, gradient(pen, [0, 0], [768, 356], ['#fcfbff', '#eff0ff', '#dfdcf8'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = colours.paperLine;
    pen.stroke(form);
    pen.lineWidth = 1.4;
    pen.strokeStyle = gold(pen, box);
    pen.stroke(roundRect(...inside(box, 9), 23));
    for (const [x, y] of [
      [28, 26],
      [740, 26],
      [28, 322],
      [740, 322],
    ] as const)
      fill(pen, spark(x, y, 8), '#d8b273');
  }),
  [`${folder}/tab.png`]: tabs,
  [`${heroFolder}/month_reward_detail.png`]: side('scroll', '详情'),
  [`${heroFolder}/month_dress_preview.png`]: side('coat', '预览'),
  [`${heroFolder}/month_left_bg.png`]: sketch(240, 132, pen => {
    const plate = shape('M 14,64 L 44,18 L 196,18 L 226,64 L 196,110 L 44,110 Z');
    paintPlate(pen, plate, [14, 18, 212, 92], gradient(pen, [0, 18], [0, 110], ['#8f7ae8', '#5d4db0', '#3a3078']));
    write(pen, '剩余', 52, 64, { size: 21, color: '#e4dcff' });
    write(pen, '天', 190, 64, { size: 21, color: '#e4dcff' });
  }),
} satisfies Recipes;
