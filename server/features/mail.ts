import written from '../../demo/story/letters.json';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { dayOf, startOfDay } from '../rules/calendar';
import { claimRewards, isClaimable, rewardStateOf, type Reward } from '../rules/claims';
import { typeOf } from '../rules/goods';

interface Letter {
  title: string;
  text: string;
  /** The amount of each enclosed good, by id. */
  goods: Readonly<Record<string, number | undefined>>;
  /** How many days the letter is dated back. */
  daysLate?: number;
}

/** The letters in the order in which they arrive, one a day. Ids begin with 1. */
const letters: readonly Letter[] = written;

declare module '../machinery/Player' {
  interface Player {
    mail: {
      /** The number of letters on the player's first day. */
      first: number;
      read: number[];
      deleted: number[];
    };
  }
}

const rewardOf = (id: number): Reward => {
  const goods = Object.entries(letters[id - 1]!.goods).map(([good, num]) => ({ type: typeOf(Number(good)), id: Number(good), num: num! }));
  return { name: `letter ${id}`, isReached: goods.length > 0, goods };
};

const firstDay = ({ user }: Player): number => dayOf(Date.parse(user.createdAt));

/** The ids of the letters in the mailbox, the latest first. */
function lettersOf(player: Player, { now }: World): number[] {
  const { first, deleted } = player.mail;
  const count = Math.min(letters.length, first + dayOf(now) - firstDay(player));
  return Array.from({ length: count }, (_, i) => count - i).filter(id => !deleted.includes(id));
}

const timeOf = (player: Player, id: number): number =>
  startOfDay(firstDay(player) + id - player.mail.first - (letters[id - 1]!.daysLate ?? 0));

/** Refuses a letter that is not in the mailbox. */
function find(id: number, player: Player, world: World): number {
  return lettersOf(player, world).includes(id) ? id : refuse('1700001', `she has no letter ${id}`);
}

const unclaimed = (player: Player, world: World): Reward[] =>
  lettersOf(player, world)
    .map(rewardOf)
    .filter(reward => isClaimable(player, reward));

function read({ mail }: Player, ids: readonly number[]): void {
  mail.read = [...new Set([...mail.read, ...ids])];
}

export const feature: Feature = {
  startData: {
    mail: {
      new: { first: 2, read: [], deleted: [] },
      mid: { first: 5, read: [1, 2], deleted: [] },
      late: { first: 11, read: [6], deleted: [] },
    },
  },
  routes: {
    'email/queryAllEmail': (_, player, world) =>
      lettersOf(player, world).map(id => ({
        emailId: id,
        emailTitle: letters[id - 1]!.title,
        hasRead: player.mail.read.includes(id),
        hasReceived: !isClaimable(player, rewardOf(id)),
        time: `${timeOf(player, id)}`,
      })),

    'email/queryDetailEmail': ({ emailId }, player, world) => {
      const id = find(emailId, player, world);
      const reward = rewardOf(id);
      read(player, [id]);
      return { emailContent: letters[id - 1]!.text, rewardGoods: [...reward.goods], hasReceived: !isClaimable(player, reward) };
    },

    'email/getReward': ({ emailId }, player, world) => {
      const reward = rewardOf(find(emailId, player, world));
      return rewardStateOf(player, reward) ? claimRewards(player, [reward], world, { codes: ['1700001', '1700002'] }).goods : [];
    },

    'email/getAllReward': (_, player, world) => {
      read(player, lettersOf(player, world));
      return claimRewards(player, unclaimed(player, world), world).goods;
    },

    'email/deleteEmail': ({ emailId }, player, world) => {
      const id = find(emailId, player, world);
      if (isClaimable(player, rewardOf(id))) refuse('1000008', `something lies in letter ${id}`);
      player.mail.deleted.push(id);
      return { result: true };
    },

    'email/deleteAllEmails': (_, player, world) => {
      if (unclaimed(player, world).length) refuse('1000008', 'something lies in her letters');
      player.mail.deleted.push(...lettersOf(player, world));
      return { result: true };
    },
  },
  redDots: {
    showEmailRedDot: (player, world) =>
      unclaimed(player, world).length > 0 || lettersOf(player, world).some(id => !player.mail.read.includes(id)),
  },
};
