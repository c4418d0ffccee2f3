import type { Flag, Goods, LevelGains } from './base';

export interface UserCardDTO {
  /** Identifies this card of the player; `cardId` is its design. */
  cardOrder: number;
  cardId: number;
  personId: number;
  cardQuality: number;
  cardType: number;
  level: number;
  needExp: number;
  star: number;
  isLock: Flag;
  /** The values of attributes 1 to 4 joined by ","; "0" for a missing attribute. */
  cardAttribute: string;
  showRedDot?: boolean;
  showRedDot_end?: boolean;
}

export interface PieceCardDTO extends UserCardDTO {
  pieceTatterCount: number;
}

export interface PoolCardDTO {
  cardId: number;
  cardQuality: number;
  isLock: Flag;
}

/** A card level. `exp` is the total experience that it needs. */
export interface CardLevelDTO {
  levelId: number;
  exp: number;
  addAttr: number;
}

export interface CardMaterialDTO {
  goodId: number;
  hasNum: number;
  addExp: number;
  costCatCoin: number;
}

export interface CardStarConfigDTO {
  upgradeLevel: number;
  costList: { id: number; type: number; hasNum: number; needNum: number }[];
  showUpgradeRedDot: boolean;
}

export interface CardLevelUpDTO extends LevelGains {
  level: number;
  cardAttribute: string;
  needExp: number;
  /** The remaining amount of each material, joined by ",", in the order of the material list. */
  newDebris: string;
  showUpgradeRedDot: boolean;
  rewardList: Goods[];
}

export interface CardStarUpDTO {
  starId: number;
  rewardList: Goods[];
  showStoryRedDot: boolean;
  showUpgradeRedDot: boolean;
}

export interface CardStoryRecordDTO {
  plotId: string;
  isUnlocked: boolean;
  isRead: boolean | Flag;
}

export interface CardExchangeDTO {
  cardId: number;
  cardCost: { type: number; num: number }[];
  cardQuality: number;
}

export interface DrawTaskDTO {
  taskId: string;
  getSRCount: number;
  isGetTenDrawDiscount: boolean;
  showThirtyDrawSSR: boolean;
}

export interface QuickDrawElementDTO {
  id: number;
  cardQuality: number;
  isNewCard: Flag;
  type: number;
}

export interface DrawDTO extends LevelGains {
  quickDrawElementDTOList: QuickDrawElementDTO[];
  nextTaskId: string;
  drawNum: number;
  getSRCount: number;
  addGoodFeelNum: number;
  showThirtyDrawSSR: boolean;
}
