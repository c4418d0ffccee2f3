/**
 * Two dramas to try out the story player: "everything" has all that a step can show and play, "interactiveScenes" all interactive scenes. Each line
 * names what it shows.
 */
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import { interactiveSceneOf } from './interactiveScenes';
import { heroes, moods } from './words';

const silent: DramaItem = { roleID: '', dialogText: '' };
const say = (dialogText: string, step: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...step });
const named = (kind: string, steps: Readonly<Record<string, DramaItem>>): DramaItem[] =>
  Object.entries(steps).map(([name, step]) => say(`${kind}：${name}`, step));

const [here, there] = ['scene_street_night_clear', 'scene_harbour_dawn_fog'];
const size = { roleImgW: 676, roleImgH: 720 };
const he: DramaItem = { roleImg: 'sp_tesvaro_maoer,talk_1', roleScale: 0.3, ...size, rolePos: 0, roleShowArray: [0] };

const scenes = [
  ...named('换景', {
    直接: { scenePic: there },
    'scenePicEff 叠化': { scenePic: here, scenePicEff: 1 },
    'whiteMaskSwitch 白闪': { scenePic: there, whiteMaskSwitch: 1 },
    'showPeople 走过': { scenePic: here, showPeople: 1 },
    'picEntracnce 分格进入': { scenePic: 'board_try', picEntracnce: 1 },
    'setBgPic 立刻换': { setBgPic: here },
  }),
];

const people = [
  ...named('角色', {
    '0 中，会动': he,
    '1 左，静止': { roleImg: 'role_lu_cup_smile', ...size, rolePos: 1, roleShowArray: [0, 1] },
    '2 右，剪影': { roleImg: 'guying', ...size, rolePos: 2, roleShowArray: [0, 1, 2] },
    只留左右: { roleShowArray: [1, 2] },
    全部离开: {},
  }),
  ...Object.values(heroes).map(({ figure }, i) => say(`角色：${Object.keys(heroes)[i]}`, { ...he, roleImg: `${figure},talk_1` })),
  ...Object.entries(moods).map(([mood, { motion }]) => say(`神情：${mood}，${motion}`, { ...he, roleImg: `sp_tesvaro_maoer,${motion}` })),
  ...Object.entries(moods).map(([mood, { hers }]) => say(`她的脸：${mood}，${hers}`, { roleID: '[%NICK%]', roleFace: hers })),
];

const lines = [
  say('没有边框的一行：dialogNoFrame 1', { dialogNoFrame: 1, dialogFrameAnim: '' }),
  say('慢慢出现的一行：dreamEnd', { dialogNoFrame: 1, dreamEnd: 1, dialogFrameAnim: '' }),
  say('说完就收起边框：dialogFrameEndAnim', { dialogFrameEndAnim: '1' }),
  say('名字：[%NICK%]，[%FIRST%]，[%LAST%]，[%CAT%]'),
];

const size1 = { actionTime: 1000, actionDelayTime: 0 };
const pan = { actionPic: 'board_try', actionSize: '1800,900', actionTime: 3000 };
const role: DramaItem = { ...he, moveRolePos: 0, ...size1 };
const actions = [
  ...named('动作', {
    roleMove: { ...role, actionValue: 1.3, moveRolePivotY: 720 },
    roleChange: { ...role, actionChangeImg: 'lin_smile' },
    blur: he,
    SHAKE_SCREEN: {},
    WAKELY: {},
    LIGHT_DENG: {},
    STORAGE: { storageKey: 'everything', actionChangeImg: 'everything_1' },
    HEART_JUMP: { actionImg: 'board_try' },
    CUT_PIC_EFFECT: { actionPics: [there, here] },
    ENTER_SCENE: {},
    MOVE_LEFT: { ...pan, scenePic: there },
    MOVE_RIGHT: pan,
    MOVE_UP: pan,
    MOVE_DOWN: pan,
    MOVE_TOP_LEFT: pan,
    MOVE_TOP_RIGHT: pan,
    MOVE_BUTTOM_RIGHT: pan,
    MOVE_BUTTOM_LEFT: { ...pan, actionShowType: 1 },
    STAR: { scenePic: here },
    FIRE: { value: 600 },
    SHAKE_HIGH: { actionValue: 12, actionTime: 120, value: 0 },
    LAST_BLUR: { actionPics: [there], actionTime: 1000 },
    TURN_BLUR_CIEAR: { actionPics: [here], actionTime: 1500, value: 0 },
    look_around: { actionDelayTime: 0 },
    point_scale: { actionPointX: 700, actionPointY: 420, actionValue: 1.4, actionDelayTime: 0 },
    'exchage_bg 0': { value: 0 },
    'exchage_bg 1': { value: 1 },
    'exchage_bg 2': { value: 2 },
    showBlood: {},
    wakeUpWhite: {},
    HEARTBEAT: {},
    PIVOT_SCALE: { actionPivotX: 780, actionPivotY: 360, actionValue: 1.6, actionTime: 1500 },
    moveX: { ...size1, actionValue: 60 },
    walk: size1,
    HandToBig: { ...size1, actionValue: 1.3 },
    walk_bottom: { ...size1, actionValue: 1.2 },
    WALK_HEAD: { ...size1, actionValue: 1.2 },
    WALK_HEAD_RESET: size1,
    run: { ...size1, actionValue: 1.2 },
    waggle: { ...size1, actionValue: 1.2 },
    shake: { ...size1, actionValue: 1 },
    shakeBg: { ...size1, actionValue: 1 },
    SCALE: { ...size1, actionValue: 1 },
    wakeUpWeekly: { scenePic: `wakeup${there}` },
    '-1': {},
  }).map(step => ({ ...step, action: step.dialogText!.slice(3).split(' ')[0]! })),
];

const effects = [
  ...named('效果', { WARNING: { effectId: 'WARNING' }, FLASH_LIGHT: { effectId: 'FLASH_LIGHT' }, 停止: { effectId: '-1' } }),
  ...named(
    '天气',
    Object.fromEntries(
      ['FLASH', 'FLASH_PIC', 'RAIN', 'STOP_RAIN', 'FOG', 'STOP_FOG', 'FRAG', 'STOP_FRAG'].map(weather => [weather, { weather }]),
    ),
  ),
  ...named('动画', {
    frameAnim: { frameAnim: 'badsignal' },
    frameAnimEx: { frameAnimEx: 'fallFlower' },
    'frameAnimEx 停止': { frameAnimEx: '-1' },
    frameAnimEx_1: { frameAnimEx_1: 'dream' },
    'frameAnimEx_1 停止': { frameAnimEx_1: '-1' },
    particleAnim: { particleAnim: 'dream_star' },
    'particleMirror 和 tempPic': { particleAnim: 'fall_leaf', particleMirror: 1, tempPic: 'board_try', stopParticleAnim: 'dream_star' },
    particlesId: { particlesId: 'testLizi' },
    'particlesId 停止': { particlesId: '-1' },
  }),
];

const motions = ['SHOW_UP', 'SHOW_CENTER', 'DA_ER_GUANG', 'RUN', 'FADE_ALPHA', 'MOVE_LEFT', 'MOVE_RIGHT', 'SHOW_ALPHA'];
const board = (kind: string, times = 1, more: DramaItem = {}): DramaItem[] => [
  ...Array.from({ length: times }, (_, i) =>
    say(`分镜：${kind}，第 ${i + 1} 次`, { storyBoardEx: `${kind},board_try`, fj_ActionTime: 1500, ...more }),
  ),
  say(`分镜：${kind}，离开`, { storyBoardEx: '-1' }),
];
const boards = [
  ...board('1'),
  ...board('2'),
  ...motions.flatMap(storyBoardAction =>
    board('3', 1, { storyBoardAction }).map(step => ({ ...step, dialogText: `${step.dialogText}，${storyBoardAction}` })),
  ),
  ...board('4', 2),
  ...board('5', 4),
  ...['6', '7', '8', '9'].flatMap(kind => board(kind)),
  ...board('10', 2),
  ...[1, 2, 3].map(n => say(`分镜：LOOK_CAT，${n}`, { storyBoardEx: `LOOK_CAT,board_try_${n}` })),
  say('分镜：LOOK_CAT，离开', { storyBoardEx: '-1' }),
];

const sound = (id: string, times: number, delay = 0): DramaItem => ({ sounds: [id], soundTimes: [times], soundDelayTimes: [delay] });
const sounds = named('声音', {
  一次: sound('door', 1),
  '三次，晚半秒': sound('steps_stone', 3, 30),
  一直: sound('rain', 0),
  停止: { stopSounds: ['rain'] },
  换音乐: { music: 'harbour' },
  音乐停: { stopMusic: 1, dialogFrameEndAnim: '1' },
});

const back = { nextDrama: 'questions,questions' };
/** Questions of all kinds. Each leads back to the list, which leaves out the questions already answered. */
const questions: DramaFile = {
  questions: [{ isChoiceDialog: 6, choiceTab: '互动选择,kind4;好感选择,kind5;倒计时,timed;计分选择,kind7;回忆,kind3', choiceEnd: 'end' }],
  kind4: [{ isChoiceDialog: 4, choiceTab: '左边,answer;右边,answer;中间,answer;都不,answer' }],
  kind5: [{ isChoiceDialog: 5, choiceTab: '好,answer;不好,answer' }],
  timed: [{ isChoiceDialog: 4, choiceTab: '五秒之内,answer;再等等,answer', showCuntDown: 1, lookFor: 1 }],
  kind7: [{ isChoiceDialog: 7, choiceTab: '对,right_1;错,wrong_0' }],
  right_1: [{ choiceDialogResult: 'wrong,right,answer,wrong' }],
  wrong_0: [{ choiceDialogResult: 'wrong,right,answer,wrong' }],
  wrong: [say('答错了。'), back],
  kind3: [{ ...silent, isChoiceDialog: 3, actionPics: ['try_1', 'try_2'], actionDialogs: ['第一句', '第二句', '第三句'] }, back],
  answer: [say('这条路也走得通。'), back],
  end: [say('都看过了。', { chapterEnd: 1 })],
};

export const everything: DramaFile = {
  drama: [
    say('这里什么都有。每一行写着自己的名字。', { scenePic: here, music: 'agency' }),
    ...[scenes, people, lines, actions, effects, boards, sounds].flat(),
    { nextDrama: 'questions,questions' },
  ],
  ...questions,
};

/** Interactive scenes, in the order of the chapters in which they appear. */
const types =
  `SLIDE_WIPE TEA SLIDE_UP_DOWN SLIDE_BOX SHAKE_TIAOJIU SHAKE_DICE CALLBACK COOK DANCE MIXCOLOR DRINKCOFFEE SLIDE_PHONE THREEMESSAGE
  FOURMESSAGE2 FOURMESSAGE3 SENDMESSAGE TOUCHTATTER PICKPIC PASS_WORD_CALC PRY_FLOOR BOX_FLOAT PICK_UP_CAT PICK_UP_FOOD FLOOR_GUIDE SEND_PROOF
  FORUM_POST FORUM_REPLY PICK_UP_BANK_CARD ATM BUSINESS_TOWER_CHOICE KEY_MOVE CAT_SPEAK FOLLOW_PERSON BLACK_VIDEO FLASH_LIGHT DRAGON
  SHOW_FLASH_LIGHT FEED_CAT_FOOD EMAILREPLY COUNT_DOWN VERIFICATIONDAILY COMPUTERINPUT LOOKNOTEBOOKONE LOOKNOTEBOOKTWO BROWSEARROW
  EXPRESSPROBLEM TAKEPHOTO COMPUTERCONTENT COMPUTERCONTENT_EX EVIDENCENOTE ROOMEXPLORATION ROOMEXPLORATIONTWO HOUSTENTRANCE CHATCONTENT`
    .trim()
    .split(/\s+/);

/** A short story for each interactive scene, with all its outcomes: "interactive_TEA". */
export const interactiveStories = [
  ...types,
  'FOURMESSAGE1',
  'SLIDE_CUP',
  'JIANLI',
  'PET_HOSPITAL_CHOICE',
  'COMPUTER_LABORATORY',
  'ARCHIVES_INFORMATION',
].map(
  type => `# interactive_${type} ${type}
［景：office，夜，晴］
来，试试手。
${Array.from({ length: interactiveSceneOf(type).calls ?? 1 }, () => `［手：${type}］`).join('\n接着来。\n')}
——好：成了！
——坏：没成。
——船长：是船长。
——侍者：是侍者。
——船猫：是船猫。
——医生：医生翻了翻本子。
——猫：猫看了看门口。
——电脑：屏幕还亮着。
——杂物篮：一捆信。
——工作台：台上一杆秤。
——疗养院：一张值日表。
——病人：四床。
——员工：三顶帽子。
手里的事做完了。`,
);

export const interactiveScenes: DramaFile = {
  drama: [
    say('手：从第一个开始。', { scenePic: here }),
    ...types.flatMap(type => {
      const { steps, at = here, calls = 1 } = interactiveSceneOf(type);
      return Array.from({ length: calls }, (_, i) => [
        say(`手：${type}${i ? '，接着来' : ''}`, { dialogFrameEndAnim: '1', ...(!i && { setBgPic: at }) }),
        ...steps.map(step => ({ ...silent, ...step })),
      ]).flat();
    }),
    say('手：都试过了。', { chapterEnd: 1 }),
  ],
};
