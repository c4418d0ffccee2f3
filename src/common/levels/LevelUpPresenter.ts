import { GameUtil } from '../../core/GameUtil';
import { loader } from '../../engine/Loader';
import type { MentalUpgrade } from '../../net/answers/base';
import { FeelUpGrade } from './FeelUpGrade';

const ATLAS = 'res/ani/commonUI/feel_up_grade.atlas';
/** Longest wait for the atlas, in milliseconds. */
const PATIENCE = 1500;

/** Loads the atlas before `show`, as the animation is shorter than the download. The atlas is released when the display closes. */
function showWhenLoaded(show: (box: FeelUpGrade) => void, shown: (() => void) | undefined): void {
  const box = FeelUpGrade.Instance;
  const done = () => {
    show(box);
    shown?.();
  };
  loader.load(ATLAS, { group: box.name, patience: PATIENCE, done });
}

/** Shows the affection that the player has gained with a hero. `feelLevel` is the hero's new level; 0 if the level has not changed. */
export const LevelUpPresenter = {
  showMindFeelLevelUp(
    mentalUpgrade: MentalUpgrade | undefined,
    heroId: number,
    feelLevel: number,
    _gain: number,
    gainShown: number,
    onShown?: () => void,
  ): void {
    const hero = heroId || 1;
    if (mentalUpgrade) GameUtil.raiseMentalLevel(mentalUpgrade.mentalLevel);
    showWhenLoaded(box => (feelLevel >= 1 ? box.init(hero, gainShown, feelLevel) : box.initAddNum(hero, gainShown)), onShown);
  },

  showFeelLevUp(heroId: number, feelLevel: number, onShown?: () => void): void {
    if (feelLevel >= 1) showWhenLoaded(box => box.showFeelLevUp(heroId || 1, feelLevel), onShown);
  },
};
