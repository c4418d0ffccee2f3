/** Heroes who stand still, for the lines that name a gesture: "lu_cup_smile". They are as large as the figures that move. */
import type { Picture } from '../../draw/canvas';
import { moods, type MoodName } from '../../figures/face';
import { heroes } from '../../figures/people';
import { posed } from '../../figures/posed';
import { postures, type PostureName } from '../../figures/postures';

const names = ['lin', 'lu', 'gu', 'qin'];

export function still(name: string): (() => Picture) | undefined {
  const [who, posture, mood] = name.split('_');
  const person = heroes[names.indexOf(who!)];
  if (!person || !posture || !mood || !(posture in postures) || !(mood in moods)) return undefined;
  return () => posed(person, { width: 676, height: 720, tall: 720, posture: posture as PostureName, mood: mood as MoodName });
}
