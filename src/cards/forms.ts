import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import type { Node } from '../engine/Node';
import type { UserCardDTO } from '../net/answers/card';
import { CardHandleMain } from './CardHandleMain';
import { CardPreview } from './CardPreview';
import { CardOperation } from './CardOperation';
import { CardOperationPoltNew } from './CardOperationPoltNew';
import { CardOperationVoice } from './CardOperationVoice';
import { DrawCardNew } from './DrawCardNew';
import { CardOperationASCNew } from './CardOperationASCNew';
import { CardOperationBreakNew } from './CardOperationBreakNew';
import { CardOperationLevelNew } from './CardOperationLevelNew';

export const cardForms = {
  [FormID.DRAWCARD]: opens(
    () => DrawCardNew.Instance,
    draw => draw.init(),
  ),
  [FormID.CARD_PREVIEW]: opens(
    () => CardPreview.Instance,
    (preview, pool: number) => preview.init(pool),
  ),
  [FormID.CARDOPERATION]: opens(
    () => CardOperation.Instance,
    (cards, no_show_mainRoom?: boolean) => cards.init(no_show_mainRoom),
  ),
  [FormID.CARDHANDLEMAIN]: opens(
    () => CardHandleMain.Instance,
    (hub, cards: UserCardDTO[], index: number, _no_show_mainRoom: boolean) => hub.init(cards, index),
  ),
  [FormID.CARDOPERATIONPOLT]: keeps(
    () => CardOperationPoltNew.Instance,
    (panel, card?: UserCardDTO, parent?: Node) => panel.init(card, parent),
  ),
  [FormID.CARDOPERATIONASC]: keeps(
    () => CardOperationASCNew.Instance,
    (panel, card: UserCardDTO, parent: Node) => panel.init(card, parent),
  ),
  [FormID.CARDOPERATIONBREAK]: opensUnkept(
    () => CardOperationBreakNew.Instance,
    (screen, heroTab: number) => screen.init(heroTab),
  ),
  [FormID.CARDOPERATIONLEVEL]: keeps(
    () => CardOperationLevelNew.Instance,
    (panel, card: UserCardDTO, parent: Node) => panel.init(card, parent),
  ),
  [FormID.CARDOPERATIONVOICE]: keeps(() => CardOperationVoice.Instance), // `init` sends the form id itself
};
