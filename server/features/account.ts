/*
 * Holds the user record that each kind of test player begins with, and answers the requests that
 * read or edit it. The three starts grow out of each other by spreading, so a later entry replaces
 * what came from the earlier record. The edit routes check the input first and then write straight
 * into the player's user, which queryUserInfo hands out whole. Bad lengths and ids end in a
 * refusal, while a forbidden word only answers false.
 */
import { PROLOGUE } from '../../src/core/dramas/PlotId';
import { FeelLevelConfig } from '../../src/core/FeelLevelConfig';
import { UserInfo } from '../../src/core/UserInfo';
import type { UserInfoDTO } from '../../src/net/answers/info';
import type { Feature } from '../machinery/Feature';
import { startOf, type AtStart } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { mentalAt } from '../rules/levels';

declare module '../machinery/Player' {
  interface Player {
    /** The phone of the player's last login. */
    device: { id: string };
  }
}

/**
 * Works out each level from its points, so that the two can't disagree in a start record. The
 * order of the arguments is that of heroes 1 to 4.
 */
const affection = (lin: number, lu: number, gu: number, qin: number) => ({
  feelLin: lin,
  feelLu: lu,
  feelGu: gu,
  feelQin: qin,
  feelLinLevel: FeelLevelConfig.getFeelLevel(lin),
  feelLuLevel: FeelLevelConfig.getFeelLevel(lu),
  feelGuLevel: FeelLevelConfig.getFeelLevel(gu),
  feelQinLevel: FeelLevelConfig.getFeelLevel(qin),
});

/**
 * The assignment goes onto a fresh UserInfo, so fields that are not listed here keep the defaults
 * of that class.
 */
const newcomer: UserInfoDTO = Object.assign(new UserInfo(), {
  selectPersonId: 1,
  plotId: PROLOGUE,
  headId: 1,
  catCoin: 1000,
  currentPower: 100,
  currentTicket: 5,
  ticketLimit: 5,
  ...mentalAt(1, 0),
  decorateInfo: [1, 2, 3, 4].map(personId => ({ personId, decorateId: 0 })),
  ...affection(0, 0, 0, 0),
});

const named: UserInfoDTO = { ...newcomer, firstName: '阮', lastName: '棠', petName: '年糕' };

const userAtStart: AtStart<UserInfoDTO> = {
  new: newcomer,
  mid: {
    ...named,
    plotId: '300100100',
    ...affection(104, 24, 17, 1),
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
    ...mentalAt(15, 140),
  },
  late: {
    ...named,
    plotId: '1000100100100100100100',
    ...affection(2654, 1417, 1079, 779),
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
    currentTicket: 9,
    ticketLimit: 10,
    ...mentalAt(42, 350),
  },
};

const forbidden = ['官方', '客服', '管理员'];
const isDecent = (name: string): boolean => !forbidden.some(word => name.includes(word));
/**
 * Spaces alone count as no name, but the length is taken untrimmed: with a limit of 2, a letter
 * and two spaces is too long.
 */
function checkLength(name: string, most: number): void {
  if (!name.trim() || name.length > most) refuse('1000008', `a name has 1 to ${most} characters, not "${name}"`);
}

export const feature: Feature = {
  startData: { user: userAtStart, device: { new: { id: '' }, mid: { id: '' }, late: { id: '' } } },
  routes: {
    'info/queryUserInfo': (_, { user }) => user,

    'info/doServerLogin': (_, player) => {
      const { account, user } = player;
      // Must be read before the count goes up: the first login of a new account finds 0 and
      // answers 1, the next finds 1 and answers 0. Players that start as mid or late get 0 from
      // the beginning.
      const isFirstLogin = startOf(account.uuid) === 'new' && account.logins === 0 ? 1 : 0;
      account.logins++;
      return { ...user, isFirstLogin };
    },

    'info/editName': ({ firstName, lastName }, { user }) => {
      checkLength(firstName, 2);
      checkLength(lastName, 4);
      // The two parts are tested as one string, because a forbidden word may be split between
      // them: 官 and 方 pass alone but not together.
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

    'info/editSelectedPerson': ({ personId }, { user }) => {
      if (![1, 2, 3, 4].includes(personId)) refuse('1000008', `there is no hero ${personId}`);
      user.selectPersonId = personId;
      return { result: true };
    },

    'pay/recordDeviceId': ({ deviceId }, { device }) => {
      device.id = deviceId;
      return { result: true };
    },
  },
};
