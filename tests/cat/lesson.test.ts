import { afterEach, expect, test } from 'vitest';
import { CatBag } from '../../src/cat/CatBag';
import { Help } from '../../src/common/Help';
import { ShowReward } from '../../src/common/ShowReward';
import { CommonParams } from '../../src/core/CommonParams';
import { HelpID } from '../../src/core/ids/HelpID';
import { stage } from '../../src/engine/Stage';
import { onBalcony, type Balcony } from './balcony';

let on: Balcony;
afterEach(() => on.game.end());

test('who is new on the balcony is led from the first harvest to a purring cat, and can pay for its first cake', async () => {
  on = await onBalcony(her => {
    CommonParams.Help_finish_list = [];
    her.user.grassNum = 0;
    her.goods = {};
    Object.assign(her.cat, { missed: { num: 620, since: 0 }, grass: { num: 20, since: 0 }, goldGrass: { num: 0, since: 0 } });
  });
  const { game, cat, her } = on;
  const { img_mouse } = Help.Instance;
  const step = () => Help.Instance.guideStep;
  const follow = async (ms = 1500): Promise<void> => {
    game.tapAt(img_mouse.x, img_mouse.y);
    await game.run(ms);
  };
  const thank = async (): Promise<void> => {
    game.tap(ShowReward.Instance.lbl_mask);
    await game.run(1500);
  };

  expect([CommonParams.helpId, step()]).toEqual([HelpID.cat_main, 1]);
  await follow(); // here grows the grass
  await follow(2500); // picked
  await thank();
  expect([step(), her.user.grassNum]).toEqual([3, 20]);
  await follow(2000); // the bowl
  expect([step(), CatBag.Instance.displayed]).toEqual([4, true]);
  await follow(); // a cake
  await follow(2000); // bought
  await thank();
  expect([step(), her.user.grassNum]).toEqual([6, 0]);
  await follow(2000); // eaten
  expect([step(), cat.lbl_mood_num.text]).toEqual([7, '275']);
  await follow(2000); // a step back
  await follow(2000); // near again
  expect(step()).toBe(9);
  stage.pointers.down(img_mouse.x, img_mouse.y);
  await game.run(4500);
  stage.pointers.up(img_mouse.x, img_mouse.y);
  await game.run(1000);
  expect([step(), cat.lbl_mood_num.text]).toEqual([10, '295']);
  await follow(2000);
  await follow(); // how it feels
  expect(step()).toBe(12);
  await follow(); // where it goes
  expect([Help.Instance.displayed, CommonParams.helpId, cat.box_cat_main.scaleX]).toEqual([false, -1, 1]);
});
