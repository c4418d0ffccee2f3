/** The little scenes that a story hands over to the player: what starts them, what they load, and how they end. */
import type { DramaItem } from '../../src/core/dramas/DramaItem';

interface Hand {
  /** The steps that make the whole of it. Usually one, with its own name. */
  steps?: readonly DramaItem[];
  /** It pauses for the story: so many times it has to be called until it is over. */
  calls?: number;
  /** The picture that it belongs to. The story goes on in it. */
  at?: string;
  /** It takes the picture away, so that afterwards the present one has to be shown again. */
  empties?: true;
  /** The picture in which the story goes on, where it is another one. */
  goesOnIn?: string;
  /** What it leaves beside the picture. The next scene takes it away. */
  leaves?: string;
  ends?: Ends;
  /** The achievement of winning it. Losing it is another one. */
  achievement?: number;
}

/**
 * - answers: the list of right ones. 好 follows when she gives these, 坏 otherwise.
 * - result: the last scene was a success, or not.
 * - rounds: 好 follows when she wins two of three.
 * - picks: the scene names the branch itself; `again` is one that offers what is left.
 */
type Ends =
  | { by: 'answers'; right: readonly number[]; again?: true }
  | { by: 'result' }
  | { by: 'rounds' }
  | { by: 'picks'; branches: Readonly<Record<string, string>>; again?: 'result_end' };

const scenes = (name: string, values: readonly number[]): DramaItem[] => values.map(value => ({ hd_active: name, value }));

const special: Readonly<Record<string, Hand>> = {
  /** The name of the cat, for a player who has not given one in the prologue. */
  CAT_NAME: { steps: [{ isChoiceDialog: 20 }] },
  SLIDE_WIPE: { leaves: 'bg' },
  /** For the time of the scene one sees what the finger is to move. */
  SLIDE_UP_DOWN: { steps: [{ hd_active: 'SLIDE_UP_DOWN', scenePic: 'cg_collar' }] },
  SLIDE_BOX: { steps: [{ hd_active: 'SLIDE_BOX', value: 1, scenePic: 'cg_recorder' }] },
  /** The cup appears, and then she lifts it. */
  SLIDE_CUP: {
    steps: [
      { hd_active: 'SLIDE_CUP', value: 1, scenePic: 'cg_toast' },
      { hd_active: 'SLIDE_CUP', value: 0 },
    ],
  },
  PICKPIC: { steps: scenes('PICKPIC', [0, 1]) },
  DANCE: { steps: scenes('DANCE', [0, 1, 2, 3]), ends: { by: 'answers', right: [1, 1, 1, 1] }, achievement: 2 },
  /** Three things are poured, then it is shaken. */
  SHAKE_TIAOJIU: {
    steps: [
      { hd_active: 'SHAKE_TIAOJIU', scenePic: 'scene_bar_counter' },
      ...scenes('SHAKE_TIAOJIU', [0, 0]),
      { hd_active: 'SHAKE_PHONE', scenePic: 'scene_bar_mat' },
    ],
    ends: { by: 'answers', right: [0, 1, 2] },
    achievement: 1,
  },
  /** The first and the third paint make green. */
  MIXCOLOR: { ends: { by: 'answers', right: [2], again: true }, achievement: 4 },
  COOK: { ends: { by: 'result' }, achievement: 5 },
  SHAKE_DICE: { steps: [{ hd_active: 'SHAKE_DICE', scenePic: 'scene_dice_table' }], ends: { by: 'rounds' }, achievement: 3 },
  JIANLI: { ends: { by: 'picks', branches: { 船长: '30010010010010011', 侍者: '30010010010010012', 船猫: '30010010010010013' } } },
  PET_HOSPITAL_CHOICE: { ends: { by: 'picks', branches: { 医生: 'yiyuana', 猫: 'yiyuanb' } } },
  COMPUTER_LABORATORY: {
    at: 'scene_post_room',
    ends: { by: 'picks', branches: { 电脑: 'diannaoA', 杂物篮: 'zawulanB', 工作台: 'shiyanshiC' }, again: 'result_end' },
  },
  ARCHIVES_INFORMATION: {
    at: 'scene_house_archive',
    ends: { by: 'picks', branches: { 疗养院: 'liaoyangyuanA', 病人: 'bingrenxinxiB', 员工: 'gongzuorenyuanC' }, again: 'result_end' },
  },
  ROOMEXPLORATION: { at: 'scene_twin_room' },
  ROOMEXPLORATIONTWO: { at: 'scene_twin_room', calls: 4 },
  BOX_FLOAT: { calls: 2, empties: true },
  ATM: { calls: 2 },
  EVIDENCENOTE: { calls: 2 },
  HOUSTENTRANCE: { empties: true },
  COMPUTERINPUT: { at: 'scene_old_computer', empties: true, goesOnIn: 'scene_old_desktop' },
  /** Seven times it lets the story speak. Here the story listens. */
  FORUM_REPLY: { steps: Array.from({ length: 7 }, () => ({ hd_active: 'FORUM_REPLY' })), empties: true },
  CAT_SPEAK: { empties: true },
  COMPUTERCONTENT: { at: 'scene_old_desktop' },
  COMPUTERCONTENT_EX: { at: 'scene_old_desktop', empties: true, goesOnIn: 'scene_old_recording' },
  EMAILREPLY: { calls: 3 },
  CHATCONTENT: { at: 'scene_old_recording', calls: 4 },
  PASS_WORD_CALC: { at: 'scene_landing_door' },
  SLIDE_PHONE: { steps: [{ hd_active: 'SLIDE_PHONE', phone_name: 'phone_home' }] },
  THREEMESSAGE: { steps: scenes('THREEMESSAGE', [1]) },
};

export const handOf = (name: string): Required<Pick<Hand, 'steps'>> & Omit<Hand, 'steps'> => ({
  steps: [{ hd_active: name }],
  ...special[name],
});
