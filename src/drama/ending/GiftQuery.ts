import { takeTable } from '../../core/tables/TextTable';

const url = 'res/json/gift/gift.json';

/** What comes with a gift of the story. */
export class GiftConfig {
  /** A decoration; 0 is none. */
  zsID = 0;
  /** Pictures for the gallery, shown at once. */
  cgID: readonly number[] = [];
  cardID = 0;
  diamond = 50;
  wish = 5;
}

let table: Readonly<Record<string, Partial<GiftConfig>>> | undefined;

export const GiftQuery = {
  GetGiftDataBuyID(id: number): GiftConfig {
    table ??= takeTable<NonNullable<typeof table>>(url, 'GiftQuery') ?? {};
    return Object.assign(new GiftConfig(), Object.hasOwn(table, id) && table[id]);
  },
};
