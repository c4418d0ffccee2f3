import { GameUtil } from '../core/GameUtil';

/** Checks the heroine's name. Returns the text key of the error message, or nothing for a valid name. */
export function wrongWith(firstName: string, lastName: string): string | undefined {
  if (GameUtil.isBlankString(firstName) || firstName.length > 2) return 'zhinengyigezi_ex';
  if (GameUtil.isBlankString(lastName)) return 'name_length_tips_1';
  return lastName.length > 4 ? 'name_length_tips' : undefined;
}
