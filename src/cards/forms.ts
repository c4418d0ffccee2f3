import { FormID } from '../core/ids/FormID';
import { keeps, opens, soon } from '../core/screens/Form';
import type { Node } from '../engine/Node';
import type { UserCardDTO } from '../net/answers/card';
import { CardHandleMain } from './CardHandleMain';
import { CardOperation } from './CardOperation';
import { DrawCardNew } from './DrawCardNew';
import { CardOperationLevelNew } from './CardOperationLevelNew';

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
  [FormID.CARDHANDLEMAIN]: opens(
    () => CardHandleMain.Instance,
    (hub, cards: UserCardDTO[], index: number, _no_show_mainRoom: boolean) => hub.init(cards, index),
  ),
  [FormID.CARDOPERATIONPOLT]: soon<[card?: UserCardDTO, parent?: Node]>(), // keeps CardOperationPoltNew.init(card, parent)
  [FormID.CARDOPERATIONASC]: soon<[card: UserCardDTO, parent: Node]>(), // keeps CardOperationASCNew
  [FormID.CARDOPERATIONBREAK]: soon<[heroTab: number]>(), // opensUnkept CardOperationBreakNew.init(heroTab)
  [FormID.CARDOPERATIONLEVEL]: keeps(
    () => CardOperationLevelNew.Instance,
    (panel, card: UserCardDTO, parent: Node) => panel.init(card, parent),
  ),
  [FormID.CARDOPERATIONVOICE]: soon(), // keeps CardOperationVoice, which sends the id itself when it has opened
};
