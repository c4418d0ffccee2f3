import { GameUtil } from '../core/GameUtil';

/** The key of the text that says what is wrong with the heroine's name; nothing when it can be sent. */
export function wrongWith(firstName: string, lastName: string): string | undefined {
  if (GameUtil.isBlankString(firstName) || firstName.length > 2) return 'zhinengyigezi_ex';
  if (GameUtil.isBlankString(lastName)) return 'name_length_tips_1';
  return lastName.length > 4 ? 'name_length_tips' : undefined;
}
