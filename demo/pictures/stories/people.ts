/** Heroes who stand still, for the lines that name a gesture: "lu_cup_smile". */
import type { Picture } from '../../draw/canvas';
import { moods, type MoodName } from '../../figures/face';
import { heroes } from '../../figures/people';
import { standing } from '../../figures/portraits';

const names = ['lin', 'lu', 'gu', 'qin'];

export function still(name: string): (() => Picture) | undefined {
  const [who, , mood] = name.split('_');
  const person = heroes[names.indexOf(who!)];
  if (!person || !mood || !(mood in moods)) return undefined;
  return () => standing(person, { width: 676, height: 720, mood: mood as MoodName });
}
