import { expect, test } from 'vitest';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { clock } from '../../src/engine/Clock';
import type { Node } from '../../src/engine/Node';
import { Tween } from '../../src/engine/Tween';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { delayDownloads } from '../helpers/delayDownloads';
import { perform, type Performance } from './perform';

const line = (more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText: '天气。', dialogFrameAnim: '1', ...more });

const layers = ({ chapter }: Performance): readonly Node[] => chapter.box_weather.children;
const drops = (story: Performance): number => layers(story)[0]?.children.length ?? 0;

test('rain goes on over the next steps, never grows too dense, and stops when a step says so', async () => {
  const story = await perform({ drama: [line({ weather: 'RAIN' }), line(), line({ weather: 'STOP_RAIN', weatherWaitTime: 1000 })] });
  expect(drops(story)).toBeGreaterThan(150);
  await story.next();
  await story.game.run(60_000);
  expect(layers(story)).toHaveLength(1);
  expect(drops(story)).toBeGreaterThan(250);
  expect(drops(story)).toBeLessThan(450);
  await story.next();
  await story.game.run(300);
  expect(drops(story)).toBeGreaterThan(250);
  await story.game.run(500);
  expect(layers(story)).toHaveLength(0);
});

test('rain that starts again while it is stopping goes on', async () => {
  const story = await perform({
    drama: [line({ weather: 'RAIN' }), line({ weather: 'STOP_RAIN', weatherWaitTime: 2000 }), line({ weather: 'RAIN' })],
  });
  await story.next();
  await story.next();
  await story.game.run(5000);
  expect(layers(story)).toHaveLength(1);
});

test('fog lies over the scene and behind the roles, and fades out', async () => {
  const story = await perform({ drama: [line({ weather: 'FOG' }), line({ weather: 'STOP_FOG' })] });
  const { box_scenebg, sceneBg, box_swf, roleSprite } = story.chapter;
  await story.game.run(3000);
  const [scene, , fog, ...people] = box_scenebg.children;
  expect([scene, ...people]).toEqual([sceneBg, box_swf, roleSprite]);
  expect(fog!.alpha).toBeGreaterThan(0.4);
  await story.next();
  await story.game.run(1500);
  expect(box_scenebg.children).toHaveLength(3);
});

test('fog begins with its step and stays when the scene changes', async () => {
  const story = await perform({
    drama: [line({ scenePic: 'scene_harbour' }), line({ scenePic: 'scene_street', weather: 'FOG' }), line({ scenePic: 'scene_harbour' })],
  });
  const { box_scenebg, sceneBg } = story.chapter;
  await story.game.run(2000);
  await story.next();
  await story.game.run(900); // with the 400 ms of `next` a little longer than the fog needs
  const fog = box_scenebg.children[2]!;
  const thickness = [fog.alpha];
  await story.game.run(2000);
  await story.next();
  for (let time = 0; time < 2000; time += 50) {
    await story.game.run(50);
    thickness.push(fog.alpha);
  }
  expect(sceneBg.skin).toContain('harbour');
  expect(Math.min(...thickness)).toBeGreaterThan(0.4);
});

test.each([0, 3000])('fog never lies over a dark stage when a skip ends in another scene, whose picture comes after %i ms', async late => {
  const foggy = [line({ scenePic: 'scene_harbour' }), line({ weather: 'FOG' }), line({ scenePic: 'scene_street', scenePicEff: 1 })];
  const story = await perform({ drama: [...foggy, { isChoiceDialog: 4, choiceTab: '走,go' }], go: [line()] });
  const { box_scenebg, sceneBg, jumpBtn } = story.chapter;
  await story.game.run(2000);
  await story.next();
  await story.game.run(3000);
  const fog = box_scenebg.children[2]!;
  expect([story.chapter.item?.weather, fog.alpha > 0.4]).toEqual(['FOG', true]);
  const release = delayDownloads('street');
  if (!late) release();
  story.game.tap(jumpBtn);
  let smoke = 0;
  let darkness = 0;
  for (let time = 0; time < late + 4000; time += 20) {
    if (late && time === late) release();
    await story.game.run(20);
    darkness = Math.max(darkness, 1 - sceneBg.alpha);
    smoke = Math.max(smoke, fog.alpha * (1 - sceneBg.alpha));
  }
  expect(darkness).toBeGreaterThan(0.9);
  expect(smoke).toBeLessThan(0.25);
  expect(fog.alpha).toBeGreaterThan(0.4);
});

test('a flash is brightest 0.2 seconds after its delay, and then disappears', async () => {
  const story = await perform({ drama: [line(), line({ weather: 'FLASH', weatherWaitTime: 500 })] });
  await story.next(); // leaves the step 400 ms before it ends
  expect(layers(story)[0]!.alpha).toBe(0);
  await story.game.run(310);
  expect(layers(story)[0]!.alpha).toBeCloseTo(0.6, 1);
  await story.game.run(900);
  expect(layers(story)).toHaveLength(0);
});

test('petals end with the scene that stops them', async () => {
  const story = await perform({
    drama: [line({ weather: 'FRAG' }), line({ weather: 'STOP_FRAG', sceneEndAnim: 1, dialogFrameEndAnim: '1' }), line()],
  });
  await story.game.run(30_000);
  expect(layers(story)[0]!.children.length).toBeGreaterThan(5);
  expect(layers(story)[0]!.children.length).toBeLessThan(30);
  await story.next();
  expect(layers(story)).toHaveLength(1);
  await story.next();
  await story.game.run(3000);
  expect(layers(story)).toHaveLength(0);
});

test.each(['RAIN', 'FOG', 'FRAG', 'FLASH', 'FLASH_PIC'])('%s is removed completely when the player leaves', async weather => {
  const story = await perform({ drama: [line(), line({ weather }), line()] });
  await story.next();
  await story.game.press(story.chapter.returnBtn, 2000);
  expect(story.chapter.displayed).toBe(false);
  expect({ layers: layers(story).length, scenes: story.chapter.box_scenebg.children.length }).toEqual({ layers: 0, scenes: 3 });
  await story.game.run(3000);
  PlotMainChapter.Instance.removeSelf(); // the map's animations never end
  await story.game.run(100);
  expect({ timers: clock.count, tweens: Tween.count }).toEqual({ timers: 0, tweens: 0 });
});
