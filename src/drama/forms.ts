import { FormID } from '../core/ids/FormID';
import { opens, soon } from '../core/screens/Form';
import { logOut, plainScreen } from '../windows/PlainScreen';

export const dramaForms = {
  [FormID.LOAD_DRAMA]: soon<[drama: string, finished: unknown]>(), // opens LoadDrama.loadDramaRes(drama, 1, false, finished)
  [FormID.LOAD_BRANCH_DRAMA]: soon<[plot: string, style: number, hero: number]>(), // opens LoadDrama.loadBranchDramaRes(plot, style, false, hero)
  [FormID.LOAD_CARD_DRAMA]: soon<[drama: string, style: number]>(), // opensUnkept LoadDrama.loadCardDramaRes(drama, style, false)
  [FormID.LOAD_FUYUE_DRAMA]: soon<[drama: string]>(), // opensUnkept LoadDrama.loadFuyueDramaRes(drama)
  [FormID.CHAPTER]: soon(), // keeps Chapter, which sends the id itself when a drama starts

  [FormID.LOAD_FIRST_DRAMA]: soon<unknown[]>(), // opens LoadPreface.loadDramaRes(a1, a2, a3, a4)
  // opens LoadPreface.loadPrefaceDramaRes(drama, withFigure)
  [FormID.LOAD_PREFACE_DRAMA]: opens(plainScreen('LoadPreface', logOut), (screen, _drama: string, _withFigure?: boolean) => screen.init()),
  [FormID.PREFACE_CHAPTER]: soon(), // keeps PrefaceChapter, which sends the id itself when the prologue starts
};
