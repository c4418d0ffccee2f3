/** For each interactive scene that a story can name: the drama steps that start the scene, and how the story continues after it. */
import type { DramaItem } from '../../src/core/dramas/DramaItem';

interface InteractiveScene {
  /** The drama steps that play the scene. By default a single step that names the scene. */
  steps?: readonly DramaItem[];
  /** How often the story must call the scene until the scene ends. The story goes on between two calls. By default 1. */
  calls?: number;
  /** The background picture that the scene needs. The story shows it first, and keeps it afterwards. */
  at?: string;
  /** Whether the interactive scene removes the background picture. The story then has to show its own picture again. */
  empties?: true;
  /** The background picture that the story shows after the interactive scene, if it is another one than before. */
  goesOnIn?: string;
  /** The prop that the interactive scene leaves in the background until the next scene. */
  leaves?: string;
  ends?: Ends;
  /** Id of the achievement for winning the interactive scene. */
  achievement?: number;
}

/**
 * How the story continues after an interactive scene. 好 and 坏 are the lines that the story gives for success and failure.
 * - answers: 好 if the player's answers equal `right`, otherwise 坏. With `again`, the scene is repeated after 坏.
 * - result: 好 or 坏, as the scene itself reports.
 * - rounds: 好 if the player wins two rounds of three, otherwise 坏.
 * - picks: the branch of the thing that the player has picked. With `again`, the player then picks from the things that are left, and the
 *   story continues in the branch `again` after the last one.
 */
type Ends =
  | { by: 'answers'; right: readonly number[]; again?: true }
  | { by: 'result' }
  | { by: 'rounds' }
  | { by: 'picks'; branches: Readonly<Record<string, string>>; again?: 'result_end' };

const scenes = (name: string, values: readonly number[]): DramaItem[] => values.map(value => ({ hd_active: name, value }));

const special: Readonly<Record<string, InteractiveScene>> = {
  /** Asks for the cat's name, if the player has not given one in the prologue. */
  CAT_NAME: { steps: [{ isChoiceDialog: 20 }] },
  SLIDE_WIPE: { leaves: 'bg' },
  /** Shows the object that the player moves. */
  SLIDE_UP_DOWN: { steps: [{ hd_active: 'SLIDE_UP_DOWN', scenePic: 'cg_collar' }] },
  SLIDE_BOX: { steps: [{ hd_active: 'SLIDE_BOX', value: 1, scenePic: 'cg_recorder' }] },
  /** Shows the cup, then lets the player lift it. */
  SLIDE_CUP: {
    steps: [
      { hd_active: 'SLIDE_CUP', value: 1, scenePic: 'cg_toast' },
      { hd_active: 'SLIDE_CUP', value: 0 },
    ],
  },
  PICKPIC: { steps: scenes('PICKPIC', [0, 1]) },
  DANCE: { steps: scenes('DANCE', [0, 1, 2, 3]), ends: { by: 'answers', right: [1, 1, 1, 1] }, achievement: 2 },
  /** The player pours three ingredients, then shakes the cocktail. */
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
  ROOMEXPLORATION: { at: 'scene_twin_room_night_rain' },
  ROOMEXPLORATIONTWO: { at: 'scene_twin_room_unlit_night_rain', calls: 4 },
  BOX_FLOAT: { calls: 2, empties: true },
  ATM: { calls: 2 },
  EVIDENCENOTE: { calls: 2 },
  HOUSTENTRANCE: { empties: true },
  COMPUTERINPUT: { at: 'scene_old_computer', empties: true, goesOnIn: 'scene_old_desktop' },
  /** The scene pauses seven times for the story. */
  FORUM_REPLY: { steps: Array.from({ length: 7 }, () => ({ hd_active: 'FORUM_REPLY' })), empties: true },
  CAT_SPEAK: { empties: true },
  PICK_UP_CAT: { goesOnIn: 'pick_up_cat' },
  COMPUTERCONTENT: { at: 'scene_old_desktop' },
  COMPUTERCONTENT_EX: { at: 'scene_old_desktop', empties: true, goesOnIn: 'scene_old_recording' },
  EMAILREPLY: { calls: 3 },
  CHATCONTENT: { at: 'scene_old_recording', calls: 4 },
  PASS_WORD_CALC: { at: 'scene_landing_door' },
  SLIDE_PHONE: { steps: [{ hd_active: 'SLIDE_PHONE', phone_name: 'phone_home' }] },
  THREEMESSAGE: { steps: scenes('THREEMESSAGE', [1]) },
};

export const interactiveSceneOf = (name: string): Required<Pick<InteractiveScene, 'steps'>> & Omit<InteractiveScene, 'steps'> => ({
  steps: [{ hd_active: name }],
  ...special[name],
});
