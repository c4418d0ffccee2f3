/** A drama to try out the player of the prologue: everything that a step can do. Each line names what it shows. */
import type { DramaFile } from '../../src/core/dramas/DramaItem';
import type { PrefaceItem } from '../../src/drama/preface/PrefaceItem';

const say = (dialogText: string, step: PrefaceItem = {}): PrefaceItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...step });
const named = (kind: string, steps: Readonly<Record<string, PrefaceItem>>): PrefaceItem[] =>
  Object.entries(steps).map(([name, step]) => say(`${kind}：${name}`, step));
const actions = (steps: Readonly<Record<string, PrefaceItem>>): PrefaceItem[] =>
  named('动作', steps).map((step, i) => ({ action: Object.keys(steps)[i]!, ...step }));

const hill = 'picture_1';
const timed = { actionTime: 1000, actionDelayTime: 0 };
const he: PrefaceItem = {
  roleImg: 'sp_tesvaro_maoer,talk_1',
  roleImgW: 676,
  roleImgH: 720,
  roleScale: 0.3,
  rolePos: 0,
  roleShowArray: [0],
};

const scenes = named('换景', {
  直接: { scenePic: hill },
  'scenePicEff 叠化': { scenePic: 'picture_2', scenePicEff: 1 },
  'blackMaskSwitch 黑布': { scenePic: 'picture_3', blackMaskSwitch: 1 },
  'whiteMaskSwitch 白闪': { scenePic: hill, whiteMaskSwitch: 1 },
  'blurEff 睁眼': { scenePic: 'picture_2', blurEff: 1 },
  'huafang 慢慢来': { scenePic: 'huafang' },
  'book_1 书': { scenePic: 'book_1' },
  'book_2 翻一页': { scenePic: 'book_2', scenePicEff: 1 },
  'flower_1 花': { scenePic: 'flower_1' },
  'flower_3 浇水': { scenePic: 'flower_3', scenePicEff: 1 },
  'flower_4 再浇水': { scenePic: 'flower_4', scenePicEff: 1 },
  'flower_5 着火': { scenePic: 'flower_5', scenePicEff: 1 },
});

const lines: PrefaceItem[] = [
  say('黑边：closeBlackFrame 0，滑进来，自己往下走', {
    scenePic: hill,
    closeBlackFrame: 0,
    autoPlay: 1,
    dialogNoFrame: 2,
    dialogFrameAnim: '',
  }),
  say('字幕：她说的是黄色', { roleID: '[%NICK%]', dialogNoFrame: 2, dialogFrameAnim: '' }),
  say('整屏的一行：preface_end 1，慢慢来去', { dialogNoFrame: 1, preface_end: 1, dialogFrameAnim: '', dialogFrameEndAnim: '1' }),
  say('黑边：closeBlackFrame 1，收走', { scenePic: 'picture_2', closeBlackFrame: 1 }),
  say('名字：[%NICK%]，[%NICK_EX%]，[%CAT%]'),
  say('声音：playKnockKeySound 1，有人打字', { playKnockKeySound: 1 }),
  say('声音：playKnockKeySound 0，停了', { playKnockKeySound: 0 }),
  say('空气：boli', { particleAnim: 'boli' }),
];

const onPicture = actions({
  roleMove: { scenePic: hill, ...he, ...timed, moveRolePos: 0, actionValue: 1.3, moveRolePivotY: 720 },
  roleChange: { ...he, ...timed, moveRolePos: 0, actionChangeImg: 'lin_smile' },
  wakeUpWhite: {},
  look_around: { actionDelayTime: 0 },
  point_scale: { actionPointX: 700, actionPointY: 420, actionValue: 1.4, actionDelayTime: 0 },
  MOVE_LEFT: { scenePic: hill },
  MOVE_RIGHT: {},
  MOVE_UP: {},
  MOVE_DOWN: {},
  MOVE_TOP_LEFT: {},
  MOVE_TOP_RIGHT: {},
  MOVE_BUTTOM_RIGHT: {},
  MOVE_BUTTOM_LEFT: { stopAction: 1 },
  SHAKE_SCREEN: {},
  HEART_JUMP: { actionImg: 'board_try' },
  CUT_PIC_EFFECT: { actionPics: ['picture_2', 'picture_3'] },
  LIGHT_DENG: {},
  CHANGE_XIWANG: {},
  PLAY_CLOUD: {},
  STOP_CLOUD: {},
  WAKEUP: {},
  HUIYI: {},
  BLOOD: { scenePic: 'picture_3' },
  CHANGE_RIVER_LIGHT: { scenePic: 'picture_2' },
  WHITE_CHANGE_BG: {},
  ENTER_BOOK: { scenePic: 'book_1' },
  SLIDE_LEFT: {},
  CLICK_SCREEN: {},
  EXIT_BOOK: {},
  FLOWER_CHANGE: { scenePic: 'flower_1' },
  FIRE: { scenePic: 'flower_5' },
  debris_1: { scenePic: hill },
  debris_2: {},
  debris_3: {},
  debris_4: {},
  DEBRIS: {},
  PICTURE_1: { dialogText: '' },
  blur: { scenePic: hill },
  STORY_CHANGE: {},
  GET_CARD_1: {},
  GET_CARD_2: {},
  GET_CARD_3: {},
  GET_CARD_4: { dialogFrameEndAnim: '1' },
});

/** The actions that play in the room of the prologue. They are the last ones of the drama, as the room covers every scene from then on. */
const inRoom = actions({
  SUSHE_WAKEUP: { scenePic: 'sushetianhuaban', closeBlackFrame: 0, dialogNoFrame: 2, dialogFrameAnim: '' },
  SHAKE_BG: {},
  LOOK_LEFT_RIGHT: {},
  SHOW_BG: {},
  SHOW_LSJ: { saveNode: 2 },
  SHOW_LSJ_LSN: {},
  EXIT_XUZHANG: {},
  PREFACE_END: {},
  EXIT_LSJ: {},
});

export const prologueTry: DramaFile = {
  drama: [say('序章会的都在这里。每一行写着自己的名字。', { scenePic: hill }), ...scenes, ...lines, ...onPicture, ...inRoom],
};
