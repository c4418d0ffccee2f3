/**
 * What the cards of the demo can do. Their pictures stand in figures/cards.ts, their stories in story/cards-1.md to cards-4.md, and
 * their names are texts ("card_name_1").
 */
import { CardQuality } from '../src/core/ids/CardQuality';

interface OathCard {
  personId: number;
  cardQuality: CardQuality;
  /** What the card unlocks: 1, 4 and 5 stories, 2 a voice recording, 3 nothing. */
  cardType: number;
  /** Analysis, reason, insight and knowledge at the first level. Multiples of 20 stay whole numbers at every level. */
  attributes: readonly [number, number, number, number];
}

const { N, R, SR, SSR, SP } = CardQuality;
const row = (personId: number, cardQuality: CardQuality, cardType: number, attributes: OathCard['attributes']): OathCard => ({
  personId,
  cardQuality,
  cardType,
  attributes,
});

/** Lin is good at analysis and reason, Lu at insight, Gu at knowledge and analysis, Qin at reason and insight. */
export const deck: Readonly<Record<number, OathCard>> = {
  1: row(1, SSR, 1, [220, 180, 0, 100]),
  2: row(1, R, 1, [100, 60, 0, 0]),
  3: row(1, N, 1, [80, 0, 0, 0]),
  4: row(1, SR, 1, [120, 0, 0, 140]),
  5: row(1, R, 2, [0, 100, 60, 0]),
  6: row(1, R, 1, [80, 80, 0, 0]),
  7: row(1, SR, 2, [0, 160, 100, 0]),
  8: row(2, SR, 1, [0, 100, 160, 0]),
  9: row(2, SR, 2, [100, 0, 160, 0]),
  10: row(2, R, 1, [0, 0, 100, 60]),
  11: row(2, SSR, 4, [0, 160, 220, 100]),
  12: row(2, R, 2, [0, 60, 100, 0]),
  13: row(2, N, 1, [0, 0, 80, 0]),
  14: row(3, N, 1, [0, 0, 0, 80]),
  15: row(3, R, 1, [0, 0, 60, 100]),
  16: row(3, SR, 1, [100, 0, 0, 160]),
  17: row(3, R, 2, [100, 0, 0, 80]),
  18: row(3, SR, 1, [0, 80, 0, 180]),
  19: row(3, SSR, 4, [180, 100, 0, 200]),
  20: row(4, SSR, 1, [100, 200, 180, 0]),
  21: row(4, R, 2, [0, 100, 80, 0]),
  22: row(4, N, 1, [0, 80, 0, 0]),
  23: row(4, SR, 1, [0, 160, 100, 0]),
  24: row(4, R, 2, [60, 100, 0, 0]),
  25: row(4, SR, 1, [0, 120, 140, 0]),
  26: row(1, SSR, 5, [220, 0, 160, 100]),
  27: row(2, SSR, 5, [0, 120, 220, 160]),
  28: row(3, SSR, 5, [160, 0, 120, 220]),
  29: row(4, SSR, 5, [0, 220, 160, 100]),
  30: row(1, SP, 1, [240, 200, 120, 0]),
};
