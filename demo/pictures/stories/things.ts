/** What a story shows large: a thing, or a moment that fills the stage. A new one is a row here. */
import { newPen, picture, shadowed, type Pen, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { roundRect } from '../../draw/curves';
import { glow, gradient } from '../../draw/light';
import { heroes } from '../../figures/people';
import { posed } from '../../figures/posed';
import { drawEmoji, type Emoji } from '../recipes/icons';
import { write } from '../recipes/letters';
import { gold } from '../recipes/sketch';
import { scene } from './scenes';

/** Things that a player may look at for the length of a line. The second text is written on them. */
const things: Readonly<Record<string, readonly [icon: Emoji, writing?: string]>> = {
  half_ticket: ['ticket', '归月号 23:07 明天'],
  half_ticket_edge: ['ticket', '一排针孔'],
  half_ticket_2: ['ticket', '归月号 二号舱'],
  half_ticket_4: ['ticket', '归月号 四号舱'],
  whole_ticket: ['admission-tickets', '别让他一个人来'],
  four_tickets: ['admission-tickets', '四个半张'],
  ticket_and_watch: ['watch', '半张船票'],
  ticket_window: ['ticket', '售票'],
  watch: ['watch'],
  clock_hand: ['hourglass-not-done', '11:07'],
  coin: ['sports-medal', '♪'],
  paper_moon: ['crescent-moon'],
  key_7: ['old-key', '七'],
  door_7: ['old-key', '七号舱 阮月'],
  tape_label: ['optical-disk', '明天录'],
  phone: ['mobile-phone', '家里'],
  mirror_shard: ['gem-stone'],
  three_threads: ['thread'],
  last_report: ['scroll', '无目击者'],
  lighthouse_bulb: ['glowing-star', '灯正常'],
  receipt: ['scroll', '猫粮'],
};

const side = 420;

function paintThing(pen: Pen, [icon, writing]: readonly [Emoji, string?], size: number): void {
  glow(pen, [0, 0], size * 0.49, '#ffe8bd', 0.5);
  shadowed(pen, { color: faded('#14122e', 0.6), blur: 20, down: 12 }, () => drawEmoji(pen, icon, 0, -size * 0.06, size * 0.62));
  if (!writing) return;
  const wide = writing.length * 26 + 44;
  pen.fillStyle = faded('#232246', 0.88);
  pen.fill(roundRect(-wide / 2, size * 0.3, wide, 50, 25));
  pen.lineWidth = 1.5;
  pen.strokeStyle = gold(pen, [-wide / 2, size * 0.3, wide, 50]);
  pen.stroke(roundRect(-wide / 2, size * 0.3, wide, 50, 25));
  write(pen, writing, 0, size * 0.3 + 25, { size: 26, color: '#eff0ff' });
}

export function thing(name: string): (() => Picture) | undefined {
  const shown = things[name];
  if (!shown) return undefined;
  return () =>
    picture(side, side, pen => {
      pen.translate(side / 2, side / 2);
      paintThing(pen, shown, side);
    });
}

interface Moment {
  /** As a scene is named. */
  at: string;
  thing?: readonly [Emoji, string?];
  /** Heroes by their numbers, from left to right. */
  people?: readonly number[];
}

/** Pictures that fill the stage. */
const moments: Readonly<Record<string, Moment>> = {
  ticket_lamp: { at: 'office_night_clear', thing: ['ticket', '别让他一个人来'], people: [1] },
  thermometer: { at: 'clinic_night_rain', thing: ['heart-with-ribbon'], people: [3] },
  ship_reflection: { at: 'harbour_ship_night_clear', thing: ['crescent-moon'] },
  ship_moon: { at: 'harbour_ship_night_clear', thing: ['full-moon'] },
  mirror_dancers: { at: 'ship_ballroom_night_clear', thing: ['crystal-ball'], people: [1, 2, 4] },
  portrait: { at: 'ship_studio_night_clear', thing: ['framed-picture', '阮月'] },
  wall_between: { at: 'hotel_hall_night_clear', thing: ['open-book'] },
  six_backs_1: { at: 'street_dawn_clear', people: [1, 2, 3, 4] },
  six_backs_2: { at: 'street_dawn_clear', people: [2, 1, 3, 4] },
  six_backs_3: { at: 'street_dawn_clear', people: [3, 1, 2, 4] },
  six_backs_4: { at: 'street_dawn_clear', people: [4, 1, 2, 3] },
  duck: { at: 'ceiling_dawn_clear', thing: ['feather', '鸭子'] },
  duck_ship: { at: 'ceiling_dawn_clear', thing: ['feather', '船'] },
  green_scarf: { at: 'waiting_hall_night_fog', thing: ['scarf'] },
  paper_boat: { at: 'waiting_hall_night_fog', thing: ['envelope', '纸船'] },
  moon_window: { at: 'first_aid_night_clear', thing: ['full-moon'] },
  coriath: { at: 'clinic_night_clear', people: [3] },
  moon_door_light: { at: 'moon_hill_night_clear', thing: ['old-key', '门'] },
};

export function moment(name: string): (() => Picture) | undefined {
  const shown = moments[name];
  const behind = shown && scene(shown.at);
  return behind && (() => paintMoment(shown, behind()));
}

function paintMoment({ people = [], thing }: Moment, behind: Picture): Picture {
  const pen = newPen(1560, 720);
  pen.filter = 'blur(5px)';
  pen.drawImage(behind, -10, -10, 1580, 740);
  pen.filter = 'none';
  people.forEach((hero, i) => {
    const x = 780 + (i - (people.length - 1) / 2) * 330;
    pen.drawImage(posed(heroes[hero - 1]!, { width: 676, height: 720, tall: 720, mood: 'smile' }), x - 338, 40);
  });
  if (thing) {
    pen.save();
    pen.translate(people.length ? 1120 : 780, 300);
    paintThing(pen, thing, 460);
    pen.restore();
  }
  pen.fillStyle = gradient(pen, [0, 420], [0, 720], [faded('#17163a', 0), faded('#17163a', 0.8)]);
  pen.fillRect(0, 420, 1560, 300);
  return pen.canvas;
}
