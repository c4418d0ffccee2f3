import { CapitalItem } from '../common/CapitalItem';
import { FormID } from '../core/ids/FormID';
import { keeps, soon } from '../core/screens/Form';
import { CatExchangeShop } from './CatExchangeShop';
import { CatMain } from './CatMain';

CapitalItem.openGrassShop = () => CatExchangeShop.Instance.init();

export const catForms = {
  [FormID.CAT_MAIN]: keeps(
    () => CatMain.Instance,
    cat => cat.init(),
  ),
  [FormID.CLUECOLLECT]: soon(), // opens ClueCollect.init()
  [FormID.CLUEBREAK]: soon<[cases: readonly object[]]>(), // opens ClueBreak.init(cases)
  [FormID.CLUESTORY]: soon<[clue: object, cases: readonly object[]]>(), // opensUnkept ClueStory.init(clue, cases)
};
