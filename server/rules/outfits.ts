import { GoodsType } from '../../src/core/ids/GoodsType';
import type { Goods } from '../../src/net/answers/base';
import type { Player } from '../machinery/Player';
import { good } from './goods';

/** As in `player.wardrobe`. */
export const outfitName = (personId: number, decorateId: number): string => `outfit ${personId} ${decorateId}`;

/** Each hero has one outfit that nobody sells: he loses it piece by piece on the stones of the pond. */
export const LOST = 4;
export const piecesOfLost = (personId: number): Goods => good(GoodsType.CLOSE_DEBRIS, 3, personId);
export const hasLost = ({ wardrobe }: Player, personId: number): boolean => wardrobe.includes(outfitName(personId, LOST));
