import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';

/** What others already call on the cat's balcony. */
interface Balcony {
  outClickHandle(): void;
  updateGrassNum(): void;
}

export const catForms = {
  [FormID.CAT_MAIN]: soon<[], Balcony>(), // keeps CatMain
  [FormID.CLUECOLLECT]: soon(), // opens ClueCollect.init()
  [FormID.CLUEBREAK]: soon<[cases: readonly object[]]>(), // opens ClueBreak.init(cases)
  [FormID.CLUESTORY]: soon<[clue: object, cases: readonly object[]]>(), // opensUnkept ClueStory.init(clue, cases)
};
