import { GoodsType } from '../../src/core/ids/GoodsType';
import { MissionType } from '../../src/core/ids/MissionType';
import type { Goods } from '../../src/net/answers/base';
import type { DecorateDTO } from '../../src/net/answers/hero';
import type { Feature, World } from '../machinery/Feature';
import type { Player } from '../machinery/Player';
import { refuse } from '../machinery/refuse';
import { count } from '../rules/counts';
import { good, grant, owned, pay } from '../rules/goods';
import { outfitName, piecesOfOutfit } from '../rules/outfits';

const OUTFIT = 1;
const SCENE = 2;

/** An outfit or a scene: its price, and the affection that buying it gives. */
interface Decoration {
  price: Goods[];
  feeling: number;
}

const diamonds = (num: number): Goods[] => [good(GoodsType.DIAMOND, num)];

/** The materials of a sewn outfit: thread, buttons, velvet and yarn. */
const materials = (thread: number, buttons: number, velvet: number, yarn: number): Goods[] => [
  good(GoodsType.CLOTHESMETERIAL, thread, 1),
  good(GoodsType.CLOTHESMETERIAL, buttons, 2),
  good(GoodsType.CLOTHESMETERIAL, velvet, 3),
  good(GoodsType.CLOTHESCOIN, yarn),
];

/** A hero's outfits by number: the default one, two sewn ones, one for diamonds, and one that is put together from collected pieces. */
const outfitsOf = (personId: number): readonly Decoration[] => [
  { price: [], feeling: 0 },
  { price: materials(5, 4, 2, 60), feeling: 20 },
  { price: materials(8, 10, 6, 120), feeling: 40 },
  { price: diamonds(680), feeling: 60 },
  { price: [piecesOfOutfit(personId)], feeling: 80 },
];
/** The scenes of the room, shared by all heroes. */
const scenes: readonly Decoration[] = [
  { price: [], feeling: 0 },
  { price: diamonds(300), feeling: 10 },
  { price: diamonds(300), feeling: 10 },
  { price: diamonds(480), feeling: 10 },
];

declare module '../machinery/Player' {
  interface Player {
    /** Owned outfits by hero and number, and scenes: "outfit 1 3", "scene 2". Number 0 is always owned and not listed. */
    wardrobe: string[];
  }
}

const decorationsOf = (type: number, personId: number): readonly Decoration[] =>
  type === OUTFIT ? outfitsOf(personId) : type === SCENE ? scenes : refuse('1000008', `nothing is decorated with ${type}`);
const nameOf = (type: number, personId: number, id: number): string => (type === OUTFIT ? outfitName(personId, id) : `scene ${id}`);
const isOwned = (player: Player, type: number, personId: number, id: number): boolean =>
  id === 0 || player.wardrobe.includes(nameOf(type, personId, id));

function list(player: Player, { personId, decorateType }: { personId: number; decorateType: number }, world: World): DecorateDTO[] {
  return decorationsOf(decorateType, personId).map(({ price }, decorateId) => {
    const hasOwned = isOwned(player, decorateType, personId, decorateId) ? 1 : 0;
    const costDecorateList = price.map(({ type, id, num }) => ({ type, id, hasNum: owned(player, { type, id }, world), needNum: num }));
    return { decorateId, decorateType, personId, hasOwned, costDecorateList };
  });
}

export const feature: Feature = {
  startData: { wardrobe: { new: [], mid: [], late: ['outfit 1 1', 'outfit 2 1', 'outfit 2 3', 'outfit 3 4', 'scene 1'] } },
  routes: {
    'decorate/queryConfigDecorateList': (which, player, world) => list(player, which, world),

    'decorate/buyAndUseDecorate': ({ personId, decorateId, decorateType }, player, world) => {
      const worn =
        player.user.decorateInfo.find(outfit => outfit.personId === personId) ?? refuse('1000008', `there is no hero ${personId}`);
      const { price, feeling } =
        decorationsOf(decorateType, personId)[decorateId] ?? refuse('3200001', `there is no decoration ${decorateId}`);
      const isNew = !isOwned(player, decorateType, personId, decorateId);
      if (isNew) {
        pay(player, price, world);
        player.wardrobe.push(nameOf(decorateType, personId, decorateId));
        count(player, MissionType.DECORATE, world, { personId });
      }
      if (decorateType === OUTFIT) worn.decorateId = decorateId;
      else player.user.sceneId = decorateId;
      const materialNum = isNew ? feeling : 0;
      return { result: true, materialNum, ...grant(player, [{ type: GoodsType.GOODFEELVALUE, id: 0, num: materialNum }], world, personId) };
    },
  },
  storage: {
    /** The outfit that comes with a hero's month card. */
    [GoodsType.ACCOMPANYCLOTHES]: {
      owned: () => 0,
      add: (player, id, { personId }) => {
        const outfit = id % 10_000;
        if (!isOwned(player, OUTFIT, personId, outfit)) player.wardrobe.push(nameOf(OUTFIT, personId, outfit));
      },
    },
  },
  redDots: {
    /** Whether the player has the materials to sew a new outfit. */
    showDecorateRedDot: (player, world, personId) =>
      list(player, { personId, decorateType: OUTFIT }, world).some(
        ({ hasOwned, costDecorateList: [first, ...rest] }) =>
          !hasOwned && first?.type === GoodsType.CLOTHESMETERIAL && [first, ...rest].every(({ hasNum, needNum }) => hasNum >= needNum),
      ),
  },
};
