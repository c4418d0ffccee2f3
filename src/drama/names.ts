import { CommonParams } from '../core/CommonParams';
import { StringUtil } from '../core/tables/StringUtil';

/** The names of the heroine and her cat in a story. Missing names have defaults. */
export interface Names {
  catName: string;
  nickName: string;
  /** The name that the player has chosen, for lines in which the story calls her "me". */
  fullName?: string;
}

const orElse = (name: string, key: string): string => (name.trim() ? name : StringUtil.UtilText(key));

/** Text keys of the default names, in the prologue and after it. */
const standIns = ['me', 'defaut_firstName_ex'] as const;

/** Reads the names from the player's record. Defaults are written into the record, so that all screens show the same name. */
export function namesOfPlayer(standIn: (typeof standIns)[number] = 'defaut_firstName_ex'): Names {
  const { userInfo } = CommonParams;
  userInfo.petName = orElse(userInfo.petName, 'lanka');
  if (!userInfo.firstName.trim()) Object.assign(userInfo, { firstName: StringUtil.UtilText(standIn), lastName: '' });
  return { catName: userInfo.petName, nickName: userInfo.firstName + userInfo.lastName };
}

export function isNameless(): boolean {
  const { firstName, lastName } = CommonParams.userInfo;
  return standIns.some(key => StringUtil.UtilText(key) === firstName + lastName);
}

/** Fills the names into a line. */
export function fillNames(text: string, { catName, nickName, fullName = nickName }: Names): string {
  const { firstName, lastName } = CommonParams.userInfo;
  const names: Record<string, string> = { CAT: catName, NICK: nickName, NICK_EX: fullName, FIRST: firstName, LAST: lastName };
  return text.replaceAll(/\[%(CAT|NICK|NICK_EX|FIRST|LAST)%\]/g, (_place, name: string) => names[name]!);
}

/** The speaker's name for the name plate. For the heroine only her name, without the text around the placeholder. */
export function speakerOf(roleID: string, { catName, nickName }: Names): string {
  const { firstName, lastName } = CommonParams.userInfo;
  if (roleID.includes('[%NICK%]')) return nickName;
  if (roleID.includes('[%LAST%]')) return lastName;
  if (roleID.includes('[%FIRST%]')) return firstName;
  return roleID.replace('[%CAT%]', () => catName);
}

/** The colours of the name plate: 0 for the heroine, 1 to 4 for a hero, 5 for everybody else. */
export function plateOf(roleID: string): number {
  if (/\[%(NICK|LAST|FIRST)%\]/.test(roleID)) return 0;
  return [1, 2, 3, 4].find(hero => roleID.includes(StringUtil.QueryPersonName(hero))) ?? 5;
}
