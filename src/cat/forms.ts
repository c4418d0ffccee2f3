import { CapitalItem } from '../common/spending/CapitalItem';
import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import type { ClueCaseDTO } from '../net/answers/cat';
import { CatExchangeShop } from './CatExchangeShop';
import { CatMain } from './CatMain';
import { ClueBreak } from './ClueBreak';
import { ClueCollect } from './ClueCollect';
import { ClueStory } from './ClueStory';

CapitalItem.openGrassShop = () => CatExchangeShop.Instance.init();

export const catForms = {
  [FormID.CAT_MAIN]: keeps(
    () => CatMain.Instance,
    cat => cat.init(),
  ),
  [FormID.CLUECOLLECT]: opens(
    () => ClueCollect.Instance,
    clues => clues.init(),
  ),
  [FormID.CLUEBREAK]: opens(
    () => ClueBreak.Instance,
    (clues, broken: readonly ClueCaseDTO[]) => clues.init(broken),
  ),
  [FormID.CLUESTORY]: opensUnkept(
    () => ClueStory.Instance,
    (story, clueCase: ClueCaseDTO, broken: readonly ClueCaseDTO[]) => story.init(clueCase, broken),
  ),
};
