import { CommonParams } from '../core/CommonParams';
import { StringUtil } from '../core/tables/StringUtil';

/** How the story calls the heroine and her cat. Who has no name yet gets a stand-in. */
export interface Names {
  catName: string;
  nickName: string;
  /** Where the story calls her "me": what she has called herself. */
  fullName?: string;
}

const orElse = (name: string, key: string): string => (name.trim() ? name : StringUtil.UtilText(key));

/** What she is called until she has a name: in the prologue, and after it. */
const standIns = ['me', 'defaut_firstName_ex'] as const;

/** From the player's record. Stand-ins are written into it, so that all screens say the same. */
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

/** Puts the names into a line, exactly as they were typed. */
export function fillNames(text: string, { catName, nickName, fullName = nickName }: Names): string {
  const { firstName, lastName } = CommonParams.userInfo;
  const names: Record<string, string> = { CAT: catName, NICK: nickName, NICK_EX: fullName, FIRST: firstName, LAST: lastName };
  return text.replaceAll(/\[%(CAT|NICK|NICK_EX|FIRST|LAST)%\]/g, (_place, name: string) => names[name]!);
}

/** The name on the plate: of the heroine only her own, whatever stands round it. */
export function speakerOf(roleID: string, { catName, nickName }: Names): string {
  const { firstName, lastName } = CommonParams.userInfo;
  if (roleID.includes('[%NICK%]')) return nickName;
  if (roleID.includes('[%LAST%]')) return lastName;
  if (roleID.includes('[%FIRST%]')) return firstName;
  return roleID.replace('[%CAT%]', () => catName);
}

/** Whose colours the plate has: 0 the heroine's, 1 to 4 a hero's, 5 everybody else's. */
export function plateOf(roleID: string): number {
  if (/\[%(NICK|LAST|FIRST)%\]/.test(roleID)) return 0;
  return [1, 2, 3, 4].find(hero => roleID.includes(StringUtil.QueryPersonName(hero))) ?? 5;
}
