import { FormID } from '../core/ids/FormID';
import { keeps, opens, opensUnkept } from '../core/screens/Form';
import type { Goods } from '../net/answers/base';
import type { ConfigDatingDreamDTO, ConfigDatingDTO, ConfigDatingSecretDTO, PersonTimesInfoDTO } from '../net/answers/dates';
import { AppointmentView } from './AppointmentView';
import { ArmrestMeet } from './ArmrestMeet';
import { Dreamland } from './Dreamland';
import { Dreamland_Polt } from './Dreamland_Polt';
import { ExchangeClothe } from './ExchangeClothe';
import { GoToAppointment } from './GoToAppointment';
import { MaleDiartContent } from './MaleDiartContent';
import { MaleDiary } from './MaleDiary';
import { ShowSweetChip } from './ShowSweetChip';
import { ShowSweetGood } from './ShowSweetGood';
import { SweetEncounter } from './SweetEncounter';
import { tujianMain } from './tujianMain';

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

  [FormID.SWEET_ENCOUNTER]: keeps(
    () => SweetEncounter.Instance,
    board => board.init(),
  ),
  [FormID.EXCHANGECLOTHE]: keeps(
    () => ExchangeClothe.Instance,
    (outfits, fromWardrobe?: boolean) => outfits.init(fromWardrobe),
  ),
  [FormID.SHOWSWEETCHIP]: keeps(
    () => ShowSweetChip.Instance,
    (milestones, heroes: PersonTimesInfoDTO[]) => milestones.show(heroes),
  ),
  [FormID.SHOWSWEETGOOD]: keeps(
    () => ShowSweetGood.Instance,
    (gift, goods: Goods[], got?: boolean) => gift.init(goods, got),
  ),
};
