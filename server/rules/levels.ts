import { FeelLevelConfig } from '../../src/core/FeelLevelConfig';
import { feelings } from '../../src/core/UserInfo';
import type { MentalUpgrade } from '../../src/net/answers/base';
import type { UserInfoDTO } from '../../src/net/answers/info';
import { refuse } from '../machinery/refuse';

const HIGHEST = 100;
/** Experience from a mental level to the next. */
const needed = (level: number): number => (level < HIGHEST ? 40 + 20 * level : 0);
/** Action power that the player gets with each new level. */
const POWER_BONUS = 20;
/** By how much each level raises the limit of action power. */
const LIMIT_BONUS = 2;
/** The most action power that refills at a level. */
export const powerLimitAt = (level: number): number => 100 + LIMIT_BONUS * (level - 1);

/** The fields of the user record for a mental level with some experience towards the next. */
export function mentalAt(mentalLevel: number, mentalLevelHasNum: number): Partial<UserInfoDTO> {
  const before = Array.from({ length: mentalLevel - 1 }, (_, index) => needed(index + 1));
  return {
    mentalLevel,
    mentalLevelHasNum,
    mentalLevelNeedNum: needed(mentalLevel),
    mentalNum: before.reduce((sum, num) => sum + num, mentalLevelHasNum),
    powerLimit: powerLimitAt(mentalLevel),
  };
}

export function addMental(user: UserInfoDTO, num: number): MentalUpgrade | undefined {
  const { mentalLevel: before, powerLimit: powerLimitOri } = user;
  user.mentalNum += num;
  user.mentalLevelHasNum += num;
  while (user.mentalLevel < HIGHEST && user.mentalLevelHasNum >= needed(user.mentalLevel))
    user.mentalLevelHasNum -= needed(user.mentalLevel++);
  user.mentalLevelNeedNum = needed(user.mentalLevel);
  const levels = user.mentalLevel - before;
  if (!levels) return undefined;
  const getPower = POWER_BONUS * levels;
  user.currentPower += getPower;
  user.powerLimit += LIMIT_BONUS * levels;
  return { mentalLevel: user.mentalLevel, getPower, powerLimitOri, powerLimitCurrent: user.powerLimit };
}

/** Raises a hero's affection. Returns his new level, or 0 when it did not rise. */
export function addFeeling(user: UserInfoDTO, personId: number, num: number): number {
  const [amount, level] = feelings[personId] ?? refuse('1000008', `there is no hero ${personId}`);
  const before = user[level];
  user[amount] += num;
  user[level] = FeelLevelConfig.getFeelLevel(user[amount]);
  return user[level] > before ? user[level] : 0;
}
