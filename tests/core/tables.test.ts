/*
 * Looks up texts, pictures, figures and stored choices by id, above all where an id is unknown or
 * the data is not there. The text tables are replaced by small ones in memory, while other paths
 * still reach the loader, which the game start has filled. The current language and its texts are
 * shared by the tests, so they are set up before a test and restored after it. A new language
 * takes effect in two steps: setLan chooses it and changeLan brings in its texts.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import { ImageQuery } from '../../src/core/tables/ImageQuery';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { SpineQuery } from '../../src/core/tables/SpineQuery';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { takeTable } from '../../src/core/tables/TextTable';
import { loader } from '../../src/engine/Loader';
import { storage } from '../../src/engine/Storage';
import { delayDownloads } from '../helpers/delayDownloads';
import { flushPromises } from '../helpers/memoryFolder';
import { play } from '../play';

/**
 * Keyed by the path that the language leads to. There is no entry for French, which lets a test
 * ask for a language without a file.
 */
const tables: Record<string, Record<string, string>> = {
  'res/json/ch_CN/text/translation.json': { lackMoney: '{0}不足，还差{1}，共{2}', heading: '', items_90001: '星钻', person_name_0: '' },
  'res/json/en/text/translation.json': { items_90001: 'diamonds' },
};

beforeAll(async () => {
  await play(); // loads the pictures and figures of the demo data
});
beforeEach(() => {
  // Bound before the spy is installed; otherwise the replacement would call itself without end for
  // a path outside the tables.
  const held = loader.getRes.bind(loader);
  vi.spyOn(loader, 'getRes').mockImplementation(path => tables[path] ?? held(path));
  StringUtil.changeLan();
});
afterEach(async () => {
  // The order matters: the real getRes must be back before the texts are read, and the language
  // must be set before getUrl, whose path depends on it.
  vi.restoreAllMocks();
  LanguageUtil.setLan('ch_CN');
  loader.load(StringUtil.getUrl());
  await flushPromises();
  StringUtil.changeLan();
});

test('a text is found by its key, and a missing text shows its key', () => {
  expect(StringUtil.QuyeryGoodName(90_001)).toBe('星钻');
  // toString is a name that plain objects inherit, so it must be treated as an unknown key and not
  // yield a function.
  expect(['heading', 'nowhere', 'toString'].map(StringUtil.UtilText)).toEqual(['heading', 'nowhere', 'toString']);
  CommonParams.nMainPersonId = 0; // no hero is selected
  expect(StringUtil.QueryPersonName()).toBe('person_name_0');
  // In a replacement string, $& would stand for the matched text, so it has to come out literally.
  // {2} has no argument and stays as it is.
  expect(StringUtil.UtilFormat('lackMoney', ['$&', 3])).toBe('$&不足，还差3，共{2}');
  expect(StringUtil.UtilFormat('nowhere', [3])).toBe('nowhere');
});

test('another language brings other texts; when its file is missing, the texts stay', () => {
  LanguageUtil.setLan('en');
  StringUtil.changeLan();
  expect(StringUtil.QuyeryGoodName(90_001)).toBe('diamonds');
  LanguageUtil.setLan('fr');
  StringUtil.changeLan();
  expect(StringUtil.QuyeryGoodName(90_001)).toBe('diamonds');
});

test('a table that is asked for while it loads can still be read when it has arrived', async () => {
  const url = 'res/json/tweento.json';
  loader.clearRes(url);
  // The delay has to be in place before the loading starts, so that the table can be asked for in
  // between.
  const deliver = delayDownloads(url);
  loader.load(url);
  await flushPromises();
  expect(takeTable(url)).toBeUndefined(); // such as for the music of a logout while the game starts
  deliver();
  await flushPromises();
  expect(takeTable(url)).toBeDefined();
  // Taking the table also releases it from the loader.
  expect(loader.has(url)).toBe(false);
});

test('the language of the last run is restored', () => {
  storage.set('LAN_ID', '');
  expect(LanguageUtil.getLocalLan()).toBe('ch_CN');
  expect(storage.get('LAN_ID')).toBe('ch_CN');
  storage.set('LAN_ID', 'en');
  expect(LanguageUtil.getLocalLan()).toBe('en');
  // Reading the stored language also makes it the current one, as the path shows.
  expect(StringUtil.getUrl()).toBe('res/json/en/text/translation.json');
});

// Ids with a known picture get a named file, others a path built from the number, as 77 gives
// 77_30.png. An unknown picture name is passed through unchanged.
test.each([
  [ImageQuery.QueryGoodImg, 90_001, 'commonUI/capital/capital_diamond_100.png'],
  [ImageQuery.QueryGoodImg, 450_001, 'res/image/goods/material/450001.png'],
  [ImageQuery.QueryGoodImg, 280_001, 'res/image/goods/ticket/280001.png'],
  [ImageQuery.QueryGoodImg, 2_100_009, 'res/image/goods/2100009.png'],
  [ImageQuery.QueryCapitalImg_30, 9, 'commonUI/capital/capital_diamond_30.png'],
  [ImageQuery.QueryCapitalImg_30, 77, 'commonUI/capital/77_30.png'],
  [ImageQuery.giftBorderSkin, 20, 'commonUI/lan.png'],
  [ImageQuery.giftBorderSkin, -1, 'commonUI/img_border.png'],
  [ImageQuery.QueryImage, '', 'imageID'],
  [ImageQuery.QueryImage, 'no_such_picture', 'no_such_picture'],
] as const)('%o of %s is %s', (query, id, path) => expect((query as (id: unknown) => string)(id)).toBe(path));

test('a figure that is missing in the table has no path', () => {
  expect(SpineQuery.QuerySpine('sp_tesvaro_maoer')).toBe('res/spine/tesvaro_maoer/tesvaro_maoer.sk');
  // An inherited object property must not pass for an entry of the table.
  expect(SpineQuery.QuerySpine('constructor')).toBe('');
});

test('a limited offer shows once per login', () => {
  CommonParams.clearData();
  expect(CommonParams.getLmitState(3)).toBe(false);
  CommonParams.setLmitState(3);
  CommonParams.setLmitState(4);
  // Ids are compared regardless of type, so the text '4' matches the number 4.
  expect([3, '4' /* some answers bring ids as texts */, 5].map(CommonParams.getLmitState)).toEqual([true, true, false]);
  CommonParams.clearData();
  expect(CommonParams.getLmitState(3)).toBe(false);
  // Unreadable stored data must count as no offer shown, and must not throw.
  storage.set('limitData', '{no json');
  expect(CommonParams.getLmitState(3)).toBe(false);
});
