import { FormID } from '../core/ids/FormID';
import { opens, opensUnkept, soon } from '../core/screens/Form';
import type { ConfigDatingDreamDTO, ConfigDatingDTO, ConfigDatingSecretDTO } from '../net/answers/dates';
import { AppointmentView } from './AppointmentView';
import { ArmrestMeet } from './ArmrestMeet';
import { Dreamland } from './Dreamland';
import { Dreamland_Polt } from './Dreamland_Polt';
import { GoToAppointment } from './GoToAppointment';
import { MaleDiartContent } from './MaleDiartContent';
import { MaleDiary } from './MaleDiary';
import { tujianMain } from './tujianMain';

/** What others already call on the board of sweet encounters. */
interface Board {
  refreshSifterHandle(dice: number): void;
}

export const dateForms = {
  [FormID.APPOINTMENT]: opens(
    () => AppointmentView.Instance,
    evening => evening.init(),
  ),
  [FormID.GOTOAPPOINTMNET]: opensUnkept(
    () => GoToAppointment.Instance,
    dates => dates.init(),
  ),
  [FormID.ARMRESTMEET]: opensUnkept(
    () => ArmrestMeet.Instance,
    (sections, date?: ConfigDatingDTO) => sections.init(date),
  ),
  [FormID.MALEDIARY]: opens(
    () => MaleDiary.Instance,
    diary => diary.init(),
  ),
  [FormID.MALEDIARYCONTENT]: opensUnkept(
    () => MaleDiartContent.Instance,
    (page, secret: ConfigDatingSecretDTO) => page.init(secret),
  ),
  [FormID.DREAMLAND]: opensUnkept(
    () => Dreamland.Instance,
    dreams => dreams.init(),
  ),
  [FormID.DREAMLAND_POLT]: opens(
    () => Dreamland_Polt.Instance,
    (player, captions: string, dream: ConfigDatingDreamDTO) => player.init(captions, dream),
  ),

  [FormID.TUJIAN]: opens(
    () => tujianMain.Instance,
    handbook => handbook.init(),
  ),

  [FormID.SWEET_ENCOUNTER]: soon<unknown[], Board>(), // keeps SweetEncounter
  [FormID.EXCHANGECLOTHE]: soon<unknown[]>(), // keeps ExchangeClothe
  [FormID.SHOWSWEETCHIP]: soon<unknown[]>(), // keeps ShowSweetChip
  [FormID.SHOWSWEETGOOD]: soon<unknown[]>(), // keeps ShowSweetGood
};
