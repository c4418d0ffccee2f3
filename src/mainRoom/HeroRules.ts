import { RandomUtil } from '../core/util/RandomUtil';
import { StringUtil } from '../core/tables/StringUtil';

/** Animations for a hero's low, middle and high mood. */
const faces = {
  FACE_1_1: 'nanguo',
  FACE_1_2: 'talk_2',
  FACE_1_3: 'daxiao',
  FACE_2_1: 'nanguo',
  FACE_2_2: 'talk_2',
  FACE_2_3: 'kaixin',
  FACE_3_1: 'xianqi',
  FACE_3_2: 'talk_2',
  FACE_3_3: 'talk_2',
  FACE_4_1: 'nanguo',
  FACE_4_2: 'talk_2',
  FACE_4_3: 'talk_2',
};

/** Outfits with larger figures, and with an action and lines of their own. */
const chengnian = ['lin', 'lu', 'gu', 'qin'].map(name => `res/spine/${name}_chengnian/${name}_chengnian.sk`);
const scales: Partial<Record<string, number>> = {
  'res/spine/nanzhu_skin/nanzhu_skin_1_2.sk': 0.6,
  ...Object.fromEntries(chengnian.map(path => [path, 0.5])),
};

export type MoodBand = 1 | 2 | 3;

export const moodBand = (mood: number): MoodBand => (mood < 10 ? 1 : mood < 90 ? 2 : 3);

export const faceOf = (hero: number, band: MoodBand): string => faces[`FACE_${hero}_${band}` as keyof typeof faces];

/** The scale at which a figure is as tall as the others. */
export const scaleOf = (skeleton: string): number => scales[skeleton] ?? 0.3;

/** A random action and line for a touch. The line is the key of both the text and the voice. */
export function touchLine(hero: number, skeleton: string): { action: string; line: string } {
  const action = chengnian.includes(skeleton) ? 6 : RandomUtil.limitFloorInt(1, 6);
  const count = Number.parseInt(StringUtil.UtilText(`touch_talk_num_${hero}_${action}`), 10) || 1;
  return { action: `action_${action}`, line: `touch_talk_${hero}_${action}_${RandomUtil.limitFloorInt(1, count + 1)}` };
}
