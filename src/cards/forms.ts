import { FormID } from '../core/ids/FormID';
import { opens, soon } from '../core/screens/Form';
import type { UserCardDTO } from '../net/answers/card';
import { CardOperation } from './CardOperation';
import { DrawCardNew } from './DrawCardNew';

export const cardForms = {
  [FormID.DRAWCARD]: opens(
    () => DrawCardNew.Instance,
    draw => draw.init(),
  ),
  [FormID.CARD_PREVIEW]: soon<[hero: number]>(), // opens CardPreview.init(hero), 0 for the pool of all
  [FormID.CARDOPERATION]: opens(
    () => CardOperation.Instance,
    (cards, no_show_mainRoom?: boolean) => cards.init(no_show_mainRoom),
  ),
  [FormID.CARDHANDLEMAIN]: soon<[cards: UserCardDTO[], index: number, no_show_mainRoom: boolean]>(), // opens CardHandleMain.init(cards, index)
  [FormID.CARDOPERATIONPOLT]: soon<unknown[]>(), // keeps CardOperationPoltNew
  [FormID.CARDOPERATIONASC]: soon<unknown[]>(), // keeps CardOperationASCNew
  [FormID.CARDOPERATIONBREAK]: soon<[heroTab: number]>(), // opensUnkept CardOperationBreakNew.init(heroTab)
  [FormID.CARDOPERATIONLEVEL]: soon<unknown[]>(), // keeps CardOperationLevelNew
  [FormID.CARDOPERATIONVOICE]: soon(), // keeps CardOperationVoice, which sends the id itself when it has opened
};
