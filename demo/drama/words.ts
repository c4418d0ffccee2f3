/** The meaning of the words in stage directions. A new word is a row here and one in ../story/README.md. */
import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { names } from '../figures/names';

/** The looks of a mood: the motion of a hero's figure, the face of a still picture, and the heroine's face beside her line. */
interface Mood {
  motion: string;
  face: string;
  hers: string;
}

const mood = (motion: string, face: string, hers: string): Mood => ({ motion, face, hers });

export const moods: Readonly<Record<string, Mood>> = {
  平静: mood('idle', 'calm', 'zhengchang'),
  微笑: mood('weixiao', 'smile', 'kaixin'),
  开心: mood('kaixin', 'happy', 'kaixin'),
  大笑: mood('daxiao', 'happy', 'kaixin'),
  得意: mood('kaixin', 'proud', 'deyi'),
  俏皮: mood('weixiao', 'cheeky', 'choupi'),
  惊喜: mood('jingxi', 'delighted', 'jingxi'),
  惊讶: mood('jingya', 'surprised', 'jingya'),
  疑惑: mood('yihuo', 'puzzled', 'yihuo'),
  思考: mood('sikao', 'thinking', 'sikao'),
  坚定: mood('jianding', 'determined', 'jianding'),
  尴尬: mood('haixiu', 'awkward', 'ganga'),
  害羞: mood('haixiu', 'shy', 'haixiu'),
  低头: mood('ditou', 'downcast', 'ditou'),
  无奈: mood('xianqi', 'helpless', 'wunai'),
  无语: mood('xianqi', 'speechless', 'wuyu'),
  不耐: mood('xianqi', 'annoyed', 'wuyu'),
  生气: mood('shengqi', 'angry', 'shengqi'),
  难过: mood('nanguo', 'sad', 'nanguo'),
  委屈: mood('nanguo', 'wronged', 'weiqu'),
  疲惫: mood('pibei', 'tired', 'pibei'),
  害怕: mood('haipa', 'scared', 'haipa'),
};

/** Gestures, with the posture of a still figure (../figures/postures.ts). */
export const gestures: Readonly<Record<string, string>> = {
  伸手: 'reaching',
  抱臂: 'armsCrossed',
  叉腰: 'handOnHip',
  抓头发: 'handInHair',
  端杯: 'cup',
  端碗: 'serving',
  端蛋糕: 'sharingCake',
  端锅: 'carryingPot',
  抱箱: 'carryingBox',
  抱猫粮: 'carryingCatFood',
  抱收音机: 'carryingRadio',
  写字: 'writing',
  记录: 'notes',
  看信: 'letter',
  看书: 'reading',
  看表: 'watch',
  看手机: 'phone',
  拽鞋带: 'pullingLace',
  挥手: 'waving',
  递花: 'flower',
  递白花: 'moonFlower',
  弹琴: 'guitar',
  背琴: 'guitarOnBack',
  拉琴: 'accordion',
  按胸口: 'heart',
  撑伞: 'umbrella',
  坐下: 'sitting',
  靠着: 'leaning',
  背影: 'fromBehind',
  干活: 'workingFromBehind',
  刮脸: 'shaving',
  剪头发: 'cuttingHair',
  打电话: 'telephone',
  侧脸: 'lookingBack',
  回头: 'lookingBack',
  垂头: 'clasped',
};

export const voices = ['喊', '唱', '小声'];
/** Voices from outside the stage: the speaker is not shown. */
export const unseen = ['画外', '楼上', '楼下', '很近', '很远', '隔墙', '录音', '电话', '信息'];

/** The heroes, in the order of their numbers. */
export const heroes = {
  林知远: { figure: 'sp_tesvaro_maoer', still: 'lin' },
  陆小川: { figure: 'sp_ambrel_pifu', still: 'lu' },
  顾清晏: { figure: 'sp_coriath_pifu', still: 'gu' },
  秦朔: { figure: 'sp_delmune_pifu', still: 'qin' },
} as const;

interface Role {
  /** The animated figure. Without it, the role is always a still picture. */
  figure?: string;
  scale?: number;
  /** The name in still pictures (../pictures/stories/people.ts). */
  still: string;
}

/** A hero in another outfit of his wardrobe. */
const outfit = (still: string, number: number, scale?: number): Role => ({
  figure: `sp_nanzhu_skin_${Object.values(heroes).findIndex(hero => hero.still === still) + 1}_${number}`,
  still: `${still}${number}`,
  ...(scale && { scale }),
});

/** Clothes that a stage direction can name. Each word belongs to one hero. */
export const clothes: Readonly<Record<string, Role>> = {
  风衣: outfit('lin', 1),
  风衣朝右: { still: 'linToRight' },
  毛衣: outfit('lin', 2, 0.6),
  白发: { still: 'linOld' },
  歪领带: { still: 'linCrookedTie' },
  演出服: outfit('lu', 1),
  花衬衫: outfit('lu', 2),
  马甲: outfit('gu', 1),
  大衣: outfit('gu', 2),
  脱了白大褂: { still: 'guWithoutCoat' },
  散发大衣: { still: 'guLoose' },
  散发白大褂: { still: 'guLooseAtWork' },
  制服: outfit('qin', 1),
  围裙: outfit('qin', 2),
  吊带: { still: 'qinInSling' },
  没围巾: { still: 'ruanyueWithoutScarf' },
};

/** Everybody who can stand on the stage. The heroes are animated, all others are still pictures. */
export const roles: Readonly<Record<string, Role>> = {
  ...heroes,
  ...Object.fromEntries(Object.entries(names).map(([still, name]) => [name, { still }])),
  买酱油的女人: { still: 'ruanyueMother' },
};
export const isRole = (name: string | undefined): name is string => name !== undefined && name in roles;

export const hours: Readonly<Record<string, string>> = {
  晨: 'dawn',
  清晨: 'dawn',
  早晨: 'dawn',
  日: 'day',
  上午: 'day',
  中午: 'day',
  昼: 'day',
  下午: 'day',
  黄昏: 'dusk',
  傍晚: 'dusk',
  夜: 'night',
  深夜: 'night',
};
export const weathers: Readonly<Record<string, string>> = { 晴: 'clear', 阴: 'grey', 雨: 'rain', 雾: 'fog', 雪: 'snow' };

export const transitions: Readonly<Record<string, DramaItem>> = { '切：白': { whiteMaskSwitch: 1 }, '切：叠': { scenePicEff: 1 } };

export const cameras: Readonly<Record<string, DramaItem>> = {
  震: { action: 'SHAKE_SCREEN' },
  白闪: { weather: 'FLASH' },
  心跳: { action: 'HEARTBEAT' },
  眨眼: { action: 'wakeUpWeekly' },
  推近: { action: 'point_scale', actionPointX: 780, actionPointY: 360, actionValue: 1.2 },
  拉远: { action: 'PIVOT_SCALE', actionPivotX: 780, actionPivotY: 360, actionValue: 1.3, actionTime: 2500 },
  摇: { action: 'look_around' },
};

/** Weather effects over the scene: the values that start and stop them. */
export const weatherEffects: Readonly<Record<string, readonly [begins: string, ends: string]>> = {
  雨: ['RAIN', 'STOP_RAIN'],
  雾: ['FOG', 'STOP_FOG'],
  花瓣: ['FRAG', 'STOP_FRAG'],
  碎片: ['FRAG', 'STOP_FRAG'],
};
