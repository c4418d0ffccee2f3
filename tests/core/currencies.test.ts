import { existsSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { ImageQuery } from '../../src/core/tables/ImageQuery';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { purse } from '../../src/core/UserInfo';
import { play } from '../play';

test('each currency has a name, a description and icons of all sizes', async () => {
  const game = await play({ account: 'late' });
  const inAtlases = JSON.parse(readFileSync('.data/fileconfig.json', 'utf8')) as object;
  const { QuerySmallCapitalImg, QueryCapitalImg_30, QueryCapitalImg_60, QueryCapitalImg_100 } = ImageQuery;
  const missing = Object.keys(purse)
    .map(Number)
    .flatMap(type => {
      const good = type * 10_000 + 1;
      const texts = [`capital_${type}`, `items_${good}`, `items_desc_${good}`].filter(key => StringUtil.UtilText(key) === key);
      const icons = [QuerySmallCapitalImg, QueryCapitalImg_30, QueryCapitalImg_60, QueryCapitalImg_100].map(iconOf => iconOf(type));
      const pictures = [...icons, ImageQuery.QueryGoodImg(good)].filter(path => !(path in inAtlases) && !existsSync(`.data/${path}`));
      return [...texts, ...pictures];
    });
  expect(missing).toEqual([]);
  game.end();
});
