import { describe, expect, test } from 'vitest';
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';
import { storage } from '../../src/engine/Storage';
import { Tween } from '../../src/engine/Tween';
import { perform, type Performance } from './perform';
import { delayDownloads } from '../helpers/delayDownloads';

const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });
const [here, there] = ['scene_street', 'scene_harbour'];
const [street, harbour] = ['res/scene/street.jpg', 'res/scene/harbour.jpg'];

/** Ways to change the scene, with their longest duration. */
const transitions: Record<string, [step: DramaItem, ms: number]> = {
  'out of the dark': [{}, 1500],
  'over the old one': [{ scenePicEff: 1 }, 1100],
  'behind a white light': [{ whiteMaskSwitch: 1 }, 2300],
  'as whoever passes sees it': [{ showPeople: 1 }, 6200],
  'in one part': [{ picEntracnce: 1 }, 1700],
};

describe('a new scene comes', () => {
  test.each(Object.entries(transitions))('%s, and then its dialogue', async (_way, [step, ms]) => {
    const story = await perform({ drama: [line('一', { scenePic: here }), line('二', { scenePic: there, ...step }), line('三')] });
    const { game, chapter } = story;
    await game.run(1500);
    expect([story.line, chapter.sceneBg.skin]).toEqual(['一', street]);
    await story.tap();
    await game.run(ms / 2);
    await story.tap();
    expect(story.line).toBe('');
    await game.run(ms / 2 + 200);
    expect(story.line).toBe('二');
    expect({ picture: chapter.sceneBg.skin, alpha: chapter.sceneBg.alpha, scale: chapter.sceneBg.scale }).toEqual({
      picture: harbour,
      alpha: 1,
      scale: 1,
    });
    await story.next();
    expect(story.line).toBe('三');
  });

  test('in several parts', async () => {
    const story = await perform({ drama: [line('一', { scenePic: 'chase', picEntracnce: 1 })] });
    await story.game.run(600);
    const shown = () => story.chapter.box_scenebg.children.flatMap(child => ('skin' in child ? child.skin : []));
    expect(shown()).toContain('res/image/story_board/chase_1.png');
    await story.game.run(2500);
    expect(shown()).toContain('res/image/story_board/chase_2.png');
    expect(story.line).toBe('');
    await story.game.run(3500);
    expect(story.line).toBe('一');
  });

  test('a step that names the current scene changes nothing', async () => {
    const story = await perform({ drama: [line('一', { setBgPic: here }), line('二', { scenePic: here })] });
    await story.next();
    expect(story.line).toBe('二');
  });

  test('an action that stops the camera still lets the new scene fade in', async () => {
    const story = await perform({ drama: [line('一', { scenePic: here, action: 'WALK_HEAD', actionValue: 1.2 })] });
    await story.game.run(1500);
    expect([story.line, story.chapter.sceneBg.alpha]).toEqual(['一', 1]);
  });
});

/** Actions that hold up the story, with their duration, and whether the next step then begins by itself. */
const waited: Record<string, [step: DramaItem, ms: number, leadsOn: boolean]> = {
  WAKELY: [{}, 5000, true],
  LIGHT_DENG: [{}, 11900, false],
  HEART_JUMP: [{ actionImg: here }, 2400, false],
  CUT_PIC_EFFECT: [{ actionPics: [there, here] }, 2000, true],
  ENTER_SCENE: [{}, 1000, true],
};

describe('the story waits for', () => {
  test.each(Object.entries(waited))('%s', async (action, [step, ms, leadsOn]) => {
    const story = await perform({ drama: [line('一', { scenePic: here }), line('二', { action, ...step }), line('三')] });
    await story.game.run(1500);
    await story.tap(ms / 2);
    await story.tap();
    expect(story.line).toBe('二');
    await story.game.run(ms / 2);
    expect(story.line).toBe(leadsOn ? '三' : '二');
    if (!leadsOn) await story.tap();
    expect(story.line).toBe('三');
  });

  test.each([
    ['no pictures', { action: 'CUT_PIC_EFFECT' }],
    ['an unknown sequence', { frameAnim: 'nowhere' }],
    ['an unknown figure', { spineAnim: 'sp_nobody' }],
  ])('nothing when there is %s', async (_what, step) => {
    const story = await perform({ drama: [line('一'), line('二', step), line('三')] });
    await story.next();
    await story.next();
    expect(story.line).toBe('三');
  });
});

test.each([
  ['a scene that nobody knows', { hd_active: 'NOWHERE' }],
  ['a scene that nobody knows, below an empty line', { hd_active: 'NOWHERE', roleID: '', dialogText: '' }],
  ['pictures that are missing', { action: 'CUT_PIC_EFFECT' }],
  ['a line that nobody says', { dialogText: '……' }],
])('%s: the story continues at once, and the next step begins once', async (_what, step) => {
  const story = await perform({ drama: [line('一'), step, line('三', { frameAnimEx_1: 'fire' }), line('四')] });
  await story.next();
  await story.game.run(200);
  expect([story.line, story.chapter.box_anim_ex_1.children.length]).toEqual(['三', 1]);
});

test('a memory shows its pictures until the last caption has been read', async () => {
  const memory = { isChoiceDialog: 3, actionPics: ['first', 'second'], actionDialogs: ['那年夏天', '下着雨', '他没有来'] };
  const story = await perform({ drama: [memory, line('醒了。')] });
  expect(story.game.sees('那年夏天')).toBe(true);
  await story.game.run(13_500);
  expect(story.line).toBe('');
  await story.game.run(1000);
  expect(story.line).toBe('醒了。');
});

test('a memory without pictures is skipped', async () => {
  const story = await perform({ drama: [line('一'), { isChoiceDialog: 3 }, line('三')] });
  await story.next();
  expect(story.line).toBe('三');
});

test.each<[string, DramaItem]>([
  ['a question is answered', { isChoiceDialog: 4, choiceTab: '去,go' }],
  ['a memory is over', { isChoiceDialog: 3, actionPics: ['try_1'] }],
])('%s before its scene is loaded: the scene is shown first', async (_what, step) => {
  const arrive = delayDownloads(harbour);
  const go = [line('走吧。'), line('到了。')];
  const story = await perform({ drama: [line('一', { scenePic: here }), { ...step, scenePic: there }, ...go], go });
  await story.game.run(1500);
  await story.next();
  await story.game.run(1000);
  if (story.game.sees('去')) story.game.tap('去');
  await story.game.run(3000);
  expect(story.line).toBe('');
  arrive();
  await story.game.run(2000);
  expect([story.line, story.chapter.sceneBg.skin]).toEqual(['走吧。', harbour]);
  await story.next();
  expect(story.line).toBe('到了。');
});

test('a torch shines until a step puts it out', async () => {
  const story = await perform({ drama: [line('一', { effectId: 'FLASH_LIGHT' }), line('二'), line('三', { effectId: '-1' })] });
  const lights = () => story.chapter.box_effect.children.map(({ alpha }) => alpha);
  await story.next();
  expect(lights()).toEqual([1]);
  await story.next();
  expect(lights()).toEqual([]);
});

test('a branch is remembered on the device', async () => {
  await perform({ drama: [line('去码头。', { action: 'STORAGE', storageKey: 'CHOOSE_PLACE', actionChangeImg: '10012' })] });
  expect(storage.get('CHOOSE_PLACE')).toBe('10012');
});

/** All effects during which the player may leave. */
const effects: Record<string, DramaItem> = {
  ...Object.fromEntries(Object.entries(transitions).map(([way, [step]]) => [way, { scenePic: there, ...step }])),
  ...Object.fromEntries(Object.entries(waited).map(([action, [step]]) => [action, { action, ...step }])),
  ...Object.fromEntries(
    [
      ...[
        'SHAKE_SCREEN',
        'STAR',
        'look_around',
        'showBlood',
        'wakeUpWhite',
        'HEARTBEAT',
        'PIVOT_SCALE',
        'wakeUpWeekly',
        '-1',
        'nothing known',
      ],
      ...['moveX', 'walk', 'HandToBig', 'walk_bottom', 'WALK_HEAD', 'WALK_HEAD_RESET', 'run', 'waggle', 'shake', 'shakeBg', 'SCALE'],
      ...['blur', 'roleMove', 'roleChange'],
    ].map(action => [action, { action, actionTime: 2000, actionValue: 1.3, moveRolePos: 0, rolePos: 0 }]),
  ),
  ...Object.fromEntries(
    ['LEFT', 'RIGHT', 'UP', 'DOWN', 'TOP_LEFT', 'TOP_RIGHT', 'BUTTOM_RIGHT', 'BUTTOM_LEFT'].map(way => [
      way,
      { action: `MOVE_${way}`, actionPic: there, actionSize: '1800,900', actionTime: 2000 },
    ]),
  ),
  FIRE: { action: 'FIRE', value: 500 },
  SHAKE_HIGH: { action: 'SHAKE_HIGH', actionValue: 12, actionTime: 100, value: 1 },
  LAST_BLUR: { action: 'LAST_BLUR', actionPics: [there], actionTime: 2000 },
  TURN_BLUR_CIEAR: { action: 'TURN_BLUR_CIEAR', actionPics: [there], actionTime: 5000, value: 1 },
  point_scale: { action: 'point_scale', actionPointX: 700, actionPointY: 400, actionValue: 1.4 },
  exchage_bg: { action: 'exchage_bg', value: 0 },
  WARNING: { effectId: 'WARNING' },
  FLASH_LIGHT: { effectId: 'FLASH_LIGHT' },
  spineAnim: { spineAnim: 'sp_nanzhu_skin_1_1' },
  frameAnim: { frameAnim: 'badsignal' },
  frameAnimEx: { frameAnimEx: 'fallFlower' },
  frameAnimEx_1: { frameAnimEx_1: 'dream' },
  particlesId: { particlesId: 'testLizi' },
  'particleAnim, mirrored': { particleAnim: 'fall_leaf', particleMirror: 1, tempPic: there },
  'particleAnim, late': { particleAnim: 'fall_leaf', particleDelayTime: 1500 },
  'a memory': { isChoiceDialog: 3, actionPics: ['first', 'second'], actionDialogs: ['那年夏天'] },
  'a dream': { scenePic: 'mengjing' },
};

/** Everything that a drama leaves on the stage, and what still moves. */
function leftovers({ chapter }: Performance) {
  const { main, box_scenebg, sceneBg, dialogBg, y } = chapter;
  const layers = main.children.filter(({ name }) => name.startsWith('box_') && name !== 'box_menu' && name !== 'box_frame_particle');
  return {
    onStage: stage.children.length,
    besideThePicture: box_scenebg.children.length,
    inLayers: layers.map(({ name, children }) => `${name} ${children.length}`),
    picture: [sceneBg.children.length, sceneBg.skin, sceneBg.x, sceneBg.y, sceneBg.scale, sceneBg.alpha],
    moved: [y, dialogBg.y],
    timers: clock.count,
    tweens: Tween.count,
  };
}

describe('in the middle of', () => {
  const begin = async (step: DramaItem): Promise<Performance> => {
    const story = await perform({
      drama: [line('一', { scenePic: here }), line('二', step), line('三', { scenePic: 'scene_library' }), line('四', { chapterEnd: 1 })],
    });
    await story.game.run(1500);
    await story.next();
    await story.game.run(300);
    return story;
  };
  const leave = async (story: Performance) => {
    story.chapter.exitForm();
    await story.game.run(100);
    return leftovers(story);
  };

  test.each(Object.entries(effects))('%s: the player can leave, and everything is removed', async (_effect, step) => {
    const clean = await leave(await begin({}));
    expect(await leave(await begin(step))).toEqual(clean);
  });

  test.each(Object.entries(effects))('%s: the next scene shows without any change', async (_effect, step) => {
    const story = await begin(step);
    for (let i = 0; i < 60 && story.line !== '三'; i++) await story.tap(500);
    expect(leftovers(story).picture).toEqual([0, 'res/scene/library.jpg', 780, 360, 1, 1]);
  });

  test.each(Object.entries(effects))('%s: the player can tap and skip, and the drama comes to its end', async (_effect, step) => {
    const story = await begin(step);
    for (let i = 0; i < 60 && story.chapter.displayed; i++) {
      story.game.tapAt(story.chapter.jumpBtn.x, 30);
      await story.tap(500);
    }
    expect(story.chapter.displayed).toBe(false);
  });
});
