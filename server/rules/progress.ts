import { CardQuality } from '../../src/core/ids/CardQuality';
import { MissionType } from '../../src/core/ids/MissionType';
import { feelings } from '../../src/core/UserInfo';
import type { World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { cardsOf } from './cards';
import { counted, type Counted } from './counts';
import { heroes } from './heroes';

const countCards = (player: Player, personId: number, quality: number): number =>
  cardsOf(player, personId).filter(card => card.cardQuality >= quality).length;

/** Mission kinds that look at the player's current state instead of counted actions. Hero 0 stands for all heroes. */
const currentValues: { [Kind in MissionType]?: (player: Player, personId: number) => number } = {
  [MissionType.MENTALLEVEL]: ({ user }) => user.mentalLevel,
  [MissionType.ALLPLOTSELECTION]: ({ choices }) => Object.values(choices).filter(choice => choice !== 'bought').length,
  [MissionType.CG]: ({ cgs }) => cgs.length,
  [MissionType.SSRNum]: (player, personId) => countCards(player, personId, CardQuality.SSR),
  [MissionType.SPNUM]: (player, personId) => countCards(player, personId, CardQuality.SP),
  [MissionType.CARDNUM]: (player, personId) => countCards(player, personId, CardQuality.N),
  [MissionType.CARDUPTOLEVEL]: (player, personId) => Math.max(0, ...cardsOf(player, personId).map(({ level }) => level)),
  [MissionType.GOODFEELLEVEL]: ({ user }, personId) => Math.max(...(personId ? [personId] : heroes).map(hero => user[feelings[hero]![1]])),
};

interface ProgressOptions {
  /** The period in which actions count: today for a daily mission, ever for an achievement. */
  time: keyof Counted;
  /** Only what belongs to this hero counts. */
  personId?: number;
}

/** The player's progress in a mission or an achievement of this kind. */
export const progressOf = (player: Player, kind: MissionType, world: World, { time, personId = 0 }: ProgressOptions): number =>
  currentValues[kind]?.(player, personId) ?? counted(player, kind, world, personId)[time];
