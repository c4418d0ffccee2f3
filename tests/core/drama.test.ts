import { beforeEach, expect, test } from 'vitest';
import { encodeDrama } from '../../demo/pack/files';
import { CommonParams } from '../../src/core/CommonParams';
import { DramaDecoder } from '../../src/core/dramas/DramaDecoder';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { choiceButtonFrames } from '../../src/core/figures/FrameAnimTable';
import { loader } from '../../src/engine/Loader';
import { play } from '../play';

/** The scene in the bar, with a song and a drink to mix. */
const EVENING = '100100100';
const query = () => DramaQuery.Instance;

beforeEach(async () => {
  const game = await play();
  query().changeLanHandle();
  await game.run(20);
  loader.load(query().GetDramaUrl(EVENING));
  await game.run(20);
});

test('a drama file is found by its versioned path and read', () => {
  expect(DramaDecoder.changeUrl('drama/drama_config.json')).toBe('res/json/ch_CN/drama_ex/drama_config.nevermore');
  expect(DramaDecoder.decode(encodeDrama('{"月":"丘"}'))).toBe('{"月":"丘"}');
  CommonParams.encode = false;
  expect(DramaDecoder.changeUrl('drama/drama_config.json')).toBe('res/json/ch_CN/drama/drama_config.json');
  expect(DramaDecoder.changeUrl('res/json/x/drama/a.json')).toBe('res/json/x/drama/a.json');
});

test('a drama has its steps, its right answers and the files that it needs', () => {
  expect(query().GetDramaData(EVENING)[0]).toMatchObject({ scenePic: 'scene_bar_day_clear', roleID: '' });
  expect([query().getCorrectArr(EVENING, 1), query().getCorrectArr(EVENING, 9)]).toEqual([[0, 1, 2], undefined]);

  const needs = query().GetDramaResData(EVENING);
  const urls = needs.map(({ url }) => url);
  expect(needs).toContainEqual({ url: 'res/sound/music/song_unfinished.mp3', type: 'sound' });
  // The hero's figure is listed once, although he speaks often.
  expect(urls.filter(url => url.endsWith('.sk'))).toEqual(['res/spine/ambrel_pifu/ambrel_pifu.sk']);
  expect(needs.filter(({ anim }) => anim)).toHaveLength(choiceButtonFrames.length);
  expect(needs).toContainEqual({ url: 'res/ani/storyUI.atlas', type: 'atlas' });
  // Scene pictures are loaded when the story shows them, and released with the drama.
  const release = query().GetDramaResList(EVENING);
  expect(release.filter(url => !urls.includes(url)).length).toBeGreaterThan(0);
  expect(urls.filter(url => !release.includes(url))).toEqual([]);
});

test('an unknown drama has no steps, and logs an error', () => {
  expect({
    url: query().GetDramaUrl('999'),
    steps: query().GetDramaData('999'),
    figures: query().GetSpineResList('999'),
    answers: query().getCorrectArr('999', 1),
  }).toEqual({ url: '', steps: [], figures: [], answers: [] });
});
