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

/** These kinds ask how far she is, and not what she has done. With hero 0 all of them count. */
const standings: { [Kind in MissionType]?: (player: Player, personId: number) => number } = {
  [MissionType.MENTALLEVEL]: ({ user }) => user.mentalLevel,
  [MissionType.ALLPLOTSELECTION]: ({ choices }) => Object.values(choices).filter(choice => choice !== 'bought').length,
  [MissionType.CG]: ({ cgs }) => cgs.length,
  [MissionType.SSRNum]: (player, personId) => countCards(player, personId, CardQuality.SSR),
  [MissionType.SPNUM]: (player, personId) => countCards(player, personId, CardQuality.SP),
  [MissionType.CARDNUM]: (player, personId) => countCards(player, personId, CardQuality.N),
  [MissionType.CARDUPTOLEVEL]: (player, personId) => Math.max(0, ...cardsOf(player, personId).map(({ level }) => level)),
  [MissionType.GOODFEELLEVEL]: ({ user }, personId) => Math.max(...(personId ? [personId] : heroes).map(hero => user[feelings[hero]![1]])),
};

interface Asked {
  /** For what she does: a daily mission counts today, an achievement ever. */
  time: keyof Counted;
  /** Only what she does with him, or has of him. */
  personId?: number;
}

/** How far she is with what a mission or an achievement of this kind asks for. */
export const progressOf = (player: Player, kind: MissionType, world: World, { time, personId = 0 }: Asked): number =>
  standings[kind]?.(player, personId) ?? counted(player, kind, world, personId)[time];
