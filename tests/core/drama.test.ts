import { beforeEach, expect, test } from 'vitest';
import { encodeDrama } from '../../demo/pack/files';
import { CommonParams } from '../../src/core/CommonParams';
import { DramaDecoder } from '../../src/core/dramas/DramaDecoder';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { choiceButtonFrames } from '../../src/core/figures/FrameAnimTable';
import { loader } from '../../src/engine/Loader';
import { play } from '../play';

const query = () => DramaQuery.Instance;

beforeEach(async () => {
  const game = await play();
  query().changeLanHandle();
  await game.run(20);
  loader.load(query().GetDramaUrl('100'));
  await game.run(20);
});

test('a drama file is found under its shipped name, and read', () => {
  expect(DramaDecoder.changeUrl('drama/drama_config.json')).toBe('res/json/ch_CN/drama_ex/drama_config.nevermore');
  expect(DramaDecoder.decode(encodeDrama('{"月":"丘"}'))).toBe('{"月":"丘"}');
  CommonParams.encode = false;
  expect(DramaDecoder.changeUrl('drama/drama_config.json')).toBe('res/json/ch_CN/drama/drama_config.json');
  expect(DramaDecoder.changeUrl('res/json/x/drama/a.json')).toBe('res/json/x/drama/a.json');
});

test('a drama knows its steps, its right answers and what it needs', () => {
  expect(query().GetDramaData('100')[0]).toMatchObject({ scenePic: 'scene_street', music: 'main' });
  expect([query().getCorrectArr('100', 1), query().getCorrectArr('100', 9)]).toEqual([['1001'], undefined]);

  const needs = query().GetDramaResData('100');
  const urls = needs.map(({ url }) => url);
  expect(needs[0]).toEqual({ url: 'res/sound/music/main.mp3', type: 'sound' });
  expect(urls.filter(url => url.endsWith('.sk'))).toEqual(['res/spine/tesvaro_maoer/tesvaro_maoer.sk']); // once, although he speaks often
  expect(needs.filter(({ anim }) => anim)).toHaveLength(choiceButtonFrames.length);
  expect(needs.at(-1)).toEqual({ url: 'res/ani/storyUI.atlas', type: 'atlas' });
  // Scenes come when the story shows them, and go with the drama.
  const release = query().GetDramaResList('100');
  expect(release.filter(url => !urls.includes(url)).length).toBeGreaterThan(0);
  expect(urls.filter(url => !release.includes(url))).toEqual([]);
});

test('an unknown drama has nothing, and says so', () => {
  expect([
    query().GetDramaUrl('999'),
    query().GetDramaData('999'),
    query().GetSpineResList('999'),
    query().getCorrectArr('999', 1),
  ]).toEqual(['', [], [], []]);
});
