import { cardForms } from './cards/forms';
import { catForms } from './cat/forms';
import { commonForms } from './common/forms';
import { FormID } from './core/ids/FormID';
import { gone, type Forms } from './core/screens/Form';
import { dateForms } from './dates/forms';
import { delegateForms } from './delegate/forms';
import { dramaForms } from './drama/forms';
import { heroFosterForms } from './heroFoster/forms';
import { mainRoomForms } from './mainRoom/forms';
import { phoneForms } from './phone/forms';
import { plotForms } from './polt/new_plot/forms';
import { storeForms } from './store/forms';
import { taskForms } from './tasks/forms';
import { windowForms } from './windows/forms';

export { phonePages } from './phone/forms';

/**
 * Every screen by its form id. Each is a row in the `forms.ts` of its feature:
 *
 *   [FormID.SET]: opens(() => Set.Instance, (set, red: boolean) => set.init(red)),
 */
export const forms = {
  ...commonForms,
  ...windowForms,
  ...mainRoomForms,
  ...dramaForms,
  ...plotForms,
  ...heroFosterForms,
  ...cardForms,
  ...delegateForms,
  ...phoneForms,
  ...catForms,
  ...dateForms,
  ...storeForms,
  ...taskForms,

  [FormID.SIGNIN]: gone,
  [FormID.BAGUSE]: gone,
  [FormID.DELEGATEDETAIL]: gone,
  [FormID.DELEGATEREWARD]: gone,
  [FormID.DELEGATETODAY]: gone,
  [FormID.DELEGATING]: gone,
  [FormID.DELEGATINGNEW]: gone,
  [FormID.DREAMMAINNEW]: gone,
  [FormID.CAT_EXCHANGE_SHOP]: gone,
  [FormID.COMPOUND_GIFT_BOX]: gone,
  [FormID.LOGINREWARDCARD2]: gone,
} satisfies Forms; // "Property '104' is missing": the screen with this id has no row yet

type AllForms = typeof forms;

declare module './core/screens/Form' {
  interface FormTable extends AllForms {}
}
