import { expect, test } from 'vitest';
import { openPhone } from './browser';
import { openGame } from './openGame';

/** Taps that lead from the main room to each feature and back. What has a "?" before its name must be visible, but is not tapped. */
const features = [
  'btn_notice ?欢迎来到月丘 btn_close',
  'btn_dairyTask ?敲敲他的风铃 btn_back',
  'achienementBtn 探索 ?翻页的人 btn_back',
  'illustration ?图鉴 btn_back',
  'mailBtn ?btn_get_all_reward btn_back',
  'btn_shop 充值 ?list_recharge btn_back',
  'icon_main_welfare 开饭时间 ?12:00-14:00 btn_back',
  'icon_contiuousLogin ?第七天 btn_back',
  'icon_first_pay ?首充奖励 btn_back',
  'btn_draw_card ?btn_one_draw btn_close',
  'btn_card_bag 月下来客 ?btn_auto_choose btn_back ?此夜有光 btn_back',
  'btn_hero_foster img_card img_close img_sweet_encounter ?img_sifter btn_back ?img_feel btn_back',
  'btn_hero_foster btn_yuehui img_mld ?芝麻 btn_back img_dream ?关灯以后 btn_back img_arm ?十二公里 btn_back ?img_arm btn_back ?img_feel btn_back',
  'btn_dream ?委托 btn_back',
  'btn_cat ?img_earth btn_back',
  'btn_main_polt btn_1 ?img_reward_box btn_close ?btn_0 btn_close',
  'img_phone 信息 ?地板还在 btn_exit 电话 btn_exit btn_exit',
];

test('with everything unlocked, each feature opens from the main room and leads back there', { timeout: 600_000 }, async () => {
  const phone = await openPhone({ viewport: { width: 520, height: 240 } });
  const { page, errors, enterRoom, locate, tap } = await openGame(phone, { account: 'late' });
  const missing: string[] = [];
  page.on('response', file => {
    if (file.status() >= 400) missing.push(file.url());
  });
  await enterRoom();
  for (const step of features.flatMap(steps => steps.split(' '))) await (step.startsWith('?') ? locate(step.slice(1)) : tap(step));
  await locate('btn_main_polt');
  expect({ errors, missing }).toEqual({ errors: [], missing: [] });
});
