import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';

export const cardForms = {
  [FormID.DRAWCARD]: soon<[hero?: number]>(), // opens DrawCardNew.init(a1)
  [FormID.CARD_PREVIEW]: soon<[hero: number]>(), // opens CardPreview.init(hero), 0 for the pool of all
  [FormID.CARDOPERATION]: soon<[tab?: number]>(), // opens CardOperation.init(a1)
  [FormID.CARDHANDLEMAIN]: soon<[cards: readonly object[], index: number]>(), // opens CardHandleMain.init(cards, index)
  [FormID.CARDOPERATIONPOLT]: soon<unknown[]>(), // keeps CardOperationPoltNew
  [FormID.CARDOPERATIONASC]: soon<unknown[]>(), // keeps CardOperationASCNew
  [FormID.CARDOPERATIONBREAK]: soon<[heroTab: number]>(), // opensUnkept CardOperationBreakNew.init(heroTab)
  [FormID.CARDOPERATIONLEVEL]: soon<unknown[]>(), // keeps CardOperationLevelNew
  [FormID.CARDOPERATIONVOICE]: soon(), // keeps CardOperationVoice, which sends the id itself when it has opened
};
