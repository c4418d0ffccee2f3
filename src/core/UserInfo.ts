import { GoodsType } from './ids/GoodsType';

/** The player's record as the game server keeps it. */
export class UserInfo {
  userId = 0;
  /** Date of the player's first login. */
  createdAt = '';

  // Currencies and material
  diamond = 0;
  debris = 0;
  tatter = 0;
  sand = 0;
  catCoin = 0;
  memoryStone = 0;
  grassNum = 0;
  drawNum = 0;
  clothesCoinNum = 0;
  diamondCost = 0;
  /** Action power and pass tickets for commissions, each with its maximum. */
  currentPower = 0;
  powerLimit = 0;
  currentTicket = 0;
  ticketLimit = 0;

  // Affection of heroes 1 to 4: points and level
  feelLin = 0;
  feelLu = 0;
  feelGu = 0;
  feelQin = 0;
  feelLinLevel = 0;
  feelLuLevel = 0;
  feelGuLevel = 0;
  feelQinLevel = 0;

  // The heroine
  firstName = '';
  lastName = '';
  petName = '';
  /** Portrait 1 to 4; portrait 4 has no expressions. */
  headId = 0;
  mentalLevel = 1;
  mentalNum = 0;
  mentalLevelNeedNum = 0;
  mentalLevelHasNum = 0;

  /** The hero whom the player has chosen last, 1 to 4. */
  selectPersonId = 0;
  /** The furthest section of the main story that the player has reached, as a plot id. */
  plotId = '';
  sceneId = 0;
  /** The outfit of each hero; 0 or no entry is his default one. */
  decorateInfo: { personId: number; decorateId: number }[] = [];

  /** Makes a whole record from an answer; missing fields get their defaults. */
  static from(answer: Partial<UserInfo>): UserInfo {
    const given = Object.entries(answer).filter(([, value]) => value !== null && value !== undefined);
    return Object.assign(new UserInfo(), Object.fromEntries(given));
  }
}

type Field = { [K in keyof UserInfo]: UserInfo[K] extends number ? K : never }[keyof UserInfo];

/**
 * The field of the player's record for each currency. A new currency is a row here; then the compiler and the tests name what it still
 * lacks.
 */
export const purse = {
  [GoodsType.DIAMOND]: 'diamond',
  [GoodsType.DEBRIS]: 'debris',
  [GoodsType.TATTER]: 'tatter',
  [GoodsType.SANDOFTIME]: 'sand',
  [GoodsType.CATCOIN]: 'catCoin',
  [GoodsType.BRANCHTOOL]: 'memoryStone',
  [GoodsType.GRASSNUM]: 'grassNum',
  [GoodsType.DELEGATE_POWER]: 'currentPower',
  [GoodsType.CLOTHESCOIN]: 'clothesCoinNum',
  [GoodsType.DRAW_MATERIAL]: 'drawNum',
  [GoodsType.DELEGATETICKET]: 'currentTicket',
} as const satisfies Partial<Record<GoodsType, Field>>;

export type Currency = keyof typeof purse;
export const isCurrency = (type: number): type is Currency => type in purse;

/** The fields for affection points and level, by hero. */
export const feelings: Partial<Record<number, readonly [amount: Field, level: Field]>> = {
  1: ['feelLin', 'feelLinLevel'],
  2: ['feelLu', 'feelLuLevel'],
  3: ['feelGu', 'feelGuLevel'],
  4: ['feelQin', 'feelQinLevel'],
};
