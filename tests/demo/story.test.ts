import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { dramas } from '../../demo/drama';
import { previewsOf } from '../../demo/drama/previews';
import { readScreenplay } from '../../demo/drama/screenplay';
import { Script } from '../../demo/drama/Script';
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';

const scriptOf = (text: string): Script => new Script(readScreenplay('test.md', text)[0]!);

/** Returns the lines of a drama for a player who gives `answers` in this order, after the answers `before` in other dramas. */
function read({ drama }: Script, answers: string[] = [], before: string[] = []): string[] {
  const lines: string[] = [];
  let branch = drama['drama']!;
  for (let i = 0; i < branch.length; i++) {
    const { dialogText, choiceTab, nextDrama, netDrama, chapterEnd } = branch[i]!;
    if (dialogText) lines.push(dialogText);
    const [first, second, option] = (nextDrama ?? netDrama ?? '').split(',');
    const to = choiceTab ? answers.shift() : netDrama && before.includes(option!) ? second : first;
    if (to) [branch, i] = [drama[to]!, -1];
    if (chapterEnd) lines.push('结束');
  }
  return lines;
}

const tea = `# 100 茶
［景：office，夜，晴］
水开了。
？ 10011｜绿茶
？ 10012｜红茶
？ 10013｜那罐茶
## 10011 绿茶
绿的。
？ 10021｜加糖
？ 10022｜不加
## 10021 加糖
甜。
## † 10022 不加
苦。
## 10012 红茶
红的。
## † 10013 那罐茶
猫推倒了杯子。
## 汇合
〔10011〕杯底有一片叶子。
〔没选 10011〕杯底什么也没有。
喝完了。`;

test.each([
  [['10011', '10021'], ['10011'], ['水开了。', '绿的。', '甜。', '杯底有一片叶子。', '喝完了。', '结束']],
  [['10012'], [], ['水开了。', '红的。', '杯底什么也没有。', '喝完了。', '结束']],
  [['10011', '10022'], [], ['水开了。', '绿的。', '苦。']],
  [['10013'], [], ['水开了。', '猫推倒了杯子。']],
])('the answers %j lead through their own branches, and a dead end has no ending', (answers, before, lines) =>
  expect(read(scriptOf(tea), answers, before)).toEqual(lines),
);

test('a section whose last line only some players see ends without a tap on an empty step', () => {
  const { drama } = scriptOf(`# 100 茶
［景：office，夜，晴］
喝完了。
〔branch_1_1_1_1〕杯底有一片叶子。`);
  const last = Object.values(drama).flatMap(steps => steps.filter(({ chapterEnd }) => chapterEnd));
  expect(last).toMatchObject([{ dialogText: '', hd_active: 'DESTROY' }]);
});

test('a single role stands in the middle, two stand left and right, and all leave with the scene', () => {
  const { drama } = scriptOf(`# 100 雨
［景：street，夜，雨］
林知远：一把伞。
［景：harbour，夜，晴］
陆小川（开心）：两把！
雨停了。
顾清晏（抱臂）：一把就够。`);
  const stands = drama['drama']!.map(({ roleImg, rolePos, roleShowArray }) => [roleImg?.split(',')[0], rolePos, roleShowArray]);
  expect(stands).toEqual([
    ['sp_tesvaro_maoer', 0, [0]],
    ['sp_ambrel_pifu', 1, [1]],
    [undefined, undefined, [1]],
    ['role_gu_armsCrossed_calm', 2, [1, 2]],
  ]);
});

test('a hero wears what the story says to the end of the section, and enters with the gesture of the stage direction', () => {
  const story = `# branch_4_1_1 饺子
［景：kitchen，夜，雨］［衣：秦朔 围裙］［位：中 秦朔 微笑 端杯］
水开了。
秦朔：先吃饭。
［景：street，夜，晴］
秦朔（叉腰）：走吧。
林知远：好。`;
  expect(scriptOf(story).drama['drama']!.flatMap(({ roleImg }) => roleImg ?? [])).toEqual([
    'role_qin2_cup_smile',
    'sp_nanzhu_skin_4_2,idle',
    'role_qin2_handOnHip_calm',
    'sp_tesvaro_maoer,idle',
  ]);
  expect(Object.values(previewsOf(readScreenplay('test.md', story)))).toEqual([expect.objectContaining({ who: [['qin2', 'calm']] })]);
});

test('the small portrait of the heroine is hidden while a large picture shows her', () => {
  const { drama } = scriptOf(
    '# 100 票\n［CG：ticket_lamp｜灯下的两个人］\n[%NICK%]（惊讶）：谁写的？\n［CG：duck｜天花板］\n[%NICK%]（惊讶）：鸭子。\n［景：office，夜，晴］\n[%NICK%]：早。',
  );
  expect(drama['drama']!.flatMap(({ roleFace }) => roleFace ?? [])).toEqual(['', 'jingya', 'zhengchang']);
});

/** Returns each line of a branch with the roles on the stage. */
function seen(steps: readonly DramaItem[]): string[] {
  const stage: string[] = [];
  return steps.flatMap(({ roleImg, rolePos, roleImgH = 0, roleShowArray = [], dialogText }) => {
    if (roleImg) stage[rolePos!] = roleImg.split(',')[0]!.replace(/^(role|sp)_/, '') + (roleImgH < 720 ? ' (sits)' : '');
    return dialogText ? [`${dialogText} ${roleShowArray.map(slot => stage[slot]).join('+')}`] : [];
  });
}

test.each([
  ['a speaker is there from the first line of a place', '天亮了。\n秦朔：早。', ['天亮了。 delmune_pifu', '早。 delmune_pifu']],
  ['unless he is heard from outside before', '秦朔（画外）：早！\n门开了。\n秦朔：冷。', ['早！ ', '门开了。 ', '冷。 delmune_pifu']],
  ['or comes later', '门开了。\n［来：秦朔 端杯］\n咖啡。\n秦朔：早。', ['门开了。 ', '咖啡。 qin_cup_calm', '早。 delmune_pifu']],
  ['several come in before one line', '［来：秦朔 端杯，林知远 看表］\n早。', ['早。 qin_cup_calm+lin_watch_calm']],
  [
    'a stranger is whom a direction has placed there, until the place changes',
    '［位：中 秦朔］\n？？？：早。\n［景：street，晨，晴］\n？？？：谁？',
    ['早。 delmune_pifu', '谁？ '],
  ],
  [
    'somebody sits down and stands up again',
    '秦朔：累。\n［坐：秦朔］\n他坐在台阶上。\n秦朔（看表）：晚了。\n［站：秦朔］\n秦朔：走。',
    ['累。 delmune_pifu', '他坐在台阶上。 delmune_pifu (sits)', '晚了。 qin_watch_calm (sits)', '走。 delmune_pifu'],
  ],
])('on the stage, %s', (_, lines, expected) =>
  expect(seen(scriptOf(`# 100 早\n［景：office，晨，晴］\n${lines}`).drama['drama']!)).toEqual(expected),
);

test('after a question and an interactive scene, all who stood there come back before the next line', () => {
  const { drama } = scriptOf(`# branch_4_1_1 饺子
［景：kitchen，夜，晴］
秦朔：先吃饭。
林知远：好的。
？ 1｜吃

## 1 吃

饺子在锅里翻身。
［手：SLIDE_WIPE｜擦］
秦朔：熟了。`);
  expect(seen(drama['1']!)).toEqual(['饺子在锅里翻身。 delmune_pifu+tesvaro_maoer', '熟了。 delmune_pifu+tesvaro_maoer']);
});

test('where branches meet, only the role that is in all of them stays', () => {
  const { drama } = scriptOf(`# 100 茶
［景：office，夜，晴］
秦朔：来了。
？ 10011｜问他
？ 10012｜问另一个
## 10011 问他
秦朔：是我。
## 10012 问另一个
陆小川：是我！
## 汇合
天亮了。
〔10011〕顾清晏：早。
天很亮。`);
  const after = Object.entries(drama).flatMap(([name, steps]) => (name.startsWith('on_') ? steps : []));
  expect(after.filter(({ dialogText }) => dialogText?.startsWith('天')).map(({ roleShowArray }) => roleShowArray)).toEqual([[0], [0]]);
});

test('two of three dice rounds win, in any order, and are noted once', () => {
  const { drama } = scriptOf('# 100 骰子\n［景：bar，夜，晴］\n［手：SHAKE_DICE｜三把］\n——好：赢了。\n——坏：输了。\n走吧。');
  const play = (rounds: string): string => {
    let [branch, round, said] = [drama['drama']!, -1, ''];
    for (let i = 0; i < branch.length; i++) {
      const { hd_active, resultDrama, nextDrama, dialogText, activeId } = branch[i]!;
      if (hd_active) round++;
      const hasWon = rounds[round] === '1';
      if (activeId) said += `${hasWon ? activeId : activeId + 100} `;
      const to = resultDrama ? resultDrama.split(',')[Number(hasWon)] : nextDrama?.split(',')[0];
      said += dialogText ?? '';
      if (to) [branch, i] = [drama[to]!, -1];
    }
    return said;
  };
  // Three rounds are always played, and two of them decide.
  expect(['111', '110', '101', '011'].map(play)).toEqual(Array<string>(4).fill('3 赢了。走吧。'));
  expect(['000', '001', '010', '100'].map(play)).toEqual(Array<string>(4).fill('103 输了。走吧。'));
});

test.each(['［烟：蓝］', '［衣：秦朔 西装］', '［位：中 秦朔 飞］', '［来：猫］', '——猫：喵。'])(
  '%s is reported with its line, as nothing can play it',
  direction => {
    expect(scriptOf(`# 100 茶\n［景：office，夜，晴］\n${direction}\n水开了。`).faults).toEqual([
      expect.stringMatching(/test\.md:3 .*(烟|西装|飞|猫)/),
    ]);
  },
);

const targetsOf = ({ nextDrama, netDrama, resultDrama, choiceTab, choiceDialogResult, choiceEnd }: DramaItem): string[] => [
  ...[nextDrama, netDrama, resultDrama].flatMap(rule => rule?.split(',').slice(0, 2) ?? []),
  ...(choiceTab?.split(';').map(option => option.split(',')[1]!) ?? []),
  ...(choiceDialogResult?.split(',').slice(2) ?? []),
  ...(choiceEnd ? [choiceEnd] : []),
];

const deadEndsOf = (id: string, branches: DramaFile): string[] =>
  Object.entries(branches).flatMap(([name, steps]) => [
    ...(steps.length ? [] : [`${id}: ${name} is empty`]),
    ...steps.slice(0, -1).flatMap(step => (targetsOf(step).length ? [`${id}: ${name} goes on after a fork`] : [])),
    ...steps.flatMap(targetsOf).flatMap(to => (to in branches ? [] : [`${id}: ${name} leads to ${to}, which is nowhere`])),
  ]);

test('every branching rule of every story leads to an existing branch', () => {
  const stories = dramas.filter(({ id }) => !id.startsWith('preface_drama_')); // the prologue branches by files instead
  expect(stories.length).toBeGreaterThan(400);
  expect(stories.flatMap(({ id, branches }) => deadEndsOf(id, branches))).toEqual([]);
});

test('nodes that an interactive scene has left are removed with the next place', () => {
  const { drama } = scriptOf(
    '# 100 招牌\n［景：street，夜，晴］\n［手：SLIDE_WIPE｜擦］\n月亮还在。\n［景：office，夜，晴］\n到了。\n［景：bar，夜，晴］\n晚了。',
  );
  expect(drama['drama']!.filter(({ scenePic }) => scenePic).map(({ effect }) => effect)).toEqual([undefined, 'bg', undefined]);
});

test('the picture to which an interactive scene leads stays to the end, also where branches meet', () => {
  const { drama } = scriptOf('# 100 箱子\n［景：office，夜，晴］\n［手：PICK_UP_CAT｜打开］\n喵。\n〔branch_1_1_1_1〕它在等人。\n它睡了。');
  const last = Object.values(drama).flatMap(steps => steps.filter(({ chapterEnd }) => chapterEnd));
  expect(last).toMatchObject([{ dialogText: '它睡了。', scenePic: 'pick_up_cat' }]);
});

test('an object that is shown before a question is also removed for a player who was asked before', () => {
  const { drama } = scriptOf(
    '# 100 票\n［景：office，夜，晴］\n［物：watch｜怀表］\n很旧。\n？ 1001｜收下\n？ 1002｜还给他\n## 1001 收下\n好。\n## 1002 还给他\n好。',
  );
  const passed = drama['drama']!.filter(({ isChoiceDialog }) => isChoiceDialog === undefined);
  expect(passed.map(({ storyBoardEx }) => storyBoardEx).filter(Boolean)).toEqual(['3,thing_watch', '-1']);
});

test('an object that is shown lies beside the role in the middle, and stays while several lines show it', () => {
  const { drama } = scriptOf(
    '# 100 票\n［景：office，夜，晴］\n［物：watch｜怀表］\n很旧。\n［位：中 林知远］\n是他的。\n［物：watch｜怀表］\n[%NICK%]：慢两分钟。\n［来：秦朔］［物：watch｜怀表］\n秦朔：三分钟。',
  );
  const held = drama['drama']!.flatMap(({ storyBoardEx }) => storyBoardEx ?? []);
  expect(held).toEqual(['3,thing_watch', '-1', '3,thing_watch_aside']);
});

test('an object leaves before a scene that fades over the old one, and comes after it', () => {
  const { drama } = scriptOf(
    '# 100 票\n［景：office，夜，晴］\n［物：watch｜怀表］\n很旧。\n［景：street，夜，晴，切：叠］\n［物：coin｜硬币］\n两枚。',
  );
  const steps = drama['drama']!.map(({ storyBoardEx, scenePicEff }) => storyBoardEx ?? (scenePicEff && '叠'));
  expect(steps).toEqual(['3,thing_watch', '-1', '叠', '3,thing_coin']);
});

test('an object stays through the silence after its line', () => {
  const { drama } = scriptOf('# 100 票\n［景：office，夜，晴］\n［物：watch｜怀表］\n停了。\n［静：2］\n没有人说话。');
  expect(drama['drama']!.map(({ storyBoardEx }) => storyBoardEx)).toEqual(['3,thing_watch', undefined, '-1']);
});

test('a silence in a new place begins without a tap', () => {
  const { drama } = scriptOf('# 100 画\n［景：office，夜，晴］\n走吧。\n［景：street，夜，晴］［静：1］\n到了。');
  expect(drama['drama']!.map(({ dialogText, hd_active, action }) => dialogText || hd_active || action)).toEqual([
    '走吧。',
    'DESTROY',
    'CUT_PIC_EFFECT',
    '到了。',
  ]);
});

test('the map picture of a section shows the main place and speaker of its first half, and no surprise', () => {
  const story = `# branch_2_1_3 图钉
［景：street，晨，雨］
洪姨（楼上，喊）：早！
［景：office，上午，晴］
［CG：cat_captain｜船长］
[%NICK%]（思考）：十二个晚上。
阮月：嘘。
［物：watch｜怀表］
[%CAT%]：喵。
［景：rooftop，夜，晴］
［CG：toast｜干杯］
陆小川：干杯！
秦朔：干杯！
顾清晏：干杯！
林知远：干杯！
# branch_2_1_6 更大声
［景：rooftop，夜，雨］
他还在唱。`;
  expect(previewsOf(readScreenplay('test.md', story))).toEqual({
    'res/image/detail_polt/branch/2_1_3': {
      scene: 'office_day_clear',
      who: [
        ['cat', 'calm'],
        ['nvzhu1', 'thinking'],
      ],
      shows: { kind: 'thing', name: 'watch' },
    },
    'res/image/detail_polt/branch/2_1_6': { scene: 'rooftop_night_rain', who: [['lu', 'calm']] },
  });
});

test("where a later line asks about an answer in a hero's story, the other answers are stored too, as she may read the section again", () => {
  const steps = dramas.flatMap(({ branches }) => Object.values(branches).flat());
  const asked = new Set(steps.flatMap(({ netDrama }) => netDrama?.split(',')[2] ?? []));
  const stored = new Set(steps.flatMap(({ action, actionChangeImg }) => (action === 'STORAGE' && actionChangeImg) || []));
  const questions = dramas.flatMap(({ id, branches }) =>
    Object.values(branches)
      .flat()
      .flatMap(({ choiceTab }) => (choiceTab ? [choiceTab.split(';').map(option => `${id}_${option.split(',')[1]}`)] : [])),
  );
  const needed = questions.filter(options => options.some(option => asked.has(option))).flat();
  expect(needed.length).toBeGreaterThan(100);
  expect(needed.filter(option => !stored.has(option))).toEqual([]);
});

test('every sound and piece of music of every story is in the tables of sounds', () => {
  const folder = 'demo/files/res/json/sound.json';
  const listed = new Set(readdirSync(folder).flatMap(file => Object.keys(JSON.parse(readFileSync(`${folder}/${file}`, 'utf8')) as object)));
  const used = dramas
    .flatMap(({ branches }) => Object.values(branches).flat())
    .flatMap(({ music, sounds = [] }) => [music ?? '', ...sounds]);
  expect([...new Set(used)].filter(name => name && name !== '-1' && !listed.has(name))).toEqual([]);
});

test('no object of a story hides a role', () => {
  const hidden = dramas.flatMap(({ id, branches }) =>
    Object.values(branches).flatMap(steps => {
      let object = '';
      return steps.flatMap(({ storyBoardEx, roleShowArray = [], dialogText }) => {
        object = storyBoardEx ?? object;
        const covers = !object.startsWith('3,thing_') ? undefined : object.endsWith('_aside') ? 2 : 0;
        return covers !== undefined && roleShowArray.includes(covers) ? [`${id}: ${object} at "${dialogText}"`] : [];
      });
    }),
  );
  expect(hidden).toEqual([]);
});

test('no role of the prologue stands in front of an object that fills the stage', () => {
  const steps = dramas.filter(({ id }) => id.startsWith('preface_drama_')).flatMap(({ branches }) => Object.values(branches).flat());
  const things = steps.filter(({ scenePic }) => scenePic?.startsWith('cg_'));
  expect(things.length).toBeGreaterThan(3);
  expect(things.filter(({ roleShowArray }) => roleShowArray?.length)).toEqual([]);
});

test('rain is heard where it is seen, softer under a roof, and goes on after a question; the sea at its shore', () => {
  const { drama } = scriptOf(`# 100 雨
［景：street，夜，雨］
下雨了。
［景：office，夜，雨］
雨小了一点。
？ 10011｜开窗
## 10011 开窗
还在下。
［景：harbour，晨，晴］
停了。`);
  const heard = [...drama['drama']!, ...drama['10011']!]
    .filter(({ sounds, stopSounds }) => sounds ?? stopSounds)
    .map(({ dialogText, sounds, soundTimes, stopSounds }) => [dialogText, sounds, soundTimes, stopSounds]);
  expect(heard).toEqual([
    ['下雨了。', ['rain'], [0], undefined],
    ['雨小了一点。', ['rain_inside'], [0], ['rain']],
    ['停了。', ['sea'], [0], ['rain_inside']],
  ]);
});

test('fog begins when its scene shows, and the scenes after it fade in over it, so that it never lies over a dark stage', () => {
  const { drama } = scriptOf(`# 100 茶
［景：harbour，夜，雾］
雾很浓。
［景：street，夜，雾］
还是雾。
［天：停］［景：office，夜，晴］
雾散了。`);
  expect(drama['drama']!.map(({ dialogText, scenePic, scenePicEff, weather }) => [dialogText, scenePic, scenePicEff, weather])).toEqual([
    ['', 'scene_harbour_night_fog', undefined, undefined],
    ['雾很浓。', undefined, undefined, 'FOG'],
    ['还是雾。', 'scene_street_night_fog', 1, undefined],
    ['雾散了。', 'scene_office_night_clear', 1, 'STOP_FOG'],
  ]);
});

test('a picture of an interactive scene fades in over fog, after the object of the last line has left, and so does the scene behind it', () => {
  const { drama } = scriptOf('# 100 票\n［景：harbour，夜，雾］\n雾。\n［物：watch｜怀表］\n猫。\n［手：SLIDE_UP_DOWN｜项圈］\n一把钥匙。');
  const steps = drama['drama']!.slice(-3).map(({ storyBoardEx, scenePic, scenePicEff }) => [storyBoardEx, scenePic, scenePicEff]);
  expect(steps).toEqual([
    ['-1', undefined, undefined],
    [undefined, 'cg_collar', 1],
    [undefined, 'scene_harbour_night_fog', 1],
  ]);
});

test('music stops before a line, not behind it, also where no line stands before', () => {
  const { drama } = scriptOf(`# 100 夜
［乐：harbour］
一。
〔10011〕二。
［乐停］
三。`);
  const steps = Object.values(drama).flat();
  expect(steps.find(({ stopMusic }) => stopMusic)).toMatchObject({ dialogText: '', dialogFrameEndAnim: '1' });
  expect(steps.findIndex(({ stopMusic }) => stopMusic)).toBeLessThan(steps.findIndex(({ dialogText }) => dialogText === '三。'));
});
