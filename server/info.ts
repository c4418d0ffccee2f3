import type { UserInfoDTO } from '../src/net/answers/info';
import type { AtStart, Player } from './players';
import { reachedPlot } from './plot';
import { refuse } from './refuse';
import type { Routes } from './routes';

/** The record as the client gets it, but for what follows from the other drawers. */
type User = Omit<UserInfoDTO, 'plotId'>;

const newcomer: User = {
  userId: 0,
  firstName: '',
  lastName: '',
  petName: '',
  headId: 1,
  createdAt: '',
  diamond: 0,
  debris: 0,
  tatter: 0,
  sand: 0,
  catCoin: 1000,
  memoryStone: 0,
  grassNum: 0,
  clothesCoinNum: 0,
  drawNum: 0,
  diamondCost: 0,
  currentPower: 100,
  powerLimit: 100,
  currentTicket: 5,
  ticketLimit: 5,
  feelLin: 0,
  feelLu: 0,
  feelGu: 0,
  feelQin: 0,
  feelLinLevel: 1,
  feelLuLevel: 1,
  feelGuLevel: 1,
  feelQinLevel: 1,
  selectPersonId: 0,
  sceneId: 0,
  decorateInfo: [1, 2, 3, 4].map(personId => ({ personId, decorateId: 0 })),
  mentalLevel: 1,
  mentalNum: 0,
  mentalLevelNeedNum: 60,
  mentalLevelHasNum: 0,
};

const named: User = { ...newcomer, firstName: '阮', lastName: '棠', petName: '年糕', selectPersonId: 1 };

export const userAtStart: AtStart<User> = {
  new: newcomer,
  mid: {
    ...named,
    diamond: 680,
    debris: 120,
    tatter: 45,
    sand: 30,
    catCoin: 26_500,
    memoryStone: 6,
    grassNum: 40,
    clothesCoinNum: 12,
    drawNum: 11,
    diamondCost: 320,
    currentPower: 86,
    powerLimit: 130,
    feelLin: 104,
    feelLu: 24,
    feelGu: 17,
    feelQin: 1,
    feelLinLevel: 10,
    feelLuLevel: 6,
    feelGuLevel: 5,
    feelQinLevel: 2,
    mentalLevel: 15,
    mentalNum: 2140,
    mentalLevelNeedNum: 300,
    mentalLevelHasNum: 140,
  },
  late: {
    ...named,
    diamond: 18_880,
    debris: 2400,
    tatter: 1650,
    sand: 900,
    catCoin: 1_280_000,
    memoryStone: 99,
    grassNum: 888,
    clothesCoinNum: 260,
    drawNum: 120,
    diamondCost: 32_000,
    currentPower: 175,
    powerLimit: 180,
    currentTicket: 9,
    ticketLimit: 10,
    feelLin: 2654,
    feelLu: 1417,
    feelGu: 1079,
    feelQin: 779,
    feelLinLevel: 50,
    feelLuLevel: 35,
    feelGuLevel: 30,
    feelQinLevel: 25,
    mentalLevel: 42,
    mentalNum: 21_600,
    mentalLevelNeedNum: 900,
    mentalLevelHasNum: 350,
  },
};

const userInfo = (player: Player): UserInfoDTO => ({ ...player.user, plotId: reachedPlot(player.plot) });

const forbidden = ['官方', '客服', '管理员'];
const isDecent = (name: string): boolean => !forbidden.some(word => name.includes(word));
function checkLength(name: string, most: number): void {
  if (!name.trim() || name.length > most) refuse('1000008', `a name has 1 to ${most} characters, not "${name}"`);
}

export const info = {
  'info/queryUserInfo': (_, player) => userInfo(player),

  'info/doServerLogin': (_, player) => {
    const { account } = player;
    const isFirstLogin = account.stage === 'new' && account.logins === 0 ? 1 : 0;
    account.logins++;
    return { ...userInfo(player), isFirstLogin };
  },

  'info/editName': ({ firstName, lastName }, { user }) => {
    checkLength(firstName, 2);
    checkLength(lastName, 4);
    if (!isDecent(firstName + lastName)) return false;
    Object.assign(user, { firstName, lastName });
    return true;
  },

  'info/editPetName': ({ name }, { user }) => {
    checkLength(name, 5);
    if (!isDecent(name)) return false;
    user.petName = name;
    return true;
  },

  'info/editHeadId': ({ headId }, { user }) => {
    if (headId < 1 || headId > 4) refuse('1000008', `there is no portrait ${headId}`);
    user.headId = headId;
    return true;
  },
} satisfies Routes<`info/${string}`>;
