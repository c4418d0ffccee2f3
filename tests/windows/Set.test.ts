import { afterEach, beforeEach, expect, test } from 'vitest';
import { refuse } from '../../server/index';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import { LanguageUtil } from '../../src/core/tables/LanguageUtil';
import { files } from '../../src/engine/files';
import { sound } from '../../src/engine/Sound';
import { storage } from '../../src/engine/Storage';
import { NewNameUI } from '../../src/windows/NewNameUI';
import { Set } from '../../src/windows/Set';
import { play, type Game } from '../play';

let game: Game;
let asked: string[];

async function open(serviceRedDot = false): Promise<Set> {
  game.open(FormID.SET, serviceRedDot);
  await game.run(300);
  return Set.Instance;
}
async function leave(): Promise<void> {
  game.tap(Set.Instance.btn_back);
  await game.run(200);
}

beforeEach(async () => {
  game = await play({ account: 'late' });
  asked = [];
  game.server.network = (next, { path }) => {
    asked.push(path);
    return next();
  };
});
afterEach(() => {
  globalThis.nativeSide = undefined;
});

test('the settings show the player, the cat and the sounds', async () => {
  const set = await open();
  for (const text of ['设置', '阮棠', 'Lv.42', `ID:${game.player.userId}`, '形象设置']) expect(game.sees(text)).toBe(true);
  game.tap('其他');
  expect({ people: set.box_people.visible, cat: set.box_cat.visible, catName: game.sees('年糕') }).toEqual({
    people: false,
    cat: true,
    catName: true,
  });
  await leave();
  expect(asked).toEqual([]); // looking without a change sends no call
});

test('a chosen portrait is saved when the settings close, also the current one', async () => {
  const set = await open();
  game.tap(set.list_head.getCell(2)!);
  expect(set.img_drama_nvzhu.skin).toBe('set/img_role_3.png');
  game.tap(set.list_head.getCell(3)!);
  expect([set.img_role_head.skin, set.img_drama_nvzhu.skin]).toEqual(['set/role_head_big_4.png', '']);
  expect(set.list_head.cells.map(({ img_choose }) => img_choose.visible)).toEqual([false, false, false, true]);
  expect(asked).toEqual([]);
  await leave();
  expect({ shownHead: game.player.headId, serverHead: game.server.player('late').user.headId }).toEqual({ shownHead: 4, serverHead: 4 });
  await open();
  game.tap(set.list_head.getCell(3)!);
  await leave();
  expect(asked.filter(path => path === 'info/editHeadId')).toHaveLength(2);
});

test('a portrait that the server refuses is not set', async () => {
  const set = await open();
  game.tap(set.list_head.getCell(1)!);
  game.server.network = () => refuse('1000010', 'a test');
  await leave();
  expect(game.player.headId).toBe(1);
  await open();
  expect(set.img_role_head.skin).toBe('set/role_head_big_1.png');
});

test('on a new device all volumes are at their maximum', async () => {
  const set = await open();
  const { hs_music, hs_sound, hs_voice, img_bar_music, img_bar_sound, img_bar_voice } = set;
  expect([hs_music, hs_sound, hs_voice].map(({ value, max }) => [value, max])).toEqual([
    [30, 30],
    [100, 100],
    [100, 100],
  ]);
  expect([img_bar_music, img_bar_sound, img_bar_voice].map(({ width }) => width)).toEqual([401, 401, 401]);
});

test('volumes change at once and are kept for the next run', async () => {
  storage.set('musicVolume', '12');
  const set = await open();
  game.tap('其他');
  expect(set.img_bar_music.width).toBeCloseTo((401 * 12) / 30);
  game.tap(set.hs_music); // the middle of the slider
  game.tap(set.hs_sound);
  game.tap(set.hs_voice);
  expect({ music: sound.musicVolume, effects: sound.effectVolume, voice: CommonParams.setMaxVoiceVolume }).toEqual({
    music: 0.15,
    effects: 0.5,
    voice: 1,
  });
  await leave();
  expect(['musicVolume', 'soundVolume', 'voiceVolume'].map(key => storage.get(key))).toEqual(['15', '50', '50']);
  expect(['musicOpen', 'soundOpen', 'voiceOpen'].map(key => storage.get(key))).toEqual(['1', '1', '1']);
  expect(CommonParams.setMaxVoiceVolume).toBe(0.5);
});

test('music that is switched off stays off, whatever its volume', async () => {
  storage.set('musicOpen', '0');
  CommonParams.musicOpen = false;
  sound.musicVolume = 0;
  const set = await open();
  game.tap('其他');
  game.tap(set.hs_music);
  expect(sound.musicVolume).toBe(0);
  await leave();
  expect({ open: storage.get('musicOpen'), volume: storage.get('musicVolume'), setting: CommonParams.setMaxMusicVolume }).toEqual({
    open: '0',
    volume: '15',
    setting: 0.15,
  });
});

test('a switch, where a layout shows it, turns a kind of sound off and on again', async () => {
  const { btn_sound } = await open();
  btn_sound.hear('click');
  expect({ volume: sound.effectVolume, soundOpen: CommonParams.soundOpen }).toEqual({ volume: 0, soundOpen: false });
  btn_sound.hear('click');
  expect({ volume: sound.effectVolume, soundOpen: CommonParams.soundOpen }).toEqual({ volume: 1, soundOpen: true });
});

test('new names are entered in a dialog, and show everywhere', async () => {
  const set = await open();
  const box = NewNameUI.Instance;
  game.tap(set.btn_change_name);
  await game.run(300);
  box.txtInput_first_name.write(' 江');
  box.txtInput_name.write('$&🌙');
  game.tap(box.btn_sure);
  await game.run(100);
  expect({ shownName: set.text_name.text, playerName: game.player.lastName, serverName: game.server.player('late').user.lastName }).toEqual(
    { shownName: '江$&🌙', playerName: '$&🌙', serverName: '$&🌙' },
  );
  expect({ box: box.displayed, message: game.sees('以后就这么叫啦') }).toEqual({ box: false, message: true });

  game.tap('其他');
  game.tap(set.btn_cat_change_name);
  await game.run(300);
  box.cat_name.write('五个字的猫咪');
  game.tap(box.btn_cat_sure);
  await game.run(100);
  expect(set.text_cat_name.text).toBe('五个字的猫');
});

test('a tap beside the dialog keeps the name, and a refused name says why and can be changed', async () => {
  const set = await open();
  const box = NewNameUI.Instance;
  game.tap(set.btn_change_name);
  await game.run(300);
  game.tap(box.btn_sure);
  await game.run(100);
  expect(game.sees('姓氏不能为空')).toBe(true);
  box.txtInput_first_name.write('客');
  box.txtInput_name.write('服');
  game.tap(box.btn_sure);
  await game.run(100);
  expect({ message: game.sees('名字里有不能使用的词'), box: box.displayed, name: box.txtInput_name.text }).toEqual({
    message: true,
    box: true,
    name: '服',
  });
  await game.run(700);
  game.tapAt(20, 700);
  expect({ box: box.displayed, name: set.text_name.text }).toEqual({ box: false, name: '阮棠' });
});

test("before the cat is unlocked its name can't be changed", async () => {
  game.player.petName = '';
  const set = await open();
  game.tap('其他');
  expect(set.text_cat_name.text).toBe('还没有名字');
  game.tap(set.btn_cat_change_name);
  await game.run(100);
  expect({ message: game.sees('通关主线 1-6 后开启'), nameDialog: NewNameUI.Instance.displayed }).toEqual({
    message: true,
    nameDialog: false,
  });
});

test('customer service, user centre and log-out are functions of the phone', async () => {
  const calls: string[] = [];
  const redDots: unknown[] = [];
  EventManager.on(EventName.RED_CHANE, redDots, (...news) => redDots.push(...news));
  const set = await open(true);
  const red = set.btn_contact.child('red_point')!;
  for (const button of [set.btn_contact, set.btn_center, set.btn_logout]) game.tap(button);
  expect({ redDot: red.visible, redDots, asked }).toEqual({ redDot: true, redDots: [], asked: [] }); // a browser has none of these functions

  globalThis.nativeSide = {
    platform: 'ios',
    networkKind: () => 1,
    keepScreenOn: () => {},
    createClass: () => ({
      call: (method, texts) => {
        calls.push([method, ...texts].join(' '));
        return undefined;
      },
    }),
  };
  const { userId } = game.player;
  game.tap(set.btn_center);
  game.tap(set.btn_logout);
  game.tap(set.btn_contact);
  expect(calls.filter(call => !call.startsWith('getEncryptSign'))).toEqual([
    `doUserCenter: ${userId}`,
    'doLogout',
    `beforeEnterGame::: 42 阮棠 ${userId}`,
  ]);
  expect({ redDot: red.visible, redDots }).toEqual({ redDot: false, redDots: [FormID.SET, false] });
  EventManager.offAll(EventName.RED_CHANE);
});

test("a language that can't be loaded changes nothing, and the game goes on", async () => {
  const set = await open();
  const heard: string[] = [];
  EventManager.on(EventName.CHANGE_LAN, heard, (id: string) => heard.push(id));
  set.btn_zh_CN.event('click'); // the current language
  set.btn_zh_HK.event('click');
  expect(() => game.tap(set.btn_back)).toThrow('lies on top of it');
  await game.run(100);
  expect({ heard, language: LanguageUtil.getLan(), stored: storage.get('LAN_ID'), avatarSettings: game.sees('形象设置') }).toEqual({
    heard: [],
    language: 'ch_CN',
    stored: 'ch_CN',
    avatarSettings: true,
  });
  await leave();
  expect(set.displayed).toBe(false);
});

test('a new language is used when all its files are loaded', async () => {
  const set = await open();
  const { read } = files.machine;
  files.machine.read = (path, options) => read(path.replace('ch_HK', 'ch_CN'), options);
  const heard: string[] = [];
  EventManager.on(EventName.CHANGE_LAN, heard, (id: string) => heard.push(id));
  set.btn_zh_HK.event('click');
  expect(LanguageUtil.getLan()).toBe('ch_CN');
  await game.run(100);
  expect({ heard, language: LanguageUtil.getLan(), avatarSettings: game.sees('形象设置') }).toEqual({
    heard: ['ch_HK'],
    language: 'ch_HK',
    avatarSettings: true,
  });
  files.machine.read = read;
  await leave();
});
