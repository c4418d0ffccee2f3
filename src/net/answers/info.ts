import type { Flag } from './base';

/** The player's record. Every answer carries it whole, and the client replaces the one it had. */
export interface UserInfoDTO {
  userId: number;
  firstName: string;
  lastName: string;
  petName: string;
  headId: number;
  createdAt: string;

  diamond: number;
  debris: number;
  tatter: number;
  sand: number;
  catCoin: number;
  memoryStone: number;
  grassNum: number;
  clothesCoinNum: number;
  drawNum: number;
  diamondCost: number;

  currentPower: number;
  powerLimit: number;
  currentTicket: number;
  ticketLimit: number;

  feelLin: number;
  feelLu: number;
  feelGu: number;
  feelQin: number;
  feelLinLevel: number;
  feelLuLevel: number;
  feelGuLevel: number;
  feelQinLevel: number;
  selectPersonId: number;

  plotId: string;
  sceneId: number;
  decorateInfo: { personId: number; decorateId: number }[];

  mentalLevel: number;
  mentalNum: number;
  mentalLevelNeedNum: number;
  mentalLevelHasNum: number;
}

export interface ServerLoginDTO extends UserInfoDTO {
  isFirstLogin: Flag;
}
