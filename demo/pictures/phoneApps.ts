/** More pictures of the phone's apps: contacts, calls, older episodes, the phone bill shop. All are upright and 720 points wide. */
import { clipped, picture, shadowed, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { circle, crescent, heart, roundRect, shape, spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { glow, gradient, roundGradient } from '../draw/light';
import { sittingCat } from '../figures/cat';
import { heroes } from '../figures/people';
import { posed } from '../figures/posed';
import { towards, type PostureName } from '../figures/postures';
import { drawPuppet } from '../figures/puppet';
import { ownFile, type Recipe, type Recipes } from '../pack/recipe';
import { paintBall } from './recipes/buttons';
import { callButton } from './recipes/handset';
import { drawEmoji, drawGlyph, type Emoji } from './recipes/icons';
import { paintWordArt, write } from './recipes/letters';
import { dim, mask } from './recipes/panels';
import { gold, sketch, type Box } from './recipes/sketch';
import { callPlace } from './recipes/wallpaper';
import { place, type Place } from './scenes';
import { lightAt, lightOnFace } from './scenes/light';
import { fill } from './scenes/things';

interface Contact {
  name: string;
  place: Place;
  posture: PostureName;
  tones: readonly [light: string, middle: string, dark: string];
}

/** The heroes by number: the place, posture and colours of their pictures. */
const contacts: readonly Contact[] = [
  { name: 'lin', place: 'office', posture: 'phone', tones: ['#c5d2ff', '#7f8fe0', '#4a4fa0'] },
  { name: 'lu', place: 'rooftop', posture: 'cup', tones: ['#ffe4b8', '#f0ac68', '#b0644a'] },
  { name: 'gu', place: 'clinic', posture: 'reading', tones: ['#ece6ff', '#a99be0', '#665aa8'] },
  { name: 'qin', place: 'street', posture: 'armsCrossed', tones: ['#ffd0d4', '#d8687c', '#8a2f50'] },
];

/** Draws a hero before his place, in a card with round corners. `from` is the distance from the left edge to the middle of the figure. */
function portraitCard(pen: Pen, hero: number, [x, y, width, height]: Box, { from, tall }: { from: number; tall: number }): void {
  const { place: name, posture, tones } = contacts[hero]!;
  const person = heroes[hero]!;
  const form = roundRect(x, y, width, height, 34);
  shadowed(pen, { color: faded('#3a2a78', 0.4), blur: 12, down: 5 }, () =>
    fill(pen, form, gradient(pen, [x, y], [x + width, y + height], tones)),
  );
  clipped(pen, form, () => {
    pen.globalAlpha = 0.6;
    const across = (width * 720) / height;
    pen.drawImage(place(name, { blur: 3 }), (1560 - across) / 2, 0, across, 720, x, y, width, height);
    pen.globalAlpha = 1;
    pen.fillStyle = gradient(pen, [x, y], [x + width, y], [faded(tones[2], 0.72), faded(tones[1], 0.3), faded(tones[0], 0.1)]);
    pen.fillRect(x, y, width, height);
    const light = lightOnFace(name, person);
    const figure = posed(person, { width: 420, height, tall, top: 24, posture: towards(person.looks, posture), mood: 'smile', light });
    shadowed(pen, { color: faded('#181636', 0.55), blur: 18 }, () => pen.drawImage(figure, x + from - 210, y));
  });
  pen.lineWidth = 2.4;
  pen.strokeStyle = gold(pen, [x, y, width, height]);
  pen.stroke(form);
}

/** A tile of the contacts, with room for the name below. */
const tile = (hero: number): Recipe =>
  sketch(320, 400, pen => {
    portraitCard(pen, hero, [8, 6, 304, 382], { from: 152, tall: 470 });
    pen.fillStyle = gradient(pen, [0, 270], [0, 388], [faded('#1d1b43', 0), faded('#1d1b43', 0.78)]);
    clipped(pen, roundRect(8, 6, 304, 382, 34), () => pen.fillRect(8, 270, 304, 120));
  });

/** A card of the phone bill shop: the hero on the right, room for the price and the button on the left. */
const billCard = (hero: number): Recipe =>
  sketch(680, 390, pen => {
    portraitCard(pen, hero, [8, 6, 664, 372], { from: 500, tall: 440 });
    write(pen, '陪伴话费', 48, 62, { size: 34, font: fonts.serifBold, color: '#ffffff', align: 'left' });
    fill(pen, spark(30, 62, 10), '#fff3d2');
  });

const contactHeader: Recipe = sketch(720, 420, pen => {
  pen.fillStyle = gradient(pen, [0, 0], [300, 420], ['#3d3a86', '#7a6cc4', '#c9a9e2', '#ffe2ee']);
  pen.fillRect(0, 0, 720, 420);
  glow(pen, [560, 130], 240, '#fff0c8', 0.8);
  fill(pen, circle(560, 130, 62), roundGradient(pen, [544, 112], 80, ['#fffdf0', '#ffeec2', '#f3cf96']));
  for (const [x, y, size] of [
    [90, 90, 9],
    [200, 150, 6],
    [330, 70, 11],
    [430, 180, 7],
    [660, 250, 8],
    [140, 240, 7],
  ] as const)
    fill(pen, spark(x, y, size), faded('#fff6e0', 0.85));
  // clouds between the picture and the white page
  for (const [y, color, wave] of [
    [300, '#d9c8f6', 46],
    [340, '#efe6ff', -38],
    [384, '#ffffff', 26],
  ] as const)
    fill(
      pen,
      shape(
        `M 0,${y} C 120,${y - wave} 260,${y + wave} 400,${y} C 540,${y - wave} 640,${y + wave * 0.5} 720,${y - wave * 0.4} L 720,430 L 0,430 Z`,
      ),
      color,
    );
});

/** The picture of an empty list, with the cat. */
const emptyNote: Recipe = sketch(360, 320, pen => {
  glow(pen, [180, 170], 170, '#d9ccff', 0.7);
  fill(pen, crescent(250, 110, 74), faded('#b9a6f0', 0.55));
  pen.translate(170, 292);
  pen.scale(0.9, 0.9);
  drawPuppet(pen, sittingCat);
});

const badge = (emoji: Emoji): Recipe => sketch(44, 44, pen => drawEmoji(pen, emoji, 22, 22, 36));

const state = (draw: (pen: Pen) => void): Recipe =>
  sketch(60, 60, pen => {
    paintBall(pen, 30, 30, 24, 'violet');
    draw(pen);
  });

/** The icon of a call. Its colour shows the state of the call. */
const callMark = (color: string): Recipe =>
  sketch(40, 40, pen => {
    fill(pen, circle(20, 20, 18), gradient(pen, [4, 2], [36, 38], [mix(color, '#ffffff', 0.4), color, mix(color, '#2a1a60', 0.3)]));
    pen.translate(20, 20);
    pen.rotate(-0.75);
    fill(pen, shape('M -11,2 C -11,-6 11,-6 11,2 L 11,5 L 5,4 L 4,0 L -4,0 L -5,4 L -11,5 Z'), '#ffffff');
  });

const line = (text: string): Recipe =>
  sketch(520, 44, pen => {
    write(pen, text, 260, 22, { size: 22, color: '#4f4886' });
    for (const side of [-1, 1]) {
      const [from, to] = [260 + side * 150, 260 + side * 250];
      pen.fillStyle = gradient(pen, [from, 0], [to, 0], [faded('#7563cf', 0.9), faded('#7563cf', 0)]);
      pen.fillRect(Math.min(from, to), 21, 100, 1.6);
      fill(pen, spark(from, 22, 6), '#7563cf');
    }
  });

const strip = (width: number, height: number, stops: readonly string[], corner = 12): Recipe =>
  sketch(width, height, pen => fill(pen, roundRect(0, 0, width, height, corner), gradient(pen, [0, 0], [width, 0], stops)));

const episodePaper = faded('#ffffff', 0.82);

/** The phone's offer of a month of calls. A tap anywhere on the picture accepts. */
const invitation: Recipe = sketch(900, 560, pen => {
  const box: Box = [20, 16, 860, 520];
  const form = roundRect(...box, 44);
  shadowed(pen, { color: faded('#0f0d2c', 0.7), blur: 26, down: 10 }, () =>
    fill(pen, form, gradient(pen, [20, 16], [880, 536], ['#6a5fc0', '#453f8c', '#2d2a62'])),
  );
  clipped(pen, form, () => {
    glow(pen, [250, 250], 300, '#c9a9ff', 0.7);
    heroes.forEach((hero, i) => {
      const figure = posed(hero, {
        width: 330,
        height: 480,
        tall: 560,
        top: 20,
        posture: towards(i < 2 ? 'left' : 'right', 'phone'),
        mood: 'smile',
        light: lightAt('moonHouse', i < 2 ? 0 : 1560), // light from between the heroes
      });
      pen.drawImage(figure, [-36, 60, 190, 300][i]!, 62);
    });
    pen.fillStyle = gradient(pen, [380, 0], [620, 0], [faded('#3a3578', 0), faded('#3a3578', 0.96)]);
    pen.fillRect(380, 16, 500, 520);
  });
  pen.lineWidth = 3;
  pen.strokeStyle = gold(pen, box);
  pen.stroke(form);
  paintWordArt(pen, '陪伴话费', 706, 150, 62);
  write(pen, '每天都有他的电话和信息', 706, 250, { size: 24, color: '#e6defc' });
  write(pen, '亲密值加成 · 礼物上限提升', 706, 294, { size: 24, color: '#e6defc' });
  const button = roundRect(586, 370, 240, 70, 35);
  shadowed(pen, { color: faded('#0f0d2c', 0.5), blur: 10, down: 5 }, () =>
    fill(pen, button, gradient(pen, [0, 370], [0, 440], ['#fff0c8', '#f4cd85', '#dda257'])),
  );
  write(pen, '去充值', 706, 406, { size: 30, font: fonts.serifBold, color: '#7a4a20' });
});

/** The picture of the offer with a hero before the moon. */
const offered = (hero: number): Recipe =>
  sketch(600, 720, pen => {
    const { posture, tones } = contacts[hero]!;
    const person = heroes[hero]!;
    glow(pen, [300, 330], 300, tones[0], 0.9);
    fill(pen, circle(300, 330, 226), roundGradient(pen, [240, 250], 330, ['#fffdf4', '#ffeec6', mix(tones[0], '#f3cf96', 0.5)]));
    const light = lightOnFace('moonHouse', person);
    const figure = posed(person, {
      width: 600,
      height: 720,
      tall: 560,
      top: 20,
      posture: towards(person.looks, posture),
      mood: 'smile',
      light,
    });
    shadowed(pen, { color: faded('#181636', 0.6), blur: 26 }, () => pen.drawImage(figure, 0, 0));
    // fades out the figure's lower end
    pen.globalCompositeOperation = 'destination-out';
    pen.fillStyle = gradient(pen, [0, 590], [0, 715], ['rgba(0,0,0,0)', '#000']);
    pen.fillRect(0, 590, 600, 130);
  });

/** One of the five benefits of the offer. Fixed corners: 30 points. */
const benefit = (stops: readonly string[]): Recipe =>
  sketch(560, 62, pen => {
    const form = roundRect(4, 3, 552, 52, 26);
    shadowed(pen, { color: faded('#1d1a40', 0.4), blur: 6, down: 3 }, () => fill(pen, form, gradient(pen, [0, 0], [560, 0], stops)));
    pen.lineWidth = 1.6;
    pen.strokeStyle = faded('#ffffff', 0.8);
    pen.stroke(form);
    fill(pen, spark(26, 29, 9), '#ffffff');
  });

/** The heroes' places during calls, by the ids of the calls. The number is the shown part of the place, from 0 to 1. */
const callPlaces: Readonly<Record<string, readonly [where: Place, view: number]>> = {
  balcony: ['balcony', 0.5],
  bar: ['bar', 0.4],
  clinic: ['clinic', 0.55],
  hotel_hall: ['hotel', 0.5],
  kitchen: ['kitchen', 0.5],
  library: ['library', 0.4],
  office: ['office', 0.55],
  park: ['park', 0.62],
  rooftop: ['rooftop', 0.42],
  station: ['station', 0.5],
  street: ['street', 0.66],
};

export default {
  ...Object.fromEntries(
    Object.entries(callPlaces).map(([name, [where, view]]): [string, Recipe] => [
      `res/phone/assets/place/${name}.jpg`,
      () => callPlace(where, view),
    ]),
  ),
  'phone/personal_top_bg.png': ownFile(contactHeader),
  'phone/person_avatar_mask.png': mask(160, 160, 80),
  'phone/wall_tip_bg.png': strip(300, 56, ['#7563cf', '#a58fee', '#e4dbfb']),
  'phone/default_bg.png': emptyNote,
  'phone/avatar_current.png': sketch(180, 180, pen => {
    pen.lineWidth = 7;
    pen.strokeStyle = gold(pen, [4, 4, 172, 172]);
    pen.stroke(circle(90, 90, 85));
    fill(pen, circle(150, 150, 24), '#8b76e4');
    pen.lineWidth = 5;
    pen.strokeStyle = '#ffffff';
    pen.stroke(shape('M 139,150 L 147,158 L 161,142'));
  }),
  ...Object.fromEntries(
    contacts.flatMap(({ name, place: where }, hero): [string, Recipe][] => [
      [`phone/setting_${hero + 1}.png`, tile(hero)],
      [`phone/shop_${name}_bg.png`, ownFile(billCard(hero))],
      [`phone/month_card_vip_bg_${hero + 1}.png`, ownFile(offered(hero))],
      // The background of a call, which is loaded with the phone.
      [`phone/call_bg/call_bg_${hero + 1}.jpg`, () => halfOf(callPlace(where, 0.5))],
    ]),
  ),

  'phone/btn_accept.png': callButton('#3ecf92', false),
  'phonedialog/btn_accept.png': callButton('#3ecf92', false, 80),
  'phonedialog/btn_refuse.png': callButton('#f0466a', true, 80),
  'phonedialog/phone_tip_bg.png': sketch(400, 130, pen => {
    const form = roundRect(8, 10, 420, 100, 50);
    shadowed(pen, { color: faded('#14132c', 0.5), blur: 12, down: 5 }, () =>
      fill(pen, form, gradient(pen, [0, 0], [400, 130], ['#66629c', '#45436f', '#32314a'])),
    );
    pen.lineWidth = 2;
    pen.strokeStyle = gold(pen, [8, 10, 420, 100]);
    pen.stroke(form);
  }),
  'phone/phone_bg_mask.png': dim(0.4),
  'phone/call_tip.png': callMark('#3ecf92'),
  'phone/call_overdue.png': callMark('#f0607a'),
  'phone/call_call.png': callMark('#8b76e4'),

  'phone/icon_plot.png': badge('open-book'),
  'phone/icon_accompany.png': badge('sparkling-heart'),
  'phone/icon_holiday.png': badge('party-popper'),
  'phone/icon_favorite.png': badge('heart-with-ribbon'),
  'phone/icon_setting.png': badge('framed-picture'),
  'phone/icon_state_lock.png': state(pen => drawGlyph(pen, 'padlock', 30, 29, 26, ['#ffffff', '#d9d0ff'])),
  'phone/icon_state_readed.png': state(pen => {
    pen.lineWidth = 4;
    pen.strokeStyle = '#ffffff';
    pen.stroke(shape('M 20,30 L 27,37 L 41,22'));
  }),
  'phone/icon_state_new.png': state(pen => fill(pen, heart(30, 31, 26), '#ffd0dc')),
  // The parts of an episode card: its head, its rows, and the last row with a gap below.
  'phone/msg_summary_item_bg.png': sketch(680, 50, pen =>
    fill(
      pen,
      shape('M 0,50 L 0,24 Q 0,0 24,0 L 656,0 Q 680,0 680,24 L 680,50 Z'),
      gradient(pen, [0, 0], [680, 0], ['#cdbffb', '#ddd2fb', '#eee7ff']),
    ),
  ),
  'phone/more_paper.png': sketch(680, 83, pen => fill(pen, shape('M 0,0 L 680,0 L 680,83 L 0,83 Z'), episodePaper)),
  'phone/more_paper_last.png': sketch(680, 83, pen =>
    fill(pen, shape('M 0,0 L 680,0 L 680,51 Q 680,75 656,75 L 24,75 Q 0,75 0,51 Z'), episodePaper),
  ),
  'phone/more_item_bg.png': sketch(680, 83, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [680, 0], [faded('#a78ff0', 0), faded('#a78ff0', 0.8), faded('#a78ff0', 0)]);
    pen.fillRect(0, 80, 680, 1.6);
  }),
  'phone/img_quick_delete.png': strip(640, 130, ['#f6a9b8', '#f0607a'], 26),
  'phone/no_message.png': line('今天就聊到这里'),
  'phone/no_histroy_tip.png': line('以上是之前的消息'),

  'phone/shop_color_bg.png': ownFile(
    sketch(720, 1560, pen => {
      pen.fillStyle = gradient(pen, [0, 0], [500, 1560], ['#4a4696', '#7f70cc', '#c3a9e8', '#f3dff0']);
      pen.fillRect(0, 0, 720, 1560);
      glow(pen, [600, 200], 420, '#ffe8c8', 0.5);
      for (let i = 0; i < 40; i++) fill(pen, spark((i * 197) % 720, (i * 331) % 1500, 4 + (i % 5) * 2), faded('#ffffff', 0.28));
    }),
  ),
  'phone/shop_status_mask.png': sketch(720, 80, pen => {
    pen.fillStyle = gradient(pen, [0, 0], [0, 80], [faded('#1d1b43', 0.6), faded('#1d1b43', 0)]);
    pen.fillRect(0, 0, 720, 80);
  }),
  'phone/symbol_rmb.png': sketch(30, 40, pen => write(pen, '¥', 15, 20, { size: 34, font: fonts.sansBold, color: '#ffffff' })),
  'phone/phone_vip_bg.png': dim(0.72),
  'phone/phone_vip_tip.png': invitation,
  'phone/month_card_vip_tip.png': sketch(560, 90, pen => {
    const form = roundRect(6, 4, 548, 76, 38);
    shadowed(pen, { color: faded('#14132c', 0.5), blur: 10, down: 5 }, () =>
      fill(pen, form, gradient(pen, [0, 0], [0, 84], ['#fff0c8', '#f4cd85', '#dda257'])),
    );
    pen.lineWidth = 2.4;
    pen.strokeStyle = gold(pen, [6, 4, 548, 76]);
    pen.stroke(form);
    write(pen, '充值话费', 333, 39, { size: 32, color: '#7a4a20' }); // the game writes the hero's name before it
  }),
  'phone/month_card_vip_title.png': sketch(420, 130, pen => paintWordArt(pen, '陪伴话费', 210, 66, 74)),
  'phone/month_card_vip_gift.png': benefit(['#ec97b8', '#dc74a0', '#b84c82']),
  'phone/month_card_vip_gain.png': benefit(['#a99aeb', '#9182dc', '#6f63ba']),
  'phone/month_card_vip_cloth.png': sketch(150, 150, pen => {
    fill(pen, circle(75, 73, 64), gradient(pen, [20, 10], [130, 140], ['#ffe9f2', '#e9a9cc', '#9a5fa8']));
    pen.lineWidth = 3;
    pen.strokeStyle = gold(pen, [11, 9, 128, 128]);
    pen.stroke(circle(75, 73, 64));
    drawEmoji(pen, 'coat', 75, 72, 92);
  }),
} satisfies Recipes;

function halfOf(whole: ReturnType<typeof callPlace>): ReturnType<typeof callPlace> {
  const [width, height] = [whole.width / 2, whole.height / 2];
  return picture(width, height, pen => pen.drawImage(whole, 0, 0, width, height));
}
