import { takeTable } from '../../core/tables/TextTable';

const url = 'res/json/gift/gift.json';

/** The contents of a reward in a story. */
export class GiftConfig {
  /** Id of a decoration; 0 for none. */
  zsID = 0;
  /** Ids of pictures for the gallery, which are shown at once. */
  cgID: readonly number[] = [];
  cardID = 0;
  diamond = 50;
  wish = 5;
}

let table: Readonly<Record<string, Partial<GiftConfig>>> | undefined;

export const GiftQuery = {
  GetGiftDataBuyID(id: number): GiftConfig {
    table ??= takeTable<NonNullable<typeof table>>(url, 'GiftQuery');
    return Object.assign(new GiftConfig(), table && Object.hasOwn(table, id) && table[id]);
  },
};
