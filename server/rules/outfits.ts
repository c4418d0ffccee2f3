import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { Player } from '../machinery/Player';
import { good } from './goods';

/** The outfit's key in `player.wardrobe`. */
export const outfitName = (personId: number, decorateId: number): string => `outfit ${personId} ${decorateId}`;

/** The outfit of each hero that is not for sale: its pieces are collected on the board with the stepping stones. */
export const ENCOUNTER_OUTFIT = 4;
export const piecesOfOutfit = (personId: number): Goods => good(GoodsType.CLOSE_DEBRIS, 3, personId);
export const ownsEncounterOutfit = ({ wardrobe }: Player, personId: number): boolean =>
  wardrobe.includes(outfitName(personId, ENCOUNTER_OUTFIT));
