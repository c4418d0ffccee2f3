import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept, soon } from '../core/screens/Form';
import { Chapter } from './Chapter';
import { LoadDrama } from './loading/LoadDrama';
import { logOut, plainScreen } from '../windows/PlainScreen';

const loading = () => LoadDrama.Instance;

export const dramaForms = {
  [FormID.LOAD_DRAMA]: opens(loading, (screen, drama: string, _isFinished?: number) => screen.loadDramaRes(drama, 1, false)),
  [FormID.LOAD_BRANCH_DRAMA]: opens(loading, (screen, plot: string, style: number, hero: number) =>
    screen.loadBranchDramaRes(plot, style, false, hero),
  ),
  [FormID.LOAD_CARD_DRAMA]: opensUnkept(loading, (screen, drama: string, style: number) => screen.loadCardDramaRes(drama, style)),
  [FormID.LOAD_FUYUE_DRAMA]: opensUnkept(loading, (screen, drama: string) => screen.loadFuyueDramaRes(drama)),
  [FormID.CHAPTER]: keeps(() => Chapter.Instance), // it sends the id itself when a drama starts

  [FormID.LOAD_FIRST_DRAMA]: soon<unknown[]>(), // opens LoadPreface.loadDramaRes(a1, a2, a3, a4)
  // opens LoadPreface.loadPrefaceDramaRes(drama, withFigure)
  [FormID.LOAD_PREFACE_DRAMA]: opens(plainScreen('LoadPreface', logOut), (screen, _drama: string, _withFigure?: boolean) => screen.init()),
  [FormID.PREFACE_CHAPTER]: soon(), // keeps PrefaceChapter, which sends the id itself when the prologue starts
};
