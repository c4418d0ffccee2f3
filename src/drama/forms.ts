import type { Ended } from '../core/dramas/DramaItem';
import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import { Chapter } from './Chapter';
import { LoadDrama } from './loading/LoadDrama';
import { LoadPreface } from './loading/LoadPreface';
import { PrefaceChapter } from './preface/PrefaceChapter';

const loading = () => LoadDrama.Instance;
const prologueLoading = () => LoadPreface.Instance;

export const dramaForms = {
  [FormID.LOAD_DRAMA]: opens(loading, (screen, drama: string, _isFinished?: number) => screen.loadDramaRes(drama, 1, false)),
  [FormID.LOAD_BRANCH_DRAMA]: opens(loading, (screen, plot: string, style: number, hero: number) =>
    screen.loadBranchDramaRes(plot, style, false, hero),
  ),
  [FormID.LOAD_CARD_DRAMA]: opensUnkept(loading, (screen, drama: string, style: number, ended: Ended) =>
    screen.loadCardDramaRes(drama, style, false, ended),
  ),
  [FormID.LOAD_FUYUE_DRAMA]: opensUnkept(loading, (screen, drama: string, ended: Ended) => screen.loadFuyueDramaRes(drama, ended)),
  [FormID.CHAPTER]: keeps(() => Chapter.Instance), // a drama sends its form id itself when it starts

  [FormID.LOAD_FIRST_DRAMA]: opens(prologueLoading, (screen, drama: string, showMainRoom: boolean, chapter?: number) =>
    screen.loadDramaRes(drama, showMainRoom, chapter),
  ),
  [FormID.LOAD_PREFACE_DRAMA]: opens(prologueLoading, (screen, prologue: string, withIntro?: boolean) =>
    screen.loadPrefaceDramaRes(prologue, withIntro),
  ),
  [FormID.PREFACE_CHAPTER]: keeps(() => PrefaceChapter.Instance), // the prologue sends its form id itself when it starts
};
