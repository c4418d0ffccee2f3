import { FormID } from '../core/ids/FormID';
import { soon } from '../core/screens/Form';

/** What others already call on the board of sweet encounters. */
interface Board {
  refreshSifterHandle(dice: number): void;
}

export const dateForms = {
  [FormID.GOTOAPPOINTMNET]: soon(), // opensUnkept GoToAppointment.init()
  [FormID.APPOINTMENT]: soon(), // opens AppointmentView.init()
  [FormID.ARMRESTMEET]: soon<[date?: object]>(), // opensUnkept ArmrestMeet.init(date)
  [FormID.MALEDIARY]: soon(), // opens MaleDiary.init()
  [FormID.MALEDIARYCONTENT]: soon<[diary: object]>(), // opensUnkept MaleDiartContent.init(diary)
  [FormID.DREAMLAND]: soon(), // opensUnkept Dreamland.init()
  [FormID.DREAMLAND_POLT]: soon<unknown[]>(), // opens Dreamland_Polt.init(a1, a2)

  [FormID.TUJIAN]: soon(), // opens tujianMain.init()

  [FormID.SWEET_ENCOUNTER]: soon<unknown[], Board>(), // keeps SweetEncounter
  [FormID.EXCHANGECLOTHE]: soon<unknown[]>(), // keeps ExchangeClothe
  [FormID.SHOWSWEETCHIP]: soon<unknown[]>(), // keeps ShowSweetChip
  [FormID.SHOWSWEETGOOD]: soon<unknown[]>(), // keeps ShowSweetGood
};
